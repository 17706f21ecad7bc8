/*
 * Runs the three pages of the user's club behind tabs. Picking a tab leads to OnChangeMode, which
 * shows the page and fills the board or the member list from myClubInfo. The page of all clubs
 * stays hidden at first: onClickClubList asks for the list, and OnRefresh shows it once the owner
 * reports that it is there. Clicks inside the pages go out through callbacks that the owner sets.
 */
namespace Club;

/// <summary>The inside of the user's club: its board, its members, and all other clubs.</summary>
public sealed class ClubMainLobbyPopupUI : ClubPagesPopupUI
{
    const int clubText = 6000104,
        membersText = 6000105,
        allClubsText = 6000106;

    public enum PAGE
    {
        CLUBINFO,
        MEMBERLIST,
        CLUBLIST,
    }

    const int leaveText = 118000045,
        dissolveText = 118000009;

    public ClubInfoViewUI clubInfoViewUI = null!;
    public ClubMemberListViewUI clubMemberListViewUI = null!;
    public ClubListViewUI clubListViewUI = null!;
    public Button button_Exit = null!;

    public Action? onClickManage,
        onClickExit,
        onClickClubList;
    public Action<string>? onClickInputMessage;
    public Action<long>? onClickDeleteMessage;
    PAGE ePage;

    protected override ClubMemberListViewUI members => clubMemberListViewUI;
    protected override int[] tabNames => [clubText, membersText, allClubsText];

    public override void Init()
    {
        base.Init();
        // The lambdas read the callbacks at the click, so the owner may set them before or after
        // Init.
        clubInfoViewUI.onClickManage = () => onClickManage?.Invoke();
        clubInfoViewUI.onClickInputMessage = message => onClickInputMessage?.Invoke(message);
        clubInfoViewUI.onClickDeleteMessage = index => onClickDeleteMessage?.Invoke(index);
        clubInfoViewUI.Init();
    }

    public override void Apply(Info? myClubInfo)
    {
        base.Apply(myClubInfo);
        ShowWayOut();
    }

    /// <summary>
    /// The master dissolves the club where others leave it. Only the name of the button changes;
    /// OnExit doesn't tell the two apart.
    /// </summary>
    void ShowWayOut() => UIUtil.SetButtonName(button_Exit, clubManager.isMaster ? dissolveText : leaveText);

    public override void OnChangeMode(int page)
    {
        ePage = (PAGE)page;
        clubInfoViewUI.SetActive(ePage == PAGE.CLUBINFO);
        clubMemberListViewUI.SetActive(ePage == PAGE.MEMBERLIST);
        // This one shows when its list has come.
        clubListViewUI.SetActive(false);
        switch (ePage)
        {
            case PAGE.CLUBINFO:
                clubInfoViewUI.Apply(myClubInfo);
                break;
            case PAGE.MEMBERLIST:
                clubMemberListViewUI.Apply(myClubInfo, isManage: false);
                break;
            case PAGE.CLUBLIST:
                onClickClubList?.Invoke();
                break;
            default:
                Log.Error("Not Define Enum Type..!!");
                break;
        }
    }

    /// <summary>
    /// A club list that comes after the user has gone to another tab is not shown, or it would
    /// cover that page. CLUBINFO is refreshed whichever page is open, and MEMBERLIST does nothing
    /// here, as RefreshMemberList serves it.
    /// </summary>
    public void OnRefresh(PAGE page)
    {
        if (page == PAGE.CLUBINFO)
            clubInfoViewUI.RefreshClubInfo();
        else if (page == PAGE.CLUBLIST && ePage == page)
        {
            clubListViewUI.SetActive(true);
            clubListViewUI.Apply(clubManager.clubList);
        }
    }

    public void RefreshMessageList() => clubInfoViewUI.RefreshMessageList();

    /// <summary>What the user may do changes with his grade.</summary>
    public override void RefreshMemberList()
    {
        base.RefreshMemberList();
        clubInfoViewUI.RefreshClubInfo();
        ShowWayOut();
    }

    /// <summary>The back key first makes an enlarged board small.</summary>
    public override bool Shuts() => clubInfoViewUI.ShrinkBoard() || base.Shuts();

    public void OnExit() => onClickExit?.Invoke();
}
