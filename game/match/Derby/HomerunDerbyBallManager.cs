using Tarq.Mechanism;

namespace Match;

/// <summary>The balls of a home-run derby, of which several fly at once.</summary>
public sealed class HomerunDerbyBallManager
{
    const int Count = 10;

    HomerunDerbyBall[] homerunRaceBalls { get; set; } = [];
    HomerunDerbyBall? LastHitBall { get; set; }

    public void Initialize()
    {
        homerunRaceBalls = [.. Enumerable.Range(0, Count).Select(_ => new HomerunDerbyBall(PlayEngine.BALL_MANAGER))];
        foreach (var ball in homerunRaceBalls)
            ball.SetReportCallBack(ActState.OnBallReport_HomerunRace);
        LastHitBall = null;
    }

    IEnumerable<HomerunDerbyBall> InUse(BallType type) => homerunRaceBalls.Where(ball => ball.isOnUse && ball.ballType == type);

    /// <summary>The ball in the pitcher's hand, or else a free one.</summary>
    HomerunDerbyBall? GetAttachBall() => InUse(BallType.CatchBall).FirstOrDefault() ?? GetUnusedBall();

    /// <summary>When all are in use, the one that was hit longest ago.</summary>
    HomerunDerbyBall? GetUnusedBall() =>
        Array.Find(homerunRaceBalls, ball => !ball.isOnUse) ?? InUse(BallType.HitBall).MaxBy(ball => ball.ballPhysics.Current_Alive_Time);

    public HomerunDerbyBall? GetOnPitchBall() => InUse(BallType.PitchBall).FirstOrDefault();

    /// <summary>Seconds since the release of the ball that is being pitched; -1 without one.</summary>
    public float GetPitchTiming() => GetOnPitchBall()?.pitchTiming ?? -1;

    /// <summary>A batted ball that has come down and is not yet on its way back to the pool.</summary>
    public HomerunDerbyBall? GetImpactBall() => InUse(BallType.HitBall).FirstOrDefault(ball => ball.hasLanded && !ball.isReserveDestroy());

    public HomerunDerbyBall? GetLastHitBall() => LastHitBall is { isOnUse: true, ballType: BallType.HitBall } ? LastHitBall : null;

    public GameObject? GetLastHitBallObject() => GetLastHitBall()?.ballObject;

    public Spline? BuildSplinePoint(BallData ballData, float fRatio, Vector3 beginPos, Vector3 endPos) =>
        GetAttachBall()?.BuildSplinePoint(ballData, fRatio, beginPos, endPos);

    /// <summary>Launches the ball that was being pitched.</summary>
    public HomerunDerbyBall? MakeHitBall(
        Vector3 pos,
        float LHValue,
        float LRValue,
        float hitForce,
        bool bSlice,
        float sliceAngle,
        float slicePoint
    )
    {
        if ((GetOnPitchBall() ?? GetUnusedBall()) is not { } ball)
            return null;
        ball.Reset();
        ball.OnHit(pos);
        ball.MakeHitBall(pos, LHValue, LRValue, hitForce, bSlice, sliceAngle, slicePoint);
        return LastHitBall = ball;
    }

    public void AttachBall(Actor? actor)
    {
        if (actor?.model?.throwHand is { } hand)
            GetAttachBall()?.CatchTheBall(hand, hand.transform);
    }

    public void FixedUpdate()
    {
        foreach (var ball in homerunRaceBalls)
            ball.FixedUpdate(Clock.fixedDelta);
    }

    public void Update()
    {
        foreach (var ball in homerunRaceBalls)
            ball.Update();
    }
}
