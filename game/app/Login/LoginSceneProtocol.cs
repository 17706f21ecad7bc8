using Net;

/// <summary>The messages of the login.</summary>
public sealed class LoginSceneProtocol() : SceneProtocol<LoginScene>("[LOGIN]", "Login scene")
{
    public LoginSceneUI? sceneUI => scene?.sceneUI;

    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.A_ACCOUNT_LOGIN, OnRecv_A_ACCOUNT_LOGIN);
        RegisterLoads(table, OnLoaded);
    }

    public void OnSend_R_ACCOUNT_LOGIN() =>
        GProtocol.OnSend_R_ACCOUNT_LOGIN(
            GameGlobal.GetPlayerID(),
            Host.version,
            Manage.Utility.GetClientIP(),
            Manage.Utility.GetClientMarketType(),
            (int)Option.Language.system,
            Clock.now.ToOADate()
        );

    void OnRecv_A_ACCOUNT_LOGIN(PacketReader reader)
    {
        var result = GProtocol.OnRecv_A_ACCOUNT_LOGIN(reader);
        // A new player gets his account when he founds his team.
        if (result.server == GProtocol.newAccount)
            scene?.LoginCompelte();
        else if (result.server != 0)
            Message.OnAlert(result);
    }

    /// <summary>A part of the user's data is here; the last one completes the login.</summary>
    void OnLoaded(Result result)
    {
        if (!result.isOK || scene == null)
            return;
        scene.IncreaseLoadCount();
        if (scene.isLoadComplete)
            scene.LoginCompelte();
    }
}
