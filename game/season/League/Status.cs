namespace Season;

/// <summary>What the season's screens are doing. A new season scene goes on from here.</summary>
public enum Status
{
    None,
    Create,
    Playing,
    Awards,
    Result,
    Ending,
    MatchDoing = 11,
    MatchResult,
    MatchResultEx,
    MatchFinish,
    Load_Info = 20,
    Load_Pitcher,
    Load_Batter,
    Load_Round,
    Load_RoundPS,
    HRDerbyStart = 30,
    HRDerbyPlaying,
    HRDerbyFinish,
    HRDerbyResult,
}

/// <summary>Why a season is given up; None when the user chose to.</summary>
public enum Break
{
    None,
    NextRoundError = 101,
    MainSceneError,
    UserMatchError,
}
