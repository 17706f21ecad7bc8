/// <summary>
/// Shows a long list with a few rows: a row that leaves the view at one end is moved to the other, and its owner is told which index
/// it shows now. The rows together must be longer than one and a half views and one row, or the two ends undo each other's moves.
/// </summary>
public class InfiniteScrollRect : ScrollRect
{
    /// <summary>Gives a row and the index of the data that it has to show.</summary>
    public sealed class ItemUpdateEvent
    {
        Action<RectTransform, int>? listeners;

        public void AddListener(Action<RectTransform, int> listener) => listeners += listener;

        public void RemoveListener(Action<RectTransform, int> listener) => listeners -= listener;

        public void RemoveAllListeners() => listeners = null;

        public void Action(RectTransform item, int realIndex) => listeners?.Invoke(item, realIndex);
    }

    /// <summary>A vertical list moves a row before its end comes into view: at this multiple of the view's edge.</summary>
    const float lookAhead = 1.5f;

    public readonly ItemUpdateEvent onItemUpdated = new();

    /// <summary>Raised when a row has been given the last index.</summary>
    public readonly UIEvent onEndScroll = new();

    /// <summary>The number of rows.</summary>
    public int viewCount;

    /// <summary>The length of the data; below 0 it has no ends.</summary>
    int totalCount;

    /// <summary>The rows in the order in which they were made.</summary>
    readonly List<Transform> oriChilds = [];
    bool isSubscribed;
    int? constraintCount;

    /// <summary>The rows show the indices from first to just before last.</summary>
    public int first { get; private set; }
    int last { get; set; }

    bool isHorizontal => horizontal && !vertical;
    bool isVertical => vertical && !horizontal;

    HorizontalLayout? horisontalLayout => content?.GetComponent<HorizontalLayout>();
    VerticalLayout? vertialLayout => content?.GetComponent<VerticalLayout>();
    GridLayout? gridLayout => content?.GetComponent<GridLayout>();

    float contentSpacing =>
        gridLayout is { } grid ? MathF.Abs(GetDimension(grid.spacing)) : vertialLayout?.spacing ?? horisontalLayout?.spacing ?? 0;

    /// <summary>The number of items in one row or column.</summary>
    int contentConstraintCount => constraintCount ??= CountAcross();

    int CountAcross()
    {
        if (gridLayout is { constraint: GridConstraint.Flexible })
            Log.Warning("[InfiniteScroll] Flexible not supported yet");
        return gridLayout?.constraintCount ?? 1;
    }

    protected override void OnWake() => OnStartPage(0);

    /// <summary>Begins a new list. The owner may replace the rows after it.</summary>
    public void OnStart(int initCount, int totalCount)
    {
        (viewCount, this.totalCount) = (initCount, totalCount);
        OnStartPage(0);
        oriChilds.Clear();
        if (isSubscribed)
            return;
        isSubscribed = true;
        onValueChanged.AddListener(OnScroll);
    }

    public void OnStartPage(int index) => OnStartPage(index, index + viewCount);

    void OnStartPage(int first, int last) => (this.first, this.last) = (first, last);

    public void Resize(int totalCount) => this.totalCount = totalCount;

    void OnScroll(Vector2 position) => UpdateItem();

    protected override void SetNormalizedPosition(float value, int axis)
    {
        base.SetNormalizedPosition(value, axis);
        UpdateItem();
    }

    /// <summary>Back to the first index, with the rows in their first order.</summary>
    public void ResetPosition()
    {
        if (content == null)
            return;
        RememberRows(content);
        var at = content.anchoredPosition;
        content.anchoredPosition = horizontal ? at with { X = 0 } : at with { Y = 0 };
        for (int i = 0; i < oriChilds.Count; i++)
        {
            oriChilds[i].siblingIndex = i;
            onItemUpdated.Action((RectTransform)oriChilds[i], i);
        }
        OnStartPage(0);
    }

    void RememberRows(Transform rows)
    {
        if (oriChilds.Count == rows.childCount && oriChilds.TrueForAll(row => row.parent == rows))
            return;
        oriChilds.Clear();
        for (int i = 0; i < rows.childCount; i++)
            oriChilds.Add(rows[i]);
    }

    /// <summary>A vector's part along the list, counted towards its end.</summary>
    float GetDimension(Vector2 vector) =>
        isHorizontal ? -vector.X
        : isVertical ? vector.Y
        : 0;

    /// <summary>Moves rows to the ends that need them; true when it moved any.</summary>
    bool UpdateItem()
    {
        if (content == null || content.childCount == 0 || content.childCount < viewCount || horizontal == vertical)
            return false;
        RememberRows(content);
        UpdateBounds();
        // Both stay as they are for the whole pass.
        var (seen, rows) = (viewBounds, contentBounds);
        float moved = 0;
        if (isVertical)
        {
            if (rows.min.Y > lookAhead * seen.min.Y)
                moved += Fill(MoveToEnd, rows.min.Y - seen.min.Y);
            if (rows.max.Y < lookAhead * seen.max.Y)
                moved += Fill(MoveToStart, seen.max.Y - rows.max.Y);
        }
        else
        {
            if (seen.max.X > rows.max.X)
                moved += Fill(MoveToEnd, seen.max.X - rows.max.X);
            if (seen.min.X < rows.min.X)
                moved += Fill(MoveToStart, rows.min.X - seen.min.X);
        }
        if (moved <= 0)
            return false;
        content.GetComponent<LayoutGroup>()?.RebuildNow();
        return true;
    }

    /// <summary>Moves one row, and more until the gap is filled or the data ends. Returns the length moved.</summary>
    float Fill(Func<RectTransform, float> move, float gap)
    {
        float moved = 0,
            size;
        do
        {
            size = move(content!);
            moved += size;
        } while (size > 0 && moved < gap);
        return moved;
    }

    float MoveToEnd(RectTransform rows)
    {
        if (totalCount >= 0 && last >= totalCount)
            return 0;
        var item = (RectTransform)rows[0];
        item.SetAsLastSibling();
        onItemUpdated.Action(item, last);
        OnStartPage(first + 1, last + 1);
        if (last >= totalCount)
            onEndScroll.Invoke();
        float size = SizeOf(item);
        Shift(rows, -size);
        return size;
    }

    float MoveToStart(RectTransform rows)
    {
        if (totalCount >= 0 && first - contentConstraintCount < 0)
            return 0;
        OnStartPage(first - 1, last - 1);
        var item = (RectTransform)rows[rows.childCount - 1];
        item.SetAsFirstSibling();
        onItemUpdated.Action(item, first);
        float size = SizeOf(item);
        Shift(rows, size);
        return size;
    }

    float SizeOf(RectTransform item) => MathF.Max(0, contentSpacing + MathF.Abs(GetDimension(gridLayout?.cellSize ?? item.size)));

    /// <summary>Keeps what is seen in its place, and a drag under way and its speed as they are.</summary>
    void Shift(RectTransform rows, float size)
    {
        var by = isHorizontal ? new Vector2(-size, 0) : new Vector2(0, size);
        rows.anchoredPosition += by;
        contentDragStart += by;
        previousContentPosition += by;
    }
}
