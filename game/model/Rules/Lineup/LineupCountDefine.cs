/// <summary>How many cards play where.</summary>
public static class LineupCountDefine
{
    public const int BatterLineupCount = 9;

    /// <summary>The starters, who pitch in turn.</summary>
    public const int PitcherLineupCount = 5;
    public const int SubBatterLineupCount = 5;

    /// <summary>Without a designated hitter the bench has one more.</summary>
    public const int SubBatterLineupCountEx = 6;
    public const int TotalBatterCount = 14;
    public const int TotalBatterCountEx = 15;
    public const int TotalPitcherCount = 12;
    public const int TotalCount = 26;

    // Nothing in the game uses this.
    public const int SubPitcherLineupCount = 7;
}
