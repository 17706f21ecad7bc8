namespace Tarq.Mechanism;

/// <summary>The kind of a play from the other client that waits for its fielder.</summary>
public enum DEFENSE_PLAY_RESERVE_TYPE
{
    None,
    Throw,
    Runtobase,
}
