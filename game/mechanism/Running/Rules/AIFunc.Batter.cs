/*
 * Plays the batter's motions around a pitch and times his start for first. SetBatterHitStep plays
 * a step, reads how long it lasts from the BatterConst table, and passes that delay to
 * StartBatterIn, which queues offense.OnRun. SetBatterNotOut uses the same queue with a fixed
 * delay. The remaining methods choose how he clears the box or signals. They read the swing, zone
 * and result from the shared info, so it must be up to date before they are called.
 */
using static BatterConst;

namespace Tarq.Mechanism;

// The batter's steps through a pitch, and how he gets out of the way.
public static partial class AIFunc
{
    /// <summary>Seconds until the batter sees that the third strike got away.</summary>
    const float NotOutStartDelay = 1.5f;

    /// <summary>Plays a step, and plans from it when the ball leaves the bat and when he starts for first.</summary>
    public static void SetBatterHitStep(batter_hitstep hitstep, bool rewind = false)
    {
        // Without a batter the motion is skipped and he counts as right-handed, but the timers
        // below are still set.
        offense.batter?.OnBatterHitStepMotion(hitstep);
        bool isLeft = offense.batter?.isLeftHand ?? false;
        float runDelay = 0;
        if (hitstep == batter_hitstep.swing)
        {
            // After these swings he stands and watches the ball.
            if (BatterMotion.IsHomeRunSwing(info.swingType))
                return;
            runDelay = GetSwingTime(info.swingType, isLeft);
        }
        else if (hitstep == batter_hitstep.hit)
        {
            DInvokeManager.Invoke(nameof(offense.OnHit), offense.OnHit, BatterConstTBL.GetData(HitEventDelayTime));
            // The run waits for the hit step and the swing after it, while the hit event above has
            // its own, separate delay.
            runDelay = GetHitStepSectionTime(batter_hitstep.hit, batter_hitstep.swing, info.swingType, info.isBuntReady, isLeft);
        }

        // Only a fair hit sends him running. A rewind plans the run again whatever IsNoRewind
        // says.
        if (info.isHit && !info.isFoul && (rewind || Utility.IsNoRewind()))
            StartBatterIn(runDelay);
    }

    static void StartBatterIn(float seconds) => DInvokeManager.Invoke(nameof(offense.OnRun), offense.OnRun, seconds);

    static float GetHitStepTime(batter_hitstep step, batter_swing swingType, bool bBunt, bool isLeft) =>
        step switch
        {
            batter_hitstep.swing => GetSwingTime(swingType, isLeft),
            batter_hitstep.hit => BatterConstTBL.GetData(bBunt ? BuntHitMotionTime : HitMotionTime),
            batter_hitstep.ready => BatterConstTBL.GetData(HitReadyTime),
            _ => 0,
        };

    /// <summary>
    /// Both ends count, so hit to swing adds the two lengths. It relies on hit being numbered
    /// before swing; a start after the end gives 0.
    /// </summary>
    static float GetHitStepSectionTime(batter_hitstep start, batter_hitstep end, batter_swing swingType, bool bBunt, bool isLeft)
    {
        float seconds = 0;
        for (var step = start; step <= end; step++)
            seconds += GetHitStepTime(step, swingType, bBunt, isLeft);
        return seconds;
    }

    static float GetSwingTime(batter_swing swingType, bool isLeft)
    {
        var area = info.strikezoneType;
        // A normal swing is looked up by zone cell: two cells after top_left reads the entry two
        // after TopLeftSwingTime. The table must therefore keep the order of strikezoneArea, for
        // each hand. Other cells give 0.
        return swingType switch
        {
            batter_swing.bunt_swing => BatterConstTBL.GetData(BuntSwingTime),
            batter_swing.hit_power => BatterConstTBL.GetData(PowerSwingTime),
            batter_swing.hit_normal when area is >= strikezoneArea.top_left and <= strikezoneArea.bottom_right => BatterConstTBL.GetData(
                (isLeft ? TopLeftSwingTime_L : TopLeftSwingTime_R) + (area - strikezoneArea.top_left)
            ),
            _ => 0,
        };
    }

    public static void GetSwingMotion(bool isBunt, Vector3 hitPos, out batter_swing swingType, out strikezoneArea zoneType)
    {
        (swingType, zoneType) = (batter_swing.none, strikezoneArea.mid_center);
        // With no batter this call is skipped, and the defaults set above are the answer.
        offense.batter?.GetHitSwingMotion(isBunt, hitPos, out swingType, out zoneType);
    }

    public static void SetBatterNotOut()
    {
        offense.batter?.OnBatterNotOutMotion();
        StartBatterIn(NotOutStartDelay);
    }

    public static void SetBatterOnHomeSteal()
    {
        if (CheckInningChange())
            return;
        var afterSwing = info.hitResult == HitResult.StrikeOut ? Batter_ClearBox.Clear_SwingOut : Batter_ClearBox.Clear_Swing;
        offense.batter?.SetClearBatterBoxMotion(info.isMissSwing ? afterSwing : Batter_ClearBox.Clear_Normal);
    }

    /// <summary>He steps out, and waves the runner from third in or holds him.</summary>
    public static void SetBatterOnWildPitch()
    {
        // A missed swing outranks the sign to third; with neither a miss nor a runner there, he
        // just steps out.
        var type = Batter_ClearBox.Clear_Normal;
        if (info.isMissSwing)
            type = Batter_ClearBox.Clear_Swing;
        else if (offense.GetRunner(E_PLAYER_POSITION.ePP_RUNNER_3B) is { } third)
            type = IsTakingABase(third) ? Batter_ClearBox.Clear_RunSign : Batter_ClearBox.Clear_StopSign;
        offense.batter?.SetClearBatterBoxMotion(type);
    }

    /// <summary>He signals safe for a runner who slides home ahead of the tag.</summary>
    public static void SetBatterSafeSign_WildPitch()
    {
        // The sign must take longer than the wait for the tag; an equal time gives no sign.
        if (
            info.hitResult is not (HitResult.HitByPitch or HitResult.Balls)
            && BatterConstTBL.GetData(SafeSignTime) > defense.GetTagWaitTime()
        )
            AniParamFunc.SetTrigger(offense.batter?.actor, nameof(atk_common.tRunnerArrive));
    }
}
