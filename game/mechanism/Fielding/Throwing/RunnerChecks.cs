using System.Diagnostics.CodeAnalysis;

namespace Tarq.Mechanism;

/// <summary>What the fielders ask about the runners.</summary>
static class RunnerChecks
{
    /// <summary>The runner on whom a play at this base would be made.</summary>
    public static RunnerAI? HeadingFor(MBaseType target) => AIFunc.GetBaseAheadRunner(target, false);

    /// <summary>Neither out nor home.</summary>
    public static bool IsLive([NotNullWhen(true)] this RunnerAI? runner) => runner is { isOut: false, isScore: false };

    public static bool IsBetweenBases([NotNullWhen(true)] this RunnerAI? runner) => runner.IsLive() && !runner.isBaseReach;

    public static bool IsInBattersBox(this RunnerAI runner) => runner.runState == RunDirection.OnBatterBox;

    /// <summary>Like <see cref="IsBetweenBases"/>, and true of a batter who has yet to leave the box.</summary>
    public static bool IsShortOfFirst([NotNullWhen(true)] this RunnerAI? runner) =>
        runner.IsLive() && (!runner.isBaseReach || runner.IsInBattersBox());

    /// <summary>Nobody is left to play on but, at most, the runner heading for this base.</summary>
    public static bool IsLastPlayAt(MBaseType target) =>
        AIFunc.GetRunnerCount(RunnerCountType.alive_include_batter) switch
        {
            0 => true,
            1 => HeadingFor(target).IsLive(),
            _ => false,
        };
}
