namespace Tarq.Mechanism;

public sealed class PlayerDefenderStateCreate() : PlayerStateMachineBase("DEFENDER.CREATE");

public sealed class PlayerDefenderStateSituation() : PlayerStateMachineBase("DEFENDER.SITUATION");

/// <summary>A behaviour for the states of a live ball.</summary>
public abstract class PlayerDefenderStateBase() : PlayerStateMachineBase("DEFENDER.DEFENSE");

/// <summary>The motion neither moves nor turns the body.</summary>
public sealed class PlayerDefenderStateLockRotation : PlayerDefenderStateBase;

/// <summary>The motion only moves the body, and never off the field.</summary>
public sealed class PlayerDefenderStateLockRotation_Move : PlayerDefenderStateBase
{
    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => ForgetPlace();

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        if (model == null || dPlayer == null)
        {
            FollowRoot(animator);
            return;
        }
        animator.appliesRootMotion = true;
        if (!IsCurrent(animator, state, layer))
            return;
        if (!IsMovedByPlay(animator))
            dPlayer.SetPosition_CheckOutSide(animator.rootPosition);
        NotePlace(animator);
    }
}

/// <summary>For the run starts that the play turns away from their target: drops that turn, since the gait itself faces the way he runs.</summary>
public sealed class PlayerDefenderTurnIntoRun : PlayerDefenderStateBase
{
    /// <summary>Seconds within which the turn of a run start begins.</summary>
    const float startWindow = 0.3f;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => m_Timer.Active = true;

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        m_Timer.AddDeltaTime();
        if (m_Timer.Time < startWindow && IsCurrent(animator, state, layer))
            dPlayer?.ClearRotation(true);
    }
}
