/// <summary>
/// Gives the name of a kind of mail: GetName finds the row by mailTypeTID and turns its nameNo into
/// text through Manage.Utility.GetString.
/// </summary>
public sealed record CommonMailTypeData(int mailTypeTID, int nameNo);

/// <summary>What each kind of mail is called.</summary>
public sealed class CommonMailTypeTBL : KeyedTable<CommonMailTypeTBL, int, CommonMailTypeData>
{
    CommonMailTypeTBL() { }

    protected override CommonMailTypeData Read(Cells c) => new(c.Int(), c.Int());

    protected override int Key(CommonMailTypeData row) => row.mailTypeTID;

    /// <summary>
    /// An unknown kind is logged and gives null, so callers must be ready for it.
    /// </summary>
    public static string? GetName(int mailTypeTID)
    {
        if (Find(mailTypeTID) is { } data)
            return Manage.Utility.GetString(data.nameNo);
        Table.Log.Error("{0} : TID({1}) is not exists!", Inst, mailTypeTID);
        return null;
    }
}
