/*
 * Looks up animated values by time, either numbers blended between two keys or the object of the
 * latest key reached. Times must ascend, with one for each key.
 */
namespace Engine;

/// <summary>Numbers that change over time.</summary>
abstract class Curve(int width)
{
    public readonly int width = width;

    public abstract void Sample(float time, Span<float> into);
}

/// <summary>Goes from key to key.</summary>
sealed class KeyedCurve(float[] times, float[][] keys, Func<float, float> ease) : Curve(keys[0].Length)
{
    public override void Sample(float time, Span<float> into)
    {
        // A miss gives the complement of the index of the first later key: with times 0, 1, 2 and
        // time 1.5 that is ~2, so keys 1 and 2 are blended.
        int after = Array.BinarySearch(times, time);
        if (after < 0)
            after = ~after;
        if (after == 0 || after == times.Length)
        {
            keys[after == 0 ? 0 : ^1].CopyTo(into);
            return;
        }
        float[] from = keys[after - 1],
            to = keys[after];
        float part = ease((time - times[after - 1]) / (times[after] - times[after - 1]));
        for (int i = 0; i < width; i++)
            into[i] = from[i] + (to[i] - from[i]) * part;
    }
}

/// <summary>A step curve: no interpolation between keys.</summary>
sealed class Steps(float[] times, object?[] keys)
{
    public object? At(float time)
    {
        int i = times.Length - 1;
        while (i > 0 && times[i] > time + 1e-5f)
            i--;
        return keys[i];
    }
}
