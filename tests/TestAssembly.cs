using System.Globalization;
using System.Runtime.CompilerServices;

// The game keeps its state in singletons, so tests run side by side only in separate projects.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Tests;

/// <summary>Part of every test project.</summary>
static class TestAssembly
{
    /// <summary><see cref="FreshGame"/> must see the game before the fields of the first test are made.</summary>
    [ModuleInitializer]
    internal static void Start()
    {
        // As in the program, numbers look the same in every language of the machine.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        RuntimeHelpers.RunClassConstructor(typeof(FreshGame).TypeHandle);
    }
}
