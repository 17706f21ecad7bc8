namespace Tarq.Mechanism;

/// <summary>A turn toward a point. It is only reserved until its start, when it is aimed from where the fielder then stands.</summary>
public sealed class DActRotation(Transform targetTransform, GetPositionDelegate GetPos) : DAct(D_ACT_TYPE.Rotation)
{
    /// <summary>A throwing turn goes round the glove side, unless the target lies within so many degrees on the other.</summary>
    const float LongestTurnAgainstGlove = 120;

    /// <summary>Degrees a second. Who is given less time for a turn, or is told of it late, finishes it later.</summary>
    const float FastestTurn = 600;

    bool Reserve,
        ReserveThrow,
        ReserveThrowLeft,
        ReserveForceOrigPos;
    Vector3 vOrig,
        vEnd;
    float CurTime;

    /// <summary>Where he faces at the start, and how far he turns from there, in degrees as <see cref="Vec.Yaw"/> counts them.</summary>
    float startYaw,
        sweep;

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

    /// <returns>True in the step in which the turn begins.</returns>
    public bool Update(float time)
    {
        if (End)
            return false;
        CurTime = time;
        if (StartTime > 0 && time < StartTime)
            return false;
        bool begins = Reserve;
        if (begins)
        {
            Reserve = false;
            Aim(fTargetTime, StartTime);
        }
        if (!Start)
            return false;
        Start = time < fTargetTime;
        float yaw = startYaw + (Start ? sweep * (time - StartTime) / (fTargetTime - StartTime) : sweep);
        targetTransform.rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * Angles.toRadians);
        return begins;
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
        if (duration < 0)
            return;
        startYaw = Vec.Yaw(targetTransform.forward);
        var direction = (vEnd - (ReserveForceOrigPos ? vOrig : GetPos())).Flat();
        // He may stand on the very point: then there is nothing to turn to.
        float angle = direction.Length() > 0 ? MathF.IEEERemainder(Vec.Yaw(direction) - startYaw, 360) : 0;
        if (ReserveThrow)
            SetRotateThrow(angle, duration, start, ReserveThrowLeft);
        else
            SetRotate(angle, duration, start);
    }

    void SetRotate(float angle, float fTime, float fStart)
    {
        sweep = angle;
        Start = true;
        StartTime = MathF.Max(fStart, CurTime);
        fTargetTime = MathF.Max(fStart + fTime, StartTime + MathF.Abs(sweep) / FastestTurn);
    }

    void SetRotateThrow(float angle, float fTime, float fStart, bool LeftHand)
    {
        bool isAgainstGlove = (LeftHand ? -angle : angle) > LongestTurnAgainstGlove;
        SetRotate(isAgainstGlove ? angle - MathF.CopySign(360, angle) : angle, fTime, fStart);
    }
}
