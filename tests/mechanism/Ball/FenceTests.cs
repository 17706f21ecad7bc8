/*
 * Tests every stadium in the table for which balls leave it and which come back. Both tests build
 * the parks one after another, clearing the world between them, and launch bare ball paths through
 * Hit without a ball manager. The first sweeps a weak force over the whole fair field; the second
 * aims balls a few millimetres or centimetres above and below the top of each piece of fence.
 */
using System.Numerics;
using Engine;
using Parks;
using Tarq;
using Tarq.Mechanism;

namespace Tests;

public sealed class FenceTests : EngineTest
{
    const float contactHeight = 1;

    /// <summary>
    /// Mass, start, direction and elevation have to be set before Launch, which works out the path
    /// from them. The height of the given place is replaced by the contact height, so callers
    /// choose only the spot on the ground.
    /// </summary>
    static BallPhysics Hit(Vector3 place, float yaw, float elevation, float force)
    {
        var ball = new BallPhysics();
        ball.Initialize();
        ball.SetMass(BallPhysicsUtil.cfBallMass);
        ball.SetStartPos(place with { Y = contactHeight });
        ball.SetRotation(BallPhysicsUtil.YawRotation(yaw));
        ball.SetLRDegree(yaw);
        ball.SetLHDegree(elevation);
        Assert.True(ball.Launch(force, isConverted: false, isThrow: false));
        return ball;
    }

    /// <summary>Else the referee of a live match would refuse an honest home run.</summary>
    [Fact]
    public void No_park_is_left_with_little_more_than_the_force_that_a_home_run_needs()
    {
        Load(StadiumTBL.Inst, BallPhysicsConstantsTBL.Inst);
        foreach (var stadium in StadiumTBL.GetListData())
        {
            World.Clear();
            Ballpark.Create(Ballpark.CodeOf(stadium));
            for (float elevation = 20; elevation <= 60; elevation += 5)
            for (float yaw = -45; yaw <= 45; yaw += 5)
                Assert.False(IsGone(elevation, yaw, Net.SwingRow.weakestHomeRun * 1.1f), $"{stadium.icon}: {elevation} up, {yaw} aside");
            // Shows that the park can be left at all; otherwise the refusals above would prove
            // nothing.
            Assert.True(IsGone(30, 0, 420));
        }

        static bool IsGone(float elevation, float yaw, float force) => Hit(Vector3.Zero, yaw, elevation, force).IsOverFence(out _);
    }

    /// <summary>A liner, a drive, a fly and a high fly, aimed at both ends and the middle of each piece of the fence.</summary>
    [Theory]
    [InlineData(18, 400)]
    [InlineData(28, 330)]
    [InlineData(40, 300)]
    [InlineData(60, 320)]
    public void In_every_park_a_ball_below_the_top_of_the_fence_comes_back_and_one_above_it_is_gone(float elevation, float force)
    {
        Load(StadiumTBL.Inst, BallPhysicsConstantsTBL.Inst);
        // Hit where no park is in the way, this arc tells how far the ball gets before it falls through a height.
        var free = Hit(Vector3.Zero, 0, elevation, force).GetBallBounceItem(0);
        foreach (var stadium in StadiumTBL.GetListData())
        {
            World.Clear();
            var fence = Ballpark.Create(Ballpark.CodeOf(stadium)).plan!.sections.Where(section => section.isFence);
            foreach (var section in fence)
            foreach (float share in new[] { 0, 0.5f, 1 })
            foreach (float above in new[] { -0.05f, -0.002f, 0.002f, 0.05f })
            {
                var top = Vector3.Lerp(section.left.top, section.right.top, share);
                Assert.True(free.GetYPosTime(contactHeight, top.Y + above, out _, out float time));
                float yaw = BallPhysicsUtil.XZNormalAngle(Vector3.Zero, top);
                // Starts the ball as far short of the fence as the free arc travels before falling
                // through the wanted height. If that is 90 m, it is hit from 90 m in front of the
                // top, straight towards it, and so crosses at exactly the chosen margin.
                var ball = Hit(top - ParkPlan.Toward(yaw) * free.CalcPosition(time).Z, yaw, elevation, force);

                string crossing = $"{stadium.icon}: {above} m above {top}";
                // Reads as (gone == (above > 0)) && arc <= 0. An index above 0 would mean that the
                // ball went out only after a bounce.
                Assert.True(ball.IsOverFence(out int arc) == above > 0 && arc <= 0, crossing);
                if (above > 0)
                    continue;
                Assert.True(ball.IsCollision(out _, out arc) && arc == 0, crossing);
                Assert.True(Tarq.Mechanism.Utility.IsFloor(ball.GetPosition(ball.LiveTime)), crossing);
            }
        }
    }
}
