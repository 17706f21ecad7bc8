/// <summary>A card's twelve stats as printed, before it grows.</summary>
public sealed class PlayerStatData
{
    public readonly int cardTID;
    public readonly int[] stats;
    public readonly int runSpeed;
    public readonly int avgPitcherStat;
    public readonly int avgBatterStat;

    public PlayerStatData(Cells c)
    {
        cardTID = c.Int();
        // One column lies between the id and the stats; passing over it keeps the later reads on
        // their cells.
        c.Skip();
        stats = c.Many((int)PlayerStat.Max, c.Int);
        runSpeed = c.Int();
        // The split at 6 follows PlayerStat, where P_Control to P_Recovery are 0 to 5 and
        // B_Contact to D_Throw are 6 to 11. Whole division drops the fraction: a sum of 425 gives
        // 70.
        avgPitcherStat = stats[..6].Sum() / 6;
        avgBatterStat = stats[6..].Sum() / 6;
    }
}

/// <summary>The stats of every card.</summary>
public sealed class PlayerStatTBL : KeyedTable<PlayerStatTBL, int, PlayerStatData>
{
    PlayerStatTBL() { }

    protected override PlayerStatData Read(Cells c) => new(c);

    protected override int Key(PlayerStatData row) => row.cardTID;

    /// <summary>
    /// Stands in for each stat, speed or average of a card that has no row, so callers get a usable
    /// number instead of null.
    /// </summary>
    static int lowest => (int)GameGlobal.minStatusLimit;

    public static PlayerStatData? GetData(int cardTID) => Find(cardTID, "player({1}) is not exists!");

    /// <summary>The table's own array, to be copied and not changed.</summary>
    public static int[] GetPlayerStats(int cardTID) => GetData(cardTID)?.stats ?? [.. Enumerable.Repeat(lowest, (int)PlayerStat.Max)];

    public static int GetPlayerRunSpeed(int cardTID) => GetData(cardTID)?.runSpeed ?? lowest;

    /// <summary>
    /// The caller chooses the half of the stats; the card's own position is not looked at here.
    /// </summary>
    public static int GetPlayerAvgStat(int cardTID, bool isPitcher) =>
        GetData(cardTID) is { } row
            ? isPitcher
                ? row.avgPitcherStat
                : row.avgBatterStat
            : lowest;
}
