namespace Tarq.World;

// TODO(park)
public static class Environment
{
    public static void Search() { }

    public static void Change(int step, float chgTime, bool force) { }

    public static void SetQuality(int v) { }

    public static void SetWeather(int v) { }
}
