namespace Engine;

/// <summary>A scene that is being loaded.</summary>
public sealed class SceneLoad(string name, bool additive) : IOperation
{
    public readonly string name = name;
    internal readonly bool additive = additive;
    internal int framesLeft = 1;
    public bool isDone { get; internal set; }

    /// <summary>Done, but there is no such scene.</summary>
    public bool failed { get; internal set; }

    /// <summary>The topmost objects of the scene, once it is loaded.</summary>
    public IReadOnlyList<GameObject> rootObjects { get; internal set; } = [];
}

/// <summary>Loads scenes by name.</summary>
public static class Scenes
{
    static readonly List<SceneLoad> loading = [];

    /// <summary>Builds the objects of a scene, unborn; null when there is no such scene.</summary>
    public static Func<string, IReadOnlyList<GameObject>?> source = Layouts.Scene;

    public static string current { get; private set; } = "";

    /// <summary>The present scene is about to end: it takes no more presses.</summary>
    public static bool isReplacing
    {
        get
        {
            for (int i = 0; i < loading.Count; i++)
                if (!loading[i].additive)
                    return true;
            return false;
        }
    }

    public static SceneLoad Load(string name, bool additive = false)
    {
        var load = new SceneLoad(name, additive);
        loading.Add(load);
        return load;
    }

    internal static void Step()
    {
        for (int i = 0; i < loading.Count; i++)
        {
            var load = loading[i];
            if (load.framesLeft-- > 0)
                continue;
            loading.RemoveAt(i--);
            Open(load);
        }
    }

    static void Open(SceneLoad load)
    {
        IReadOnlyList<GameObject>? objects = null;
        try
        {
            objects = source(load.name);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        if (objects == null)
        {
            Log.Fault($"there is no scene '{load.name}'");
            (load.failed, load.isDone) = (true, true);
            return;
        }
        if (!load.additive)
        {
            // Destroy the old scene before the new one wakes, or its clean-up would undo the new one's set-up.
            World.FlushDestroyed();
            foreach (var root in World.roots.ToArray())
                if (!root.survivesScenes)
                    root.DestroyNow();
            current = load.name;
        }
        foreach (var o in objects)
            o.BringToLife();
        load.rootObjects = objects;
        load.isDone = true;
    }

    internal static void Clear()
    {
        // Complete pending loads, so that nothing waits for them for ever.
        foreach (var load in loading)
            (load.failed, load.isDone) = (true, true);
        loading.Clear();
        current = "";
    }
}
