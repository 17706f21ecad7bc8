using System.IO.Pipes;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Server;

/// <summary>The server process. It runs as long as a client holds its pipe open.</summary>
public static class ServerProcess
{
    /// <summary>How long to wait for the first client.</summary>
    const int firstClientTimeoutMs = 30_000;

    /// <summary>Runs the servers of a home until their last client is gone. Returns at once if they are running already.</summary>
    public static void Run(string home)
    {
        Directory.CreateDirectory(home);
        if (TakeLock(home) is not { } taken)
            return;
        using (taken)
        {
            NetworkSettings.Load(home);
            LoadTables();
            if (TableManager.Inst.damaged is { } damaged)
                throw new StartProblemException(StartProblem.damagedGame, damaged);
            var ports = ServerPorts.Read(home) ?? new(0, 0, 0, 0);
            using var content = new Content.ContentServer(Assets.root, ports.content);
            (ports with { content = content.port }).Write(home);
            using var servers = Servers.Start(home);
            using var clients = new Clients(home);
            // By the wall clock: a stopwatch stands still while the machine sleeps, and the new day would come late.
            for (var last = DateTime.UtcNow; !clients.isOver; )
            {
                servers.Step(20);
                var now = DateTime.UtcNow;
                World.Step(Math.Max(0, (float)(now - last).TotalSeconds));
                last = now;
            }
        }
    }

    static FileStream? TakeLock(string home)
    {
        try
        {
            return new FileStream(Path.Combine(home, "server.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException)
        {
            return null;
        }
    }

    /// <summary>The same tables as the client's, from the built-in files.</summary>
    public static void LoadTables()
    {
        TableManager.Inst.Destroy();
        AppTables.OnRegisters();
        TableManager.Inst.Initialize(false);
    }

    /// <summary>The same for all clients of a home, however they write it. Programs of other users are not let in.</summary>
    internal static string PipeOf(string home)
    {
        string folder = RealPath(Path.TrimEndingDirectorySeparator(Path.GetFullPath(home)));
        // To the other systems large and small letters are the same.
        if (!OperatingSystem.IsLinux())
            folder = folder.ToUpperInvariant();
        string name = "pennant-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(folder)))[..16];
        // A bare name would lie in the folder for temporary files, which each client may have elsewhere, or too deep for a pipe.
        return OperatingSystem.IsWindows() ? name : "/tmp/" + name;
    }

    /// <summary>The path without links.</summary>
    static string RealPath(string path)
    {
        if (Path.GetDirectoryName(path) is not { } parent)
            return path;
        string folder = Path.Combine(RealPath(parent), Path.GetFileName(path));
        return Directory.Exists(folder) && Directory.ResolveLinkTarget(folder, false) is { } target ? RealPath(target.FullName) : folder;
    }

    /// <summary>Counts the pipes that clients hold.</summary>
    sealed class Clients : IDisposable
    {
        const int shutdownDelayMs = 500;

        readonly CancellationTokenSource stop = new();
        readonly string pipe;
        long emptySince = Environment.TickCount64;
        int count;
        bool hadClient;

        public Clients(string home)
        {
            pipe = PipeOf(home);
            _ = Accept();
        }

        /// <summary>A client may be on its way in while the last one leaves.</summary>
        public bool isOver =>
            Volatile.Read(ref count) == 0
            && Environment.TickCount64 - Volatile.Read(ref emptySince) > (hadClient ? shutdownDelayMs : firstClientTimeoutMs);

        async Task Accept()
        {
            while (!stop.IsCancellationRequested)
            {
                if (Open() is not { } stream)
                {
                    await Task.Delay(1000);
                    continue;
                }
                try
                {
                    await stream.WaitForConnectionAsync(stop.Token);
                }
                // The last when another user knocks.
                catch (Exception e) when (e is OperationCanceledException or IOException or UnauthorizedAccessException)
                {
                    await stream.DisposeAsync();
                    continue;
                }
                Interlocked.Increment(ref count);
                hadClient = true;
                _ = Hold(stream);
            }
        }

        NamedPipeServerStream? Open()
        {
            try
            {
                return new(
                    pipe,
                    PipeDirection.InOut,
                    NamedPipeServerStream.MaxAllowedServerInstances,
                    PipeTransmissionMode.Byte,
                    PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly
                );
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or SocketException)
            {
                Log.Warning($"can't open the pipe : {e.Message}");
                return null;
            }
        }

        async Task Hold(NamedPipeServerStream stream)
        {
            await using (stream)
            {
                try
                {
                    while (await stream.ReadAsync(new byte[1], stop.Token) > 0) { }
                }
                catch (Exception e) when (e is OperationCanceledException or IOException)
                { /* treated like the end of the stream */
                }
            }
            Volatile.Write(ref emptySince, Environment.TickCount64);
            Interlocked.Decrement(ref count);
        }

        public void Dispose() => stop.Cancel();
    }
}
