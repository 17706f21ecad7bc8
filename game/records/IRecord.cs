public enum RecordType
{
    Batter,
    Pitcher,
    Streak,
    Real,
    Total,
    Max,
}

/// <summary>The statistics of one card or team.</summary>
public interface IRecord
{
    long uniqueID { get; }
    int cardTID { get; }
    int teamTID { get; }
    RecordType recordType { get; }
}

/// <summary>The card that a line of statistics belongs to.</summary>
public interface IRecCardInfo
{
    int cardTID { get; }
    int enchant { get; }
    int potential { get; }
}
