using System.IO.Hashing;
using System.Reflection;
using System.Runtime.Loader;
using System.Text;
using Engine;

namespace Bench;

/// <summary>
/// The game once more in the same process, with singletons, clock and scene of its own. What is done there is written as a lambda
/// here; texts, numbers and callbacks may go in and out, the game's own classes may not: over there they are others.
/// </summary>
public class SeparateGame : IDisposable
{
    protected sealed class Context() : AssemblyLoadContext("another game")
    {
        protected override Assembly? Load(AssemblyName name) =>
            name.Name!.StartsWith("Pennant") ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")) : null;
    }

    protected readonly AssemblyLoadContext context;
    readonly Dictionary<Module, Module> modules = [];

    /// <summary>Sets the copy's date and seeds its chance by its name: each run is the same, but no two copies draw alike.</summary>
    /// <param name="used">The context of an earlier copy that has been made as good as new.</param>
    public SeparateGame(string name, DateTime utcNow, AssemblyLoadContext? used = null)
    {
        context = used ?? new Context();
        Do(() =>
        {
            int seed = (int)Crc32.HashToUInt32(Encoding.UTF8.GetBytes(name));
            Clock.Reset(utcNow);
            Chance.Play.Seed(seed);
            Chance.Show.Seed(seed + 1);
        });
    }

    public void Do(Action action) => Run(action);

    public T Get<T>(Func<T> get) => (T)Run(get)!;

    object? Run(Delegate here)
    {
        if (!modules.TryGetValue(here.Method.Module, out var module))
            modules[here.Method.Module] = module = context.LoadFromAssemblyName(here.Method.Module.Assembly.GetName()).ManifestModule;
        var there = module.ResolveMethod(here.Method.MetadataToken)!;
        var left = new List<string>();
        object? target = here.Target == null || there.IsStatic ? null : Move(here.Target, there.DeclaringType!, left);
        try
        {
            return there.Invoke(target, BindingFlags.DoNotWrapExceptions, null, [], null);
        }
        catch (NullReferenceException e) when (left.Count > 0)
        {
            throw new InvalidOperationException(
                $"only texts, numbers and callbacks can be taken to another game; these stayed here: {string.Join(", ", left)}",
                e
            );
        }
    }

    /// <summary>What the lambda took with it from its surroundings; the compiler packs in what its neighbours use too.</summary>
    static object Move(object target, Type there, List<string> left)
    {
        var moved = Activator.CreateInstance(there, true)!;
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var field in target.GetType().GetFields(own))
        {
            if (field.GetValue(target) is not { } value)
                continue;
            var place = there.GetField(field.Name, own)!;
            if (IsLambdaClass(value.GetType()))
                place.SetValue(moved, Move(value, place.FieldType, left));
            else if (place.FieldType.IsInstanceOfType(value))
                place.SetValue(moved, value);
            else
                left.Add(field.Name);
        }
        return moved;
    }

    static bool IsLambdaClass(Type type) => type.Name.Contains("DisplayClass");

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
