/*
 * Checks which control gets a press, a click, a drag or a hover, and how the canvas fits the
 * window. The tests lay out boxes at known places on the inherited canvas, feed input at window
 * points and let handlers write words into the shared list seen. Seen returns these words in order
 * and starts afresh, so each assertion covers what has happened since the one before. Tests that
 * need several inputs within one frame call Input directly and run the frames themselves.
 */
using System.Numerics;
using Engine;

namespace Tests.EngineTests;

public class PointerTests : CanvasTest
{
    [Fact]
    public void The_topmost_control_gets_the_press()
    {
        Clicking(Box("low", canvas, 0, 0, 100, 100), () => seen.Add("low"));
        var high = Box("high", canvas, 50, 0, 100, 100);
        Clicking(high, () => seen.Add("high"));
        // The boxes overlap from x = 50 to 100, so 75 hits both and the later sibling wins, while
        // 25 hits just the lower one.
        Click(75, 50);
        Click(25, 50);
        Assert.Equal("high low", Seen());

        // An order of its own lifts a canvas over later siblings; a picture inside a button belongs to it.
        var popup = Box("popup", canvas, 0, 0, 60, 60);
        // As first sibling the popup would lie below the others, so that its sorting order alone
        // can bring it to the top.
        popup.transform.SetAsFirstSibling();
        popup.AddComponent<Canvas>().overrideSorting = true;
        popup.GetComponent<Canvas>()!.sortingOrder = 5;
        Clicking(popup, () => seen.Add("popup"));
        Box("icon", popup.transform, 0, 0, 20, 20);
        Click(10, 10);
        Click(55, 10);
        Assert.Equal("popup popup", Seen());

        var group = popup.AddComponent<CanvasGroup>();
        // The two switches differ: without blocksRaycasts the click falls through to the box
        // below, whereas a group that isn't interactable still swallows it. Of the two clicks one
        // arrives, at "high".
        group.blocksRaycasts = false;
        Click(55, 30);
        group.blocksRaycasts = true;
        group.interactable = false;
        Click(55, 10);
        Assert.Equal("high", Seen());
        Assert.Equal(SelectionState.Disabled, popup.GetComponent<Button>()!.state);
    }

    [Fact]
    public void A_mask_hides_what_lies_outside_it()
    {
        var view = Box("view", canvas, 100, 100, 100, 100);
        view.AddComponent<Mask>();
        // The row spans x = 50 to 250 but the mask shows 100 to 200. The click at 75 is on the row
        // and outside the mask, so it must not count.
        Clicking(Box("row", view.transform, -50, 0, 200, 50), () => seen.Add("row"));
        Click(75, 120);
        Click(150, 120);
        Assert.Equal("row", Seen());
    }

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_control()
    {
        var a = Clicking(Box("a", canvas, 0, 0, 100, 100), () => seen.Add("a"));
        Clicking(Box("b", canvas, 100, 0, 100, 100), () => seen.Add("b"));
        Press(50, 50);
        Assert.Equal(SelectionState.Pressed, a.state);
        // Leaving the control lifts its pressed look, yet the press isn't lost: in the second
        // round the finger comes back before the release, and that one clicks.
        Move(150, 50);
        Assert.Equal(SelectionState.Normal, a.state);
        Release(150, 50);
        Press(50, 50);
        Move(150, 50);
        Move(60, 50);
        Release(60, 50);
        Assert.Equal("a", Seen());

        // Shorter than a frame, and hidden before the release.
        Input.FingerDown(0, new(50, 50));
        Input.FingerUp(0, new(50, 50));
        Frames(2);
        Press(50, 50);
        a.gameObject.SetActive(false);
        Release(50, 50);
        Assert.Equal("a", Seen());
    }

    [Fact]
    public void Two_fingers_press_two_controls_but_one_control_only_once()
    {
        Clicking(Box("a", canvas, 0, 0, 100, 100), () => seen.Add("a"));
        Clicking(Box("b", canvas, 100, 0, 100, 100), () => seen.Add("b"));
        Press(50, 50);
        Press(150, 50, 1);
        // This third finger lands on a control that finger 0 already holds. Its release must not
        // click, and finger 0 must keep its press, which gives "b a" in the order of the other two
        // releases.
        Press(60, 60, 2);
        Release(60, 60, 2);
        Release(150, 50, 1);
        Release(50, 50);
        Assert.Equal("b a", Seen());
    }

    [Fact]
    public void The_first_of_two_presses_in_a_frame_can_take_the_second_away()
    {
        var panel = Box("panel", canvas, 0, 0, 200, 100);
        Clicking(
            Box("ok", panel.transform, 0, 0, 100, 100),
            () =>
            {
                seen.Add("ok");
                panel.SetActive(false);
            }
        );
        Clicking(
            Box("cancel", panel.transform, 100, 0, 100, 100),
            () =>
            {
                seen.Add("cancel");
                panel.SetActive(false);
            }
        );
        Press(50, 50);
        Press(150, 50, 1);
        // Both releases wait for the same frame. The handler of the first hides the panel, so the
        // second button, pressed properly, must no longer answer.
        Input.FingerUp(0, new(50, 50));
        Input.FingerUp(1, new(150, 50));
        Frames(1);
        Assert.Equal("ok", Seen());
    }

    sealed class Listener : Component, IBeginDrag, IDrag, IEndDrag, IPointerExit, IPointerEnter
    {
        public List<string> seen = [];

        public void OnBeginDrag(PointerEvent e) => seen.Add("begin");

        public void OnDrag(PointerEvent e) => seen.Add("drag");

        public void OnEndDrag(PointerEvent e) => seen.Add("end");

        public void OnPointerEnter(PointerEvent e) => seen.Add("enter");

        public void OnPointerExit(PointerEvent e) => seen.Add("exit");
    }

    [Fact]
    public void A_drag_starts_beyond_the_threshold_ends_anywhere_and_never_clicks()
    {
        var list = Box("list", canvas, 0, 0, 300, 300);
        // Shares the test's list, so that drag events and button clicks are recorded in one order.
        list.AddComponent<Listener>().seen = seen;
        var button = Clicking(Box("row", list.transform, 0, 0, 300, 50), () => seen.Add("click"));
        // A trigger that waits for clicks alone lets the drag pass.
        button.gameObject.AddComponent<EventTrigger>().triggers.Add(new(TriggerType.PointerClick, _ => seen.Add("trigger")));
        Press(50, 25);
        // A move by 5 stays below the drag threshold and the release still clicks; the move by 15
        // further down exceeds it.
        Move(55, 25);
        Release(55, 25);
        Assert.Equal("click trigger", Seen());

        Press(50, 25);
        // The row's button handles no drags, so the drag goes to the list around it and the button
        // loses its press. Two moves and the far release give a "drag" each, and no "click"
        // follows.
        Move(50, 40);
        Assert.Equal(SelectionState.Highlighted, button.state);
        Move(50, 20);
        Release(2000, 2000);
        Assert.Equal("begin drag drag drag end", Seen());
    }

    [Fact]
    public void Hovering_enters_and_leaves_and_tells_who_is_under_the_pointer()
    {
        Box("a", canvas, 0, 0, 100, 100).AddComponent<Listener>().seen = seen;
        Frames(1);
        Assert.False(events.IsPointerOverObject());
        Input.PointerMoved(new(50, 50));
        Frames(2);
        Assert.True(events.IsPointerOverObject());
        Input.PointerMoved(new(150, 50));
        Frames(1);
        Assert.Equal("enter exit", Seen());
        Assert.False(events.IsPointerOverObject());
    }

    [Fact]
    public void A_scene_on_its_way_out_takes_no_more_presses()
    {
        // Gives an empty scene for whatever name is loaded, so Load works without any scene data.
        Scenes.source = _ => [];
        Clicking(
            Box("go", canvas, 0, 0, 100, 100),
            () =>
            {
                seen.Add("go");
                Scenes.Load("Next");
            }
        );
        Press(50, 50);
        Press(10, 10, 1);
        // Release, press and release again reach the button in one frame, while a second finger is
        // still down on it. The first release asks for the next scene, and nothing after it may
        // click again.
        Input.FingerUp(0, new(50, 50));
        Input.FingerDown(0, new(50, 50));
        Input.FingerUp(0, new(50, 50));
        Frames(6);
        Assert.Equal("go", Seen());
        // The event system may be gone together with its scene, so it is asked for its selection
        // only while it exists.
        Assert.Null(events.isDestroyed ? null : events.selected);
    }

    [Fact]
    public void The_canvas_covers_the_window_from_the_lower_left_corner()
    {
        var before = Host.platform;
        var window = new HeadlessPlatform { windowSize = new(1280, 720) };
        Host.platform = window;
        try
        {
            Frames(1);
            var corner = Box("corner", canvas, 0, 0, 10, 10).GetComponent<RectTransform>()!;
            corner.anchorMin = corner.anchorMax = corner.pivot = Vector2.One;
            corner.anchoredPosition = Vector2.Zero;
            Assert.Equal(new Vector3(1280, 720, 0), corner.position);
            window.windowSize = new(1000, 500);
            Frames(1);
            // The canvas keeps its height of 720 and lets the width follow the window's shape:
            // 1000 * 720 / 500 = 1440.
            Assert.Equal(1440, corner.position.X, 1f);
            Assert.Equal(720, corner.position.Y, 1f);
            Assert.Equal(new Vector2(0, 0), new Vector2(canvas.position.X, canvas.position.Y) + canvas.rect.min);
        }
        finally
        {
            // The platform is static and would otherwise stay replaced for the tests that follow.
            Host.platform = before;
        }
    }
}
