/*
 * Takes one pitch of the derby through the match states: Ready2Hit, ThrowWait, ThrowStart and
 * Throw, then Hit or ThrowEnd, and TurnEnd, which leads back to Ready2Hit. Leaving Ready2Hit
 * chooses the pitch, entering Throw puts it on its path and rolls the opponent's chance, and
 * TurnEnd settles the clock and the concentration and reports them. An expired clock is acted on
 * in Ready2Hit, so a pitch under way is played out first.
 */
using Tarq.Mechanism;
using static SeasonModeDefineType;
using static Tarq.Mechanism.HOMERUNDERBY_EVENT_TYPE;

namespace Match;

// One pitch of the derby, from the batter's stance to the report of its result.
partial class HomerunDerbyModule
{
    /// <summary>How far from the middle of the zone a pitch may come, in meters.</summary>
    const float pitchSpread = 0.1f;

    /// <summary>Seconds that a ball stays after it has come down.</summary>
    const float homerunLinger = 0.2f,
        hitLinger = 2;

    /// <summary>
    /// OnEnterMatchInfo creates the manager, so the pitch states must come after it. UpdateHitBall
    /// runs in other states too and therefore tests the field itself.
    /// </summary>
    HomerunDerbyBallManager balls => homerunDerbyBallMgr!;

    bool isDirectionHomerunSituation() => gameInfo.hitResult == HitResult.Homerun;

    void UpdateHitBall()
    {
        // A ball with its end reserved is no longer returned by GetImpactBall, so its time is set
        // once and the next update can find another landed ball.
        if (homerunDerbyBallMgr?.GetImpactBall() is { } ball)
            ball.ReserveDestroy(ball.isHomerun ? homerunLinger : hitLinger);
    }

    protected override void OnEnterReady2Hit()
    {
        // A home run on the last pitch has stopped the clock.
        isCalcTime = true;
        gameCamera.ActiveBatterCamera(batter.isLeftHand);
        gameMgr.OnReset_HomerunDerby();
        gameSound.crowd.Wait();
        // TurnEnd adds and subtracts without a limit. The range is restored here, before the
        // contact scale is taken from it.
        concentrate = Math.Clamp(concentrate, 0, FOCUS_MAX);
        batter.playerAttribute.SetHomerunDerbyStatProbability(ContactScale(concentrate));
        PlayEvents.Raise(BatterWait_HomerunDerby);
        PlayEvents.Raise(Ready2Hit_HomerunDerby);
        // The clock may pass 0 during a pitch, and a home run from that pitch still counts. No
        // pitch is prepared after this point.
        if (remainTime <= 0)
        {
            OnMatchEnd();
            return;
        }
        gameInfo.ResetResult();
        Next(GameStateType.ThrowWait);
    }

    protected override void OnUpdateReady2Hit() { }

    protected override void OnExitReady2Hit()
    {
        int pitchTID = pitcher.playerAttribute.GetFirstPitchTID();
        // The table holds thousandths: a value of 850 would give a ratio of 0.85. The same ratio
        // goes into the reach time, so that speed and flight time agree.
        float speedRatio = Define(Homerun_BallSpeed) * 0.001f;
        gameInfo.SetPitchInfo(
            new()
            {
                pitchTID = pitchTID,
                pitchPos = MatchUtility.strikeZoneCenter.AsVector2() + Chance.Play.InUnitDisc() * pitchSpread,
                pitchRelease = PitchRelease.Normal,
                carelessPitch = CarelessPitchType.Max,
                ballSpeedRatio = speedRatio,
                ballReachTime = gameAct.pitching.CalcBallReachTime(pitchTID, PitchRelease.Normal, speedRatio),
                ballMovement = gameAct.pitching.CalcBallMovement(pitchTID, PitchRelease.Normal),
            }
        );
    }

    protected override void OnEnterThrowWait()
    {
        balls.AttachBall(PlayEngine.GetActor(E_PLAYER_POSITION.ePP_P));
        gameSound.PlaySound(EffectSoundType.BallAppear);
        PlayEvents.Raise(PitcherThrowWait_HomerunDerby);
    }

    /// <summary>
    /// The pitcher waits for no input; the first update starts the throw.
    /// </summary>
    protected override void OnUpdateThrowWait() => Next(GameStateType.ThrowStart);

    protected override void OnEnterThrowRelease() { }

    protected override void OnUpdateThrowRelease()
    {
        // Unless the fielding side is the user's own and not run by the computer, the release goes
        // back to the wait, which starts the throw again.
        if (defenseTeam.isAI || !defenseTeam.isMyTeam)
            NextNow(GameStateType.ThrowWait);
    }

    protected override void OnEnterThrowStart()
    {
        gameAct.batting.CalcAutoTrackingPos(gameInfo.pitchPos);
        // OnEnterHit reads the time of the hit from this timer.
        gameMgr.FromPitcherThrowTimer.Active = true;
        PlayEvents.Raise(PitcherThrowMotionStart_HomerunDerby);
    }

    protected override void OnEnterThrow()
    {
        balls.BuildSplinePoint(pitchPath, gameInfo.ballMovement, pitcher.GetPitchHandPos(), pitchTarget);
        // The display reads the crossing point from the match's own ball.
        ballMgr.BuildSplinePoint_Sample(pitchPath, gameInfo.ballMovement, pitcher.GetPitchHandPos(), pitchTarget);
        PlayEvents.Raise(EnterThrow_HomerunDerby);
        if (FindIndicatorStart() is { } start)
            gameAct.pitching.SetIndicatorStartPos(start);
        // Once for each throw, whatever the user then does with the pitch.
        RollAIHomerun();
        gameInfo.SetAttackThrowEnd(true);
    }

    protected override void OnUpdateThrow()
    {
        // MovePitch is called for as long as a pitched ball is found. Only when it returns false
        // and there was no hit is the ball removed and the pitch ended here.
        if (balls.GetOnPitchBall() is not { } ball || MovePitch(ball) || gameInfo.isHit)
            return;
        ball.DestroyBall();
        Next(GameStateType.ThrowEnd);
    }

    protected override void OnEnterHit()
    {
        PlayEngine.INFO_CONTAINER.SetHitTime(gameMgr.FromPitcherThrowTimer.Time);
        PlayHitSound();
        if (attackTeam.isControl && gameInfo.impactDistance > GameGlobal.Inst.bigHitDistance)
            gameCamera.Shake();
        // Set before the branches, because OnHomerun stops the clock again. A foul leaves it
        // running.
        isCalcTime = true;
        if (gameInfo.isFoul)
            return;
        if (isDirectionHomerunSituation())
            OnHomerun();
        else
            OnHit();
    }

    void OnHit()
    {
        gameSound.crowd.FollowBall(isHomeBatting: true, isDeep: false);
        // A count of 0 changes the distances alone. The entrant's own best is raised at once too,
        // without waiting for the pairing to close.
        userPlayer?.AddHomerun(0, gameInfo.impactDistance, 0, 0);
        userPlayer?.player.AddRecord(0, gameInfo.impactDistance, 0, 0);
    }

    /// <summary>It counts at once. The clock stands while the camera follows the ball.</summary>
    void OnHomerun()
    {
        Option.Match.OnPlayVibrate();
        gameSound.crowd.FollowBall(isHomeBatting: true, isDeep: true);
        gameInfo.SetTurnResult(TurnResult.SoloHomerun);
        gameInterface.OnTurnResult(TurnResult.SoloHomerun, batter);
        userPlayer?.AddHomerun(1, gameInfo.impactDistance, 0, 0);
        isCalcTime = false;
        if (balls.GetLastHitBallObject() is { } ball)
            gameCamera.SetTarget(ball);
        PlayDirection(batter.isLeftHand ? IngameDirectionType.HomerunDerbyTrace_L : IngameDirectionType.HomerunDerbyTrace_R);
    }

    protected override void OnUpdateHit()
    {
        if (!isDirectionHomerunSituation())
        {
            NextWhenOver(GameStateType.Hit, GameStateType.TurnEnd);
            return;
        }
        // Waits until UpdateHitBall has reserved the end of the landed ball. A ball that is
        // already out of use comes back as null and ends the wait as well.
        if (balls.GetLastHitBall() is { } ball && !ball.isReserveDestroy())
            return;
        gameSound.crowd.AnswerHomeRun(isHomeBatting: true);
        Next(GameStateType.TurnEnd);
    }

    protected override void OnExitHit() { }

    protected override void OnEnterThrowEnd()
    {
        balls.GetOnPitchBall()?.DestroyBall();
        if (!gameInfo.isSwing)
            PlayEvents.Raise(BatterHitCancel_HomerunDerby);
        ActState.OnThrowEnd();
    }

    /// <summary>Nobody is on base who could steal or score.</summary>
    protected override void OnUpdateThrowEnd() => StopAndNext(GameStateType.TurnEnd);

    protected override void OnEnterThrowWildPitch() => Next(GameStateType.TurnEnd);

    protected override void OnEnterTurnEnd()
    {
        gameInfo.ProcessTurnEnd();
        // Any swing that brings no home run costs concentration, even a fair hit; a pitch that is
        // let go earns some.
        if (isDirectionHomerunSituation())
        {
            // Lifted to 0 first so that the bonus counts in full: at -2 seconds, a bonus of 5
            // leaves 5 and not 3. A rematch gives no bonus.
            remainTime = MathF.Max(remainTime, 0);
            if (gameInfo.impactDistance > HR_BONUS_DISTANCE && hrDerby is { info.isDrawRound: false })
                remainTime += HR_BONUS_TIME;
            concentrate += FOCUS_HOMERUN;
        }
        else
            concentrate += gameInfo.isSwing ? -FOCUS_SWING : FOCUS_LOOKING;
        // OnEnterMatchInfo loads the clock and the concentration from the pairing, so both are
        // stored there after each pitch.
        userPlayer?.SetPlaying(remainTime, concentrate);
        if (hrRound != null)
            GameKeeper.OnSend_INGAME_HR_MATCHPLAY(remainTime, hrRound);
    }

    protected override void OnUpdateTurnEnd() => StopAndNextWhenOver(GameStateType.TurnEnd, GameStateType.Ready2Hit);

    protected override void OnExitTurnEnd()
    {
        gameAct.overLead.OnResetRunner();
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.Reset);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ClearRunner);
        // The counts are cleared after each pitch, so strikes and outs do not build up from one to
        // the next.
        gameInfo.SetOutCount(0);
        gameInfo.SetStrikeCount(0);
        gameInfo.SetBallCount(0);
        gameInfo.ResetResult();
    }
}
