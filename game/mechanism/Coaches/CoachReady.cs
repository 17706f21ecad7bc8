namespace Tarq.Mechanism;

/// <summary>On a state of the coach's animator: tells which posture it leaves him in, and lets the clip move and turn him.</summary>
public sealed class CoachReady : StateBehaviour
{
    public const string Parameter = "ReadyType";

    public bool move = true;
    public bool rotate;

    /// <summary>The normalized time from which the new posture counts.</summary>
    public float changeTypeNorTime;
    public CoachReadyType readyType;
    bool changeDone;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        changeDone = false;
        OnStateUpdate(animator, state, layer);
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (changeDone || state.normalizedTime < changeTypeNorTime)
            return;
        changeDone = true;
        animator.SetInt(Parameter, (int)readyType);
    }

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        if (move)
            animator.transform.position += animator.deltaPosition;
        if (rotate)
            animator.transform.rotation *= animator.deltaRotation;
    }
}
