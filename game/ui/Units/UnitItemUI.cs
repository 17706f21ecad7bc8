/*
 * Fills one item's elements from its table row. Each Apply overload finds the row if it was given
 * an id, makes the name, and hands both to Fill, which sets icon, name, count and description. An
 * unknown item travels through as a null row: its icon is hidden, and the text helpers are still
 * called with null.
 */
using static Manage.Item.Utility;
using NameType = UnitS.Item.NameType;

namespace Unit;

/// <summary>Shows an item: icon, name, count, description.</summary>
public class UnitItemUI : UnitUI
{
    public UnitS.Item mItem = new();
    public UnitS.Item item => mItem;

    /// <summary>
    /// Ids below 1 mean no item and skip the table.
    /// </summary>
    static ItemData? Row(int itemTID) => itemTID < 1 ? null : ItemTBL.GetData(itemTID);

    public void Apply(int itemTID) => Apply(Row(itemTID));

    public void Apply(int itemTID, long count) => Apply(Row(itemTID), count);

    public void Apply(int itemTID, long count, NameType type) => Apply(Row(itemTID), count, type);

    public void Apply(ItemUnit item) => Apply(item.itemData, item.itemCount);

    public void Apply(ItemUnit item, NameType type) => Apply(item.itemData, item.itemCount, type);

    /// <summary>
    /// Without a count, 0 goes to the name and to the count text.
    /// </summary>
    public void Apply(ItemData? data) => Fill(data, GetItemNameString(data, 0, NameType.Name), 0);

    public void Apply(ItemData? data, long count) => Fill(data, GetItemNameString(data, count), count);

    public void Apply(ItemData? data, long count, NameType type) => Fill(data, GetItemNameString(data, count, type), count);

    void Fill(ItemData? data, string name, long count)
    {
        SetItemIcon(data);
        UIUtil.SetText(mItem.text_Name, name);
        SetItemCount(data, count);
        SetItemDesc(data);
    }

    /// <summary>
    /// isSprite chooses between a small icon from the atlas and a large one loaded as a texture.
    /// Only the chosen element is switched on and the other is left alone; just a null row hides
    /// both. Without a raw image the last case does nothing.
    /// </summary>
    public void SetItemIcon(ItemData? data)
    {
        if (data == null)
        {
            UIUtil.SetActive(mItem.sprite.image, false);
            UIUtil.SetActive(mItem.rawImage, false);
        }
        else if (mItem.isSprite)
        {
            UIUtil.SetActive(mItem.sprite.image, true);
            UIUtil.SetImage(mItem.sprite.image, mItem.sprite.atlas, data.itemIcon_S);
        }
        else if (mItem.rawImage != null)
        {
            UIUtil.SetActive(mItem.rawImage, true);
            UIUtil.SetRawImage(mItem.rawImage, GetTextureItemIcon(data.itemIcon_L));
        }
    }

    void SetItemCount(ItemData? data, long count) => UIUtil.SetText(mItem.text_Count, GetItemCountString(data, count));

    void SetItemDesc(ItemData? data) => UIUtil.SetText(mItem.text_Desc, GetItemDescString(data));

    /// <summary>
    /// Shows or hides the root and leaves the contents as they are.
    /// </summary>
    public void SetActive(bool bActive) => UIUtil.SetActive(mItem.root, bActive);
}
