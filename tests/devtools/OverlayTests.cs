/*
 * Tests the developer overlays for frame rate, log and match keys, and the command line options
 * that switch the tools on. Frames are stepped by hand where time matters, and keys are struck as
 * a user would, so the checks read what the overlays then show.
 */
using Bench.Matches;
using Engine;
using Match;

namespace Tests.Developer;

public sealed class OverlayTests : EngineTest
{
    readonly ScreenUser user = new();

    [Fact]
    public void The_frame_rate_is_measured_once_a_second()
    {
        var display = new GameObject("Display").AddComponent<FPSDisplay>();
        // The rate must follow real time. Twenty frames of 1/30 s make 0.67 s, too short for a
        // measurement, but at triple speed they would count as 2 s and the 0 below would fail.
        Clock.timeScale = 3;
        Frames(20, 1 / 30f);
        for (int i = 0; i < 3; i++)
            FPSDisplay.AddTime("draw", 0.1f);
        Assert.Equal(0, display.lastFPS);
        Frames(20, 1 / 30f);
        Assert.InRange(display.lastFPS, 30, 32);
        // Three times 0.1 s are 300 ms, shared among the frames of that second: 10 ms each at 30
        // frames.
        Assert.Equal(300f / display.lastFPS, display.time["draw"], 0.001f);
        Assert.Equal([$"33.3 ms ({display.lastFPS} fps)", "[ 1280 x 720 ]"], display.Lines());

        Config.LoadServerConfig();
        user.Strike(Key.L);
        Assert.Empty(display.Lines());
        user.Strike(Key.L);
        Assert.Equal("[local] 127.0.0.1", display.Lines()[2]);
    }

    [Fact]
    public void The_log_shows_its_last_lines_without_their_markup()
    {
        DevTools.isOn = true;
        DevTools.Start(DevTool.None);
        for (int i = 1; i <= 30; i++)
            Engine.Log.Info($"<color=black>[TEST]</color> line {i}");
        Assert.False(user.Sees("LogOverlay"));
        user.Strike(Key.F3);
        // Of the 30 lines the last 14 fit, 17 to 30, and the colour tags are gone.
        Assert.Equal(Enumerable.Range(17, 14).Select(i => $"[TEST] line {i}"), user.WaitFor<TextOverlay>().label.text.Split('\n'));
    }

    [Fact]
    public void The_keys_of_a_match_pause_it_change_the_camera_and_walk_the_batter()
    {
        using var stage = new MatchStage(1, PlayStyle.PlayAll);
        stage.Begin(new() { half = InningType.Bottom });
        user.Until("PlayerCompare", () => stage.state == GameStateType.PlayerCompare);
        DevTools.isOn = true;
        DevTools.Start(DevTool.None);
        user.Strike(Key.F1);
        user.Strike(Key.P);
        // The walk key does nothing at this stage of the match; at Ready2Hit, further down, the
        // same key ends the turn with a walk.
        Assert.Equal(0, stage.match.gameInfo.ballCount);
        Assert.Contains("\nP = ", user.WaitFor<TextOverlay>().label.text);
        Assert.DoesNotContain(Legibility.Complaints(), complaint => complaint.Contains("needs") && complaint.Contains("HelpOverlay"));
        user.Strike(Key.Space);
        Assert.Equal(0, Clock.timeScale);
        // Time stood still after Space; this second F1 sets it going again.
        user.Strike(Key.F1);
        Assert.Equal(1, Clock.timeScale);

        stage.match.gameJumper.OnSkip();
        user.Until("Ready2Hit", () => stage.state == GameStateType.Ready2Hit);
        user.Strike(Key.F1);
        user.Strike(Key.BackQuote);
        Assert.StartsWith("AutoPlayCamera", FPSDisplay.cameraType);
        user.Strike(Key.P);
        user.Until("TurnEnd", () => stage.state == GameStateType.TurnEnd);
        Assert.Equal(TurnResult.IntentionalWalk, stage.match.gameInfo.turnResult);
    }

    /// <summary>
    /// Naming a tool also switches the developer tools on. For "none" and "2" no options come back
    /// at all, though None is a member of the enum and a plain enum parser would accept a number.
    /// </summary>
    [Theory]
    [InlineData("--log all", false, DevTool.None)]
    [InlineData("--developer on", true, DevTool.None)]
    [InlineData("--tool balls", true, DevTool.Balls)]
    [InlineData("--tool none", null, null)]
    [InlineData("--tool 2", null, null)]
    public void The_command_line_holds_the_setting(string line, bool? isOn, DevTool? tool)
    {
        var options = Desktop.Options.Read(line.Split(' '), out _);
        Assert.Equal((isOn, tool), (options?.hasDeveloperTools, options?.tool));
    }
}
