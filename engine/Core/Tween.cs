/*
 * Drives a value from start to end over time by handing an eased fraction to a callback. Run holds
 * the timing loop as a routine on the owner; Scale and Move only capture a starting value and give
 * Run a callback that interpolates from it. The Ease functions are the interchangeable curves,
 * with Out as the default.
 */
using System.Collections;
using System.Numerics;

namespace Engine;

/// <summary>How a value moves between its ends: each takes and gives 0 to 1.</summary>
public static class Ease
{
    public static float Linear(float t) => t;

    public static float In(float t) => t * t;

    public static float Out(float t) => 1 - (1 - t) * (1 - t);

    public static float InOut(float t) => t * t * (3 - 2 * t);

    public static float OutCubic(float t) => 1 - MathF.Pow(1 - t, 3);

    /// <summary>
    /// Passes the end before settling: 0.5 gives about 1.088, so callbacks must accept fractions
    /// above 1.
    /// </summary>
    public static float OutBack(float t)
    {
        const float over = 1.70158f;
        t -= 1;
        return 1 + t * t * ((over + 1) * t + over);
    }
}

/// <summary>Values that change over time. A length of 0 applies the end at once.</summary>
public static class Tween
{
    public static Routine? Run(
        Component owner,
        float seconds,
        Action<float> apply,
        Func<float, float>? ease = null,
        Action? done = null,
        bool realTime = false
    )
    {
        ease ??= Ease.Out;
        // Here done runs before Run returns, and the caller gets null.
        if (seconds <= 0 || !owner.gameObject.activeInHierarchy)
        {
            apply(1);
            done?.Invoke();
            return null;
        }
        return owner.StartRoutine(Steps());

        IEnumerator Steps()
        {
            // Read when the routine first advances, not when Run is called.
            double start = realTime ? Clock.preciseRealTime : Clock.preciseTime;
            for (; ; )
            {
                // Subtracted as doubles, so a large clock value costs no precision. 0.2 of 0.5
                // seconds gives 0.4, which Ease.Out turns into 0.64.
                float t = (float)(((realTime ? Clock.preciseRealTime : Clock.preciseTime) - start) / seconds);
                // The last call bypasses the curve, so the value lands exactly on its end.
                apply(t >= 1 ? 1 : ease(t));
                if (t >= 1)
                    break;
                yield return null;
            }
            done?.Invoke();
        }
    }

    public static Routine? Scale(Component owner, Vector3 to, float seconds, Func<float, float>? ease = null)
    {
        var t = owner.transform;
        var from = t.localScale;
        return Run(owner, seconds, x => t.localScale = from + (to - from) * x, ease);
    }

    public static Routine? Move(Component owner, Vector2 to, float seconds, Func<float, float>? ease = null)
    {
        var t = owner.rectTransform;
        var from = t.anchoredPosition;
        return Run(owner, seconds, x => t.anchoredPosition = from + (to - from) * x, ease);
    }
}
