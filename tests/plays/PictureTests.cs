/*
 * Checks what a viewer would see of a play: the shots and tilt of the camera, the places of bones,
 * and bodies that jump. Each test begins a situation on a MatchStage, samples the picture in a
 * hook at the start or end of each step, and compares the extremes or the set of shots after the
 * play. Since a hook that never finds its moment would leave harmless zeros or an empty set,
 * several tests also demand a minimum of steps, distance or movement. The two that use a
 * MotionWatch first set the frame time to the fixed step.
 */
using System.Numerics;
using Bench.Matches;
using Bodies;
using Engine;
using Match;

namespace Tests.Plays;

/// <summary>What the camera makes of a play.</summary>
public class PictureTests : EngineTest
{
    /// <summary>
    /// Direction and distance: two balls to the right and one to the left.
    /// </summary>
    public static TheoryData<float, float> flies =>
        new()
        {
            { 18, 150 },
            { -24, 128 },
            { 10, 80 },
        };

    [Theory, MemberData(nameof(flies))]
    public void A_batted_ball_never_jumps_back_in_its_flight(float direction, float distance)
    {
        using var stage = new MatchStage(1);
        stage.Begin(new());
        float farthest = 0,
            fallenBack = 0;
        stage.onStepEnds = () =>
        {
            var ball = stage.match.ballMgr;
            // Until it has come down: a fence throws it back.
            if (ball.ballType != BallType.HitBall || ball.ballPhysics.IsImpacted)
                return;
            // The distance from the plate, height included. If the ball had been 60 away and is
            // seen at 57, fallenBack becomes 3 and the test fails, even if the ball then flies on
            // to 90.
            float flown = ball.GetBallPos().Length();
            farthest = Math.Max(farthest, flown);
            fallenBack = Math.Max(fallenBack, farthest - flown);
        };
        stage.Play(new() { hit = BattedBall.Fly(direction, distance) });
        // Without this, a ball that was never sampled would leave both values at 0 and pass the
        // next check.
        Assert.InRange(farthest, 50, 200);
        Assert.InRange(fallenBack, 0, 2);
    }

    /// <summary>The crowd is painted on the stands, and looks stretched from above.</summary>
    [Fact]
    public void A_foul_behind_the_plate_is_not_seen_from_straight_above()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new());
        int steps = 0;
        float steepest = 0;
        stage.onStepEnds = () =>
        {
            if (stage.state != GameStateType.Control)
                return;
            steps++;
            // A camera that looks down has a negative forward Y, so the sign is turned to give
            // degrees below the horizon: -0.5 gives 30 and passes, -0.6 gives about 37 and fails.
            // A camera that looks up leaves the value as it is.
            steepest = Math.Max(steepest, -MathF.Asin(GameCamera.Inst.camera!.transform.forward.Y) * Angles.toDegrees);
        };
        stage.Play(new() { hit = new(165, 80) { distance = 18 } });
        // The steepest angle starts at 0, which would pass if the foul were hardly followed.
        Assert.True(steps > 50, $"followed for {steps} steps only");
        Assert.InRange(steepest, 0, 35);
    }

    /// <summary>All are put back to the moment of contact, and only the cut to the batter hides that.</summary>
    [Fact]
    public void On_a_long_home_run_who_had_gone_to_cover_a_stolen_base_is_not_seen_jumping_back()
    {
        using var stage = new MatchStage(1);
        // The runners on first and second both go with the pitch, so that fielders have left their
        // places to cover when the ball is hit.
        stage.Begin(new() { bases = "12" });
        stage.frameTime = Clock.fixedDelta;
        var watch = new MotionWatch { countsSoftened = false };
        var shots = new HashSet<string>();
        stage.onStepBegins = () =>
        {
            watch.Step();
            shots.Add(GameCamera.Inst.cameraType);
        };
        stage.Play(new() { hit = BattedBall.Fly(-30, 128), steals = "12" });
        // The cut must really have come, or an absence of jumps would say nothing about what it
        // hides.
        Assert.Contains(shots, static shot => shot.StartsWith("BatterLink"));
        Assert.Empty(watch.jumps);
    }

    /// <summary>To either side of the shortstop, and past a left-handed first baseman.</summary>
    [Theory]
    [InlineData(2, E_PLAYER_POSITION.ePP_SS, -8, 4, 54)]
    [InlineData(2, E_PLAYER_POSITION.ePP_SS, -19, 8, 54)]
    [InlineData(3, E_PLAYER_POSITION.ePP_1B, 28, 7, 43)]
    public void An_infielder_dives_to_the_side_where_the_liner_passes(
        int seed,
        E_PLAYER_POSITION role,
        float direction,
        float elevation,
        float distance
    )
    {
        using var stage = new MatchStage(seed);
        stage.Begin(new());
        var infielder = Tarq.Mechanism.Instance.GetActor(role)!;
        var hips = infielder.model!.gameObject!.Find(Skeleton.names[Skeleton.hips])!.transform;
        // Taken before the pitch and copied, as a vector is a value: it stays put while the bone
        // moves, and both offsets below are measured from it.
        var stood = hips.position;
        float dive = 0,
            pass = 0;
        stage.onStepEnds = () =>
        {
            // Steps outside the diving motion are left out, so his ordinary steps to the side do
            // not count as a dive.
            if (!infielder.animator!.CurrentPath().Contains("try_liner_dive"))
                return;
            var ball = stage.match.ballMgr.GetBallPos();
            // Taken once, at the first sampled step where the ball is farther out than he stood; 0
            // means not yet taken.
            if (pass == 0 && ball.Z > stood.Z)
                pass = ball.X - stood.X;
            float aside = hips.position.X - stood.X;
            // Keeps the offset of greatest size with its sign: after -0.4, a 0.3 is ignored and a
            // -1.2 is taken.
            dive = MathF.Abs(aside) > MathF.Abs(dive) ? aside : dive;
        };
        stage.Play(new() { hit = new(direction, elevation) { distance = distance } });
        // Rejects the 0 that is left if he never dived. The signs compared next therefore differ
        // as well if the ball was never seen to pass, since the sign of 0 is 0.
        Assert.InRange(MathF.Abs(dive), 0.5f, 3);
        Assert.Equal(MathF.Sign(pass), MathF.Sign(dive));
    }

    [Fact]
    public void The_catcher_looks_after_a_batted_ball()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new());
        var catcher = Tarq.Mechanism.Instance.GetActor(E_PLAYER_POSITION.ePP_C)!;
        var head = catcher.model!.gameObject!.Find(Skeleton.names[Skeleton.head])!.transform;
        int steps = 0;
        float farthestAside = 0;
        stage.onStepEnds = () =>
        {
            // Only the crouch counts; once he is up, he may turn as he likes.
            if (!catcher.animator!.CurrentPath().EndsWith("HD_defense_ready_1"))
                return;
            steps++;
            // Forward Z is the cosine of the angle between his gaze and the line out to centre
            // field, about 0.707 at 45 degrees. The clamp is needed because rounding can push it
            // just past 1, where Acos gives NaN.
            farthestAside = Math.Max(farthestAside, MathF.Acos(Math.Clamp(head.forward.Z, -1, 1)) * Angles.toDegrees);
        };
        stage.Play(new() { hit = BattedBall.Grounder(-14) });
        Assert.True(steps > 20, $"he got up for {steps} steps only");
        Assert.InRange(farthestAside, 0, 45);
    }

    [Fact]
    public void Who_hops_for_a_high_throw_and_throws_at_once_comes_down_and_does_not_drop()
    {
        // Added to the height at which the throw would have arrived, so that the receiver has to
        // leave the ground.
        const float tooHigh = 1.8f;
        using var stage = new MatchStage(1);
        stage.Begin(new());
        stage.frameTime = Clock.fixedDelta;
        var watch = new MotionWatch { countsSoftened = false };
        var defense = Tarq.Mechanism.Instance.DEFENSE_MANAGER;
        var receiver = defense.GetDPlayer(E_PLAYER_POSITION.ePP_1B)!;
        bool isThrown = false,
            isCaught = false;
        float highest = 0;
        stage.onStepBegins = () =>
        {
            watch.Step();
            var thrown = defense.THROW_MANAGER;
            // As soon as the game's own throw is made, it is replaced once by one from the same
            // place, with the same speed, but higher. The direction is levelled because the height
            // is passed on its own.
            if (!isThrown && thrown is { SetupDone: true, PlayDone: true })
            {
                isThrown = true;
                var from = defense.Ball!.GetPosition();
                var direction = Vector3.Normalize((thrown.TargetPos - from) with { Y = 0 });
                stage.match.ballMgr.MakeThrowBall(from, direction, thrown.LH + tooHigh, thrown.SPEED * BallPhysicsUtil.cfBallMass, true);
            }
            else if (!isCaught && isThrown && defense.BallHavePlayer == receiver.DefenseRole)
            {
                isCaught = true;
                // Read at the first step at which he holds the ball, before the triggers below can
                // bring him down.
                highest = receiver.FootStepPosY.Y;
                receiver.SetTrigger("CatchEnd");
                // Set in the same step as the end of the catch, so the throw is asked for while he
                // is still in the air.
                receiver.SetTrigger("Throw");
            }
        };
        stage.Play(new() { hit = BattedBall.Grounder(-14) });
        // He must really have been off the ground; a throw he never caught leaves 0 here.
        Assert.InRange(highest, 1.4f, 2);
        Assert.Empty(watch.jumps);
    }

    /// <summary>In a live match the relay changes the inning. The scene after a strikeout has left his body far from his place.</summary>
    [Fact]
    public void The_last_batter_is_out_of_the_picture_between_innings()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { outs = 2 });
        var batter = Tarq.Mechanism.Instance.GetActor(E_PLAYER_POSITION.ePP_BATTER)!.model!.gameObject!;
        // He has to be visible first, or his absence at the end would prove nothing.
        Assert.True(batter.activeInHierarchy);
        stage.match.SetGameState(GameStateType.ChangeInning);
        // One frame is run so that the new state can act on the scene.
        stage.Frame();
        Assert.Equal(GameStateType.ChangeInning, stage.state);
        Assert.False(batter.activeInHierarchy);
    }

    [Fact]
    public void The_camera_shows_the_runner_who_scores()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = "2", outs = 2 });
        var seen = new HashSet<string>();
        stage.onStepEnds = () =>
        {
            if (stage.state == GameStateType.Control)
                seen.Add(GameCamera.Inst.cameraType);
        };
        var outcome = stage.Play(new() { hit = BattedBall.Liner(14, 88) })!;
        // The run has to count first; otherwise a missing shot would not be the camera's doing.
        Assert.Equal(1, outcome.runs);
        Assert.Contains("Runner_Home", seen);
    }

    /// <summary>The last out is made at first; the man from third has nearly reached the plate by then.</summary>
    [Fact]
    public void A_run_that_does_not_count_is_not_shown()
    {
        using var stage = new MatchStage(1);
        stage.Begin(
            new()
            {
                bases = "123",
                outs = 2,
                batterSpeed = 40,
            }
        );
        var seen = new HashSet<string>();
        // Shots are gathered in every state here, because the runner must not be shown at any time
        // in the play.
        stage.onStepEnds = () => seen.Add(GameCamera.Inst.cameraType);
        var outcome = stage.Play(new() { hit = BattedBall.Grounder(-25, 20) })!;
        Assert.Equal((1, 0), (outcome.outs, outcome.runs));
        Assert.DoesNotContain("Runner_Home", seen);
    }

    /// <summary>The user's men go from first and second, and the catcher plays on the one whom he can get.</summary>
    [Theory]
    [InlineData(95, 40, "Base_2B")]
    [InlineData(60, 60, "Base_3B")]
    public void Of_a_double_steal_the_play_is_seen(int leadSpeed, int speed, string shot)
    {
        using var stage = new MatchStage(1);
        // In the first row the lead runner is much the faster, 95 against 40, and the play is on
        // the other at second. With both at 60 it is on the lead runner at third.
        stage.Begin(
            new()
            {
                bases = "12",
                runnerSpeed = speed,
                leadRunnerSpeed = leadSpeed,
            }
        );
        var seen = new HashSet<string>();
        stage.onStepEnds = () =>
        {
            // Shots from before and after the live play are left out, since the set must hold
            // exactly one.
            if (stage.state == GameStateType.Control)
                seen.Add(GameCamera.Inst.cameraType);
        };
        stage.Play(new() { steals = "12" });
        // No cut comes between the throw and the call.
        Assert.Equal([shot], seen);
    }

    [Fact]
    public void A_runner_halfway_watches_the_ball()
    {
        using var stage = new MatchStage(1);
        stage.Begin(new() { bases = "1" });
        float farthestOff = stage.LargestDuring(() => stage.Play(new() { hit = BattedBall.Fly(22, 92) }), DistanceFromBallToLook);
        Assert.InRange(farthestOff, 0, 3);

        float? DistanceFromBallToLook()
        {
            var body = Tarq.Mechanism.Instance.GetActor(E_PLAYER_POSITION.ePP_RUNNER_1B)?.model?.gameObject;
            // With no runner or no body the chain gives null, which the comparison turns into
            // false. So beyond the next check the body is known to exist.
            bool isHalfway = body?.GetComponent<Animator>()?.CurrentPath().EndsWith("half_way") == true;
            if (!isHalfway || stage.match.ballMgr.ballType != BallType.HitBall)
                return null;
            var look = body!.GetComponent<Bodies.HeadLook>()!;
            // A head that does not follow anything gives the greatest float, which fails the
            // range, whereas a null stands for a step with nothing to measure.
            return look.enabled ? Vector3.Distance(look.target, stage.match.ballMgr.GetBallPos()) : float.MaxValue;
        }
    }
}
