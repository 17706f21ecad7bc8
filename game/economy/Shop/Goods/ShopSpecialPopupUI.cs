/*
 * Adds a row of item slots to the buy popup. Init makes the slot pool and has to run before Apply,
 * which lets the base draw the goods and then rebuilds the slots. The base's Refresh calls this
 * Apply too, so the slots follow the listed goods.
 */
namespace Shop;

/// <summary>The buy popup of the monthly goods, which shows what a package holds as item slots.</summary>
public sealed class ShopSpecialPopupUI : ShopGoodsBuyPopupUI
{
    const int packageTID = 3000044;
    static readonly UIResc itemRC = new("UIs/Shop/Popup", "ShopSpecialPopupItemUI");

    public Text label_Title_Package = null!;
    public GameObject root_Package = null!;
    GameObjectPool? goPool_Package;

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_Title_Package, packageTID);
        goPool_Package = GameObjectPool.MakeComponent(gameObject, itemRC.GetObject(), poolSize, 1);
    }

    public override void Apply(GoodsData? goods)
    {
        base.Apply(goods);
        SetPackageItems(goods);
    }

    void SetPackageItems(GoodsData? goods)
    {
        // Comes before the null test, so that applying null also removes the old slots.
        ClearPackageItems();
        if (goods == null)
            return;
        // A package without item parts gives an empty list, not null, so it adds no slots here.
        // Goods that aren't a package show their own item and count.
        if (PackageItems(goods) is { } parts)
            parts.ForEach(part => AddItemUnit(part.packageTID, part.packageCount));
        else
            AddItemUnit(goods.itemTID, goods.itemCount);
        // The bonus gets a slot only when its TID is in the item table.
        if (ItemTBL.Find(goods.bonusItemTID) != null)
            AddItemUnit(goods.bonusItemTID, goods.bonusItemCount);
    }

    void AddItemUnit(int itemTID, long count) => SetItemUnit(goPool_Package?.AddChild<ItemUnitUI>(root_Package), itemTID, count);

    public override void Clear()
    {
        base.Clear();
        ClearPackageItems();
    }

    void ClearPackageItems() => goPool_Package?.Remove(root_Package);
}
