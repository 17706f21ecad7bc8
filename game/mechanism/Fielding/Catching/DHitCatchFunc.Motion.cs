/*
 * Turns a fielder's catch plan into the motion he plays and the way he moves into it. SelectMotion
 * is the way in: DecideMotionType sorts the plan by its flags, speed and height, RulesOf pairs
 * that class with a rule table and a move type, and CheckCondition returns a motion whose rule
 * holds in full. Holds judges one condition at a time and lets FlagOf answer the yes-or-no ones.
 * The plan's flags must be set beforehand, because they steer both the class and the rules.
 * Nothing is kept between calls, yet the same plan can give different motions, since rules may
 * depend on a random roll.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.HIT_CATCH_MOVE_TYPE;
using static Tarq.Mechanism.HitCatchMotionType;
using Condition = Tarq.Mechanism.HIT_CATCH_CONDITION_TYPE;

namespace Tarq.Mechanism;

// The motion of a catch: the catch is classed, and the class's table of rules picks the motion.
public static partial class DHitCatchFunc
{
    /// <summary>Metres to either side within which a line drive comes straight at the fielder.</summary>
    const float LinedriveCentre = 0.5f;

    /// <summary>Metres by which a fly's motion may lengthen the run.</summary>
    const float LongestDetour = 2;

    /// <summary>Seconds after which an outfielder hurries even with the bases empty.</summary>
    const float HurryTime = 5;

    /// <summary>
    /// The first test that matches wins, so the order is a ranking: a line drive at the fence is
    /// still LINE_DRIVE, and a high, slow fly is EASY_HIGH_FLY even when IsFencePlay is set.
    /// </summary>
    static HitCatchMotionType DecideMotionType(DHitCatchInfo info)
    {
        if (info.Player is not { } player)
            return HitCatchMotionType.None;
        if (info.IsLinedrive)
            return LINE_DRIVE;
        if (info.IsFenceHitCatch || info.IsFoulFenceHitCatch)
            return FENCE_HIT;
        // Both limits must be passed: a high ball that he barely reaches has little time left over
        // and is classed further down.
        if (info is { IsFly: true, RemainTimeWithBestSpeed: > DDefine.Easy_High_Fly_Remain_Time, Height: > DDefine.Easy_High_Fly_Height })
            return EASY_HIGH_FLY;
        if (info.IsFencePlay)
            return FENCE_PLAY;
        if (info.IsAfterFence)
            return FENCE_PLAY_LINEAR;
        // A fielder who is still on delay doesn't get the safe motions even at SafeSpeed; he falls
        // through to the dynamic and tough classes.
        if (info.CatchSpeedType == HIT_CATCH_SPEED_TYPE.SafeSpeed && !player.OnDelay)
            return ByHeight(info, SAFE_BUT_FAST_GROUND_HIGH, SAFE_BUT_FAST_WAIST_HIGH, SAFE_BUT_FAST_HEIGHT_HIGH);
        // The dynamic class covers low balls only. From waist height up, a dynamic catch falls
        // through to ByHeight, which then gives TOUGH_HEIGHT_HIGH.
        if (IsDynamic(info, player) && info.Height < DDefine.Waist_Hight_Catch_Height)
            return DYNAMIC_GROUND_HIGH;
        return ByHeight(info, TOUGH_GROUND_HIGH, TOUGH_WAIST_HIGH, TOUGH_HEIGHT_HIGH);
    }

    /// <summary>
    /// Upper limits are exclusive, so a ball exactly at Low_Catch_Height counts as waist high, and
    /// one exactly at Waist_Hight_Catch_Height as high.
    /// </summary>
    static HitCatchMotionType ByHeight(DHitCatchInfo info, HitCatchMotionType low, HitCatchMotionType waist, HitCatchMotionType high) =>
        info.Height switch
        {
            < DDefine.Low_Catch_Height => low,
            < DDefine.Waist_Hight_Catch_Height => waist,
            _ => high,
        };

    /// <summary>
    /// A catch is dynamic if it was planned at DynamicSpeed, or if a long run needs more pace than
    /// the player's tough speed for that distance. For example, 12 metres in 3 seconds needs 4
    /// metres a second.
    /// </summary>
    static bool IsDynamic(DHitCatchInfo info, DPlayer player)
    {
        float run = Vector3.Distance(player.FootStepPos, info.Position);
        bool isLongRun = run > DDefine.Dynamic_Catch_Motion_Dist_Standard && info.Time > DDefine.Dynamic_Catch_Motion_Time_Standard;
        return info.CatchSpeedType == HIT_CATCH_SPEED_TYPE.DynamicSpeed || (isLongRun && run / info.Time > player.Tough_Speed_By_Dist(run));
    }

    /// <summary>
    /// Gives null, with both out values None, when there is no plan or no player. A null with a
    /// motion type set means that no rule of the class held.
    /// </summary>
    public static DHitCatchMotionInfo? SelectMotion(
        DHitCatchInfo? info,
        out HitCatchMotionType motionType,
        out HIT_CATCH_MOVE_TYPE moveType
    )
    {
        (motionType, moveType) = (HitCatchMotionType.None, HIT_CATCH_MOVE_TYPE.None);
        if (info?.Player == null)
            return null;
        motionType = DecideMotionType(info);
        (var rules, moveType) = RulesOf(motionType);
        if (rules == null)
            return DHitCatchMotionInfoTBL.GetData(CatchMotionIds.Default);
        // Only this class picks at random among the motions that hold and leaves out detours. When
        // nothing remains it falls back to the HighFly motion, which isn't tested for a detour.
        if (motionType == EASY_HIGH_FLY)
            return CheckCondition(rules, info, randomize: true, isFlyCatchCheck: true)
                ?? DHitCatchMotionInfoTBL.GetData(CatchMotionIds.HighFly);
        var motion = CheckCondition(rules, info);
        // When no dynamic rule holds, the low tough rules are tried with a fresh roll. The out
        // values stay those of the dynamic class; the move type fits either way, because both
        // classes use AT_BALL_REACH_TIME.
        return motionType == DYNAMIC_GROUND_HIGH ? motion ?? CheckCondition(DHitCatchMotion_Tough_GroundTBL.GetData(), info) : motion;
    }

    /// <summary>
    /// The three fence classes share one table and differ only in how the fielder moves, so a
    /// change to that table reaches all of them.
    /// </summary>
    static (IReadOnlyList<DHitCatchCondition>? rules, HIT_CATCH_MOVE_TYPE move) RulesOf(HitCatchMotionType motionType) =>
        motionType switch
        {
            EASY_HIGH_FLY => (DHitCatchMotion_Easy_High_FlyTBL.GetData(), FLY_ARRIVE_AND_WAIT),
            SAFE_BUT_FAST_GROUND_HIGH => (DHitCatchMotion_SafeFast_GroundTBL.GetData(), AT_BALL_REACH_TIME_2STEP),
            SAFE_BUT_FAST_WAIST_HIGH => (DHitCatchMotion_SafeFast_WaistTBL.GetData(), AT_BALL_REACH_TIME_2STEP),
            SAFE_BUT_FAST_HEIGHT_HIGH => (DHitCatchMotion_SafeFast_HeightTBL.GetData(), AT_BALL_REACH_TIME_2STEP),
            TOUGH_GROUND_HIGH => (DHitCatchMotion_Tough_GroundTBL.GetData(), AT_BALL_REACH_TIME),
            TOUGH_WAIST_HIGH => (DHitCatchMotion_Tough_WaistTBL.GetData(), AT_BALL_REACH_TIME),
            TOUGH_HEIGHT_HIGH => (DHitCatchMotion_Tough_HeightTBL.GetData(), AT_BALL_REACH_TIME_2STEP),
            DYNAMIC_GROUND_HIGH => (DHitCatchMotion_Dynamic_GroundTBL.GetData(), AT_BALL_REACH_TIME),
            LINE_DRIVE => (DHitCatchMotion_Line_DriveTBL.GetData(), NO_MOVE),
            FENCE_PLAY => (DHitCatchMotion_Fence_PlayTBL.GetData(), FENCE_PLAY_MOVE),
            FENCE_PLAY_LINEAR => (DHitCatchMotion_Fence_PlayTBL.GetData(), FENCE_PLAY_ARRIVE_AND_WAIT),
            FENCE_HIT => (DHitCatchMotion_Fence_PlayTBL.GetData(), FENCE_HIT_MOVE),
            _ => (null, AT_BALL_REACH_TIME),
        };

    /// <summary>The motion of the first rule that holds, or of any that does.</summary>
    /// <param name="isFlyCatchCheck">Leaves out motions that start too far beyond the catch point.</param>
    static DHitCatchMotionInfo? CheckCondition(
        IReadOnlyList<DHitCatchCondition>? table,
        DHitCatchInfo? info,
        bool randomize = false,
        bool isFlyCatchCheck = false
    )
    {
        if (table == null || info?.Player is not { } player)
            return null;
        // One roll serves the whole table, so Random limits in successive rules work as steps.
        // With limits 30 and 60, a roll of 45 fails the first rule and passes the second.
        int roll = Chance.Play.Int(0, 100);
        var motions = new List<DHitCatchMotionInfo>();
        foreach (var rule in table)
        {
            // All conditions of a rule must hold, and checking stops at the first that fails. A
            // rule without conditions always holds, which lets it serve as a catch-all at the end
            // of a table.
            bool holds = true;
            for (int i = 0; holds && i < rule.Count; i++)
                holds = Holds(rule.ConditionType[i], rule.ConditionParam[i], info, player, roll);
            // A rule whose Result has no motion data is passed over as if it had failed, so later
            // rules still get their turn.
            if (holds && DHitCatchMotionInfoTBL.GetData(rule.Result) is { } motion && !(isFlyCatchCheck && IsDetour(motion, info, player)))
                motions.Add(motion);
        }
        if (motions.Count == 0)
            return null;
        // Drawn even when the first motion is returned, so a call that finds a motion takes two
        // draws from Chance.Play whatever randomize says.
        int drawn = Chance.Play.Int(0, motions.Count);
        return motions[randomize ? drawn : 0];
    }

    static bool IsDetour(DHitCatchMotionInfo motion, DHitCatchInfo info, DPlayer player)
    {
        // The sideways offset is stored for right-handers and mirrored for left-handers.
        float side = player.isLeftHand ? -motion.ActStartPosAdjustX : motion.ActStartPosAdjustX;
        var start = CalculateUtility.CalcAdjustXZPosition(info.Position, side, motion.ActStartPosAdjustZ);
        // With the ball 10 metres away, a motion starting 12.5 metres away is a detour, while one
        // starting 11.8 metres away is kept.
        return Vector3.Distance(player.FootStepPos, start) > Vector3.Distance(player.FootStepPos, info.Position) + LongestDetour;
    }

    /// <summary>
    /// For a flag, 1 asks for yes and any other value asks for no: ForeHand with 0 holds for every
    /// direction but the forehand. The line drive conditions differ, since any value but 1 switches
    /// them off and they hold. A condition known to neither switch also holds.
    /// </summary>
    static bool Holds(Condition condition, int value, DHitCatchInfo info, DPlayer player, int roll)
    {
        bool wanted = value == 1;
        if (FlagOf(condition, info, player) is { } flag)
            return flag == wanted;

        float distance = Vector3.Distance(player.FootStepPos, info.Position);
        // Positive on the forehand side for either hand. For a left-hander, a ball 1 metre toward
        // negative X gives +1.
        float towardGlove = (info.Position.X - player.FootStepPos.X) * (player.isLeftHand ? -1 : 1);
        // Centre, step and dive split the distance without overlap: under 0.5 metres, from there
        // up to and including LineDriveDist, and beyond it.
        bool isStep = distance is >= LinedriveCentre and <= DDefine.LineDriveDist;
        bool isDive = distance > DDefine.LineDriveDist;
        // Rule values are whole numbers, so times are compared in milliseconds: 1.5 seconds meets
        // a MinCatchTime of 1500. Where a minimum is strict and its maximum inclusive, as for
        // distance and angle, two rules sharing a limit never both hold: at 10 metres DistMax 10
        // holds and DistMin 10 doesn't. Ball speed and catch time include the limit on both sides.
        return condition switch
        {
            Condition.BallSpeedMin => info.BallSpeed >= value,
            Condition.BallSpeedMax => info.BallSpeed <= value,
            Condition.MinCatchTime => info.Time * 1000 >= value,
            Condition.MaxCatchTime => info.Time * 1000 <= value,
            Condition.LineDriveForeHand => !wanted || (isStep && towardGlove >= 0),
            Condition.LineDriveCenter => !wanted || distance < LinedriveCentre,
            Condition.LineDriveBackHand => !wanted || (isStep && towardGlove <= 0),
            Condition.LineDriveDivingForeHand => !wanted || (isDive && towardGlove >= 0),
            Condition.LineDriveDivingBackHand => !wanted || (isDive && towardGlove <= 0),
            Condition.BallHeightMin => info.Height >= value,
            Condition.BallHeightMax => info.Height < value,
            Condition.MinRemainTime => info.RemainTimeWithBestSpeed * 1000 >= value,
            Condition.MaxRemainTime => info.RemainTimeWithBestSpeed * 1000 < value,
            Condition.Random => roll <= value,
            Condition.MinAngle => info.CatchAngle > value,
            Condition.MaxAngle => info.CatchAngle <= value,
            Condition.DistMin => distance > value,
            Condition.DistMax => distance <= value,
            Condition.DistFromHomeMin => info.Position.Length() > value,
            Condition.DistFromHomeMax => info.Position.Length() <= value,
            Condition.FoulFenceHit_Level => info.IsFoulFenceHitCatch && (int)info.FoulFenceCatchLevel == value,
            Condition.PlayerID => player.GetActor()?.playerUniqueTID == value,
            _ => true,
        };
    }

    /// <summary>The answer to a yes-or-no condition; null for any other.</summary>
    static bool? FlagOf(Condition condition, DHitCatchInfo info, DPlayer player) =>
        condition switch
        {
            Condition.Front => info.Dir == DEFENSE_DIRECTION.Front,
            Condition.Back => info.Dir == DEFENSE_DIRECTION.Back,
            Condition.ForeHand => info.Dir == DEFENSE_DIRECTION.ForeHand,
            Condition.BackHand => info.Dir == DEFENSE_DIRECTION.BackHand,
            Condition.InFielder => player.isInfielder,
            Condition.IsFly => info.IsFly,
            Condition.IsPitcher => player.DefenseRole == ePP_P,
            Condition.IsCatcher => player.DefenseRole == ePP_C,
            Condition.Is2B => player.DefenseRole == ePP_2B,
            Condition.Is3B => player.DefenseRole == ePP_3B,
            Condition.IsSS => player.DefenseRole == ePP_SS,
            Condition.IsEndMotionSituation => info.IsToEndMotion,
            Condition.IsEndMotionSituationOrInfielder => info.IsToEndMotion || player.isInfielder,
            Condition.IsLeftHand => player.isLeftHand,
            Condition.IsOneBoundStopCatch => info.IsOneBoundStopCatch,
            Condition.Outfielder_Defense_Hurry => info.Time > HurryTime || AIFunc.GetRunnerCount(RunnerCountType.normal) > 0,
            Condition.Jump => info.IsJumpCatch,
            Condition.IsCatcherFoulFly => player.DefenseRole == ePP_C && Instance.INFO_CONTAINER.isFoul,
            Condition.FenceHit => info.IsFenceHitCatch,
            Condition.FoulFenceHit => info.IsFoulFenceHitCatch,
            _ => null,
        };
}
