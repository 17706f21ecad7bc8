/// <summary>Turns a horizontal scroll view into pages, one child of its content each; a swipe goes to the next.</summary>
public class ScrollSnap : Component, IBeginDrag, IEndDrag
{
    const float turnTime = 0.2f;

    /// <summary>The part of a page that must be pulled aside to turn it.</summary>
    const float swipe = 0.1f;

    public UIEvent<int> onPageChanged = new();
    Routine? turning;
    float draggedFrom;

    public int currentPage { get; private set; }
    ScrollRect scroll => GetComponent<ScrollRect>()!;
    int pageCount => scroll.content?.childCount ?? 0;

    float Position(int page) => pageCount > 1 ? page / (pageCount - 1f) : 0;

    /// <summary>Shows a page at once; nobody is told.</summary>
    public void SetPage(int page)
    {
        turning?.Stop();
        currentPage = Math.Clamp(page, 0, Math.Max(0, pageCount - 1));
        scroll.StopMovement();
        scroll.horizontalNormalizedPosition = Position(currentPage);
    }

    /// <summary>Turns to a page, and reports a change of page at once.</summary>
    public void GoToPage(int page)
    {
        page = Math.Clamp(page, 0, Math.Max(0, pageCount - 1));
        bool isNew = page != currentPage;
        currentPage = page;
        turning?.Stop();
        scroll.StopMovement();
        var (view, from, to) = (scroll, scroll.horizontalNormalizedPosition, Position(page));
        turning = Tween.Run(this, turnTime, t => view.horizontalNormalizedPosition = from + (to - from) * (1 - (1 - t) * (1 - t)));
        if (isNew)
            onPageChanged.Invoke(page);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        turning?.Stop();
        draggedFrom = scroll.horizontalNormalizedPosition;
    }

    public void OnEndDrag(PointerEvent e)
    {
        float pages = (scroll.horizontalNormalizedPosition - draggedFrom) * Math.Max(1, pageCount - 1);
        GoToPage(currentPage + (MathF.Abs(pages) > swipe ? MathF.Sign(pages) * Math.Max(1, (int)MathF.Round(MathF.Abs(pages))) : 0));
    }
}
