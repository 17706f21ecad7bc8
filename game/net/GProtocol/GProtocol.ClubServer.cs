/*
 * Keeps the client's link to the club server in step with the user's membership. E_CLUB_INFO
 * stores the club and the server's address, then opens or closes ClubConnection; the sign-in
 * answer reports to ClubConnection and, if it succeeded, stores address and ticket in netMgr.
 * SendWhileLinked is the gate that club requests pass before they are sent.
 */
namespace Net;

// The game server names the club server to members of a club, and the client signs in there.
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
        // Members, board and notice belong to one club. With club 12 loaded, another event for 12
        // keeps them, while one for 15, or for 0, clears them until the next load.
        if (e.clubUID != clubManager.myClub.clubUID)
            clubManager.myClub.Reset();
        // Has to come before isJoinClub is asked and before the connection opens, as both depend
        // on the data stored by these two calls.
        userInfo.club.Set(e.clubUID, e.clubDIV, e.clubName, e.favoriteTeamTID, e.clubEmblem, e.exp, e.joinType);
        userInfo.club.SetServerInfo(e.ipAdress, e.port);
        // The club server admits members only.
        if (userInfo.club.isJoinClub)
            ClubConnection.Open();
        else
            ClubConnection.Close();
        return result;
    }

    partial class CX
    {
        public sealed class R_ACCOUNT_LOGIN : LoginRequest<A_ACCOUNT_LOGIN>;

        public sealed class A_ACCOUNT_LOGIN : LoginAnswer;

        /// <summary>Without the club server no answer would come: the user is told at once.</summary>
        internal static Result SendWhileLinked<A>(Request<A> request)
            where A : Answer, new()
        {
            if (ClubConnection.isLinked)
                return Send(request);
            ClubConnection.TellNotLinked();
            // Looked up by the runtime type, because the declared type is only the generic base
            // class and has no packet of its own. The failure thus bears the tag of the very
            // request that was not sent.
            var tag = Catalogue.Of(request.GetType()).tag;
            return new(tag.serverType, tag.packetType, 0, Result.failValue);
        }

        internal static Result OnSend_R_ACCOUNT_LOGIN() =>
            Send(
                new R_ACCOUNT_LOGIN().Of(
                    GameGlobal.GetPlayerID(),
                    Host.version,
                    "",
                    Manage.Utility.GetClientMarketType(),
                    (int)Option.Language.system,
                    Clock.now.ToOADate()
                )
            );

        public static Result OnRecv_A_ACCOUNT_LOGIN(PacketReader reader)
        {
            var result = Recv(reader, out A_ACCOUNT_LOGIN a);
            // Told of a refusal too, hence before the early return.
            ClubConnection.OnSignedIn(result.isOK);
            if (result.isFailed)
                return result;
            // The address in the answer replaces the one that came with E_CLUB_INFO, and netMgr
            // gets the same one together with the ticket.
            userInfo.club.SetServerInfo(a.address, a.port);
            netMgr.UpdateAddress(SERVER_TYPE.CSERVER, a.address, a.port);
            netMgr.UpdateTicket(SERVER_TYPE.CSERVER, a.accountID, a.loginToken);
            return result;
        }

        // Nothing in the game uses this.
        /// <summary>Reads the club server's address and connects there. Port 0 stands for no server.</summary>
        public static void OnRead_A_CLUB_USER_SERVER_INFO(PacketReader reader)
        {
            string address = reader.ReadStringA();
            ushort port = reader.ReadUInt16();
            if (port == 0)
                return;
            userInfo.club.SetServerInfo(address, port);
            ClubConnection.Open();
        }
    }
}
