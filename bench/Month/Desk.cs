/*
 * Does a day's errands for one player over a connection of its own, in two rounds around the
 * season's games. The first collects attendance, mail and sales and tops up the tickets. The
 * second plays the other matches, claims what they earned, and only then spends, trains and sells.
 * Requests go through Ask, and balances come from the ledger, which reads the database anew, so
 * each loop sees what its last request changed.
 */
using Mission;
using Net;
using Server;
using Tools;
using static Net.GProtocol;

namespace Bench.Month;

/// <summary>
/// The player away from the season's screens. He acts only by requests to the game server; what a client would show him, he reads
/// from its database. A refusal ends the run, for he asks only for what he has earned or can pay.
/// </summary>
sealed partial class Desk : IDisposable
{
    /// <summary>Kept back for tomorrow's tickets and the market's fees, and for a failed upgrade.</summary>
    const int goldReserve = 15_000,
        gemReserve = 100;

    readonly Servers servers;
    readonly Ledger ledger;
    readonly BareClient client;
    readonly string playerID;

    Db db => servers.db;

    public Desk(Servers servers, string playerID, Ledger ledger)
    {
        (this.servers, this.playerID, this.ledger) = (servers, playerID, ledger);
        client = new(SERVER_TYPE.GSERVER, servers.ports.game, () => servers.Step());
        client.Greet();
        Ask(new R_ACCOUNT_LOGIN { playerID = playerID, clientVersion = Engine.Host.version });
    }

    public void BeforeSeasonGames()
    {
        Ask(new R_USER_ATTEND_LOAD()).tracks.FindAll(static track => track.attendNextSec == 0).ForEach(Attend);
        ledger.Book(Source.Mail, CollectMail);
        ledger.Book(Source.Sales, CollectSales);
        // One purchase at most, down to his last gold; if it fails, he plays only as many games as
        // he has tickets for.
        if (ledger.Held(Items.quickTicket) < Economy.gamesADay)
            Buy(Items.quickTicket, Shop.BuyMethod.Gold, reserve: 0);
    }

    public void AfterSeasonGames()
    {
        PlayLeague();
        PlayRanked();
        ClaimRewards();
        BuyPacks();
        ledger.Book(Source.Bags, OpenItems);
        // True only when he wants a star and can't pay for it; then Upgrade is skipped to leave
        // the gold alone. BuyStar also returns true when nothing suitable is on offer.
        bool isSaving = NeedsStar() && !BuyStar();
        // Comes before cards are given up, because spares protects those in the line-up, and a
        // card from today's packs may belong there.
        SetLineups();
        GiveUpCardsForMissions();
        if (!isSaving)
            Upgrade();
        Train();
        RaisePotential();
        ChooseDecks();
        ledger.Book(Source.Sales, SellSpares);
        // Training, releases and listings can complete missions, so he claims once more before
        // noting what is left.
        ClaimRewards();
        ledger.missionsLeft.AddRange(MissionsLeft().Select(static left => left.kind));
    }

    /// <summary>
    /// Any result but 0 throws. A failed upgrade isn't such a refusal: it comes back as an answer
    /// with isSuccess false.
    /// </summary>
    A Ask<A>(Request<A> request)
        where A : Answer, new()
    {
        var answer = client.Ask(request);
        return answer.result == 0 ? answer : throw new InvalidOperationException($"{request.GetType().Name} is refused: {answer.result}");
    }

    void Attend(AttendRow track)
    {
        bool isForAll = AttendActiveTBL.Find(row => row.attendID == track.attendID)!.attendType == Attendance.AttendType.AllUser;
        var claim = new R_USER_ATTEND_REWARD
        {
            attendID = track.attendID,
            attendTermNo = track.term,
            attendDay = track.attendDay + 1,
        };
        ledger.Book(isForAll ? Source.Attendance : Source.Welcomes, () => Ask(claim));
    }

    void CollectMail()
    {
        // Page 1 is read anew after each batch, so the loop relies on received mail leaving the
        // list, and ends when the page is empty.
        while (Ask(new R_MAIL_LIST { nPageNo = 1 }).mails is { Count: > 0 } mails)
            if (Ask(new R_MAIL_RECV { mails = mails.ConvertAll(static mail => (mail.uID, mail.mailItemType)) }).overCount > 0)
                throw new InvalidOperationException("There is no room for the cards in the mail.");
    }

    void ClaimRewards()
    {
        ledger.Book(Source.Levels, ClaimLevels);
        ledger.Book(Source.Missions, ClaimMissions);
        ledger.Book(Source.Achievements, ClaimAchievements);
        ledger.Book(Source.Mail, CollectMail);
    }

    void ClaimLevels()
    {
        // The account is read anew each time. At level 4 with the experience for level 6, he asks
        // for 5, then 6.
        while (ledger.who is var who && who.exp >= UserLevelTBL.GetMinExpFromLevel(who.level + 1))
            Ask(new R_USER_LEVELUP_REWARD { level = who.level + 1 });
    }

    void ClaimMissions()
    {
        while (Ask(new R_USER_MISSION_LOAD()) is var daily && daily.missions.Find(row => IsDue(daily.seasonNo, row)) is { id: > 0 } due)
            Ask(new R_USER_MISSION_REWARD { missionID = due.id });

        static bool IsDue(int set, DailyMissionRow row) =>
            row.isRecv == 0 && row.count >= MissionDailyTBL.GetDatas(set).Single(data => data.tID == row.id).condition;
    }

    /// <summary>The day's missions that aren't done yet, and how often their deed is still to be done.</summary>
    List<(MissionKind kind, int times)> MissionsLeft()
    {
        var daily = Ask(new R_USER_MISSION_LOAD());
        return
        [
            .. from data in MissionDailyTBL.GetDatas(daily.seasonNo)
            join row in daily.missions on data.tID equals row.id
            where row.count < data.condition
            select ((MissionKind)data.type, data.condition - row.count),
        ];
    }

    /// <summary>
    /// A kind that is done or not among the day's missions finds the default tuple, so its times
    /// are 0.
    /// </summary>
    int TimesLeft(MissionKind kind) => MissionsLeft().Find(left => left.kind == kind).times;

    void ClaimAchievements()
    {
        foreach (var row in Ask(new R_USER_ACHIEVEMENT_LOAD()).achievements)
        {
            var goal = new Achievement(1).Add(MissionAchievementTBL.GetDatas().Single(data => data.tID == row.id));
            goal.SetCurValue(row.count);
            // Counts the levels up on a local goal, without loading again: from lv 2, with a count
            // that clears the next two levels, he asks for 3 and 4.
            for (goal.SetLevel(row.lv); goal.GetState() == State.Clear; goal.SetLevel(goal.level + 1))
                Ask(new R_USER_ACHIEVEMENT_REWARD { id = row.id, lv = goal.level + 1 });
        }
    }

    /// <summary>The smallest amount on sale for that money; false when it would take his reserve, or is sold out.</summary>
    bool Buy(Item item, Shop.BuyMethod method, long reserve)
    {
        var goods = ShopGoodsTBL.all.Values.Where(row => row.itemTID == item.id && row.buyMethod == method).MinBy(row => row.itemCount)!;
        var bought = Ask(new R_SHOPPRODUCT_LIST { btCategory = goods.category }).bought;
        // A buyLimit of 0 means no limit.
        bool isSoldOut = goods.buyLimit > 0 && bought.Exists(row => row.goodsUID == goods.goodsUID && row.buyCount >= goods.buyLimit);
        long money = method switch
        {
            Shop.BuyMethod.Cash => ledger.who.cash,
            Shop.BuyMethod.Mileage => ledger.who.mileage,
            _ => ledger.who.gold,
        };
        // With 15,500 gold, a price of 600 and a reserve of 15,000, only 14,900 would be left, so
        // he doesn't buy. Free goods are checked against his gold as well.
        if (isSoldOut || money - goods.price < reserve)
            return false;
        Ask(new R_SHOPPRODUCT_PURCHASE { uid = goods.goodsUID, count = 1 });
        return true;
    }

    /// <summary>A silver pack a day, and gold packs with his gems and mileage. The rest of his gold goes into upgrades.</summary>
    void BuyPacks()
    {
        // Each call buys one lot at most, and a false result is passed over.
        Buy(Items.purse, Shop.BuyMethod.Free, 0);
        Buy(Items.Pack(2), Shop.BuyMethod.Gold, goldReserve);
        Buy(Items.Pack(3), Shop.BuyMethod.Cash, gemReserve);
        Buy(Items.Pack(3), Shop.BuyMethod.Mileage, 0);
    }

    void OpenItems()
    {
        foreach (var item in Items.packs.Select(static pack => pack.item).Concat([Items.purse, Items.kitbag]))
            if (ledger.Held(item) is > 0 and var count)
                Ask(new R_ITEM_USE { nItemID = item.id, nItemCount = (int)count });
    }

    public void Dispose()
    {
        client.Dispose();
        // Lets the servers take note of the closed connection.
        servers.Step();
    }
}
