namespace Tarq.Mechanism;

/// <summary>A walk to a catch point with the face to home plate. The motion itself carries the fielder; this only steers it.</summary>
public sealed class DActCatchWalk(
    Transform targetTransform,
    AnimationTriggerDelegate SetTrigger,
    AnimationParameterDelegateFloat SetParameter,
    AnimationParameterDelegateBool SetParameterBool
) : DAct(D_ACT_TYPE.CatchWalk)
{
    const float ArriveDistance = 0.5f;

    Vector3 TargetPos;
    float StartTime = float.MaxValue;
    float RecheckTime;

    /// <summary>He must be turned to <see cref="RotateTargetPos"/> again.</summary>
    public bool shouldRotate;

    float EndTime { get; set; } = float.MaxValue;
    public Vector3 RotateTargetPos => Vector3.Zero;

    public void Setup(float fTime, float endTime, Vector3 targetPos)
    {
        (StartTime, EndTime, TargetPos) = (fTime, endTime, targetPos);
        Start = End = shouldRotate = false;
        RecheckTime = float.MinValue;
    }

    /// <returns>True when he has arrived or must be turned.</returns>
    public bool Update(float fTime)
    {
        if (End || fTime <= StartTime)
            return false;
        if (!Start)
            SetTrigger("WalkSeq");
        Start = true;
        return CalcWalkAround(fTime);
    }

    bool CalcWalkAround(float CurTime)
    {
        var place = targetTransform.position.Flat();
        DPlayerFunc.CalcDirection(-place, false, TargetPos - place, out float angle);
        SetParameter("InputDirection", -angle);
        End = Vector3.Distance(place, TargetPos) < ArriveDistance;
        SetParameter("InputMagnitude", End ? 0 : 1);
        if (End)
        {
            SetParameterBool("IsCatchStop", true);
            return true;
        }
        if (CurTime < RecheckTime)
            return false;
        RecheckTime = CurTime + DDefine.Stand_Turn_Recheck_Time;
        shouldRotate = true;
        return true;
    }
}
