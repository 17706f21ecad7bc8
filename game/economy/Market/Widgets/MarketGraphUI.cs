/*
 * Shows the trade reports of one card as a line graph or as a list, and switches between the two.
 * Show and OnClickViewChange both end in Apply, which remembers the report and the view, then
 * hands the report list to the view that is on. Both views sort that shared list in place, each in
 * its own order, so neither may rely on the order the other left. Init has to run before the list
 * view is filled, because it makes the row pool.
 */
namespace Market;

/// <summary>How a card traded day by day: as a graph, or as a list.</summary>
public sealed class MarketGraphUI : UIBase
{
    enum ViewType
    {
        GRAPH,
        LIST,
        /// <summary>
        /// Stands for no view chosen yet; OnClickViewChange leaves it as it is.
        /// </summary>
        Max,
    }

    public sealed class GraphViewUI
    {
        /// <summary>Fewer days make no curve.</summary>
        const int fewestDays = 3;

        public GameObject goSelf = null!;
        public CustomGraph graph = null!;
        public Text label_NoGraphDesc = null!;

        /// <summary>Leaves the reports sorted oldest first.</summary>
        public void SetItems(List<TradeReportData> reports)
        {
            // The comparison puts the newest day first, so the list is turned round afterwards:
            // the graph draws from left to right and expects the oldest first.
            reports.Sort(Utility.CompareTradeDay);
            reports.Reverse();
            bool hasGraph = reports.Count >= fewestDays;
            UIUtil.SetActive(graph, hasGraph);
            UIUtil.SetActive(label_NoGraphDesc, !hasGraph);
            if (hasGraph)
                graph.Apply(reports);
        }
    }

    public sealed class ListViewUI
    {
        public GameObject goSelf = null!,
            template = null!;
        public ScrollRect scroll = null!;

        RowPool<GraphListItemUI> goPool = null!;

        public void Init() => goPool = new(goSelf, template, scroll);

        /// <summary>Newest first, each day marked against the one before it.</summary>
        public void SetItems(List<TradeReportData> reports)
        {
            goPool.ClearPool();
            reports.Sort(Utility.CompareTradeDay);
            for (int i = 0; i < reports.Count; i++)
            {
                // The list is newest first, so the day before is the next entry. The oldest row is
                // compared with itself, which gives 0 and therefore None. Prices of 120, 100 and
                // 110 show Up, Down, None.
                var before = reports[Math.Min(i + 1, reports.Count - 1)];
                var state = (reports[i].tradedPrice - before.tradedPrice) switch
                {
                    > 0 => GraphListItemUI.State.Up,
                    < 0 => GraphListItemUI.State.Down,
                    _ => GraphListItemUI.State.None,
                };
                goPool.Add().Apply(reports[i], state);
            }
        }
    }

    public Text label_TradePrice = null!;
    public GraphViewUI graphViewUI = new();
    public ListViewUI listViewUI = new();
    public Button button_ViewChange = null!;

    SearchInfo? searchInfo;
    ViewType viewType = ViewType.Max;

    public override void Init() => listViewUI.Init();

    public void OnOpen() => SetActive(true);

    public void OnClose() => SetActive(false);

    /// <summary>Opens the panel on the graph of a report.</summary>
    public void Show(SearchInfo? info)
    {
        OnOpen();
        Apply(info, ViewType.GRAPH);
    }

    void Apply(SearchInfo? searchInfo, ViewType viewType)
    {
        (this.searchInfo, this.viewType) = (searchInfo, viewType);
        if (searchInfo == null)
            return;
        // Either view may have left this list in its own order, so the latest price is looked up
        // by day and not by position. An empty list gives 0.
        var reports = searchInfo.lstTradeReport;
        // The servers' day: on another machine, or after a journey, it may have another date.
        long today = reports.MaxBy(static report => report.tradedDay)?.tradedPrice ?? 0;
        UIUtil.SetText(label_TradePrice, $"{today:N0}");
        UIUtil.SetActive(graphViewUI.goSelf, viewType == ViewType.GRAPH);
        UIUtil.SetActive(button_ViewChange, viewType == ViewType.GRAPH);
        UIUtil.SetActive(listViewUI.goSelf, viewType == ViewType.LIST);
        if (viewType == ViewType.GRAPH)
            graphViewUI.SetItems(reports);
        else if (viewType == ViewType.LIST)
            listViewUI.SetItems(reports);
    }

    public void OnClickViewChange() =>
        Apply(
            searchInfo,
            viewType switch
            {
                ViewType.GRAPH => ViewType.LIST,
                ViewType.LIST => ViewType.GRAPH,
                _ => viewType,
            }
        );
}
