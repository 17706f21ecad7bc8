using Match;
using Mission;
using Server;
using Tests.Driver;
using Tests.ServerSide;
using static Net.GProtocol;

namespace Tests.Missions;

/// <summary>For the tests of each feature: what its deeds did to the missions.</summary>
static class Deeds
{
    /// <summary>The progress that a player's screens are told for a kind: of its achievement, else of its daily mission.</summary>
    public static long Reported(Servers servers, int account, MissionKind kind)
    {
        long count = 0;
        if (MissionAchievementTBL.Find(row => row.type == (int)kind) is { } data)
            servers.Run(
                (Achievements h) => count = h.R_USER_ACHIEVEMENT_LOAD(new()).achievements.Single(row => row.id == data.tID).count,
                account
            );
        else
            // Daily missions take turns, so today's may not ask for it.
            servers.Run((Probe p) => count = p.Progress.Today(p.me, kind), account);
        return count;
    }
}

/// <summary>Seasons, league and ranked games and the market are checked by the tests that play them.</summary>
public sealed class DeedTests : WorldTest
{
    const int pack = 9001001,
        legendPack = 9001005;

    static int account => db.One($"SELECT id FROM account WHERE NOT computer", r => r.Int());

    static void Moves<T>(MissionKind kind, Action<T> deed)
        where T : Handlers
    {
        long before = Deeds.Reported(servers, account, kind);
        servers.Run(deed, account);
        Assert.Equal((kind, before + 1), (kind, Deeds.Reported(servers, account, kind)));
    }

    static void EndFriendlyGame(FriendlyRooms rooms)
    {
        var (call, friend) = (rooms.call, Managers.All(db)[0].id);
        var matches = (Matches)call.Create(typeof(Matches));
        var record = matches.NewRecord(GameMode.ExerciseMatch, default, call.Find(friend)!, call.me);
        rooms.Finish(call.me, new(record, FieldType.Home, gaveUp: false));
    }

    [Fact]
    public void Each_deed_moves_its_mission()
    {
        world.Enter("one", 1);
        world.Server(static () =>
        {
            int bronze = PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID;
            long NewCard() => Cards.Create(db, account, new(bronze)).uid;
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
            var stat = (PlayerStat)db.One($"SELECT stat FROM potential WHERE card = {finished} AND most > 0", r => r.Int());
            Moves(MissionKind.Potential, (CardPotential h) => h.R_PLAYER_POTENTIAL(new() { cardUID = finished, stat = stat }));

            List<CardKey> offered = [.. Enumerable.Range(0, 5).Select(_ => new CardKey { cardUID = NewCard() })];
            servers.Run((CardTrades h) => h.R_PLAYER_TRADE_START(new() { btGrade = 1, cards = offered }), account);
            Moves(MissionKind.Trade, (CardTrades h) => h.R_PLAYER_TRADE_RESULT(new() { nTradeID = h.R_PLAYER_TRADE_LOAD(new()).nTradeID }));

            Moves<FriendlyRooms>(MissionKind.FriendGame, EndFriendlyGame);

            Calendar.Skip(TimeSpan.FromDays(1));
            Moves(MissionKind.Attend, (Server.Login h) => h.R_USER_LOGIN(new()));
        });
    }
}
