/// <summary>Measures the frame rate once a second, and shows it in the upper right corner.</summary>
public sealed class FPSDisplay : Component
{
    public static bool isShow = true;

    // The match keeps these up to date. They are not drawn.
    public static bool isMatch;

    /// <summary>The latest latency to the match relay, in milliseconds.</summary>
    public static float latencyGap;

    /// <summary>The set-up that the match's camera has now.</summary>
    public static string cameraType = "";

    /// <summary>Seconds by name in the running window; null until a display has started.</summary>
    static Dictionary<string, float>? updateTime;

    /// <summary>The named timings of the last window, in milliseconds a frame.</summary>
    public readonly Dictionary<string, float> time = [];

    // The running window: its start, its frames and their summed length.
    float timeA;
    int fps;
    float deltaTime;

    public int lastFPS { get; private set; }

    /// <summary>The mean frame time of the last window, in milliseconds.</summary>
    float lastTime { get; set; }

    public static void AddTime(string name, float seconds) => updateTime?[name] = updateTime.GetValueOrDefault(name) + seconds;

    public static void Toggle()
    {
        isShow = !isShow;
        World.Touch();
    }

    /// <summary>What the overlay says now.</summary>
    public List<string> Lines()
    {
        if (updateTime == null || !isShow)
            return [];
        var screen = Host.resolution ?? Host.platform?.windowSize ?? Host.canvasSize;
        List<string> lines = [$"{lastTime:0.0} ms ({lastFPS:0.} fps)", $"[ {screen.X} x {screen.Y} ]"];
        if (Config.serverConfig is { } servers)
            lines.Add($"[{servers.selectedConfig}] {servers.GetServerIP()}");
        return lines;
    }

    protected override void OnStart()
    {
        timeA = Clock.realTime;
        updateTime = [];
        gameObject.KeepAcrossScenes();
    }

    protected override void OnFrame()
    {
        if (updateTime == null)
            return;
        if (DevTools.HotKey(Key.L))
            Toggle();
        deltaTime += Clock.unscaledDelta;
        fps++;
        if (Clock.realTime - timeA <= 1)
            return;
        lastFPS = fps;
        lastTime = deltaTime / fps * 1000;
        foreach (var (timing, seconds) in updateTime)
            time[timing] = seconds / lastFPS * 1000;
        updateTime.Clear();
        (timeA, fps, deltaTime) = (Clock.realTime, 0, 0);
        if (isShow)
            Redraw();
    }

    protected override void OnImmediate()
    {
        int height = (int)Host.canvasSize.Y;
        var box = new Rect(0, 0, Host.canvasSize.X - 10, height / 50 - 10);
        foreach (string line in Lines())
        {
            ImmediateLabels.Label(box, line, height / 40, Color.white, true, TextAnchor.UpperRight);
            box = box with { y = box.y + height / 480f * 15 };
        }
    }

    // Nothing in the game uses these.
    public static int pitcherOverall => Match.Instance.gameMgr?.defenseTeam.pitcher?.gameOverall ?? 0;
    public static int batterOverall => Match.Instance.gameMgr?.attackTeam.curBatter?.gameOverall ?? 0;
}
