using System.ComponentModel;
using System.Diagnostics;
using System.IO.Pipes;

namespace Server;

/// <summary>A client's link to the server process of its home: starts it if none runs, and restarts it if it dies.</summary>
public sealed class ServerLink : IDisposable
{
    const int startTimeoutMs = 60_000;

    readonly string home;
    readonly Func<Process> start;
    readonly CancellationTokenSource stop = new();
    NamedPipeClientStream? pipe;

    /// <summary>Blocks until the servers are up and their ports are known. After a timeout it keeps trying in the background.</summary>
    /// <param name="start">Starts a process that calls <see cref="ServerProcess.Run"/>.</param>
    public ServerLink(string home, Func<Process> start)
    {
        (this.home, this.start) = (home, start);
        // What an earlier run may have left.
        StartProblem.Take(home);
        pipe = Connect();
        _ = Watch();
    }

    NamedPipeClientStream? Connect()
    {
        long now = Environment.TickCount64,
            end = now + startTimeoutMs,
            nextStart = now;
        Process? started = null;
        bool hasFailed = false;
        for (; now < end && !stop.IsCancellationRequested; now = Environment.TickCount64)
        {
            var made = new NamedPipeClientStream(
                ".",
                ServerProcess.PipeOf(home),
                PipeDirection.InOut,
                PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly
            );
            try
            {
                made.Connect(100);
                ServerPorts.current = ServerPorts.Read(home) ?? ServerPorts.current;
                StartProblem.current = null;
                return made;
            }
            catch (Exception e) when (e is TimeoutException or IOException or UnauthorizedAccessException)
            {
                made.Dispose();
            }
            if (started is { HasExited: true, ExitCode: not 0 } failed)
            {
                Tell(StartProblem.Take(home) ?? new(StartProblem.serversCantStart, $"exit code {failed.ExitCode}"));
                (started, hasFailed) = (null, true);
            }
            // The login tells the player of a problem, and takes it away for another try.
            bool isWanted = hasFailed && StartProblem.current == null;
            if (now < nextStart && !isWanted || stop.IsCancellationRequested)
                continue;
            try
            {
                (started, hasFailed) = (start(), false);
            }
            // The system has no memory left, or a virus scanner stands in the way.
            catch (Win32Exception e)
            {
                Tell(new(StartProblem.serversCantStart, e.Message));
                hasFailed = true;
            }
            // A process that loses the race for the home's lock exits at once; retry only if no server comes up.
            nextStart = now + startTimeoutMs / 4;
        }
        return null;
    }

    static void Tell(StartProblem problem)
    {
        Log.Error($"the servers can't start : {problem.detail}");
        ServerPorts.current = new(0, 0, 0, 0);
        StartProblem.current = problem;
    }

    async Task Watch()
    {
        while (!stop.IsCancellationRequested)
        {
            if (pipe == null)
                Log.Error("the servers do not start");
            else
            {
                try
                {
                    while (await pipe.ReadAsync(new byte[1], stop.Token) > 0) { }
                }
                catch (Exception e) when (e is OperationCanceledException or IOException or ObjectDisposedException)
                { /* treated like the end of the stream */
                }
                pipe.Dispose();
            }
            if (!stop.IsCancellationRequested)
                pipe = await Task.Run(Connect);
        }
        pipe?.Dispose();
    }

    public void Dispose()
    {
        stop.Cancel();
        pipe?.Dispose();
    }
}
