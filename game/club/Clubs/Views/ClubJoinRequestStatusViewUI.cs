/*
 * Lists the join requests of a club and reports which one the user accepts or refuses. Apply
 * rebuilds the rows from the Info, and each row hands its own Member back through the owner's
 * callbacks. A request isn't removed here when it is answered; the row goes with the next Apply
 * whose list lacks it.
 */
namespace Club;

/// <summary>The users who wait to be let into the club.</summary>
public sealed class ClubJoinRequestStatusViewUI : UIBase
{
    public Unit.UnitScrollRectUI scroll = null!;
    public GameObject root_Empty = null!;
    public Action<Member>? onClickAccept,
        onClickRefuse;
    Info? clubInfo;

    List<Member> requestList => clubInfo?.requestList.list ?? [];

    public void Apply(Info? clubInfo)
    {
        this.clubInfo = clubInfo;
        // Without a club the old rows stay.
        if (clubInfo != null)
            SetItems();
    }

    /// <summary>Begins at the top.</summary>
    protected override void OnEnabled() => scroll.SetVerticalNormalizedPosition(1);

    void SetItems()
    {
        scroll.RemoveAll();
        foreach (var request in requestList)
        {
            // Rows copy both handlers as they are now, so the owner must set them before Apply.
            var row = scroll.AddItem<ClubJoinRequestUserItemUI>()!;
            (row.onClickAccept, row.onClickRefuse) = (onClickAccept, onClickRefuse);
            row.Apply(request);
        }
        UIUtil.SetActive(root_Empty, requestList.Count == 0);
    }
}

public sealed class ClubJoinRequestUserItemUI : UIBase
{
    public Text label_UserName = null!,
        label_Level = null!,
        label_TeamPower = null!,
        label_LastLogin = null!;
    public RawImage image_Team = null!;
    public Action<Member>? onClickAccept,
        onClickRefuse;
    /// <summary>
    /// An empty member stands here until Apply, so the buttons have something to pass on.
    /// </summary>
    Member request = new();

    public void Apply(Member request)
    {
        this.request = request;
        UIUtil.SetText(label_UserName, request.userName);
        UIUtil.SetText(label_Level, $"{UserLevelTBL.GetLevelFromExp(request.exp)}");
        UIUtil.SetText(label_TeamPower, Manage.Utility.GetNumberString(request.power));
        // The text is worked out by a function, so the time since the last login can move on while
        // the row is shown.
        UIUtil.SetLiveText(label_LastLogin, () => Manage.Utility.GetClanMessageWriteTimeText(request.lastLoginTime));
        ClubRowUI.ShowTeamMark(image_Team, request.teamTID);
    }

    public void OnClickAccept() => onClickAccept?.Invoke(request);

    public void OnClickRefuse() => onClickRefuse?.Invoke(request);
}
