namespace Match;

/// <summary>One counter of a player: a batting or a pitching one, by the list that it is in.</summary>
public sealed class xPlayerRecord(long uid, int tid, int type, int value)
{
    long cardUID = uid;
    public int cardTID = tid;
    public int recordType = type;
    public int recordValue = value;

    public override string ToString() => $"PLAYER( {cardUID}, {cardTID} ),\tREC( {recordType}, {recordValue} )";
}

/// <summary>One streak of a player.</summary>
public sealed class xStreakRecord(int tid, StreakRecord.Type type, StreakRecord.Value value)
{
    public int cardTID = tid;
    public StreakRecord.Type recordType = type;
    public StreakRecord.Value recordValue = value;

    public xStreakRecord(int tid, StreakRecord.Type type, int value)
        : this(tid, type, new StreakRecord.Value((ushort)value)) { }

    public override string ToString() => $"PLAYER( {cardTID} ),\tREC( {recordType}, {recordValue} )";
}

/// <summary>A substitution as a server numbered it.</summary>
public sealed class xChangeData
{
    public int seqNO;
    public ushort inning;
    public int inningType;
    public int inCardTID;
    public int outCardTID;

    public static int Compare(xChangeData left, xChangeData right) => left.seqNO.CompareTo(right.seqNO);

    public override string ToString() => $"CHANGE( {seqNO}, INN {inning},\tIN {inCardTID},\tOUT {outCardTID} )";
}

/// <summary>A side's runs in one inning.</summary>
public record struct xInningScore(ushort inning, ushort score)
{
    public override readonly string ToString() => $"SCORE( {inning}, {score} )";
}

/// <summary>A runner and the pitcher whom his run is charged to; both 0 for an empty base.</summary>
public record struct xRunnerData(int cardTID, int pitcherTID)
{
    public override readonly string ToString() => $"RUNNER( {cardTID}, {pitcherTID} )";
}

/// <summary>The stamina that a pitcher has left.</summary>
public sealed class xPlayerStamina(long uID, int scale)
{
    public long cardUID = uID;
    public int staminaScale = scale;

    public override string ToString() => $"player({cardUID}), stamina({staminaScale})";
}
