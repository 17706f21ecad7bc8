namespace Tarq.Mechanism;

/// <summary>How a base is being covered.</summary>
public enum DEFENSE_BASE_COVER_LEVEL
{
    None,
    Slow,
    Fast,
    On,
    Near,
}
