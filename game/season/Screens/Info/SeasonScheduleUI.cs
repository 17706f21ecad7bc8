/*
 * Draws the regular season's calendar and lets the user leaf through its months. Apply stores the
 * season and its schedule, picks the starting month and calls SetMonth, which the two arrow
 * buttons call as well. SetMonth moves selMonth, names the neighboring months and hands each cell
 * a ScheduleDayInfo, from which the cell decides what to show. Apply must have found a schedule
 * before the arrows are used, because they read the stored one.
 */
namespace Season;

/// <summary>The regular season's calendar, a month at a time.</summary>
public sealed class SeasonScheduleUI : UIBase
{
    /// <summary>The months' names follow this text.</summary>
    const int beforeJanuaryText = 2102023;

    public Button btn_PrevMonth = null!,
        btn_NextMonth = null!;
    public Text text_PrevMonth = null!,
        text_ThisMonth = null!,
        text_NextMonth = null!;
    public List<SeasonScheduleDayItemUI> lstItems = [];

    SeasonManager seasonMgr = null!;
    MatchSchedule schedule = null!;
    DateTime roundDate,
        selMonth;

    /// <summary>
    /// Days on which the user has something to see: an own game, the all-star game or the derby.
    /// Other teams' games stay off the calendar.
    /// </summary>
    public static bool IsUserDay(MatchInfo game) => game.isUserMatch || game.isAllStar || game.isHRDerby;

    public void Apply(SeasonManager sMgr)
    {
        if (sMgr.pennantRace.matchSchedule is not { } games)
            return;
        (seasonMgr, schedule) = (sMgr, games);
        bool isUnderWay = sMgr.seriesType == Series.PennantRace;
        // During the regular season the calendar opens on the current round's month, afterwards on
        // the schedule's last.
        selMonth = roundDate = isUnderWay ? SeasonDifficultyTBL.GetRoundDate(sMgr.difficulty, sMgr.roundNumber) : games.finalDate;
        SetMonth(0);
    }

    /// <summary>The first day of a month before or after the one shown. The schedule's last month leads on to its first.</summary>
    DateTime GetMonth(int delta)
    {
        // With a schedule from March to October, one step on from October gives 11, which is past
        // 10 and wraps to 3; one step back from March gives 2 and wraps to 10.
        int first = schedule.startDate.Month,
            last = schedule.finalDate.Month,
            month = selMonth.Month + delta;
        // The year never changes, so the schedule has to lie within one calendar year.
        return new(
            selMonth.Year,
            month < first ? last
                : month > last ? first
                : month,
            1
        );
    }

    void SetMonth(int delta)
    {
        // This also moves the date to the first of the month, even for a delta of 0. The search
        // for the first Sunday and the comparison in SetNeighbor both rely on that.
        selMonth = GetMonth(delta);
        UIUtil.SetText(text_ThisMonth, GetMonthStringTID(selMonth));
        SetNeighbor(btn_PrevMonth, text_PrevMonth, GetMonth(-1));
        SetNeighbor(btn_NextMonth, text_NextMonth, GetMonth(1));
        var games = GetMonthMatches(selMonth);
        // The grid starts on the Sunday on or before the first. DayOfWeek is 0 for Sunday, so a
        // month that begins on a Wednesday goes back 3 days.
        var sunday = selMonth.AddDays(-(int)selMonth.DayOfWeek);
        foreach (var (index, cell) in lstItems.Index())
        {
            var date = sunday.AddDays(index);
            // After the regular season roundDate is merely the last game day, so no cell is marked
            // as today.
            bool isToday = date == roundDate.Date && seasonMgr.seriesType == Series.PennantRace;
            var game = games.Find(game => game.matchDate.Date == date);
            // Cells that belong to the months before and after get only their date, without a
            // game.
            cell.Apply(date.Month == selMonth.Month ? new(date, game, isToday, seasonMgr.userTeamTID) : new(date));
        }
    }

    /// <summary>
    /// The month's number is the offset: April gives 2102023 + 4 = 2102027.
    /// </summary>
    public static int GetMonthStringTID(DateTime month) => beforeJanuaryText + month.Month;

    List<MatchInfo> GetMonthMatches(DateTime month) =>
        schedule.matchInfos.FindAll(game => game.matchDate.Month == month.Month && IsUserDay(game));

    void SetNeighbor(Button button, Text label, DateTime month)
    {
        // If the schedule covers a single month, both neighbors wrap to that month and the arrows
        // disappear.
        UIUtil.SetActive(button, month != selMonth);
        UIUtil.SetText(label, GetMonthStringTID(month));
    }

    public void OnClickPrevMonth() => SetMonth(-1);

    public void OnClickNextMonth() => SetMonth(1);
}

/// <summary>A day of the calendar.</summary>
public sealed class SeasonScheduleDayItemUI : UIBase
{
    const int awayScoreText = 2102023,
        homeScoreText = 2102135,
        noScoreText = 2102022;

    public Tarq.UI.UILabel text_Day = null!;
    public Text text_Score = null!,
        text_AwayMark = null!;
    public Image sprite_Today = null!,
        sprite_Ground = null!,
        sprite_Emblem = null!;
    public Tarq.UI.UISprite sprite_Result = null!;

    /// <summary>
    /// The special days are tested first, as they have emblems of their own. Otherwise it is the
    /// opponent's: the home team's when the user is away.
    /// </summary>
    public static string GetEmblemSpriteName(MatchInfo game, bool isAway) =>
        game.isHRDerby ? "S_HR_64"
        : game.isAllStar ? "S_AS_64"
        : TeamResourceTBL.GetData(isAway ? game.homeTeamTID : game.awayTeamTID)?.emblem_64 ?? "";

    public void Apply(ScheduleDayInfo day)
    {
        // False without a game as well as on derby day, which has an emblem but no score.
        bool hasScore = day.match is { isHRDerby: false };
        UIUtil.SetActive(sprite_Ground, day.isValid);
        UIUtil.SetActive(sprite_Today, day.isToday);
        UIUtil.SetActive(text_Day, day.isValid);
        UIUtil.SetActive(sprite_Emblem, day.match != null);
        UIUtil.SetActive(text_Score, hasScore);
        UIUtil.SetActive(text_AwayMark, hasScore && day.isAway);
        // Max stands for a game without a result here, so the result sprite stays hidden.
        UIUtil.SetActive(sprite_Result, hasScore && day.result != ScheduleDayInfo.Result.Max);
        SeasonView.SetNumber(text_Day, day.date.Day);
        text_Day.SetColorOption((int)day.date.DayOfWeek);
        // Cells are reused from month to month; the lines above have already hidden the emblem,
        // score and result of an empty day.
        if (day.match is not { } game)
            return;
        UIUtil.SetImage(sprite_Emblem, SpriteAtlasType.TeamMark64, GetEmblemSpriteName(game, day.isAway));
        UIUtil.SetText(text_Score, GetMatchScoreText(game, day.isAway));
        sprite_Result.SetColorOption((int)day.result);
    }

    static string GetMatchScoreText(MatchInfo game, bool isAway) =>
        game.isMatchEnd
            ? Manage.Utility.GetStringFormat(isAway ? awayScoreText : homeScoreText, game.awayTeamScore, game.homeTeamScore)
            : Manage.Utility.GetString(noScoreText);
}
