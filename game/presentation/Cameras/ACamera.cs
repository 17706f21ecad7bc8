/*
 * Camera behaviours that steer the shared GameCamera through its movers. Setup aims the camera and
 * starts the eases, and UpdateTrace then corrects the aim or place on the fixed step. Behaviours
 * that aim directly first clear the smooth look-at, which would otherwise turn the camera too.
 * Those that use the ball framing begin it last, because it starts from the aim the camera has at
 * that moment.
 */
using Tarq.Mechanism;
using PlayUtility = Tarq.Mechanism.Utility;

namespace Match;

/// <summary>A way of following the play. It keeps no state: the camera and its movers do.</summary>
public abstract class ACamera
{
    /// <summary>Nothing is looked at below this height.</summary>
    public const float defaultTargetY = 0.9f;

    protected static GameCamera game => GameCamera.Inst;

    public abstract void Setup(GameObject? target);

    public virtual void UpdateFOV() { }

    /// <summary>Once a fixed step.</summary>
    public virtual void UpdateTrace() { }

    /// <summary>
    /// Replaces the height, so a ball at 12 is looked at as if at 0.9; NotBelowLookHeight would
    /// leave it at 12 and only raise one at 0.3.
    /// </summary>
    protected static Vector3 AtLookHeight(Vector3 place) => place with { Y = defaultTargetY };

    protected static Vector3 NotBelowLookHeight(Vector3 place) => place with { Y = Math.Max(place.Y, defaultTargetY) };
}

public sealed class TraceTargetCamera : ACamera
{
    public override void Setup(GameObject? target) => game.SetSmoothLookAt(target);
}

public sealed class HomerunCamera : ACamera
{
    /// <summary>Degrees of the lens on the seats where the ball comes down.</summary>
    const float landingView = 10;

    public override void Setup(GameObject? target)
    {
        game.SetTarget(target);
        game.SetSmoothLookAt(null);
        // Without a ball to follow, the lens and framing stay as they are.
        if (target?.GetComponent<BallPhysics>() == null)
            return;
        game.SetLookAt(target);
        // -1 starts from the present lens. Once framing has begun, the 10 degrees are only a wish,
        // widened when the ball or its landing place would leave the picture.
        game.camSmoothFov?.Set(-1, landingView, 0, 1);
        game.camFraming?.Begin();
    }

    public override void UpdateTrace() => game.SetLookAt(game.TargetPos);
}

/// <summary>Stays behind the batter, on the line from the ball through his neck.</summary>
public sealed class BatterLinkCamera : ACamera
{
    const float distance = 5,
        height = 1.5f,
        moveTime = 0.1f;

    public override void Setup(GameObject? target) => game.SetSmoothLookAt(target);

    public override void UpdateTrace()
    {
        if (PlayEngine.GetActor(E_PLAYER_POSITION.ePP_BATTER)?.model?.neck?.transform.position is not { } neck)
            return;
        // With the ball at z 10 and the neck at z 0, the camera belongs near z -5; its height is
        // then fixed at 1.5, whatever the slope of the line.
        var behind = neck + (neck - game.TargetPos).Normalized() * distance;
        // Set starts again from the present position at each step, so the camera trails the moving
        // point instead of jumping to it.
        game.camMove?.Set(behind with { Y = height }, 0, moveTime);
    }
}

public sealed class WildPitchCamera : ACamera
{
    const float lookHeight = 2;

    public override void Setup(GameObject? target)
    {
        PlayUtility.CalcWildPitchCam(out var ball, out _);
        game.camPosLook?.Set(new(0, lookHeight, 3), ball, 0, 1);
        game.SetSmoothLookAt(null);
    }

    public override void UpdateTrace()
    {
        // True only between the set-up of the chase and its end; before and after, the aim is the
        // camera's target.
        bool isChased = PlayEngine.DEFENSE_MANAGER.LOSE_BALL_CATCH_MANAGER is { SetupDone: true, PlayDone: false };
        game.SetLookAt((isChased ? PlayUtility.GetPosForCam() : game.TargetPos) with { Y = lookHeight });
    }
}

public sealed class StealDefenseCamera : ACamera
{
    public override void Setup(GameObject? target)
    {
        game.SetSmoothLookAt(null);
        if (target != null)
            game.SetLookAt(AtLookHeight(target.transform.position));
        game.camFraming?.Begin();
    }

    public override void UpdateTrace() => game.SetLookAt(AtLookHeight(game.TargetPos));
}

/// <summary>A third strike has got away: rises behind the plate, and follows the ball or whoever has it.</summary>
public sealed class NotOutCamera : ACamera
{
    const float delay = 0.5f,
        duration = 2,
        view = 25;

    public override void Setup(GameObject? target)
    {
        game.SetSmoothLookAt(null);
        game.camPosLook?.Set(new(0, 1, 1), new(0, 2, 10), 0, duration);
        // The rise starts half a second after the turn and so ends at 2.5 seconds.
        game.camMove?.Set(new(0, 15, -15), delay, duration);
        game.camSmoothFov?.Set(-1, view, delay, duration);
    }

    public override void UpdateTrace()
    {
        if (PlayEngine.BALL_MANAGER is not { } ball || game.camPosLook is not { } look)
            return;
        // A loose ball uses the utility's point; otherwise the feet of the player who has the
        // ball, or the ball itself if nobody has.
        var place =
            ball.ballType == BallType.LoseBall
                ? PlayUtility.GetPosForCam()
                : PlayEngine.GetDPlayer(PlayEngine.DEFENSE_MANAGER.BallHavePlayer)?.FootStepPos ?? ball.GetBallPos();
        // Moves the end of the running ease, so the opening swing lands on the play. Once the ease
        // has stopped it no longer turns the camera, and the aim is set directly.
        look.target = NotBelowLookHeight(place);
        if (!look.isRunning)
            game.SetLookAt(look.target);
    }
}
