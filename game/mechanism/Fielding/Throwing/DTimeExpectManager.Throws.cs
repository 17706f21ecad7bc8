/*
 * Turns a fielder, a target and a few clock times into a finished throw, toss or relay play.
 * Setup_ExpectTime_Throw does most of the work: it fixes angle, accuracy and motion, compares the
 * ball's arrival with the receiver's, and passes short, early throws to the toss. A false result
 * means that no such throw is possible, and the caller goes on to its next option. StartTime and
 * ActionStartTime are clock times, while ReachTime is a duration counted from StartTime.
 */
using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tarq.Mechanism;

// The timing of a throw, a toss and a throw through the cut-off man.
partial class DTimeExpectManager
{
    /// <summary>Seconds after the release. A receiver who needs longer than this is led, and catches on the run.</summary>
    const float RunCatchLead = 1;

    /// <summary>Seconds. No receiver is led by more: the thrower waits instead.</summary>
    const float MaxRunCatchLead = 2;

    /// <param name="ready">When the receiver is at the base.</param>
    /// <param name="readyWide">When he is where an off-line throw from the outfield goes.</param>
    static bool Setup_ExpectTime_Throw(
        DBaseDefenseTimeInfo play,
        DPlayer thrower,
        Vector3 startPos,
        Vector3 targetPos,
        float start,
        float startNoDelay,
        float ready,
        float readyWide
    )
    {
        float distance = Vector3.Distance(startPos, targetPos);
        // Set before the special throws are checked, because CanThrowOutOfCatch reads the angle
        // from the play.
        play.throwLRAngle = DThrowFunc.Calc_ThrowAngle(thrower, play.RunCatchMoveVector, targetPos);
        // A base too far for an outfielder is refused here, which lets the caller try the cut-off
        // man.
        if (!thrower.isInfielder && play.Base.IsBase() && distance > DDefine.Throw_Tough_Max_Dist)
            return false;
        if (!DThrowFunc.CalcThrowTime(thrower, startPos, targetPos, play.Base, out float flight, false))
            return false;

        play.CancelDelay = !IsSet(Option.Flag.Disable_SpecialThrow) && CanThrowOutOfCatch(play, thrower, startPos, targetPos);
        // Must come after CancelDelay is set and before the throw start is worked out, since an
        // infielder's error takes the quick release away again.
        if (!IsSet(Option.Flag.Disable_ThrowError))
            RollAccuracy(play, thrower, distance);
        // An off-line throw pulls the receiver away from the bag, so he is ready only when he can
        // reach the wide spot.
        if (play.ThrowError && !thrower.isInfielder)
            ready = readyWide;

        // A throw straight out of the catch skips the pause but keeps the minimum delay, and it
        // never starts later than the normal throw would.
        float throwStart = play.CancelDelay ? MathF.Min(start, startNoDelay + DDefine.Minimum_Catch_Delay) : start;
        float motion = thrower.isInfielder ? DDefine.General_Throw_Time_Infield : DDefine.General_Throw_Time;
        float arrival = throwStart + motion + flight;
        if (play.Base == MBaseType.Base1)
            ConsiderEasyThrow(play, thrower, startPos, targetPos, throwStart, ref motion, ref arrival);

        // The ball would get there before its receiver.
        if (arrival < ready)
        {
            // Seconds from the release until the receiver is there. Ready at 12, a start of 10 and
            // a motion of 0.5 give 1.5, which is over RunCatchLead and rules out the toss.
            float lead = ready - throwStart - motion;
            if (lead <= RunCatchLead && distance < DDefine.Toss_Distance_Max_BasePlayerLate)
            {
                Setup_ExpectTime_Toss(play, thrower, startPos, targetPos, start, ready);
                return true;
            }
            (throwStart, arrival) = WaitForReceiver(play, throwStart, motion, flight, ready);
            play.FrontDelay = throwStart - start;
        }

        play.Type = State.Throw;
        play.StartTime = throwStart;
        play.ActionStartTime = throwStart + motion;
        // Kept as a duration: an arrival at 12.7 from a start at 10.5 gives 2.2.
        play.ReachTime = arrival - throwStart;
        // Only the Base changes on a juggle; the timings worked out above stay in the play.
        if (Utility.IsJuggleSituation(play) && DPlayerFunc.IsJuggle(thrower))
            play.Base = MBaseType.Juggle;
        return true;
    }

    /// <summary>
    /// Each kind of catch opens only its own special throws, and a plain catch opens none.
    /// </summary>
    static bool CanThrowOutOfCatch(DBaseDefenseTimeInfo play, DPlayer thrower, Vector3 from, Vector3 to)
    {
        float angle = play.throwLRAngle;
        return (play.PlayerOnRunningCatch && DThrowFunc.RunningThrowPossible(thrower, from, to, angle))
            || (play.PlayerOnRunningCatch && DThrowFunc.OF_DelayCancelThrowPossible(thrower, from, to, angle))
            || (play.PlayerOnDivingCatch && DThrowFunc.DivingThrowPossible(thrower, from, to, angle))
            || (play.PlayerOnBareHandCatch && DThrowFunc.BareHandThrowPossible(thrower, from, to, angle));
    }

    /// <summary>
    /// An outfielder can only miss the line, on a long throw to a base. An infielder gets either an
    /// error or a chance of a one-bounce throw, not both, and a held ball is not given a bounce.
    /// </summary>
    static void RollAccuracy(DBaseDefenseTimeInfo play, DPlayer thrower, float distance)
    {
        if (!thrower.isInfielder)
            play.ThrowError =
                distance > DDefine.Outfielder_Throw_NotPerfect_Dist
                && play.Base.IsBase()
                && DPlayerFunc.IsOutfielderThrow_OffTarget(thrower);
        else if (DPlayerFunc.IsThrowError(thrower))
        {
            play.ThrowError = true;
            // An error throw goes through the full pause after the catch.
            play.CancelDelay = false;
        }
        else if (!play.Hold)
            play.ThrowBound = DDefine.OneBound_Probability > Chance.Play.Int(0, 100);
    }

    /// <summary>With time to spare, the pitcher and the left side of the infield may take a slower motion to first.</summary>
    static void ConsiderEasyThrow(
        DBaseDefenseTimeInfo play,
        DPlayer thrower,
        Vector3 from,
        Vector3 to,
        float throwStart,
        ref float motion,
        ref float arrival
    )
    {
        bool isPitcher = thrower.DefenseRole == E_PLAYER_POSITION.ePP_P;
        bool isLeftSide = thrower.DefenseRole is E_PLAYER_POSITION.ePP_3B or E_PLAYER_POSITION.ePP_SS;
        bool isSet = !play.PlayerOnRunningCatch && !play.PlayerOnBareHandCatch;
        // The pitcher qualifies however he caught the ball; the third baseman and shortstop do not
        // after a running or bare-hand catch.
        if (!isPitcher && !(isLeftSide && isSet))
            return;

        float now = Instance.DEFENSE_MANAGER.CurTime;
        float easyMotion = isPitcher ? DDefine.Easy_To_1B_P_MotionTime : DDefine.Easy_To_1B_3B_SS_MotionTime;
        if (!DTimeExpectFunc.EasyThrowCheck(thrower, now, throwStart, easyMotion, from, to, out float total))
            return;
        play.easyTo1B_P = isPitcher;
        play.easyTo1B_SS_3B = isLeftSide;
        // Motion and arrival have to change together, as the caller uses both for the receiver
        // check and the release time. When the check fails, both keep their normal values.
        motion = easyMotion;
        arrival = now + total;
    }

    /// <summary>Times a throw that would beat its receiver to the base.</summary>
    static (float throwStart, float arrival) WaitForReceiver(
        DBaseDefenseTimeInfo play,
        float throwStart,
        float motion,
        float flight,
        float ready
    )
    {
        // The receiver has arrived and also finished his catching motion.
        float settled = ready + DDefine.Throw_Catch_Motion_Time;
        play.CancelDelay = false;
        if (IsSet(Option.Flag.Disable_RunCatch))
            return ArrivingAt(settled);
        if (play.Hold)
        {
            // A held ball is timed to meet the receiver as he reaches the base, without time to
            // settle.
            play.ThrowTargetRunCatch = true;
            return ArrivingAt(ready);
        }

        // A throw that waits for its receiver is an accurate one, so an earlier roll is dropped.
        play.ThrowError = play.ThrowBound = false;
        play.ThrowTargetRunCatch = ready - throwStart - motion > RunCatchLead;
        // A led receiver gets the ball at the moment he is ready, whatever the flight time. With
        // ready at 14, motion 0.5 and a start of 10, the start moves to 11.5, so the release at 12
        // leads him by exactly 2 seconds. With ready at 12 the start stays at 10. Otherwise the
        // start is counted back from the settled arrival.
        return play.ThrowTargetRunCatch ? (MathF.Max(throwStart, ready - motion - MaxRunCatchLead), ready) : ArrivingAt(settled);

        (float, float) ArrivingAt(float arrival) => (arrival - motion - flight, arrival);
    }

    static void Setup_ExpectTime_Toss(
        DBaseDefenseTimeInfo play,
        DPlayer thrower,
        Vector3 startPos,
        Vector3 targetPos,
        float start,
        float ready
    )
    {
        float length = Utility.Ratio(DDefine.Min_Throw_Dist, DDefine.Toss_Distance, Vector3.Distance(startPos, targetPos));
        // Covers the motion and the flight, and the flight part grows with the distance.
        float duration = DDefine.Toss_Motion_Time + Vec.Lerp(DDefine.Toss_ThrowTime_Min, DDefine.Toss_ThrowTime_Max, length);
        play.Type = State.Throw;
        play.Toss = true;
        play.throwLRAngle = DThrowFunc.Calc_ThrowAngle(thrower, play.RunCatchMoveVector, targetPos);
        play.StartTime = start;
        play.ActionStartTime = start + DDefine.Toss_Motion_Time;
        play.ThrowTargetRunCatch = start + duration <= ready + DDefine.Throw_Catch_Motion_Time;
        // A toss that is there by the end of the receiver's catching motion is timed to meet him.
        // With a start of 10, a duration of 0.8 and ready at 10.9, the reach time is 0.9; a toss
        // later than that keeps its own 0.8.
        play.ReachTime = play.ThrowTargetRunCatch ? ready - start : duration;
        // Only a diving catch can stand in the way of a quick toss.
        play.CancelDelay = !play.PlayerOnDivingCatch || DThrowFunc.DivingTossPossible(thrower, startPos, targetPos, play.throwLRAngle);
    }

    /// <summary>
    /// Needs the cut-off play to be filled already, since its timings are copied as the first leg.
    /// That play must itself be a throw with a receiver.
    /// </summary>
    static bool Setup_ExpectTime_Throw_ToRelay(DBaseDefenseTimeInfo play, DBaseDefenseTimeInfo relay, Vector3 targetPos)
    {
        // The cut-off man may still be too far away himself.
        if (
            play.Player is not { isInfielder: false }
            || relay is not { Type: State.Throw, Target: { } cutOffMan }
            || play.Base == MBaseType.Relay
        )
            return false;

        // Asked before Base is overwritten below, as the second leg goes to the real base.
        bool reaches = DThrowFunc.CalcThrowTime(cutOffMan, cutOffMan.FootStepPos, targetPos, play.Base, out float secondFlight, true);
        float turnAround = DDefine.Minimum_Catch_Delay + DDefine.General_Throw_Time_Infield;
        play.Type = State.ThrowToRelay;
        play.Base = MBaseType.Relay;
        play.Target = cutOffMan;
        play.StartTime = relay.StartTime;
        play.ActionStartTime = relay.ActionStartTime;
        play.FrontDelay = relay.FrontDelay;
        play.ReachTime = relay.ReachTime;
        // When the cut-off man cannot reach the base, the throw to him still stands, but the
        // expected time is set so high that it cannot beat a runner.
        play.RelayExpectTime = reaches ? relay.GetReachTime() + turnAround + secondFlight : float.MaxValue;
        return true;
    }
}
