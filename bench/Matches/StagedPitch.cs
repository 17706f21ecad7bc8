using Match;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Bench.Matches;

/// <summary>What happens on one staged pitch. The default is a strike that the batter takes.</summary>
public sealed record StagedPitch
{
    /// <summary>The batter puts this ball in play.</summary>
    public BattedBall? hit { get; init; }

    /// <summary>He swings and misses.</summary>
    public bool misses { get; init; }
    public bool isOutsideZone { get; init; }
    public bool isInDirt { get; init; }
    public bool hitsBatter { get; init; }

    /// <summary>The bases whose runners go with the pitch, as digits. Null leaves it to the user's buttons.</summary>
    public string? steals { get; init; } = "";

    /// <summary>The pitcher throws to this base and does not pitch.</summary>
    public BaseType pickOff { get; init; } = BaseType.Max;

    /// <summary>Switches of the play engine. The mishaps that can be switched off are off, unless one of these asks for them.</summary>
    public Flag[] flags { get; init; } = [];
}
