/*
 * Keeps the loaded rows of each ranking, one list per RankType, with the page numbers beside them.
 * AddRank creates a list on first use and refuses a second row for the same account; GetRank sorts
 * the list and hands it out. A Rank is filled field by field through its setters, and its
 * gameIndex must be set before AddRank, which identifies rows by it.
 */
namespace Versus;

/// <summary>One row of a ranking.</summary>
public sealed class Rank
{
    /// <summary>The account's id.</summary>
    public int gameIndex { get; private set; }
    int division { get; set; }
    public int nationID { get; private set; }
    public int teamID { get; private set; }
    public string name { get; private set; } = "";
    public int power { get; private set; }
    public long userExp { get; private set; }
    public int rank { get; private set; }

    /// <summary>What the ranking goes by: points, or the best streak.</summary>
    public int rankPoint { get; private set; }
    public int prevRank { get; private set; }

    public void SetGameIndex(int value) => gameIndex = value;

    public void SetDivision(int value) => division = value;

    public void SetNationID(int value) => nationID = value;

    public void SetTeamID(int value) => teamID = value;

    public void SetName(string value) => name = value;

    public void SetPower(int value) => power = value;

    public void SetUserExp(long value) => userExp = value;

    public void SetRank(int value) => rank = value;

    public void SetRankPoint(int value) => rankPoint = value;

    public void SetPrevRank(int value) => prevRank = value;

    public override string ToString() =>
        $"[Versus.Rank] gameIndex : [{gameIndex}] nationID : [{nationID}] teamID : [{teamID}] name : [{name}] "
        + $"rank : [{rank}] rankPoint : [{rankPoint}] prevRank : [{prevRank}]";
}

/// <summary>The page of each ranking that was loaded last.</summary>
public sealed class Ranks
{
    /// <summary>
    /// A missing entry means that nothing was loaded, an empty list that the ranking was cleared.
    /// </summary>
    readonly Dictionary<RankType, List<Rank>> dicRank = [];

    public int pageUser { get; private set; }
    public int pageStreak { get; private set; }

    /// <summary>
    /// Drops the lists themselves, so GetRank gives null again. The page numbers stay.
    /// </summary>
    public void Clear() => dicRank.Clear();

    /// <summary>
    /// Empties the list but keeps it, so GetRank then gives an empty list, not null. A list handed
    /// out earlier is the same object and is emptied too.
    /// </summary>
    public void ClearRank(RankType type) => dicRank.GetValueOrDefault(type)?.Clear();

    public void SetPageNo(RankType type, int pageNo)
    {
        // Other ranking types have no page number and are ignored.
        if (type == RankType.User)
            pageUser = pageNo;
        else if (type == RankType.StreakWin)
            pageStreak = pageNo;
    }

    public void AddRank(RankType type, Rank rank)
    {
        // Has to come before FindRank, which logs an error when the type has no list.
        dicRank.TryAdd(type, []);
        if (FindRank(type, rank) == null)
            dicRank[type].Add(rank);
        else
            Log.Error("[Versus.Rank] AddRank - gameIndex({0}), name({1}) is Allready Add !!", rank.gameIndex, rank.name);
    }

    Rank? FindRank(RankType type, Rank rank)
    {
        if (dicRank.TryGetValue(type, out var list))
            return list.Find(listed => listed.gameIndex == rank.gameIndex);
        Log.Error("[Versus.Rank] dicRank is ERROR !!   RankType({0})", type);
        return null;
    }

    /// <summary>The best first; null before the ranking has been loaded.</summary>
    public List<Rank>? GetRank(RankType type)
    {
        var list = dicRank.GetValueOrDefault(type);
        // Sorts the stored list in place, so callers share it and see later changes. Rows of equal
        // rank come in no fixed order.
        list?.Sort(static (a, b) => a.rank.CompareTo(b.rank));
        return list;
    }

    public override string ToString() => $"[Versus.Ranks] lstRank.Count :  [{dicRank.Count}]";
}
