/*
 * Maps a runner's situation to rows of the motion tables, and works out bases and points for his
 * path. RunnerMotion asks SelectEventMotion for the motion of a state and SelectReachMotion for
 * the arrival that ends a move. For a run, CheckRunReachMotion takes the first rule that fits and
 * hands stealing runners and the batter to methods of their own, while GetHomeInDetail serves
 * batter and runners alike. Many choices read the hit, the outs and the score from the shared
 * INFO_CONTAINER, so the same condition can give another arrival later in the play.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.RReachMotion;

namespace Tarq.Mechanism;

/// <summary>Chooses the runners' motions from their tables, and holds the geometry of a run's start.</summary>
public static class RunnerUtiliy
{
    /// <summary>
    /// A table row with this motionType fits whatever parameter is asked for.
    /// </summary>
    const int AnyMotionType = -1;

    static InfoContainer info => Instance.INFO_CONTAINER;

    /// <summary>Seconds of lead over the ball that a runner wants before he celebrates.</summary>
    public static float CeremonyExtraTime => RunnerMotionConstTBL.GetData(RunnerMotionConstType.CeremonyExtraTime);
    public static bool HasAnybodyScored => AIFunc.GetRunnerCount(RunnerCountType.score) > 0;
    public static bool IsInfieldGrounder =>
        info.hitBallCatchType is HITBALL_CATCH_TYPE.EasyInfieldGround or HITBALL_CATCH_TYPE.HardInfieldGround;
    /// <summary>
    /// On a wild pitch runners slide into second and third base feet first, and touch home instead
    /// of celebrating.
    /// </summary>
    static bool IsWildPitch => info.hitBallCatchType == HITBALL_CATCH_TYPE.WildPitch;

    /// <summary>
    /// A state without an arm, such as Steal, becomes None, for which SelectEventMotion returns
    /// null. SetEventMotion relies on that to reach its steal delay.
    /// </summary>
    static REventMotion ConvertRunnerStateToREventMotion(RunnerState state) =>
        state switch
        {
            RunnerState.Wait => REventMotion.Wait,
            RunnerState.Lead => REventMotion.Lead,
            RunnerState.OverLead => REventMotion.OverLead,
            RunnerState.Returnbase => REventMotion.Returnbase,
            RunnerState.OverLeadReturn => REventMotion.OverLeadReturn,
            RunnerState.Hold => REventMotion.Hold,
            RunnerState.Run => REventMotion.Run,
            RunnerState.HalfWay => REventMotion.HalfWay,
            RunnerState.HalfWayReturn => REventMotion.HalfWayReturn,
            RunnerState.Turn => REventMotion.Turn,
            RunnerState.MoveStop => REventMotion.MoveStop,
            RunnerState.TagUp => REventMotion.TagUp,
            RunnerState.MoveDugOut => REventMotion.MoveDugout,
            _ => REventMotion.None,
        };

    public static REventMotionData? SelectEventMotion(RunnerState state, int param) =>
        SelectEventMotion(ConvertRunnerStateToREventMotion(state), param);

    /// <summary>
    /// The first fitting row in table order wins, so a row for one parameter must stand before the
    /// row of the same state that takes any.
    /// </summary>
    public static REventMotionData? SelectEventMotion(REventMotion state, int param) =>
        state == REventMotion.None
            ? null
            : RunnerEventMotionTBL
                .Inst.GetTBL()
                .FirstOrDefault(row => row.state == state && (row.motionType == param || row.motionType == AnyMotionType));

    /// <summary>
    /// For Hold, forceMotion has to carry the number of an RReachMotion, as it is cast without a
    /// check. States without an arm ask the table for None.
    /// </summary>
    public static RReachMotionData? SelectReachMotion(RReachMotionCondition condition) =>
        RunnerReachMotionTBL.GetData(
            condition.state switch
            {
                RunnerState.Lead or RunnerState.OverLead => LeadEnd_Normal,
                RunnerState.OverLeadReturn or RunnerState.HalfWayReturn => condition.targetBase == MBaseType.Base1
                    ? Base1Break
                    : Base23Break,
                RunnerState.Hold => (RReachMotion)condition.forceMotion,
                RunnerState.Run => CheckRunReachMotion(condition),
                RunnerState.HalfWay => HalfWayLook,
                RunnerState.TagUp => condition.targetBase == MBaseType.Base3 ? TagUpBase3 : TagUpBase12,
                _ => None,
            }
        );

    /// <summary>
    /// The order of the rules matters. A base that is given comes before everything else, so a home
    /// run never ends in a slide; going back comes before stealing, so a stealing runner who turns
    /// round gets a return motion.
    /// </summary>
    static RReachMotion CheckRunReachMotion(RReachMotionCondition condition)
    {
        var target = condition.targetBase;
        if (CheckReachByGameResult(out var motion, condition.role, target))
            return motion;
        // After a foul he goes back to second or third base without the head-first return.
        if (!condition.advance)
            return target == MBaseType.Base1 ? Base1Break
                : info.isFoul ? Base23Break
                : ReturnHeadFirst;
        if (condition.steal)
            return StealReachMotion(condition);
        if (condition.role == ePP_BATTER)
            return GetBatterRunTimeReach(condition);
        // A runner other than the batter has no arrival for first base here and gets None.
        return target switch
        {
            MBaseType.Base2 or MBaseType.Base3 => IsWildPitch || IsInfieldGrounder ? Base23LegFirst : Base23Normal,
            MBaseType.BaseH => IsWildPitch ? HomeBaseTouch : GetHomeInDetail(condition.defTime - condition.runTime),
            _ => None,
        };
    }

    /// <summary>Nobody slides into a base that he is given.</summary>
    static bool CheckReachByGameResult(out RReachMotion motionKey, E_PLAYER_POSITION runner, MBaseType target)
    {
        // First base has no motion of its own here, so the method returns false for it and the
        // later rules decide, even on a home run.
        motionKey = target switch
        {
            MBaseType.Base2 or MBaseType.Base3 => Base23Normal,
            MBaseType.BaseH => HomeBaseHammering,
            _ => None,
        };
        // A walk gives the base only to a runner for whom AreBasesFilledBehind holds; a home run
        // gives it to everybody.
        bool isGiven = info.hitResult == HitResult.Homerun || (info.hitResult == HitResult.Balls && AIFunc.AreBasesFilledBehind(runner));
        return isGiven && motionKey != None;
    }

    static RReachMotion StealReachMotion(RReachMotionCondition condition)
    {
        // A runner exactly at the table's speed doesn't count as fast. It matters for second and
        // third base only.
        bool isFast = condition.runnerSpeed > DefaultRunnerConstTBL.GetData(DefaultRunnerConstType.SecondLeadRunnerSpeed);
        return condition.targetBase switch
        {
            MBaseType.Base1 => Base1Break,
            MBaseType.Base2 or MBaseType.Base3 => isFast ? Base23DynamicHeadFirst : Base23HeadFirst,
            MBaseType.BaseH => AIFunc.HomeSlidingLeftCheck(),
            _ => None,
        };
    }

    static RReachMotion GetBatterRunTimeReach(RReachMotionCondition condition)
    {
        switch (condition.targetBase)
        {
            case MBaseType.Base1:
                return GetFirstBaseReach(condition);
            case MBaseType.Base2 when HasAnybodyScored:
                // Standing up to celebrate costs time, which is added before the margin is taken:
                // with the ball at 10, the runner at 7 and a motion of 1.5, 1.5 seconds are left.
                // The condition is a shared object, so its caller sees the longer runTime too.
                condition.runTime += RunnerReachMotionTBL.GetData(Base2CeremonyStand)?.motionValue ?? 0;
                return condition.curve && CeremonyExtraTime < condition.defTime - condition.runTime
                    ? Base2CeremonyStand
                    : Base2CeremonySliding;
            // Reached for second base only while nobody has scored.
            case MBaseType.Base2 or MBaseType.Base3:
                return Base23LegPopUp;
            case MBaseType.BaseH:
                return GetHomeInDetail(condition.defTime - condition.runTime);
            default:
                return None;
        }
    }

    /// <summary>
    /// Sorts by how close the play is. A straight run gets Base1Compete2 at once; a curved one is
    /// contested, celebrated or simply run through, each in a version for the side of the ball. An
    /// LRValue of 0 counts as left.
    /// </summary>
    static RReachMotion GetFirstBaseReach(RReachMotionCondition condition)
    {
        if (!condition.curve)
            return Base1Compete2;
        bool isToRight = condition.LRValue > 0;
        // A margin equal to the table's value still counts as a close play.
        if (condition.defTime - condition.runTime <= BatterConstTBL.GetData(BatterConst.BatterAdditionalTime))
            return isToRight ? Base1Break : Base1Compete2;
        // Somebody on third base is enough for a celebration, even before he has scored.
        if (Instance.GetRunner(ePP_RUNNER_3B) != null || HasAnybodyScored)
            return isToRight ? Base1Ceremony1 : Base1Ceremony2;
        return isToRight ? Base1OverRun1 : Base1OverRun2;
    }

    /// <summary>The celebration at the plate, by how many seconds he is ahead of the ball.</summary>
    static RReachMotion GetHomeInDetail(float runMargin)
    {
        float spare = CeremonyExtraTime + runMargin;
        // If there is no time for the hammering, the later branches are skipped and the last line
        // chooses between uppercut and standing.
        if (Utility.IsFlyBall() && info.outCount <= 1)
        {
            if (HasTimeFor(HomeBaseHammering))
                return HomeBaseHammering;
        }
        else if (info.hitBallCatchType < HITBALL_CATCH_TYPE.OutfieldHit_Short)
        {
            // With one out and a runner on first base, a double play could still end the inning,
            // so he just stands. With two outs he does too.
            bool runIsSure = info.outCount == 0 || (info.outCount < 2 && Instance.GetRunner(ePP_RUNNER_1B) == null);
            return runIsSure && HasTimeFor(HomeBaseUppercut) ? HomeBaseUppercut : HomeBaseStand;
        }
        else if (spare > RunnerReachMotionTBL.GetData(HomeBasePointing)?.motionValue)
            return HomeBasePointing;
        else if (HasTimeFor(HomeBaseClap))
            return HomeBaseClap;
        return HasTimeFor(HomeBaseUppercut) ? HomeBaseUppercut : HomeBaseStand;

        // With a CeremonyExtraTime of 0.5 and a margin of 1, spare is 1.5: a motion of 1.4 fits,
        // one of 1.5 doesn't.
        bool HasTimeFor(RReachMotion motion) => spare > RunnerReachMotionTBL.GetMotionActValue(motion);
    }

    /// <summary>How a runner gets back on a pick-off, by the seconds that he needs.</summary>
    public static RReachMotion CalcHoldReturnType(float reachTime)
    {
        // With limits of 0.8 and 1.2 seconds, 0.7 gives the turning return, 0.8 the standing one
        // and 1.2 the slide. The first limit must be the lower one, or the standing return is
        // never chosen.
        if (reachTime < RunnerReachMotionTBL.GetMotionActValue(HoldTurningReturn))
            return HoldTurningReturn;
        return reachTime < RunnerReachMotionTBL.GetMotionActValue(HoldStandReturn) ? HoldStandReturn : HoldSlidingReturn;
    }

    /// <summary>
    /// Base2CeremonySliding is in neither group, so it gives false here although it has a sliding
    /// sound.
    /// </summary>
    public static bool RunnerSlidingReach(RReachMotion motionType) => IsHeadFirst(motionType) || IsLegFirst(motionType);

    /// <summary>A slide feet first sounds like a fielder's.</summary>
    public static void CallBackSlidingSound(RReachMotion reachType)
    {
        if (IsHeadFirst(reachType))
            Instance.CALLBACK_MANAGER.PlayEffectSound(Mechanism_Effect_Sound.RunnerSliding);
        else if (IsLegFirst(reachType) || reachType == Base2CeremonySliding)
            Instance.CALLBACK_MANAGER.PlayEffectSound(Mechanism_Effect_Sound.DefenderSliding);
    }

    /// <summary>
    /// HomeBaseTouch belongs to this group, so it has the head-first sound and counts as a slide.
    /// </summary>
    static bool IsHeadFirst(RReachMotion motion) =>
        motion is Base23HeadFirst or Base23DynamicHeadFirst or ReturnHeadFirst or HoldSlidingReturn or HomeBaseTouch
        || motion is HomeBaseHeadFirst or HomeBaseHeadFirstLeft or HomeBaseHeadFirstRight;

    static bool IsLegFirst(RReachMotion motion) => motion is Base23LegFirst or Base23LegPopUp or HomeBaseLegFirst;

    /// <summary>
    /// The cast needs RunTo2B to RunToH to have the numbers of Base2 to BaseH: RunTo3B becomes
    /// Base3, and one less is Base2, from which he comes. Somebody who returns or stands on a base
    /// gets that base.
    /// </summary>
    public static MBaseType GetCurrentBaseByDirection(RunDirection direction) =>
        direction is >= RunDirection.RunTo2B and <= RunDirection.RunToH ? (MBaseType)direction - 1 : GetTargetBaseByDirection(direction);

    public static MBaseType GetTargetBaseByDirection(RunDirection direction) =>
        direction switch
        {
            RunDirection.Return1B or RunDirection.OnBase1B => MBaseType.Base1,
            RunDirection.RunTo2B or RunDirection.Return2B or RunDirection.OnBase2B => MBaseType.Base2,
            RunDirection.RunTo3B or RunDirection.Return3B or RunDirection.OnBase3B => MBaseType.Base3,
            RunDirection.RunToH => MBaseType.BaseH,
            _ => MBaseType.None,
        };

    /// <summary>Runners swing out only on a ball that promises more than one base.</summary>
    public static bool CheckLinearMove() =>
        info.hitResult is not (HitResult.GroundDouble or HitResult.Homerun)
        && info.hitBallCatchType is not (HITBALL_CATCH_TYPE.OutfieldHit_Long or HITBALL_CATCH_TYPE.HomeRun);

    /// <summary>The point of a line on the ground that lies at a distance from a centre; of the two, the one that is not behind linePoint.</summary>
    public static Vector3 GetAwayPointOnLine(Vector3 centor, Vector3 linePoint, Vector3 lineDir, float dist)
    {
        // The direction is turned so that X doesn't fall along it, which makes the point called
        // left the one with the smaller X, whichever way lineDir pointed.
        var along = lineDir.Flat().Normalized() * (lineDir.X < 0 ? -1 : 1);
        var nearest = linePoint.Flat() + along * Vector3.Dot((centor - linePoint).Flat(), along);
        // A centre 3 metres from the line and a distance of 5 give the root of 25 - 9, so both
        // points lie 4 metres from the nearest one. If the line is out of reach, the Max gives 0
        // and both fall together there.
        float halfChord = MathF.Sqrt(MathF.Max(dist * dist - (nearest - centor.Flat()).LengthSquared(), 0));
        var left = nearest - along * halfChord;
        // When both points qualify, the left one wins.
        return left.Z >= linePoint.Z ? left : nearest + along * halfChord;
    }

    /// <summary>Where the start of a curved run ends.</summary>
    public static Vector3 CalcCurveAccelPos(Vector3 startPos, MBaseType targetBase, float distance) =>
        startPos + SwingOut((Utility.GetBasePos(targetBase) - startPos).Normalized()) * distance;

    /// <summary>Turns a direction to the outside of the base line.</summary>
    public static Vector3 SwingOut(Vector3 direction) =>
        Vector3.Transform(direction, Angles.ToRotation(new Vector3(0, OffenseConstTBL.GetData(OffenseConst.AccelRunRotateValue), 0)));
}
