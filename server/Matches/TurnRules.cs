using Match;
using Net;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Server;

/// <summary>What one turn can change in a match. A report that breaks one of these rules is not of a game that was played.</summary>
static class TurnRules
{
    /// <summary>With the bases full.</summary>
    const int mostRuns = 4;

    /// <summary>What a batter's turn may end with.</summary>
    static readonly B[] outcomes = [B.SacrificeHit, B.Hit1, B.Hit2, B.Hit3, B.Homerun, B.StrikeOut, B.Balls, B.BallD];

    /// <summary>What the side at bat can add to its pitchers: decisions and the like.</summary>
    static readonly P[] decisions = [P.Win, P.Lose, P.Save, P.Hold, P.QS, P.CG, P.SHO];

    /// <summary>The broken rule; null for a report that can follow the match so far.</summary>
    public static string? FindFault(MatchRecord record, TurnReport turn)
    {
        var match = record.match;
        bool isTop = match.playInningType == InningType.Top;
        var (pitching, batting) = isTop ? (turn.homePitching, turn.awayBatting) : (turn.awayPitching, turn.homeBatting);
        var (idlePitching, idleBatting) = isTop ? (turn.awayPitching, turn.homeBatting) : (turn.homePitching, turn.awayBatting);
        int runs = turn.playInningScore - record.runsOfHalf,
            outs = turn.outCount - match.outCount,
            batters = Batted(B.Bat);
        if (runs is < 0 or > mostRuns)
            return $"{runs} runs";
        if (outs < 0 || turn.outCount > Keeper.outsOfHalf)
            return $"{turn.outCount} outs after {match.outCount}";
        if (batters is < 0 or > 1 || outcomes.Sum(Batted) > batters)
            return $"{batters} batters with {outcomes.Sum(Batted)} outcomes";
        if (Batted(B.Runs) != runs || Batted(B.RBI) > runs)
            return $"{Batted(B.Runs)} runs by the players, {Batted(B.RBI)} batted in, {runs} by the score";
        if (Pitched(P.Outs) != outs)
            return $"{Pitched(P.Outs)} outs by the pitchers, {outs} by the count";
        int hits = new[] { B.Hit1, B.Hit2, B.Hit3, B.Homerun }.Sum(Batted);
        if (hits != Pitched(P.PHit) || BoxScore.shared.Any(pair => Batted(pair.batting) != Pitched(pair.pitching)))
            return "the pitcher's figures are not the batter's";
        if (
            idlePitching.Exists(static total => !decisions.Contains((P)total.type))
            || idleBatting.Exists(static total => total.type != (int)B.BError)
        )
            return "a side bats and fields at once";
        int left = Count(match.runners) + batters - runs - outs;
        bool isWon = !isTop && match.playInning >= SetInfo.lastInning && record.Score(FieldType.Home) + runs > record.Score(FieldType.Away);
        // Nobody counts the men on base when the half inning is over.
        bool goesOn = turn.outCount < Keeper.outsOfHalf && !isWon;
        if (left < 0 || (goesOn && left != Count(turn.runners)))
            return $"{Count(turn.runners)} men on base in place of {left}";
        bool areKnown = Know(match.away, turn.awayPitching, turn.awayBatting) && Know(match.home, turn.homePitching, turn.homeBatting);
        return areKnown ? null : "a player who is not in the line-up, or twice the same counter";

        int Batted(B type) => batting.Where(total => total.type == (int)type).Sum(total => Gained(record.batting, total, false));
        int Pitched(P type) => pitching.Where(total => total.type == (int)type).Sum(total => Gained(record.fielding, total, true));
    }

    /// <summary>How much a total is above the one before.</summary>
    static int Gained(KeptTeam team, TurnReport.Total total, bool isPitching)
    {
        var player = MatchRecord.Find(team, total.cardTID);
        var counters = isPitching ? player?.pitching : player?.batting;
        return total.value - (counters?.Find(counter => counter.type == total.type).value ?? 0);
    }

    static int Count(BaseRunners on) => new[] { on.first, on.second, on.third }.Count(static runner => runner.cardTID > 0);

    static bool Know(KeptTeam team, params ReadOnlySpan<List<TurnReport.Total>> lists)
    {
        foreach (var totals in lists)
            if (
                totals.DistinctBy(static total => (total.cardTID, total.type)).Count() < totals.Count
                || totals.Exists(total => MatchRecord.Find(team, total.cardTID) == null)
            )
                return false;
        return true;
    }
}
