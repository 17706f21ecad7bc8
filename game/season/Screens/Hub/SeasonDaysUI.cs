/*
 * Draws a row of pennants for the user's games around today's. Days returns the games together
 * with an index for today, which Apply uses both to choose the stretch of games that fits the
 * flags and to tell past from coming. Each SeasonDayFlagUI then draws one game from the user's
 * side, be it home or away. In the regular season the index comes from the round number, in a
 * series from the games already ended.
 */
using static Manage.Utility;

namespace Season;

/// <summary>The user's games as pennants on a line, with today's in the middle.</summary>
public sealed class SeasonDaysUI : Component
{
    public List<SeasonDayFlagUI> flags = [];

    /// <summary>The user's days in this season or series, and which of them is today's.</summary>
    static (List<MatchInfo> games, int today) Days(SeasonManager sMgr)
    {
        // A missing schedule gives an empty list, not null.
        List<MatchInfo> games = [.. sMgr.pennantRace.matchSchedule?.matchInfos?.Where(SeasonScheduleUI.IsUserDay) ?? []];
        // The count of games in earlier rounds serves as the index of today's, which needs the
        // games in order of rounds. With games in rounds 1, 2 and 4 and the season at round 4, the
        // count is 2, the index of the third game.
        if (sMgr.seriesType == Series.PennantRace)
            return (games, games.Count(game => game.roundNumber < sMgr.roundNumber));
        // With no series to show, today lies one past the last game, so the line ends with the
        // last games and all count as past.
        if (sMgr.isPennantRace || sMgr.postSeason.FindScheduleByUserMatch(sMgr.seriesType) is not { } series)
            return (games, games.Count);
        // Once the series is decided, its unplayed games are dropped; until then they stay as
        // coming games.
        games = [.. series.matchSchedule?.matchInfos?.Where(game => game.isMatchEnd || !series.isSeriesEnding) ?? []];
        return (games, games.Count(game => game.isMatchEnd));
    }

    public void Apply(SeasonManager sMgr)
    {
        // With 7 flags and 100 games, today 50 starts the line at 50 - 3 = 47. Today 1 gives -2,
        // raised to 0, and today 99 gives 96, lowered to 93. With fewer games than flags the line
        // starts at 0.
        var (games, today) = Days(sMgr);
        // Near either end of the schedule the line stays full, and today moves along it.
        int first = Math.Clamp(today - flags.Count / 2, 0, Math.Max(0, games.Count - flags.Count));
        flags.Fill(
            games[first..],
            (flag, game) =>
            {
                // The place in the whole list and not in the line, since today counts from the
                // first game.
                int day = games.IndexOf(game);
                // A home run derby is never marked as ended.
                bool isPast = day < today || game.isMatchEnd;
                // The round has to match as well: if the user's next game is in a later round, he
                // has no game today and no flag is marked.
                flag.Apply(game, sMgr.userTeamTID, day == today && game.roundNumber == sMgr.roundNumber, isPast);
            }
        );
    }
}

/// <summary>A day of the season: a pennant in the opponent's colors, and the result or the side.</summary>
public sealed class SeasonDayFlagUI : Component
{
    const float todayScale = 1.2f,
        pastAlpha = 0.4f;
    const int gameNumberText = 2102044,
        sundayText = 2102011,
        derbyText = 115140006,
        allStarText = 115140007,
        awayText = 1100031,
        homeText = 1100032,
        todayText = 115140001,
        dateText = 115140002,
        resultText = 115140003;
    const int todayColor = 1,
        otherDayColor = 8;
    const string eventColors = "#46357E #FFC94A";

    public Text text_Date = null!,
        text_Result = null!;
    public CanvasGroup group_Flag = null!;
    public Image sprite_Flag = null!,
        sprite_Emblem = null!;

    public void Apply(MatchInfo game, int userTeamTID, bool isToday, bool isPast)
    {
        // The second test settles the side for games in which the user's team is not itself the
        // away team.
        bool isAway = game.awayTeamTID == userTeamTID || ScheduleDayInfo.IsAway(game, userTeamTID);
        UIUtil.SetText(text_Date, isToday ? GetString(todayText) : DayName(game));
        UIUtil.SetText(text_Result, Result(game, isAway));
        UIUtil.SetColor(text_Date, isToday ? todayColor : otherDayColor);
        UIUtil.SetColor(text_Result, isToday || isPast ? todayColor : otherDayColor);
        UIUtil.SetImage(sprite_Flag, SpriteAtlasType.Common, $"day-flag {Colors(game, isAway)}");
        UIUtil.SetImage(sprite_Emblem, SpriteAtlasType.TeamMark64, SeasonScheduleDayItemUI.GetEmblemSpriteName(game, isAway));
        UIUtil.SetAlpha(group_Flag, isPast ? pastAlpha : 1);
        UIUtil.SetLocalScale(group_Flag, isToday ? todayScale : 1);
    }

    /// <summary>
    /// Postseason games show their number, others the weekday and day. The weekday texts must
    /// follow each other from Sunday, which is 0: Wednesday is 3 and gives 2102014.
    /// </summary>
    static string DayName(MatchInfo game) =>
        game.matchType == MatchInfo.Type.PS
            ? GetStringFormat(gameNumberText, game.roundNumber)
            : GetStringFormat(dateText, GetString(sundayText + (int)game.matchDate.DayOfWeek), game.matchDate.Day);

    static string Result(MatchInfo game, bool isAway)
    {
        // Tested before the match end, so a derby shows its name and never a score. An all-star
        // game shows its name only until it has ended.
        if (game.isHRDerby)
            return GetString(derbyText);
        if (!game.isMatchEnd)
            return GetString(
                game.isAllStar ? allStarText
                : isAway ? awayText
                : homeText
            );
        // Puts the user's score first: an away game that ends 3 to 5 gives own 3 and other 5.
        var (own, other) = isAway ? (game.awayTeamScore, game.homeTeamScore) : (game.homeTeamScore, game.awayTeamScore);
        // The result's number is added to the first text, so the texts must stand in the order of
        // that enum.
        return GetStringFormat(resultText + (int)ScheduleDayInfo.GetResult(game, isAway), own, other);
    }

    static string Colors(MatchInfo game, bool isAway)
    {
        // The events are tested first, so no opponent is looked up for them; a team missing from
        // the table gets the event colors too.
        if (game.isHRDerby || game.isAllStar || TeamInfoTBL.GetData(isAway ? game.homeTeamTID : game.awayTeamTID) is not { } opponent)
            return eventColors;
        return SeasonView.Colors(opponent);
    }
}
