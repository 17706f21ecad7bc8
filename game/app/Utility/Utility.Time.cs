/*
 * Puts durations into words, both the time left on an ExpireTimer and the time passed since an
 * event. Each method picks a unit by size, then fills the matching text through GetStringFormat.
 * The methods differ in how many units they show and in which set of texts they use, so a change
 * of wording in one screen need not touch another. Nothing is stored between calls.
 */
namespace Manage;

public static partial class Utility
{
    const int minutesAgoText = 1100089,
        hoursAgoText = 1100090,
        daysAgoText = 1100091,
        shortDaysText = 1101002,
        shortHoursText = 1101003,
        daysText = 1101006,
        hoursText = 1101007,
        daysAndHoursText = 1101017,
        hoursAndMinutesText = 1101018,
        minutesAndSecondsText = 1101019,
        secondsText = 1101020,
        secondsLeftText = 1101023,
        minutesAndSecondsLeftText = 1101024,
        hoursAndMinutesLeftText = 1101025,
        daysAndHoursLeftText = 1101026,
        minuteClockText = 1101027,
        hourClockText = 1101028,
        overMonthAgoText = 6000112,
        messageDaysAgoText = 6000113,
        messageHoursAgoText = 6000114,
        messageMinutesAgoText = 6000115,
        justNowText = 6000116;

    /// <summary>
    /// All in seconds: 60, 3600 and 86400.
    /// </summary>
    const int minute = 60,
        hour = 60 * minute,
        day = 24 * hour;

    /// <summary>
    /// The parameter hides the constant of the same name, so 24 and the division here count hours,
    /// not seconds. Days are rounded down: 47 hours give 1 day.
    /// </summary>
    public static string ToTimeString(long hour, bool bKor) =>
        hour < 24
            ? GetStringFormat(bKor ? hoursText : shortHoursText, (int)hour)
            : GetStringFormat(bKor ? daysText : shortDaysText, (int)(hour / 24));

    /// <summary>The largest unit that is left.</summary>
    public static string ToTimerString(ExpireTimer timer, bool bKor)
    {
        // Only the first number of each set is chosen here. The arms below add 1, 2 and 3 to it,
        // so the texts for days, hours, minutes and seconds must stay consecutive in both sets.
        int first = bKor ? daysText : shortDaysText;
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
            > day => GetStringFormat(daysAndHoursText, timer.days, timer.hours),
            > hour => GetStringFormat(hoursAndMinutesText, timer.hours, timer.minutes),
            > minute => GetStringFormat(minutesAndSecondsText, timer.minutes, timer.seconds),
            _ => GetStringFormat(secondsText, timer.seconds),
        };

    /// <summary>
    /// Goes by the timer's own days, hours and minutes, not by its total seconds, and stops at the
    /// first that is at least 1. Below a minute only the seconds are named.
    /// </summary>
    public static string GetExpireTime(ExpireTimer timer)
    {
        if (timer.days >= 1)
            return GetStringFormat(daysAndHoursLeftText, timer.days, timer.hours);
        if (timer.hours >= 1)
            return GetStringFormat(hoursAndMinutesLeftText, timer.hours, timer.minutes);
        return timer.minutes >= 1
            ? GetStringFormat(minutesAndSecondsLeftText, timer.minutes, timer.seconds)
            : GetStringFormat(secondsLeftText, timer.seconds);
    }

    /// <summary>For what lasts less than a day.</summary>
    public static string GetExpireTimeEx(ExpireTimer timer) =>
        timer.hours < 1
            ? GetStringFormat(minuteClockText, timer.minutes, timer.seconds)
            : GetStringFormat(hourClockText, timer.hours, timer.minutes, timer.seconds);

    /// <summary>
    /// Anything under a minute, zero included, counts as 1 minute. The casts cut off fractions: 150
    /// seconds are 2.5 minutes and show as 2.
    /// </summary>
    public static string GetPassedTime(float second) =>
        second switch
        {
            < minute => GetStringFormat(minutesAgoText, 1),
            < hour => GetStringFormat(minutesAgoText, (int)(second / minute)),
            < day => GetStringFormat(hoursAgoText, (int)(second / hour)),
            _ => GetStringFormat(daysAgoText, (int)(second / day)),
        };

    /// <summary>
    /// Whole division rounds down: 7500 seconds give 2 hours, 200000 give 2 days. Beyond 30 days,
    /// which is 2592000 seconds, the text carries no number, and up to one minute it is the "just
    /// now" text.
    /// </summary>
    public static string GetClanMessageWriteTimeText(int sec) =>
        sec switch
        {
            > 30 * day => GetString(overMonthAgoText),
            > day => GetStringFormat(messageDaysAgoText, sec / day),
            > hour => GetStringFormat(messageHoursAgoText, sec / hour % 24),
            > minute => GetStringFormat(messageMinutesAgoText, sec / minute % 60),
            _ => GetString(justNowText),
        };
}
