/*
 * Keeps two decks for an account, one of type team and one for the rest, where 0 stands for none.
 * A deck can be equipped only while enough roster cards satisfy it. Code that changes line-ups or
 * lowers a card's level calls ReleaseUnmet afterwards, which checks both again.
 */
using static Net.GProtocol;

namespace Server;

/// <summary>The two decks that a roster has equipped.</summary>
sealed class Decks : CardHandlers
{
    public A_TEAMDECK_UPDATE R_TEAMDECK_UPDATE(R_TEAMDECK_UPDATE m)
    {
        if (TeamDeckTBL.Find(row => row.tID == m.nTeamDeckID) is not { } deck || !IsMet(deck.tID))
            throw Refuse(Reason.Wrong);
        var decks = Load();
        // Store writes both columns, so the other deck keeps the value just loaded.
        if (deck.teamDeckType == TeamDeckType.Team)
            decks.nTeamTypeID = deck.tID;
        else
            decks.nEnchantTypeID = deck.tID;
        Store(decks);
        return new() { decks = decks };
    }

    /// <summary>Takes off the decks that the roster no longer qualifies for, and says so.</summary>
    internal void ReleaseUnmet()
    {
        var before = Load();
        var decks = before with
        {
            nTeamTypeID = IsMet(before.nTeamTypeID) ? before.nTeamTypeID : 0,
            nEnchantTypeID = IsMet(before.nEnchantTypeID) ? before.nEnchantTypeID : 0,
        };
        // Without a change nothing is written and the client gets no message.
        if (decks.Equals(before))
            return;
        Store(decks);
        Push(new E_TEAMDECK_RELEASE { decks = decks });
    }

    /// <summary>
    /// Each comparison yields 0 or 1 in SQL, so type 12 with enchant 0 counts as 1.
    /// </summary>
    internal int CountEquipped(Account who) =>
        db.One($"SELECT (type > 0) + (enchant > 0) FROM deck WHERE account = {who.id}", static r => r.Int());

    /// <summary>
    /// Asks for the team at each call instead of using Model, whose cards are as they were before
    /// the request's changes.
    /// </summary>
    bool IsMet(int tID) =>
        TeamDeckTBL.Find(row => row.tID == tID) is { } deck
        && UserData.Team(db, me).players.GetRosterPlayers().Count(card => card.IsSatisfyTeamDeck(deck)) >= deck.teamDeckValue;

    TeamDeckBlock Load() =>
        db.One(
            $"SELECT type, enchant FROM deck WHERE account = {me.id}",
            static r => new TeamDeckBlock { nTeamTypeID = r.Int(), nEnchantTypeID = r.Int() }
        );

    void Store(TeamDeckBlock decks) =>
        db.Run($"INSERT OR REPLACE INTO deck (account, type, enchant) VALUES ({me.id}, {decks.nTeamTypeID}, {decks.nEnchantTypeID})");
}
