public enum RecordType { Batter, Pitcher, Streak, Real, Total, Max }

/// <summary>The statistics of one card or team.</summary>
public interface IRecord
{
    long uniqueID { get; }
    int cardTID { get; }
    int teamTID { get; }
    RecordType recordType { get; }
}
