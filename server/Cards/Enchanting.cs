/*
 * An attempt uses up its materials, rolls once, and either raises the card by one level or sets it
 * to 0. A failure from above level 0 is stored in failed_enchant, one for an account, and can be
 * bought back in steps of random size. It ends when the old level is reached, when the allowed
 * restores are used up, or when the player makes another attempt.
 */
using Mission;
using TeamManage;
using static Net.GProtocol;

namespace Server;

/// <summary>Raises a card's level. A failure drops it to 0, from where restores buy it back.</summary>
sealed class Enchanting : CardHandlers
{
    /// <summary>From this level on, every player reads of a success in the news line.</summary>
    const int newsLevel = 8;

    /// <summary>
    /// The level is the one held before the failure; restores counts those already bought.
    /// </summary>
    sealed record Failure(long uid, int level, int restores);

    Failure? pending =>
        db.One(
            $"SELECT card, level, restores FROM failed_enchant WHERE account = {me.id}",
            static r => new Failure(r.Long(), r.Int(), r.Int())
        );

    public A_PLAYER_LOAD_ENCHANT R_PLAYER_LOAD_ENCHANT(R_PLAYER_LOAD_ENCHANT m)
    {
        if (pending is not { } failure)
            return new();
        var card = Cards.Owned(db, me, failure.uid);
        return new()
        {
            isPending = true,
            cardUID = card.uid,
            cardTID = card.cardTID,
            levelBefore = failure.level,
            restoredLevel = card.enchant,
            restoreCount = failure.restores,
        };
    }

    public A_PLAYER_ENCHANT R_PLAYER_ENCHANT(R_PLAYER_ENCHANT m)
    {
        var target = Model(m.cardUID);
        var row = GrowthRules.Materials(target) ?? throw Refuse(Reason.Wrong);
        var baseCard = m.materialUID == 0 ? null : Model(m.materialUID);
        var extras = m.extras.ConvertAll(Model);
        // The base material is either an item or a card, never both: a materialUID of 0 means the
        // item, which must be the one the table asks for.
        Require(baseCard == null ? m.itemTID == row.itemTID : m.itemTID == 0 && GrowthRules.IsBaseMaterial(target, baseCard));
        // The target must not be its own material, since Take would delete it. A card named twice,
        // even as base and extra, is refused by Take itself.
        Require(extras.TrueForAll(card => card != target && card.enchant < EnchantBasicStatData.maxEnchant));
        Require(GrowthRules.TakesExtras(target, baseCard, extras));
        Cards.Take(db, me, baseCard == null ? m.extras : [m.materialUID, .. m.extras]);
        if (baseCard == null)
            me.Pay(db, row.itemTID, row.itemValue);

        // The models were loaded before the materials were deleted, so they can still be used for
        // the chance.
        bool isSuccess = Roll(GrowthRules.ChanceOf(target, baseCard, extras).total);
        // Save never lowers the highest level: a card that fails at 7 has level 0 and still a
        // highest level of 7.
        var card = Cards.Save(db, Cards.Owned(db, me, m.cardUID) with { enchant = isSuccess ? target.enchant + 1 : 0 });
        // A failure at level 0 loses nothing to restore. Null also clears an older failure, so any
        // new attempt gives up its remaining restores.
        SetPending(!isSuccess && target.enchant > 0 ? new(card.uid, target.enchant, 0) : null);
        // The drop may leave the roster short of what an equipped deck asks for.
        if (!isSuccess)
            Feature<Decks>().ReleaseUnmet();
        Progress.Add(me, MissionKind.Enchant);
        // A failure leaves level 0, so only successes get here.
        if (card.enchant >= newsLevel)
            Progress.Tell(me, News.Enchant, card.cardTID, card.enchant);
        return new()
        {
            cardUID = card.uid,
            materialUID = m.materialUID,
            extras = m.extras,
            item = baseCard == null ? new(row.itemTID, row.itemValue) : default,
            isSuccess = isSuccess,
            level = card.enchant,
            highestLevel = card.maxEnchant,
        };
    }

    /// <summary>Brings back at least one of the lost levels, and at best all.</summary>
    public A_PLAYER_ENCHANT_RESTORE R_PLAYER_ENCHANT_RESTORE(R_PLAYER_ENCHANT_RESTORE m)
    {
        if (pending is not { } failure || failure.uid != m.cardUID)
            throw Refuse(Reason.Wrong);
        int restores = failure.restores + 1;
        // The cost depends on which restore this is, counted from 1.
        Pay(MoneyType.Cash, EnchantRestoreTBL.GetNeedCost(restores));
        var card = Cards.Owned(db, me, m.cardUID);
        // The upper bound is exclusive: at level 3 with 7 lost, Int(4, 8) gives 4 to 7.
        card = Cards.Save(db, card with { enchant = Chance.Play.Int(card.enchant + 1, failure.level + 1) });
        bool isOver = card.enchant >= failure.level || restores >= EnchantRestoreTBL.restoreMaxCount;
        SetPending(isOver ? null : failure with { restores = restores });
        return new()
        {
            cardUID = card.uid,
            level = card.enchant,
            restoreCount = restores,
            gold = me.gold,
            cash = me.cash,
        };
    }

    /// <summary>
    /// Deletes first, so an account never keeps two failures; null only deletes.
    /// </summary>
    void SetPending(Failure? failure)
    {
        db.Run($"DELETE FROM failed_enchant WHERE account = {me.id}");
        if (failure != null)
            db.Run($"INSERT INTO failed_enchant VALUES ({me.id}, {failure.uid}, {failure.level}, {failure.restores}, 0)");
    }
}
