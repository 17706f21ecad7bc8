/*
 * Draws the item cells of the list and groups them into rows. Apply fills a cell with an item, and
 * SetState marks it as selected or not, which changes label states and gradient colours. A click
 * hands the cell and its item to the handler that the panel has set. A row's Refresh re-marks its
 * cells after the selection has moved, without filling them again.
 */
using Tarq.UI;

namespace Inven;

/// <summary>One item in the list.</summary>
public sealed class ItemInvenItemUI : UIBase
{
    /// <summary>The two colours of the tile behind the picture, and of its outline.</summary>
    sealed record Look(Color tile1, Color tile2, Color outline1, Color outline2);

    static readonly Look selectedLook = new(Rgb(0, 101, 157), Rgb(2, 183, 158), Rgb(42, 255, 205), Rgb(130, 183, 248)),
        normalLook = new(Rgb(47, 76, 115), Rgb(91, 78, 152), Rgb(131, 105, 255), Rgb(54, 126, 255));

    public Unit.UnitItemUI itemIconUI = null!;
    public UILabel itemNameText = null!,
        itemCountText = null!;
    public UISprite lineImg = null!;
    public Gradient gradient = null!,
        outLineGradient = null!;
    public Action<ItemInvenItemUI, User.Item?>? onItemClick;

    public User.Item? item { get; private set; }
    public bool isSelected { get; private set; }

    /// <summary>
    /// Scales 0–255 channels to the 0–1 range of Color, fully opaque: 51 becomes 0.2.
    /// </summary>
    static Color Rgb(byte red, byte green, byte blue) => new(red / 255f, green / 255f, blue / 255f, 1);

    /// <summary>
    /// With no item or no item data this returns early, so the old picture, texts and selection
    /// mark stay on the cell. The panel hides a cell that has no item.
    /// </summary>
    public void Apply(User.Item? item, bool isSelected)
    {
        this.item = item;
        if (item?.data is not { } data)
            return;
        itemIconUI.SetItemIcon(data);
        UIUtil.SetText(itemNameText, data.itemName);
        UIUtil.SetText(itemCountText, Manage.Item.Utility.GetItemCountString(data, item.count));
        SetState(isSelected);
    }

    /// <summary>
    /// The flag is stored as well as drawn, because OnStart draws again from it and the panel reads
    /// it to ignore a click on the selected cell.
    /// </summary>
    public void SetState(bool isSelected)
    {
        this.isSelected = isSelected;
        ShowState();
    }

    /// <summary>A new row is filled before its labels wake, and they wake in their plain colours.</summary>
    protected override void OnStart() => ShowState();

    void ShowState()
    {
        var state = isSelected ? State.Pressed : State.Normal;
        UIUtil.UpdateState(itemNameText, state, false);
        UIUtil.UpdateState(itemCountText, state, false);
        UIUtil.UpdateState(lineImg, state, false);
        (gradient.color1, gradient.color2, outLineGradient.color1, outLineGradient.color2) = isSelected ? selectedLook : normalLook;
    }

    public void OnItemClick() => onItemClick?.Invoke(this, item);
}

/// <summary>A row of the list.</summary>
public sealed class ItemInvenItemGroupUI : RecyclingListViewItem
{
    public List<ItemInvenItemUI> inventoryItemUIs = [];

    /// <summary>
    /// Compares with ==, so a null selection matches the cells that hold no item.
    /// </summary>
    public void Refresh(User.Item? selected) => inventoryItemUIs.ForEach(cell => cell.SetState(cell.item == selected));
}
