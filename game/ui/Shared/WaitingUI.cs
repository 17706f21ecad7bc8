/// <summary>Keeps the player's hands still while a request is under way.</summary>
public static class WaitingUI
{
    public static int activeCount { get; private set; }

    public static void Active(bool value, string? text) => activeCount = Math.Max(0, activeCount + (value ? 1 : -1));
    public static void Break() => activeCount = 0;
}
