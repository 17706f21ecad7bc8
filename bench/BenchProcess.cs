using System.Diagnostics;

namespace Bench;

/// <summary>This program once more, for a part of a long run. What a part has loaded goes with its process.</summary>
static class BenchProcess
{
    /// <param name="onLine">Hears each line that it writes.</param>
    public static Process Start(IEnumerable<string> args, Action<string> onLine)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
            start.ArgumentList.Add(typeof(BenchProcess).Assembly.Location);
        foreach (string arg in args)
            start.ArgumentList.Add(arg);
        var process = Process.Start(start)!;
        process.OutputDataReceived += (_, line) =>
        {
            if (line.Data != null)
                onLine(line.Data);
        };
        process.BeginOutputReadLine();
        return process;
    }
}
