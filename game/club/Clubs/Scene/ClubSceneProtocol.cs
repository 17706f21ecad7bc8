/*
 * Connects the club scene with the network. RegisterRecvActions gives each packet a reader; when
 * Net.Message.Check accepts the result, a follow-up runs, mostly a RefreshID passed to the scene's
 * current page. The readers run before the follow-up, as the pages draw from the shared managers
 * and not from the packet. The OnSend methods pass requests on to GProtocol or CX, and the answers
 * come back through the registered readers.
 */
using Net;
using static Net.GProtocol;

namespace Club;

/// <summary>The messages of the club scene, on the game server and on the club server.</summary>
public sealed class ClubSceneProtocol() : SceneProtocol<ClubScene>("[CLUB]")
{
    const int appliedText = 118000004;

    /// <summary>
    /// Bare OnRecv names come from GProtocol through the static using; those of the other server
    /// are written with CX. The local functions Refresh and Check at the end do the registering.
    /// </summary>
    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        Check(PROTOCOL_TYPE.A_CLUB_NAME_CHECK, OnRecv_A_CLUB_NAME_CHECK);
        Check(PROTOCOL_TYPE.A_CLUB_INTRO_CHECK, OnRecv_A_CLUB_INTRO_CHECK);
        // Only the top bar is redrawn here. The entry page leaves when E_CLUB_INFO shows that the
        // user has a club.
        Check(PROTOCOL_TYPE.A_CLUB_CREATE, OnRecv_A_CLUB_CREATE, MainTopUI.Refresh);
        Refresh(PROTOCOL_TYPE.A_CLUB_LIST, OnRecv_A_CLUB_LIST, RefreshID.CLUB_LIST);
        Refresh(PROTOCOL_TYPE.A_CLUB_REQUEST_LIST, OnRecv_A_CLUB_REQUEST_LIST, RefreshID.CLUB_REQUEST_LIST);
        Refresh(PROTOCOL_TYPE.A_USER_CLUBREQUEST_LIST, OnRecv_A_USERCLUB_REQUEST_LIST, RefreshID.CLUB_DEMAND_LIST);
        Refresh(PROTOCOL_TYPE.A_CLUB_SEARCH, OnRecv_A_CLUB_SEARCH, RefreshID.CLUB_SEARCH);
        // Registered directly, because a result of NotMember needs handling of its own before the
        // usual check.
        table.Register(PROTOCOL_TYPE.A_CLUB_LOAD, OnClubLoaded);
        Refresh(PROTOCOL_TYPE.E_CLUB_INFO, CProtocol.OnRecv_E_CLUB_INFO, RefreshID.CLUB_INFO);
        // If the club is open, the welcome toast replaces this one.
        Check(PROTOCOL_TYPE.A_CLUB_REQUEST, OnRecv_A_CLUB_REQUEST, static () => ToastPopupUI.Open(appliedText));
        Refresh(PROTOCOL_TYPE.A_CLUB_REQUEST_CANCEL, OnRecv_A_CLUB_REQUEST_CANCEL, RefreshID.CLUB_REQUEST_CANCEL);
        Refresh(PROTOCOL_TYPE.A_CLUB_ACCEPT, OnRecv_A_ACCEPT, RefreshID.CLUB_ACCEPT);
        Refresh(PROTOCOL_TYPE.A_CLUB_REFUSE, OnRecv_A_REFUSE, RefreshID.CLUB_REFUSE);
        Refresh(PROTOCOL_TYPE.A_CLUB_EXIT, OnRecv_A_CLUB_EXIT, RefreshID.CLUB_EXIT);
        // Renaming costs gems, so OnRenamed redraws the top bar as well as closing the form.
        Check(PROTOCOL_TYPE.A_CLUB_NAME_UPDATE, OnRecv_A_NAME_UPDATE, OnRenamed);
        Refresh(PROTOCOL_TYPE.A_CLUB_AUTO_JOIN, OnRecv_A_CLUB_AUTO_JOIN, RefreshID.CLUB_AUTO_JOIN);
        table.Register(PROTOCOL_TYPE.A_USER_ROSTER_INFO, OnRoster);

        Refresh(PROTOCOL_TYPE_CX.E_CLUB_NAME_UPDATE, CX.OnRecv_E_CLUB_NAME_UPDATE, RefreshID.CLUB_NAME_UPDATE);
        Check(PROTOCOL_TYPE_CX.A_ACCOUNT_LOGIN, CX.OnRecv_A_ACCOUNT_LOGIN);
        // Closes the form on success only, so a refused text stays there to be corrected. The
        // answer also follows changes of emblem, team or join type; with no text form open the
        // call does nothing.
        Check(PROTOCOL_TYPE_CX.A_CLUB_INFO_UPDATE, CX.OnRecv_A_CLUB_INFO_UPDATE, () => CloseForm(PopupType.ClubTextChange));
        Refresh(PROTOCOL_TYPE_CX.E_CLUB_INFO_UPDATE, CX.OnRecv_E_CLUB_INFO_UPDATE, RefreshID.CLUB_INFO_UPDATE);
        // The answer to the user's own change and the event about a change lead to the same
        // refresh of the member lists.
        Refresh(PROTOCOL_TYPE_CX.A_CLUB_GRADE_UPDATE, CX.OnRecv_A_CLUB_GRADE_UPDATE, RefreshID.CLUB_GRADE_UPDATE);
        Refresh(PROTOCOL_TYPE_CX.E_CLUB_GRADE_UPDATE, CX.OnRecv_E_CLUB_GRADE_UPDATE, RefreshID.CLUB_GRADE_UPDATE);
        // The answer has no follow-up of its own; the message list is redrawn on
        // E_CLUBBOARD_UPDATE below.
        Check(PROTOCOL_TYPE_CX.A_CLUBBOARD_UPDATE, CX.OnRecv_A_CLUBBOARD_UPDATE);
        Refresh(PROTOCOL_TYPE_CX.E_CLUBBOARD_UPDATE, CX.OnRecv_E_CLUBBOARD_UPDATE, RefreshID.CLUBBOARD_UPDATE);
        Refresh(PROTOCOL_TYPE_CX.A_CLUBBOARD_DELETE, CX.OnRecv_A_CLUBBOARD_DELETE, RefreshID.CLUBBOARD_DELETE);
        Refresh(PROTOCOL_TYPE_CX.E_CLUBBOARD_DELETE, CX.OnRecv_E_CLUBBOARD_DELETE, RefreshID.CLUBBOARD_DELETE);
        Check(PROTOCOL_TYPE_CX.A_CLUB_NOTI_UPDATE, CX.OnRecv_A_CLUB_NOTI_UPDATE, () => CloseForm(PopupType.ClubTextChange));
        Refresh(PROTOCOL_TYPE_CX.E_CLUB_NOTI_UPDATE, CX.OnRecv_E_CLUB_NOTI_UPDATE, RefreshID.CLUB_NOTI_UPDATE);

        // The scene is looked up when the packet arrives and not at registration; without one the
        // data is still read, but nothing is redrawn.
        void Refresh(Packet.Tag tag, Func<PacketReader, Result> read, RefreshID refreshID) =>
            Check(tag, read, () => scene?.OnRefresh(refreshID));

        // Wraps a reader so that a failed result stops after Net.Message.Check. Without onSuccess
        // the packet is only read and checked.
        void Check(Packet.Tag tag, Func<PacketReader, Result> read, Action? onSuccess = null) =>
            table.Register(
                tag,
                reader =>
                {
                    if (Net.Message.Check(read(reader)))
                        onSuccess?.Invoke();
                }
            );
    }

    void OnRenamed()
    {
        MainTopUI.Refresh();
        // The top bar and the form are handled here; the new name on the page follows with
        // E_CLUB_NAME_UPDATE.
        CloseForm(PopupType.ClubNameChange);
    }

    /// <summary>What was typed there has been taken.</summary>
    void CloseForm(PopupType type) => scene?.sceneUI?.Shown<ClubInputPopupUI>(type)?.OnClose();

    void OnClubLoaded(PacketReader reader)
    {
        var result = OnRecv_A_CLUB_LOAD(reader);
        // The server's code is compared as a short, the type of the cast. This case is handled
        // first, and the result then still goes through the usual check below.
        if (result.server == (short)ClubResult.NotMember)
        {
            // The membership ended while the connection was down.
            ForgetClub();
            ClubConnection.Close();
            // Must come after ForgetClub: the member's page reloads on CLUB_EXIT only if the user
            // no longer counts as a member.
            scene?.OnRefresh(RefreshID.CLUB_EXIT);
        }
        if (Net.Message.Check(result))
            scene?.OnRefresh(RefreshID.CLUB_LOAD);
    }

    void OnRoster(PacketReader reader)
    {
        // The reader fills this through the ref parameter. It travels as an argument of the
        // refresh, unlike the club data, which the pages fetch from clubManager.
        UserTeamInfo? info = null;
        if (Net.Message.Check(OnRecv_A_USER_ROSTER_INFO(reader, ref info)))
            scene?.OnRefresh(RefreshID.USER_ROSTER_INFO, info);
    }

    /// <summary>
    /// The GProtocol prefix is needed here and below: without it the name would mean this method
    /// itself, and the call would never end.
    /// </summary>
    public void OnSend_R_CLUB_LOAD() => GProtocol.OnSend_R_CLUB_LOAD();

    public void OnSend_R_CLUB_CREATE(string clubName, byte btJoinType, int nFavoriteTeamID, string clubInfo, int nEmblemID) =>
        GProtocol.OnSend_R_CLUB_CREATE(clubName, btJoinType, nFavoriteTeamID, clubInfo, nEmblemID);

    public void OnSend_R_CLUB_LIST() => GProtocol.OnSend_R_CLUB_LIST();

    public void OnSend_R_CLUB_REQUEST(int nClubUID, byte btClubDivision) => GProtocol.OnSend_R_CLUB_REQUEST(nClubUID, btClubDivision);

    public void OnSend_R_ACCEPT(int nUserKey, byte btDivision) => GProtocol.OnSend_R_ACCEPT(nUserKey, btDivision);

    public void OnSend_R_REFUSE(int nUserKey, byte btDivision) => GProtocol.OnSend_R_REFUSE(nUserKey, btDivision);

    public void OnSend_R_CLUB_EXIT() => GProtocol.OnSend_R_CLUB_EXIT();

    /// <summary>
    /// The name goes through GProtocol, while the introduction and the notice go through CX, so
    /// their answers are registered under different packet types.
    /// </summary>
    public void OnSend_R_NAME_UPDATE(string clubName) => GProtocol.OnSend_R_NAME_UPDATE(clubName);

    /// <summary>Sends nothing while an earlier request for the list waits for its answer.</summary>
    public void OnSend_R_CLUB_REQUEST_LIST()
    {
        // A reload of the club and the management popup can both ask for this list, so requests
        // may come close together; the answer on its way serves both.
        if (!Packet.IsWaiting(PROTOCOL_TYPE.R_CLUB_REQUEST_LIST))
            GProtocol.OnSend_R_CLUB_REQUEST_LIST();
    }

    public void OnSend_R_USERCLUB_REQUEST_LIST() => GProtocol.OnSend_R_USERCLUB_REQUEST_LIST();

    public void OnSend_R_CLUB_SEARCH(string clubName) => GProtocol.OnSend_R_CLUB_SEARCH(clubName);

    public void OnSend_R_CLUB_REQUEST_CANCEL(int nClubUID, byte btClubDivision) =>
        GProtocol.OnSend_R_CLUB_REQUEST_CANCEL(nClubUID, btClubDivision);

    public void OnSend_R_CLUB_AUTO_JOIN() => GProtocol.OnSend_R_CLUB_AUTO_JOIN();

    /// <summary>
    /// Carries all four settings at once, so the caller must fill in the unchanged ones too, as
    /// SendSettings in ClubMainScene does.
    /// </summary>
    public void OnSend_R_CLUB_INFO_UPDATE(byte btJoinType, int nFavoriteTeamID, string clubIntro, int nEmblemID) =>
        CX.OnSend_R_CLUB_INFO_UPDATE(btJoinType, nFavoriteTeamID, clubIntro, nEmblemID);

    /// <summary>
    /// Also serves to expel a member or hand over the club; the grade alone tells these apart.
    /// </summary>
    public void OnSend_R_CLUB_GRADE_UPDATE(int nUserKey, byte btGrade) => CX.OnSend_R_CLUB_GRADE_UPDATE(nUserKey, btGrade);

    public void OnSend_R_CLUBBOARD_UPDATE(string message) => CX.OnSend_R_CLUBBOARD_UPDATE(message);

    public void OnSend_R_CLUBBOARD_DELETE(long n64Index) => CX.OnSend_R_CLUBBOARD_DELETE(n64Index);

    public void OnSend_R_CLUB_NOTI_UPDATE(string notiMessage) => CX.OnSend_R_CLUB_NOTI_UPDATE(notiMessage);

    // Nothing in the game uses these.
    public void OnSend_R_CLUB_NAME_CHECK(string clubName) => GProtocol.OnSend_R_CLUB_NAME_CHECK(clubName);

    public void OnSend_R_CLUB_INTRO_CHECK(string clubIntro) => GProtocol.OnSend_R_CLUB_INTRO_CHECK(clubIntro);
}
