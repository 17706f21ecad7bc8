/// <summary>A curve through objects of the scene, for a camera to ride on.</summary>
public sealed class BSpline : Component
{
    const int fewestPoints = 4;

    BSplineControlPoint[] m_controlPoints = [];
    Spline? m_Spline;

    protected override void OnStart() => Initialize();

    bool Initialize()
    {
        // With too few points the curve stays unset at the start, and FindPosition answers with
        // zero.
        if (m_controlPoints.Length < fewestPoints)
        {
            Log.Warning(m_controlPoints.Length == 0 ? "BSpline, No Control Point..." : "BSpline, Control Point Length <= 3");
            return false;
        }
        // A new curve takes over the rotation settings of the one it replaces.
        m_Spline = new() { m_Rotation = m_Spline?.m_Rotation ?? Quaternion.Identity, m_bApplyRotate = m_Spline?.m_bApplyRotate ?? false };
        // The positions are copied here, so moving a control point afterwards does not bend the
        // curve.
        return m_Spline.Initialize(m_controlPoints.Length, [.. m_controlPoints.Select(point => point.transform.position)]);
    }

    /// <summary>
    /// The movers pass the share of the time that has gone by, from 0 to just under 1.
    /// </summary>
    public Vector3 FindPosition(float fDelta) => m_Spline?.FindPosition(fDelta) ?? Vector3.Zero;

    // Nothing in the game uses these.
    public void SetRotation(Quaternion rotation) => m_Spline?.SetRotation(rotation);

    public void SetApplyRotation(bool apply) => m_Spline?.SetApplyRotate(apply);

    public void Clean() => m_Spline = null;
}

public sealed class BSplineControlPoint : Component
{
    /// <summary>
    /// Where the point stood at its start, even if it moves later.
    /// </summary>
    Vector3 cachedPosition;

    protected override void OnStart() => cachedPosition = transform.position;

    public Vector3 GetPosition() => cachedPosition;
}
