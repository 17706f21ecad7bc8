/*
 * Shows one earned offer with its items, bonus, banner and discount, and holds it open until the
 * user buys or dismisses it. Open stores the callback and hands the goods to Apply, which fills
 * the popup or, for goods already bought, closes it at once. Refresh runs Apply again, so goods
 * bought in the meantime close the popup by the same path. That path and OnClose both end in
 * CloseByAbsolute, which hides the popup and runs the callback.
 */
namespace Shop;

/// <summary>An offer that the user's progress has earned him. He can still buy it after its time, as long as he doesn't close it.</summary>
public sealed class ConditionShopPopupUI : ShopGoodsBuyPopupUI
{
    const int bonusTID = 3000045,
        lastChanceTID = 3000046,
        bigSaleTID = 3000047,
        alertTID = 3000048,
        countTID = 3000049,
        noticeTID = 1100004;
    const int mileageItemTID = 9000004;
    static readonly UIResc popupRC = new("UIs/Shop/Popup", "ConditionShopPopupUI"),
        itemRC = new("UIs/ItemUI", "ItemUnitUI_96");

    public Text label_Title_Bonus = null!,
        label_Title_LastChance = null!,
        label_Title_BigSale = null!,
        label_PackageName = null!,
        label_Alert = null!,
        label_ItemName = null!,
        label_ItemCount = null!;
    public Image sprite_Discount = null!;
    public RawImage texture_Banner = null!;
    public GameObject root_Package = null!,
        root_Bonus = null!,
        group_One = null!,
        group_Package = null!,
        group_LastChance = null!,
        group_BigSale = null!;
    Action? onFinish;
    GameObjectPool? goPool_ItemUnit;
    ConditionShopData? conditionShopData;
    GoodsData? goodsData;

    /// <param name="onFinish">Runs when the offer closes; for one that is bought already, before this returns.</param>
    public static ConditionShopPopupUI? Open(GoodsData goods, Action? onFinish = null)
    {
        if (MainUI.ActiveUI<ConditionShopPopupUI>(UI.ConditionShopPopupUI, popupRC, true, false) is not { } popup)
            return null;
        // Set before Apply, because Apply runs it at once when the goods are already bought.
        popup.onFinish = onFinish;
        popup.Apply(goods);
        return popup;
    }

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_Title_Bonus, bonusTID);
        UIUtil.SetText(label_Title_LastChance, lastChanceTID);
        UIUtil.SetText(label_Title_BigSale, bigSaleTID);
        UIUtil.SetText(label_Alert, alertTID);
        goPool_ItemUnit = GameObjectPool.MakeComponent(gameObject, itemRC.GetObject(), poolSize, 1);
    }

    public override void Apply(GoodsData? goods)
    {
        base.Apply(goods);
        // Null goods fail this pattern just as bought ones do: a buyCount of 0 goes on, 1 closes
        // the popup and nothing below is filled.
        if (goods is not { buyCount: <= 0 })
        {
            CloseByAbsolute(MsgID.Ok);
            return;
        }
        goodsData = goods;
        conditionShopData = ConditionShopTBL.GetData(goods.specialUID);
        UIUtil.SetText(label_PackageName, conditionShopData == null ? "" : Manage.Utility.GetString(conditionShopData.titleStringID));
        // SetPackageInfo and SetBonusInfo only add units, so those of the goods shown before have
        // to go first.
        ClearItems();
        SetPackageInfo(goods);
        SetBonusInfo(goods);
        SetBanner();
        SetDiscount(goods);
        UIUtil.SetActive(label_Alert, goods.IsOver);
    }

    void SetPackageInfo(GoodsData goods)
    {
        // Null parts mean a single item, shown in group_One; otherwise group_Package gets one unit
        // for each part.
        var parts = PackageItems(goods);
        UIUtil.SetActive(group_Package, parts != null);
        UIUtil.SetActive(group_One, parts == null);
        parts?.ForEach(part => AddItemUnit(root_Package, part.packageTID, part.packageCount));
        UIUtil.SetText(label_ItemName, goods.GoodNameWithoutCount);
        UIUtil.SetText(label_ItemCount, countTID, goods.itemCount);
    }

    void SetBonusInfo(GoodsData goods)
    {
        if (ItemTBL.Find(goods.bonusItemTID) != null)
            AddItemUnit(root_Bonus, goods.bonusItemTID, goods.bonusItemCount);
        if (goods.bonusMileage >= 1 && ItemTBL.Find(mileageItemTID) != null)
            AddItemUnit(root_Bonus, mileageItemTID, goods.bonusMileage);
        // Looks at the units just added, so it has to follow both additions; with no bonus the
        // title is hidden.
        UIUtil.SetActive(label_Title_Bonus, root_Bonus.transform.childCount > 0);
    }

    void AddItemUnit(GameObject root, int itemTID, long count) => SetItemUnit(goPool_ItemUnit?.AddChild<ItemUnitUI>(root), itemTID, count);

    void SetBanner()
    {
        var banner = conditionShopData == null ? null : AssetManager.LoadAsset<Texture>("Texture/Banner", conditionShopData.rescName, true);
        UIUtil.SetActive(UIUtil.SetRawImage(texture_Banner, banner), banner != null);
    }

    void SetDiscount(GoodsData goods)
    {
        // The percentage is part of the sprite's name: 30 looks for icon_discount_30, and a value
        // without a sprite hides the badge.
        var badge = Manage.Utility.GetSpriteAtlas(SpriteAtlasType.ConditionShop)?.GetSprite($"icon_discount_{goods.discountPer}");
        UIUtil.SetActive(UIUtil.SetImage(sprite_Discount, badge), badge != null);
    }

    public override void Refresh()
    {
        if (listedGoods is { } goods)
            Apply(goods);
    }

    /// <summary>
    /// Running out of time only raises the alert; the popup stays open so that the offer can still
    /// be bought.
    /// </summary>
    public override void OnExpire() => UIUtil.SetActive(label_Alert, true);

    public override void OnClose()
    {
        // An expired offer asks first and closes only if the answer is Ok; one still running, or
        // without a table row, closes directly.
        if (conditionShopData != null && goodsData is { remainTimer.isExpire: true })
            MessagePopupUI.Open(MsgType.OkCancel, CloseByAbsolute, noticeTID, conditionShopData.alertStringID);
        else
            CloseByAbsolute(MsgID.Ok);
    }

    void CloseByAbsolute(MsgID answer)
    {
        if (answer != MsgID.Ok)
            return;
        SetActive(false);
        onFinish?.Invoke();
    }

    public override void Clear()
    {
        base.Clear();
        ClearItems();
    }

    void ClearItems()
    {
        goPool_ItemUnit?.Remove(root_Package);
        goPool_ItemUnit?.Remove(root_Bonus);
    }
}
