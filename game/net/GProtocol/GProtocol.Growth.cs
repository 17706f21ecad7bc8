/*
 * Sends the requests that change a card's enchant level, training steps and potential, and applies
 * the answers to the user's cards and balances. An R_ class is answered by the A_ class of the
 * same name, and Fields fixes the order of a message's values on the wire. An OnSend method fills
 * a request and passes it to Send; the matching OnRecv method reads the answer with Recv, finds
 * the card through FindGrown and gives the caller a record of the change. The enchant methods also
 * share maxEnchant, set by a send or a pending load before later answers are read.
 */
using State = PlayerBase.Training.State;

namespace Net;

/// <summary>Enchanting, training and potential.</summary>
partial class GProtocol
{
    /// <summary>The level before the latest attempt, to which a failure can be restored.</summary>
    static int maxEnchant;

    /// <summary>
    /// One stat and its number, used for training values, bonus values and the steps of potential.
    /// Both go through Byte although value is an int, so a value has to fit what that field
    /// carries.
    /// </summary>
    public struct StatValueRow : IFields
    {
        public PlayerStat stat;
        public int value;

        public void Fields(Wire w) => w.Byte(ref stat).Byte(ref value);
    }

    public sealed class R_PLAYER_LOAD_ENCHANT : SafeRequest<A_PLAYER_LOAD_ENCHANT>;

    public sealed class A_PLAYER_LOAD_ENCHANT : Answer
    {
        public bool isPending;
        public long cardUID;
        /// <summary>
        /// restoredLevel counts when restoreCount isn't 0; otherwise the record starts from
        /// levelBefore.
        /// </summary>
        public int cardTID,
            levelBefore,
            restoredLevel,
            restoreCount;

        public override void Fields(Wire w)
        {
            // The flag goes first because it decides whether the rest is on the wire. When it is
            // false the other fields keep their zeros, and OnRecv_A_PLAYER_LOAD_ENCHANT returns
            // before it looks at them.
            w.Bool(ref isPending);
            if (isPending)
                w.Long(ref cardUID).Int(ref cardTID).Byte(ref levelBefore).Byte(ref restoredLevel).Byte(ref restoreCount);
        }
    }

    public sealed class R_PLAYER_ENCHANT : Request<A_PLAYER_ENCHANT>
    {
        public long cardUID;
        /// <summary>
        /// 0 when the attempt has no main material, as OnSend_R_PLAYER_ENCHANT turns a null card
        /// into 0.
        /// </summary>
        public long materialUID;
        public int itemTID;
        public List<long> extras = [];

        public override void Fields(Wire w) => w.Long(ref cardUID).Long(ref materialUID).Int(ref itemTID).List(ref extras, Uid);
    }

    public sealed class A_PLAYER_ENCHANT : Answer
    {
        public long cardUID;
        public long materialUID;
        public List<long> extras = [];
        public ItemRow item;
        public bool isSuccess;
        /// <summary>
        /// The level after the attempt. The reader sets it on the card whether isSuccess is true or
        /// not.
        /// </summary>
        public int level;
        public int highestLevel;

        public override void Fields(Wire w) =>
            w.Long(ref cardUID)
                .Long(ref materialUID)
                .List(ref extras, Uid)
                .Row(ref item)
                .Bool(ref isSuccess)
                .Byte(ref level)
                .Byte(ref highestLevel);
    }

    public sealed class R_PLAYER_ENCHANT_RESTORE : Request<A_PLAYER_ENCHANT_RESTORE>
    {
        public long cardUID;

        public override void Fields(Wire w) => w.Long(ref cardUID);
    }

    public sealed class A_PLAYER_ENCHANT_RESTORE : Answer
    {
        public long cardUID;
        public int level;
        public int restoreCount;
        public long gold;
        public long cash;

        public override void Fields(Wire w) => w.Long(ref cardUID).Byte(ref level).Byte(ref restoreCount).Long(ref gold).Long(ref cash);
    }

    public sealed class R_PLAYER_TRANING : Request<A_PLAYER_TRANING>
    {
        public long cardUID;
        public int noStep;
        public int tryCount;
        public State targetState;

        public override void Fields(Wire w) => w.Long(ref cardUID).Byte(ref noStep).Byte(ref tryCount).Byte(ref targetState);
    }

    public sealed class A_PLAYER_TRANING : Answer
    {
        public long cardUID;
        public int step;
        public State state;
        public int tryCount;
        public State targetState;
        public List<StatValueRow> stats = [];
        public List<StatValueRow> bonusStats = [];
        public List<State> tries = [];
        public long training;
        public long gold;
        public long cash;

        /// <summary>
        /// A StatValueRow brings its own Fields, so those lists need nothing more. State is an
        /// enum, so the list of tries has to be told how one element travels.
        /// </summary>
        public override void Fields(Wire w) =>
            w.Long(ref cardUID)
                .Byte(ref step)
                .Byte(ref state)
                .Byte(ref tryCount)
                .Byte(ref targetState)
                .List(ref stats)
                .List(ref bonusStats)
                .List(ref tries, static (w, ref state) => w.Byte(ref state))
                .Long(ref training)
                .Long(ref gold)
                .Long(ref cash);
    }

    public sealed class R_PLAYER_TRANING_RESET : Request<A_PLAYER_TRANING_RESET>
    {
        public long cardUID;
        public int noStep;

        public override void Fields(Wire w) => w.Long(ref cardUID).Byte(ref noStep);
    }

    public sealed class A_PLAYER_TRANING_RESET : Answer
    {
        public long cardUID;
        public int step;
        public long gold;
        public long cash;

        public override void Fields(Wire w) => w.Long(ref cardUID).Byte(ref step).Long(ref gold).Long(ref cash);
    }

    public sealed class R_PLAYER_POTENTIAL_OPEN : Request<A_PLAYER_POTENTIAL_OPEN>
    {
        public long cardUID;

        public override void Fields(Wire w) => w.Long(ref cardUID);
    }

    public sealed class A_PLAYER_POTENTIAL_OPEN : Answer
    {
        public long cardUID;
        public int grade;
        public List<StatValueRow> maxSteps = [];

        public override void Fields(Wire w) => w.Long(ref cardUID).Byte(ref grade).List(ref maxSteps);
    }

    public sealed class R_PLAYER_POTENTIAL_CHANGE : Request<A_PLAYER_POTENTIAL_CHANGE>
    {
        public long cardUID;

        public override void Fields(Wire w) => w.Long(ref cardUID);
    }

    public sealed class A_PLAYER_POTENTIAL_CHANGE : Answer
    {
        public long cardUID;
        public int grade;
        public List<StatValueRow> maxSteps = [];
        public long gold;
        public long cash;

        public override void Fields(Wire w) => w.Long(ref cardUID).Byte(ref grade).List(ref maxSteps).Long(ref gold).Long(ref cash);
    }

    public sealed class R_PLAYER_POTENTIAL : Request<A_PLAYER_POTENTIAL>
    {
        public long cardUID;
        public PlayerStat stat;

        public override void Fields(Wire w) => w.Long(ref cardUID).Byte(ref stat);
    }

    public sealed class A_PLAYER_POTENTIAL : Answer
    {
        public long cardUID;
        public PlayerStat stat;
        /// <summary>
        /// The step after the try, which is set on the card even when isSuccess is false.
        /// </summary>
        public int step;
        public bool isSuccess;
        public long potential;

        public override void Fields(Wire w) => w.Long(ref cardUID).Byte(ref stat).Byte(ref step).Bool(ref isSuccess).Long(ref potential);
    }

    public static Result OnSend_R_PLAYER_LOAD_ENCHANT() => Send(new R_PLAYER_LOAD_ENCHANT());

    /// <summary>
    /// mtrl may be null; addMtrls may be empty but not null. The material cards stay with the user
    /// until OnRecv_A_PLAYER_ENCHANT removes those that the answer names.
    /// </summary>
    public static Result OnSend_R_PLAYER_ENCHANT(PlayerBase dest, PlayerBase? mtrl, List<PlayerBase> addMtrls, int itemTID)
    {
        var result = Send(
            new R_PLAYER_ENCHANT
            {
                cardUID = dest.cardUID,
                materialUID = mtrl?.cardUID ?? 0,
                itemTID = itemTID,
                extras = addMtrls.ConvertAll(static card => card.cardUID),
            }
        );
        // Noted when Send reports OK, so a failed send keeps the value of the attempt before. For
        // a card at level 7 it becomes 7, and a later restore is measured against that even if the
        // card has dropped meanwhile.
        if (result.isOK)
            maxEnchant = dest.enchant;
        return result;
    }

    public static Result OnSend_R_PLAYER_ENCHANT_RESTORE(PlayerBase dest) => Send(new R_PLAYER_ENCHANT_RESTORE { cardUID = dest.cardUID });

    public static Result OnSend_R_PLAYER_TRANING(PlayerBase dest, int noStep, int tryCount, State targetState) =>
        Send(
            new R_PLAYER_TRANING
            {
                cardUID = dest.cardUID,
                noStep = noStep,
                tryCount = tryCount,
                targetState = targetState,
            }
        );

    public static Result OnSend_R_PLAYER_TRANING_RESET(PlayerBase dest, int noStep) =>
        Send(new R_PLAYER_TRANING_RESET { cardUID = dest.cardUID, noStep = noStep });

    public static Result OnSend_R_PLAYER_POTENTIAL_OPEN(PlayerBase dest) => Send(new R_PLAYER_POTENTIAL_OPEN { cardUID = dest.cardUID });

    public static Result OnSend_R_PLAYER_POTENTIAL_CHANGE(PlayerBase dest) =>
        Send(new R_PLAYER_POTENTIAL_CHANGE { cardUID = dest.cardUID });

    public static Result OnSend_R_PLAYER_POTENTIAL(PlayerBase dest, PlayerStat stat) =>
        Send(new R_PLAYER_POTENTIAL { cardUID = dest.cardUID, stat = stat });

    /// <summary>Null for a card that the user doesn't have, which the log tells.</summary>
    static PlayerBase? FindGrown(long uid, string logTag)
    {
        // What a miss means is up to the caller: the enchant readers still return the result of
        // Recv, with a null record, while the training and potential readers turn it into a failed
        // result.
        var card = userTeam.players.FindCard(uid);
        if (card == null)
            TagLog<Log>.Break("{0} CARD isn't exists!! : uID({1})", logTag, uid);
        return card;
    }

    /// <summary>
    /// Rebuilds the record of an attempt that is still pending. The result can be OK while record
    /// is null, when nothing is pending or the card is missing, so callers must test record as
    /// well.
    /// </summary>
    public static Result OnRecv_A_PLAYER_LOAD_ENCHANT(PacketReader reader, out EnchantResult? record)
    {
        record = null;
        var result = Recv(reader, out A_PLAYER_LOAD_ENCHANT a);
        if (!result.isOK || !a.isPending)
            return result;
        // A static starts at 0 in a new run, so the level has to come from the answer before a
        // restore can be judged against it.
        maxEnchant = a.levelBefore;
        if (FindGrown(a.cardUID, "ENCHNAT") is not { } card)
            return result;
        // With levelBefore 7, restoredLevel 5 and restoreCount 2 the record gets true, 5, the
        // card's present level and 7. With restoreCount 0 it gets false and starts from 7.
        bool isRestored = a.restoreCount != 0;
        record = new(card, isRestored, isRestored ? a.restoredLevel : a.levelBefore, card.enchant, maxEnchant);
        record.SetRestoreCount(a.restoreCount, false);
        return result;
    }

    /// <summary>
    /// Relies on maxEnchant as left by OnSend_R_PLAYER_ENCHANT, so the two must run in that order
    /// for the same card.
    /// </summary>
    public static Result OnRecv_A_PLAYER_ENCHANT(PacketReader reader, out EnchantResult? record)
    {
        record = null;
        var result = Recv(reader, out A_PLAYER_ENCHANT a);
        if (!result.isOK)
            return result;
        // Append puts the main material after the extras without changing a.extras. The cards go
        // whether or not the attempt succeeded, and before the enchanted card is looked up.
        foreach (long uid in a.extras.Append(a.materialUID))
            userTeam.players.RemoveCard(uid);
        // A row with no id or a zero count means that no item was used, so the inventory is left
        // alone.
        if (a.item is { itemTID: > 0, count: > 0 })
            userItems.UseItem(a.item.itemTID, a.item.count);
        if (FindGrown(a.cardUID, "ENCHNAT") is { } card)
        {
            // Built before SetEnchant because it needs the old level: a card that goes from 4 to 5
            // gives 4 and 5 here, but would give 5 and 5 afterwards.
            record = new(card, a.isSuccess, card.enchant, a.level, maxEnchant);
            // A card that failed from level 0 has no level to win back. Its count is set to the
            // maximum and the flag to true, the same flag that a restore sets on reaching
            // maxEnchant.
            if (!a.isSuccess && maxEnchant == 0)
                record.SetRestoreCount(EnchantRestoreTBL.restoreMaxCount, true);
            card.SetEnchant(a.level);
        }
        // Comes after SetEnchant, so that the stats are worked out from the new level.
        userTeam.roster.RefreshStats();
        return result;
    }

    public static Result OnRecv_A_PLAYER_ENCHANT_RESTORE(PacketReader reader, out EnchantResult? record)
    {
        record = null;
        var result = Recv(reader, out A_PLAYER_ENCHANT_RESTORE a);
        if (!result.isOK)
            return result;
        if (FindGrown(a.cardUID, "ENCHNAT") is { } card)
        {
            record = new(card, true, card.enchant, a.level, maxEnchant);
            // The flag tells whether the lost level is fully regained. With maxEnchant at 7, a
            // restore to 6 gives false and one to 7 gives true.
            record.SetRestoreCount(a.restoreCount, a.level >= maxEnchant);
            card.SetEnchant(a.level);
        }
        // Outside the card check, so the balances follow the answer even if the card is missing.
        SetGoldCash(a.gold, a.cash);
        userTeam.roster.RefreshStats();
        return result;
    }

    public static Result OnRecv_A_PLAYER_TRANING(PacketReader reader, out TrainingResult? record)
    {
        record = null;
        var result = Recv(reader, out A_PLAYER_TRANING a);
        if (!result.isOK)
            return result;
        if (FindGrown(a.cardUID, "[TRAINING]") is not { } card)
            return new(reader, false);
        // SetTrainingResult runs first, as an argument, so the card already has its new values
        // when the record is made. The bonus stats go to the record and aren't set on the card
        // here.
        record = new(card, SetTrainingResult(card, a), a.targetState, a.tryCount) { bonusStats = ByStat(a.bonusStats) };
        // Hands the tries to the record one by one, in the order in which they came.
        a.tries.ForEach(record.SetRelayResult);
        userInfo.SetMoney(MoneyType.Training, a.training);
        SetGoldCash(a.gold, a.cash);
        return result;
    }

    /// <summary>
    /// Writes the new state and values into the card's step, and returns that step for the record.
    /// </summary>
    static PlayerBase.Training.Step SetTrainingResult(PlayerBase card, A_PLAYER_TRANING a)
    {
        // The code counts on GetStep giving a step for this number when its second argument is
        // true.
        var step = card.training.GetStep(a.step, true)!;
        // The step is expected to hold no stats yet. If it does, the log tells and the new values
        // are set all the same.
        if (step.stats.Count > 0)
            TagLog<Log>.Break("!! ERROR !!");
        card.SetTrainingStepValue(step.no, a.state, ByStat(a.stats));
        return step;
    }

    /// <summary>Rows of an unknown stat are skipped.</summary>
    static int[] ByStat(List<StatValueRow> rows)
    {
        // Indexed by the stat's number: a row with stat number 3 and value 12 gives values[3] =
        // 12. Stats without a row stay 0, and of two rows for one stat the later wins. Max is the
        // array's length, so a stat of Max would fall just past its end.
        var values = new int[(int)PlayerStat.Max];
        foreach (var row in rows.Where(static row => row.stat < PlayerStat.Max))
            values[(int)row.stat] = row.value;
        return values;
    }

    public static Result OnRecv_A_PLAYER_TRANING_RESET(PacketReader reader, out TrainingReset? record)
    {
        record = null;
        var result = Recv(reader, out A_PLAYER_TRANING_RESET a);
        if (!result.isOK)
            return result;
        // Set before the card is looked up, so a missing card doesn't hold back the balances.
        SetGoldCash(a.gold, a.cash);
        if (FindGrown(a.cardUID, "[TRAINING]") is not { } card)
            return new(reader, false);
        card.SetTrainingStepClear(a.step);
        record = new(card, a.step);
        return result;
    }

    /// <summary>
    /// An OK answer for a card that the user lacks becomes a failed result, so an OK result comes
    /// with a record.
    /// </summary>
    public static Result OnRecv_A_PLAYER_POTENTIAL_OPEN(PacketReader reader, out PotentialGrade? record)
    {
        var result = Recv(reader, out A_PLAYER_POTENTIAL_OPEN a);
        record = result.isOK ? SetPotential(a.cardUID, a.grade, a.maxSteps) : null;
        return result.isOK ? new(reader, record != null) : result;
    }

    public static Result OnRecv_A_PLAYER_POTENTIAL_CHANGE(PacketReader reader, out PotentialGrade? record)
    {
        var result = Recv(reader, out A_PLAYER_POTENTIAL_CHANGE a);
        record = result.isOK ? SetPotential(a.cardUID, a.grade, a.maxSteps) : null;
        // A record means that the card was found and changed; the balances are set in that case
        // alone.
        if (record != null)
            SetGoldCash(a.gold, a.cash);
        return result.isOK ? new(reader, record != null) : result;
    }

    /// <summary>
    /// Shared by opening and changing potential. Returns null, with nothing changed, when the card
    /// is missing.
    /// </summary>
    static PotentialGrade? SetPotential(long uid, int grade, List<StatValueRow> maxSteps)
    {
        if (FindGrown(uid, "[POTENTIAL]") is not { } card)
            return null;
        // Takes the old grade from the card, so it has to come before SetPotentialGrade: a change
        // from 2 to 3 is recorded as 2 and 3.
        var record = new PotentialGrade(card, card.potential.gradeTID, grade);
        card.SetPotentialGrade(grade);
        foreach (var row in maxSteps.Where(static row => row.stat < PlayerStat.Max))
            card.SetPotentialStatUnit(row.stat, row.value, 0);
        return record;
    }

    public static Result OnRecv_A_PLAYER_POTENTIAL(PacketReader reader, out PotentialGrowUp? record)
    {
        record = null;
        var result = Recv(reader, out A_PLAYER_POTENTIAL a);
        if (!result.isOK)
            return result;
        // Set ahead of both lookups, so the balance is right even if the card or the stat turns
        // out to be missing.
        userInfo.SetMoney(MoneyType.Potential, a.potential);
        if (FindGrown(a.cardUID, "[POTENTIAL]") is not { } card)
            return new(reader, false);
        if (card.potential.GetStat(a.stat) is not { } entry)
        {
            TagLog<Log>.Break("[POTENTIAL] {0} isn't exists!! : {1}", a.stat, card);
            return new(reader, false);
        }
        // curStep is read before SetPotentialStatStep changes it, so the record keeps the step
        // from before the try.
        record = new(card, entry, entry.curStep, a.isSuccess);
        card.SetPotentialStatStep(a.stat, a.step);
        return result;
    }
}
