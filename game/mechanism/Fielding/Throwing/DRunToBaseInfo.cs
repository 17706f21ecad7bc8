namespace Tarq.Mechanism;

/// <summary>A fielder's run to a base with the ball. Times are on the defense clock.</summary>
public sealed class DRunToBaseInfo
{
    public float StartTime = -1;

    /// <summary>The arrival.</summary>
    public float Time = -1;
    public DPlayer? Player;
    public Vector3 Start_Pos;
    public Vector3 End_Pos;
    public MBaseType Base;

    /// <summary>0 to step on the base, anything else to tag a runner there.</summary>
    public int MoveType;

    public void Init()
    {
        StartTime = Time = -1;
        Player = null;
        Start_Pos = End_Pos = Vector3.Zero;
        Base = MBaseType.None;
        MoveType = 0;
    }
}
