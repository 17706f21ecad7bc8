/*
 * Keeps the outcome of a match after the match itself is gone. GatherBy fills it from the running
 * match, or the setters fill it value by value; Clear empties it and CopyTo passes it on. Scores,
 * leads and the pitcher of either side are not stored but worked out from the scoreboard and the
 * pitcher ids whenever they are read. The scoreboard also decides whether the result is valid.
 */
namespace Match;

/// <summary>What remains of a finished match.</summary>
public sealed class GameResult
{
    public GameScoreboard? gameScore { get; private set; }
    public GameSituation? gameSituation { get; private set; }

    /// <summary>The outcome for the user's side; a draw when he had none.</summary>
    public MatchResult matchResult { get; private set; }

    public TeamRecord? awayTeamRecord { get; private set; }
    public TeamRecord? homeTeamRecord { get; private set; }

    /// <summary>The stamina that the user's pitchers have left.</summary>
    public List<xPlayerStamina>? userPitcherHPs { get; private set; }
    int winPitcherTID { get; set; }
    int losePitcherTID { get; set; }
    int savePitcherTID { get; set; }

    public bool isValid => gameScore != null;
    /// <summary>
    /// Without a scoreboard both scores are 0, so check isValid before taking 0 : 0 for a real
    /// score.
    /// </summary>
    public int awayScore => gameScore?.awayScore ?? 0;
    public int homeScore => gameScore?.homeScore ?? 0;
    public int awayDeltaScore => awayScore - homeScore;
    public int homeDeltaScore => homeScore - awayScore;
    /// <summary>
    /// The side that leads shows the winner, the other the loser: at 3 : 5 the away lead is -2, so
    /// away shows the losing pitcher and home the winning one.
    /// </summary>
    public int awayPitcherTID => awayDeltaScore > 0 ? winPitcherTID : losePitcherTID;
    public int homePitcherTID => homeDeltaScore > 0 ? winPitcherTID : losePitcherTID;

    /// <summary>
    /// Works by copying a fresh result over this one, so a new property must be added to CopyTo or
    /// it will survive Clear. Max marks the outcome as not yet known.
    /// </summary>
    public void Clear() => new GameResult { matchResult = MatchResult.Max }.CopyTo(this);

    /// <summary>Takes copies from the running match.</summary>
    public void GatherBy(GameManager gameMgr)
    {
        var recorder = gameMgr.gameRecorder;
        // Cloned, so that further changes in the match do not reach the result.
        gameScore = gameMgr.gameInfo.gameScore.Clone();
        gameSituation = gameMgr.gameSituation.Clone();
        awayTeamRecord = recorder.awayTeam.GetTeamRecord();
        homeTeamRecord = recorder.homeTeam.GetTeamRecord();
        (winPitcherTID, losePitcherTID, savePitcherTID) = (recorder.winPitcherTID, recorder.losePitcherTID, recorder.savePitcherTID);
        if (gameMgr.gameKeeper is { } keeper)
            userPitcherHPs = keeper.GetUserPitcherHPs();
        // Must follow the scoreboard, because GetMatchResult reads the scores from it.
        matchResult = gameMgr.myTeam.isMyTeam ? GetMatchResult(gameMgr.myTeam.fieldType) : MatchResult.Draw;
    }

    public MatchResult GetMatchResult(FieldType fieldType)
    {
        // A side other than home or away has no lead and so gets a draw. At 4 : 2 the away lead is
        // 2, a win, and the home lead is -2, a loss.
        int lead = fieldType switch
        {
            FieldType.Home => homeDeltaScore,
            FieldType.Away => awayDeltaScore,
            _ => 0,
        };
        return lead switch
        {
            > 0 => MatchResult.Win,
            < 0 => MatchResult.Lose,
            _ => MatchResult.Draw,
        };
    }

    /// <summary>The copy shares the scoreboard, the log and the records.</summary>
    public void CopyTo(GameResult gRst)
    {
        (gRst.gameScore, gRst.gameSituation, gRst.matchResult) = (gameScore, gameSituation, matchResult);
        (gRst.awayTeamRecord, gRst.homeTeamRecord, gRst.userPitcherHPs) = (awayTeamRecord, homeTeamRecord, userPitcherHPs);
        (gRst.winPitcherTID, gRst.losePitcherTID, gRst.savePitcherTID) = (winPitcherTID, losePitcherTID, savePitcherTID);
    }

    public void SetMatchResult(MatchResult value) => matchResult = value;

    /// <summary>
    /// Replaces the scoreboard only; matchResult stays as it is and has to be set separately.
    /// </summary>
    public void SetGameScore(GameScoreboard? value) => gameScore = value;

    public void SetGameSituation(GameSituation? value) => gameSituation = value;

    public void SetAwayTeamRecord(TeamRecord? value) => awayTeamRecord = value;

    public void SetHomeTeamRecord(TeamRecord? value) => homeTeamRecord = value;

    public void SetUserPitcherHPs(List<xPlayerStamina>? value) => userPitcherHPs = value;

    public void SetWinPitcherTID(int value) => winPitcherTID = value;

    public void SetLosePitcherTID(int value) => losePitcherTID = value;

    public void SetSavePitcherTID(int value) => savePitcherTID = value;

    /// <summary>
    /// Scores are padded to two digits, as in AWAY(7) 03 : 05 HOME(9).
    /// </summary>
    public override string ToString() =>
        isValid
            ? $"[[ AWAY({awayTeamRecord?.teamTID}) {awayScore:D2} : {homeScore:D2} HOME({homeTeamRecord?.teamTID}) ]]"
            : "RESULT( invalid )";
}
