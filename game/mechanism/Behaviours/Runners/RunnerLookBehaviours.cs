namespace Tarq.Mechanism;

/// <summary>A runner who waits halfway looks towards the ball.</summary>
public sealed class RunnerHalfWaySetLook : PlayerStateMachineBase
{
    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (aiRunner == null)
            return;
        var here = animator.transform.position;
        var toBase = Utility.GetBasePos(aiRunner.targetBase) - here;
        float side = CalculateUtility.GetAngleXZ(Instance.DEFENSE_MANAGER.HIT_CATCH_MANAGER.CatchPos - here, toBase) / 180;
        animator.SetBool(nameof(atk_common.bMirror), side < 0);
        animator.SetFloat(nameof(runner_blend.LookDirBlend), MathF.Abs(side));
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer) =>
        model?.NewHeadLookComponent?.LookAt(Instance.BALL_MANAGER.GetBallPos());

    public override void OnStateExit(Animator animator, StateInfo state, int layer) => model?.NewHeadLookComponent?.enabled = false;
}

/// <summary>A runner who has slid turns his head to the umpire.</summary>
public sealed class RunnerSlidingSetLook : PlayerStateMachineBase
{
    const float degreesPerBlend = 18,
        fullBlend = 10;

    /// <summary>The share of the motion in which he is still on his way, and metres above an umpire's feet.</summary>
    const float slides = 0.45f,
        eyes = 1.7f;

    /// <summary>In degrees.</summary>
    float offsetRot = 30;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (
            aiRunner is not { targetBase: < MBaseType.BaseH }
            || Instance.JUDGE_MANAGER.FindJudgeOnBase(aiRunner.targetBase) is not { } umpire
        )
            return;
        var facing = Vector3.Transform(aiRunner.GetForwardVector, Angles.ToRotation(new(0, offsetRot, 0)));
        float blend = CalculateUtility.GetAngleXZ(umpire.GetPos() - animator.transform.position, facing) / degreesPerBlend;
        if (blend > 0)
            blend = blend > fullBlend / 2 ? fullBlend : 0;
        animator.SetFloat(nameof(runner_blend.LookDirBlend), MathF.Abs(blend));
    }

    /// <summary>For the call he looks up as soon as he has stopped.</summary>
    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (state.normalizedTime > slides && aiRunner != null && Instance.JUDGE_MANAGER.FindJudgeOnBase(aiRunner.targetBase) is { } umpire)
            model?.NewHeadLookComponent?.LookAt(umpire.GetPos() + Vector3.UnitY * eyes);
    }

    public override void OnStateExit(Animator animator, StateInfo state, int layer) => model?.NewHeadLookComponent?.enabled = false;
}
