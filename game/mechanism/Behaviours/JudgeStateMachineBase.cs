using Tarq.Mechanism;

/// <summary>Keeps an umpire on the root of his motion.</summary>
public sealed class JudgeStateMachineBase : StateBehaviour
{
    Judge? m_Judge { get; set; }

    public void Initialize(Judge judge) => m_Judge = judge;

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer) =>
        animator.transform.position = animator.rootPosition;

    public override void OnStateMove(Animator animator, StateInfo state, int layer) { }
}
