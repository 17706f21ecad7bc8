/*
 * Holds one team's wins, losses, draws and streak, plus the place and gap derived from them.
 * Results change only the counts; ranking, prevRanking and gameBehind keep their old values until
 * TeamRanking sorts its group with the comparers here and applies them, passing in the group's top
 * team.
 */
namespace Season;

/// <summary>One team's line in the standings.</summary>
public sealed class TeamRankInfo(int tID, int sID, int league, int division)
{
    public readonly int teamTID = tID;

    /// <summary>0 for the user's team, which stands first among equals.</summary>
    readonly int sortID = sID;
    public readonly int league = league;
    public readonly int division = division;

    public int winCount { get; private set; }
    public int loseCount { get; private set; }
    public int drawCount { get; private set; }

    /// <summary>Wins in a row, or below 0 losses in a row.</summary>
    public int winContinue { get; private set; }
    public int ranking { get; private set; } = 1;
    public int prevRanking { get; private set; }
    public float gameBehind { get; private set; }

    /// <summary>
    /// Draws don't count: 6 wins, 3 losses and 1 draw give 6/9, about 0.67. A team with nothing but
    /// draws has 0.
    /// </summary>
    public float winRate => rateCount > 0 ? (float)winCount / rateCount : 0;
    public int gameCount => rateCount + drawCount;
    int rateCount => winCount + loseCount;
    int winSuccessive => Math.Max(0, winContinue);
    int loseSuccessive => Math.Max(0, -winContinue);

    public TeamRankInfo Clone() => (TeamRankInfo)MemberwiseClone();

    /// <summary>
    /// The streak helpers clamp the opposite sign to 0, so a loss after three wins gives -0 - 1 =
    /// -1, and one after two losses gives -3. A draw ends either streak.
    /// </summary>
    public void ApplyGameResult(int deltaScore)
    {
        if (deltaScore > 0)
            ApplyTeamRecord(winCount + 1, loseCount, drawCount, winSuccessive + 1);
        else if (deltaScore < 0)
            ApplyTeamRecord(winCount, loseCount + 1, drawCount, -loseSuccessive - 1);
        else
            ApplyTeamRecord(winCount, loseCount, drawCount + 1, 0);
    }

    public void ApplyTeamRecord(int win, int lose, int draw, int successive) =>
        (winCount, loseCount, drawCount, winContinue) = (win, lose, draw, successive);

    public void ApplyPrevRanking(int rank) => prevRanking = rank;

    /// <summary>
    /// Each call moves the current rank into prevRanking, even if the rank stays the same, so
    /// ranking twice without a game in between loses the earlier place.
    /// </summary>
    public void ApplyTeamRanking(TeamRankInfo topRankTeam, int rank)
    {
        (prevRanking, ranking) = (ranking, rank);
        ApplyGameBehind(topRankTeam);
    }

    /// <summary>Can be below 0, as the order is by win rate.</summary>
    public void ApplyGameBehind(TeamRankInfo topRankTeam) => gameBehind = Utility.CulcSeasonGameBehind(topRankTeam, this);

    /// <summary>
    /// Left and right are swapped for win rate and wins, so higher values come first, while fewer
    /// losses do. Losses matter between winless teams: 0-0 stands before 0-3, though both have rate
    /// 0.
    /// </summary>
    public static int CompareByGameRecords(TeamRankInfo left, TeamRankInfo right) =>
        (right.winRate, right.winCount, left.loseCount).CompareTo((left.winRate, left.winCount, right.loseCount));

    public static int CompareByGameRecordsEx(TeamRankInfo left, TeamRankInfo right) =>
        CompareByGameRecords(left, right) is not 0 and var order
            ? order
            : (left.sortID, left.teamTID).CompareTo((right.sortID, right.teamTID));

    public static int CompareByTeamRanking(TeamRankInfo left, TeamRankInfo right) => left.ranking.CompareTo(right.ranking);

    public static int CompareByPrevRanking(TeamRankInfo left, TeamRankInfo right) => left.prevRanking.CompareTo(right.prevRanking);

    public override string ToString() =>
        $"Team( {teamTID:D2}/{(sortID == 0 ? "MY" : "AI")} ), Result( {winCount}/{loseCount}/{winRate:F2} ), "
        + $"Rank( {ranking} ), Count( {gameCount} )";
}
