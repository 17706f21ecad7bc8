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

    /// <summary>A card was put on the market, sold or not.</summary>
    MarketListing,

    // The league's record missions, beside its games and wins.
    VersusHomerun,
    VersusRBI,
    VersusStrikeOut,
    VersusSave,

    /// <summary>1 once the user has founded or joined a club.</summary>
    ClubJoin = 50,

    /// <summary>1 while a team deck is equipped. Its mission is there until it is done once.</summary>
    Deck,

    /// <summary>The day's other missions.</summary>
    End = 99,
}
