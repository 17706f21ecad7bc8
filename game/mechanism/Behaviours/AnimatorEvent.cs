namespace Tarq.Mechanism;

/// <summary>The hub through which behaviours announce moments of a motion to the match.</summary>
public sealed class AnimatorEvent
{
    public enum Type
    {
        ThrowStart,
        Throw,
        ThrowEnd,
        CatcherCatchReady,
        CatcherReturn,
        CatcherReturn1B,
        CatcherReturn3B,
        StealBase,
        Hit,
        RunToFirstBase,
        AttachBall2Hand,
        Max,
    }

    readonly Action?[] events = new Action?[(int)Type.Max];

    static bool IsKnown(Type type) => type is >= 0 and < Type.Max;

    public void Register(Type type, Action func)
    {
        if (IsKnown(type))
            events[(int)type] += func;
    }

    /// <summary>Without a handler, all of that type are removed.</summary>
    public void Remove(Type type, Action? func = null)
    {
        if (IsKnown(type))
            events[(int)type] = func == null ? null : events[(int)type] - func;
    }

    public void Remove() => Array.Clear(events);

    public void OnEvent(Type type)
    {
        if (IsKnown(type))
            events[(int)type]?.Invoke();
    }
}
