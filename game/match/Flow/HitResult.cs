namespace Match;

/// <summary>What a pitch or a batted ball came to. NotOut is a dropped third strike.</summary>
public enum HitResult
{
    None,
    Strike,
    Ball,
    HitByPitch,
    Balls,
    StrikeOut,
    FlyOut,
    BuntOut,
    SacrificeFly,
    SacrificeBunt,
    GroundBall,
    GroundDouble,
    Homerun,
    Foul,
    NotOut,
}
