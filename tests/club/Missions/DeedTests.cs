/*
 * Performs a deed for each mission kind through the server's own request handlers and checks that
 * its count rises by one. `Moves` does this and notes the kind in `moved`. At the end, the kinds
 * that the daily and achievement tables ask for are compared with `moved` and `seasonKinds`, so a
 * kind new to the tables fails the test until it is added to one of them. The deeds share one
 * account and one clock, and several need what earlier steps set up, so keep their order.
 */
using Match;
using Mission;
using Server;
using static Net.GProtocol;

namespace Tests.Missions;

/// <summary>Every kind that the tables ask for is moved by its deed.</summary>
public sealed class DeedTests : WorldTest
{
    const int pack = 9001001,
        legendPack = 9001005;

    /// <summary>Checked by the test that plays a whole season.</summary>
    static readonly MissionKind[] seasonKinds =
    [
        MissionKind.SeasonGame,
        MissionKind.SeasonWin,
        MissionKind.PostSeason,
        MissionKind.Championship,
        MissionKind.Hit,
        MissionKind.Homerun,
        MissionKind.StrikeOut,
    ];
    /// <summary>
    /// Filled by `Moves` after its assertion has held, and read by the last assertion of the test.
    /// </summary>
    static readonly HashSet<MissionKind> moved = [];

    /// <summary>
    /// Expects exactly one more, so a deed that is reported twice fails like one that isn't
    /// reported. The kind stands on both sides of the comparison only so that a failure names it.
    /// </summary>
    static void Moves<T>(MissionKind kind, Action<T> deed)
        where T : Handlers
    {
        long before = Deeds.Reported(servers, account, kind);
        servers.Run(deed, account);
        Assert.Equal((kind, before + 1), (kind, Deeds.Reported(servers, account, kind)));
        moved.Add(kind);
    }

    /// <summary>Ends a game as the match server does, with a run for the player.</summary>
    static void Win(RelayMode mode)
    {
        // The first manager serves as rival. Home's single run agrees with Home being passed to
        // `Finish` as the winner. It takes only the mode, so it can serve as the deed for each of
        // the three modes below.
        var (call, rival) = (mode.call, Managers.All(db)[0].id);
        var record = ((Matches)call.Create(typeof(Matches))).NewRecord(mode.mode, default, call.Find(rival)!, call.me);
        record.match.scores.Add(new() { side = FieldType.Home, runs = 1 });
        mode.Finish(call.me, new(record, FieldType.Home, gaveUp: false));
    }

    [Fact]
    public void Each_deed_moves_its_mission()
    {
        world.Enter("one", 1);
        world.Server(static () =>
        {
            int bronze = PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID;
            // Each call makes a new card, so no deed depends on one that an earlier deed has used.
            long NewCard() => Cards.Create(db, account, new(bronze)).uid;
            // Provides what the deeds below need: points for training and potential, just enough
            // experience for level 2, and three packs by mail. Two are ordinary, because
            // `CardDraft` and `CardCount` each open one.
            servers.Run(
                (Probe p) =>
                {
                    (p.me.training, p.me.potential, p.me.exp) = (100_000, 100_000, UserLevelTBL.GetMinExpFromLevel(2));
                    p.Give(p.me, MailKind.Office, [new(pack, 2), new(legendPack, 1)]);
                },
                account
            );
            Moves(MissionKind.LegendCount, (ItemInventory h) => h.R_ITEM_USE(new() { nItemID = legendPack, nItemCount = 1 }));
            Moves(MissionKind.CardDraft, (ItemInventory h) => h.R_ITEM_USE(new() { nItemID = pack, nItemCount = 1 }));
            // The same request as for `CardDraft`. `Moves` watches one kind at a time, so a deed
            // that moves two is done twice; the two versus kinds below do likewise.
            Moves(MissionKind.CardCount, (ItemInventory h) => h.R_ITEM_USE(new() { nItemID = pack, nItemCount = 1 }));
            Moves(MissionKind.UserLevel, (Profile h) => h.R_USER_LEVELUP_REWARD(new() { level = 2 }));
            Moves(MissionKind.Release, (CardInventory h) => h.R_PLAYER_RELEASE(new() { uids = [NewCard()] }));

            long card = NewCard();
            Moves(MissionKind.Enchant, (Enchanting h) => h.R_PLAYER_ENCHANT(new() { cardUID = card, materialUID = NewCard() }));
            R_PLAYER_TRANING training = new()
            {
                cardUID = card,
                noStep = 1,
                tryCount = 1,
                targetState = PlayerBase.Training.State.Good,
            };
            Moves(MissionKind.Training, (CardTraining h) => h.R_PLAYER_TRANING(training));
            long finished = Cards.Create(db, account, new(bronze, EnchantBasicStatData.maxEnchant)).uid;
            servers.Run((CardPotential h) => h.R_PLAYER_POTENTIAL_OPEN(new() { cardUID = finished }), account);
            // Which stat the opening gives isn't known beforehand, so it is read back from the
            // table.
            var stat = (PlayerStat)db.One($"SELECT stat FROM potential WHERE card = {finished} AND most > 0", r => r.Int());
            Moves(MissionKind.Potential, (CardPotential h) => h.R_PLAYER_POTENTIAL(new() { cardUID = finished, stat = stat }));

            List<CardKey> offered = [.. Enumerable.Range(0, 5).Select(_ => new CardKey { cardUID = NewCard() })];
            servers.Run((CardTrades h) => h.R_PLAYER_TRADE_START(new() { btGrade = 1, cards = offered }), account);
            // The trade's number is fetched by a load within the same handler, because the answer
            // to the start isn't kept.
            Moves(MissionKind.Trade, (CardTrades h) => h.R_PLAYER_TRADE_RESULT(new() { nTradeID = h.R_PLAYER_TRADE_LOAD(new()).nTradeID }));

            R_TRADE_REGIST listing = new() { playerUID = NewCard(), regGold = Prices.Today(bronze, 0) };
            Moves(MissionKind.MarketListing, (MarketSales h) => h.R_TRADE_REGIST(listing));
            // The card must have found a buyer before its sale can be collected: an hour passes
            // and the main menu is loaded in between.
            Calendar.Skip(TimeSpan.FromHours(1));
            servers.Run((Server.Lobby h) => h.R_MAINMENU_LOAD(new()), account);
            Moves(MissionKind.MarketSale, (MarketSales h) => h.R_TRADE_RETURN_PURCHASED(new() { tradeNo = Listing.Of(db, account)[0].no }));

            Moves<FriendlyRooms>(MissionKind.FriendGame, Win);
            servers.Run((League h) => h.R_PVPSIMUL_LOAD(new()), account);
            Moves<League>(MissionKind.VersusGame, Win);
            Moves<League>(MissionKind.VersusWin, Win);
            servers.Run((Ranked h) => h.R_PVPACTION_LOAD(new()), account);
            Moves<Ranked>(MissionKind.RankedWin, Win);

            // Moves the login to a new day, so that it counts as another attendance.
            Calendar.Skip(TimeSpan.FromDays(1));
            Moves(MissionKind.Attend, (Server.Login h) => h.R_USER_LOGIN(new()));

            var daily = Enumerable
                .Range(1, MissionDailyTBL.seasonCount)
                .SelectMany(MissionDailyTBL.GetDatas)
                // Whether a deck is equipped is no deed.
                .Where(static row => !row.isEnd && row.type != (int)MissionKind.Deck);
            var asked = daily.Select(static row => row.type).Concat(MissionAchievementTBL.GetDatas().Select(static row => row.type));
            Assert.Empty(asked.Select(static type => (MissionKind)type).Except(moved).Except(seasonKinds));
        });
    }
}
