/*
 * Carries one pitch between the two clients. The OnSend methods tell what a side chose, and only
 * on the client that controls that side; the Recv methods write what arrives into gameInfo and
 * request the next state. Recv_E_MATCH_THROW opens the pitch with a new LivePlay, whose Swing and
 * EndPitch then say whether a message still counts. Runners move on a clock that is set anew for
 * each pitch, and releaseClock lets TakeDelayBack work out when the other side acted.
 */
using Net;
using Tarq.Mechanism;
using static Net.GProtocol.AX;

namespace Match;

// From the two sides' choices to the swing or the end of the pitch.
partial class MatchProtocol
{
    const int ballsOfWalk = 4;

    /// <summary>The runners' records carry times, so both clients set their clock to this at the pitch. No wait before it is as long.</summary>
    const float pitchClock = 200;

    /// <summary>Of the pitch in progress.</summary>
    internal LivePlay? play { get; private set; }

    /// <summary>On the runners' clock, when the pitch began its flight.</summary>
    float releaseClock;

    static OffenseManager offense => PlayEngine.OFFENSE_MANAGER;

    void RegisterPitchActions(PacketHandlerEx handler)
    {
        On<E_MATCH_SWITCH_DEFFORM>(handler, Recv_E_MATCH_SWITCH_DEFFORM);
        On<E_MATCH_THROW>(handler, Recv_E_MATCH_THROW);
        On<E_MATCH_BUNT>(handler, Recv_E_MATCH_BUNT);
        On<E_MATCH_SWING>(handler, Recv_E_MATCH_SWING);
        // The content of the message is not read, as the hit result comes with the swing.
        On<E_MATCH_HIT>(handler, _ => gameInfo.SetAttackThrowEnd(true));
        On<E_MATCH_THROWEND>(handler, Recv_E_MATCH_THROWEND);
    }

    public void OnSend_N_MATCH_SWITCH_DEFFORM()
    {
        if (isDefenseControl)
            Notify(new N_MATCH_SWITCH_DEFFORM { row = new() { shiftFormTID = gameAct.shift.shiftFormTID } });
    }

    void Recv_E_MATCH_SWITCH_DEFFORM(E_MATCH_SWITCH_DEFFORM e)
    {
        int told = e.row.shiftFormTID;
        // The defending side made this choice itself. A formation already in place is left alone
        // too, so the fielders are not set up twice.
        if (isDefenseControl || told == gameAct.shift.shiftFormTID)
            return;
        gameAct.shift.UserSetShiftFormationTID(told);
        gameAct.shift.SetShiftFormationTID(told);
        gameAct.shift.OnDefenseFormation();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Ready2Hit);
    }

    public void OnSend_N_MATCH_READY2HIT_BATTER()
    {
        var (steal, overLead) = (gameAct.steal, gameAct.overLead);
        // This runs on both clients, ahead of the control check, and before the steals are read
        // for the message below.
        steal.OnVerifyStealState();
        if (!isAttackControl)
            return;
        var runners = new RunnerOrders
        {
            stealDelays = [.. GameAct.runnerPositions.Select(steal.GetStealDelayTime)],
            leadCodes =
            [
                LeadCode(steal.runner1BStealType, overLead.isOverLead1B),
                LeadCode(steal.runner2BStealType, overLead.isOverLead2B),
                LeadCode(steal.runner3BStealType, overLead.isOverLead3B),
            ],
        };
        Notify(new N_MATCH_READY2HIT_BATTER { runners = runners });

        // Packs two choices into one number. Recv_E_MATCH_THROW sees the wide lead by the code
        // being at least overLead, so the steal states have to stay below that value.
        static int LeadCode(RunnerLeadState steals, bool isOverLead) => (int)steals + (isOverLead ? RunnerOrders.overLead : 0);
    }

    /// <summary>
    /// Reads the pitch from gameInfo as it stands, so it has to be complete by now. A hit result of
    /// Balls set before the throw is what makes isIBB true.
    /// </summary>
    public void OnSend_N_MATCH_READY2HIT_PITCHER()
    {
        if (!isDefenseControl)
            return;
        var pitch = new PitchOrder
        {
            pitchTID = gameInfo.pitchTID,
            ballReachTime = gameInfo.ballReachTime,
            ballMovement = gameInfo.ballMovement,
            pitchPos = gameInfo.pitchPos,
            carelessPitch = gameInfo.carelessPitch,
            pitchRelease = gameInfo.pitchRelease,
            holdBase = gameAct.hold.holdBase,
            isIBB = gameInfo.hitResult == HitResult.Balls,
        };
        Notify(new N_MATCH_READY2HIT_PITCHER { pitch = pitch });
    }

    public void OnSend_N_MATCH_BALL_COUNT(bool decreaseStamina)
    {
        // Only the defending side reports the count, so the two clients do not both tell it.
        if (isDefenseControl)
            Notify(
                new N_MATCH_BALL_COUNT
                {
                    decreaseStamina = decreaseStamina,
                    strikeCount = gameInfo.strikeCount,
                    ballCount = gameInfo.ballCount,
                }
            );
    }

    /// <summary>
    /// There is no control check: each client that gets the message sets the pitch up from it, its
    /// own choices included, so both start from the same values.
    /// </summary>
    void Recv_E_MATCH_THROW(E_MATCH_THROW e)
    {
        var (pitch, runners) = (e.pitch, e.runners);
        // Has to come before the ball count is changed below. LivePlay needs the count before the
        // pitch, and an isIBB pitch would otherwise hand it 4.
        play = new(pitch, runners, gameAct.change.GetRunnerIDs(), gameInfo.outCount, gameInfo.strikeCount, gameInfo.ballCount)
        {
            runsToWin = gameInfo.gameScore.runsToWin,
        };
        // A client that had nothing to choose has not made its pitcher ready yet.
        if (state != GameStateType.ThrowWait)
            Request(GameStateType.ThrowWait);
        offense.SetTime(pitchClock);
        // The lead belongs to the base that the runner stands on, the steal to the next one. For i
        // = 0 that is a lead at Base_1 and a steal of Base_2.
        for (int i = 0; i < runners.leadCodes.Length; i++)
        {
            gameInfo.SetOverLeadBase(BaseType.Base_1 + i, runners.leadCodes[i] >= RunnerOrders.overLead);
            gameInfo.SetStealBase(BaseType.Base_2 + i, runners.StealType(i), runners.stealDelays[i]);
        }
        gameInfo.SetHoldBase(pitch.holdBase);
        // A pick-off has no flight to the plate to work out, so its indicator simply stays at
        // pitchPos.
        gameInfo.SetPitchInfo(
            new()
            {
                pitchTID = pitch.pitchTID,
                pitchPos = pitch.pitchPos,
                indicatorPos = pitch.isPickOff ? pitch.pitchPos : GameAct.Pitching.CalcPitchIndicatorPos(pitch.pitchTID, pitch.pitchPos),
                pitchRelease = pitch.pitchRelease,
                carelessPitch = pitch.carelessPitch,
                ballReachTime = pitch.ballReachTime,
                ballMovement = pitch.ballMovement,
            }
        );
        if (pitch.isIBB)
        {
            // The walk is settled here, before the throw starts: the count goes straight to 4,
            // whatever it was.
            gameInfo.SetBallCount(ballsOfWalk);
            gameInfo.SetHitResult(HitResult.Balls);
        }
        gameInfo.SetHoldCount(e.holdCount);
        // The relay hears of a bunt only from here on, and the batter may hold his bat out already.
        if (gameInfo.isBuntReady)
            OnSend_N_MATCH_BUNT();
        // Asked last, when the hold base and the runners' orders are in place.
        Request(gameAct.hold.OnActive() ? GameStateType.Hold : GameStateType.ThrowStart);
    }

    /// <param name="flightTime">The seconds of its flight that the pitch has done when it is first shown.</param>
    public void OnPitchReleased(float flightTime) => releaseClock = offense.curTime - flightTime;

    /// <summary>
    /// The batting side's message has taken a while, and the fielders start only now. The runners go back to the moment that it was sent,
    /// or a slow connection would give them a head start.
    /// </summary>
    /// <param name="flightTime">The seconds that the pitch had flown by then.</param>
    /// <returns>The delay in seconds.</returns>
    float TakeDelayBack(float flightTime)
    {
        // Only while the pitch is in flight is there a delay to take back; in other states the
        // clock stays as it is.
        if (state != GameStateType.Throw)
            return 0;
        // Released at 201.0 and hit after 0.4 seconds, with the clock now at 201.7: the message
        // was sent at 201.4, and the delay is 0.3. The clamp keeps that moment between the start
        // of the pitch and now, so the delay can't be negative. It needs a clock of at least
        // pitchClock, which Recv_E_MATCH_THROW has set.
        float now = offense.curTime,
            sent = Math.Clamp(releaseClock + flightTime, pitchClock, now);
        offense.SetTimeBack(sent);
        return now - sent;
    }

    public void OnSend_N_MATCH_BUNT()
    {
        if (!isAttackControl)
            return;
        // While play is null or already decided this changes nothing. A bat held out early is
        // entered when Recv_E_MATCH_THROW calls this method again with the new play.
        play?.Bunt(gameInfo.isBuntReady);
        Notify(
            new N_MATCH_BUNT
            {
                row = new() { isReady = gameInfo.isBuntReady, buntType = gameInfo.buntType },
            }
        );
    }

    void Recv_E_MATCH_BUNT(E_MATCH_BUNT e)
    {
        play?.Bunt(e.row.isReady);
        // After the swing the batter can no longer change his stance, so the message is only
        // logged.
        if (gameInfo.isSwing)
            Log.Warning("already swing");
        else if (e.row.isReady)
            gameInterface.OnPressBunt(e.row.buntType);
        else
            gameInterface.OnReleaseBunt(e.row.buntType);
    }

    public void OnSend_N_MATCH_SWING()
    {
        if (!isAttackControl)
            return;
        var swing = new SwingRow
        {
            hit = gameInfo.hitInfo,
            indicatorPos = gameAct.batting.hitIndicatorPos,
            swingType = gameInfo.swingType,
            zoneType = gameInfo.strikezoneType,
            hitResult = gameInfo.hitResult,
            isFoul = gameInfo.isFoul,
        };
        // The fielders' plan goes along only when its setup is done. Otherwise hasPlan stays
        // false, and the receiver applies none.
        if (gameInfo.isHit && PlayEngine.DEFENSE_MANAGER.HIT_CATCH_MANAGER is { SetupDone: true, Info: { } plan })
            (swing.hasPlan, swing.plan) = (true, CatchPlanRow.From(plan, PlayEngine.INFO_CONTAINER.hitBallCatchType));
        // This client enters its own swing at once. LivePlay takes only one, so the same swing
        // coming back would be dropped by Recv_E_MATCH_SWING.
        play?.Swing(swing);
        Notify(new N_MATCH_SWING { row = swing });
    }

    void Recv_E_MATCH_SWING(E_MATCH_SWING e)
    {
        var swing = e.row;
        // The row is checked first, because play.Swing marks the swing as made. With no play the
        // call gives null, which is not true either, so the message is dropped.
        if (!swing.isValid || play?.Swing(swing) != true)
            return;
        // The pitch has left the other client's pitcher, so this one can't wait for its own.
        if (state == GameStateType.ThrowStart)
            Request(GameStateType.Throw);
        gameAct.batting.SetHitIndicatorPos(swing.indicatorPos);
        gameInfo.SetSwingMotion(swing.swingType, swing.zoneType);
        gameInfo.SetFoul(swing.isFoul);
        gameInfo.SetHitByPitch(swing.hitResult == HitResult.HitByPitch);
        gameInfo.SetHitResult(swing.hitResult);
        // The active mark is taken from isContact and not from the row, so a miss can't leave a
        // hit ball active.
        gameInfo.SetHitInfo(swing.hit with { active = swing.isContact });
        gameInfo.SetSwing(true);
        if (swing.isContact)
            PlanDefense(swing);
        // Raised last, so that listeners find the result, the hit and the defense of this swing
        // and not those of the one before.
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.BatterHit);
    }

    /// <summary>As after a swing on this client, but with the other one's plan.</summary>
    void PlanDefense(SwingRow swing)
    {
        var (hit, defense) = (swing.hit, PlayEngine.DEFENSE_MANAGER);
        // Z is the way still left to the plate. With 2 left of 20, the pitch has flown 0.9 of its
        // way.
        float flown = 1 - hit.hitPos.Z / DefaultCommonTBL.GetData(DefaultCommonData.Pitching_Distance);
        // The batter started his motion before the contact, so its length is taken off. At 0.9 of
        // a reach time of 0.5 the contact comes after 0.45 seconds; with a motion of 0.15 the
        // message was sent at 0.3.
        float delay = TakeDelayBack(
            flown * gameInfo.ballReachTime - (gameInfo.isBuntReady ? GameGlobal.Inst.buntHitTiming : GameGlobal.Inst.swingHitTiming)
        );
        gameMgr.ballMgr.MakeHitBall(hit.hitPos, hit.LHValue, hit.LRValue, hit.hitForce, hit.hitSlice, hit.sliceAngle, hit.slicePoint);
        defense.OnHit(delay);
        // Laid on after OnHit and before the setup, so that the setup starts from the other
        // client's plan.
        if (swing.hasPlan)
            swing.plan.ApplyTo(defense.HIT_CATCH_MANAGER);
        defense.OnHitDefenseSetup_Network();
        if (Tarq.Mechanism.Utility.IsNoRewind())
            PlayEvents.Raise(DEFENSE_EVENT_TYPE.HitRewind);
        gameMgr.ballMgr.ResetPhysics();
    }

    public void OnSend_N_MATCH_HIT()
    {
        if (isAttackControl)
            Notify(new N_MATCH_HIT { hitResult = gameInfo.hitResult });
    }

    public void OnSend_N_MATCH_THROWEND()
    {
        if (!isAttackControl)
            return;
        // The answer is not looked at: the message goes out even when a swing has decided the
        // pitch already, and the receiving play then turns it down.
        play?.EndPitch(gameInfo.hitResult);
        Notify(
            new N_MATCH_THROWEND
            {
                row = new() { hitResult = gameInfo.hitResult, wild = gameInfo.wildPitchInfo },
            }
        );
    }

    void Recv_E_MATCH_THROWEND(E_MATCH_THROWEND e)
    {
        // Drops a bad row, and an end for a pitch that is already decided, before any state is
        // requested.
        if (!e.row.isValid || play?.EndPitch(e.row.hitResult) != true)
            return;
        // The delay matters only when somebody may be running. The pitch has flown all its way by
        // then, so its whole reach time is counted from the release.
        if (gameInfo.isSteal || e.row.wild.active)
            TakeDelayBack(gameInfo.ballReachTime);
        // Takes the play's result, not the reported one, because EndPitch corrects it by the
        // count: a StrikeOut reported at one strike becomes Strike, and a Ball at three balls
        // becomes Balls.
        gameInfo.SetHitResult(play.result);
        gameInfo.SetWildPitchInfo(e.row.wild);
        gameInfo.SetAttackThrowEnd(true);
        Request(GameStateType.ThrowEnd);
        // ThrowEnd is requested in either case, and at most one more state follows. When the
        // batter is NotOut on a wild pitch, only NotOut is requested.
        if (play.result == HitResult.NotOut)
            Request(GameStateType.NotOut);
        else if (e.row.wild.active)
            Request(GameStateType.ThrowWildPitch);
    }
}
