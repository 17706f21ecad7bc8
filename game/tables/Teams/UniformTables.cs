/// <summary>A uniform of a club: what it wears at home and away.</summary>
public sealed class UniformListData(Cells c)
{
    public readonly int TID = c.Int();
    public readonly int uniformName = c.Int();
    public readonly int descriptionTID = c.Int();

    /// <summary>Both are outfits of <see cref="TeamPartsTBL"/>.</summary>
    public readonly int homeTID = c.Int();
    public readonly int awayTID = c.Int();
    public readonly string icon = c.Text();
}

/// <summary>The uniforms.</summary>
public sealed class UniformListTBL : KeyedTable<UniformListTBL, int, UniformListData>
{
    UniformListTBL() { }

    protected override UniformListData Read(Cells c) => new(c);

    protected override int Key(UniformListData row) => row.TID;

    public static UniformListData? GetData(int TID) => Find(TID, "TID({1}) is not exists!");

    public static UniformListData? GetData_TeamPartsTID(int teamPartsTID) =>
        Inst.datas.Values.FirstOrDefault(row => row.homeTID == teamPartsTID || row.awayTID == teamPartsTID);

    public static IReadOnlyDictionary<int, UniformListData> GetDicData() => Inst.datas;
}

/// <summary>Pieces that a body wears or carries, in the groups always, at bat, on the bases, in the field, behind the plate.</summary>
public enum partsType
{
    face,
    hair,
    beard,
    goggle,
    neckless,
    jersey,
    pants,
    sleeve_L,
    sleeve_R,
    sleeve_short_L,
    sleeve_short_R,
    hand_L,
    hand_R,
    spike,
    socks,
    helmet = 100,
    bat_L,
    bat_R,
    arm_band_L,
    arm_band_R,
    elbow_guard_L,
    elbow_guard_R,
    foot_guard_L,
    foot_guard_R,
    glove_batter_L,
    glove_batter_R,
    glove_runner_L = 200,
    glove_runner_R,
    cap = 300,
    glove_pitcher_L,
    glove_pitcher_R,
    glove_1stbase_L,
    glove_1stbase_R,
    glove_infield_L,
    glove_infield_R,
    glove_outfield_L,
    glove_outfield_R,
    catcher_helmet = 400,
    catcher_chest_guard,
    catcher_foot_guard,
    catcher_glove_L,
    catcher_glove_R,
    total,
}

/// <summary>A piece and the model that shows it.</summary>
public sealed class PartsItemData(Cells c)
{
    public readonly int TID = c.Int();
    public readonly string name = c.Text();
    public readonly partsType type = c.EnumByNumber<partsType>();
    public readonly int racevalue = c.Int();
    public readonly string resource = c.Text();
    public readonly string rescPath = c.Text();
}

/// <summary>All pieces that bodies wear or carry.</summary>
public sealed class PartsItemTBL : KeyedTable<PartsItemTBL, int, PartsItemData>
{
    PartsItemTBL() { }

    protected override PartsItemData Read(Cells c) => new(c);

    protected override int Key(PartsItemData row) => row.TID;

    public static PartsItemData? GetData(int TID) => Find(TID, "partsitem({1}) is not exists!");

    public static IReadOnlyDictionary<int, PartsItemData> GetDicData() => Inst.datas;
}
