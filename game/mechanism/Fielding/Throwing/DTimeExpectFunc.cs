/*
 * Supplies the positions and times from which a defensive play is worked out. Times are readings
 * of the defence clock, in seconds, except the total of EasyThrowCheck, which counts from now.
 * CalcPlayerDefenseStartPos and CalcPlayerDefenseStartTime switch on the fielder's state, so they
 * must be asked in the same state to describe the same moment. Nothing is stored here; the state
 * is read from the managers and the game instance.
 */
using State = Tarq.Mechanism.DEFENSE_STATE_TYPE;

namespace Tarq.Mechanism;

/// <summary>When and where a fielder can start a play, and when his receiver can be ready.</summary>
public static class DTimeExpectFunc
{
    /// <summary>
    /// The cut-off man has no bag, so his own feet are the target.
    /// </summary>
    public static Vector3 GetDefenseTargetPos(DPlayer owner, MBaseType target) =>
        target == MBaseType.Relay ? owner.FootStepPos : Utility.GetBasePos(target);

    /// <summary>
    /// A clock time, not a duration. A target that is not a base needs no cover, so its receiver
    /// counts as ready now.
    /// </summary>
    public static float GetBaseCoverTime(MBaseType target, float now, Vector3 playerPos, Vector3 targetPos) =>
        target.IsBase() ? now + DFieldFormationFunction.Calc_SpeedBaseCover(playerPos, targetPos) + DDefine.Default_Base_Cover_Delay : now;

    /// <summary>Where the fielder will have the ball.</summary>
    public static Vector3 CalcPlayerDefenseStartPos(DefenseManager defense, DPlayer player) =>
        player.State switch
        {
            State.ThrowCatch => defense.THROW_MANAGER.TargetPos,
            State.LoseBallCatch => defense.LOSE_BALL_CATCH_MANAGER.CatchPos,
            State.HitCatch when defense.CurTime < defense.HIT_CATCH_MANAGER.Time => defense.HIT_CATCH_MANAGER.CatchPos,
            _ => player.FootStepPos,
        };

    /// <summary>When the fielder can play the ball, with and without the pause after his catch.</summary>
    public static (float start, float startNoDelay) CalcPlayerDefenseStartTime(DefenseManager defense, DPlayer player)
    {
        float now = defense.CurTime;
        var hit = defense.HIT_CATCH_MANAGER;
        float pickUp = defense.LOSE_BALL_CATCH_MANAGER.Time;
        float receipt = defense.THROW_CATCH_MANAGER.Time;
        // The first of each pair includes the pause after the catch, the second leaves it out. For
        // a ball still on its way the times rest on its expected pick-up or receipt.
        var (start, startNoDelay) = player.State switch
        {
            State.CatcherCatch or State.HaveBall => (player.CatchDelayEndTime, player.CatchDelayEndTime),
            State.HitCatch => (player.CatchDelayEndTime, hit.Time + (hit.IsOnDivingCatch ? DDefine.Diving_Special_Throw_Delay : 0)),
            State.RunToBase => (player.CatchDelayEndTime, now),
            State.LoseBallCatch => (pickUp + DDefine.Minimum_Catch_Delay, pickUp),
            State.ThrowCatch => (receipt + DDefine.Throw_Catch_Delay, receipt),
            _ => (now, now),
        };
        // A play cannot start in the past: if the catch pause ended at 9.8 and it is now 10, the
        // start is 10.
        return (MathF.Max(start, now), MathF.Max(startNoDelay, now));
    }

    /// <summary>Whether the fielder takes his time over the throw to first; the total is counted from now.</summary>
    public static bool EasyThrowCheck(
        DPlayer player,
        float now,
        float throwStart,
        float motionTime,
        Vector3 startPos,
        Vector3 targetPos,
        out float totalTime
    )
    {
        totalTime = 0;
        bool onlyOutThatMatters = AIFunc.GetRunnerCount(RunnerCountType.alive_include_batter) == 1 || Instance.INFO_CONTAINER.outCount == 2;
        var batter = Instance.GetRunner(E_PLAYER_POSITION.ePP_BATTER);
        if (!onlyOutThatMatters || !batter.IsBetweenBases() || batter.runState is not (RunDirection.OnBatterBox or RunDirection.RunTo1B))
            return false;
        if (!DThrowFunc.CalcThrowTime(player, startPos, targetPos, MBaseType.Base1, out float flight, true))
            return false;

        float distance = CalculateUtility.CalcDistance_Runner2Base(E_PLAYER_POSITION.ePP_BATTER, MBaseType.Base1);
        // With a throw start of 10.5, a motion of 1, a flight of 1.2 and a clock of 10, the total
        // is 2.7 seconds.
        totalTime = throwStart + motionTime + flight - now;
        // The chance is drawn last, so it decides only when distance and time both leave room. The
        // total stays filled in when this is false, so callers must go by the result.
        return distance > DDefine.Easy_To_1B_Min_Dist_Margin
            && distance / AIFunc.CalcRunnerSpeed(batter) > totalTime + DDefine.Easy_To_1B_Min_Time_Margin
            && Chance.Play.value < DDefine.DoubleStepThrowProbability;
    }
}
