/*
 * Fills one row of the batters' or pitchers' table. Apply goes by the runtime type of the record:
 * a batter shows his place in the lineup, a pitcher his decision, and each passes his own columns
 * to SetCells.
 */
using static UnitS.Record.Type;

/// <summary>One player's line of a game.</summary>
public sealed class MatchRecordPlayerItem : UIBase
{
    const int winText = 1701036,
        lossText = 1701037,
        holdText = 1701038,
        saveText = 1701039;

    /// <summary>
    /// The table's heads are paired with these same arrays by position, so a change of order here
    /// moves heads and cells together. Each array has ten entries, one for each head.
    /// </summary>
    public static readonly UnitS.Record.Type[] batterColumns = [B_AVG, B_AB, B_HIT, B_Homerun, B_RBI, B_Runs, B_BallD, B_SB, B_SLG, B_OBP],
        pitcherColumns = [P_ERA, P_Inning, P_PRuns, P_PHit, P_PHomerun, P_PStrikeOut, P_Balls, P_BallD, P_OBA, P_WHIP];

    /// <summary>Of several decisions the last one is shown.</summary>
    static readonly (PitcherRecord.Type type, int text)[] decisions =
    [
        (PitcherRecord.Type.Win, winText),
        (PitcherRecord.Type.Lose, lossText),
        (PitcherRecord.Type.Hold, holdText),
        (PitcherRecord.Type.Save, saveText),
    ];

    public Unit.UnitRecordUI unit_RecordUI = null!;
    public Unit.UnitPlayerUI unitPlayerUI = null!;
    public Text label_Lineup = null!;

    public void Apply(IRecord? record)
    {
        // Null or another kind of record leaves label and cells as they were.
        if (record is BatterRecord batting)
            SetBatterRecord(batting);
        else if (record is PitcherRecord pitching)
            SetPitcherRecord(pitching);
        SetPlayerInfo(record as IRecCardInfo);
    }

    void SetBatterRecord(BatterRecord record)
    {
        // The lineup counts from 0, so the leadoff batter's 0 is shown as 1.
        UIUtil.SetText(label_Lineup, $"{record.lineup + 1}");
        SetCells(batterColumns, record);
    }

    void SetPitcherRecord(PitcherRecord record)
    {
        // Without a decision the default tuple comes back, whose text is 0, and the label is
        // emptied.
        int decision = decisions.LastOrDefault(decision => record.GetRecord(decision.type) > 0).text;
        UIUtil.SetText(label_Lineup, decision == 0 ? "" : Manage.Utility.GetString(decision));
        SetCells(pitcherColumns, record);
    }

    void SetCells(UnitS.Record.Type[] columns, IRecord record)
    {
        for (int i = 0; i < columns.Length; i++)
            unit_RecordUI.SetType(i, columns[i]);
        unit_RecordUI.Apply(record);
    }

    void SetPlayerInfo(IRecCardInfo? card) => unitPlayerUI.Apply(card, false);
}
