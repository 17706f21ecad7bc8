/*
 * Makes a horizontal scroll view stop at whole pages and repeat them without end.
 * InfiniteScrollSnap turns calls and drags into a target page and eases the scroll position there
 * in a routine, while PageWrapAround shifts the page objects in the late frame so that one lies
 * wherever the view has got to. InitScroll has to run before anything else, as it fetches the
 * scroll view, counts the pages and starts the other component; OnEnabled calls it. Page numbers
 * run on past both ends and are folded back by GetRelativePage.
 */
using System.Collections;

/// <summary>Turns a horizontal scroll view with one child a page into pages that snap and go round. No layout uses it yet.</summary>
public class InfiniteScrollSnap : Component, IBeginDrag, IDrag, IEndDrag
{
    const float longestSwipe = 0.4f,
        longestSwipeTime = 0.15f;

    /// <summary>
    /// The speed is the share of the remaining way covered per frame, the swipe amount a share of
    /// the canvas width, and the threshold a distance in normalized scroll position.
    /// </summary>
    float scrollSpeed = 0.2f,
        minQuickSwipeAmount = 0.05f,
        movementTreshold = 0.002f;

    /// <summary>Raised with the page that is now shown.</summary>
    public UIEvent<int> OnCompleteEvent = new();
    ScrollRect scroll = null!;
    float step,
        accumulatedSwipe,
        accumulatedSwipeTime;
    int totalPages;

    /// <summary>Goes on past the last page: <see cref="GetRelativePage"/> tells which one that is.</summary>
    public int currentPage { get; private set; }
    int LastPage { get; set; }
    public bool isScrolling { get; private set; }

    // One page, or none, has nowhere to go.
    bool CanMove => totalPages > 1;
    float Position
    {
        get => scroll.horizontalNormalizedPosition;
        set => scroll.horizontalNormalizedPosition = value;
    }

    protected override void OnEnabled()
    {
        // A flag left set by a move that was cut short would make Move and OnDrag return at once.
        isScrolling = false;
        InitScroll(0);
    }

    public void InitScroll(int page)
    {
        scroll = GetComponent<ScrollRect>()!;
        totalPages = scroll.content?.childCount ?? 0;
        // The normalized position runs from 0 to 1 over one gap fewer than there are pages: 5
        // pages give 0.25. Below two pages the division is avoided.
        step = CanMove ? 1f / (totalPages - 1) : 0;
        if (!CanMove)
            currentPage = LastPage = 0;
        OnCompleteEvent.Invoke(GetRelativePage());
        if (page > 0 && CanMove)
        {
            currentPage = page;
            Position = step * page;
        }
        GetComponent<PageWrapAround>()?.Init();
    }

    /// <summary>
    /// The second remainder brings negative pages into range: of 5 pages, -1 becomes -1, then 4,
    /// and 7 becomes 2. Without pages the result is 0.
    /// </summary>
    public int GetRelativePage(int? nextPage = null) =>
        totalPages < 1 ? 0 : ((nextPage ?? currentPage) % totalPages + totalPages) % totalPages;

    public void MoveRight() => Move(1);

    public void MoveLeft() => Move(-1);

    void Move(int way)
    {
        if (isScrolling || !CanMove)
            return;
        // The first step runs here, and takes its target from the page that is left.
        StartRoutine(MoveScroll(way, false));
        currentPage += way;
    }

    IEnumerator MoveScrollRight(bool isAlignToCurrentPage) => MoveScroll(1, isAlignToCurrentPage);

    IEnumerator MoveScrollLeft(bool isAlignToCurrentPage) => MoveScroll(-1, isAlignToCurrentPage);

    IEnumerator MoveScroll(int way, bool isAlignToCurrentPage)
    {
        isScrolling = true;
        // The target may lie outside 0 to 1: with 5 pages, a move right from page 4 aims at 1.25,
        // where PageWrapAround has put the first page.
        float target = step * (isAlignToCurrentPage ? currentPage : currentPage + way);
        // Multiplying by the direction makes the remaining way positive for both, and ends the
        // loop if the target has been passed.
        while ((target - Position) * way > movementTreshold)
        {
            // Slows down towards the target: from 0 to 0.25 the first steps reach 0.05 and 0.09.
            Position += (target - Position) * scrollSpeed;
            yield return null;
        }
        isScrolling = false;
        OnCompleteEvent.Invoke(GetRelativePage());
    }

    public void OnBeginDrag(PointerEvent e)
    {
        // The finger takes over from a move under way. A stopped routine does not reach its last
        // lines, so the flag is reset here.
        StopAllRoutines();
        isScrolling = false;
    }

    public void OnDrag(PointerEvent e)
    {
        if (isScrolling || !CanMove)
            return;
        accumulatedSwipe += e.delta.X;
        accumulatedSwipeTime += Clock.delta;
        // The nearest page: at 0.6 with a step of 0.25 it is 2.4, rounded to 2. CanMove has
        // ensured that the step is not 0.
        int page = (int)MathF.Round(Position / step);
        if (page != LastPage)
            currentPage = page;
        LastPage = page;
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!isScrolling && CanMove)
            Snap();
        accumulatedSwipe = accumulatedSwipeTime = 0;
    }

    void Snap()
    {
        float way = MathF.Abs(accumulatedSwipe),
            screen = Host.canvasSize.X;
        // A short, quick swipe turns a page even if the next one is not yet the nearest. On a
        // canvas 1000 wide it must cover more than 50 and less than 400.
        if (way > minQuickSwipeAmount * screen && way < longestSwipe * screen && accumulatedSwipeTime < longestSwipeTime)
        {
            // Dragging to the right uncovers the page on the left.
            if (accumulatedSwipe > 0)
                MoveLeft();
            else
                MoveRight();
            return;
        }
        // Any other drag settles on the current page. The direction follows from the side on which
        // the view stands, because MoveScroll would end at once with the wrong sign.
        float there = step * currentPage;
        if (Position < there)
            StartRoutine(MoveScrollRight(true));
        else if (Position > there)
            StartRoutine(MoveScrollLeft(true));
    }
}

/// <summary>Puts each page of a scroll view where it is nearest to the view, so that the pages never end.</summary>
public class PageWrapAround : Component
{
    ScrollRect? scroll;
    float gap;
    bool isNew;

    public void Init()
    {
        scroll = GetComponent<ScrollRect>();
        if (scroll?.content is not { } content)
            return;
        scroll.hasEnds = false;
        // The layout is switched on again for the measuring in the next late frame, as an earlier
        // Init may have left it off.
        SetLayout(content, true);
        isNew = true;
    }

    protected override void OnLateFrame()
    {
        if (scroll?.content is not { childCount: > 1 } content)
            return;
        if (isNew)
        {
            // The layout sizes the content, now that all of it is awake; from then on this component places the pages.
            isNew = false;
            LayoutQueue.RebuildNow(content);
            gap = content.GetComponent<HorizontalLayout>()?.spacing ?? 0;
            // A layout left on would put the pages back in their row.
            SetLayout(content, false);
        }
        Place(content);
    }

    static void SetLayout(RectTransform content, bool value)
    {
        if (content.GetComponent<LayoutGroup>() is { } group)
            group.enabled = value;
        if (content.GetComponent<ContentFitter>() is { } fitter)
            fitter.enabled = value;
    }

    void Place(RectTransform content)
    {
        int pages = content.childCount;
        // Three pages of 100 with a gap of 10 make a content 320 wide and a step of 110. At an
        // anchored X of -330 the view stands at place 3.
        float step = (content.width + gap) / pages,
            first = -content.anchoredPosition.X / step;
        for (int i = 0; i < pages; i++)
        {
            var page = (RectTransform)content[i];
            // Whole turns by which the page is shifted to come nearest to the view. At place 3 of
            // three pages, page 0 gets 1 turn and goes to place 3, page 1 goes to 4, and page 2
            // stays at 2.
            float round = MathF.Round((first - i) / pages);
            // Turns the place into a local position, which is measured between the pivots of page
            // and content and not from their left edges.
            float x = (i + round * pages) * step + page.pivot.X * page.width - content.pivot.X * content.width;
            // Differences of up to half a unit are left alone, so pages at rest are not written
            // again in each frame.
            if (MathF.Abs(page.localPosition.X - x) > 0.5f)
                page.localPosition = page.localPosition with { X = x };
        }
    }
}
