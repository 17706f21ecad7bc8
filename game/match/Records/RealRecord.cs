/// <summary>The figures of the real season that a card shows.</summary>
public sealed class RealRecord(long uniqueID, int cardTID, int teamTID) : IRecord
{
    /// <summary>
    /// One slot for each value below Max, indexed by the enum's number. A slot that was never set
    /// reads as 0.
    /// </summary>
    public readonly float[] record = new float[(int)PlayerBaseRecord.Max];

    public long uniqueID { get; private set; } = uniqueID;
    public int cardTID { get; private set; } = cardTID;
    public int teamTID { get; private set; } = teamTID;
    public RecordType recordType => RecordType.Real;
    public byte position { get; private set; }
    public int year { get; private set; }

    public void SetTeamInfo(int teamTID) => this.teamTID = teamTID;
    /// <summary>
    /// The position is narrowed to a byte, so only 0 to 255 keep their value.
    /// </summary>
    public void SetBaseInfo(int position, int year) => (this.position, this.year) = ((byte)position, year);

    public void SetRecord(PlayerBaseRecord type, float value)
    {
        // A type out of range is dropped without a word, and a negative figure is stored as 0.
        if (IsIn(type)) record[(int)type] = Math.Max(value, 0);
    }

    public float GetRecord(PlayerBaseRecord type) => IsIn(type) ? record[(int)type] : 0;

    /// <summary>
    /// Max itself is out: the array has exactly Max slots, so its last index is Max - 1.
    /// </summary>
    static bool IsIn(PlayerBaseRecord type) => type is >= 0 and < PlayerBaseRecord.Max;
}
