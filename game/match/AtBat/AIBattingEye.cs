namespace Match;

/// <summary>What a pitch is and what the computer's batter takes it for: S4B is a strike seen as a ball.</summary>
public enum AIBattingEye
{
    S4S,
    S4B,
    B4S,
    B4B,
    Max,
}
