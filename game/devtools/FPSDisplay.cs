/// <summary>The overlay with the frame rate.</summary>
public static class FPSDisplay
{
    public static bool isShow;
    public static bool isMatch;
    public static int pitcherOverall;
    public static int batterOverall;

    /// <summary>The latest latency to the match relay, in milliseconds.</summary>
    public static float latencyGap;

    /// <summary>The set-up that the match's camera has now.</summary>
    public static string cameraType = "";
}
