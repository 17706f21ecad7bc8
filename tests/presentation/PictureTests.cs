/*
 * Stages pitches on a MatchStage and checks what a viewer would see: the ball's place on the
 * screen, the bodies that remain after a cut scene, the length of an umpire's call, and how a
 * displaced body is drawn. xUnit makes a new object for each test case, so the stage from the
 * constructor isn't shared between cases. Watch samples a play while it runs, and the test asserts
 * on the samples afterwards.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;

namespace Tests;

/// <summary>What the camera shows of staged plays.</summary>
public sealed class PictureTests : EngineTest
{
    readonly MatchStage stage;

    public PictureTests() => stage = new(1);

    static Camera lens => GameCamera.Inst.camera!;

    public override void Dispose()
    {
        stage.Dispose();
        base.Dispose();
    }

    /// <summary>Plays a pitch, and calls back after each of its fixed steps.</summary>
    void Watch(Situation situation, StagedPitch pitch, Action step)
    {
        stage.Begin(situation);
        // Hooked on after Begin, so the callback sees nothing of the setting up. It must come off
        // again, or later steps would still call into the finished test.
        World.onFixedStepped += step;
        stage.Play(pitch);
        World.onFixedStepped -= step;
    }

    [Theory]
    [InlineData(22, 36, 92)]
    [InlineData(-20, 68, 30)]
    [InlineData(-15, 13, 95)]
    [InlineData(18, 36, 150)]
    public void A_batted_ball_stays_in_the_picture_below_the_score(float direction, float elevation, float distance)
    {
        List<Vector2> seen = [];
        // Without runners, since the picture leaves the ball for one who comes home.
        Watch(
            new(),
            new() { hit = new(direction, elevation) { distance = distance } },
            () =>
            {
                if (stage.state == GameStateType.Control && stage.match.ballMgr.ballType != BallType.None)
                    seen.Add(lens.WorldToScreenPoint(stage.match.ballMgr.GetBallPos()).AsVector2());
            }
        );
        // Assert.All passes on an empty list, so this makes sure first that the ball was really
        // followed in play.
        Assert.True(seen.Count > 100);
        // The ball is put back on the bat in the first step.
        Assert.All(seen.Skip(1), place => Assert.True(place is { X: > 40 and < 1240, Y: > 40 and < 656 }, place.ToString()));
    }

    [Theory]
    [InlineData("Run_Batted_In_", 13, 88)]
    [InlineData("Dugout_Homerun_Team_Ceremony", 36, 135)]
    [InlineData("ChangeDefender", 0, 0)]
    public void After_a_cut_scene_everybody_is_back_in_the_game(string type, float elevation, float distance)
    {
        stage.Begin(new() { bases = "2", outs = 2 });
        // A set, because the same type is noted again in every step that its scene lasts.
        var (match, shown) = (stage.match, new HashSet<string>());
        void Note() => shown.Add(match.gameDirection.currDirectionType);
        World.onFixedStepped += Note;
        if (distance > 0)
            stage.Play(new() { hit = new(14, elevation) { distance = distance } });
        else
            match.gameDirection.PlayDirection(type, E_PLAYER_POSITION.ePP_SS);
        // By the next pitch the scene must have put everything back, so the checks wait until
        // then.
        stage.RunUntil(() => stage.state == GameStateType.Throw);
        World.onFixedStepped -= Note;

        // Without this the test would pass on a play that showed no scene. The row may name just
        // the beginning of a type, as "Run_Batted_In_" does.
        Assert.Contains(shown, one => one.StartsWith(type));
        Assert.DoesNotContain(World.FindAll<Animator>(), body => body.CurrentPath().EndsWith("Directing"));
        Assert.InRange(Tarq.Mechanism.Instance.GetActor(E_PLAYER_POSITION.ePP_SS)!.model!.GetPosition().Z, 30, 50);
        // Nine fielders, four umpires, two coaches, the batter and his runners.
        int runners = Tarq.Mechanism.AIFunc.GetRunnerCount(Tarq.Mechanism.RunnerCountType.normal);
        // With empty bases that makes 9 + 4 + 2 + 1 = 16. A body left over from the scene, or one
        // that is missing, changes the count.
        Assert.Equal(16 + runners, World.FindAll<Bodies.Athlete>().Count());
    }

    [Fact]
    public void An_umpire_finishes_his_call_though_the_play_is_over()
    {
        int steps = 0;
        Watch(
            new(),
            new() { hit = BattedBall.Grounder(-17) },
            () =>
            {
                var umpire = Tarq.Mechanism.Instance.JUDGE_MANAGER.GetJudge(E_PLAYER_POSITION.ePP_JUDGE_1B)!;
                steps += umpire.animator.CurrentPath().Contains(".CALL.") ? 1 : 0;
            }
        );
        // Steps times their length gives seconds: at 0.02 a step, 50 to 100 steps with the call
        // would pass.
        Assert.InRange(steps * Clock.fixedDelta, 1, 2);
    }

    [Fact]
    public void A_body_that_is_put_elsewhere_is_drawn_going_there_unless_the_camera_cuts()
    {
        stage.Begin(new());
        stage.RunUntil(() => stage.state == GameStateType.ThrowStart);
        var body = Tarq.Mechanism.Instance.GetActor(E_PLAYER_POSITION.ePP_LF)!.model!.transform!;
        // Lets the frames run, then measures how far the drawn place is from the real one.
        // ShowBetween moves the transform itself to the drawn place, so the real one is read
        // before, and ShowNow has to restore it exactly.
        float LagAfter(float seconds)
        {
            for (float passed = 0; passed < seconds; passed += stage.frameTime)
                stage.Frame();
            var real = body.position;
            StepPlaces.ShowBetween();
            float lag = Vector3.Distance(real, body.position);
            StepPlaces.ShowNow();
            Assert.Equal(real, body.position);
            return lag;
        }

        LagAfter(0.1f);
        body.position += Vector3.UnitX;
        // Of a jump of 1, at least 0.3 is still to go after 0.1 seconds, and almost nothing after
        // 0.4 more.
        Assert.InRange(LagAfter(0.1f), 0.3f, 0.95f);
        Assert.InRange(LagAfter(0.4f), 0, 0.05f);
        body.position += Vector3.UnitX;
        // The same jump with a change of camera must be closed within 0.04 seconds, far sooner
        // than the drawn way above.
        GameCamera.Inst.ActiveCamera("Stadium_Air");
        Assert.InRange(LagAfter(0.04f), 0, 0.05f);
    }
}
