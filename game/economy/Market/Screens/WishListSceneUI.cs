using TeamManage;

namespace Market;

/// <summary>The wished cards, the offers of the chosen one, and the chosen offer in detail.</summary>
public sealed class WishListSceneUI : CardPageUI
{
    const int emptyText = 5000407,
        howToWishText = 5000402,
        choosePlayerText = 5000206;

    public ForSalePlayersListView buyListViewUI = null!;
    public Action<RegCntInfo>? onClickBuy;
    public Action<PlayerBase>? onRefreshBuyList;

    /// <summary>One card for each wish.</summary>
    List<PlayerBase> lstOrigin = [];

    RegCntInfo? selectRegInfo => buyListViewUI._selectForSalePlayer;
    static MarketManager marketManager => MarketManager.Inst;

    public override void Init()
    {
        base.Init();
        buyListViewUI.onClickBuyListItem = OnClickBuyListItem;
        buyListViewUI.Init();
    }

    /// <summary>Starts afresh from the wish list, and asks for the offers of its first card.</summary>
    public void Apply()
    {
        Reset();
        LoadWishPlayers();
        SortAndShow();
        RePosScroll();
        buyListViewUI.Apply(null);
        OnClickItem(GetDefaultPb());
    }

    void LoadWishPlayers()
    {
        lstOrigin = marketManager.lstWishCard.ConvertAll(static tID => Factory.Player.BuildNewCard(tID));
        // The star beside a player who is here already takes him off the list.
        UIUtil.SetText(selectViewUI.label_Empty, lstOrigin.Count == 0 ? howToWishText : choosePlayerText);
        if (lstOrigin.Count == 0)
            ToastPopupUI.Open(emptyText);
    }

    /// <summary>Names ascend here whatever the direction.</summary>
    protected override List<PlayerBase> GetSortPlayers() =>
        curSortType == PlayerSortUI.Sort.PlayerName
            ? Utility.SortCards(lstOrigin, Manage.Utility.MultiCompareByName_Ascend)
            : Utility.SortCards(lstOrigin, curSortType, isAscending);

    public void ApplyByClickWishList(List<RegCntInfo> offers)
    {
        ShowList();
        buyListViewUI.Apply(selectPb == null ? null : offers);
    }

    /// <summary>Drops the card whose wish was removed; if it was the selected one, its offers go with it.</summary>
    public void ApplyByWish()
    {
        if (marketManager.GetWishListCount() == 0)
        {
            Apply();
            return;
        }
        lstOrigin.RemoveAll(static card => !marketManager.IsWish(card.cardTID));
        if (selectPb != null && !marketManager.IsWish(selectPb.cardTID))
        {
            Deselect();
            buyListViewUI.Apply(null);
        }
        SortAndShow();
    }

    public void OnRefreshBuyList()
    {
        if (selectPb != null)
            onRefreshBuyList?.Invoke(selectPb);
    }

    void OnClickBuyListItem(RegCntInfo? offer)
    {
        marketGraphUI.OnClose();
        selectViewUI.Apply(offer?.BuildCard() ?? selectPb);
    }

    public void OnClickBuy()
    {
        if (selectRegInfo is { } offer)
            onClickBuy?.Invoke(offer);
    }

    public void OnClickTradeReport()
    {
        if (selectRegInfo is { } offer)
            onClickTradeReport?.Invoke(offer.BuildCard());
    }
}
