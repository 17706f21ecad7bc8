/*
 * Staged plays are run step by step while hooks measure where players and ball are. A test makes a
 * MatchStage, sets the situation with Begin, and then drives the match with Play and RunUntil;
 * onStepBegins, onStepEnds or runFrame collect the largest step, lead or time on the way. The
 * assertions compare these with ranges in metres and seconds, where a lower bound often proves
 * that the movement happened at all. Setting frameTime to Clock.fixedDelta gives one step a frame,
 * so no movement hides between two samples.
 */
using System.Numerics;
using Bench.Matches;
using Bodies;
using Engine;
using Match;

namespace Tests.Plays;

/// <summary>What is seen while the same batter is up: the camera stays, so nobody may be put anywhere.</summary>
public class BetweenPitchesTests : EngineTest
{
    [Theory]
    [InlineData("2")]
    [InlineData("13")]
    public void Runners_walk_their_leads_and_nobody_jumps(string bases)
    {
        Bearing.isWantedHeadless = true;
        var watch = new MotionWatch();
        bool isPlaying = false;
        using var stage = new MatchStage(
            1,
            runFrame: seconds =>
            {
                World.Step(seconds);
                // Begin puts the players in their places, which the watch would count as jumps, so
                // it only runs once the play is set up.
                if (isPlaying)
                    watch.Step();
            }
        );
        stage.Begin(new() { bases = bases });
        stage.frameTime = Clock.fixedDelta;
        isPlaying = true;

        var leads = new Dictionary<GameStateType, float>();
        // Each step overwrites the entry of its state, so what remains is the last lead seen in
        // that state. For bases "13" only the runner from first is measured; the watch covers the
        // others.
        stage.onStepEnds = () => leads[stage.state] = Lead(bases[0] - '0');
        stage.Play(new() { hit = BattedBall.Grounder(-65) });
        Assert.InRange(leads[GameStateType.ThrowWait], 2.8f, 4.2f);
        Assert.True(leads[GameStateType.ThrowStart] > leads[GameStateType.ThrowWait] + 1, "he takes a second lead with the delivery");
        // After the foul he is back at his base. Lead gives -1 when there is no such runner, so
        // the lower bound of 0 also proves that he is still there.
        Assert.InRange(leads[GameStateType.TurnEnd], 0, 0.3f);
        stage.Play(new());
        stage.Play(new() { isOutsideZone = true });
        stage.RunUntil(() => stage.state == GameStateType.Throw);
        Assert.Empty(watch.faults);
        Assert.Empty(stage.watcher.faults);
    }

    /// <summary>With a runner on third the third baseman leaves the bag at each pitch, and is put back for the next one.</summary>
    [Fact]
    public void Who_is_put_back_in_his_place_is_drawn_hurrying_there()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = "3" });
        stage.frameTime = Clock.fixedDelta;
        var baseman = Tarq.Mechanism.Instance.GetActor(E_PLAYER_POSITION.ePP_3B)!.model!.transform!;
        // Null until the first step, which then counts as a distance of 0.
        Vector3? wasDrawn = null,
            wasReally = null;
        float drawnStep = 0,
            realStep = 0;
        stage.onStepBegins = () =>
        {
            var really = baseman.position;
            // ShowBetween moves the transforms to where they are drawn, so the real position is
            // read before it. ShowNow has to put them back before the step goes on, or the game
            // would continue from the drawn places.
            StepPlaces.ShowBetween();
            var drawn = baseman.position;
            StepPlaces.ShowNow();
            drawnStep = Math.Max(drawnStep, Vector3.Distance(drawn, wasDrawn ?? drawn));
            realStep = Math.Max(realStep, Vector3.Distance(really, wasReally ?? really));
            (wasDrawn, wasReally) = (drawn, really);
        };
        stage.Play(new() { isOutsideZone = true });
        stage.RunUntil(() => stage.state == GameStateType.Throw);
        // The jump of at least 5 metres shows that he really was put back in one step; without it
        // the small drawn step below would prove nothing.
        Assert.InRange(realStep, 5, 15);
        Assert.InRange(drawnStep, 0, 0.5f);
    }

    /// <summary>There the pitch would arrive before a catcher who hurries back from a play.</summary>
    [Fact]
    public void In_a_fast_game_nobody_is_still_on_his_way_when_the_pitcher_throws()
    {
        using var stage = new MatchStage(11, PlayStyle.Simul);
        float farthestAway = 0;
        while (stage.match.gameInfo.inning == 1 && !stage.watcher.isStuck)
        {
            // One fixed step in a frame, at any speed of the game.
            stage.frameTime = Clock.fixedDelta / Clock.timeScale;
            stage.Frame();
            if (stage.state != GameStateType.ThrowStart)
                continue;
            // Both arrays are filled before ShowBetween moves anyone. The first keeps the
            // transforms and the second their positions, in the same order, so Zip compares each
            // person with himself.
            var people = World.FindAll<Athlete>().Select(static person => person.transform).ToArray();
            var places = people.Select(static person => person.position).ToArray();
            StepPlaces.ShowBetween();
            farthestAway = Math.Max(
                farthestAway,
                people.Zip(places, static (person, place) => Vector3.Distance(person.position, place)).Max()
            );
            StepPlaces.ShowNow();
        }
        Assert.InRange(farthestAway, 0, 2.5f);
    }

    [Fact]
    public void After_a_pick_off_runner_and_baseman_stand_beside_each_other()
    {
        Bearing.isWantedHeadless = true;
        var watch = new MotionWatch();
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = "1" });
        stage.frameTime = Clock.fixedDelta;
        // The watch is set only after Begin, so placing the players isn't taken for a jump.
        stage.onStepBegins = watch.Step;
        stage.Play(new() { pickOff = BaseType.Base_1 });
        Assert.Empty(watch.faults);
    }

    [Theory]
    [InlineData("1", 70)]
    [InlineData("2", 95)]
    [InlineData("2", 40)]
    public void After_a_foul_the_stealer_runs_back_and_is_not_put_there(string startBase, int speed)
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = startBase, runnerSpeed = speed });
        stage.frameTime = Clock.fixedDelta;
        float lead = 0,
            farthest = 0,
            longestStep = 0;
        stage.onStepEnds = () =>
        {
            float now = Lead(startBase[0] - '0');
            // Absolute, so it covers both the run towards the next base and the way back.
            longestStep = Math.Max(longestStep, Math.Abs(now - lead));
            farthest = Math.Max(farthest, now);
            lead = now;
        };
        stage.Play(new() { hit = BattedBall.Grounder(-65), steals = startBase });
        stage.RunUntil(() => stage.state == GameStateType.ThrowStart);
        // More than twice the usual lead of up to 4.2 metres, so he was truly stealing when the
        // foul sent him back.
        Assert.True(farthest > 9, "he had gone with the pitch");
        Assert.InRange(longestStep, 0.05f, 0.5f);
    }

    [Fact]
    public void A_runner_steals_from_the_same_lead_whether_the_game_is_watched_or_simulated()
    {
        float watched = LeadOfStealer(PlayStyle.AI),
            simulated = LeadOfStealer(PlayStyle.Simul);
        Assert.InRange(watched, 2.8f, 4.2f);
        // A third of a metre more made six steals of seven succeed.
        Assert.InRange(simulated - watched, -0.1f, 0.1f);
    }

    /// <summary>How far off first base he is as the pitcher begins.</summary>
    static float LeadOfStealer(PlayStyle style)
    {
        using var stage = new MatchStage(1, style);
        stage.Begin(new() { bases = "1" });
        // Negative means not measured yet. Only the first step of ThrowStart counts, because the
        // lead goes on growing during the delivery.
        float lead = -1;
        stage.onStepEnds = () =>
        {
            if (lead < 0 && stage.state == GameStateType.ThrowStart)
                lead = Lead(1);
        };
        stage.Play(new() { misses = true, steals = "1" });
        return lead;
    }

    /// <summary>When the game is simulated, the pitcher may throw to his base in the same moment.</summary>
    [Fact]
    public void Who_has_walked_stands_on_first_as_soon_as_the_next_batter_comes_up()
    {
        using var stage = new MatchStage(1);
        // Three balls and a pitch outside the zone make the walk. Play returns once the next
        // batter is coming up, and no further step is run before the runner's place is checked.
        stage.Begin(new() { balls = 3 });
        stage.Play(new() { isOutsideZone = true });
        Assert.Equal(GameStateType.BatterAdmission, stage.state);
        var runner = Tarq.Mechanism.Instance.OFFENSE_MANAGER.GetRunner(1)!;
        Assert.InRange(Vector3.Distance(runner.GetFootStepPos, Tarq.Mechanism.Utility.GetBasePos(runner.startBase)), 0, 0.5f);
    }

    [Fact]
    public void A_runner_finishes_his_lead_when_the_user_hurries_on_to_the_pitch()
    {
        using var stage = new MatchStage(1, PlayStyle.PlayAll);
        stage.Begin(new() { bases = "1", half = InningType.Bottom });
        stage.RunUntil(() => stage.state == GameStateType.PlayerCompare);
        // Cuts the comparison of the players short, as an impatient user would, while the runner
        // is still walking his lead.
        stage.match.SetGameState(GameStateType.Ready2Hit, force: true);
        int steps = 0;
        stage.onStepEnds = () => steps++;
        // Gives him 2.5 seconds of game time. Nobody pitches meanwhile, so the lead isn't
        // stretched by a delivery.
        stage.RunUntil(() => steps * Clock.fixedDelta > 2.5f);
        Assert.InRange(Lead(1), 2.8f, 4.2f);
    }

    /// <summary>Twice to the same batter: by the time the user has placed the pitch and released it, the leads are taken.</summary>
    [Theory]
    [InlineData("1")]
    [InlineData("123")]
    public void The_pitcher_need_not_wait_for_the_runners(string bases)
    {
        const float placingAndRelease = 1.9f;
        using var stage = new MatchStage(1, PlayStyle.PlayAll);
        stage.Begin(new() { bases = bases, half = InningType.Bottom });
        float inState = 0,
            waited = 0;
        int pitches = 0,
            steps = 0;
        var last = GameStateType.None;
        // Stands in for the user and keeps the times. The order matters: the state is compared
        // with that of the step before, and only then is last updated. So inState restarts at 0 in
        // a new state, and a ThrowStart that lasts many steps counts as one pitch.
        stage.onStepEnds = () =>
        {
            inState = stage.state == last ? inState + Clock.fixedDelta : 0;
            waited += stage.state == GameStateType.ThrowWait ? Clock.fixedDelta : 0;
            pitches += stage.state == GameStateType.ThrowStart && last != GameStateType.ThrowStart ? 1 : 0;
            last = stage.state;
            // The state is changed after last was set, so the next step sees a new state and the
            // 1.9 seconds start from 0.
            if (last == GameStateType.PlayerCompare)
                stage.match.SetGameState(GameStateType.Ready2Hit, force: true);
            else if (last == GameStateType.Ready2Hit && inState > placingAndRelease)
                stage.match.gameInterface.OnPitch(new(0.6f, 0.9f), PitchType.Pitch01, PitchRelease.Perfect, 1, 1, false);
        };
        // The limit ends the run if the match hangs, and the count of pitches below then fails.
        stage.RunUntil(() => pitches == 2 || steps++ > 5000);
        Assert.Equal(2, pitches);
        // The sum over both pitches, not for each one.
        Assert.InRange(waited, 0, 0.2f);
    }

    /// <summary>With a runner on base it isn't sent round the infield after a strikeout.</summary>
    [Fact]
    public void The_pitcher_catches_what_the_catcher_throws_back()
    {
        using var stage = new MatchStage(1);
        stage.Begin(
            new()
            {
                strikes = 2,
                bases = "1",
                half = InningType.Bottom,
            }
        );
        bool isThrown = false;
        float farthest = 0,
            flight = 0;
        stage.onStepEnds = () =>
        {
            bool isInFlight = stage.match.ballMgr.ballType == BallType.DirectionThrowBall;
            flight += isInFlight ? Clock.fixedDelta : 0;
            // Stays true once the catcher has thrown. Until then Z is ignored, because the pitch
            // itself starts at the far end and would already count as having reached the pitcher.
            // Afterwards it is still followed, so a ball that flies past him would exceed 19.
            isThrown |= isInFlight;
            farthest = Math.Max(farthest, isThrown ? stage.match.ballMgr.GetBallPos().Z : 0);
        };
        stage.Play(new() { misses = true });
        stage.RunUntil(() => stage.state == GameStateType.ThrowStart);
        Assert.InRange(farthest, 16, 19);
        // Any later, and the next pitch would be due before he has it.
        Assert.InRange(flight, 1, 1.8f);
    }

    /// <summary>The user's own view has no catcher, but the batter's close-up does.</summary>
    [Fact]
    public void The_catcher_is_seen_with_the_ball_of_a_strikeout()
    {
        using var stage = new MatchStage(1, PlayStyle.PlayAll);
        stage.Begin(new() { strikes = 2 });
        var catcher = Tarq.Mechanism.Instance.DEFENSE_MANAGER.GetDPlayer(E_PLAYER_POSITION.ePP_C)!;
        bool isHeld = false;
        stage.onStepEnds = () =>
        {
            // Takes the user's part, moving on from the comparison and then reporting the batter
            // ready.
            if (stage.state == GameStateType.PlayerCompare)
                stage.match.SetGameState(GameStateType.Ready2Hit, force: true);
            else if (stage.state == GameStateType.Ready2Hit)
                stage.match.gameInterface.OnBatterReady();
            // Both must hold in the same step: the strikeout is decided and the ball is within a
            // centimetre of the glove. One such step is enough.
            isHeld |=
                stage.match.gameInfo.turnResult == TurnResult.StrikeOut
                && Vector3.Distance(stage.match.ballMgr.GetBallPos(), catcher.GlovePos) < 0.01f;
        };
        stage.Play(new() { misses = true });
        Assert.True(isHeld);
    }

    /// <summary>Dressed only when he comes in, he would hold up his first picture.</summary>
    [Fact]
    public void Who_may_relieve_the_pitcher_is_dressed_while_others_play()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { inning = 9, homeScore = 2 });
        var pitcher = stage.match.defenseTeam.pitcher!;
        // Before he has met three batters nobody may relieve him.
        pitcher.pitcherRec![PitcherRecord.Type.OpponentBat] = 3;
        stage.Play(new());
        stage.Play(new());
        var reliever = GameAct.GetPitcherChange(stage.match);
        Assert.NotNull(reliever);
        Assert.NotNull(reliever.playerObject?.playerParts);
        // Dressed but switched off, so he isn't seen before he comes in.
        Assert.False(reliever.actor!.model!.gameObject!.activeSelf);
        // The change was only asked for, not made, so his clothes can't come from entering the
        // game.
        Assert.Same(pitcher, stage.match.defenseTeam.pitcher);
    }

    /// <summary>
    /// Distance over the ground, without the runner's height, from the base he started from. It has
    /// no direction, and it is -1 if no runner started from that base, which fails every range used
    /// here.
    /// </summary>
    static float Lead(int startBase) =>
        Tarq.Mechanism.Instance.OFFENSE_MANAGER.GetRunner(startBase) is { } runner
            ? Vector3.Distance(runner.GetPosition with { Y = 0 }, Tarq.Mechanism.Utility.GetBasePos(runner.startBase))
            : -1;
}
