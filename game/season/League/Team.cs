namespace Season;

/// <summary>One of the season's thirty teams.</summary>
public sealed class Team(int tID, int sID, int league, int division, bool isUser)
{
    public static class Value
    {
        public const int MaxStarter = 5;
    }

    public readonly bool isUserTeam = isUser;
    public readonly int teamTID = tID;
    public readonly TeamRankInfo rankInfo = new(tID, sID, league, division);
    public readonly TeamRecordInfo recordInfo = new(tID, isUser, true);
    public readonly TeamRecordInfo recordInfoPS = new(tID, false, false);

    /// <summary>Its number in the post-season's bracket, over both leagues; 0 without a place.</summary>
    public int seedNo { get; private set; }
    public TeamTotalRecord? totalRecord { get; private set; }
    public OtherRecord? totalResult { get; private set; }

    /// <summary>Games played in the regular season, later in its current series.</summary>
    public int gameCount { get; private set; }

    /// <summary>Whose turn it is in the rotation.</summary>
    public int starter => gameCount % Value.MaxStarter;
    public int ranking => rankInfo.ranking;
    public int league => rankInfo.league;
    public int division => rankInfo.division;

    public void SetSeedNo(int no) => seedNo = no;

    public void SetGameCount(int count) => gameCount = count;

    public void SetGameCountFromRankInfo() => gameCount = rankInfo.gameCount;

    public override string ToString() =>
        $"Team( {(isUserTeam ? "MY" : "AI")}, {teamTID}, {Manage.Utility.GetTeamNameString(teamTID)}, "
        + $"{Manage.Utility.GetLeagueString(league, true)}, {Manage.Utility.GetDivisionString(division)}, Rank({ranking}) )";

    // Nothing in the game uses these.

    public void SetTotalSeasonRecord(TeamTotalRecord? rec) => totalRecord = rec;

    public void SetTotalSeasonResult(OtherRecord? rec) => totalResult = rec;
}
