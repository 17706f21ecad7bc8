/*
 * Checks a scrolling list that is dragged, flung, wheeled, set by number and moved by a bar. The
 * constructor builds a view 200 high over a content of 1000, which leaves 800 to scroll, and
 * counts the change events in moves. Each test then moves the list and reads the content's
 * anchored position, running frames where motion or events need time.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests;

public class ScrollTests : CanvasTest
{
    readonly ScrollRect scroll;
    readonly RectTransform content;
    int moves;

    public ScrollTests()
    {
        scroll = Box("list", canvas, 0, 0, 100, 200).AddComponent<ScrollRect>();
        content = Box("content", scroll.transform, 0, 0, 100, 1000).GetComponent<RectTransform>()!;
        // Anchored at the upper left, the content has Y = 0 at the top of the list, and Y grows as
        // it scrolls down.
        content.anchorMin = content.anchorMax = content.pivot = new(0, 1);
        content.anchoredPosition = default;
        scroll.content = content;
        Frames(1);
        // Added after the first frame, so that the initial layout isn't counted.
        scroll.onValueChanged.AddListener(_ => moves++);
    }

    [Fact]
    public void It_follows_the_finger_goes_on_and_comes_to_rest()
    {
        Press(50, 50);
        for (int y = 60; y <= 150; y += 10)
            Move(50, y);
        // The finger moved by 100, but the first step of 10 goes into starting the drag.
        Assert.Equal(90, content.anchoredPosition.Y, 0.5f);
        Release(50, 150);
        float left = content.anchoredPosition.Y;
        Frames(20);
        Assert.True(content.anchoredPosition.Y > left + 20);
        Frames(400);
        Assert.Equal(Vector2.Zero, scroll.velocity);
        moves = 0;
        Frames(10);
        Assert.Equal(0, moves);

        // A touch stops it.
        scroll.velocity = new(0, 500);
        Frames(2);
        Press(50, 50);
        float at = content.anchoredPosition.Y;
        Frames(5);
        Assert.Equal(at, content.anchoredPosition.Y);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Beyond_its_ends_it_springs_back_or_stops(bool elastic)
    {
        scroll.elastic = elastic;
        Press(50, 150);
        Move(50, 100);
        Move(50, 50);
        // The finger pulls the content below its upper end. An elastic list gives way, to
        // somewhere from -60 to -10, and a rigid one stays at exactly 0.
        Assert.InRange(content.anchoredPosition.Y, elastic ? -60 : 0, elastic ? -10 : 0);
        // Held still for a while.
        Frames(20);
        Release(50, 50);
        Frames(100);
        Assert.Equal(0, content.anchoredPosition.Y, 0.01f);
        Assert.Equal(1, scroll.verticalNormalizedPosition, 0.001f);
    }

    [Fact]
    public void Positions_run_from_0_at_the_bottom_to_1_at_the_top()
    {
        scroll.verticalNormalizedPosition = 0;
        Assert.Equal(800, content.anchoredPosition.Y, 0.1f);
        scroll.verticalNormalizedPosition = 0.25f;
        // At 0.25 from the bottom, 0.75 * 800 = 600 lies above the view. Both settings fall into
        // one frame and raise a single event, at its end.
        Assert.Equal(600, content.anchoredPosition.Y, 0.1f);
        Assert.Equal(0, moves);
        Frames(1);
        Assert.Equal(1, moves);
        Assert.Equal(0.25f, scroll.verticalNormalizedPosition, 0.001f);
        // Content shorter than the view has nothing to scroll and counts as being at the top.
        content.height = 100;
        Frames(50);
        Assert.Equal(1, scroll.verticalNormalizedPosition);
        Assert.Equal(0, content.anchoredPosition.Y, 0.5f);

        scroll.horizontal = true;
        content.width = 300;
        scroll.horizontalNormalizedPosition = 0.5f;
        Assert.Equal(-100, content.anchoredPosition.X, 0.1f);
    }

    [Fact]
    public void Wheel_and_bar_move_it()
    {
        Input.PointerMoved(new(50, 50));
        Input.Scroll(new(0, -1));
        Frames(2);
        Assert.Equal(60, content.anchoredPosition.Y, 0.1f);

        var bar = Box("bar", canvas, 200, 0, 10, 200).AddComponent<Slider>();
        bar.handleRect = Box("handle", bar.transform, 0, 0, 10, 0).GetComponent<RectTransform>();
        scroll.verticalBar = bar;
        scroll.verticalNormalizedPosition = 1;
        Frames(1);
        // The view shows 200 of 1000, so the handle takes a fifth of the bar's 200. It can travel
        // 160, and dragging it down by 100 scrolls 100 / 160 * 800 = 500.
        Assert.Equal(40, bar.handleRect!.height, 0.1f);
        Press(205, 190);
        Move(205, 90);
        Assert.Equal(500, content.anchoredPosition.Y, 1f);
        content.height = 150;
        Frames(50);
        Assert.False(bar.gameObject.activeSelf);
    }
}
