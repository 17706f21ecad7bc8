/// <summary>An end time, polled by whoever shows or waits for it.</summary>
public struct ExpireTimer
{
    /// <summary>
    /// A default value is DateTime.MinValue, so a timer that was never set counts as expired.
    /// </summary>
    DateTime _expireTime;

    public ExpireTimer(int seconds) => _expireTime = After(TimeSpan.FromSeconds(seconds));

    public ExpireTimer(float seconds) => _expireTime = After(Span(seconds));

    public ExpireTimer(TimeSpan span) => _expireTime = After(span);

    /// <summary>Ends at an OLE automation date, which is local time.</summary>
    public ExpireTimer(double oleDate) => _expireTime = DateTime.FromOADate(oleDate);

    public readonly DateTime expireTime => _expireTime;

    /// <summary>Negative after the end.</summary>
    readonly TimeSpan remainTime => _expireTime - Clock.now;
    /// <summary>
    /// The end moment itself already counts as expired.
    /// </summary>
    public readonly bool isExpire => _expireTime <= Clock.now;

    /// <summary>
    /// These four are the parts of one span, not totals: with 90 minutes left, hours is 1 and
    /// minutes is 30. They stop at 0 because the parts of a negative span would be negative too.
    /// </summary>
    public readonly int days => isExpire ? 0 : remainTime.Days;
    public readonly int hours => isExpire ? 0 : remainTime.Hours;
    public readonly int minutes => isExpire ? 0 : remainTime.Minutes;
    public readonly int seconds => isExpire ? 0 : remainTime.Seconds;
    /// <summary>
    /// The totals are not held at 0 after the end; secondsSince needs the negative value and turns
    /// its sign.
    /// </summary>
    public readonly double totalHours => remainTime.TotalHours;
    public readonly double totalSeconds => remainTime.TotalSeconds;

    /// <summary>For something that was: how long ago, in whole seconds.</summary>
    public readonly int secondsSince => (int)Math.Clamp(-totalSeconds, 0, int.MaxValue);

    /// <summary>
    /// Zero seconds ends at the present moment, so isExpire is true at once; ActionTimer.Break uses
    /// that.
    /// </summary>
    public void Active(int seconds) => _expireTime = After(new TimeSpan(0, 0, seconds));

    public void Active(int hours, int minutes, int seconds) => _expireTime = After(new TimeSpan(hours, minutes, seconds));

    /// <summary>The shortest span is always over, the longest never.</summary>
    public void Active(TimeSpan span)
    {
        if (span == TimeSpan.MinValue)
            _expireTime = DateTime.MinValue;
        else if (span == TimeSpan.MaxValue)
            _expireTime = DateTime.MaxValue;
        else
            _expireTime = After(span);
    }

    /// <summary>
    /// The float extremes are mapped to the TimeSpan ones before Span is reached, as their ticks
    /// would not fit into a long.
    /// </summary>
    public void Active(float seconds) =>
        Active(
            seconds switch
            {
                float.MinValue => TimeSpan.MinValue,
                float.MaxValue => TimeSpan.MaxValue,
                _ => Span(seconds),
            }
        );

    /// <summary>
    /// A fixed date, not a span from now: 2.25 is 1 January 1900, 6:00.
    /// </summary>
    public void Active(double oleDate) => _expireTime = DateTime.FromOADate(oleDate);

    /// <summary>
    /// Goes by ticks to keep fractions: 1.5 seconds are 15,000,000 ticks.
    /// </summary>
    static TimeSpan Span(float seconds) => new((long)(seconds * TimeSpan.TicksPerSecond));

    /// <summary>
    /// Holds the end within what DateTime can express, where a plain addition would throw. The span
    /// is compared with the room left on either side, so the test itself can't overflow.
    /// </summary>
    static DateTime After(TimeSpan span)
    {
        var now = Clock.now;
        if (span > DateTime.MaxValue - now)
            return DateTime.MaxValue;
        return span < DateTime.MinValue - now ? DateTime.MinValue : now + span;
    }

    public override readonly string ToString() =>
        isExpire
            ? $"<color=orange>Expire</color>, {_expireTime:yy/MM/dd H:mm:ss}"
            : $"<color=green>Remain</color>, {_expireTime:yy/MM/dd H:mm:ss}, ( {days}d {hours}h {minutes}m {seconds}s )";

    // Nothing in the game uses these.
    public readonly double totalDays => remainTime.TotalDays;
    public readonly double totalMinutes => remainTime.TotalMinutes;
}
