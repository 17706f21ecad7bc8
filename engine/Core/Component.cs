using System.Collections;
using System.Reflection;

namespace Engine;

/// <summary>Asks for fixed steps by real time: they go on while the game is paused and keep their pace when it runs fast.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StepsInRealTimeAttribute : Attribute;

/// <summary>A piece of behaviour on an object. Only the hooks that a class overrides are called.</summary>
public abstract class Component
{
    [Flags]
    internal enum Hooks
    {
        None = 0,
        Start = 1,
        FixedStep = 2,
        Frame = 4,
        LateFrame = 8,
        Immediate = 16,
        RealTime = 32,
    }

    static readonly Dictionary<Type, Hooks> known = [];

    GameObject? owner;
    bool isOn = true,
        isAwake,
        isShown;
    internal bool isStarted;
    internal Hooks hooks;
    internal List<Routine>? routines;

    public GameObject gameObject => owner!;
    public Transform transform => owner!.transform;
    public RectTransform rectTransform => (RectTransform)owner!.transform;
    public string name => owner?.name ?? "";
    public bool isDestroyed { get; private set; }

    /// <summary>Off: the component keeps its object, but gets no steps.</summary>
    public bool enabled
    {
        get => isOn;
        set
        {
            if (isOn != value)
            {
                isOn = value;
                Refresh();
            }
        }
    }

    public bool isActiveAndEnabled => isShown;

    /// <summary>Works on a rectangle of the canvas: its object gets one when it has a plain transform.</summary>
    internal virtual bool needsRectangle => false;

    /// <summary>Called once, when the object is first active.</summary>
    protected virtual void OnWake() { }

    protected virtual void OnEnabled() { }

    /// <summary>Called once, before the first step.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFixedStep() { }

    protected virtual void OnFrame() { }

    protected virtual void OnLateFrame() { }

    /// <summary>The pass for immediate labels, once a drawn frame.</summary>
    protected virtual void OnImmediate() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    protected virtual void OnPaused(bool paused) { }

    protected virtual void OnFocus(bool focused) { }

    protected virtual void OnQuit() { }

    // Shorthands for the owner's searches.
    public T? GetComponent<T>()
        where T : class => owner?.GetComponent<T>();

    public T? GetInChildren<T>(bool includeInactive = true, bool includeSelf = true)
        where T : class => owner?.GetInChildren<T>(includeInactive, includeSelf);

    public T? GetInParents<T>(bool includeSelf = true)
        where T : class => owner?.GetInParents<T>(includeSelf);

    /// <summary>Starts a frame-stepped task; its first step runs inside this call.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routine.Start(this, steps);

    public void StopAllRoutines()
    {
        if (routines == null)
            return;
        for (int i = routines.Count - 1; i >= 0; i--)
            if (i < routines.Count)
                routines[i].Stop();
    }

    /// <summary>Calls back once after a delay in seconds of game time, or of real time.</summary>
    public Routine Delay(float seconds, Action action, bool realTime = false)
    {
        return StartRoutine(Later());
        IEnumerator Later()
        {
            yield return realTime ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);
            action();
        }
    }

    /// <summary>Removes this component from its object, at once.</summary>
    public void RemoveComponent()
    {
        if (isDestroyed || this is Transform)
            return;
        isOn = false;
        Refresh();
        owner!.Drop(this);
        End();
    }

    /// <summary>Marks the frame as changed, unless the object is hidden.</summary>
    protected internal void Redraw()
    {
        if (owner is { activeInHierarchy: true })
            World.Touch();
    }

    internal void Attach(GameObject to)
    {
        owner = to;
        hooks = HooksOf(GetType());
    }

    /// <summary>Brings the component in line with its object: wakes, enables or disables it.</summary>
    internal void Refresh()
    {
        bool show = isOn && owner is { activeInHierarchy: true };
        if (owner is { activeInHierarchy: true } && !isAwake)
        {
            isAwake = true;
            Guard(static c => c.OnWake());
            show = isOn && owner is { activeInHierarchy: true };
        }
        // A component that is only switched off keeps its tasks; a hidden object ends them.
        if (!owner!.activeInHierarchy)
            StopAllRoutines();
        if (show == isShown)
            return;
        isShown = show;
        World.changes++;
        if (show)
        {
            World.Join(this);
            Guard(static c => c.OnEnabled());
        }
        else
        {
            World.Leave(this);
            Guard(static c => c.OnDisabled());
        }
    }

    internal void End()
    {
        if (isDestroyed)
            return;
        if (isShown)
        {
            isShown = false;
            World.Leave(this);
            Guard(static c => c.OnDisabled());
        }
        StopAllRoutines();
        isDestroyed = true;
        if (isAwake)
            Guard(static c => c.OnDestroyed());
    }

    internal void DoStart()
    {
        isStarted = true;
        Guard(static c => c.OnStart());
    }

    internal void DoFixedStep() => Guard(static c => c.OnFixedStep());

    internal void DoFrame() => Guard(static c => c.OnFrame());

    internal void DoLateFrame() => Guard(static c => c.OnLateFrame());

    internal void DoImmediate() => Guard(static c => c.OnImmediate());

    internal void DoPaused(bool value)
    {
        if (value)
            Guard(static c => c.OnPaused(true));
        else
            Guard(static c => c.OnPaused(false));
    }

    internal void DoFocus(bool value)
    {
        if (value)
            Guard(static c => c.OnFocus(true));
        else
            Guard(static c => c.OnFocus(false));
    }

    internal void DoQuit() => Guard(static c => c.OnQuit());

    /// <summary>An exception is logged and aborts only this call.</summary>
    void Guard(Action<Component> call)
    {
        try
        {
            call(this);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    static Hooks HooksOf(Type type)
    {
        if (known.TryGetValue(type, out var found))
            return found;
        foreach (
            var (name, hook) in new[]
            {
                (nameof(OnStart), Hooks.Start),
                (nameof(OnFixedStep), Hooks.FixedStep),
                (nameof(OnFrame), Hooks.Frame),
                (nameof(OnLateFrame), Hooks.LateFrame),
                (nameof(OnImmediate), Hooks.Immediate),
            }
        )
        {
            const BindingFlags own = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly;
            for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
                if (t.GetMethod(name, own, []) != null)
                {
                    found |= hook;
                    break;
                }
        }
        if (type.IsDefined(typeof(StepsInRealTimeAttribute), true))
            found |= Hooks.RealTime;
        return known[type] = found;
    }

    public override string ToString() => name;
}
