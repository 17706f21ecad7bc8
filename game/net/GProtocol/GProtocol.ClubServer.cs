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
        if (e.clubUID != clubManager.myClub.clubUID)
            clubManager.myClub.Reset();
        userInfo.club.Set(e.clubUID, e.clubDIV, e.clubName, e.favoriteTeamTID, e.clubEmblem, e.exp, e.joinType);
        userInfo.club.SetServerInfo(e.ipAdress, e.port);
        // The club server admits members only.
        if (userInfo.club.isJoinClub)
            CX.Connect();
        else
            CX.Disconnect();
        return result;
    }

    partial class CX
    {
        public sealed class R_ACCOUNT_LOGIN : LoginRequest<A_ACCOUNT_LOGIN>;

        public sealed class A_ACCOUNT_LOGIN : LoginAnswer;

        const int noticeText = 1100003,
            notLinkedText = 118000001,
            lostText = 118000057;

        /// <summary>Connected and signed in.</summary>
        public static bool isLinked => clubManager.isSignedIn && netMgr.HasConnection(SERVER_TYPE.CSERVER);

        /// <summary>Opens a new connection to the address in the user's membership, and signs in there.</summary>
        public static void Connect()
        {
            Disconnect();
            netMgr.UpdateServerInfo(SERVER_TYPE.CSERVER, userInfo.club.ipAdress, userInfo.club.port);
            netMgr.ConnectToServerEx(OnConnectResult_Club, SERVER_TYPE.CSERVER);
        }

        public static void Disconnect()
        {
            clubManager.isSignedIn = false;
            netMgr.Disconnect(SERVER_TYPE.CSERVER);
            Packet.Unlock(PROTOCOL_TYPE_CX.R_ACCOUNT_LOGIN);
        }

        /// <summary>Connects a member whose connection was lost or never came about.</summary>
        public static void Reconnect()
        {
            if (userInfo.club.isJoinClub && !netMgr.HasConnection(SERVER_TYPE.CSERVER))
                Connect();
        }

        /// <summary>Without the club server no answer would come: the user is told at once, and the connection is tried again.</summary>
        internal static Result SendWhileLinked<A>(Request<A> request)
            where A : Answer, new()
        {
            if (isLinked)
                return Send(request);
            MessagePopupUI.Open(MsgType.Ok, null, noticeText, notLinkedText);
            Reconnect();
            var tag = Catalogue.Of(request.GetType()).tag;
            return new(tag.serverType, tag.packetType, 0, Result.failValue);
        }

        /// <summary>Tells the user that no answer will come, unless it was only the login that waited for one.</summary>
        public static void OnRequestLost()
        {
            if (clubManager.isSignedIn)
                MessagePopupUI.Open(MsgType.Ok, null, noticeText, lostText);
        }

        /// <summary>Reads the club server's address and connects there. Port 0 stands for no server.</summary>
        public static void OnRead_A_CLUB_USER_SERVER_INFO(PacketReader reader)
        {
            string address = reader.ReadStringA();
            ushort port = reader.ReadUInt16();
            if (port == 0)
                return;
            userInfo.club.SetServerInfo(address, port);
            Connect();
        }

        static void OnConnectResult_Club(NetworkResult result)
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

        static Result OnSend_R_ACCOUNT_LOGIN(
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
            {
                Disconnect();
                return result;
            }
            clubManager.isSignedIn = true;
            userInfo.club.SetServerInfo(a.address, a.port);
            netMgr.UpdateAddress(SERVER_TYPE.CSERVER, a.address, a.port);
            netMgr.UpdateTicket(SERVER_TYPE.CSERVER, a.accountID, a.loginToken);
            return result;
        }
    }
}
