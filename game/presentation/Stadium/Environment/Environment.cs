namespace Tarq.World;

/// <summary>The match's way to the light of its stadium. Quality and weather outlast a stadium, and show at the next change.</summary>
public static class Environment
{
    public static EnvSetting? setting { get; private set; }
    static int quality { get; set; }
    static int weather { get; set; }
    public static int period => setting?.stepObject?.period ?? 0;

    public static void Register(EnvSetting obj)
    {
        setting = obj;
        (obj.quality, obj.weather) = (quality, weather);
    }

    public static void Remove() => setting = null;

    public static void Search() => Registered()?.Search();

    /// <param name="chgTime">Seconds of the transition; below 0 for the step's own.</param>
    public static void Change(int step, float chgTime, bool force) => Registered()?.Apply(step, chgTime, force);

    public static void SetQuality(int v)
    {
        quality = v;
        setting?.quality = v;
    }

    public static void SetWeather(int v)
    {
        weather = v;
        setting?.weather = v;
    }

    static EnvSetting? Registered()
    {
        if (setting == null)
            Log.Error("Models.Grphics's Setting object isn't exists.");
        return setting;
    }
}
