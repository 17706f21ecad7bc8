/*
 * Plays out what follows a pitch: a hit, a taken or missed pitch, a wild pitch, an uncaught third
 * strike or a throw to hold a runner. Each handler either sends the game to Control, where
 * fielders and runners act, or ends the turn when nothing is left to play. While in Control,
 * IsEnabledTurnEnd tells whether the play is finished. OnEnterHit clears hasPlayBegun and
 * BeginPlay sets it, so a hit begins its play once. The steps that start a steal or wild pitch set
 * enableStealCam, and IsEnabledTurnEnd clears it when the camera leaves the runner.
 */
using Tarq.Mechanism;

namespace Match;

// From the end of the pitch to the end of the play on the field.
partial class BasePlayModule
{
    /// <summary>Seconds that the steal camera stays on the runner.</summary>
    protected const float stealTime = 2;

    /// <summary>Seconds that a home run is watched from the plate, unless it is a long one.</summary>
    protected const float HitHomerunDelayTime = 1;

    static GameGlobal global => GameGlobal.Inst;
    protected static bool isFoulFenceCatchFail => PlayEngine.DEFENSE_MANAGER.HIT_CATCH_MANAGER.IsFoulFenceHitCatchFail;

    /// <summary>
    /// Decides two things that must agree: how long OnUpdateHit waits and which camera direction
    /// BeginPlay starts.
    /// </summary>
    bool isLongHomeRun => gameInfo.hitResult == HitResult.Homerun && gameInfo.impactDistance > global.bigHomerunDistance;

    /// <summary>A steal that still has to be played out.</summary>
    protected bool isStealOn => gameInfo.isSteal && gameInfo.outCount < 3;

    readonly RunWatch runWatch = new();

    /// <summary>The play runs from contact on; the camera stays behind the plate for its first moment.</summary>
    bool hasPlayBegun;

    /// <summary>
    /// The hit time is read from the timer that OnEnterThrowStart switched on, so it counts from
    /// the throw and not from the start of this state.
    /// </summary>
    protected virtual void OnEnterHit()
    {
        hasPlayBegun = false;
        batter.ActiveHitPowerEffect(true);
        PlayEngine.INFO_CONTAINER.SetHitTime(gameMgr.FromPitcherThrowTimer.Time);
        if (gameInfo.isBuntReady)
            PresentBunt();
        else
            PresentSwing();
        // The test is on the result and not on isFoul, so a foul fly that is caught, with the
        // result FlyOut, still has the crowd following it.
        if (gameInfo.hitResult != HitResult.Foul)
            gameSound.crowd.FollowBall(isHomeBatting, gameInfo.impactDistance > global.bigHitDistance);
    }

    void PresentBunt()
    {
        gameSound.PlayCommentary(CommentarySituation.Bunt);
        gameSound.PlaySound(EffectSoundType.Bunt);
        if (!gameInfo.isFoul)
            return;
        // A foul bunt with two strikes is an out, unlike a foul swing: at 0 or 1 strikes the
        // result is Foul, at 2 it is Out.
        gameInfo.SetTurnResult(gameInfo.strikeCount < 2 ? TurnResult.Foul : TurnResult.Out);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.TurnResult);
    }

    /// <summary>
    /// The outfield limit is tested first, since a ball beyond it is beyond the infield limit as
    /// well and would otherwise get the weaker sound.
    /// </summary>
    protected void PlayHitSound() =>
        gameSound.PlaySound(
            gameInfo.impactDistance > global.outFieldDistance ? EffectSoundType.Hit3
            : gameInfo.impactDistance > global.inFieldDistance ? EffectSoundType.Hit2
            : EffectSoundType.Hit1
        );

    void PresentSwing()
    {
        float distance = gameInfo.impactDistance;
        bool isDeep = distance > global.outFieldDistance;
        PlayHitSound();
        // A foul gets its own commentary and result and returns, so it never shakes the camera or
        // gets the words for a fair ball.
        if (gameInfo.isFoul)
        {
            gameSound.PlayCommentary(CommentarySituation.FoulBall);
            gameInfo.SetTurnResult(TurnResult.Foul);
            PlayEvents.Raise(JUDGE_EVENT_TYPE.TurnResult);
            return;
        }
        if (attackTeam.isControl && distance > global.bigHitDistance)
            gameCamera.Shake();
        if (gameInfo.hitResult == HitResult.Homerun)
            gameSound.PlayCommentary(CommentarySituation.Homerun);
        else
            gameSound.PlayCommentary(isDeep ? CommentarySituation.OutField : CommentarySituation.InField);
    }

    protected virtual void OnUpdateHit()
    {
        // Has to come before the wait is worked out: for a long home run it starts the direction
        // whose length is then read from directionTime.
        BeginPlay();
        float wait =
            isLongHomeRun ? gameDirection.directionTime
            : gameInfo.hitResult == HitResult.Homerun ? HitHomerunDelayTime
            : GetPlayTime(GameStateType.Hit);
        if (timer.Time < wait)
            return;
        timer.Active = false;
        // The ball stays in play when it is fair, when a foul was caught in the air, or when the
        // catch at the foul fence failed. Other fouls are dead, and only a bunt out among them
        // still goes to Control.
        if (!gameInfo.isFoul || gameInfo.hitResult == HitResult.FlyOut || isFoulFenceCatchFail)
        {
            // A long home run already has its own camera direction from BeginPlay, which this one
            // would cut short.
            if (!isLongHomeRun)
                PlayDirection(IngameDirectionType.DefenseCamera);
            Next(GameStateType.Control);
        }
        else if (gameInfo.hitResult == HitResult.BuntOut)
        {
            // Fair balls were taken by the branch above, so this is a foul bunt: the batter is
            // out, and not by a fly.
            ActState.OnJudgeRunnerOut(E_PLAYER_POSITION.ePP_BATTER, isOut: true, isFlyOut: false);
            Next(GameStateType.Control);
        }
        else
        {
            CallFoul();
            gameSound.PlayCommentary(CommentarySituation.Foul);
            Next(GameStateType.TurnEnd);
        }
    }

    /// <summary>Fielders and runners have moved since the swing. This puts them back to the contact, where the play begins.</summary>
    protected void BeginPlay()
    {
        // OnUpdateHit calls this on each step, but the rewind may happen only once, or the play
        // would keep jumping back to the contact.
        if (hasPlayBegun)
            return;
        hasPlayBegun = true;
        if (gameInfo.isFoul)
            return;
        ActState.OnHitRewindStart();
        // Not before: only a cut in the same step hides how they are put back.
        if (isLongHomeRun)
            PlayDirection(batter.isLeftHand ? IngameDirectionType.Homerun_L : IngameDirectionType.Homerun_R);
    }

    /// <summary>
    /// Passing false shows and sounds the foul but leaves the strike count as it is.
    /// </summary>
    protected void CallFoul(bool countsStrike = true)
    {
        gameInfo.SetTurnResult(TurnResult.Foul);
        gameInterface.OnTurnResult(TurnResult.Foul, null);
        PlayEngine.DEFENSE_MANAGER.GetSetAgain();
        if (countsStrike)
            CountFoul();
        gameSound.PlaySound(EffectSoundType.CallFoul);
    }

    /// <summary>A foul is a strike, but never the third.</summary>
    void CountFoul()
    {
        // One strike becomes two, and two stay two. A foul bunt with two strikes does not come
        // this way; PresentBunt and OnUpdateHit treat it as an out.
        if (gameInfo.strikeCount >= 2)
            return;
        gameInfo.IncStrikeCount();
        gameInterface.OnRefreshScoreBoard();
    }

    protected virtual void OnExitHit() => batter.ActiveHitPowerEffect(false);

    protected virtual void OnEnterThrowEnd() => JudgePitch(showsStrikeOut: true);

    /// <summary>
    /// Settles a pitch that was not hit. A steal still to be played out goes before a strikeout, so
    /// a batter struck out during a steal with fewer than three outs raises RunnerSteal and not
    /// StrikeOut.
    /// </summary>
    protected void JudgePitch(bool showsStrikeOut)
    {
        // EndPitch only hid the ball when the catcher's arm was in view, so it still exists here
        // and the event is raised in place of destroying it.
        if (ballMgr.ballType == BallType.PitchBall && gameCamera.isActiveCatcherArm)
            PlayEvents.Raise(DEFENSE_EVENT_TYPE.PitcherThrowEnd);
        else
            DestroyPitch();
        // Worked out only where the attack is decided. For the other client's batter the result
        // already in gameInfo stands.
        if (isAttackDecidedHere)
            gameInfo.SetHitResult(GameAct.CalcNonHitResult(gameInfo, ballMgr.splineZeroPos));
        ActState.OnThrowEnd();
        if (isStealOn)
        {
            // After a wild pitch this chooses no state, because EndPitch has ThrowWildPitch or
            // NotOut follow ThrowEnd, and both of them set their own.
            if (!gameInfo.isWildPitch)
            {
                enableStealCam = true;
                PlayEvents.Raise(DEFENSE_EVENT_TYPE.RunnerSteal);
                ActState.OnDirectionSteal();
                Next(GameStateType.Control);
            }
        }
        else if (gameInfo.hitResult == HitResult.StrikeOut)
        {
            if (showsStrikeOut)
                ActState.OnDirectionSO();
            PlayEvents.Raise(DEFENSE_EVENT_TYPE.StrikeOut);
        }
        PlayEvents.Raise(JUDGE_EVENT_TYPE.TurnResult);
    }

    void DestroyPitch()
    {
        // The type is checked so that a ball that is no longer the pitch is left alone.
        if (ballMgr.ballType == BallType.PitchBall)
            ballMgr.DestroyBall();
    }

    protected virtual void OnUpdateThrowEnd() { }

    protected virtual void OnExitThrowEnd() { }

    protected virtual void OnEnterThrowWildPitch()
    {
        DestroyPitch();
        // A strikeout on this pitch may have made the third out. Then nobody can run on the wild
        // pitch and the turn ends, though offense and judge still get their events.
        if (gameInfo.outCount < 3)
        {
            enableStealCam = true;
            PlayEvents.Raise(DEFENSE_EVENT_TYPE.WildPitch);
            ActState.OnDirectionWildPitch();
            Next(GameStateType.Control);
        }
        else
        {
            if (gameInfo.hitResult == HitResult.StrikeOut)
                ActState.OnDirectionSO();
            Next(GameStateType.TurnEnd);
        }
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.WildPitch);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.WildPitch);
    }

    protected virtual void OnUpdateThrowWildPitch() { }

    protected virtual void OnExitThrowWildPitch() { }

    /// <summary>The third strike was not caught: the batter may run.</summary>
    protected virtual void OnEnterNotOut()
    {
        DestroyPitch();
        PlayEvents.Raise(gameInfo.isWildPitch ? DEFENSE_EVENT_TYPE.NotOut_WildPitch : DEFENSE_EVENT_TYPE.NotOut_Blocked);
        ActState.OnDirectionNotOut();
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.NotOut);
        PlayEvents.Raise(COACH_EVENT_TYPE.NotOut);
        // The judge gets WildPitch even when the ball was only blocked; the defense event above is
        // the one that tells the two apart.
        PlayEvents.Raise(JUDGE_EVENT_TYPE.WildPitch);
        Next(GameStateType.Control);
    }

    protected virtual void OnUpdateNotOut() { }

    protected virtual void OnExitNotOut() { }

    protected virtual void OnEnterHold()
    {
        gameSound.crowd.Boo(isHomeBatting);
        // The last case takes third base and also any other value, so holdBase should be set
        // before this state is entered.
        var (direction, atBase) = gameInfo.holdBase switch
        {
            BaseType.Base_1 => (IngameDirectionType.Hold_1B, MBaseType.Base1),
            BaseType.Base_2 => (attackTeam.isMyTeam ? IngameDirectionType.Hold_2B_Att : IngameDirectionType.Hold_2B_Def, MBaseType.Base2),
            _ => (IngameDirectionType.Hold_3B, MBaseType.Base3),
        };
        PlayDirection(direction);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.HoldBase, atBase);
        FollowStealOnHold();
    }

    protected void FollowStealOnHold()
    {
        // A runner who is stealing turns the hold into a live play, so Control follows without
        // waiting for the hold's time to run out.
        if (!gameInfo.isSteal)
            return;
        enableStealCam = true;
        Next(GameStateType.Control);
    }

    protected virtual void OnUpdateHold()
    {
        if (!IsTimeOver(GameStateType.Hold))
            return;
        // A missed catch leaves the ball loose, so play goes on in Control. If it was caught but
        // the turn cannot end yet, or a steal is on, the state stays and this is asked again on
        // the next update.
        if (AIFunc.IsHoldCatchMiss())
        {
            PlayDirection(IngameDirectionType.Steal_Defense);
            StopAndNext(GameStateType.Control);
        }
        else if (Tarq.Mechanism.Utility.IsEnableTurnEnd(true) && !gameInfo.isSteal)
            StopAndNext(GameStateType.TurnEnd);
    }

    protected virtual void OnExitHold() { }

    protected virtual void OnEnterControl() => OnDefenderCatchPlayerNameCard();

    protected virtual void OnUpdateControl()
    {
        OnDefenderRelayPlayerNameCard();
        runWatch.Step(gameMgr);
    }

    /// <summary>The play is over. A throw on its way may still get away, but nobody runs on it any more.</summary>
    protected virtual void OnExitControl() => PlayEngine.OFFENSE_MANAGER.SetEnableRun(false);

    /// <summary>
    /// Turns false as soon as the batter reaches a base or is out, or when the third out is made
    /// elsewhere.
    /// </summary>
    bool isBatterShortOfFirst =>
        gameInfo.outCount < 3 && PlayEngine.GetRunner(E_PLAYER_POSITION.ePP_BATTER) is { isOut: false, currentBase: MBaseType.None };

    /// <summary>The catcher's throw or the tag is still to come at the base in the picture, or nothing is to come after them.</summary>
    static bool isPlayOnStealerShown
    {
        get
        {
            var defense = PlayEngine.DEFENSE_MANAGER;
            bool isCatchersThrow =
                defense.THROW_CATCH_MANAGER is { IsPending: true, Info.ThrowPlayer.DefenseRole: E_PLAYER_POSITION.ePP_C };
            return isCatchersThrow || defense.TAG_MANAGER.IsPending || Tarq.Mechanism.Utility.IsEnableTurnEnd(false);
        }
    }

    protected bool IsEnabledTurnEnd()
    {
        // Leaves the runner only after stealTime and only when no throw by the catcher or tag is
        // pending there. Clearing the flag makes the cut happen once.
        if (gameInfo.isSteal && enableStealCam && gameCamera.curCamTime > stealTime && !isPlayOnStealerShown)
        {
            enableStealCam = false;
            PlayDirection(IngameDirectionType.Steal_Defense);
        }
        // A ground double ends as soon as the ball has landed, without asking the engine about
        // runners or fielders. An uncaught third strike falls through to the general test once the
        // batter has reached first or is out.
        return gameInfo.hitResult switch
        {
            // The ball's report starts the home run's own states.
            HitResult.Homerun => false,
            // The batter takes a moment to see that he may run; until then nobody moves, but the play is not over.
            HitResult.NotOut when isBatterShortOfFirst => false,
            HitResult.GroundDouble => ballMgr.ballPhysics.IsImpacted,
            _ => Tarq.Mechanism.Utility.IsEnableTurnEnd(false),
        };
    }

    void SetNameCard(E_PLAYER_POSITION position)
    {
        // With no player at the position, the card is left as it was.
        if (playerMgr.GetPlayer(position) is { } player)
            gameInterface.ExeDelegate("SetNameCard", player);
    }

    protected void OnPitcherNameCard() => SetNameCard(E_PLAYER_POSITION.ePP_P);

    protected void OnBatterNameCard() => SetNameCard(E_PLAYER_POSITION.ePP_BATTER);

    protected void OnRunnerNameCard()
    {
        foreach (var runner in GameAct.runnerPositions)
            SetNameCard(runner);
    }

    protected void OnDefenderCatchPlayerNameCard() => SetNameCard(PlayEngine.INFO_CONTAINER.hitCatchPlayer);

    protected void OnDefenderRelayPlayerNameCard()
    {
        // The engine may still hold a receiver whose object has been destroyed, so that is ruled
        // out before his role is read.
        if (PlayEngine.DEFENSE_MANAGER.THROW_CATCH_MANAGER.Player is { isDestroyed: false } receiver)
            SetNameCard(receiver.DefenseRole);
    }
}
