namespace Tarq.Mechanism;

/// <summary>The kind of a catch; a fumble adds 100.</summary>
public enum DEFENSE_HIT_CATCH_TYPE
{
    None,
    Fly_Easy,
    Fly_Tough,
    Fly_Dynamic,
    Fly_Linedrive,
    Fly_FenceHit,
    Ground_Easy,
    Ground_Tough,
    Ground_Dynamic,
    Ground_Linedrive,
    Catch_Fumble = 100,
    Fly_Easy_Fumble,
    Fly_Tough_Fumble,
    Fly_Dynamic_Fumble,
    Fly_Linedrive_Fumble,
    Ground_Easy_Fumble = 106,
    Ground_Tough_Fumble,
    Ground_Dynamic_Fumble,
    Ground_Linedrive_Fumble,
}

/// <summary>How hard a fielder must run to reach the ball.</summary>
public enum HIT_CATCH_SPEED_TYPE
{
    None,
    SafeSpeed,
    ToughSpeed,
    DynamicSpeed,
    Hustle,
}

/// <summary>How a fielder turns for his catch: a motion's "RotateType". Any other number is read as <see cref="WhereHeRuns"/>.</summary>
public enum CatchTurn
{
    None,
    ToPlateAtOnce,
    ToPlate,

    /// <summary>A quarter turn from the way that he has run.</summary>
    GloveSideOfRun,
    ArmSideOfRun,
    ToPlateUntilHeThrows,
    WhereHeRuns,

    /// <summary>A quarter turn from the line between the plate and him.</summary>
    GloveSideOfPlate = 10,
    ArmSideOfPlate,
}

/// <summary>The class of motions from which a catch is picked.</summary>
public enum HitCatchMotionType
{
    None,
    EASY_HIGH_FLY,
    EASY_GROUND_HIGH,
    EASY_WAIST_HIGH,
    EASY_HEIGHT_HIGH,
    SAFE_BUT_FAST_GROUND_HIGH,
    SAFE_BUT_FAST_WAIST_HIGH,
    SAFE_BUT_FAST_HEIGHT_HIGH,
    TOUGH_GROUND_HIGH,
    TOUGH_WAIST_HIGH,
    TOUGH_HEIGHT_HIGH,
    DYNAMIC_GROUND_HIGH,
    LINE_DRIVE,
    FENCE_PLAY,
    FENCE_PLAY_LINEAR,
    FENCE_HIT,
}
