/*
 * Draws one tickable row of the detailed search's lists and reports clicks on it. Apply fixes the
 * row's value and picks its text, its colors and, for a team or league, its mark. A click only
 * hands filterValue to onSelect; the owning list then changes its ticked values and calls
 * SetSelect on its rows, so a row doesn't tick itself.
 */
using static Manage.Utility;

namespace Market;

/// <summary>A league, team, position or grade that can be ticked.</summary>
public sealed class DetailSearchListItemUI : UIBase
{
    const int allGradesText = 5000020;

    /// <summary>How much of its color a row shows while it isn't ticked.</summary>
    const float normalAlpha = 0.1f;

    public Image sprite_Selected = null!,
        sprite_Normal = null!;
    public GameObject obj_Check = null!;
    public RawImage? tex_TeamMark;
    public Text label = null!;
    public Action<int>? onSelect;

    public int filterValue { get; private set; }

    public void Apply(DetailSearchPopupUI.Type type, int value)
    {
        filterValue = value;
        if (type == DetailSearchPopupUI.Type.Team)
        {
            ApplyTeam(value);
        }
        else if (type == DetailSearchPopupUI.Type.Position)
        {
            SetLabel(PositionSelectUI.TextOf(value));
            // The league colors serve as role colors here: osprey for pitchers, kestrel for
            // batters.
            Paint(Utility.IsPitcherPositionInSearch((Search.PositionType)value) ? Colors.osprey : Colors.kestrel);
        }
        else
        {
            // A grade that has no row in the table asks for text 0.
            SetLabel(GetString(value == Search.allGrades ? allGradesText : PlayerDefineCardGradeTBL.GetData(value)?.stringTID ?? 0));
            Paint(Colors.line);
        }
    }

    /// <summary>
    /// Leagues and teams arrive in the same number, and a nonzero league number tells them apart:
    /// Osprey gives 2, so the row shows that league's name in bold and its mark.
    /// </summary>
    void ApplyTeam(int value)
    {
        int league = ConvertFilterValueToLeagueNo(value);
        bool isLeague = league != 0;
        SetLabel(isLeague ? GetLeagueString(league, false) : GetTeamNameString(value, false));
        UIUtil.SetTextFontStyle(label, isLeague ? FontStyle.Bold : FontStyle.Normal);
        UIUtil.SetRawImage(tex_TeamMark, isLeague ? GetTextureLeagueMark256Primary(league) : GetTextureTeamMark256Primary(value));
        // A team takes the color of its league. For a team missing from the table, null == 1 is
        // false, so it gets osprey.
        Paint((isLeague ? league : TeamInfoTBL.GetData(value)?.leagueID) == 1 ? Colors.kestrel : Colors.osprey);
    }

    /// <summary>0 for a team.</summary>
    public static int ConvertFilterValueToLeagueNo(int value) =>
        (Search.LeagueType)value switch
        {
            Search.LeagueType.Kestrel => 1,
            Search.LeagueType.Osprey => 2,
            _ => 0,
        };

    void SetLabel(string text) => UIUtil.SetText(label, text);

    void Paint(int colorTID)
    {
        var color = ContentsColorTBL.GetColor(colorTID);
        sprite_Selected.color = color;
        sprite_Normal.color = color.WithAlpha(normalAlpha);
    }

    public void SetSelect(bool isSelected)
    {
        UIUtil.SetActive(obj_Check, isSelected);
        UIUtil.SetActive(sprite_Selected, isSelected);
        UIUtil.SetActive(sprite_Normal, !isSelected);
        UIUtil.SetColor(label, ContentsColorTBL.GetColor(isSelected ? Colors.light : Colors.plain));
    }

    public void OnSelect() => onSelect?.Invoke(filterValue);
}
