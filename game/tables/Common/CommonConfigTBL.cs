public enum CommonConfigType
{
    LoginTime, NewUser_Maintain, ReturnUser_Maintain, ReturnUser_Define,
    DailyMission_NumberCurrent, DailyMission_NumberRecv, DailyMission_ChangeDate,
    Default_Gold, Default_Cash,
    Friend_Max_Resist, Friend_Max_Receive, Friend_Max_Send, Friend_Recommend, Friend_RefreshTime,
    FriendlyMatch_AcceptTime, FriendlyMatch_StartTime, FriendlyMatch_RelayTime,
    SPECIALMISSION_NEWUSER_TERM, SPECIALMISSION_RETURNUSER_TERM,
    REG_MARKET_UNLOCK_ITEM, REG_MARKET_UNLOCK_COST,
    Max,
}

/// <summary>Limits and prices that several features share: one line of numbers.</summary>
public sealed class CommonConfigTBL : TableBase<CommonConfigTBL>
{
    readonly List<int> data = new((int)CommonConfigType.Max);

    CommonConfigTBL() { }

    protected override int Rows => data.Count;
    protected override void AddLine(Cells cells) => throw new NotSupportedException();
    public override void Destroy() => data.Clear();

    protected override bool LoadData(string path, string file)
    {
        using var reader = new Table.CSVReader();
        if (!reader.Open(path, file, false)) return false;
        if (reader.ReadLine(out string[]? cells))
            for (var c = new Cells(file, reader.line, cells); c.more;)
                if (!AddValue(c.Int())) return false;
        if (data.Count == (int)CommonConfigType.Max) return true;
        Table.Log.Break("{0} : please check the table! - data({1}) != max({2})", this, data.Count, (int)CommonConfigType.Max);
        return false;
    }

    bool AddValue(int value)
    {
        if (data.Count < (int)CommonConfigType.Max)
        {
            data.Add(value);
            return true;
        }
        Table.Log.Break("{0} : value({1}) add failed!", this, value);
        return false;
    }

    public static int GetValue(CommonConfigType type)
    {
        var data = Inst.data;
        if ((int)type < data.Count) return data[(int)type];
        Table.Log.Error("{0} : {1} value find failed!", Inst, type);
        return 0;
    }
}
