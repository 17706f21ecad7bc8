/*
 * Tests how the game's day and week follow the local clock: at midnight, after the system clock is
 * set back, and after a move to another time zone. Calendar.Skip and Clock.Skip move time forward,
 * and Restart makes the servers take up the saved state again. MoveTo changes the zone of the
 * whole process, so the test that uses it has to put the old one back.
 */
using Engine;
using Server;

namespace Tests.ServerSide;

public class CalendarTests : ServerTest
{
    [Fact]
    public void Days_and_weeks_change_at_local_midnight()
    {
        // Days and weeks count from 0, so one second before the first week ends it is day 6 of
        // week 0.
        Calendar.Skip(TimeSpan.FromSeconds(Calendar.secondsToNextWeek - 1));
        Assert.Equal((6, 0, 1), (Calendar.day, Calendar.week, Calendar.secondsToNextDay));
        Calendar.Skip(TimeSpan.FromSeconds(1));
        Assert.Equal((7, 1, TimeSpan.Zero), (Calendar.day, Calendar.week, Calendar.ToLocal(Calendar.now).TimeOfDay));
        // A moment that has already come still counts as one second away, not zero.
        Assert.Equal(1, Calendar.SecondsUntil(Calendar.now));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(24 * 400 + 5)]
    public void When_the_clock_is_set_back_time_stands_for_less_than_a_day_even_across_a_restart(int hours)
    {
        Clock.Skip(TimeSpan.FromDays(2));
        NewPlayer("1").Dispose();
        long mark = Calendar.now;
        Clock.Reset(Clock.utcNow.AddHours(-hours));
        Restart();
        Assert.Equal((mark, 2), (Calendar.now, Calendar.day));
        // Whole days of the setback are dropped: 24 * 400 + 5 hours stand as long as 5. After 4
        // hours time still stands, and after 6 it has gone on for one, hence the 3600.
        Clock.Skip(TimeSpan.FromHours(4));
        Assert.Equal(mark, Calendar.now);
        Clock.Skip(TimeSpan.FromHours(2));
        Assert.Equal(mark + 3600, Calendar.now);
    }

    /// <summary>A new week that had begun in Tokyo goes on in New York, where it is still yesterday.</summary>
    [Fact]
    public void Who_travels_west_has_a_longer_day()
    {
        // Other systems take no time zone from the environment.
        if (!OperatingSystem.IsLinux())
            return;
        string? zone = Environment.GetEnvironmentVariable("TZ");
        try
        {
            MoveTo("Asia/Tokyo");
            Calendar.Skip(TimeSpan.FromSeconds(Calendar.secondsToNextWeek + 3600));
            NewPlayer("1").Dispose();
            Assert.Equal((7, 1), (Calendar.day, Calendar.week));
            MoveTo("America/New_York");
            Assert.Equal((7, 1), (Calendar.day, Calendar.week));
            // One o'clock in Tokyo is about noon of the day before in New York. Day 7 thus lasts
            // the 12 or 13 hours left of that day and the next 24.
            Assert.InRange(Calendar.secondsToNextDay, 24 * 3600, 48 * 3600);
            Calendar.Skip(TimeSpan.FromSeconds(Calendar.secondsToNextDay));
            Assert.Equal((8, TimeSpan.Zero), (Calendar.day, Calendar.ToLocal(Calendar.now).TimeOfDay));
        }
        finally
        {
            MoveTo(zone);
        }
    }

    void MoveTo(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        // .NET keeps the local zone in a cache, so without this the servers would restart in the
        // old one.
        TimeZoneInfo.ClearCachedData();
        Restart();
    }
}
