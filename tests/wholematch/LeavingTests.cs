/*
 * Leaves a match at a chosen state of one staged pitch and checks what the server's record holds
 * afterwards. Keep writes the situation into a new record, and Leave resumes from it, orders the
 * pitch, runs to the state and leaves. What is left in the record comes back as a short text, such
 * as "0-0 1 out 0 in 1" for one out, no runs and a man on first. The three theories cover plays
 * that are already called, plays that still run, and plays that end a half inning or the game.
 */
using Bench.Matches;
using Engine;
using Match;
using Net;
using Server;
using static Match.GameStateType;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Tests.WholeMatches;

/// <summary>Leaving the match takes back what still runs, but nothing that was called.</summary>
public class LeavingTests : KeptMatchTest
{
    /// <summary>
    /// The keys are the names that the theories use in their rows. Hits start from a batted ball,
    /// the others from what the pitch or a runner does.
    /// </summary>
    static readonly Dictionary<string, StagedPitch> pitches = new()
    {
        ["strike"] = new(),
        ["miss"] = new() { misses = true },
        ["wild"] = new()
        {
            misses = true,
            isInDirt = true,
            flags = [Flag.Always_Catcher_Block_Fail],
        },
        ["hit by pitch"] = new() { hitsBatter = true },
        ["steal"] = new() { steals = "1" },
        ["pick-off"] = new() { pickOff = BaseType.Base_1 },
        ["single"] = new() { hit = BattedBall.Liner(0, 60) },
        ["fly"] = new() { hit = BattedBall.Fly(0, 90) },
        ["foul"] = new() { hit = BattedBall.Fly(70, 60) },
        ["home run"] = new() { hit = BattedBall.Fly(0, 135) },
    };

    /// <summary>The server's record of a match with these men on base and these counts.</summary>
    void Keep(Situation situation, PlayStyle style)
    {
        // The stage is needed just to make the record, so it is closed at once, before the
        // situation is written.
        Start(1, style).Dispose();
        var kept = record.match;
        (kept.playInning, kept.playInningType) = (situation.inning, situation.half);
        (kept.outCount, kept.strikeCount, kept.ballCount) = (situation.outs, situation.strikes, situation.balls);
        int pitcher = MatchRecord.Pitcher(record.fielding)!.cardTID;
        // Each digit is a base and picks its own man: "1" gives batterIndex 8, "2" gives 7 and "3"
        // gives 6, so no man stands on two bases.
        foreach (char taken in situation.bases)
        {
            var runner = new xRunnerData(record.batting.players.Single(player => player.batterIndex == 9 - (taken - '0')).cardTID, pitcher);
            if (taken == '1')
                kept.runners.first = runner;
            else if (taken == '2')
                kept.runners.second = runner;
            else
                kept.runners.third = runner;
        }
    }

    /// <summary>Leaves a match in this state of the next pitch, and answers what is kept: the count, outs and runs, and the bases that are taken.</summary>
    string Leave(GameStateType leaving, string pitch, Situation situation, bool isCalled = true)
    {
        const PlayStyle style = PlayStyle.AI;
        Keep(situation, style);
        string left;
        using (var stage = Resume(style))
        {
            stage.frameTime = Clock.fixedDelta / 2;
            // The match may open on the comparison of the players instead of at the pitch, and
            // both are accepted here.
            Assert.True(stage.RunUntil(() => stage.state is Ready2Hit or PlayerCompare));
            stage.match.gameForce.Start();
            stage.Order(pitches[pitch]);
            // The comparison has to be skipped and the batter reported ready, or the pitch would
            // not come.
            if (stage.state == PlayerCompare)
            {
                stage.match.gameJumper.OnSkip();
                stage.RunUntil(() => stage.state == Ready2Hit);
                stage.match.gameInterface.OnBatterReady();
            }
            Assert.True(stage.RunUntil(() => stage.state == leaving), $"{leaving} never came");
            stage.match.gameInterface.OnPause(true);
            AppScene.scene!.OnLeave();
            // Read after leaving but before the stage is disposed, to be held against the resumed
            // match.
            left = State(stage.match);
        }
        var kept = record.match;
        // A play that was not called is checked by the record alone, and a match that is over
        // cannot go on.
        if (isCalled && !record.isOver)
        {
            using var resumed = Resume(style);
            Assert.Equal(left, State(resumed.match));
        }
        // A card number of 0 means an empty base, so men on first and third give "13".
        string taken = string.Concat(
            new[] { kept.runners.first, kept.runners.second, kept.runners.third }.Select(
                (runner, i) => runner.cardTID > 0 ? $"{i + 1}" : ""
            )
        );
        // The half is the one the play began in, so the runs are those of the side that batted,
        // even if the sides have changed since. The cast relies on the two enums having matching
        // values. Trim drops the space that is left when the bases are empty.
        return $"{kept.ballCount}-{kept.strikeCount} {kept.outCount} out {record.Score((FieldType)situation.half)} in {taken}".Trim();
    }

    /// <summary>
    /// The same play is left at several later states and must give the same answer. With two
    /// strikes a miss is the third: one out, a fresh count, and the man stays on first.
    /// </summary>
    [Theory]
    [InlineData(ThrowEnd, "strike", "", 1, "0-2 0 out 0 in")]
    [InlineData(TurnEnd, "strike", "", 1, "0-2 0 out 0 in")]
    [InlineData(ThrowEnd, "miss", "1", 2, "0-0 1 out 0 in 1")]
    [InlineData(RunBattedIn, "single", "3", 0, "0-0 0 out 1 in 1")]
    [InlineData(Score, "single", "3", 0, "0-0 0 out 1 in 1")]
    [InlineData(HomeRun, "home run", "1", 0, "0-0 0 out 2 in")]
    [InlineData(Score, "home run", "1", 0, "0-0 0 out 2 in")]
    [InlineData(HomeRunDugout, "home run", "1", 0, "0-0 0 out 2 in")]
    [InlineData(TurnEnd, "home run", "1", 0, "0-0 0 out 2 in")]
    [InlineData(BatterAdmission, "home run", "1", 0, "0-0 0 out 2 in")]
    public void What_has_been_called_stands_when_the_match_goes_on(
        GameStateType leaving,
        string pitch,
        string bases,
        int strikes,
        string expected
    ) => Assert.Equal(expected, Leave(leaving, pitch, new() { bases = bases, strikes = strikes }));

    /// <summary>
    /// What is expected is the situation before the pitch: the runners are back on their bases, and
    /// neither the foul nor the home run in flight has counted.
    /// </summary>
    [Theory]
    [InlineData(Ready2Hit, "strike", "", "0-0 0 out 0 in")]
    [InlineData(ThrowStart, "strike", "", "0-0 0 out 0 in")]
    [InlineData(Throw, "hit by pitch", "1", "0-0 0 out 0 in 1")]
    [InlineData(ThrowWildPitch, "wild", "2", "0-0 0 out 0 in 2")]
    [InlineData(Hold, "pick-off", "1", "0-0 0 out 0 in 1")]
    [InlineData(Control, "steal", "1", "0-0 0 out 0 in 1")]
    [InlineData(Hit, "foul", "", "0-0 0 out 0 in")]
    [InlineData(Hit, "home run", "1", "0-0 0 out 0 in 1")]
    [InlineData(Control, "fly", "3", "0-0 0 out 0 in 3")]
    public void A_play_that_still_runs_does_not_count(GameStateType leaving, string pitch, string bases, string expected) =>
        Assert.Equal(expected, Leave(leaving, pitch, new() { bases = bases }, isCalled: false));

    /// <summary>
    /// Each row begins with two outs. The fly makes the third, which the record still shows at
    /// ChangeInning, while from ChangeInningEnd on it has moved to the next half with 0 outs. The
    /// home run breaks a 0:0 tie in the bottom of the ninth and ends the game with the outs still
    /// at 2.
    /// </summary>
    [Theory]
    [InlineData(8, InningType.Top, ChangeInning, "fly", "0-0 3 out 0 in")]
    [InlineData(8, InningType.Top, ChangeInningEnd, "fly", "0-0 0 out 0 in")]
    [InlineData(8, InningType.Top, ChangeModule, "fly", "0-0 0 out 0 in")]
    [InlineData(9, InningType.Bottom, GoodBye_HomeRun, "home run", "0-0 2 out 1 in")]
    [InlineData(9, InningType.Bottom, GameEnd, "home run", "0-0 2 out 1 in")]
    public void The_last_play_of_a_half_inning_or_of_the_game_counts(
        int inning,
        InningType half,
        GameStateType leaving,
        string pitch,
        string expected
    )
    {
        Assert.Equal(
            expected,
            Leave(
                leaving,
                pitch,
                new()
                {
                    inning = inning,
                    half = half,
                    outs = 2,
                }
            )
        );
        Assert.Equal(inning == 9, record.isOver);
        // The winning pitcher is entered when the game ends, and must not be there after the
        // eighth-inning rows.
        Assert.Equal(inning == 9, record.match.winPitcherID > 0);
    }
}
