using Bench;

namespace Tests.ServerSide;

/// <summary>Short forms of what bench/ does for a minute.</summary>
public class StressTests : ServerTest
{
    [Fact]
    public void Many_clients_lose_no_answer()
    {
        var load = new Load(servers.ports.game, 30, 20) { team = 1 };
        load.Run(1, () => servers.Step());
        Assert.Equal(30 * 20, load.asked);
        Assert.Equal(load.asked, load.answered);
    }

    /// <summary>A fault in a handler would be logged, and fail the test.</summary>
    [Fact]
    public void Bad_packets_harm_nobody()
    {
        // The packets reach every feature, and these need the real tables.
        UseRealTables();
        ServerBench.Assault(servers.ports.game, new BadPackets(7), 2000, () => servers.Step());
        using var other = NewPlayer("1");
        Assert.Equal(0, other.Ask(new Net.GProtocol.R_USER_LOGIN()).result);
        Assert.Equal(1, servers.connectionCount);
    }
}
