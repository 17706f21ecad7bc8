using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;

namespace Tests.Driver;

/// <summary>
/// Gives all that the game keeps in static fields the values from before its first start, as a new process would.
/// So no test needs to tidy up after itself. It looks at them when it is first used: see TestAssembly.
/// </summary>
static class FreshGame
{
    const BindingFlags own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    static readonly Assembly[] game = [typeof(AppData).Assembly, typeof(Server.Servers).Assembly];
    static readonly HashSet<object> known = new(ReferenceEqualityComparer.Instance);
    static readonly List<Action> restore = [];
    static readonly string root = Assets.root;
    static readonly Func<int, string> text = Layouts.text;

    static FreshGame()
    {
        Host.dataFolder = Path.Combine(Path.GetTempPath(), "pennant-no-home");
        var types = game.SelectMany(a => a.GetTypes())
            .Where(t => !t.IsEnum)
            .SelectMany(Bases)
            .Where(t => !t.ContainsGenericParameters)
            .Distinct()
            .ToArray();
        // Some set others when they are first used.
        foreach (var type in types)
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        // Of the engine only what the game sets: its caches may stay.
        Type[] settings =
            [typeof(Host), typeof(Log), typeof(Quality), typeof(Scenes), typeof(BundleCache), typeof(Prefs), typeof(EventSystem)],
            driver = [typeof(OtherSide), typeof(ServerSide)];
        foreach (var type in types.Concat(settings).Concat(driver))
            RememberFields(type, null);
    }

    /// <summary>A type and those of the game that it is made from.</summary>
    static IEnumerable<Type> Bases(Type? type)
    {
        for (; type != null && game.Contains(type.Assembly); type = type.BaseType)
            yield return type;
    }

    public static void Restore()
    {
        World.Clear();
        Clock.Reset();
        foreach (var action in restore)
            action();
        (Layouts.text, Host.textLanguage) = (text, DeviceLanguage.English);
        if (Assets.root != root)
            Assets.root = root;
    }

    static void RememberFields(Type type, object? owner)
    {
        foreach (var field in type.GetFields(own | (owner == null ? BindingFlags.Static : BindingFlags.Instance)))
        {
            // The compiler's own fields only save work.
            if (field.IsLiteral || field.Name.StartsWith("<>"))
                continue;
            object? value = field.GetValue(owner);
            if (!field.IsInitOnly)
                restore.Add(() => field.SetValue(owner, value));
            if (value != null && !value.GetType().IsValueType && known.Add(value))
                RememberInside(value);
        }
    }

    static void RememberInside(object value)
    {
        if (value is Array array)
        {
            var copy = (Array)array.Clone();
            restore.Add(() => Array.Copy(copy, array, copy.Length));
        }
        else if (value is IEnumerable list and not string && value.GetType().GetMethod("Clear", []) is { } clear)
        {
            if (!list.Cast<object>().Any())
                restore.Add(clear.CreateDelegate<Action>(value));
        }
        else
            foreach (var type in Bases(value.GetType()))
                RememberFields(type, value);
    }
}
