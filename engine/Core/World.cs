using System.Collections.Concurrent;

namespace Engine;

/// <summary>The running scene and its steps. One call of <see cref="Step"/> is one frame.</summary>
public static class World
{
    internal static readonly List<GameObject> roots = [];
    internal static readonly List<GameObject> doomed = [];
    static readonly StepList starting = new(),
        gameSteps = new(),
        realSteps = new(),
        frames = new(),
        lateFrames = new(),
        immediates = new(),
        all = new();
    static readonly ConcurrentQueue<Action> posted = new();
    static double gameDue,
        realDue;

    /// <summary>How much of the next fixed step's time has already passed, 0 to 1.</summary>
    public static float partOfStep => Math.Clamp((float)(gameDue / Clock.fixedDelta), 0, 1);

    /// <summary>Incremented by every visible change; a frame that finds it unchanged need not be drawn.</summary>
    public static long changes { get; internal set; }

    /// <summary>What the host does at fixed places of a frame: input first, animators after the tasks, layout before the end.</summary>
    public static event Action? onInput,
        onFixedStepped,
        onAnimate,
        onLayout;

    public static IReadOnlyList<GameObject> rootObjects => roots;

    /// <summary>Tells the drawing that something shown has changed.</summary>
    public static void Touch() => changes++;

    /// <summary>Runs an action on the main thread, early in the next frame. For results of other threads.</summary>
    public static void Post(Action action) => posted.Enqueue(action);

    /// <summary>Runs one frame that took this many seconds of real time.</summary>
    public static void Step(float seconds)
    {
        Clock.BeginFrame(seconds);
        Input.BeginFrame();
        Guard(onInput);
        for (int n = posted.Count; n > 0 && posted.TryDequeue(out var action); n--)
            Guard(action);
        // Early, so that a new scene has started and found its places before it is drawn.
        Scenes.Step();

        FixedSteps();

        Clock.delta = Clock.frameDelta;
        starting.Run(static c => c.DoStart(), true);
        frames.Run(static c => c.DoFrame());
        Routine.Advance(Phase.Frame);
        Guard(onAnimate);
        starting.Run(static c => c.DoStart(), true);
        lateFrames.Run(static c => c.DoLateFrame());
        Guard(onLayout);
        Routine.Advance(Phase.End);
        FlushDestroyed();
        // Lay out again, so that destroyed objects leave no gap in this frame.
        Guard(onLayout);
    }

    static void FixedSteps()
    {
        Clock.delta = Clock.fixedDelta;
        Clock.isFixedStep = true;
        float real = Math.Min(Clock.unscaledDelta, Clock.longestFrame);
        realDue += real;
        gameDue += (double)real * Clock.timeScale;
        // Game-time and real-time steps alternate, so that neither runs a whole frame ahead of the other.
        while (realDue >= Clock.fixedDelta || gameDue >= Clock.fixedDelta)
        {
            starting.Run(static c => c.DoStart(), true);
            if (realDue >= Clock.fixedDelta)
            {
                realDue -= Clock.fixedDelta;
                realSteps.Run(static c => c.DoFixedStep());
            }
            if (gameDue >= Clock.fixedDelta)
            {
                gameDue -= Clock.fixedDelta;
                GameStep();
            }
        }
        Clock.isFixedStep = false;
        Clock.EndFixedSteps(gameDue);
    }

    static void GameStep()
    {
        Clock.BeginFixedStep();
        gameSteps.Run(static c => c.DoFixedStep());
        Guard(onFixedStepped);
        StepPlaces.Remember();
        Routine.Advance(Phase.Fixed);
    }

    /// <summary>
    /// Runs fixed steps of game time at once while the condition holds: for what has to come to its end before it is left. No real time
    /// passes, so nothing arrives from a server.
    /// </summary>
    public static void RunAhead(Func<bool> goesOn)
    {
        var (delta, isFixedStep) = (Clock.delta, Clock.isFixedStep);
        (Clock.delta, Clock.isFixedStep) = (Clock.fixedDelta, true);
        while (goesOn())
        {
            starting.Run(static c => c.DoStart(), true);
            GameStep();
        }
        (Clock.delta, Clock.isFixedStep) = (delta, isFixedStep);
        Clock.EndFixedSteps(gameDue);
    }

    internal static void FlushDestroyed()
    {
        for (int i = 0; i < doomed.Count; i++)
            doomed[i].DestroyNow();
        doomed.Clear();
    }

    internal static void Join(Component c)
    {
        all.Add(c);
        if (!c.isStarted)
        {
            if ((c.hooks & Component.Hooks.Start) != 0)
                starting.Add(c);
            else
                c.isStarted = true;
        }
        if ((c.hooks & Component.Hooks.FixedStep) != 0)
            ((c.hooks & Component.Hooks.RealTime) != 0 ? realSteps : gameSteps).Add(c);
        if ((c.hooks & Component.Hooks.Frame) != 0)
            frames.Add(c);
        if ((c.hooks & Component.Hooks.LateFrame) != 0)
            lateFrames.Add(c);
        if ((c.hooks & Component.Hooks.Immediate) != 0)
            immediates.Add(c);
    }

    internal static void Leave(Component c)
    {
        all.Remove(c);
        if (!c.isStarted)
            starting.Remove(c);
        if ((c.hooks & Component.Hooks.FixedStep) != 0)
            ((c.hooks & Component.Hooks.RealTime) != 0 ? realSteps : gameSteps).Remove(c);
        if ((c.hooks & Component.Hooks.Frame) != 0)
            frames.Remove(c);
        if ((c.hooks & Component.Hooks.LateFrame) != 0)
            lateFrames.Remove(c);
        if ((c.hooks & Component.Hooks.Immediate) != 0)
            immediates.Remove(c);
    }

    // Events of the application

    public static void Immediates() => immediates.Run(static c => c.DoImmediate());

    public static void Pause(bool paused)
    {
        if (paused)
            all.Run(static c => c.DoPaused(true));
        else
            all.Run(static c => c.DoPaused(false));
    }

    public static void Focus(bool focused)
    {
        if (focused)
            all.Run(static c => c.DoFocus(true));
        else
        {
            Input.ReleaseAll();
            all.Run(static c => c.DoFocus(false));
        }
    }

    /// <summary>What came last ends first: a scene may still need the connection.</summary>
    public static void Quit()
    {
        foreach (var c in all.Where<Component>().Reverse().ToArray())
            c.DoQuit();
    }

    /// <summary>Every active component of a class, in the order in which they were shown.</summary>
    public static IEnumerable<T> FindAll<T>()
        where T : class => all.Where<T>();

    /// <summary>The first object of this name in the scene, depth first, hidden ones too.</summary>
    public static GameObject? Find(string name) => roots.Select(root => root.Find(name)).FirstOrDefault(found => found != null);

    /// <summary>Destroys everything: for tests, and for a second start in one process.</summary>
    public static void Clear()
    {
        foreach (var root in roots.ToArray())
            root.DestroyNow();
        doomed.Clear();
        posted.Clear();
        Input.Clear();
        Scenes.Clear();
        gameDue = realDue = 0;
    }

    internal static void Guard(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    /// <summary>The components that take a step. Safe to change while it runs: removed ones are skipped, added ones start with the next run.</summary>
    sealed class StepList
    {
        readonly List<Component?> items = [];
        readonly Dictionary<Component, int> places = [];
        int running,
            gaps;

        public void Add(Component c)
        {
            if (places.TryAdd(c, items.Count))
                items.Add(c);
        }

        public void Remove(Component c)
        {
            if (!places.Remove(c, out int at))
                return;
            items[at] = null;
            gaps++;
            if (running == 0 && gaps > 32 && gaps > items.Count / 2)
                Close();
        }

        public void Run(Action<Component> call, bool drain = false)
        {
            running++;
            for (int i = 0, n = items.Count; i < n; i++)
            {
                if (items[i] is not { } c)
                    continue;
                if (drain)
                    Remove(c);
                call(c);
                if (drain)
                    n = items.Count;
            }
            if (--running == 0 && gaps > 0)
                Close();
        }

        void Close()
        {
            int to = 0;
            for (int i = 0; i < items.Count; i++)
                if (items[i] is { } c)
                {
                    places[c] = to;
                    items[to++] = c;
                }
            items.RemoveRange(to, items.Count - to);
            gaps = 0;
        }

        public IEnumerable<T> Where<T>()
            where T : class
        {
            for (int i = 0; i < items.Count; i++)
                if (items[i] is T found)
                    yield return found;
        }
    }
}
