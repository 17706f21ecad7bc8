namespace Engine;

/// <summary>The only source of time for the game, the date too.</summary>
public static class Clock
{
    public const float fixedDelta = 0.02f,
        longestFrame = 0.1f;
    static DateTime startedAt = DateTime.UtcNow;
    static double real,
        game;
    static long fixedSteps;
    internal static bool isFixedStep;

    /// <summary>Seconds of the step now running; inside a fixed step its fixed length.</summary>
    public static float delta { get; internal set; }
    internal static float frameDelta;
    public static float unscaledDelta { get; private set; }

    /// <summary>Game seconds since the start; they follow the time scale. Inside a fixed step it is that step's time, whatever the frame rate.</summary>
    public static float time => (float)preciseTime;
    public static double preciseTime => isFixedStep ? fixedSteps * (double)fixedDelta : game;
    public static float fixedTime => (float)(fixedSteps * (double)fixedDelta);

    /// <summary>Real seconds since the start.</summary>
    public static float realTime => (float)real;
    public static double preciseRealTime => real;

    public static float timeScale { get; set; } = 1;
    public static int frame { get; private set; }

    /// <summary>The local date and time of the device.</summary>
    public static DateTime now => utcNow.ToLocalTime();
    public static DateTime utcNow => startedAt.AddSeconds(real);

    internal static void BeginFrame(float seconds)
    {
        real += seconds;
        unscaledDelta = seconds;
        frameDelta = Math.Min(seconds, longestFrame) * timeScale;
        delta = frameDelta;
        game += frameDelta;
        frame++;
    }

    /// <summary>Follows jumps of the system date: it was changed, or the machine slept and the stopwatch stood still.</summary>
    /// <param name="seconds">The length of the frame that is about to begin; after a standstill it is the whole jump.</param>
    internal static void KeepDate(DateTime utc, float seconds)
    {
        if (Math.Abs((utc - utcNow).TotalSeconds - seconds) > 1)
            startedAt = utc.AddSeconds(-real - seconds);
    }

    internal static void BeginFixedStep() => fixedSteps++;

    /// <summary>
    /// After fixed steps: frames go on from their time. It differs when the steps ran ahead, or when the time scale has changed since the
    /// frame began. Else a wait that begins in a fixed step would end late from then on.
    /// </summary>
    /// <param name="due">The game time since the last of them.</param>
    internal static void EndFixedSteps(double due) => game = fixedSteps * (double)fixedDelta + due;

    /// <summary>Moves the date forward. No frame sees the time pass, so no connection times out.</summary>
    public static void Skip(TimeSpan span) => startedAt += span;

    /// <summary>Starts again at 0 on a given day.</summary>
    public static void Reset(DateTime? utc = null)
    {
        startedAt = utc ?? DateTime.UtcNow;
        real = game = 0;
        fixedSteps = 0;
        frame = 0;
        timeScale = 1;
    }
}
