using Bench.Matches;
using Match;

namespace Tests.Driver;

/// <summary>One row of the staged plays: a situation, a pitch, and what any fan expects of it.</summary>
/// <param name="outs">Made in the play.</param>
/// <param name="bases">Taken afterwards, as digits; null when it may go either way.</param>
/// <param name="logged">What the scorer must write down; null for nothing at all.</param>
public sealed record StagedPlay(Situation situation, StagedPitch pitch, int outs, int runs, string? bases, GameSituationType? logged)
{
    /// <summary>Anything else that must hold.</summary>
    public Func<PlayOutcome, bool> also { get; init; } = static _ => true;

    public bool IsMetBy(PlayOutcome outcome) =>
        (outcome.outs, outcome.runs) == (outs, runs)
        && (bases == null || outcome.bases == bases)
        && (logged is { } entry ? outcome.situations.Contains(entry) : outcome.situations.Length == 0)
        && also(outcome);
}

/// <summary>
/// Plays a row under several seeds and the watcher. A failing play is drawn to artifacts/plays; PENNANT_TRACE=1 draws every play, and
/// PENNANT_SEEDS sets the number of seeds.
/// </summary>
public abstract class StagedPlayTest : EngineTest
{
    static readonly int seeds = int.TryParse(Environment.GetEnvironmentVariable("PENNANT_SEEDS"), out int given) ? given : 10;
    static readonly bool drawsAll = Environment.GetEnvironmentVariable("PENNANT_TRACE") == "1";

    /// <param name="prepare">Is given each stage before its pitch.</param>
    protected void Check(string name, StagedPlay play, Action<MatchStage>? prepare = null)
    {
        var failures = new List<string>();
        int excused = 0;
        for (int seed = 1; seed <= seeds; seed++)
        {
            using var stage = new MatchStage(seed);
            stage.Begin(play.situation);
            prepare?.Invoke(stage);
            var outcome = stage.Play(play.pitch);
            bool isMet = outcome != null && play.IsMetBy(outcome);
            // Fielders are human: an error that nobody asked for excuses the result, but no broken rule.
            bool isExcused = !isMet && outcome is { hasError: true } && play.logged != GameSituationType.E;
            excused += isExcused ? 1 : 0;
            bool isGood = (isMet || isExcused) && stage.watcher.faults.Count == 0;
            if (!isGood)
                failures.Add(
                    $"seed {seed}: {outcome?.ToString() ?? "stuck"}{string.Concat(stage.watcher.faults.Select(static fault => $"\n    {fault}"))}"
                );
            if (drawsAll || !isGood && failures.Count == 1)
                stage.trace!.Save(Path.Combine(WindowTest.Artifacts(), "plays", $"{name}-{seed}.png"));
            if (!isGood && failures.Count == 1)
                failures[0] += $"\n{stage.trace}";
        }
        // The watcher has reported them.
        TakeErrors();
        Assert.True(failures.Count == 0, $"{name}: {failures.Count} of {seeds} seeds fail\n{string.Join('\n', failures)}");
        Assert.True(excused * 3 <= seeds, $"{name}: errors in {excused} of {seeds} plays");
    }
}
