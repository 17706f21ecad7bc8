/*
 * Compares two pictures of a client, given as lines of "path = value", and lists where they
 * differ. Find reads both into dictionaries, walks the held one for changed or missing paths, then
 * the fresh one for paths the held one lacks. Both walks share Miss and its set of paths already
 * told, and need the parents of both sides gathered beforehand.
 */
using System.Text.RegularExpressions;

namespace Bench.Hands;

/// <summary>What two clients of one account have not in common.</summary>
static partial class Differences
{
    /// <summary>What a client learns only when the user looks at it: one may have it and the other not.</summary>
    [GeneratedRegex(
        @"ShopManager\.lstGoods|\.recRankings\[|\.record\b|demandClubList|ConditionShopPopupUI|MessagePopupUI|ActionWeekStartingUI"
    )]
    private static partial Regex loadedWhenSeen { get; }

    public static List<(string path, string what)> Find(string[] held, string[] fresh)
    {
        List<(string path, string what)> found = [];
        var (mine, theirs) = (Read(held), Read(fresh));
        var (mineAbove, theirsAbove) = (Parents(mine.Keys), Parents(theirs.Keys));
        HashSet<string> told = [];
        foreach (var (path, value) in mine)
            if (!theirs.TryGetValue(path, out string? other))
                Miss(path, theirsAbove, $"{value}, but nothing after a new start");
            else if (other != value && !(loadedWhenSeen.IsMatch(path) && (path.EndsWith(".count") || path.EndsWith(".isValid"))))
                found.Add((path, $"{value}, but {other} after a new start"));
        foreach (var (path, value) in theirs)
            if (!mine.ContainsKey(path))
                Miss(path, mineAbove, $"nothing, but {value} after a new start");
        return found;

        // A whole object that one of them lacks is one difference.
        void Miss(string path, HashSet<string> others, string what)
        {
            // With "a.list[2].name" on the other side, a missing "a.list[3].name" climbs to
            // "a.list[3]" and stops, since "a.list" is a parent there.
            string top = path;
            while (Parent(top) is { } parent && !others.Contains(parent))
                top = parent;
            // Further paths of the same object end at the same top and are dropped, so the text
            // comes from its first path.
            if (told.Add(top) && !loadedWhenSeen.IsMatch(top))
                found.Add((top, what));
        }
    }

    static Dictionary<string, string> Read(string[] lines)
    {
        Dictionary<string, string> read = [];
        foreach (string line in lines)
        {
            // The first " = " cuts, so a value may hold another; a line without one throws.
            int cut = line.IndexOf(" = ", StringComparison.Ordinal);
            read[line[..cut]] = line[(cut + 3)..];
        }
        return read;
    }

    static HashSet<string> Parents(IEnumerable<string> paths)
    {
        HashSet<string> parents = [];
        // A parent already in the set brought its own parents along, so the climb can end there.
        foreach (string path in paths)
            for (string? parent = Parent(path); parent != null && parents.Add(parent); )
                parent = Parent(parent);
        return parents;
    }

    static string? Parent(string path) => path.LastIndexOfAny(['.', '[']) is > 0 and var cut ? path[..cut] : null;
}
