using System.Numerics;

namespace Engine;

/// <summary>Drops the second half of a double click where it would do harm: on another control, or on one that must not act twice.</summary>
sealed class DoubleClickFilter
{
    const float intervalSeconds = 0.3f,
        maxDistance = 4;

    GameObject? clicked;
    Vector2 clickedAt;
    double clickTime;
    bool isRepeatBlocked;

    public void Remember(GameObject control, Vector2 at) =>
        (clicked, clickedAt, clickTime, isRepeatBlocked) = (control, at, Clock.preciseRealTime, false);

    public void BlockRepeat() => isRepeatBlocked = true;

    /// <summary>A press was ignored. The next one, if it is as quick, is no double click's second half, but it isn't meant either.</summary>
    public void GoOn()
    {
        if (isRecent)
            clickTime = Clock.preciseRealTime;
    }

    public bool Drops(GameObject? target, Vector2 at) =>
        isRecent && Vector2.Distance(at, clickedAt) <= maxDistance && (isRepeatBlocked || target != clicked);

    bool isRecent => clicked != null && Clock.preciseRealTime < clickTime + intervalSeconds;
}
