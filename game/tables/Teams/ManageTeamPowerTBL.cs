/// <summary>
/// Turns a power number into a grade. Each row holds one inclusive band for one type, and reading
/// it also raises a static maximum for that type, which gauges can use without searching the rows.
/// Because that maximum lives outside the table instance, the table resets it before loading and
/// again after it is destroyed. GetData finds the band by type and power, and GetGrade reduces it
/// to a number.
/// </summary>
public enum PowerGradeType : byte
{
    None,
    All,
    Batter,
    Pitcher,
    Max,
}

/// <summary>A band of power values and the name of its grade.</summary>
public sealed class TeamPowerData
{
    /// <summary>The highest power of each type, for gauges.</summary>
    static readonly int[] MaxGradeValue = [1, 1, 1, 1];

    public readonly PowerGradeType type;
    readonly int min;
    readonly int max;
    public readonly int grade;
    public readonly int gradeStringID;

    public TeamPowerData(Cells c)
    {
        type = (PowerGradeType)c.Byte();
        min = c.Int();
        max = c.Int();
        grade = c.Int();
        gradeStringID = c.Int();
        // Keeps a running maximum that starts at 1: bands ending at 100 and then 250 leave 250,
        // and a later 180 changes nothing.
        SetMaxGradeValue(type, Math.Max(max, gradeMaxValue));
    }

    public int gradeMaxValue => GetMaxGradeValue(type);

    public bool IsGrade(int power) => min <= power && power <= max;

    /// <summary>
    /// Guards the array index: Max is 4, one past the end of the four elements.
    /// </summary>
    static bool IsGraded(PowerGradeType type) => type is PowerGradeType.All or PowerGradeType.Batter or PowerGradeType.Pitcher;

    public static int GetMaxGradeValue(PowerGradeType type) => IsGraded(type) ? MaxGradeValue[(int)type] : 1;

    static void SetMaxGradeValue(PowerGradeType type, int value)
    {
        if (IsGraded(type))
            MaxGradeValue[(int)type] = value;
    }

    public static void ClearMaxGradeValue() => Array.Fill(MaxGradeValue, 1);
}

/// <summary>The grades of team power.</summary>
public sealed class ManageTeamPowerTBL : ListTable<ManageTeamPowerTBL, TeamPowerData>
{
    ManageTeamPowerTBL() { }

    protected override TeamPowerData Read(Cells c) => new(c);

    public override bool Initialize(bool isBinary)
    {
        TeamPowerData.ClearMaxGradeValue();
        return base.Initialize(isBinary);
    }

    public override void Destroy()
    {
        base.Destroy();
        TeamPowerData.ClearMaxGradeValue();
    }

    public static TeamPowerData? GetData(PowerGradeType type, int power) => Find(row => row.type == type && row.IsGrade(power));

    /// <summary>
    /// Gives -1 when no band of the type holds the power.
    /// </summary>
    public static int GetGrade(PowerGradeType type, int power) => GetData(type, power)?.grade ?? -1;

    // Nothing in the game uses this.
    public static TeamPowerData? GetDataByGrade(PowerGradeType type, int grade) => Find(row => row.type == type && row.grade == grade);
}
