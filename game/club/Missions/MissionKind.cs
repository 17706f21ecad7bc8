namespace Mission;

/// <summary>What a mission or an achievement counts.</summary>
public enum MissionKind
{
    Attend = 1,
    SeasonGame,
    SeasonWin,
    PostSeason,
    Championship,
    Hit,
    Homerun,
    StrikeOut,
    VersusGame,
    VersusWin,
    RankedWin,
    FriendGame,
    CardDraft,
    CardCount,
    LegendCount,
    Trade,
    Release,
    Enchant,
    Training,
    Potential,
    MarketSale,
    UserLevel,

    /// <summary>The day's other missions.</summary>
    End = 99,
}
