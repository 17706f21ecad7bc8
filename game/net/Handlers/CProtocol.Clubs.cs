using Net;
using static Net.GProtocol.CX;

partial class CProtocol
{
    const int joinedClubText = 118000002,
        leftClubText = 118000003;

    /// <summary>A club changes wherever the user is. The club scene takes the same events itself, to redraw.</summary>
    [GlobalHandlers]
    static void RegisterClubs(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.E_CLUB_INFO, static r => OnRecv_E_CLUB_INFO(r));
        table.Register(PROTOCOL_TYPE_CX.A_ACCOUNT_LOGIN, OnRecv_A_CLUB_ACCOUNT_LOGIN);
        table.Register(PROTOCOL_TYPE_CX.E_CLUB_NAME_UPDATE, static r => OnRecv_E_CLUB_NAME_UPDATE(r));
        table.Register(PROTOCOL_TYPE_CX.E_CLUB_INFO_UPDATE, static r => OnRecv_E_CLUB_INFO_UPDATE(r));
        table.Register(PROTOCOL_TYPE_CX.E_CLUB_GRADE_UPDATE, static r => OnRecv_E_CLUB_GRADE_UPDATE(r));
        table.Register(PROTOCOL_TYPE_CX.E_CLUBBOARD_UPDATE, static r => OnRecv_E_CLUBBOARD_UPDATE(r));
        table.Register(PROTOCOL_TYPE_CX.E_CLUBBOARD_DELETE, static r => OnRecv_E_CLUBBOARD_DELETE(r));
        table.Register(PROTOCOL_TYPE_CX.E_CLUB_NOTI_UPDATE, static r => OnRecv_E_CLUB_NOTI_UPDATE(r));
    }

    /// <summary>The game server's answer to a login has the same name.</summary>
    static void OnRecv_A_CLUB_ACCOUNT_LOGIN(PacketReader reader) => GProtocol.CX.OnRecv_A_ACCOUNT_LOGIN(reader);

    /// <summary>Stores the membership and, outside the login and games, tells the user that it has begun or ended.</summary>
    public static Result OnRecv_E_CLUB_INFO(PacketReader reader)
    {
        int before = UserInfo.Inst.club.clubUID;
        var result = GProtocol.OnRecv_E_CLUB_INFO(reader);
        var club = UserInfo.Inst.club;
        if (club.clubUID != before && ContentsScene.IsScene(AppScene.sceneType))
            ToastPopupUI.Open(Manage.Utility.GetStringFormat(club.isJoinClub ? joinedClubText : leftClubText, club.clubName));
        return result;
    }
}
