/*
 * Builds the words and picture names for a team, a series or a game from text ids, table rows and
 * the state of the season. The text methods choose an id and leave the wording to GetString or
 * GetStringFormat, and the overloads by team id look the team up and pass it to the overload that
 * takes a Team. Picture names are put together here and must match the assets by spelling.
 */
using static Manage.Utility;

namespace Season;

// Names, titles and pictures.
partial class Utility
{
    /// <summary>
    /// Some ids open a run that code reaches by adding to them: five series names from 2101011 and
    /// five from 2101016, and the divisions from 1100076. The texts of a run must stay consecutive.
    /// </summary>
    const int kestrelText = 1100074,
        ospreyText = 1100075,
        firstDivisionText = 1100076,
        numberText = 1100079,
        rangeText = 1100080,
        regularSeasonText = 1700011,
        postseasonText = 1700012,
        firstEnglishSeriesText = 2101011,
        firstSeriesText = 2101016,
        gameOfSeriesText = 2101021,
        seriesAndGameText = 2101022,
        allStarGameText = 2104008;

    const string RESC_PATH_SEASON_TEXTURE = "Texture/MainMenu/Season";

    public static string GetDifficultyName(int difficulty) =>
        SeasonDifficultyTBL.GetData(difficulty) is { } row ? GetString(row.nameStringTID) : "";

    /// <summary>
    /// The result stages reuse the name of the stage they close. PostSeason_A in English is 2101011
    /// + 3 = 2101014; any other stage asks for text 0.
    /// </summary>
    public static string GetSeriesName(Series series, bool isOnlyEng)
    {
        int first = isOnlyEng ? firstEnglishSeriesText : firstSeriesText;
        return GetString(
            series switch
            {
                Series.PennantRace or Series.PennantResult => first,
                Series.PostSeason_C => first + 1,
                Series.PostSeason_B => first + 2,
                Series.PostSeason_A => first + 3,
                Series.PostSeason_S or Series.SeriesResult => first + 4,
                _ => 0,
            }
        );
    }

    /// <summary>
    /// Only league 1 is tested; every other number gets the second name.
    /// </summary>
    static string GetLeagueName(int league) => GetString(league == 1 ? kestrelText : ospreyText);

    /// <summary>
    /// Division 2 gives 1100076 + 1 = 1100077. The range check keeps a bad number from running into
    /// the unrelated ids that follow.
    /// </summary>
    static string GetDivisionName(int division) =>
        GetString(division is >= 1 and <= Config.divisionCount ? firstDivisionText + division - 1 : 0);

    public static string GetTeamRankingText(int teamTID) => GetTeamRankingText(seasonMgr.teamMgr.FindTeam(teamTID));

    public static string GetTeamRankingText(Team? team) =>
        team == null ? "-" : $"{GetLeagueName(team.league)} {GetDivisionName(team.division)} {GetStringFormat(numberText, team.ranking)}";

    public static string GetTeamMatchResultText(int win, int lose) => GetStringFormat(rangeText, win, lose);

    /// <summary>
    /// An unknown id still gives a text, with 0 wins and 0 losses.
    /// </summary>
    public static string GetTeamMatchResultText(int teamTID) => GetTeamMatchResultText(seasonMgr.teamMgr.FindTeam(teamTID));

    static string GetTeamMatchResultText(Team? team)
    {
        var (wins, losses) = GetTeamMatchResult(team);
        return GetTeamMatchResultText(wins, losses);
    }

    /// <summary>The title of the user's game of this round.</summary>
    public static string GetMatchTitleText()
    {
        // Tested first, because the all-star game has a title of its own whatever the stage.
        if (seasonMgr.isPlayAllStar)
            return GetString(allStarGameText);
        // The game about to be played is one more than those already counted: after 41 games the
        // title says 42. Without a user team it says 1. The post-season title takes the English
        // series name and the round instead.
        return seasonMgr.isPennantRace
            ? GetStringFormat(gameOfSeriesText, (seasonMgr.userTeam?.gameCount ?? 0) + 1, seasonMgr.pennantRace.maxUserMatchCount)
            : GetStringFormat(seriesAndGameText, GetSeriesName(seasonMgr.seriesType, true), seasonMgr.roundNumber);
    }

    public static string GetMatchSubTitleText() =>
        seasonMgr.isPlayAllStar ? "" : GetString(seasonMgr.isPennantRace ? regularSeasonText : postseasonText);

    /// <summary>
    /// The final has one picture for both leagues; a stage outside the post-season gives an empty
    /// name.
    /// </summary>
    static string GetPostSeasonImageName(Series series, int league)
    {
        string name = league == 1 ? "Kestrel" : "Osprey";
        return series switch
        {
            Series.PostSeason_C => $"icon_{name}WC",
            Series.PostSeason_B => $"icon_{name}DS",
            Series.PostSeason_A => $"icon_{name}CS",
            Series.PostSeason_S => "icon_finalseries",
            _ => "",
        };
    }

    public static string GetPostSeasonImageNameByTeamTID(Series series, int teamTID) =>
        TeamInfoTBL.GetData(teamTID) is { } row ? GetPostSeasonImageName(series, row.leagueID) : "";

    /// <summary>The picture of the season on the lobby's page of modes.</summary>
    public static Texture? GetGameModeSelectSeasonTexture(int teamTID, int difficulty, int roundNo, Series series) =>
        AssetManager.LoadAsset<Texture>(RESC_PATH_SEASON_TEXTURE, PictureName(teamTID, difficulty, roundNo, series), true);

    /// <summary>
    /// The post-season pictures depend on the league, the regular season's on the difficulty and
    /// the coming round. Without a difficulty or its schedule, the picture is that of no season.
    /// </summary>
    static string PictureName(int teamTID, int difficulty, int roundNo, Series series)
    {
        const string noSeason = "sub_00_season";
        if (difficulty < 1 || SeasonDifficultyTBL.GetScheduleData(difficulty) is not { } schedule)
            return noSeason;
        // A team without a row compares as null == 1, which is false, and so gets the Osprey
        // pictures.
        bool isKestrel = TeamInfoTBL.GetData(teamTID)?.leagueID == 1;
        // The regular season looks one round ahead: with roundNo 41 it reads round 42, so an
        // all-star or home run round is shown before it is played. A round missing from the
        // schedule falls to the difficulty's picture, such as sub_03 for 3.
        return series switch
        {
            Series.PennantRace => schedule.dicRounds.GetValueOrDefault(roundNo + 1)?.type switch
            {
                SeasonScheduleData.Type.AllStar => "sub2_06_allstar",
                SeasonScheduleData.Type.Homerun => "sub2_07_homerun",
                _ => $"sub_0{difficulty}",
            },
            Series.PennantResult => $"sub_0{difficulty}",
            Series.PostSeason_C => isKestrel ? "sub2_08_wckestrel" : "sub2_09_wcosprey",
            Series.PostSeason_B => isKestrel ? "sub2_01_kestrelds" : "sub2_02_ospreyds",
            Series.PostSeason_A => isKestrel ? "sub2_03_kestrelcs" : "sub2_04_ospreycs",
            Series.PostSeason_S => "sub2_05_ws",
            _ => noSeason,
        };
    }
}
