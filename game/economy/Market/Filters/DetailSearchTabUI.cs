/*
 * Shows one criterion of the detailed search as a tab with a title and a short text of what is
 * chosen. The popup calls Apply after a change of the filter and SetSelect when another tab is
 * opened; a click goes back to it through onClick. Summary picks the part of the filter that
 * belongs to the tab's type and gives null for no restriction, which Apply turns into the text for
 * any.
 */
using static Manage.Utility;
using static Market.Search;

namespace Market;

/// <summary>A criterion of the detailed search, and what is chosen for it.</summary>
public sealed class DetailSearchTabUI : UIBase
{
    const int anyText = 5000012,
        severalText = 5000018,
        gradeTexts = 14000,
        kestrelText = 1100058,
        ospreyText = 1100059,
        firstTitle = 5000007;

    public Image sprite_Stroke = null!;
    public Text label_Title = null!,
        label_Value = null!;
    public DetailSearchPopupUI.Type type;
    public Action<DetailSearchPopupUI.Type>? onClick;

    /// <summary>
    /// Title texts are numbered in the order of the types: Team is 1 and gets 5000008, Overall is 4
    /// and gets 5000011. The next number, 5000012, is already anyText.
    /// </summary>
    public override void Init() => UIUtil.SetText(label_Title, firstTitle + (int)type);

    public void SetSelect(DetailSearchPopupUI.Type current)
    {
        bool isSelected = current == type;
        UIUtil.SetColor(sprite_Stroke, ContentsColorTBL.GetColor(isSelected ? Colors.chosen : Colors.notChosen));
        UIUtil.SetColor(label_Title, Colors.OfText(isSelected));
        UIUtil.SetColor(label_Value, Colors.OfText(isSelected));
    }

    public void Apply(FilterData filter) => UIUtil.SetText(label_Value, Summary(filter) ?? GetString(anyText));

    /// <summary>Null when the criterion lets every card pass.</summary>
    string? Summary(FilterData filter) =>
        type switch
        {
            DetailSearchPopupUI.Type.Name => filter.pName.Length > 0 ? filter.pName : null,
            DetailSearchPopupUI.Type.Team => Utility.HasBothLeagues(filter.lstTeam) ? null : Summary(filter.lstTeam, TeamText),
            DetailSearchPopupUI.Type.Position => HasBothRoles(filter.lstPosition)
                ? null
                : Summary(filter.lstPosition, PositionSelectUI.TextOf),
            DetailSearchPopupUI.Type.Grade => filter.lstGrade is [allGrades] ? null : Summary(filter.lstGrade, GradeText),
            _ => HasWholeRange(filter) ? null : $"{filter.minOVR} - {filter.maxOVR}",
        };

    /// <summary>
    /// One value is named, several share one general text: a single team shows its name, two teams
    /// show severalText.
    /// </summary>
    static string? Summary(List<int> values, Func<int, string> textOf) =>
        values switch
        {
            [] => null,
            [var only] => textOf(only),
            _ => GetString(severalText),
        };

    /// <summary>
    /// Looks for both values in any order, since ticking appends: pitchers ticked before batters
    /// are stored in that order.
    /// </summary>
    static bool HasBothRoles(List<int> positions) =>
        positions.Contains((int)PositionType.PITCHER) && positions.Contains((int)PositionType.BATTER);

    static bool HasWholeRange(FilterData filter) => filter.minOVR == FilterData.lowestOVR && filter.maxOVR == FilterData.highestOVR;

    static string TeamText(int value) =>
        (LeagueType)value switch
        {
            LeagueType.Kestrel => GetString(kestrelText),
            LeagueType.Osprey => GetString(ospreyText),
            _ => GetTeamNameString(value),
        };

    /// <summary>
    /// Grade texts follow their base number, so grade 3 reads text 14003.
    /// </summary>
    static string GradeText(int grade) => GetString(gradeTexts + grade);

    public void OnClick() => onClick?.Invoke(type);
}
