/// <summary>Background and bars of a content screen.</summary>
public sealed class CommonSceneConfigData(Cells c)
{
    public readonly ContentsID cID = c.EnumByName<ContentsID>();

    /// <summary>The background's picture; blank for the usual one.</summary>
    public readonly string path = c.Text();

    /// <summary>1 shows the top bar, 0 hides it, anything else leaves it.</summary>
    public readonly int isMainTopActive = c.Int();
    public readonly int mainTopEtcItem = c.Int();

    /// <summary>1 shows the bottom bar with a title, 0 without, anything else leaves it.</summary>
    public readonly int mainBottomActive = c.Int();
    public readonly int bottomTitle = c.Int();
}

public sealed class CommonSceneConfigTBL : KeyedTable<CommonSceneConfigTBL, string, CommonSceneConfigData>
{
    CommonSceneConfigTBL() { }

    protected override CommonSceneConfigData Read(Cells c) => new(c);

    protected override string Key(CommonSceneConfigData row) => row.cID.ToString();

    public static CommonSceneConfigData? GetData(ContentsID cID) => Find(cID.ToString(), "ContentsID({1}) is not exists!");
}
