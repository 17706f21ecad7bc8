using System.Reflection;

namespace Server;

/// <summary>All subclasses of <see cref="Handlers"/>. They are found by reflection, so a new feature registers nowhere.</summary>
static class Features
{
    public static readonly List<Type> all = [.. FindIn(typeof(Handlers).Assembly)];

    static readonly Dictionary<string, Type[]> byHook = [];

    static IEnumerable<Type> FindIn(Assembly assembly) =>
        assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Handlers)) && !t.IsAbstract).OrderBy(t => t.FullName, StringComparer.Ordinal);

    public static Type[] Overriding(string hook)
    {
        if (!byHook.TryGetValue(hook, out var types))
            byHook[hook] = types = [.. all.Where(type => Overrides(type, hook))];
        return types;
    }

    /// <summary>Adds the hooks of a class from another assembly, until the result is disposed. Tests use it.</summary>
    public static IDisposable Include<T>()
        where T : Handlers
    {
        all.Add(typeof(T));
        byHook.Clear();
        return new Included(typeof(T));
    }

    public static bool Overrides(Type feature, string hook) =>
        feature
            .GetMethods(BindingFlags.Instance | BindingFlags.NonPublic)
            .Any(m => m.Name == hook && m.DeclaringType != typeof(Handlers) && m.GetBaseDefinition().DeclaringType == typeof(Handlers));

    sealed class Included(Type type) : IDisposable
    {
        public void Dispose()
        {
            all.Remove(type);
            byHook.Clear();
        }
    }
}
