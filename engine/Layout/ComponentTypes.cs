using System.Reflection;

namespace Engine;

/// <summary>Finds classes of components and of animators' behaviours by name, with or without their namespace.</summary>
static class ComponentTypes
{
    static readonly HashSet<Assembly> assemblies = [];
    static readonly Dictionary<string, Type> known = [];

    /// <summary>Short names that several classes have: those must be written with their namespace.</summary>
    static readonly Dictionary<string, string> ambiguous = [];

    static ComponentTypes() => Register(typeof(Component).Assembly);

    public static void Register(Assembly assembly)
    {
        if (!assemblies.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsSubclassOf(typeof(Component)) && !type.IsSubclassOf(typeof(StateBehaviour)) || type.IsGenericTypeDefinition)
                continue;
            string full = type.FullName!.Replace('+', '.');
            for (int dot = -1; ; )
            {
                Name(full[(dot + 1)..], type);
                dot = full.IndexOf('.', dot + 1);
                if (dot < 0)
                    break;
            }
        }
    }

    static void Name(string name, Type type)
    {
        if (known.TryAdd(name, type))
            return;
        var other = known[name];
        // The engine's own controls keep their short names; the full name of a global class is its short name.
        if (other.Assembly == typeof(Component).Assembly || other.FullName == name)
            return;
        if (type.FullName == name)
        {
            known[name] = type;
            ambiguous.Remove(name);
            return;
        }
        ambiguous[name] = $"{ambiguous.GetValueOrDefault(name, other.FullName!)}, {type.FullName}";
    }

    public static Type? Find(string name, out string problem) => Find(name, typeof(Component), "component", out problem);

    public static Type? FindBehaviour(string name, out string problem) => Find(name, typeof(StateBehaviour), "behaviour", out problem);

    static Type? Find(string name, Type kind, string called, out string problem)
    {
        problem = "";
        if (ambiguous.TryGetValue(name, out string? all))
        {
            problem = $"'{name}' may be {all}: write its namespace too";
            return null;
        }
        if (known.TryGetValue(name, out var type) && type.IsSubclassOf(kind))
            return type;
        problem = $"there is no {called} class '{name}'";
        return null;
    }
}
