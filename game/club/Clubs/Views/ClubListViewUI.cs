namespace Club;

/// <summary>A list of clubs, of which one can be chosen: a page of the club's lobby, and the list of the join popup.</summary>
public sealed class ClubListViewUI : UIBase
{
    public Unit.UnitScrollRectUI scroll = null!;

    /// <summary>The choice has changed.</summary>
    public Action? onSelect;
    readonly List<ClubListItemUI> clubListItemUIs = [];

    /// <summary>The club, not its row: the rows are reused when the list is sorted.</summary>
    public Info? selected { get; private set; }

    static Info myClub => ClubManager.Inst.myClub;

    public void Apply(List<Info> clubInfos) => SetItems(clubInfos, ListType.NORMAL);

    public void SetItems(List<Info> clubInfos, ListType listType)
    {
        scroll.RemoveAll();
        clubListItemUIs.Clear();
        foreach (var club in clubInfos)
        {
            var row = scroll.AddItem<ClubListItemUI>()!;
            row.onClickItem = OnClickItem;
            row.Apply(club, listType, club == selected, club.clubUID == myClub.clubUID);
            clubListItemUIs.Add(row);
        }
        scroll.SetVerticalNormalizedPosition(1);
    }

    /// <summary>A second click takes the choice back.</summary>
    void OnClickItem(ClubListItemUI row) => Select(row.clubInfo == selected ? null : row.clubInfo);

    public void Select(Info? club)
    {
        selected = club;
        clubListItemUIs.ForEach(row => row.OnSelect(row.clubInfo == club));
        onSelect?.Invoke();
    }
}

public sealed class ClubListItemUI : ClubRowUI
{
    const int appliedText = 6000060;

    public Text label_Level = null!,
        label_ClubName = null!,
        label_MemberCount = null!,
        label_JoinType = null!;
    public Image image_Emblem = null!;
    public RawImage image_FavoriteTeam = null!;
    public Action<ClubListItemUI>? onClickItem;

    public Info? clubInfo { get; private set; }

    /// <summary>The list of applications doesn't know the clubs' join types.</summary>
    public static string JoinText(Info club, ListType listType) =>
        listType == ListType.DEMAND ? Manage.Utility.GetString(appliedText) : Manage.Utility.GetStringJoinType(club.joinType);

    public void Apply(Info clubInfo, ListType listType, bool isSelect, bool isMyTeam)
    {
        this.clubInfo = clubInfo;
        UIUtil.SetText(label_Level, clubInfo.level.ToString());
        UIUtil.SetText(label_ClubName, clubInfo.clubName);
        UIUtil.SetText(label_MemberCount, $"{clubInfo.members.Count}/{clubInfo.members.MaxCount}");
        UIUtil.SetText(label_JoinType, JoinText(clubInfo, listType));
        UIUtil.SetImage(image_Emblem, Manage.Utility.GetClubEmblem(clubInfo.emblemTID));
        ShowTeamMark(image_FavoriteTeam, clubInfo.favoriteTeamTID);
        Mark(isSelect, isMyTeam);
    }

    public void OnClickItem() => onClickItem?.Invoke(this);
}
