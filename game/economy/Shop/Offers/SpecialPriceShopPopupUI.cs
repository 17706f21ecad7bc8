/*
 * Shows a package with its items, bonus, mileage, discount and remaining time. Open activates the
 * popup and calls Apply, which fills the texts, hands each item to a SpecialPriceShopPopupItemUI
 * and restarts the countdown routine. The routine reads goodsData on each pass, redraws the time,
 * and calls OnClose once the goods are expired, complete or gone.
 */
using System.Collections;

namespace Shop;

/// <summary>The one package that is cheaper for a while. It closes when that time is over.</summary>
public sealed class SpecialPriceShopPopupUI : ShopGoodsBuyPopupUI
{
    public const int discountTID = 3000050;
    const int remainTID = 3000037,
        bonusTID = 3000045,
        daysTID = 3000033,
        hoursTID = 3000039,
        minutesTID = 117020010;
    const float tickSeconds = 0.5f;
    static readonly UIResc popupRC = new("UIs/Shop/Popup", "SpecialPriceShopPopupUI");

    public Text label_Title_RemainTime = null!,
        label_Title_Bonus = null!,
        label_RemainTime = null!,
        label_Discount = null!,
        label_Name = null!,
        label_Mileage = null!;
    public GameObject group_Mileage = null!;
    public RawImage texture_Banner = null!;
    public List<SpecialPriceShopPopupItemUI> pakItemUIs = [];
    GoodsData? goodsData;
    Routine? countdown;

    public static SpecialPriceShopPopupUI? Open(GoodsData goods)
    {
        var popup = MainUI.ActiveUI<SpecialPriceShopPopupUI>(UI.SpecialPriceShopPopupUI, popupRC, true, false);
        popup?.Apply(goods);
        return popup;
    }

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_Title_RemainTime, remainTID);
        UIUtil.SetText(label_Title_Bonus, bonusTID);
    }

    public override void Apply(GoodsData? goods)
    {
        base.Apply(goods);
        // SetSpecialPriceGoodsInfo and the countdown read this field, so it is set before either
        // runs.
        goodsData = goods;
        if (goods != null)
        {
            SetPackageInfo(goods);
            SetSpecialPriceGoodsInfo(goods.specialUID);
            SetMileage(goods.bonusMileage);
            UIUtil.SetActive(label_Discount, goods.IsOnSale);
            UIUtil.SetText(label_Discount, discountTID, goods.discountPer);
        }
        // Without the stop, each new Apply would leave another routine writing the same label.
        countdown?.Stop();
        if (isActiveInHierarchy)
            countdown = StartRoutine(DoRefreshTimer());
    }

    /// <summary>The package's items, then its bonus.</summary>
    void SetPackageInfo(GoodsData goods)
    {
        var parts = PackageItems(goods);
        // The bonus goes last, so after three items it takes the fourth panel. Goods without parts
        // have no list to add to, and show no bonus item here.
        parts?.Add(new(RulePackageKind.Item, goods.bonusItemTID, goods.bonusItemCount));
        foreach (var (i, panel) in pakItemUIs.Index())
        {
            // Panels past the end of the list get 0 and 0, which hides them; parts past the last
            // panel are not drawn.
            var part = parts?.ElementAtOrDefault(i);
            panel.Apply(part?.packageTID ?? 0, part?.packageCount ?? 0);
        }
    }

    void SetSpecialPriceGoodsInfo(int specialUID)
    {
        var row = SpecialPriceShopTBL.GetData(specialUID);
        // Without a row the goods' own name stands in and the banner is left as it is.
        UIUtil.SetText(label_Name, row == null ? goodsData?.GoodNameWithoutCount : Manage.Utility.GetString(row.titleStringID));
        if (row != null)
            UIUtil.SetRawImage(texture_Banner, AssetManager.LoadAsset<Texture>("Texture/Banner", row.popupResc, true));
    }

    void SetMileage(long mileage)
    {
        UIUtil.SetActive(group_Mileage, mileage > 0);
        UIUtil.SetText(label_Mileage, Manage.Utility.GetNumberString(mileage));
    }

    IEnumerator DoRefreshTimer()
    {
        // Null goods end the loop just as expiry and completion do, so Apply(null) on an active
        // popup also leads to closing.
        while (goodsData is { remainTimer: { isExpire: false } timer, IsComplete: false })
        {
            // The label holds two units at a time: days 2 and hours 5 use daysTID, while below one
            // hour it shows minutes and seconds.
            if (timer.days >= 1)
                UIUtil.SetText(label_RemainTime, daysTID, timer.days, timer.hours);
            else if (timer.hours >= 1)
                UIUtil.SetText(label_RemainTime, hoursTID, timer.hours, timer.minutes);
            else
                UIUtil.SetText(label_RemainTime, minutesTID, timer.minutes, timer.seconds);
            yield return Wait.Seconds(tickSeconds);
        }
        OnClose();
    }
}

/// <summary>A place for one item of the offer.</summary>
public sealed class SpecialPriceShopPopupItemUI : UIBase
{
    public Image sprite_Bg = null!;
    public ItemUnitUI itemUnitUI = null!;

    public void Apply(int itemTID, long count)
    {
        // An unknown item or a count of 0 hides the panel, background included, and the unit is
        // then not filled.
        bool isShown = count != 0 && ItemTBL.Find(itemTID) != null;
        UIUtil.SetActive(sprite_Bg, isShown);
        itemUnitUI.SetActive(isShown);
        if (isShown)
            ShopGoodsBuyPopupUI.SetItemUnit(itemUnitUI, itemTID, count);
    }
}
