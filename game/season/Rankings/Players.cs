using static UnitS.Record.Type;
using RecType = UnitS.Record.Type;

namespace Season.Sort;

/// <summary>
/// A league's qualified batters or pitchers as a table that sorts by any column. Relievers never pitch enough innings to qualify:
/// sorted by saves or holds, the table has every pitcher with one instead.
/// </summary>
public sealed class Players
{
    public sealed class Unit(IRecord record, bool isUser)
    {
        public readonly IRecord record = record;
        public readonly bool isUser = isUser;

        /// <summary>The number in front of its row.</summary>
        public int order { get; private set; }
        public int cardTID => record.cardTID;

        public void Order(int n) => order = n;

        public float GetValue(RecType type) => Manage.Record.Utility.GetRecordValue(type, record);

        public override string ToString() => $"[{order:D2}] {record}";
    }

    public List<Unit> lstUnit { get; private set; } = [];
    RecType sortType { get; set; }
    public bool ascending { get; private set; }

    /// <summary>True when the column starts with its lowest value.</summary>
    static bool GetDefaultOrderValue(RecType type)
    {
        bool isPitcherRecord = type is >= P_Game and <= P_Error;
        if (isPitcherRecord)
            return IsRequireInning(type);
        return type is < B_Game or >= B_MaxRange or B_ARuns;
    }

    public static bool IsRequireBats(RecType type) => type is >= B_AVG and <= B_OPS;

    /// <summary>By these all pitchers are ranked who have one.</summary>
    public static bool IsRelief(RecType type) => type is P_Save or P_Hold;

    public static bool IsRequireInning(RecType type) => type is >= P_ERA and <= P_WHIP;

    /// <summary>The same column again turns the order round.</summary>
    public void Sort(PlayerRecRanking data, RecType type, bool reset)
    {
        if (type != sortType || reset)
        {
            (sortType, ascending) = (type, GetDefaultOrderValue(type));
            OnRefresh(data, type);
        }
        else
            ascending = !ascending;
        OnSort();
        OnOrder();
    }

    void OnRefresh(PlayerRecRanking data, RecType type) =>
        lstUnit = [.. GetRecords(data, type).Select(static record => new Unit(record, IsUser(record)))];

    static IEnumerable<IRecord> GetRecords(PlayerRecRanking data, RecType type)
    {
        if (Manage.Record.Utility.IsBatterRecord(type))
            return data.GetBatterRecordRanking(type, isRequireBats: true, isSkipValidCheck: true);
        if (!Manage.Record.Utility.IsPitcherRecord(type))
            return [];
        bool isRelief = IsRelief(type);
        return data.GetPitcherRecordRanking(type, isRequireInning: !isRelief, isSkipValidCheck: !isRelief);
    }

    static bool IsUser(IRecord record) => Utility.IsUserSeasonTeam(record.teamTID);

    void OnSort() =>
        lstUnit = [.. lstUnit.OrderBy(unit => (ascending ? 1 : -1) * unit.GetValue(sortType)).ThenBy(static unit => !unit.isUser)];

    void OnOrder()
    {
        foreach (var (unit, rank) in Ranks.Of(lstUnit, (left, right) => left.GetValue(sortType) == right.GetValue(sortType)))
            unit.Order(rank);
    }
}
