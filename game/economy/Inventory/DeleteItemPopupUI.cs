/*
 * Shows an item with its name, count and icon, first with a question and two buttons, then with a
 * message and one button to close. The owner calls Apply with the item and Confirm, deletes the
 * item in onDelete, and can then call Refresh with Complete to switch the same popup over.
 */
namespace Inven;

/// <summary>Asks before an item is deleted, and then says that it was.</summary>
public sealed class DeleteItemPopupUI : PopupUI
{
    public enum State
    {
        Confirm,
        Complete,
        /// <summary>
        /// Shows the item alone, leaving the message and buttons as they are.
        /// </summary>
        Max,
    }

    const int cancelTID = 1001002,
        deleteTID = 1001011,
        closeTID = 117000502,
        confirmTID = 3120018,
        completeTID = 3120013;

    public RawImage iconTexure = null!;
    public Text countText = null!,
        nameText = null!,
        descText = null!,
        cancleText = null!,
        deleteText = null!;
    public GameObject goCancle = null!,
        goDelete = null!;
    public Action? onDelete;

    User.Item? item { get; set; }
    protected override int titleTID => 3120012;

    public override void Init()
    {
        base.Init();
        SetStaticText();
    }

    void SetStaticText()
    {
        UIUtil.SetText(cancleText, cancelTID);
        UIUtil.SetText(deleteText, deleteTID);
    }

    public void Apply(User.Item? item, State state)
    {
        this.item = item;
        // Without an item or its data, the popup keeps showing what it showed before.
        if (item?.data is not { } data)
            return;
        UIUtil.SetText(nameText, data.itemName);
        UIUtil.SetText(countText, Manage.Item.Utility.GetItemCountString(data, item.count));
        UIUtil.SetRawImage(iconTexure, Manage.Item.Utility.GetTextureItemIcon(data.itemIcon_L));
        if (state == State.Max)
            return;
        bool isAsking = state == State.Confirm;
        UIUtil.SetText(descText, isAsking ? confirmTID : completeTID);
        // One button serves both states, as cancel and as close.
        UIUtil.SetText(cancleText, isAsking ? cancelTID : closeTID);
        UIUtil.SetActive(goCancle, true);
        UIUtil.SetActive(goDelete, isAsking);
    }

    public void Refresh(State state) => Apply(item, state);

    public void OnCancleClick() => OnClose();

    public void OnDeleteClick() => onDelete?.Invoke();
}
