namespace Tarq.Mechanism;

/// <summary>The umpires' constants, in seconds, metres and degrees.</summary>
public static class JDefine
{
    public const float Judgement_Action_Start_Time = 0.3f;

    // A ball this far off centre is close enough to the line for a fair sign.
    public const float Judgement_Fair_Angle = 43;

    // The room that the plate umpire leaves the catcher under a foul pop.
    public const float Judgement_HB_Foul_FlyOut_Dist = 2;

    // How long the plate umpire takes to pull off his mask before he moves.
    public const float Judgement_HB_Take_Helmet_Off_FlyOut_Delay_Time = 0.283f;
    public const float Judgement_HB_Take_Helmet_Off_TagSituation_Left_Delay_Time = 0.83f;
    public const float Judgement_HB_Take_Helmet_Off_TagSituation_Right_Delay_Time = 0.5f;
    public const float Judgement_HB_Take_Helmet_Off_WildPitch_Delay_Time = 0.5f;

    // The lengths of the motions during which an umpire moves.
    public const float Judgement_HB_Take_Helmet_Off_WildPitch_MotionTime = 1.75f;
    public const float Judgement_HB_Take_Helmet_Off_Tag_Left_MotionTime = 1.7f;
    public const float Judgement_HB_Take_Helmet_Off_Tag_Right_MotionTime = 1.3f;
    public const float Judgement_1B3B_Left_Move_MotionTime = 1.07f;
    public const float Judgement_1B3B_Right_Move_MotionTime = 0.95f;
    public const float Judgement_2B_Move_Turn_MotionTime = 0.8f;
    public const float Judgement_FlyOut_MotionTime = 2;
    public const float Judgement_1B_Infield_Fair_Move_MotionTime = 0.8f;
    public const float Judgement_1B_Outfield_Fair_Move_MotionTime = 1.37f;
    public const float Judgement_3B_Infield_Fair_Move_MotionTime = 1.17f;
    public const float Judgement_3B_Outfield_Fair_Move_MotionTime = 1.51f;

    // An umpire closer than this to his spot stays where he is.
    public const float Judgement_NeedToMove_Standard_Dist = 1;
    public const float Judgement_Temp_Rewind_Delay_Time = 0.2f;
    public const float Judgement_Standard_Behav_EndTime = 2;
}
