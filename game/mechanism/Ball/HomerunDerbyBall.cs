/// <summary>One of the derby's balls: a copy of the match's ball that goes back to its pool some time after its flight.</summary>
public sealed class HomerunDerbyBall : BallManager
{
    const float throwScale = 1.8f;

    bool isReserved;

    public HomerunDerbyBall(BallManager ballMgr) => CreateBall(ballMgr);

    /// <summary>Taken from the pool.</summary>
    public bool isOnUse { get; private set; }
    public bool isHomerun { get; private set; }

    public bool hasLanded => ballPhysics.IsImpacted || ballPhysics.ActionTime > ballPhysics.LiveTime;

    void CreateBall(BallManager ballMgr) => Take(ballMgr.ballObject?.Copy(ballMgr.ballParent));

    public override void SetBallType(BallType type, GameObject? parent = null)
    {
        base.SetBallType(type, parent);
        if (type == BallType.ThrowBall)
            ballObject?.transform.localScale = Vector3.One * throwScale;
        if (type is not (BallType.PitchBall or BallType.HitBall or BallType.CatchBall or BallType.None))
            return;
        (isOnUse, isReserved, DestroyTime) = (type != BallType.None, false, -1);
    }

    public override void FixedUpdate(float deltaTime)
    {
        base.FixedUpdate(deltaTime);
        if (!isReserved || DestroyTime >= ballPhysics.Current_Alive_Time)
            return;
        DestroyBall();
        ResetPhysics();
    }

    /// <summary>Frees the ball so many seconds from now.</summary>
    public void ReserveDestroy(float time) => (isReserved, DestroyTime) = (true, ballPhysics.Current_Alive_Time + time);

    public bool isReserveDestroy() => isReserved;

    public override void Reset()
    {
        isHomerun = false;
        base.Reset();
    }

    public void SetIsHomerun(bool bFlag) => isHomerun = bFlag;
}
