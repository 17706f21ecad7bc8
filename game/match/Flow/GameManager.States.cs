using Tarq.Mechanism;

namespace Match;

/// <summary>Changes of state, module and inning, and the reset between plays.</summary>
partial class GameManager
{
    /// <summary>The end of the game has been requested.</summary>
    public bool isEnding { get; private set; }

    /// <summary>The relay's event with the rewards has come.</summary>
    public bool hasRelayEnded { get; private set; }

    public GameStateType GetGameState() => gameState.state;

    public GameStateType GetNextGameState() => gameState.nextState;

    /// <summary>The one way to request a state. GameEnd first leads to the fitting ceremony, which then asks for it again.</summary>
    public void SetGameState(GameStateType type, bool force = false, bool fromGameEndDirection = false)
    {
        if (type != GameStateType.ChangeInningEnd && GetGameState() == GameStateType.ChangeInning)
            gameState.SetState(GameStateType.ChangeInningEnd, true);
        if (type is GameStateType.Ready2Hit or GameStateType.ThrowStart && attackTeam.curBatter != null)
            PlayEvents.Raise(OFFENSE_EVENT_TYPE.BatterWait);
        isEnding |= type == GameStateType.GameEnd;
        if (type == GameStateType.GameEnd && !fromGameEndDirection)
        {
            PlayEvents.Raise(OFFENSE_EVENT_TYPE.Reset);
            type = GetEndingState();
        }
        gameState.SetState(type, force);
    }

    /// <summary>The relay has ended the match. A simulated one has usually come to its end by itself, and doesn't play it again.</summary>
    public void OnMatchEnd()
    {
        hasRelayEnded = true;
        if (!isEnding)
            SetGameState(GameStateType.GameEnd);
    }

    /// <summary>How the game ends. The play modules handle a walk-off home run themselves.</summary>
    public GameStateType GetEndingState()
    {
        if (gameInfo.awayScore == gameInfo.homeScore)
            return GameStateType.Draw;
        var winner = gameInfo.homeScore > gameInfo.awayScore ? homeTeam : awayTeam;
        if (winner == defenseTeam)
            return GameStateType.WinningDefense;
        if (!ActState.IsWalkOff(0) || gameInfo.hitResult == HitResult.Homerun)
            return GameStateType.Champion;
        return PlayEngine.INFO_CONTAINER.StealOrHoldOrWildPitch ? GameStateType.GoodBye_BaseRunning : GameStateType.GoodBye_Hit;
    }

    /// <summary>Unless forced, the switch waits for the end of the turn.</summary>
    public void ChangeModule(PlayModuleType type, bool force = false)
    {
        gameModule.Change(type, force, GetGameState());
        gameModuleUI.Change(type, force, GetGameState());
    }

    public void ChangeInning(InningType type, bool bSimulator = false, bool bEnvChangeForce = false)
    {
        awayTeam.isPitcherChange = homeTeam.isPitcherChange = false;
        if (bSimulator)
            return;
        int halvesPlayed = (gameInfo.inning - 1) * 2 + (type == InningType.Bottom ? 1 : 0);
        Tarq.World.Environment.Change(halvesPlayed, -1, bEnvChangeForce);
    }

    public void SetupCoaches()
    {
        var side = gameInfo.inningType == InningType.Top ? COACH_EVENT_TYPE.SetupAway : COACH_EVENT_TYPE.SetupHome;
        PlayEvents.Raise(side, attackTeam.teamInfo.uniformTID);
    }

    public void OnReset()
    {
        StopThrowTimer();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Reset);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.Reset);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.Reset);
        PlayEvents.Raise(COACH_EVENT_TYPE.Reset);
        ballMgr.Reset();
        gameAct.shift.OnDefenseFormation();
        stadiumMgr.AllInActive_SlideEffect();
    }

    public void OnReset_HomerunDerby()
    {
        StopThrowTimer();
        PlayEvents.Raise(HOMERUNDERBY_EVENT_TYPE.Reset);
        ballMgr.Reset();
        gameAct.shift.OnDefenseFormation();
    }

    void StopThrowTimer()
    {
        FromPitcherThrowTimer.Active = false;
        FromPitcherThrowTimer.Time = 0;
    }

    /// <summary>Tells the play engine who decides for the fielders and for the runners.</summary>
    public void RefreshControlType() =>
        PlayEngine.EVENT_MANAGER.OnSetup_ControlType(
            defenseTeam.isControl,
            defenseTeam.isAI,
            isAutoThrow,
            attackTeam.isControl,
            attackTeam.isAI,
            isAutoRun
        );

    /// <summary>The client that decided for one of the sides is gone, perhaps in the middle of a play.</summary>
    public void TakeOverPlay(bool hasRunners, bool hasFielders)
    {
        if (
            GetGameState()
            is not (GameStateType.Hit or GameStateType.Hold or GameStateType.ThrowEnd or GameStateType.Control or GameStateType.ControlEnd)
        )
            return;
        if (hasRunners)
            AIFunc.OnTakenOver();
        if (!hasFielders)
            return;
        PlayEngine.DEFENSE_MANAGER.OnTakenOver();
        Instance.matchProtocol!.SendMissingReaches();
    }

    public void RefreshPlayerStatus() => ForEachPlayer(static player => player.playerAttribute.RefreshAttributes());

    public void RefreshPlayerRecord() => ForEachPlayer(static player => player.recorder?.RefreshTotalReocrd());

    public void RefreshPlayerShadow() => ForEachPlayer(static player => player.RefreshShadow());

    void ForEachPlayer(Action<Player> action)
    {
        attackTeam.ForEachPlayer(action);
        defenseTeam.ForEachPlayer(action);
    }

    public void RecoveryPitcherStamina()
    {
        if (isLocalGame)
            defenseTeam.pitcher?.RecoveryStamina();
    }

    /// <summary>This client takes a networked match over: it sends what the other one was expected to.</summary>
    public void OnSynchMatchState()
    {
        var protocol = Instance.matchProtocol!;
        switch (GetGameState())
        {
            case GameStateType.None:
                SetGameState(GameStateType.Wait, true);
                break;
            case GameStateType.StartWait or GameStateType.Wait:
                protocol.OnSend_N_MATCH_SYNC();
                break;
            case GameStateType.ThrowWait:
                gameAct.pitching.CatcherLead();
                gameAct.pitching.OnPitchInfo();
                protocol.OnSend_N_MATCH_READY2HIT_PITCHER();
                protocol.OnSend_N_MATCH_READY2HIT_BATTER();
                break;
            case GameStateType.ThrowStart or GameStateType.Throw or GameStateType.Hit:
                gameInfo.SetAttackThrowEnd(true);
                break;
            case GameStateType.Pause when !gameInfo.isMyPause:
                protocol.OnSend_N_MATCH_PAUSE(myTeam == awayTeam, pause: false, bDecease: false);
                break;
        }
    }
}
