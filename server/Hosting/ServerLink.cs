using System.IO.Pipes;

namespace Server;

/// <summary>A client's hold on the servers of its home: starts them when there are none, and again when they die.</summary>
public sealed class ServerLink : IDisposable
{
    const int startTime = 60_000;

    readonly string home;
    readonly Action start;
    readonly CancellationTokenSource stop = new();
    NamedPipeClientStream? pipe;

    /// <summary>Waits until the servers are there and their ports are known. When that takes too long it goes on trying beside its caller.</summary>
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
            end = now + startTime,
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
            // One that lost the race for the home ends at once: try again only when nobody comes up.
            nextStart = now + startTime / 4;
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
                { /* the same as its end */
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
