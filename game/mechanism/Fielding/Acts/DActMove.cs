namespace Tarq.Mechanism;

/// <summary>
/// A straight move that arrives exactly at its end time, at even speed or from a standing start.
/// It begins wherever the fielder is by then: a wall or a motion may have kept him from where his last move should have ended.
/// </summary>
public sealed class DActMove(GetPositionDelegate GetPos, SetPositionDelegate SetPos) : DAct(D_ACT_TYPE.Move)
{
    /// <summary>Seconds that a fielder takes to reach his top speed.</summary>
    const float AccelTime = 1;

    /// <summary>Metres a second with which he sets off on a long run.</summary>
    const float FirstStepSpeed = 1;

    /// <summary>Metres a second. Who is told late, or has farther to go than was planned, arrives later.</summary>
    const float TopSpeed = 14;

    Vector3 m_StartPos,
        m_EndPos;
    float m_StartTime,
        m_EndTime;
    bool m_Accel;

    /// <summary>He has set off, and may have arrived.</summary>
    public bool isUnderWay { get; private set; }
    public float startTime => m_StartTime;

    public void Setup(float StartTime, float EndTime, Vector3 endPos, bool bAccel)
    {
        (m_StartTime, m_EndTime) = (StartTime, EndTime);
        m_EndPos = endPos;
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
        if (!isUnderWay)
            SetOff(fTime);
        if (fTime >= m_EndTime || m_StartTime >= m_EndTime)
            SetEnd();
        else
            SetPos(PlaceAt(fTime));
        return false;
    }

    void SetOff(float now)
    {
        isUnderWay = true;
        m_StartPos = GetPos();
        float distance = Vector3.Distance(m_StartPos, m_EndPos);
        float firstStep = now < m_EndTime ? Vector3.Distance(m_StartPos, PlaceAt(now)) : distance;
        if (firstStep > TopSpeed * Clock.fixedDelta)
            m_StartTime = now - Clock.fixedDelta;
        m_EndTime = MathF.Max(m_EndTime, m_StartTime + ShortestTime(distance));
    }

    float ShortestTime(float distance)
    {
        float atTopSpeed = distance / TopSpeed;
        return m_Accel ? atTopSpeed + MathF.Min(atTopSpeed, AccelTime / 2) : atTopSpeed;
    }

    Vector3 PlaceAt(float time)
    {
        float elapsed = time - m_StartTime;
        float duration = m_EndTime - m_StartTime;
        var way = m_EndPos - m_StartPos;
        return m_StartPos
            + (m_Accel ? way.Normalized() * AcceleratedDistance(way.Length(), duration, elapsed) : way * (elapsed / duration));
    }

    /// <summary>Also before he set off and after he arrived.</summary>
    public Vector3 WhereAt(float time) =>
        time <= m_StartTime ? m_StartPos
        : time >= m_EndTime ? m_EndPos
        : PlaceAt(time);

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
