using Engine;

namespace Tests.Engines;

public sealed class ClockTests : EngineTest
{
    static readonly DateTime day = new(2026, 4, 3, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>A date that was ahead for the first frame would keep what begins there on the screen for as long again.</summary>
    [Theory]
    [InlineData(45, 45)] // the program stood still
    [InlineData(3600, 0.02)] // the machine slept, and its stopwatch with it
    [InlineData(-600, 0.02)] // the date was set back
    [InlineData(0.02, 0.02)]
    public void The_first_frame_after_a_jump_has_the_right_date(double passed, double frame)
    {
        Clock.Reset(day);
        Clock.KeepDate(day.AddSeconds(passed), (float)frame);
        World.Step((float)frame);
        Assert.Equal(passed, (Clock.utcNow - day).TotalSeconds, 1.0);
    }
}
