/*
 * Keeps a player's batting, pitching and streak counters for one match, beside his season and a
 * total of both. Initialize has to run first, since the records are null before it and again after
 * Destroy; Reset only empties them for another match. Events change the counters through
 * AddRecord, which stores the value and then reports it through GameRecorder, while some setters
 * store silently. The total does not follow by itself: RefreshTotalReocrd rebuilds it from the
 * match and season records.
 */
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Match;

/// <summary>One player's records in the running match. What is added to them is reported to the game keeper.</summary>
public sealed partial class PlayerRecorder : IPitchingLine
{
    /// <summary>His season so far, as received for this match.</summary>
    public record struct SeasonRecord(int uID, IRecord? batter, IRecord? pitcher);

    public long cardUID { get; private set; }
    public int cardTID { get; private set; }
    public TeamRecorder teamRecorder { get; private set; } = null!;

    /// <summary>He has not played yet, so he may still come in.</summary>
    public bool isChangable { get; private set; } = true;
    public BatterRecord batterRecord { get; private set; } = null!;

    /// <summary>The pitcher of his latest plate appearance, who is charged with his run.</summary>
    public PlayerRecorder? opponentPitcher { get; set; }

    /// <summary>He reached base on an error, so his run is unearned.</summary>
    public bool isBaseOfError { get; set; }
    public PitcherRecord pitcherRecord { get; private set; } = null!;

    /// <summary>Only the user's players have one.</summary>
    public StreakRecord? streakRecord { get; private set; }
    SeasonRecord seasonRecord { get; set; }

    /// <summary>This match and the season together.</summary>
    public TotalRecord totalRecord { get; private set; } = null!;

    /// <summary>
    /// True for either role, so a pitcher who never bats counts as having played.
    /// </summary>
    public bool isGamePlay => batterRecord.isGamePlay || pitcherRecord.isGamePlay;
    public int pitcherOrder => pitcherRecord.order;
    public IRecord? sBatterRecord => seasonRecord.batter;
    public IRecord? sPitcherRecord => seasonRecord.pitcher;

    /// <summary>
    /// Builds new records and empties the season, so SetSeasonRecord has to come after it. The
    /// result is true in every case.
    /// </summary>
    public bool Initialize(TeamRecorder rec, PlayerBase player, bool isUser)
    {
        (cardUID, cardTID, teamRecorder, isChangable) = (player.cardUID, player.cardTID, rec, true);
        batterRecord = new(cardUID, cardTID, rec.teamTID);
        batterRecord.SetBaseInfo((int)player.mainPosition);
        batterRecord.SetCardInfo(player.enchant, player.potential.grade);
        pitcherRecord = new(cardUID, cardTID, rec.teamTID);
        pitcherRecord.SetBaseInfo((int)player.mainPosition);
        pitcherRecord.SetCardInfo(player.enchant, player.potential.grade);
        (opponentPitcher, isBaseOfError) = (null, false);
        // Without a streak record, reads give the default value and writes are ignored.
        streakRecord = isUser ? new(cardUID, cardTID, rec.teamTID) : null;
        seasonRecord = new(cardTID, null, null);
        totalRecord = new(cardUID, cardTID, rec.teamTID);
        return true;
    }

    /// <summary>
    /// Afterwards even isGamePlay or a counter read fails on a null record, until Initialize is
    /// called again.
    /// </summary>
    public void Destroy()
    {
        (cardUID, cardTID, teamRecorder, isChangable) = (0, 0, null!, true);
        ClearBatterRecord();
        ClearPitcherRecord();
        ClearStreakRecord();
        ClearSeasonRecord();
        ClearTotalRecord();
    }

    /// <summary>
    /// Keeps the card, the team and the season; only what belongs to the match is cleared.
    /// </summary>
    public void Reset()
    {
        isChangable = true;
        ResetBatterRecord();
        ResetPitcherRecord();
        ResetStreakRecord();
        ResetTotalRecord();
    }

    void ResetBatterRecord()
    {
        batterRecord.Reset();
        (opponentPitcher, isBaseOfError) = (null, false);
    }

    void ResetPitcherRecord() => pitcherRecord.Reset();

    void ResetStreakRecord() => streakRecord?.Reset();

    void ResetTotalRecord() => totalRecord.Reset();

    /// <summary>
    /// The pitcher and the error flag belong to his time on base, so they go together with the
    /// batting record.
    /// </summary>
    void ClearBatterRecord() => (batterRecord, opponentPitcher, isBaseOfError) = (null!, null, false);

    void ClearPitcherRecord() => pitcherRecord = null!;

    void ClearStreakRecord() => streakRecord = null;

    void ClearSeasonRecord() => seasonRecord = new(seasonRecord.uID, null, null);

    void ClearTotalRecord() => totalRecord = null!;

    int GetRecord(B type) => batterRecord[type];

    /// <summary>
    /// Stores without reporting, unlike AddRecord.
    /// </summary>
    public void SetRecord(B type, int value) => batterRecord[type] = value;

    void AddRecord(B type, int value = 1)
    {
        batterRecord.AddRecord(type, value);
        // Sends the new value of the counter and not the increase: a second strikeout is reported
        // as 2.
        GameRecorder.OnSendRecord(teamRecorder.fieldType, cardUID, cardTID, type, GetRecord(type));
    }

    public int GetRecord(P type) => pitcherRecord[type];

    public void SetRecord(P type, int value, bool isSend)
    {
        pitcherRecord[type] = value;
        if (isSend)
            GameRecorder.OnSendRecord(teamRecorder.fieldType, cardUID, cardTID, type, GetRecord(type));
    }

    /// <summary>
    /// PitchingDecisions writes through this form, so wins, saves and holds are reported, and so is
    /// a hold set back to 0.
    /// </summary>
    public void SetRecord(P type, int value) => SetRecord(type, value, true);

    /// <summary>
    /// Goes through SetRecord, so each addition is reported as the new value.
    /// </summary>
    public void AddRecord(P type, int value = 1) => SetRecord(type, GetRecord(type) + value);

    /// <summary>
    /// The default lets the streak code run alike for players who have no streak record.
    /// </summary>
    StreakRecord.Value GetRecord(StreakRecord.Type type) => streakRecord?[type] ?? default;

    public void SetRecord(StreakRecord.Type type, StreakRecord.Value value, bool isSend)
    {
        if (streakRecord == null)
            return;
        streakRecord[type] = value;
        if (isSend)
            GameRecorder.OnSendRecord(teamRecorder.fieldType, cardTID, type, value);
    }

    /// <summary>
    /// A Real record takes the batter's slot and replaces what was there. Null or another type
    /// changes nothing, so a season cannot be cleared this way.
    /// </summary>
    public void SetSeasonRecord(IRecord? record) =>
        seasonRecord = record?.recordType switch
        {
            RecordType.Batter or RecordType.Real => seasonRecord with { batter = record },
            RecordType.Pitcher => seasonRecord with { pitcher = record },
            _ => seasonRecord,
        };

    public void RefreshTotalReocrd()
    {
        totalRecord.Reset();
        // A RealRecord fills the total alone: the counters of this match and the pitcher's season
        // are not passed on.
        if (sBatterRecord is RealRecord real)
        {
            totalRecord.SetRecord(real);
            return;
        }
        // The casts give null when no season record of that type was received.
        totalRecord.SetReocrd(batterRecord, sBatterRecord as BatterRecord);
        totalRecord.SetRecord(pitcherRecord, sPitcherRecord as PitcherRecord);
    }

    // Nothing in the game uses these.
    public int GetTotalRecord(B type) => totalRecord.GetRecord(type);

    /// <summary>
    /// As of the last RefreshTotalReocrd; what was booked since then is missing.
    /// </summary>
    public int GetTotalRecord(P type) => totalRecord.GetRecord(type);
}
