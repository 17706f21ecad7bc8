/*
 * Feeds ReaderBench two runs and checks that the second leaves less than 1 MiB behind; the short
 * first run keeps start-up allocations out of the measure.
 */
using Bench;

namespace Tests.NetLayer;

public class BadPacketTests
{
    [Fact]
    public void The_client_survives_bad_packets_and_keeps_nothing()
    {
        ReaderBench.Run(500, 1);
        long before = GC.GetTotalMemory(true);
        var (taken, ended) = ReaderBench.Run(20_000, 2);
        Assert.True(taken > 1000 && ended > 1000, $"{taken} {ended}");
        Assert.True(GC.GetTotalMemory(true) - before < 1 << 20);
    }
}
