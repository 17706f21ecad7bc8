/*
 * Takes a play through its home run, its runs and the end of the turn. A home run either ends the
 * game at once or starts the trot round the bases; runs batted in may get a direction of their own
 * before Score. OnEnterHomeRun may set hrDugoutDirection, OnEnterScore acts on it, and
 * OnExitTurnEnd uses it to know that the field must be set up again. TurnEnd records the play on
 * entry and clears it only on exit.
 */
using Tarq.Mechanism;

namespace Match;

// Home runs, runs, and the end of the turn.
partial class BasePlayModule
{
    // The dugout celebrates a home run only while the game is still close: the batting side's lead with it lies between these.
    const int leastLeadToCelebrate = -3,
        mostLeadToCelebrate = 5;

    protected virtual void OnEnterHomeRun()
    {
        StartHomeRun();
        int runs = runsOfPlay;
        if (ActState.IsWalkOff(runs))
        {
            Next(GameStateType.GoodBye_HomeRun);
            return;
        }
        int homeLead = gameInfo.homeScore - gameInfo.awayScore;
        // The score does not yet hold these runs, so they are added. Behind 3 to 5 at home, a
        // two-run home run gives -2 + 2 = 0.
        int lead = (isHomeBatting ? homeLead : -homeLead) + runs;
        if (lead is >= leastLeadToCelebrate and <= mostLeadToCelebrate)
        {
            // True when the side was level or behind before and is now level or ahead: one behind
            // with two runs gives a lead of 1, within 0 to 2. Such a home run is always
            // celebrated, others about half the time.
            bool turnsGame = lead >= 0 && lead <= runs;
            hrDugoutDirection = turnsGame || Chance.Play.Int(0, 100) < 50;
        }
        PlayDirection(IngameDirectionType.HomeRun_base1);
    }

    protected void StartHomeRun()
    {
        // Relies on the four home run results being consecutive: no runners gives SoloHomerun,
        // three give the last of them.
        var result = TurnResult.SoloHomerun + Math.Min(runnersOnBase, 3);
        gameInfo.SetTurnResult(result);
        gameInterface.OnTurnResult(result, null);
        gameSound.PlaySound(EffectSoundType.CallHomeRun);
        gameSound.crowd.AnswerHomeRun(isHomeBatting);
        gameSound.PlayCheer(isHomeBatting ? CheerSoundType.Homerun_Home : CheerSoundType.Homerun_Away);
        // Raised before the HomeRun events, so that the batter has been made a runner by then.
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ChangeBatter2Runner);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.HomeRun);
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.HomeRun);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.HomeRun);
    }

    protected virtual void OnUpdateHomeRun() { }

    protected virtual void OnExitHomeRun() { }

    protected virtual void OnEnterHomeRunDugout() { }

    protected virtual void OnUpdateHomeRunDugout() { }

    protected virtual void OnExitHomeRunDugout() { }

    protected void OnDirectionHomerunDugout()
    {
        // If the direction did not play, the flag is cleared, so that OnExitTurnEnd does not
        // rebuild a field that was never left.
        if (PlayDirection(IngameDirectionType.Dugout_Homerun_Team_Ceremony) > 0)
            stadiumMgr.SetDugoutActive(false);
        else
            hrDugoutDirection = false;
    }

    protected void OnRestoreGamePlayDugout()
    {
        // Everyone is hidden before coaches and fielders are set up anew, so that none is shown
        // twice.
        HideEveryone();
        gameMgr.SetupCoaches();
        CreateFielders();
        stadiumMgr.SetDugoutActive(true);
        hrDugoutDirection = false;
    }

    protected virtual void OnEnterRunBattedIn()
    {
        // With no direction to show there is nothing to wait for, and rbiDirection is not set, so
        // TurnEnd still raises the coach's event.
        if (!ActState.OnDirectionRunBattedIn())
        {
            NextNow(GameStateType.Score);
            return;
        }
        // The fielders stop as they do for a home run.
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.HomeRun);
        rbiDirection = true;
    }

    protected virtual void OnUpdateRunBattedIn()
    {
        if (IsTimeOver(GameStateType.RunBattedIn))
            NextNow(GameStateType.Score);
    }

    protected virtual void OnExitRunBattedIn() { }

    protected virtual void OnEnterScore()
    {
        gameSound.PlaySound(EffectSoundType.Score);
        if (gameInfo.hitResult is not (HitResult.Homerun or HitResult.GroundDouble))
            gameSound.PlayCommentary(defenseTeam.isMyTeam ? CommentarySituation.LostPoint : CommentarySituation.GainPoint);
        // Can only switch the celebration off, never on.
        hrDugoutDirection &= !gameInfo.skipsCelebration;
        if (hrDugoutDirection)
            OnDirectionHomerunDugout();
    }

    protected virtual void OnUpdateScore() { }

    protected virtual void OnExitScore() { }

    protected virtual void OnRecording() => GameRecorder.OnPlay(ActState.ReadPlay());

    protected virtual void OnEnterTurnEnd()
    {
        // OnUpdateHit sent this foul to Control without calling CallFoul, so its strike has not
        // been counted yet.
        if (gameInfo.isFoul && isFoulFenceCatchFail)
            CountFoul();
        // Recording reads the result and the outs from gameInfo, so it goes before ProcessTurnEnd.
        OnRecording();
        PlayEvents.Raise(JUDGE_EVENT_TYPE.TurnEnd);
        if (!rbiDirection)
            PlayEvents.Raise(COACH_EVENT_TYPE.TurnEnd);
        gameInfo.ProcessTurnEnd();
        defenseTeam.IncPitchAnalysisData(ballMgr.splineZeroPos, pitcher.playerAttribute.GetPitchTypeByID(gameInfo.pitchTID));
    }

    protected virtual void OnUpdateTurnEnd() { }

    protected virtual void OnExitTurnEnd()
    {
        gameAct.Reset();
        gameInfo.ResetResult();
        gameMgr.gameRecorder.ChangeScore();
        // The report that ends the game must hold its decisions: the user may leave before the next.
        if (gameMgr.gameKeeper != null && gameInfo.IsGameEnd())
            GameRecorder.OnGameEnd();
        GameKeeper.OnSend_INGAME_TURNEND();
        pitcher.playerAttribute.RefreshAttributes();
        // Still set only if the dugout scene was shown, which is when the players and coaches have
        // to be put back.
        if (hrDugoutDirection)
            OnRestoreGamePlayDugout();
    }
}
