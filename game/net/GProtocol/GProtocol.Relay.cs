namespace Net;

// The way to the match server: the game server names it for a match, and the client signs in there.
partial class GProtocol
{
    public sealed class E_MATCH_SERVER : EventWithResult
    {
        public int matchUID;
        public string svrAdress = "";
        public ushort svrPort;

        public override void Fields(Wire w) => w.Int(ref matchUID).Ascii(ref svrAdress).UShort(ref svrPort);
    }

    public static Result OnRecv_E_MATCH_SERVER(PacketReader reader)
    {
        var result = Recv(reader, out E_MATCH_SERVER e);
        if (result.isOK)
            serverInfo.Set(e.matchUID, 0, e.svrAdress, e.svrPort);
        return result;
    }

    partial class AX
    {
        public sealed class R_ACCOUNT_LOGIN : LoginRequest<A_ACCOUNT_LOGIN>
        {
            public int matchUID;

            public override void Fields(Wire w)
            {
                base.Fields(w);
                w.Int(ref matchUID);
            }
        }

        public sealed class A_ACCOUNT_LOGIN : LoginAnswer
        {
            /// <summary>The result when the match is off, or not open to this user.</summary>
            public const byte noSeat = 106;
        }

        /// <summary>Connects to the match server of <see cref="ServerInfo"/> and asks to be admitted to its match.</summary>
        /// <param name="onFailure">Runs when there is no connection.</param>
        public static void ConnectAndLogin(Action onFailure)
        {
            netMgr.UpdateServerInfo(SERVER_TYPE.ASERVER, serverInfo.svrAdress, serverInfo.svrPort);
            netMgr.ConnectToServerEx(OnConnectResult, SERVER_TYPE.ASERVER);

            void OnConnectResult(NetworkResult result)
            {
                if (!result.bResult)
                {
                    onFailure();
                    return;
                }
                OnSend_R_ACCOUNT_LOGIN_AX(
                    GameGlobal.GetPlayerID(),
                    Host.version,
                    "",
                    Manage.Utility.GetClientMarketType(),
                    (int)Option.Language.system,
                    Clock.now.ToOADate(),
                    serverInfo.matchUID
                );
            }
        }
    }

    static Result OnSend_R_ACCOUNT_LOGIN_AX(
        string playerID,
        string clientVersion,
        string connectIP,
        int marketType,
        int language,
        double deviceTime,
        int matchUID
    ) => Send(new AX.R_ACCOUNT_LOGIN { matchUID = matchUID }.Of(playerID, clientVersion, connectIP, marketType, language, deviceTime));

    /// <summary>A refusal leads back to the lobby.</summary>
    public static Result OnRecv_A_ACCOUNT_LOGIN_AX(PacketReader reader)
    {
        var result = Recv<AX.A_ACCOUNT_LOGIN>(reader);
        if (result.isFailed)
        {
            netMgr.Disconnect(SERVER_TYPE.ASERVER);
            AppScene.Load(SceneType.MainMenuScene, true);
        }
        return result;
    }
}
