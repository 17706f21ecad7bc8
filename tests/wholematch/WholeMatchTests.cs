/*
 * Plays computer matches in full or in part and checks them through the stage's watcher, whose
 * faults must stay empty, and through the final score. KeptStage adds a kept record to the match,
 * while the frame rate test uses a plain MatchStage and compares logs.
 */
using Bench.Matches;
using Match;

namespace Tests.WholeMatches;

/// <summary>The computer plays both sides under the watcher, and a server keeps the record.</summary>
public class WholeMatchTests : EngineTest
{
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void Nine_innings_run_to_their_end_by_the_rules(bool isLeague, int seed)
    {
        using var stage = new KeptStage(seed, isLeague);
        bool hasEnded = stage.PlayToEnd();
        TakeErrors();
        var faults = stage.watcher.faults;
        Assert.True(hasEnded && faults.Count == 0, string.Join('\n', faults));
        Assert.True(Match.Instance.dataMgr!.gameResult.gameScore!.inning >= 9);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_league_or_friendly_game_on_the_relay_changes_sides_by_the_rules(int seed)
    {
        using var stage = new KeptStage(seed, isLeague: true);
        // The second inning comes only after both halves of the first, so the sides have changed
        // twice by then.
        bool hasChanged = stage.RunUntil(() => stage.match.gameInfo.inning == 2);
        TakeErrors();
        Assert.True(hasChanged && stage.watcher.faults.Count == 0, string.Join('\n', stage.watcher.faults));
    }

    [Fact]
    public void A_seed_gives_the_same_game_at_any_frame_rate()
    {
        static string PlayTwoInnings(int framesASecond)
        {
            using var stage = new MatchStage(3) { frameTime = 1f / framesASecond };
            Assert.True(stage.RunUntil(() => stage.match.gameInfo.inning == 3));
            var log = stage.match.gameSituation;
            // The pitch count is added because two games could share a log and still differ in
            // their pitches. The frames range from about 33 ms to 7 ms.
            return string.Join('\n', Enumerable.Range(0, log.count).Select(i => log[i]))
                + $"\n{stage.match.homeTeam.pitcher!.pitchCount} pitches";
        }
        string slow = PlayTwoInnings(30);
        Assert.Equal(slow, PlayTwoInnings(60));
        Assert.Equal(slow, PlayTwoInnings(144));
    }
}
