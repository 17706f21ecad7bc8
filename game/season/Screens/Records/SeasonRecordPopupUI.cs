namespace Season;

/// <summary>The season's figures of teams, batters and pitchers.</summary>
public sealed class SeasonRecordPopupUI : SeasonTabPopupUI
{
    const int teamsText = 2102056,
        battersText = 2102057,
        pitchersText = 2102058;

    public SeasonTeamRecordUI uiTeam = null!;
    public SeasonBatterRecordUI uiBatter = null!;
    public SeasonPitcherRecordUI uiPitcher = null!;

    protected override int titleTID => 2102055;
    protected override (int, UIBase)[] pages => [(teamsText, uiTeam), (battersText, uiBatter), (pitchersText, uiPitcher)];

    public void Apply(SeasonManager sMgr)
    {
        // Cards may have gone since the last game.
        sMgr.playerRecRankingEx.ClearPlayerRecRanking();
        uiTeam.ShowLeague(sMgr.userTeamLeague);
        uiBatter.ShowLeague(sMgr.userTeamLeague);
        uiPitcher.ShowLeague(sMgr.userTeamLeague);
        uiTabs.SelectTab(firstTab);
    }
}

/// <summary>A table of one league that is sorted by a click on a column's head; a second click turns the order round.</summary>
public abstract class SeasonRecordTableUI : UIBase
{
    public List<SeasonRecordTitleUI> unit_RecordTitle = [];

    /// <summary>The two leagues, and in the players' tables the user's team.</summary>
    public List<Button> button_Leagues = [];

    int sortColumn;

    /// <summary>The number of the chosen button, from 1.</summary>
    protected int selectLeague { get; private set; }
    protected abstract int defaultColumn { get; }

    protected abstract int GetRecordTitleID(int column);

    /// <summary>Fills the rows, and answers whether they ascend.</summary>
    protected abstract bool Sort(SeasonManager sMgr, int column, bool reset);

    public override void Init()
    {
        foreach (var (column, head) in unit_RecordTitle.Index())
            head.Init(GetRecordTitleID(column), () => Apply(column, column != sortColumn));
    }

    public void OnClickLeague(int league)
    {
        if (league != selectLeague)
            ShowLeague(league);
    }

    public void ShowLeague(int league)
    {
        selectLeague = league;
        SetLeagueButton(league);
        Apply(defaultColumn, true);
    }

    void SetLeagueButton(int league)
    {
        foreach (var (index, button) in button_Leagues.Index())
            button.selected = index + 1 == league;
    }

    void Apply(int column, bool reset)
    {
        sortColumn = column;
        bool ascending = Sort(SeasonManager.Inst, column, reset);
        foreach (var (index, head) in unit_RecordTitle.Index())
            head.Apply(index == column, ascending);
    }
}

/// <summary>A column's head. The sorted column has a band and an arrow.</summary>
public sealed class SeasonRecordTitleUI : Component
{
    public Tarq.UI.UILabel label_Title = null!;
    public GameObject go_Band = null!;

    /// <summary>Ascending, descending.</summary>
    public List<GameObject> sprite_Arrow = [];

    Action? onClickTitle;

    public void Init(int titleTID, Action onClick)
    {
        UIUtil.SetText(label_Title, titleTID);
        onClickTitle = onClick;
    }

    public void Apply(bool isSorted, bool ascending)
    {
        label_Title.SetColorOption(isSorted ? 1 : 0);
        UIUtil.SetActive(go_Band, isSorted);
        UIUtil.SetActive(sprite_Arrow[0], isSorted && ascending);
        UIUtil.SetActive(sprite_Arrow[1], isSorted && !ascending);
    }

    public void OnClickTitle() => onClickTitle?.Invoke();
}
