using System.Reflection;

namespace Engine;

/// <summary>Objects from layout files: panels, rows and scenes as trees in XML.</summary>
public static class Layouts
{
    static readonly Dictionary<string, Plan?> plans = [];

    /// <summary>The text of an id such as #100001; the game sets it.</summary>
    public static Func<int, string> text = id => $"#{id}";

    /// <summary>Lets layouts name the component classes of an assembly.</summary>
    public static void Register(Assembly assembly) => ComponentTypes.Register(assembly);

    /// <summary>An unborn object, to be copied; null when there is no such layout. Faults in it are logged and left out.</summary>
    public static GameObject? Load(string path) => Find(path) is { } plan ? new LayoutTemplate(plan, null).Make() : null;

    /// <summary>The objects of "Scenes/NAME", unborn; null when there is no such scene.</summary>
    public static IReadOnlyList<GameObject>? Scene(string name) =>
        Find("Scenes/" + name) is { } plan ? new Built(plan, null).BuildChildren() : null;

    /// <summary>Reads everything again when it is next asked for.</summary>
    public static void Forget()
    {
        plans.Clear();
        LayoutFile.Forget();
        StyleSheet.Forget();
    }

    static Plan? Find(string path)
    {
        string key = path.ToLowerInvariant();
        if (plans.TryGetValue(key, out var known))
            return known;
        int faults = Markup.faults;
        var plan = LayoutFile.Read(path) is { } root ? LayoutCompiler.Compile(root) : null;
        if (plan != null)
            plan.isFaulty = Markup.faults != faults;
        return plans[key] = plan;
    }

    internal static bool IsTextId(string value, out int id)
    {
        id = 0;
        return value is ['#', _, ..] && int.TryParse(value.AsSpan(1), System.Globalization.NumberStyles.None, null, out id);
    }

    internal static object? Texts(string value, Type type)
    {
        var list = (System.Collections.IList?)Values.Parse(value, type, out _);
        for (int i = 0; i < list?.Count; i++)
            if (list[i] is string s && IsTextId(s, out int id))
                list[i] = text(id);
        return list;
    }
}
