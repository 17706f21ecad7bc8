using Mission;
using Net;
using Shop;
using static Net.GProtocol;

namespace Server;

/// <summary>Personal offers: a special price that follows the calendar, and those that a player's progress earns him.</summary>
sealed class PersonalOffers : ShopHandlers
{
    const int offerSeconds = 2 * Calendar.secondsPerDay;

    /// <summary>How long new and returning players have their special price.</summary>
    const int welcomeSeconds = 3 * Calendar.secondsPerDay;

    /// <summary>The rows of <see cref="SpecialPriceShopTBL"/>.</summary>
    enum Special
    {
        Rookie = 1,
        Development,
        Weekend,
        Comeback,
    }

    /// <summary>The one special price that a player has now, and its end.</summary>
    internal static (ShopGoodsData goods, long ends)? SpecialPrice(Account who)
    {
        if (now < who.returned + welcomeSeconds)
            return Find(Special.Comeback, who.returned + welcomeSeconds);
        if (now < who.created + welcomeSeconds)
            return Find(Special.Rookie, who.created + welcomeSeconds);
        return Calendar.date.DayOfWeek switch
        {
            DayOfWeek.Wednesday => Find(Special.Development, Calendar.StartOf(Calendar.day + 1)),
            DayOfWeek.Saturday => Find(Special.Weekend, Calendar.StartOf(Calendar.day + 2)),
            DayOfWeek.Sunday => Find(Special.Weekend, Calendar.StartOf(Calendar.day + 1)),
            _ => null,
        };

        static (ShopGoodsData, long)? Find(Special special, long ends) =>
            Shelf(CategoryType.SpecialPrice).FirstOrDefault(row => row.specialUID == (int)special) is { } goods ? (goods, ends) : null;
    }

    /// <summary>The end of an offer that was made to him and is not closed. It may have passed.</summary>
    internal long? Ends(ShopGoodsData goods) =>
        db.One($"SELECT ends FROM shop_offer WHERE account = {me.id} AND goods = {goods.goodsUID} AND NOT closed", r => (long?)r.Long());

    public void N_USERCRM_CLOSE(N_USERCRM_CLOSE m) =>
        db.Run($"UPDATE shop_offer SET closed = 1 WHERE account = {me.id} AND goods = {m.nCRMUID} AND ends <= {now}");

    protected internal override void OnLogin(List<Event> events)
    {
        db.Run($"UPDATE shop_offer SET closed = 1 WHERE account = {me.id} AND ends <= {now} AND NOT closed");
        var load = events.OfType<E_LOAD_CRMDATA>().Single();
        foreach (var goods in Shelf(CategoryType.Condition))
            if (Ends(goods) is { } ends && Bought(goods) == 0)
                load.goods.Add(Row<ConditionGoodsRow>(goods, ends));
        Remember();
    }

    /// <summary>New offers wait for the lobby, since the client opens them at once.</summary>
    protected internal override void Summarize(A_MAINMENU_LOAD summary)
    {
        if (SpecialPrice(me) is var (special, ends))
        {
            summary.hasSpecial = true;
            summary.goodsUID = special.goodsUID;
            summary.buyLimit = special.buyLimit;
            summary.buyCount = Bought(special);
            summary.remainSec = Calendar.SecondsUntil(ends);
        }

        // One at a time, since each opens by itself at every login. The next follows when it is bought or its time is over.
        var shelf = Shelf(CategoryType.Condition).ToList();
        if (shelf.Find(goods => Ends(goods) > now && Bought(goods) == 0) is { } open)
        {
            // A client that was cut off right after the offer was made may have missed it.
            if (Memory<LatestOffers>().sentOver.TryGetValue(me.id, out var lost) && lost != connection.token)
                Tell(open, Ends(open)!.Value);
            return;
        }
        long end = now + offerSeconds;
        var made = shelf.Find(goods =>
            IsEarned(goods)
            && db.Run($"INSERT OR IGNORE INTO shop_offer (account, goods, ends) VALUES ({me.id}, {goods.goodsUID}, {end})") > 0
        );
        if (made != null)
            Tell(made, end);
    }

    void Tell(ShopGoodsData goods, long ends)
    {
        Push(new E_USERCRM_LIST { goods = [Row<ConditionGoodsRow>(goods, ends)] });
        Remember();
    }

    void Remember()
    {
        var (who, to, sent) = (me.id, connection.token, Memory<LatestOffers>());
        AfterCommit(() => sent.sentOver[who] = to);
    }

    /// <summary>The connection over which each player was told of his latest offer, by its token: the connection itself would stay in memory.</summary>
    sealed class LatestOffers
    {
        public readonly Dictionary<int, int> sentOver = [];
    }

    bool IsEarned(ShopGoodsData goods) =>
        ConditionShopTBL.GetData(goods.specialUID) is { } condition
        && Progress.Total(me, (MissionKind)condition.missionType) >= condition.missionClearVal;
}
