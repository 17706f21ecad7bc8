using Tarq.Mechanism;
using static BallPhysicsConstantsType;
using static BallPhysicsUtil;

/// <summary>The flight of a ball. The whole path is built at the launch; after that the ball is only looked up on it.</summary>
public sealed partial class BallPhysics : Component
{
    /// <summary>The momentum that a head-on and a grazing bounce keep, and the shape of the curve between them.</summary>
    float Min_Power_On_Bound = 1,
        Max_Power_On_Bound = 1,
        Bound_Curve_Steepness = 1;
    public bool IsAIRResist { get; private set; } = true;
    float AirResistDecreasePer10ThousandSec = 1;
    float ThrowAirResistDecrease = 1;
    readonly BallBounceItem[] BallBounce_Array = Segments<BallBounceItem>(cfBallImpactCount);
    readonly BallRollItem[] BallRoll_Array = Segments<BallRollItem>(cfBallRollCount);
    public Vector3 StartPos { get; private set; }
    public float Mass { get; private set; }
    public float LRDegree { get; private set; }
    public float LHDegree { get; private set; }

    /// <summary>The launch force in the game's units, and as momentum.</summary>
    float OrigForce,
        Force;
    public Quaternion Rotate { get; private set; } = Quaternion.Identity;
    public bool IsActive { get; private set; }

    /// <summary>The length of the path in seconds.</summary>
    public float LiveTime { get; private set; }

    /// <summary>The path's clock: seconds since the launch.</summary>
    public float ActionTime { get; private set; }

    /// <summary>Goes on after the ball has stopped.</summary>
    public float Current_Alive_Time { get; private set; }
    BallReportCallBack? ReportCallback;

    /// <summary>Which reports have been made for this path.</summary>
    public bool IsImpacted,
        IsReportHomerun,
        IsInfieldFlyJudge;

    /// <summary>Of the path's last contact with a wall; the time is -1 without one.</summary>
    public float FenceImpactForce,
        FenceImpactTime = -1;
    bool Slice;
    float SliceAngle;
    float SlicePoint;

    static T[] Segments<T>(int count)
        where T : BallItemBase, new()
    {
        var segments = new T[count];
        for (int i = 0; i < count; i++)
            (segments[i] = new()).Initialize();
        return segments;
    }

    public void Initialize()
    {
        IsAIRResist = true;
        StartPos = Vector3.Zero;
        Rotate = Quaternion.Identity;
        LRDegree = LHDegree = OrigForce = Force = 0;
        LiveTime = ActionTime = Current_Alive_Time = 0;
        IsActive = IsImpacted = IsReportHomerun = IsInfieldFlyJudge = false;
        SetSlice(false, 0, 0);
        ClearPath();
    }

    void ClearPath()
    {
        foreach (var arc in BallBounce_Array)
            arc.Initialize();
        foreach (var roll in BallRoll_Array)
            roll.Initialize();
        Min_Power_On_Bound = BallPhysicsConstantsTBL.GetData(BallBounce_Min_Power);
        Max_Power_On_Bound = BallPhysicsConstantsTBL.GetData(BallBounce_Max_Power);
        Bound_Curve_Steepness = BallPhysicsConstantsTBL.GetData(BallPhysicsConstantsType.Bound_Curve_Steepness);
        AirResistDecreasePer10ThousandSec = BallPhysicsConstantsTBL.GetData(BallSpeedDecreasePer10ThousandSec);
        ThrowAirResistDecrease = BallPhysicsConstantsTBL.GetData(ThrowBallSpeedDecrease);
    }

    public void SetStartPos(Vector3 v3Pos) => StartPos = v3Pos;

    public void SetMass(float fMass) => Mass = fMass;

    public void SetLRDegree(float fDegree) => LRDegree = fDegree;

    public void SetLHDegree(float fDegree) => LHDegree = fDegree;

    public void SetRotation(Quaternion qt) => Rotate = qt;

    public void SetSlice(bool bSlice, float fSliceAngle, float fSlicePoint) =>
        (Slice, SliceAngle, SlicePoint) = (bSlice, fSliceAngle, fSlicePoint);

    public void SetAirResist(bool flag) => IsAIRResist = flag;

    public void SetReportFunction(BallReportCallBack? callback) => ReportCallback = callback;

    /// <summary>One fixed step along the path.</summary>
    public void UpdatePosition(float deltaTime)
    {
        Current_Alive_Time += deltaTime;
        if (!IsActive)
            return;
        ActionTime += deltaTime;
        if (ActionTime <= LiveTime)
        {
            transform.position = GetPosition(ActionTime);
            CheckZeroImpact(ActionTime);
            CheckHomeRun(ActionTime);
            return;
        }
        // A dead ball is reported in a step of its own, before the end.
        if (CheckHomeRun(ActionTime))
            return;
        CheckZeroImpact(ActionTime);
        IsActive = false;
        transform.position = GetPosition(LiveTime);
        ReportCallback?.Invoke(ObjectReportType.BallEnd);
    }

    void CheckZeroImpact(float fTime)
    {
        var first = BallBounce_Array[0];
        if (!IsImpacted && fTime >= first.EndTime)
        {
            IsImpacted = true;
            ReportCallback?.Invoke(ObjectReportType.BallImpact);
        }
        if (
            !IsInfieldFlyJudge
            && (fTime >= first.Max_Height_Time || fTime >= AIDefenseConstTBL.GetData(AIDefenseConstantsType.INFIELDFLY_CALL_TIME))
        )
        {
            IsInfieldFlyJudge = true;
            ReportCallback?.Invoke(ObjectReportType.BallInfieldFlyJudgeTiming);
        }
    }

    bool CheckHomeRun(float fTime)
    {
        if (IsReportHomerun || ReportCallback == null || !IsDeadAt(fTime))
            return false;
        IsReportHomerun = true;
        ReportCallback(ObjectReportType.BallDead);
        return true;
    }

    bool IsDeadAt(float time)
    {
        if (BallBounce_Array[0].Is_Over_HomeRunChecker)
            return time >= BallBounce_Array[0].EndTime;
        foreach (var arc in BallBounce_Array.AsSpan(1))
            if (arc.Is_Over_HomeRunChecker && time > arc.GetOverFenceTime() || arc.IsOutFence && time > arc.EndTime)
                return true;
        return false;
    }

    public Vector3 GetPosition() => GetPosition(ActionTime);

    /// <summary>After the path's end the ball lies where it stopped; before its start it is at the origin.</summary>
    public Vector3 GetPosition(float fTime)
    {
        fTime = Math.Min(fTime, LiveTime);
        if (IsBounce(fTime, out int index))
            return GetPosition(index, fTime - BallBounce_Array[index].StartTime);
        foreach (var roll in BallRoll_Array)
            if (roll.Calc_IsMyTimeRange(fTime))
                return roll.CalcPosition(fTime - roll.StartTime);
        return Vector3.Zero;
    }

    /// <summary>On one arc, at its local time.</summary>
    Vector3 GetPosition(int index, float fTime) => BallBounce_Array[index].CalcPosition(fTime);

    /// <summary>Whether the ball is in the air at this time, and on which arc.</summary>
    public bool IsBounce(float fTime, out int idx)
    {
        for (idx = 0; idx < BallBounce_Array.Length; idx++)
            if (BallBounce_Array[idx].Calc_IsMyTimeRange(fTime))
                return true;
        idx = 0;
        return false;
    }

    public Vector3 GetImpactPosition(int index) => BallBounce_Array[index].ImpactPos;

    public float GetImpactTime(int index) => BallBounce_Array[index].EndTime;

    /// <summary>The first arc that ends against a wall.</summary>
    public bool IsCollision(out Vector3 collisionPos, out int index)
    {
        bool found = FindArc(static arc => arc.IsUse && arc.IsFenceCollision, out index);
        collisionPos = found ? GetImpactPosition(index) : Vector3.Zero;
        return found;
    }

    public Vector3 GetFenceImpactPos() => GetPosition(FenceImpactTime);

    public bool IsOverFence(out int index) => FindArc(static arc => arc.IsUse && arc.Is_Over_HomeRunChecker, out index);

    public bool IsOutSideFenceAfterFair(out int index) => FindArc(static arc => arc.IsUse && arc.IsOutFence, out index);

    /// <summary>When the ball crosses the fence; -1 when it doesn't.</summary>
    public float GetOverFenseTime() =>
        FindArc(static arc => arc.Is_Over_HomeRunChecker, out int index) ? BallBounce_Array[index].GetOverFenceTime() : -1;

    bool FindArc(Predicate<BallBounceItem> match, out int index) => (index = Array.FindIndex(BallBounce_Array, match)) >= 0;

    /// <summary>The local time of one arc at a distance from its start.</summary>
    public float Calc_Distance_Time(int index, float fDist) => BallBounce_Array[index].Calc_Distance_Time(fDist);

    /// <summary>When the ball has gone this far along its path; 0 when it never does.</summary>
    public float Calc_Distance_Time(float fZPos)
    {
        if (fZPos < 0)
            return 0;
        foreach (var arc in BallBounce_Array)
        {
            float length = arc.Calc_Impact_Distance();
            if (arc.IsUse && fZPos <= length)
                return arc.StartTime + arc.Calc_Distance_Time(fZPos);
            fZPos -= length;
        }
        foreach (var roll in BallRoll_Array)
        {
            float length = roll.Calc_Impact_Distance();
            if (roll.IsUse && fZPos <= length)
                return roll.Calc_Distance_Time(fZPos);
            fZPos -= length;
        }
        return 0;
    }

    public BallBounceItem GetBallBounceItem(int index) => BallBounce_Array[index];

    public BallRollItem GetBallRollItem(int index) => BallRoll_Array[index];

    // Nothing in the game uses these.
    public void SetLiveTime(float fTime) => LiveTime = fTime;

    /// <summary>Without air, a surface's damping grows with the angle at which it is hit.</summary>
    public float CalcAttenValue(float fLHDegree, float matAttenValue, bool bFense)
    {
        if (IsAIRResist)
            return matAttenValue;
        float angle = bFense ? 90 - fLHDegree : fLHDegree;
        return matAttenValue
            * angle switch
            {
                < 15 => Vec.Lerp(cfBoundAtten1, cfBoundAtten2, angle / 15),
                < 30 => Vec.Lerp(cfBoundAtten2, cfBoundAtten3, (angle - 15) / 15),
                _ => Vec.Lerp(cfBoundAtten3, cfBoundAtten4, (angle - 30) / 60),
            };
    }
}
