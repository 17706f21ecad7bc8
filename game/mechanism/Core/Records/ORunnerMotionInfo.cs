namespace Tarq.Mechanism;

/// <summary>A runner's next motion, for the other client.</summary>
public struct ORunnerMotionInfo
{
    public E_PLAYER_POSITION runnerRole;
    public byte motionType;
    public float playTime;

    /// <summary>The motion.</summary>
    public int param1;

    /// <summary>Its detail.</summary>
    public int param2;
}
