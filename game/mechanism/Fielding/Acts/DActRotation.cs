namespace Tarq.Mechanism;

/// <summary>A turn toward a point. It is only reserved until its start, when it is aimed from where the fielder then stands.</summary>
public sealed class DActRotation(Transform targetTransform, GetPositionDelegate GetPos) : DAct(D_ACT_TYPE.Rotation)
{
    /// <summary>A throwing turn goes round the glove side, unless the target lies within so many degrees on the other.</summary>
    const float LongestTurnAgainstGlove = 120;

    bool Reserve,
        ReserveThrow,
        ReserveThrowLeft,
        ReserveForceOrigPos;
    Vector3 vOrig,
        vEnd;
    Quaternion qStart = Quaternion.Identity,
        qEnd = Quaternion.Identity;
    Quaternion? qMid;
    float CurTime;

    public float StartTime { get; private set; } = -1;

    /// <summary>The end time; the duration while the turn is only reserved.</summary>
    public float fTargetTime { get; private set; } = float.MaxValue;

    /// <param name="bForceOrigPos">Aims from <paramref name="orig"/> instead of the fielder's place.</param>
    public void ReserveRotate(Vector3 orig, Vector3 end, float fTime, float fStart, bool bThrow, bool bThrowLeft, bool bForceOrigPos)
    {
        (vOrig, vEnd) = (orig, end);
        (StartTime, fTargetTime) = (fStart, fTime);
        (ReserveThrow, ReserveThrowLeft, ReserveForceOrigPos) = (bThrow, bThrowLeft, bForceOrigPos);
        Reserve = true;
    }

    public void Update(float time)
    {
        if (End)
            return;
        CurTime = time;
        if (StartTime > 0 && time < StartTime)
            return;
        if (Reserve)
        {
            Aim(fTargetTime, StartTime);
            Reserve = false;
        }
        if (!Start)
            return;
        Start = time <= fTargetTime;
        targetTransform.rotation = Start ? RotationAt((time - StartTime) / (fTargetTime - StartTime)) : qEnd;
    }

    Quaternion RotationAt(float progress)
    {
        if (qMid is not { } middle)
            return Vec.Lerp(qStart, qEnd, progress);
        return progress <= 0.5f ? Vec.Lerp(qStart, middle, progress * 2) : Vec.Lerp(middle, qEnd, progress * 2 - 1);
    }

    /// <summary>Does the rest of the turn from the present facing.</summary>
    public void ReCalcRotate() => Aim(fTargetTime - CurTime, CurTime);

    public void ReCalcCurTime(float CurTime)
    {
        StartTime -= CurTime;
        if (!Reserve)
            fTargetTime -= CurTime;
    }

    void Aim(float duration, float start)
    {
        var direction = (vEnd - (ReserveForceOrigPos ? vOrig : GetPos())).Flat().Normalized();
        // He stands on the very point: there is nothing to turn to.
        if (direction == Vector3.Zero)
            direction = targetTransform.forward.Flat();
        if (ReserveThrow)
            SetRotateThrow(direction, duration, start, ReserveThrowLeft);
        else
            SetRotate(direction, duration, start);
    }

    void SetRotate(Vector3 direction, float fTime, float fStart)
    {
        qMid = null;
        SetRotate(Vec.LookRotation(targetTransform.forward), Vec.LookRotation(direction.Flat()), fTime, fStart);
    }

    void SetRotate(Quaternion start, Quaternion end, float fTime, float fStart)
    {
        if (fTime < 0)
            return;
        Start = true;
        (qStart, qEnd) = (start, end);
        (StartTime, fTargetTime) = (fStart, fStart + fTime);
        targetTransform.rotation = qStart;
    }

    /// <summary>Whether a left-hander turns clockwise to a target; a right-hander does the mirror image.</summary>
    static bool IsLeftHandersTurn(float angle) => angle is <= 0 or (> LongestTurnAgainstGlove and < 180);

    void SetRotateThrow(Vector3 direction, float fTime, float fStart, bool LeftHand)
    {
        var start = Vec.LookRotation(targetTransform.forward);
        var end = Vec.LookRotation(direction.Flat());
        float angle = CalculateUtility.GetAngleXZ(targetTransform.forward, direction);
        bool clockwise = LeftHand ? IsLeftHandersTurn(angle) : !IsLeftHandersTurn(-angle);
        // Two equal yaws would count as a whole turn.
        bool isTurn = MathF.Abs(angle) > 0.1f;
        qMid = isTurn ? Vec.LookRotation(CalculateUtility.CalcMidRotPosition(start, end, clockwise)) : null;
        SetRotate(start, end, fTime, fStart);
    }
}
