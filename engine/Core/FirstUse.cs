using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Code is compiled when it is first called, and a new part of the game can hold up a frame by that. This compiles it before, on another
/// thread. A published game is compiled already; there it takes next to no time.
/// </summary>
public static class FirstUse
{
    const BindingFlags own =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Compiles the methods of some classes. Generic code is left out: what it is called with isn't known here.</summary>
    public static Task Prepare(IEnumerable<Type> classes) =>
        Task.Run(() =>
        {
            foreach (var type in classes)
                if (!type.ContainsGenericParameters && !type.IsSubclassOf(typeof(Delegate)))
                    foreach (var method in type.GetMembers(own).OfType<MethodBase>())
                        if (method is { IsAbstract: false, ContainsGenericParameters: false })
                            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        });
}
