/*
 * Two copies of the game talk over loopback: this process runs the servers, and a TestWorld plays
 * the guest. Each copy loads its own network.json, and the host is stepped while the world waits.
 * The test passes when the new account lies in the host's database and not in the guest's.
 */
using System.Net;
using System.Net.Sockets;
using Server;

namespace Tests.Driver;

/// <summary>The world is the guest's machine; the test's own copy of the game runs the host's servers.</summary>
public sealed class SecondMachineTests : EngineTest
{
    static int FreePort()
    {
        // Port 0 lets the system choose a free port. Disposing the listener on return releases it
        // for the server.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    static string WriteSettings(string folder, string json)
    {
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(folder).FullName, "network.json"), json);
        return folder;
    }

    [Fact]
    public void A_guest_founds_his_team_on_the_servers_that_his_settings_name()
    {
        int port = FreePort();
        NetworkSettings.Load(WriteSettings(home, $$"""{ "listen": "127.0.0.2", "port": {{port}} }"""));
        string guestHome = WriteSettings(Path.Combine(home, "guest"), $$"""{ "server": "127.0.0.2:{{port}}" }""");
        ServerProcess.LoadTables();
        using var host = Servers.Start(home);
        using var world = new TestWorld { meanwhile = () => host.Step() };

        world
            .Enter("Guest")
            .Do(() =>
            {
                // Must come before SignIn, so that the guest connects to the host's address.
                NetworkSettings.Load(guestHome);
                Login.SignIn();
                Login.FoundTeam(1);
            });

        Assert.True(host.db.Any($"SELECT 1 FROM account WHERE NOT computer"));
        Assert.False(world.Server(static () => ServerSide.db.Any($"SELECT 1 FROM account WHERE NOT computer")));
    }
}
