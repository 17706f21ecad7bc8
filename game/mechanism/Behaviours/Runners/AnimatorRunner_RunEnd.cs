/*
 * Watches which run-end state the animator leaves and sends the runner to the dugout if his run is
 * over. The constructor hashes the state paths below RUN_END into two groups, and OnStateExit
 * looks up the full path of the state just left in them. While a state plays, the body follows the
 * animation's root.
 */
namespace Tarq.Mechanism;

/// <summary>Sends a runner to the dugout when his run ends in an out or at home.</summary>
public sealed class AnimatorRunner_RunEnd : PlayerStateMachineBase
{
    /// <summary>After these he leaves only when he is out.</summary>
    readonly int[] onBase;
    /// <summary>
    /// Leaving one of these is enough, whatever isOut says.
    /// </summary>
    readonly int[] outOrHome;

    public AnimatorRunner_RunEnd()
        : base("ATTACKER.RUNNER.RUN_ACTION.RUN_END")
    {
        onBase = AddHashes(
            "BASE_1.NORMAL.normal_1b_end",
            "BASE_1.COMPETE_1.compete1_1b_return_end",
            "BASE_1.COMPETE_2.compete2_1b_return_end",
            "BASE_1.OVER_RETURN_1.over_return1_1b",
            "BASE_1.OVER_RETURN_2.over_return2_1b_end",
            "BASE_1.BREAK.normal_2b3b_end",
            "BASE_2_3.NORMAL.normal_2b3b_end",
            "BASE_2_3.BREAK.normal_2b3b_end",
            "BASE_2_3.HEAD_FIRST.safe",
            "BASE_2_3.LEG.safe",
            "BASE_2_3.OVER_RETURN.over_return_3b"
        );
        outOrHome = AddHashes(
            "BASE_4.TOUCH.out_move",
            "BASE_4.LEG.out_move",
            "BASE_4.HEAD_FIRST.out_move",
            "BASE_1.OUT.out_1b",
            "BASE_2_3.HEAD_FIRST.out_move",
            "BASE_2_3.LEG.out_move",
            "BASE_4.TOUCH.safe_move",
            "BASE_4.LEG.safe",
            "BASE_4.HEAD_FIRST.safe_move",
            "BASE_4.NORMAL.normal"
        );
        // The returned hashes are dropped: leaving a slide sends nobody off, and the names are
        // only registered for FindHash.
        AddHashes(
            "BASE_2_3.HEAD_FIRST.sliding",
            "BASE_2_3.LEG.sliding",
            "BASE_4.TOUCH.sliding",
            "BASE_4.LEG.sliding",
            "BASE_4.HEAD_FIRST.sliding"
        );
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer) => FollowRoot(animator);

    public override void OnStateMove(Animator animator, StateInfo state, int layer) => FollowRoot(animator);

    public override void OnStateExit(Animator animator, StateInfo state, int layer)
    {
        // A runner already on his way is not sent again.
        if (aiRunner == null || aiRunner.currState == RunnerState.MoveDugOut)
            return;
        // Leaving BASE_4.LEG.safe passes by itself, while BASE_2_3.LEG.safe passes only with isOut
        // set.
        if (outOrHome.Contains(state.fullPathHash) || aiRunner.isOut && onBase.Contains(state.fullPathHash))
            aiRunner.SetRunnerState(RunnerState.MoveDugOut, 0, false);
    }
}
