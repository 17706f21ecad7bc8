/*
 * Draws one item in a slot and answers touches on it. Each Apply overload passes a drawing call to
 * Fill, which runs it on unit_ItemUI and then keeps the item's data in itemData. OnClick reads
 * that data later, to give its id to the screen's action or to open the tooltip, so a touch does
 * nothing while no data is held.
 */
using NameType = UnitS.Item.NameType;

/// <summary>The slot of one item. A touch runs the screen's action once; without one it tells what the item is.</summary>
public class ItemUnitUI : UIBase
{
    const int completeText = 1001005;

    public Unit.UnitItemUI? unit_ItemUI;
    public GameObject? go_Complete,
        go_Lock;
    public Tarq.UI.UILabel? label_Complete;
    public Action<int>? onClick;

    ItemData? itemData { get; set; }

    public override void Init()
    {
        base.Init();
        SetStatic();
    }

    void SetStatic() => UIUtil.SetText(label_Complete, completeText);

    public void Apply(int itemTID) => Fill(unit => unit.Apply(itemTID), itemTID);

    public void Apply(int itemTID, long count) => Fill(unit => unit.Apply(itemTID, count), itemTID);

    public void Apply(int itemTID, long count, NameType type) => Fill(unit => unit.Apply(itemTID, count, type), itemTID);

    public void Apply(ItemUnit item) => Fill(unit => unit.Apply(item), item.itemTID);

    public void Apply(ItemUnit item, NameType type) => Fill(unit => unit.Apply(item, type), item.itemTID);

    public void Apply(ItemData? data) => Fill(unit => unit.Apply(data), data);

    public void Apply(ItemData? data, long count) => Fill(unit => unit.Apply(data, count), data);

    public void Apply(ItemData? data, long count, NameType type) => Fill(unit => unit.Apply(data, count, type), data);

    /// <summary>
    /// The table is read only when there is a unit to draw on; without one the other Fill returns
    /// at once.
    /// </summary>
    void Fill(Action<Unit.UnitItemUI> apply, int itemTID) => Fill(apply, unit_ItemUI == null ? null : ItemTBL.GetData(itemTID));

    /// <summary>
    /// Without a unit it returns before storing, so itemData keeps its earlier value. Null data is
    /// stored too, and leaves the slot deaf to touches.
    /// </summary>
    void Fill(Action<Unit.UnitItemUI> apply, ItemData? data)
    {
        if (unit_ItemUI == null)
            return;
        apply(unit_ItemUI);
        itemData = data;
    }

    public void SetComplete(bool bActive) => UIUtil.SetActive(go_Complete, bActive);

    public void SetLock(bool bActive)
    {
        UIUtil.SetActive(go_Lock, bActive);
        UpdateStateImg(bActive);
    }

    void UpdateStateImg(bool bActive)
    {
        var item = unit_ItemUI?.item;
        // The state goes to whichever graphic the item uses, its sprite's image or its raw image.
        // A graphic that is no IStateHandler becomes null in the cast.
        UIUtil.UpdateState(
            (item is { isSprite: true } ? item.sprite.image : (Graphic?)item?.rawImage) as Tarq.UI.IStateHandler,
            bActive ? Tarq.UI.State.Disabled : Tarq.UI.State.Normal,
            false
        );
    }

    public void OnClick()
    {
        // An action that finds no item data is kept for a later touch, and no tooltip opens in its
        // place.
        if (onClick == null)
            OnOpenToolTip();
        else if (itemData != null)
        {
            // Once; what the action sets for the next touch stays.
            var action = onClick;
            onClick = null;
            action(itemData.TID);
        }
    }

    void OnOpenToolTip()
    {
        if (itemData != null)
            ToolTipUI.Active(rectTransform, Manage.Utility.GetString(itemData.descStringTID), ToolTipUI.AlignType.Up, false);
    }
}
