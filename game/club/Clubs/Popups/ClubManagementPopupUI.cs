/*
 * Runs the three pages of managing a club: settings, members and applications. OnChangeMode shows
 * a page and fills it, except for the applications, which are first asked for through
 * onClickClubRequestList and shown by OnRefresh when they are there. Clicks in the pages are
 * passed on through callbacks, and nothing here changes the club itself. The owner makes the
 * change and then calls the matching refresh.
 */
namespace Club;

/// <summary>Where the master and his vice masters change the settings and the grades, and answer applications.</summary>
public sealed class ClubManagementPopupUI : ClubPagesPopupUI
{
    const int settingsText = 6000124,
        membersText = 6000125,
        requestsText = 6000126;

    public enum PAGE
    {
        CLUB_DEFAULT_INFO,
        CLUB_MEMBER_LIST,
        CLUB_JOIN_REQUEST_STATUS,
    }

    const int titleText = 6000049;

    public PopupFrameUI uiFrame = null!;
    public ClubDefaultConfigViewUI configUI = null!;
    public ClubMemberListViewUI memberListUI = null!;
    public ClubJoinRequestStatusViewUI joinRequestUI = null!;

    public Action? onClickClubRequestList,
        onOpenChangeClubNamePopupUI,
        onOpenChangeIntoducePopupUI,
        onOpenChangeNoticePopupUI;
    public Action<Member>? onClickAccept,
        onClickRefuse;
    public Action<int>? onOpenChangeEmblemPopupUI,
        onOpenChangeFavoriteTeamPopupUI;
    public Action<byte>? onChangeJoinType;

    public PAGE ePage { get; private set; }

    protected override ClubMemberListViewUI members => memberListUI;
    protected override int[] tabNames => [settingsText, membersText, requestsText];

    public override void Init()
    {
        base.Init();
        uiFrame.Init(OnClose);
        uiFrame.SetTitle(titleText);
        // Passed on through lambdas so that a click uses the callback set at that time, even one
        // set after Init.
        configUI.onOpenChangeClubNamePopupUI = () => onOpenChangeClubNamePopupUI?.Invoke();
        configUI.onOpenChangeIntoducePopupUI = () => onOpenChangeIntoducePopupUI?.Invoke();
        configUI.onOpenChangeNoticePopupUI = () => onOpenChangeNoticePopupUI?.Invoke();
        configUI.onOpenChangeEmblemPopupUI = emblemTID => onOpenChangeEmblemPopupUI?.Invoke(emblemTID);
        configUI.onOpenChangeFavoriteTeamPopupUI = teamTID => onOpenChangeFavoriteTeamPopupUI?.Invoke(teamTID);
        configUI.onChangeJoinType = joinType => onChangeJoinType?.Invoke(joinType);
        configUI.Init();
        joinRequestUI.onClickAccept = request => onClickAccept?.Invoke(request);
        joinRequestUI.onClickRefuse = request => onClickRefuse?.Invoke(request);
    }

    public override void OnChangeMode(int page)
    {
        ePage = (PAGE)page;
        // Goes back from a member's lineup to the list, so that a lineup left open isn't still
        // there on return to the members.
        memberListUI.OnClickMemberList();
        configUI.SetActive(ePage == PAGE.CLUB_DEFAULT_INFO);
        memberListUI.SetActive(ePage == PAGE.CLUB_MEMBER_LIST);
        // This one shows when its list has come.
        joinRequestUI.SetActive(false);
        switch (ePage)
        {
            case PAGE.CLUB_DEFAULT_INFO:
                configUI.Apply(Settings());
                break;
            case PAGE.CLUB_MEMBER_LIST:
                memberListUI.Apply(myClubInfo, isManage: true);
                break;
            case PAGE.CLUB_JOIN_REQUEST_STATUS:
                onClickClubRequestList?.Invoke();
                break;
            default:
                Log.Error("Not Define Enum Type..!!");
                break;
        }
    }

    /// <summary>A loaded club doesn't know its join type; the membership does.</summary>
    ClubChangeInfo? Settings()
    {
        // Without a club the settings page is applied with null.
        if (myClubInfo is not { } club)
            return null;
        // A fresh copy: what the form changes in it doesn't reach myClubInfo.
        var info = new ClubChangeInfo();
        var joinType = (JoinType)UserInfo.Inst.club.joinType;
        info.SetChangeInfo(club.clubName, club.emblemTID, club.favoriteTeamTID, club.community.notice, club.community.introduce, joinType);
        return info;
    }

    public void OnRefresh(PAGE page)
    {
        // Only the applications are refreshed here, and only while their page is open. An answer
        // that comes after a change of tab would otherwise lay them over another page.
        if (page != PAGE.CLUB_JOIN_REQUEST_STATUS || ePage != page)
            return;
        joinRequestUI.SetActive(true);
        joinRequestUI.Apply(clubManager.myClub);
    }

    /// <summary>
    /// Selecting the tab leads to OnChangeMode, so the form is filled anew from myClubInfo, and a
    /// user on another page is taken to the settings.
    /// </summary>
    public void RefreshClubInfo() => tabUIs.SelectTab((int)PAGE.CLUB_DEFAULT_INFO);
}
