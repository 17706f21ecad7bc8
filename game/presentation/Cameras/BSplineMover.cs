/// <summary>Moves a camera along a curve while it looks at an object.</summary>
public sealed class BSplineMover : Component
{
    public GameObject? m_CameraTarget;
    BSpline m_MoveSpline = null!;
    Camera m_RenderCamera = null!;
    public float fMoveTime;
    public bool bLoop;
    bool bAnimOnActive = true;
    float fAnimTime;
    bool bActive;
    bool bComplete;

    /// <summary>Looks at the ground below the target.</summary>
    bool m_bGroundMode;

    /// <summary>
    /// The "or" keeps a SetActive that came before the start.
    /// </summary>
    protected override void OnStart() => bActive |= bAnimOnActive;

    /// <summary>
    /// Rewinds as well, so a finished move can be played again.
    /// </summary>
    public void SetActive() => (bActive, bComplete, fAnimTime) = (true, false, 0);

    protected override void OnFrame()
    {
        if (!bActive)
            return;
        // Losing the target ends the move, and only SetActive revives it.
        if (m_CameraTarget == null)
        {
            (bActive, bComplete) = (false, true);
            return;
        }
        fAnimTime += Clock.delta;
        // The division is reached only while time remains, so a move time of 0 never divides.
        if (fAnimTime < fMoveTime)
            m_RenderCamera.transform.position = m_MoveSpline.FindPosition(fAnimTime / fMoveTime);
        else if (bLoop)
            fAnimTime = 0;
        else
            bComplete = true;
        // Runs after the ride has ended too: the camera stays in place and keeps turning to the
        // target.
        var target = m_CameraTarget.transform.position;
        m_RenderCamera.transform.LookAt(m_bGroundMode ? target with { Y = 0 } : target);
    }

    // Nothing in the game uses this.
    public void SetGroundMode(bool value) => m_bGroundMode = value;
}

/// <summary>Moves a camera along one curve and what it looks at along another.</summary>
public sealed class BSplineTargetMover : Component
{
    BSpline camTarget = null!,
        moveCamera = null!;
    public float fMoveTime;
    public bool bLoop;
    bool bAnimOnActive = true;
    float fAnimTime;
    bool bActive;

    protected override void OnStart() => bActive |= bAnimOnActive;

    /// <summary>
    /// Does not rewind: the time already played is kept.
    /// </summary>
    public void SetActive() => bActive = true;

    protected override void OnFrame()
    {
        if (!bActive)
            return;
        fAnimTime += Clock.delta;
        if (fAnimTime < fMoveTime)
        {
            // Each curve's own object rides along it. That does not disturb the curve, which holds
            // copied positions. The target must move before LookAt, or the camera would aim at its
            // place of the frame before.
            camTarget.transform.position = camTarget.FindPosition(fAnimTime / fMoveTime);
            moveCamera.transform.position = moveCamera.FindPosition(fAnimTime / fMoveTime);
            moveCamera.transform.LookAt(camTarget.transform.position);
        }
        else if (bLoop)
            fAnimTime = 0;
    }
}
