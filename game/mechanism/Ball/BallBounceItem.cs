using Tarq.Mechanism;
using static BallPhysicsUtil;

/// <summary>An arc through the air, from the bat, the hand or a bounce to the next contact.</summary>
public sealed partial class BallBounceItem : BallItemBase
{
    /// <summary>Seconds for which <see cref="AirResist_Decrease_Per10000Sec"/> holds.</summary>
    const float airResistTick = 0.0001f;

    /// <summary>Seconds between the samples of the distance table.</summary>
    const float sampleInterval = 0.1f;

    /// <summary>0 is the flight off the bat or hand.</summary>
    int BoundIdx;
    public bool IsAirResist { get; private set; }

    /// <summary>The arc ends against something of the stadium other than the mound.</summary>
    public bool IsFenceCollision { get; private set; }
    public bool Is_Over_HomeRunChecker { get; private set; }

    /// <summary>A fair ball leaves the field on this arc.</summary>
    public bool IsOutFence { get; private set; }
    public Vector3 Impact_In_Vector,
        Impact_Out_Vector;

    /// <summary>The contact itself: against an object the arc ends a moment before it.</summary>
    Vector3 Real_Pick_Impact_Pos;

    /// <summary>Below 0 for a ball that starts downward.</summary>
    public float Max_Height_Time { get; private set; }
    Vector3 HomeRun_Pos;
    public float Over_HomeRunChecker_Time { get; private set; }
    public float Gravity { get; private set; }

    /// <summary>Metres a second that a throw loses each second; -1 when off.</summary>
    public float AirResist_Decrease_ThrowBall { get; private set; } = -1;

    /// <summary>The horizontal speed that is left after each 0.0001 s; -1 when off.</summary>
    public float AirResist_Decrease_Per10000Sec { get; private set; } = -1;
    readonly List<float> DistanceList = [],
        DistanceTimeList = [];

    /// <summary>When the arc would land if nothing stood in its way.</summary>
    float GroundImpactTime;

    float upSpeed => Velocity * MathF.Sin(LHDegree * cfRadian);
    float levelSpeed => Velocity * MathF.Cos(LHDegree * cfRadian);

    public override void Initialize()
    {
        base.Initialize();
        BoundIdx = 0;
        IsAirResist = IsFenceCollision = Is_Over_HomeRunChecker = IsOutFence = false;
        Impact_In_Vector = Impact_Out_Vector = Real_Pick_Impact_Pos = HomeRun_Pos = Vector3.Zero;
        Max_Height_Time = Over_HomeRunChecker_Time = Gravity = GroundImpactTime = 0;
        AirResist_Decrease_ThrowBall = AirResist_Decrease_Per10000Sec = -1;
        DistanceList.Clear();
        DistanceTimeList.Clear();
    }

    public void SetAirResist(bool flag) => IsAirResist = flag;

    public void Set_Over_HomeRunChecker(bool flag) => Is_Over_HomeRunChecker = flag;

    public void Set_Over_HomeRunChecker_Time(float fTime) => Over_HomeRunChecker_Time = fTime;

    public void SetOutFence(bool flag) => IsOutFence = flag;

    public void SetAirResist_Decrease_ThrowBall(float value) => AirResist_Decrease_ThrowBall = value;

    public void SetAirResist_Decrease_Per10000Sec(float value) => AirResist_Decrease_Per10000Sec = value;

    /// <summary>A positive angle bends the ball away from the middle of the field.</summary>
    public void SetSlice(bool bSlice, float fSliceAngle, float fSlicePoint)
    {
        IsSlice = bSlice;
        SliceBaseAngle = LRDegree;
        if (!bSlice)
            return;
        SliceAngle = LRDegree + (LRDegree < 0 ? -fSliceAngle : fSliceAngle);
        SliceStartPoint = fSlicePoint;
    }

    public override Vector3 CalcPosition(float fTime)
    {
        var turn = IsSlice && CalcSlice(fTime, out var sliced) ? sliced : Rotate;
        var position = StartPos + Vector3.Transform(Offset(fTime), turn);
        if (fTime > Max_Height_Time && position.Y < ImpactPos.Y)
            position.Y = ImpactPos.Y;
        return position;
    }

    Vector3 Offset(float time) => IsAirResist ? Calc_WithAir(time) : Calc_WithOutAir(time);

    float Rise(float time) => upSpeed * time - 0.5f * Gravity * time * time;

    Vector3 Calc_WithOutAir(float fTime) => new(0, Rise(fTime), levelSpeed * fTime);

    /// <summary>The air slows only the horizontal motion; the way is that at the mean of the first and the present speed.</summary>
    Vector3 Calc_WithAir(float fTime)
    {
        float first = levelSpeed;
        float now =
            AirResist_Decrease_ThrowBall > 0
                ? Math.Max(0, first - AirResist_Decrease_ThrowBall * fTime)
                : first * MathF.Pow(AirResist_Decrease_Per10000Sec, fTime / airResistTick);
        return new(0, Rise(fTime), (first + now) / 2 * fTime);
    }

    public override bool CalcSlice(float fTime, out Quaternion qrt)
    {
        qrt = Quaternion.Identity;
        float begins = StartTime + (GroundImpactTime - StartTime) * SliceStartPoint;
        if (GroundImpactTime < StartTime || fTime < begins || GroundImpactTime < begins)
            return false;
        float share = (fTime - begins) / (GroundImpactTime - begins);
        if (float.IsNaN(share))
            return false;
        qrt = YawRotation(Vec.Lerp(LRDegree, SliceAngle, share * share));
        return true;
    }

    public float CalcForceAtTime(float fTime)
    {
        const float moment = 0.01f;
        return Vector3.Distance(Offset(fTime - moment), Offset(fTime)) / moment * Mass;
    }

    public float GetOverFenceTime() => StartTime + Over_HomeRunChecker_Time;

    float DistanceAt(float time) => TriangleXDist(StartPos, CalcPosition(time));

    /// <summary>With air, the time at a distance has no closed form: it is looked up in these samples.</summary>
    void Parse_Distance()
    {
        DistanceList.Clear();
        DistanceTimeList.Clear();
        if (!IsAirResist)
            return;
        // Another client may send a throw that would hardly ever come down.
        const float longestFlight = 60;
        for (int i = 0; i * sampleInterval < MathF.Min(ImpactTime, longestFlight); i++)
            DistanceTimeList.Add(i * sampleInterval);
        DistanceTimeList.Add(ImpactTime);
        foreach (float time in DistanceTimeList)
            DistanceList.Add(DistanceAt(time));
    }

    /// <summary>The local time at which the ball is this far from the start, over the ground.</summary>
    public override float Calc_Distance_Time(float fDistance)
    {
        const int subSamples = 10;
        if (!IsAirResist)
            return fDistance / levelSpeed;
        if (fDistance > TriangleXDist(StartPos, ImpactPos))
            return ImpactTime;
        for (int i = 1; i < DistanceList.Count; i++)
        {
            if (fDistance >= DistanceList[i])
                continue;
            for (int j = 1; j <= subSamples; j++)
            {
                float time = DistanceTimeList[i - 1] + (DistanceTimeList[i] - DistanceTimeList[i - 1]) * j / subSamples;
                if (DistanceAt(time) > fDistance)
                    return time;
            }
        }
        return ImpactTime;
    }

    public override float Calc_Impact_Distance() => StartTime >= EndTime ? 0 : Offset(EndTime - StartTime).Z;
}
