/*
 * Carries the list, selection and sorting that its subclasses build on. A subclass supplies the
 * cards through GetSortPlayers; SortAndShow fetches them into lstPb and draws them with the
 * current selection marked. A click goes through OnClickItem to DoSelect, which stores the card
 * and tells the owner by onClickItem. Init has to run first, as it connects the list view to these
 * methods.
 */
using TeamManage;

namespace Market;

/// <summary>What the sell page and the wish list share: a sorted card list, the chosen card, and its price history.</summary>
public abstract class CardPageUI : UIBase
{
    public MarketListViewUI listViewUI = null!;
    public SelectViewUI selectViewUI = null!;
    public MarketGraphUI marketGraphUI = null!;

    public Action<PlayerBase>? onClickItem,
        onClickTradeReport;
    public Action<MarketListItemUI, bool>? onClickWish;

    protected List<PlayerBase> lstPb { get; private set; } = [];
    protected PlayerSortUI.Sort curSortType { get; private set; }
    protected bool isAscending { get; private set; }

    public PlayerBase? selectPb { get; protected set; }

    public override void Init()
    {
        listViewUI.Init();
        listViewUI.onSort = OnSort;
        listViewUI.onClickItem = row => OnClickItem(row.pb);
        listViewUI.onClickWish = (row, isAdd) => onClickWish?.Invoke(row, isAdd);
        selectViewUI.Init();
        marketGraphUI.Init();
    }

    protected abstract List<PlayerBase> GetSortPlayers();

    /// <summary>
    /// The first card in the current order, or null while the list is empty.
    /// </summary>
    public PlayerBase? GetDefaultPb() => lstPb.FirstOrDefault();

    public void RePosScroll() => listViewUI.RefreshScroll();

    public void OnGraph(SearchInfo? info) => marketGraphUI.Show(info);

    /// <summary>The card is marked and shown when the server has answered.</summary>
    public void OnClickItem(PlayerBase? card)
    {
        // A second click on the chosen card is dropped, so it does not invoke the callback again.
        if (card != null && card != selectPb)
            DoSelect(card);
    }

    protected virtual void DoSelect(PlayerBase card)
    {
        selectPb = card;
        onClickItem?.Invoke(card);
    }

    protected void Reset()
    {
        (curSortType, isAscending) = (PlayerSortUI.Sort.Overall, false);
        Deselect();
    }

    /// <summary>
    /// Closes the graph too, since it belongs to the card that was selected. The list is not
    /// redrawn here.
    /// </summary>
    protected void Deselect()
    {
        selectPb = null;
        marketGraphUI.OnClose();
    }

    void OnSort(PlayerSortUI.Sort type, bool isAscending)
    {
        (curSortType, this.isAscending) = (type, isAscending);
        SortAndShow();
    }

    protected void SortAndShow()
    {
        lstPb = GetSortPlayers();
        ShowList();
        listViewUI.ApplySortUI(curSortType, isAscending);
    }

    protected void ShowList() => listViewUI.Apply(lstPb, PurchaseSceneUI.BtnType.none, selectPb);
}
