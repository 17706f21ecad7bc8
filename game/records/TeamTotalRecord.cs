/// <summary>All of a team in one batting and one pitching record.</summary>
public sealed class TeamTotalRecord(int uID, int teamTID)
{
    public readonly int userID = uID;
    public readonly int teamTID = teamTID;
    public readonly BatterRecord batterRecords = new(uID, 0, teamTID);
    public readonly PitcherRecord pitcherRecords = new(uID, 0, teamTID);

    void Add(BatterRecord record) => batterRecords.Add(record);

    public void Add(PitcherRecord record) => pitcherRecords.Add(record);

    /// <summary>
    /// Adds on top of what is there, so the same team given twice counts twice; Reset comes before
    /// a new count. The type of each list's records decides which Add its ForEach calls.
    /// </summary>
    public void Add(TeamRecord team)
    {
        team.batterRecords.ForEach(Add);
        team.pitcherRecords.ForEach(Add);
    }

    public void Reset()
    {
        batterRecords.Reset();
        pitcherRecords.Reset();
    }
}
