/// <summary>Settings fixed by the build.</summary>
public static partial class Config
{
    /// <summary>Teams may play without a designated hitter.</summary>
    public static bool isWithoutDH { get; private set; }

    public static void OnWithoutDH(bool on) => isWithoutDH = on;
}
