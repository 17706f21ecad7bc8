using Lineup;
using Mission;
using Server;
using TeamManage;
using Tools;
using static Net.GProtocol;

namespace Bench.Month;

partial class Desk
{
    const int bronzeGrade = 1,
        goldGrade = 3;

    /// <summary>He risks no upgrade with a lower chance, in percent.</summary>
    const int leastChance = 75;

    /// <summary>The number of his weakest spare cards that he keeps as material.</summary>
    const int keptSpares = 10;

    /// <summary>With this much gold he buys a star, which strengthens a team far more than the same gold in upgrades.</summary>
    const int windfall = 150_000;

    /// <summary>When the unspent points reach those of this many days, he wants a card that can take them.</summary>
    const int idlePotentialDays = 10;

    /// <summary>When the unspent points reach those of this many days, he pays gems to train a step again.</summary>
    const int idleTrainingDays = 20;

    List<PlayerBase> roster => [.. UserData.Team(db, ledger.who).players.GetRosterPlayers()];

    /// <summary>What he would give away, the weakest first. Legends stay, even if they are weaker than his upgraded cards.</summary>
    List<PlayerBase> spares
    {
        get
        {
            var all = UserData.AllCards(db, ledger.who);
            var cards = all.GetBatters().Concat(all.GetPitchers());
            return
            [
                .. cards
                    .Where(card => GradeOf(card) < Server.Cards.legendGrade && !Server.Cards.IsInLineup(db, card.cardUID))
                    .OrderBy(Power),
            ];
        }
    }

    static int GradeOf(PlayerBase card) => PlayerTBL.Find(card.cardTID)!.cardGradeTID;

    static int Power(PlayerBase card) => Manage.Power.Utility.GetPlayerStatPower(UnitS.TotalPower.Type.All, card);

    /// <summary>What the automatic line-up proposes.</summary>
    void SetLineups()
    {
        var all = UserData.AllCards(db, ledger.who);
        var staff = OptimizerUtility.PitcherOptimize(all.GetPitchers())!;
        var withDH = OptimizerUtility.BatterOptimize(all.GetBatters(), null, true)!;
        var withoutDH = OptimizerUtility.BatterOptimize(withDH, staff[0], false)!;
        Ask(new R_LINEUP_OPTIMIZE_PITCHER { rows = RowsOf(staff, false, true) });
        Ask(new R_LINEUP_OPTIMIZE_BATTER { withDH = RowsOf(withDH, true, true), withoutDH = RowsOf(withoutDH, true, false) });
    }

    /// <summary>The cheapest next level first, and the better card before the weaker, for as long as he can pay the stones.</summary>
    void Upgrade()
    {
        while (true)
        {
            var card = roster.OrderBy(static card => card.enchant).ThenByDescending(Power).First();
            var (material, extras) = (GrowthRules.Materials(card)!, new List<PlayerBase>());
            foreach (var spare in spares.Take(GrowthRules.maxExtras).TakeWhile(_ => !GrowthRules.ChanceOf(card, null, extras).isFull))
                extras.Add(spare);
            if (GrowthRules.ChanceOf(card, null, extras).total < leastChance || !HasStones(material.itemValue))
                return;
            var uids = extras.ConvertAll(static extra => extra.cardUID);
            var result = Ask(
                new R_PLAYER_ENCHANT
                {
                    cardUID = card.cardUID,
                    itemTID = material.itemTID,
                    extras = uids,
                }
            );
            if (!result.isSuccess && ledger.who.cash >= EnchantRestoreTBL.GetNeedCost(1))
                Ask(new R_PLAYER_ENCHANT_RESTORE { cardUID = card.cardUID });
        }
    }

    bool HasStones(int count)
    {
        while (ledger.Held(Items.whetstone) < count)
            if (!Buy(Items.whetstone, Shop.BuyMethod.Gold, goldReserve))
                return false;
        return true;
    }

    /// <summary>Every open step until it succeeds, the early steps first.</summary>
    void Train()
    {
        var cards = roster;
        foreach (var step in TrainingStepTBL.GetDatas())
        foreach (var card in cards.Where(card => card.training.GetStep(step.step, false) is { state: PlayerBase.Training.State.None }))
        {
            var request = new R_PLAYER_TRANING
            {
                cardUID = card.cardUID,
                noStep = step.step,
                tryCount = 1,
                targetState = PlayerBase.Training.State.Good,
            };
            do
            {
                if (ledger.who.training < step.needPoint)
                    return;
            } while (Ask(request).state == PlayerBase.Training.State.None);
        }
        // When nothing is open any more, the day's mission and idle points are reasons to try for a perfect result.
        int times = TimesLeft(MissionKind.Training);
        while ((times > 0 || ledger.who.training > idleTrainingDays * Economy.trainingADay) && TryForPerfect())
            times--;
    }

    bool TryForPerfect()
    {
        foreach (var step in TrainingStepTBL.GetDatas())
        foreach (var card in roster.Where(card => card.training.GetStep(step.step, false) is { state: PlayerBase.Training.State.Good }))
        {
            if (!GrowthRules.IsOpen(card, step))
                continue;
            if (ledger.who.training < step.needPoint || ledger.who.cash < step.initCost)
                return false;
            Ask(new R_PLAYER_TRANING_RESET { cardUID = card.cardUID, noStep = step.step });
            Ask(
                new R_PLAYER_TRANING
                {
                    cardUID = card.cardUID,
                    noStep = step.step,
                    tryCount = 1,
                    targetState = PlayerBase.Training.State.Perfect,
                }
            );
            return true;
        }
        return false;
    }

    static bool HasPotential(PlayerBase card) => card.enchant == Growth.levels && !card.potential.isComplete;

    bool NeedsStar() =>
        ledger.who.gold > windfall || ledger.who.potential > idlePotentialDays * Economy.potentialADay && !roster.Exists(HasPotential);

    /// <summary>Buys a fully upgraded copy of his best gold card that is on offer; false while he can't pay for it.</summary>
    bool BuyStar()
    {
        var wanted = roster.Where(static card => GradeOf(card) == goldGrade && card.enchant < Growth.levels).OrderByDescending(Power);
        foreach (var card in wanted)
        {
            if (Ask(new R_TRADE_SEARCH { playerTID = card.cardTID }).offers[Growth.levels] is not { regCount: > 0 } offer)
                continue;
            if (ledger.who.gold - offer.minPrice < goldReserve)
                return false;
            Ask(new R_TRADE_PURCHASE { card = new(card.cardTID, Growth.levels), payPrice = offer.minPrice });
            break;
        }
        return true;
    }

    void RaisePotential()
    {
        while (roster.Find(HasPotential) is { } card)
        {
            if (card.potential.stats.Where(static stat => !stat.isComplete).MinBy(static stat => stat.curStep) is not { } lowest)
                Ask(new R_PLAYER_POTENTIAL_OPEN { cardUID = card.cardUID });
            else if (ledger.who.potential >= PotentialStepTBL.GetData(lowest.curStep + 1)!.needPoint)
                Ask(new R_PLAYER_POTENTIAL { cardUID = card.cardUID, stat = lowest.type });
            else
                return;
        }
    }

    void ChooseDecks()
    {
        var cards = roster;
        foreach (var type in new[] { TeamDeckType.Team, TeamDeckType.Enchant })
        {
            var met = TeamDeckTBL.GetDatas(type).Where(deck => cards.Count(card => card.IsSatisfyTeamDeck(deck)) >= deck.teamDeckValue);
            if (met.MaxBy(static deck => deck.addStat.Sum()) is { } best)
                Ask(new R_TEAMDECK_UPDATE { nTeamDeckID = best.tID });
        }
    }

    /// <summary>Bronze cards and bought ones are released, all others listed at the standard price.</summary>
    void SellSpares()
    {
        foreach (var card in spares.Skip(keptSpares))
            if (GradeOf(card) == bronzeGrade || !IsTradable(card))
                Release(card);
            else
                List(card);
    }

    /// <summary>Some days' missions ask for a card on the market, and for three released ones.</summary>
    void GiveUpCardsForMissions()
    {
        if (TimesLeft(MissionKind.MarketListing) > 0 && spares.Find(IsTradable) is { } card)
            List(card);
        foreach (var weak in spares.Take(TimesLeft(MissionKind.Release)))
            Release(weak);
    }

    bool IsTradable(PlayerBase card) => Server.Cards.Owned(db, ledger.who, card.cardUID).trade == TradeType.None;

    void Release(PlayerBase card) => Ask(new R_PLAYER_RELEASE { uids = [card.cardUID] });

    void List(PlayerBase card)
    {
        long price = Ask(new R_TRADE_REGIST_PREPARE { card = new(card.cardTID, card.enchant) }).standardPrice;
        if (ledger.who.gold >= Market.PriceRules.Fee(price))
            Ask(new R_TRADE_REGIST { playerUID = card.cardUID, regGold = price });
    }

    void CollectSales()
    {
        foreach (var listing in Ask(new R_TRADE_LOAD_REGIST()).listings)
            Ask(new R_TRADE_RETURN_PURCHASED { tradeNo = listing.tradeNo });
    }
}
