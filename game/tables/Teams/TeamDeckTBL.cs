/*
 * Describes bonuses that a roster earns by holding enough matching cards, and finds them by id, by
 * type or by exact condition. Single lookups and list lookups both pass a message for the case of
 * no match; the list ones share All, which reports through Missing. Counting a roster's cards
 * against a deck is left to the caller.
 */
using System.Diagnostics.CodeAnalysis;

public enum TeamDeckType
{
    Team,
    Enchant,
    Max,
}

/// <summary>A set bonus: enough roster cards of one team or enchant level add stat points.</summary>
public sealed class TeamDeckData(Cells c)
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the order of these declarations is the column
    /// order of the file.
    /// </summary>
    public readonly int tID = c.Int();
    public readonly int nameID = c.Int();
    public readonly TeamDeckType teamDeckType = c.EnumByNumber<TeamDeckType>();

    /// <summary>The team of a team deck, 0 in the general ones; the lowest level of an enchant deck.</summary>
    public readonly int teamDeckCondition = c.Int();

    /// <summary>How many cards must meet the condition.</summary>
    public readonly int teamDeckValue = c.Int();
    public readonly string iconName = c.Text();
    /// <summary>
    /// One cell for each stat below PlayerStat.Max, indexed by the stat's number; adding a stat
    /// makes every row longer.
    /// </summary>
    public readonly int[] addStat = c.Many((int)PlayerStat.Max, c.Int);

    public string name => Manage.Utility.GetString(nameID);
}

/// <summary>The team decks.</summary>
public sealed class TeamDeckTBL : ListTable<TeamDeckTBL, TeamDeckData>
{
    TeamDeckTBL() { }

    protected override TeamDeckData Read(Cells c) => new(c);

    public static TeamDeckData? GetData(int tID) => Find(row => row.tID == tID, "TID({1}) does not exist", tID);

    /// <summary>
    /// Goes through GetData, so a miss passes the same message as there; this is not a silent
    /// probe.
    /// </summary>
    public static bool TryGetData(int tID, [NotNullWhen(true)] out TeamDeckData? data) => (data = GetData(tID)) != null;

    /// <summary>
    /// The value must match exactly: asking for 7 cards does not find a deck that needs 5.
    /// </summary>
    public static TeamDeckData? GetData(TeamDeckType type, int condition, int value) =>
        Find(
            row => row.teamDeckType == type && row.teamDeckCondition == condition && row.teamDeckValue == value,
            "type({1})/condition({2})/value({3}) does not exist",
            type,
            condition,
            value
        );

    public static List<TeamDeckData> GetDatas(TeamDeckType type) =>
        All(row => row.teamDeckType == type, "There is no Data of That => Type({1})", type);

    public static List<TeamDeckData> GetDefaultTeamTypeDatas() =>
        All(
            row => row.teamDeckType == TeamDeckType.Team && row.teamDeckCondition == 0,
            "There is no Default Data of That => Type({1})",
            TeamDeckType.Team
        );

    /// <summary>
    /// No match gives an empty list, never null, after the report. The list is a new one, so
    /// callers may sort or trim it.
    /// </summary>
    static List<TeamDeckData> All(Predicate<TeamDeckData> match, string missing, TeamDeckType type)
    {
        var rows = Inst.datas.FindAll(match);
        if (rows.Count == 0)
            Missing(missing, type);
        return rows;
    }
}
