/*
 * Runs iterators piece by piece for a component. Start runs a routine up to its first wait and
 * enters it in a shared list; Advance, called with a phase, resumes those in the list that wait
 * for this phase and are ready. What an iterator yields decides the wait: a Wait names the phase
 * and perhaps a condition, an operation is asked whether it is done, and a nested iterator goes on
 * a stack and runs first.
 */
using System.Collections;

namespace Engine;

enum Phase
{
    Frame,
    Fixed,
    End,
}

/// <summary>Something that takes a while and can be waited for.</summary>
public interface IOperation
{
    bool isDone { get; }
}

/// <summary>What a frame-stepped task can wait for, besides null (the next frame), an operation, another routine or further steps.</summary>
public sealed class Wait
{
    internal readonly Phase phase;
    internal readonly Func<bool>? condition;

    Wait(Phase phase, Func<bool>? condition = null) => (this.phase, this.condition) = (phase, condition);

    public static readonly Wait EndOfFrame = new(Phase.End),
        FixedStep = new(Phase.Fixed);

    public static Wait Seconds(float seconds)
    {
        // The end is fixed when the Wait is made, not when it is yielded, so a kept one is already
        // over on its second use.
        double end = Clock.preciseTime + seconds;
        return new(Phase.Frame, () => Clock.preciseTime >= end);
    }

    public static Wait RealSeconds(float seconds)
    {
        double end = Clock.preciseRealTime + seconds;
        return new(Phase.Frame, () => Clock.preciseRealTime >= end);
    }

    public static Wait Until(Func<bool> condition) => new(Phase.Frame, condition);

    public static Wait While(Func<bool> condition) => new(Phase.Frame, () => !condition());
}

/// <summary>A frame-stepped task. It ends with its steps, when it is stopped, and when its owner is hidden or destroyed.</summary>
public sealed class Routine : IOperation
{
    static readonly List<Routine> running = [];

    readonly Component owner;
    readonly Stack<IEnumerator> steps = new();
    Phase phase;
    object? waiting;
    int notBefore;
    /// <summary>
    /// Tells Stop that the call comes from within the iterator's own step.
    /// </summary>
    bool isStepping;

    public bool isDone { get; private set; }

    Routine(Component owner, IEnumerator first)
    {
        this.owner = owner;
        steps.Push(first);
    }

    /// <summary>
    /// The first step runs before this returns, so the routine may already be done by then.
    /// </summary>
    internal static Routine Start(Component owner, IEnumerator first)
    {
        var made = new Routine(owner, first);
        if (!owner.gameObject.activeInHierarchy)
        {
            Log.Warning($"a task can't start on '{owner.name}': it is hidden");
            made.isDone = true;
            return made;
        }
        (owner.routines ??= []).Add(made);
        running.Add(made);
        made.Step();
        return made;
    }

    public void Stop()
    {
        if (isDone)
            return;
        isDone = true;
        owner.routines?.Remove(this);
        // An iterator that is running right now must not be disposed.
        if (!isStepping)
            Release();
    }

    /// <summary>
    /// Disposes from the innermost iterator outwards, so that the finally blocks of unfinished ones
    /// run.
    /// </summary>
    void Release()
    {
        foreach (var s in steps)
            if (s is IDisposable unfinished)
                World.Guard(unfinished.Dispose);
        steps.Clear();
    }

    internal static void Advance(Phase phase)
    {
        // Routines started during the loop are appended behind this count and left for the next
        // call; finished ones are removed only afterwards, so the indices hold.
        int n = running.Count;
        for (int i = 0; i < n; i++)
        {
            var r = running[i];
            if (!r.isDone && r.phase == phase && r.IsReady())
                r.Step();
        }
        running.RemoveAll(static r => r.isDone);
    }

    /// <summary>
    /// Only the Frame phase looks at notBefore. A condition that throws is logged and ends the
    /// routine.
    /// </summary>
    bool IsReady()
    {
        // A routine that started or resumed in this step waits for the next one.
        if (phase == Phase.Frame && notBefore > Clock.frame)
            return false;
        try
        {
            return waiting switch
            {
                Wait w => w.condition?.Invoke() ?? true,
                IOperation o => o.isDone,
                _ => true,
            };
        }
        catch (Exception e)
        {
            Log.Exception(e);
            Stop();
            return false;
        }
    }

    /// <summary>
    /// Runs on until something has to be waited for: a nested iterator starts within this same
    /// call, and when it ends the outer one goes on at once, so nesting costs no frame.
    /// </summary>
    void Step()
    {
        waiting = null;
        while (!isDone)
        {
            var top = steps.Peek();
            bool more;
            isStepping = true;
            try
            {
                more = top.MoveNext();
            }
            catch (Exception e)
            {
                Log.Exception(e);
                more = false;
                Stop();
            }
            isStepping = false;
            // Stop, whether called by the iterator or after an exception, left the disposal to
            // this place, because the iterator was still running.
            if (isDone)
            {
                Release();
                return;
            }
            if (!more)
            {
                steps.Pop();
                if (steps.Count > 0)
                    continue;
                isDone = true;
                owner.routines?.Remove(this);
                return;
            }
            if (top.Current is IEnumerator inner)
            {
                steps.Push(inner);
                continue;
            }
            waiting = top.Current;
            phase = (waiting as Wait)?.phase ?? Phase.Frame;
            notBefore = Clock.frame + 1;
            return;
        }
    }
}
