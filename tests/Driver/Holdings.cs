/*
 * Turns what a player owns into one line of text, so that a test can compare two views with a
 * plain string equality. Shown reads the running game's UserInfo, while Stored has the server's
 * own loading code build the login messages from the database. Both pass through Text, which fixes
 * layout and order.
 */
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.Driver;

/// <summary>A player's money, items and cards in one text: as his game shows them, and as a new login would bring them.</summary>
static class Holdings
{
    /// <summary>
    /// Reads the UserInfo singleton, so run it inside the game of the player in question.
    /// </summary>
    public static string Shown()
    {
        var me = UserInfo.Inst;
        return Text(
            (me.gold, me.cash, me.training, me.potential, me.mileage),
            me.items.all.Select(static item => (item.tID, item.count)),
            me.team.players.GetPlayers().Select(static card => (card.cardUID, card.cardTID, card.enchant, card.isLock))
        );
    }

    public static string Stored(Servers servers, int account)
    {
        var db = servers.db;
        var events = db.InTransaction(() => UserData.Load(db, Account.Load(db, account)!));
        // Single throws unless the load yields exactly one such message; cards may be spread over
        // several.
        var me = events.OfType<E_LOAD_USERDATA>().Single();
        return Text(
            (me.gold, me.cash, me.training, me.potential, me.mileage),
            events.OfType<E_LOAD_ITEMDATA>().Single().items.Select(static item => (item.itemTID, item.count)),
            events
                .OfType<E_LOAD_PLAYERDATA>()
                .SelectMany(static e => e.cards)
                .Select(static card => (card.nCardUID, card.nCardTID, (int)card.Enchant, card.isLock))
        );
    }

    /// <summary>
    /// Sorting makes the text independent of the order in which either side lists things.
    /// </summary>
    static string Text(
        (long, long, long, long, long) money,
        IEnumerable<(int item, int count)> items,
        IEnumerable<(long uid, int card, int enchant, bool isLocked)> cards
    ) => $"{money}, items {string.Join(' ', items.Order())}, cards {string.Join(' ', cards.Order())}";
}
