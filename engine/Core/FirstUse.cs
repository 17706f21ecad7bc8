using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Compiles code on another thread before it is first called. Otherwise the first call compiles it, which can hold up a frame when a whole
/// part of the game is new. A published game is compiled already; there this takes next to no time.
/// </summary>
public sealed class FirstUse
{
    /// <summary>What loops and dictionaries call through an interface, so that no code names it.</summary>
    static readonly HashSet<string> hidden =
    [
        "GetEnumerator",
        "System.Collections.Generic.IEnumerable<T>.GetEnumerator",
        "System.Collections.Generic.IEnumerable<TSource>.GetEnumerator",
        "MoveNext",
        "get_Current",
        "Dispose",
        "ToArray",
        "ToList",
        "Equals",
        "GetHashCode",
    ];

    readonly HashSet<Assembly> own = [];
    readonly Queue<MethodBase> waiting = [];
    readonly HashSet<(Module, int, string)> found = [];

    /// <summary>Compiles the methods of some classes, and the generic code that they use, such as a list of their own structures.</summary>
    public static Task Prepare(IEnumerable<Type> classes) => Task.Run(() => new FirstUse().Compile(classes));

    void Compile(IEnumerable<Type> classes)
    {
        foreach (var type in classes)
        {
            own.Add(type.Assembly);
            foreach (var method in CompiledCode.Methods(type))
                Add(method);
        }
        while (waiting.TryDequeue(out var method))
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. Arguments(method).Select(static type => type.TypeHandle)]);
            foreach (var called in CompiledCode.Calls(method))
                Follow(called);
        }
    }

    void Add(MethodBase method)
    {
        var type = method.DeclaringType!;
        bool isOpen = method.ContainsGenericParameters || type.ContainsGenericParameters;
        if (!method.IsAbstract && !isOpen && !type.IsSubclassOf(typeof(Delegate)))
            waiting.Enqueue(method);
    }

    /// <summary>Generic code is compiled for what it is called with. The system's own comes compiled for classes.</summary>
    void Follow(MethodBase called)
    {
        var arguments = Arguments(called);
        bool isNeeded = arguments.Exists(static type => type.IsValueType) || arguments.Count > 0 && own.Contains(called.Module.Assembly);
        if (!isNeeded || !IsNew(called))
            return;
        Add(called);
        // Before the first use of a class its static fields are set.
        if (called.IsConstructor || called.IsStatic)
            foreach (var method in CompiledCode.Methods(called.DeclaringType!))
                if ((method.IsVirtual && hidden.Contains(method.Name) || method.Name == ".cctor") && IsNew(method))
                    Add(method);
    }

    bool IsNew(MethodBase method) => found.Add((method.Module, method.MetadataToken, Shared(Arguments(method))));

    static List<Type> Arguments(MethodBase method) =>
        [.. method.DeclaringType?.GetGenericArguments() ?? [], .. method.IsGenericMethod ? method.GetGenericArguments() : []];

    /// <summary>All classes share the code of a generic method; each structure has its own.</summary>
    static string Shared(IEnumerable<Type> arguments) =>
        string.Join(
            ',',
            arguments.Select(static type =>
                !type.IsValueType ? ""
                : type.IsGenericType ? $"{type.Name}[{Shared(type.GetGenericArguments())}]"
                : type.FullName
            )
        );
}
