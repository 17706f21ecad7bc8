/*
 * Judges a play once it is over, from notes taken while it runs. Steps in the Control state note
 * when the ball and the runners reached the plate; the first step in another state counts the play
 * and clears the notes. Print divides the totals by the number of matches.
 */
using Match;
using Tarq.Mechanism;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Matches;

/// <summary>Counts what a fan hopes to see now and then. A change of the tables can make it vanish without breaking a rule.</summary>
sealed class PlaySights
{
    /// <summary>Seconds between runner and ball at the plate that still make a close play.</summary>
    const float closeAtHome = 1;

    readonly SortedDictionary<string, int> counts = new()
    {
        ["infielder-leaps"] = 0,
        ["catcher-takes-pop"] = 0,
        ["catcher-takes-grounder"] = 0,
        ["out-at-home"] = 0,
        ["safe-at-home"] = 0,
        ["sacrifice-fly-tries"] = 0,
    };
    /// <summary>
    /// When a runner scored, or -1 if he was put out at home.
    /// </summary>
    readonly Dictionary<E_PLAYER_POSITION, float> homeAt = [];
    /// <summary>
    /// 0 until a fielder holds the ball at home.
    /// </summary>
    float ballAtHome;
    bool isPlay;

    static DefenseManager defense => PlayEngine.DEFENSE_MANAGER;

    /// <summary>Called after each fixed step.</summary>
    public void Look(GameStateType state)
    {
        if (state == GameStateType.Control)
        {
            isPlay = true;
            NoteHome();
        }
        else if (isPlay)
        {
            // Must come before the clearing, since it reads both notes.
            CountPlay();
            isPlay = false;
            homeAt.Clear();
            ballAtHome = 0;
        }
    }

    void NoteHome()
    {
        if (
            ballAtHome == 0
            && defense.THROW_CATCH_MANAGER is { Base: MBaseType.BaseH, Player: { } receiver }
            && defense.BallHavePlayer == receiver.DefenseRole
        )
            ballAtHome = defense.CurTime;
        // A runner stays scored or out in later steps, so TryAdd keeps the first time.
        foreach (var runner in MatchWatcher.Runners())
            if (runner.isScore || runner.isOut && runner.targetBase == MBaseType.BaseH)
                homeAt.TryAdd(runner.playerRole, runner.isOut ? -1 : defense.CurTime);
    }

    void CountPlay()
    {
        // An out at home takes precedence over a close score. With the ball there at 7.2 and a
        // runner at 6.5, the gap of 0.7 is under 1 and counts as safe.
        if (ballAtHome > 0 && homeAt.ContainsValue(-1))
            counts["out-at-home"]++;
        else if (ballAtHome > 0 && homeAt.Values.Any(time => MathF.Abs(time - ballAtHome) < closeAtHome))
            counts["safe-at-home"]++;
        if (defense.HIT_CATCH_MANAGER is not { PlayDone: true, CatchPlayer: { } catcher, MotionData: { } motion } plan)
            return;
        if (catcher.isInfielder && motion.MotionName.Contains("jump"))
            counts["infielder-leaps"]++;
        if (catcher.DefenseRole == E_PLAYER_POSITION.ePP_C)
            counts[plan.IsFly ? "catcher-takes-pop" : "catcher-takes-grounder"]++;
        // A runner who scored or was put out at home counts as a try.
        if (plan.IsFly && !catcher.isInfielder && homeAt.Count > 0)
            counts["sacrifice-fly-tries"]++;
    }

    public void Print(int matches)
    {
        foreach (var (name, count) in counts)
            Console.WriteLine(FormattableString.Invariant($"{name} {(double)count / matches:F2} a match"));
    }
}
