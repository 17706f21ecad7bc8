/*
 * Fills a scroll view's content with pooled items and keeps list in step with what is added and
 * removed through it. Adding, finding and removing need the pool, the content and the item object,
 * which isValid tests; AddItem makes a missing pool itself, so it can also be called before
 * OnStart. Indexes count the content's children, while count is the length of list. Reposition
 * only asks for a layout, which OnLateFrame carries out.
 */
namespace Unit;

/// <summary>A plain list: items from a pool in the content of a scroll view.</summary>
public class UnitScrollRectUI : UIBase
{
    const int firstItems = 10,
        moreItems = 5;

    public ScrollRect? scrollRect;

    /// <summary>What the items are made from.</summary>
    public GameObject? itemObject;
    GameObjectPool? goPool;
    List<GameObject>? list;
    bool isReposition;
    /// <summary>
    /// Where the content stood at the latest Init; zero counts as not recorded.
    /// </summary>
    Vector3 startPosition;

    public RectTransform? content => scrollRect?.content;
    bool isValid => goPool != null && content != null && itemObject != null;
    public int count => list?.Count ?? 0;

    protected override void OnStart() => Init();

    public override void Init()
    {
        base.Init();
        MakeGameObjectPool(firstItems, moreItems);
        if (content != null)
            startPosition = content.localPosition;
    }

    void MakeGameObjectPool(int initCnt, int stepCnt)
    {
        if (itemObject == null)
        {
            Engine.Log.Error("[SCROLLRECT] Not Found ItemUI !!!!!!");
            return;
        }
        // Pool and list are made once and together, so isValid vouches for list too. A later
        // change of itemObject doesn't reach a pool already made.
        goPool ??= GameObjectPool.MakeComponent(gameObject, itemObject, initCnt, stepCnt);
        list ??= new(initCnt);
    }

    public GameObject? AddItem()
    {
        if (!isValid)
            MakeGameObjectPool(firstItems, moreItems);
        if (!isValid || goPool!.AddChild(content!.gameObject) is not { } item)
            return null;
        item.layer = gameObject.layer;
        list!.Add(item);
        return item;
    }

    /// <summary>
    /// An item without a T is still added and counted, though the result is null.
    /// </summary>
    public T? AddItem<T>()
        where T : class => AddItem()?.GetComponent<T>();

    public GameObject? FindItem(int idx) => isValid && idx >= 0 && idx < content!.childCount ? content[idx].gameObject : null;

    public T? FindItem<T>(int idx)
        where T : class => FindItem(idx)?.GetComponent<T>();

    public void RemoveItem(int idx) => DestroyItem(FindItem(idx)?.transform);

    public void RemoveItem<T>(T component)
        where T : class
    {
        for (int i = 0; isValid && i < content!.childCount; i++)
            if (content[i].GetComponent<T>() is { } own && own.Equals(component))
            {
                // Stops at the first equal component, as going on would walk children that the
                // removal may have changed.
                DestroyItem(content[i]);
                return;
            }
    }

    void DestroyItem(Transform? child)
    {
        if (!isValid || child == null)
            return;
        list!.Remove(child.gameObject);
        goPool!.Delete(child.gameObject);
    }

    public void RemoveAll()
    {
        if (!isValid)
            return;
        goPool!.Remove(content!.gameObject);
        list!.Clear();
    }

    public void ResetPosition()
    {
        if (!isValid)
            return;
        var at = content!.anchoredPosition;
        // Only one axis goes to 0: in a sideways list (-340, 12) becomes (0, 12). With both axes
        // on, it is X.
        content.anchoredPosition = scrollRect!.horizontal ? at with { X = 0 } : at with { Y = 0 };
    }

    /// <summary>Lays the items out again before this frame is shown.</summary>
    public void Reposition() => isReposition |= isValid;

    protected override void OnLateFrame()
    {
        if (!isReposition)
            return;
        // Cleared before the rebuild, so a request made during it is kept for the next late frame.
        isReposition = false;
        content?.GetComponent<LayoutGroup>()?.RebuildNow();
    }

    /// <summary>1 is the top.</summary>
    public void SetVerticalNormalizedPosition(float value)
    {
        if (scrollRect != null)
            scrollRect.verticalNormalizedPosition = value;
    }

    // Half an item may be missing at the ends of a sideways list.
    float HalfItem => (itemObject!.rectTransform?.width ?? 0) * 0.5f;

    // Nothing in the game uses these.
    public void SetInitPosition()
    {
        if (startPosition != Vector3.Zero && content != null)
            content.localPosition = startPosition;
    }

    public void SetEnable(bool bEnable)
    {
        if (scrollRect != null)
            scrollRect.enabled = bEnable;
    }

    public void SetHorizonNormalizedPosition(float value)
    {
        if (scrollRect != null)
            scrollRect.horizontalNormalizedPosition = value;
    }

    public bool IsStartPosition() => isValid && scrollRect!.horizontal && content!.anchoredPosition.X >= -HalfItem;

    /// <summary>
    /// With a view of 400, a content of 1000 and items 80 wide, the end begins at 400 - 1000 + 40 =
    /// -560. A content narrower than the view can be at start and end at once.
    /// </summary>
    public bool IsEndPosition() =>
        isValid && scrollRect!.horizontal && content!.anchoredPosition.X <= scrollRect.rectTransform.width - content.width + HalfItem;
}
