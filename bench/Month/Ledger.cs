using Mission;
using Server;
using Tools;

namespace Bench.Month;

enum Source
{
    SeasonGames,
    Missions,
    Attendance,

    /// <summary>The weeks of attendance for new players and for achievers.</summary>
    Welcomes,

    /// <summary>With the all-star game, the derby and the games of the post-season.</summary>
    SeasonPrizes,
    LeagueGames,
    LeaguePass,
    LeagueMissions,
    RankedGames,
    RankedWeeks,
    Levels,
    Achievements,
    Mail,
    Bags,
    Sales,

    /// <summary>Bought with pocket money.</summary>
    Store,
}

/// <summary>Reads what an account holds from the servers' database, and books each change to its source.</summary>
sealed class Ledger(Db db, int account)
{
    readonly Dictionary<(Source source, int item), long> earned = [];
    readonly Dictionary<Source, double> promised = [];

    public readonly List<string> seasons = [],
        faults = [];
    public readonly List<MissionKind> missionsLeft = [];

    public Account who => Account.Load(db, account)!;
    public int power => UserData.Power(db, who);
    public int cardCount => Server.Cards.All(db, account).Count;

    /// <summary>Gems that are earned and gems that are bought share one balance.</summary>
    static IEnumerable<Item> counted => Items.all.Where(static item => item != Items.freeCash && item != Items.exp);

    static IEnumerable<Item> packs => Items.all.Where(static item => item.effect == ItemEffectType.CardDraft);

    public long Held(Item item) => who.Held(db, item.id);

    /// <summary>For something that he needs now: notes that it has run dry.</summary>
    public bool Has(Item item)
    {
        if (Held(item) == 0)
            faults.Add($"day {Calendar.day + 1}: no {item.name.english} left");
        return Held(item) > 0;
    }

    /// <summary>What the work adds to his stocks is income from that source.</summary>
    public void Book(Source source, Action work)
    {
        int level = who.level;
        var before = counted.ToDictionary(static item => item.id, Held);
        work();
        // The client claims a new level by itself, in the middle of other things.
        for (int reached = who.level; level < reached; level++)
            foreach (var reward in UserLevelTBL.Find(row => row.level == level)!.rewards)
            {
                int item = reward.itemTID == Items.freeCash.id ? Items.cash.id : reward.itemTID;
                Add(Source.Levels, item, reward.itemCount);
                before[item] += reward.itemCount;
            }
        foreach (var item in counted)
            Add(source, item.id, Held(item) - before[item.id]);
    }

    void Add(Source source, int item, long count)
    {
        if (count > 0)
            earned[(source, item)] = earned.GetValueOrDefault((source, item)) + count;
    }

    /// <summary>Notes what the sheet says that a game is worth.</summary>
    public void Promise(Source source, double worth) => promised[source] = Promised(source) + worth;

    public double Promised(Source source) => promised.GetValueOrDefault(source);

    public long Earned(Source source, Item item) => earned.GetValueOrDefault((source, item.id));

    /// <summary>In gold, without the packs.</summary>
    public double Worth(Source source) => Worth(source, counted.Except(packs));

    public double WorthOfPacks(Source source) => Worth(source, packs);

    double Worth(Source source, IEnumerable<Item> items) => items.Sum(item => Earned(source, item) * item.worth);
}
