namespace Market;

/// <summary>The user's spare cards, the price band of the chosen one, and the way to his listings.</summary>
public sealed class SellSceneUI : CardPageUI
{
    const int listingsText = 5000354,
        noListingsText = 5000355,
        lockedText = 5000358,
        needsKeyText = 5000368;

    public Text label_UpperLimitValue = null!,
        label_LowerLimitValue = null!,
        label_StandardPriceValue = null!,
        label_SellHistory = null!;
    public Button button_Sell = null!,
        button_SellHistory = null!,
        button_TradeLock_Release = null!;
    public GameObject goSellHistoryNoti = null!;

    public Action<PlayerBase>? onClickRegistPrepare,
        onClickTradeLockRelease;
    public Action? onClickSellHistory;

    /// <summary>The card that the view shows, and the standard price of a fresh one.</summary>
    (PlayerBase card, DefaultInfo? price)? shown;

    static List<SellHistoryInfo> sales => MarketManager.Inst.sellHistoryInfoList.lstData;

    /// <summary>Sold and expired listings count until they are collected.</summary>
    static int curEnrollCount => sales.Count;

    /// <summary>Starts afresh.</summary>
    public void Apply()
    {
        Reset();
        ApplyByRegist();
    }

    /// <summary>After a listing: no selection, but the same order.</summary>
    public void ApplyByRegist()
    {
        Deselect();
        shown = null;
        RefreshScroll();
    }

    /// <summary>Shows the selected card, now that its standard price has come.</summary>
    public void Apply(List<DefaultInfo> infos)
    {
        if (selectPb == null)
            return;
        var price = infos.FirstOrDefault();
        // A card that was chosen while another's price was on its way could not be asked for.
        if (price != null && price.playerTID != selectPb.cardTID)
        {
            onClickItem?.Invoke(selectPb);
            return;
        }
        shown = (selectPb, price);
        marketGraphUI.OnClose();
        ShowList();
        RefreshView();
    }

    public void RefreshScroll()
    {
        SortAndShow();
        RefreshView();
    }

    public void RefreshView()
    {
        var card = shown?.card;
        SetSellHistory();
        selectViewUI.Apply(card);
        bool isTradeLocked = card?.tradeType == TradeType.Lock;
        UIUtil.SetActive(button_TradeLock_Release, isTradeLocked);
        UIUtil.SetActive(button_Sell, !isTradeLocked);
        UIUtil.SetButtonEnabled(button_Sell, card is { isLock: false } && curEnrollCount < PriceRules.maxEnrollCount);
        SetPriceInfo(shown is (var priced, { } fresh) ? PriceRules.Adjusted(priced.cardTID, priced.enchant, fresh.standardPrice) : null);
    }

    void SetSellHistory()
    {
        UIUtil.SetText(label_SellHistory, curEnrollCount > 0 ? listingsText : noListingsText, curEnrollCount, PriceRules.maxEnrollCount);
        UIUtil.SetActive(goSellHistoryNoti, sales.Exists(static sale => sale.state == TradeState.FINISH));
        UIUtil.SetButtonEnabled(button_SellHistory, curEnrollCount > 0);
    }

    void SetPriceInfo(long? standardPrice)
    {
        var (lower, upper) = PriceRules.Band(standardPrice ?? 0);
        Show(label_UpperLimitValue, upper);
        Show(label_StandardPriceValue, standardPrice);
        Show(label_LowerLimitValue, lower);

        void Show(Text label, long? price) => UIUtil.SetText(label, standardPrice == null ? "-" : $"{price:N0}");
    }

    protected override List<PlayerBase> GetSortPlayers()
    {
        var cards = UserInfo.Inst.team.players.GetNonRosterPlayers().FindAll(static card => card.tradeType != TradeType.Impossible);
        return Utility.SortCards(cards, curSortType, isAscending);
    }

    protected override void DoSelect(PlayerBase card)
    {
        // The page chooses the first card itself, and holds nobody up for that.
        if (card.isLock || card.tradeType == TradeType.Lock)
            ToastPopupUI.Open(card.isLock ? lockedText : needsKeyText, 0, isActiveBlock: selectPb != null);
        base.DoSelect(card);
    }

    public void OnClickTradeReport() => Pass(onClickTradeReport);

    public void OnClickRegistPrepare() => Pass(onClickRegistPrepare);

    public void OnTradeLockRelease() => Pass(onClickTradeLockRelease);

    public void OnClickSellHistory() => onClickSellHistory?.Invoke();

    /// <summary>The buttons act on the card that the user sees.</summary>
    void Pass(Action<PlayerBase>? callback)
    {
        if (shown?.card is { } card)
            callback?.Invoke(card);
    }
}
