using System.Diagnostics.CodeAnalysis;

namespace Tarq.World;

/// <summary>A value for each environment key. Its own key is the configuration that it was built for.</summary>
public abstract class DataTable<DATA> : EnvKey
    where DATA : EnvKey, new()
{
    /// <summary>The fields by which its entries differ; in the others index 0 serves all.</summary>
    public int mask;
    public List<DATA> datas = [];

    protected abstract void xLerp(DATA result, DATA a, DATA b, float t);

    protected abstract void xCopy(DATA result, DATA a);

    public bool Build(EnvKey setupKey, DATA? def)
    {
        DATA Make(int dataKey)
        {
            var entry = new DATA { key = dataKey };
            if (def != null)
                xCopy(entry, def);
            return entry;
        }
        if (!Build(setupKey, ref datas, Make))
            return false;
        (key, mask) = (setupKey.key, MaskKey(setupKey));
        return true;
    }

    /// <summary>The value of a key, blended towards that of the next time of day.</summary>
    public bool Bring(int setkey, float lerp, [NotNullWhen(true)] ref DATA? data)
    {
        if (Find(setkey & mask, datas) is not { } entry)
            return false;
        data ??= new();
        if (lerp > 0 && time > 0 && Find(setkey + 1 & mask, datas) is { } next)
            xLerp(data, entry, next, lerp);
        else
            xCopy(data, entry);
        return true;
    }
}

/// <summary>A transition between two values.</summary>
public abstract class DataLerp<DATA>
{
    DATA str = default!,
        end = default!;

    /// <summary>Its length, and the seconds that are left.</summary>
    public float sec,
        ing;

    /// <summary>1 at the start, 0 at the end.</summary>
    float lerp => sec > 0 ? ing / sec : 0;
    public bool isActive => ing > 0;

    protected abstract void xLerp(ref DATA result, DATA a, DATA b, float t);

    protected abstract void xCopy(ref DATA result, DATA a);

    public bool Active(DATA? from, DATA? to, float seconds)
    {
        if (seconds <= 0 || from == null || to == null)
            return false;
        (str, end, sec, ing) = (from, to, seconds, seconds);
        return true;
    }

    public void Update(float delta, ref DATA data)
    {
        ing = Math.Max(0, ing - delta);
        if (isActive)
            xLerp(ref data, end, str, lerp);
        else
            xCopy(ref data, end);
    }
}
