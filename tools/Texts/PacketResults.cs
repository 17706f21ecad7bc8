using Net;
using static Net.GProtocol;

namespace Tools;

/// <summary>What the user is told when a server refuses a request. Every answer knows the common reasons; a few have reasons of their own.</summary>
sealed class PacketResults : Topic
{
    /// <summary>The results that servers use for any request; 0 stands for one that is not listed.</summary>
    public static readonly IReadOnlyList<int> common = [0, 101, 102, 103, 104, 105, 253, 254, 255];
    const int texts = 102000000,
        otherwise = texts + 100,
        notSignedIn = 253;

    static readonly (PROTOCOL_TYPE packet, int result, int text)[] own =
    [
        (PROTOCOL_TYPE.A_ACCOUNT_LOGIN, otherVersion, texts + 301),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.characters, 4000033),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.length, 4000032),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.unchanged, 4000034),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.taken, 4000031),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.slang, 4000033),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.alreadyFriends, 4010032),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.alreadyAsked, 116000110),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.ownListFull, 4010033),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.otherListFull, 116000111),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.tooManySent, 116000112),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.tooManyReceived, 116000113),
        (PROTOCOL_TYPE.A_FRIEND_CONFIRM, FriendRefusal.ownListFull, 4010042),
        (PROTOCOL_TYPE.A_FRIEND_CONFIRM, FriendRefusal.otherListFull, 116000111),
        (PROTOCOL_TYPE.A_FRIEND_CONFIRM, FriendRefusal.notFound, 116000114),
        (PROTOCOL_TYPE.A_EXERCISE_MATCH_CREATE, FriendRefusal.notFound, 116000115),
        (PROTOCOL_TYPE.A_FRIEND_CANCEL_REQUEST, FriendRefusal.alreadyFriends, 4010032),
        (PROTOCOL_TYPE.A_SHOPPRODUCT_PURCHASE, ShopRefusal.notOnSale, 3000025),
        (PROTOCOL_TYPE.A_SHOPPRODUCT_PURCHASE, ShopRefusal.overLimit, 117020008),
        (PROTOCOL_TYPE.A_SHOPPRODUCT_PURCHASE, ShopRefusal.noRoom, 3000030),
        (PROTOCOL_TYPE.A_IAP_START, ShopRefusal.notOnSale, 3000025),
        (PROTOCOL_TYPE.A_IAP_START, ShopRefusal.overLimit, 117020008),
        (PROTOCOL_TYPE.A_IAP_START, ShopRefusal.noLeagueSeason, 117020012),
        (PROTOCOL_TYPE.A_IAP_PURCHASE, ShopRefusal.spent, 117020007),
        (PROTOCOL_TYPE.A_IAP_PURCHASE, ShopRefusal.noLeagueSeason, 117020012),
        (PROTOCOL_TYPE.A_TRADE_PURCHASE, TradeResult.PriceChanged, 117700002),
        (PROTOCOL_TYPE.A_TRADE_REGIST, TradeResult.OutsideBand, 117700003),
        (PROTOCOL_TYPE.A_TRADE_REGIST, TradeResult.TooManyListings, 117700004),
        (PROTOCOL_TYPE.A_TRADE_REGIST, TradeResult.NotForSale, 117700005),
        (PROTOCOL_TYPE.A_TRADE_REGIST_AGAIN, TradeResult.OutsideBand, 117700003),
        (PROTOCOL_TYPE.A_TRADE_REGIST_AGAIN, TradeResult.AlreadySold, 117700006),
        (PROTOCOL_TYPE.A_TRADE_RETURN_FAILED, TradeResult.AlreadySold, 117700006),
        (PROTOCOL_TYPE.A_TRADE_WISH_PLAYER, TradeResult.TooManyWishes, 117700007),
        (PROTOCOL_TYPE.A_CHEAT_KEY, CommandRefusal.switchedOff, 119000004),
        (PROTOCOL_TYPE.A_CHEAT_KEY, CommandRefusal.unknownCommand, 119000005),
        (PROTOCOL_TYPE.A_CHEAT_KEY, CommandRefusal.badNumber, 119000006),
    ];

    public override void Write(Output output)
    {
        var table = output.Table("PacketResult", 6);
        Answers<PROTOCOL_TYPE>(table, "GSERVER", own.ToLookup(o => o.packet, o => (o.result, o.text)));
        Answers<PROTOCOL_TYPE_CX>(table, "CSERVER", Enumerable.Empty<PROTOCOL_TYPE_CX>().ToLookup(p => p, _ => (0, 0)));
        Answers<PROTOCOL_TYPE_AX>(
            output.Table("PacketResultAX", 6),
            "ASERVER",
            Enumerable.Empty<PROTOCOL_TYPE_AX>().ToLookup(p => p, _ => (0, 0))
        );
    }

    static void Answers<T>(CsvTable table, string server, ILookup<T, (int result, int text)> own)
        where T : struct, Enum
    {
        foreach (var packet in Enum.GetValues<T>().Where(p => p.ToString().StartsWith("A_", StringComparison.Ordinal)))
        {
            foreach (int result in common)
            {
                // A failed or missing sign-in leads back to the login.
                bool leads =
                    typeof(T) == typeof(PROTOCOL_TYPE)
                    && (result == notSignedIn || packet.ToString() == nameof(PROTOCOL_TYPE.A_ACCOUNT_LOGIN));
                table.Row(
                    server,
                    packet.ToString(),
                    result,
                    result == 0 ? otherwise : texts + result,
                    0,
                    leads ? (int)ContentsID._00001_Login : 0
                );
            }
            foreach (var (result, text) in own[packet].Concat(ClubRefusals.Of(packet.ToString())))
                table.Row(server, packet.ToString(), result, text, 0, 0);
        }
    }
}
