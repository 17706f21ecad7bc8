/*
 * Leads the user from a card to its offers and on to a purchase. Apply with a tab, or a new sort
 * order, rebuilds the card list and goes through Select, which draws it and asks for the offers of
 * the chosen card by OnClickPlayer. The answer comes back through the other Apply and fills
 * _forSaleView; choosing an offer there calls ShowOffer. The buy and graph buttons act on the
 * offer chosen in that view, not on the card chosen in the list.
 */
using Tarq.UI;
using TeamManage;

namespace Market;

/// <summary>The user's cards or a search result, the offers of the chosen card, and the chosen offer in detail.</summary>
public sealed class PurchaseSceneUI : UIBase
{
    const int nothingFoundText = 5000110;

    const int noResultsText = 5000222;

    /// <summary>The tabs of the card list.</summary>
    public enum BtnType
    {
        none,
        myTeam,
        search,
    }

    public sealed class PurchaseCustomButton
    {
        public UISprite _bgSprite = null!;
        public UILabel _label = null!;

        public void SetSelect(bool isSelected)
        {
            var state = isSelected ? State.Pressed : State.Normal;
            UIUtil.UpdateState(_bgSprite, state);
            UIUtil.UpdateState(_label, state);
        }
    }

    public MarketListViewUI _marketListView = null!;
    public PurchaseCustomButton _myTeamBtn = new(),
        _searchBtn = new();
    public ForSalePlayersListView _forSaleView = null!;
    public SelectViewUI _playerInfo = null!;
    public MarketGraphUI _marketGraphUI = null!;

    public Action<int>? OnClickPlayer;
    public Action<RegCntInfo>? OnClickPurchase,
        OnClickTradeReport;
    public Action? OnclickPurchaseList;
    public Action<MarketListItemUI, bool>? OnClickWishPlayer;

    List<PlayerBase> _listPb = [];
    PlayerSortUI.Sort _curSortType = PlayerSortUI.Sort.Overall;
    bool _isAscending;

    public BtnType CurrentBtnType { get; private set; } = BtnType.myTeam;
    public PlayerBase? _selectPb { get; private set; }

    static User.Team _userTeam => UserInfo.Inst.team;

    public override void Init()
    {
        _marketListView.Init();
        _marketListView.onSort = OnSort;
        _marketListView.onClickItem = row => Select(row.pb);
        _marketListView.onClickWish = (row, isAdd) => OnClickWishPlayer?.Invoke(row, isAdd);
        UIUtil.SetText(_marketListView.label_Empty, nothingFoundText);
        _playerInfo.Init();
        _marketGraphUI.Init();
        _forSaleView.onClickBuyListItem = ShowOffer;
        _forSaleView.Init();
    }

    /// <summary>Opens a tab and selects its first card.</summary>
    public void Apply(BtnType tab)
    {
        CurrentBtnType = tab;
        _myTeamBtn.SetSelect(tab == BtnType.myTeam);
        _searchBtn.SetSelect(tab == BtnType.search);
        // Goes through OnSort with the stored settings, so a change of tab keeps the sort order.
        OnSort(_curSortType, _isAscending);
    }

    /// <summary>Shows the offers of the selected card.</summary>
    public void Apply(List<RegCntInfo> offers) => _forSaleView.Apply(_selectPb == null ? null : offers);

    public void OnGraph(SearchInfo? info) => _marketGraphUI.Show(info);

    public void AskForOffers()
    {
        if (_selectPb != null)
            OnClickPlayer?.Invoke(_selectPb.cardTID);
    }

    /// <summary>Draws the list again, and keeps its selection.</summary>
    public void RefreshCards()
    {
        // Unlike OnSort, this neither jumps to the first card nor resets the scroll. Select still
        // runs, so the offers are requested again.
        _listPb = GetSortPlayers();
        Select(_selectPb);
    }

    void OnSort(PlayerSortUI.Sort type, bool isAscending)
    {
        (_curSortType, _isAscending) = (type, isAscending);
        _marketListView.ApplySortUI(type, isAscending);
        // The list has to be sorted before the selection, because the first card in the new order
        // is the one chosen.
        _listPb = GetSortPlayers();
        Select(_listPb.FirstOrDefault());
        _marketListView.RefreshScroll();
    }

    List<PlayerBase> GetSortPlayers()
    {
        // The team tab puts the lineup before the other players in a new list; any other tab takes
        // the search result held by MarketManager.
        List<PlayerBase> cards =
            CurrentBtnType == BtnType.myTeam
                ? [.. _userTeam.roster.GetLineupPlayers(), .. _userTeam.players.GetNonRosterPlayers()]
                : MarketManager.Inst.searchPlayerList;
        // Only an empty search brings the toast; it appears again whenever the list is rebuilt by
        // a sort or a refresh.
        if (cards.Count == 0 && CurrentBtnType == BtnType.search)
            ToastPopupUI.Open(noResultsText);
        return Utility.SortCards(cards, _curSortType, _isAscending);
    }

    void Select(PlayerBase? card)
    {
        _selectPb = card;
        _marketListView.Apply(_listPb, CurrentBtnType, card);
        // Without a card AskForOffers sends nothing, so no answer would come to replace the old
        // offers; they are cleared here.
        if (card == null)
            _forSaleView.Apply(null);
        AskForOffers();
    }

    void ShowOffer(RegCntInfo? offer)
    {
        // The graph may show the offer chosen before, so it closes. A null offer passes null on to
        // the detail view.
        _marketGraphUI.OnClose();
        _playerInfo.Apply(offer?.BuildCard());
    }

    /// <summary>
    /// The number is cast as it is, 1 for myTeam and 2 for search, so reordering BtnType changes
    /// what a number opens.
    /// </summary>
    public void OnClickTab(int tab) => Apply((BtnType)tab);

    public void OnClickHistory() => OnclickPurchaseList?.Invoke();

    public void OnClickBuy()
    {
        // Without a chosen offer the click has no effect.
        if (_forSaleView._selectForSalePlayer is { } offer)
            OnClickPurchase?.Invoke(offer);
    }

    public void OnClickGraph()
    {
        if (_forSaleView._selectForSalePlayer is { } offer)
            OnClickTradeReport?.Invoke(offer);
    }
}
