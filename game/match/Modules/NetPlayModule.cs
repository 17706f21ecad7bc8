using Net;
using static Match.GameStateType;

namespace Match;

/// <summary>
/// A live match in which the user plays. Where a local module moves on when a state's time has passed, this one tells the relay and
/// stays; the relay's next event moves both clients.
/// </summary>
public class NetPlayModule : BasePlayModule
{
    /// <summary>Real seconds for which the match has waited for the user since he last touched anything.</summary>
    float touchTime;
    Vector2 lastPointer;

    /// <summary>After a foul or a pick-off the turn has ended here before the relay says so.</summary>
    bool isTurnRecorded;

    protected static MatchProtocol matchProtocol => Instance.matchProtocol!;
    protected bool isRunning => gameInfo.NetMatch_PlayerStatus > MatchPlayerStatus.Loading;
    protected bool isUserAway => gameMgr.awayTeam.isMyTeam;

    protected static float Rule(IngameCommonData rule) => IngameCommonTBL.GetData(rule);

    public override PlayModuleType GetModuleType() => PlayModuleType.NetPlay;

    public override bool Initialize(GameManager gm)
    {
        base.Initialize(gm);
        gameInfo.takeOverTime = Rule(IngameCommonData.VsUser_WatchGame_ConversionTime);
        if (isRunning)
            TakeOver();
        else
        {
            matchProtocol.OnSend_N_USER_STATUS(MatchPlayerStatus.Ready);
            PlayDirection(IngameDirectionType.Wait_01);
        }
        return true;
    }

    /// <summary>The user has switched to this module in a running match.</summary>
    protected virtual void TakeOver()
    {
        matchProtocol.OnSend_N_USER_STATUS(MatchPlayerStatus.Play);
        gameMgr.myTeam.controlType = ControlType.Player;
        gameCamera.SetLock(false);
    }

    public override float CalcTimeScale(GameStateType type) =>
        GameSpeedTBL.GetData(
            type switch
            {
                Ready2Hit or ThrowWait => GameSpeedType.Versus_Speed,
                Throw => GameSpeedType.Versus_Throw_Speed,
                _ => GameSpeedType.Versus_Defense_Speed,
            }
        );

    public override void OnUpdate(GameStateType type)
    {
        base.OnUpdate(type);
        // A pitch that has arrived lasts until the other client says what its batter did.
        bool isBatterAwaited = type == Throw && !isAttackDecidedHere && timer.Time > gameInfo.ballReachTime;
        gameInfo.isWaitingForOther = isBatterAwaited || (IsEndedByRelay(type) && (!timer.Active || type == ControlEnd));
        WatchForIdleUser(type);
    }

    /// <summary>When this client has done its part, the state lasts until the other one has come as far.</summary>
    public static bool IsEndedByRelay(GameStateType state) =>
        state
            is DefenseLineupInfo
                or PitcherAdmission
                or PlayerCompare
                or ThrowWait
                or ThrowEnd
                or ControlEnd
                or HomeRun
                or Score
                or TurnEnd
                or ChangeInningEnd
                or ChangePlayer;

    /// <summary>The computer takes over from a user who does nothing, so that the other one need not wait for each countdown.</summary>
    protected virtual void WatchForIdleUser(GameStateType state)
    {
        // The on-screen stick has a finger of its own, which is always down.
        bool isTouched = Input.touches.Any(static touch => touch.fingerId != UI.StickFinger.finger) || Input.pointerPosition != lastPointer;
        lastPointer = Input.pointerPosition;
        if (isTouched || state is Pause or Reconnect)
            touchTime = 0;
        else
            touchTime += Clock.fixedDelta / Clock.timeScale;
        gameInfo.takeOverTime = Rule(IngameCommonData.VsUser_WatchGame_ConversionTime) - touchTime;
        // The switch re-enters the state, which is safe only in this one.
        if (gameInfo.takeOverTime < 0 && state == Ready2Hit && gameMgr.GetNextGameState() == None)
            gameMgr.ChangeModule(PlayModuleType.NetView, true);
    }

    void StopAndSync()
    {
        timer.Active = false;
        matchProtocol.OnSend_N_MATCH_SYNC();
    }

    void SyncWhenOver(GameStateType state)
    {
        if (IsTimeOver(state))
            StopAndSync();
    }

    /// <summary>Whoever comes back looks at the field of the half inning in play until he is let in, before the next batter.</summary>
    protected override void OnEnterWait()
    {
        base.OnEnterWait();
        if (Instance.dataMgr is not { gameLoader: { isContinue: true } kept })
            return;
        gameInfo.SetInning(kept.playInning);
        gameInfo.SetInningType(kept.playInningType);
        gameMgr.ChangeInning(kept.playInningType, bEnvChangeForce: true);
        TakeTheField();
        gameMgr.SetupCoaches();
    }

    protected override void OnUpdateGameWait()
    {
        if (!IsTimeOver(GameStateType.Wait))
            return;
        matchProtocol.OnSend_N_USER_STATUS(MatchPlayerStatus.Play);
        StopAndSync();
    }

    /// <summary>A live match begins here, without the air view.</summary>
    protected override void OnEnterStadiumInfo()
    {
        PlayBGM(BGMSoundType.InGame_Start);
        TakeTheField();
        base.OnEnterMatchInfo();
    }

    protected override void OnUpdateDefenseLineupInfo() => SyncWhenOver(DefenseLineupInfo);

    protected override void OnUpdatePitcherAdmission() => SyncWhenOver(PitcherAdmission);

    protected override void OnUpdateBatterAdmission() => StopAndNextWhenOver(BatterAdmission, PlayerCompare);

    protected override void OnEnterPlayerCompare()
    {
        base.OnEnterPlayerCompare();
        gameInfo.playerStatusTime = Rule(IngameCommonData.VsUser_PlayerInfoTime);
    }

    protected override void OnUpdatePlayerCompare()
    {
        gameInfo.playerStatusTime = Rule(IngameCommonData.VsUser_PlayerInfoTime) - timer.Time;
        if (gameInfo.playerStatusTime < 0)
            StopAndSync();
    }

    protected override void OnEnterReady2Hit()
    {
        gameMgr.RefreshControlType();
        // A pause may have called off a pick-off or an intentional walk that was chosen already.
        gameAct.hold.Reset();
        gameInfo.ResetResult();
        // Or it may have cut the batter's arrival short.
        GameRecorder.OnEnterAtBat(batter, pitcher);
        base.OnEnterReady2Hit();
        gameInfo.pitchAndStealTime = Rule(IngameCommonData.VsUser_ActionLimitTime);
        matchProtocol.OnSend_N_MATCH_SWITCH_DEFFORM();
    }

    protected override void OnUpdateReady2Hit() => CountDownPitch("OnPitch");

    protected override void OnEnterThrowRelease()
    {
        base.OnEnterThrowRelease();
        gameInfo.pitchAndStealTime = Rule(IngameCommonData.VsUser_ActionLimitTime);
    }

    protected override void OnUpdateThrowRelease() => CountDownPitch("OnPitchRelease");

    /// <param name="timeOutEvent">Makes the pitcher's controls throw.</param>
    void CountDownPitch(string timeOutEvent)
    {
        if (gameInfo.pause)
            return;
        gameInfo.pitchAndStealTime = Rule(IngameCommonData.VsUser_ActionLimitTime) - timer.Time;
        if (gameInfo.isPitchStart || gameInfo.pitchAndStealTime >= 0)
            return;
        timer.Active = false;
        if (!defenseTeam.isControl)
        {
            Next(ThrowWait);
            return;
        }
        gameAct.pitching.CatcherLead();
        gameInterface.ExeDelegate(timeOutEvent);
    }

    protected override void OnUpdateThrowWait()
    {
        timer.Active = false;
        if (defenseTeam.isAI)
        {
            gameAct.pitching.CatcherLead();
            gameAct.pitching.OnPitchInfo();
        }
        matchProtocol.OnSend_N_MATCH_READY2HIT_PITCHER();
        matchProtocol.OnSend_N_MATCH_READY2HIT_BATTER();
    }

    protected override void OnEnterThrow()
    {
        matchProtocol.OnPitchReleased(firstFlightTime - Clock.fixedDelta);
        base.OnEnterThrow();
    }

    protected override void OnEnterHit()
    {
        base.OnEnterHit();
        if (attackTeam.isControl)
            matchProtocol.OnSend_N_MATCH_HIT();
    }

    protected override void OnEnterThrowEnd()
    {
        base.OnEnterThrowEnd();
        if (!isAttackDecidedHere)
            return;
        gameInfo.SetAttackThrowEnd(true);
        matchProtocol.OnSend_N_MATCH_THROWEND();
    }

    protected override void OnUpdateThrowEnd()
    {
        if (!isStealOn)
            SyncWhenOver(ThrowEnd);
    }

    protected override void OnUpdateControl()
    {
        base.OnUpdateControl();
        if (!IsEnabledTurnEnd())
            timer.Time = 0;
        else if (IsTimeOver(Control))
        {
            matchProtocol.OnSend_N_MATCH_SYNC();
            Next(ControlEnd);
        }
    }

    protected override void OnUpdateHomeRun() => SyncWhenOver(HomeRun);

    protected override void OnUpdateScore() => SyncUnlessWalkOff(Score);

    /// <summary>The relay's word for the end of the turn has booked the play.</summary>
    protected override void OnRecording() { }

    protected override void OnEnterTurnEnd()
    {
        if (!isTurnRecorded)
            base.OnEnterTurnEnd();
        isTurnRecorded = true;
    }

    protected override void OnUpdateTurnEnd() => SyncUnlessWalkOff(TurnEnd);

    /// <summary>A walk-off goes straight to its celebration.</summary>
    void SyncUnlessWalkOff(GameStateType state)
    {
        bool isWalkOff = gameInfo.hitResult != HitResult.Homerun && ActState.IsWalkOff(gameInfo.isScoreApplied ? 0 : runsOfPlay);
        if (isWalkOff || IsTimeOver(state))
            StopAndSync();
    }

    protected override void OnExitTurnEnd()
    {
        base.OnExitTurnEnd();
        isTurnRecorded = false;
        foreach (var team in (Team[])[defenseTeam, attackTeam])
        {
            if (!team.isAI || team.matchPlayerState != MatchPlayerStatus.Play)
                continue;
            gameInfo.SetMainClient(false);
            team.controlType = ControlType.Player;
        }
    }

    protected override void OnUpdateChangeInningEnd() => SyncWhenOver(ChangeInning);

    protected override void OnUpdateChangePlayer() => SyncWhenOver(ChangePlayer);

    protected override void OnUpdatePause()
    {
        gameInfo.changePlayerTime = Rule(IngameCommonData.VsUser_SubstituteTime) * CalcTimeScale(Pause) - timer.Time;
        if (gameInfo.changePlayerTime >= 0)
            return;
        timer.Active = false;
        if (gameInfo.isMyPause)
            matchProtocol.OnSend_N_MATCH_PAUSE(isUserAway, pause: false, bDecease: false);
    }

    protected override void OnEnterReconnect()
    {
        NetworkManager.Inst.Disconnect(SERVER_TYPE.ASERVER);
        // Nothing of the interrupted play may go on and move the match to another state.
        gameInterface.OnPauseClose();
        PlayEngine.UnPause();
        gameAct.Reset();
        gameInfo.ResetResult();
        gameMgr.OnReset();
        PlayDirection(IngameDirectionType.Wait_01);
    }

    protected override void OnUpdateReconnect()
    {
        if (!IsTimeOver(Reconnect))
            return;
        timer.Active = false;
        GProtocol.AX.ConnectAndLogin(NetworkActionDelegate.LeaveMatch);
    }

    protected override void OnEnterAppPause()
    {
        NetworkManager.Inst.Disconnect(SERVER_TYPE.ASERVER);
        base.OnEnterAppPause();
    }
}
