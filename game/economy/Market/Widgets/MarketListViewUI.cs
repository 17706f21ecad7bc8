/*
 * Connects a page's card list to recycled rows. Init ties UpdateItem to the scroll list and
 * forwards sort choices; Apply then keeps the list, the chosen card and the button type, and asks
 * for a row per card. UpdateItem reads these fields whenever a row is filled, so the owner can
 * reorder its list in place and call RefreshScroll. viewType must be set before Init, which picks
 * the empty text from it.
 */
using TeamManage;

namespace Market;

/// <summary>The card list of a page. It shows its owner's list as it is; the owner does the sorting.</summary>
public sealed class MarketListViewUI : UIBase
{
    const int noneChosenText = 5000206,
        noCardsText = 5000309;

    public enum MarketViewType
    {
        None,
        Purchase,
        Sell,
        wish,
    }

    public RecyclingListView scroll = null!;
    public PlayerSortUI? sortUI;
    public Text label_Empty = null!;
    public MarketViewType viewType;
    public Action<MarketListItemUI>? onClickItem;
    public Action<MarketListItemUI, bool>? onClickWish;
    public Action<PlayerSortUI.Sort, bool>? onSort;

    List<PlayerBase> lstPb = [];
    PlayerBase? selectPb;
    PurchaseSceneUI.BtnType _btnType;

    public override void Init()
    {
        scroll.ItemCallback = UpdateItem;
        if (sortUI != null)
        {
            sortUI.Init();
            // The lambda looks onSort up at each choice, so the owner may set or replace it after
            // Init.
            sortUI.onSort = (type, isAscending) => onSort?.Invoke(type, isAscending);
        }
        UIUtil.SetText(label_Empty, viewType == MarketViewType.Purchase ? noneChosenText : noCardsText);
    }

    public void Apply(List<PlayerBase>? lstPb, PurchaseSceneUI.BtnType btnType, PlayerBase? selectPb)
    {
        (this.lstPb, _btnType, this.selectPb) = (lstPb ?? [], btnType, selectPb);
        UIUtil.SetActive(label_Empty, this.lstPb.Count == 0);
        scroll.Show(this.lstPb.Count);
    }

    /// <summary>Only shows the choice; nobody is told of it.</summary>
    public void ApplySortUI(PlayerSortUI.Sort selectType, bool isAscending) => sortUI?.Apply(selectType, isAscending);

    /// <summary>Fills the rows again, from the top.</summary>
    public void RefreshScroll() => scroll.Refresh();

    void UpdateItem(RecyclingListViewItem item, int realIndex)
    {
        if (item is not MarketListItemUI row)
            return;
        // The callbacks are copied at each fill, so a row picks up a later change only when it is
        // filled again.
        row.onClickItem = onClickItem;
        row.onClickWish = onClickWish;
        row.Apply(lstPb[realIndex], viewType, _btnType, lstPb[realIndex] == selectPb);
    }
}
