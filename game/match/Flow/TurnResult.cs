namespace Match;

/// <summary>The call that ends a turn; Max while there is none.</summary>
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
