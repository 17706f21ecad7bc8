/// <summary>The figures of the real season that a card shows.</summary>
public sealed class RealRecord(long uniqueID, int cardTID, int teamTID) : IRecord
{
    /// <summary>
    /// One slot per PlayerBaseRecord value below Max, reached through IsIn so that a bad type
    /// cannot leave the array.
    /// </summary>
    readonly float[] record = new float[(int)PlayerBaseRecord.Max];

    public long uniqueID { get; private set; } = uniqueID;
    public int cardTID { get; private set; } = cardTID;
    public int teamTID { get; private set; } = teamTID;
    public RecordType recordType => RecordType.Real;
    public byte position { get; private set; }
    byte order { get; set; }
    public int year { get; private set; }

    public bool isGamePlay => order != 0;
    /// <summary>
    /// Tests for the three staff roles; the field position P does not count as a pitcher here.
    /// </summary>
    public bool isPitcher => (PlayerPosition)position is PlayerPosition.SP or PlayerPosition.RP or PlayerPosition.CP;

    /// <summary>Innings as a decimal number, as the table has them.</summary>
    public float Inning => GetRecord(PlayerBaseRecord.OUT);
    /// <summary>
    /// Turns decimal innings back into outs. The 0.01 makes up for rounded thirds before the cast
    /// cuts off the fraction: 6.333 * 3 + 0.01 is 19.009, so 19 outs and "6 1/3".
    /// </summary>
    public string InningString => RecordCalc.InningString((int)(Inning * 3 + 0.01f));
    public float OPS => RecordCalc.OPS(GetRecord(PlayerBaseRecord.OBP), GetRecord(PlayerBaseRecord.SLG));

    public void SetTeamInfo(int teamTID) => this.teamTID = teamTID;

    public void SetBaseInfo(int position, int year) => (this.position, this.year) = ((byte)position, year);

    public void SetGamePlay(int order) => this.order = (byte)order;

    public void SetRecord(PlayerBaseRecord type, float value)
    {
        // A type out of range is ignored, and a negative value is stored as 0.
        if (IsIn(type))
            record[(int)type] = Math.Max(value, 0);
    }

    /// <summary>
    /// Gives 0 for a type out of range, the same as for a figure that was not set.
    /// </summary>
    public float GetRecord(PlayerBaseRecord type) => IsIn(type) ? record[(int)type] : 0;

    /// <summary>
    /// Clears the figures and nothing else; the IDs, position, order and year stay.
    /// </summary>
    public void Reset() => Array.Clear(record);

    static bool IsIn(PlayerBaseRecord type) => type is >= 0 and < PlayerBaseRecord.Max;

    void CopyTo(RealRecord target)
    {
        (target.uniqueID, target.cardTID, target.teamTID, target.year) = (uniqueID, cardTID, teamTID, year);
        record.CopyTo(target.record, 0);
    }

    public RealRecord Clone()
    {
        var copy = new RealRecord(uniqueID, cardTID, teamTID);
        // Copies the figures into the new record's own array, so the two do not share it.
        CopyTo(copy);
        return copy;
    }

    public override string ToString() =>
        $"R.REC :\tID( {uniqueID}/{cardTID}/{teamTID} )\tINF( {order}/{position}/{year} )\tREC( {string.Concat(record.Select(static v => $"{v}, "))})";
}
