/*
 * Gathers the counters, streaks and pitcher stamina that changed for one side, with one entry for
 * each subject however often it changed. The Add methods search for an entry with the same key,
 * overwrite its value in place, and append a new one only when the search fails. Entries therefore
 * stand in the order of their first change. Reset empties the four lists so that gathering begins
 * anew.
 */
namespace Match;

/// <summary>What has changed for one side since the last turn report, each with its latest value.</summary>
public sealed class TeamKeepData(int userID)
{
    readonly int userID = userID;
    public readonly List<xPlayerRecord> batterRecords = new(18);
    public readonly List<xPlayerRecord> pitcherRecords = new(18);
    readonly List<xStreakRecord> streakRecords = new(14);
    public readonly List<xPlayerStamina> pitcherHPs = new(7);

    public void AddRecord(long cardUID, int cardTID, BatterRecord.Type type, int value) =>
        Keep(batterRecords, cardUID, cardTID, (int)type, value);

    public void AddRecord(long cardUID, int cardTID, PitcherRecord.Type type, int value) =>
        Keep(pitcherRecords, cardUID, cardTID, (int)type, value);

    // Runs for every counter of every simulated game, so it allocates no predicate.
    static void Keep(List<xPlayerRecord> records, long cardUID, int cardTID, int type, int value)
    {
        // The key is cardTID with type; cardUID is stored by the first call and not compared.
        // Values 1 and then 2 for the same card and type leave one entry that holds 2.
        foreach (var record in records)
        {
            if (record.cardTID != cardTID || record.recordType != type)
                continue;
            record.recordValue = value;
            return;
        }
        records.Add(new(cardUID, cardTID, type, value));
    }

    public void AddRecord(int cardTID, StreakRecord.Type type, StreakRecord.Value value)
    {
        if (streakRecords.Find(streak => streak.cardTID == cardTID && streak.recordType == type) is { } kept)
            kept.recordValue = value;
        else
            streakRecords.Add(new(cardTID, type, value));
    }

    public void AddPitcherStamina(long cardUID, int scale)
    {
        // Stamina is matched by cardUID, unlike the counters and streaks, which go by cardTID.
        if (pitcherHPs.Find(pitcher => pitcher.cardUID == cardUID) is { } kept)
            kept.staminaScale = scale;
        else
            pitcherHPs.Add(new(cardUID, scale));
    }

    public void Reset()
    {
        batterRecords.Clear();
        pitcherRecords.Clear();
        streakRecords.Clear();
        pitcherHPs.Clear();
    }

    public override string ToString() =>
        $"TEAM( {userID:D2} ), REC.COUNT( B({batterRecords.Count}), P({pitcherRecords.Count}), S({streakRecords.Count}) ), "
        + $"P.STAMINA( {pitcherHPs.Count} )";
}
