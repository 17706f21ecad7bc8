/*
 * Stages plays that turn on a throw and checks how they end. The table `plays` maps a row's name
 * to a starting situation, a staged pitch and the expected outs, runs, occupied bases and result.
 * The theory receives the name alone, looks the row up and hands it to the inherited `Check`. Many
 * rows add a predicate, `also`, since the right score can come about through the wrong fielders.
 * The last test drives a `MatchStage` by itself and measures how far the pitcher moves from one
 * step to the next.
 */
using System.Numerics;
using Bench.Matches;
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using static Match.GameSituationType;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Tests.Plays;

/// <summary>Plays that are decided by a throw: grounders, double plays, bunts, steals, pick-offs and relays.</summary>
public class ThrowPlayTests : StagedPlayTest
{
    /// <summary>
    /// A negative direction goes to the side of third base and a positive one to the side of first:
    /// -35 finds the third baseman, -13 the shortstop, 15 the second baseman. The flags are one
    /// array, so a row that needs another flag replaces the whole of it, as "throwing error" does.
    /// </summary>
    static StagedPitch Grounder(float direction, float speed = 30) =>
        new() { hit = BattedBall.Grounder(direction, speed), flags = [Flag.Always_Line_Drive_Catch] };

    /// <summary>
    /// Double plays need a batter this slow, because the throw to first is their second one and
    /// must still beat him.
    /// </summary>
    static Situation SlowBatter(string bases, int outs = 0) =>
        new()
        {
            bases = bases,
            outs = outs,
            batterSpeed = 40,
        };

    static readonly Situation lastTied = new()
    {
        bases = "123",
        inning = 9,
        half = InningType.Bottom,
        batterSpeed = 95,
    };

    /// <summary>
    /// Compares the first holders of the ball, in order, and ignores later ones. By(ePP_3B, ePP_1B)
    /// accepts third, first, pitcher, but refuses a play that third base alone handled, because
    /// `Take` then yields too short a sequence.
    /// </summary>
    static Func<PlayOutcome, bool> By(params E_PLAYER_POSITION[] hands) => play => play.holders.Take(hands.Length).SequenceEqual(hands);

    /// <summary>
    /// The numbers in a row are outs made in the play and runs scored, followed by the bases
    /// occupied afterwards: a sacrifice bunt with a man on first reads 1, 0, "2", SAC. Keys must
    /// differ, because a repeated key in this kind of initializer silently replaces the earlier
    /// row.
    /// </summary>
    static readonly Dictionary<string, StagedPlay> plays = new()
    {
        ["grounder to third"] = new(new(), Grounder(-35), 1, 0, "", GO) { also = By(ePP_3B, ePP_1B) },
        ["grounder to third with two out"] = new(new() { outs = 2 }, Grounder(-35), 1, 0, "", GO) { also = By(ePP_3B, ePP_1B) },
        ["grounder to third with two out and a man on first"] = new(new() { bases = "1", outs = 2 }, Grounder(-35), 1, 0, "", GO)
        {
            also = By(ePP_3B, ePP_1B),
        },
        ["grounder to short"] = new(new(), Grounder(-13), 1, 0, "", GO) { also = By(ePP_SS, ePP_1B) },
        ["grounder to second"] = new(new(), Grounder(15), 1, 0, "", GO) { also = By(ePP_2B, ePP_1B) },
        // With the bases empty the first baseman would leave these to the second baseman.
        ["grounder to first"] = new(new() { bases = "2" }, Grounder(36, 24), 1, 0, "3", GO) { also = By(ePP_1B) },
        ["grounder wide of first"] = new(SlowBatter("2"), Grounder(31, 15), 1, 0, "3", GO) { also = By(ePP_1B, ePP_P) },
        ["the pitcher is at first when the first baseman has dived"] = new(
            new() { batterSpeed = 85 },
            new() { hit = BattedBall.Grounder(28, 40), flags = [Flag.Always_Dynamic_Catch] },
            1,
            0,
            "",
            GO
        )
        {
            // The first baseman fields the ball away from his base, so the second holder has to be
            // the pitcher who covers it.
            also = By(ePP_1B, ePP_P),
        },
        ["comebacker"] = new(new(), Grounder(0, 18), 1, 0, "", GO) { also = By(ePP_P, ePP_1B) },
        ["dribbler before the plate"] = new(new(), Grounder(-8, 4), 1, 0, "", GO) { also = By(ePP_C, ePP_1B) },
        ["bunt that dies before the plate"] = new(new() { bases = "1" }, new() { hit = BattedBall.Bunt(-8, 4) }, 1, 0, "2", SAC)
        {
            also = By(ePP_C, ePP_1B),
        },
        ["double play from short"] = new(SlowBatter("1"), Grounder(-12, 38), 2, 0, "", GDP) { also = By(ePP_SS, ePP_2B, ePP_1B) },
        ["double play from second"] = new(SlowBatter("1"), Grounder(12, 38), 2, 0, "", GDP) { also = By(ePP_2B, ePP_SS, ePP_1B) },
        ["the man in front is forced out with two men on"] = new(new() { bases = "12" }, Grounder(-14, 25), 1, 0, "12", FC)
        {
            // The force is at third: the man from second is out, the man from first reaches second
            // and the batter first, which leaves "12".
            also = By(ePP_SS, ePP_3B),
        },
        ["the man on third runs and is put out at the plate"] = new(new() { bases = "13", outs = 1 }, Grounder(-30, 28), 1, 0, "12", FC)
        {
            // The out at the plate removes the man from third, while the man from first and the
            // batter each gain a base. That gives "12" with no run.
            also = By(ePP_3B, ePP_C),
        },
        ["double play ends the inning"] = new(SlowBatter("123", 1), Grounder(-12, 38), 2, 0, "", GDP),
        ["the infield plays home when the run would end the game"] = new(lastTied, Grounder(-13, 36), 1, 0, "123", FC)
        {
            also = By(ePP_SS, ePP_C),
        },
        // At second and third the ball would only just be too late.
        ["the pitcher takes the sure out on a slow roller with two men on"] = new(
            new() { bases = "12", outs = 1 },
            new()
            {
                hit = new(16, -20) { speed = 18 },
                flags = [Flag.Always_Tough_Catch],
            },
            1,
            0,
            "23",
            GO
        )
        {
            also = By(ePP_P, ePP_1B),
        },
        ["force with the bases full"] = new(new() { bases = "123", outs = 2 }, Grounder(15), 1, 0, "", GO),
        ["sacrifice bunt"] = new(new() { bases = "1" }, new() { hit = BattedBall.Bunt(-28) }, 1, 0, "2", SAC),
        ["foul bunt on two strikes"] = new(new() { bases = "1", strikes = 2 }, new() { hit = BattedBall.Bunt(-70) }, 1, 0, "1", SO),
        ["steal by the fastest"] = new(new() { bases = "1", runnerSpeed = 120 }, new() { steals = "1" }, 0, 0, "2", SB),
        ["steal by the slowest"] = new(new() { bases = "1", runnerSpeed = 30 }, new() { steals = "1" }, 1, 0, "", CS),
        ["pick-off at first"] = new(new() { bases = "1" }, new() { pickOff = BaseType.Base_1 }, 0, 0, "1", null)
        {
            // Outs, runs and bases are the same as if nobody had thrown, so the holder is what
            // proves that the pick-off took place.
            also = play => play.holders.Contains(ePP_1B),
        },
        ["pick-off at second"] = new(new() { bases = "2" }, new() { pickOff = BaseType.Base_2 }, 0, 0, "2", null)
        {
            also = play => play.holders.Contains(ePP_2B),
        },
        ["pick-off at second with a man on first"] = new(new() { bases = "12" }, new() { pickOff = BaseType.Base_2 }, 0, 0, "12", null)
        {
            // With both bases occupied the throw could go to the wrong one, hence the check that
            // the first baseman did not get the ball.
            also = play => play.holders.Contains(ePP_2B) && !play.holders.Contains(ePP_1B),
        },
        ["throwing error"] = new(new(), Grounder(-15, 37) with { flags = [Flag.Always_ThrowError] }, 0, 0, null, E)
        {
            // The row gives null for the bases, as it doesn't fix where the batter stops; he must
            // merely be on some base.
            also = play => play.bases != "",
        },
        ["relay from the gap"] = new(new(), new() { hit = BattedBall.Liner(-14, 92) }, 0, 0, "2", HIT_2B)
        {
            // Any fielder may pick the ball up, but the second holder must be the shortstop as the
            // relay man.
            also = play => play.holders is [_, ePP_SS, ..],
        },
    };

    /// <summary>
    /// Passes names and not rows, so a failing case is reported under its readable name.
    /// </summary>
    public static TheoryData<string> names => [.. plays.Keys];

    [Theory, MemberData(nameof(names))]
    public void A_play_ends_as_its_row_says(string name) => Check(name, plays[name]);

    [Fact]
    public void A_pitcher_who_is_walking_back_to_the_rubber_runs_to_a_base_from_where_he_is()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = "12" });
        var defense = Tarq.Mechanism.Instance.DEFENSE_MANAGER;
        // Stays null until the pitcher has been sent to the base, and so also tells the two phases
        // of the measuring callback apart.
        Vector3? last = null;
        float longestStep = stage.LargestDuring(
            () => stage.Play(new() { hit = BattedBall.Bunt(20, 6), flags = [Flag.Always_Juggle] }),
            () =>
            {
                var pitcher = defense.GetDPlayer(ePP_P)!;
                var place = pitcher.FootStepPos;
                // Second phase: the distance since the previous step. `last` is renewed even in
                // states that don't count, so a distance covers one step and no more.
                if (last is { } before)
                {
                    last = place;
                    return stage.state == GameStateType.Control ? Vector3.Distance(before, place) : null;
                }
                // Waits until a tenth of the walk back has been played, so that he has left the
                // spot where that motion began.
                bool isOnHisWay =
                    pitcher.animator!.CurrentPath().EndsWith("P_return") && pitcher.animator.CurrentState().normalizedTime > 0.1f;
                if (isOnHisWay)
                {
                    // Setting `last` here means that the order below is given once; later calls
                    // take the branch above.
                    last = place;
                    var cover = FIELD_FORMATION_BEHAVIOUR.Cover_To_Base_Full_Speed;
                    defense.FIELD_FORMATION_MANAGER.AddFormationBehaviour(pitcher, cover, default, defense.CurTime);
                }
                return null;
            }
        );
        // A leap to another starting place would exceed the upper bound. The lower bound fails a
        // run in which he hardly moves.
        Assert.InRange(longestStep, 0.1f, 0.3f);
    }
}
