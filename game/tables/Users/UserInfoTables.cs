/// <summary>What a change of the user's name, team or nation costs.</summary>
public sealed class UserInfoChangeData(Cells c)
{
    /// <summary>
    /// Numbering starts at 1, which leaves 0 free to mark a type that could not be read.
    /// </summary>
    public enum Type
    {
        TeamName = 1,
        Team = 2,
        Nation = 3,
    }

    public readonly Type type = ParseType(c.Text());
    public readonly int itemTID = c.Int();
    public readonly int value = c.Int();

    /// <summary>
    /// Matches the member's name with exact case, though a number such as "2" also parses, as Team.
    /// Other text is logged and gives 0; the row is still built, but lookups by a named type pass
    /// over it.
    /// </summary>
    static Type ParseType(string text)
    {
        if (Enum.TryParse(text, out Type type))
            return type;
        Table.Log.Error("UserInfoChangeData.Type parsing failed! : {0}", text);
        return 0;
    }
}

public sealed class UserInfoChangeTBL : ListTable<UserInfoChangeTBL, UserInfoChangeData>
{
    UserInfoChangeTBL() { }

    protected override UserInfoChangeData Read(Cells c) => new(c);

    public static UserInfoChangeData? GetData(UserInfoChangeData.Type type) =>
        Find(row => row.type == type, "Type({1}) is not exists!", type);
}

/// <summary>Words that no user name may hold.</summary>
public sealed class UserInfoNameSlangTBL : ListTable<UserInfoNameSlangTBL, string>
{
    UserInfoNameSlangTBL() { }

    /// <summary>
    /// The first cell is passed over; only the word after it is kept.
    /// </summary>
    protected override string Read(Cells c) => c.Skip().Text();

    /// <summary>
    /// Tests each stored word as a part of the text, with exact case: the word "bad" catches
    /// "badger" but not "Badger".
    /// </summary>
    public static bool IsContain(string text) => Find(text.Contains) != null;
}

/// <summary>A nation that a user can belong to.</summary>
public sealed class UserInfoNationListData(Cells c)
{
    public readonly int nationID = c.Int();
    public readonly int stringID = c.Int();
    public readonly int ContinentID = c.Int();
    public readonly string icon = c.Text();
    public readonly string twoLetterISORegionName = c.Text();
}

public sealed class UserInfoNationListTBL : ListTable<UserInfoNationListTBL, UserInfoNationListData>
{
    UserInfoNationListTBL() { }

    protected override UserInfoNationListData Read(Cells c) => new(c);

    public static UserInfoNationListData? GetData(int nationID) =>
        Find(row => row.nationID == nationID, "NationID({1}) is not exists!", nationID);

    /// <summary>
    /// Gives 0 when no nation has the code. The comparison is case-sensitive, so "us" does not
    /// match "US".
    /// </summary>
    public static int GetNationTIDByRegionName(string name) =>
        Find(row => row.twoLetterISORegionName == name, "RegionName({1}) is not exists!", name)?.nationID ?? 0;

    public static List<UserInfoNationListData> GetList() => Inst.datas;
}
