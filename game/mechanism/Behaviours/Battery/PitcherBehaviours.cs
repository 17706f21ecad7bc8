namespace Tarq.Mechanism;

public sealed class PlayerPitcherStateHold() : PlayerStateMachineBase("DEFENDER.PITCHER.P_HOLD")
{
    public override void OnStateMove(Animator animator, StateInfo state, int layer) => FollowRoot(animator);
}

/// <summary>Walks the pitcher back to the rubber, from wherever the pitch or a foul has left him.</summary>
public sealed class PlayerPitcherStateReturn() : PlayerStateMachineBase("DEFENDER.PITCHER.P_RETURN")
{
    const float degreesPerSecond = 240;

    /// <summary>Metres that the clip goes.</summary>
    public float travel = 1.5f;
    Vector3 start;
    float walked;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => (start, walked) = (animator.transform.position, 0);

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        // Who is sent elsewhere meanwhile is the play's to move, also while this walk fades out.
        if (!IsCurrent(animator, state, layer))
            return;
        var body = animator.transform;
        walked += animator.deltaPosition.Length();
        body.position = Vector3.Lerp(start, Instance.DEFENSE_MANAGER.pitchersPlace, Math.Min(1, walked / travel));
        // A batted ball may have made him turn.
        float askew = MathF.IEEERemainder(Vec.Yaw(-body.position) - Vec.Yaw(body.forward), 360),
            most = degreesPerSecond * Clock.delta;
        model?.SetRotation(
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, Math.Clamp(askew, -most, most) * Angles.toRadians) * body.rotation
        );
    }
}

/// <summary>Announces the start of the delivery, the release and its end, and carries the pitcher down the mound.</summary>
public sealed class PlayerPitcherStateThrow : PlayerStateMachineBase
{
    readonly int[] m_nMotionThrow,
        m_nMotionThrowEnd;

    public PlayerPitcherStateThrow()
        : base("DEFENDER.PITCHER.P_THROW")
    {
        m_nMotionThrow = AddHashes("P_throw_1", "P_throw_2", "P_homerun_derby_throw", "P_L_homerun_derby_throw");
        m_nMotionThrowEnd = AddHashes("P_throw_end", "P_homerun_derby_throw_end", "P_L_homerun_derby_throw_end");
    }

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (_actor == null)
            return;
        bool isReleased = m_nMotionThrowEnd.Contains(state.fullPathHash);
        if (m_nMotionThrow.Contains(state.fullPathHash))
            Raise(AnimatorEvent.Type.ThrowStart);
        if (isReleased)
        {
            Raise(AnimatorEvent.Type.Throw);
            Raise(AnimatorEvent.Type.CatcherCatchReady);
        }
        Claim(state);
    }

    public override void OnStateExit(Animator animator, StateInfo state, int layer)
    {
        if (m_nMotionThrow.Contains(state.fullPathHash))
            Raise(AnimatorEvent.Type.ThrowEnd);
    }

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        if (animator.IsInTransition(layer) || !HasClaim(state))
            return;
        animator.transform.position = animator.rootPosition;
        if (model == null)
            return;
        model.SetRotation(animator.rootRotation);
        if (dPlayer is { MoundCheckException: true })
            dPlayer.SetMoundCheckHeightModify(animator.rootPosition.Y);
    }
}
