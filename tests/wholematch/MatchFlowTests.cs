/*
 * Drives a MatchStage frame by frame and checks which state the match reaches, which module a half
 * gets and what the counters read afterwards. A test starts either at the introduction of a fresh
 * stage or from Manual, which begins at a chosen Situation and brings play to Ready2Hit. From
 * there RunTo and RunUntil advance the frames until a state or condition holds, and calls on
 * gameInterface take the place of the user's buttons. The tests of ChooseSingleModule and
 * UIDelegaters need no stage and call the code directly.
 */
using Bench.Matches;
using Engine;
using Match;
using static Match.GameStateType;

namespace Tests.WholeMatches;

/// <summary>States, modules and commands, on the real scene.</summary>
public class MatchFlowTests : EngineTest
{
    /// <summary>
    /// Press and release each get a frame of their own, so that code looking at the input once a
    /// frame meets both. A touch therefore costs two frames of match time.
    /// </summary>
    static void Touch(MatchStage stage)
    {
        Input.FingerDown(0, new(640, 360));
        stage.Frame();
        Input.FingerUp(0, new(640, 360));
        stage.Frame();
    }

    /// <summary>
    /// The end is measured on the engine's clock and not in real time. The wait can overshoot by up
    /// to one frame, because the condition is looked at between frames.
    /// </summary>
    static void Wait(MatchStage stage, float seconds)
    {
        float end = Clock.time + seconds;
        stage.RunUntil(() => Clock.time >= end);
    }

    /// <summary>
    /// The state is compared for equality, so one that begins and ends within a single frame goes
    /// unseen and the assertion fails. Lower frameTime when waiting for a short state.
    /// </summary>
    static void RunTo(MatchStage stage, GameStateType state) =>
        Assert.True(stage.RunUntil(() => stage.state == state), $"{state} never came");

    /// <summary>The user's side is the away side: he bats in the top half and pitches in the bottom half.</summary>
    static MatchStage Manual(Situation situation)
    {
        var stage = new MatchStage(1, PlayStyle.PlayAll);
        stage.Begin(situation);
        RunTo(stage, PlayerCompare);
        // In a played match PlayerCompare does not pass by itself, so without this skip the wait
        // for Ready2Hit would fail.
        stage.match.gameJumper.OnSkip();
        RunTo(stage, Ready2Hit);
        return stage;
    }

    [Fact]
    public void A_played_match_runs_through_its_introduction_and_then_waits_for_a_touch()
    {
        // Frames of one fixed step are short enough for the condition below to see the
        // introduction's states one after another.
        using var stage = new MatchStage(1, PlayStyle.PlayAll) { frameTime = Clock.fixedDelta };
        var seen = new List<GameStateType>();
        stage.RunUntil(() =>
        {
            // A state is added only when it differs from the last one noted, so one held for many
            // frames is listed once. On the empty list LastOrDefault gives the enum's zero value,
            // and a stage still in that state adds nothing.
            if (seen.LastOrDefault() != stage.state)
                seen.Add(stage.state);
            return stage.state == PlayerCompare;
        });
        Assert.Equal(
            [
                AirView,
                MatchInfo,
                StadiumInfo,
                CasterInfo,
                WeatherInfo,
                DefenseLineupInfo,
                PitcherAdmission,
                AttackLineupInfo,
                ChangeModule,
                BatterAdmission,
                PlayerCompare,
            ],
            seen
        );
        // Ten seconds without input show that it is the touch, and not a timer, that leads on to
        // Ready2Hit.
        Wait(stage, 10);
        Assert.Equal(PlayerCompare, stage.state);
        Touch(stage);
        Assert.Equal(Ready2Hit, stage.state);
    }

    /// <summary>
    /// In the played match the skip jumps from MatchInfo over the stadium, caster and weather
    /// states to DefenseLineupInfo. In the AI match the state stays MatchInfo after both touches.
    /// </summary>
    [Theory]
    [InlineData(PlayStyle.PlayAll, DefenseLineupInfo)]
    [InlineData(PlayStyle.AI, MatchInfo)]
    public void A_touch_skips_after_the_delay_and_only_in_a_played_match(PlayStyle style, GameStateType after)
    {
        using var stage = new MatchStage(1, style) { frameTime = Clock.fixedDelta };
        RunTo(stage, MatchInfo);
        // This touch comes before the delay has passed and must change nothing.
        Touch(stage);
        Assert.Equal(MatchInfo, stage.state);
        Wait(stage, stage.match.gameJumper.GetDelayTime() + 0.05f);
        Touch(stage);
        Assert.Equal(after, stage.state);
    }

    /// <summary>
    /// The rows show what outranks what. PlayAll gives SinglePlay until the half is passed or Quick
    /// is added; Attack gives it only while the user bats. With Defense and AI together the AI flag
    /// wins, and the half is merely viewed although the user's side is in the field.
    /// </summary>
    [Theory]
    [InlineData(PlayStyle.PlayAll, false, true, PlayModuleType.SinglePlay)]
    [InlineData(PlayStyle.PlayAll, true, true, PlayModuleType.SingleSimulation)]
    [InlineData(PlayStyle.Attack, false, true, PlayModuleType.SinglePlay)]
    [InlineData(PlayStyle.Attack, false, false, PlayModuleType.SingleSimulation)]
    [InlineData(PlayStyle.Defense, false, true, PlayModuleType.SingleSimulation)]
    [InlineData(PlayStyle.Defense | PlayStyle.AI, false, false, PlayModuleType.SingleView)]
    [InlineData(PlayStyle.PlayAll | PlayStyle.Quick, false, true, PlayModuleType.SingleSimulation)]
    public void The_play_style_chooses_the_module_of_a_half(PlayStyle style, bool isPassed, bool userAttacks, PlayModuleType module) =>
        Assert.Equal(module, GameInterface.ChooseSingleModule(style, isPassed, userAttacks, !userAttacks));

    [Fact]
    public void Watching_begins_at_once_before_a_pitch_and_playing_only_after_it()
    {
        using var stage = Manual(new());
        var match = stage.match;
        // No pitch is under way at Ready2Hit, so the module and the team's isAI must have changed
        // by the time the call returns.
        match.gameInterface.OnViewMode(true);
        Assert.Equal(PlayModuleType.SingleView, match.curModuleType);
        Assert.True(match.awayTeam.isAI);
        RunTo(stage, ThrowStart);
        // The pitch has begun, so the wish is only kept: the module stays SingleView through
        // TurnEnd and changes when that state is left.
        match.gameInterface.OnManualMode(true);
        RunTo(stage, TurnEnd);
        Assert.Equal(PlayModuleType.SingleView, match.curModuleType);
        stage.RunUntil(() => stage.state != TurnEnd);
        Assert.Equal(PlayModuleType.SinglePlay, match.curModuleType);
        Assert.Equal(PlayModuleType.SinglePlay, match.gameModuleUI.curModuleUI!.GetModuleType());
        Assert.True(match.awayTeam.isControl);
    }

    [Fact]
    public void An_intentional_walk_puts_the_batter_on_first_without_a_pitch()
    {
        // The bottom half puts the user's side on the mound. The one strike makes the final count
        // of zero meaningful, since it shows that the walk cleared the count.
        using var stage = Manual(new() { half = InningType.Bottom, strikes = 1 });
        var match = stage.match;
        // Kept before the walk, because by BatterAdmission the next batter is coming up.
        var batter = match.attackTeam.curBatter;
        match.gameInterface.OnIBBThrow();
        RunTo(stage, TurnEnd);
        Assert.Equal(TurnResult.IntentionalWalk, match.gameInfo.turnResult);
        RunTo(stage, BatterAdmission);
        Assert.Same(batter, match.playerMgr.GetPlayer(E_PLAYER_POSITION.ePP_RUNNER_1B));
        Assert.Equal((0, 0, 0), (match.defenseTeam.pitcher!.pitchCount, match.gameInfo.ballCount, match.gameInfo.strikeCount));
    }

    [Theory]
    [InlineData(0.30f, false)]
    [InlineData(0.06f, true)]
    public void A_user_hits_a_pitch_down_the_middle_only_when_he_swings_in_time(float secondsEarly, bool isHit)
    {
        using var stage = Manual(new());
        var (match, info) = (stage.match, stage.match.gameInfo);
        // A forced pitch to the centre of the zone takes chance out of the throw, so only the
        // timing of the swing decides.
        match.gameForce.pitchForce.isForcePitch = true;
        match.gameForce.pitchForce.pitchPosition = MatchUtility.strikeZoneCenter;
        match.gameInterface.OnBatterReady();
        RunTo(stage, Throw);
        // Stops at the first frame within secondsEarly of the ball's arrival. If the ball took 0.5
        // s, a value of 0.06 would swing from 0.44 s on and 0.30 from 0.20 s on.
        stage.RunUntil(() => match.ballMgr.pitchTiming >= info.ballReachTime - secondsEarly);
        match.gameInterface.OnSwing(info.pitchPos, false);
        Assert.Equal((true, isHit, false), (info.isSwing, info.isHit, info.isFoul));
        RunTo(stage, isHit ? Hit : ThrowEnd);
        Assert.Equal(isHit ? 0 : 1, info.strikeCount);
    }

    /// <summary>
    /// With two outs and two strikes one more strike ends the half. In the top of the ninth a home
    /// lead of 3 to 2 ends the match, as the bottom half is no longer needed. A tie goes on after
    /// nine innings but is a draw after twelve.
    /// </summary>
    [Theory]
    [InlineData(9, InningType.Top, 2, 3, WinningDefense)]
    [InlineData(9, InningType.Bottom, 3, 2, WinningDefense)]
    [InlineData(12, InningType.Bottom, 2, 2, Draw)]
    [InlineData(9, InningType.Bottom, 2, 2, ChangeInning)]
    public void The_last_out_leads_to_the_fitting_end(int inning, InningType half, int away, int home, GameStateType ending)
    {
        using var stage = new MatchStage(1);
        stage.Begin(
            new()
            {
                inning = inning,
                half = half,
                awayScore = away,
                homeScore = home,
                outs = 2,
                strikes = 2,
            }
        );
        // Counts the calls, so that an end announced twice would fail as well as one never
        // announced.
        int ends = 0;
        stage.match.gameInterface.AttachDelegate("OnGameEnd", _ => ends++);
        Assert.Equal(ending != ChangeInning, stage.Play(new())!.isGameOver);
        Assert.Equal(ending, stage.state);
        if (ending == ChangeInning)
            return;
        Assert.True(stage.PlayToEnd());
        var result = Match.Instance.dataMgr!.gameResult;
        Assert.Equal((1, away, home), (ends, result.awayScore, result.homeScore));
    }

    [Fact]
    public void A_handler_is_attached_once_and_moves_to_the_end_when_attached_again()
    {
        // Attaching first again moves it behind the other handler, so the order is b, then a.
        // Executing with 7 appends "b" and "a7", and after Remove the call with 8 adds nothing,
        // which leaves "ba7".
        var handlers = new GameInterface.UIDelegaters();
        string calls = "";
        GameInterface.dgOnInterface first = args => calls += $"a{args[0]}";
        handlers.Attach("key", first);
        handlers.Attach("key", _ => calls += "b");
        handlers.Attach("key", first);
        handlers.Execute("key", [7]);
        handlers.Remove("key");
        handlers.Execute("key", [8]);
        Assert.Equal("ba7", calls);
    }
}
