/// <summary>The timers of the whole game: the new day, and the end of a new or returning user's time.</summary>
public static class AppTimer
{
    public enum Type
    {
        Daily,
        NewUser,
        ComebackUser,
        Max,
    }

    public readonly record struct Unit(Type type, ActionTimer timer);

    const string logChunk = "<color=white>[[ TIMER ]]</color>";
    static readonly List<Unit> timers = new(3);

    public static void Initialize()
    {
        foreach (var type in new[] { Type.Daily, Type.NewUser, Type.ComebackUser })
            timers.Add(new(type, new ActionTimer(0, null, false)));
    }

    public static void Destroy() => timers.Clear();

    public static void Update()
    {
        for (int i = 0; i < timers.Count; i++)
            timers[i].timer.Update();
    }

    public static ActionTimer? GetTimer(Type type)
    {
        foreach (var unit in timers)
            if (unit.type == type)
                return unit.timer;
        ERROR("Timer find failed! : {0}", type);
        return null;
    }

    static ActionTimer? SetTimer(Type type, int seconds, Action? action)
    {
        var timer = GetTimer(type);
        timer?.Active(seconds, action, false);
        return timer;
    }

    /// <summary>Asks the server for the new day's data when the day is over.</summary>
    public static void OnDaily(int seconds) => SetTimer(Type.Daily, seconds, CProtocol.OnSend_R_USER_LOGIN);

    public static void OnNewUser(int seconds) => SetTimer(Type.NewUser, seconds, static () => { });

    public static void OnComebackUser(int seconds) => SetTimer(Type.ComebackUser, seconds, static () => { });

    static void ERROR(string format, params object?[] args) => Log.Error(LogLine.Make(logChunk, format, args));

    // Nothing in the game uses this.
    public static void LOG(string format, params object?[] args) => Log.Info(LogLine.Make(logChunk, format, args));
}
