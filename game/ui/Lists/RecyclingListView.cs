/// <summary>
/// A list of any length with as many rows as fit the view, and two more. A row that is scrolled out at one end is filled with new data
/// and shown at the other.
/// </summary>
public partial class RecyclingListView : Component
{
    public enum ScrollDirection
    {
        Vertical = 0,
        Horizontal = 1,
        Disable = 2,
    }

    public delegate void ItemDelegate(RecyclingListViewItem item, int idx);

    /// <summary>Rows kept before the first one in view.</summary>
    const int aboveBelow = 1;

    public RecyclingListViewItem ChildObj = null!;
    public float Padding = 15;
    public bool InvertDirection;
    public ScrollDirection Direction = ScrollDirection.Disable;

    /// <summary>Fills a row with the data of an index.</summary>
    public ItemDelegate? ItemCallback;
    float scrollDuration = 1;

    int count;

    /// <summary>The first row's place in <see cref="childItems"/>. The others follow it, and go on at the array's start after its end.</summary>
    int childBufferStart;

    /// <summary>The index of the data that the first row shows.</summary>
    int sourceDataIndexStart;
    RecyclingListViewItem[]? childItems;
    ScrollRect? scroll;
    bool ignoreScrollChange;
    float previousBuildSize;

    /// <summary>The rows, in no order of data; null before the first layout.</summary>
    public RecyclingListViewItem[]? childItem => childItems;

    ScrollRect Scroll
    {
        get
        {
            if (scroll != null)
                return scroll;
            scroll = GetComponent<ScrollRect>()!;
            Direction =
                scroll.vertical == scroll.horizontal ? ScrollDirection.Disable
                : scroll.vertical ? ScrollDirection.Vertical
                : ScrollDirection.Horizontal;
            // This list places the rows itself. A layout on the content is switched off, and only its gap is used.
            if (Direction != ScrollDirection.Disable && scroll.content?.GetComponent<LinearLayout>() is { } layout)
            {
                Padding = layout.spacing;
                layout.enabled = false;
                if (scroll.content.GetComponent<ContentFitter>() is { } fitter)
                    fitter.enabled = false;
            }
            return scroll;
        }
    }

    public int Count
    {
        get => count;
        set
        {
            if (value == count)
                return;
            Resize(value);
            ReorganiseContent(clearContents: true, isReposition: true);
        }
    }

    void Resize(int value)
    {
        count = value;
        ignoreScrollChange = true;
        UpdateContentSize();
        ignoreScrollChange = false;
    }

    public virtual void Clear() => Count = 0;

    public virtual void Refresh() => ReorganiseContent(clearContents: true, isReposition: true);

    /// <summary>Fills the rows again without moving the list.</summary>
    public void OnRefresh(int value)
    {
        if (value != count)
            Resize(value);
        Refresh(sourceDataIndexStart, childItems!.Length);
    }

    public virtual void Refresh(int indexStart, int count)
    {
        if (childItems == null)
            return;
        int first = Math.Max(indexStart, sourceDataIndexStart),
            end = Math.Min(indexStart + count, sourceDataIndexStart + childItems.Length);
        for (int d = first; d < end; d++)
            UpdateChild(childItems[WrapChildIndex(d - sourceDataIndexStart + childBufferStart)], d);
    }

    public virtual void Refresh(RecyclingListViewItem item)
    {
        for (int k = 0; k < childItems?.Length; k++)
            if (childItems[WrapChildIndex(childBufferStart + k)] == item)
            {
                UpdateChild(item, sourceDataIndexStart + k);
                return;
            }
    }

    int WrapChildIndex(int i)
    {
        int n = childItems!.Length;
        return (i % n + n) % n;
    }

    protected override void OnEnabled()
    {
        Scroll.onValueChanged.AddListener(OnScrollChanged);
        ignoreScrollChange = false;
    }

    protected override void OnDisabled() => scroll?.onValueChanged.RemoveListener(OnScrollChanged);

    protected virtual void OnScrollChanged(Vector2 position)
    {
        if (!ignoreScrollChange)
            ReorganiseContent(clearContents: false, isReposition: true);
    }

    protected virtual void ReorganiseContent(bool clearContents, bool isReposition)
    {
        if (clearContents)
        {
            Scroll.StopMovement();
            if (isReposition)
            {
                if (Direction == ScrollDirection.Disable)
                    return;
                if (Direction == ScrollDirection.Vertical)
                    VerticalNormalizedPosition = InvertDirection ? 0 : 1;
                else
                    HorizontalNormalizedPosition = InvertDirection ? 1 : 0;
            }
        }
        bool rebuilt = CheckChildItems();
        var rows = childItems!;
        int newFirst = FirstIndex(),
            diff = newFirst - sourceDataIndexStart;
        if (clearContents || rebuilt || Math.Abs(diff) >= rows.Length)
        {
            childBufferStart = 0;
            sourceDataIndexStart = newFirst;
            for (int k = 0; k < rows.Length; k++)
                UpdateChild(rows[k], newFirst + k);
            return;
        }
        // Only one of the loops has something to do: the first when the list went forward, the second when it went back.
        for (int i = 0; i < diff; i++)
            UpdateChild(rows[WrapChildIndex(childBufferStart + i)], sourceDataIndexStart + rows.Length + i);
        for (int i = 1; i <= -diff; i++)
            UpdateChild(rows[WrapChildIndex(childBufferStart - i)], sourceDataIndexStart - i);
        childBufferStart = (childBufferStart + diff) % rows.Length;
        sourceDataIndexStart = newFirst;
    }

    int FirstIndex()
    {
        if (Direction == ScrollDirection.Disable)
            return -aboveBelow;
        var at = Scroll.content!.anchoredPosition;
        return (int)((Direction == ScrollDirection.Vertical ? at.Y : -at.X) / GetInterval()) - aboveBelow;
    }

    /// <summary>Makes more rows when the view has grown; true when it did.</summary>
    protected virtual bool CheckChildItems()
    {
        float size = Math.Max(ViewportSize(), previousBuildSize),
            interval = GetInterval();
        if (childItems != null && size <= previousBuildSize)
            return false;
        int needed = (int)MathF.Round((interval > 0 ? size / interval : 0) + 0.5f) + 2,
            had = childItems?.Length ?? 0;
        if (needed > had)
            Array.Resize(ref childItems, needed);
        for (int i = 0; i < childItems!.Length; i++)
        {
            childItems[i] ??= ChildObj.gameObject.Copy().GetComponent<RecyclingListViewItem>()!;
            childItems[i].transform.SetParent(Scroll.content, false);
            childItems[i].gameObject.SetActive(false);
        }
        previousBuildSize = size;
        return true;
    }

    protected virtual void UpdateChild(RecyclingListViewItem child, int idx)
    {
        if (idx < 0 || idx >= count)
        {
            child.gameObject.SetActive(false);
            return;
        }
        if (ItemCallback == null)
        {
            Engine.Log.Info("RecyclingListView is missing an ItemCallback, cannot function");
            return;
        }
        if (Direction != ScrollDirection.Disable)
        {
            float along = GetInterval() * idx * (InvertDirection ? -1 : 1);
            child.rectTransform.anchoredPosition = Direction == ScrollDirection.Vertical ? new(0, -along) : new(along, 0);
            child.NotifyCurrentAssignment(this, idx);
        }
        ItemCallback(child, idx);
        child.gameObject.SetActive(true);
    }

    // Sizes along the axis

    float Along(RectTransform? rt) =>
        Direction switch
        {
            ScrollDirection.Vertical => rt?.height ?? 0,
            ScrollDirection.Horizontal => rt?.width ?? 0,
            _ => 0,
        };

    float ViewportSize() => Along(Scroll.viewport ?? Scroll.rectTransform);

    float RowSize() => Along(ChildObj.rectTransform);

    float GetInterval() => Direction == ScrollDirection.Disable ? 0 : RowSize() + Padding;

    protected virtual void UpdateContentSize()
    {
        if (Scroll.content is not { } content || Direction == ScrollDirection.Disable)
            return;
        float length = RowSize() * count + Padding * (count - 1);
        if (Direction == ScrollDirection.Vertical)
            content.height = length;
        else
            content.width = length;
    }

    // Nothing in the game uses this.
    protected virtual void DisableAllChildren()
    {
        foreach (var row in childItems ?? [])
            row.gameObject.SetActive(false);
    }
}
