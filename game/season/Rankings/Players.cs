using static UnitS.Record.Type;
using RecType = UnitS.Record.Type;

namespace Season.Sort;

/// <summary>
/// A league's qualified batters or pitchers as a table that sorts by any column. Relievers never pitch enough innings to qualify:
/// sorted by saves or holds, the table has every pitcher with one instead. It can also have all others of the user's team.
/// </summary>
public sealed class Players
{
    public sealed class Unit(IRecord record, bool isUser, bool isRanked)
    {
        public readonly IRecord record = record;
        public readonly bool isUser = isUser;
        public readonly bool isRanked = isRanked;

        /// <summary>The number in front of its row; 0 when it isn't ranked.</summary>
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
    static bool GetDefaultOrderValue(RecType type) => Manage.Record.Utility.IsLeastBest(type);

    public static bool IsRequireBats(RecType type) => type is >= B_AVG and <= B_OPS;

    /// <summary>By these all pitchers are ranked who have one.</summary>
    public static bool IsRelief(RecType type) => type is P_Save or P_Hold;

    public static bool IsRequireInning(RecType type) => type is >= P_ERA and <= P_WHIP;

    /// <summary>The same column again turns the order round.</summary>
    public void Sort(PlayerRecRanking data, RecType type, bool reset, bool withWholeTeam = false)
    {
        if (type != sortType || reset)
        {
            (sortType, ascending) = (type, GetDefaultOrderValue(type));
            OnRefresh(data, type, withWholeTeam);
        }
        else
            ascending = !ascending;
        OnSort();
        OnOrder();
    }

    void OnRefresh(PlayerRecRanking data, RecType type, bool withWholeTeam)
    {
        lstUnit = [.. GetRecords(data, type, isRanked: true).Select(static record => new Unit(record, IsUser(record), isRanked: true))];
        if (!withWholeTeam)
            return;
        var others = GetRecords(data, type, isRanked: false).Where(IsUser).Except(lstUnit.Select(static unit => unit.record));
        lstUnit.AddRange(others.Select(static record => new Unit(record, isUser: true, isRanked: false)));
    }

    static IEnumerable<IRecord> GetRecords(PlayerRecRanking data, RecType type, bool isRanked)
    {
        if (Manage.Record.Utility.IsBatterRecord(type))
            return data.GetBatterRecordRanking(type, isRequireBats: isRanked, isSkipValidCheck: true);
        if (!Manage.Record.Utility.IsPitcherRecord(type))
            return [];
        bool isRelief = IsRelief(type);
        return data.GetPitcherRecordRanking(type, isRequireInning: isRanked && !isRelief, isSkipValidCheck: !isRanked || !isRelief);
    }

    static bool IsUser(IRecord record) => Utility.IsUserSeasonTeam(record.teamTID);

    void OnSort() =>
        lstUnit = Ranks.Sorted(
            lstUnit,
            unit => unit.GetValue(sortType),
            ascending,
            static unit => unit.isUser,
            static unit => unit.record.uniqueID
        );

    void OnOrder()
    {
        var ranked = lstUnit.FindAll(static unit => unit.isRanked);
        foreach (var (unit, rank) in Ranks.Of(ranked, (left, right) => left.GetValue(sortType) == right.GetValue(sortType)))
            unit.Order(rank);
    }
}
