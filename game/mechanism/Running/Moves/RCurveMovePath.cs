namespace Tarq.Mechanism;

/// <summary>One section of a run path, at one speed: a straight lead-in, then a curve to the base.</summary>
public sealed class RCurveMovePath : RMovePath
{
    RunPathData currPath { get; }

    /// <summary>The section itself is stretched to the duration, which differs only when the other client planned the run.</summary>
    public RCurveMovePath(List<RunPathData> curvePathList, RunPathData pathData, float startTime, float duration)
    {
        moveType = RMoveType.Curve;
        isLookAt = true;
        this.startTime = startTime;
        forecastPath = curvePathList;
        currPath = pathData;
        if (pathData.reachTime > 0)
            pathData.linearMoveTime *= duration / pathData.reachTime;
        pathData.reachTime = duration;
    }

    public override Vector3 GetEndPos() => currPath.endPos;

    public override float GetReachTime() => currPath.reachTime;

    public override Vector3 GetPathPos(float fTime) => CalcCurvePath(fTime - startTime);

    /// <summary>The point of a section's quadratic Bézier curve at a parameter from 0 to 1.</summary>
    public static Vector3 PointOnCurve(RunPathData section, float u) =>
        (1 - u) * (1 - u) * section.startCurvePos + 2 * u * (1 - u) * section.bazierCurvePos + u * u * section.endPos;

    Vector3 CalcCurvePath(float elapsed)
    {
        var section = currPath;
        if (elapsed > section.reachTime)
            return Arrive();
        if (elapsed <= 0)
            return section.startPos;
        if (elapsed < section.linearMoveTime)
            return Vec.Lerp(section.startPos, section.startCurvePos, elapsed / section.linearMoveTime);

        float curveLength = section.totalDist - Vector3.Distance(section.startPos, section.startCurvePos);
        float share = (elapsed - section.linearMoveTime) / (section.reachTime - section.linearMoveTime);
        return PointOnCurve(section, ParameterAt(share * curveLength));
    }

    float ParameterAt(float distance)
    {
        var pieces = currPath.curveSectionList;
        for (int i = 0; i < pieces.Count; i++)
        {
            if (distance <= pieces[i])
                return (i + Vec.Clamp01(distance / pieces[i])) / pieces.Count;
            distance -= pieces[i];
        }
        return 1;
    }

    public override string ToString() =>
        $"Curve Path Start Time : {startTime}, End Time : {endTime}, Start Pos : {startPos}, End Position : {endPos}";

    // Nothing in the game uses these.
    /// <summary>All sections that the runner may need from the base at which he began the play.</summary>
    List<RunPathData> forecastPath { get; }

    public override Vector3 GetStartPos() => currPath.startPos;
}
