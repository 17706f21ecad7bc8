/*
 * Carries the mission scene's messages both ways. Requests go straight to GProtocol. Each answer
 * is registered by type, read by GProtocol and checked, and then passed to the scene under a
 * RefreshID, by which a tab recognizes it.
 */
using Net;

namespace Mission;

/// <summary>The messages of the mission scene.</summary>
public sealed class MissionSceneProtocol() : SceneProtocol<MissionScene>("[Mission]")
{
    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        // An answer reaches its handler only through its entry here, so a new message needs both a
        // method and a line.
        table.Register(PROTOCOL_TYPE.A_USER_MISSION_LOAD, OnRecv_A_USER_MISSION_LOAD);
        table.Register(PROTOCOL_TYPE.A_USER_MISSION_REWARD, OnRecv_A_MISSION_RECV_REWARD);
        table.Register(PROTOCOL_TYPE.A_USER_ACHIEVEMENT_LOAD, OnRecv_A_USER_ACHIEVEMENT_LOAD);
        table.Register(PROTOCOL_TYPE.A_USER_ACHIEVEMENT_REWARD, OnRecv_A_USER_ACHIEVEMENT_REWARD);
    }

    public void OnSend_R_USER_MISSION_LOAD() => GProtocol.OnSend_R_USER_MISSION_LOAD();

    public void OnSend_R_MISSION_RECV_REWARD(int missionID) => GProtocol.OnSend_R_USER_MISSION_REWARD(missionID);

    public void OnSend_R_USER_ACHIEVEMENT_LOAD() => GProtocol.OnSend_R_USER_ACHIEVEMENT_LOAD();

    /// <summary>
    /// The level is the one being claimed, counted from 1; the tab has already added 1 to the
    /// number claimed.
    /// </summary>
    public void OnSend_R_USER_ACHIEVEMENT_REWARD(int tID, int level) => GProtocol.OnSend_R_USER_ACHIEVEMENT_REWARD(tID, level);

    void OnRecv_A_USER_MISSION_LOAD(PacketReader reader)
    {
        // When the check fails, the scene hears nothing, so a panel waiting for its first load
        // stays hidden.
        if (Message.Check(GProtocol.OnRecv_A_USER_MISSION_LOAD(reader, out var daily)))
            scene?.OnRefresh(RefreshID.MISSION_LOAD, daily);
    }

    void OnRecv_A_MISSION_RECV_REWARD(PacketReader reader)
    {
        // The tab reads the payload with a cast that gives null for another type, so the RefreshID
        // and the object passed have to belong together: a DObject for rewards, a Daily or an
        // Achievement for loads.
        if (Message.Check(GProtocol.OnRecv_A_USER_MISSION_REWARD(reader, out var dObject)))
            scene?.OnRefresh(RefreshID.MISSION_REWARD, dObject);
    }

    void OnRecv_A_USER_ACHIEVEMENT_LOAD(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_A_USER_ACHIEVEMENT_LOAD(reader, out var achievement)))
            scene?.OnRefresh(RefreshID.ACHIEVEMENT_LOAD, achievement);
    }

    void OnRecv_A_USER_ACHIEVEMENT_REWARD(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_A_USER_ACHIEVEMENT_REWARD(reader, out var dObject)))
            scene?.OnRefresh(RefreshID.ACHIEVEMENT_REWARD, dObject);
    }
}
