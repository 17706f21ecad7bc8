/*
 * Runs tours through the growth, trade and inventory pages in which something goes wrong midway,
 * and checks what the player sees afterwards. Each fact calls Go with a nested TeamTour: its
 * Prepare first sets up the account on the server, then its Go works the screens. Refusals are
 * often brought about by giving the client more money than the server has stored, so that the
 * client sends a request that the server must turn down. Rolls are scripted just before the step
 * that uses them.
 */
using Engine;
using Net;
using Server;
using TeamManage;

namespace Tests.TeamManagement;

/// <summary>What is left on the screen and on the server when a run of requests is refused, stopped or left.</summary>
public sealed class InterruptionTests : EngineTest
{
    /// <summary>
    /// Gives each run a platform without a screen before the tour starts. TourTest creates the tour
    /// itself, hence the new() constraint.
    /// </summary>
    void Go<T>()
        where T : Tour, new()
    {
        Host.platform = new HeadlessPlatform();
        TourTest<T>.Run(home, Option.Language.Type.ENG, static _ => { });
    }

    [Fact]
    public void A_refused_or_stopped_potential_run_gives_the_page_back() => Go<PotentialRuns>();

    [Fact]
    public void A_trade_takes_exactly_its_cards_and_its_offer_outlasts_refusals_and_leaving() => Go<Trades>();

    [Fact]
    public void Only_a_copy_becomes_the_base_and_only_the_card_asked_for_is_taken_when_unlocked() => Go<Materials>();

    [Fact]
    public void A_row_of_an_unknown_stat_is_skipped_and_the_rest_is_read() => Go<UnknownStat>();

    [Fact]
    public void A_failure_whose_answer_was_missed_is_offered_for_restore_even_after_an_accepted_result()
    {
        Go<MissedFailure>();
        // The tour passes although one refresh fails on the way. Exactly one error must have been
        // recorded, and taking it here tells it apart from an unexpected one.
        Assert.Contains("scene refresh failed", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void An_offer_without_room_leads_to_the_inventory_and_says_why() => Go<NoRoom>();

    [Fact]
    public void A_card_that_fell_below_a_trained_step_keeps_its_result() => Go<FallenCard>();

    sealed class FallenCard : TeamTour
    {
        public override void Prepare(Servers servers, int account) =>
            servers.Run(
                (Probe p) =>
                {
                    Equip(p);
                    // Stores a result for step 9 on a card of level 7. It is written straight to
                    // the database, as a card at that level couldn't train the step.
                    Cards.SetTraining(
                        p.db,
                        new()
                        {
                            cardUID = Cards.All(p.db, account)[2].uid,
                            noStep = 9,
                            state = PlayerBase.Training.State.Good,
                            stats = [],
                        }
                    );
                },
                account
            );

        protected override void Go()
        {
            Open(TeamManage.SceneType.PlayerTraining);
            Choose(card => card.enchant == 7);
            Step("Steps/Step9");
            // The step still has its result but can't be trained again at this level, so the
            // button must answer with a toast and not with the reset popup.
            Step("Info/Train", () => user.Sees("ToastPopupUI"));
            Look("reset-later");
            Assert.False(user.Sees("PlayerTrainingResetPopupUI"));
        }
    }

    sealed class MissedFailure : TeamTour
    {
        public override void Prepare(Servers servers, int account) => servers.Run((Probe p) => Equip(p), account);

        protected override void Go()
        {
            Open(TeamManage.SceneType.PlayerEnchant);
            var target = Choose(card => card.enchant == 7);
            // A roll of 0 wins. This result is accepted with Ok, so the page has already closed
            // one outcome when the next upgrade fails.
            Upgrade(roll: 0);
            WaitForEnchantButtons();
            Step("Buttons/Ok");

            Upgrade(roll: 0.99);
            // No page hears of the outcome.
            Page(TeamManage.SceneType.PlayerInven);
            Page(TeamManage.SceneType.PlayerEnchant);
            WaitForEnchantButtons();
            Assert.Same(target, user.WaitFor<PlayerEnchantResultBoxUI>().card.playerBase);
            Assert.True(user.Sees("Buttons/Restore"));
        }
    }

    sealed class NoRoom : TeamTour
    {
        public override void Prepare(Servers servers, int account)
        {
            int bronze = PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID;
            List<GProtocol.CardKey> cards = [];
            for (int i = 0; i < 5; i++)
                cards.Add(new() { cardUID = Cards.Create(servers.db, account, new(bronze)).uid });
            // The trade starts before the inventory is filled. Handing in five cards frees their
            // places, so the other order would leave room for the card to be taken.
            servers.Run((CardTrades h) => h.R_PLAYER_TRADE_START(new() { btGrade = 1, cards = cards }), account);
            servers.Run((Probe p) => Cards.Add(p.db, p.me, [.. Enumerable.Repeat(new NewCard(bronze), Cards.Room(p.db, p.me))]), account);
        }

        protected override void Go()
        {
            int cards = team.playerCount;
            AppMove.Action(ContentsID._11008_PlayerTrade);
            WaitForTradeEffect();
            // Taking a card must lead to the inventory with a toast, and the number of cards must
            // not change.
            Step("Buttons/Take", () => user.Sees("PlayerInvenSceneUI"));
            Assert.True(user.Sees("ToastPopupUI"));
            Assert.Equal(cards, team.playerCount);
        }
    }

    sealed class UnknownStat : TeamTour
    {
        /// <summary>
        /// The answer is made up in Go and never stored by the server, so the client ends with
        /// values that the server doesn't have.
        /// </summary>
        public override bool endsAsStored => false;

        public override void Prepare(Servers servers, int account) => servers.Run((Probe p) => Equip(p), account);

        protected override void Go()
        {
            // The unknown stat stands first, so the reader has to pass over it and go on to the
            // valid row. The cash shows that the rest of the answer was taken in as well.
            var answer = new GProtocol.A_PLAYER_TRANING
            {
                cardUID = At(7).cardUID,
                step = 1,
                state = PlayerBase.Training.State.Good,
                stats = [new() { stat = PlayerStat.Max, value = 9 }, new() { stat = PlayerStat.P_Control, value = 2 }],
                cash = 77,
            };
            Assert.True(GProtocol.OnRecv_A_PLAYER_TRANING(answer.Packed(), out var record).isOK);
            Assert.Equal(new(PlayerStat.P_Control, 2), Assert.Single(record!.step.stats));
            Assert.Equal(77, UserInfo.Inst.cash);
        }
    }

    sealed class PotentialRuns : TeamTour
    {
        /// <summary>
        /// The client is given false amounts of money during the tour.
        /// </summary>
        public override bool endsAsStored => false;

        static int drawCost => PotentialGradeTBL.all[0].cost;

        public override void Prepare(Servers servers, int account) =>
            servers.Run(
                (Probe p) =>
                {
                    // Enough cash for two draws, and potential points for a single try at step 1.
                    // The runs below ask for more than that and so end in a refusal.
                    Equip(p);
                    (p.me.cash, p.me.potential) = (2 * drawCost, PotentialStepTBL.GetData(1)!.needPoint);
                },
                account
            );

        protected override void Go()
        {
            Open(TeamManage.SceneType.PlayerPotential);
            Choose(card => card.enchant == 10);
            Step("Growth/Open");
            user.Wait(2);

            Step("Growth/Grow");
            Step("PotentialGrowthPopupUI/Stat1");
            Step("PotentialGrowthPopupUI/Repeat");
            Step("Steps/Step4");
            // Starts a repeated run towards step 4. The stop button shows that it is under way.
            Step("PotentialGradeSelectPopupUI/Ok", () => user.Sees("PotentialGrowthPopupUI/Stop"));
            // The client believes in money that the server doesn't know of.
            UserInfo.Inst.SetMoney(MoneyType.Potential, money);
            // The message of the refusal is closed. After it the run must be over and its popup
            // must close on Back as usual.
            Confirm(() => true);
            Assert.False(user.Sees("PotentialGrowthPopupUI/Stop"));
            Back();
            Assert.False(user.Sees("PotentialGrowthPopupUI"));

            StartDraws();
            // Stopped while the first draw is under way. Of the money for two draws one is left,
            // and the wait of three seconds would show a further draw that was still sent.
            Step("PlayerPotentialSceneUI/Stop");
            user.WaitUntilGone("PlayerPotentialSceneUI/Stop");
            user.Wait(3);
            Assert.Equal(drawCost, UserInfo.Inst.cash);

            StartDraws();
            // The remaining cash pays for one more draw and the next is refused. The client's
            // false amount has given way to the server's 0, and the growth popup can be opened
            // again.
            Confirm(() => true);
            Assert.Equal(0, UserInfo.Inst.cash);
            Assert.False(user.Sees("PlayerPotentialSceneUI/Stop"));
            Step("Growth/Grow", () => user.Sees("PotentialGrowthPopupUI"));
            Back();

            // The next draw is due just as he leaves.
            UserInfo.Inst.SetMoney(MoneyType.Cash, money);
            var page = user.WaitFor<PlayerPotentialSceneUI>();
            AppMaster.OnBack();
            // Calls the draw by hand right after Back, as a pending one would. It must not keep
            // the player from reaching the main menu.
            page.changePotential!(page.selectPb!);
            user.WaitFor("MainMenuSceneUI");

            void StartDraws()
            {
                // Gives the client false cash again at each start, because the server's answer has
                // overwritten the earlier amount.
                UserInfo.Inst.SetMoney(MoneyType.Cash, money);
                Step("Growth/Open");
                Step("Target/Tab3");
                Step("Count/Tab2");
                // Grade C, which is not the one drawn for.
                Chance.Play.Script(0.0);
                Step("PotentialChangePopupUI/Ok", () => user.Sees("PlayerPotentialSceneUI/Stop"));
            }
        }
    }

    sealed class Trades : TeamTour
    {
        public override bool endsAsStored => false;

        /// <summary>
        /// Seven locked cards are added, two more than a trade takes, so some must still be locked
        /// after five have been chosen.
        /// </summary>
        const int spares = 7;

        public override void Prepare(Servers servers, int account) =>
            servers.Run(
                (Probe p) =>
                {
                    (p.me.gold, p.me.cash) = (0, 0);
                    // Different rows of the lowest grade, so the spare cards are seven different
                    // players.
                    var bronze = PlayerTBL.all.Values.Where(row => row.cardGradeTID == 1).Take(spares);
                    foreach (var card in Cards.Add(p.db, p.me, [.. bronze.Select(row => new NewCard(row.cardTID))]))
                        Cards.Save(p.db, card with { locked = true });
                },
                account
            );

        /// <summary>
        /// Counts on the client's side, so it changes only once the answers to the unlock requests
        /// have been read.
        /// </summary>
        static int locked => team.players.GetPlayers().Count(card => card.isLock);

        protected override void Go()
        {
            Open(TeamManage.SceneType.PlayerTrade);
            Step("Trade/Auto");
            user.WaitFor<MessagePopupUI>().OnOk();
            // Leaves the page straight after agreeing to unlock. One request is already out, so
            // one card is unlocked (7 - 1 = 6), and the others must stay locked.
            user.WaitFor<TeamManageSceneUI>().OnChange((int)TeamManage.SceneType.PlayerInven);
            user.Wait(2);
            Assert.Equal(spares - 1, locked);

            Page(TeamManage.SceneType.PlayerTrade);
            Step("Trade/Auto");
            // The second time the run is left to finish. Four more cards are unlocked, which makes
            // five in all and leaves two locked.
            Confirm(() => locked == spares - 5);

            int cards = team.playerCount;
            // Each press now arrives twice, yet exactly five cards may leave.
            user.doubleClicks = true;
            Step("Trade/HandIn", () => team.playerCount == cards - 5);
            user.doubleClicks = false;
            WaitForTradeEffect();
            var offer = Offer();
            Assert.Equal(5, offer.Count);

            // A refusal is read in front of the offer, which stays.
            UserInfo.Inst.SetMoney(MoneyType.Gold, 10 * money);
            UserInfo.Inst.SetMoney(MoneyType.Cash, money);
            Step("Buttons/Redraw");
            Confirm(() => MessagePopupUI.main is { isActiveInHierarchy: true });
            // The effect with the offer is still active behind the message. Once that is closed,
            // the same five players must be there and open to a tap.
            Assert.True(FxUIBase.IsActive());
            Step("MessagePopupUI/Ok", () => !FxUIBase.IsPlaying());
            Assert.Equal(offer, Offer());
            Step("Place1/Card", () => user.Sees("PlayerDetailPopupUI"));
            Back();

            Back();
            user.WaitFor("MainMenuSceneUI");
            Settle();
            // The number of the content is that of the batter line-up plus the scene type, so both
            // enumerations must keep the same order.
            AppMove.Action(ContentsID._11001_BatterLineup + (int)TeamManage.SceneType.PlayerTrade);
            WaitForTradeEffect();
            Assert.Equal(offer, Offer());
            // Five cards were handed in and one comes back, so the count ends four below the
            // start.
            Step("Buttons/Take", () => team.playerCount == cards - 4);
            WaitForTradeEffect();
            Assert.Contains(user.WaitFor<TradeResultUI>().card.playerBase!.cardTID, offer);
            Back();
            user.WaitFor("PlayerTradeSceneUI");
        }

        /// <summary>
        /// Reads the players from the cards on the screen, place by place, so that comparing two
        /// calls also compares their order.
        /// </summary>
        List<int> Offer() =>
            user.WaitFor<TradeSelectUI>().cardList.goRoots.ConvertAll(root => root.GetInChildren<PlayerCard_Small>()!.playerBase!.cardTID);
    }

    sealed class Materials : TeamTour
    {
        /// <summary>The card changes when the answer is read, not when somebody asks what it has gained.</summary>
        static void ResultsOnlyTell(PlayerBase card)
        {
            var (level, overall) = (card.enchant, card.overall);
            var result = new EnchantResult(card, isSuccess: true, level, level + 1, level);
            Assert.Contains(result.changeStats, static gain => gain > 0);
            Assert.Equal((level, overall), (card.enchant, card.overall));
        }

        public override void Prepare(Servers servers, int account) =>
            servers.Run(
                (Probe p) =>
                {
                    Equip(p);
                    // A second card of the same player as the third one, at level 2 and locked. It
                    // is the only material that the tour asks for by name.
                    var copy = Cards.Add(p.db, p.me, new NewCard(Cards.All(p.db, account)[2].cardTID, 2))[0];
                    Cards.Save(p.db, copy with { locked = true });
                },
                account
            );

        protected override void Go()
        {
            Open(TeamManage.SceneType.PlayerEnchant);
            PlayerBase target = At(7),
                copy = At(2);
            Step("Picker/Filter");
            Assert.Contains(target, Listed());
            // The filter must keep the target and still leave out more than half of the roster.
            Assert.True(Listed().Count < team.players.GetRosterPlayers().Count / 2);
            ResultsOnlyTell(target);
            Choose(card => card == target);
            var view = user.WaitFor<EnchantMaterialUI>();

            Step("Growth/UseItem");
            Step("PlayerEnchantItemPopupUI/Ok");
            // While the item is in use, a card of another player may be chosen. Once the item is
            // taken off, the list must show only copies of the target.
            var stranger = Choose(card => card.cardTID != target.cardTID);
            Step("Base/Item");
            view.dropDown.value = (int)Sort.Team;
            Assert.All(Listed(), card => Assert.Equal(target.cardTID, card.cardTID));
            // Asks for the stranger directly, past the list, and then lets an answer about the
            // lock of another card arrive. Neither may end up in a slot.
            view.RegisterMtrl(stranger);
            GProtocol.OnSend_R_PLAYER_LOCK(copy.cardUID, true);
            Settle();
            Assert.All(view.selectPbs, Assert.Null);

            Choose(card => card == copy);
            // The copy is locked, so a confirmation comes first, and the card lies in the first
            // slot only after that.
            Confirm(() => view.selectPbs[0] == copy);
            Assert.Equal("56.0", view.label_TotalMtrlVal.text);

            // A failure can be restored at each visit.
            Step("Growth/Upgrade");
            Look("upgrade-can-fail");
            Assert.Contains("back to +0", user.WaitFor<PlayerEnchantPopupUI>().label_Desc.text);
            // The roll fails and the target falls from level 7 to 0. The material is gone, so the
            // slots must be empty after Ok.
            Chance.Play.Script(0.99);
            Step("PlayerEnchantPopupUI/Ok", () => target.enchant == 0);
            WaitForEnchantButtons();
            Step("Buttons/Ok");
            Assert.All(view.selectPbs, Assert.Null);
            Page(TeamManage.SceneType.PlayerInven);
            Page(TeamManage.SceneType.PlayerEnchant);
            WaitForEnchantButtons();
            Step("Buttons/Restore");
            // One level of seven. For the others he goes shopping, and comes back to the same failure.
            Chance.Play.Script(0);
            Step("PlayerEnchantRestorePopupUI/Ok", () => target.enchant == 1);
            WaitForEnchantButtons();
            Step("Buttons/Ok");
            Page(TeamManage.SceneType.PlayerInven);
            Page(TeamManage.SceneType.PlayerEnchant);
            WaitForEnchantButtons();
            var result = user.WaitFor<PlayerEnchantResultBoxUI>();
            // One of the seven levels is back, so both labels show +1, and the rest can still be
            // restored.
            Assert.Equal(("+1", "+1"), (result.label_Before.text, result.label_After.text));
            Assert.True(user.Sees("Buttons/Restore"));
        }
    }
}
