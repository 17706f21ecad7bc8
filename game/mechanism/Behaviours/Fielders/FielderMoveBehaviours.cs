namespace Tarq.Mechanism;

public sealed class PlayerDefenderStateChangeInning : PlayerStateMachineBase;

public sealed class PlayerDefenderStateCreate() : PlayerStateMachineBase("DEFENDER.CREATE");

public sealed class PlayerDefenderStateSituation() : PlayerStateMachineBase("DEFENDER.SITUATION");

/// <summary>A behaviour for the states of a live ball.</summary>
public abstract class PlayerDefenderStateBase() : PlayerStateMachineBase("DEFENDER.DEFENSE");

/// <summary>The motion neither moves nor turns the body.</summary>
public sealed class PlayerDefenderStateLockRotation : PlayerDefenderStateBase;

/// <summary>The motion only turns the body.</summary>
public sealed class PlayerDefenderStateLockMove_Rotation : PlayerDefenderStateBase
{
    public override void OnStateMove(Animator animator, StateInfo state, int layer) => model?.SetRotation(animator.rootRotation);
}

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

public sealed class PlayerDefenderStateRotationAndMove : PlayerDefenderStateBase
{
    public override void OnStateMove(Animator animator, StateInfo state, int layer) => FollowRootWithRotation(animator);
}

/// <summary>Slides the body straight ahead in the course of the motion.</summary>
public sealed class PlayerDefenderStateMoveZ : PlayerDefenderStateBase
{
    /// <summary>In metres.</summary>
    public float vectorZ;
    Vector3 startPos,
        targetPos;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        startPos = model?.GetFootStepPos_YZero() ?? default;
        targetPos = startPos + animator.transform.forward * vectorZ;
    }

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        model?.SetRotation(animator.rootRotation);
        model?.SetPosition(Vec.Lerp(startPos, targetPos, state.normalizedTime));
    }
}

/// <summary>Turns the body at once, for a motion that was made facing another way.</summary>
public abstract class PlayerDefenderStateTurn : PlayerDefenderStateBase
{
    protected const string shouldRotate = "ShouldRotate_OnExit";

    /// <summary>Degrees counter-clockwise, for a right-hander.</summary>
    public float Angle;
    public bool ifLockMove;
    Vector3 RootPosition_before;

    protected void Turn(Animator animator)
    {
        var body = animator.transform;
        body.LookAt(body.position + CalculateUtility.RotateVectorToAngle(body.forward, _actor is { isLeftHand: true } ? -Angle : Angle));
        RootPosition_before = animator.rootPosition - body.position;
    }

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        if (model != null && ifLockMove)
            return;
        Place(animator, animator.rootPosition - RootPosition_before);
        RootPosition_before = Vector3.Zero;
    }
}

public sealed class PlayerDefenderStateRotate : PlayerDefenderStateTurn
{
    public bool checkShouldRotate,
        ClearRotate,
        DontRecalcRotate;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (checkShouldRotate && !animator.GetBool(shouldRotate))
            return;
        if (ClearRotate)
            dPlayer?.ClearRotation(true);
        Turn(animator);
        if (!DontRecalcRotate)
            dPlayer?.ReCalculateRotate();
    }
}

public sealed class PlayerDefenderStateRotateOnExit : PlayerDefenderStateTurn
{
    public bool forceTurn,
        clearStartRotation = true;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => animator.SetBool(shouldRotate, false);

    public override void OnStateExit(Animator animator, StateInfo state, int layer)
    {
        if (!forceTurn && !animator.GetBool(shouldRotate))
            return;
        dPlayer?.ClearRotation(clearStartRotation);
        Turn(animator);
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
