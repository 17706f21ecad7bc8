/*
 * Runs the ball object from one role to the next. SetBallType is the hub: it re-parents, scales,
 * shows or hides the ball and its effects, and the catch, release and reset methods all go through
 * it. Hits and throws fill BallPhysics through Aim and then launch it. From there FixedUpdate
 * moves the ball along the built path, while Update handles the mark under a fly ball and hides a
 * throw whose time is up. Take must have found a ball first; without one the role, launch and
 * update methods leave the scene alone.
 */
using Tarq.Mechanism;

/// <summary>Owns the one ball of a match and switches it between its roles.</summary>
public partial class BallManager
{
    /// <summary>The height from which the mark under a batted ball is cast.</summary>
    const float indicatorHeight = 5;

    /// <summary>The mark grows from the smallest size to the largest while the ball climbs so many metres.</summary>
    const float smallestIndicator = 0.5f,
        largestIndicator = 8,
        indicatorClimb = 50;

    public GameObject? ballObject;
    public GameObject? ballShadow;
    BallSpin? ballAnimation;

    /// <summary>Null only in a scene without a ball.</summary>
    public BallPhysics ballPhysics = null!;
    public BallType ballType = BallType.None;
    public GameObject? ballIndicator;
    GameObject? ballTrail;

    /// <summary>Seconds of flight after which a thrown ball is hidden; -1 for never.</summary>
    public float DestroyTime = -1;

    /// <summary>Where the ball hangs in the scene while nobody holds it.</summary>
    public Transform? ballParent;

    /// <summary>The hand that holds the ball.</summary>
    Transform? catchPlayerTransfrom;

    public void Initialize() => Take(World.Find("BaseBall"));

    protected void Take(GameObject? ball)
    {
        ballObject = ball;
        if (ballObject == null)
            return;
        // Read before SetBallType below, which hangs the ball under this parent again whenever no
        // holder is given.
        ballParent = ballObject.transform.parent;
        ballTrail = ballObject.Find("Eff_Trail_1");
        ballShadow = ballObject.Find("SHProjector");
        ballIndicator = ballObject.Find("BallPos");
        ballAnimation = ballObject.GetInChildren<BallSpin>();
        ballPhysics = ballObject.GetOrAdd<BallPhysics>();
        ballPhysics.Initialize();
        SetBallType(BallType.None);
        splineBall = new();
        throwDistance = PitchingDistance;
    }

    /// <summary>
    /// None hides the ball and returns before shadow and spin are touched. CatchBall also resets
    /// the physics, so the path of the last flight no longer moves a ball that is in a hand. A null
    /// parent takes the ball out of whatever held it.
    /// </summary>
    public virtual void SetBallType(BallType type, GameObject? parent = null)
    {
        catchPlayerTransfrom = null;
        ballType = type;
        if (ballObject == null)
            return;
        SetParent(parent);
        // Has to follow SetParent, which sets the scale back to one.
        ballObject.transform.localScale =
            Vector3.One
            * type switch
            {
                BallType.PitchBall => 1.2f,
                BallType.ThrowBall or BallType.HitBall or BallType.LoseBall => 1.3f,
                BallType.CatchBall => 0.8f,
                _ => 1,
            };
        ballTrail?.SetActive(type is BallType.ThrowBall or BallType.HitBall or BallType.LoseBall);
        ballIndicator?.SetActive(type == BallType.HitBall);
        ballObject.SetActive(type != BallType.None);
        if (type == BallType.None)
            return;
        bool isHeld = type == BallType.CatchBall;
        ballShadow?.SetActive(!isHeld);
        ballAnimation?.isPlaying = !isHeld;
        if (isHeld)
            ResetPhysics();
    }

    /// <summary>Puts the ball into an object, or lets it go where it is.</summary>
    void SetParent(GameObject? go)
    {
        if (ballObject?.transform is not { } ball)
            return;
        ball.SetParent(go?.transform ?? ballParent);
        if (go != null)
            ball.localPosition = Vector3.Zero;
        ball.localScale = Vector3.One;
        ball.localRotation = Quaternion.Identity;
        ball.GetComponent<FixedMotion>()?.Restart();
    }

    /// <summary>
    /// Builds the path only; the role changes in OnHit. Unlike a throw, the force is in the game's
    /// units and is converted to momentum in the launch.
    /// </summary>
    public void MakeHitBall(
        Vector3 Pos,
        float LHValue,
        float LRValue,
        float hitForce,
        bool bSlice = false,
        float fSliceAngle = 0,
        float fSlicePoint = 0
    )
    {
        if (ballObject == null)
            return;
        Aim(Pos, BallPhysicsUtil.YawRotation(LRValue), LHValue, true);
        // Yaw and slice come after Aim, whose reset clears them. The yaw is given twice, as the
        // frame of the first arc and as a number; a throw has its direction in the frame alone and
        // keeps a yaw of 0.
        ballPhysics.SetLRDegree(LRValue);
        ballPhysics.SetSlice(bSlice, fSliceAngle, fSlicePoint);
        ballPhysics.Launch(hitForce, isConverted: false, isThrow: false);
        ClearTrail();
    }

    /// <param name="speed">Momentum: metres a second times the ball's mass.</param>
    public void MakeThrowBall(Vector3 Pos, Vector3 dir, float LHValue, float speed, bool AirResist = true) =>
        Throw(BallType.ThrowBall, Pos, dir, LHValue, speed, AirResist);

    /// <summary>
    /// Flies without air resistance. This role also has normal scale and no trail, and Update does
    /// not hide it by DestroyTime.
    /// </summary>
    public void MakeDirectionalThrowBall(Vector3 Pos, Vector3 dir, float LHValue, float speed) =>
        Throw(BallType.DirectionThrowBall, Pos, dir, LHValue, speed, false);

    void Throw(BallType type, Vector3 from, Vector3 direction, float elevation, float momentum, bool hasAir)
    {
        if (ballObject == null)
            return;
        ClearTrail();
        // Each throw drops the limit of the one before, so SetDestroyTime takes effect only when
        // called after the throw.
        DestroyTime = -1;
        Release(type, from);
        Aim(from, Vec.LookRotation(direction), elevation, hasAir);
        // A direction without numbers must be refused like any other such input.
        ballPhysics.Launch(float.IsFinite(direction.LengthSquared()) ? momentum : float.NaN, isConverted: true, isThrow: true);
    }

    void Aim(Vector3 from, Quaternion frame, float elevation, bool hasAir)
    {
        // The reset comes first because it turns air resistance back on and zeroes the frame,
        // angles and start that are set next.
        ballPhysics.Initialize();
        ballPhysics.SetAirResist(hasAir);
        ballPhysics.SetRotation(frame);
        ballPhysics.SetMass(BallPhysicsUtil.cfBallMass);
        ballPhysics.SetLHDegree(elevation);
        ballPhysics.SetStartPos(from);
    }

    /// <summary>
    /// The role changes even when the position is not finite; the ball then stays where it is
    /// instead of taking on a broken transform.
    /// </summary>
    void Release(BallType type, Vector3 at)
    {
        SetBallType(type);
        if (float.IsFinite(at.LengthSquared()))
            ballObject?.transform.position = at;
    }

    void ClearTrail() => ballTrail?.GetComponent<BallTrail>()?.Clear();

    public void OnHit(Vector3 hitPos) => Release(BallType.HitBall, hitPos);

    public void OnLoseBall(Vector3 hitPos) => Release(BallType.LoseBall, hitPos);

    public void CatchTheBall(GameObject? go, Transform? catchPTransfrom = null)
    {
        // SetBallType clears the holding hand, so the hand is stored after it.
        SetBallType(BallType.CatchBall, go);
        catchPlayerTransfrom = catchPTransfrom;
        if (catchPTransfrom != null)
            Match.GameCamera.Inst.SetTarget(catchPTransfrom.gameObject);
    }

    public void Update()
    {
        if (ballObject == null)
            return;
        // The mark follows the ball until the first contact. Once hidden it stays so, because the
        // active check fails until the ball takes the HitBall role again.
        if (ballType == BallType.HitBall && ballPhysics.ActionTime <= ballPhysics.LiveTime && ballIndicator is { activeSelf: true })
        {
            if (ballPhysics.IsImpacted)
                ballIndicator.SetActive(false);
            else
                UpdateBallIndicator();
        }
        if (ballType == BallType.ThrowBall && DestroyTime > 0 && DestroyTime < ballPhysics.ActionTime)
            DestroyBall();
    }

    void UpdateBallIndicator()
    {
        if (ballIndicator == null)
            return;
        var ball = GetBallPos();
        ballIndicator.transform.position = ball with { Y = indicatorHeight };
        // The size goes by the ball's height: at 25 of the 50 metres it is 0.5 + 7.5 * 0.5 = 4.25.
        ballIndicator.GetComponent<GroundMark>()?.size = Vec.Lerp(smallestIndicator, largestIndicator, ball.Y / indicatorClimb);
    }

    public virtual void FixedUpdate(float deltaTime) => ballPhysics?.UpdatePosition(deltaTime);

    /// <summary>
    /// The callback outlives launches and resets, since Initialize of the physics does not clear
    /// it. Null stops the reports.
    /// </summary>
    public void SetReportCallBack(BallReportCallBack? callback) => ballPhysics?.SetReportFunction(callback);

    public void SetDestroyTime(float fTime) => DestroyTime = fTime;

    public void DestroyBall() => SetBallType(BallType.None);

    /// <summary>
    /// SetBallType returns early for None, so the path has to be cleared here as well.
    /// </summary>
    public virtual void Reset()
    {
        Release(BallType.None, Vector3.Zero);
        ResetPhysics();
    }

    public void ResetPhysics() => ballPhysics?.Initialize();

    public Vector3 GetBallPos() => ballObject?.transform.position ?? Vector3.Zero;
}
