namespace Tarq.Mechanism;

/// <summary>One tag. Times are on the defense clock.</summary>
public sealed class DTagInfo
{
    public float StartTime = -1;

    /// <summary>When the tag can be made; later, when it is made.</summary>
    public float Time = -1;
    public DPlayer? Player;
    public Vector3 Start_Pos;
    public Vector3 End_Pos;
    public MBaseType Base;
    public TAG_TYPE Dir;

    /// <summary>The ball's height in centimetres when the tag begins.</summary>
    public float Height;
    public RunnerAI? TargetRunner;
    public DTagCastMotionInfo? motionInfo;
    public bool NeedRotate;

    /// <summary>The tag will be in time.</summary>
    public bool TagOut;

    /// <summary>Degrees between the runner's approach and the fielder's facing.</summary>
    public float TagAngle;

    /// <summary>A pick-off.</summary>
    public bool isHold;
    public bool isHomeBangBangPlay;
    public bool RunnerAlreadyReach;
    public bool fromThrowCatch;

    public void Init()
    {
        StartTime = Time = -1;
        Player = null;
        TargetRunner = null;
        motionInfo = null;
        Start_Pos = End_Pos = Vector3.Zero;
        Base = MBaseType.None;
        Dir = TAG_TYPE.NONE;
        Height = TagAngle = 0;
        NeedRotate = TagOut = isHold = isHomeBangBangPlay = RunnerAlreadyReach = fromThrowCatch = false;
    }
}
