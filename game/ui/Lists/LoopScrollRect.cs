/// <summary>
/// A scroll view that goes round a fixed ring of items: those that leave one end come again at the other, and the owner is told
/// to fill them with the data of their new place. No layout uses it yet.
/// </summary>
public partial class LoopScrollRect : ScrollRect
{
    UIEvent<RectTransform> mOnItemUpdated = new();
    UIEvent mOnDragBegin = new(),
        mOnDragEnd = new();
    float mContentSpacing = -1;
    int mContentConstraintCount;

    /// <summary>Raised with each item that was moved, before it is measured.</summary>
    public UIEvent<RectTransform> onItemUpdated
    {
        get => mOnItemUpdated;
        set => mOnItemUpdated = value;
    }
    public int mTotalCount { get; set; }

    /// <summary>The first item's length along the axis.</summary>
    float itemSize { get; set; }

    /// <summary>While set, no drag moves the view.</summary>
    public bool dragLock { get; set; }

    HorizontalLayout? horisontalLayout => content?.GetComponent<HorizontalLayout>();
    VerticalLayout? vertialLayout => content?.GetComponent<VerticalLayout>();
    GridLayout? gridLayout => content?.GetComponent<GridLayout>();
    bool isHorizontal => horizontal && !vertical;
    bool isVertical => vertical && !horizontal;

    Vector2 GetVector(float value) =>
        isHorizontal ? new(-value, 0)
        : isVertical ? new(0, value)
        : Vector2.Zero;

    public void Initialize()
    {
        mTotalCount = content?.transform.childCount ?? 0;
        InitChildElement();
        if (mTotalCount == 0)
            return;
        var first = content!.transform[0].GetComponent<LayoutElement>()!;
        if (isHorizontal)
            itemSize = first.preferredWidth;
        else if (isVertical)
            itemSize = first.preferredHeight;
    }

    void InitChildElement()
    {
        for (int i = 0; i < mTotalCount && i < content?.transform.childCount; i++)
        {
            var child = content.transform[i];
            var element = child.gameObject.GetOrAdd<LayoutElement>();
            (element.preferredWidth, element.preferredHeight) = (child.rectTransform.width, child.rectTransform.height);
        }
    }

    float contentSpacing
    {
        get
        {
            if (mContentSpacing >= 0)
                return mContentSpacing;
            mContentSpacing = 0;
            if (horisontalLayout is { } h)
                mContentSpacing = h.spacing;
            if (vertialLayout is { } v)
                mContentSpacing = v.spacing;
            if (gridLayout is { } g)
                mContentSpacing =
                    isHorizontal ? MathF.Abs(g.spacing.X)
                    : isVertical ? MathF.Abs(g.spacing.Y)
                    : 0;
            return mContentSpacing;
        }
    }

    int contentConstraintCount
    {
        get
        {
            if (mContentConstraintCount > 0)
                return mContentConstraintCount;
            mContentConstraintCount = 1;
            if (gridLayout is not { } grid)
                return mContentConstraintCount;
            if (grid.constraint == GridConstraint.Flexible)
                Engine.Log.Warning("[InfiniteScroll] Flexible not supported yet");
            return mContentConstraintCount = grid.constraintCount;
        }
    }

    /// <summary>An item's length along the axis, with the gap after it.</summary>
    float GetSize(RectTransform item)
    {
        float own = 0;
        if (gridLayout is { } grid)
            own =
                isHorizontal ? grid.cellSize.X
                : isVertical ? grid.cellSize.Y
                : 0;
        else if (item.GetComponent<LayoutElement>() is { } element)
            own =
                isHorizontal ? element.preferredWidth
                : isVertical ? element.preferredHeight
                : 0;
        return own + contentSpacing;
    }

    public float NewItemAtEnd() => mTotalCount < 1 ? 0 : MoveItem(true);

    float NewItemAtStart()
    {
        // Read for its warning about a grid that isn't supported.
        _ = contentConstraintCount;
        return MoveItem(false);
    }

    /// <summary>The content goes the other way by what was moved, so that nothing on screen jumps, also under a finger.</summary>
    float MoveItem(bool toEnd)
    {
        if (content is not { childCount: > 0 } items)
            return 0;
        var item = (RectTransform)items[toEnd ? 0 : items.childCount - 1];
        if (toEnd)
            item.SetAsLastSibling();
        else
            item.SetAsFirstSibling();
        mOnItemUpdated.Invoke(item);
        float length = Math.Max(GetSize(item), 0);
        var shift = GetVector(toEnd ? -length : length);
        items.anchoredPosition += shift;
        previousContentPosition += shift;
        contentDragStart += shift;
        return length;
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        if (dragLock)
            return;
        base.OnBeginDrag(e);
        mOnDragBegin.Invoke();
    }

    public override void OnDrag(PointerEvent e)
    {
        if (!dragLock)
            base.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (dragLock)
            return;
        mOnDragEnd.Invoke();
        base.OnEndDrag(e);
        UpdateItem();
    }

    protected override void SetContentAnchoredPosition(Vector2 position)
    {
        base.SetContentAnchoredPosition(position);
        if (content != null && Vector2.DistanceSquared(position, content.anchoredPosition) >= 1e-10f)
            UpdateItem();
    }

    // Nothing in the game uses these.
    public UIEvent onDragBegin
    {
        get => mOnDragBegin;
        set => mOnDragBegin = value;
    }

    public UIEvent onDragEnd
    {
        get => mOnDragEnd;
        set => mOnDragEnd = value;
    }

    public float GetDimension(Vector2 v) =>
        isHorizontal ? -v.X
        : isVertical ? v.Y
        : 0;

    public void UpdatePrevData() => UpdatePreviousData();
}
