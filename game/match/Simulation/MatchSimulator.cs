/*
 * Runs a match turn by turn, from a fresh start or from a kept state. Initialize has to come
 * first; Play then sets up the field, calls GameUpdate until the game ends or the turn limit is
 * reached, and finishes the records. Within a turn CalcOffence makes substitutions, notes the
 * runners and lets a steal or a plate appearance fill play and simResult; CalcAITurnEnd books them
 * and moves everybody. The end of a game or inning is noticed only at the start of the following
 * turn. bSteal is carried from one turn to the next.
 */
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using static Match.SimulationTurnResult;

namespace Match;

/// <summary>Plays a whole match without a scene. A turn is a plate appearance or a steal; the play engine keeps the runners.</summary>
public sealed partial class MatchSimulator
{
    /// <summary>Ends a match that its score never would.</summary>
    const int maxTurns = 1000;

    SimulatorType simulatorType = SimulatorType.Max;

    /// <summary>The turn as the scorer sees it.</summary>
    PlayFacts play = new();

    /// <summary>The turn was a steal, so the same batter is still up.</summary>
    bool bSteal;

    SimulationResult simResult { get; set; }
    int turnCount { get; set; }
    GameManager gameMgr { get; set; } = null!;

    // As they stood at the start of the turn.
    Player? runner1B { get; set; }
    Player? runner2B { get; set; }
    Player? runner3B { get; set; }

    /// <summary>The substitutions made for the user's team.</summary>
    List<ChangeData> changeList { get; } = [];

    GameInfo gameInfo => gameMgr.gameInfo;
    Team attackTeam => gameMgr.attackTeam;
    Team defenseTeam => gameMgr.defenseTeam;
    Player batter => attackTeam.curBatter!;
    Player pitcher => defenseTeam.pitcher!;
    Player? catcher => defenseTeam.catcher;

    public void Initialize(GameManager gm, SimulatorType type) => (gameMgr, simulatorType) = (gm, type);

    /// <param name="kept">The match has begun elsewhere, and goes on from there.</param>
    public void Play(GameLoader? kept = null)
    {
        Log.Output("시뮬레이트 스타트");
        kept?.ApplyMatchGame(gameMgr, true);
        GameStart();
        // Everybody has just taken his place in the field, also those who stand on base.
        kept?.PlaceRunners(gameMgr, isSimul: true);
        var result = _NONE;
        // Whatever ends the loop, GameFinish follows; the errors are drawn only on the way to
        // _GAME_END.
        for (int turn = 0; turn < maxTurns && result != _GAME_END; turn++)
            GameUpdate(out result);
        GameFinish();
    }

    public void GameStart()
    {
        changeList.Clear();
        InitDefenders();
        gameInfo.SetPitchInfo(new PitchInfo { pitchRelease = PitchRelease.Perfect });
        GameRecorder.OnGameStart();
    }

    public void GameUpdate(out SimulationTurnResult result)
    {
        result = CalcOffence();
        // After a batter makes the third out the order still moves on, and the next turn reports
        // _INNING_CHANGE. A steal advances nothing, so when a runner is caught for the third out,
        // the batter at the plate is still due in his side's next inning.
        if (result is _NEXT_BATTER or _SCORE)
        {
            attackTeam.IncBattingOrder();
            InitBatter();
        }
        else if (result == _INNING_CHANGE)
            OnSimulationTurnResult_InningChange();
        gameMgr.gameRecorder.ChangeScore();
    }

    void GameFinish()
    {
        Log.Output("시뮬레이트 종료");
        // Relieved pitchers were kept when they left, so only the two who finished are missing.
        KeepStamina(gameMgr.awayTeam, gameMgr.awayTeam.pitcher);
        KeepStamina(gameMgr.homeTeam, gameMgr.homeTeam.pitcher);
        GameRecorder.OnGameEnd();
        Instance.dataMgr!.gameResult.GatherBy(gameMgr);
    }

    SimulationTurnResult CalcOffence()
    {
        simResult = SimulationResult._NONE;
        turnCount++;
        // Asked before the outs, so a game that is over ends here instead of changing innings once
        // more.
        if (gameInfo.IsGameEnd())
        {
            CalcError(gameMgr.awayTeam);
            CalcError(gameMgr.homeTeam);
            return _GAME_END;
        }
        if (gameInfo.outCount >= 3)
            return _INNING_CHANGE;

        CalcPlayerChange();
        // Comes after the substitutions, because batter and pitcher read the teams' present
        // players, and before bSteal is set anew, because it asks about the last turn.
        ResetTurn();
        batter.playerAttribute.RefreshAttributes();
        pitcher.playerAttribute.RefreshAttributes();
        // Read after the changes, so that a pinch runner can be found; PlayerIn and the running
        // rules go by these three for the whole turn.
        runner1B = Instance.GetPlayer(ePP_RUNNER_1B);
        runner2B = Instance.GetPlayer(ePP_RUNNER_2B);
        runner3B = Instance.GetPlayer(ePP_RUNNER_3B);
        play = new() { outsBefore = gameInfo.outCount };
        for (var role = ePP_RUNNER_1B; role <= ePP_RUNNER_3B; role++)
            if (PlayerIn(role) != null)
                play.runners.Add(new(role.RunnerNumber()));
        bSteal = OnStealBase();
        if (!bSteal)
            Execute();
        if (play.result == HitResult.None)
            play.result = Describe(simResult);
        return CalcAITurnEnd();
    }

    void ResetTurn()
    {
        // After a steal a pinch hitter has no actor yet.
        if (!batter.isBatter)
            InitBatter();
        else if (!bSteal)
            SetupAI(batter);
        // After a steal too, since the pitcher or the batter may be a new one.
        GameRecorder.OnEnterAtBat(batter, pitcher);
    }

    SimulationTurnResult CalcAITurnEnd()
    {
        // Comes first, because Recording and GetScore both read play afterwards and have to see
        // the same runs.
        play.StopAtWinningRun(gameInfo.gameScore.runsToWin);
        Recording(play);
        SetRunnerOut();
        MoveRunners();
        int runs = GetScore();
        if (runs > 0)
            gameInfo.AddScore(runs);
        // A steal of home has added its run above but still reports _STEAL_BASE, so the batter
        // stays up.
        if (bSteal)
            return _STEAL_BASE;
        return runs > 0 ? _SCORE : _NEXT_BATTER;
    }

    void CalcPlayerChange()
    {
        // Held here because pitcher names the reliever once the change is made.
        var tired = pitcher;
        if (Substitute(defenseTeam, GameAct.DrawReliever(gameMgr), tired))
            KeepStamina(defenseTeam, tired);

        var (pinchHitter, dueUp) = (GameAct.DrawPinchHitter(gameMgr), batter);
        if (Substitute(attackTeam, pinchHitter, dueUp))
            LogChange(pinchHitter, dueUp);

        if (GameAct.DrawPinchRunner(gameMgr, out var runner) is { } pinchRunner)
        {
            InitRunner(pinchRunner, ePP_NONE);
            if (Substitute(attackTeam, pinchRunner, runner))
            {
                LogChange(pinchRunner, runner);
                SetupAI(pinchRunner);
            }
        }

        if (!MatchUtility.CheckRandomPer100(GameAct.GetDefenderChangeProtage(gameMgr, out int allowed)))
            return;
        // Asks for a new pair each time round and stops at the first null, so allowed is an upper
        // limit.
        for (int i = 0; i < allowed && GameAct.GetDefenderChange(gameMgr, out var fielder) is { } substitute; i++)
            Substitute(defenseTeam, substitute, fielder);
    }

    bool Substitute(Team team, Player? inPlayer, Player? outPlayer)
    {
        // A null player means that no change was drawn. The checks run from left to right, so
        // ChangePlayer is tried only with two players, and a refusal leaves no entry in
        // changeList.
        if (inPlayer == null || outPlayer == null || !team.ChangePlayer(gameInfo.inning, outPlayer.cardTID, inPlayer.cardTID))
            return false;
        if (team.isMyTeam)
            changeList.Add(new(gameInfo.inning, inPlayer.cardTID, outPlayer.cardTID));
        return true;
    }

    static void LogChange(Player? inPlayer, Player? outPlayer)
    {
        GameRecorder.OnSituation(GameSituationType.CHANGE_OUT, outPlayer, 0);
        GameRecorder.OnSituation(GameSituationType.CHANGE_IN, inPlayer, 0);
    }

    void KeepStamina(Team team, Player? pitcher) => gameMgr.gameKeeper?.AddPitcherStamina(team.fieldType, pitcher);

    void OnSimulationTurnResult_InningChange()
    {
        gameMgr.RecoveryPitcherStamina();
        gameInfo.ChangeInning();
        gameMgr.ChangeInning(gameInfo.inningType, bSimulator: true, bEnvChangeForce: false);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ClearRunner);
        // Follows the change of sides, so that batter belongs to the side now up. InitBatter comes
        // last because InitDefenders gives the batting side fielding roles too.
        InitDefenders();
        InitBatter();
        // A steal may have made the last out, and its flag must not reach the new batter.
        bSteal = false;
    }

    void InitDefenders()
    {
        InitDefender(defenseTeam);
        InitDefender(attackTeam);
    }

    static void InitDefender(Team team)
    {
        foreach (var (position, player) in team.defender)
        {
            // The pitcher gets ePP_P whatever position he is listed under, and his throwing hand
            // is asked for as a pitcher's.
            bool isPitcher = player == team.pitcher;
            var role = isPitcher ? ePP_P : MatchUtility.ConvertPositionType(position);
            InitActor(player, role, player.playerBase.IsLeftThrowHand(isPitcher));
        }
    }

    void InitBatter() => InitRunner(batter, ePP_BATTER);

    void InitRunner(Player player, E_PLAYER_POSITION role)
    {
        // In other modes nobody gets a new actor here; PlaceRunner is not bound by this.
        if (simulatorType == SimulatorType.Auto)
            InitActor(player, role, player.playerBase.isLeftHit);
    }

    /// <summary>Puts a runner without a body on a base.</summary>
    public static void PlaceRunner(Player runner, E_PLAYER_POSITION role) => InitActor(runner, role, runner.playerBase.isLeftHit);

    static void InitActor(Player player, E_PLAYER_POSITION role, bool isLeft)
    {
        var card = player.playerBase;
        var actor = PlayEngine.CreateActor(
            player.isHomeTeam,
            card.uPlayerID,
            null,
            role,
            isLeft,
            card.pitcherHand,
            null,
            player.uniformTID,
            card.uPlayerID,
            card.cardTID
        );
        // Has to come before SetupAI, which works on player.actor.
        player.Initialize(actor, isLeft);
        SetupAI(player);
    }

    static void SetupAI(Player player)
    {
        PlayEngine.SetupAI(player.actor);
        // His last run's target would otherwise carry him on at the end of the turn, even when he is out.
        if (player.actorPosition is >= ePP_BATTER and <= ePP_RUNNER_3B)
            player.actor?.aiRunner?.ClearBaseInfo((MBaseType)player.actorPosition.RunnerNumber());
    }
}
