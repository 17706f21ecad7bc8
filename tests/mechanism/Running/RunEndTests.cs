/*
 * Plays a small animator controller with a runner's motion through the base, and checks that
 * PlayerRunnerRunEnd adds no extra stride when the same motion is played again.
 */
using System.Numerics;
using Engine;

namespace Tarq.Mechanism.Tests;

public sealed class RunEndTests : AssetTest
{
    /// <summary>
    /// The clip carries its root 7 m in one second, which makes 0.14 m for a step of 0.02 seconds.
    /// </summary>
    const string runner = """
        <Controller>
          <Clip name="through" length="1"><Root position="0: 0 0 0; 1: 0 0 7"/></Clip>
          <Layer name="RUNNER">
            <State name="ON_BASE" length="1"/>
            <State name="through"><Behaviour class="PlayerRunnerRunEnd"/></State>
          </Layer>
        </Controller>
        """;

    [Fact]
    public void Who_has_run_the_same_way_before_does_not_take_two_strides_at_once()
    {
        // The controller names its behaviour class as text, so the assembly that holds the class
        // is registered before the controller is loaded.
        Layouts.Register(typeof(PlayerRunnerRunEnd).Assembly);
        Put("Animators/Runner.xml", runner);
        var animator = new GameObject("Runner").AddComponent<Animator>();
        animator.controller = Assets.Load<AnimatorController>("Animators/Runner");
        var beforeFirst = new Vector3(17, 0, 17);
        for (int inning = 1; inning <= 2; inning++)
        {
            // The play still moves him in the step in which the motion begins.
            animator.transform.position = beforeFirst;
            animator.Play("through");
            animator.Advance(0.02f);
            Assert.Equal(beforeFirst, animator.transform.position);
            animator.Play("ON_BASE");
            animator.Advance(0.02f);
        }
        animator.Play("through");
        animator.Advance(0.02f);
        animator.Advance(0.02f);
        // The first of the two steps leaves him in place, as the loop has shown, and the second is
        // one stride of 0.14 m. A stride in both would give 0.28.
        Assert.Equal(0.14f, Vector3.Distance(beforeFirst, animator.transform.position), 0.01f);
    }
}
