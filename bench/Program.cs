using System.Numerics;
using Engine;

namespace Bench;

static class Program
{
    static int Main(string[] args)
    {
        if (args is ["--server" or "load" or "damage", ..]) return ServerBench.Run(args);
        var window = GameWindow.Open("Pennant", int.Parse(args[0]), int.Parse(args[1]), out string? problem);
        if (window == null) { Console.Error.WriteLine(problem); return 2; }
        Sample.Build(args[3]);
        for (int i = 0; i < 3; i++) window.Frame(0.02f);
        window.Draw(args[2]);
        window.Dispose();
        return 0;
    }
}
