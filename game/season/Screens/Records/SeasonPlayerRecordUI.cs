/*
 * Shows the season records of players as a sorted table, with one class for batters and one for
 * pitchers that differ in their column list. A click on a head or a league button reaches Sort
 * through the base class. Sort refreshes the ranking, orders the players, cuts them into list
 * items of six rows and sets the scroll's count. Turning a page leaves the order alone and changes
 * which heads are shown and which columns the rows read. Init hooks up the callbacks that fill the
 * list, so it has to run before the first ShowLeague.
 */
using static UnitS.Record.Type;
using Column = UnitS.Record.Type;

namespace Season;

/// <summary>The qualified players of a league, or of the user's team. Their columns are shown six at a time; their layout says how many there are.</summary>
public abstract class SeasonPlayerRecordUI : SeasonRecordTableUI
{
    /// <summary>Columns to a page, and rows to an item of the list.</summary>
    public const int maxCount = 6;
    /// <summary>
    /// Button numbers count from 1, so 1 and 2 are passed on as league numbers, while 3 has to be
    /// turned into a league first.
    /// </summary>
    const int myTeamButton = 3;

    public SeasonMoveRecordPageUI unit_MovePage = null!;
    public RecyclingListView scroll = null!;
    public GameObject label_Explain = null!;

    /// <summary>Says who is ranked.</summary>
    public Text label_Qualified = null!;

    readonly Sort.Players players = new();
    /// <summary>
    /// The sorted players in groups of up to six. A group's index is the index of its list item.
    /// </summary>
    Sort.Players.Unit[][] lstRec = [];

    protected abstract Column[] columns { get; }
    protected override int defaultColumn => 0;
    bool isUserTab => selectLeague == myTeamButton;
    int recordPage => unit_MovePage.page;

    protected override int GetRecordTitleID(int column) => Manage.Record.Utility.GetRecordNameID(columns[column]);

    public override void Init()
    {
        base.Init();
        // Rounds up, so that a part-filled page counts: 18 columns give 23 / 6 = 3 pages, and 19
        // would give 24 / 6 = 4.
        int pages = (columns.Length + maxCount - 1) / maxCount;
        if ((unit_RecordTitle.Count, unit_MovePage.sprite_Pagination.Count) != (columns.Length, pages))
            Log.Error("{0} needs {1} columns on {2} pages in its layout", GetType().Name, columns.Length, pages);
        scroll.ItemCallback = ApplyScrollItem;
        unit_MovePage.onTurned = OnPageTurned;
        unit_MovePage.Apply(0);
    }

    protected override bool Sort(SeasonManager sMgr, int column, bool reset)
    {
        // The team's button names no league, so the user's own league is ranked and SetPlayersRec
        // then keeps just his players.
        int league = isUserTab ? sMgr.userTeamLeague : selectLeague;
        sMgr.playerRecRankingEx.RefreshPlayerRecRanking(sMgr.userTeamTID, league, false);
        if (sMgr.playerRecRankingEx.GetRecRanking(league) is { } ranking)
            players.Sort(ranking, columns[column], reset);
        SetPlayersRec();
        UIUtil.SetActive(label_Qualified, lstRec.Length > 0 && !Season.Sort.Players.IsRelief(columns[column]));
        return players.ascending;
    }

    void SetPlayersRec()
    {
        // Filtering after the sort keeps the order. 14 players make groups of 6, 6 and 2.
        lstRec = [.. players.lstUnit.Where(unit => unit.isUser || !isUserTab).Chunk(maxCount)];
        UIUtil.SetActive(label_Explain, lstRec.Length == 0);
        scroll.Clear();
        scroll.Count = lstRec.Length;
    }

    /// <summary>
    /// Each page skips the six columns of every page before it, so page 1 starts at column 6. Fill
    /// hides the rows that a short last group leaves over.
    /// </summary>
    void ApplyScrollItem(RecyclingListViewItem item, int index) =>
        ((RecycleRecordItem)item).lstRecord.Fill(
            lstRec[index],
            (row, unit) => row.Apply(unit, columns.Skip(recordPage * maxCount), isUserTab)
        );

    void OnPageTurned(int page)
    {
        // Whole division gives a column's page: 0 to 5 lie on page 0, 6 to 11 on page 1.
        foreach (var (column, head) in unit_RecordTitle.Index())
            UIUtil.SetActive(head, column / maxCount == page);
        if (lstRec.Length > 0)
            scroll.Refresh(0, lstRec.Length);
    }
}

public sealed class SeasonBatterRecordUI : SeasonPlayerRecordUI
{
    /// <summary>
    /// The order must match the heads in the layout, which are tied to it by index. The first entry
    /// is the one the table opens on.
    /// </summary>
    protected override Column[] columns { get; } =
    [
        B_Game,
        B_AB,
        B_Runs,
        B_HIT,
        B_TB,
        B_Hit2,
        B_Hit3,
        B_Homerun,
        B_RBI,
        B_Balls,
        B_BallD,
        B_StrikeOut,
        B_SB,
        B_CS,
        B_AVG,
        B_OBP,
        B_SLG,
        B_OPS,
    ];
}

public sealed class SeasonPitcherRecordUI : SeasonPlayerRecordUI
{
    protected override Column[] columns { get; } =
    [
        P_Win,
        P_Lose,
        P_ERA,
        P_Game,
        P_GS,
        P_SHO,
        P_Hold,
        P_Save,
        P_SVO,
        P_Inning,
        P_PHit,
        P_Runs,
        P_PRuns,
        P_PHomerun,
        P_Balls,
        P_PStrikeOut,
        P_OBA,
        P_WHIP,
    ];
}
