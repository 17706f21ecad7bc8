using System.Globalization;
using static TeamManage.PlayerSortUI;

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

    static int CompareString(string left, string right) => string.Compare(left, right, false, CultureInfo.CurrentCulture);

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

    public static bool HasBothLeagues(List<int> teams) =>
        teams.Contains((int)Search.LeagueType.Kestrel) && teams.Contains((int)Search.LeagueType.Osprey);

    /// <summary>A day that is given as yyyyMMdd; the earliest date for an invalid number.</summary>
    public static DateTime ToDate(int day) =>
        DateTime.TryParseExact(day.ToString(), "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : DateTime.MinValue;

    /// <summary>A listing keeps only the card and its upgrade level.</summary>
    public static bool LosesGrowth(PlayerBase card) =>
        card.potential.grade > 0 || card.training.lstStep.Exists(static step => step.isValid);

    public static string GetDayText(TradeReportData report) => $"{report.GetDateTime():MM' / 'dd}";

    /// <summary>A new list in the order asked for. Teams and grades always ascend.</summary>
    public static List<PlayerBase> SortCards(List<PlayerBase> cards, Sort type, bool isAscending) =>
        type switch
        {
            Sort.Overall => Manage.Utility.MarketSortByOverAll(ref cards, isAscending),
            Sort.PlayerName => Manage.Utility.MarketSortByName(ref cards, isAscending),
            Sort.Position => Manage.Utility.MarketSortByPosition(ref cards, isAscending),
            Sort.Enchant => Manage.Utility.MarketSortByEnchant(ref cards, isAscending),
            Sort.Team => SortCards(cards, Manage.Utility.MultiCompareByTeam_Ascend),
            Sort.Grade => SortCards(cards, Manage.Utility.MultiCompareByGrade_Ascend),
            _ => [.. cards],
        };

    public static List<PlayerBase> SortCards(List<PlayerBase> cards, Comparison<PlayerBase> compare) =>
        [.. cards.Order(Comparer<PlayerBase>.Create(compare))];
}
