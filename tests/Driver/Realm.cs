using System.Reflection;
using System.Runtime.Loader;

namespace Tests.Driver;

/// <summary>
/// A copy of the whole program with statics of its own, so that several clients and their server can meet in one test.
/// Code goes in as a lambda. Only types of the base library cross the border: what else it captures is null inside.
/// </summary>
sealed class Realm : AssemblyLoadContext, IDisposable
{
    static readonly string folder = Path.GetDirectoryName(typeof(Realm).Assembly.Location)!;
    readonly Assembly tests;

    public Realm(string name) : base(name, true) => tests = LoadFromAssemblyPath(typeof(Realm).Assembly.Location);

    protected override Assembly? Load(AssemblyName name) =>
        IsOurs(name) ? LoadFromAssemblyPath(Path.Combine(folder, name.Name + ".dll")) : null;

    static bool IsOurs(AssemblyName name) => name.Name!.StartsWith("Pennant");

    public void Run(Action code) => Call(code);
    public T Run<T>(Func<T> code) => (T)Call(code)!;

    /// <summary>Calls a lambda that takes something the realm has made itself.</summary>
    public object? Call(Delegate code, params object?[] arguments)
    {
        // The same file, so the same method has the same token.
        var method = (MethodInfo)tests.ManifestModule.ResolveMethod(code.Method.MetadataToken)!;
        return method.Invoke(method.IsStatic ? null : Translate(code.Target!), BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    /// <summary>The closure, as the realm knows it.</summary>
    object Translate(object closure)
    {
        var type = tests.GetType(closure.GetType().FullName!, true)!;
        object made = Activator.CreateInstance(type, true)!;
        foreach (var field in closure.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            // Lambdas of one block share one closure, so it may hold things that this one has no use for.
            object? value = field.GetValue(closure);
            if (value != null && !IsOurs(value.GetType().Assembly.GetName())) type.GetField(field.Name)!.SetValue(made, value);
        }
        return made;
    }

    public void Dispose() => Unload();
}
