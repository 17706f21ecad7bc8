using Net;

/// <summary>The messages of the login.</summary>
public sealed class LoginSceneProtocol
{
    /// <summary>The platform's player has no account yet: he makes one with his team.</summary>
    const short newPlayer = 4;

    LoginScene? scene;
    PacketHandlerEx? handler;

    public LoginSceneUI? sceneUI => scene?.sceneUI;
    static NetworkManager netMgr => NetworkManager.Inst;

    public bool Initialize(object owner)
    {
        scene = owner as LoginScene;
        if (scene == null)
        {
            Engine.Log.Error("[PROTOCOL] Login scene object failed!");
            return false;
        }
        handler = new PacketHandlerEx("[LOGIN]");
        RegisterRecvActions(handler);
        netMgr.RegistRecvCallback(handler.OnRecvMessageEx);
        return true;
    }

    void RegisterRecvActions(PacketHandlerEx table)
    {
        table.SetSubHandler(CProtocol.globalHandler);
        table.Register(PROTOCOL_TYPE.A_ACCOUNT_LOGIN, OnRecv_A_ACCOUNT_LOGIN);
        table.Register(PROTOCOL_TYPE.E_LOAD_USERDATA, r => OnLoaded(GProtocol.OnRecv_E_LOAD_USERDATA(r)));
        table.Register(PROTOCOL_TYPE.E_LOAD_PLAYERDATA, r => OnLoaded(GProtocol.OnRecv_E_LOAD_PLAYERDATA(r)));
        table.Register(PROTOCOL_TYPE.E_LOAD_ITEMDATA, r => OnLoaded(GProtocol.OnRecv_E_LOAD_ITEMDATA(r)));
        table.Register(PROTOCOL_TYPE.E_LOAD_NOTIFYDATA, r => OnLoaded(GProtocol.OnRecv_E_LOAD_NOTIFYDATA(r)));
        table.Register(PROTOCOL_TYPE.E_LOAD_CRMDATA, r => OnLoaded(GProtocol.OnRecv_E_LOAD_CRMDATA(r)));
        table.Register(PROTOCOL_TYPE.E_CLUB_INFO, r => GProtocol.OnRecv_E_CLUB_INFO(r));
        table.Register(PROTOCOL_TYPE_CX.A_ACCOUNT_LOGIN, r => GProtocol.CX.OnRecv_A_ACCOUNT_LOGIN(r));
    }

    public void OnSend_R_ACCOUNT_LOGIN() => GProtocol.OnSend_R_ACCOUNT_LOGIN(
        GameGlobal.GetPlayerID(), Host.version, Manage.Utility.GetClientIP(), Manage.Utility.GetClientMarketType(),
        (int)Option.Language.system, Clock.now.ToOADate());

    void OnRecv_A_ACCOUNT_LOGIN(PacketReader reader)
    {
        var result = GProtocol.OnRecv_A_ACCOUNT_LOGIN(reader);
        if (result.server == newPlayer) scene?.LoginCompelte();
        else if (result.server != 0) Message.OnAlert(result);
    }

    /// <summary>A part of the user's data is here; the last one completes the login.</summary>
    void OnLoaded(Result result)
    {
        if (!result.isOK || scene == null) return;
        scene.IncreaseLoadCount();
        if (scene.isLoadComplete) scene.LoginCompelte();
    }

    public void Destroy()
    {
        scene = null;
        netMgr.RegistRecvCallback(null);
        handler?.Cleanup();
        handler = null;
    }
}
