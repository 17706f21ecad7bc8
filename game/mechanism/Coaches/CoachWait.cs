namespace Tarq.Mechanism;

/// <summary>On the coach's waiting state: after a while he fidgets, in one of two ways.</summary>
public sealed class CoachWait : StateBehaviour
{
    readonly CustomTimer timer = new();

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        animator.SetInt("IdleType", 0);
        timer.Active = true;
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (!timer.Active)
            return;
        timer.AddDeltaTime();
        if (timer.Time <= CoachDefine.CoachStandPoseTime || animator.IsInTransition())
            return;
        timer.Active = false;
        animator.SetInt("IdleType", Chance.Show.Int(1, 3));
        animator.SetTrigger("Idle");
    }
}
