/*
 * Drives the client through the team pages in one long session and checks what the steps do to the
 * lineup, the cards, the money and the texts. Prepare sets up the account on the server, then Go
 * runs the parts in a fixed order. They share one team, so a part starts from the page, cards and
 * money that the one before it left, and moving or dropping one can break those after it. The
 * helpers inherited from TeamTour press controls and wait for the outcome. The two classes at the
 * end hand the tour to TourTest and TourPictures.
 */
using Net;
using Server;
using TeamManage;
using State = PlayerBase.Training.State;

namespace Tests.TeamManagement;

/// <summary>Goes through every page and popup, and looks at what each step did to the team.</summary>
public sealed class TeamManageTour : TeamTour
{
    public override void Prepare(Servers servers, int account) =>
        servers.Run(
            (Probe p) =>
            {
                Equip(p);
                // A second card with the cardTID of the last one, such as Enchant looks for when
                // it uses up a copy.
                Cards.Add(p.db, p.me, new NewCard(Cards.All(p.db, account)[^1].cardTID));
                // A better card of the shortstop on the bench.
                var sub = UserData.Team(p.db, p.me).roster.GetLineupBatters().Find(IsSpareShortstop)!;
                Cards.Add(p.db, p.me, new NewCard(sub.cardTID, 1));
                // Add returns the new cards, and the uid of this one goes into the failed_enchant
                // row. Enchant later finds a failed result waiting when it opens the growth page.
                long failed = Cards.Add(p.db, p.me, new NewCard(Cards.All(p.db, account)[1].cardTID))[0].uid;
                p.db.Run($"INSERT INTO failed_enchant VALUES ({account}, {failed}, 1, 0, 0)");
                StartSeason(p);
            },
            account
        );

    /// <summary>A season in which only the shortstop has played.</summary>
    static void StartSeason(Probe p)
    {
        // The row has to exist first: StoredSeason.Find below is expected to return the season it
        // describes.
        p.db.Run($"INSERT INTO season (account, difficulty, team, series) VALUES ({p.me.id}, 1, {p.me.team}, {Season.Series.PennantRace})");
        var record = new BatterRecord();
        record.AddRecord(BatterRecord.Type.Bat, 200);
        record.AddRecord(BatterRecord.Type.Homerun, 61);
        var shortstop = UserData.Team(p.db, p.me).roster.GetLineupBatters().Find(card => card.batterPosition == PlayerPosition.SS)!;
        GProtocol.PlayerLine line = new() { uid = shortstop.cardUID, counters = GProtocol.RecordCounters.Of(record) };
        StoredSeason.Find(p.db, p.me.id)!.AddLines(pitching: false, p.me.team, [line]);
    }

    /// <summary>
    /// A batter on the bench has PlayerPosition.Max as his batterPosition, so his mainPosition has
    /// to tell what he is. Replace expects the same value of the shortstop once a substitute has
    /// taken his place.
    /// </summary>
    static bool IsSpareShortstop(PlayerBase card) => card is { batterPosition: PlayerPosition.Max, mainPosition: PlayerPosition.SS };

    protected override void Go()
    {
        user.Press("MainMenuSceneUI/Team");
        Detail();
        Replace();
        Lineups();
        Inventory();
        Enchant();
        Training();
        Potential();
        Trade();
        Decks();
        // What the details have loaded of the season doesn't keep it from opening.
        AppMove.Action(ContentsID._20000_Season);
        user.Until("the season is open", () => SeasonManager.Inst.IsStatus(Season.Status.Playing) && user.Sees("SeasonMainSceneUI"));
    }

    /// <summary>
    /// Leaves Starter6 chosen on the batters' page. Replace begins with the Actions of that choice
    /// and doesn't press the starter again.
    /// </summary>
    void Detail()
    {
        Step("BatterLineupSceneUI/Starter6");
        Look("batting");
        Step("Actions/Details");
        Look("detail");
        Assert.True(user.Sees("PlayerDetailPopupUI/NotForSale"));
        Step("PlayerDetailPopupUI/Tab2");
        // Waits until some card is locked, which tells something only as long as none was before.
        // The lock isn't taken off here, so later parts have to reckon with a locked card.
        Step("Owner/Lock", () => team.players.GetPlayers().Exists(card => card.isLock));
        Assert.Equal(Manage.Utility.GetString(PlayerDetailPopupUI.unlockText), user.Read("Owner/Lock"));
        Assert.True(user.Sees("PlayerDetailPopupUI/Fielding"));
        Look("positions");
        Step("PlayerDetailPopupUI/Tab3");
        Look("record");
        SeasonRecord();
        Step("Owner/Develop");
        Look("develop");
        Back();
        // Back closes the topmost popup alone, so the details must still be open beneath the one
        // that Develop opened, and need a Back of their own.
        Assert.False(user.Sees("PlayerGrowSelectPopupUI"));
        Assert.True(user.Sees("PlayerDetailPopupUI"));
        Back();
        Step("Side/Strength");
        Look("strength");
        Back();
    }

    /// <summary>Both pages show the season that the card stands for.</summary>
    void SeasonRecord()
    {
        Step("Pages/Next");
        Look("record-season");
        Step("Pages/Previous");
    }

    void Replace()
    {
        // Held on to before any swap, so that the outcome further down can follow this same card
        // to the bench.
        var shortstop = team.roster.GetLineupBatters().Single(card => card.batterPosition == PlayerPosition.SS);
        Step("Actions/Replace");
        Step("Candidates/Reserve");
        // Wants a card that loses by playing shortstop, so that Ok asks first. Comparing uPlayerID
        // leaves out players whom the roster already has among its batters, even as a different
        // card.
        var first = Choose(card =>
            card.competence.GetPenalty(PlayerPosition.SS) > 0
            && !team.players.GetRosterBatters().Exists(own => own.uPlayerID == card.uPlayerID)
        );
        // While there is a candidate another one is ignored.
        Choose(card => card != first);
        Assert.Same(first, user.WaitFor<LineupChangeSelectPlayersUI>().go_SelPlayer[1].playerBase);
        Look("replace");
        Step("Compare/Skills");
        Look("replace-positions");
        Step("LineupChangePopupUI/Ok");
        Look("penalty");
        Step("ChangeCheckPopupUI/Cancel");
        // Cancel leaves the candidate in place, and while he is there another one would be
        // ignored. Pressing his card takes him out.
        Step("In/Card");
        Step("Candidates/Lineup");

        // A substitute takes the place, then a better card of the same player.
        var sub = Choose(IsSpareShortstop);
        Step("LineupChangePopupUI/Ok", () => sub.batterPosition == PlayerPosition.SS && shortstop.batterPosition == PlayerPosition.Max);
        Step("BatterLineupSceneUI/Starter6");
        Step("Actions/Replace");
        Step("Candidates/Reserve");
        var better = Choose(card => card.uPlayerID == sub.uPlayerID);
        // The swap before was within the lineup and only traded places. This one brings a card in
        // from the reserve, so the substitute must leave the roster altogether.
        Step("LineupChangePopupUI/Ok", () => better.batterPosition == PlayerPosition.SS && !sub.isIncludeRoster);
    }

    void Lineups()
    {
        var leadoff = team.roster.GetLineupBatters()[0];
        Step("BatterLineupSceneUI/Order");
        Step("Batter1/Card");
        Look("order");
        Step("Batter4/Card");
        // Batter4 is index 3 of the lineup, which counts from zero. The leadoff card, index 0
        // before, must end up there.
        Step("BatterOrderChangePopupUI/Ok", () => team.roster.GetLineupBatters()[3] == leadoff);
        Step("BatterLineupSceneUI/Auto");
        Look("auto");
        // The fourth place was given to the leadoff by hand, so finding another card there shows
        // that the automatic lineup has been applied.
        Step("AutoLineupPopupUI/Ok", () => team.roster.GetLineupBatters()[3] != leadoff);

        Page(TeamManage.SceneType.PitcherLineup);
        var staff = team.roster.GetLineupPitchers();
        Step("PitcherLineupSceneUI/Auto");
        // SequenceEqual also compares the order, so the same pitchers in other places count as a
        // change.
        Step("AutoLineupPopupUI/Ok", () => !team.roster.GetLineupPitchers().SequenceEqual(staff));
        Assert.Equal(26, team.players.GetRosterPlayers().Count);
        Step("Rotation/Card1");
        Look("pitching");
        Step("Actions/Details");
        Step("PlayerDetailPopupUI/Tab2");
        Look("pitches");
        Back();
        Step("Actions/Replace");
        // Has to leave the replacement open and without a candidate, because the starter is chosen
        // in it next.
        AskAboutAReliever();
        Step("Candidates/Reserve");
        var starter = Choose(card =>
            card.mainPosition == PlayerPosition.SP && !team.players.GetRosterPlayers().Exists(own => own.uPlayerID == card.uPlayerID)
        );
        Step("Compare/Skills");
        Look("replace-pitches", isRepeatable: false);
        // A card whose main position is SP takes the place at once, without the question that the
        // reliever raised. Card1 of the rotation is index 0.
        Step("LineupChangePopupUI/Ok", () => team.roster.GetLineupPitchers()[0] == starter);
    }

    /// <summary>A reliever would start, and lose by it.</summary>
    void AskAboutAReliever()
    {
        var reliever = Choose(static card => card.isIncludeRoster && card.competence.GetPenalty(PlayerPosition.SP) > 0);
        Step("LineupChangePopupUI/Ok");
        Look("penalty-pitcher", isRepeatable: false);
        // The question must name the loss that the card itself reports: a penalty of 12 has to
        // appear as "12%".
        Assert.Contains($"{reliever.competence.GetPenalty(PlayerPosition.SP)}%", user.WaitFor<ChangeCheckPopupUI>().label_Desc.text);
        Step("ChangeCheckPopupUI/Cancel");
        Step("In/Card");
    }

    void Inventory()
    {
        Page(TeamManage.SceneType.PlayerInven);
        int cards = team.playerCount,
            room = UserInfo.Inst.maxPlayerInvenCount;
        var bestFirst = Listed();
        Step("Sort/Key");
        Look("sort");
        // The back key closes the list of keys, not the page.
        AppMaster.OnBack();
        Step("Sort/Key");
        Step("Keys/Overall");
        // Pressing the key again turns the list round, so the new order must be the exact reverse
        // of the first. Enumerable.Reverse is called by name because List has a Reverse of its
        // own, which works in place and returns nothing.
        Assert.Equal(Enumerable.Reverse(bestFirst), Listed());
        // An enchanted card must not be released: At finds the +7 and +10 cards by their level in
        // later parts, and fails when there is none.
        var card = Choose(card => card is { isLock: false, enchant: 0 });
        Look("cards");
        Step("PlayerInvenSceneUI/Release");
        Look("release");
        // Equip set the training points to money, and no step before this is expected to change
        // them. A card worth 30 would make 9000 into 9030.
        long points = money + GrowthRules.ReleaseValue([card]);
        Step("PlayerRemovePopupUI/Ok", () => team.playerCount == cards - 1 && UserInfo.Inst.training == points);
        ReleaseSeveral();
        Step("PlayerInvenSceneUI/Extend");
        Look("room");
        Step("InvenAddCountPopupUI/Ok", () => UserInfo.Inst.maxPlayerInvenCount > room);
        ToastPopupUI.Close(true);
    }

    /// <summary>With more than one card chosen there is only the release, and what is locked stays.</summary>
    void ReleaseSeveral()
    {
        var locked = Choose(static _ => true);
        GProtocol.OnSend_R_PLAYER_LOCK(locked);
        Settle();
        Step("PlayerInvenSceneUI/Release");
        Assert.False(user.Sees("PlayerRemovePopupUI"));
        // The locked card was chosen first and isn't let go before these seven are marked. The
        // count must still fall by seven and not by eight, for example from 60 to 53.
        List<PlayerBase> marked = [.. Listed().FindAll(card => card != locked).TakeLast(7)];
        foreach (var card in Enumerable.Reverse(marked))
            Choose(listed => listed == card);
        Assert.False(user.Sees("PlayerInvenSceneUI/Details"));
        Look("cards-marked");
        Step("PlayerInvenSceneUI/Release");
        Look("release-several");
        int cards = team.playerCount;
        Step("PlayerRemovePopupUI/Ok", () => team.playerCount == cards - marked.Count);
        Assert.DoesNotContain(team.players.GetPlayers(), marked.Contains);
        GProtocol.OnSend_R_PLAYER_LOCK(locked);
        Settle();
    }

    void Enchant()
    {
        Page(TeamManage.SceneType.PlayerGrowth);
        WaitForEnchantButtons();
        Look("failed");
        // A failure stays: it may still be restored.
        Back();
        Assert.True(FxUIBase.IsActive());
        Step("Buttons/Ok");
        Choose(card => card.enchant == 7);
        Step("Growth/UseItem");
        Step("PlayerEnchantItemPopupUI/Ok");
        Step("Growth/Upgrade");
        // The warning belongs to a failure that can still be restored, since a new upgrade would
        // end that. After the restore below, the same question must come without it.
        Assert.True(user.Sees("PlayerEnchantPopupUI/Warning"));
        Look("upgrade-ends-restores");
        Step("PlayerEnchantPopupUI/Cancel");

        // Closing the failure hasn't given up the restores.
        Page(TeamManage.SceneType.PlayerTraining);
        Page(TeamManage.SceneType.PlayerEnchant);
        WaitForEnchantButtons();
        Step("Buttons/Restore");
        Look("restore");
        long gems = UserInfo.Inst.cash;
        Step("PlayerEnchantRestorePopupUI/Ok", () => UserInfo.Inst.cash == gems - EnchantRestoreTBL.GetNeedCost(1));
        WaitForEnchantButtons();
        Look("restored");
        Step("Buttons/Ok");
        Look("targets", isRepeatable: false);

        // Whether the +7 card is in the roster depends on what the automatic lineups made of it,
        // so the picker is switched only if it is in reserve.
        if (!At(7).isIncludeRoster)
            Step("Picker/Reserve");
        Choose(card => card.enchant == 7);
        Step("Growth/UseItem");
        Look("item");
        Step("PlayerEnchantItemPopupUI/Ok");
        // Checked before the extra cards go in, so this total comes from the stones alone.
        Assert.Equal("40.0", user.WaitFor<EnchantMaterialUI>().label_TotalMtrlVal.text);
        // Choose takes the first match anew each time, so the loop counts on a chosen card leaving
        // the list.
        for (int i = 0; i < GrowthRules.maxExtras; i++)
            Choose(card => !card.isLock);
        Look("upgrade", isRepeatable: false);
        Step("Growth/Upgrade");
        Assert.False(user.Sees("PlayerEnchantPopupUI/Warning"));
        Look("upgrade-question");
        Step("PlayerEnchantPopupUI/Cancel");
        Step("Growth/Target");

        // With another card of the same player, which is used up.
        var target = Choose(card => card.enchant == 0 && Copies(card).Any());
        // Single demands exactly one spare copy. It is looked up before the upgrade, which uses
        // the copy up.
        var copy = Copies(target).Single();
        Choose(card => card == copy);
        Step("Growth/Upgrade");
        Step("PlayerEnchantPopupUI/Ok", () => target.enchant == 1);
        Look("charging");
        // Press is used instead of Step because Step would settle for a while, and the next line
        // has to catch the button before it can be pressed.
        user.Press("EnchantFxUI/Skip");
        Assert.False(user.WaitFor<PlayerEnchantResultBoxUI>().btn_OK.interactable);
        WaitForEnchantButtons();
        Look("upgraded");
        Step("Buttons/Train");
        Assert.Same(target, user.WaitFor<PlayerTrainingSceneUI>().selectPb);

        static IEnumerable<PlayerBase> Copies(PlayerBase card) =>
            team.players.GetPlayers().Where(other => other != card && other.cardTID == card.cardTID && !other.isIncludeRoster);
    }

    void Training()
    {
        // The picker stands on the tab of the card that Enchant brought along. It changes only if
        // the +7 card is on the other side: Tab1 for the roster, Tab2 for the reserve.
        if (user.WaitFor<PlayerTrainingSceneUI>().selectPb!.isIncludeRoster != At(7).isIncludeRoster)
            Step(At(7).isIncludeRoster ? "Picker/Tab1" : "Picker/Tab2");
        var card = Choose(card => card.enchant == 7);
        // The same object is read again after the tries, when isValid and state tell how they
        // ended.
        var step = card.training.GetStep(1, false)!;
        long points = UserInfo.Inst.training;
        Step("Steps/Step1");
        Look("training");
        Step("Info/Train");
        Step("Target/Tab2");
        Step("Count/Tab2");
        Look("training-options");
        // Ten tries are paid for together: with a needPoint of 30 the points must fall by 300.
        Step("PlayerTrainingOptionPopupUI/Ok", () => UserInfo.Inst.training == points - 10 * TrainingStepTBL.GetData(1)!.needPoint);
        user.Press("Tries/Skip");
        Look("tries");
        user.Wait(0.5f);
        user.Strike(Engine.Key.Enter);
        Look("trained");
        Assert.Equal(step.isValid, user.Sees("Buttons/Reset"));
        Assert.Equal(!step.isValid, user.Sees("Buttons/Again"));
        // Chance decides whether a try succeeds, so the tries are repeated until the step holds a
        // result. The parts below need one to reset.
        while (!step.isValid)
        {
            Step("Buttons/Again");
            Step("PlayerTrainingOptionPopupUI/Ok");
            user.WaitFor("Tries/Anywhere");
            user.Wait(3);
            Step("Tries/Anywhere");
        }
        var page = user.WaitFor<TrainingResultStatUI>();
        Assert.NotEqual(Explain(bonus: 0), Explain(bonus: 1));
        ShowsPenalty();
        Step("Buttons/Reset");
        Look("reset");
        Step("PlayerTrainingResetPopupUI/Ok", () => step.state == State.None);
        ToastPopupUI.Close(true);

        // Puts the card at RP for a moment, where his control must drop, and shows a result again
        // so that the page reads the stats anew. If control falls from 70 to 63, the page must say
        // 63. The old place is set back at the end, because later parts use the same card.
        void ShowsPenalty()
        {
            var place = card.pitcherPosition;
            int control = card.GetStat(PlayerStat.P_Control);
            card.SetPitcherPosition(PlayerPosition.RP);
            Explain(bonus: 0);
            Assert.True(card.GetStat(PlayerStat.P_Control) < control);
            Assert.Equal($"{card.GetStat(PlayerStat.P_Control)}", page.statUI.statUIs[0].statUIs[1].label_Stat.text);
            card.SetPitcherPosition(place);
        }

        // Only a result with a bonus shows stars, and tells what they are.
        string Explain(int bonus)
        {
            // A made-up result, not one from the tries: every stat gets the same bonus, so the two
            // texts differ by the bonus alone.
            page.Apply(new(card, step, State.Good, 1) { bonusStats = [.. Enumerable.Repeat(bonus, (int)PlayerStat.Max)] });
            return page.label_Desc.text;
        }
    }

    void Potential()
    {
        Step("PlayerGrowthSceneUI/PotentialTab");
        if (!At(10).isIncludeRoster)
            Step("Picker/Tab2");
        var best = Choose(card => card.enchant == 10);
        Look("potential-closed");
        Step("Growth/Open", () => best.potential.isValid);
        user.Wait(1.5f);
        Step("Growth/Grow");
        Look("raise-unchosen");
        Assert.False(user.Sees("PotentialGrowthPopupUI/Chance"));
        Step("PotentialGrowthPopupUI/Stat2");
        Assert.True(user.Sees("PotentialGrowthPopupUI/Chance"));
        // Stat2 is index 1 of stats, and a first success takes it from step 0 to 1.
        Step("PotentialGrowthPopupUI/Grow", () => best.potential.stats[1].curStep == 1);
        Look("raise");
        user.Wait(0.5f);
        Step("PotentialGrowthPopupUI/Repeat");
        Step("Steps/Step3");
        Look("steps");
        // The repeat has step 3 as its goal, so the stat goes from 1 to 3 before the popup is
        // left.
        Step("PotentialGradeSelectPopupUI/Ok", () => best.potential.stats[1].curStep == 3);
        user.WaitFor<ToastPopupUI>();
        ToastPopupUI.Close(true);
        Back();
        Look("potential");
        // The same button that opened the potential now leads to changing its grade, because the
        // potential is already valid.
        Step("Growth/Open");
        Look("change-grade");
        long gems = UserInfo.Inst.cash;
        // A new grade costs the card its progress: the step 3 reached above must be back at 0,
        // like the rest.
        Step("PotentialChangePopupUI/Ok", () => best.potential.stats.All(stat => stat.curStep == 0));
        user.Wait(3);
        ToastPopupUI.Close(true);
        Assert.Equal(gems - PotentialGradeTBL.GetData(best.cardKindTID, best.cardTitleTID)!.cost, UserInfo.Inst.cash);
    }

    void Trade()
    {
        Page(TeamManage.SceneType.PlayerTrade);
        Assert.Equal(Manage.Utility.GetString(TeamManageSceneUI.tradeText), user.Read("Title/Text"));
        int cards = team.playerCount;
        user.WaitFor<PlayerTradeSceneUI>().sortUI.dropDown.value = 2;
        Step("Trade/Auto");
        Look("trade");
        // Five cards go and one comes back further down, so 60 cards become 55 and then 56, which
        // is the "cards - 4" there.
        Step("Trade/HandIn", () => team.playerCount == cards - 5);
        WaitForTradeEffect();
        Look("offer");
        Step("Place1/Card");
        // The details of an offered card can be looked at, but must not take clicks.
        Assert.False(user.WaitFor<PlayerDetailPopupUI>().canvasGroup.blocksRaycasts);
        Step("PlayerDetailPopupUI/Tab3");
        Back();
        Step("Buttons/Redraw");
        // Gold and cash are added up, so the check holds whichever of the two the redraw is paid
        // with.
        long wealth = UserInfo.Inst.gold + UserInfo.Inst.cash;
        Confirm(() => UserInfo.Inst.gold + UserInfo.Inst.cash < wealth);
        WaitForTradeEffect();
        Step("Buttons/Take", () => team.playerCount == cards - 4);
        Look("drawing");
        user.Press("TradeFxUI/Skip");
        WaitForTradeEffect();
        Look("traded");
        Step("Buttons/Ok");
    }

    void Decks()
    {
        Page(TeamManage.SceneType.TeamDeck);
        Assert.Equal(Manage.Utility.GetString(TeamManageSceneUI.decksText), user.Read("Title/Text"));
        Step("Deck1/Equip");
        Look("deck-team");
        Step("TeamDeckSelectPopupUI/Ok", () => team.roster.teamDecks.Count == 1);
        // A deck has one name, also in the question before it is lost.
        var deck = TeamDeckTBL.GetData(team.roster.teamDecks[0])!;
        Assert.Contains(deck.name, Manage.TeamDecks.Utility.GetDescByAutoLineup([deck]));
        Step("Deck2");
        Look("decks");

        // Moving cards must not cost them their deck points.
        Page(TeamManage.SceneType.BatterLineup);
        // Taken after the deck is equipped and before the order changes, to be compared value by
        // value afterwards.
        int[] points = DeckPoints();
        var first = team.roster.GetLineupBatters()[0];
        Step("BatterLineupSceneUI/Order");
        Step("Batter1/Card");
        Step("Batter2/Card");
        Step("BatterOrderChangePopupUI/Ok", () => team.roster.GetLineupBatters()[1] == first);
        // Without this the comparison would also pass if the deck gave nobody points and both
        // arrays held only zeros.
        Assert.Contains(points, value => value > 0);
        Assert.Equal(points, DeckPoints());

        // One sum for each batter of the roster, with 0 for a card that has no stats from a deck.
        static int[] DeckPoints() =>
            [.. team.players.GetRosterBatters().Select(card => card.playerStats.Get(PlayerBase.StatCategory.TeamDeck)?.stats.Sum() ?? 0)];
    }
}

public sealed class TeamManageTourTests : TourTest<TeamManageTour>;

public sealed class TeamManagePictures : TourPictures<TeamManageTour>;
