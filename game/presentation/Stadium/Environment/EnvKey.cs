namespace Tarq.World;

/// <summary>
/// Quality, weather, period and time of day in one number, a byte each. In a configuration key they are counts;
/// in the key of an entry or a step they are indices.
/// </summary>
public class EnvKey(int key, float timeOfDay)
{
    public int key = key;

    /// <summary>From 0 to 1; only a step's key has one.</summary>
    public float timeOfDay = timeOfDay;

    public EnvKey()
        : this(0, 0) { }

    public EnvKey(int quality, int weather, int period, int time, float timeOfDay)
        : this(MakeKey(quality, weather, period, time), timeOfDay) { }

    int quality => key >> 24 & 0xF;
    public int weather => key >> 16 & 0xF;
    int period => key >> 8 & 0xF;
    public int time => key & 0x3F;
    string keyString => key.ToString("X8");

    public static implicit operator int(EnvKey one) => one.key;

    public override string ToString() => keyString;

    static int MakeKey(int quality, int weather, int period, int time) =>
        (quality & 0xF) << 24 | (weather & 0xF) << 16 | (period & 0xF) << 8 | time & 0x3F;

    /// <summary>All bits of the fields that are not 0.</summary>
    static int MaskKey(int quality, int weather, int period, int time) =>
        MakeKey(quality != 0 ? -1 : 0, weather != 0 ? -1 : 0, period != 0 ? -1 : 0, time != 0 ? -1 : 0);

    public static int MaskKey(EnvKey key) => MaskKey(key.quality, key.weather, key.period, key.time);

    public static DATA? Find<DATA>(int dataKey, List<DATA>? datas)
        where DATA : EnvKey => datas?.Find(entry => entry.key == dataKey);

    /// <summary>Gives a list one entry for each key of a configuration, and keeps those that it has.</summary>
    public static bool Build<DATA>(EnvKey setupKey, ref List<DATA> datas, Func<int, DATA?>? func)
        where DATA : EnvKey
    {
        if (func == null)
            return false;
        static IEnumerable<int> Indices(int count) => Enumerable.Range(0, Math.Max(count, 1));
        var keys =
            from quality in Indices(setupKey.quality)
            from weather in Indices(setupKey.weather)
            from period in Indices(setupKey.period)
            from time in Indices(setupKey.time)
            select MakeKey(quality, weather, period, time);
        var old = datas;
        datas = [.. keys.Select(key => Find(key, old) ?? func(key)).OfType<DATA>()];
        return datas.Count > 0;
    }

    // Nothing in the game uses this.
    public string keyStringEx => $"{quality:00}/{weather:00}/{period:00}/{time:000}";
}
