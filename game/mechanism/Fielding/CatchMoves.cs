namespace Tarq.Mechanism;

/// <summary>How a fielder moves to a batted ball.</summary>
public enum HIT_CATCH_MOVE_TYPE
{
    None,
    AT_BALL_REACH_TIME,
    GROUND_ARRIVE_AND_WAIT,
    NO_MOVE,
    FLY_ARRIVE_AND_WAIT,
    FLY_ARRIVE_AND_WAIT_TYPE2,
    AT_BALL_REACH_TIME_2STEP,
    FENCE_PLAY_MOVE,
    LINEDRIVE_MOVE,
    LINEDRIVE_NO_MOVE,
    FENCE_HIT_MOVE,
    LINEDRIVE_DIVING_MOVE,
    NO_MOTION_MOVE = 100,
    LOSE_BALL_CHASE,
    WILD_PITCH_BALL_CHASE,
    FENCE_PLAY_ARRIVE_AND_WAIT,
    CATCHER_FOUL_FLY_ARRIVE_AND_WAIT,
}

/// <summary>The kinds of throw that a rule for the throwing motion may ask for.</summary>
public enum THROW_CONDITION_THROW_TYPE
{
    Normal,
    Run_Throw,
    Toss,
    Hold_RightPitcher,
    Hold_LeftPitcher,
    Catcher_Steal,
    Diving_Throw,
    Diving_Toss,
    Easy_TO_1B_3B_SS,
    Easy_TO_1B_Common,
    Easy_TO_1B_P_2B,
    Outfielder_Delay_Cancel,
    Catcher_NotOut_L,
    Catcher_NotOut_R,
    Hand_Throw,
    Hand_Toss,
    On_HitCatch,
}
