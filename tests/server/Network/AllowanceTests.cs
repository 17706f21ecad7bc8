/*
 * Checks that an allowance is counted for each address separately and refills as engine time
 * passes.
 */
using System.Net;
using Engine;
using Server;

namespace Tests.ServerSide;

public sealed class AllowanceTests : EngineTest
{
    [Fact]
    public void A_machine_that_has_used_it_up_waits_and_no_other_one()
    {
        var allowance = new Allowance(3, 0.5);
        IPAddress greedy = IPAddress.Parse("10.0.0.1"),
            other = IPAddress.Parse("10.0.0.2");
        Assert.Equal([true, true, true, false, false], Enumerable.Range(0, 5).Select(_ => allowance.Take(greedy)));
        Assert.True(allowance.Take(other));
        // 21 steps of 0.1 seconds at 0.5 a second give back 1.05, enough for one more but not two.
        for (int i = 0; i < 21; i++)
            World.Step(0.1f);
        Assert.Equal([true, false], Enumerable.Range(0, 2).Select(_ => allowance.Take(greedy)));
    }
}
