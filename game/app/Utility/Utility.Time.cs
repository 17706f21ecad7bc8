namespace Manage;

public static partial class Utility
{
    const int minute = 60,
        hour = 60 * minute,
        day = 24 * hour;

    public static string ToTimeString(long hour, bool bKor) =>
        hour < 24 ? GetStringFormat(bKor ? 1101007 : 1101003, (int)hour) : GetStringFormat(bKor ? 1101006 : 1101002, (int)(hour / 24));

    /// <summary>The largest unit that is left.</summary>
    public static string ToTimerString(ExpireTimer timer, bool bKor)
    {
        int first = bKor ? 1101006 : 1101002;
        return timer.totalSeconds switch
        {
            > day => GetStringFormat(first, timer.days),
            > hour => GetStringFormat(first + 1, timer.hours),
            > minute => GetStringFormat(first + 2, timer.minutes),
            _ => GetStringFormat(first + 3, timer.seconds),
        };
    }

    /// <summary>The two largest units that are left.</summary>
    public static string ToExpireTimerString(ExpireTimer timer) =>
        timer.totalSeconds switch
        {
            > day => GetStringFormat(1101017, timer.days, timer.hours),
            > hour => GetStringFormat(1101018, timer.hours, timer.minutes),
            > minute => GetStringFormat(1101019, timer.minutes, timer.seconds),
            _ => GetStringFormat(1101020, timer.seconds),
        };

    public static string GetExpireTime(ExpireTimer timer)
    {
        if (timer.days >= 1)
            return GetStringFormat(1101026, timer.days, timer.hours);
        if (timer.hours >= 1)
            return GetStringFormat(1101025, timer.hours, timer.minutes);
        return timer.minutes >= 1 ? GetStringFormat(1101024, timer.minutes, timer.seconds) : GetStringFormat(1101023, timer.seconds);
    }

    /// <summary>For what lasts less than a day.</summary>
    public static string GetExpireTimeEx(ExpireTimer timer) =>
        timer.hours < 1
            ? GetStringFormat(1101027, timer.minutes, timer.seconds)
            : GetStringFormat(1101028, timer.hours, timer.minutes, timer.seconds);

    public static string GetPassedTime(float second) =>
        second switch
        {
            < minute => GetStringFormat(1100089, 1),
            < hour => GetStringFormat(1100089, (int)(second / minute)),
            < day => GetStringFormat(1100090, (int)(second / hour)),
            _ => GetStringFormat(1100091, (int)(second / day)),
        };

    public static string GetClanMessageWriteTimeText(int sec) =>
        sec switch
        {
            > 30 * day => GetString(6000112),
            > day => GetStringFormat(6000113, sec / day),
            > hour => GetStringFormat(6000114, sec / hour % 24),
            > minute => GetStringFormat(6000115, sec / minute % 60),
            _ => GetString(6000116),
        };
}
