namespace Match;

/// <summary>What costs the pitcher stamina at the end of a turn.</summary>
public enum DecreaseStaminaType
{
    Throw,
    Hit,
    Homerun,
    Hold,
    Max,
}
