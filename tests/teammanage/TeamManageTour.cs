using Server;
using Tests.Driver;
using Tests.ServerSide;

namespace Tests.TeamManagement;

/// <summary>Goes through every page and popup, and looks at what each step did to the team.</summary>
public sealed class TeamManageTour : Tour
{
    const int whetstone = 9000201,
        spares = 60;

    public override string[] doors => ["Team"];

    static User.Team team => UserInfo.Inst.team;

    public override void Prepare(Servers servers, int account) =>
        servers.Run(
            (Probe p) =>
            {
                (p.me.cash, p.me.gold, p.me.training, p.me.potential) = (9000, 90000, 9000, 9000);
                p.me.Give(p.db, whetstone, 20);
                Cards.Add(
                    p.db,
                    p.me,
                    [.. PlayerTBL.all.Values.Where((_, i) => i % 13 == 0).Take(spares).Select(row => new NewCard(row.cardTID))]
                );
                Cards.Save(p.db, Cards.All(p.db, account)[0] with { enchant = 10 });
                long failed = Cards.Add(p.db, p.me, new NewCard(Cards.All(p.db, account)[1].cardTID))[0].uid;
                p.db.Run($"INSERT INTO failed_enchant VALUES ({account}, {failed}, 1, 0)");
            },
            account
        );

    protected override void Go()
    {
        user.Press("MainMenuSceneUI/Team");
        Lineups();
        Inventory();
        Growth();
        Trade();
        Page(TeamManage.SceneType.TeamDeck);
        user.Press("Deck/Equip");
        Look("deck-team");
        Step("TeamDeckSelectPopupUI/Team1", () => team.roster.teamDecks.Count == 1);
        Look("decks");

        // Moving cards must not cost them their deck points.
        Page(TeamManage.SceneType.BatterLineup);
        int[] points = DeckPoints();
        var first = team.roster.GetLineupBatters()[0];
        Step("BatterLineupSceneUI/Order");
        Step("Batter1/Card");
        Step("Batter2/Card");
        Step("BatterOrderChangePopupUI/Ok", () => team.roster.GetLineupBatters()[1] == first);
        Assert.Contains(points, value => value > 0);
        Assert.Equal(points, DeckPoints());

        static int[] DeckPoints() =>
            [.. team.players.GetRosterBatters().Select(card => card.playerStats.Get(PlayerBase.StatCategory.TeamDeck)?.stats.Sum() ?? 0)];
    }

    void Page(TeamManage.SceneType type)
    {
        user.WaitFor<TeamManage.TeamManageSceneUI>().OnChange((int)type);
        Settle();
    }

    void Settle()
    {
        user.WaitUntilGone("WaitingUI");
        user.Wait(0.6f);
    }

    void Step(string control, Func<bool>? outcome = null)
    {
        user.Press(control);
        user.Until($"{control} has had its effect", outcome ?? (() => true));
        Settle();
    }

    void Confirm(Func<bool> outcome)
    {
        user.WaitFor<MessagePopupUI>().OnOk();
        user.Until("the request has had its effect", outcome);
        Settle();
    }

    void Choose(Func<PlayerBase, bool> match)
    {
        var list = user.WaitFor<TeamManage.CardListUI>();
        list.onClick!(team.players.GetPlayers().First(match));
        Settle();
    }

    void Lineups()
    {
        Step("BatterLineupSceneUI/Starter6");
        Look("batting");
        Step("Actions/Details");
        Look("detail");
        Step("Owner/Lock", () => team.players.GetPlayers().Exists(card => card.isLock));
        Step("PlayerDetailPopupUI/Tab2");
        Look("positions");
        Step("PlayerDetailPopupUI/Tab3");
        Look("record");
        Back();
        Step("Actions/Replace");
        Look("replace");
        Back();
        Step("Side/Strength");
        Look("strength");
        Back();

        var shortstop = team.roster.GetLineupBatters().Single(card => card.batterPosition == PlayerPosition.SS);
        var sub = team.roster.GetLineupBatters()[9..].First(card => card.mainPosition == PlayerPosition.SS);
        Step("Actions/Replace");
        Choose(card => card == sub);
        Step("LineupChangePopupUI/Ok", () => sub.batterPosition == PlayerPosition.SS && shortstop.batterPosition == PlayerPosition.Max);

        var leadoff = team.roster.GetLineupBatters()[0];
        Step("BatterLineupSceneUI/Order");
        Step("Batter1/Card");
        Look("order");
        Step("Batter4/Card");
        Step("BatterOrderChangePopupUI/Ok", () => team.roster.GetLineupBatters()[3] == leadoff);
        Step("BatterLineupSceneUI/Auto");
        Look("auto");
        Step("AutoLineupPopupUI/Ok", () => team.roster.GetLineupBatters()[3] != leadoff);

        Page(TeamManage.SceneType.PitcherLineup);
        var staff = team.roster.GetLineupPitchers();
        Step("PitcherLineupSceneUI/Auto");
        Step("AutoLineupPopupUI/Ok", () => !team.roster.GetLineupPitchers().SequenceEqual(staff));
        Look("pitching");
        Assert.Equal(26, team.players.GetRosterPlayers().Count);
    }

    void Inventory()
    {
        Page(TeamManage.SceneType.PlayerInven);
        int cards = team.playerCount,
            room = UserInfo.Inst.maxPlayerInvenCount;
        Choose(card => card is { isIncludeRoster: false, isPitcher: false, isLock: false, enchant: 0 });
        Look("cards");
        Step("PlayerInvenSceneUI/Release");
        Confirm(() => team.playerCount == cards - 1 && UserInfo.Inst.training > 9000);
        Step("PlayerInvenSceneUI/Extend");
        Confirm(() => UserInfo.Inst.maxPlayerInvenCount > room);
    }

    void Growth()
    {
        Page(TeamManage.SceneType.PlayerGrowth);
        Look("failed");
        Step("Result/Next");
        long gems = UserInfo.Inst.cash;
        Confirm(() => UserInfo.Inst.cash == gems - EnchantRestoreTBL.GetNeedCost(1));
        Step("Result/Ok");
        Step("Info/Target");
        Look("targets");
        var target = team.players.GetRosterPlayers().First(card => card.enchant == 0);
        Choose(card => card == target);
        Step("Info/UseItem");
        Look("upgrade");
        Step("Info/Upgrade");
        Confirm(() => target.enchant == 1);
        Step("GrowthResultPopupUI/Skip");
        Look("upgraded");
        Step("Result/Ok");

        TeamManage.TeamManageScene.OnGrow(target);
        Look("develop");
        Step("PlayerGrowSelectPopupUI/Training");
        Assert.Same(target, user.WaitFor<TeamManage.PlayerTrainingSceneUI>().card.playerBase);
        Look("training");
        long points = UserInfo.Inst.training;
        Step("Info/Train");
        Confirm(() => UserInfo.Inst.training == points - TrainingStepTBL.GetData(1)!.needPoint);
        Step("Result/Ok");

        Page(TeamManage.SceneType.PlayerPotential);
        var best = team.players.GetPlayers().Single(card => card.enchant == 10);
        Choose(card => card == best);
        Step("Info/Open", () => best.potential.isValid);
        Step("Result/Ok");
        Step("Info/Grow", () => best.potential.stats.Sum(stat => stat.curStep) == 1);
        Look("potential");
        Step("Info/Repeat", () => best.potential.stats.Sum(stat => stat.curStep) > 1);
        Step("Run/Stop", () => !user.Sees("Run/Stop"));
        Step("Info/Open");
        Confirm(() => best.potential.stats.All(stat => stat.curStep == 0));
        user.WaitUntilGone("Run/Stop");
    }

    void Trade()
    {
        Page(TeamManage.SceneType.PlayerTrade);
        int cards = team.playerCount;
        Step("Trade/Auto");
        Look("trade");
        Step("Trade/HandIn");
        Confirm(() => team.playerCount == cards - 5);
        Look("offer");
        Step("TradeProcessPopupUI/Take", () => team.playerCount == cards - 4);
        Step("Result/Ok");
    }
}

public sealed class TeamManageTourTests : TourTest<TeamManageTour>;

public sealed class TeamManagePictures : TourPictures<TeamManageTour>;
