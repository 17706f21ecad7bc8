/// <summary>A curve through three or more points, which pitches and moving cameras follow. Its parameter goes from 0 to 1.</summary>
public sealed class Spline
{
    int m_OrigNumPoints;
    Vector3[] m_OrigPoints = [];
    public Quaternion m_Rotation = Quaternion.Identity;
    Vector3 m_StartPos;

    /// <summary>Kept for the owner.</summary>
    float m_fRatio;
    bool bInitialize;

    /// <summary><see cref="FindPosition(float)"/> turns and moves the curve.</summary>
    public bool m_bApplyRotate;

    /// <summary>Stretches the curve in depth.</summary>
    public float m_fThrowRatio = 1;
    public bool isTool;

    public bool Initialize(int numPoints, Vector3[] points)
    {
        m_OrigNumPoints = numPoints;
        m_OrigPoints = points[..numPoints];
        m_fRatio = 0;
        return bInitialize = true;
    }

    static Vector3 tangent(Vector3 p1, Vector3 p2) => (p1 - p2) / 2;

    /// <summary>Hermite pieces; before the last two, height and depth follow the parabola through the next three points.</summary>
    public Vector3 FindSplinePoint(float fDelta)
    {
        if (!bInitialize || m_OrigNumPoints < 2)
            return Vector3.Zero;
        var p = m_OrigPoints;
        int last = m_OrigNumPoints - 1;
        float place = last * Math.Min(fDelta, 1);
        int a = Math.Clamp((int)place, 0, last - 1);
        float u = place - a,
            rest = 1 - u;

        var leaving = tangent(p[a + 1], p[Math.Max(a - 1, 0)]);
        var arriving = tangent(p[Math.Min(a + 2, last)], p[a]);
        var start = rest * rest * (1 + 2 * u) * p[a];
        var end = u * u * (3 - 2 * u) * p[a + 1];
        var point = start + u * rest * rest * leaving + end - u * u * rest * arriving;
        if (a < last - 2)
        {
            Vector3 first = p[a + 1] - p[a],
                second = p[a + 2] - p[a + 1];
            point = (p[a] + u * first - u * rest * (second - first) / 2) with { X = point.X };
        }
        return point with { Z = point.Z * m_fThrowRatio };
    }

    public Vector3 FindPosition(float fDelta) => m_bApplyRotate ? FindPosition(m_Rotation, m_StartPos, fDelta) : FindSplinePoint(fDelta);

    Vector3 FindPosition(Quaternion rotation, Vector3 startPos, float fDelta) =>
        Vector3.Transform(FindSplinePoint(fDelta), rotation) + startPos;

    public void SetRatio(float ratio) => m_fRatio = ratio;

    public void SetThrowRatio(float ratio) => m_fThrowRatio = ratio;

    public void SetRotation(Quaternion rotation) => m_Rotation = rotation;

    public Quaternion GetRotation() => m_Rotation;

    public void SetApplyRotate(bool apply) => m_bApplyRotate = apply;

    public void SetStartPos(Vector3 position) => m_StartPos = position;

    // Nothing in the game uses these.
    public Vector3 FindABSPosition(float fDelta) => FindSplinePoint(fDelta);

    public float GetRatio() => m_fRatio;

    public bool GetApplyRotate() => m_bApplyRotate;
}
