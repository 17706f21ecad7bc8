using Net;
using Pylon;

/// <summary>Loads the tables, then connects to the game server: one a frame, so that the panel can say what is going on.</summary>
public sealed class LoginSeq_GameEntry(LoginScene? scene) : LoginSceneSequenceState(scene)
{
    const int loadingGameDataText = 101000011,
        connectingToServerText = 101000012,
        serverCantBeReachedText = 101000018;

    int step;

    public override void Enter()
    {
        step = 2;
        if (
            LoginSeq_CdnCheck.serverConfig is not { } config
            || string.IsNullOrEmpty(config.serverAddress)
            || !ushort.TryParse(config.serverPort, out ushort port)
        )
        {
            scene!.OnStopSequence(serverCantBeReachedText);
            return;
        }
        // The servers of this machine take free ports; they replace the built-in one.
        if (ServerPorts.current.game > 0)
            port = (ushort)ServerPorts.current.game;
        var server = NetworkSettings.server ?? new(config.serverAddress, port);
        NetworkManager.Inst.UpdateAddress(SERVER_TYPE.GSERVER, server.IPAddress, server.Port);
        step = 0;
    }

    public override void Execute()
    {
        if (step > 1)
            return;
        if (step++ == 0)
            LoadData();
        else
            Connect();
    }

    void LoadData()
    {
        SetStatus(loadingGameDataText);
        if (AppData.isValid)
            AppData.Destroy();
        AppData.Initialize();
    }

    void Connect()
    {
        SetStatus(connectingToServerText);
        sceneUI?.SetConnectServer();
        scene!.TryGameServerConnect();
        WaitingUI.Active(false);
    }
}

/// <summary>Signs the player in on the platform.</summary>
public sealed class LoginSeq_PylonLogin(LoginScene? scene) : LoginSceneSequenceState(scene)
{
    public override void Enter()
    {
        if (!LoginScene.asksFirst && Auth.isFirstStart)
            Auth.SignIn(Provider.Guest, PylonManager.OnAuthHelperSignIn);
        else
            Auth.SignInImplicit(PylonManager.OnAuthHelperSignIn);
    }

    // Nothing in the game uses this.
    public static void OnAuthSyncAccount(Pylon.Result result, PlayerInfo? player)
    {
        if (result.detailedCode == Pylon.Result.conflict)
            Auth.ShowConflict(PylonManager.OnAuthShowConflict);
    }
}

/// <summary>Signs the account in on the game server.</summary>
public sealed class LoginSeq_GameLogin(LoginScene? scene) : LoginSceneSequenceState(scene)
{
    const int signingInText = 101000013;

    bool isSent;

    public override void Enter()
    {
        isSent = false;
        PylonManager.IAP.PylonPromotion_SetEngagementListener();
        PylonManager.IAP.VODA4_MarketConnect();
        SetStatus(signingInText);
        Execute();
    }

    /// <summary>The platform may still be asking who the player is.</summary>
    public override void Execute()
    {
        if (isSent || Auth.playerInfo is not { playerId: not 0 })
            return;
        isSent = true;
        sceneProtocol?.OnSend_R_ACCOUNT_LOGIN();
    }
}
