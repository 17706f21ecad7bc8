/*
 * Carries an at-bat from the wait for a pitch until the ball is hit or past the plate, as enter,
 * update and exit handlers of game states. Ready2Hit sets up both sides and starts the countdown,
 * ThrowStart prepares the pitch while the pitcher moves, and Throw flies the ball step by step.
 * EndPitch then chooses the state that follows a pitch nobody hit. The handlers share gameInfo for
 * the chosen pitch and its result, ballMgr for the ball and its path, and timer for the seconds of
 * flight.
 */
using Tarq.Mechanism;

namespace Match;

// From the choice of a pitch until it reaches the plate.
partial class BasePlayModule
{
    /// <summary>Seconds for choosing a pitch or a steal.</summary>
    const float pitchAndStealTime = 5;

    /// <summary>The ball is first shown this many seconds into its flight, clear of the pitcher's hand.</summary>
    protected const float firstFlightTime = 0.05f;

    /// <summary>A held bunt is played once the ball will be this close to the plate, in metres.</summary>
    const float buntDepth = 0.1f;

    /// <summary>A pitch this far behind the plate is over.</summary>
    const float catcherDepth = -1;

    /// <summary>
    /// The batter is created only when none is active, so entering this state again for the next
    /// pitch of an at-bat keeps him.
    /// </summary>
    protected virtual void OnEnterReady2Hit()
    {
        if (!PlayEngine.IsActorActive(E_PLAYER_POSITION.ePP_BATTER))
            playerMgr.CreateBatter();
        gameMgr.OnReset();
        gameMgr.RefreshPlayerRecord();
        if (defenseTeam.isMyTeam)
            gameInterface.OnUserSwitchDefenseFormation();
        ActState.PlayCheer();
        // The argument is true only at a full count, with two strikes and three balls.
        gameSound.crowd.Wait(gameInfo is { strikeCount: 2, ballCount: 3 });
        ActiveAtBatCamera();
        gameInfo.batterFirstBall = false;
        gameAct.steal.OnLeadRunner();
        gameAct.overLead.OnLeadRunner();
        ReadyOffense();
        // With gameForce active neither side's AI may decide on a steal or a hold. Otherwise the
        // two checks are independent, and both run when both teams are AI.
        if (!gameMgr.gameForce.isActive)
        {
            if (attackTeam.isAI)
                gameAct.steal.CheckStealBaseByAI();
            if (defenseTeam.isAI)
                gameAct.hold.CheckHoldBaseByAI();
        }
        defenseTeam.RefreshPitchAnalysisZone();
        gameAct.pitching.CatcherLead();
        gameInfo.pitchAndStealTime = pitchAndStealTime;
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Ready2Hit);
    }

    /// <summary>
    /// Counts down by the fixed step and does not stop at zero, so a reader must test for zero or
    /// less, not for equality.
    /// </summary>
    protected virtual void OnUpdateReady2Hit() => gameInfo.pitchAndStealTime -= Clock.fixedDelta;

    protected virtual void OnExitReady2Hit() { }

    protected virtual void OnEnterThrowWait()
    {
        gameMgr.RefreshControlType();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.PitcherThrowWait);
        gameAct.change.PrepareSubstitute();
    }

    protected virtual void OnUpdateThrowWait() { }

    protected virtual void OnExitThrowWait() { }

    protected virtual void OnEnterThrowRelease()
    {
        if (!attackTeam.isMyTeam)
            ActivePitcherCamera();
    }

    protected virtual void OnUpdateThrowRelease() { }

    protected virtual void OnExitThrowRelease() { }

    /// <summary>
    /// Looked up again at each read. The pitch must be chosen and have a row in the table, since a
    /// null result is not handled here.
    /// </summary>
    protected BallData pitchPath => BallDataTBL.GetBallData(gameInfo.pitchTID, true)!;
    /// <summary>
    /// The plate lies at depth zero. Depth falls as the ball comes in, which is why catcherDepth is
    /// negative and buntDepth positive.
    /// </summary>
    protected Vector3 pitchTarget => new(gameInfo.pitchPos, 0);

    /// <summary>The pitcher's animation ends this state, when the ball leaves his hand.</summary>
    protected virtual void OnEnterThrowStart()
    {
        gameAct.batting.CalcAutoTrackingPos(gameInfo.pitchPos);
        gameMgr.FromPitcherThrowTimer.Active = true;
        // This path starts from where the hand is now. OnEnterThrow builds the path for the flight
        // from where the hand is at the release.
        ballMgr.BuildSplinePoint_Sample(pitchPath, gameInfo.ballMovement, pitcher.GetPitchHandPos(), pitchTarget);
        // A walk decided before the throw needs no flight: the return skips the Throw state and
        // the events below.
        if (gameInfo.hitResult == HitResult.Balls)
        {
            gameInfo.SetIBB(true);
            gameAct.ResetRunners();
            Next(GameStateType.ThrowEnd);
            return;
        }
        if (!gameMgr.isSimulationGame)
            pitcher.ActiveErrorMark(gameInfo.carelessPitch);
        if (attackTeam.isAI)
            gameAct.batting.SetupBattingAI(ballMgr);
        gameSound.PlayCommentary(CommentarySituation.Pitching);
        if (gameInfo.pitchRelease == PitchRelease.Bad)
            gameInterface.OnShowExclamationError(pitcher, true);
        // Set before the events are raised, so that the position is in place when they are
        // handled.
        PlayEngine.EVENT_MANAGER.SetEventParamterVector(new(gameInfo.pitchIndicatorPos, 0));
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.PitcherThrowMotionStart);
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.PitcherThrowMotionStart);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.PitcherThrowWait);
        PlayEvents.Raise(COACH_EVENT_TYPE.BatterReady);
    }

    protected virtual void OnUpdateThrowStart() { }

    protected virtual void OnExitThrowStart() { }

    protected virtual void OnEnterThrow()
    {
        pitcher.ActivePitchPowerEffect(true);
        ballMgr.SetBallType(BallType.PitchBall, null);
        ballMgr.BuildSplinePoint(pitchPath, gameInfo.ballMovement, pitcher.GetPitchHandPos(), pitchTarget, defenseTeam.isAI);
        // Comes after BuildSplinePoint, so that ballMgr holds the path of the real pitch and not
        // the sample.
        gameAct.pitching.OnCheckHitByPitch(ballMgr);
        pitcher.IncPitchCount(1, gameInfo.pitchTID);
        pitcher.CalcStamina(1);
        pitcher.ActiveErrorMark(CarelessPitchType.Max);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.EnterThrow);
        if (gameAct.batting.aiBunt)
            gameInterface.OnPressBunt(gameAct.batting.aiBuntType);
        if (attackTeam.isControl)
            gameSound.PlaySound(EffectSoundType.PitchBall);
        if (gameInfo.isSteal)
            gameSound.PlayCommentary(CommentarySituation.Steal);
        // Without a start position the indicator is left as it is.
        if (FindIndicatorStart() is { } start)
            gameAct.pitching.SetIndicatorStartPos(start);
    }

    /// <summary>Where the mark of a breaking pitch starts: against the direction of its break, the farther the better the pitch.</summary>
    protected Vector2? FindIndicatorStart()
    {
        var rest = Instance.Ball.zeroPosition.AsVector2();
        GameUtil.GetPitchDirIndicatorsData(gameInfo.pitchTID, out byte turn, out byte count);
        if (turn == 0 && count == 0)
            return rest;
        // Null when the pitcher does not have this pitch or the table has no row for it.
        if (
            pitcher.playerAttribute.GetPitch(gameInfo.pitchTID) is not { } pitch
            || PlayerDefinePitchTBL.GetData(gameInfo.pitchTID) is not { } row
        )
            return null;
        // The signs are dropped because the angle below alone gives the direction.
        float x = MathF.Abs(MatchUtility.LerpByStat(row.pitchStartX40, row.pitchStartX100, pitch.movement));
        float y = MathF.Abs(MatchUtility.LerpByStat(row.pitchStartY40, row.pitchStartY100, pitch.movement));
        // Each turn is 45 degrees. Turn 1 gives 180, an offset of (0, -y); turn 3 gives 90, (x,
        // 0); turn 5 gives 0, (0, y); turn 7 gives -90, (-x, 0).
        int degrees = 225 - 45 * turn;
        var (sin, cos) = MathF.SinCos(degrees * Angles.toRadians);
        // The float cosine of 90 degrees is not exactly zero, so a sideways offset has its height
        // set to zero by hand.
        var offset = new Vector2(sin * x, Math.Abs(degrees) == 90 ? 0 : cos * y);
        // A count of 0 moves the mark by one offset, a count of 2 by three.
        return rest + offset * row.pitchDistanceOffset * (count + 1);
    }

    /// <summary>False once the pitch is over.</summary>
    protected bool MovePitch(BallManager ball)
    {
        // A null ball also fails this pattern and so counts as a pitch that is over.
        if (ball is not { splineBall: not null, pitchRatio: < 1, ballObject.activeSelf: true } || ball.GetBallPos().Z < catcherDepth)
            return false;
        // The timer itself is moved forward, not only the ball, so later steps go on from the
        // first shown point without a jump back.
        timer.Time = MathF.Max(timer.Time, firstFlightTime);
        ball.UpdateBallLocation(timer.Time, gameInfo.ballReachTime);
        return true;
    }

    protected virtual void OnUpdateThrow()
    {
        if (!MovePitch(ballMgr) && !gameInfo.isHit)
            EndPitch();
        if (gameInfo.hitResult == HitResult.Balls)
            return;
        if (attackTeam.isControl && gameInfo.isBuntReady)
        {
            // Looks ahead by the time a bunt takes. With 0.4 s flown, a timing of 0.05 s and a
            // reach time of 0.5 s, the ball is looked up at ratio 0.9.
            var atBunt = ballMgr.FindPosition((timer.Time + GameGlobal.Inst.buntHitTiming) / gameInfo.ballReachTime);
            if (atBunt.Z < buntDepth || ballMgr.pitchRatio >= 1)
                gameInterface.OnBunt(false);
        }
        else if (attackTeam.isAI)
            gameAct.batting.CheckBattingAI(ballMgr);
    }

    /// <summary>
    /// When the other client's message has not come, this returns without choosing a state, and the
    /// next update comes here again.
    /// </summary>
    void EndPitch()
    {
        if (ballMgr.ballType == BallType.PitchBall)
        {
            // With the catcher's arm in view the ball is only hidden, because JudgePitch looks for
            // a pitch ball and that arm before it raises PitcherThrowEnd.
            if (gameCamera.isActiveCatcherArm)
                ballMgr.ballObject?.SetActive(false);
            else
                ballMgr.DestroyBall();
        }
        // For the other client's batter, his message ends the pitch and says whether it got away.
        if (isAttackDecidedHere)
            gameAct.pitching.OnCheckWildPitch(ballMgr);
        else if (!gameInfo.isAttackThrowEnd)
            return;
        bool isNotOut = GameAct.IsNotOutSituation(gameInfo);
        if (isNotOut || gameInfo.isWildPitch)
        {
            // ThrowEnd goes first so that the pitch is still judged before the next state. If the
            // batter may run and the pitch was also wild, NotOut wins.
            NextNow(GameStateType.ThrowEnd);
            Next(isNotOut ? GameStateType.NotOut : GameStateType.ThrowWildPitch);
        }
        else
            Next(GameStateType.ThrowEnd);
    }

    protected virtual void OnExitThrow() => pitcher.ActivePitchPowerEffect(false);
}
