/*
 * Walks through the screens of a match and hands their names to a callback, which either collects
 * legibility complaints or saves a picture. GoAll runs the sections in turn: an inning by hand,
 * the popups, a watched and simulated game, the end, and the screens outside play. A section that
 * needs a running match builds its own stage and disposes of it. The set of seen names is shared
 * by the sections, so a screen that comes back is not looked at twice through Look.
 */
using Bench.Matches;
using Engine;
using Match;
using Match.UI;
using Device = Bench.Matches.HandPlayer.Device;
using Language = Option.Language.Type;

namespace Tests.MatchUI;

/// <summary>A way through every overlay and popup of a match, and through the screens before and after it.</summary>
sealed class MatchTour(Action<string> look)
{
    const int seed = 3;

    readonly ScreenUser user = new();
    readonly HashSet<string> seen = [];

    /// <summary>
    /// Names are reported once per tour; "pause", for example, opens in both halves of OpenPopups
    /// but is looked at only in the first. Calls to the lower-case look skip both this check and
    /// the wait.
    /// </summary>
    void Look(string screen)
    {
        if (!seen.Add(screen))
            return;
        // What opens softly has opened by then; a pitch would be over.
        if (screen != "pitch-comes")
            user.Wait(0.2f);
        look(screen);
    }

    /// <summary>From the introduction to the end of the first inning, by one device alone.</summary>
    public void PlayInning(Device device)
    {
        // The lead is on for keys and off for the mouse; the automatic helps below are off for
        // both, so the player has to release, run and throw himself.
        Option.Match.isCatcherLead = device == Device.Keys;
        Option.Match.isAutoPitchRelease = Option.Match.isAutoRun = Option.Match.isAutoThrow = false;
        using var stage = new MatchStage(seed, PlayStyle.PlayAll, World.Step);
        var player = new HandPlayer(stage, device, seed)
        {
            // A ball in play has other controls for the side that bats than for the one in the field.
            onLook = screen => Look(stage.state == GameStateType.Control ? $"{screen}-{stage.match.gameInfo.inningType}" : screen),
        };
        // Inning 2 begins after both halves of the first, so the device has both batted and
        // pitched.
        Assert.True(player.PlayUntil(() => stage.match.gameInfo.inning == 2));
        // Guards against an inning that passed without real play: at least three pitches and two
        // swings at strikes are needed.
        Assert.True(player is { pitches: > 2, swingsAtStrikes: > 1 });
    }

    public void OpenPopups()
    {
        foreach (var half in new[] { InningType.Top, InningType.Bottom })
        {
            using var stage = new MatchStage(seed, PlayStyle.PlayAll, World.Step);
            stage.Begin(
                new()
                {
                    bases = "13",
                    outs = 1,
                    half = half,
                }
            );
            new HandPlayer(stage, Device.Keys, seed).PlayUntil(() => stage.state == GameStateType.Ready2Hit);
            Look($"runners-{half}");
            user.Press("GameMenuUI/Pause");
            Look("pause");
            foreach (string page in new[] { "MatchOptions", "SoundOptions" })
            {
                user.Press($"GamePauseUI/{page}");
                Look(page);
                user.Press("GameOptionUI/Close");
            }
            user.Press("GamePauseUI/Substitute");
            Look($"substitution-{half}");
            // The user bats in the top half, so he replaces the batter there and the fielder at
            // position 6 in the bottom half.
            user.Press(half == InningType.Top ? "PlayerChangeUI/Batter/Pick" : "PlayerChangeUI/Fielder6/Pick");
            ScreenUser.Shown<PlayerChangeSubCardUI>()!.OnClick();
            Look($"substitution-chosen-{half}");
        }
    }

    public void LookOn()
    {
        using var stage = new MatchStage(seed, PlayStyle.AI, World.Step, static data => data.setInfo.extendedInning = endless);
        stage.Begin(
            new()
            {
                bases = "12",
                // Early enough for an out before the game is over.
                inning = 7,
                awayScore = 3,
                homeScore = 1,
            }
        );
        var homeRun = new StagedPitch { hit = BattedBall.Fly(-30, 128) };
        stage.onStepEnds = () => Pass(stage.state);
        stage.Play(homeRun);
        stage.onStepEnds = null;
        stage.match.gameForce.Reset();
        stage.RunUntil(() => stage.state == GameStateType.Ready2Hit);
        look("watching");
        HandPlayer.display.GetInChildren<ViewPlayUI>()!.menuUI.OnSimulationMode();
        user.WaitFor("SimulPlayUI");
        Look("simulating");
        user.Press("SimulDetailViewUI/ShowDetails");
        // One fixed step in a frame, though the simulation runs fast.
        stage.frameTime = Clock.fixedDelta / Clock.timeScale;
        var details = HandPlayer.display.GetInChildren<SimulDetailViewUI>()!;
        string outText = Manage.Utility.GetString(9001026);
        // The list begins anew with each half inning.
        Color? outColor = null;
        // The condition doubles as the check: it runs as the simulation advances and fails at the
        // first wrong row. It ends the run only at Ready2Hit, and only after an out has been
        // listed.
        stage.RunUntil(() =>
        {
            Assert.False(details.pitcherBlock.group_Result!.activeSelf && details.batterBlock.group_Result!.activeSelf);
            // A batter's result is never under the name of the next one.
            if (details.batterBlock.group_Result!.activeSelf && details.lst_SituationUIs.FindLast(row => row.root.activeSelf) is { } last)
                Assert.Equal(last.label_Name.text, details.batterBlock.card.playerBase!.name);
            outColor ??= details.lst_SituationUIs.Find(row => row.root.activeSelf && row.label_Result.text == outText)?.sprite_Result.color;
            return outColor != null && stage.state == GameStateType.Ready2Hit;
        });
        Assert.Equal(ColorRegister.GetColor(SimulDetailViewUI.outColor), outColor);
        Look("details");
        ShowExtraInnings(stage.match.gameInfo);
        Assert.True(stage.PlayToEnd());
    }

    /// <summary>Every inning has its column, and the columns add up to the score.</summary>
    void ShowExtraInnings(GameInfo info)
    {
        const int extraInning = 17;
        int inning = info.inning;
        // The inning is set before the run is added, and reset only after the run is taken back,
        // so that both changes meet the same column.
        info.SetInning(extraInning);
        info.AddScore(1, InningType.Top);
        var board = HandPlayer.display.GetInChildren<SimulDetailBoardUI>()!;
        board.OnClickDetail(true);
        Look("details-extra-innings");
        // Shown cells with a dash hold no runs and are left out. For a game that starts in inning
        // 7, 17 - 7 + 1 = 11 cells remain, and their sum must be the away score.
        var runs = board.away.lst_Scores.FindAll(static cell => cell.gameObject.activeInHierarchy && cell.text != "-");
        Assert.Equal(
            (extraInning - info.gameScore.firstInning + 1, info.awayScore),
            (runs.Count, runs.Sum(static cell => int.Parse(cell.text)))
        );
        info.AddScore(-1, InningType.Top);
        info.SetInning(inning);
    }

    /// <summary>A season game ends with a winner.</summary>
    const int endless = Season.Config.gameExtendedInning;
    int stepsInState;
    GameStateType lastState;

    /// <summary>Looks at the overlays of a play that runs by itself.</summary>
    void Pass(GameStateType state)
    {
        // The first step in a new state counts 0, so the look comes on the 21st step in a row, and
        // once per stay in the state. It calls look directly, since Look would let time pass from
        // inside a step.
        stepsInState = state == lastState ? stepsInState + 1 : 0;
        lastState = state;
        if (stepsInState == 20 && state is GameStateType.HomeRun or GameStateType.Score)
            look(state.ToString());
    }

    /// <summary>
    /// Needs a single pitch: with two outs and two strikes in the bottom of the ninth, a miss is
    /// the third out while the visitors have 3 runs.
    /// </summary>
    public void ShowEnd()
    {
        using var stage = new MatchStage(seed, PlayStyle.AI, World.Step);
        stage.Begin(
            new()
            {
                inning = 9,
                outs = 2,
                strikes = 2,
                half = InningType.Bottom,
                awayScore = 3,
            }
        );
        stage.Play(new() { misses = true });
        stage.RunUntil(() => stage.state == GameStateType.GameEnd);
        Look("final");
    }

    public void ShowScreens()
    {
        AppMaster.Checking();
        var data = MatchStage.BuildMatch(seed, PlayStyle.Quick);
        Chance.Play.Seed(seed);
        Assert.True(Instance.Simulate(data));
        (data.awayTeam!.teamName, data.homeTeam!.teamName) = ("Juniper", "Bartholomew");
        data.ApplyGameMode(GameMode.NetworkMatch_Action);
        var layer = MainUI.Layer((int)UIDepth.ScenePopupUI)!;
        MainTopUI.Hide();
        MainBottomUI.Hide();

        GameLoadingPageUI.Open();
        GameLoadingPageUI.Doing(0.6f);
        Look("loading");
        GameLoadingPageUI.Close();

        int starts = 0;
        var start = MatchStartUI.Load(layer, data, () => starts++)!;
        Look("start");
        user.Wait(7);
        // In 7 seconds the countdown has reached 0, and the match has been started once, not again
        // on later frames.
        Assert.Equal((1, "0"), (starts, start.ui_Compare!.label_Timer!.text));
        start.gameObject.DestroyNow();

        var result = MatchResultUI.Load(layer)!;
        Assert.True(result.Apply(data));
        foreach (var team in new[] { data.gameResult.awayTeamRecord, data.gameResult.homeTeamRecord })
            team!.batterRecords[0].SetCardInfo(10, 3);
        // The popup that the FullRecord press opens below comes from this callback, so it has to
        // be set before that press.
        result.onClickDetailRecord = () => UIBase.MakeUI<MatchRecordPopupUI>(layer, MatchRecordPopupUI.uiResc)!.Apply(data);
        Look("result");
        // An 18-inning score, with 11 runs in one half, replaces the simulated one to try a wide
        // table; Apply has to run again to show it.
        var board = new GameScoreboard();
        board.Reset(1, 9, endless);
        board.SetInning(18);
        board.AddScore(11, InningType.Top);
        data.gameResult.SetGameScore(board);
        Assert.True(result.Apply(data));
        Look("result-extra-innings");
        user.Press("MatchResultUI/FullRecord");
        for (int tab = 1; tab <= 3; tab++)
        {
            user.Press($"MatchRecordPopupUI/Pages/Tab{tab}");
            Look($"record-{tab}");
            // Only the first batter's card has a potential.
            Assert.Equal(tab == 2, user.Sees("MatchRecordPopupUI/Potential"));
        }
        user.Press("MatchRecordPopupUI/Close");
        result.gameObject.DestroyNow();

        var reward = Assets.Load<GameObject>("UIs/MatchResult/MatchRewardUI")!.Copy(layer.transform).GetComponent<MatchRewardUI>()!;
        // An empty reward is refused, so the titles and amounts are filled in by hand.
        Assert.False(reward.Apply(new GameReward()));
        reward.uiTitle.SetTitle(3100005);
        reward.uiTitle.SetLeftTitle(1700008);
        reward.SetReward(0, 1700007, new(9000001, 1300));
        reward.SetReward(1, 1701040, new(9000001, 640));
        reward.SetUserExp(2960, 120);
        Look("reward");
    }

    public void GoAll()
    {
        PlayInning(Device.Mouse);
        OpenPopups();
        LookOn();
        ShowEnd();
        ShowScreens();
    }
}

public sealed class MatchTourTests : EngineTest
{
    [Theory]
    [InlineData(Language.ENG)]
    [InlineData(Language.KOR)]
    [InlineData(Language.JPN)]
    [InlineData(Language.CHI)]
    [InlineData(Language.SPA)]
    public void Every_screen_of_a_match_is_legible(Language language)
    {
        Host.platform = new HeadlessPlatform();
        (Option.Language.system, Option.Language.player) = (language, language);
        // Complaints are gathered over the whole tour and asserted at the end, so one failure
        // lists them all, sorted and without repeats.
        SortedSet<string> complaints = [];
        new MatchTour(screen => complaints.UnionWith(Legibility.Complaints(screen))).GoAll();
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }
}

public sealed class MatchTourPictures : WindowTest
{
    /// <summary>
    /// The counter lives in the closure, so each tour numbers its pictures from 01 in the order of
    /// the looks. If "pause" came third in the English tour, its name would be
    /// matchui-eng-03-pause.
    /// </summary>
    MatchTour Tour(string name)
    {
        int shown = 0;
        return new(screen => Save($"{name}-{++shown:d2}-{screen}".ToLower()));
    }

    [WindowTheory]
    [InlineData(Language.ENG)]
    [InlineData(Language.KOR)]
    public void Every_screen_by_mouse(Language language)
    {
        (Option.Language.system, Option.Language.player) = (language, language);
        Tour($"matchui-{language}").GoAll();
    }

    [WindowFact]
    public void An_inning_by_keys() => Tour("matchkeys").PlayInning(Device.Keys);
}
