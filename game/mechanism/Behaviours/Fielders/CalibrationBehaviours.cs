namespace Tarq.Mechanism;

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

/// <summary>The delivery keeps the pitcher at the rubber's height; afterwards this lowers him on to the slope where he stands.</summary>
public sealed class PlayerDefenderFeetCalibrate : PlayerStateMachineBase
{
    public bool newSetup = true,
        bounceBackOption;

    /// <summary>In seconds.</summary>
    public float DurationTime = 0.2f,
        bounceBackStartTime,
        bounceBackTime;
    float fTime,
        yDiff;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (dPlayer == null)
            return;
        Claim(state);
        yDiff = dPlayer.MoundCheckYModify;
        if (!newSetup || yDiff == 0)
            return;
        fTime = 0;
        yDiff -= DPlayerFunc.GetMoundCheckPosition(animator.transform.position.Flat(), 0).Y;
        dPlayer.SetMoundCheckException(false);
        dPlayer.SetMoundCheckHeightModify(yDiff);
    }

    public override void OnStateIK(Animator animator, StateInfo state, int layer)
    {
        if (dPlayer == null || !HasClaim(state))
            return;
        fTime += Clock.delta;
        float lowered = yDiff;
        if (newSetup && DurationTime > 0 && fTime <= DurationTime)
            lowered *= 1 - MathF.Cos(fTime / DurationTime * MathF.PI / 2);
        if (bounceBackOption && fTime > bounceBackStartTime)
        {
            lowered = Vec.Lerp(yDiff, 0, (fTime - bounceBackStartTime) / bounceBackTime);
            dPlayer.SetMoundCheckHeightModify(lowered);
        }
        if (lowered != 0)
            animator.bodyPosition -= new Vector3(0, lowered, 0);
    }
}
