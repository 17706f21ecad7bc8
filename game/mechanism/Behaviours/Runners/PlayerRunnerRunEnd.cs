namespace Tarq.Mechanism;

/// <summary>Carries a runner through the end of his run, stretched or shortened so that it ends on the base.</summary>
public sealed class PlayerRunnerRunEnd : PlayerStateMachineBase
{
    /// <summary>A motion that goes less than this along an axis, in metres, can't be stretched along it.</summary>
    const float leastTravel = 0.05f;

    /// <summary>In metres. Who ends his run farther from his target base was called out while he went on to another.</summary>
    const float farthestBase = 10;

    /// <summary>Seconds before the motion moves him.</summary>
    public float translateTime;

    /// <summary>The clip's whole root displacement, in the body's frame.</summary>
    public Vector3 motionDelta;
    public bool calibrate,
        isOutState;
    Vector3 calibrationRate = Vector3.One;
    float _transTime;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        ForgetPlace();
        _transTime = translateTime / state.length;
        calibrationRate = Vector3.One;
        if (!calibrate || aiRunner == null)
            return;
        var wanted = Utility.GetBasePos(aiRunner.targetBase) - animator.transform.position;
        if (wanted.Length() > farthestBase)
            return;
        var made = Vector3.Transform(motionDelta, animator.transform.rotation);
        calibrationRate = new(Rate(wanted.X, made.X), 1, Rate(wanted.Z, made.Z));
    }

    static float Rate(float wanted, float made) => MathF.Abs(made) < leastTravel ? 1 : wanted / made;

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (state.normalizedTime < _transTime || !IsCurrent(animator, state, layer))
            return;
        animator.transform.rotation *= animator.deltaRotation;
        var step = calibrate ? Vector3.Transform(animator.deltaPosition * calibrationRate, animator.deltaRotation) : animator.deltaPosition;
        if (!IsMovedByPlay(animator))
            Place(animator, animator.transform.position + step);
        NotePlace(animator);
    }

    public override void OnStateExit(Animator animator, StateInfo state, int layer)
    {
        if (aiRunner == null || aiRunner.currState == RunnerState.MoveDugOut || !Instance.OFFENSE_MANAGER.IsMyClientControl())
            return;
        if (aiRunner.isOut || isOutState || aiRunner.currentBase == MBaseType.BaseH || animator.GetBool("bOut"))
            aiRunner.SetRunnerState(RunnerState.MoveDugOut, 0, false);
    }
}
