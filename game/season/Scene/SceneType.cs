namespace Season;

/// <summary>The pages of the season scene.</summary>
public enum SceneType
{
    SeasonLoad,
    SeasonMain,
    SeasonCreate,
    SeasonFinish,
    SeasonAwards,
    SeasonResult,
    SeriesFinish,
    MatchStart,
    MatchSimul,
    MatchResult,
    MatchFinish,
    AllStarGame,
    AllStarLineup,
    HRDerbyStart,
    HRDerbySimul,
    HRDerbyFinish,
    HRDerbyResult,
    Max,
}

/// <summary>Its popups, whose slots follow those of the pages.</summary>
public enum PopupType
{
    SeasonCreate = SceneType.Max,
    SeasonRSInfo,
    SeasonPSInfo,
    SeasonAward,
    SeasonRecord,
    MatchConfig,
    DetailRecord,
    SeasonPSMatchup,
    Max,
}

/// <summary>What an answer tells the current page.</summary>
public enum RefreshID
{
    SeasonCreate,
    MatchStart,
    MatchResult,
    MatchFinish,
    HRRoundCheck,
    HRRoundStart,
}
