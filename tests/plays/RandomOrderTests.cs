using Bench.Orders;

namespace Tests.Plays;

/// <summary>
/// Plays in which a user orders anything at any moment, held against a score that is kept beside the game. The seeds have shown faults
/// before; <c>bench -- orders 5000</c> tries many more, and <c>bench -- orders 1 SEED</c> tells one of them.
/// </summary>
public class RandomOrderTests : EngineTest
{
    [Theory]
    // The ball gets away just after the play.
    [InlineData(219)]
    [InlineData(360)]
    public void The_game_makes_of_a_play_what_one_sees(int seed)
    {
        Assert.Empty(OrderedPlay.Run(seed).faults);
        TakeErrors();
    }
}
