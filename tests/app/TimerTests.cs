/*
 * Checks the timers against game time, which Frames moves by a number of frames of a given length.
 * An ActionTimer runs its action only from Update, so its tests call that after each frame, while
 * an ExpireTimer is just read.
 */
using Engine;

namespace Tests.App;

public sealed class TimerTests : EngineTest
{
    [Fact]
    public void An_expire_timer_cuts_its_parts_down_and_ends_at_zero()
    {
        var timer = new ExpireTimer(90);
        // 89.5 seconds are left, shown as 1 minute 29. The next step ends at -1: minutes and
        // seconds stop at zero, but totalSeconds goes on below it.
        Frames(1, 0.5f);
        Assert.Equal((1, 29, false), (timer.minutes, timer.seconds, timer.isExpire));
        Frames(1, 90.5f);
        Assert.Equal((0, 0, true), (timer.minutes, timer.seconds, timer.isExpire));
        Assert.Equal(-1, timer.totalSeconds, 0.01);
        Assert.StartsWith("<color=orange>Expire</color>, ", timer.ToString());
    }

    [Fact]
    public void The_ends_of_the_range_never_and_always_expire()
    {
        ExpireTimer never = default,
            always = default,
            far = default;
        never.Active(float.MaxValue);
        always.Active(float.MinValue);
        far.Active(1e30f);
        Assert.Equal((false, true, false), (never.isExpire, always.isExpire, far.isExpire));
    }

    [Fact]
    public void A_repeating_timer_counts_from_the_call_that_saw_its_end()
    {
        var seen = new List<int>();
        int second = 0;
        var timer = new ActionTimer(5, () => seen.Add(second), true);
        for (second = 1; second <= 16; second++)
        {
            Frames(1, 1);
            timer.Update();
        }
        // The action captures the loop variable, so the list holds the seconds at which it ran.
        Assert.Equal([5, 10, 15], seen);
        timer.Break();
        Frames(1, 100);
        timer.Update();
        Assert.False(timer.isExpire);
        Assert.Equal(3, seen.Count);
    }

    [Fact]
    public void What_a_timers_action_arms_again_lasts()
    {
        int runs = 0;
        ActionTimer timer = null!;
        void Again()
        {
            runs++;
            // Arming happens inside the running action, so the timer must not clear itself
            // afterwards. Eleven seconds then give two runs, at 5 and 10.
            timer.Active(5, Again, false);
        }
        timer = new ActionTimer(5, Again, false);
        for (int i = 0; i < 11; i++)
        {
            Frames(1, 1);
            timer.Update();
        }
        Assert.Equal(2, runs);
    }

    [Fact]
    public void The_timers_of_the_game_live_between_start_and_end()
    {
        // Before Initialize a lookup returns null and logs an error.
        Assert.Null(AppTimer.GetTimer(AppTimer.Type.Daily));
        Assert.Contains("Timer find failed! : Daily", Assert.Single(TakeErrors()));
        AppTimer.Initialize();
        AppTimer.OnDaily(1);
        Assert.True(AppTimer.GetTimer(AppTimer.Type.Daily)!.isActive);
        AppTimer.Destroy();
    }
}
