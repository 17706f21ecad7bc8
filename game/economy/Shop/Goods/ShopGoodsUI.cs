/*
 * Draws one goods and handles touches on it, both as a list slot and inside a buy popup. Apply
 * stores the goods in data and redraws each part from it; Refresh does the same after a purchase,
 * unless the slot has to disappear. A timed goods runs a countdown that reports its end through
 * onExpire. OnClick hands the goods to the owner, while OnClickBuy checks it and starts a purchase
 * through the store or the server. Many widgets are optional, because the layouts using this class
 * differ.
 */
using System.Collections;
using Net;
using Shop.Unit;
using Tarq.UI;
using static Manage.Utility;

namespace Shop;

/// <summary>Something for sale: in a list it opens a popup, in a popup it has the buy button.</summary>
public sealed class ShopGoodsUI : UIBase
{
    public const int expiredTID = 3000025;
    const int soldOutTID = 3000008,
        limitTID = 3000007,
        periodLimitTID = 3000043,
        backTID = 117020013,
        remainTID = 3000014,
        noMoneyTID = 3000022,
        freeTID = 117020003;
    const float tickSeconds = 0.5f;
    const string fallbackIcon = "Grade_box_springcamp";

    public RawImage? tex_Bg,
        tex_Item,
        tex_Light,
        tex_Fan;
    public Image sprite_Money = null!;
    public Image? sprite_TimeIcon;
    public UILabel label_Price = null!,
        label_BeforePrice = null!,
        label_Currency = null!;
    public Text? label_Title,
        label_LimitCount,
        label_MonthlyLimit,
        label_Complete,
        label_RemainTime,
        label_Discount;
    public GameObject? group_BuyLimit,
        group_TimeLimit,
        group_Complete,
        group_MonthlyLimit,
        group_Discount,
        group_Price,
        group_Accent;
    public Action<GoodsData>? onClick;
    public Action? onExpire;
    Routine? countdown;

    public GoodsData? data { get; private set; }
    /// <summary>
    /// Without goods this is -1, so a search by UID in the list doesn't have to test for null.
    /// </summary>
    public int uid => data?.goodsUID ?? -1;

    public override void Init()
    {
        base.Init();
        UIUtil.SetImage(sprite_TimeIcon, SpriteAtlasType.Common, "time");
        // Layouts without an accent group keep the label colours they were made with.
        if (group_Accent != null)
            SetAccent(false);
    }

    public void Apply(GoodsData? goods)
    {
        if (goods == null)
        {
            Log.Error("ShopGoodsUI is null");
            return;
        }
        data = goods;
        SetBG(goods);
        SetItemName(goods);
        SetItemTexture(goods);
        SetPrice(goods);
        SetLimitCount(goods);
        SetTimeLimit();
        // Goods whose time has run out are hidden, except personal offers. SetTimeLimit has
        // already run, so a slot that becomes visible only here gets its countdown from OnEnabled.
        SetActive(!goods.IsOver || goods.mainCategory == CategoryType.Condition);
    }

    /// <summary>Draws the price in the accent colour. A list does so for the first large goods that the user can pay.</summary>
    public void SetAccent(bool isAccent)
    {
        UIUtil.SetActive(group_Accent, isAccent);
        foreach (var label in new[] { label_Price, label_BeforePrice, label_Currency })
            label.SetColorOption(isAccent ? 1 : 0);
    }

    void SetBG(GoodsData goods)
    {
        string slot = goods.isLargeSlot ? "shop_box_1" : "shop_box_2";
        UIUtil.SetRawImage(tex_Bg, Utility.GetTexture(Utility.IsSpecialCategory(goods.mainCategory) ? "bg_slot" : slot));
    }

    void SetItemName(GoodsData goods) => UIUtil.SetText(label_Title, goods.GoodsName);

    void SetItemTexture(GoodsData goods)
    {
        if (ItemTBL.Find(goods.itemTID)?.itemIcon_L is not { } icon)
            return;
        // The fallback serves an item that names an icon whose texture isn't found.
        UIUtil.SetRawImage(tex_Item, Manage.Item.Utility.GetTextureItemIcon(icon) ?? Manage.Item.Utility.GetTextureItemIcon(fallbackIcon));
        ShowIfAny(tex_Light, icon + "_light");
        ShowIfAny(tex_Fan, icon + "_fan");
    }

    static void ShowIfAny(RawImage? image, string name)
    {
        var texture = Utility.GetTexture(name);
        // The glow and the fan are optional extras; a reused slot must hide those of its former
        // goods when the new icon has none.
        UIUtil.SetActive(UIUtil.SetRawImage(image, texture), texture != null);
    }

    public void RefreshPrice()
    {
        if (data != null)
            SetPrice(data);
    }

    void SetPrice(GoodsData goods)
    {
        bool isStore = goods.buyMethod == BuyMethod.IAP;
        string icon = Utility.GetMoneyIconName(goods.buyMethod);
        UIUtil.SetImage(sprite_Money, SpriteAtlasType.Common, icon);
        // The icon stands on a disc, which goes with it.
        UIUtil.SetActive(sprite_Money.transform.parent, icon.Length > 0);
        UIUtil.SetActive(label_Currency, isStore);
        if (isStore)
            UIUtil.SetText(label_Currency, MarkPrice(goods, goods.iapPrice?.currency.symbol ?? ""));

        // For store goods, goods.price is a price step and not an amount, so the number must come
        // from the store product. It is empty while no product is found.
        string price =
            goods.buyMethod == BuyMethod.Free ? GetString(freeTID)
            : isStore ? goods.iapPrice?.number ?? ""
            : GetNumberString(goods.price);
        UIUtil.SetText(label_Price, MarkPrice(goods, price));
        UIUtil.SetText(label_BeforePrice, isStore ? goods.iapOrgPrice?.number : GetNumberString(goods.orgPrice));
        // With a price of 80, an orgPrice of 100 and a discountPer of 20, the old price and the
        // discount both show. With a discountPer of 0, neither does.
        UIUtil.SetActive(label_BeforePrice, goods.IsOnSale && goods.orgPrice > 0);
        UIUtil.SetActive(group_Discount, goods.IsOnSale);
        UIUtil.SetText(label_Discount, SpecialPriceShopPopupUI.discountTID, goods.discountPer);
    }

    /// <summary>Red when the user can't pay it, but not on a buy button, where red can't be read.</summary>
    string MarkPrice(GoodsData goods, string price) =>
        group_Price == null ? price : Manage.Item.Utility.MarkPrice(price, goods.IsAffordable);

    void SetLimitCount(GoodsData goods)
    {
        UIUtil.SetActive(group_BuyLimit, goods.IsLimited);
        UIUtil.SetActive(group_MonthlyLimit, goods.IsLimited && Utility.IsSpecialCategory(goods.mainCategory));
        UIUtil.SetActive(group_Complete, goods.IsComplete);
        // The remaining time changes while the label is on show, so a function is passed and not a
        // finished text. A daily goods bought 3 of 3 times with a running timer takes this branch;
        // one with no such renewal reads as sold out.
        if (goods.Returns)
            UIUtil.SetLiveText(label_Complete, () => GetStringFormat(backTID, ToTimerString(goods.remainTimer, false)));
        else
            UIUtil.SetText(label_Complete, soldOutTID);
        UIUtil.SetActive(group_Price, !goods.IsComplete);
        UIUtil.SetText(label_LimitCount, limitTID, goods.buyCount, goods.buyLimit);
        UIUtil.SetText(label_MonthlyLimit, periodLimitTID, goods.buyLimit);
    }

    /// <summary>One countdown for each slot. Hiding the slot ends it, and showing it starts it again.</summary>
    void SetTimeLimit()
    {
        // Apply and OnEnabled both come here. Without the stop, an earlier countdown would go on
        // beside the new one and report the end a second time.
        countdown?.Stop();
        UIUtil.SetActive(group_TimeLimit, data is { isTimeLimit: true });
        // A hidden slot starts no routine; OnEnabled makes up for it.
        countdown = data is { isTimeLimit: true } && isActiveInHierarchy ? StartRoutine(DoCheckExpire(data)) : null;
    }

    protected override void OnEnabled() => SetTimeLimit();

    IEnumerator DoCheckExpire(GoodsData goods)
    {
        // The time is drawn at once and then on each tick, so the end may be noticed up to about
        // half a second late.
        do
        {
            ShowRemainTime(goods);
            yield return Wait.Seconds(tickSeconds);
        } while (!goods.IsOver);
        // Draws the expired state before the owner hears of it, since the loop ends without
        // drawing again.
        ShowRemainTime(goods);
        onExpire?.Invoke();
    }

    void ShowRemainTime(GoodsData goods) => UIUtil.SetText(label_RemainTime, remainTID, ToExpireTimerString(goods.remainTimer));

    public void Refresh()
    {
        // Apply must not follow when the slot was hidden: it looks at IsOver and not at the buy
        // count, so it would show a sold-out slot again.
        if (!CheckBuyCountOver())
            Apply(data);
    }

    /// <summary>Hides what can't be bought now. The next list brings it back.</summary>
    bool CheckBuyCountOver()
    {
        // Passes and personal offers go after a purchase whatever their count is; other goods go
        // when sold out. Null data doesn't match, so it returns false.
        if (data is not ({ mainCategory: CategoryType.PVPPassTicket or CategoryType.Condition } or { IsComplete: true }))
            return false;
        SetActive(false);
        return true;
    }

    public void OnClick()
    {
        // The pattern also fails on null, so an empty slot ignores the touch just as a sold-out
        // one does.
        if (data is not { IsComplete: false })
            return;
        AppSound.PlayUISound(UIEffectSound.Ok);
        onClick?.Invoke(data);
    }

    public void OnClickBuy()
    {
        if (data == null)
            return;
        AppSound.PlayUISound(UIEffectSound.Ok);
        // The order matters. An expired goods stops here, and a store goods is handed to the store
        // before its price step could be taken for an amount of game money. What is left is paid
        // from the user's balance through OnPurchase.
        if (!CheckExpire(data) && !CheckIAP(data) && CheckEnoughMoney(data))
            OnPurchase();
    }

    bool CheckExpire(GoodsData goods)
    {
        if (!goods.remainTimer.isExpire || goods.mainCategory == CategoryType.Condition)
            return false;
        ToastPopupUI.Open(expiredTID);
        SetActive(false);
        return true;
    }

    bool CheckIAP(GoodsData goods)
    {
        if (goods.buyMethod != BuyMethod.IAP)
            return false;
        var unit = new IAPUnit(goods.goodsUID, goods.price, () => OnCompleteIAP(goods));
        // ShopManager must know the unit before the purchase starts, as OnCompleteIAP asks it for
        // the category.
        ShopManager.Inst.SetIAP(unit);
        unit.TryPurchase();
        return true;
    }

    static bool CheckEnoughMoney(GoodsData goods)
    {
        if (!goods.IsAffordable)
            ToastPopupUI.Open(noMoneyTID);
        return goods.IsAffordable;
    }

    /// <summary>
    /// Just sends the request; buyCount isn't raised here, unlike in OnCompleteIAP.
    /// </summary>
    void OnPurchase() => GProtocol.OnSend_R_SHOPPRODUCT_PURCHASE(uid, 1);

    /// <summary>By now the slot may show other goods, or be gone with its scene.</summary>
    void OnCompleteIAP(GoodsData goods)
    {
        var category = ShopManager.Inst.GetIAPCategory();
        if (category == CategoryType.None)
            return;
        // Counted on the goods itself and ahead of the next test, so the record is right even when
        // the slot is gone.
        goods.buyCount++;
        if (isDestroyed)
            return;
        if (category != CategoryType.Condition)
            GProtocol.OnSend_R_SHOPPRODUCT_LIST(category);
        // Hides the slot only if it still shows the goods that was bought.
        if (data == goods)
            CheckBuyCountOver();
    }
}
