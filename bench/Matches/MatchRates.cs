/*
 * Sums half-innings into counts and turns them into rates on demand. AddGame walks through a
 * game's score board, keeps track of the lead and hands the wanted halves to AddHalf, which raises
 * all four sums together. List divides by those sums, so before any half is added its rates are
 * NaN.
 */
using Match;

namespace Bench.Matches;

/// <summary>A league's rates, summed from the scorer's entries of its games.</summary>
sealed class MatchRates
{
    readonly int[] counts = new int[(int)GameSituationType.Max];
    int runs;
    int appearances;
    double teamGames;

    /// <summary>
    /// An error entry adds its extraValue, so one with 2 counts as two errors.
    /// </summary>
    void Add(GameSituationInfo entry) => counts[(int)entry.situation] += entry.situation == GameSituationType.E ? entry.extraValue : 1;

    int Count(params GameSituationType[] types) => types.Sum(type => counts[(int)type]);

    /// <summary>
    /// Yields the same names in the same order for every instance, since callers pair the lists by
    /// position.
    /// </summary>
    public IEnumerable<(string name, double value)> List()
    {
        int hits = Count(GameSituationType.HIT, GameSituationType.HIT_2B, GameSituationType.HIT_3B, GameSituationType.HR);
        int walks = Count(GameSituationType.BB, GameSituationType.HBP);
        // With 40 appearances, 3 walks, 1 hit batter and 1 sacrifice fly this is 35, and 9 hits
        // then average 0.257.
        int atBats = appearances - walks - Count(GameSituationType.SF, GameSituationType.SAC);
        double PerGame(params GameSituationType[] types) => Count(types) / teamGames;
        yield return ("runs", runs / teamGames);
        yield return ("average", (double)hits / atBats);
        yield return ("doubles", PerGame(GameSituationType.HIT_2B));
        yield return ("triples", PerGame(GameSituationType.HIT_3B));
        yield return ("home-runs", PerGame(GameSituationType.HR));
        yield return ("strikeouts", (double)Count(GameSituationType.SO) / appearances);
        // Without the hit batters, unlike the local walks above.
        yield return ("walks", (double)Count(GameSituationType.BB) / appearances);
        yield return ("hit-batters", PerGame(GameSituationType.HBP));
        yield return ("steals", PerGame(GameSituationType.SB));
        // Three steals and one runner caught give 0.75.
        yield return ("steals-safe", (double)Count(GameSituationType.SB) / Count(GameSituationType.SB, GameSituationType.CS));
        yield return ("errors", PerGame(GameSituationType.E));
        yield return ("double-plays", PerGame(GameSituationType.GDP));
        // Counts entries and not outs: a double play adds one here, and one to double-plays as
        // well.
        yield return ("ground-outs", PerGame(GameSituationType.GO, GameSituationType.FC, GameSituationType.GDP, GameSituationType.TP));
        yield return ("air-outs", PerGame(GameSituationType.AO, GameSituationType.SF));
        yield return ("outs-on-bases", PerGame(GameSituationType.OOB, GameSituationType.PKO));
    }

    /// <summary>Adds the half-innings of a game that pass a test, which is given the batting side's lead before each.</summary>
    public void AddGame(GameResult result, Func<int, bool> isWanted)
    {
        var board = result.gameScore!;
        int awayLead = 0;
        for (int inning = 1; inning <= board.inning; inning++)
            foreach (var half in new[] { InningType.Top, InningType.Bottom })
            {
                var entries = result.gameSituation!.GetListByInning(inning, half);
                int scored = board.GetInningScore(inning, half),
                    side = half == InningType.Top ? 1 : -1;
                // A half without entries adds nothing, not even to the team games. The sign turns
                // the away side's lead into the batting side's: 2 ahead after the top is passed as
                // -2 for the bottom.
                if (entries.Count > 0 && isWanted(awayLead * side))
                    AddHalf(entries, scored);
                // Done after the test and for unwanted halves too, or later leads would be wrong.
                awayLead += scored * side;
            }
    }

    void AddHalf(List<GameSituationInfo> entries, int scored)
    {
        // The home side often does without its ninth, and some games run long: a team bats in about this many innings.
        const double inningsAGame = 8.9;
        // Nine tops and eight bottoms make 17 / 8.9, or about 1.91 team games.
        teamGames += 1 / inningsAGame;
        runs += scored;
        entries.ForEach(Add);
        appearances += entries.Count(static entry => entry.isPlateAppearance);
    }
}
