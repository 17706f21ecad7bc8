namespace Match;

/// <summary>Reports a match to the server that keeps it.</summary>
public sealed class GameKeeper
{
    static bool isPauseInningChange;

    /// <summary>The next half inning waits for the server's answer.</summary>
    public static bool IsPauseInningChange() => isPauseInningChange;

    public static void UnPauseInningChange() => isPauseInningChange = false;
}
