/*
 * Step compares the ball holder, the pending throw and the state of each runner with what it saw
 * on its previous call, and passes a line to note where something differs. OrderedPlay calls it at
 * the end of each step.
 */
using Bench.Matches;
using Tarq.Mechanism;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Orders;

/// <summary>Tells what happens on the field between the user's orders: who has the ball, where he throws it, and what becomes of the runners.</summary>
sealed class FieldLog(Action<string> note)
{
    readonly Dictionary<E_PLAYER_POSITION, string> runners = [];
    E_PLAYER_POSITION lastHolder;
    bool wasThrowing;

    static string Name(E_PLAYER_POSITION role) => role.ToString()["ePP_".Length..];

    public void Step()
    {
        if (Match.UI.Hud.gameState is not (Match.GameStateType.Hit or Match.GameStateType.Control))
            return;
        var defense = PlayEngine.DEFENSE_MANAGER;
        // The string is filled from left to right, so the old holder is named before the
        // assignment replaces him.
        if (defense.BallHavePlayer != lastHolder)
            note($"    {Name(lastHolder)} > {Name(lastHolder = defense.BallHavePlayer)}, {PlayEngine.BALL_MANAGER.ballType}");
        var throws = defense.THROW_MANAGER;
        if (throws.IsPending && !wasThrowing)
            note($"    {Name(throws.Player!.DefenseRole)} will throw to {throws.Info.TargetBase}");
        wasThrowing = throws.IsPending;
        foreach (var runner in MatchWatcher.Runners())
        {
            string now =
                $"{runner.currState} {runner.currentBase}>{runner.targetBase}{(runner.isOut ? " out" : "")}{(runner.isScore ? " in" : "")}";
            // A role not seen before gives null, which differs from the text, so a runner's first
            // appearance is noted too.
            if (runners.GetValueOrDefault(runner.playerRole) == now)
                continue;
            runners[runner.playerRole] = now;
            note($"    {Name(runner.playerRole)} {now}");
        }
    }
}
