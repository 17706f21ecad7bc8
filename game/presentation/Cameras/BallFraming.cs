using Tarq.Mechanism;

namespace Match;

/// <summary>
/// Keeps the ball, and the fielder who waits for it, in the picture. It takes the aim that the camera's movers have set in this step
/// and the lens that they want, and turns and opens only as far as it must: wide under a high fly, and closing in as the ball comes down.
/// </summary>
public sealed class BallFraming : Component
{
    /// <summary>Degrees of the widest lens. Under a ball that is higher still, the fielder leaves the picture.</summary>
    const float widestView = 46;

    /// <summary>Shares of the way from the middle of the picture to its edges within which both stay; the score covers the top.</summary>
    const float above = 0.58f,
        below = 0.55f,
        aside = 0.66f;

    /// <summary>The share beyond which the ball never gets while the camera catches up.</summary>
    const float limit = 0.76f;

    /// <summary>Shares a second of the way to the wanted aim, and to a wider and a narrower lens.</summary>
    const float turning = 7,
        opening = 6,
        closing = 2.5f;

    const float fielderChest = 1;

    /// <summary>Degrees to the right and upwards.</summary>
    Vector2 aim;
    float view,
        moversView;

    static GameCamera game => GameCamera.Inst;
    Camera lens => field ??= GetComponent<Camera>()!;

    /// <summary>Takes over from where the camera looks now, until the next cut.</summary>
    public void Begin()
    {
        (aim, view, moversView) = (Bearing(transform.forward), lens.fieldOfView, lens.fieldOfView);
        enabled = true;
    }

    /// <summary>For the movers: while the ball is framed, the lens that they set is a wish that is widened where the picture needs it.</summary>
    public static void SetView(Camera lens, float degrees)
    {
        if (lens.GetComponent<BallFraming>() is { enabled: true } framing)
            framing.moversView = degrees;
        else
            lens.fieldOfView = degrees;
    }

    static Vector2 Bearing(Vector3 way) =>
        new Vector2(MathF.Atan2(way.X, way.Z), MathF.Atan2(way.Y, way.Flat().Length())) * Angles.toDegrees;

    /// <summary>Its bearing by the short way round from the present aim.</summary>
    Vector2 Nearby(Vector3 way)
    {
        var bearing = Bearing(way);
        return bearing with { X = aim.X + MathF.IEEERemainder(bearing.X - aim.X, 360) };
    }

    /// <summary>Whoever is about to get the ball, or the seats where it will come down; null for nobody.</summary>
    static Vector3? Destination(GameObject ball)
    {
        if (game.actionType == CameraActionType.TraceHomerun || game.gameMgr?.gameInfo.hitResult is HitResult.Homerun)
            return ball.GetComponent<BallPhysics>()?.GetImpactPosition(0);
        var defense = PlayEngine.DEFENSE_MANAGER;
        var fielder = PlayEngine.BALL_MANAGER.ballType switch
        {
            BallType.HitBall when defense.HIT_CATCH_MANAGER.SetupDone => defense.HIT_CATCH_MANAGER.CatchPlayer,
            BallType.ThrowBall => defense.THROW_CATCH_MANAGER.Player,
            _ => null,
        };
        return fielder is { isDestroyed: false } ? fielder.FootStepPos with { Y = fielderChest } : null;
    }

    protected override void OnFixedStep()
    {
        if (GameCamera.isMatchPaused || game.isLock || game.gameMgr is not { } match)
            return;
        // The derby has balls of its own.
        if (game.goTarget is { } ball && (match.isHomerunDerby ? ball.activeSelf : match.ballMgr.ballType != BallType.None))
            Follow(ball);
        transform.eulerAngles = new(-aim.Y, aim.X, 0);
        lens.fieldOfView = view;
    }

    void Follow(GameObject ball)
    {
        var moversAim = Nearby(transform.forward);
        var atBall = Nearby(ball.transform.position - transform.position);
        var atFielder = Destination(ball) is { } place ? Nearby(place - transform.position) : atBall;
        Vector2 least = Vector2.Min(atBall, atFielder),
            most = Vector2.Max(atBall, atFielder);

        float aspect = Host.canvasSize.X / Host.canvasSize.Y;
        float needed = Math.Max((most.Y - least.Y) * 2 / (above + below), (most.X - least.X) / aside / aspect);
        float wantedView = Math.Max(moversView, Math.Min(needed, widestView));
        view = float.Lerp(view, wantedView, (wantedView > view ? opening : closing) * Clock.fixedDelta);

        var half = new Vector2(aspect, 1) * view / 2;
        Vector2 Holding(Vector2 middle, Vector2 subject) =>
            Vector2.Clamp(middle, subject - half * new Vector2(aside, above), subject + half * new Vector2(aside, below));
        var wantedAim = Holding(Holding(moversAim, atFielder), atBall);
        aim = Vector2.Clamp(Vector2.Lerp(aim, wantedAim, turning * Clock.fixedDelta), atBall - half * limit, atBall + half * limit);
    }
}
