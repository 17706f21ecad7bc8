/*
 * Sorts a list of clubs by level, name, head count or join type. The public methods only choose
 * the key; SortClubs puts a new list into the caller's variable and returns that same list, while
 * other holders of the old one see no change.
 */
using Club;

namespace Manage;

public static partial class Utility
{
    public static List<Info> ClubSortByClubLevel(ref List<Info> clubs, bool isAcsending) =>
        SortClubs(ref clubs, static club => club.level, isAcsending);

    public static List<Info> ClubSortByClubName(ref List<Info> clubs, bool isAcsending) =>
        SortClubs(ref clubs, static club => club.clubName, isAcsending);

    public static List<Info> ClubSortByHeadCount(ref List<Info> clubs, bool isAcsending) =>
        SortClubs(ref clubs, static club => club.members.Count, isAcsending);

    public static List<Info> ClubSortByJoinType(ref List<Info> clubs, bool isAcsending) =>
        SortClubs(ref clubs, static club => club.joinType, isAcsending);

    /// <summary>Replaces the list by a sorted copy. Descending reverses the whole of it, ties included.</summary>
    static List<Info> SortClubs<TKey>(ref List<Info> clubs, Func<Info, TKey> key, bool isAscending)
    {
        // OrderBy keeps ties in order: levels 3a, 1, 3b become 1, 3a, 3b, and reversed 3b, 3a, 1.
        clubs = [.. clubs.OrderBy(key)];
        if (!isAscending)
            clubs.Reverse();
        return clubs;
    }
}
