/*
 * Plays the same double play twice, with and without the retouching that `Bearing` applies to
 * drawn bodies. `TurnTwo` records the real hip positions in every step and the smallest drawn
 * distance between two people near second base. The test then expects the drawn distance to grow
 * while the real positions stay equal.
 */
using System.Numerics;
using Bench.Matches;
using Bodies;
using Engine;

namespace Tests;

public sealed class BearingTests : EngineTest
{
    /// <summary>
    /// The switch is static, so it is reset here lest it carry over into other tests.
    /// </summary>
    public override void Dispose()
    {
        Bearing.isWantedHeadless = false;
        base.Dispose();
    }

    static Vector3[] Hips() =>
        [.. World.FindAll<Athlete>().Select(person => person.gameObject.Find(Skeleton.names[Skeleton.hips])!.transform.position)];

    /// <summary>Where everybody really is in each frame, and how near two people at second base are drawn.</summary>
    static (List<Vector3> real, float nearest) TurnTwo(bool isRetouched)
    {
        Bearing.isWantedHeadless = isRetouched;
        var secondBase = Tarq.Mechanism.Utility.GetBasePos(Tarq.Mechanism.MBaseType.Base2);
        List<Vector3> real = [];
        float nearest = float.MaxValue;
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = "1", batterSpeed = 50 });
        stage.onStepBegins = () =>
        {
            // Real places are read before `ShowBetween` moves the bodies to their drawn ones;
            // `ShowNow` ends that before the step goes on.
            real.AddRange(Hips());
            StepPlaces.ShowBetween();
            Vector3[] there = [.. Hips().Select(hips => hips with { Y = 0 }).Where(place => Vector3.Distance(place, secondBase) < 2)];
            StepPlaces.ShowNow();
            if (there is [var one, var other])
                nearest = Math.Min(nearest, Vector3.Distance(one, other));
        };
        Assert.Equal(2, stage.Play(new() { hit = BattedBall.Grounder(-13, 36) })!.outs);
        return (real, nearest);
    }

    [Fact]
    public void Runner_and_baseman_are_drawn_apart_and_the_play_is_the_same()
    {
        var plain = TurnTwo(false);
        // Removes the people of the first run, whom `Hips` would otherwise find again.
        World.Clear();
        var retouched = TurnTwo(true);
        Assert.InRange(plain.nearest, 0, 0.6f);
        Assert.InRange(retouched.nearest, 0.7f, 1);
        Assert.Equal(plain.real, retouched.real);
    }
}
