/// <summary>Both curves of a pitch, seen from the side or from above. Their points can be chosen, and dragged up and down.</summary>
public sealed class PathGraph : Component, IPointerDown, IDrag, IEndDrag
{
    const int samples = 60;

    /// <summary>How near to a point a press must be, in canvas units.</summary>
    const float reach = 16;

    /// <summary>Metres of room above and below the points.</summary>
    const float padding = 0.15f;

    /// <summary>The coordinate that is drawn upwards: 0 for x, 1 for y.</summary>
    public int axis;
    public RectTransform plot = null!;
    public LineGraphic line_Max = null!,
        line_Min = null!,
        line_Zero = null!,
        line_Plate = null!;
    public Text label_Top = null!,
        label_Bottom = null!;
    public GameObject goPoint = null!;

    /// <summary>Gets the index of the point that was pressed.</summary>
    public Action<int>? onChosen;
    public Action? onMoved;

    readonly List<GameObject> dots = [];
    BallDataED ball = null!;
    int chosenPoint;
    Vector2 drawnSize;

    /// <summary>The metres that the plot spans: z to the right, the axis upwards.</summary>
    Rect range;
    (Vector3[] curve, int index)? pressed;
    bool isDragging;

    public void Show(BallDataED shown, int chosen)
    {
        (ball, chosenPoint) = (shown, chosen);
        Draw();
    }

    protected override void OnLateFrame()
    {
        if (dots.Count > 0 && plot.size != drawnSize)
            Draw();
    }

    void Draw()
    {
        drawnSize = plot.size;
        Vector3[] points = [.. ball.SPMin, .. ball.SPMax];
        // The scale stands still under a drag.
        if (!isDragging)
            Fit([Vector3.Zero, .. points]);
        line_Max.points = Sample(ball.SPMax);
        line_Min.points = Sample(ball.SPMin);
        line_Zero.points = [ToPlot(range.x, 0), ToPlot(range.xMax, 0)];
        float plate = SplineOf(ball.SPMax).FindSplinePoint(ball.inTime).Z;
        line_Plate.points = [ToPlot(plate, range.y), ToPlot(plate, range.yMax)];
        while (dots.Count < points.Length)
            dots.Add(goPoint.Copy(plot));
        for (int i = 0; i < dots.Count; i++)
        {
            dots[i].SetActive(i < points.Length);
            if (i >= points.Length)
                continue;
            dots[i].transform.localPosition = new(ToPlot(points[i]), 0);
            dots[i].transform.localScale = new(i % ball.count == chosenPoint ? 1.6f : 1);
        }
    }

    public void OnPointerDown(PointerEvent e)
    {
        var at = PointerInPlot(e);
        pressed = null;
        float nearest = reach;
        foreach (var curve in new[] { ball.SPMax, ball.SPMin })
            for (int i = 0; i < curve.Length; i++)
                if (Vector2.Distance(at, ToPlot(curve[i])) is var distance && distance < nearest)
                    (pressed, nearest) = ((curve, i), distance);
        if (pressed is { } point)
            onChosen?.Invoke(point.index);
    }

    public void OnDrag(PointerEvent e)
    {
        if (pressed is not var (curve, index))
            return;
        isDragging = true;
        float share = Math.Clamp((PointerInPlot(e).Y - plot.rect.y) / plot.height, 0, 1);
        curve[index][axis] = MathF.Round(range.y + share * range.height, 3);
        onMoved?.Invoke();
    }

    public void OnEndDrag(PointerEvent e)
    {
        isDragging = false;
        if (pressed != null)
            onMoved?.Invoke();
    }

    void Fit(Vector3[] points)
    {
        var min = points.Aggregate(Vector3.Min);
        var max = points.Aggregate(Vector3.Max);
        range = Rect.Between(new(min.Z, min[axis] - padding), new(Math.Max(max.Z, 1), max[axis] + padding));
        label_Top.text = $"{range.yMax:0.00} m";
        label_Bottom.text = $"{range.y:0.00} m";
    }

    static Spline SplineOf(Vector3[] curve)
    {
        var spline = new Spline();
        spline.Initialize(curve.Length, curve);
        return spline;
    }

    /// <summary>Places at even steps of a curve's parameter, both ends included.</summary>
    public static IEnumerable<Vector3> Along(Vector3[] curve, int count) =>
        Enumerable.Range(0, count).Select(i => i / (count - 1f)).Select(SplineOf(curve).FindSplinePoint);

    Vector2[] Sample(Vector3[] curve) => [.. Along(curve, samples).Select(place => ToPlot(place))];

    Vector2 ToPlot(Vector3 point) => ToPlot(point.Z, point[axis]);

    Vector2 ToPlot(float z, float value) => plot.rect.min + (new Vector2(z, value) - range.min) / range.size * plot.size;

    Vector2 PointerInPlot(PointerEvent e) => plot.WorldToLocal(new(e.position, 0)).AsVector2();
}
