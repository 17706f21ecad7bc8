/*
 * Cross-checks a finished game's records against its score and against the outs counted by the
 * caller. FindFaults compares each side's batters with the other side's pitchers, then checks the
 * decisions, and yields the rule that was broken as text. The Sum extensions add up one kind of
 * record over a team. As an iterator, it checks nothing until the caller enumerates it.
 */
using Match;
using Batting = BatterRecord.Type;
using Pitching = PitcherRecord.Type;

namespace Bench.Matches;

/// <summary>What must add up in the result of any finished game, played or simulated.</summary>
public static class BoxScore
{
    /// <param name="awayOuts">The outs that the away side's fielders made.</param>
    public static IEnumerable<string> FindFaults(GameResult result, int awayOuts, int homeOuts)
    {
        var (away, home) = (result.awayTeamRecord!, result.homeTeamRecord!);
        // Outs are crossed as well: the away batters are put out by the home fielders, so their
        // row carries homeOuts.
        foreach (
            var (batters, pitchers, runs, outs) in new[]
            {
                (away, home, result.awayScore, homeOuts),
                (home, away, result.homeScore, awayOuts),
            }
        )
        {
            if (batters.Sum(Batting.Runs) != runs)
                yield return "the line score is the batters' runs";
            if (batters.batterRecords.Sum(static record => record.HIT) != pitchers.Sum(Pitching.PHit))
                yield return "batters and pitchers agree on hits";
            if (batters.Sum(Batting.Balls) != pitchers.Sum(Pitching.Balls))
                yield return "batters and pitchers agree on walks";
            if (batters.Sum(Batting.StrikeOut) != pitchers.Sum(Pitching.PStrikeOut))
                yield return "batters and pitchers agree on strikeouts";
            if (pitchers.Sum(Pitching.Outs) != outs)
                yield return "the pitchers' outs are the outs made";
        }
        // A tie falls to the second branch, but then decisions is 0 and all four sums must be 0,
        // so the order doesn't matter. At 5 to 3 the away side must show (1, 0) and the home side
        // (0, 1).
        var (winner, loser) = result.awayScore > result.homeScore ? (away, home) : (home, away);
        int decisions = result.awayScore == result.homeScore ? 0 : 1;
        if (
            (winner.Sum(Pitching.Win), winner.Sum(Pitching.Lose), loser.Sum(Pitching.Win), loser.Sum(Pitching.Lose))
            != (decisions, 0, 0, decisions)
        )
            yield return "one win and one loss, or a draw";
    }

    public static int Sum(this TeamRecord team, Batting type) => team.batterRecords.Sum(record => record.GetRecord(type));

    public static int Sum(this TeamRecord team, Pitching type) => team.pitcherRecords.Sum(record => record.GetRecord(type));
}
