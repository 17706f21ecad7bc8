namespace Server;

/// <summary>What one side did in one game, as far as missions count it.</summary>
/// <param name="strikeOuts">By its pitchers.</param>
public readonly record struct GameStats(bool won, int hits = 0, int homeRuns = 0, int runsBattedIn = 0, int strikeOuts = 0, int saves = 0)
{
    /// <summary>These figures come from a client, so no more of a kind are counted than a great game has.</summary>
    const int mostOfAFeat = 30;

    public static GameStats Of(TeamRecord record, bool won)
    {
        var (batters, pitchers) = (record.batterRecords, record.pitcherRecords);
        return new(
            won,
            Many(batters.Sum(static b => b.HIT)),
            Many(batters.Sum(static b => b[BatterRecord.Type.Homerun])),
            Many(batters.Sum(static b => b[BatterRecord.Type.RBI])),
            Many(pitchers.Sum(static p => p[PitcherRecord.Type.PStrikeOut])),
            Math.Clamp(pitchers.Sum(static p => p[PitcherRecord.Type.Save]), 0, 1)
        );
    }

    static int Many(int count) => Math.Clamp(count, 0, mostOfAFeat);
}
