namespace Bodies;

/// <summary>Up to four numbers on a monotone cubic through their keys: none overshoots, and two equal keys hold it still.</summary>
sealed class Channel(Vector4 otherwise = default)
{
    readonly SortedList<float, Vector4> keys = [];

    /// <summary>Keys within a millisecond are one key: the later counts.</summary>
    public static float Moment(double time) => (float)Math.Round(time, 3);

    public void Key(double time, Vector4 value) => keys[Moment(time)] = value;

    public void Key(double time, double x, double y = 0, double z = 0, double w = 0) =>
        Key(time, new Vector4((float)x, (float)y, (float)z, (float)w));

    public void Clear(double from, double to) => keys.RemoveBetween(from, to);

    /// <summary>The value of the last key up to a time.</summary>
    public Vector4 Last(double time) => keys.Count == 0 ? otherwise : keys.GetValueAtIndex(Math.Max(0, IndexAt(Moment(time))));

    public Vector4 this[float time]
    {
        get
        {
            int i = IndexAt(time);
            if (i < 0 || i == keys.Count - 1)
                return Last(time);
            float t = (time - keys.GetKeyAtIndex(i)) / Span(i),
                u = 1 - t;
            var eased = Vector4.Lerp(keys.GetValueAtIndex(i), keys.GetValueAtIndex(i + 1), t * t * (3 - 2 * t));
            // Exactly still between equal keys, or a planted foot would tremble.
            if (Slope(i) == default)
                return keys.GetValueAtIndex(i);
            return eased + (Tangent(i) * u - Tangent(i + 1) * t) * (Span(i) * t * u);
        }
    }

    int IndexAt(float time)
    {
        int i = keys.Count - 1;
        while (i >= 0 && keys.GetKeyAtIndex(i) > time)
            i--;
        return i;
    }

    float Span(int i) => keys.GetKeyAtIndex(i + 1) - keys.GetKeyAtIndex(i);

    Vector4 Slope(int i) => (keys.GetValueAtIndex(i + 1) - keys.GetValueAtIndex(i)) / Span(i);

    Vector4 Tangent(int i)
    {
        if (i == 0 || i == keys.Count - 1)
            return default;
        Vector4 before = Slope(i - 1),
            after = Slope(i);
        var tangent = (before * Span(i) + after * Span(i - 1)) / (Span(i - 1) + Span(i));
        var limit = 2.5f * Vector4.Min(Vector4.Abs(before), Vector4.Abs(after));
        for (int k = 0; k < 4; k++)
            tangent[k] = before[k] * after[k] > 0 ? Math.Clamp(tangent[k], -limit[k], limit[k]) : 0;
        return tangent;
    }
}

static class Keys
{
    public static void RemoveBetween<T>(this SortedList<float, T> keys, double from, double to)
    {
        foreach (float time in keys.Keys.Where(t => t > from && t < to).ToArray())
            keys.Remove(time);
    }
}
