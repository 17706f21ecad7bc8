namespace Tarq.Mechanism;

/// <summary>How far the batter is with a pitch.</summary>
public enum batter_hitstep
{
    wait,
    ready,
    hit,
    swing,
    cancel,
    total,
}

/// <summary>The swing that the batter shows.</summary>
public enum batter_swing
{
    none = -1,
    hit_normal,
    hit_power,
    hit_homerun_1,
    hit_homerun_2,
    miss,
    miss_out,
    foul,
    bunt_swing = 100,
    bunt_foul,
    bunt_miss,
    bunt_out,
    total,
}

/// <summary>The nine cells of the strike zone and the four corners around it.</summary>
public enum strikezoneArea
{
    none,
    top_left,
    top_center,
    top_right,
    mid_left,
    mid_center,
    mid_right,
    bottom_left,
    bottom_center,
    bottom_right,
    out_top_left,
    out_top_right,
    out_bottom_left,
    out_bottom_right,
    total,
    Middle = top_right,
    Bottom = mid_right,
}

/// <summary>How the batter gets out of the way of a play at the plate.</summary>
public enum Batter_ClearBox
{
    none,
    Clear_Normal,
    Clear_StopSign,
    Clear_RunSign,
    Clear_Swing,
    Clear_SwingOut,
    total,
}

/// <summary>The event motions of batter and runners.</summary>
public enum offense_event
{
    None,
    Admission,
    BB,
    HBP,
    HR,
    SO,
    WALKOFF_HIT,
    WALKOFF_RUN,
    WALKOFF_HOMERUN,
    CLEAR_BATTERBOX,
    R_HR,
    R_WALKOFF,
    R_CHANGE,
    R_STEAL,
    GameStart_Att = 100,
    TOTAL,
}
