using static UnitS.Record.Type;
using Column = (UnitS.Record.Type type, int titleTID);

namespace Season;

/// <summary>The qualified players of a league or of the user's team. Their eighteen columns are shown six at a time.</summary>
public abstract class SeasonPlayerRecordUI : SeasonRecordTableUI
{
    /// <summary>Columns to a page, and rows to an item of the list.</summary>
    public const int maxCount = 6;
    const int myTeamButton = 3;

    public SeasonMoveRecordPageUI unit_MovePage = null!;
    public RecyclingListView scroll = null!;
    public GameObject label_Explain = null!;

    readonly Sort.Players players = new();
    Sort.Players.Unit[][] lstRec = [];

    protected abstract Column[] columns { get; }
    protected override int defaultColumn => 0;
    bool isUserTab => selectLeague == myTeamButton;
    int recordPage => unit_MovePage.page;

    protected override int GetRecordTitleID(int column) => columns[column].titleTID;

    public override void Init()
    {
        base.Init();
        scroll.ItemCallback = ApplyScrollItem;
        unit_MovePage.onTurned = OnPageTurned;
        unit_MovePage.Apply(0);
    }

    protected override bool Sort(SeasonManager sMgr, int column, bool reset)
    {
        int league = isUserTab ? sMgr.userTeamLeague : selectLeague;
        sMgr.playerRecRankingEx.RefreshPlayerRecRanking(sMgr.userTeamTID, league, false);
        if (sMgr.playerRecRankingEx.GetRecRanking(league) is { } ranking)
            players.Sort(ranking, columns[column].type, reset);
        SetPlayersRec();
        return players.ascending;
    }

    void SetPlayersRec()
    {
        lstRec = [.. players.lstUnit.Where(unit => unit.isUser || !isUserTab).Chunk(maxCount)];
        UIUtil.SetActive(label_Explain, lstRec.Length == 0);
        scroll.Clear();
        scroll.Count = lstRec.Length;
    }

    void ApplyScrollItem(RecyclingListViewItem item, int index) =>
        ((RecycleRecordItem)item).lstRecord.Fill(
            lstRec[index],
            (row, unit) => row.Apply(unit, columns.Skip(recordPage * maxCount).Select(column => column.type), isUserTab)
        );

    void OnPageTurned(int page)
    {
        foreach (var (column, head) in unit_RecordTitle.Index())
            UIUtil.SetActive(head, column / maxCount == page);
        if (lstRec.Length > 0)
            scroll.Refresh(0, lstRec.Length);
    }
}

public sealed class SeasonBatterRecordUI : SeasonPlayerRecordUI
{
    protected override Column[] columns { get; } =
    [
        (B_AVG, 1110005),
        (B_Homerun, 1110006),
        (B_RBI, 1110007),
        (B_Runs, 1110008),
        (B_HIT, 2102061),
        (B_SB, 1110009),
        (B_OBP, 1110023),
        (B_SLG, 1110024),
        (B_OPS, 1110025),
        (B_Balls, 1110017),
        (B_StrikeOut, 1110016),
        (B_BallD, 1110018),
        (B_Game, 1110010),
        (B_AB, 1110021),
        (B_Hit2, 1110014),
        (B_Hit3, 1110015),
        (B_TB, 2102062),
        (B_CS, 115142001),
    ];
}

public sealed class SeasonPitcherRecordUI : SeasonPlayerRecordUI
{
    protected override Column[] columns { get; } =
    [
        (P_Win, 2103007),
        (P_Lose, 2103008),
        (P_ERA, 2102064),
        (P_Save, 1110003),
        (P_Hold, 1110004),
        (P_PStrikeOut, 2102068),
        (P_Game, 1110010),
        (P_Inning, 1110038),
        (P_PHit, 1110031),
        (P_PRuns, 1110033),
        (P_Balls, 1110017),
        (P_WHIP, 1110042),
        (P_QS, 1110035),
        (P_CG, 1110036),
        (P_SHO, 1110037),
        (P_PHomerun, 1110032),
        (P_BallD, 1110018),
        (P_OBA, 1110041),
    ];
}
