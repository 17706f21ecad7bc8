using System.Diagnostics;
using Net;
using static Net.GProtocol;

namespace Bench;

/// <summary>What the servers bear, in a process of their own.</summary>
static class ServerBench
{
    [Command("damage", "the servers under damaged packets")]
    [Command("--server", "the server process that other commands start")]
    public static int Run(string[] args)
    {
        if (args[0] == "--server")
        {
            Server.ServerProcess.Run(args[1]);
            return 0;
        }
        string home = Directory.CreateTempSubdirectory("pennant-bench").FullName;
        Process? servers = null;
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true, RedirectStandardError = true };
        // Started by the dotnet command or by its own name.
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
            start.ArgumentList.Add(typeof(ServerBench).Assembly.Location);
        start.ArgumentList.Add("--server");
        start.ArgumentList.Add(home);
        using (
            new Server.ServerLink(
                home,
                () =>
                {
                    servers = Process.Start(start)!;
                    servers.OutputDataReceived += static (_, _) => { };
                    servers.BeginOutputReadLine();
                    // Refusals are expected, faults of ours are not.
                    servers.ErrorDataReceived += static (_, line) =>
                    {
                        if (line.Data?.Contains("Exception") == true)
                            Console.WriteLine(line.Data);
                    };
                    servers.BeginErrorReadLine();
                    return servers;
                }
            )
        )
        {
            int port = ServerPorts.current.game;
            Console.WriteLine($"servers use {Megabytes(servers!)} MB");
            if (args[0] == "load")
                Load(port, Number(args, 1, 200), Number(args, 2, 10), Number(args, 3, 60));
            else
                Damage(port, Number(args, 1, 100_000));
            Console.WriteLine($"servers use {Megabytes(servers!)} MB, {servers!.TotalProcessorTime.TotalSeconds:0.0} s of processor time");
        }
        servers!.WaitForExit();
        Directory.Delete(home, true);
        return 0;
    }

    static int Number(string[] args, int at, int otherwise) => args.Length > at ? int.Parse(args[at]) : otherwise;

    static long Megabytes(Process process)
    {
        process.Refresh();
        return process.WorkingSet64 >> 20;
    }

    static void Load(int port, int clients, int perSecond, int seconds)
    {
        var load = new Load(port, clients, perSecond);
        load.Run(seconds);
        Console.WriteLine(
            $"{clients} clients, {perSecond} requests a second each, {seconds} s: {load.asked} asked, {load.answered} answered, {load.refused} refused"
        );
        Console.WriteLine(
            $"milliseconds: half {load.Percentile(50):0.0}, 99 of 100 {load.Percentile(99):0.0}, slowest {load.Percentile(100):0.0}"
        );
    }

    static void Damage(int port, int count)
    {
        var time = Stopwatch.StartNew();
        long before = GC.GetTotalMemory(true);
        var (taken, ended) = ReaderBench.Run(count, 1);
        Console.WriteLine(
            $"client: {count} damaged packets in {time.Elapsed.TotalSeconds:0.0} s, {taken} passed, {ended} ended the connection, {(GC.GetTotalMemory(true) - before) >> 10} KB more memory"
        );
        time.Restart();
        int connections = Assault(port, new BadPackets(1), count, null);
        Console.WriteLine($"{count} damaged packets on {connections} connections in {time.Elapsed.TotalSeconds:0} s");
        using var after = new BareClient(SERVER_TYPE.GSERVER, port);
        bool answers =
            after.Greet() && after.Ask(new R_ACCOUNT_LOGIN { playerID = "after", deviceTime = DateTime.UnixEpoch }).result == newAccount;
        Console.WriteLine(answers ? "the servers answer as before" : "THE SERVERS DO NOT ANSWER");
    }

    /// <summary>Throws bad packets at a server, each time as a signed-in player, and counts the connections that it took.</summary>
    public static int Assault(int port, BadPackets bad, int count, Action? meanwhile)
    {
        var messages = Catalogue
            .all.Where(static e =>
                e.tag.serverType == SERVER_TYPE.GSERVER && e.body.Name[0] is 'R' or 'N' && e.body != typeof(R_ACCOUNT_CREATE)
            )
            .ToArray();
        BareClient? client = null;
        int connections = 0;
        for (int i = 0; i < count; i++)
        {
            if (client is not { isClosed: false })
            {
                client?.Dispose();
                client = new BareClient(SERVER_TYPE.GSERVER, port, meanwhile);
                connections++;
                client.Greet();
                if (client.Ask(new R_ACCOUNT_LOGIN { playerID = "vandal", deviceTime = DateTime.UnixEpoch }).result == newAccount)
                    client.Ask(new R_ACCOUNT_CREATE { teamTID = 1 });
            }
            var kind = default(BadPackets.Kind);
            client.SendRaw(bad.Next((type, body) => client.Frame(type, PACKET_ENCRYPT_TYPE.pET_NONE, body), messages, out kind));
            client.Pump();
            while (client.TryNext(out _)) { }
            // Half a packet waits for its rest: nothing more would be read.
            if (kind is BadPackets.Kind.Cut or BadPackets.Kind.Noise or BadPackets.Kind.Changed)
            {
                client.Dispose();
                client = null;
            }
        }
        client?.Dispose();
        return connections;
    }
}
