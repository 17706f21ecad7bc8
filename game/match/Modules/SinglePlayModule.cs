/*
 * Runs a local match as a chain of states, in which enter handlers set a state up and update
 * handlers request the next one, mostly once the timer passes the play time. A turn goes from
 * BatterAdmission through Ready2Hit, ThrowWait and the throw to ThrowEnd or Control, takes in
 * Score when runs came home, and closes in TurnEnd, where FinishTurn picks what follows. Runs are
 * added on entering Score, so they are on the board before FinishTurn asks whether the game is
 * over. After three outs, isNewHalf carries the pending side change from ChangeInningEnd to the
 * exit of ChangeModule.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>A match on this client alone: the user pitches and bats for his team, the computer for the other.</summary>
public class SinglePlayModule : BasePlayModule
{
    /// <summary>The ids of all pitches lie above this.</summary>
    const int noPitchTID = 99999;

    /// <summary>
    /// True from the exit of ChangeInningEnd to the exit of ChangeModule, while the side change is
    /// still to be made.
    /// </summary>
    bool isNewHalf;

    public override PlayModuleType GetModuleType() => PlayModuleType.SinglePlay;

    protected bool isNewMatch => gameMgr.GetGameState() == GameStateType.None;

    /// <summary>Batter and pitcher are compared only for a user who plays.</summary>
    GameStateType stateBeforePitch =>
        gameMgr.isSimulationGame || gameMgr.isViewGame ? GameStateType.Ready2Hit : GameStateType.PlayerCompare;

    public override bool Initialize(GameManager gm)
    {
        // Comes first because it sets gameMgr, which isNewMatch, gameCamera and Next read.
        base.Initialize(gm);
        foreach (var team in (Team[])[gm.awayTeam, gm.homeTeam])
            team.controlType = team.isMyTeam ? ControlType.Player : ControlType.AI;
        // Only a match that has no state yet is sent to AirView; a module that takes over in a
        // running match keeps the current state.
        if (isNewMatch)
            Next(GameStateType.AirView);
        gameCamera.SetLock(false);
        PlayDirection(IngameDirectionType.Default);
        enableStealCam = true;
        return true;
    }

    protected void LetComputerPlayBothSides() => gameMgr.awayTeam.controlType = gameMgr.homeTeam.controlType = ControlType.AI;

    /// <summary>
    /// ChooseTimeScale asks for this when a state is entered, unless triple speed applies or the
    /// module is a simulation.
    /// </summary>
    public override float CalcTimeScale(GameStateType type) =>
        GameSpeedTBL.GetData(
            type switch
            {
                GameStateType.Ready2Hit or GameStateType.ThrowWait => GameSpeedType.ManualPlay_Speed,
                GameStateType.Throw => GameSpeedType.ManualPlay_Throw_Speed,
                _ => GameSpeedType.ManualPlay_Defense_Speed,
            }
        );

    protected override void OnUpdateDefenseLineupInfo() =>
        StopAndNextWhenOver(GameStateType.DefenseLineupInfo, GameStateType.PitcherAdmission);

    protected override void OnUpdateAttackLineupInfo() => StopAndNextWhenOver(GameStateType.AttackLineupInfo, GameStateType.ChangeModule);

    protected override void OnUpdateBatterAdmission() => StopAndNextWhenOver(GameStateType.BatterAdmission, stateBeforePitch);

    protected override void OnUpdateReady2Hit()
    {
        base.OnUpdateReady2Hit();
        // Goes on by itself only if the defense is not under control, the attack is the computer's
        // and a pitch is set: a pitchTID of 100000 passes, 99999 does not.
        if (!defenseTeam.isControl && attackTeam.isAI && gameInfo.pitchTID > noPitchTID)
            Next(GameStateType.ThrowWait);
    }

    protected override void OnUpdateThrowWait()
    {
        // Steals, leads and the hold are worked out before the branch, since hold.OnActive decides
        // between a throw to a base and a pitch.
        gameAct.steal.OnStealRunner();
        gameAct.overLead.OnOverLeadRunner();
        gameAct.hold.OnHoldBase();
        if (gameAct.hold.OnActive())
            NextNow(GameStateType.Hold);
        else
            Next(GameStateType.ThrowStart);
    }

    protected override void OnUpdateThrowRelease()
    {
        // Only a pitcher whom the user plays himself stays in this state; for the others it is
        // left within this call.
        if (defenseTeam.isAI || !defenseTeam.isMyTeam)
            NextNow(GameStateType.ThrowWait);
    }

    protected override void OnEnterThrow()
    {
        base.OnEnterThrow();
        gameInfo.SetAttackThrowEnd(true);
    }

    protected override void OnUpdateThrowEnd()
    {
        // Ends the state at exactly the play time too, where IsTimeOver would want the timer to be
        // past it.
        if (timer.Time >= GetPlayTime(GameStateType.ThrowEnd))
            LeaveThrowEnd();
    }

    protected void LeaveThrowEnd()
    {
        // While a steal is on nothing is requested and the timer runs on, so the next update asks
        // again.
        if (!isStealOn)
            StopAndNext(runsOfPlay > 0 ? GameStateType.Score : GameStateType.TurnEnd);
    }

    protected override void OnUpdateTurnEnd()
    {
        if (!IsTimeOver(GameStateType.TurnEnd))
            return;
        // OnUpdate calls no handler while the timer is stopped, so stamina and batting order move
        // on once for each turn.
        timer.Active = false;
        // Relies on the order of TurnResult: whatever value lies between SoloHomerun and Grandslam
        // counts as a home run.
        bool isHomeRun = gameInfo.turnResult is >= TurnResult.SoloHomerun and <= TurnResult.Grandslam;
        pitcher.CalcStamina_TurnResult(
            isHomeRun ? DecreaseStaminaType.Homerun
            : gameInfo.isHit ? DecreaseStaminaType.Hit
            : DecreaseStaminaType.Throw
        );
        Next(FinishTurn());
    }

    /// <summary>Moves runners and batting order on, and answers the state that follows.</summary>
    protected GameStateType FinishTurn()
    {
        // Both answers are taken before the event and the step in the batting order, so they
        // describe the turn just played.
        bool isGameEnd = gameInfo.IsGameEnd();
        bool isNextBatter = gameInfo.IsNextBatter();
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.TurnEnd, isGameEnd ? 1 : 0);
        if (isNextBatter)
        {
            // Done even when the half inning or the game ends with this turn, so the order has
            // already moved on when this team bats again.
            attackTeam.OnNextBatter();
            attackTeam.IncBattingOrder();
        }
        // Tested before the outs, so a third out that also ends the game does not lead to
        // ChangeInning.
        if (isGameEnd)
            return GameStateType.GameEnd;
        if (gameInfo.outCount >= 3)
            return GameStateType.ChangeInning;
        return isNextBatter ? GameStateType.BatterAdmission : GameStateType.Ready2Hit;
    }

    protected override void OnEnterControl()
    {
        base.OnEnterControl();
        ShowAtBatNameCards();
    }

    protected void ShowAtBatNameCards()
    {
        OnPitcherNameCard();
        OnBatterNameCard();
        OnRunnerNameCard();
    }

    /// <summary>The play ends when it could have ended for the whole of its play time.</summary>
    protected override void OnUpdateControl()
    {
        base.OnUpdateControl();
        if (!IsEnabledTurnEnd())
            timer.Time = 0;
        else if (IsTimeOver(GameStateType.Control))
            StopAndNext(runsOfPlay > 0 ? GameStateType.RunBattedIn : GameStateType.TurnEnd);
    }

    protected override void OnUpdateHomeRun() => StopAndNextWhenOver(GameStateType.HomeRun, GameStateType.Score);

    protected override void OnUpdateHomeRunDugout() => StopAndNextWhenOver(GameStateType.HomeRunDugout, GameStateType.TurnEnd);

    protected override void OnEnterScore()
    {
        // Has to happen before OnUpdateScore, whose walk-off test passes 0 further runs and so
        // counts on the score being complete.
        AddRuns();
        base.OnEnterScore();
    }

    protected void AddRuns() => gameInfo.AddScore(runsOfPlay);

    protected override void OnUpdateScore()
    {
        // The runs are on the board by now. A walk-off goes straight to its celebration.
        bool isWalkOff = gameInfo.hitResult != HitResult.Homerun && ActState.IsWalkOff(0);
        // A home run stays for the full play time even if it wins the game, since isWalkOff leaves
        // it out.
        if (isWalkOff || IsTimeOver(GameStateType.Score))
            StopAndNext(hrDugoutDirection ? GameStateType.HomeRunDugout : GameStateType.TurnEnd);
    }

    protected override void OnEnterChangeInningEnd() => GameKeeper.OnSend_INGAME_INNING_CHANGE();

    protected override void OnUpdateChangeInningEnd()
    {
        // Depends on the keeper and not on play time: the question is repeated in each update
        // until the pause is over.
        if (!GameKeeper.IsPauseInningChange())
            StopAndNext(GameStateType.ChangeModule);
    }

    /// <summary>The sides change after the next camera cut. Before it one would see the players jump to their new places.</summary>
    protected override void OnExitChangeInningEnd() => isNewHalf = true;

    protected override void OnExitChangeModule()
    {
        // ChangeModule is also passed before the first batter of the match, when no half inning
        // has ended and the sides must stay.
        if (!isNewHalf)
            return;
        isNewHalf = false;
        // The base handler is called on purpose: this class's own override would only set
        // isNewHalf again.
        base.OnExitChangeInningEnd();
        gameMgr.RecoveryPitcherStamina();
    }

    protected override void OnUpdateChangePlayer() => NextWhenOver(GameStateType.ChangePlayer, stateBeforePitch);

    protected override void OnEnterChangeModule() => gameInterface.OnChangeSinglePlayModule();

    protected override void OnUpdateChangeModule() => Next(GameStateType.BatterAdmission);
}
