namespace Engine;

/// <summary>Layouts that wait to be brought up to date, once at the end of each frame.</summary>
public static class LayoutQueue
{
    static readonly HashSet<Transform> waiting = [];
    static readonly List<Transform> now = [];
    static readonly List<LayoutGroup> groups = [];
    static bool isRunning;
    static long ranAt = -1;

    static LayoutQueue() => World.onLayout += Run;

    internal static void Add(LayoutGroup group)
    {
        groups.Add(group);
        Arranges(group, true);
    }

    internal static void Remove(LayoutGroup group)
    {
        groups.Remove(group);
        Arranges(group, false);
    }

    internal static void Arranges(Component c, bool value)
    {
        c.transform.arrangers += value ? 1 : -1;
        if (value)
            Mark(c.transform);
    }

    /// <summary>Something changed that the groups around this place depend on.</summary>
    internal static void Mark(Transform at)
    {
        if (!isRunning && Outermost(at) is { } root)
            waiting.Add(root);
    }

    /// <summary>The topmost of the groups that depend on each other here.</summary>
    static Transform? Outermost(Transform at)
    {
        var root = at.arrangers > 0 ? at : null;
        for (var t = at.parent; t is { arrangers: > 0 }; t = t.parent)
            root = t;
        return root;
    }

    /// <summary>Places what is below this rectangle now instead of at the end of the frame.</summary>
    public static void RebuildNow(RectTransform rect)
    {
        if (isRunning)
            return;
        Mark(rect);
        if (rect.arrangers > 0)
            waiting.Add(rect);
        Run();
    }

    internal static void Run()
    {
        if (isRunning || waiting.Count == 0 && ranAt == World.changes)
            return;
        isRunning = true;
        try
        {
            // A group's new size can change groups further down; ten rounds are more than any sound layout takes.
            for (int round = 0; round < 10; round++)
            {
                foreach (var group in groups)
                    if (group.placedSize != group.rectTransform.size)
                        waiting.Add(Outermost(group.transform)!);
                if (waiting.Count == 0)
                    break;
                now.AddRange(waiting);
                waiting.Clear();
                foreach (var root in now)
                    if (root.gameObject is { isDestroyed: false, activeInHierarchy: true })
                        Rebuild(root);
                now.Clear();
            }
        }
        finally
        {
            now.Clear();
            isRunning = false;
            ranAt = World.changes;
        }
    }

    static void Rebuild(Transform root)
    {
        try
        {
            // Heights may depend on widths, so the widths are settled first.
            for (int axis = 0; axis < 2; axis++)
            {
                Measure(root, axis);
                Place(root, axis);
            }
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    static void Measure(Transform at, int axis)
    {
        for (int i = 0; i < at.childCount; i++)
            if (at[i].arrangers > 0 && at[i].gameObject.activeSelf)
                Measure(at[i], axis);
        var parts = at.gameObject.parts;
        for (int i = 1; i < parts.Count; i++)
            if (parts[i] is LayoutGroup { isActiveAndEnabled: true } group)
                group.Measure(axis);
        for (int i = 1; i < parts.Count; i++)
            if (parts[i] is ContentFitter fitter)
                fitter.Fit(axis);
    }

    static void Place(Transform at, int axis)
    {
        var parts = at.gameObject.parts;
        for (int i = 1; i < parts.Count; i++)
            if (parts[i] is LayoutGroup { isActiveAndEnabled: true } group)
                group.Place(axis);
        for (int i = 0; i < at.childCount; i++)
            if (at[i].arrangers > 0 && at[i].gameObject.activeSelf)
                Place(at[i], axis);
    }
}
