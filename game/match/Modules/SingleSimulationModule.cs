/*
 * Plays a whole match with the computer on both sides, passing through the states of
 * SinglePlayModule but cutting their waits and presentation. Many update handlers request the next
 * state at once, while FinishTurn, LeaveThrowEnd and AddRuns are shared with the played match, so
 * turns and runs follow the same rules. Inning change and game end still last a real second,
 * measured against the time scale. SimulatingEnd leaves the match and puts the time scale back to
 * 1.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>The computer plays both teams at high speed, with the whole play engine and next to no presentation.</summary>
public class SingleSimulationModule : SinglePlayModule
{
    /// <summary>When the simulation began, in real seconds since the start of the application.</summary>
    float startTime { get; set; }

    public override PlayModuleType GetModuleType() => PlayModuleType.SingleSimulation;

    /// <summary>The timer counts game seconds: as many as the time scale make one real second.</summary>
    bool hasLastedRealSecond => timer.Time > Clock.timeScale;

    public override bool Initialize(GameManager gm)
    {
        startTime = 0;
        base.Initialize(gm);
        // Has to follow base.Initialize, which gives the user's team to the player and unlocks the
        // camera; done earlier, this and the lock below would be overwritten.
        LetComputerPlayBothSides();
        gameCamera.SetLock(true);
        return true;
    }

    protected override void OnEnterAirView() => GameRecorder.OnGameStart();

    protected override void OnUpdateAirView() => Next(GameStateType.SimulatingIntro);

    protected override void OnEnterSimulatingIntro()
    {
        startTime = Clock.realTime;
        TakeTheField();
        gameMgr.SetupCoaches();
    }

    /// <summary>
    /// Skips the lineup states; isNewHalf is still false, so leaving ChangeModule does not swap the
    /// sides.
    /// </summary>
    protected override void OnUpdateSimulatingIntro() => Next(GameStateType.ChangeModule);

    protected override void OnUpdatePitcherAdmission() => Next(GameStateType.Ready2Hit);

    protected override void OnEnterBatterAdmission()
    {
        if (!BringUpBatter())
            return;
        gameInfo.ResetHoldCount();
        ShiftForBatter();
    }

    protected override void OnUpdateBatterAdmission()
    {
        if (timer.Time > Clock.delta)
            StopAndNext(GameStateType.Ready2Hit);
    }

    protected override void OnEnterReady2Hit()
    {
        base.OnEnterReady2Hit();
        ShowAtBatNameCards();
        PlayDirection(IngameDirectionType.Default);
        // With a player change reported, the stopped timer keeps OnUpdateReady2Hit from going on
        // to the pitch, and the state lasts until something else requests the next.
        if (gameAct.change.manager.IsChanged())
            timer.Active = false;
    }

    protected override void OnUpdateReady2Hit()
    {
        gameAct.pitching.OnPitchInfo();
        Next(GameStateType.ThrowWait);
    }

    protected override void OnEnterThrowStart()
    {
        PlayEngine.SetParameterTrigger(E_PLAYER_POSITION.ePP_P, nameof(E_PARAMETER_DEFENDER.PitcherWait), false);
        base.OnEnterThrowStart();
    }

    protected override void OnExitThrowStart() => timer.Active = false;

    protected override void OnUpdateHit()
    {
        BeginPlay();
        timer.Active = false;
        // A foul that was caught is an out and not a dead ball: with FlyOut or BuntOut the play
        // goes on to Control, while other fouls end the turn here.
        if (gameInfo.isFoul && gameInfo.hitResult is not (HitResult.FlyOut or HitResult.BuntOut))
        {
            // The end of the turn counts the strike of a foul that was missed at the fence.
            CallFoul(countsStrike: !isFoulFenceCatchFail);
            Next(GameStateType.TurnEnd);
            return;
        }
        if (gameInfo.hitResult == HitResult.BuntOut)
            ActState.OnJudgeRunnerOut(E_PLAYER_POSITION.ePP_BATTER, isOut: true, isFlyOut: false);
        Next(GameStateType.Control);
    }

    protected override void OnEnterThrowEnd() => JudgePitch(showsStrikeOut: false);

    /// <summary>
    /// Does not look at the play time, so the state ends in the first update in which no steal is
    /// on.
    /// </summary>
    protected override void OnUpdateThrowEnd() => LeaveThrowEnd();

    protected override void OnEnterHold() => FollowStealOnHold();

    protected override void OnUpdateTurnEnd()
    {
        // Needs no stopped timer: the requested change comes at the latest at the end of this
        // fixed step, so the turn is finished once.
        var next = FinishTurn();
        gameMgr.SetGameState(next, force: next == GameStateType.GameEnd);
    }

    protected override void OnEnterHomeRun()
    {
        StartHomeRun();
        // The runs are not on the board until Score, so they are passed here: two runners and the
        // batter make 3.
        if (ActState.IsWalkOff(runnersOnBase + 1))
            Next(GameStateType.GoodBye_HomeRun);
    }

    protected override void OnUpdateHomeRun() => StopAndNext(GameStateType.Score);

    protected override void OnEnterScore()
    {
        AddRuns();
        PlayEvents.Raise(COACH_EVENT_TYPE.TurnEnd);
    }

    protected override void OnUpdateScore() => Next(GameStateType.TurnEnd);

    protected override void OnEnterChangeInning() => EndHalfInning();

    protected override void OnUpdateChangeInning()
    {
        // At a time scale of 8, the timer has to pass 8 game seconds.
        if (hasLastedRealSecond)
            StopAndNext(GameStateType.ChangeInningEnd);
    }

    protected override void OnEnterChangePlayer()
    {
        RebuildField();
        if (gameAct.change.showsDefense)
            foreach (var change in gameAct.change.defenseTeamChangeList)
                AnnounceDefenseChange(change);
        // Only the first attacking change is announced, and the state then lasts until the
        // inherited update finds its play time over. Without one, the changes are cleared and
        // Ready2Hit is requested at once.
        if (gameAct.change.offenseTeamChangeList is [var attacker, ..])
        {
            AnnounceOffenseChange(attacker);
            // A substitute who is not the batter leaves the fielders' shift as it is.
            if (attacker.inPlayer.isBatter)
                ShiftForBatter();
            return;
        }
        gameAct.change.Clear();
        Next(GameStateType.Ready2Hit);
    }

    protected override void OnEnterGameEnd() => CloseRecords();

    protected override void OnUpdateGameEnd()
    {
        if (hasLastedRealSecond)
            StopAndNext(GameStateType.SimulatingEnd);
    }

    protected override void OnEnterSimulatingEnd() => SetTimeScale(1);

    protected override void OnUpdateSimulatingEnd()
    {
        timer.Active = false;
        // The change must be forced: a deferred one would enter GameExit after the reset below,
        // and the match would be left at simulation speed.
        NextNow(GameStateType.GameExit);
        // Entering a state has set the simulation's speed again.
        SetTimeScale(1);
    }
}
