/// <summary>A grade of cards by their average stat.</summary>
public sealed class PlayerDefineCardGradeData(Cells c)
{
    public readonly int tID = c.Int();
    public readonly int statMin = c.Int();
    public readonly int statMax = c.Int();
    public readonly int stringTID = c.Int();
    public readonly int color1TID = c.Int();
    public readonly int color2TID = c.Int();
    public readonly int color3TID = c.Int();
}

/// <summary>The grades of cards; where ranges meet, the first row holds.</summary>
public sealed class PlayerDefineCardGradeTBL : ListTable<PlayerDefineCardGradeTBL, PlayerDefineCardGradeData>
{
    PlayerDefineCardGradeTBL() { }

    protected override PlayerDefineCardGradeData Read(Cells c) => new(c);

    /// <summary>Called for every card of a list, so it does not allocate.</summary>
    public static PlayerDefineCardGradeData? GetData(int tID)
    {
        foreach (var row in Inst.datas)
            if (row.tID == tID)
                return row;
        Missing("Grade tID({1}) is not exists!", tID);
        return null;
    }

    static PlayerDefineCardGradeData? GetDataByValue(int value) =>
        Find(row => row.statMin <= value && value <= row.statMax, "Grade Value({1}) is not exists!", value);

    public static int GetGradeTID(int value) => GetDataByValue(value)?.tID ?? 1;

    public static IReadOnlyList<PlayerDefineCardGradeData> GetListData() => Inst.datas;

    // Nothing in the game uses this.
    public static int GetListCount() => Inst.datas.Count;
}

/// <summary>How well a player knows a position, and what he loses there, in percent.</summary>
public sealed class PlayerDefinePositionGradeData(Cells c)
{
    public readonly int minRate = c.Skip().Int();
    public readonly int maxRate = c.Int();
    public readonly int gradeStringID = c.Int();
    public readonly int gradeColorID = c.Int();
    public readonly string gradeBGImage = c.Text();
    public readonly int gradePenalty = c.Int();
}

/// <summary>The grades of a player's competence at a position.</summary>
public sealed class PlayerDefinePositionGradeTBL : ListTable<PlayerDefinePositionGradeTBL, PlayerDefinePositionGradeData>
{
    PlayerDefinePositionGradeTBL() { }

    protected override PlayerDefinePositionGradeData Read(Cells c) => new(c);

    public static IReadOnlyList<PlayerDefinePositionGradeData> GetDatas() => Inst.datas;

    public static List<PlayerDefinePositionGradeData> GetData() => Inst.datas.FindAll(row => row.gradePenalty >= 0);

    public static PlayerDefinePositionGradeData? GetDataByRateValue(int value) =>
        Find(row => row.minRate <= value && value <= row.maxRate, "grade({1}) find failed!", value);
}

/// <summary>A grade of a pitch's values.</summary>
public sealed class PlayerDefinePitchGradeData(Cells c)
{
    public readonly int minStat = c.Skip().Int();
    public readonly int maxStat = c.Int();
    public readonly int gradeStringID = c.Int();
    public readonly int gradeColorID = c.Int();
    public readonly string gradeBGImage = c.Text();
}

/// <summary>The grades of pitches.</summary>
public sealed class PlayerDefinePitchGradeTBL : ListTable<PlayerDefinePitchGradeTBL, PlayerDefinePitchGradeData>
{
    PlayerDefinePitchGradeTBL() { }

    protected override PlayerDefinePitchGradeData Read(Cells c) => new(c);

    public static PlayerDefinePitchGradeData? GetDataByStatValue(int value) => Find(row => row.minStat <= value && value <= row.maxStat);
}
