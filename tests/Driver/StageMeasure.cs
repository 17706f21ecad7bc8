using Bench.Matches;

namespace Tests.Driver;

/// <summary>Measures what is on the field while a staged match goes on.</summary>
public static class StageMeasure
{
    /// <summary>The largest value after any step; -1 when there was none.</summary>
    /// <param name="measure">Null in steps that don't count.</param>
    public static float LargestDuring(this MatchStage stage, Action play, Func<float?> measure)
    {
        float largest = -1;
        stage.onStepEnds = () => largest = Math.Max(largest, measure() ?? largest);
        play();
        return largest;
    }
}
