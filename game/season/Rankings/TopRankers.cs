using RecType = UnitS.Record.Type;

namespace Season;

/// <summary>One of a category's leaders.</summary>
public sealed record TopRankerInfo(RecType recType, IRecord record, int ranking, bool isUserTeam)
{
    public bool isValid => record != null;
    public long uniqueID => record.uniqueID;
    public int teamTID => record.teamTID;

    /// <summary>The user's players stand first among equals.</summary>
    public static int CompareByRanking(TopRankerInfo left, TopRankerInfo right) =>
        (left.ranking, right.isUserTeam).CompareTo((right.ranking, left.isUserTeam));
}

/// <summary>The leaders of one category.</summary>
public sealed class TopRankers<T>(RecType type, bool isRequire, Comparison<T> comparison)
    where T : IRecord
{
    public readonly RecType recType = type;

    /// <summary>Only qualified players may lead.</summary>
    public readonly bool isRequire = isRequire;
    public readonly Comparison<T> comparison = comparison;
    public readonly List<TopRankerInfo> rankers = new(10);

    public void Add(T? record, int ranking, int userTeamTID)
    {
        if (record != null)
            rankers.Add(new(recType, record, ranking, record.teamTID == userTeamTID));
    }

    public void Clear() => rankers.Clear();

    public void Sort() => rankers.Sort(TopRankerInfo.CompareByRanking);

    TopRankerInfo? At(int index) => rankers.ElementAtOrDefault(index);

    // Nothing in the game uses these.
    public TopRankerInfo? GetFirstRanker() => At(0);

    /// <summary>Of those who share the lead, a player of that team if there is one.</summary>
    public TopRankerInfo? GetFirstRanker(int userTeamTID) =>
        rankers.Find(ranker => ranker.ranking == 1 && ranker.teamTID == userTeamTID) ?? At(0);
}
