/// <summary>
/// Keeps a row of season figures for each card id and turns it into a RealRecord on demand.
/// GetRealRecord finds the row, whose record takes its team, position and year from the player
/// table and its figures from the row itself.
/// </summary>
public sealed class PlayerBaseRecordData
{
    public readonly int cardTID;
    readonly float[] baseRecord;

    public PlayerBaseRecordData(Cells c)
    {
        cardTID = c.Int();
        baseRecord = c.Many((int)PlayerBaseRecord.Max, c.Float);
    }

    /// <summary>Made at its first use; all cards with this id share it.</summary>
    public RealRecord realRecord => field ??= Make();

    RealRecord Make()
    {
        var record = new RealRecord(cardTID, cardTID, 0);
        // A card without a player entry still gets its figures, only without team and base info.
        if (PlayerTBL.Find(cardTID) is { } player)
        {
            record.SetTeamInfo(player.teamTID);
            record.SetBaseInfo(player.mainposition, player.year);
        }
        // The index serves as the PlayerBaseRecord value, so the order of the cells must match
        // that enum.
        for (int i = 0; i < baseRecord.Length; i++)
            record.SetRecord((PlayerBaseRecord)i, baseRecord[i]);
        return record;
    }
}

/// <summary>The real season of every card.</summary>
public sealed class PlayerBaseRecordTBL : KeyedTable<PlayerBaseRecordTBL, int, PlayerBaseRecordData>
{
    PlayerBaseRecordTBL() { }

    protected override PlayerBaseRecordData Read(Cells c) => new(c);

    protected override int Key(PlayerBaseRecordData row) => row.cardTID;

    static PlayerBaseRecordData? GetData(int cardTID) => Find(cardTID, "cardTID ({1}) is not exists!");

    public static RealRecord? GetRealRecord(int cardTID) => GetData(cardTID)?.realRecord;
}
