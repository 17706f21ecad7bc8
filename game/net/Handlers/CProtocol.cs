using System.Reflection;
using Net;

/// <summary>The messages that every scene needs, and the senders of the popups that open anywhere.</summary>
public static partial class CProtocol
{
    const int titleTID = 1100003,
        logoutTID = 1100095;

    /// <summary>What a scene's own table doesn't know is looked up here.</summary>
    public static readonly PacketHandlerEx globalHandler = new("[GLOBAL]");

    /// <summary>Marks the method by which a feature's part of this class adds to <see cref="globalHandler"/>.</summary>
    [AttributeUsage(AttributeTargets.Method)]
    sealed class GlobalHandlersAttribute : System.Attribute;

    static CProtocol()
    {
        foreach (var method in typeof(CProtocol).GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            if (method.IsDefined(typeof(GlobalHandlersAttribute)))
                method.CreateDelegate<Action<PacketHandlerEx>>()(globalHandler);
    }

    [GlobalHandlers]
    static void RegisterCommon(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.A_CHEAT_KEY, OnRecv_A_CHEAT_KEY);
        table.Register(PROTOCOL_TYPE.A_USER_LOGIN, static r => Message.Check(GProtocol.OnRecv_A_USER_LOGIN(r)));
        table.Register(PROTOCOL_TYPE.E_USER_LOGOUT, OnRecv_E_USER_LOGOUT);
        table.Register(PROTOCOL_TYPE.E_NOTIFY_UPDATE, OnRecv_E_NOTIFY_UPDATE);
        table.Register(PROTOCOL_TYPE_AX.E_NOTIFY_UPDATE, OnRecv_E_NOTIFY_UPDATE);
        table.Register(PROTOCOL_TYPE.E_BROADCAST_MESSAGE, static r => GProtocol.OnRecv_E_BROADCAST_MESSAGE(r));
        table.Register(PROTOCOL_TYPE.E_BROADCAST_NOTICE, OnRecv_E_BROADCAST_NOTICE);
    }

    public static void OnSend_R_CHEAT_KEY(string cheat) => GProtocol.OnSend_R_CHEAT_KEY(cheat);

    /// <summary>
    /// Asks for the new day and for news that was missed. Both may be due at once, and one answer brings both. Who has lost the
    /// connection asks when it is back.
    /// </summary>
    public static void OnSend_R_USER_LOGIN()
    {
        if (!Packet.IsWaiting(PROTOCOL_TYPE.R_USER_LOGIN) && !NetworkManager.Inst.IsReconnect(SERVER_TYPE.GSERVER))
            GProtocol.OnSend_R_USER_LOGIN();
    }

    public static void OnSend_N_USER_SETTING_UPDATE() =>
        GProtocol.OnSend_N_USER_SETTING_UPDATE(
            (int)Option.Language.system,
            Option.Push.isSendAuction ? 0 : GProtocol.E_LOAD_USERDATA.noAuctionPush
        );

    /// <summary>Says that the user has seen a kind; the server's next note changes the entry.</summary>
    public static void OnSend_N_NOTIFY_UPDATE(GameNotiType type, int count)
    {
        var info = GameNotiManager.Inst.GetNotiInfo(type);
        if (info is { isActive: true } && info.notiCount != count)
            GProtocol.OnSend_N_NOTIFY_UPDATE(type, count);
        else
            Net.Log.Warning("Packet send break!!! : N_NOTIFY_UPDATE, {0}", info);
    }

    public static void OnRecv_E_NOTIFY_UPDATE(PacketReader reader)
    {
        GProtocol.OnRecv_E_NOTIFY_UPDATE(reader);
        GameNotiIconUIs.Refresh();
    }

    static void OnRecv_E_BROADCAST_NOTICE(PacketReader reader)
    {
        GProtocol.OnRecv_E_BROADCAST_NOTICE(reader, out string text, out int time);
        NoticeUI.Active(text, time);
    }

    static void OnRecv_A_CHEAT_KEY(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_A_CHEAT_KEY(reader, out string cheat, out long uid)))
            CheatKeyPopupUI.Command(cheat, uid);
    }

    static void OnRecv_E_USER_LOGOUT(PacketReader reader)
    {
        var result = GProtocol.OnRecv_E_USER_LOGOUT(reader, out _);
        if (Message.IsAlert(result))
            Message.OnAlert(result);
        else
            MessagePopupUI.Open(MsgType.Ok, static _ => AppScene.Load(SceneType.LoginScene, 0, true), titleTID, logoutTID);
    }
}
