/*
 * Serves a member of a club. Enter asks for the club's data, and the answers and events arrive in
 * Refresh, which redraws the page, the lobby popup and the management popup from clubManager.
 * Those popups only report clicks; the handlers here ask for confirmation where needed and send
 * the request through sceneProtocol. Nothing is changed locally when a request goes out, so the
 * display follows the server's messages. When the membership ends, the scene is reloaded and opens
 * on the entry page.
 */
namespace Club;

/// <summary>The page of a member: it loads his club and turns what he does in its popups into requests.</summary>
public sealed class ClubMainScene(ClubScene scene) : SubScene(scene, SceneType.ClubMain)
{
    const int clubTitle = 6000118,
        manageTitle = 6000049,
        gradeTitle = 6000103,
        officersOnlyText = 6000063;
    const int leaveQuestion = 6000119,
        dissolveQuestion = 118000005,
        gradeQuestion = 6000127,
        expelQuestion = 118000006,
        handOverQuestion = 118000007;

    const int leaveText = 118000045,
        dissolveText = 118000009,
        expelText = 118000050,
        handOverText = 118000051;

    /// <summary>Whoever was expelled can't join the club again before.</summary>
    static int hoursUntilReturn => ClubDefineTBL.GetValue(ClubDefineType.eCD_REENTRANCE_TIME) / 60;

    ClubMainSceneUI? subSceneUI;

    /// <summary>
    /// Looks up a popup that is already shown and opens none, so a refresh for a closed popup does
    /// nothing.
    /// </summary>
    ClubMainLobbyPopupUI? lobby => sceneUI?.Shown<ClubMainLobbyPopupUI>(PopupType.ClubMainLobby);
    ClubManagementPopupUI? management => sceneUI?.Shown<ClubManagementPopupUI>(PopupType.ClubManagement);

    public override void Enter()
    {
        base.Enter();
        subSceneUI = sceneUI?.ActiveUI<ClubMainSceneUI>(sceneType);
        subSceneUI?.onClickManage = OnOpenClubMainLobbyPopupUI;
        // The page starts without current data; the answer comes as CLUB_LOAD and fills it.
        sceneProtocol?.OnSend_R_CLUB_LOAD();
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            case RefreshID.CLUB_LIST:
                lobby?.OnRefresh(ClubMainLobbyPopupUI.PAGE.CLUBLIST);
                break;
            case RefreshID.CLUB_LOAD:
                RefreshClub();
                RefreshMembers();
                // A load empties the applications.
                if (management is { ePage: ClubManagementPopupUI.PAGE.CLUB_JOIN_REQUEST_STATUS })
                    OnClubRequestList();
                break;
            case RefreshID.CLUB_INFO or RefreshID.CLUB_EXIT:
                // Reload only once the membership is gone; as long as the user is still a member,
                // CLUB_INFO changes nothing here.
                if (!userClub.isJoinClub)
                    AppScene.Reload();
                break;
            case RefreshID.CLUB_ACCEPT or RefreshID.CLUB_REFUSE or RefreshID.CLUB_REQUEST_LIST:
                // Accepting, refusing and loading all change the same list, so they redraw the
                // same page of the management popup.
                management?.OnRefresh(ClubManagementPopupUI.PAGE.CLUB_JOIN_REQUEST_STATUS);
                break;
            case RefreshID.CLUB_INFO_UPDATE:
                RefreshClub();
                // These settings are refreshed whichever management page is open, unlike the name
                // and notice below.
                management?.RefreshClubInfo();
                break;
            case RefreshID.CLUB_NAME_UPDATE or RefreshID.CLUB_NOTI_UPDATE:
                RefreshClub();
                // The name and notice are redrawn only while the default info page is in front.
                if (management is { ePage: ClubManagementPopupUI.PAGE.CLUB_DEFAULT_INFO })
                    management.RefreshClubInfo();
                break;
            case RefreshID.CLUB_GRADE_UPDATE:
                RefreshMembers();
                break;
            case RefreshID.CLUBBOARD_UPDATE or RefreshID.CLUBBOARD_DELETE:
                lobby?.RefreshMessageList();
                break;
            case RefreshID.USER_ROSTER_INFO:
                // Only the popup in front has asked.
                ((ClubPagesPopupUI?)management ?? lobby)?.RefreshUserInfo(args.FirstOrDefault() as UserTeamInfo);
                break;
            default:
                Log.UndefinedCase(refreshID);
                return false;
        }
        return true;
    }

    void RefreshClub()
    {
        // An event may come before the first load.
        if (clubManager.myClub.clubUID == 0)
            return;
        subSceneUI?.OnMyClubInfo(clubManager.myClub);
        lobby?.OnRefresh(ClubMainLobbyPopupUI.PAGE.CLUBINFO);
    }

    /// <summary>The user's own grade may be the one that has changed.</summary>
    void RefreshMembers()
    {
        lobby?.RefreshMemberList();
        // Only officers may manage. If a change of grade takes that right from the user while the
        // popup is open, it is closed instead of refreshed.
        if (clubManager.isOfficer)
            management?.RefreshMemberList();
        else
            management?.OnClose();
    }

    void OnOpenClubMainLobbyPopupUI()
    {
        // The callbacks have to be in place before Apply fills the popup with the club and the
        // user can click.
        if (sceneUI?.ActiveUI<ClubMainLobbyPopupUI>(PopupType.ClubMainLobby) is not { } popup)
            return;
        popup.onClickManage = OnOpenClubManagementPopupUI;
        popup.onClickExit = OnExit;
        popup.onClickRoster = OnRoster;
        popup.onClickClubList = OnClubList;
        popup.onClickInputMessage = OnInputMessage;
        popup.onClickDeleteMessage = OnDeleteMessage;
        popup.Apply(clubManager.myClub);
    }

    void OnInputMessage(string message)
    {
        // Empty messages are dropped without a word to the user; one of spaces alone is sent.
        if (!string.IsNullOrEmpty(message))
            sceneProtocol?.OnSend_R_CLUBBOARD_UPDATE(message);
    }

    void OnDeleteMessage(long index) => sceneProtocol?.OnSend_R_CLUBBOARD_DELETE(index);

    void OnClubList() => sceneProtocol?.OnSend_R_CLUB_LIST();

    void OnExit()
    {
        // Master and member send the same request; only the question and the button differ, since
        // for the master it means dissolving the club.
        var (ok, question) = clubManager.isMaster ? (dissolveText, dissolveQuestion) : (leaveText, leaveQuestion);
        ClubScene.Confirm(() => sceneProtocol?.OnSend_R_CLUB_EXIT(), ok, clubTitle, question);
    }

    /// <summary>
    /// Goes through CProtocol and needs no scene; the answer returns as USER_ROSTER_INFO.
    /// </summary>
    static void OnRoster(Member member) => CProtocol.OnSend_R_USER_ROSTER_INFO(member.userKey);

    void OnChangeGrade(Member member, MemberGrade grade)
    {
        // Expelling and handing over the club are grade changes too, with Exit or Master as the
        // new grade, but each gets its own question and button.
        var (ok, question) = grade switch
        {
            MemberGrade.Exit => (expelText, expelQuestion),
            MemberGrade.Master => (handOverText, handOverQuestion),
            _ => (gradeTitle, gradeQuestion),
        };
        // The question's arguments are the member's name and then either the hours until he may
        // return or the new grade as text. The hours come from an integer division by 60, so a
        // table value of 150 gives 2.
        ClubScene.Confirm(
            () => sceneProtocol?.OnSend_R_CLUB_GRADE_UPDATE(member.userKey, (byte)grade),
            ok,
            gradeTitle,
            question,
            member.userName,
            grade == MemberGrade.Exit ? hoursUntilReturn : Manage.Utility.ToText(grade)
        );
    }

    void OnOpenClubManagementPopupUI()
    {
        // Without a grade of his own in the member list the user gets no answer at all; with one
        // below officer he is told why the popup stays shut.
        if (!clubManager.TryGetMyClubMemberGrade(out _))
            return;
        if (!clubManager.isOfficer)
        {
            ClubScene.Tell(manageTitle, officersOnlyText);
            return;
        }
        if (sceneUI?.ActiveUI<ClubManagementPopupUI>(PopupType.ClubManagement) is not { } popup)
            return;
        // Set anew at each opening, and before Apply, which may already lead to clicks and
        // requests.
        popup.onClickChangeGrade = OnChangeGrade;
        popup.onClickRoster = OnRoster;
        popup.onClickClubRequestList = OnClubRequestList;
        popup.onClickAccept = OnAccept;
        popup.onClickRefuse = OnRefuse;
        popup.onChangeJoinType = OnChangeJoinType;
        popup.onOpenChangeClubNamePopupUI = OnOpenChangeClubNamePopupUI;
        popup.onOpenChangeIntoducePopupUI = OnOpenChangeClubIntro;
        popup.onOpenChangeNoticePopupUI = OnOpenChangeClubNotice;
        popup.onOpenChangeEmblemPopupUI = OnOpenChangeEmblemPopupUI;
        popup.onOpenChangeFavoriteTeamPopupUI = OnOpenChangeFavoriteTeamPopupUI;
        popup.Apply(clubManager.myClub);
    }

    void OnClubRequestList() => sceneProtocol?.OnSend_R_CLUB_REQUEST_LIST();

    /// <summary>
    /// The applicant's division goes along with his key, both taken from the entry that was
    /// clicked.
    /// </summary>
    void OnAccept(Member request) => sceneProtocol?.OnSend_R_ACCEPT(request.userKey, request.userDIV);

    void OnRefuse(Member request) => sceneProtocol?.OnSend_R_REFUSE(request.userKey, request.userDIV);

    void OnOpenChangeClubNamePopupUI()
    {
        if (sceneUI?.ActiveUI<ClubNameChangePopupUI>(PopupType.ClubNameChange) is not { } popup)
            return;
        popup.onClickChangeClubName = OnChangeClubName;
        popup.Apply();
    }

    void OnOpenChangeClubNotice() => OpenTextPopup(ClubTextChangePopupUI.TYPE.NOTICE, OnChangeClubNotice);

    void OnOpenChangeClubIntro() => OpenTextPopup(ClubTextChangePopupUI.TYPE.INTRODUCE, OnChangeClubIntro);

    /// <summary>
    /// Notice and introduction share one popup, so the callback must be replaced at each opening;
    /// otherwise a notice could be sent as an introduction.
    /// </summary>
    void OpenTextPopup(ClubTextChangePopupUI.TYPE type, Action<string> onChange)
    {
        if (sceneUI?.ActiveUI<ClubTextChangePopupUI>(PopupType.ClubTextChange) is not { } popup)
            return;
        popup.onClickChange = onChange;
        popup.Apply(type);
    }

    void OnOpenChangeEmblemPopupUI(int emblemTID) => ChooseEmblem(emblemTID, OnChangeEmblem);

    void OnOpenChangeFavoriteTeamPopupUI(int teamTID) => ChooseTeam(teamTID, OnChangeFavoriteTeam);

    void OnChangeClubName(string clubName) => sceneProtocol?.OnSend_R_NAME_UPDATE(clubName);

    /// <summary>
    /// The notice has a request of its own and isn't among the settings of SendSettings.
    /// </summary>
    void OnChangeClubNotice(string clubNotice) => sceneProtocol?.OnSend_R_CLUB_NOTI_UPDATE(clubNotice);

    /// <summary>
    /// Names just the changed setting; the rest stay null and are filled from the current values.
    /// Choosing a join type thus sends that type with the present team, introduction and emblem.
    /// </summary>
    void OnChangeJoinType(byte joinType) => SendSettings(joinType: joinType);

    /// <summary>
    /// Only null means unchanged in SendSettings, so an empty text passed here would be sent as the
    /// new introduction.
    /// </summary>
    void OnChangeClubIntro(string changeClubIntro) => SendSettings(intro: changeClubIntro);

    void OnChangeEmblem(int emblemTID) => SendSettings(emblemTID: emblemTID);

    void OnChangeFavoriteTeam(int teamTID) => SendSettings(teamTID: teamTID);

    /// <summary>The request carries all four settings: the given one, and the others as they are.</summary>
    void SendSettings(byte? joinType = null, int? teamTID = null, string? intro = null, int? emblemTID = null) =>
        sceneProtocol?.OnSend_R_CLUB_INFO_UPDATE(
            joinType ?? (byte)userClub.joinType,
            teamTID ?? userClub.favoriteTeamTID,
            intro ?? clubManager.myClub.community.introduce ?? "",
            emblemTID ?? userClub.clubEmblem
        );
}
