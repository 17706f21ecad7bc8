/*
 * Gives the server's senders one place to read the match from. The play properties read through to
 * the game manager at each access, so they show the present state and not that of the last
 * message. What the players have done is collected apart from that, in one TeamKeepData for each
 * side, until Reset. The static slots for the messages belong to the same class, and Clear empties
 * them.
 */
using static E_PLAYER_POSITION;

namespace Match;

/// <summary>Collects what a server that keeps the match has to be told. Sides are found by field type: their user codes may be equal.</summary>
public sealed partial class GameKeeper(GameManager gameMgr)
{
    /// <summary>
    /// The user codes are read once, when the keeper is built, so both teams must have theirs by
    /// then.
    /// </summary>
    public TeamKeepData awayTeamData { get; } = new(gameMgr.awayTeam.userCode);
    public TeamKeepData homeTeamData { get; } = new(gameMgr.homeTeam.userCode);

    public int playInning => gameMgr.gameInfo.inning;
    public InningType playInningType => gameMgr.gameInfo.inningType;
    public int playInningScore => gameMgr.gameInfo.inningScore;
    public int outCount => gameMgr.gameInfo.outCount;
    public int ballCount => gameMgr.gameInfo.ballCount;
    public int strikeCount => gameMgr.gameInfo.strikeCount;
    /// <summary>
    /// With no pitcher on the mound, this and the stamina read as 0.
    /// </summary>
    public int pitchCount => gameMgr.defenseTeam.pitcher?.pitchCount ?? 0;
    public int staminaScale => gameMgr.defenseTeam.pitcher?.staminaScale ?? 0;
    public int batterIndex => gameMgr.attackTeam.curBattingOrder;
    public xRunnerData runner_01Base => GetRunner(ePP_RUNNER_1B);
    public xRunnerData runner_02Base => GetRunner(ePP_RUNNER_2B);
    public xRunnerData runner_03Base => GetRunner(ePP_RUNNER_3B);
    public int winPitcherTID => gameMgr.gameRecorder.winPitcherTID;
    public int losePitcherTID => gameMgr.gameRecorder.losePitcherTID;
    public int savePitcherTID => gameMgr.gameRecorder.savePitcherTID;

    /// <summary>
    /// A runner is told together with the pitcher who is charged with him, whom his recorder knows.
    /// An empty base gives the default value quietly; a runner without such a pitcher gives the
    /// same value, but is logged as an error.
    /// </summary>
    xRunnerData GetRunner(E_PLAYER_POSITION position)
    {
        if (gameMgr.playerMgr.GetPlayer(position) is not { } runner)
            return default;
        if (runner.recorder?.opponentPitcher is { } charged)
            return new(runner.cardTID, charged.cardTID);
        Log.Error("[G.KEEPER] runner({0}:{1}) data error!", position, runner.cardTID);
        return default;
    }

    /// <summary>
    /// For a value that is neither side the result is null, and the callers' null checks then drop
    /// the record.
    /// </summary>
    TeamKeepData? GetTeam(FieldType side) =>
        side switch
        {
            FieldType.Away => awayTeamData,
            FieldType.Home => homeTeamData,
            _ => null,
        };

    public void AddRecord(FieldType side, long cardUID, int cardTID, BatterRecord.Type type, int value) =>
        GetTeam(side)?.AddRecord(cardUID, cardTID, type, value);

    public void AddRecord(FieldType side, long cardUID, int cardTID, PitcherRecord.Type type, int value) =>
        GetTeam(side)?.AddRecord(cardUID, cardTID, type, value);

    public void AddRecord(FieldType side, int cardTID, StreakRecord.Type type, StreakRecord.Value value) =>
        GetTeam(side)?.AddRecord(cardTID, type, value);

    void AddPitcherStamina(FieldType side, long cardUID, int scale) => GetTeam(side)?.AddPitcherStamina(cardUID, scale);

    /// <summary>
    /// Notes the stamina as it stands at the call. No pitcher, or one without a card, is passed
    /// over.
    /// </summary>
    public void AddPitcherStamina(FieldType side, Player? pitcher)
    {
        if (pitcher?.playerBase is { } card)
            AddPitcherStamina(side, card.cardUID, pitcher.staminaScale);
    }

    /// <summary>The list itself, not a copy.</summary>
    public List<xPlayerStamina>? GetUserPitcherHPs() => GetTeam(gameMgr.myTeam.fieldType)?.pitcherHPs;

    public void Reset()
    {
        awayTeamData.Reset();
        homeTeamData.Reset();
    }

    /// <summary>The match is over. Its result still holds the lists, so they stay.</summary>
    public void Clear() => Unlink();
}
