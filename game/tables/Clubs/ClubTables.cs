/*
 * Holds the rules of clubs: shared constants, the rights of member grades, levels by experience,
 * emblems and grades by team power. Each table turns the cells of a line into one row through
 * Read, and its static methods search the rows of the single instance Inst. Grades and levels are
 * found by key, emblems and power bands by a test on each row. A failed search for a row is logged
 * as an error and gives null or false, while GetLevel answers 0 without a log.
 */
using Club;

public enum ClubDefineType
{
    eCD_FOUND_CASH,
    eCD_REENTRANCE_TIME,

    /// <summary>Nothing in the game uses this.</summary>
    eCD_REMANDATE_TIME,
    eCD_MAX_SIGNUP,

    /// <summary>Nothing in the game uses this: who leaves a club can join the next at once.</summary>
    eCD_LEAVE_WAIT_TIME,
    eCD_CHANGE_PRICE_CLUBNAME,
    eCD_APPLY_JOIN_MAX,
    eCD_LIMIT_CLUB_NAME_MIN,
    eCD_LIMIT_CLUB_INFO_MIN,
    eCD_LIMIT_CLUB_CHAT_MIN,
    eCD_LIMIT_CLUB_NOTICE_MIN,
    eCD_LIMIT_CLUB_NAME_MAX,
    eCD_LIMIT_CLUB_INFO_MAX,
    eCD_LIMIT_CLUB_CHAT_MAX,
    eCD_LIMIT_CLUB_NOTICE_MAX,
}

/// <summary>Costs, waiting times and text limits of clubs.</summary>
public sealed class ClubDefineTBL : ColumnTable<ClubDefineTBL, ClubDefineType>
{
    ClubDefineTBL() { }
}

/// <summary>What members of a grade may do.</summary>
public sealed class ClubAuthorityData(Cells c)
{
    /// <summary>
    /// The grade stands in the table as a number, so renumbering MemberGrade would give the rights
    /// to other grades.
    /// </summary>
    public readonly MemberGrade memberGrade = c.EnumByNumber<MemberGrade>();
    public readonly int gradeStringID = c.Int();
    public readonly string gradeIconName = c.Text();
    public readonly int limitCount = c.Int();
    /// <summary>
    /// One flag for each right in the order of Authority, from Join_Condition (0) to Edit_Buff (8).
    /// A right added before Max makes this read one more column.
    /// </summary>
    readonly bool[] authorities = c.Many((int)Authority.Max, c.Flag);

    /// <summary>
    /// The range test keeps None (-1) and Max (9) from reaching outside the array; they are logged
    /// and refused.
    /// </summary>
    public bool GetAuthority(Authority authority)
    {
        if (authority is >= 0 and < Authority.Max)
            return authorities[(int)authority];
        Table.Log.Error("ClubAuthorityData - type is Not exists!!!  [type: {0}]", authority);
        return false;
    }
}

/// <summary>The rights of club members.</summary>
public sealed class ClubAuthorityTBL : KeyedTable<ClubAuthorityTBL, MemberGrade, ClubAuthorityData>
{
    /// <summary>
    /// Counts from {1} because argument 0 is the table itself, which GetData passes as Inst. The
    /// same text serves as DroppedMessage.
    /// </summary>
    const string missing = "ClubAuthorityData - type is Not exists!!!  [level: {1}]";

    ClubAuthorityTBL() { }

    protected override ClubAuthorityData Read(Cells c) => new(c);

    protected override MemberGrade Key(ClubAuthorityData row) => row.memberGrade;

    protected override bool KeepsFirst => true;
    protected override string DroppedMessage => missing;

    /// <summary>
    /// Calls Find without a message and logs the miss here, so that it is reported with the text
    /// above.
    /// </summary>
    public static ClubAuthorityData? GetData(MemberGrade memberGrade)
    {
        var row = Find(memberGrade);
        if (row == null)
            Table.Log.Error(missing, Inst, memberGrade);
        return row;
    }
}

/// <summary>A club level and the experience that ends it.</summary>
public sealed class ClubLevelUpData(Cells c)
{
    public readonly int level = c.Int();
    /// <summary>
    /// The first amount that no longer belongs to this level, as GetLevel compares with a strict
    /// "greater than".
    /// </summary>
    public readonly int exp = c.Int();
    public readonly int maxCount = c.Int();
}

/// <summary>The levels of clubs, asked in the order of the file.</summary>
public sealed class ClubLevelUpTBL : KeyedTable<ClubLevelUpTBL, int, ClubLevelUpData>
{
    ClubLevelUpTBL() { }

    protected override ClubLevelUpData Read(Cells c) => new(c);

    protected override int Key(ClubLevelUpData row) => row.level;

    protected override bool KeepsFirst => true;
    protected override string DroppedMessage => "ClubLevelUpTBL - type is Not exists!!!  [level: {1}]";

    public static ClubLevelUpData? GetData(int level)
    {
        var row = Find(level);
        if (row == null)
            Table.Log.Error("ClubLevelUpData - type is Not exists!!!  [level: {0}]", level);
        return row;
    }

    /// <summary>
    /// Takes the first row whose exp is above the given one, so the rows must stand with rising
    /// exp. With levels 1, 2, 3 ending at 100, 300, 600, an exp of 99 gives 1, 100 gives 2, and 600
    /// or more stays at the last level, 3. An exp below 1 that no row exceeds, or an empty table,
    /// gives 0.
    /// </summary>
    public static int GetLevel(int exp)
    {
        var levels = Inst.datas.Values;
        return (levels.FirstOrDefault(row => row.exp > exp) ?? (exp < 1 ? null : levels.LastOrDefault()))?.level ?? 0;
    }
}

public sealed record ClubEmblemDesignData(int uID, string clubEmblemName);

/// <summary>The emblems that a club can choose.</summary>
public sealed class ClubEmblemDesignTBL : ListTable<ClubEmblemDesignTBL, ClubEmblemDesignData>
{
    ClubEmblemDesignTBL() { }

    /// <summary>
    /// Arguments are evaluated from left to right, so the number is read before the name, as the
    /// columns stand.
    /// </summary>
    protected override ClubEmblemDesignData Read(Cells c) => new(c.Int(), c.Text());

    /// <summary>
    /// A view of the live list in table order, not a copy.
    /// </summary>
    public static IReadOnlyList<ClubEmblemDesignData> GetDatas() => Inst.datas;

    /// <summary>
    /// Compares uID with each row; it is not a place in the list.
    /// </summary>
    public static ClubEmblemDesignData? GetData(int uID)
    {
        var row = Find(row => row.uID == uID);
        if (row == null)
            Table.Log.Error("ClubEmblemDesignData is Not Exists [UID: {0}]", uID);
        return row;
    }
}

/// <summary>A band of a club's team power.</summary>
public sealed record ClubTeamPowerGradeData(int teamPowerMin, int teamPowerMax, int teamPowerGrade, int teamPowerStringID);

/// <summary>The grades of clubs by their team power.</summary>
public sealed class ClubTeamPowerGradeTBL : ListTable<ClubTeamPowerGradeTBL, ClubTeamPowerGradeData>
{
    ClubTeamPowerGradeTBL() { }

    protected override ClubTeamPowerGradeData Read(Cells c) => new(c.Int(), c.Int(), c.Int(), c.Int());

    /// <summary>
    /// Both ends belong to the band: with 0 to 999 and 1000 to 1999, a power of 999 falls in the
    /// first and 1000 in the second. A power in a gap between bands or beyond them is logged, and
    /// data is null.
    /// </summary>
    public static bool TryGetData(int teamTower, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out ClubTeamPowerGradeData? data)
    {
        data = Find(row => row.teamPowerMin <= teamTower && teamTower <= row.teamPowerMax);
        if (data == null)
            Table.Log.Error("ClubTeamPowerGrade - data is Not find !!! [TeamPower: {0}]", teamTower);
        return data != null;
    }
}
