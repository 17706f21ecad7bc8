using Match;

namespace Season;

/// <summary>The season's constants, and how the user last chose to play its games.</summary>
public static class Config
{
    public const int maxTeamCount = 30,
        maxLeagueCount = 2,
        divisionCount = 3,
        dayMaxMatchCount = 15;

    /// <summary>Teams in a group of the standings, and the number of groups.</summary>
    public const int maxRankCount = 5,
        maxRankGroup = 6;
    public const bool isDivisionRank = true;

    /// <summary>The worst rank that counts as a leader.</summary>
    public const int topRankMaxCount = 5;

    /// <summary>Places in the post-season for each league.</summary>
    public const int psEntryTeamCount = 6;
    public const int gamePlayInning = SetInfo.lastInning,
        gameExtendedInning = 255;

    /// <summary>Plate appearances and outs for each game of his team that qualify a player for a title.</summary>
    public const float regulationsBats = 3.1f,
        regulationsOuts = 3.0f;

    const string keyPlayStyle = "SeasonPlayStyle",
        keyPlayStartInning = "SeasonPlayStartInning",
        keySimulAutoCount = "SeasonSimulAutoCount",
        keyQuickAutoCount = "SeasonQuickAutoCount";
    const PlayStyle defPlayStyle = PlayStyle.None;
    public const int defPlayStartInning = 1,
        defSimulAutoCount = 1,
        defQuickAutoCount = 1,
        maxPlayStartInning = 9;

    public static int maxSimulAutoCount => SeasonModeDefineTBL.GetValue(SeasonModeDefineType.MaxSimulationCount);
    public static int maxQuickAutoCount => SeasonModeDefineTBL.GetValue(SeasonModeDefineType.MaxCompleteCount);

    public static PlayStyle regPlayStyle
    {
        get => (PlayStyle)Prefs.GetInt(keyPlayStyle, (int)defPlayStyle);
        set => Prefs.SetInt(keyPlayStyle, (int)value);
    }

    public static int regPlayStartInning
    {
        get => Prefs.GetInt(keyPlayStartInning, defPlayStartInning);
        set => Prefs.SetInt(keyPlayStartInning, value);
    }

    public static int regSimulAutoCount
    {
        get => Prefs.GetInt(keySimulAutoCount, defSimulAutoCount);
        set => Prefs.SetInt(keySimulAutoCount, value);
    }

    public static int regQuickAutoCount
    {
        get => Prefs.GetInt(keyQuickAutoCount, defQuickAutoCount);
        set => Prefs.SetInt(keyQuickAutoCount, value);
    }
}
