/*
 * Fills the five pages of the detailed search and turns input on them into filter values. The
 * team, position and grade pages add their rows in Init and pass a click to the inherited Toggle,
 * along with the value's group and that group's members. The name page forwards what its search
 * bar reports, and the overall page reports the values of two sliders. Callbacks belong in place
 * before Init, as the search bar and the overall page use them from there on.
 */
using static Market.Search;

namespace Market;

/// <summary>The name to search for follows the typing, from the second character on.</summary>
public sealed class NameSearchUI : DetailBaseUI
{
    public SearchBarUI searchBar = null!;
    public Action<string>? onSelectName;

    public override void Init()
    {
        searchBar.onChangeInput = text => onSelectName?.Invoke(text);
        // Closing empties the field, so the chosen name is reported afterwards, as the last word
        // to the popup.
        searchBar.onSelectName = name =>
        {
            searchBar.Close();
            onSelectName?.Invoke(name);
        };
        searchBar.Init();
    }
}

/// <summary>Two columns: each a league, then its teams.</summary>
public sealed class TeamSelectUI : DetailListUI
{
    protected override int[] everything => [(int)LeagueType.Kestrel, (int)LeagueType.Osprey];

    static List<int> TeamsOf(int league) => TeamInfoTBL.GetTeamListByLeagueID(league, true).ConvertAll(static team => team.teamTID);

    public override void Init()
    {
        List<int> left = [(int)LeagueType.Kestrel, .. TeamsOf(1)];
        List<int> right = [(int)LeagueType.Osprey, .. TeamsOf(2)];
        // Sorting by index alone interleaves the columns, because OrderBy keeps equal keys in
        // their order: Kestrel, Osprey, first Kestrel team, first Osprey team and so on. Left and
        // right stay in their columns as long as both leagues have equally many teams.
        foreach (var (_, value) in left.Index().Concat(right.Index()).OrderBy(static row => row.Index))
            AddRow("DetailSearchTeamListItemUI", DetailSearchPopupUI.Type.Team, value, OnSelectTeam);
    }

    public void OnSelectTeam(int value)
    {
        int league = DetailSearchListItemUI.ConvertFilterValueToLeagueNo(value);
        if (league == 0)
            league = TeamInfoTBL.GetData(value)?.leagueID ?? 0;
        // With all but one of Kestrel's teams ticked, ticking the last one leaves only the Kestrel
        // value in the list.
        Toggle(value, Utility.ConvertLeagueIdToLeagueType(league), TeamsOf(league));
    }
}

/// <summary>Two columns: the batters' positions and the pitchers'.</summary>
public sealed class PositionSelectUI : DetailListUI
{
    const int pitchersText = 1900012,
        battersText = 1900013;

    const int batter = (int)PositionType.BATTER,
        pitcher = (int)PositionType.PITCHER;

    /// <summary>
    /// Nine batters and three pitchers. The range counts on the eight fielding positions having
    /// consecutive numbers from C on.
    /// </summary>
    static readonly List<int> batters = [(int)PositionType.DH, .. Enumerable.Range((int)PositionType.C, 8)],
        pitchers = [(int)PositionType.SP, (int)PositionType.RP, (int)PositionType.CP];

    protected override int[] everything => [batter, pitcher];

    public static string TextOf(int value) =>
        value switch
        {
            pitcher => Manage.Utility.GetString(pitchersText),
            batter => Manage.Utility.GetString(battersText),
            _ => Manage.Utility.GetPositionNameENG((PlayerPosition)value),
        };

    public override void Init()
    {
        Add(batter);
        Add(pitcher);
        for (int i = 0; i < batters.Count; i++)
        {
            Add(batters[i]);
            if (i < pitchers.Count)
                Add(pitchers[i]);
            else
                UIUtil.GetPrefab(root_Item, new UIResc(rowFolder, "DetailSearchBlockListItemUI").GetObject());
        }

        void Add(int value) => AddRow("DetailSearchPositionListItemUI", DetailSearchPopupUI.Type.Position, value, OnSelectPosition);
    }

    public void OnSelectPosition(int value)
    {
        if (Utility.IsPitcherPositionInSearch((PositionType)value))
            Toggle(value, pitcher, pitchers);
        else
            Toggle(value, batter, batters);
    }
}

/// <summary>All grades, then each by itself.</summary>
public sealed class GradeSelectUI : DetailListUI
{
    /// <summary>
    /// The group value is also the value for everything. From [allGrades], clicking grade 3 leaves
    /// [3]; clicking 3 again empties the list, and allGrades comes back.
    /// </summary>
    protected override int[] everything => [allGrades];

    static List<int> grades => [.. PlayerDefineCardGradeTBL.all.Select(static row => row.tID)];

    public override void Init()
    {
        foreach (int value in grades.Prepend(allGrades))
            AddRow("DetailSearchGradeListItemUI", DetailSearchPopupUI.Type.Grade, value, OnSelectGrade);
    }

    public void OnSelectGrade(int value) => Toggle(value, allGrades, grades);
}

/// <summary>Two sliders, of which the lower always stays at least 1 below the upper.</summary>
public sealed class OverallSelectUI : DetailBaseUI
{
    public Text label_Min = null!,
        label_Max = null!;
    public Slider minSlider = null!,
        maxSlider = null!;
    public Action<int, int>? onSetFilter;

    static int MIN_VALUE => FilterData.lowestOVR;
    static int MAX_VALUE => FilterData.highestOVR;

    public override void Init()
    {
        foreach (var slider in new[] { maxSlider, minSlider })
            (slider.maxValue, slider.minValue) = (MAX_VALUE, MIN_VALUE);
        // A new filter supplies the starting range. This also reports it through onSetFilter.
        Apply(new());
    }

    public override void Apply(FilterData filter)
    {
        minSlider.SetWithoutNotify(filter.minOVR);
        maxSlider.SetWithoutNotify(filter.maxOVR);
        Refresh();
    }

    public void MoveMin(int step)
    {
        // With the sliders at 79 and 80, a step of 1 gives the smaller of 80 and 79, so the lower
        // one stays. Setting it without notifying keeps the slider's own change event from calling
        // back in here.
        minSlider.SetWithoutNotify(Math.Min(minSlider.value + step, maxSlider.value - 1));
        Refresh();
    }

    public void MoveMax(int step)
    {
        // The mirror case: from 79 and 80, a step of -1 gives the larger of 79 and 80, so the
        // upper one stays.
        maxSlider.SetWithoutNotify(Math.Max(maxSlider.value + step, minSlider.value + 1));
        Refresh();
    }

    void Refresh()
    {
        // Sliders hold floating point values, and the cast drops any fraction before the range is
        // shown and reported.
        var (min, max) = ((int)minSlider.value, (int)maxSlider.value);
        UIUtil.SetText(label_Min, Manage.Utility.GetNumberString(min));
        UIUtil.SetText(label_Max, Manage.Utility.GetNumberString(max));
        onSetFilter?.Invoke(min, max);
    }
}
