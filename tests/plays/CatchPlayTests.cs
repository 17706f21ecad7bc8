/*
 * Stages single plays and checks who gets to the ball and how his body meets it. Many cases are
 * rows of a table: three builders fill in the outcome for common kinds of ball, and one theory
 * looks up each row by its name and hands it to Check. The other tests drive a MatchStage
 * themselves: they begin a situation, hang a hook on the end of each step, play one ball and judge
 * what the hook left in captured locals. The hook must be set before Play, since it samples the
 * play while it runs.
 */
using System.Numerics;
using Bench.Matches;
using static Bench.Matches.BattedBall;
using static E_PLAYER_POSITION;
using static Match.GameSituationType;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Tests.Plays;

/// <summary>Plays that are decided by who gets to the ball: flies, pop-ups, liners, hits, caroms and fumbles.</summary>
public class CatchPlayTests : StagedPlayTest
{
    /// <summary>
    /// Expects one out, no run, empty bases and the call AO. Only the first holder is compared with
    /// the allowed fielders, so a later throw to somebody else does not matter.
    /// </summary>
    static StagedPlay Caught(BattedBall ball, E_PLAYER_POSITION[] by, params Flag[] flags) =>
        new(new(), new() { hit = ball, flags = flags }, 1, 0, "", AO) { also = play => by.Contains(play.holders.FirstOrDefault()) };

    /// <summary>
    /// As for a catch, the first holder decides, but here nobody is out and the batter stands on
    /// first.
    /// </summary>
    static StagedPlay Single(BattedBall ball, E_PLAYER_POSITION by, params Flag[] flags) =>
        new(new(), new() { hit = ball, flags = flags }, 0, 0, "1", HIT) { also = play => play.holders.FirstOrDefault() == by };

    /// <summary>A double, or a triple for a batter who dares.</summary>
    static StagedPlay ExtraBases(BattedBall ball, params Flag[] flags) =>
        new(new(), new() { hit = ball, flags = flags }, 0, 0, "2", HIT_2B);

    /// <summary>
    /// After the situation and the pitch, a row gives the outs, the runs, the bases taken at the
    /// end and the call: 0, 0, "1", E means nobody out, no run, the batter on first, an error.
    /// Negative directions go to left field and positive ones to right. The keys must differ,
    /// because a second row under the same key would silently replace the first.
    /// </summary>
    static readonly Dictionary<string, StagedPlay> plays = new()
    {
        ["pop-up to short"] = Caught(PopUp(-14, 38), [ePP_SS]),
        ["pop-up over the mound"] = Caught(PopUp(5, 20), [ePP_P, ePP_C, ePP_1B, ePP_2B, ePP_3B, ePP_SS]),
        ["fly to left"] = Caught(Fly(-30, 82), [ePP_LF]),
        ["fly to centre"] = Caught(Fly(4, 105), [ePP_CF]),
        ["fly to right"] = Caught(Fly(22, 90), [ePP_RF]),
        ["high fly before centre"] = Caught(Fly(0, 77), [ePP_CF], Flag.Always_OutFielder_Success_DivingCatch),
        ["foul pop beside first"] = Caught(PopUp(55, 26), [ePP_1B]),
        ["foul pop behind the plate"] = Caught(new(140, 80) { distance = 8 }, [ePP_C]),
        ["liner at the shortstop"] = Caught(new(-13, 8) { distance = 55 }, [ePP_SS], Flag.Always_Line_Drive_Catch),
        // So fast that it is caught one step after the wide view has begun.
        ["hard liner beside first"] = Caught(new(36, 3) { speed = 50.5f }, [ePP_1B], Flag.Always_Line_Drive_Catch),
        ["running catch in the gap"] = Caught(
            new(13, 30) { distance = 96 },
            [ePP_CF, ePP_RF],
            Flag.Always_Dynamic_Catch,
            Flag.Always_OutFielder_Success_DivingCatch
        ),
        ["liner before left"] = Single(Liner(-27, 66), ePP_LF),
        ["liner before right"] = Single(Liner(27, 66), ePP_RF),
        ["grounder up the middle"] = Single(Grounder(2, 45), ePP_CF, Flag.Disable_Line_Drive_Catch, Flag.Always_Safe_Catch),
        ["liner into the left gap"] = ExtraBases(Liner(-14, 100)),
        ["liner into the right gap"] = ExtraBases(Liner(14, 100)),
        // The carom comes back so fast that an average runner is sometimes thrown out.
        ["liner off the wall"] = ExtraBases(new(-17, 13) { speed = 53 }, Flag.Always_Safe_Catch) with
        {
            situation = new() { batterSpeed = 100 },
        },
        ["fumble at short"] = new(
            new(),
            new() { hit = Grounder(-12, 24), flags = [Flag.Always_Fumble, Flag.Always_Safe_Catch, Flag.Disable_Line_Drive_Catch] },
            0,
            0,
            "1",
            E
        ),
        ["juggle at short"] = new(new(), new() { hit = Grounder(-15, 28), flags = [Flag.Always_Juggle] }, 0, 0, "1", E),
        // A dive is no ordinary effort, so this is no error.
        ["missed dive in centre, the ball rolls to the wall"] = new(
            new(),
            new()
            {
                hit = new(0, 24) { distance = 76 },
                flags = [Flag.Always_Dynamic_Catch, Flag.Always_OutFielder_Miss_DivingCatch],
            },
            0,
            0,
            "3",
            HIT_3B
        ),
    };

    /// <summary>
    /// Built from the keys, so a new row becomes a test case by itself. MemberData needs it public
    /// and static.
    /// </summary>
    public static TheoryData<string> names => [.. plays.Keys];

    [Theory, MemberData(nameof(names))]
    public void A_play_ends_as_its_row_says(string name) => Check(name, plays[name]);

    /// <summary>
    /// The first argument chooses the ball, the rest are the accepted values of GoDugOutType: 6
    /// after the dive, any of 0, 1, 2 and 4 after the plain fly.
    /// </summary>
    [Theory]
    [InlineData(true, 6)]
    [InlineData(false, 0, 1, 2, 4)]
    public void A_great_catch_for_the_last_out_is_celebrated_on_the_way_to_the_dugout(bool isDive, params int[] waysToLeave)
    {
        using var stage = new MatchStage(1);
        // With two out, the catch itself brings the count to the 3 that the hook waits for.
        stage.Begin(new() { outs = 2 });
        // Neither row accepts -1, so the test fails if no step was sampled.
        int left = -1;
        stage.onStepEnds = () =>
        {
            // The largest value is kept, so a parameter that falls back to a lower value later
            // does not wipe out what was seen.
            if (Tarq.Mechanism.Instance.DEFENSE_MANAGER.HIT_CATCH_MANAGER.CatchPlayer is { } catcher && stage.match.gameInfo.outCount == 3)
                left = Math.Max(left, catcher.GetParameter("GoDugOutType"));
        };
        Flag[] dives = [Flag.Always_Dynamic_Catch, Flag.Always_OutFielder_Success_DivingCatch];
        stage.Play(
            isDive
                ? new()
                {
                    hit = new(5, 20) { distance = 78.5f },
                    flags = dives,
                }
                : new() { hit = Fly(4, 105) }
        );
        Assert.Contains(left, waysToLeave);
    }

    [Fact]
    public void A_third_baseman_who_held_a_runner_turns_to_the_plate_for_a_ball_beside_him()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = "3" });
        // The opposite of facing the plate. It stays if the third baseman is never the one about
        // to catch, and the range below then rejects it.
        float towardsPlate = -1;
        stage.onStepEnds = () =>
        {
            var defense = Tarq.Mechanism.Instance.DEFENSE_MANAGER;
            // Overwritten at each step while the catch is pending, so what remains is how he stood
            // at the last such step. The plate is at the origin, hence the negated position points
            // from him to it.
            if (defense is { isAfterRewind: true, IsHitCatchPending: true, HIT_CATCH_MANAGER.CatchPlayer: { DefenseRole: ePP_3B } fielder })
                towardsPlate = Vector3.Dot(fielder.forwadVector(), Vector3.Normalize(-fielder.FootStepPos));
        };
        stage.Play(
            new()
            {
                hit = new(-41.8f, -9) { speed = 33 },
                flags = [Flag.Always_Line_Drive_Catch],
            }
        );
        // The dot product of two unit vectors is the cosine of the angle between them: 0.7 allows
        // about 45 degrees to either side, and 1.01 leaves room for rounding.
        Assert.InRange(towardsPlate, 0.7f, 1.01f);
    }

    [Fact]
    public void An_outfielder_at_full_stretch_has_his_glove_at_the_ball()
    {
        // Gathers the motions over all seeds, because one play shows at most one of the two kinds
        // that are demanded at the end.
        var caughtIn = new HashSet<string>();
        for (int seed = 1; seed <= 8; seed++)
        {
            // Declared inside the loop, so that each stage is disposed of before the next seed
            // makes its own; the hooks reach the game through one static instance.
            using var stage = new MatchStage(seed);
            stage.Begin(new());
            var holder = ePP_NONE;
            stage.onStepEnds = () =>
            {
                var defense = Tarq.Mechanism.Instance.DEFENSE_MANAGER;
                // True only at the step where the ball passes from nobody to an outfielder. The
                // holder is updated right after this and before any return, or the same catch
                // would count again at the next step.
                bool isCatch = defense.isAfterRewind && holder == ePP_NONE && defense.BallHavePlayer is >= ePP_LF and <= ePP_RF;
                holder = defense.BallHavePlayer;
                if (!isCatch || defense.HIT_CATCH_MANAGER.Info is not { MotionInfo.IsDivingCatch: true, Player: { } catcher } plan)
                    return;
                caughtIn.Add(plan.MotionInfo.MotionName);
                // The unit vector along his run, from where he started to where the catch is
                // planned.
                var way = Vector3.Normalize(plan.Position - plan.StartPos);
                // Only the part of the gap that lies along his run is measured. A glove 0.2 short
                // of the planned point passes and one 0.3 short fails, while an offset square to
                // the run counts as 0.
                Assert.InRange(Vector3.Dot(plan.Position - catcher.GlovePos, way), -0.25f, 0.25f);
            };
            stage.Play(
                new()
                {
                    hit = new(seed % 2 == 0 ? 11 : -11, 24) { distance = 82 },
                    flags = [Flag.Always_Dynamic_Catch, Flag.Always_OutFielder_Success_DivingCatch],
                }
            );
        }
        // These two also prove that the check in the hook has run, for a name is added just before
        // it.
        Assert.Contains(caughtIn, static motion => motion.StartsWith("slide"));
        Assert.Contains(caughtIn, static motion => motion.StartsWith("dive"));
    }

    /// <summary>The slower one comes long after he has made ready to dive.</summary>
    [Theory]
    [InlineData(36, 7)]
    [InlineData(30, 12)]
    public void A_high_liner_meets_the_glove_of_the_infielder_who_dives_for_it(float speed, float rise)
    {
        using var stage = new MatchStage(1);
        stage.Begin(new());
        var holder = ePP_NONE;
        // Outside the range accepted below, so a play without a diving catch by the shortstop
        // fails.
        float tooLow = 1;
        stage.onStepEnds = () =>
        {
            var defense = Tarq.Mechanism.Instance.DEFENSE_MANAGER;
            bool isCatch = defense.isAfterRewind && holder == ePP_NONE && defense.BallHavePlayer == ePP_SS;
            holder = defense.BallHavePlayer;
            if (!isCatch || defense.HIT_CATCH_MANAGER.Info is not { MotionInfo.IsDivingCatch: true, Player: { } catcher } plan)
                return;
            // The planned height is in hundredths of the unit of the glove's position: 100 here
            // corresponds to a Y of 1 there. The bounds make sure that the liner really is a high
            // one.
            Assert.InRange(plan.Height, 100, 150);
            tooLow = plan.Height / 100 - catcher.GlovePos.Y;
        };
        stage.Play(
            new()
            {
                hit = new(-7.8f, rise) { speed = speed },
                flags = [Flag.Always_Line_Drive_Catch],
            }
        );
        Assert.InRange(tooLow, -0.25f, 0.25f);
    }

    /// <summary>Above the mound it is still too high for him.</summary>
    [Fact]
    public void A_pop_up_behind_the_mound_is_caught_when_it_is_down_at_the_pitchers_glove()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new());
        float? gap = null;
        stage.onStepEnds = () =>
        {
            var defense = Tarq.Mechanism.Instance.DEFENSE_MANAGER;
            // The test for null keeps the first step at which the pitcher has the ball; later
            // ones, when he has moved on with it, would give a meaningless distance. Only the Y of
            // the planned position is replaced, by the planned height.
            if (
                gap == null
                && defense is { isAfterRewind: true, BallHavePlayer: ePP_P, HIT_CATCH_MANAGER.Info: { Player: { } catcher } plan }
            )
                gap = Vector3.Distance(plan.Position with { Y = plan.Height / 100 }, catcher.GlovePos);
        };
        stage.Play(new() { hit = new(0, 51) { distance = 19 } });
        // Still null if the pitcher never had the ball, so this also proves who caught it.
        Assert.NotNull(gap);
        Assert.InRange(gap.Value, 0, 0.5f);
    }
}
