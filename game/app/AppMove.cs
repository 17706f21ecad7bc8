/// <summary>Jumps to a place of the game.</summary>
public static class AppMove
{
    public static void Action(ContentsID id) { }
}
