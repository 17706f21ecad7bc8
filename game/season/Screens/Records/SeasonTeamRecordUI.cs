/*
 * Shows the standings of one league as a sortable table with a row for each team. The base class
 * calls Sort with a column number, which serves as an offset into the sort types, so the titles,
 * the heads in the layout and SortType must share one order. A new column or league rebuilds the
 * sorted teams, while a second click on the same head sorts the ones at hand. Fill then gives each
 * team to a SeasonTeamRecordItem, which writes its standing and its totals.
 */
using static Season.SeasonView;

namespace Season;

/// <summary>The teams of a league. Its columns are the sort types in their order.</summary>
public sealed class SeasonTeamRecordUI : SeasonRecordTableUI
{
    const int averageText = 1110005,
        homeRunsText = 1110006,
        runsBattedInText = 1110007,
        strikeoutsText = 1110016,
        hitsText = 1110022,
        earnedRunAverageText = 1110040,
        averageAgainstText = 1110041,
        winsText = 2103007,
        lossesText = 2103008,
        gamesBehindText = 2103009,
        winRateText = 2103023;

    static readonly int[] titles =
    [
        winsText,
        lossesText,
        winRateText,
        gamesBehindText,
        averageText,
        hitsText,
        homeRunsText,
        runsBattedInText,
        earnedRunAverageText,
        averageAgainstText,
        strikeoutsText,
    ];

    public ScrollRect scroll = null!;
    public List<SeasonTeamRecordItem> lstItems = [];

    Sort.Teams? teams;

    protected override int defaultColumn => 0;

    protected override int GetRecordTitleID(int column) => titles[column];

    protected override bool Sort(SeasonManager sMgr, int column, bool reset)
    {
        // ShowLeague always asks for a reset, so teams kept from an earlier sort belong to the
        // league still chosen.
        if (reset || teams == null)
            teams = new(sMgr.teamMgr, selectLeague);
        // Column 0 sorts by Win and column 2 by the type two places after it, which has to be the
        // win rate that titles[2] names.
        teams.Sort(Season.Sort.Teams.SortType.Win + column, reset);
        lstItems.Fill(teams.lstTeam, (row, unit) => row.Apply(unit));
        // In a ScrollRect 1 is the top, so each sort shows the first rows again.
        scroll.verticalNormalizedPosition = 1;
        return teams.ascending;
    }
}

/// <summary>A team's row: its standing in the league, its batting and its pitching.</summary>
public sealed class SeasonTeamRecordItem : UIBase
{
    const int noneText = 2102022;

    public Unit.UnitRecordUI unit_BatterRec = null!,
        unit_PitcherRec = null!;
    public Unit.UnitTeamUI unit_Team = null!;
    public Image sprite_MY = null!;
    public Text label_Rank = null!,
        label_Win = null!,
        label_Lose = null!,
        label_WinRate = null!,
        label_GameBehind = null!;

    public void Apply(Sort.Teams.Unit unit)
    {
        var line = unit.rank;
        unit_Team.Apply(line.teamTID);
        SetNumber(label_Rank, unit.order);
        SetNumber(label_Win, line.winCount);
        SetNumber(label_Lose, line.loseCount);
        UIUtil.SetText(label_WinRate, RecordCalc.AverageString(line.winRate));
        // A gap of 0 gets a text of its own. The format writes no zero before the point: 0.5
        // becomes .5, and 3 becomes 3.0.
        UIUtil.SetText(label_GameBehind, line.gameBehind == 0 ? Manage.Utility.GetString(noneText) : $"{line.gameBehind:#.0}");
        var totals = unit.team.recordInfo.totalRecord;
        unit_BatterRec.Apply(totals?.batterRecords);
        unit_PitcherRec.Apply(totals?.pitcherRecords);
        SetUserMarking(this, sprite_MY, unit.isUser);
    }
}
