/// <summary>What one enchant level adds to a family of cards, and all levels up to it.</summary>
public sealed class EnchantBasicStatData
{
    public const int maxEnchant = 10;
    /// <summary>
    /// Stats 0 to 5 count for pitchers, those from 6 up for batters, so the order of PlayerStat
    /// matters here.
    /// </summary>
    const int pitcherStats = 6;

    readonly int kind;
    readonly int title;
    public readonly int enchant;
    readonly int[] stats;
    readonly int[] acc_stats;
    public readonly int[] acc_stats_pitcher = new int[(int)PlayerStat.Max];
    readonly int[] acc_stats_batter = new int[(int)PlayerStat.Max];

    /// <summary>The text that describes the gain.</summary>
    public readonly int stringID;

    public EnchantBasicStatData(Cells c)
    {
        kind = c.Int();
        title = c.Int();
        enchant = c.Int();
        stats = c.Many((int)PlayerStat.Max, c.Int);
        stringID = c.Int();
        // A copy, so that Accrue can change the sums and leave this level's own gains alone.
        acc_stats = [.. stats];
    }

    public int key => MakeKey(kind, title);

    /// <summary>
    /// Kind 2 with title 3 gives 2 * 65536 + 3 = 131075. The mask keeps title from spilling into
    /// the bits of kind.
    /// </summary>
    public static int MakeKey(int kind, int title) => kind << 16 | title & 0xFFFF;

    /// <summary>The gains that count for the card's role.</summary>
    public int[] GetAccrueStats(bool isPitcher) => isPitcher ? acc_stats_pitcher : acc_stats_batter;

    /// <summary>
    /// The comparison with pitcherStats is made before the one with isPitcher: stat 2 gives the sum
    /// for a pitcher and 0 for a batter.
    /// </summary>
    static int CalcAccrueStat(PlayerStat stat, int thisValue, int accValue, bool isPitcher) =>
        (int)stat < pitcherStats == isPitcher && stat is >= 0 and < PlayerStat.Max ? thisValue + accValue : 0;

    /// <summary>
    /// The level below must have its own sums already. Gains of 0, 2 and 3 add up to 0, 2 and 5.
    /// </summary>
    public void Accrue(EnchantBasicStatData below)
    {
        for (int i = 0; i < stats.Length; i++)
        {
            acc_stats[i] = stats[i] + below.acc_stats[i];
            acc_stats_pitcher[i] = CalcAccrueStat((PlayerStat)i, stats[i], below.acc_stats[i], true);
            acc_stats_batter[i] = CalcAccrueStat((PlayerStat)i, stats[i], below.acc_stats[i], false);
        }
    }
}

/// <summary>The stat gains of enchanting. A family begins with level 0, which adds nothing.</summary>
public sealed class EnchantBasicStatTBL : GroupTable<EnchantBasicStatTBL, int, EnchantBasicStatData>
{
    EnchantBasicStatTBL() { }

    protected override EnchantBasicStatData Read(Cells c) => new(c);

    protected override int Key(EnchantBasicStatData row) => row.key;

    protected override bool Loaded()
    {
        foreach (var levels in datas.Values)
        {
            // Sums build on the level before, so the levels are sorted first, whatever their order
            // in the file. The lowest is not accrued and its sums by role stay 0.
            levels.Sort((a, b) => a.enchant.CompareTo(b.enchant));
            for (int i = 1; i < levels.Count; i++)
                levels[i].Accrue(levels[i - 1]);
        }
        return true;
    }

    public static EnchantBasicStatData? GetData(int kind, int title, int enchant)
    {
        // Negative arguments give null without a message; a family or level that isn't found is
        // logged.
        if (kind < 0 || title < 0 || enchant < 0)
            return null;
        return Find(EnchantBasicStatData.MakeKey(kind, title))?.Find(level => level.enchant == enchant)
            ?? Missing("EnchantBasicStat({1}, {2}, {3}) is not exists!", kind, title, enchant);
    }
}
