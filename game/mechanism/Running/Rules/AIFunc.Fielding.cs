/*
 * Answers questions about a batted ball, a throw home and a fielder's first steps.
 * Decide_Hit_Catch_Type turns the fielders' plan into a kind of ball, and
 * Hit_Catch_Type_First_Decision alters that kind to what runners would believe at first.
 * IsBangBangPlayAtHomeTag checks that the play at the plate is close and unforced, then lets
 * ChooseHomeTag pick a sweep by timing. The rotation helpers go by run type, and the delay also by
 * role. The catch plan must be set up first, or the ball is taken for a home run.
 */
using static Tarq.Mechanism.DEFENSE_HIT_CATCH_TYPE;
using static Tarq.Mechanism.HITBALL_CATCH_TYPE;

namespace Tarq.Mechanism;

// The rules that the fielders ask for: what kind of ball it is, close plays at the plate, turning into a run.
public static partial class AIFunc
{
    public static bool IsHoldCatchMiss() => defense.THROW_CATCH_MANAGER is { SetupDone: true, Info: { IsHold: true, IsCatchMiss: true } };

    /// <summary>The kind of a batted ball, from how the fielders plan to take it.</summary>
    public static HITBALL_CATCH_TYPE Decide_Hit_Catch_Type()
    {
        var plan = defense.HIT_CATCH_MANAGER;
        if (!plan.SetupDone || plan.CatchPlayer == null)
            return HomeRun;

        bool isInfielder = Utility.IsInFielder(plan.CatchPlayerRole);
        // Values above Catch_Fumble are folded back onto the plain types, so Catch_Fumble plus 2
        // is judged as type 2.
        var type = plan.CatchType > Catch_Fumble ? plan.CatchType - (int)Catch_Fumble : plan.CatchType;
        // Easy outfield flies are measured from home and balls on the ground from second, against
        // the same limit. The infielder arms must stand before the general ones.
        return type switch
        {
            Fly_Easy when isInfielder => EasyInfieldFly,
            Fly_Easy => IsFarFrom(MBaseType.BaseH) ? EasyOutfieldFly_Long : EasyOutfieldFly_Short,
            Fly_Tough or Fly_Dynamic or Fly_FenceHit => isInfielder ? HardInfieldFly : HardOutfieldFly,
            Fly_Linedrive => isInfielder ? InfieldLineDrive : EasyOutfieldFly_Short,
            Ground_Easy or Ground_Linedrive when isInfielder => EasyInfieldGround,
            Ground_Tough or Ground_Dynamic when isInfielder => HardInfieldGround,
            Ground_Easy or Ground_Linedrive or Ground_Tough or Ground_Dynamic => IsFarFrom(MBaseType.Base2)
                ? OutfieldHit_Long
                : OutfieldHit_Short,
            _ => HITBALL_CATCH_TYPE.None,
        };

        bool IsFarFrom(MBaseType mBase) => Vector3.Distance(plan.CatchPos, Utility.GetBasePos(mBase)) > DDefine.Long_Hit_Dist_From_Base2;
    }

    /// <summary>What the ball looks like to the runners off the bat: a hard grounder like a hit, a near miss like a fly.</summary>
    public static HITBALL_CATCH_TYPE Hit_Catch_Type_First_Decision(HITBALL_CATCH_TYPE type)
    {
        // Without a fielder or a first bounce there is nothing to compare, and the type stands.
        if (
            defense.HIT_CATCH_MANAGER.CatchPlayer is not { } fielder
            || Instance.BALL_MANAGER.ballPhysics?.GetBallBounceItem(0) is not { } bounce
        )
            return type;
        // An outfield hit looks like a fly if the fielder could be at the landing spot first: 2.8
        // seconds to get there against a bounce at 3.0.
        return type switch
        {
            HardInfieldGround => OutfieldHit_Short,
            OutfieldHit_Short
            or OutfieldHit_Long when fielder.Catch_Reach_Time(bounce.ImpactPos, HIT_CATCH_SPEED_TYPE.DynamicSpeed) < bounce.EndTime =>
                HardOutfieldFly,
            _ => type,
        };
    }

    /// <summary>Whether a throw home and the runner will arrive so close together that one of the sweeping tags fits.</summary>
    public static HOME_BASE_TAG_TYPE IsBangBangPlayAtHomeTag(MBaseType Base, bool throwWide, float remainThrowTime, out RunnerAI? runnerToH)
    {
        // The runner may be filled in even when the answer is None, so callers should go by the
        // tag.
        runnerToH = null;
        if (throwWide || Base != MBaseType.BaseH || defense.CurTurn_BangBangPlay)
            return HOME_BASE_TAG_TYPE.None;
        runnerToH = RunnerHeadingFor(MBaseType.BaseH);
        if (runnerToH is not { isScore: false, isOut: false, isForce: false, runState: RunDirection.RunToH, moveRemainTime: > 0 })
            return HOME_BASE_TAG_TYPE.None;
        if (runnerToH.GetMoveType is not (RMoveType.Linear or RMoveType.Curve))
            return HOME_BASE_TAG_TYPE.None;
        // A runner 1.5 seconds away and a throw 1.1 away give 0.4.
        return ChooseHomeTag(runnerToH.moveRemainTime - remainThrowTime);
    }

    /// <summary>By the seconds that the runner arrives after the ball.</summary>
    static HOME_BASE_TAG_TYPE ChooseHomeTag(float lateBy)
    {
        // One roll serves both lengths, and it is spent even if no tag fits. The variants must be
        // numbered in a row after the first of each length.
        int variant = Chance.Play.Int(0, 3);
        var shortTag = HOME_BASE_TAG_TYPE.Home_Base_Tag_Short_1 + variant;
        var longTag = HOME_BASE_TAG_TYPE.Home_Base_Tag_Long_1 + variant;
        float afterShort = lateBy - DDefine.Bang_Bang_Play_Short_Tag_MotionTime;
        float afterLong = lateBy - DDefine.Bang_Bang_Play_Long_Tag_MotionTime;
        // A positive value means that the motion is over before the runner arrives. The long tag
        // is tried first, and if he comes too long after it there is no sweep at all.
        if (afterLong > 0)
            return afterLong < DDefine.Bang_Bang_Play_Plus_Margin ? longTag : HOME_BASE_TAG_TYPE.None;
        if (afterShort > 0)
            return afterShort < DDefine.Bang_Bang_Play_Plus_Margin ? shortTag : HOME_BASE_TAG_TYPE.None;

        // From here he arrives before either motion ends, or just as it does, and the negated
        // values say by how much.
        bool longFits = -afterLong < DDefine.Bang_Bang_Play_Minus_Margin;
        if (-afterShort >= DDefine.Bang_Bang_Play_Minus_Margin)
            return longFits ? longTag : HOME_BASE_TAG_TYPE.None;
        // When both fit, the roll splits them about evenly.
        return longFits && Chance.Play.Float(0, 2) <= 1 ? longTag : shortTag;
    }

    static bool IsFastTurningRun(int runType) => runType is RunTypes.FastForeHand or RunTypes.FastBackHand;

    static bool IsPitchersFastRun(int runType) => runType is >= RunTypes.PitcherForeHand and <= RunTypes.PitcherBack;

    /// <summary>
    /// A fast turn cancels the pitcher's own delay.
    /// </summary>
    public static float GetRunStartRotateDelay(E_PLAYER_POSITION role, int runType) =>
        role == E_PLAYER_POSITION.ePP_P && !IsFastTurningRun(runType) ? DDefine.Pitcher_Run_Rotate_Delay : DDefine.Run_Rotate_Delay;

    /// <summary>
    /// The role plays no part here, unlike in the delay; the run type alone decides.
    /// </summary>
    public static float GetRunStartRotateDuration(int runType)
    {
        if (IsFastTurningRun(runType))
            return DDefine.Fast_Run_Rotate_Duration;
        return IsPitchersFastRun(runType) ? DDefine.Pitcher_Run_Rotate_Duration : DDefine.Run_Rotate_Duration;
    }

    // Nothing in the game uses this.
    public static bool IsInfieldHit() =>
        !IsOutfieldFly(info.hitBallCatchType) && info.hitBallCatchType is not (OutfieldHit_Short or OutfieldHit_Long);
}
