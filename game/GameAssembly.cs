using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

/// <summary>Lets layouts name the game's components and texts as soon as anything of the game is used.</summary>
static class GameAssembly
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Programs and tests alike would have to remember it.")]
    internal static void Register()
    {
        Layouts.Register(typeof(GameAssembly).Assembly);
        Layouts.text = Manage.Utility.GetString;
        Bodies.BodyAssets.Register();
    }
}
