namespace Club;

/// <summary>A row of a club list or a member list: it can be chosen, and the user's own stands out.</summary>
public abstract class ClubRowUI : UIBase
{
    public const int selectedColor = 7,
        ownColor = 18,
        plainColor = 10;

    /// <summary>The labels that take the row's color.</summary>
    public List<Text> labels = [];
    public GameObject sprite_Background = null!,
        sprite_Select = null!,
        sprite_My = null!;

    bool isSelect { get; set; }
    bool isMyTeam { get; set; }

    protected void Mark(bool isSelect, bool isMyTeam)
    {
        this.isMyTeam = isMyTeam;
        UIUtil.SetActive(sprite_My, isMyTeam);
        OnSelect(isSelect);
    }

    public void OnSelect(bool isSelected)
    {
        isSelect = isSelected;
        UIUtil.SetActive(sprite_Select, isSelected);
        UIUtil.SetActive(sprite_Background, isSelected || isMyTeam);
        int color =
            isSelected ? selectedColor
            : isMyTeam ? ownColor
            : plainColor;
        labels.ForEach(label => UIUtil.SetColor(label, color));
    }

    /// <summary>Leaves the picture as it is for a team that isn't known.</summary>
    public static void ShowTeamMark(RawImage image, int teamTID)
    {
        if (TeamResourceTBL.Find(teamTID) is { } row)
            UIUtil.SetRawImage(image, Manage.Utility.GetTextureTeamMark256Primary(row.emblem_256_P));
    }
}
