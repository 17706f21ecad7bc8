/*
 * Serves a user who has no club: he browses, searches, applies, withdraws an application or founds
 * a club. Enter hooks up the two buttons of the page, and each opens a popup whose callbacks are
 * turned into requests through sceneProtocol. Answers come back through Refresh, which fills the
 * join popup from the lists in clubManager. Once the user belongs to a club, CLUB_INFO reloads the
 * scene, which then opens on the member's page.
 */
namespace Club;

/// <summary>The page of a user without a club: he joins one or founds one.</summary>
public sealed class ClubEntryScene(ClubScene scene) : SubScene(scene, SceneType.ClubEntry)
{
    const int joinTitle = 6000040,
        joinQuestion = 6000041,
        joinText = 6000036,
        withdrawText = 6000037,
        cancelQuestion = 6000058;

    ClubEntrySceneUI? subSceneUI;

    public override void Enter()
    {
        base.Enter();
        subSceneUI = sceneUI?.ActiveUI<ClubEntrySceneUI>(sceneType);
        // Without a page there are no buttons to hook up. Refresh doesn't use subSceneUI and works
        // all the same.
        if (subSceneUI == null)
            return;
        subSceneUI.onClickCreate = OnOpenClubCreatePopupUI;
        subSceneUI.onClickJoin = OnOpenClubJoinPopupUI;
    }

    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        switch (refreshID)
        {
            case RefreshID.CLUB_LIST or RefreshID.CLUB_SEARCH:
                // A list and a search result share clubList, so the popup shows whichever answer
                // came last.
                ShowClubs(clubManager.clubList, ListType.NORMAL);
                return true;
            case RefreshID.CLUB_DEMAND_LIST or RefreshID.CLUB_REQUEST_CANCEL:
                // Also after a withdrawal: the popup is redrawn from the stored applications, with
                // no new request.
                ShowClubs(clubManager.demandClubList, ListType.DEMAND);
                return true;
            case RefreshID.CLUB_INFO:
                // The message can come while the user still has no club; the page then stays.
                if (userClub.isJoinClub)
                    AppScene.Reload();
                return true;
            // The application has been sent by now; its answer tells the user.
            case RefreshID.CLUB_AUTO_JOIN:
                return true;
            // The club's events reach a new member before this scene is replaced by that of his club.
            case RefreshID.CLUB_INFO_UPDATE
            or RefreshID.CLUB_GRADE_UPDATE
            or RefreshID.CLUBBOARD_UPDATE
            or RefreshID.CLUBBOARD_DELETE
            or RefreshID.CLUB_NOTI_UPDATE:
                return true;
            default:
                // Returning false tells the caller that this page has no use for the id.
                Log.UndefinedCase(refreshID);
                return false;
        }
    }

    /// <summary>When the popup is open already, it stays behind a question about one of its clubs.</summary>
    void ShowClubs(List<Info> clubs, ListType type) =>
        (sceneUI?.Shown<ClubJoinPopupUI>(PopupType.ClubJoin) ?? sceneUI?.ActiveUI<ClubJoinPopupUI>(PopupType.ClubJoin))?.Apply(clubs, type);

    /// <summary>The popup shows when the list has come.</summary>
    void OnOpenClubJoinPopupUI()
    {
        if (sceneUI?.ActiveUI<ClubJoinPopupUI>(PopupType.ClubJoin, false) is { } popup)
        {
            popup.onClickCancelRequest = OnClickCancelRequest;
            popup.onClickSearchClub = OnSearchClub;
            popup.onClickJoinClub = OnJoinClub;
            popup.onClickChangeClubList = OnChangeClubList;
            popup.onClickQuickJoinClub = OnQuickJoinClub;
        }
        // Asks for the list at each opening; the answer arrives as CLUB_LIST and leads to
        // ShowClubs.
        sceneProtocol?.OnSend_R_CLUB_LIST();
    }

    void OnChangeClubList(ListType listType)
    {
        // The two tabs have their own requests, answered as CLUB_DEMAND_LIST and CLUB_LIST; the
        // popup is filled only then.
        if (listType == ListType.DEMAND)
            sceneProtocol?.OnSend_R_USERCLUB_REQUEST_LIST();
        else if (listType == ListType.NORMAL)
            sceneProtocol?.OnSend_R_CLUB_LIST();
        else
            Log.UndefinedCase(listType);
    }

    void OnSearchClub(string clubName)
    {
        // A blank search, such as "" or "  ", brings the general list back instead of searching
        // for nothing.
        if (string.IsNullOrWhiteSpace(clubName))
            sceneProtocol?.OnSend_R_CLUB_LIST();
        else
            sceneProtocol?.OnSend_R_CLUB_SEARCH(clubName);
    }

    void OnQuickJoinClub() => sceneProtocol?.OnSend_R_CLUB_AUTO_JOIN();

    /// <summary>
    /// The lambda keeps the club that was clicked, so a list refreshed behind the question doesn't
    /// change which one gets the application.
    /// </summary>
    void OnJoinClub(Info club) =>
        ClubScene.Confirm(
            () => sceneProtocol?.OnSend_R_CLUB_REQUEST(club.clubUID, club.clubDIV),
            joinText,
            joinTitle,
            joinQuestion,
            club.clubName
        );

    void OnClickCancelRequest(Info club) =>
        ClubScene.Confirm(
            () => sceneProtocol?.OnSend_R_CLUB_REQUEST_CANCEL(club.clubUID, club.clubDIV),
            withdrawText,
            joinTitle,
            cancelQuestion,
            club.clubName
        );

    void OnOpenClubCreatePopupUI()
    {
        if (sceneUI?.ActiveUI<ClubSettingPopupUI>(PopupType.ClubSetting) is not { } popup)
            return;
        // The callbacks are set at each opening, before Apply shows the empty form; null stands
        // for no earlier settings.
        popup.onChangeFavoriteTeamPopupUI = OnChangeFavoriteTeamPopupUI;
        popup.onChangeEmblemPopupUI = OnChangeEmblemPopupUI;
        popup.onClickOK = OnCreateClub;
        popup.Apply(ClubSettingPopupUI.UITYPE.Create, null);
    }

    /// <summary>
    /// Hands the picker the form's own method, so the choice goes straight back into the form and
    /// no request is sent before OK.
    /// </summary>
    void OnChangeFavoriteTeamPopupUI(int teamTID, ClubSettingPopupUI form) => ChooseTeam(teamTID, form.OnChangeFavoriteTeam);

    void OnChangeEmblemPopupUI(int emblemTID, ClubSettingPopupUI form) => ChooseEmblem(emblemTID, form.OnChangeEmblem);

    /// <summary>
    /// The request takes no null, so a missing name or introduction goes out as an empty string.
    /// </summary>
    void OnCreateClub(ClubChangeInfo info) =>
        sceneProtocol?.OnSend_R_CLUB_CREATE(
            info.name ?? "",
            (byte)info.joinType,
            info.favoriteTeamTID,
            info.introduce ?? "",
            info.emblemTID
        );
}
