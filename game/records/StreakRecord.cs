/// <summary>A player's runs of games and turns at bat.</summary>
public sealed class StreakRecord(long uniqueID, int cardTID, int teamTID) : IRecord
{
    /// <summary>Game: games in a row. Bat: turns at bat in a row.</summary>
    public enum Type
    {
        /// <summary>
        /// The number of each member is its slot in the record array, and RecordMax, being last,
        /// gives the array its length. A new kind therefore goes before RecordMax.
        /// </summary>
        Game_Hit,
        Game_Homerun,
        Game_RBI,
        Game_Runs,
        Game_Steal,
        Bat_Hit,
        Bat_Homerun,
        Game_QS,
        Bat_Strikeout,
        Bat_Out,
        Game_Win,
        Game_Lose,
        Bat_OnBase,
        Game_OnBase,
        RecordMax,
    }

    /// <summary>A run as it stands, and the longest there was.</summary>
    public struct Value(ushort ongoing, ushort maximum)
    {
        public ushort ongoing = ongoing,
            maximum = maximum;

        public Value(ushort value)
            : this(value, value) { }

        /// <summary>
        /// Lengthens the run by one, whatever the size of value: a run of 3 with a maximum of 3
        /// becomes 4 and 4 for a value of 1 or of 5. A value below 1 returns false and leaves the
        /// run standing, so ending it takes a call to Break. The indexer of StreakRecord hands out
        /// a copy of this struct, so a renewed or broken value has to be set back to be kept.
        /// </summary>
        public bool Renew(int value)
        {
            if (value < 1)
                return false;
            ongoing++;
            maximum = Math.Max(maximum, ongoing);
            return true;
        }

        /// <summary>
        /// Ends the run but keeps the maximum. The result is false when there was no run to end.
        /// </summary>
        public bool Break()
        {
            if (ongoing == 0)
                return false;
            ongoing = 0;
            return true;
        }

        public override readonly string ToString() => $"{ongoing}, Max({maximum})";

        // Nothing in the game uses these.

        public static int CompareByOngoing(Value left, Value right) => ((int)left.ongoing).CompareTo(right.ongoing);

        public static int CompareByMaxinum(Value left, Value right) => ((int)left.maximum).CompareTo(right.maximum);
    }

    readonly Value[] record = new Value[(int)Type.RecordMax];

    public long uniqueID { get; private set; } = uniqueID;
    public int cardTID { get; private set; } = cardTID;
    public int teamTID { get; private set; } = teamTID;
    public RecordType recordType => RecordType.Streak;

    public Value this[Type type]
    {
        get => GetRecord(type);
        set => SetRecord(type, value);
    }

    /// <summary>
    /// Sets both numbers of each run to 0; the ids stay.
    /// </summary>
    public void Reset() => Array.Clear(record);

    public void SetRecord(Type type, Value value)
    {
        // A type outside the array is ignored here, and GetRecord answers it with a value of 0 and
        // 0, so neither throws.
        if (IsIn(type))
            record[(int)type] = value;
    }

    Value GetRecord(Type type) => IsIn(type) ? record[(int)type] : default;

    static bool IsIn(Type type) => type is >= 0 and < Type.RecordMax;

    /// <summary>With the last values only, each run counts as its longest so far.</summary>
    public void CopyTo(StreakRecord target, bool isLastValue)
    {
        (target.uniqueID, target.cardTID, target.teamTID) = (uniqueID, cardTID, teamTID);
        // With isLastValue a run of 2 with a maximum of 5 arrives as 2 and 2; otherwise it arrives
        // as 2 and 5.
        for (int i = 0; i < record.Length; i++)
            target.record[i] = isLastValue ? new(record[i].ongoing) : record[i];
    }

    public StreakRecord Clone(bool isLastValue)
    {
        var copy = new StreakRecord(uniqueID, cardTID, teamTID);
        CopyTo(copy, isLastValue);
        return copy;
    }

    public string cardInfo => $"CARD( {teamTID:D2}/{cardTID} )";

    public override string ToString()
    {
        // Leaves out ended runs, even those with a high maximum, and a run of 1 that has never
        // been longer. A run of 1 with a maximum of 4 is shown.
        var runs = Enumerable
            .Range(0, record.Length)
            .Where(i => record[i] is { ongoing: > 0, maximum: > 1 })
            .Select(i => $"{(Type)i}({record[i]}), ");
        return $"S.REC :\tID( {uniqueID}/{cardTID}/{teamTID} )\tREC( {string.Concat(runs)})";
    }
}
