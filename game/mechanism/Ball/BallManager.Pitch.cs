using Tarq.Mechanism;

public partial class BallManager
{
    /// <summary>The height over the rubber from which a pitch's curve is aimed.</summary>
    const float aimHeight = 0.8f;

    /// <summary>How far along its curve the ball is first shown.</summary>
    const float releaseParameter = 0.05f;

    /// <summary>Null only in a scene without a ball.</summary>
    public Spline splineBall = null!;

    /// <summary>Where the pitch crosses the plate.</summary>
    public Vector2 splineZeroPos;

    /// <summary>The pitch's time in the air over the time it takes to the plate.</summary>
    public float pitchRatio;
    public float pitchTiming;

    /// <summary>The parameter of the curve at the plate.</summary>
    float zeroRatio;
    public float throwDistance;

    static float PitchingDistance => DefaultCommonTBL.GetData(DefaultCommonData.Pitching_Distance);

    public Spline BuildSplinePoint(BallData ballData, float fRatio, Vector3 beginPos, Vector3 endPos, bool bAI = false)
    {
        SetBallType(BallType.PitchBall);
        return BuildSplinePoint(ballObject, throwDistance, ballData, fRatio, beginPos, endPos);
    }

    /// <summary>Replaces the curve, and leaves the ball alone.</summary>
    public Spline BuildSplinePoint_Sample(BallData ballData, float fRatio, Vector3 beginPos, Vector3 endPos) =>
        BuildSplinePoint(null, throwDistance, ballData, fRatio, beginPos, endPos);

    /// <summary>Aims the pitch's curve at its target, then shifts it so that it starts in the pitcher's hand, and aims it again.</summary>
    Spline BuildSplinePoint(GameObject? goBall, float throwDist, BallData ballData, float fRatio, Vector3 beginPos, Vector3 endPos)
    {
        var spline = splineBall ??= new();
        pitchRatio = pitchTiming = 0;
        var points = new Vector3[ballData.count];
        for (int i = 0; i < points.Length; i++)
            points[i] = Vec.Lerp(ballData.SPMin[i], ballData.SPMax[i], fRatio);
        spline.Initialize(points.Length, points);
        spline.SetRatio(fRatio);
        spline.SetApplyRotate(true);
        void Place(Vector3 start)
        {
            spline.SetStartPos(start);
            spline.SetRotation(Vec.LookRotation(endPos - new Vector3(start.X, start.Y + aimHeight, throwDist)));
        }

        Place(new(0, 0, beginPos.Z));
        var shift = beginPos - spline.FindPosition(0);
        Place(shift with { Z = beginPos.Z + shift.Z });
        zeroRatio = ballData.GetZeroPosTime(fRatio);
        splineZeroPos = new(endPos.X, endPos.Y);
        goBall?.transform.rotation = spline.GetRotation();
        goBall?.transform.position = spline.FindPosition(releaseParameter);
        return spline;
    }

    /// <param name="ballSpeed">The seconds that the pitch takes to the plate.</param>
    public void UpdateBallLocation(float time, float ballSpeed)
    {
        if (ballType != BallType.PitchBall || pitchRatio >= 1)
            return;
        pitchRatio = time / ballSpeed;
        pitchTiming = time;
        ballObject?.transform.position = FindPosition(pitchRatio);
    }

    /// <summary>Where the pitch is; at 1 it is over the plate.</summary>
    public Vector3 FindPosition(float delta) => splineBall?.FindPosition(zeroRatio * delta) ?? Vector3.Zero;

    // Nothing in the game uses these.
    public Spline BuildSplinePoint_Tool(BallData ballData, float fRatio, Vector3 beginPos, Vector3 endPos, bool CRSpline)
    {
        SetBallType(BallType.PitchBall);
        var spline = BuildSplinePoint(ballObject, 0, ballData, fRatio, beginPos, endPos);
        spline.isTool = CRSpline;
        return spline;
    }

    public void SetThrowDistance(float dist)
    {
        throwDistance = dist;
        splineBall?.SetThrowRatio(dist / PitchingDistance);
    }
}
