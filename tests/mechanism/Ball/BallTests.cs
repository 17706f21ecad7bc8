/*
 * Exercises the flight of the ball from launch to rest, with the numbers checked against simple
 * physics. Hits go through Hit, which lays out the whole path at once; FlyToTheEnd then plays it
 * in fixed steps while the reports collect in a list. Several tests skip the playing and ask the
 * finished path directly for positions, arcs and collisions. Throws, pitches, a catch and the
 * geometry helpers are covered too. The constructor has to load tables, park and scene before the
 * ball is initialised.
 */
using System.Numerics;
using Engine;
using Tarq;
using Tarq.Mechanism;
using static ObjectReportType;

namespace Tests;

/// <summary>The ball in a real park: 97 m down the lines and 124 m to centre, with a fence of 3 m.</summary>
public sealed class BallTests : EngineTest
{
    /// <summary>
    /// A metre up and 0.3 m in front of the plate. Z runs towards centre field, and a positive yaw
    /// turns towards positive X.
    /// </summary>
    static readonly Vector3 contact = new(0, 1, 0.3f);

    readonly BallManager ball = new();
    readonly List<ObjectReportType> reports = [];

    BallPhysics flight => ball.ballPhysics;

    public BallTests()
    {
        Load(BallPhysicsConstantsTBL.Inst, SliceBattedBallTBL.Inst, DefaultCommonTBL.Inst, AIDefenseConstTBL.Inst, BallDataTBL.Inst);
        Parks.Ballpark.Create("PCL");
        Layouts.Register(typeof(BallManager).Assembly);
        Layouts.Load("Stadium/BaseBall")!.BringToLife();
        ball.Initialize();
        ball.SetReportCallBack(reports.Add);
    }

    void Hit(float elevation, float yaw, float force, float slice = 0)
    {
        ball.OnHit(contact);
        ball.MakeHitBall(contact, elevation, yaw, force, slice != 0, slice, 0.2f);
    }

    void FlyToTheEnd()
    {
        // The cap on steps keeps a ball that never comes to rest from hanging the test; the
        // assertions after it then fail instead.
        for (int step = 0; step < 5000 && flight.IsActive; step++)
        {
            ball.FixedUpdate(Clock.fixedDelta);
            ball.Update();
        }
    }

    /// <summary>
    /// The foul lines lie at 45 degrees to either side, so grounders at 44 and -46 fall just inside
    /// and just outside. The same drive is gone at a yaw of 20 and merely foul at 50. In the last
    /// row the ball starts fair at -40 and its slice carries it foul.
    /// </summary>
    [Theory]
    [InlineData(30, 20, 420, 0, false, true)]
    [InlineData(30, 50, 420, 0, true, false)]
    [InlineData(35, 0, 250, 0, false, false)]
    [InlineData(-8, 44, 260, 0, false, false)]
    [InlineData(-8, -46, 260, 0, true, false)]
    [InlineData(70, 170, 150, 0, true, false)]
    [InlineData(30, -40, 250, 8, true, false)]
    public void A_hit_is_fair_foul_or_gone_and_each_report_comes_once(
        float elevation,
        float yaw,
        float force,
        float slice,
        bool isFoul,
        bool isHomeRun
    )
    {
        Hit(elevation, yaw, force, slice);
        // Asked before the ball has moved: the verdict comes from the path laid out at launch, not
        // from the flight being played.
        Assert.Equal((isFoul, isHomeRun), (BallUtility.CheckFoulBall(flight), flight.IsOverFence(out _)));
        Assert.Equal(isHomeRun, flight.GetOverFenseTime() > 0);
        FlyToTheEnd();
        // Sorting drops the order in time, so this checks that each report comes exactly once; the
        // next assertion checks that BallEnd came last.
        Assert.Equal(
            isHomeRun ? [BallImpact, BallEnd, BallDead, BallInfieldFlyJudgeTiming] : [BallImpact, BallEnd, BallInfieldFlyJudgeTiming],
            reports.Order()
        );
        Assert.Equal(BallEnd, reports[^1]);
        Assert.Equal(flight.GetPosition(999), ball.GetBallPos());
        Assert.False(ball.ballIndicator!.activeSelf);
    }

    [Fact]
    public void An_arc_without_air_is_the_schoolbook_parabola()
    {
        var arc = new BallBounceItem();
        arc.SetMass(0.145f);
        arc.SetLHDegree(30);
        arc.SetStartPos(new(20, 1, 30));
        Assert.True(arc.AddForce(0.145f * 20, true, false, 0));
        // An impulse of mass times 20 gives 20 m/s, at 30 degrees 10 m/s up and 17.32 m/s forward.
        // From 1 m up the ball is down after about 2.13 s, and its peak is 1 + 10² / (2 · 9.81),
        // about 6.1 m.
        Assert.Equal(2.1324f, arc.ImpactTime, 0.001f);
        Assert.Equal(30 + 17.3205f * 2.1324f, arc.ImpactPos.Z, 0.02f);
        Assert.Equal(1 + 100 / (2 * 9.81f), arc.GetMaxY(), 0.001f);
        // The ball is below 2.25 m twice, from the start until it rises through that height and
        // from falling back through it until impact, hence two ranges with a gap between them.
        Assert.True(arc.GetCatchableRange(2.25f, out float start1, out float end1, out float start2, out float end2));
        Assert.Equal((0, arc.ImpactTime), (start1, end2));
        Assert.Equal(2.25f, arc.CalcPosition(end1).Y, 0.001f);
        Assert.Equal(2.25f, arc.CalcPosition(start2).Y, 0.001f);
        Assert.True(start2 > end1);
    }

    [Fact]
    public void Every_path_is_unbroken_and_ends_at_rest_on_the_side_of_the_wall_that_it_reports()
    {
        for (int i = 0; i < 1500; i++)
        {
            var (elevation, yaw, force) = (Chance.Play.Float(-30, 70), Chance.Play.Float(-44, 44), Chance.Play.Float(30, 430));
            Hit(elevation, yaw, force);
            string hit = $"elevation {elevation}, yaw {yaw}, force {force}";
            // Neighbouring samples 0.05 s apart must lie within 2.7 m, which allows 54 m/s; a
            // larger gap would be a jump between two arcs.
            for (float time = 0; time < flight.LiveTime; time += 0.05f)
                Assert.True(Vector3.Distance(flight.GetPosition(time), flight.GetPosition(time + 0.05f)) < 2.7f, hit);
            if (flight.IsOverFence(out _) || flight.IsOutSideFenceAfterFair(out _) || BallUtility.CheckFoulBall(flight))
                continue;
            var rest = flight.GetPosition(flight.LiveTime);
            Assert.True(Tarq.Mechanism.Utility.IsFloor(rest) && rest.Y < 0.4f, $"{hit} rests at {rest}");
        }
    }

    [Fact]
    public void A_liner_comes_back_off_the_wall_and_a_chopper_off_the_mound_which_a_throw_ignores()
    {
        Hit(14, 10, 480);
        Assert.True(flight.IsCollision(out var wall, out int index));
        Assert.Equal(MeshAttribute.FS_Fence, flight.GetBallBounceItem(index).ImpactMesh);
        Assert.True(flight.GetPosition(flight.LiveTime).Length() < wall.Length());
        var (arc, next) = (flight.GetBallBounceItem(index), flight.GetBallBounceItem(index + 1));
        Assert.True(next.IsAfterFence);
        // The arc that follows the wall keeps 65 percent of the force with which the ball arrived.
        Assert.Equal(0.65f * arc.CalcForceAtTime(arc.ImpactTime), next.Force, 0.001f);

        Hit(1, 0, 350);
        Assert.Equal(
            (MeshAttribute.MD_Mound, false),
            (flight.GetBallBounceItem(0).ImpactMesh, flight.GetBallBounceItem(0).IsFenceCollision)
        );
        // This throw crosses the mound from low down yet lands on normal ground. Its first arc
        // falls under half gravity, 4.905, and full gravity returns with the second.
        ball.MakeThrowBall(new(0, 0.15f, 14), Vector3.UnitZ, 0, 0.145f * 30, true);
        Assert.Equal(
            (MeshAttribute.NN_Normal, 4.905f, 9.81f),
            (flight.GetBallBounceItem(0).ImpactMesh, flight.GetBallBounceItem(0).Gravity, flight.GetBallBounceItem(1).Gravity)
        );
    }

    [Fact]
    public void A_launch_without_numbers_is_refused()
    {
        ball.MakeThrowBall(contact, Vector3.UnitZ, float.NaN, 4, true);
        Assert.False(flight.IsActive);
        Hit(20, 0, float.PositiveInfinity);
        Assert.False(flight.IsActive);
        Assert.Equal(2, TakeErrors().Length);
    }

    /// <summary>Its thrower can only just reach his man, or waits for him.</summary>
    [Fact]
    public void A_long_throw_with_much_time_still_arrives_at_the_height_of_the_glove()
    {
        const float distance = 64,
            armLength = 0.9f;
        var thrower = new DThrowManager(Instance.DEFENSE_MANAGER);
        thrower.Info.TargetPos = distance * Vector3.UnitZ;
        var hand = 1.7f * Vector3.UnitY;
        thrower.CalcDetail(3.9f, hand, -1, -1);
        // Force is speed times mass, so the planned speed is converted before the launch. The
        // height is then read where the ball has gone 63.1 m, an arm's length short of the target.
        ball.MakeThrowBall(hand, Vector3.UnitZ, thrower.LH, thrower.SPEED * BallPhysicsUtil.cfBallMass, true);
        Assert.InRange(flight.GetPosition(flight.Calc_Distance_Time(distance - armLength)).Y, 1, 3);
    }

    [Fact]
    public void A_throw_is_hidden_after_its_time_and_a_caught_ball_sits_in_the_glove()
    {
        ball.MakeThrowBall(contact, Vector3.UnitX, 10, 3, true);
        ball.SetDestroyTime(0.3f);
        FlyToTheEnd();
        Assert.Equal((BallType.None, false), (ball.ballType, ball.ballObject!.activeSelf));

        var glove = new GameObject("Glove");
        ball.CatchTheBall(glove);
        // The glove moves after the catch, so the ball has to follow it rather than keep the place
        // where it was caught.
        glove.transform.position = new(3, 1, 4);
        Assert.Equal(
            (new Vector3(3, 1, 4), 0.8f, false),
            (ball.GetBallPos(), ball.ballObject.transform.localScale.X, ball.ballShadow!.activeSelf)
        );
    }

    [Fact]
    public void A_pitch_leaves_the_hand_and_stops_over_the_plate()
    {
        var hand = new Vector3(-0.5f, 1.8f, 17);
        var spline = ball.BuildSplinePoint(BallDataTBL.GetBallData(100001, false)!, 0.5f, hand, new(0.1f, 0.8f, 0));
        Assert.True(Vector3.Distance(hand, spline.FindPosition(0)) < 0.1f);
        ball.UpdateBallLocation(0.5f, 0.5f);
        // An update past the end of the pitch must not overshoot: 0.6 of 0.5 s would be a ratio of
        // 1.2, but it stays at 1 and the timing at 0.5.
        ball.UpdateBallLocation(0.6f, 0.5f);
        Assert.Equal((1, 0.5f), (ball.pitchRatio, ball.pitchTiming));
        Assert.True(Vector3.Distance(new(0.1f, 0.8f, 0), ball.GetBallPos()) < 0.6f, $"{ball.GetBallPos()}");
    }

    [Fact]
    public void The_two_senses_of_angle_and_the_projections()
    {
        // A quarter turn from Z to X is +90 for GetAngle and -90 for GetAngleXZ, so the two must
        // not be mixed. A vector without a flat part gives 0.
        Assert.Equal(90, CalculateUtility.GetAngle(Vector3.Zero, Vector3.UnitX), 0.01f);
        Assert.Equal(-90, CalculateUtility.GetAngleXZ(Vector3.UnitZ, Vector3.UnitX), 0.01f);
        Assert.Equal(0, CalculateUtility.GetAngleXZ(Vector3.UnitY, Vector3.UnitX));
        Assert.True(Vector3.Distance(new(12, 0, -1), CalculateUtility.CalcAdjustXZPosition(new(10, 0, 0), 1, 2)) < 0.001f);
        Assert.Equal(-1, CalculateUtility.CalcMidRotPosition(Quaternion.Identity, Quaternion.Identity, true).Z, 0.001f);
        Assert.Equal(124, CalculateUtility.GetFenceImpactDistance(Vector3.UnitY, 0, out _), 0.01f);

        Hit(-5, 20, 250);
        var onLine = CalculateUtility.AngleToXZNormal(20) * 35;
        // The point lies 4 m to the side of the path, at a right angle to it, and must project
        // back onto the spot 35 m out. One 700 m out has no nearest point on the path.
        Assert.True(
            CalculateUtility.GetNearestPosition(flight, onLine + CalculateUtility.AngleToXZNormal(110) * 4, out var near, out float time)
        );
        Assert.True(Vector3.Distance(onLine, near) < 0.1f && Vec.FlatDistance(onLine, flight.GetPosition(time)) < 0.8f);
        Assert.False(CalculateUtility.GetNearestPosition(flight, onLine * 20, out _, out _));
    }
}
