/// <summary>
/// A segment of the ball's path in closed form. Its local time is the path's time less <see cref="StartTime"/>;
/// force is momentum, LR is the yaw and LH the elevation, in degrees.
/// </summary>
public class BallItemBase
{
    public bool IsUse { get; protected set; }
    public float StartTime { get; private set; }
    public float EndTime { get; protected set; }
    public Vector3 StartPos { get; private set; }
    public float Mass { get; private set; }
    public float Force { get; protected set; }
    public float Velocity { get; protected set; }

    /// <summary>The segment's own frame: its z is the direction of travel.</summary>
    public Quaternion Rotate { get; private set; } = Quaternion.Identity;
    public float LRDegree { get; private set; }
    public float LHDegree { get; private set; }

    /// <summary>A roll has ended against a wall.</summary>
    public bool IsImpact { get; protected set; }

    /// <summary>How the ball leaves the contact that ends the segment.</summary>
    public float ImpactLRDegree,
        ImpactLHDegree;
    public Vector3 ImpactPos;

    /// <summary>The local time of the end.</summary>
    public float ImpactTime;
    public MeshAttribute ImpactMesh { get; protected set; }
    public float ImpactForce { get; protected set; }

    /// <summary>The ball has met the outfield wall before this segment.</summary>
    public bool IsAfterFence { get; private set; }
    public bool IsSlice { get; protected set; }

    /// <summary>The yaws at which the slice begins and ends.</summary>
    public float SliceBaseAngle,
        SliceAngle;

    /// <summary>The share of the flight after which the slice begins.</summary>
    public float SliceStartPoint { get; protected set; }

    public virtual void Initialize()
    {
        IsUse = IsImpact = IsAfterFence = IsSlice = false;
        StartTime = EndTime = ImpactTime = 0;
        StartPos = ImpactPos = Vector3.Zero;
        Mass = Force = Velocity = ImpactForce = 0;
        Rotate = Quaternion.Identity;
        LRDegree = LHDegree = ImpactLRDegree = ImpactLHDegree = 0;
        SliceBaseAngle = SliceAngle = SliceStartPoint = 0;
        ImpactMesh = MeshAttribute.NN_Normal;
    }

    public virtual Vector3 CalcPosition(float fTime) => Vector3.Zero;

    public virtual float Calc_Distance_Time(float fDistance) => float.MaxValue;

    public virtual float Calc_Impact_Distance() => float.MaxValue;

    public virtual bool CalcSlice(float fTime, out Quaternion qrt)
    {
        qrt = Quaternion.Identity;
        return false;
    }

    public bool Calc_IsMyTimeRange(float fTime) => IsUse && (StartTime == EndTime || fTime >= StartTime && fTime <= EndTime);

    public void SetStartTime(float fTime) => StartTime = fTime;

    public void SetMass(float fMass) => Mass = fMass;

    public void SetRotate(Quaternion qt) => Rotate = qt;

    public void SetStartPos(Vector3 v3Pos) => StartPos = v3Pos;

    public void SetLRDegree(float fDegree) => LRDegree = fDegree;

    public void SetLHDegree(float fDegree) => LHDegree = fDegree;

    public void SetAfterFence(bool flag) => IsAfterFence = flag;

    // Nothing in the game uses this.
    public void SetEndTime(float fTime) => EndTime = fTime;
}
