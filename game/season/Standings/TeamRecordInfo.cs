namespace Season;

/// <summary>A team's player records over many games.</summary>
public sealed class TeamRecordInfo(int tID, bool isUser, bool isBuildTotalRecord) : TeamRecord(tID, tID, isUser)
{
    /// <summary>The user's wins and losses against this team. It is kept, but no screen shows it.</summary>
    public OtherRecord otherRecord { get; } = new();
    public TeamTotalRecord? totalRecord { get; private set; } = isBuildTotalRecord ? new(tID, tID) : null;

    public void ApplyGameRecord(TeamRecord? record)
    {
        if (record == null)
            return;
        record.batterRecords.ForEach(line => AddBatterRecord(line));
        record.pitcherRecords.ForEach(line => AddPitcherRecord(line));
        record.streakRecords?.ForEach(line => CopyStreakRecord(line, true));
        totalRecord?.Add(record);
    }

    public void ApplyOtherResult(int userTeamScore, int aiTeamScore) => otherRecord.Result(userTeamScore - aiTeamScore);

    /// <summary>Sums the totals up if there are none yet.</summary>
    public void ApplyTeamRecord()
    {
        if (totalRecord != null)
            return;
        totalRecord = new(teamTID, teamTID);
        totalRecord.Add(this);
    }

    // Nothing in the game uses this.

    public void ApplyOtherRecord(int win, int lose, int draw) => otherRecord.Reset(win, lose, draw);
}
