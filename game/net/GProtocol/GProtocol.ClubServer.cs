namespace Net;

/// <summary>The way to the club server: the game server names it to members of a club, and the client signs in there.</summary>
partial class GProtocol
{
    public sealed class E_CLUB_INFO : Event
    {
        public int clubUID;
        public byte clubDIV;
        public string clubName = "";
        public int favoriteTeamTID,
            clubEmblem,
            exp;
        public byte joinType;
        public string ipAdress = "";
        public ushort port;

        public override void Fields(Wire w) =>
            w.Int(ref clubUID)
                .Byte(ref clubDIV)
                .Text(ref clubName)
                .Int(ref favoriteTeamTID)
                .Int(ref clubEmblem)
                .Int(ref exp)
                .Byte(ref joinType)
                .Ascii(ref ipAdress)
                .UShort(ref port);
    }

    public static Result OnRecv_E_CLUB_INFO(PacketReader reader)
    {
        var result = Recv(reader, out E_CLUB_INFO e);
        userInfo.club.Set(e.clubUID, e.clubDIV, e.clubName, e.favoriteTeamTID, e.clubEmblem, e.exp, e.joinType);
        userInfo.club.SetServerInfo(e.ipAdress, e.port);
        netMgr.UpdateServerInfo(SERVER_TYPE.CSERVER, e.ipAdress, e.port);
        netMgr.ConnectToServerEx(CX.OnConnectResult_Club, SERVER_TYPE.CSERVER);
        return result;
    }

    partial class CX
    {
        public sealed class R_ACCOUNT_LOGIN : LoginRequest<A_ACCOUNT_LOGIN>;

        public sealed class A_ACCOUNT_LOGIN : LoginAnswer;

        public static void OnConnectResult_Club(NetworkResult result)
        {
            if (!result.bResult)
                return;
            OnSend_R_ACCOUNT_LOGIN(
                GameGlobal.GetPlayerID(),
                Host.version,
                "",
                Manage.Utility.GetClientMarketType(),
                (int)Option.Language.system,
                Clock.now.ToOADate()
            );
        }

        public static Result OnSend_R_ACCOUNT_LOGIN(
            string accountID,
            string clientVersion,
            string connectIP,
            int marketType,
            int language,
            double deviceTime
        ) => Send(new R_ACCOUNT_LOGIN().Of(accountID, clientVersion, connectIP, marketType, language, deviceTime));

        public static Result OnRecv_A_ACCOUNT_LOGIN(PacketReader reader)
        {
            var result = Recv(reader, out A_ACCOUNT_LOGIN a);
            if (!result.isOK)
                return result;
            userInfo.club.SetServerInfo(a.address, a.port);
            netMgr.UpdateAddress(SERVER_TYPE.CSERVER, a.address, a.port);
            netMgr.UpdateTicket(SERVER_TYPE.CSERVER, a.accountID, a.loginToken);
            return result;
        }
    }
}
