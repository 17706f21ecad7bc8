using Market;

/// <summary>A line through daily prices, with three dates below and three prices beside it.</summary>
public sealed class CustomGraph : UIBase
{
    const int unitText = 5000023,
        goldText = 1100001;

    /// <summary>The top, middle and bottom of the price axis.</summary>
    public readonly record struct Axis(long MAX_GRAPH, long AVG_GRAPH, long MIN_GRAPH)
    {
        /// <summary>The unit in which the middle has three digits.</summary>
        public long GRAPH_PRICE_ATOMIC => (long)Math.Pow(10, Math.Max(0, AVG_GRAPH.ToString().Length - 3));

        /// <summary>Twice the range of the prices, around their middle; a made-up one when they are all the same.</summary>
        public static Axis Of(List<TradeReportData> reports)
        {
            long max = reports.Max(static report => report.tradedPrice);
            long min = reports.Min(static report => report.tradedPrice);
            long middle = (max + min) / 2;
            if (max != min)
                return new(2 * max - middle, middle, 2 * min - middle);
            long top = (long)(max * 1.2);
            return new(top, middle, (long)(top * 0.8));
        }

        /// <summary>How far above the middle a price lies on an axis of this height.</summary>
        public float Y(long price, float height) =>
            MAX_GRAPH == MIN_GRAPH ? 0 : (float)((double)height / (MAX_GRAPH - MIN_GRAPH) * (price - AVG_GRAPH));
    }

    /// <summary>The part of the area's height that the axis leaves free, and where the dates stand.</summary>
    const float freeHeight = 40,
        dateY = -80;

    /// <summary>The drawing area. Its pivot is the middle of its left edge.</summary>
    public RectTransform root = null!;
    public Image dotTemplate = null!;
    public Text dayTemplate = null!,
        label_Max = null!,
        label_Avg = null!,
        label_Min = null!,
        label_Atomic = null!;
    public LineGraphic lineRenderer = null!;

    readonly List<Image> lstDot = [];
    readonly List<Text> lstDay = [];
    Axis axis;

    /// <param name="reports">Oldest first.</param>
    public void Apply(List<TradeReportData> reports)
    {
        lstDot.ForEach(static dot => dot.gameObject.DestroyNow());
        lstDay.ForEach(static day => day.gameObject.DestroyNow());
        lstDot.Clear();
        lstDay.Clear();
        if (reports.Count == 0)
            return;
        SetMinMax(reports);
        SetGraphAtomicPrice();

        int count = reports.Count;
        var points = new Vector2[count];
        for (int i = 0; i < count; i++)
        {
            points[i] = new(root.width / (count + 1) * (i + 1), axis.Y(reports[i].tradedPrice, root.height - freeHeight));
            var color = ContentsColorTBL.GetColor(i == count - 1 ? Colors.chosen : Colors.quiet);
            lstDot.Add(Place(dotTemplate, points[i], color));
            if (i != 0 && i != count / 2 && i != count - 1)
                continue;
            lstDay.Add(Place(dayTemplate, new(points[i].X, dateY), color));
            UIUtil.SetText(lstDay[^1], Market.Utility.GetDayText(reports[i]));
        }
        lineRenderer.points = points;
    }

    T Place<T>(T template, Vector2 at, Color color)
        where T : MaskableGraphic
    {
        var made = UIUtil.AddRow(root.gameObject, template);
        made.transform.localPosition = new(at, 0);
        made.color = color;
        return made;
    }

    void SetMinMax(List<TradeReportData> reports) => axis = Axis.Of(reports);

    void SetGraphAtomicPrice()
    {
        long unit = axis.GRAPH_PRICE_ATOMIC;
        UIUtil.SetText(label_Max, $"{axis.MAX_GRAPH / unit}");
        UIUtil.SetText(label_Avg, $"{axis.AVG_GRAPH / unit}");
        UIUtil.SetText(label_Min, $"{axis.MIN_GRAPH / unit}");
        UIUtil.SetText(label_Atomic, unitText, Manage.Utility.GetNumberString(unit), Manage.Utility.GetString(goldText));
    }
}
