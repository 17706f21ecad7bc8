using System.Runtime.CompilerServices;
using System.Runtime.Loader;
using Bench;

namespace Tests.Driver;

/// <summary>A new copy of the game is slow to start, so a finished one is reset and reused by the next test.</summary>
public sealed class GameCopy(string name, DateTime utcNow) : SeparateGame(name, utcNow, idle.TryPop(out var used) ? used : NewContext())
{
    static readonly Stack<AssemblyLoadContext> idle = [];

    /// <summary><see cref="FreshGame"/> must see the copy before anything has run in it.</summary>
    static Context NewContext()
    {
        var context = new Context();
        var there = context.LoadFromAssemblyName(typeof(FreshGame).Assembly.GetName()).GetType(typeof(FreshGame).FullName!)!;
        RuntimeHelpers.RunClassConstructor(there.TypeHandle);
        return context;
    }

    public override void Dispose()
    {
        Do(FreshGame.Restore);
        idle.Push(context);
        base.Dispose();
    }
}
