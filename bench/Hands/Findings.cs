/*
 * Gathers what a run meets and prints it through the given action. Step keeps a short trail of the
 * latest acts, which Fault prints with the first fault of a kind; repeats are just counted. Error
 * adds the calling methods to a logged text and hands it to Fault. LookAround notes the scene,
 * page and panels of the moment it is called, so it has to be called again as screens change.
 * Summarize sets these notes against the scenes and panel types that exist.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using Engine;

namespace Bench.Hands;

/// <summary>What a run has seen: its faults, each told once with the steps before it, and the places it has been.</summary>
sealed partial class Findings(Action<string> print)
{
    const int stepsKept = 20,
        callsShown = 7;

    readonly Queue<string> steps = [];
    readonly Dictionary<string, int> faults = [];
    readonly SortedDictionary<SceneType, SortedSet<int>> pages = [];
    readonly HashSet<Type> panels = [];

    public int faultCount => faults.Count;
    public string[] scenes => [.. pages.Keys.Select(static scene => scene.ToString())];

    /// <summary>Numbers and names of cards don't make a fault another one.</summary>
    [GeneratedRegex(@"CARD\(.*?\)|\d+")]
    private static partial Regex details { get; }

    public void Step(string what)
    {
        steps.Enqueue($"{Clock.realTime:0.0} s, {AppScene.sceneType} {AppScene.subSceneType}: {what}");
        if (steps.Count > stepsKept)
            steps.Dequeue();
    }

    public void Fault(string text)
    {
        // The first line alone makes the kind, so the calls that Error appends don't tell two
        // faults apart. "slot 3 of 12" and "slot 4 of 12" both become "slot # of #".
        string kind = details.Replace(text.Split('\n')[0], "#");
        faults[kind] = faults.GetValueOrDefault(kind) + 1;
        if (faults[kind] == 1)
            print($"FAULT {string.Join('\n', text.Split('\n').Take(callsShown + 2))}\n    {string.Join("\n    ", steps)}");
    }

    /// <summary>An error in the log, with the calls that wrote it. An answer may well find that the user has turned the page.</summary>
    public void Error(string text)
    {
        if (text.Contains("scene refresh failed!"))
            return;
        // The two skipped frames are this method and its caller; OfType drops frames whose method
        // is unknown.
        var calls = new StackTrace(2).GetFrames().Select(static frame => frame.GetMethod()).OfType<System.Reflection.MethodBase>();
        var own = calls.Where(static call => call.DeclaringType?.Name is not ("Log" or null)).Take(callsShown);
        Fault($"{text}\n  from {string.Join(" < ", own.Select(static call => $"{call.DeclaringType!.Name}.{call.Name}"))}");
    }

    public void LookAround()
    {
        if (!pages.TryGetValue(AppScene.sceneType, out var seen))
            pages[AppScene.sceneType] = seen = [];
        seen.Add(AppScene.subSceneType);
        // A panel counts for its base classes too. The climb ends at a type already noted, whose
        // bases are then in the set as well.
        foreach (var panel in World.FindAll<UIBase>())
            for (var type = panel.GetType(); type != null && panels.Add(type); )
                type = type.BaseType;
    }

    public void Summarize()
    {
        var closed = Enum.GetValues<SceneType>().Where(scene => ContentsScene.IsScene(scene) && !pages.ContainsKey(scene));
        print($"Scenes and pages reached: {string.Join("; ", pages.Select(static p => $"{p.Key} {string.Join(' ', p.Value)}"))}");
        print($"Scenes not reached: {string.Join(' ', closed)}");
        var all = typeof(UIBase).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(UIBase)) && !type.IsAbstract);
        // True sorts above false, so the reached panels come first; a group without panels prints
        // no line.
        foreach (var group in all.GroupBy(panels.Contains).OrderByDescending(static group => group.Key))
            print(
                $"{group.Count()} panels {(group.Key ? "" : "not ")}reached: {string.Join(' ', group.Select(static t => t.Name).Order())}"
            );
        print($"{faults.Count} faults");
        foreach (var (kind, count) in faults)
            print($"{count, 6} times {kind[..Math.Min(kind.Length, 200)]}");
    }
}
