/*
 * Lists past purchases in a view that reuses its rows. Init registers the callback that fills a
 * row by index, and Apply swaps the list, then tells the view how many rows there are.
 */
namespace Market;

/// <summary>The cards that the user has bought, the latest last.</summary>
public sealed class PurchaseHistoryPopupUI : PopupUI
{
    public RecyclingListView _scroll = null!;
    public Text _labelEmpty = null!;

    List<PurchaseHistoryInfo> _infoList = [];

    protected override int titleTID => 5000207;

    public override void Init()
    {
        base.Init();
        _scroll.ItemCallback = (row, index) => (row as PurchaseHistoryListItemUI)?.Apply(_infoList[index]);
    }

    public void Apply(List<PurchaseHistoryInfo> infoList)
    {
        // Set before Show, because the row callback reads this field whenever it runs; one
        // registration thus serves each later list.
        _infoList = infoList;
        UIUtil.SetActive(_labelEmpty, infoList.Count == 0);
        _scroll.Show(infoList.Count);
    }
}

public sealed class PurchaseHistoryListItemUI : RecyclingListViewItem
{
    public TradedCardUI card = null!;
    public Text _labelPrice = null!;

    public void Apply(PurchaseHistoryInfo info)
    {
        card.Apply(info);
        UIUtil.SetText(_labelPrice, $"{info.boughtPrice:n0}");
    }
}
