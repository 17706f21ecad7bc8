/*
 * Plans the ways that bring a fielder to his place ahead of the ball. Each way works out a stand
 * from the ball and the motion's offsets, then an arrival time, and queues moves, turns and
 * animations on the player for times on the same clock as the start. It returns the arrival, from
 * which the catch takes over. WaitForGrounder and WaitForCarom share RunAndStop, while a carom
 * that leaves no time to wait, or needs only a step, goes to a way that ends at the catch time
 * instead.
 */
using static Tarq.Mechanism.HIT_CATCH_SPEED_TYPE;

namespace Tarq.Mechanism;

// The ways on which a fielder arrives early and waits for the ball.
sealed partial class CatchRoute
{
    // Values of the animator's "RunStopType".
    const int StopToForeHand = 11;
    const int StopToBackHand = 12;
    const int SettleAfterRun = 1000;
    const int SettleWithoutRun = 1100;
    const int StopForGrounder = 3001;
    const int StopForFoulPop = 4001;

    /// <summary>Seconds below which a move gets no run motion.</summary>
    const float ShortestRun = 0.25f;

    /// <summary>From so many metres on, the way under a fly ends with slower steps.</summary>
    const float LongWay = 5;
    /// <summary>
    /// Two metres in 0.7 seconds is just under 3 metres a second, which makes the slower steps.
    /// </summary>
    const float SettleDistance = 2;
    const float SettleTime = 0.7f;

    /// <summary>Seconds of the motion with which he settles under a fly.</summary>
    const float SettleMotionTime = 1;

    /// <summary>Seconds to spare from which he calls for the ball.</summary>
    const float TimeToCall = 2;
    const int CallMotions = 4;

    void Stop(float time, int stopType) => player.AddActAnimation(time, "RunStop", "RunStopType", stopType);

    /// <summary>Where he stands to take a fly.</summary>
    Vector3 Under(Vector3 ball, out Vector3 motionStartPos)
    {
        // The offsets build on each other: ball to start of the motion, then sideways from there
        // to the stand.
        motionStartPos = Adjusted(ball, motion.ActStartPosAdjustX, motion.ActStartPosAdjustZ);
        return Adjusted(motionStartPos, motion.CatchPosAdjustX, 0);
    }

    void RunAndStop(Vector3 ball, float arrival)
    {
        int runType = FastRunTo(ball);
        WatchBall(runType, catchTime);
        // Who starts too late gets the move alone, with neither run nor stop motion.
        if (start < MotionStart)
        {
            if (start < arrival - ShortestRun)
                StartRun(runType, ball);
            Stop(arrival - DDefine.Ground_Arrive_Stop_Time, StopForGrounder);
        }
        player.AddActMoveAccel(start, arrival, ball);
    }

    public float WaitForGrounder(Vector3 ball, bool isAfterFence)
    {
        // Capped so that he is there when the catch motion begins: with a start at 1, a reach time
        // of 2.5 and the motion at 3, he arrives at 3 and not at 3.5.
        float arrival = MathF.Min(MotionStart, start + player.Catch_Reach_Time(ball, ToughSpeed));
        RunAndStop(ball, arrival);
        if (isAfterFence || IsCatcher)
            return arrival;
        if (start < MotionStart)
            player.AddActRotation(arrival - DDefine.Ground_Arrive_Stop_Time, DDefine.Fast_Rotation_Time, ball, Home);
        // The turn during braking was aimed from where he was then; this one corrects it from
        // where he has stopped.
        player.AddActRotation(arrival, DDefine.Default_Rotation_Time, ball, Home);
        return arrival;
    }

    public float WaitForCarom(Vector3 ball)
    {
        float arrival = start + player.Catch_Reach_Time(ball, ToughSpeed);
        // No time to wait: with a start at 2, a reach time of 2.5 and the motion at 4, he would
        // arrive at 4.5.
        if (MotionStart < arrival)
            return RunThrough(ball);
        // Who stands there already would walk away from the ball to where the motion begins.
        if (Vector3.Distance(foot, ball) < MathF.Abs(motion.ActStartAdjustDist))
            return StepTo(ball);
        // The catch motion itself takes him the last steps.
        RunAndStop(Extended(ball, motion.ActStartAdjustDist), arrival);
        return arrival;
    }

    public float WaitUnderFly(Vector3 ball)
    {
        const float ShortestRunBeforeSettling = 0.5f;
        const float TurnAfterArrival = 0.3f;
        if (IsCatcher && Instance.INFO_CONTAINER.isFoul)
            return WaitUnderFoulPop(ball);
        var stand = Under(ball, out var motionStartPos);
        float arrival = MoveUnderFly(stand);

        int runType = FastRunTo(stand);
        // The side is the way he has run, as seen by someone who stands there facing the plate.
        int side = SettleMotionFor(DPlayerFunc.CalcDirection2(Home - stand, player.isLeftHand, stand - foot, out _));
        // A run needs more than 1.5 seconds in all. From a start at 0, an arrival at 2.5 gives a
        // run and a stop at 1.5; an arrival at 1.2 gives only the settling motion, at once.
        if (arrival - SettleMotionTime > start + ShortestRunBeforeSettling)
        {
            StartRun(runType, motionStartPos);
            Stop(arrival - SettleMotionTime, SettleAfterRun + side);
        }
        else
            Stop(start, SettleWithoutRun + side);

        // The arrival isn't capped by the catch, so the turn may have to begin while he is still
        // moving.
        player.AddActRotation(MathF.Min(arrival + TurnAfterArrival, MotionStart), DDefine.Fast_Rotation_Time, stand, Home);
        if (MotionStart > arrival + TimeToCall)
            player.AddActAnimation(arrival + TimeToCall / 2, "CallPlay", "CallPlayType", Chance.Show.Int(0, CallMotions));
        WatchBall(runType, arrival);
        return arrival;
    }

    float MoveUnderFly(Vector3 stand)
    {
        float distance = Vector3.Distance(foot, stand);
        // From 9 metres away he runs 7 at his safe speed and takes the last 2 in the settling
        // time.
        if (distance < LongWay)
        {
            float arrival = start + player.Catch_Reach_Time(stand, SafeSpeed);
            player.AddActMove(start, arrival, stand);
            return arrival;
        }
        float run = distance - SettleDistance;
        float slowing = start + run / player.Safe_Speed_By_Dist(run);
        // The negative length ends the first move short of the stand, where the second begins.
        var slowingPos = Utility.ExtendVector(foot, stand, -SettleDistance);
        player.AddActMove(start, slowing, slowingPos);
        player.AddActMove(slowing, slowing + SettleTime, stand);
        return slowing + SettleTime;
    }

    static int SettleMotionFor(DEFENSE_DIRECTION direction) =>
        direction switch
        {
            DEFENSE_DIRECTION.ForeHand => 2,
            DEFENSE_DIRECTION.BackHand => 3,
            DEFENSE_DIRECTION.Back => 4,
            DEFENSE_DIRECTION.Back_ForeHand => 5,
            DEFENSE_DIRECTION.Back_BackHand => 6,
            DEFENSE_DIRECTION.Front_ForeHand => 7,
            DEFENSE_DIRECTION.Front_BackHand => 8,
            _ => 1,
        };

    /// <summary>The catcher's first metres are part of getting up from his crouch.</summary>
    public float WaitUnderFoulPop(Vector3 ball)
    {
        // Used as a point on the clock, not as a duration added to the start.
        const float StoodUp = DDefine.Catcher_FoulFly_StandUp_Time;
        var stand = Under(ball, out _);
        float arrival;
        // With little time or a short way, getting up and moving are one act, without a run
        // motion.
        if (MotionStart < StoodUp || Vector3.Distance(foot, stand) < DDefine.Catcher_FoulFly_StandUp_Dist)
        {
            float from = start + DDefine.Catcher_FoulFly_StandUp_Delay;
            arrival = MathF.Min(MotionStart, StoodUp);
            player.AddActRotation(from, DDefine.Run_Rotate_Duration, foot, stand);
            player.AddActMove(from, arrival, stand);
        }
        else
        {
            var upright = Utility.GetAwayPosition(foot, stand, DDefine.Catcher_FoulFly_StandUp_Dist);
            // Getting up has already covered the first metres, so only the rest is timed as a run.
            arrival = StoodUp + player.ToughRunTime(Vector3.Distance(upright, stand));
            player.AddActMove(start, StoodUp, upright);
            player.AddActRotation(start, DDefine.Run_Rotate_Duration, foot, stand);
            player.AddActAnimation(StoodUp, "Run", "RunType", RunTypes.FastStraight);
            player.AddActMove(StoodUp, arrival, stand);
        }
        Stop(arrival, StopForFoulPop);
        return arrival;
    }
}
