/*
 * Handles the states that interrupt play: waiting, the turnover between half innings and the
 * presentation of substitutions. A half inning closes in two states: ChangeInning raises the
 * end-of-inning events and turns the sides on its exit, then ChangeInningEnd clears the old
 * players and sets up the new field on its own exit. A substitution rebuilds the field first,
 * presents one change and goes on to Ready2Hit. Update handlers with an empty body ask for no next
 * state, so those states last until something else requests one.
 */
using Tarq.Mechanism;

namespace Match;

// Waits, the change of sides and substitutions.
partial class BasePlayModule
{
    /// <summary>
    /// Serves both StartWait and Wait, which share these handlers in the table.
    /// </summary>
    protected virtual void OnEnterWait()
    {
        PlayEvents.Raise(JUDGE_EVENT_TYPE.DeActive);
        PlayDirection(IngameDirectionType.Wait_01);
    }

    protected virtual void OnUpdateWait() { }

    protected virtual void OnExitWait() { }

    protected virtual void OnEnterGameWait() => PlayDirection(IngameDirectionType.Wait_01);

    protected virtual void OnUpdateGameWait() { }

    protected virtual void OnExitGameWait() { }

    protected virtual void OnEnterAppPause() => PlayDirection(IngameDirectionType.Wait_01);

    protected virtual void OnUpdateAppPause()
    {
        // This wait has a limit: when it is over the interface's game exit is called, and no next
        // state is requested here.
        if (IsTimeOver(GameStateType.AppPause))
            gameInterface.OnGameExit();
    }

    protected virtual void OnExitAppPause() { }

    protected virtual void OnEnterNetPlayWait() { }

    protected virtual void OnUpdateNetPlayWait() { }

    protected virtual void OnExitNetPlayWait() { }

    protected virtual void OnEnterReconnect() { }

    protected virtual void OnUpdateReconnect() { }

    protected virtual void OnExitReconnect() { }

    protected virtual void OnEnterChangeInning()
    {
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.ChangeInning);
        EndHalfInning();
        PlayBGM(BGMSoundType.InGame_InningChange);
        PlayDirection(IngameDirectionType.ChangeInning);
        gameSound.PlayCommentary(CommentarySituation.InningChange);
    }

    /// <summary>
    /// Ends the half without music, camera or commentary, so a subclass with its own presentation
    /// can still call it. It runs before gameInfo.ChangeInning(), which comes only on the exit of
    /// the state.
    /// </summary>
    protected void EndHalfInning()
    {
        // In a live match the relay ends the turn, and nobody has hidden the last batter yet.
        PlayEngine.SetActorActive(E_PLAYER_POSITION.ePP_BATTER, false);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ChangeInning);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.InningEnd);
        PlayEvents.Raise(COACH_EVENT_TYPE.InningEnd);
        gameInfo.ResetHoldCount();
    }

    protected virtual void OnUpdateChangeInning() => StopAndNextWhenOver(GameStateType.ChangeInning, GameStateType.ChangeInningEnd);

    protected virtual void OnExitChangeInning()
    {
        StopBGM(BGMSoundType.InGame_InningChange);
        gameInfo.ChangeInning();
        // The half is read after gameInfo.ChangeInning(), so the manager is given the one about to
        // start; in the other order it would get the one just ended.
        gameMgr.ChangeInning(gameInfo.inningType, bSimulator: false, bEnvChangeForce: false);
        ballMgr.Reset();
    }

    protected virtual void OnEnterChangeInningEnd() { }

    protected virtual void OnUpdateChangeInningEnd() { }

    protected virtual void OnExitChangeInningEnd()
    {
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Clear);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ClearRunner);
        PlayEvents.Raise(COACH_EVENT_TYPE.Clear);
        // Hiding comes before the fielders are created, or it would take the new ones out of view
        // as well.
        HideEveryone();
        CreateFielders();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Setup);
        // The tie-break runner is placed after ClearRunner, which would otherwise sweep him away
        // with the old ones.
        if (gameInfo.isTieBreaking)
            ActState.SetTieBreakingRunner();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Setup);
        gameMgr.SetupCoaches();
    }

    /// <summary>One change is presented: the user's side's when both sides have made some.</summary>
    protected virtual void OnEnterChangePlayer()
    {
        PlayBGM(BGMSoundType.InGamePlayerChange);
        // The field is rebuilt before anything is shown, so the pictures and the shift work with
        // the players now in the line-up.
        RebuildField();
        // Both patterns need a list with at least one entry, so null and empty lists are passed
        // over. With showsDefense set but no defensive change, the attack's first change is shown;
        // of three defensive changes only the first is. When neither branch matches, the state
        // just runs out its time.
        if (gameAct.change.showsDefense && gameAct.change.defenseTeamChangeList is [var fielder, ..])
        {
            AnnounceDefenseChange(fielder);
            if (fielder.isSwap)
                PlayDirection(IngameDirectionType.Lineup_Def);
            else
                PresentFielder(fielder.inPlayer);
        }
        else if (gameAct.change.offenseTeamChangeList is [var attacker, ..])
        {
            AnnounceOffenseChange(attacker);
            PresentAttacker(attacker.inPlayer);
        }
    }

    /// <summary>
    /// Runners are spared by runnerExeption, while pitcher, batter and defenders are created anew.
    /// The Setup event and the reset follow the creation, and the recorder comes last because it
    /// takes the batter and pitcher just made.
    /// </summary>
    protected void RebuildField()
    {
        ballMgr.Reset();
        PlayEngine.SetActorActive(E_PLAYER_POSITION.ePP_BATTER, false);
        PlayEngine.SetAllActorActive(active: false, runnerExeption: true);
        playerMgr.CreatePitcher();
        playerMgr.CreateBatter();
        playerMgr.CreateDefender();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Setup);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.Reset);
        gameMgr.OnReset();
        GameRecorder.OnEnterAtBat(batter, pitcher);
    }

    protected void AnnounceDefenseChange(ChangeInfo change)
    {
        // The first argument tells the sides apart: false for the defence, true in
        // AnnounceOffenseChange.
        gameAct.change.SetChangePlayerRole(false, change.inPlayer.actorPosition);
        // The key must match the one the handler was attached under; it is a plain string, so the
        // compiler can't catch a slip.
        gameInterface.ExeDelegate("SetChangeNameCard", change.outPlayer, change.inPlayer);
    }

    protected void AnnounceOffenseChange(ChangeInfo change)
    {
        // Of the two announcements only the attack's is recorded here, with the man going out
        // before the man coming in.
        GameRecorder.OnSituation(GameSituationType.CHANGE_OUT, change.outPlayer, 0);
        GameRecorder.OnSituation(GameSituationType.CHANGE_IN, change.inPlayer, 0);
        gameAct.change.SetChangePlayerRole(true, change.inPlayer.actorPosition);
        gameInterface.ExeDelegate("SetChangeNameCard", change.outPlayer, change.inPlayer);
    }

    void PresentFielder(Player player)
    {
        // The pitcher has a picture for each hand and the catcher one of his own; the other
        // fielders share one that is told the position.
        if (player.isPitcher)
        {
            PlayDirection(player.isLeftHand ? IngameDirectionType.ChangePitcher_L : IngameDirectionType.ChangePitcher_R);
            gameSound.PlayCommentary(CommentarySituation.PitcherChange, player.uPlayerID);
        }
        else if (player.actorPosition == E_PLAYER_POSITION.ePP_C)
            PlayDirection(IngameDirectionType.ChangeCatcher);
        else
            PlayDirection(IngameDirectionType.ChangeDefender, player.actorPosition);
    }

    void PresentAttacker(Player player)
    {
        // An attacker who is not the batter is shown as a runner and ends the method here, since
        // the defence shifts only for a new batter.
        if (!player.isBatter)
        {
            PlayDirection(IngameDirectionType.ChangeRunner, player.actorPosition);
            return;
        }
        PlayDirection(player.isLeftHand ? IngameDirectionType.ChangeBatter_L : IngameDirectionType.ChangeBatter_R);
        gameSound.PlayCommentary(CommentarySituation.BatterChange, player.uPlayerID);
        ShiftForBatter();
    }

    /// <summary>
    /// Goes straight to Ready2Hit, past BatterAdmission: RebuildField has already created the
    /// batter and opened his at-bat in the recorder.
    /// </summary>
    protected virtual void OnUpdateChangePlayer() => NextWhenOver(GameStateType.ChangePlayer, GameStateType.Ready2Hit);

    protected virtual void OnExitChangePlayer()
    {
        StopBGM(BGMSoundType.InGamePlayerChange);
        // Cleared on leaving and not sooner, because the enter handler reads these lists; entries
        // left behind could be presented again at the next substitution.
        gameAct.change.Clear();
    }

    protected virtual void OnEnterPause()
    {
        // Earlier entries are dropped before the manager starts again; it is told true when the
        // user's side is batting.
        gameAct.change.manager.Clear();
        gameAct.change.manager.Start(attackTeam.isMyTeam);
        gameMgr.RefreshPlayerStatus();
    }

    protected virtual void OnUpdatePause() { }

    protected virtual void OnExitPause() { }

    protected virtual void OnEnterChangeModule() { }

    protected virtual void OnUpdateChangeModule() { }

    protected virtual void OnExitChangeModule() { }

    protected virtual void OnEnterSimulatingIntro() { }

    protected virtual void OnUpdateSimulatingIntro() { }

    protected virtual void OnExitSimulatingIntro() { }

    protected virtual void OnEnterSimulatingEnd() { }

    protected virtual void OnUpdateSimulatingEnd() { }

    protected virtual void OnExitSimulatingEnd() { }
}
