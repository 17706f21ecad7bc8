/*
 * Chooses how a receiver catches a throw, from the facts in the catch info, the throw info and the
 * receiver himself. Rounding and a missed catch have fixed motions; everything else goes through a
 * table of rules, each tested condition by condition in Meets. Among the rules that hold, those
 * with the lowest Priority number compete and chance picks one. The class keeps no state, but it
 * draws from Chance.Play, so two calls with equal input can differ.
 */
using static Tarq.Mechanism.DEFENSE_DIRECTION;
using Condition = Tarq.Mechanism.THROW_CATCH_CONDITION_TYPE;

namespace Tarq.Mechanism;

/// <summary>Chooses the motion in which a throw is caught.</summary>
public static class DThrowCatchFunc
{
    const int FallbackMotionId = 2;

    /// <summary>The rules give their times in milliseconds.</summary>
    const float MsPerSecond = 1000;

    public static DThrowCatchMotionInfo? SelectMotion(DThrowCatchInfo info, DThrowInfo throwInfo)
    {
        if (info.Player is not { } receiver)
            return null;
        if (info.IsRounding)
            return Motion(THROW_CATCH_NO_TBL_PARAM.Rounding);
        // A missed pick-off goes on to the table, where the CatchMiss condition can still single
        // it out. The fixed motions return null if their data is missing; the fallback below
        // covers only the table.
        if (info.IsCatchMiss && !info.IsHold)
            return Motion(info.TargetBase == MBaseType.Base1 ? THROW_CATCH_NO_TBL_PARAM.CatchMiss_1B : THROW_CATCH_NO_TBL_PARAM.CatchMiss);

        // One roll serves all rules, so their Random conditions are nested: a roll of 40 fails a p
        // of 30 but passes both 50 and 80.
        int roll = Chance.Play.Int(0, 100);
        // MinBy gives null when no rule holds, hence the null check. If rules of priority 1, 1 and
        // 3 hold, the draw is between the first two.
        var best = DThrowCatchMotionConditionTBL
            .GetData()
            .Where(rule => rule.Holds((condition, p) => Meets(info, throwInfo, receiver, roll, condition, p)))
            .GroupBy(rule => rule.Priority)
            .MinBy(rules => rules.Key)
            ?.ToList();
        var motion = best == null ? null : DThrowCatchMotionInfoTBL.GetData(best[Chance.Play.Int(0, best.Count)].Result);
        return motion ?? DThrowCatchMotionInfoTBL.GetData(FallbackMotionId);
    }

    static DThrowCatchMotionInfo? Motion(THROW_CATCH_NO_TBL_PARAM id) => DThrowCatchMotionInfoTBL.GetData((int)id);

    /// <summary>
    /// The number p is read in several ways. Where it is compared with 1 directly, any other value
    /// asks for no; through Agrees, only 0 does, and other values ask for nothing. Times are
    /// milliseconds, so a MinCatchTime of 500 needs half a second between the start of the
    /// animation and the catch. TagReadyCatch fails for any catch on the run and HoldMoveCatch for
    /// any other, whatever p is; NotOutCatch ignores p. A MoundDir outside 1 to 4 fails, while an
    /// unlisted condition holds.
    /// </summary>
    static bool Meets(DThrowCatchInfo info, DThrowInfo throwInfo, DPlayer receiver, int roll, Condition condition, int p) =>
        condition switch
        {
            Condition.Front => (p == 1) == (info.Dir == Front),
            Condition.Back => (p == 1) == (info.Dir == Back),
            Condition.ForeHand => (p == 1) == (info.Dir == ForeHand),
            Condition.BackHand => (p == 1) == (info.Dir == BackHand),
            Condition.MinCatchTime => info.ActionTime - info.CatchAnimationStartTime >= p / MsPerSecond,
            Condition.OnBaseCatch => Agrees(p, info.IsOnBaseCatch),
            Condition.RunnerReachRemainTimeMax => info.TimeDiffWithRunner <= p / MsPerSecond,
            Condition.HeightMin => info.Height >= p,
            Condition.HeightMax => info.Height <= p,
            Condition.RunCatch => Agrees(p, info.IsRunCatch),
            Condition.Relay => Agrees(p, info.TargetBase == MBaseType.Relay),
            Condition.TagReadyCatch => !info.IsRunCatch && Agrees(p, info.IsTagNeed),
            Condition.DoublePlay2B => p != 1 || IsFeedToSecond(info, throwInfo),
            Condition.Base1Front => p != 1 || Calc_NarrowSide_Dir(receiver) is Front or BackHand,
            Condition.Base1Back => p != 1 || Calc_NarrowSide_Dir(receiver) is Back or ForeHand,
            Condition.Base => !((MBaseType)p).IsBase() || info.TargetBase == (MBaseType)p,
            Condition.OriginalFeetBackCatch => Agrees(p, receiver.OriginalFeetBaseCover),
            Condition.WideFront => (p == 1) == (info.DetailDir is Front or Front_ForeHand or Front_BackHand),
            Condition.TossCatch => Agrees(p, info.IsTossCatch),
            Condition.BackBackHand => (p == 1) == (info.DetailDir == Back_BackHand),
            Condition.OnlyBatter1B => MeetsOnlyBatter(info, p),
            Condition.HoldMoveCatch => info.IsRunCatch && Agrees(p, info.IsHold),
            Condition.LeftHand => (p == 1) == receiver.isLeftHand,
            Condition.CatchMiss => (p == 1) == info.IsCatchMiss,
            Condition.BangBangPlayAtHome => !Enum.IsDefined((HOME_BASE_TAG_TYPE)p) || (int)info.BangBangPlayAtHomeType == p,
            Condition.NotOutCatch => throwInfo.IsNotOutBlockThrow,
            Condition.Random => roll <= p,
            Condition.MoundDir => (p, MoundSide(info, receiver).side) is (2, Front) or (1, Back) or (3, ForeHand) or (4, BackHand),
            Condition.MoundAngleMin => MoundSide(info, receiver).angle > p,
            Condition.MoundAngleMax => MoundSide(info, receiver).angle <= p,
            _ => true,
        };

    /// <summary>1 asks for yes, 0 for no, anything else for nothing.</summary>
    static bool Agrees(int p, bool fact) => p is not (0 or 1) || (p == 1) == fact;

    /// <summary>
    /// A throw to second from an infielder, neither a pick-off nor a catcher's throw on a steal. An
    /// unknown thrower doesn't count.
    /// </summary>
    static bool IsFeedToSecond(DThrowCatchInfo info, DThrowInfo throwInfo) =>
        info.TargetBase == MBaseType.Base2
        && info.ThrowPlayer is { isInfielder: true }
        && !throwInfo.IsHold
        && !throwInfo.IsCatcherStealThrow;

    /// <summary>With 1: the ball merely comes back in after a single. With 0: anything but a lone batter and a clean throw.</summary>
    static bool MeetsOnlyBatter(DThrowCatchInfo info, int p)
    {
        // Routine means an accurate throw with no normal runners counted. A missing batter gives a
        // null state, which is not "no farther than first".
        bool routine = !info.IsThrowWide && AIFunc.GetRunnerCount(RunnerCountType.normal) == 0;
        var batterState = Instance.GetRunner(E_PLAYER_POSITION.ePP_BATTER)?.runState;
        bool noFartherThanFirst = batterState is RunDirection.RunTo1B or RunDirection.OnBase1B or RunDirection.OnBatterBox;
        // A p of 0 is the exact opposite of routine with the batter no farther than first;
        // anything but 0 and 1 holds.
        if (p != 1)
            return p != 0 || !(routine && noFartherThanFirst);
        // Away from first base, a batter who is no longer running also passes.
        if (info.TargetBase != MBaseType.Base1)
            return routine && (batterState == null || noFartherThanFirst);

        // At first base the batter must already be there, or still be on his way while an
        // outfielder's throw beats him by no more than the margin. A throw that comes after him
        // has a negative difference and counts as late too.
        bool lateFromOutfield =
            info.ThrowPlayer is { isInfielder: false } && info.TimeDiffWithRunner <= DDefine.OnlyRunner1B_ThrowTimeMargin;
        return routine && (batterState == RunDirection.OnBase1B || (batterState == RunDirection.RunTo1B && lateFromOutfield));
    }

    /// <summary>Where the mound lies for a receiver who faces the thrower.</summary>
    static (DEFENSE_DIRECTION side, float angle) MoundSide(DThrowCatchInfo info, DPlayer receiver)
    {
        // The facing is taken as the line to the thrower, not the way the receiver's body points
        // now. The mound's direction is measured from his feet.
        var foot = receiver.FootStepPos;
        var toThrower = (info.ThrowPlayer?.FootStepPos ?? foot) - foot;
        var side = DPlayerFunc.CalcDirection(toThrower, receiver.isLeftHand, Utility.MoundPos - foot, out float angle);
        return (side, angle);
    }

    /// <summary>The side on which the pivot man has first base.</summary>
    static DEFENSE_DIRECTION Calc_NarrowSide_Dir(DPlayer receiver)
    {
        // The line runs from base to base, so where the receiver stands makes no difference; only
        // his facing and his throwing hand do.
        var secondToFirst = Utility.GetBasePos(MBaseType.Base1) - Utility.GetBasePos(MBaseType.Base2);
        return DPlayerFunc.CalcDirection_Narrow_Side(receiver.forwadVector(), receiver.isLeftHand, secondToFirst, out _);
    }

    /// <summary>
    /// The straight line in space, so a difference in height adds to it.
    /// </summary>
    public static float Clac_Throw_Distance(Vector3 start, Vector3 end) => Vector3.Distance(start, end);
}
