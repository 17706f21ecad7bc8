/// <summary>Where the nine fielders of a stadium stand in one formation.</summary>
public sealed class FormationData(Cells c)
{
    public readonly int TID = c.Int();
    public readonly int stadiumTID = c.Int();
    public readonly int groupTID = c.Int();
    public readonly int formNameTID = c.Int();
    public readonly string mapIcon = c.Text();

    /// <summary>Pitcher first, right fielder last.</summary>
    public readonly Vector3[] position = c.Many(9, () => Place(c));
    public readonly int orderNo = c.Int();

    /// <summary>1: with a runner on first, the first baseman holds him at positionFB.</summary>
    public readonly int runner1B = c.Int();
    public readonly Vector3 positionFB = Place(c);

    /// <summary>1: with a runner on third, the third baseman holds him at positionTB.</summary>
    public readonly int runner3B = c.Int();
    public readonly Vector3 positionTB = Place(c);

    static Vector3 Place(Cells c) => new(c.Float(), 0, c.Float());

    public override string ToString() => $"{nameof(FormationData)}, tID({TID}), stadium({stadiumTID}), group({groupTID}), order({orderNo})";
}

/// <summary>The formations of every stadium.</summary>
public sealed class DefenseFormationTBL : ListTable<DefenseFormationTBL, FormationData>
{
    DefenseFormationTBL() { }

    protected override FormationData Read(Cells c) => new(c);

    public static List<FormationData> GetDataList_ByStadium(int stadiumTID)
    {
        var rows = Inst.datas.FindAll(row => row.stadiumTID == stadiumTID);
        if (rows.Count == 0)
            Missing("stadium({1}) isn't exists!", stadiumTID);
        return rows;
    }

    public static bool HasGroup(int stadiumTID, int groupTID) =>
        Inst.datas.Exists(row => row.stadiumTID == stadiumTID && row.groupTID == groupTID);

    public static FormationData? GetFormationData_ByGroupTID(int stadiumTID, int groupTID) =>
        Find(
            row => row.stadiumTID == stadiumTID && row.groupTID == groupTID,
            "stadium({1}), group({2}) isn't exists!",
            stadiumTID,
            groupTID
        );

    // Nothing in the game uses this.
    public static FormationData? GetFormationData_ByOrderNo(int stadiumTID, int orderNo) =>
        Find(row => row.stadiumTID == stadiumTID && row.orderNo == orderNo, "stadium({1}), order({2}) isn't exists!", stadiumTID, orderNo);
}
