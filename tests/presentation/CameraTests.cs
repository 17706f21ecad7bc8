/*
 * Exercises the match camera through its singleton: choice of view, shaking, easing, following a
 * target and the spline. The constructor loads the camera table and the batter camera's layout
 * before it initializes the camera, and `Dispose` destroys the camera before the base class cleans
 * up. Tests switch views by name, let time pass with `Steps` and then read the lens.
 */
using System.Numerics;
using Engine;
using Match;

namespace Tests;

public sealed class CameraTests : EngineTest
{
    readonly GameCamera game = GameCamera.Inst;

    Camera lens => game.camera!;

    public CameraTests()
    {
        Load(CameraDataTBL.Inst);
        Layouts.Register(typeof(GameCamera).Assembly);
        Layouts.Load("Camera/BatterCamera")!.BringToLife();
        game.Initialize();
    }

    public override void Dispose()
    {
        game.Destroy();
        base.Dispose();
    }

    /// <summary>
    /// One round updates the camera and then the world, so durations in these tests are counted in
    /// fixed steps.
    /// </summary>
    void Steps(int count)
    {
        for (int i = 0; i < count; i++)
        {
            game.FixedUpdate();
            World.Step(Clock.fixedDelta);
        }
    }

    [Fact]
    public void Views_go_round_are_mirrored_and_are_kept_for_the_next_match()
    {
        game.ActiveBatterCamera(false);
        game.NextBatterCamera(false);
        game.NextBatterCamera(true);
        var row = game.cameraSetter!.curCameraData!;
        Assert.Equal(("Batter_View_03", 3, -row.position.X), (game.cameraType, game.uiCameraNO, lens.transform.position.X));
        // A negative product means opposite signs: the lens looks to the other side than the row
        // says, in keeping with its mirrored X.
        Assert.True(lens.transform.forward.X * row.rotation.Y < 0);
        game.Initialize();
        // View 3 must have survived `Initialize`, since the next one is the first again.
        game.NextBatterCamera(false);
        Assert.Equal(("Batter_View_01", 1), (game.cameraType, Prefs.GetInt("BatterCameraNumber")));
        game.SetLock(true);
        game.ActiveCamera("Stadium_Air");
        Assert.Equal("Batter_View_01", game.cameraType);
    }

    [Fact]
    public void A_second_shake_and_a_cut_during_one_leave_the_right_lens()
    {
        game.ActiveCamera("Batter_View_01");
        game.Shake();
        Steps(4);
        Assert.InRange(lens.fieldOfView, 31, 31.5f);
        // Starts while the lens is still widened. The resting value must remain 30 and not become
        // the 31 or so of this moment.
        game.Shake();
        Steps(20);
        Assert.Equal(30, lens.fieldOfView);
        game.Shake();
        Steps(2);
        // The cut comes in mid-shake; what is left of the shake must not bring back the 30 of the
        // old view.
        game.ActiveCamera("Pitcher_View_02");
        Steps(20);
        Assert.Equal(17, lens.fieldOfView);

        Option.Match.isVibrate = false;
        game.Shake();
        Steps(4);
        Assert.Equal(17, lens.fieldOfView);
        Option.Match.isVibrate = true;
    }

    [Fact]
    public void An_easer_waits_then_reaches_its_target_exactly_and_a_cut_stops_it()
    {
        game.ActiveCamera("Batter_View_01");
        // Goes to 10 over 2 seconds after a wait of 0.5. The lens stays at 30 during the wait, is
        // halfway at 20 after 75 steps and has arrived by step 128.
        game.camSmoothFov!.Set(-1, 10, 0.5f, 2);
        Steps(24);
        Assert.Equal(30, lens.fieldOfView);
        Steps(51);
        Assert.Equal(20, lens.fieldOfView, 0.5f);
        Steps(53);
        Assert.Equal((10, false), (lens.fieldOfView, game.camSmoothFov.isRunning));
        game.SetupThrowToInfieldCam(1);
        Assert.True(game.camSmoothFov.isRunning);
        game.ActiveCamera("Pitcher_View_02");
        Steps(10);
        Assert.Equal(17, lens.fieldOfView);
    }

    [Theory]
    [InlineData("Player_Close")]
    [InlineData("TraceCamera_02")]
    [InlineData("Steal_Defense")]
    public void A_following_camera_has_its_target_in_the_middle(string setUp)
    {
        var runner = new GameObject("Runner");
        game.ActiveCamera(setUp, false, runner);
        // Moved after the camera was set up, so the camera has to follow and not just aim once.
        runner.transform.position = new(-30, 0.9f, 70);
        Steps(60);
        Assert.True(Vector2.Distance(Host.canvasSize / 2, lens.WorldToScreenPoint(runner.transform.position).AsVector2()) < 80);
    }

    [Fact]
    public void A_spline_runs_through_its_points_and_early_pieces_are_parabolas()
    {
        var spline = new Spline { m_fThrowRatio = 2 };
        // Five points make four pieces, so 0.5 falls on the third point and 1.3 is held at the
        // last. Z comes out doubled by the ratio of 2. At 0.125, halfway through the first piece,
        // Y is 0.25 as on the parabola i * i.
        spline.Initialize(5, [.. Enumerable.Range(0, 5).Select(i => new Vector3(i, i * i, i))]);
        Assert.Equal(new(4, 16, 8), spline.FindSplinePoint(1.3f));
        Assert.Equal(new(2, 4, 4), spline.FindSplinePoint(0.5f));
        Assert.Equal(new(0.4375f, 0.25f, 1), spline.FindSplinePoint(0.125f));
    }
}
