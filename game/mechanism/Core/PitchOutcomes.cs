/// <summary>What came of a pitch or a batted ball.</summary>
public enum HitResult
{
    None,
    Strike,
    Ball,
    HitByPitch,

    /// <summary>The fourth ball: a walk.</summary>
    Balls,
    StrikeOut,
    FlyOut,
    BuntOut,
    SacrificeFly,
    SacrificeBunt,
    GroundBall,

    /// <summary>It bounced out of the park: everybody gets two bases.</summary>
    GroundDouble,
    Homerun,
    Foul,

    /// <summary>A third strike that the catcher did not hold: the batter may run.</summary>
    NotOut,
}

/// <summary>What is announced when a pitch or a play is over.</summary>
public enum TurnResult
{
    Strike,
    StrikeOut,
    Out,
    Safe,
    Foul,
    Ball,
    BaseOnBalls,
    HitByPitch,
    GroundRuleDouble,
    IntentionalWalk,
    SoloHomerun,
    TwoRunHomerun,
    ThreeRunHomerun,
    Grandslam,
    NicePlay,
    Max,
}

/// <summary>The half of an inning.</summary>
public enum InningType
{
    Top,
    Bottom,
    Max,
}

/// <summary>The nine cells of the strike zone as the catcher sees them, and the four areas around its corners.</summary>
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
    Middle = 3,
    Bottom = 6,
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
