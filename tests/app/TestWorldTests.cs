/*
 * Checks that random draws repeat from one test world to the next but differ between the servers
 * and each player, and that skipped time reaches them all, including a player who enters
 * afterwards.
 */
using Engine;

namespace Tests.Driver;

public sealed class TestWorldTests
{
    [Fact]
    public void Every_world_draws_the_same_numbers_and_no_two_copies_do()
    {
        // Each call builds and disposes a world of its own, so equal numbers cannot come from
        // shared state.
        double[] first = Draws();
        Assert.Equal(first, Draws());
        Assert.Distinct(first);

        static double[] Draws()
        {
            using var world = new TestWorld();
            return
            [
                world.Server(() => Chance.Play.value),
                world.Enter("Mina").Get(() => Chance.Play.value),
                world.Enter("Joon").Get(() => Chance.Play.value),
            ];
        }
    }

    [Fact]
    public void Skipping_moves_the_servers_and_all_players_even_those_who_come_later()
    {
        using var world = new TestWorld();
        var early = world.Enter("Mina");
        world.Skip(TimeSpan.FromDays(3));
        var late = world.Enter("Joon");
        DateTime[] dates = [world.Server(() => Clock.utcNow), early.Get(() => Clock.utcNow), late.Get(() => Clock.utcNow)];
        Assert.All(dates, date => Assert.Equal(TestWorld.firstDay.AddDays(3), date));
    }
}
