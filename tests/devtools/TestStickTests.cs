/*
 * Drags one finger over a stick and checks its deflection, direction and callbacks. The
 * constructor lays the stick out and has its callbacks write their names to calls; Drag then
 * reports down, move and up, and polls the stick after each through OnMouseEvent or OnUpdate. The
 * assertions read inputData after the release.
 */
using System.Numerics;
using Engine;
using Match.UI;

namespace Tests.Developer;

public sealed class TestStickTests : EngineTest
{
    static readonly Vector2 centre = new(200, 200);
    readonly Joystick_dev_dev stick = new();
    readonly List<string> calls = [];

    public TestStickTests()
    {
        stick.Init(new Rect(100, 100, 200, 200), centre);
        stick.onStickBegin = _ => calls.Add("begin");
        stick.onStickMove = _ => calls.Add("move");
        stick.onStickEnd = _ => calls.Add("end");
    }

    void Drag(Vector2 from, Vector2 to, bool asMouse)
    {
        // A frame passes and the stick is polled after each report, so it meets down, move and up
        // as three separate states.
        foreach (
            var report in new Action[] { () => Input.FingerDown(0, from), () => Input.FingerMoved(0, to), () => Input.FingerUp(0, to) }
        )
        {
            report();
            Frames(1);
            if (asMouse)
                stick.OnMouseEvent();
            else
                stick.OnUpdate();
        }
    }

    /// <summary>
    /// The offset is bounded to 100 on each axis before sensitivity 2 doubles it: (500, -20)
    /// becomes (100, -20), then (200, -40). An offset of (10, 0) still deflects but is too short
    /// for a direction.
    /// </summary>
    [Theory]
    [InlineData(0, 50, 0, 100, StickDirections.Up)]
    [InlineData(-40, -40, -80, -80, StickDirections.Left_Down)]
    [InlineData(500, -20, 200, -40, StickDirections.Right)]
    [InlineData(10, 0, 20, 0, StickDirections.None)]
    public void A_drag_gives_a_bounded_scaled_deflection_and_a_direction(
        float x,
        float y,
        float deltaX,
        float deltaY,
        StickDirections direction
    )
    {
        stick.sensitivity = 2;
        foreach (bool asMouse in new[] { false, true })
        {
            // The deflection outlasts the release, so the second pass would otherwise begin with
            // the values of the first.
            stick.inputData.Reset();
            calls.Clear();
            Drag(centre, centre + new Vector2(x, y), asMouse);
            Assert.Equal((new Vector2(deltaX, deltaY), direction), (stick.inputData.deltaPosition, stick.inputData.controllerDir));
            Assert.Equal(["begin", "move", "end"], calls);
        }
    }

    /// <summary>
    /// The area begins at x 100, so a touch at 20 raises no callback. With isDragable off, the
    /// callbacks come but the deflection stays zero.
    /// </summary>
    [Theory]
    [InlineData(true, 20, false, "")]
    [InlineData(false, 200, false, "begin move end")]
    [InlineData(false, 200, true, "end")]
    public void A_touch_from_outside_or_a_fixed_stick_deflects_nothing(bool isDragable, float startX, bool asMouse, string expected)
    {
        stick.isDragable = isDragable;
        Drag(new(startX, 200), new(280, 200), asMouse);
        Assert.Equal((expected, Vector2.Zero, false), (string.Join(' ', calls), stick.inputData.deltaPosition, stick.isDragStart));
    }
}
