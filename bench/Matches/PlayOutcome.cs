using Match;

namespace Bench.Matches;

/// <summary>What a staged pitch came to.</summary>
/// <param name="outs">Made in this play.</param>
/// <param name="bases">Taken afterwards, as digits; none once the half-inning or the game is over.</param>
/// <param name="situations">What the scorer wrote down, in order.</param>
/// <param name="holders">The fielders who held the ball, in order.</param>
public sealed record PlayOutcome(
    int outs,
    int runs,
    string bases,
    HitResult hitResult,
    GameSituationType[] situations,
    E_PLAYER_POSITION[] holders,
    bool isGameOver
)
{
    public bool hasError => situations.Contains(GameSituationType.E);

    public override string ToString() =>
        $"{outs} out, {runs} in, bases '{bases}', {hitResult} [{string.Join(' ', situations)}] by [{string.Join(' ', holders)}]{(isGameOver ? ", game over" : "")}";
}
