/// <summary>The potential grades that a family of cards can reach.</summary>
public sealed class PotentialGradeData(int key, int cost)
{
    public enum Type : byte
    {
        None,
        C,
        B,
        A,
        S,
    }

    public sealed class Grade(Cells c)
    {
        readonly int kind = c.Int();
        readonly int title = c.Int();
        public readonly Type grade = (Type)c.Byte();
        public readonly int prob = c.Int();

        /// <summary>The step at which the grade opens.</summary>
        public readonly int openStep = c.Int();
        public readonly string resource = c.Text();
        public readonly int cost = c.Int();

        public int key => MakeKey(kind, title);
    }

    public readonly int key = key;

    /// <summary>That of the first grade.</summary>
    public readonly int cost = cost;
    public readonly List<Grade> lstGrade = new(4);

    public static int MakeKey(int kind, int title) => kind << 16 | title & 0xFFFF;
}

/// <summary>The potential grades of every family, in the order of their first rows.</summary>
public sealed class PotentialGradeTBL : RowTable<PotentialGradeTBL, PotentialGradeData.Grade>
{
    readonly List<PotentialGradeData> lstData = [];

    PotentialGradeTBL() { }

    protected override int Rows => lstData.Count;

    protected override PotentialGradeData.Grade Read(Cells c) => new(c);

    public override void AddData(PotentialGradeData.Grade grade)
    {
        var family = lstData.Find(row => row.key == grade.key);
        if (family == null)
            lstData.Add(family = new(grade.key, grade.cost));
        family.lstGrade.Add(grade);
    }

    public override void Destroy() => lstData.Clear();

    public override string ToString() => $"{GetType().Name}({Rows}*4)";

    public static IReadOnlyList<PotentialGradeData> all => Inst.lstData;

    public static PotentialGradeData? GetData(int kind, int title)
    {
        var family = Inst.lstData.Find(row => row.key == PotentialGradeData.MakeKey(kind, title));
        if (family == null)
            Missing("PotentialGrade({1}, {2}) is not exists!", kind, title);
        return family;
    }
}

/// <summary>A step of potential: its chance, its gain and the points that a try needs.</summary>
public sealed class PotentialStepData(Cells c)
{
    const double kProbability = 0.000001;

    public readonly int step = c.Int();
    public readonly double probability = c.Int() * kProbability;
    public readonly int addStat = c.Int();
    public readonly int needPoint = c.Int();

    /// <summary>The gains of all steps up to this one.</summary>
    public int accStat { get; private set; }

    public void Accrue(ref int accStat) => this.accStat = accStat += addStat;
}

/// <summary>The steps of potential.</summary>
public sealed class PotentialStepTBL : ListTable<PotentialStepTBL, PotentialStepData>
{
    PotentialStepTBL() { }

    protected override PotentialStepData Read(Cells c) => new(c);

    protected override bool Loaded()
    {
        datas.Sort((a, b) => a.step.CompareTo(b.step));
        int sum = 0;
        foreach (var row in datas)
            row.Accrue(ref sum);
        return true;
    }

    public static PotentialStepData? GetData(int step) =>
        step > 999999 ? null : Find(row => row.step == step, "PotentialStep({1}) is not exists!", step);
}
