/*
 * Turns the catcher's motions into match events and resets him when he waits again. Entering a
 * return state raises the event for the base that the ball goes to, while the strikeout throws
 * also move his body with the clip.
 */
namespace Tarq.Mechanism;

/// <summary>Announces the catcher's throw back to the pitcher, or to first or third after a strikeout.</summary>
public sealed class PlayerCatcherStateReturn : PlayerStateMachineBase
{
    /// <summary>
    /// Ordered like the numbers of the END states: HD_STRIKEOUT_THROW_1_END raises CatcherReturn1B,
    /// 2 CatcherReturn and 3 CatcherReturn3B. Reordering either list sends the throw to another
    /// base.
    /// </summary>
    static readonly AnimatorEvent.Type[] afterStrikeOut =
    [
        AnimatorEvent.Type.CatcherReturn1B,
        AnimatorEvent.Type.CatcherReturn,
        AnimatorEvent.Type.CatcherReturn3B,
    ];

    readonly int[] m_nMotionThrow_Return,
        m_nSO_ac,
        m_nSO_end;

    public PlayerCatcherStateReturn()
        : base("DEFENDER.CATCHER.C_RETURN")
    {
        m_nMotionThrow_Return = AddHashes("HD_return_1", "HD_return_15", "HD_return_16", "HD_return_17");
        m_nSO_ac = AddHashes(Enumerable.Range(1, 3).Select(i => $"HD_STRIKEOUT_THROW_{i}_AC"));
        m_nSO_end = AddHashes(Enumerable.Range(1, 3).Select(i => $"HD_STRIKEOUT_THROW_{i}_END"));
    }

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (m_nMotionThrow_Return.Contains(state.fullPathHash))
            Raise(AnimatorEvent.Type.CatcherReturn);
        // IndexOf gives -1 for a state that is no strikeout ending, and the pattern then fails.
        // The AC states raise nothing, so the event waits for the END state.
        if (Array.IndexOf(m_nSO_end, state.fullPathHash) is >= 0 and var index)
            Raise(afterStrikeOut[index]);
    }

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        // Both halves of a strikeout throw move him; the ordinary returns do not.
        if (m_nSO_ac.Contains(state.fullPathHash) || m_nSO_end.Contains(state.fullPathHash))
            FollowRoot(animator);
    }
}

/// <summary>The catcher who goes back into his crouch is reset.</summary>
public sealed class PlayerCatcherStateWait() : PlayerStateMachineBase("DEFENDER.CATCHER.C_WAIT")
{
    public override void OnStateMachineEnter(Animator animator, int pathHash)
    {
        // Entering a machine with another hash must not reset him.
        if (pathHash == m_nStateMachineHash)
            _actor?.Reset();
    }
}
