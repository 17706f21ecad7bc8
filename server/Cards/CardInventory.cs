/*
 * Changes the lock flag of a card, or removes cards in exchange for training points, and refuses
 * uids that are not among the sender's own cards.
 */
using Mission;
using static Net.GProtocol;

namespace Server;

/// <summary>Locking and releasing cards.</summary>
sealed class CardInventory : CardHandlers
{
    public A_PLAYER_LOCK R_PLAYER_LOCK(R_PLAYER_LOCK m)
    {
        var card = Cards.Save(db, Cards.Owned(db, me, m.playerUID) with { locked = m.isLock != 0 });
        return new() { playerUID = card.uid, isLock = card.locked };
    }

    public A_PLAYER_RELEASE R_PLAYER_RELEASE(R_PLAYER_RELEASE m)
    {
        // Valued before Take deletes the rows that the models are read from.
        me.training += TeamManage.GrowthRules.ReleaseValue(m.uids.Select(Model));
        Cards.Take(db, me, m.uids);
        Progress.Add(me, MissionKind.Release, m.uids.Count);
        return new() { uids = m.uids, training = me.training };
    }
}
