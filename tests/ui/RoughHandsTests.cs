/*
 * Interrupts presses halfway, by a scene change, by the waiting screen or by dragging off, and
 * checks that no click comes of them. Fingers are moved through Input, one stage per frame,
 * because a press by name would run to its end. Every click lands in the shared counter presses,
 * and two of the tests finish with an ordinary press to show that the button does work.
 */
using System.Numerics;
using Engine;

namespace Tests.Ui;

/// <summary>Presses at the wrong moment, twice, or with two fingers.</summary>
public class RoughHandsTests : PanelTest
{
    int presses;

    /// <summary>
    /// Puts a button at an offset from the middle of the screen; the default offset places it under
    /// the finger at (640, 360).
    /// </summary>
    void Button(string name, Vector2 at) =>
        OnScreen(
            name,
            go =>
            {
                var rt = go.AddComponent<RectTransform>();
                (rt.size, rt.anchoredPosition) = (new(100, 50), at);
                go.AddComponent<Image>();
                go.AddComponent<Tarq.UI.UIButton>().onClick.AddListener(() => presses++);
            }
        );

    [Fact]
    public void A_press_that_a_scene_change_interrupts_does_nothing()
    {
        var screen = MainUI.ActiveUI<UIBase>(
            UI.ShopScene,
            new(
                CodeTemplate.Make(
                    "Shop",
                    go =>
                    {
                        go.AddComponent<RectTransform>().size = new(200, 200);
                        go.AddComponent<Image>();
                        go.AddComponent<UIBase>();
                        go.AddComponent<Button>().onClick.AddListener(() => presses++);
                    }
                )
            )
        )!;
        Input.FingerDown(0, new(640, 360));
        Frames(1);
        MainUI.CleanUIs();
        Frames(1);
        // The new button appears under a finger that went down on the old screen. Its release must
        // not count as a click here, since the press began elsewhere.
        Button("Next screen", default);
        Input.FingerUp(0, new(640, 360));
        Frames(2);
        Assert.True(screen.isDestroyed);
        Assert.Equal(0, presses);
        user.Press("Next screen");
        Assert.Equal(1, presses);
    }

    [Fact]
    public void A_press_under_the_waiting_screen_does_nothing()
    {
        Button("Buy", default);
        Input.FingerDown(0, new(640, 360));
        Frames(1);
        WaitingUI.Active(true);
        Frames(1);
        // First comes the release of a press begun before the waiting screen, then a whole press
        // on top of it. Neither may reach the button.
        Input.FingerUp(0, new(640, 360));
        Frames(1);
        Input.FingerDown(0, new(640, 360));
        Frames(1);
        Input.FingerUp(0, new(640, 360));
        Frames(1);
        Assert.Equal(0, presses);
        WaitingUI.Active(false);
        user.Press("Buy");
        Assert.Equal(1, presses);
    }

    [Fact]
    public void A_drag_that_ends_outside_lets_go()
    {
        Button("Buy", default);
        Input.FingerDown(0, new(640, 360));
        Frames(1);
        Input.FingerMoved(0, new(-50, 900));
        Frames(1);
        Input.FingerUp(0, new(-50, 900));
        // Gives the button time to return from its pressed size to a scale of 1.
        Frames(20);
        Assert.Equal(0, presses);
        Assert.Equal(1, UIManager.uiMainMgr!.gameObject.Find("Buy")!.transform.localScale.X);
    }
}
