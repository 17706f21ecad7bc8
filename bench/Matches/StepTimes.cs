using Match;

namespace Bench.Matches;

/// <summary>
/// Times the fixed steps of matches, animators included and the watcher left out. A step's time is the processor time of its thread,
/// collections included, so that a busy machine doesn't count; what the compiler takes of it is told apart.
/// </summary>
sealed class StepTimes
{
    const double limitMs = 8;
    const int worstShown = 5;

    readonly record struct Step(Reading cost, int match, GameStateType into)
    {
        /// <summary>The compiler is timed by the clock, so a busy machine makes this too small in a step that compiles.</summary>
        public double ownMs => cost.ms - cost.compilerMs;

        public override string ToString() => cost.ToLine($"into {into} of match {match}");
    }

    readonly List<Step> slow = [];
    Step longestByClock;
    double liveMs;
    long bytes;
    int matches,
        liveSteps;

    /// <param name="look">Called after each step, on its own time.</param>
    public void Measure(MatchStage stage, Action<GameStateType>? look = null)
    {
        matches++;
        Reading start = default;
        stage.onStepBegins = () => start = Reading.now;
        stage.onStepEnds = () =>
        {
            Add(new(Reading.now - start, matches, stage.state));
            look?.Invoke(stage.state);
        };
        stage.PlayToEnd();
    }

    void Add(Step step)
    {
        if (step.into == GameStateType.Control)
            (liveMs, liveSteps) = (liveMs + step.cost.ms, liveSteps + 1);
        bytes += step.cost.bytes;
        if (step.cost.clockMs > longestByClock.cost.clockMs)
            longestByClock = step;
        if (step.cost.ms > 1)
            slow.Add(step);
    }

    public void Print()
    {
        static void Line(FormattableString text) => Console.WriteLine(FormattableString.Invariant(text));
        Line($"ms-a-step {liveMs / liveSteps:F3}");
        Line($"longest-step-ms {slow.Max(step => step.ownMs):F2}");
        foreach (var step in slow.OrderByDescending(step => step.ownMs).Take(worstShown))
            Console.WriteLine(step);
        Line($"steps-over-limit {slow.Count(step => step.ownMs > limitMs)}");
        Line($"longest-step-with-compiler-ms {slow.Max(step => step.cost.ms):F2}");
        Line($"steps-over-limit-with-compiler {slow.Count(step => step.cost.ms > limitMs)}");
        // If it worked for much less than that, the machine was busy with something else.
        Line($"longest-step-by-clock-ms {longestByClock.cost.clockMs:F2}");
        Console.WriteLine(longestByClock);
        Line($"allocated-mb-a-match {bytes / 1e6 / matches:F1}");
    }
}
