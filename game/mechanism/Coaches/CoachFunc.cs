/*
 * Answers questions about the base coaches: where one stands, which way he looks, how a foul ball
 * passes him, and whether a runner is sent on or held. CoachManager asks for the signs and the
 * loose-ball reaction and passes them on as orders, while OffenseCoach asks for spots, look
 * directions and the foul reaction as it carries orders out. No state is kept here; the answers
 * come from Instance and AIFunc at the moment of the call, so asking later in the play can give
 * another result.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.CoachDefine;

namespace Tarq.Mechanism;

/// <summary>Where coaches stand and look, and what they make of fouls, loose balls and runners.</summary>
public static class CoachFunc
{
    static InfoContainer info => Instance.INFO_CONTAINER;

    /// <summary>
    /// Puts a copy of the default player model under the coach group. Null when that model isn't
    /// found, which OnCreateCoach takes as the sign to stop.
    /// </summary>
    public static GameObject? CreateCoachObject(E_PLAYER_POSITION ePosition)
    {
        var group = Engine.World.Find("[COACH]");
        var body = ResourceCaching.FindDefaultModel(ResourceCaching.res_model.player)?.Copy(group?.transform);
        if (group != null)
            body?.name = ePosition.ToString();
        return body;
    }

    /// <summary>The coach of the base that an event's argument names.</summary>
    public static E_PLAYER_POSITION GetTargetCoach(int param) =>
        (MBaseType)(param % EventValue) switch
        {
            MBaseType.Base1 => ePP_COACH_1B,
            MBaseType.Base3 => ePP_COACH_3B,
            _ => ePP_NONE,
        };

    /// <summary>
    /// First base lies on the positive X side, third on the negative. DeadHit is mirrored, 21.5
    /// against -21.5, but BatterHit and FlyHit have their own numbers for each side. A type without
    /// a case gives the origin.
    /// </summary>
    public static Vector3 GetCoachMovePos(CoachPosType posType, bool is1B) =>
        posType switch
        {
            CoachPosType.Common => Utility.GetDefaultPosition(is1B ? ePP_COACH_1B : ePP_COACH_3B, false),
            CoachPosType.BatterHit => is1B ? new(20.5f, 0, 14) : new(-19, 0, 14.5f),
            CoachPosType.FlyHit => is1B ? new(21, 0, 16) : new(-19.5f, 0, 17),
            CoachPosType.DeadHit => new(is1B ? 21.5f : -21.5f, 0, 17),
            CoachPosType.Operate => new(is1B ? 20 : -20, 0, 19),
            CoachPosType.BetweenHome => GetBetweenPos(is1B),
            _ => Vector3.Zero,
        };

    /// <summary>Between his box and the plate.</summary>
    static Vector3 GetBetweenPos(bool is1B) =>
        is1B
            ? GetCoachMovePos(CoachPosType.Common, true) - MoveDistMax * Utility.GetBasePos(MBaseType.Base1).Normalized()
            : new(-14.5f, 0, 12);

    /// <summary>
    /// The result is a direction of length one, not a point, so callers add it to a foot position
    /// before they turn him.
    /// </summary>
    public static Vector3 CalcCoachLookDirection(MBaseType manageBase, Vector3 startPos, CoachPosType param)
    {
        var basePos = Utility.GetBasePos(manageBase);
        var toSecond = (Utility.GetBasePos(MBaseType.Base2) - basePos).Normalized();
        return param switch
        {
            CoachPosType.FlyHit or CoachPosType.BetweenHome => toSecond,
            CoachPosType.BatterHit => manageBase == MBaseType.Base3 ? toSecond : -Vector3.UnitX,
            _ => (basePos - startPos).Normalized(),
        };
    }

    /// <summary>What he does about a foul ball, how many seconds after the hit, and on which side it passes him.</summary>
    public static FoulReaction CalcFoulReaction(Vector3 coachPos, out float arriveTime, out bool isLeft)
    {
        var ball = Instance.BALL_MANAGER.ballPhysics;
        var hit = info.hitPos.Flat();
        // LRValue serves as a yaw from +Z, so a positive value sends the line towards first base's
        // side.
        var direction = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(new Vector3(0, info.LRValue, 0)));
        var passing = Utility.GetLineCrossPoint(coachPos, hit, hit + direction);
        isLeft = coachPos.X > passing.X;
        arriveTime = ball.Calc_Distance_Time(Vector3.Distance(hit, passing));
        // Without a positive arrival time there is no moment to time a motion for. Both out values
        // are set by then.
        if (arriveTime <= 0)
            return FoulReaction.Release;

        float distance = Vector3.Distance(coachPos, passing);
        float height = ball.GetPosition(arriveTime).Y;
        // Too far off or too high to touch him, so he just looks. With the coach at X 21, a ball
        // passing at X 25 gives Watch and one at X 17 gives WatchFoul.
        if (distance >= FoulReactionDist || height >= CrouchMaxHeight)
            return MathF.Abs(passing.X) >= MathF.Abs(coachPos.X) ? FoulReaction.Watch : FoulReaction.WatchFoul;
        if (arriveTime >= TryBallCatchTime || (ball.IsBounce(arriveTime, out int bounces) && bounces >= TryCatchBoundCount))
        {
            // Taking the delay off starts the motion early, so that its action meets the ball.
            arriveTime -= ReactionStartDelay_Slow;
            return FoulReaction.CatchTry;
        }
        arriveTime -= ReactionStartDelay_Fast;
        // Height is already under CrouchMaxHeight here, so he crouches for a close ball between
        // the two limits and dodges the rest.
        return distance < FoulForwardRange && height > CrouchHeight ? FoulReaction.Crouch : FoulReaction.Dodge;
    }

    /// <summary>
    /// The first base coach answers for a ball lost at his own base while the batter is still in
    /// play; the third base coach for any lost ball with a runner on second or third. In the other
    /// cases runSign is Normal.
    /// </summary>
    public static CoachBehaviour CalcLoseBallReaction(bool is1B, MBaseType mBase, out CoachRunSign runSign)
    {
        bool hasRunnerToSend = is1B
            ? mBase == MBaseType.Base1 && !AIFunc.IsRunnerOut(ePP_BATTER) && !info.StealOrHoldOrWildPitch
            : IsOccupied(MBaseType.Base2) || IsOccupied(MBaseType.Base3);
        runSign = hasRunnerToSend ? CoachRunSign.Move : CoachRunSign.Normal;
        if (hasRunnerToSend)
            return CoachBehaviour.LoseBall;
        return is1B && IsOccupied(MBaseType.Base1) ? CoachBehaviour.RunnerRun : CoachBehaviour.Release;
    }

    static bool IsOccupied(MBaseType mBase) => Instance.OFFENSE_MANAGER.GetOnBaseRunner(mBase, false) != ePP_NONE;

    /// <summary>The sign that sends a runner on to a base or holds him; -1 without a runner.</summary>
    public static int EnableRunJudge(RunnerAI? runner, MBaseType targetBase, bool manageBase, bool forceStop)
    {
        if (runner == null)
            return -1;
        if (forceStop)
            return StopSignValue;
        // A tie sends the runner: 3.5 seconds of running against 3.5 of defense isn't greater,
        // while 3.6 holds him. manageBase picks between two neighbouring stop signs.
        if (RunTime(runner, targetBase) > AIFunc.DefenseTime(targetBase))
            return StopSignValue + (manageBase ? 0 : 1);
        return OverRunSignValue;
    }

    /// <summary>The sign for the runner who comes to a base, about the next one.</summary>
    public static int EnableRunJudge(MBaseType baseNum, bool forceStop) =>
        EnableRunJudge(AIFunc.RunnerHeadingFor(baseNum), baseNum + 1, true, forceStop);

    public static float RunTime(RunnerAI runner, MBaseType mBase) =>
        AIFunc.CalcExpectedRunTime(runner, runner.GetFootStepPos, Utility.GetBasePos(mBase));
}
