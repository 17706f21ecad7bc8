/*
 * Turns a date and an optional game into what a calendar cell shows: whether the day is today,
 * which side the user is on and how the game ended. The longer constructor works out the side
 * first, because the result is read from that side.
 */
namespace Season;

/// <summary>One day of the user's calendar.</summary>
public readonly struct ScheduleDayInfo
{
    /// <summary>Max while there is none.</summary>
    public enum Result
    {
        W,
        L,
        D,
        Max,
    }

    public readonly DateTime date;
    public readonly MatchInfo? match;
    public readonly bool isValid,
        isToday,
        isAway;
    /// <summary>
    /// Set through a constructor only; default(ScheduleDayInfo) skips it and leaves the zero value,
    /// W, with isValid false.
    /// </summary>
    public readonly Result result = Result.Max;

    /// <summary>
    /// A bare date: isValid stays false, there is no game and the result stays Max.
    /// </summary>
    public ScheduleDayInfo(DateTime date) => this.date = date;

    public ScheduleDayInfo(DateTime date, MatchInfo? match, bool isToday, int userTeamTID)
    {
        (this.date, this.match, this.isToday, isValid) = (date, match, isToday, true);
        isAway = IsAway(match, userTeamTID);
        result = GetResult(match, isAway);
    }

    public int day => date.Day;
    public bool isAllStar => match is { isAllStar: true };
    public bool isMatchEnd => match is { isMatchEnd: true };

    public static bool IsAway(MatchInfo? match, int userTeamTID) =>
        match?.matchType switch
        {
            MatchInfo.Type.AS => Utility.IsSameLeague(userTeamTID, match.awayTeamTID),
            MatchInfo.Type.RS => match.awayTeamTID == userTeamTID,
            _ => false,
        };

    public static Result GetResult(MatchInfo? match, bool isAway)
    {
        if (match is not { isMatchEnd: true })
            return Result.Max;
        if (match.awayTeamScore == match.homeTeamScore)
            return Result.D;
        // The two comparisons agree when the user's side has more runs. At 3:5 with the user at
        // home, "away leads" is false and isAway is false, so it is W.
        return match.awayTeamScore > match.homeTeamScore == isAway ? Result.W : Result.L;
    }

    // Nothing in the game uses these.

    public bool isBreakDay => match == null;

    public bool isUser => match is { isUserMatch: true };
    public bool isHRDerby => match is { isHRDerby: true };
}
