using Match;

namespace Bench.Matches;

/// <summary>How a staged match stands when it begins. The default is the first pitch of a watched game.</summary>
public sealed record Situation
{
    /// <summary>The bases that are taken, as digits: "13" is first and third.</summary>
    public string bases { get; init; } = "";
    public int outs { get; init; }
    public int balls { get; init; }
    public int strikes { get; init; }
    public int inning { get; init; } = 1;

    /// <summary>With which the match began. Only the tests of the scorer heed it.</summary>
    public int firstInning { get; init; } = 1;
    public InningType half { get; init; } = InningType.Top;
    public int awayScore { get; init; }
    public int homeScore { get; init; }

    /// <summary>The speed stat of the runners on base; they are average without one.</summary>
    public int? runnerSpeed { get; init; }

    /// <summary>The same for the one who is closest to home, where he differs from the others.</summary>
    public int? leadRunnerSpeed { get; init; }

    /// <summary>The same for the batter.</summary>
    public int? batterSpeed { get; init; }
}
