using Bench.Orders;

namespace Tests.Running;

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
    // On his way back to tag up, the runner is told to go on after the catch.
    [InlineData(6208)]
    // Who covers third takes the throw there, and the runner is on his way back to second.
    [InlineData(6663)]
    // First base is ordered before the man who has caught a fly has the ball ready.
    [InlineData(6299)]
    // The runners go back at a pick-off, and run when it gets away.
    [InlineData(7516)]
    // He brakes for second base, and is sent on.
    [InlineData(72147)]
    // The shortstop covers third while second base is his, too.
    [InlineData(74164)]
    public void The_game_makes_of_a_play_what_one_sees(int seed)
    {
        Assert.Empty(OrderedPlay.Run(seed).faults);
        TakeErrors();
    }
}
