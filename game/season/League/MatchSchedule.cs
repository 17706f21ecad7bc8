/*
 * Holds the games of a stage in game-number order and answers lookups by number, round or teams.
 * Filling it takes a fixed order: Reset, Add for each game, Sort, then AdjustMatchNo, which
 * numbers games by their place in the list. Lookups scan the list and give null when nothing fits.
 */
namespace Season;

/// <summary>The games of the regular season, or of one series.</summary>
public sealed class MatchSchedule(int totalMatchCount)
{
    public List<MatchInfo> matchInfos { get; private set; } = new(Math.Max(0, totalMatchCount));
    public int maxRoundNo { get; private set; }
    public DateTime startDate { get; private set; }
    public DateTime finalDate { get; private set; }

    public int matchCount => matchInfos.Count;

    /// <summary>
    /// The dates are left as they were until Sort finds games again.
    /// </summary>
    public void Reset(int totalMatchCount) => (matchInfos, maxRoundNo) = (new(totalMatchCount), 0);

    public void Clear() => Reset(0);

    public void Add(MatchInfo matchInfo)
    {
        // Kept up to date here, so it is right before Sort too.
        maxRoundNo = Math.Max(maxRoundNo, matchInfo.roundNumber);
        matchInfos.Add(matchInfo);
    }

    public void Sort()
    {
        matchInfos.Sort(MatchInfo.Compare);
        // The dates come from the lowest and highest game number, so numbers must rise with the
        // dates.
        if (matchCount > 0)
            (startDate, finalDate) = (matchInfos[0].matchDate, matchInfos[^1].matchDate);
    }

    /// <summary>
    /// An index outside the list, negative ones included, gives null.
    /// </summary>
    public MatchInfo? At(int index) => matchInfos.ElementAtOrDefault(index);

    public MatchInfo? Find(int gameNo) => matchInfos.Find(game => game.gameNo == gameNo);

    public MatchInfo? Find(int round, int awayTID, int homeTID) =>
        matchInfos.Find(game => game.roundNumber == round && game.awayTeamTID == awayTID && game.homeTeamTID == homeTID);

    /// <summary>Numbers the user's games. False when he has none.</summary>
    public bool AdjustMatchNo()
    {
        int count = 0;
        // User, other, user become 1, 0, 2.
        foreach (var game in matchInfos)
            game.ResetMatchNo(game.isUserMatch ? ++count : 0);
        return count > 0;
    }

    public bool GatherRoundMatches(int round, List<MatchInfo> list)
    {
        // Appends without clearing, and the result looks at the whole list, so pass an empty one.
        list.AddRange(matchInfos.Where(game => game.roundNumber == round));
        return list.Count > 0;
    }

    // Nothing in the game uses these.

    public MatchInfo? FindAllStar(int round) => matchInfos.Find(game => game.roundNumber == round && game.isAllStar);

    public bool GetRoundUserMatch(int round, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out MatchInfo? match)
    {
        match = matchInfos.Find(game => game.roundNumber == round && game.isUserMatch);
        return match != null;
    }

    /// <summary>Whether every game before that round has been played; with <paramref name="isResult"/>, every game.</summary>
    public bool IsValid(int round, bool isResult) =>
        matchInfos.TrueForAll(game => game.isMatchEnd || (!isResult && game.roundNumber >= round));
}
