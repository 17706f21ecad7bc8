/*
 * Sends requests straight to the server's handlers and checks the answers, the stored rows and the
 * refusals, without any client screen. The constructor enters an account, and the test bodies run
 * inside world.Server, where db, servers and account can be used. Ask runs one request, Refused
 * expects it to be rejected without a trace in the cards or the line-up, and Occurs repeats it to
 * measure a chance. Random results are controlled through Engine.Chance.Play: Script lays down the
 * next rolls and Seed makes a long series repeatable, so either must be called before the request
 * that draws.
 */
using Net;
using Server;
using TeamManage;
using static Net.GProtocol;
using State = PlayerBase.Training.State;

namespace Tests.TeamManagement;

/// <summary>The server's side of team management, on the real tables.</summary>
public sealed class CardRequestTests : WorldTest
{
    public CardRequestTests() => world.Enter("one", 1);

    /// <summary>
    /// Runs the request on a handler of type T for the test's account. It returns nothing, so a
    /// test that needs the answer assigns it to a captured variable inside the lambda.
    /// </summary>
    static void Ask<T>(Action<T> request)
        where T : Handlers, new() => servers.Run(request, account);

    /// <summary>
    /// Creates the card directly in the database, past the requests, so that a test can start from
    /// any level.
    /// </summary>
    static long Give(int cardTID, int enchant = 0) => Cards.Create(db, account, new(cardTID, enchant)).uid;

    /// <summary>
    /// Loads the team anew from the database at each call. A list taken from an earlier call still
    /// shows the state before later requests, which the tests use for comparison.
    /// </summary>
    static User.Team Team() => UserData.Team(db, Account.Load(db, account)!);

    [Fact]
    public void Bad_requests_are_refused_and_change_nothing() =>
        world.Server(static () =>
        {
            var batters = Team().roster.GetLineupBatters();
            // All three share one cardTID. They differ in what bars their use: the starter stands
            // in the line-up, the copy is free and the third gets locked below.
            long starter = batters[0].cardUID,
                copy = Give(batters[0].cardTID),
                locked = Give(batters[0].cardTID);
            // A card of some other account, so the world must hold at least one.
            long foreign = db.One($"SELECT uid FROM card WHERE account <> {account}", r => r.Long());
            Ask<CardInventory>(h => h.R_PLAYER_LOCK(new() { playerUID = locked, isLock = 1 }));
            var order = batters[..9]
                .ConvertAll(card => new LineupRow
                {
                    nCardUID = card.cardUID,
                    btLineUpIndex = card.batterIndex,
                    btLineUpPosition = card.batterPosition,
                });
            // The other eight rows repeat what is stored, so the refusal further down can only
            // come from this index.
            order[8].btLineUpIndex = 40;

            // One card named twice, then an own card together with a foreign one. The own card
            // must survive both, which shows that a release is not carried out in part.
            Refused<CardInventory>(h => h.R_PLAYER_RELEASE(new() { uids = [copy, copy] }));
            Refused<CardInventory>(h => h.R_PLAYER_RELEASE(new() { uids = [copy, foreign] }));
            // Three materials that can't be spent: a locked card, a card from the line-up, and a
            // card that is named as material and as extra at once.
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
            // First an upgrade without any material, then a restore although no upgrade has failed
            // yet.
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT(new() { cardUID = starter }));
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT_RESTORE(new() { cardUID = starter }));
            // The starter with the same cardTID would stay in the line-up beside the copy. The
            // same copy is accepted further down, where it is the starter himself who leaves.
            Refused<LineupChanges>(h =>
                h.R_LINEUP_SWAP_INVEN(
                    new()
                    {
                        leaving = new() { cardUID = batters[13].cardUID },
                        entering = new() { cardUID = copy },
                    }
                )
            );
            // A second card of a pitcher beside his first.
            var staff = Team().roster.GetLineupPitchers();
            long pitcherCopy = Give(staff[0].cardTID);
            Refused<LineupChanges>(h =>
                h.R_LINEUP_SWAP_INVEN(
                    new()
                    {
                        leaving = new() { cardUID = staff[1].cardUID },
                        entering = new() { cardUID = pitcherCopy },
                    }
                )
            );
            Refused<LineupChanges>(h => h.R_LINEUP_BATTER_ORDER(new() { isWithDH = true, rows = order }));
            // The copy is at level 0, which is too low for the first training step and, below, for
            // opening its potential.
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
            // The substitute needs some competence for the position of the first batter, or the
            // swap would be refused for that reason.
            var bench = Team().roster.GetLineupBatters()[9..].First(card => card.GetCompetence(batters[0].batterPosition) > 0);
            // Names the card and the slot on both sides, so the server can compare them with what
            // it has stored.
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
            // The same request a second time. The first one exchanged the two cards, so the slots
            // no longer hold the cards that it names.
            Refused<LineupChanges>(h => h.R_LINEUP_POSITION_SWAP(swap));
        });

    [Fact]
    public void A_deck_ends_when_a_card_that_it_needs_leaves_the_line_up() =>
        world.Server(static () =>
        {
            const int deckTID = 2000;
            var deck = TeamDeckTBL.GetData(deckTID)!;
            var batters = Team().roster.GetLineupBatters();
            // Sets all levels to 0 first, so that exactly teamDeckValue cards reach the level in
            // teamDeckCondition. With none to spare, the loss of a single one must end the deck.
            db.Run($"UPDATE card SET enchant = 0 WHERE account = {account}");
            foreach (var card in batters[..deck.teamDeckValue])
                db.Run($"UPDATE card SET enchant = {deck.teamDeckCondition} WHERE uid = {card.cardUID}");
            Ask<Decks>(h => h.R_TEAMDECK_UPDATE(new() { nTeamDeckID = deckTID }));
            Assert.Equal(deckTID, Equipped());

            // The entering card is the same player at level 0, so only the missing level can break
            // the deck's condition.
            R_LINEUP_SWAP_INVEN swap = new()
            {
                leaving = new() { cardUID = batters[0].cardUID },
                entering = new() { cardUID = Give(batters[0].cardTID) },
            };
            Ask<LineupChanges>(h => h.R_LINEUP_SWAP_INVEN(swap));
            Assert.Equal(0, Equipped());

            // The enchant column of the deck table holds the number of the equipped deck, and 0
            // when there is none.
            static int Equipped() => db.One($"SELECT enchant FROM deck WHERE account = {account}", static r => r.Int());
        });

    [Fact]
    public void An_offer_is_redrawn_at_the_tables_price_and_taken_once() =>
        world.Server(static () =>
        {
            int bronze = PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID;
            // Six cards, one more than a trade takes. All six are refused, five of them under
            // grade 2 are refused as well, and the same five pass under grade 1.
            List<CardKey> cards = [.. Enumerable.Range(0, 6).Select(_ => new CardKey { cardUID = Give(bronze) })];
            Ask<Probe>(p => (p.me.gold, p.me.cash) = (50_000, 50_000));
            Refused<CardTrades>(h => h.R_PLAYER_TRADE_START(new() { btGrade = 1, cards = cards }));
            Refused<CardTrades>(h => h.R_PLAYER_TRADE_START(new() { btGrade = 2, cards = cards[..5] }));
            // A grade and a card for each place, always the first.
            Engine.Chance.Play.Script([.. Enumerable.Repeat(0.0, 10)]);
            Ask<CardTrades>(h => h.R_PLAYER_TRADE_START(new() { btGrade = 1, cards = cards[..5] }));

            A_PLAYER_TRADE_LOAD offer = null!;
            Ask<CardTrades>(h => offer = h.R_PLAYER_TRADE_LOAD(new()));
            // Although all the rolls are 0.0, the five players differ, so a player already drawn
            // must drop out of the choice for the next place.
            Assert.Equal(5, offer.cards.Select(static card => card.cardTID).Distinct().Count());
            // The redraw is priced by the highest grade in the offer. Gold and cash began at
            // 50,000 each, and their sum is compared, whichever of them paid.
            var price = TradeGradeTBL.GetData(offer.cards.Max(card => PlayerTBL.Find(card.cardTID)!.cardGradeTID))!;
            Ask<CardTrades>(h => h.R_PLAYER_TRADE_CHANGE(new() { nTradeID = offer.nTradeID, nUseMoney = 1 }));
            var stored = Account.Load(db, account)!;
            Assert.Equal(100_000 - price.moneyValue, stored.gold + stored.cash);

            Ask<CardTrades>(h => h.R_PLAYER_TRADE_RESULT(new() { nTradeID = offer.nTradeID }));
            Refused<CardTrades>(h => h.R_PLAYER_TRADE_RESULT(new() { nTradeID = offer.nTradeID }));
            // Six cards were added, five handed in and one taken. A total of 28 therefore means 26
            // cards at the start: 26 + 6 - 5 + 1.
            Assert.Equal(28, Cards.All(db, account).Count);
        });

    /// <summary>
    /// Each row gives the types of the first two cards handed in, and the strictest of the five
    /// must pass to the whole offer and to the card taken. In the third row Impossible wins over
    /// Lock.
    /// </summary>
    [Theory]
    [InlineData(TradeType.None, TradeType.None)]
    [InlineData(TradeType.Lock, TradeType.Lock)]
    [InlineData(TradeType.Impossible, TradeType.Lock)]
    public void A_trade_makes_no_card_easier_to_sell(TradeType strictest, TradeType next) =>
        world.Server(() =>
        {
            int id = StartTrade(strictest, next, TradeType.None);
            Ask<CardTrades>(h => Assert.All(h.R_PLAYER_TRADE_LOAD(new()).cards, card => Assert.Equal(strictest, card.tradeType)));
            A_PLAYER_TRADE_RESULT drawn = null!;
            Ask<CardTrades>(h => drawn = h.R_PLAYER_TRADE_RESULT(new() { nTradeID = id }));
            // The card just taken is expected at the end of the list. Both the answer and the
            // stored card must carry the type.
            Assert.Equal((strictest, strictest), (drawn.btTradeType, Cards.All(db, account)[^1].trade));
        });

    [Fact]
    public void Tries_stop_at_their_target_and_a_perfect_result_outlasts_a_failed_upgrade() =>
        world.Server(static () =>
        {
            int cardTID = Team().players[0].cardTID;
            long uid = Give(cardTID, 3);
            Ask<Probe>(p => (p.me.cash, p.me.training) = (5000, 5000));
            A_PLAYER_TRANING answer = null!;
            // In this step the three rolls give None, Good and Perfect. Ten tries are asked for,
            // but the run ends at the third, since that reaches the target.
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
            // The stats hold the whole Perfect value, while the bonus is only what Perfect gives
            // beyond Good.
            Assert.Equal((perfect, perfect - good), (answer.stats.Sum(row => row.value), answer.bonusStats.Sum(row => row.value)));
            var price = TrainingStepTBL.GetData(2)!;
            // The price covers the ten tries asked for, not the three made. Training points are
            // paid ten times, but initCost only nine times.
            Assert.Equal((5000 - 10 * price.needPoint, 5000 - 9 * price.initCost), (answer.training, answer.cash));

            // A roll of 0.99 fails and drops the card from level 3 to 0. The result of step 2 must
            // still be there.
            Engine.Chance.Play.Script(0.99);
            Ask<Enchanting>(h => Assert.False(h.R_PLAYER_ENCHANT(new() { cardUID = uid, materialUID = Give(cardTID) }).isSuccess));
            var card = UserData.AllCards(db, Account.Load(db, account)!).FindCard(uid)!;
            Assert.Equal((0, perfect), (card.enchant, card.training.GetStep(2, false)!.stats.Sum(stat => stat.value)));

            // At level 0 the step couldn't be trained again, so it can't be reset either.
            R_PLAYER_TRANING_RESET reset = new() { cardUID = uid, noStep = 2 };
            Refused<CardTraining>(h => h.R_PLAYER_TRANING_RESET(reset));
            // Lifts the card to level 2 in the database, after which the reset that was refused at
            // level 0 goes through unchanged.
            Ask<Probe>(p => Cards.Save(p.db, Cards.Owned(p.db, p.me, uid) with { enchant = 2 }));
            Ask<CardTraining>(h => h.R_PLAYER_TRANING_RESET(reset));
        });

    [Fact]
    public void The_last_extra_card_counts_whole_and_none_is_taken_after_it() =>
        world.Server(static () =>
        {
            int cardTID = PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID;
            long uid = Give(cardTID, 9),
                copy = Give(cardTID);
            // As many extras as a request may hold, all at level 9 and of the lowest grade.
            List<long> extras = [.. Enumerable.Range(0, GrowthRules.maxExtras).Select(_ => Give(cardTID, 9))];
            var cards = UserData.AllCards(db, Account.Load(db, account)!);
            var chance = GrowthRules.ChanceOf(cards.FindCard(uid)!, cards.FindCard(copy), extras.ConvertAll(id => cards.FindCard(id)!));
            Assert.Equal(new(20, 35, 30), chance);
            // With basic at 80 the parts add up to more than 100, and the total stops there.
            Assert.Equal(100, (chance with { basic = 80 }).total);

            int best = PlayerTBL.all.Values.First(row => row.cardGradeTID == Cards.legendGrade).cardTID;
            List<long> tooGood = [.. Enumerable.Range(0, 4).Select(_ => Give(best, 9))];
            // Four level 9 cards of the legend grade are more than the upgrade may take. The
            // second request differs from this one in its extras alone.
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT(Request(tooGood)));
            // A roll wins when it lies below the chance, so the server must reckon with more than
            // 54.9 percent for these cards.
            Engine.Chance.Play.Script(0.549);
            Ask<Enchanting>(h => Assert.True(h.R_PLAYER_ENCHANT(Request(extras)).isSuccess));

            R_PLAYER_ENCHANT Request(List<long> uids) =>
                new()
                {
                    cardUID = uid,
                    materialUID = copy,
                    extras = uids,
                };
        });

    [Fact]
    public void An_offer_and_a_restore_outlast_a_restart()
    {
        // Leaves a failed upgrade and an open offer behind, and keeps a description of both. The
        // servers are then restarted and must give the same description from what they stored.
        string before = world.Server(static () =>
        {
            int cardTID = Team().players[0].cardTID;
            Engine.Chance.Play.Script(0.99);
            Ask<Enchanting>(h => h.R_PLAYER_ENCHANT(new() { cardUID = Give(cardTID, 6), materialUID = Give(cardTID) }));
            StartTrade();
            return Pending();
        });
        world.RestartServers();
        Assert.Equal(before, world.Server(static () => Pending()));

        static string Pending()
        {
            A_PLAYER_TRADE_LOAD offer = null!;
            A_PLAYER_LOAD_ENCHANT failure = null!;
            Ask<CardTrades>(h => offer = h.R_PLAYER_TRADE_LOAD(new()));
            Ask<Enchanting>(h => failure = h.R_PLAYER_LOAD_ENCHANT(new()));
            // Five cards on offer, and a failure that fell from level 6. The text returned also
            // names the card, the trade and the players, so a newly drawn offer would not pass for
            // the old one.
            Assert.Equal((5, 6), (offer.cards.Count, failure.levelBefore));
            return $"{failure.cardUID} {offer.nTradeID} {string.Join(' ', offer.cards.Select(card => card.cardTID))}";
        }
    }

    /// <summary>
    /// Hands in five cards of the lowest grade and returns the number of the trade. Cards beyond
    /// the given types get the default TradeType, so a call without arguments works too.
    /// </summary>
    static int StartTrade(params TradeType[] types)
    {
        int bronze = PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID,
            id = 0;
        List<CardKey> cards =
        [
            .. Enumerable
                .Range(0, 5)
                .Select(i => Cards.Create(db, account, new(bronze, 0, types.ElementAtOrDefault(i))))
                .Select(static card => new CardKey { cardUID = card.uid }),
        ];
        Ask<CardTrades>(h => id = h.R_PLAYER_TRADE_START(new() { btGrade = 1, cards = cards }).nTradeID);
        return id;
    }

    /// <summary>
    /// Compares the server's draws with the chances in the tables, through the same requests that a
    /// player sends. The card is created at level 10 so that its potential can be opened and step 7
    /// trained.
    /// </summary>
    [Fact]
    public void Potential_training_and_offers_are_drawn_by_the_tables_chances() =>
        world.Server(static () =>
        {
            const int step = 7;
            var card = Team().players[0];
            long uid = Give(card.cardTID, 10);
            var stat = GrowthRules.StatsOf(card.isPitcher).First();
            int trade = StartTrade();
            // Enough of each currency that none of the thousands of requests below fails for want
            // of money.
            Ask<Probe>(p => p.me.gold = p.me.cash = p.me.training = p.me.potential = 100_000_000);
            Ask<CardPotential>(h => h.R_PLAYER_POTENTIAL_OPEN(new() { cardUID = uid }));
            Engine.Chance.Play.Seed(17);

            var grades = PotentialGradeTBL.GetData(card.cardKindTID, card.cardTitleTID)!.lstGrade;
            // The weights need not add up to 100, so a chance is the row's share of their sum.
            Occurs<CardPotential>(
                100.0 * grades[1].prob / grades.Sum(grade => grade.prob),
                h => h.R_PLAYER_POTENTIAL_CHANGE(new() { cardUID = uid }).grade == (int)grades[1].grade
            );
            Occurs<CardPotential>(
                PotentialStepTBL.GetData(step)!.probability,
                h =>
                {
                    // Puts the stat back to one step below before each try. Without this a success
                    // would move it on, and the next try would be measured against another step's
                    // chance.
                    db.Run($"INSERT OR REPLACE INTO potential VALUES ({uid}, {stat}, {step - 1}, {step})");
                    return h.R_PLAYER_POTENTIAL(new() { cardUID = uid, stat = stat }).isSuccess;
                }
            );
            R_PLAYER_TRANING training = new()
            {
                cardUID = uid,
                noStep = step,
                tryCount = 1,
                targetState = State.Perfect,
            };
            Occurs<CardTraining>(
                100.0 * Weight(State.Perfect) / Enum.GetValues<State>().Sum(Weight),
                h =>
                {
                    // Clears the earlier result, so that each roll trains the step afresh.
                    Cards.ClearTraining(db, uid, step);
                    return h.R_PLAYER_TRANING(training).state == State.Perfect;
                }
            );
            // An offer tells that each of its players has the same chance.
            foreach (int grade in Enumerable.Range(1, 5))
                Assert.Single(TradeResultPerTBL.GetDataList(grade)!.Select(static slot => slot.resultProb).Distinct());
            var chances = TradeResultPerTBL.GetDataList(1)![0].lstTradeCardProbInfos;
            // Looks at the first place of the offer alone, because the weights were read from the
            // first slot.
            Occurs<CardTrades>(
                100.0 * chances[1].cardProb / chances.Sum(chance => chance.cardProb),
                h =>
                    PlayerTBL.Find(h.R_PLAYER_TRADE_CHANGE(new() { nTradeID = trade }).cards[0].cardTID)!.cardGradeTID
                    == chances[1].cardGrade
            );

            static double Weight(State state) => TrainingStepPerTBL.GetData(step, (int)state)!.probability;
        });

    /// <summary>
    /// Repeats the request 800 times and accepts a share within 5 points of the expected
    /// percentage. At a chance of 50 percent one standard deviation is about 1.8 points, so the
    /// margin is nearly three of them. The caller sets the seed, which keeps the result the same
    /// from run to run.
    /// </summary>
    static void Occurs<T>(double percent, Func<T, bool> request)
        where T : Handlers, new()
    {
        const int rolls = 800;
        int times = 0;
        for (int i = 0; i < rolls; i++)
            Ask<T>(h => times += request(h) ? 1 : 0);
        Assert.InRange(100.0 * times / rolls, percent - 5, percent + 5);
    }

    /// <summary>
    /// Expects a Refusal with Reason.Wrong, and the same cards and line-up before and after. Any
    /// other exception fails the test.
    /// </summary>
    static void Refused<T>(Action<T> request)
        where T : Handlers, new()
    {
        var before = Snapshot();
        Assert.Equal(Reason.Wrong, Assert.Throws<Refusal>(() => Ask(request)).result);
        Assert.Equal(before, Snapshot());

        // Cards are compared with all their stored values, so a changed level or lock is noticed.
        // The line-up adds its card numbers in order.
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
            // One card stands for both the material and the extra, only to work out the chance.
            // Attempt creates new ones of the same kind, as an upgrade uses them up.
            double shown = GrowthRules.ChanceOf(cards.FindCard(uid)!, cards.FindCard(extra)!, [cards.FindCard(extra)!]).total;
            Assert.InRange(shown, 20, 80);
            Ask<Probe>(p => p.me.cash = 5000);
            Engine.Chance.Play.Seed(17);
            for (int i = 0; i < rolls; i++)
                wins += Attempt() ? 1 : 0;
            // With 2000 rolls the standard deviation is at most about 1.1 points, so 3.5 points
            // leave about three of them on either side.
            Assert.InRange(100.0 * wins / rolls, shown - 3.5, shown + 3.5);

            // The first two rolls lie a hundredth of a point below and above the shown chance: one
            // must win, the other fail. The third is for the restore, where a high roll brings
            // back all seven levels.
            Engine.Chance.Play.Script((shown - 0.01) / 100, (shown + 0.01) / 100, 0.999);
            Assert.True(Attempt());
            Assert.False(Attempt());
            Ask<Enchanting>(h => Assert.Equal(level, h.R_PLAYER_LOAD_ENCHANT(new()).levelBefore));
            Ask<Enchanting>(h => Assert.Equal(level, h.R_PLAYER_ENCHANT_RESTORE(new() { cardUID = uid }).level));
            // The attempts cost no cash, so the first restore alone explains the difference.
            Assert.Equal(5000 - EnchantRestoreTBL.GetNeedCost(1), Account.Load(db, account)!.cash);
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT_RESTORE(new() { cardUID = uid }));

            bool Attempt()
            {
                bool isSuccess = false;
                // Sets the level back before each attempt, since a success raises it and a failure
                // drops it to 0, which would change the chance.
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

    [Fact]
    public void Every_restore_after_a_failure_costs_its_own_price_and_the_last_ends_it() =>
        world.Server(static () =>
        {
            long uid = Give(Team().players[0].cardTID);
            int times = EnchantRestoreTBL.restoreMaxCount;
            // Writes a failure from one level more than there are restores. Each restore gives
            // back one level, so a level is still missing after the last, and the refusal at the
            // end comes from the count and not from a card that is whole again.
            db.Run($"INSERT INTO failed_enchant VALUES ({account}, {uid}, {times + 1}, 0, 0)");
            Ask<Probe>(static p => p.me.cash = 5000);
            long gems = 5000;
            for (int time = 1; time <= times; time++)
            {
                // One level at a time.
                Engine.Chance.Play.Script(0);
                Ask<Enchanting>(h => Assert.Equal(time, h.R_PLAYER_ENCHANT_RESTORE(new() { cardUID = uid }).level));
                // The price is looked up by the number of the restore, so the balance is followed
                // step by step.
                gems -= EnchantRestoreTBL.GetNeedCost(time);
                Assert.Equal(gems, Account.Load(db, account)!.cash);
            }
            Refused<Enchanting>(h => h.R_PLAYER_ENCHANT_RESTORE(new() { cardUID = uid }));
        });
}
