/*
 * Works out which events a stretch of play has passed and calls the methods they name by
 * reflection. Fire first collects the due events of all stretches, then hands them one by one to
 * Call, which asks MethodOf for a match on each component. Both collections are static and used
 * without a lock.
 */
using System.Reflection;

namespace Engine;

/// <summary>Calls the methods that clips name, on the components of their object.</summary>
static class ClipEvents
{
    /// <summary>
    /// A null is stored too, so a type that lacks the method is searched only once.
    /// </summary>
    static readonly Dictionary<(Type, string), MethodInfo?> methods = [];

    /// <summary>
    /// A handler that leads to another Fire clears this list, which is why Fire walks a copy.
    /// </summary>
    static readonly List<(AnimationClip clip, ClipEvent happened)> due = [];

    /// <summary>The ranges are in normalized time. An event at the very end belongs to the loop that ends there.</summary>
    public static void Fire(GameObject on, List<(AnimationClip clip, double from, double to)> stretches)
    {
        due.Clear();
        foreach (var (clip, from, to) in stretches)
        {
            if (clip.events.Length == 0 || clip.length <= 0)
                continue;
            int last = clip.loop ? (int)to : 0;
            // Begins one play early because an event at the clip's end counts as play + 1: from
            // 2.0 to 2.1, it is play 1 that yields 2.
            for (int play = clip.loop ? Math.Max(0, (int)from - 1) : 0; play <= last; play++)
                foreach (var e in clip.events)
                {
                    double at = play + Math.Min(e.time / clip.length, 1);
                    // The range is half open, so an event on a border fires in one stretch only.
                    // Without a loop, the end event also fires when to is exactly 1.
                    if (at >= from && (at < to || !clip.loop && at == 1 && from < 1 && to >= 1))
                        due.Add((clip, e));
                }
        }
        if (due.Count == 0)
            return;
        // A handler may start and advance other motions.
        foreach (var (clip, happened) in due.ToArray())
            Call(on, clip, happened);
    }

    static void Call(GameObject on, AnimationClip clip, ClipEvent e)
    {
        if (on.isDestroyed || !on.activeInHierarchy)
            return;
        bool heard = false;
        var parts = on.allComponents;
        for (int i = 0; i < parts.Count; i++)
        {
            if (MethodOf(parts[i].GetType(), e.call) is not { } method)
                continue;
            heard = true;
            try
            {
                var wanted = method.GetParameters();
                object?[] given = wanted.Length == 0 ? [] : [Values.Parse(e.value ?? "0", wanted[0].ParameterType, out _)];
                // Unwrapped, the handler's own exception reaches the log, and the remaining
                // components still get their call.
                method.Invoke(parts[i], BindingFlags.DoNotWrapExceptions, null, given, null);
            }
            catch (Exception fault)
            {
                Log.Exception(fault);
            }
        }
        if (!heard)
            Log.Warning($"clip '{clip.name}' calls '{e.call}', which nothing on '{on.name}' has");
    }

    static MethodInfo? MethodOf(Type type, string name)
    {
        if (methods.TryGetValue((type, name), out var known))
            return known;
        return methods[(type, name)] = type.GetMethods()
            .FirstOrDefault(m => m.Name == name && m.GetParameters().Length < 2 && !m.IsGenericMethod);
    }
}
