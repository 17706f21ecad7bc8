using Tarq.Mechanism;
using static BallPhysicsUtil;

/// <summary>A straight roll that slows evenly, until the ball lies still or meets a wall.</summary>
public sealed class BallRollItem : BallItemBase
{
    /// <summary>Below 0.</summary>
    public float Accel { get; set; }

    public override void Initialize()
    {
        base.Initialize();
        Accel = 0;
        ImpactMesh = MeshAttribute.Max;
    }

    public bool AddForce(float fForce)
    {
        Force = fForce;
        Velocity = fForce / Mass;
        float stopTime = -Velocity / Accel;
        IsImpact = Check_Stadium_Impact(stopTime, out ImpactPos, out ImpactLRDegree, out ImpactTime);
        if (!IsImpact)
            (ImpactTime, ImpactPos) = (stopTime, CalcPosition(stopTime));
        IsUse = !float.IsNaN(ImpactTime);
        if (IsUse)
            EndTime = StartTime + ImpactTime;
        return IsUse;
    }

    public override Vector3 CalcPosition(float fTime) =>
        StartPos + Vector3.Transform(new Vector3(0, cfBallImpactY, Velocity * fTime + 0.5f * Accel * fTime * fTime), Rotate);

    /// <summary>On the path's clock, unlike that of an arc.</summary>
    public override float Calc_Distance_Time(float fDistance) => StartTime + CalcTimeFromDistance(fDistance, out _);

    public override float Calc_Impact_Distance() => IsUse ? Vector3.Distance(StartPos, CalcPosition(EndTime - StartTime)) : 0;

    float CalcTimeFromDistance(float fDistance, out float fVelocity)
    {
        fVelocity = MathF.Sqrt(Velocity * Velocity + 2 * Accel * fDistance);
        return (fVelocity - Velocity) / Accel;
    }

    float CalcVelocity2Force(float v) => Mass * v;

    /// <summary>The first wall before the ball would stop. A hit also sets the force and the surface of the impact.</summary>
    bool Check_Stadium_Impact(float fTempImpactTime, out Vector3 v3ImpactPos, out float fLRDegree, out float fImpactTime)
    {
        fLRDegree = fImpactTime = 0;
        var end = CalcPosition(fTempImpactTime);
        if (!Stadium_Raycast(StartPos, end, out v3ImpactPos, out var tag, out var normal))
            return false;
        fImpactTime = CalcTimeFromDistance(Vector3.Distance(StartPos, v3ImpactPos), out float speed);
        ImpactForce = CalcVelocity2Force(speed);
        ImpactMesh = tag!.m_MeshAttrib;
        fLRDegree = Calc_Reflect_Angle(StartPos, end, normal, ImpactMesh);
        return true;
    }

    bool Stadium_Raycast(
        Vector3 v3StartPos,
        Vector3 v3EndPos,
        out Vector3 v3ImpactPos,
        out Attribute? pickAttr,
        out Vector3 v3PickedNormal
    ) => CastTagged(v3StartPos, v3EndPos, MakeLayer(GameObjectLayer.VisCollision), out v3ImpactPos, out pickAttr, out v3PickedNormal);

    /// <summary>The yaw after a wall. A padded fence sends the ball back nearly square to itself.</summary>
    float Calc_Reflect_Angle(Vector3 v3StartPos, Vector3 v3EndPos, Vector3 v3Normal, MeshAttribute meshAttrib)
    {
        var outgoing = Vector3.Reflect((v3EndPos - v3StartPos).Normalized(), v3Normal);
        if (meshAttrib == MeshAttribute.FS_Fence)
            outgoing = (2 * v3Normal.Normalized() + outgoing.Normalized()) / 3;
        return XZNormalAngle(Vector3.Zero, outgoing);
    }

    // Nothing in the game uses this.
    public void SetAcceleration(float fAccel, float calcForce) => Accel = Math.Max(fAccel, calcForce);
}
