/*
 * Stages pitches that are missed, taken or fouled, pick-offs, and plays that end a game or just
 * fail to. A table holds a situation, a pitch and the expected outs, runs, bases and call, and a
 * theory runs each row through Check; a further condition in a row covers what those values cannot
 * tell. One test reuses a row with a hook of its own. The last two drive a MatchStage directly, to
 * follow the states of the game and to read the pitcher's record.
 */
using Bench.Matches;
using Match;
using static Match.GameSituationType;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Tests.Plays;

/// <summary>Pitches that are not put in play, fouls, and the ends of a game.</summary>
public class PitchPlayTests : StagedPlayTest
{
    /// <summary>
    /// The bottom of the ninth, with the score level unless a row says otherwise. Rows vary it
    /// using with, which makes a copy and leaves this one unchanged.
    /// </summary>
    static readonly Situation lastChance = new() { inning = 9, half = InningType.Bottom };

    static readonly Dictionary<string, StagedPlay> plays = new()
    {
        ["called strike"] = new(new(), new(), 0, 0, "", null) { also = play => play.hitResult == HitResult.Strike },
        ["ball"] = new(new() { bases = "2" }, new() { isOutsideZone = true }, 0, 0, "2", null)
        {
            // The outs, runs and bases would be the same after a strike, so the result of the
            // pitch is compared too.
            also = play => play.hitResult == HitResult.Ball,
        },
        ["strikeout"] = new(new() { strikes = 2 }, new() { misses = true }, 1, 0, "", SO),
        ["foul on two strikes"] = new(new() { strikes = 2, bases = "1" }, new() { hit = BattedBall.Grounder(-65) }, 0, 0, "1", null),
        ["hit batter"] = new(new() { bases = "13" }, new() { hitsBatter = true }, 0, 0, "123", HBP),
        ["third strike gets away"] = new(
            new() { strikes = 2, outs = 2 },
            new()
            {
                misses = true,
                isInDirt = true,
                flags = [Flag.Disable_WildPitch],
            },
            1,
            0,
            "",
            SO
        )
        {
            // The strikeout alone does not put him out: the first baseman must have had the ball,
            // so the one out is made by a throw.
            also = play => play.hitResult == HitResult.NotOut && play.holders.Contains(E_PLAYER_POSITION.ePP_1B),
        },
        ["third strike blocked with a runner on third"] = new(
            new() { strikes = 2, bases = "3" },
            new()
            {
                misses = true,
                isInDirt = true,
                flags = [Flag.Disable_WildPitch],
            },
            1,
            0,
            "3",
            SO
        ),
        ["third strike gets away with first taken"] = new(
            new()
            {
                strikes = 2,
                outs = 1,
                bases = "1",
            },
            new()
            {
                misses = true,
                isInDirt = true,
                flags = [Flag.Always_Catcher_Block_Fail],
            },
            1,
            0,
            null,
            SO
        ),
        ["third strike in the dirt with first taken"] = new(
            new() { strikes = 2, bases = "1" },
            new()
            {
                misses = true,
                isInDirt = true,
                flags = [Flag.Disable_WildPitch],
            },
            1,
            0,
            "1",
            SO
        ),
        ["third strike in the dirt with second stealing"] = new(
            new()
            {
                strikes = 2,
                outs = 1,
                bases = "2",
                runnerSpeed = 30,
            },
            new()
            {
                misses = true,
                isInDirt = true,
                steals = "2",
                flags = [Flag.Disable_WildPitch],
            },
            2,
            0,
            "",
            SO
        ),
        ["walk-off single"] = new(lastChance with { bases = "23", outs = 1 }, new() { hit = BattedBall.Liner(-20, 58) }, 0, 1, "", HIT)
        {
            // The run from third wins, so just one is expected although second was taken too, and
            // the bases are empty at the end.
            also = play => play.isGameOver,
        },
        ["walk-off groundout"] = new(
            lastChance with
            {
                bases = "3",
            },
            new() { hit = BattedBall.Grounder(12, 38), steals = "3" },
            1,
            1,
            "",
            GO
        )
        {
            // With nobody out before, the out at first does not cancel the run, and both are
            // expected.
            also = play => play.isGameOver,
        },
        ["walk-off ground-rule double"] = new(lastChance with { bases = "23" }, new() { hit = BattedBall.Liner(15, 100) }, 0, 1, null, HIT)
        {
            // Though the ball would be worth two bases, the call is HIT and only one run counts:
            // the man on third needs a single base to win the game.
            also = play => play.isGameOver,
        },
        ["pick-off throw gets away"] = new(
            new() { bases = "13" },
            new() { pickOff = BaseType.Base_1, flags = [Flag.Always_ThrowError] },
            0,
            1,
            "1",
            E
        ),
        ["tying walk"] = new(lastChance with { bases = "123", balls = 3, awayScore = 1 }, new() { isOutsideZone = true }, 0, 1, "123", BB)
        {
            // The away team leads by one, and the walk with the bases full forces in a single run.
            // That makes it 1 to 1, so the game has to go on with the bases still full.
            also = play => !play.isGameOver,
        },
        ["walk-off home run"] = new(lastChance, new() { hit = BattedBall.Fly(-25, 125) }, 0, 1, "", HR) { also = play => play.isGameOver },
    };

    public static TheoryData<string> names => [.. plays.Keys];

    [Theory, MemberData(nameof(names))]
    public void A_play_ends_as_its_row_says(string name) => Check(name, plays[name]);

    /// <summary>With the keys it is easily done. On two strikes a foul bunt would be an out.</summary>
    [Fact]
    public void Who_swings_with_the_bunt_button_held_does_not_bunt() =>
        Check(
            "foul with the bunt button held",
            plays["foul on two strikes"],
            static stage =>
                stage.onStepEnds = () =>
                {
                    // Pressed again at each step of this state, which amounts to holding it. The
                    // row's own expectations stay in force.
                    if (stage.state == GameStateType.ThrowStart)
                        stage.match.gameInterface.OnPressBunt(BuntType.Left);
                }
        );

    /// <summary>
    /// Nobody may run in the first row. In the second there is a runner on second, and in the third
    /// the batter himself may go for first, as it is strike three.
    /// </summary>
    [Theory]
    [InlineData(0, "", false)]
    [InlineData(0, "2", true)]
    [InlineData(2, "", true)]
    public void A_pitch_in_the_dirt_opens_the_field_only_when_somebody_may_run(int strikes, string bases, bool isPlay)
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { strikes = strikes, bases = bases });
        // Sets, because both the state and the call are passing values that may have changed again
        // by the end of the play.
        var states = new HashSet<GameStateType>();
        var calls = new HashSet<TurnResult>();
        stage.onStepEnds = () =>
        {
            states.Add(stage.state);
            calls.Add(stage.match.gameInfo.turnResult);
        };
        stage.Play(
            new()
            {
                misses = true,
                isInDirt = true,
                flags = [Flag.Always_Catcher_Block_Fail],
            }
        );
        // Works both ways: without a possible runner, the field must not open at all.
        Assert.Equal(isPlay, states.Contains(GameStateType.Control));
        Assert.Contains(strikes == 2 ? TurnResult.StrikeOut : TurnResult.Strike, calls);
    }

    [Fact]
    public void A_batter_who_reaches_on_a_dropped_third_strike_is_a_strikeout_but_no_out()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { strikes = 2 });
        // Two faults are needed: the ball gets past the catcher, and then the throw goes wrong, so
        // that the batter is on base.
        var outcome = stage.Play(
            new()
            {
                misses = true,
                isInDirt = true,
                flags = [Flag.Always_Catcher_Block_Fail, Flag.Always_ThrowError],
            }
        )!;
        var record = stage.match.defenseTeam.pitcher!.pitcherRec!;
        Assert.Equal((0, 1), (outcome.outs, outcome.bases.Length));
        // The pitcher's strikeouts and outs are counted apart: this play adds one to the first and
        // nothing to the second.
        Assert.Equal((1, 0), (record[PitcherRecord.Type.PStrikeOut], record[PitcherRecord.Type.Outs]));
    }
}
