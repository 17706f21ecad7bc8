using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>The league's season pass. Every reward is given once: when it is claimed, or by mail when the season is over.</summary>
sealed class SeasonPass : Handlers
{
    public A_PVPSIMUL_PASSREWARD R_PVPSIMUL_PASSREWARD(R_PVPSIMUL_PASSREWARD m)
    {
        var season = LeagueSeason.Of(db, me);
        if (m.passTermNo != season.passTerm)
            throw Refuse(Reason.Wrong);
        var answer = new A_PVPSIMUL_PASSREWARD();
        List<ItemUnit> items = [];
        foreach (var wanted in m.wanted)
        {
            var row =
                Steps(season).Find(step => step.rank == wanted.passRankNo && step.rewardType == wanted.passRewardType)
                ?? throw Refuse(Reason.Wrong);
            bool free = wanted.free && Take(season, row, isPremium: false, items);
            bool premium = wanted.premium && Take(season, row, isPremium: true, items);
            if (free || premium)
                answer.received.Add(new(row.rank, row.rewardType, free, premium));
        }
        if (answer.received.Count == 0)
            throw Refuse(Reason.NotNow);
        answer.items = Give(me, MailKind.Versus, Merged(Rows(items))).items;
        return answer;
    }

    /// <summary>Whether he has the premium pass of the running season.</summary>
    internal bool IsBought(Account who) => LeagueSeason.Find(db, who.id) is { premium: true } season && season.term == Calendar.term;

    /// <summary>For the shop: opens the premium rewards. Refuses when they are open already, or the season that he sees is over.</summary>
    internal void Unlock(Account who)
    {
        var season = LeagueSeason.Of(db, who);
        if (season.premium || season.term != Calendar.term)
            throw Refuse(Reason.NotNow);
        season.premium = true;
        season.Save(db);
    }

    internal List<PassRewardRow> Received(LeagueSeason season) =>
        db.All(
            $"SELECT rank, type, min(premium) = 0, max(premium) FROM league_pass WHERE account = {season.account} GROUP BY rank, type",
            r => new PassRewardRow(r.Int(), (byte)r.Int(), r.Bool(), r.Bool())
        );

    /// <summary>All that was earned and not claimed.</summary>
    internal List<ItemUnit> TakeRest(LeagueSeason season)
    {
        List<ItemUnit> items = [];
        foreach (var row in Steps(season))
        {
            Take(season, row, isPremium: false, items);
            Take(season, row, isPremium: true, items);
        }
        return items;
    }

    /// <summary>One row for each kind of item.</summary>
    internal static List<ItemRow> Merged(IEnumerable<ItemRow> rows) =>
        [.. rows.GroupBy(static row => row.itemTID).Select(static same => new ItemRow(same.Key, same.Sum(static row => row.count)))];

    static List<PvPSimulSeasonPassRewardData> Steps(LeagueSeason season) =>
        PvPSimulSeasonPassRewardTBL.GetListDataBySeason(season.passTerm) ?? [];

    /// <summary>Marks a reward as given and adds it to <paramref name="items"/>; false when it is not earned, or was given before.</summary>
    bool Take(LeagueSeason season, PvPSimulSeasonPassRewardData row, bool isPremium, List<ItemUnit> items)
    {
        if (season.points < row.point || (isPremium && !season.premium))
            return false;
        if (db.Run($"INSERT OR IGNORE INTO league_pass VALUES ({season.account}, {row.rank}, {(int)row.rewardType}, {isPremium})") == 0)
            return false;
        items.Add(isPremium ? row.item_Cost : row.item_Free);
        return true;
    }
}
