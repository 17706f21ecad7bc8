using Net;
using Server;
using TeamManage;
using Tests.Driver;
using Tests.ServerSide;
using static Net.GProtocol;
using State = PlayerBase.Training.State;

namespace Tests.TeamManagement;

/// <summary>The server's side of team management, on the real tables.</summary>
public sealed class CardRequestTests : WorldTest
{
    public CardRequestTests() => world.Enter("one", 1);

    static void Ask<T>(Action<T> request)
        where T : Handlers, new() => servers.Run(request, account);

    static long Give(int cardTID, int enchant = 0) => Cards.Create(db, account, new(cardTID, enchant)).uid;

    static User.Team Team() => UserData.Team(db, Account.Load(db, account)!);

    [Fact]
    public void Bad_requests_are_refused_and_change_nothing() =>
        world.Server(static () =>
        {
            var batters = Team().roster.GetLineupBatters();
            long starter = batters[0].cardUID,
                copy = Give(batters[0].cardTID),
                locked = Give(batters[0].cardTID);
            long foreign = db.One($"SELECT uid FROM card WHERE account <> {account}", r => r.Long());
            Ask<CardInventory>(h => h.R_PLAYER_LOCK(new() { playerUID = locked, isLock = 1 }));
            var order = batters[..9]
                .ConvertAll(card => new LineupRow
                {
                    nCardUID = card.cardUID,
                    btLineUpIndex = card.batterIndex,
                    btLineUpPosition = card.batterPosition,
                });
            order[8].btLineUpIndex = 40;

            Refused<CardInventory>(h => h.R_PLAYER_RELEASE(new() { uids = [copy, copy] }));
            Refused<CardInventory>(h => h.R_PLAYER_RELEASE(new() { uids = [copy, foreign] }));
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT(new() { cardUID = starter, materialUID = locked }));
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT(new() { cardUID = copy, materialUID = starter }));
            Refused<Enchanting>(h =>
                h.R_PLAYER_ENCHANT(
                    new()
                    {
                        cardUID = starter,
                        materialUID = copy,
                        extras = [copy],
                    }
                )
            );
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT(new() { cardUID = starter }));
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT_RESTORE(new() { cardUID = starter }));
            Refused<LineupChanges>(h =>
                h.R_LINEUP_SWAP_INVEN(
                    new()
                    {
                        leaving = new() { cardUID = batters[13].cardUID },
                        entering = new() { cardUID = copy },
                    }
                )
            );
            Refused<LineupChanges>(h => h.R_LINEUP_BATTER_ORDER(new() { isWithDH = true, rows = order }));
            Refused<CardTraining>(h =>
                h.R_PLAYER_TRANING(
                    new()
                    {
                        cardUID = copy,
                        noStep = 1,
                        tryCount = 1,
                        targetState = State.Good,
                    }
                )
            );
            Refused<CardPotential>(h => h.R_PLAYER_POTENTIAL_OPEN(new() { cardUID = copy }));
            Refused<CardTrades>(h => h.R_PLAYER_TRADE_RESULT(new() { nTradeID = 1 }));

            Ask<LineupChanges>(h =>
                h.R_LINEUP_SWAP_INVEN(
                    new()
                    {
                        leaving = new() { cardUID = starter },
                        entering = new() { cardUID = copy },
                    }
                )
            );
            Assert.Equal(copy, Team().roster.GetLineupBatters()[0].cardUID);
            var slot = new SlotKey { index = 0 };
            var bench = Team().roster.GetLineupBatters()[9..].First(card => card.GetCompetence(batters[0].batterPosition) > 0);
            R_LINEUP_POSITION_SWAP swap = new()
            {
                kind = LineupKind.WithDH,
                src = new() { cardUID = copy },
                srcSlot = slot,
                dest = new() { cardUID = bench.cardUID },
                destSlot = new() { index = bench.batterIndex },
            };
            Ask<LineupChanges>(h => h.R_LINEUP_POSITION_SWAP(swap));
            Assert.Equal(bench.cardUID, Team().roster.GetLineupBatters()[0].cardUID);
            Refused<LineupChanges>(h => h.R_LINEUP_POSITION_SWAP(swap));
        });

    [Fact]
    public void An_offer_is_redrawn_at_the_tables_price_and_taken_once() =>
        world.Server(static () =>
        {
            int bronze = PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID;
            List<CardKey> cards = [.. Enumerable.Range(0, 6).Select(_ => new CardKey { cardUID = Give(bronze) })];
            Ask<Probe>(p => (p.me.gold, p.me.cash) = (50_000, 50_000));
            Refused<CardTrades>(h => h.R_PLAYER_TRADE_START(new() { btGrade = 1, cards = cards }));
            Refused<CardTrades>(h => h.R_PLAYER_TRADE_START(new() { btGrade = 2, cards = cards[..5] }));
            Ask<CardTrades>(h => h.R_PLAYER_TRADE_START(new() { btGrade = 1, cards = cards[..5] }));

            A_PLAYER_TRADE_LOAD offer = null!;
            Ask<CardTrades>(h => offer = h.R_PLAYER_TRADE_LOAD(new()));
            var price = TradeGradeTBL.GetData(offer.cards.Max(card => PlayerTBL.Find(card.cardTID)!.cardGradeTID))!;
            Ask<CardTrades>(h => h.R_PLAYER_TRADE_CHANGE(new() { nTradeID = offer.nTradeID, nUseMoney = 1 }));
            var stored = Account.Load(db, account)!;
            Assert.Equal(100_000 - price.moneyValue, stored.gold + stored.cash);

            Ask<CardTrades>(h => h.R_PLAYER_TRADE_RESULT(new() { nTradeID = offer.nTradeID }));
            Refused<CardTrades>(h => h.R_PLAYER_TRADE_RESULT(new() { nTradeID = offer.nTradeID }));
            Assert.Equal(28, Cards.All(db, account).Count);
        });

    [Fact]
    public void Tries_stop_at_their_target_and_a_perfect_result_outlasts_a_failed_upgrade() =>
        world.Server(static () =>
        {
            int cardTID = Team().players[0].cardTID;
            long uid = Give(cardTID, 3);
            Ask<Probe>(p => (p.me.cash, p.me.training) = (5000, 5000));
            A_PLAYER_TRANING answer = null!;
            Engine.Chance.Play.Script(0.1, 0.5, 0.9);
            Ask<CardTraining>(h =>
                answer = h.R_PLAYER_TRANING(
                    new()
                    {
                        cardUID = uid,
                        noStep = 2,
                        tryCount = 10,
                        targetState = State.Perfect,
                    }
                )
            );
            int perfect = TrainingStepPerTBL.GetStat(2, (int)State.Perfect),
                good = TrainingStepPerTBL.GetStat(2, (int)State.Good);
            Assert.Equal([State.None, State.Good, State.Perfect], answer.tries);
            Assert.Equal((perfect, perfect - good), (answer.stats.Sum(row => row.value), answer.bonusStats.Sum(row => row.value)));
            var price = TrainingStepTBL.GetData(2)!;
            Assert.Equal((5000 - 10 * price.needPoint, 5000 - 9 * price.initCost), (answer.training, answer.cash));

            Engine.Chance.Play.Script(0.99);
            Ask<Enchanting>(h => Assert.False(h.R_PLAYER_ENCHANT(new() { cardUID = uid, materialUID = Give(cardTID) }).isSuccess));
            var card = UserData.AllCards(db, Account.Load(db, account)!).FindCard(uid)!;
            Assert.Equal((0, perfect), (card.enchant, card.training.GetStep(2, false)!.stats.Sum(stat => stat.value)));
        });

    static void Refused<T>(Action<T> request)
        where T : Handlers, new()
    {
        var before = Snapshot();
        Assert.Equal(Reason.Wrong, Assert.Throws<Refusal>(() => Ask(request)).result);
        Assert.Equal(before, Snapshot());

        static List<object> Snapshot() =>
            [.. Cards.All(db, account), .. Team().roster.GetLineupPlayers().Select(card => (object)card.cardUID)];
    }

    [Fact]
    public void The_server_rolls_the_chance_that_is_shown_and_a_failure_can_be_bought_back() =>
        world.Server(static () =>
        {
            const int rolls = 2000,
                level = 7;
            int cardTID = Team().players[0].cardTID,
                wins = 0;
            long uid = Give(cardTID, level),
                extra = Give(cardTID);
            var cards = UserData.AllCards(db, Account.Load(db, account)!);
            double shown = GrowthRules.ChanceOf(cards.FindCard(uid)!, cards.FindCard(extra)!, [cards.FindCard(extra)!]).total;
            Assert.InRange(shown, 20, 80);
            Ask<Probe>(p => p.me.cash = 5000);
            Engine.Chance.Play.Seed(17);
            for (int i = 0; i < rolls; i++)
                wins += Attempt() ? 1 : 0;
            Assert.InRange(100.0 * wins / rolls, shown - 3.5, shown + 3.5);

            Engine.Chance.Play.Script((shown - 0.01) / 100, (shown + 0.01) / 100, 0.999);
            Assert.True(Attempt());
            Assert.False(Attempt());
            Ask<Enchanting>(h => Assert.Equal(level, h.R_PLAYER_LOAD_ENCHANT(new()).levelBefore));
            Ask<Enchanting>(h => Assert.Equal(level, h.R_PLAYER_ENCHANT_RESTORE(new() { cardUID = uid }).level));
            Assert.Equal(5000 - EnchantRestoreTBL.GetNeedCost(1), Account.Load(db, account)!.cash);
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT_RESTORE(new() { cardUID = uid }));

            bool Attempt()
            {
                bool isSuccess = false;
                db.Run($"UPDATE card SET enchant = {level} WHERE uid = {uid}");
                Ask<Enchanting>(h =>
                    isSuccess = h.R_PLAYER_ENCHANT(
                        new()
                        {
                            cardUID = uid,
                            materialUID = Give(cardTID),
                            extras = [Give(cardTID)],
                        }
                    ).isSuccess
                );
                return isSuccess;
            }
        });
}
