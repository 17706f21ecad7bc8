namespace Tarq.Mechanism;

/// <summary>A straight move that arrives exactly at its end time, at even speed or from a standing start.</summary>
public sealed class DActMove(GetPositionDelegate GetPos, SetPositionDelegate SetPos) : DAct(D_ACT_TYPE.Move)
{
    /// <summary>Seconds that a fielder takes to reach his top speed.</summary>
    const float AccelTime = 1;

    /// <summary>Metres a second with which he sets off on a long run.</summary>
    const float FirstStepSpeed = 1;

    /// <summary>Metres by which the start of a move gives way to where he stands: his motion has carried him there since it was planned.</summary>
    const float LongestStartShift = 0.5f;

    Vector3 m_StartPos,
        m_EndPos;
    float m_StartTime,
        m_EndTime;
    bool m_AtStartTimePos,
        m_Accel,
        isUnderWay;

    /// <param name="bAtStartTimePos">The move starts wherever the fielder is by then.</param>
    public void Setup(float StartTime, float EndTime, Vector3 startPos, Vector3 endPos, bool bAtStartTimePos, bool bAccel)
    {
        (m_StartTime, m_EndTime) = (StartTime, EndTime);
        (m_StartPos, m_EndPos) = (startPos, endPos);
        m_AtStartTimePos = bAtStartTimePos;
        m_Accel = bAccel;
        End = isUnderWay = false;
    }

    /// <returns>True in the step in which the move begins; the fielder first moves in the next.</returns>
    public bool Update(float fTime)
    {
        if (End || !(fTime > m_StartTime))
            return false;
        if (!Start)
        {
            Start = true;
            // At even speed, making up for this step would be a jump of two strides.
            if (!m_Accel && fTime - m_StartTime < 2.5f * Clock.fixedDelta)
                m_StartTime = MathF.Min(fTime, m_EndTime);
            return true;
        }
        if (fTime >= m_EndTime || m_StartTime >= m_EndTime)
        {
            SetEnd();
            return false;
        }
        if (!isUnderWay && (m_AtStartTimePos || Vec.FlatDistance(GetPos(), m_StartPos) < LongestStartShift))
            m_StartPos = GetPos();
        isUnderWay = true;
        float elapsed = fTime - m_StartTime;
        float duration = m_EndTime - m_StartTime;
        var way = m_EndPos - m_StartPos;
        SetPos(
            m_StartPos + (m_Accel ? way.Normalized() * AcceleratedDistance(way.Length(), duration, elapsed) : way * (elapsed / duration))
        );
        return false;
    }

    static float AcceleratedDistance(float length, float duration, float elapsed)
    {
        if (duration < AccelTime)
            return elapsed * Vec.Lerp(0, 2 * length / duration, elapsed / duration) / 2;
        float topSpeed = length / (duration - AccelTime / 2);
        return elapsed < AccelTime
            ? elapsed * Vec.Lerp(FirstStepSpeed, topSpeed, elapsed / AccelTime) / 2
            : (elapsed - AccelTime / 2) * topSpeed;
    }

    public void ReCalcCurTime(float CurTime)
    {
        m_StartTime -= CurTime;
        m_EndTime -= CurTime;
    }

    /// <summary>Ends the move at its end point.</summary>
    void SetEnd()
    {
        if (!End)
            SetPos(m_EndPos);
        End = true;
    }

    // Nothing in the game uses this.
    /// <summary>Ends the move where he is.</summary>
    public void ForceEnd() => End = true;
}
