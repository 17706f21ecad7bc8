/*
 * Tests a list that shows thousands of rows with a small ring of row objects. Open builds the list
 * and must come first in each test, as it sets the list and scroll fields. Setting Count or
 * scrolling makes the list call ItemCallback, which notes the index in filled. Taken hands out and
 * clears those notes, so each check sees just the fills since the last one, while Shown tells
 * which rows are active.
 */
using System.Numerics;
using Engine;

namespace Tests.Ui;

public class RecyclingListTests : PanelTest
{
    public sealed class Row : RecyclingListViewItem;

    readonly List<int> filled = [];
    RecyclingListView list = null!;
    ScrollRect scroll = null!;

    /// <summary>Rows 40 long and 10 apart in a view of 200: four fit, and two more make a ring of 6.</summary>
    void Open(bool vertical = true, bool both = false)
    {
        var view = OnScreen(
            "List",
            go =>
            {
                go.AddComponent<RectTransform>().size = new(200, 200);
                var scroll = go.AddComponent<ScrollRect>();
                (scroll.vertical, scroll.horizontal) = (vertical || both, !vertical || both);
                var content = GameObject.Unborn("Content").AddComponent<RectTransform>();
                content.SetParent(go.transform, false);
                content.anchorMin = content.anchorMax = content.pivot = new(0, 1);
                content.size = new(200, 200);
                LinearLayout layout = vertical
                    ? content.gameObject.AddComponent<VerticalLayout>()
                    : content.gameObject.AddComponent<HorizontalLayout>();
                layout.spacing = 10;
                var fitter = content.gameObject.AddComponent<ContentFitter>();
                (fitter.fitHeight, fitter.fitWidth) = (vertical, !vertical);
                scroll.content = content;
                if (!vertical)
                    scroll.viewport = go.rectTransform; // else it is seen through its own rectangle
                go.AddComponent<Image>();
                go.AddComponent<RecyclingListView>();
            }
        );
        scroll = view.GetComponent<ScrollRect>()!;
        list = view.GetComponent<RecyclingListView>()!;
        list.ChildObj = CodeTemplate
            .Make(
                "Row",
                go =>
                {
                    var rt = go.AddComponent<RectTransform>();
                    rt.anchorMin = rt.anchorMax = rt.pivot = new(0, 1);
                    rt.size = new(40, 40);
                    go.AddComponent<Row>();
                }
            )
            .GetComponent<Row>()!;
        // The callback is set before a test gives a Count, so the very first fills are recorded
        // too.
        list.ItemCallback = (_, index) => filled.Add(index);
    }

    int[] Taken()
    {
        int[] taken = [.. filled];
        filled.Clear();
        return taken;
    }

    /// <summary>
    /// For vertical lists: a larger y moves the content up, and the frame lets the list follow.
    /// </summary>
    void ScrollTo(float y)
    {
        scroll.content!.anchoredPosition = new(0, y);
        Frames(1);
    }

    /// <summary>
    /// Sorted, because the order in the ring is not the order of the rows once some have been
    /// reused.
    /// </summary>
    IEnumerable<int> Shown() => list.childItem!.Where(r => r.gameObject.activeSelf).Select(r => r.CurrentIndex).Order();

    [Fact]
    public void Scrolling_fills_only_the_rows_that_change_their_data()
    {
        Open();
        list.Count = 5000;
        Frames(1);
        // The ring has six rows, but at the top the one before the first would be -1, so five are
        // filled.
        Assert.Equal([0, 1, 2, 3, 4], Taken());
        Assert.Equal(6, list.childItem!.Length);

        // A row out of view stays in the ring before the first one.
        ScrollTo(55);
        // 55 / 50 makes row 1 the first in view, and the ring spans 0 to 5: row 5 is the only new
        // one.
        Assert.Equal([5], Taken());
        ScrollTo(0);
        ScrollTo(10);
        Assert.Empty(Taken());
        ScrollTo(110);
        // The first in view is now row 2 and the ring spans 1 to 6. Row 5 is filled again, as it
        // was let go on the way back to 0.
        Assert.Equal([5, 6], Taken());
        Assert.Equal([1, 2, 3, 4, 5, 6], Shown());
        ScrollTo(60);
        Assert.Equal([0], Taken());

        // A jump fills every row once.
        list.ScrollToIndex(2500);
        Frames(1);
        Assert.Equal(6, Taken().Distinct().Count());
        Assert.Contains(2500, Shown());
        // Rows are placed by index in steps of 40 + 10, so row 2500 stands at -125000 whichever
        // object shows it.
        Assert.All(list.childItem, r => Assert.Equal(new Vector2(0, -50 * r.CurrentIndex), r.RectTransform.anchoredPosition));
        list.ScrollToIndex(4999);
        // The last row cannot reach the top of the view, so the scroll stops at the end of the
        // content, where the vertical position is 0.
        Assert.Equal(0, list.VerticalNormalizedPosition, 4);
    }

    [Fact]
    public void The_same_count_changes_nothing_and_another_one_goes_to_the_top()
    {
        Open();
        list.Count = 50;
        ScrollTo(500);
        Taken();
        list.Count = 50;
        Assert.Empty(Taken());
        list.OnRefresh(49);
        // OnRefresh fills the rows in the ring again and keeps the offset: 500 / 50 is row 10, and
        // with the one before it the ring runs from 9 to 14.
        Assert.Equal([9, 10, 11, 12, 13, 14], Taken());
        Assert.Equal(500, scroll.content!.anchoredPosition.Y);
        list.Count = 3;
        Assert.Equal([0, 1, 2], Taken());
        Assert.Equal([0, 1, 2], Shown());
        list.Clear();
        Assert.Empty(Shown());
        // With no match FindAll returns null, not an empty list, so callers have to check for it.
        Assert.Null(list.FindAll<Row>(r => r.gameObject.activeSelf));
    }

    [Fact]
    public void A_shrunken_list_shows_its_last_rows()
    {
        Open();
        list.Count = 5000;
        ScrollTo(100000);
        list.OnRefresh(8);
        // Eight rows are 390 long, which allows an offset of 190 at most. The frames give the view
        // time to come back from 100000; row 3 is then the first in view and the ring spans 2 to
        // 7.
        Frames(60);
        Assert.Equal([2, 3, 4, 5, 6, 7], Shown());
    }

    [Fact]
    public void A_grown_view_gets_more_rows()
    {
        Open();
        list.Count = 100;
        Frames(1);
        Taken();
        scroll.rectTransform.height = 400;
        Frames(1);
        // 400 / 50 = 8 rows fit, and two more make 10. The ring grows with the view but does not
        // shrink with it.
        Assert.Equal(10, list.childItem!.Length);
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7, 8], Taken());
        scroll.rectTransform.height = 200;
        Frames(1);
        Assert.Equal(10, list.childItem.Length);
    }

    [Fact]
    public void Sideways_it_runs_to_the_right_and_with_both_axes_not_at_all()
    {
        Open(vertical: false);
        list.Count = 30;
        scroll.content!.anchoredPosition = new(-110, 0);
        Frames(1);
        Assert.Equal([1, 2, 3, 4, 5, 6], Shown());
        // Sideways the end is 1, where the vertical list ends at 0.
        Assert.Equal(1, list.GetScrollNormalizedPosition(29), 4);

        Open(both: true);
        list.Count = 3;
        scroll.content!.anchoredPosition = new(0, 20);
        Frames(1);
        // With both axes on there is no direction to run in: the position is -1, outside the range
        // 0 to 1, and the ring has just its two extra rows.
        Assert.Equal(-1, list.GetScrollNormalizedPosition(1));
        Assert.Equal(2, list.childItem!.Length);
    }

    [Fact]
    public void A_moving_list_takes_no_memory()
    {
        Open();
        // The recording callback would allocate as its list grows, so an empty one takes its
        // place.
        list.ItemCallback = (_, _) => { };
        list.Count = 5000;
        // A first pass over the same offsets gets one-time allocations out of the way; the second
        // pass is the one measured.
        for (int i = 0; i < 400; i++)
            ScrollTo(i * 17);
        scroll.StopMovement();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 400; i++)
            ScrollTo(i * 17);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
