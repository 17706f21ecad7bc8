using Match;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Server;

/// <summary>Checks that the figures of a finished game add up, whether it was played or simulated.</summary>
public static class BoxScore
{
    const int outsOfHalf = Keeper.outsOfHalf,
        mostLeftOnBase = 3,
        basesToSteal = 3;

    /// <summary>The least game seconds for each batter in a match that is simulated in its scene. The average of a match is at least 12.</summary>
    const int quickestBatter = 9;

    /// <summary>The least seconds for each batter of a live match. An intentional walk takes seven, the average of a match is at least 15.</summary>
    const int quickestLiveBatter = 5;

    /// <summary>Whether this many batters can have come up in so many seconds, at the highest speed that the mode offers.</summary>
    public static bool CanHaveLasted(GameMode mode, double seconds, int batters)
    {
        var fastest = mode == GameMode.Season ? GameSpeedType.SimulationPlay_Speed : GameSpeedType.Net_SimulationPlay_Speed;
        return seconds * GameSpeedTBL.GetData(fastest) >= batters * quickestBatter;
    }

    /// <summary>The same for a live match, which nobody can speed up.</summary>
    public static bool CanHaveBeenLive(double seconds, int batters) => seconds >= batters * quickestLiveBatter;

    /// <summary>What a batter does and his pitcher allows.</summary>
    internal static readonly (B batting, P pitching)[] shared =
    [
        (B.Bat, P.OpponentBat),
        (B.Homerun, P.PHomerun),
        (B.Balls, P.Balls),
        (B.StrikeOut, P.PStrikeOut),
    ];

    static readonly P[] oncePerTeam = [P.QS, P.CG, P.SHO, P.Save],
        oncePerBatter = [P.SacrificeHit, P.BallD, P.PError];

    /// <summary>Whether the outs are those of nine innings or more. The hosts don't bat when they lead, and stop when they have won.</summary>
    public static bool IsWhole(TeamRecord away, int awayRuns, TeamRecord home, int homeRuns)
    {
        int mostOuts = Outs(home),
            fewestOuts = homeRuns > awayRuns ? mostOuts - outsOfHalf : mostOuts;
        return mostOuts >= SetInfo.lastInning * outsOfHalf
            && mostOuts % outsOfHalf == 0
            && Outs(away) >= fewestOuts
            && Outs(away) <= mostOuts;
    }

    /// <summary>The rules that a game breaks.</summary>
    public static IEnumerable<string> FindFaults(TeamRecord away, int awayRuns, TeamRecord home, int homeRuns)
    {
        foreach (string fault in FindFaults(away, awayRuns, home).Concat(FindFaults(home, homeRuns, away)))
            yield return fault;
        var (winners, losers) = awayRuns > homeRuns ? (away, home) : (home, away);
        int decisions = awayRuns == homeRuns ? 0 : 1;
        if ((winners.Sum(P.Win), winners.Sum(P.Lose), losers.Sum(P.Win), losers.Sum(P.Lose)) != (decisions, 0, 0, decisions))
            yield return "one win and one loss, or a draw";
    }

    static int Outs(TeamRecord fielders) => fielders.Sum(P.Outs);

    static IEnumerable<string> FindFaults(TeamRecord batters, int runs, TeamRecord pitchers)
    {
        if (batters.Sum(B.Runs) != runs)
            yield return "the line score is the batters' runs";
        if (batters.Sum(B.RBI) > runs)
            yield return "no more runs are batted in than score";
        if (batters.batterRecords.Sum(static record => record.HIT) != pitchers.Sum(P.PHit))
            yield return "batters and pitchers agree on hits";
        foreach (var (batting, pitching) in shared)
            if (batters.Sum(batting) != pitchers.Sum(pitching))
                yield return $"batters and pitchers agree on {batting}";
        int appearances = batters.Sum(B.Bat),
            outs = Outs(pitchers),
            halves = (outs + outsOfHalf - 1) / outsOfHalf;
        // One half more, since a winning run may come before the first out.
        if (appearances < runs + outs || appearances > runs + outs + mostLeftOnBase * (halves + 1))
            yield return "who comes up is out, scores or is left on base";
        int mostOfOne = (appearances + LineupCountDefine.BatterLineupCount - 1) / LineupCountDefine.BatterLineupCount;
        if (batters.batterRecords.Exists(record => record[B.Bat] > mostOfOne || Outcomes(record) > record[B.Bat]))
            yield return "the batters come up in turn";
        if (
            batters.batterRecords.Exists(static record =>
                record[B.StealSuccess] > record[B.StealTry] || record[B.StealTry] > MostSteals(record)
            )
        )
            yield return "who steals a base has tried, and was on base before it";
        if (pitchers.Sum(P.ER) > runs)
            yield return "no more runs are earned than score";
        if (oncePerTeam.Any(type => pitchers.Sum(type) > 1))
            yield return "a team has one starter and one finisher";
        if (
            pitchers.pitcherRecords.Exists(static record => record[P.Game] > 1 || record[P.Hold] > 1)
            || batters.batterRecords.Exists(static record => record[B.Game] > 1)
        )
            yield return "it is one game";
        if (
            pitchers.pitcherRecords.Exists(record => oncePerBatter.Any(type => record[type] > appearances))
            || pitchers.batterRecords.Exists(record => record[B.BError] > appearances)
        )
            yield return "nothing happens to the fielders more often than batters come up";
    }

    /// <summary>He may also have come in as a runner once, without batting.</summary>
    static int MostSteals(BatterRecord record) => basesToSteal * (record[B.Bat] + 1);

    static int Outcomes(BatterRecord record) =>
        record.HIT + record[B.StrikeOut] + record[B.Balls] + record[B.BallD] + record[B.SacrificeHit];

    public static int Sum(this TeamRecord team, B type) => team.batterRecords.Sum(record => record[type]);

    public static int Sum(this TeamRecord team, P type) => team.pitcherRecords.Sum(record => record[type]);
}
