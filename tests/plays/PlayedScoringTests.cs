/*
 * Plays a force and then a single in the same match, for six seeds, and checks that the second is
 * scored as a plain hit.
 */
using Bench.Matches;
using static Match.GameSituationType;

namespace Tests.Plays;

/// <summary>Several plays in a row: none leaves a trace in how the next one is scored.</summary>
public class PlayedScoringTests : EngineTest
{
    [Fact]
    public void A_single_after_a_force_is_a_hit()
    {
        int singles = 0;
        for (int seed = 1; seed <= 6; seed++)
        {
            using var stage = new MatchStage(seed);
            stage.Begin(new() { bases = "1", batterSpeed = 99 });
            var force = stage.Play(new() { hit = BattedBall.Grounder(-14, 22) });
            // Seeds whose plays end differently are skipped.
            if (force is not { bases: "1", outs: 1 })
                continue;
            Assert.Contains(FC, force.situations);
            var single = stage.Play(new() { hit = BattedBall.Liner(-27, 66) });
            if (single is not { outs: 0, hasError: false })
                continue;
            Assert.Equal([HIT], single.situations);
            singles++;
        }
        // At least one seed must get through both filters, or nothing was tested.
        Assert.True(singles > 0);
    }
}
