using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using Bench;
using Engine;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.ServerSide;

/// <summary>The servers in their own process, which may die at any time.</summary>
public class ServerProcessTests : EngineTest
{
    /// <summary>Links start processes on threads of their own.</summary>
    readonly ConcurrentQueue<Process> started = new();

    /// <summary>Servers come back to their old ports where nobody has taken them: these lie outside the range of automatic ports.</summary>
    public ServerProcessTests()
    {
        int port = 20_000 + Environment.ProcessId % 3000 * 4;
        new ServerPorts(port, port + 1, port + 2, port + 3).Write(home);
    }

    /// <summary>Temporary files lie elsewhere than the client's, and so deep that a pipe there would have too long a name.</summary>
    Process Start()
    {
        string temporary = Directory.CreateDirectory(Path.Combine(home, new string('t', 80))).FullName;
        var process = Process.Start(
            new ProcessStartInfo(Environment.ProcessPath!, [typeof(Desktop.Options).Assembly.Location, "--server", home])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                // A killed process would leave its diagnostic pipes behind.
                Environment = { ["DOTNET_EnableDiagnostics"] = "0", ["TMPDIR"] = temporary },
            }
        )!;
        started.Enqueue(process);
        return process;
    }

    [Fact]
    public void The_servers_live_as_long_as_a_client_holds_them()
    {
        using (var first = new ServerLink(home, Start))
        {
            var ports = ServerPorts.current;
            Assert.True(ports.game > 0);
            InterruptAll();
            using var second = new ServerLink(home, Start);
            Assert.Equal(ports, ServerPorts.current);
            first.Dispose();
            Assert.Contains(started, p => !p.WaitForExit(700));

            // Killed, they are back at the same address.
            KillAll();
            using var third = new ServerLink(home, Start);
            Assert.Equal(ports, ServerPorts.Read(home));
        }
        Assert.All(started, p => Assert.True(p.WaitForExit(timeoutSeconds * 1000)));
    }

    /// <summary>Somebody may start the second game with another way to write its home.</summary>
    [Fact]
    public void All_ways_to_write_a_home_lead_to_the_same_servers()
    {
        string real = Directory.CreateDirectory(Path.Combine(home, "real", "game")).FullName,
            pipe = ServerProcess.PipeOf(real);
        Assert.Equal(pipe, ServerProcess.PipeOf(real + Path.DirectorySeparatorChar));
        Assert.NotEqual(pipe, ServerProcess.PipeOf(home));
        // There only administrators may make links.
        if (OperatingSystem.IsWindows())
            return;
        Directory.CreateSymbolicLink(Path.Combine(home, "link"), "real");
        Directory.CreateSymbolicLink(Path.Combine(home, "game"), Path.Combine(home, "link", "game"));
        Assert.Equal(pipe, ServerProcess.PipeOf(Path.Combine(home, "link", "game")));
        Assert.Equal(pipe, ServerProcess.PipeOf(Path.Combine(home, "game")));
    }

    /// <summary>Killed at once the request may be lost, killed once it has answered it is not. Either way the account is whole and goes on.</summary>
    [Fact]
    public void A_server_that_dies_between_request_and_answer_loses_nothing_else()
    {
        using var link = new ServerLink(home, Start);
        int port = ServerPorts.current.game;
        int account,
            loginToken,
            token;
        using (var client = new BareClient(SERVER_TYPE.GSERVER, port))
        {
            client.Greet();
            client.Ask(ServerTest.Login("5"));
            Assert.Equal(0, client.Ask(new R_ACCOUNT_CREATE { teamTID = 1, nationTID = 1 }).result);
            var login = client.Ask(ServerTest.Login("5"));
            (account, loginToken, token) = (login.accountID, login.loginToken, client.token);
            // The free one.
            client.Ask(new R_USER_NATION_UPDATE { nationID = 2 });
        }
        foreach (bool isAnswered in new[] { false, true })
        {
            using (new ServerLink(home, Start))
            using (var client = Resume())
            {
                client.Send(new R_USER_NATION_UPDATE { nationID = 1 });
                if (isAnswered)
                    client.Get<A_USER_NATION_UPDATE>();
                KillAll();
            }
            using (new ServerLink(home, Start))
            using (var client = Resume())
            {
                client.Ask(ServerTest.Login("5"));
                var user = client.Get<E_LOAD_USERDATA>();
                Assert.Contains((user.nationTID, user.nationChangeCount), new[] { (2, 1), (1, 2) });
                if (isAnswered)
                    Assert.Equal(1, user.nationTID);
                Assert.Equal(26, client.Get<E_LOAD_PLAYERDATA>().cards.Count);
                var login = client.Ask(ServerTest.Login("5"));
                (loginToken, token) = (login.loginToken, client.token);
            }
        }

        BareClient Resume()
        {
            var client = new BareClient(SERVER_TYPE.GSERVER, port);
            Assert.True(client.Greet());
            var answer = client.Resume(token, account, loginToken);
            Assert.Equal(0, answer.ReadByte());
            answer.ReadInt32();
            Assert.Equal(account, answer.ReadInt32());
            (loginToken, token) = (answer.ReadInt32(), client.token);
            return client;
        }
    }

    /// <summary>Puts something into the home that keeps the servers from starting, and returns its path.</summary>
    string Damage(string what)
    {
        string database = Path.Combine(home, "server.db"),
            settings = Path.Combine(home, "network.json");
        switch (what)
        {
            case "no database":
                Directory.CreateDirectory(database);
                return database;
            case "newer":
                using (var newer = Db.Open(database))
                    newer.Run($"INSERT INTO step VALUES ('Umpires', 99)");
                return database;
            default:
                File.WriteAllText(settings, "{ \"port\": 7777");
                return settings;
        }
    }

    [Theory]
    [InlineData("no database", StartProblem.serversCantStart, "unable to open database")]
    [InlineData("newer", StartProblem.newerSave, "was saved by a newer version")]
    [InlineData("settings", StartProblem.serversCantStart, "network.json, line 1")]
    public async Task A_start_that_fails_says_why_and_is_tried_again_when_the_login_asks(string what, int text, string why)
    {
        string damaged = Damage(what);
        var link = Task.Run(() => new ServerLink(home, Start));
        Until(static () => StartProblem.current != null);
        Assert.Equal(text, StartProblem.current!.text);
        Assert.Contains(why, StartProblem.current.detail);
        Assert.Contains(why, File.ReadAllText(Path.Combine(home, "servers.log")));
        Assert.Contains(why, Assert.Single(TakeErrors()));

        if (Directory.Exists(damaged))
            Directory.Delete(damaged);
        File.Delete(damaged);
        StartProblem.current = null;
        using (await link)
            Assert.True(ServerPorts.current.content > 0);
        Assert.Null(StartProblem.current);
    }

    [Fact]
    public async Task A_process_that_the_system_refuses_is_told_and_tried_again_when_the_login_asks()
    {
        bool isRefused = true;
        var link = Task.Run(() => new ServerLink(home, () => isRefused ? throw new Win32Exception("Not enough memory") : Start()));
        Until(static () => StartProblem.current != null);
        Assert.Equal(new(StartProblem.serversCantStart, "Not enough memory"), StartProblem.current);
        Assert.Contains("Not enough memory", Assert.Single(TakeErrors()));

        isRefused = false;
        StartProblem.current = null;
        using (await link)
            Assert.True(ServerPorts.current.content > 0);
    }

    /// <summary>As Ctrl+C does with all that was started in its terminal.</summary>
    void InterruptAll()
    {
        if (OperatingSystem.IsWindows())
            return;
        foreach (var process in started)
            Process.Start("kill", ["-INT", $"{process.Id}"]).WaitForExit();
    }

    /// <summary>Of two that were started at once, one has ended by itself.</summary>
    void KillAll()
    {
        foreach (var process in started)
        {
            if (!process.HasExited)
                process.Kill();
            process.WaitForExit();
        }
    }

    public override void Dispose()
    {
        KillAll();
        base.Dispose();
    }
}
