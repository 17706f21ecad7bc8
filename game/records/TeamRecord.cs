/// <summary>The records of a team, player by player. Only the user's own team keeps streaks.</summary>
public class TeamRecord(int uID, int teamTID, bool isUser)
{
    readonly int userID = uID;
    public readonly int teamTID = teamTID;
    public readonly List<BatterRecord> batterRecords = [];
    public readonly List<PitcherRecord> pitcherRecords = [];
    /// <summary>
    /// Null, and not empty, for a team that isn't the user's. Finding then gives null, inserting
    /// and removing do nothing, and MakeStreakRecord and CopyStreakRecord return null.
    /// </summary>
    public readonly List<StreakRecord>? streakRecords = isUser ? [] : null;

    /// <summary>
    /// Empties the lists without touching the records in them, so a record that was handed out
    /// before keeps its numbers but no longer belongs to the team.
    /// </summary>
    public void Reset()
    {
        batterRecords.Clear();
        pitcherRecords.Clear();
        streakRecords?.Clear();
    }

    /// <summary>An id of 0 stands for any, but not both.</summary>
    static R? Find<R>(List<R>? records, long uID, int cardTID)
        where R : class, IRecord =>
        uID == 0 && cardTID == 0 ? null : records?.Find(r => (uID == 0 || r.uniqueID == uID) && (cardTID == 0 || r.cardTID == cardTID));

    /// <summary>
    /// Looks a record up by its own ids under the rule of Find: one with ids 0 and 77 matches the
    /// first record of card 77, whatever that one's unique id.
    /// </summary>
    static R? Same<R>(List<R>? records, R record)
        where R : class, IRecord => Find(records, record.uniqueID, record.cardTID);

    /// <summary>
    /// Stores the given object itself, not a clone, so the caller and the team share it from then
    /// on. With overlapCheck the first record that matches its ids is dropped before, and the new
    /// one goes to the end of the list; without it, duplicates can stand side by side and Find
    /// returns the earlier one.
    /// </summary>
    static void Insert<R>(List<R>? records, R record, bool overlapCheck)
        where R : class, IRecord
    {
        if (overlapCheck)
            Remove(records, record.uniqueID, record.cardTID);
        records?.Add(record);
    }

    static void Remove<R>(List<R>? records, long uID, int cardTID)
        where R : class, IRecord
    {
        // A match proves that the list isn't null, since Find gives null for a null list. One call
        // removes one record at the most.
        if (Find(records, uID, cardTID) is { } found)
            records!.Remove(found);
    }

    /// <summary>
    /// Returns what it added, so that the Make methods can find or create in one expression.
    /// </summary>
    static R Added<R>(List<R> records, R record)
    {
        records.Add(record);
        return record;
    }

    public BatterRecord? FindBatterRecord(long uID, int cardTID) => Find(batterRecords, uID, cardTID);

    public PitcherRecord? FindPitcherRecord(long uID, int cardTID) => Find(pitcherRecords, uID, cardTID);

    public StreakRecord? FindStreakRecord(long uID, int cardTID) => Find(streakRecords, uID, cardTID);

    public void InsertBatterRecord(BatterRecord record, bool overlapCheck) => Insert(batterRecords, record, overlapCheck);

    public void InsertPitcherRecord(PitcherRecord record, bool overlapCheck) => Insert(pitcherRecords, record, overlapCheck);

    public void InsertStreakRecord(StreakRecord record, bool overlapCheck) => Insert(streakRecords, record, overlapCheck);

    /// <summary>
    /// The team id is used only for a new record; one that is found keeps its own. Two ids of 0
    /// find nothing, so such a call adds a new record.
    /// </summary>
    public BatterRecord MakeBatterRecord(long uID, int cardTID, int teamTID) =>
        FindBatterRecord(uID, cardTID) ?? Added(batterRecords, new(uID, cardTID, teamTID));

    public PitcherRecord MakePitcherRecord(long uID, int cardTID, int teamTID) =>
        FindPitcherRecord(uID, cardTID) ?? Added(pitcherRecords, new(uID, cardTID, teamTID));

    /// <summary>
    /// The null test comes first because a null from FindStreakRecord could also mean that the
    /// player has no record yet, and then one is made.
    /// </summary>
    public StreakRecord? MakeStreakRecord(long uID, int cardTID, int teamTID) =>
        streakRecords == null ? null : FindStreakRecord(uID, cardTID) ?? Added(streakRecords, new(uID, cardTID, teamTID));

    /// <summary>Adds to what the team has of this player.</summary>
    public BatterRecord AddBatterRecord(BatterRecord record)
    {
        // The first record of a player is stored as a clone, because later calls add into the
        // stored one and the caller's record must not grow with it.
        if (Same(batterRecords, record) is not { } own)
            return Added(batterRecords, record.Clone());
        own.Add(record);
        return own;
    }

    public PitcherRecord AddPitcherRecord(PitcherRecord record)
    {
        if (Same(pitcherRecords, record) is not { } own)
            return Added(pitcherRecords, record.Clone());
        own.Add(record);
        return own;
    }

    /// <summary>
    /// Overwrites the runs that the team has of this player, where the batter and pitcher methods
    /// add: a run already contains its earlier games, so a sum would count them twice.
    /// </summary>
    public StreakRecord? CopyStreakRecord(StreakRecord record, bool isLastValue)
    {
        if (streakRecords == null)
            return null;
        if (Same(streakRecords, record) is not { } own)
            return Added(streakRecords, record.Clone(isLastValue));
        record.CopyTo(own, isLastValue);
        return own;
    }

    public BatterRecord GetTeamBatterRecord()
    {
        // The sum is made anew at each call and isn't stored in the list. It bears the user's id
        // and a card id of 0, as it belongs to no single card. A team without batters gives the
        // new record as it is.
        var sum = new BatterRecord(userID, 0, teamTID);
        batterRecords.ForEach(sum.Add);
        return sum;
    }

    public PitcherRecord GetTeamPitcherRecord()
    {
        var sum = new PitcherRecord(userID, 0, teamTID);
        pitcherRecords.ForEach(sum.Add);
        return sum;
    }

    public List<int> GatherHoldPitcherIDs()
    {
        List<int>? cardTIDs = null;
        GatherHoldPitcherIDs(ref cardTIDs);
        return cardTIDs;
    }

    /// <summary>
    /// Creates the list if the caller has none and appends otherwise, so the ref argument is not
    /// null afterwards.
    /// </summary>
    void GatherHoldPitcherIDs([System.Diagnostics.CodeAnalysis.NotNull] ref List<int>? cardTIDs) =>
        (cardTIDs ??= []).AddRange(holders.Select(static r => r.cardTID));

    public void GatherHoldPitcherIDs(List<PitcherRecord> records) => records.AddRange(holders);

    /// <summary>
    /// A query and not a list: it runs over the pitchers again each time it is enumerated, and so
    /// follows the holds as they change.
    /// </summary>
    IEnumerable<PitcherRecord> holders => pitcherRecords.Where(static r => r[PitcherRecord.Type.Hold] > 0);

    // Nothing in the game uses these.

    // Nothing in the game uses these.
    public bool GatherStreakLineupRecord(out List<IRecord>? records) =>
        (records = streakRecords == null ? null : [.. streakRecords]) is { Count: > 0 };

    public void RemoveBatterRecord(long uID, int cardTID) => Remove(batterRecords, uID, cardTID);

    public void RemovePitcherRecord(long uID, int cardTID) => Remove(pitcherRecords, uID, cardTID);

    public void RemoveStreakRecord(long uID, int cardTID) => Remove(streakRecords, uID, cardTID);

    /// <summary>
    /// Appends to the caller's list without clearing it. Without clone the caller gets the team's
    /// own records, and a change to them changes the team.
    /// </summary>
    public void GatherBatterRecord(List<BatterRecord> records, bool clone) =>
        records.AddRange(clone ? batterRecords.Select(static r => r.Clone()) : batterRecords);

    public void GatherPitcherRecord(List<PitcherRecord> records, bool clone) =>
        records.AddRange(clone ? pitcherRecords.Select(static r => r.Clone()) : pitcherRecords);

    public void GatherStreakRecord(List<StreakRecord> records, bool clone)
    {
        // Clones with false, so that the longest runs come along unchanged.
        if (streakRecords != null)
            records.AddRange(clone ? streakRecords.Select(static r => r.Clone(false)) : streakRecords);
    }

    /// <summary>
    /// The list is new but holds the team's own records. It is set even when the result is false,
    /// and is then empty.
    /// </summary>
    public bool GatherBatterLineupRecord(out List<IRecord> records) => (records = [.. batterRecords]).Count > 0;

    public bool GatherPitcherLineupRecord(out List<IRecord> records) => (records = [.. pitcherRecords]).Count > 0;
}
