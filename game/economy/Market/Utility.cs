using System.Globalization;

namespace Market;

/// <summary>Names, days and groups as the market's screens need them.</summary>
public static class Utility
{
    /// <summary>Full names that hold the text, then those whose short or uniform name does. With a blank in the text only full names count.</summary>
    public static List<string> SearchNameListByString(string name)
    {
        var cards = PlayerTBL.GetDicData().Values;
        List<string> Group(Func<PlayerData, string> form)
        {
            var names = cards
                .Where(card => form(card).Contains(name, StringComparison.OrdinalIgnoreCase))
                .Select(card => card.fullName)
                .Distinct()
                .ToList();
            names.Sort(CompareString);
            return names;
        }

        var found = Group(card => card.fullName);
        return name.Contains(' ') ? found : [.. found.Union(Group(card => card.name)).Union(Group(card => card.uniformBackName))];
    }

    public static int CompareString(string left, string right) => string.Compare(left, right, false, CultureInfo.CurrentCulture);

    /// <summary>The newest first.</summary>
    public static int CompareTradeDay(TradeReportData left, TradeReportData right) => right.GetDateTime().CompareTo(left.GetDateTime());

    public static int ConvertLeagueIdToLeagueType(int leagueID) =>
        leagueID switch
        {
            1 => (int)Search.LeagueType.Kestrel,
            2 => (int)Search.LeagueType.Osprey,
            _ => (int)Search.LeagueType.None,
        };

    public static bool IsPitcherPositionInSearch(Search.PositionType posType) =>
        posType is Search.PositionType.PITCHER or Search.PositionType.SP or Search.PositionType.RP or Search.PositionType.CP;
}
