/*
 * Tables for how runners move: the ways between bases, the motions at a base and the motions for
 * events. RunPathTBL groups its rows by path type and then by stdBase, keeping a list of sections
 * for each pair. RunnerReachMotionTBL finds one row by its motion, while RunnerEventMotionTBL
 * hands out its whole list for the caller to search.
 */
using Tarq.Mechanism;

public enum runPathType
{
    Infield,
    Infield2OutField,
    OutField,
    total,
}

/// <summary>The way from one base towards the next. Runners work on copies, which fill what the table does not give.</summary>
public sealed class RunPathData
{
    public runPathType type;
    public int stdBase;
    public int sectionStartBase;
    public Vector3 startPos;
    public Vector3 endPos;
    public float curveAngleMin,
        curveDistMin,
        linearDistMin,
        linearAngleMin;
    public float curveAngleMax,
        curveDistMax,
        linearDistMax,
        linearAngleMax;
    /// <summary>
    /// From here to curveSectionList the reading constructor sets nothing: the values stay zero and
    /// the list empty until a runner's copy is filled.
    /// </summary>
    public Vector3 bazierCurvePos;
    public Vector3 startCurvePos;
    public float totalDist;
    public float linearMoveTime;
    public float reachTime;
    /// <summary>
    /// A copy needs a list of its own; sharing this reference would mix the sections of several
    /// runners.
    /// </summary>
    public List<float> curveSectionList = [];

    public RunPathData() { }

    public RunPathData(Cells c)
    {
        type = c.EnumByNumber<runPathType>();
        stdBase = c.Int();
        sectionStartBase = c.Int();
        startPos = c.Vector();
        endPos = c.Vector();
        // The cells give the angle before the distance for curve and line alike, unlike the order
        // of the field declarations. Follow the cells here, not the fields.
        curveAngleMin = c.Float();
        curveDistMin = c.Float();
        linearAngleMin = c.Float();
        linearDistMin = c.Float();
        curveAngleMax = c.Float();
        curveDistMax = c.Float();
        linearAngleMax = c.Float();
        linearDistMax = c.Float();
    }
}

/// <summary>The ways between the bases, by kind and by the base that they belong to.</summary>
public sealed class RunPathTBL : RowTable<RunPathTBL, RunPathData>
{
    readonly Dictionary<runPathType, Dictionary<int, List<RunPathData>>> datas = [];

    RunPathTBL() { }

    /// <summary>
    /// Counts the path types present, not the ways: twelve Infield rows alone give 1.
    /// </summary>
    protected override int Rows => datas.Count;

    protected override RunPathData Read(Cells c) => new(c);

    public override void AddData(RunPathData row)
    {
        // The inner dictionary and the list are created when their first row arrives, so a type or
        // base without rows has no entry, and callers should look it up with TryGetValue.
        if (!datas.TryGetValue(row.type, out var bases))
            datas.Add(row.type, bases = []);
        if (!bases.TryGetValue(row.stdBase, out var sections))
            bases.Add(row.stdBase, sections = []);
        sections.Add(row);
    }

    public override void Destroy() => datas.Clear();

    /// <summary>
    /// This is the live dictionary: changes to it or to its rows reach every user, and Destroy
    /// empties it for those who still hold it.
    /// </summary>
    public static Dictionary<runPathType, Dictionary<int, List<RunPathData>>> GetHashData() => Inst.datas;
}

/// <summary>The motions at the bases.</summary>
public sealed class RunnerReachMotionTBL : KeyedTable<RunnerReachMotionTBL, RReachMotion, RReachMotionData>
{
    RunnerReachMotionTBL() { }

    protected override string File => "RReachMotionData";

    protected override RReachMotionData Read(Cells c) => new(c);

    protected override RReachMotion Key(RReachMotionData row) => row.motionName;

    public static RReachMotionData? GetData(RReachMotion motionName)
    {
        // None means that no motion is wanted, so it gives null without an error; a real motion
        // that lacks a row is logged below and gives null too.
        if (motionName == RReachMotion.None)
            return null;
        var row = Find(motionName);
        if (row == null)
            Table.Log.Error("No Motion!! Name : {0}", motionName);
        return row;
    }

    /// <summary>-1 for a motion that does not exist.</summary>
    public static float GetMotionActValue(RReachMotion motionName) => GetData(motionName)?.actValue ?? -1;
}

/// <summary>The motions for events on the bases; the first that fits is played.</summary>
public sealed class RunnerEventMotionTBL : ListTable<RunnerEventMotionTBL, REventMotionData>
{
    RunnerEventMotionTBL() { }

    protected override string File => "REventMotionData";

    protected override REventMotionData Read(Cells c) => new(c);

    public IReadOnlyList<REventMotionData> GetTBL() => datas;
}
