namespace Server;

/// <summary>What one side did in one game, as far as missions count it.</summary>
/// <param name="strikeOuts">By its pitchers.</param>
public readonly record struct GameStats(bool won, int hits = 0, int homeRuns = 0, int runsBattedIn = 0, int strikeOuts = 0, int saves = 0)
{
    public static GameStats Of(TeamRecord record, bool won)
    {
        var (batters, pitchers) = (record.batterRecords, record.pitcherRecords);
        return new(
            won,
            batters.Sum(static b => b.HIT),
            batters.Sum(static b => b[BatterRecord.Type.Homerun]),
            batters.Sum(static b => b[BatterRecord.Type.RBI]),
            pitchers.Sum(static p => p[PitcherRecord.Type.PStrikeOut]),
            pitchers.Sum(static p => p[PitcherRecord.Type.Save])
        );
    }
}
