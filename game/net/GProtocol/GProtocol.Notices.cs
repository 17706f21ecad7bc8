/*
 * Reads the events that arrive without a request and turns the broadcasts into banner texts for
 * BroadCastManager. A card's message is put together here from a table's format and can be
 * switched off by the user's push options, whereas a notice arrives as finished text and is pushed
 * whatever those options say. The one message sent from here reports a count for a kind of news.
 */
namespace Net;

/// <summary>What the server tells between requests: how much is new, and news for everybody.</summary>
partial class GProtocol
{
    /// <summary>
    /// The server sends no duration with a notice, so the handler gives its caller this one.
    /// </summary>
    const int noticeTime = 10;

    /// <summary>The user has seen what was new of a kind.</summary>
    public sealed class N_NOTIFY_UPDATE : Notice
    {
        public GameNotiType notiType;
        public int notiCount;

        public override void Fields(Wire w) => w.Byte(ref notiType).Int(ref notiCount);
    }

    public static Result OnSend_N_NOTIFY_UPDATE(GameNotiType notiType, int notiCount) =>
        Send(new N_NOTIFY_UPDATE { notiType = notiType, notiCount = notiCount });

    public sealed class E_NOTIFY_UPDATE : NotifyEvent;

    public static Result OnRecv_E_NOTIFY_UPDATE(PacketReader reader) => RecvNotify<E_NOTIFY_UPDATE>(reader);

    /// <summary>Something that a user did with a card, worth telling all others.</summary>
    public sealed class E_BROADCAST_MESSAGE : Event
    {
        public int type,
            playerID,
            playerEnchant;
        public string userName = "";
        public long playerPrice;

        public override void Fields(Wire w) =>
            w.Int(ref type).Text(ref userName).Int(ref playerID).Byte(ref playerEnchant).Long(ref playerPrice);
    }

    public static Result OnRecv_E_BROADCAST_MESSAGE(PacketReader reader)
    {
        var result = Recv(reader, out E_BROADCAST_MESSAGE e);
        string format = CommonBroadCastTBL.GetStringFormat(e.type);
        // An empty format means that there is no text for this type. The event has been read by
        // now, so leaving here drops only the banner.
        if (format.Length == 0 || !Option.Push.isSendNotice || Option.Push.isQuiet)
            return result;
        // A temporary card, built so that its overall and names can be worked out. The enchant and
        // potential grade must be set before the text below reads them.
        var card = new PlayerBase(e.playerID);
        card.SetEnchant(e.playerEnchant);
        card.SetPotentialGrade(0);
        // The order of the arguments is a contract with the table's formats, from {0} for the user
        // to {5} for the price. The price is already text with grouped digits, such as 1,234,567,
        // so a number format inside {5} would have no effect.
        BroadCastManager.Push(
            string.Format(
                format,
                e.userName,
                card.overall,
                Manage.Utility.GetKindNameKor(card),
                Manage.Utility.GetPlayerYearNameText(e.playerID, true),
                card.enchant,
                $"{e.playerPrice:N0}"
            )
        );
        return result;
    }

    /// <summary>A text in every language, for the banner that any scene shows.</summary>
    public sealed class E_BROADCAST_NOTICE : Event
    {
        public string korean = "",
            english = "",
            japanese = "",
            chinese = "",
            spanish = "";

        public override void Fields(Wire w) => w.Text(ref korean).Text(ref english).Text(ref japanese).Text(ref chinese).Text(ref spanish);

        /// <summary>
        /// English also serves every language that has no text of its own here.
        /// </summary>
        public string In(Option.Language.Type language) =>
            language switch
            {
                Option.Language.Type.KOR => korean,
                Option.Language.Type.JPN => japanese,
                Option.Language.Type.CHI => chinese,
                Option.Language.Type.SPA => spanish,
                _ => english,
            };
    }

    public static Result OnRecv_E_BROADCAST_NOTICE(PacketReader reader, out string notiText, out int notiTime)
    {
        var result = Recv(reader, out E_BROADCAST_NOTICE e);
        (notiText, notiTime) = (e.In(Option.Language.system), noticeTime);
        // The text goes to the banner here and also back to the caller, who needn't push it again.
        BroadCastManager.Push(notiText);
        return result;
    }
}
