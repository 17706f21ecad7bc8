/*
 * Checks scroll views whose children go round, both as a free loop of items and as pages that snap
 * into place. Open builds the view with its content and five children, and hands back the
 * component under test after one frame; Loop makes the Initialize call on top of that. The tests
 * then move the content directly, by drags or by page steps, and read the child order, the
 * announced pages and the positions.
 */
using System.Numerics;
using Engine;

namespace Tests.Ui;

/// <summary>Scroll views that go round: five items of 100 in a view of 250, or five pages.</summary>
public class EndlessTests : PanelTest
{
    /// <summary>
    /// T is either a ScrollRect subclass, which then serves as the scroll view itself, or a
    /// component that sits beside a plain ScrollRect. In the second case the callback has to add T,
    /// or the final GetComponent has nothing to return.
    /// </summary>
    static T Open<T>(bool vertical, float view, Action<GameObject>? more = null)
        where T : Component, new()
    {
        var go = OnScreen(
            "View",
            go =>
            {
                go.AddComponent<RectTransform>().size = new(view, view);
                go.AddComponent<Image>();
                var content = GameObject.Unborn("Content").AddComponent<RectTransform>();
                content.SetParent(go.transform, false);
                // Anchors and pivot in the top left corner make an anchored position of (0, 0) the
                // start of the content: scrolling down raises Y, scrolling right lowers X.
                content.anchorMin = content.anchorMax = content.pivot = new(0, 1);
                content.size = vertical ? new(100, 500) : new(500, 100);
                LinearLayout layout = vertical
                    ? content.gameObject.AddComponent<VerticalLayout>()
                    : content.gameObject.AddComponent<HorizontalLayout>();
                foreach (char name in "ABCDE")
                {
                    var item = GameObject.Unborn(name.ToString()).AddComponent<RectTransform>();
                    item.SetParent(content, false);
                    item.size = new(100, 100);
                }
                var scroll = typeof(T).IsSubclassOf(typeof(ScrollRect))
                    ? (ScrollRect)(Component)go.AddComponent<T>()
                    : go.AddComponent<ScrollRect>();
                (scroll.vertical, scroll.horizontal, scroll.content, scroll.viewport) = (vertical, !vertical, content, go.rectTransform);
                // Runs last, so the components it adds meet a ScrollRect that already has its
                // content, viewport and axes.
                more?.Invoke(go);
            }
        );
        Frames(1);
        return go.GetComponent<T>()!;
    }

    static string Order(ScrollRect scroll) =>
        string.Concat(Enumerable.Range(0, scroll.content!.childCount).Select(i => scroll.content[i].name));

    static LoopScrollRect Loop(bool vertical)
    {
        var loop = Open<LoopScrollRect>(vertical, 250);
        loop.Initialize();
        return loop;
    }

    [Theory]
    [InlineData(false, "BCDEA")] // sideways a tenth of an item may be missing
    [InlineData(true, "CDEAB")]
    public void Items_that_leave_one_end_come_again_at_the_other_and_nothing_jumps(bool vertical, string order)
    {
        var loop = Loop(vertical);
        List<string> moved = [];
        loop.onItemUpdated.AddListener(item => moved.Add(item.name));
        const float gap = 105;
        // The view now covers 355 to 605 of a content 500 long, so 105 is missing at the end.
        // Moving A leaves 5 missing: sideways that is within the tenth of 100 and one move is
        // enough, vertically B has to follow.
        loop.content!.anchoredPosition = vertical ? new(0, 250 + gap) : new(-250 - gap, 0);
        // C keeps its place in both cases while siblings before it leave, so its world position
        // holds only if the content is shifted to make up for them.
        var c = loop.content.gameObject.Find("C")!.transform;
        var before = c.position;
        Assert.True(loop.UpdateItem());
        Assert.Equal(order, Order(loop));
        Assert.Equal(order[^moved.Count..], string.Concat(moved));
        Assert.True(Vector3.Distance(before, c.position) < 0.01f);
    }

    [Fact]
    public void A_drag_fills_the_view_when_it_ends_and_a_locked_one_moves_nothing()
    {
        var loop = Loop(false);
        loop.dragLock = true;
        user.Drag("View", 200, 0);
        Assert.Equal(("ABCDE", 0), (Order(loop), loop.content!.anchoredPosition.X));
        loop.dragLock = false;
        user.Drag("View", 200, 0);
        Assert.NotEqual("ABCDE", Order(loop));
        loop.mTotalCount = 0;
        Assert.Equal(0, loop.NewItemAtEnd());
    }

    [Fact]
    public void Pages_snap_go_round_and_tell_where_they_are()
    {
        List<int> told = [];
        var pages = Open<InfiniteScrollSnap>(
            false,
            100,
            go =>
            {
                go.AddComponent<PageWrapAround>();
                go.AddComponent<InfiniteScrollSnap>().OnCompleteEvent.AddListener(told.Add);
            }
        );
        // Page 0 is announced without a move; the listener hears it because it was added before
        // the first frame.
        Assert.Equal([0], told);
        // Numbers wrap both ways over five pages: -1 gives 4, while 5 and -5 give 0. A bare %
        // would leave -1 negative.
        Assert.Equal((4, 0, 0), (pages.GetRelativePage(-1), pages.GetRelativePage(5), pages.GetRelativePage(-5)));

        // The second press comes while the first page is still on its way.
        pages.MoveLeft();
        pages.MoveLeft();
        Frames(60);
        // One step left of 0 is 4. The second press is dropped, not queued, or 3 would follow.
        Assert.Equal([0, 4], told);
        var page = pages.GetComponent<ScrollRect>()!.content!.gameObject.Find("E")!.transform;
        Assert.Equal(pages.transform.position.X, page.position.X + page.gameObject.rectTransform!.rect.center.X, 1f);

        // Pulled a little, it goes back; pulled past the half, it goes on.
        user.Drag("View", -30, 0);
        Frames(60);
        Assert.Equal(4, told[^1]);
        // Pages are 100 wide, so the half is 50: the pull of 30 fell short of it, 70 passes it,
        // and after page 4 comes 0.
        user.Drag("View", -70, 0);
        Frames(60);
        Assert.Equal(0, told[^1]);
    }

    [Fact]
    public void Pages_keep_their_places_when_one_of_them_changes()
    {
        var pages = Open<InfiniteScrollSnap>(
            false,
            100,
            go =>
            {
                var content = go.GetComponent<ScrollRect>()!.content!;
                content.gameObject.AddComponent<ContentFitter>().fitWidth = true;
                content.GetComponent<HorizontalLayout>()!.spacing = 20;
                go.AddComponent<PageWrapAround>();
                go.AddComponent<InfiniteScrollSnap>();
            }
        );
        var content = pages.GetComponent<ScrollRect>()!.content!;
        // A text has a preferred size of its own, which must not become the page's width: the
        // content stays 5 * 100 + 4 * 20 = 580.
        content[1].gameObject.AddComponent<Text>().text = "News";
        pages.MoveRight();
        Frames(60);
        Assert.Equal(580, content.width);
        Assert.Equal(pages.transform.position.X, content[1].position.X, 1f);
    }

    [Fact]
    public void A_single_page_stays_where_it_is()
    {
        var pages = Open<InfiniteScrollSnap>(false, 100, go => go.AddComponent<InfiniteScrollSnap>());
        var content = pages.GetComponent<ScrollRect>()!.content!;
        // The loop ends because DestroyNow takes the child out at once; a removal put off to the
        // end of the frame would leave childCount unchanged.
        while (content.childCount > 1)
            content[1].gameObject.DestroyNow();
        pages.InitScroll(3);
        pages.MoveRight();
        user.Drag("View", -40, 0);
        Frames(30);
        Assert.Equal((0, false), (pages.currentPage, pages.isScrolling));
        // A division by zero in floats throws nothing but yields NaN or infinity, so the position
        // is checked for it.
        Assert.True(float.IsFinite(content.anchoredPosition.X));
    }
}
