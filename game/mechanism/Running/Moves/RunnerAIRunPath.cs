namespace Tarq.Mechanism;

/// <summary>A runner's own copy of the ways between the bases, bent to his style and timed at his speed.</summary>
public sealed class RunnerAIRunPath
{
    const float OwnBlends = -1;

    public float runSpeed;

    /// <summary>Where his curves lie between the table's tightest (0) and widest (1).</summary>
    float curveBlend;
    float linearBlend;

    /// <summary>By path type and standard base. Built once: leads and starts written into it stay for the match.</summary>
    Dictionary<runPathType, Dictionary<int, List<RunPathData>>> pathHash { get; } = [];

    public void Initialize(float curve, float line, float speed)
    {
        (curveBlend, linearBlend, runSpeed) = (curve, line, speed);
        if (pathHash.Count > 0)
            return;
        foreach (var (type, bases) in RunPathTBL.GetHashData())
            pathHash[type] = bases.ToDictionary(pair => pair.Key, pair => pair.Value.ConvertAll(row => Build_Path(row, OwnBlends)));
    }

    /// <summary>All sections from the base at which this one's runner began the play.</summary>
    public List<RunPathData>? GetPathList(RunSection section) => GetPathList(runPathType.OutField, section);

    List<RunPathData>? GetPathList(runPathType type, RunSection section) =>
        pathHash.GetValueOrDefault(type)?.GetValueOrDefault(section.playStartBase);

    public RunPathData? GetPath(RunSection section) => GetPath(runPathType.OutField, section);

    RunPathData? GetPath(runPathType type, RunSection section) =>
        GetPathList(type, section)?.Find(path => path.sectionStartBase == section.sectionStartBase);

    void Refresh()
    {
        foreach (var bases in pathHash.Values)
        foreach (var sections in bases.Values)
        {
            for (int i = 0; i < sections.Count; i++)
                sections[i] = Build_Path(sections[i], OwnBlends);
        }
    }

    public void SetRunSpeed(float speed)
    {
        runSpeed = speed;
        Refresh();
    }

    public void SetStartPos(Vector3 newPos, int stdBase, int startBase) => Change(stdBase, startBase, section => section.startPos = newPos);

    /// <summary>Lets a section begin where the acceleration ends, with its bend still near the base.</summary>
    public void ApplyAccelDist(Vector3 newPos, float distance, int stdBase, int startBase)
    {
        Change(stdBase, startBase, Shorten);

        void Shorten(RunPathData section)
        {
            section.curveDistMax = TowardsZero(section.curveDistMax);
            section.curveDistMin = TowardsZero(section.curveDistMin);
            section.linearDistMax = section.linearDistMin = 0;
            section.startPos = newPos;
        }

        float TowardsZero(float value) => value > 0 ? MathF.Max(value - distance, 0) : MathF.Min(value + distance, 0);
    }

    /// <summary>A measured and timed copy of a section. A scale other than -1 stands in for both blends.</summary>
    RunPathData Build_Path(RunPathData pathData, float forceScale)
    {
        var blends = (curveBlend, linearBlend);
        if (forceScale != OwnBlends)
            curveBlend = linearBlend = forceScale;

        var section = CopyShape(pathData);
        bool hasLeadIn = section.linearDistMin != 0 || section.linearDistMax != 0;
        section.bazierCurvePos = GetScalingPosition(section, true);
        section.startCurvePos = hasLeadIn ? GetScalingPosition(section, false) : section.startPos;
        section.totalDist = Vector3.Distance(section.startPos, section.startCurvePos);
        section.linearMoveTime = TimeFor(section.totalDist);
        MeasureCurve(section);
        section.reachTime = TimeFor(section.totalDist);

        (curveBlend, linearBlend) = blends;
        return section;
    }

    /// <summary>The curve's control point, or the end of the straight lead-in.</summary>
    Vector3 GetScalingPosition(RunPathData data, bool isCurve)
    {
        var (angle, dist) = isCurve
            ? (float.Lerp(data.curveAngleMin, data.curveAngleMax, curveBlend), float.Lerp(data.curveDistMin, data.curveDistMax, curveBlend))
            : (
                float.Lerp(data.linearAngleMin, data.linearAngleMax, linearBlend),
                float.Lerp(data.linearDistMin, data.linearDistMax, linearBlend)
            );
        return CalculateUtility.CalcCurveMarkPoint(data.startPos, data.endPos, angle, dist);
    }

    // A runner has no speed until the match has given him his abilities.
    float TimeFor(float distance) => runSpeed > 0 ? distance / runSpeed : 0;

    void Change(int stdBase, int startBase, Action<RunPathData> change)
    {
        bool changed = false;
        foreach (var type in pathHash.Keys)
        {
            if (GetPath(type, new(stdBase, startBase)) is not { } section)
                continue;
            change(section);
            changed = true;
        }
        if (changed)
            Refresh();
    }

    static void MeasureCurve(RunPathData section)
    {
        float pieces = OffenseConstTBL.GetData(OffenseConst.DefaultBazierSectionCount);
        var from = section.startCurvePos;
        for (int k = 1; k <= pieces; k++)
        {
            var to = RCurveMovePath.PointOnCurve(section, k / pieces);
            float length = Vector3.Distance(from, to);
            section.curveSectionList.Add(length);
            section.totalDist += length;
            from = to;
        }
    }

    static RunPathData CopyShape(RunPathData from) =>
        new()
        {
            type = from.type,
            stdBase = from.stdBase,
            sectionStartBase = from.sectionStartBase,
            startPos = from.startPos,
            endPos = from.endPos,
            curveAngleMin = from.curveAngleMin,
            curveDistMin = from.curveDistMin,
            linearDistMin = from.linearDistMin,
            linearAngleMin = from.linearAngleMin,
            curveAngleMax = from.curveAngleMax,
            curveDistMax = from.curveDistMax,
            linearDistMax = from.linearDistMax,
            linearAngleMax = from.linearAngleMax,
        };
}
