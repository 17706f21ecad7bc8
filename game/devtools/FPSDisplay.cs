/// <summary>The overlay with the frame rate.</summary>
public static class FPSDisplay
{
    public static bool isShow;

    /// <summary>The set-up that the match's camera has now.</summary>
    public static string cameraType = "";
}
