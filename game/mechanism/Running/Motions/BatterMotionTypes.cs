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
