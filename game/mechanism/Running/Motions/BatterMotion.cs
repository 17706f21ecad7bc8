/*
 * Drives the batter's animator by writing parameters and then firing one trigger that makes it act
 * on them. GetHitSwingMotion picks a swing and a zone from the outcome flags in the shared info
 * container and from the point of contact, and writes the blend values itself. It only hands the
 * swing and zone back, while OnBatterHitStepMotion reads them from the container, so they must be
 * stored there in between. Events such as clearing the box take their own path through
 * PlayBatterEventMotion, with a different trigger.
 */
namespace Tarq.Mechanism;

/// <summary>The batter's body while he is in the box: stance, swing, dodge, and getting out of the way.</summary>
public sealed class BatterMotion(RunnerAI run) : Runner_Ref<RMoveInfo>(run)
{
    static InfoContainer info => Instance.INFO_CONTAINER;
    static float deadZoneX => GameConfigTBL.GetData(GameConfigType.HitBlendDeadZone_X);
    static float deadZoneY => GameConfigTBL.GetData(GameConfigType.HitBlendDeadZone_Y);
    Actor actor => runner.actor;

    public void OnBatterHitStepMotion(batter_hitstep hitstep)
    {
        AniParamFunc.SetInt(actor, nameof(atk_batter.nHitStep), (int)hitstep);
        AniParamFunc.SetInt(actor, nameof(atk_batter.nStrikeZone), (int)info.strikezoneType);
        AniParamFunc.SetInt(actor, nameof(atk_batter.nSwing), (int)info.swingType);
        AniParamFunc.SetBool(actor, nameof(atk_batter.bBunt), info.isBuntReady);
        // Comes last because it fires the trigger, and the values above have to be in place by
        // then.
        SetHitStepParameter(hitstep);
    }

    void SetHitStepParameter(batter_hitstep hitstep)
    {
        // A swing still counts as ready, but bHit is set only if the swing also makes contact, so
        // a miss leaves it false.
        bool swings = hitstep is batter_hitstep.hit or batter_hitstep.swing;
        AniParamFunc.SetBool(actor, nameof(atk_batter.bReady), swings || hitstep == batter_hitstep.ready);
        AniParamFunc.SetBool(actor, nameof(atk_batter.bHit), swings && info.isHit);
        if (hitstep == batter_hitstep.cancel)
            AniParamFunc.SetInt(actor, nameof(atk_batter.nBatterValue), GetBatterAvoidType(runner.isLeftHand));
        Fire(nameof(atk_common.tCurrBatter));
    }

    /// <summary>1 when the pitch passed the zone on his side, so that he dodges.</summary>
    static int GetBatterAvoidType(bool isLeftHand)
    {
        // The sign is turned for a right-hander, so a positive offset means the left-hander's
        // side. In a zone 0.5 wide, an offset of 0.3 exceeds the half width of 0.25 and gives 1
        // for a left-hander and 0 for a right-hander; a pitch exactly on the edge gives 0.
        float offCentre = Instance.BALL_MANAGER.splineZeroPos.X - info.StrikeZoneCenter.X;
        return (isLeftHand ? offCentre : -offCentre) > info.StrikeZoneSize.width / 2 ? 1 : 0;
    }

    public void OnBatterNotOutMotion() => AniParamFunc.SetBool(actor, nameof(atk_batter.NotOut), true);

    public void PlayBatterEventMotion(offense_event eventType, int eventDetail)
    {
        AniParamFunc.SetInt(actor, nameof(atk_common.nEventType), (int)eventType);
        AniParamFunc.SetInt(actor, nameof(atk_common.nEventDetailType), eventDetail);
        Fire(nameof(atk_common.tEvent));
    }

    public void SetClearBatterBoxMotion(Batter_ClearBox clearType)
    {
        // Only the client that controls the offense plays this and sends it on, with the same
        // event and detail numbers.
        if (!actor.isBatter || !Instance.OFFENSE_MANAGER.IsMyClientControl())
            return;
        PlayBatterEventMotion(offense_event.CLEAR_BATTERBOX, (int)clearType);
        runner.Send(new RMotionInfo(RMotionType.BatterEvent, now, (int)offense_event.CLEAR_BATTERBOX, (int)clearType));
    }

    void Fire(string trigger)
    {
        // Drops triggers that are still pending, so that an earlier motion can't start alongside
        // the new one.
        AniParamFunc.ClearTriggers(actor);
        AniParamFunc.SetTrigger(actor, trigger);
    }

    /// <summary>Chooses the swing from its outcome and from where in the zone the bat meets the ball.</summary>
    public void GetHitSwingMotion(bool isBunt, Vector3 hitPos, out batter_swing swingType, out strikezoneArea zoneType)
    {
        // Offset from the zone's centre in half widths: in a zone 0.5 wide, 0.1 off centre gives
        // 0.4, and 0.4 off centre gives 1.6, which is cut to 1.
        float blendX = Math.Clamp((hitPos.X - info.StrikeZoneCenter.X) / (info.StrikeZoneSize.width / 2), -1, 1);
        float blendY = Math.Clamp((hitPos.Y - info.StrikeZoneCenter.Y) / (info.StrikeZoneSize.height / 2), -1, 1);
        AniParamFunc.SetFloat(actor, nameof(runner_blend.fHitBlendX), blendX);
        AniParamFunc.SetFloat(actor, nameof(runner_blend.fHitBlendY), blendY);

        // A foul counts as a hit here, yet takes its swing from the same method as a miss. Only
        // the last branch records a missed swing, so neither a foul nor a hit by pitch does.
        if (info.isHit)
            swingType = info.isFoul ? GetHutSwingType(isBunt) : GetHitSwingType(isBunt);
        else if (info.isHitByPitch)
            swingType = batter_swing.hit_normal;
        else
        {
            swingType = GetHutSwingType(isBunt);
            info.SetMissSwing(true);
        }

        // Leaving the dead zone on one axis is enough to pick an outer area; home run swings use
        // mid_center wherever the contact was.
        bool isOffCentre = MathF.Abs(blendX) > deadZoneX || MathF.Abs(blendY) > deadZoneY;
        zoneType = isOffCentre && !IsHomeRunSwing(swingType) ? GetHitBlendXYIndex(blendX, blendY) : strikezoneArea.mid_center;
    }

    public static bool IsHomeRunSwing(batter_swing swing) => swing is batter_swing.hit_homerun_1 or batter_swing.hit_homerun_2;

    static strikezoneArea GetHitBlendXYIndex(float blendX, float blendY)
    {
        int column =
            blendX < -deadZoneX ? 0
            : blendX < deadZoneX ? 1
            : 2;
        int row =
            blendY >= deadZoneY ? 0
            : blendY >= -deadZoneY ? 1
            : 2;
        // Relies on strikezoneArea listing three areas a row, from the top down. With dead zones
        // of 0.2, a blend of -0.5 on both axes gives column 0 and row 2, so top_left + 6.
        return strikezoneArea.top_left + 3 * row + column;
    }

    static batter_swing GetHitSwingType(bool isBunt)
    {
        // Checked first, so a bunt keeps its own motion however far the ball goes.
        if (isBunt)
            return batter_swing.bunt_swing;
        if (info.IsBigHomeRun())
            return Utility.CheckRandomPer100(50) ? batter_swing.hit_homerun_1 : batter_swing.hit_homerun_2;
        return info.impactDistance >= GameGlobal.Inst.bigHitDistance ? batter_swing.hit_power : batter_swing.hit_normal;
    }

    /// <summary>The swing that misses or fouls.</summary>
    static batter_swing GetHutSwingType(bool isBunt)
    {
        bool hasTwoStrikes = info.strikeCount >= 2;
        if (!isBunt)
            return hasTwoStrikes && !info.isFoul ? batter_swing.miss_out : batter_swing.miss;
        // With two strikes a bunt that touches the ball is a foul and one that doesn't is an out.
        // GetHitSwingMotion comes here with isHit set only for fouls, so a fair bunt never reaches
        // this line from there.
        if (hasTwoStrikes)
            return info.isHit ? batter_swing.bunt_foul : batter_swing.bunt_out;
        return info.isFoul ? batter_swing.bunt_foul : batter_swing.bunt_miss;
    }
}
