using System.IO.Pipes;

namespace Server;

/// <summary>A client's link to the server process of its home: starts it if none runs, and restarts it if it dies.</summary>
public sealed class ServerLink : IDisposable
{
    const int startTimeoutMs = 60_000;

    readonly string home;
    readonly Action start;
    readonly CancellationTokenSource stop = new();
    NamedPipeClientStream? pipe;

    /// <summary>Blocks until the servers are up and their ports are known. After a timeout it keeps trying in the background.</summary>
    /// <param name="start">Starts a process that calls <see cref="ServerProcess.Run"/>.</param>
    public ServerLink(string home, Action start)
    {
        (this.home, this.start) = (home, start);
        pipe = Connect();
        _ = Watch();
    }

    NamedPipeClientStream? Connect()
    {
        long now = Environment.TickCount64,
            end = now + startTimeoutMs,
            nextStart = now;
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
                return made;
            }
            catch (Exception e) when (e is TimeoutException or IOException or UnauthorizedAccessException)
            {
                made.Dispose();
            }
            if (now < nextStart || stop.IsCancellationRequested)
                continue;
            start();
            // A process that loses the race for the home's lock exits at once; retry only if no server comes up.
            nextStart = now + startTimeoutMs / 4;
        }
        return null;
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
