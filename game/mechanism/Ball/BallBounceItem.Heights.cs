using static BallPhysicsUtil;

// What the fielders ask of an arc. Heights are those of the world, times are local.
public sealed partial class BallBounceItem
{
    /// <summary>The top of the arc; for a ball that starts downward, its start.</summary>
    public float GetMaxY() => CalcPosition(Math.Max(0, Max_Height_Time)).Y;

    /// <summary>When the ball rises and falls through a height. For one above its top: the end time and 0.</summary>
    public bool GetYPosTime(float fStartY, float fTargetY, out float fTime1, out float fTime2)
    {
        if (IsBeyondArc(fStartY, fTargetY, out fTime1, out fTime2) is { } answer)
            return answer;
        (fTime1, fTime2) = TimesAtHeight(Gravity, upSpeed, fStartY, fTargetY);
        return fTime1 >= 0 && fTime2 >= 0;
    }

    /// <summary>False for an arc without numbers, true for a height above its top, null for a height that it passes.</summary>
    bool? IsBeyondArc(float startY, float yPos, out float time1, out float time2)
    {
        time1 = time2 = -1;
        float top = GetMaxY();
        if (float.IsNaN(startY) || float.IsNaN(Max_Height_Time) || float.IsNaN(top))
            return false;
        if (yPos <= top)
            return null;
        (time1, time2) = (EndTime, 0);
        return true;
    }

    /// <summary>The two spans of time, rising and falling, in which the ball is below a height.</summary>
    public bool GetCatchableRange(float fHeight, out float start1, out float end1, out float start2, out float end2)
    {
        start1 = start2 = 0;
        end1 = end2 = ImpactTime;
        if (fHeight > GetMaxY())
            return true;
        if (!GetYPosTime(StartPos.Y, fHeight, out end1, out start2))
        {
            start1 = start2 = -1;
            end1 = end2 = float.MaxValue;
            return false;
        }
        if (ImpactTime < start2)
            (start2, end2) = (start1, end1);
        if (end2 < end1)
            (end1, start2) = (end2, 0);
        return true;
    }

    // Nothing in the game uses these.
    public float CalcMaxY(out Vector3 v3Pos)
    {
        float time = upSpeed / Gravity;
        v3Pos = CalcPosition(MathF.Abs(time));
        return time;
    }

    /// <summary>Where, and when, the ball comes down to a height.</summary>
    public Vector3 GetYPos(out float fTime, float height)
    {
        fTime = TimesAtHeight(Gravity, upSpeed, StartPos.Y, height).falling;
        return CalcPosition(fTime);
    }
}
