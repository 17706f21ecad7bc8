/*
 * Builds the tables that map a server, an answer packet and a result number to a text and, for
 * some rows, to the login screen. Write calls Answers once for each protocol enum: two share the
 * table PacketResult, the third has PacketResultAX. Answers finds the packets by their enum names,
 * so a new A_ packet gets its common rows without a change here. After those come the packet's own
 * reasons, first from the lookup passed in, then from ClubRefusals.
 */
using Net;
using static Net.GProtocol;

namespace Tools;

/// <summary>What the user is told when a server refuses a request. Every answer knows the common reasons; a few have reasons of their own.</summary>
sealed class PacketResults : Topic
{
    /// <summary>The results that servers use for any request; 0 stands for one that is not listed.</summary>
    public static readonly IReadOnlyList<int> common = [0, 101, 102, 103, 104, 105, 253, 254, 255];

    /// <summary>The text of a common result is this plus its number.</summary>
    const int texts = 102000000,
        didntWorkText = texts + 100,
        otherVersionText = texts + 301;

    /// <summary>The result of a request by somebody who isn't signed in.</summary>
    const int notSignedIn = 253;

    // What the reasons below say to the user.
    const int nameIsTakenText = 4000031,
        nameHasWrongLengthText = 4000032,
        nameCantBeUsedText = 4000033,
        isYourNameAlreadyText = 4000034,
        areFriendsAlreadyText = 4010032,
        yourListIsFullToSendText = 4010033,
        yourListIsFullToAcceptText = 4010042,
        isAskedAlreadyText = 116000110,
        theirListIsFullText = 116000111,
        tooManyOfYourRequestsWaitText = 116000112,
        tooManyRequestsWaitThereText = 116000113,
        requestIsWithdrawnText = 116000114,
        areNoLongerFriendsText = 116000115,
        matchIsClosedText = 116000117,
        saleHasEndedText = 3000025,
        noRoomForCardsText = 3000030,
        receiptIsUsedText = 117020007,
        purchaseLimitIsReachedText = 117020008,
        joinTheLeagueFirstText = 117020012,
        offerIsGoneText = 117700002,
        priceIsOutsideRangeText = 117700003,
        tooManyCardsListedText = 117700004,
        cardIsLockedOrOnRosterText = 117700005,
        cardIsSoldText = 117700006,
        wishListIsFullText = 117700007,
        noMoreGamesTodayText = 115136006,
        commandsAreOffText = 119000004,
        noSuchCommandText = 119000005,
        numberIsMissingText = 119000006;

    /// <summary>
    /// The text depends on packet and result together, as the same refusal can need other words
    /// elsewhere: FriendRefusal.ownListFull speaks of sending for A_FRIEND_REQUEST but of accepting
    /// for A_FRIEND_CONFIRM. Nothing removes duplicates, so a number that is also in common would
    /// give its packet two rows.
    /// </summary>
    static readonly (PROTOCOL_TYPE packet, int result, int text)[] own =
    [
        (PROTOCOL_TYPE.A_ACCOUNT_LOGIN, otherVersion, otherVersionText),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.characters, nameCantBeUsedText),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.length, nameHasWrongLengthText),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.unchanged, isYourNameAlreadyText),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.taken, nameIsTakenText),
        (PROTOCOL_TYPE.A_USER_NAME_UPDATE, NameRefusal.slang, nameCantBeUsedText),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.alreadyFriends, areFriendsAlreadyText),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.alreadyAsked, isAskedAlreadyText),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.ownListFull, yourListIsFullToSendText),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.otherListFull, theirListIsFullText),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.tooManySent, tooManyOfYourRequestsWaitText),
        (PROTOCOL_TYPE.A_FRIEND_REQUEST, FriendRefusal.tooManyReceived, tooManyRequestsWaitThereText),
        (PROTOCOL_TYPE.A_FRIEND_CONFIRM, FriendRefusal.ownListFull, yourListIsFullToAcceptText),
        (PROTOCOL_TYPE.A_FRIEND_CONFIRM, FriendRefusal.otherListFull, theirListIsFullText),
        (PROTOCOL_TYPE.A_FRIEND_CONFIRM, FriendRefusal.notFound, requestIsWithdrawnText),
        (PROTOCOL_TYPE.A_EXERCISE_MATCH_CREATE, FriendRefusal.notFound, areNoLongerFriendsText),
        (PROTOCOL_TYPE.A_FRIEND_CANCEL_REQUEST, FriendRefusal.alreadyFriends, areFriendsAlreadyText),
        (PROTOCOL_TYPE.A_SHOPPRODUCT_PURCHASE, ShopRefusal.notOnSale, saleHasEndedText),
        (PROTOCOL_TYPE.A_SHOPPRODUCT_PURCHASE, ShopRefusal.overLimit, purchaseLimitIsReachedText),
        (PROTOCOL_TYPE.A_SHOPPRODUCT_PURCHASE, ShopRefusal.noRoom, noRoomForCardsText),
        (PROTOCOL_TYPE.A_IAP_START, ShopRefusal.notOnSale, saleHasEndedText),
        (PROTOCOL_TYPE.A_IAP_START, ShopRefusal.overLimit, purchaseLimitIsReachedText),
        (PROTOCOL_TYPE.A_IAP_START, ShopRefusal.noLeagueSeason, joinTheLeagueFirstText),
        (PROTOCOL_TYPE.A_IAP_PURCHASE, ShopRefusal.spent, receiptIsUsedText),
        (PROTOCOL_TYPE.A_IAP_PURCHASE, ShopRefusal.noLeagueSeason, joinTheLeagueFirstText),
        (PROTOCOL_TYPE.A_TRADE_PURCHASE, TradeResult.PriceChanged, offerIsGoneText),
        (PROTOCOL_TYPE.A_TRADE_REGIST, TradeResult.OutsideBand, priceIsOutsideRangeText),
        (PROTOCOL_TYPE.A_TRADE_REGIST, TradeResult.TooManyListings, tooManyCardsListedText),
        (PROTOCOL_TYPE.A_TRADE_REGIST, TradeResult.NotForSale, cardIsLockedOrOnRosterText),
        (PROTOCOL_TYPE.A_TRADE_REGIST_AGAIN, TradeResult.OutsideBand, priceIsOutsideRangeText),
        (PROTOCOL_TYPE.A_TRADE_REGIST_AGAIN, TradeResult.AlreadySold, cardIsSoldText),
        (PROTOCOL_TYPE.A_TRADE_RETURN_FAILED, TradeResult.AlreadySold, cardIsSoldText),
        (PROTOCOL_TYPE.A_TRADE_WISH_PLAYER, TradeResult.TooManyWishes, wishListIsFullText),
        (PROTOCOL_TYPE.A_SEASON_MATCHSTART, SeasonRefusal.tooManyToday, noMoreGamesTodayText),
        (PROTOCOL_TYPE.A_SEASON_MATCHSTART_ALLSTAR, SeasonRefusal.tooManyToday, noMoreGamesTodayText),
        (PROTOCOL_TYPE.A_SEASON_MATCHEND_Q, SeasonRefusal.tooManyToday, noMoreGamesTodayText),
        (PROTOCOL_TYPE.A_POSTSEASON_MATCHSTART, SeasonRefusal.tooManyToday, noMoreGamesTodayText),
        (PROTOCOL_TYPE.A_POSTSEASON_MATCHEND_Q, SeasonRefusal.tooManyToday, noMoreGamesTodayText),
        (PROTOCOL_TYPE.A_CHEAT_KEY, CommandRefusal.switchedOff, commandsAreOffText),
        (PROTOCOL_TYPE.A_CHEAT_KEY, CommandRefusal.unknownCommand, noSuchCommandText),
        (PROTOCOL_TYPE.A_CHEAT_KEY, CommandRefusal.badNumber, numberIsMissingText),
    ];

    /// <summary>
    /// The three calls differ in enum, server name and own reasons; the layout of the rows is the
    /// same, as all are written by Answers.
    /// </summary>
    public override void Write(Output output)
    {
        // Filled by the next two calls, whose rows are told apart by the server's name in the
        // first column.
        var table = output.Table("PacketResult", 6);
        // A lookup, unlike a dictionary, holds several reasons under one packet and gives an empty
        // sequence for a packet that has none, so Answers needs no check.
        Answers<PROTOCOL_TYPE>(table, "GSERVER", own.ToLookup(o => o.packet, o => (o.result, o.text)));
        // The empty lookup is there only to satisfy the parameter, and its element selector never
        // runs. These packets can still get reasons of their own from ClubRefusals.
        Answers<PROTOCOL_TYPE_CX>(table, "CSERVER", Enumerable.Empty<PROTOCOL_TYPE_CX>().ToLookup(p => p, _ => (0, 0)));
        // The key selector ignores its element and puts the single reason under the sign-in
        // packet. That packet has the same name as the game server's, but none of the rows here
        // lead to the login, because Answers allows that only for PROTOCOL_TYPE.
        Answers<PROTOCOL_TYPE_AX>(
            output.Table("PacketResultAX", 6),
            "ASERVER",
            new (int, int)[] { (AX.A_ACCOUNT_LOGIN.noSeat, matchIsClosedText) }.ToLookup(static _ => PROTOCOL_TYPE_AX.A_ACCOUNT_LOGIN)
        );
    }

    /// <summary>
    /// Writes the rows of one protocol. The enum constraint lets the packets be listed by name and
    /// parsed back into the key of the lookup.
    /// </summary>
    static void Answers<T>(CsvTable table, string server, ILookup<T, (int result, int text)> own)
        where T : struct, Enum
    {
        // Decided by the enum type, not by the server's name, so changing that string leaves the
        // way to the login as it is.
        bool isGameServer = typeof(T) == typeof(PROTOCOL_TYPE);
        // Only names that begin with A_ get rows; other members of the enum are skipped. The
        // ordinal comparison keeps the choice independent of the machine's culture.
        foreach (string packet in Enum.GetNames<T>().Where(static name => name.StartsWith("A_", StringComparison.Ordinal)))
        {
            // Without a sign-in there is nothing to go on with: it begins again.
            bool isSignIn = isGameServer && packet == nameof(PROTOCOL_TYPE.A_ACCOUNT_LOGIN);
            // Result 0 has no text at its own offset and borrows that of 100: 0 gives 102000100,
            // while 101 gives 102000101. On the game server 253 gives 102000253 and leads to the
            // login for every packet, the other common results only for the sign-in packet.
            foreach (int result in common)
                Row(result, result == 0 ? didntWorkText : texts + result, isSignIn || isGameServer && result == notSignedIn);
            // Parsing turns the name back into the enum value for the lookup, while the club
            // reasons are found by the name itself. These rows lead to the login only for the game
            // server's sign-in, as with otherVersion; the test for notSignedIn applies to common
            // results alone.
            foreach (var (result, text) in own[Enum.Parse<T>(packet)].Concat(ClubRefusals.Of(packet)))
                Row(result, text, isSignIn);

            // Takes server and packet from the loop around it, so a call passes only what differs
            // between rows. The fifth value is 0 in every row, and the last is 0 where the user
            // stays where they are.
            void Row(int result, int text, bool leadsToLogin) =>
                table.Row(server, packet, result, text, 0, leadsToLogin ? (int)ContentsID._00001_Login : 0);
        }
    }
}
