/*
 * Brings a GameManager to the point at which a kept match stopped. ApplyMatchGame first replays
 * the substitutions, so that pitch count and batting order meet the current line-up, and then
 * restores season records, counters, score and inning, runners, situation and deciding pitchers.
 * The game state comes last because it depends on the score and the outs. A real-time match is
 * left after the season records. ReplayScores also serves ApplyMatchResult, which needs only the
 * outcome.
 */
using Tarq.Mechanism;
using static E_PLAYER_POSITION;

namespace Match;

/// <summary>A match as a server has kept it, and the way to go on from there.</summary>
public sealed partial class GameLoader
{
    const int maxOuts = 3;

    /// <summary>A real-time match: only its players and their season records are rebuilt.</summary>
    public bool isNetSyncMode;
    public int playInning;
    public InningType playInningType;
    public int outCount,
        ballCount,
        strikeCount;
    public xTeamLoadInfo awayTeamInfo = new(),
        homeTeamInfo = new();
    public xRunnerData runner_01base,
        runner_02base,
        runner_03base;
    public int winPitcherID,
        losePitcherID,
        savePitcherID;
    GameSituation? gameSituation;

    /// <summary>The match had begun, so its opening is left out.</summary>
    public bool isContinue;

    /// <summary>The substitutions of both sides.</summary>
    public int changeCount => (awayTeamInfo.changeDatas?.Count ?? 0) + (homeTeamInfo.changeDatas?.Count ?? 0);

    /// <param name="isSimul">No scene is shown.</param>
    public bool ApplyMatchGame(GameManager gameMgr, bool isSimul)
    {
        GameRecorder.OnGameStart();
        ApplyTeamPlayer(gameMgr.awayTeam, awayTeamInfo);
        ApplyTeamPlayer(gameMgr.homeTeam, homeTeamInfo);
        // The replayed substitutions are not to be presented again.
        gameMgr.gameAct.change.Clear();
        ApplySeasonRecord(gameMgr.awayTeam, awayTeamInfo);
        ApplySeasonRecord(gameMgr.homeTeam, homeTeamInfo);
        if (isNetSyncMode)
            return true;
        ApplyRecords(gameMgr);
        ApplyGameInning(gameMgr, isSimul);
        // Runners are looked up in the attacking team, so the half must be set first; in a shown
        // match the ClearRunner event must be over as well.
        PlaceRunners(gameMgr, isSimul);
        ApplyGameSituation(gameMgr);
        ApplyGameRecord(gameMgr, winPitcherID, losePitcherID, savePitcherID, homeTeamInfo.holdCondition, awayTeamInfo.holdCondition);
        ApplyGameState(gameMgr, isSimul);
        return true;
    }

    void ApplyTeamPlayer(Team team, xTeamLoadInfo kept)
    {
        // The changes run in list order, since one may take out a player whom an earlier one
        // brought in.
        foreach (var change in kept.changeDatas ?? [])
            team.ChangePlayer(change.inning, change.outCardTID, change.inCardTID);
        // Set after the changes, the count goes to the current pitcher and not to the starter he
        // may have replaced. Without a pitcher nothing is assigned.
        team.pitcher?.pitchCount = kept.pitchCount;
        team.SetBattingOrder(kept.batterIndex);
    }

    bool ApplySeasonRecord(Team team, xTeamLoadInfo kept)
    {
        foreach (var record in kept.seasonRecords ?? [])
            team.FindPlayer(record.cardTID)?.recorder?.SetSeasonRecord(record);
        return kept.seasonRecords != null;
    }

    /// <summary>The counters of all players.</summary>
    public void ApplyRecords(GameManager gameMgr)
    {
        ApplyTeamRecord(gameMgr.awayTeam, awayTeamInfo);
        ApplyTeamRecord(gameMgr.homeTeam, homeTeamInfo);
    }

    void ApplyTeamRecord(Team team, xTeamLoadInfo kept)
    {
        // recordType is a bare number here, so the list decides whether it is read as a batter's
        // or a pitcher's type. Unlike in the TeamRecord overload, a card that is not found is
        // skipped without a message.
        foreach (var record in kept.batterRecords ?? [])
            team.FindBatter(record.cardTID)?.recorder?.SetRecord((BatterRecord.Type)record.recordType, record.recordValue);
        foreach (var record in kept.pitcherRecords ?? [])
            team.FindPitcher(record.cardTID)?.recorder?.SetRecord((PitcherRecord.Type)record.recordType, record.recordValue, false);
        foreach (var record in kept.streakRecords ?? [])
            team.FindPlayer(record.cardTID)?.recorder?.SetRecord(record.recordType, record.recordValue, false);
    }

    void ApplyGameInning(GameManager gameMgr, bool isSimul)
    {
        var info = gameMgr.gameInfo;
        ReplayScores(info.gameScore);
        // The play engine hears of the inning only through the game information.
        info.SetInning(info.inning);
        info.SetInningType(info.inningType);
        info.SetOutCount(outCount);
        info.SetBallCount(ballCount);
        info.SetStrikeCount(strikeCount);
        gameMgr.ChangeInning(playInningType, isSimul, true);
        if (isSimul)
            return;

        // Old defenders and runners are cleared before new actors are created, and Setup is raised
        // once the pitcher and the defenders exist.
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Clear);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ClearRunner);
        gameMgr.playerMgr.CreateBatter();
        PlayEngine.SetAllActorActive(active: false, runnerExeption: false);
        gameMgr.playerMgr.CreatePitcher();
        gameMgr.playerMgr.CreateDefender();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Setup);
        gameMgr.SetupCoaches();
    }

    /// <summary>
    /// Runs are added to what the board holds, so the kept runs must not be on it yet;
    /// ApplyGameScore passes a new board.
    /// </summary>
    void ReplayScores(GameScoreboard board)
    {
        Replay(awayTeamInfo, InningType.Top);
        Replay(homeTeamInfo, InningType.Bottom);
        // The replay leaves the board at the last scoring inning it met, so the inning and half to
        // resume are set afterwards.
        board.SetInning(playInning);
        board.SetInningType(playInningType);

        void Replay(xTeamLoadInfo kept, InningType half)
        {
            foreach (var (inning, runs) in kept.inningScore.Where(static inning => inning.score > 0))
            {
                // AddScore takes no inning, so the board is moved there first: a kept (3, 2) of
                // the away side sets inning 3 and adds 2 runs to the top half.
                board.SetInning(inning);
                board.AddScore(runs, half);
            }
        }
    }

    public void PlaceRunners(GameManager gameMgr, bool isSimul)
    {
        ApplyGameRunner(gameMgr, isSimul, runner_01base, ePP_RUNNER_1B);
        ApplyGameRunner(gameMgr, isSimul, runner_02base, ePP_RUNNER_2B);
        ApplyGameRunner(gameMgr, isSimul, runner_03base, ePP_RUNNER_3B);
    }

    void ApplyGameRunner(GameManager gameMgr, bool isSimul, xRunnerData kept, E_PLAYER_POSITION position)
    {
        // A cardTID of 0 marks an empty base. A runner who is not among the attacking batters is
        // left out too, without a message.
        if (kept.cardTID <= 0 || gameMgr.attackTeam.FindBatter(kept.cardTID) is not { } runner)
            return;
        if (isSimul)
            MatchSimulator.PlaceRunner(runner, position);
        else
            gameMgr.playerMgr.CreateRunner(position, kept.cardTID);
        // The pitcher passed on is the one charged with the runner, who need not be the one now
        // pitching.
        GameRecorder.OnEnterAtBat(runner, gameMgr.defenseTeam.FindPitcher(kept.pitcherTID));
    }

    bool ApplyGameSituation(GameManager gameMgr)
    {
        if (gameSituation == null)
            return false;
        gameSituation.lstInfo.ForEach(gameMgr.gameSituation.Happend);
        gameMgr.gameKeeper?.Reset();
        return true;
    }

    void ApplyGameRecord(GameManager gameMgr, int winPID, int losePID, int savePID, int homeHC, int awayHC)
    {
        var recorder = gameMgr.gameRecorder;
        recorder.awayTeam.RefreshRecords();
        recorder.homeTeam.RefreshRecords();
        // The home hold condition goes before the away one, against the away-first order used
        // elsewhere here. Both are int, so a swap would still compile.
        recorder.ApplyPitchers(winPID, losePID, savePID, homeHC, awayHC);
        gameMgr.gameKeeper?.Reset();
    }

    void ApplyGameState(GameManager gameMgr, bool isSimul)
    {
        // The first case that holds wins: with three outs a continued match goes to ChangeInning
        // and not to BatterAdmission, and a finished one goes to GameEnd whatever the outs.
        if (gameMgr.gameInfo.IsGameEnd())
            gameMgr.SetGameState(GameStateType.GameEnd);
        else if (outCount >= maxOuts)
            gameMgr.SetGameState(GameStateType.ChangeInning);
        else if (isContinue)
        {
            // A simulated match, or one under NetSimulation, keeps its module; any other continued
            // match is switched to single play before its state is set.
            if (!isSimul && gameMgr.curModuleType != PlayModuleType.NetSimulation)
                gameMgr.ChangeModule(gameMgr.gameInterface.singlePlayModule, true);
            gameMgr.SetGameState(GameStateType.BatterAdmission);
        }
        else
            gameMgr.SetGameState(GameStateType.AirView);
    }

    // Nothing in the game uses these.

    List<IRecord>? GetSeasonRecords(FieldType side) => (side == FieldType.Home ? homeTeamInfo : awayTeamInfo).seasonRecords;

    /// <summary>
    /// A side other than Home, Max included, reads the away team. The result is null if that team
    /// has no season records or none fits both card and type.
    /// </summary>
    public IRecord? GetSeasonRecord(FieldType side, int cardTID, RecordType type) =>
        GetSeasonRecords(side)?.Find(record => record.cardTID == cardTID && record.recordType == type);

    public void LOG_GameInfo() { }

    /// <summary>Puts both sides' players in line-up order, if asked to.</summary>
    public void LOG_TeamInfo(bool sort, bool rec, bool chg)
    {
        if (!sort)
            return;
        awayTeamInfo.players?.Sort(DataLoader.CompareByLineup);
        homeTeamInfo.players?.Sort(DataLoader.CompareByLineup);
    }
}
