/*
 * Tells the user by a message popup that a team deck was released, once GProtocol has read the
 * event and its result has passed Message.Check.
 */
using Net;

partial class CProtocol
{
    const int noticeTitle = 1100004,
        deckReleasedText = 1920015;

    [GlobalHandlers]
    static void RegisterDecks(PacketHandlerEx table) => table.Register(PROTOCOL_TYPE.E_TEAMDECK_RELEASE, OnRecv_E_TEAMDECK_RELEASE);

    static void OnRecv_E_TEAMDECK_RELEASE(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_E_TEAMDECK_RELEASE(reader)))
            MessagePopupUI.Open(MsgType.Ok, null, noticeTitle, deckReleasedText);
    }
}
