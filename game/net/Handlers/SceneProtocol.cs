using Net;

/// <summary>What ends with its scene.</summary>
public interface ISceneProtocol
{
    bool Initialize(object owner);
    void Destroy();
}

/// <summary>The messages of a scene: they come here while it is open, and what it doesn't know goes to the global table.</summary>
/// <param name="sceneName">For the log of the scenes that are no lobby scenes.</param>
public abstract class SceneProtocol<T>(string logKeyword, string? sceneName = null) : ISceneProtocol
    where T : class
{
    PacketHandlerEx? handler;

    public T? scene { get; private set; }
    protected static NetworkManager netMgr => NetworkManager.Inst;

    public bool Initialize(object owner)
    {
        scene = owner as T;
        if (scene == null)
        {
            LogLine.Break(sceneName == null ? $"{logKeyword} scene object is null pointer!" : $"[PROTOCOL] {sceneName} object failed!");
            return false;
        }
        handler = new PacketHandlerEx(logKeyword);
        handler.SetSubHandler(CProtocol.globalHandler);
        RegisterRecvActions(handler);
        netMgr.RegistRecvCallback(handler.OnRecvMessageEx);
        return true;
    }

    protected abstract void RegisterRecvActions(PacketHandlerEx table);

    /// <summary>The five events with the user's data, after a login and after the founding of a team.</summary>
    protected static void RegisterLoads(PacketHandlerEx table, Action<Result> onLoaded)
    {
        table.Register(PROTOCOL_TYPE.E_LOAD_USERDATA, r => onLoaded(GProtocol.OnRecv_E_LOAD_USERDATA(r)));
        table.Register(PROTOCOL_TYPE.E_LOAD_PLAYERDATA, r => onLoaded(GProtocol.OnRecv_E_LOAD_PLAYERDATA(r)));
        table.Register(PROTOCOL_TYPE.E_LOAD_ITEMDATA, r => onLoaded(GProtocol.OnRecv_E_LOAD_ITEMDATA(r)));
        table.Register(
            PROTOCOL_TYPE.E_LOAD_NOTIFYDATA,
            r =>
            {
                var result = GProtocol.OnRecv_E_LOAD_NOTIFYDATA(r);
                // The top bar stays from login to login, with its badge.
                GameNotiIconUIs.Refresh();
                onLoaded(result);
            }
        );
        table.Register(PROTOCOL_TYPE.E_LOAD_CRMDATA, r => onLoaded(GProtocol.OnRecv_E_LOAD_CRMDATA(r)));
    }

    public virtual void Destroy()
    {
        scene = null;
        // Events go on coming while the next scene loads.
        netMgr.RegistRecvCallback(CProtocol.globalHandler.OnRecvMessageEx);
        // A page may still ask in its last step. The next scene reads no such answer, and the server would seem to owe it.
        handler?.GiveUpRequests();
        handler?.Cleanup();
        handler = null;
    }
}
