/*
 * Runs the detailed search popup: five selectors edit one shared FilterData, and five tabs sum it
 * up. A change in a selector comes back through its callback, is written to the filter and redraws
 * the tabs' texts. Init wires this once; Apply starts a fresh search for a scene each time the
 * popup is opened. OnOK runs the search and hands over to the scene only if some card fits.
 */
namespace Market;

/// <summary>Finds cards by name, team, position, grade and overall, without asking the server.</summary>
public sealed class DetailSearchPopupUI : PopupUI
{
    const int nobodyFitsText = 5000022;

    public enum Type
    {
        Name,
        Team,
        Position,
        Grade,
        Overall,
    }

    public NameSearchUI nameSearchUI = new();
    public TeamSelectUI teamSelectUI = new();
    public PositionSelectUI positionSelectUI = new();
    public GradeSelectUI gradeSelectUI = new();
    public OverallSelectUI overallSelectUI = new();
    public List<DetailSearchTabUI> tabUIs = [];

    Search.FilterData filterData = null!;
    MarketScene? _parentScene;
    Type currTab;

    protected override int titleTID => 5000019;

    /// <summary>In the order of <see cref="Type"/>.</summary>
    List<DetailBaseUI> selectors => [nameSearchUI, teamSelectUI, positionSelectUI, gradeSelectUI, overallSelectUI];

    public override void Init()
    {
        base.Init();
        filterData = new();
        foreach (var tab in tabUIs)
        {
            tab.Init();
            tab.onClick = OnClickTab;
        }
        // The callbacks and filterData have to be in place before the selectors' Init, because the
        // overall selector already reports its range from there.
        nameSearchUI.onSelectName = OnSetNameFilter;
        teamSelectUI.onSetFilter = OnSetTeam;
        positionSelectUI.onSetFilter = OnSetPosition;
        gradeSelectUI.onSetFilter = OnSetGrade;
        overallSelectUI.onSetFilter = OnSetOVRRange;
        selectors.ForEach(static selector => selector.Init());
    }

    /// <summary>The filter holds the selectors' own lists, so its reset clears their choices too.</summary>
    public void Apply(MarketScene scene)
    {
        filterData.Reset();
        nameSearchUI.searchBar.Close();
        _parentScene = scene;
        OnClickTab(Type.Name);
        // Opening the name tab reports nothing back, so the tabs have to be redrawn here to lose
        // the texts of the previous search.
        RefreshTabs();
    }

    void OnClickTab(Type type)
    {
        currTab = type;
        // The type is used as an index, so Team, which is 1, picks teamSelectUI. A new type needs
        // its selector at the same place in the list.
        var current = selectors[(int)currTab];
        selectors.ForEach(selector => UIUtil.SetActive(selector.root, selector == current));
        tabUIs.ForEach(tab => tab.SetSelect(currTab));
        // For a list selector this also writes to the filter: an empty list is filled with the
        // values that mean everything and reported through the callback.
        current.Apply(filterData);
    }

    void RefreshTabs() => tabUIs.ForEach(tab => tab.Apply(filterData));

    void OnSetNameFilter(string name)
    {
        filterData.SetPlayerName(name);
        RefreshTabs();
    }

    void OnSetTeam(List<int> teams)
    {
        filterData.SetTeamList(teams);
        RefreshTabs();
    }

    void OnSetPosition(List<int> positions)
    {
        filterData.SetPositionList(positions);
        RefreshTabs();
    }

    void OnSetGrade(List<int> grades)
    {
        filterData.SetGradeList(grades);
        RefreshTabs();
    }

    void OnSetOVRRange(int min, int max)
    {
        filterData.SetOVR(min, max);
        RefreshTabs();
    }

    public void OnOK()
    {
        if (MarketManager.Inst.search.SearchPlayer(filterData).Count == 0)
        {
            // The popup stays open with its choices, so the user can loosen them.
            ToastPopupUI.Open(nobodyFitsText);
            return;
        }
        OnClose();
        _parentScene?.ShowSearchResult();
    }

    /// <summary>
    /// The slider has already been moved by the user, so a step of 0 only enforces the gap to the
    /// other one.
    /// </summary>
    public void OnChangeMinOVRSlider() => overallSelectUI.MoveMin(0);

    public void OnChangeMaxOVRSlider() => overallSelectUI.MoveMax(0);

    public void OnAddMinOVR() => overallSelectUI.MoveMin(1);

    public void OnMinusMinOVR() => overallSelectUI.MoveMin(-1);

    public void OnAddMaxOVR() => overallSelectUI.MoveMax(1);

    public void OnMinusMaxOVR() => overallSelectUI.MoveMax(-1);
}
