using Net;

partial class CProtocol
{
    /// <summary>The versus scene leaves the queue when it ends, so the answer comes in the next scene.</summary>
    [GlobalHandlers]
    static void RegisterVersus(PacketHandlerEx table) =>
        table.Register(PROTOCOL_TYPE.A_PVPACTION_EXIT_Q, static r => GProtocol.OnRecv_A_PVPACTION_EXIT_Q(r));
}
