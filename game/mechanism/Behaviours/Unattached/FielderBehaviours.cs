namespace Tarq.Mechanism;

// No state of assets/Animators has these behaviours: the play itself turns and moves its fielders.
// Give one to a state by its name, and move it out of this folder.

public sealed class PlayerDefenderStateChangeInning : PlayerStateMachineBase;

/// <summary>The motion only turns the body.</summary>
public sealed class PlayerDefenderStateLockMove_Rotation : PlayerDefenderStateBase
{
    public override void OnStateMove(Animator animator, StateInfo state, int layer) => model?.SetRotation(animator.rootRotation);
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

/// <summary>A fielder who runs back for a fly looks ahead again once the ball is beyond him.</summary>
public sealed class PlayerDefenderStateRunWatchBack : PlayerDefenderStateBase
{
    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => dPlayer?.SetParameterBool("RunWatchFront", false);

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (dPlayer?.ballOrCatcherPos?.Invoke().Flat().Length() > dPlayer?.FootStepPos.Length())
            dPlayer!.SetParameterBool("RunWatchFront", true);
    }
}

/// <summary>Goes back to standing once so much of the motion has been played.</summary>
public sealed class PlayerDefenderSetIdle : PlayerStateMachineBase
{
    public bool PosChange;
    float TargetRate = 1;

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        if (!IsCurrent(animator, state, layer))
            return;
        if (PosChange)
            model?.SetPosition((model.GetPosition() + animator.deltaPosition).Flat());
        if (state.normalizedTime >= TargetRate)
            animator.SetTrigger("Idle");
    }
}

/// <summary>Twists the body by an angle in the course of a motion.</summary>
public sealed class PlayerDefenderBodyCalibrate : PlayerStateMachineBase
{
    /// <summary>In degrees, for a right-hander.</summary>
    public float CalibrationAngle;

    /// <summary>Normalized times.</summary>
    public float StartTime,
        EndTime = 1;
    public bool PosChange,
        setIdle = true;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => Claim(state);

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        if (PosChange)
            model?.SetPosition((model.GetPosition() + animator.deltaPosition).Flat());
        if (setIdle && IsCurrent(animator, state, layer) && state.normalizedTime >= 1)
            dPlayer?.AddActAnimation(Instance.DEFENSE_MANAGER.CurTime, "Idle");
    }

    public override void OnStateIK(Animator animator, StateInfo state, int layer)
    {
        if (animator.IsInTransition(layer) || !HasClaim(state))
            return;
        float angle = Vec.Lerp(
            0,
            _actor!.isLeftHand ? -CalibrationAngle : CalibrationAngle,
            (state.normalizedTime - StartTime) / (EndTime - StartTime)
        );
        animator.bodyRotation = Angles.ToRotation(new(0, angle, 0)) * animator.bodyRotation;
    }
}

/// <summary>A catch whose own motion goes on to the return throw: announces when the ball changes hands and when it leaves.</summary>
public sealed class PlayerCatcherStateBlocking() : PlayerStateMachineBase("DEFENDER.CATCHER.C_CATCH")
{
    const float stoppedSpeed = 0.1f;

    /// <summary>Seconds from entering the state.</summary>
    public float AttachTime,
        ReturnThrowTime;
    int CurrentPlayID = -1;
    bool bAttach,
        bThrow,
        bStop;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (dPlayer == null)
            return;
        m_Timer.Active = true;
        CurrentPlayID = dPlayer.playKey;
        bAttach = bThrow = bStop = false;
        dPlayer.SetParameterFloat("CatcherMultiplier", 1);
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (bStop)
            return;
        m_Timer.AddDeltaTime();
        if (dPlayer == null || !IsSamePlay(CurrentPlayID))
            return;
        bool isAtBatOver = Instance.INFO_CONTAINER.hitResult is HitResult.Balls or HitResult.StrikeOut or HitResult.HitByPitch;
        if (isAtBatOver || dPlayer.GetParameterBool("bHit"))
        {
            bStop = true;
            dPlayer.SetParameterFloat("CatcherMultiplier", stoppedSpeed);
            return;
        }
        if (!dPlayer.GetParameterBool("bCatcherCatchEnd"))
            return;
        Announce(ref bAttach, AttachTime, AnimatorEvent.Type.AttachBall2Hand);
        Announce(ref bThrow, ReturnThrowTime, AnimatorEvent.Type.CatcherReturn);
    }

    void Announce(ref bool isDone, float time, AnimatorEvent.Type moment)
    {
        if (isDone || !m_Timer.Active || m_Timer.Time <= time)
            return;
        isDone = true;
        Raise(moment);
    }

    public override void OnStateMove(Animator animator, StateInfo state, int layer) => FollowRootWithRotation(animator);
}
