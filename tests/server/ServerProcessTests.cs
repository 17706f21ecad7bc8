/*
 * Starts the servers as real processes and checks that they live while a ServerLink is held, come
 * back after being killed, and end once the last link is gone. Each link gets Start as the way to
 * launch them, so the list of started processes shows how often that was needed.
 */
using System.Diagnostics;
using Engine;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.ServerSide;

/// <summary>The servers in their own process, which may die at any time.</summary>
public class ServerProcessTests : EngineTest
{
    readonly List<Process> started = [];

    /// <summary>
    /// Runs the executable of this test process again, with the desktop assembly and the home
    /// folder as arguments.
    /// </summary>
    void Start() => started.Add(Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(Desktop.Options).Assembly.Location, "--server", home])
    {
        RedirectStandardOutput = true, RedirectStandardError = true,
    })!);

    [Fact]
    public void The_servers_live_as_long_as_a_client_holds_them()
    {
        using (var first = new ServerLink(home, Start))
        {
            var ports = ServerPorts.current;
            Assert.True(ports.game > 0);
            using var second = new ServerLink(home, Start);
            // The second link found the servers running and did not launch them again.
            Assert.Single(started);
            first.Dispose();
            // The second link still holds them, so the process must not end within 300 ms.
            Assert.False(started[0].WaitForExit(300));

            // Killed, they are back at the same address.
            started[0].Kill();
            // Nobody here calls Start: the second link has to notice the death and launch them
            // anew.
            Until(() => started.Count == 2 && File.Exists(Path.Combine(home, "ports.json")));
            using var third = new ServerLink(home, Start);
            Assert.Equal(ports, ServerPorts.Read(home));
        }
        Assert.True(started[^1].WaitForExit(10_000));
    }

    public override void Dispose()
    {
        foreach (var process in started)
        {
            // A failed assertion can leave servers running, so they are killed before the base
            // class cleans up.
            if (!process.HasExited) process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        base.Dispose();
    }
}
