using Net;

partial class CProtocol
{
    const int noticeTitle = 1100004,
        deckReleasedText = 1920015;

    [GlobalHandlers]
    static void RegisterDecks(PacketHandlerEx table) => table.Register(PROTOCOL_TYPE.E_TEAMDECK_RELEASE, OnRecv_E_TEAMDECK_RELEASE);

    /// <summary>It also comes when a deck is put on again, and then there is nothing to tell.</summary>
    static void OnRecv_E_TEAMDECK_RELEASE(PacketReader reader)
    {
        var decks = UserInfo.Inst.team.roster.teamDecks;
        int before = decks.Count;
        if (Message.Check(GProtocol.OnRecv_E_TEAMDECK_RELEASE(reader)) && decks.Count < before)
            MessagePopupUI.Open(MsgType.Ok, null, noticeTitle, deckReleasedText);
    }
}
