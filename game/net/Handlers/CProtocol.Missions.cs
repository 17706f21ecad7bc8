/*
 * Passes the attendance, event mission and mission messages between GProtocol and the UI.
 * CProtocol's static constructor finds the three Register methods by their attribute and lets them
 * fill the global table, so a handler that isn't registered in such a method gets no packets from
 * that table. The senders only forward their arguments. The receivers let GProtocol read the
 * packet first and touch the UI only after a good result.
 */
using Net;

partial class CProtocol
{
    [GlobalHandlers]
    static void RegisterRecvActions_Attendance(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.A_USER_ATTEND_LOAD, OnRecv_A_USER_ATTEND_LOAD);
        table.Register(PROTOCOL_TYPE.A_USER_ATTEND_REWARD, OnRecv_A_USER_ATTEND_REWARD);
        table.Register(PROTOCOL_TYPE.A_USER_ATTEND_PURCHASE, OnRecv_A_USER_ATTEND_PURCHASE);
    }

    [GlobalHandlers]
    static void RegisterRecvActions_SpecialMission(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.A_USER_EVENTMISSION_LOAD, static r => Message.Check(GProtocol.OnRecv_A_USER_EVENTMISSION_LOAD(r)));
        table.Register(PROTOCOL_TYPE.A_USER_EVENTMISSION_REWARD, OnRecv_A_USER_EVENTMISSION_REWARD);
    }

    [GlobalHandlers]
    static void RegisterRecvActions_Mission(PacketHandlerEx table)
    {
        // The event exists under two message types, one in each enum, and the same handler serves
        // both.
        table.Register(PROTOCOL_TYPE.E_MISSION_UPDATE, OnRecv_E_MISSION_UPDATE);
        table.Register(PROTOCOL_TYPE_AX.E_MISSION_UPDATE, OnRecv_E_MISSION_UPDATE);
    }

    public static void OnSend_R_USER_ATTEND_LOAD() => GProtocol.OnSend_R_USER_ATTEND_LOAD();

    public static void OnSend_R_USER_ATTEND_REWARD(int attendID, int attendTermNo, int attendDay) =>
        GProtocol.OnSend_R_USER_ATTEND_REWARD(attendID, attendTermNo, attendDay);

    public static void OnSend_R_USER_ATTEND_PURCHASE(int attendGroupID) => GProtocol.OnSend_R_USER_ATTEND_PURCHASE(attendGroupID);

    public static void OnSend_R_USER_EVENTMISSION_LOAD(int missionID) => GProtocol.OnSend_R_USER_EVENTMISSION_LOAD(missionID);

    public static void OnSend_EVENTMISSION_REWARD(int missionID, int missionStepNo) =>
        GProtocol.OnSend_R_USER_EVENTMISSION_REWARD(missionID, missionStepNo);

    static void OnRecv_A_USER_ATTEND_LOAD(PacketReader reader)
    {
        // The packet is read before the popup is looked up, so GProtocol has handled the answer
        // even when there is no popup to show it. This handler tests isOK itself, where the others
        // go through Message.Check.
        if (!GProtocol.OnRecv_A_USER_ATTEND_LOAD(reader, out var info).isOK || AttendancePopupUI.Get() is not { } popup)
            return;
        popup.SetActive(true);
        popup.Apply(info);
    }

    static void OnRecv_A_USER_ATTEND_REWARD(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_A_USER_ATTEND_REWARD(reader, out var dObject)))
            AttendancePopupUI.OnRefresh(dObject, Attendance.RefreshID.ATTEND_REWARD);
    }

    static void OnRecv_A_USER_ATTEND_PURCHASE(PacketReader reader)
    {
        // Takes the same path as the reward; only the RefreshID tells the popup which of the two
        // has happened.
        if (Message.Check(GProtocol.OnRecv_A_USER_ATTEND_PURCHASE(reader, out var dObject)))
            AttendancePopupUI.OnRefresh(dObject, Attendance.RefreshID.ATTEND_PURCHASE);
    }

    static void OnRecv_A_USER_EVENTMISSION_REWARD(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_A_USER_EVENTMISSION_REWARD(reader)))
            MainTopUI.Refresh();
    }

    static void OnRecv_E_MISSION_UPDATE(PacketReader reader) => Message.Check(GProtocol.OnRecv_E_MISSION_UPDATE(reader));
}
