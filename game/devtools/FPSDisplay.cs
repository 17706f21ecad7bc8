/// <summary>The overlay with the frame rate.</summary>
public static class FPSDisplay
{
    public static bool isShow;
}
