/*
 * Turns one umpire's behaviour into a signal and a list of timed acts on his Judge. Setup calls
 * Set_MotionParameter, Set_Move_EndTime and WriteActs in that order, after the positions are
 * settled. Each step reads what the one before it left: the signal decides how long his steps
 * last, and WriteActs then pushes back start times where needed and queues the turn, the steps and
 * the animation.
 */
using static Tarq.Mechanism.E_PARAMETER_JUDGE;
using static Tarq.Mechanism.JDefine;
using static Tarq.Mechanism.JUDGEMENT_FORMATION_BEHAVIOUR_TYPE;

namespace Tarq.Mechanism;

// The signal of each behaviour, and its acts.
public sealed partial class JudgementFormationBehaviour
{
    const int InningEndMotions = 5;
    const int NoVariant = 1000;

    void Set_MotionParameter(out int rand)
    {
        rand = BehavType == InningEnd ? Chance.Show.Int(0, InningEndMotions) : NoVariant;
        // On a rewind of a ball hit to a fielder, the ready pose is queued first under its own
        // parameter type. It takes Behav_StartTime before WriteGroundBallActs pushes that time
        // back, so the real signal starts after the pose.
        if (isHitToFielder && IsRewind)
        {
            Judgement.SetAnimParamType(tRewind_Ready);
            Set_ActList_Animation(rand);
        }
        MotionParameter = ChooseSignal();
        Judgement.SetAnimParamType(MotionParameter);
    }

    /// <summary>
    /// Arms are tried from the top, and a failed guard falls on down. A wild pitch is tBall for a
    /// base umpire, then tHB_Turn if the runner on third is going, and only then picks a side from
    /// isBallLeft. A Strike for a base umpire finds no arm and ends at none. NeedMove, IsInsidePos
    /// and isBallLeft must be set before this runs.
    /// </summary>
    E_PARAMETER_JUDGE ChooseSignal() =>
        BehavType switch
        {
            Ready_Stand when isSecond && IsInsidePos => t2B_Turn_Stand,
            Ready => isSecond && IsInsidePos ? tThrow_2B_Inside : tThrow,
            Turn_End => tReady_Stand,
            Hold1B when isFirst => tThrow,
            Hold2B when isSecond => t2B_Turn_Move,
            Hold3B or RunTo3B when isThird => tThrow,
            RunTo2B when isSecond => NeedMove ? t2B_Turn_Move : tReady,
            RunToHB when isHome => NeedMove ? tHB_Turn : tThrow,
            Strike when isHome => tStrike,
            Ball or BaseOnBall or IBB or HitByPitch when isHome => tBall,
            StrikeOut => isHome ? tSO : tHit,
            WildPitch when !isHome => tBall,
            WildPitch when isThirdRunning => tHB_Turn,
            WildPitch => isBallLeft ? tHB_WildPitch_Left : tHB_WildPitch_Right,
            InningEnd => tInningEnd,
            HomeRun => tHit,
            Fair_Action when isFirst || isThird => tFair_Action,
            >= Inside_Foul_1B and <= Outside_Foul_3B => ChooseFoulSignal(),
            Out => IsFlyOut ? tFly_Out : tOut_Normal,
            Safe => tSafe_Normal,
            Fly_Ball or (>= Rotate_To_1Base and <= Rotate_To_Relay) => fTurn_Angle,
            Fly_Out_Catcher_Catch => isHome ? tFly_Out_Catcher_Catch : tHit,
            Timg_Sign => tTime_Sign,
            _ when isFairBall || isHitToFielder => ChooseGroundBallSignal(),
            _ => none,
        };

    E_PARAMETER_JUDGE ChooseFoulSignal() =>
        BehavType switch
        {
            _ when isHome => tFoul,
            Inside_Foul_1B when isFirst => tFoul_Common,
            Inside_Foul_3B when isThird => tFoul_Common,
            Outside_Foul_1B when isFirst => tFoul_1B,
            Outside_Foul_3B when isThird => tFoul_3B,
            _ => tHit,
        };

    E_PARAMETER_JUDGE ChooseGroundBallSignal()
    {
        if (isHome)
            return NeedMove ? tHB_Turn : tHit;
        if (isSecond)
            return IsInsidePos ? t2B_Turn_Move : tHit;
        // The signal is reached by offset, so both enums must list the four fair kinds in the same
        // order: Fair_1B_Long is offset 0 and gives tFair_1B_Long, and the kind after it gives the
        // signal after that.
        if (isBallOnHisLine)
            return tFair_1B_Long + (BehavType - Fair_1B_Long);
        return IsInsidePos ? tLeft_Turn_1B3B : tRight_Turn_1B3B;
    }

    /// <summary>His steps last as long as the motion that shows them.</summary>
    void Set_Move_EndTime() =>
        Move_EndTime =
            Move_StartTime
            + MotionParameter switch
            {
                tFly_Out => Judgement_FlyOut_MotionTime,
                tLeft_Turn_1B3B => Judgement_1B3B_Left_Move_MotionTime,
                tRight_Turn_1B3B => Judgement_1B3B_Right_Move_MotionTime,
                tHB_Turn when isBatterLeft => Judgement_HB_Take_Helmet_Off_Tag_Left_MotionTime,
                tHB_Turn => Judgement_HB_Take_Helmet_Off_Tag_Right_MotionTime,
                tHB_WildPitch_Left or tHB_WildPitch_Right => Judgement_HB_Take_Helmet_Off_WildPitch_MotionTime,
                tFair_1B_Long => Judgement_1B_Outfield_Fair_Move_MotionTime,
                tFair_1B_Short => Judgement_1B_Infield_Fair_Move_MotionTime,
                tFair_3B_Long => Judgement_3B_Outfield_Fair_Move_MotionTime,
                tFair_3B_Short => Judgement_3B_Infield_Fair_Move_MotionTime,
                t2B_Turn_Move => Judgement_2B_Move_Turn_MotionTime,
                _ => Judgement_Standard_Behav_EndTime,
            };

    /// <summary>
    /// Turn_angle has to be set before the turn and the closing animation are queued, because both
    /// pass it on. Move_EndTime is already fixed here, so a delay added in a case shortens the
    /// steps instead of making them end later. A behaviour without a case, such as a fly out or a
    /// strike, gets the animation alone.
    /// </summary>
    void WriteActs(int rand)
    {
        switch (BehavType)
        {
            case Ready_Stand or Ready:
                Set_ActList_SetPos();
                Set_ActList_Rotation(R_LookAtTarget, false);
                // Position and look target are stored on the judge here so that a later rewind can
                // put him back into this pose.
                Judgement.SetRewind_StartPos(M_StartPos);
                Judgement.SetRewind_RotatePos(R_LookAtTarget);
                break;
            case Hold1B or Hold2B or Hold3B or RunTo2B or RunTo3B or RunToHB:
            case WildPitch when isHome:
                WaitForHelmet();
                TurnAndMove();
                break;
            case >= Fair_1B_Long and <= Fair_3B_Short:
                PrepareRewind();
                if (isBallOnHisLine)
                    Turn_angle = Judgement.Calc_Angle(R_LookAtTarget);
                TurnAndMove();
                break;
            case >= Infield_Hit_P and <= Outfield_Hit_RF:
                WriteGroundBallActs();
                break;
            case Out when !IsFlyOut:
            case Safe:
                Set_ActList_Rotation(R_LookAtTarget, true);
                break;
            case Fly_Ball:
            case Fly_Out_Catcher_Catch when isHome:
            case >= Rotate_To_1Base and <= Rotate_To_Relay:
                Turn_angle = Judgement.Calc_Angle(R_LookAtTarget);
                WaitForHelmet();
                TurnAndMove();
                break;
        }
        Set_ActList_Animation(rand);
    }

    void WriteGroundBallActs()
    {
        Judgement.SetRewind_StartPos(M_StartPos);
        if (IsRewind)
        {
            Judgement.SetPos(M_StartPos);
            // Only the two start times move. Behav_EndTime and Move_EndTime stay, so on a rewind
            // the signal and the steps have that much less time.
            Behav_StartTime += Judgement_Temp_Rewind_Delay_Time;
            Move_StartTime += Judgement_Temp_Rewind_Delay_Time;
        }
        // Outside the diamond the second-base umpire neither turns nor steps, but WriteActs still
        // queues his animation.
        if (isSecond && !IsInsidePos)
            return;
        WaitForHelmet();
        TurnAndMove();
    }

    /// <summary>The plate umpire pulls off his mask before he steps aside; he still arrives on time.</summary>
    void WaitForHelmet() =>
        Move_StartTime += MotionParameter switch
        {
            tHB_Turn when isBatterLeft => Judgement_HB_Take_Helmet_Off_TagSituation_Left_Delay_Time,
            tHB_Turn => Judgement_HB_Take_Helmet_Off_TagSituation_Right_Delay_Time,
            tHB_WildPitch_Left or tHB_WildPitch_Right => Judgement_HB_Take_Helmet_Off_WildPitch_Delay_Time,
            tFly_Out_Catcher_Catch => Judgement_HB_Take_Helmet_Off_FlyOut_Delay_Time,
            _ => 0,
        };

    void PrepareRewind()
    {
        if (!IsRewind)
            return;
        // Acts of earlier behaviours are dropped so that they don't mix with the replay.
        // Set_MotionParameter queues nothing for a fair ball, so none of this behaviour's own acts
        // are lost.
        Judgement.ClearActs();
        Set_ActList_SetPos();
        Set_ActList_Rotation(Judgement.Rewind_RotatePos, true);
    }

    void TurnAndMove()
    {
        // The turn starts at Rotate_StartTime, which no delay touches, so he faces the play first
        // while WaitForHelmet may hold back his feet.
        Set_ActList_Rotation(R_LookAtTarget, true);
        Set_ActList_Move();
    }

    void Set_ActList_SetPos() => Judgement.SetActList(JUDGEMENT_ACTION_TYPE.SetPos, Behav_StartTime, Behav_EndTime, M_StartPos, M_StartPos);

    void Set_ActList_Rotation(Vector3 target, bool lerp) =>
        Judgement.SetActList(JUDGEMENT_ACTION_TYPE.Rotate, Rotate_StartTime, Behav_EndTime, M_StartPos, target, Turn_angle, lerp);

    void Set_ActList_Move()
    {
        if (Judgement.needMove || IsRewind)
            Judgement.SetActList(JUDGEMENT_ACTION_TYPE.Move, Move_StartTime, Move_EndTime, M_StartPos, M_EndPos);
    }

    void Set_ActList_Animation(int rand) =>
        Judgement.SetActList(JUDGEMENT_ACTION_TYPE.Animation, Behav_StartTime, Behav_EndTime, M_StartPos, M_EndPos, Turn_angle, rand: rand);
}
