namespace Engine;

/// <summary>A state of an animator, as its behaviours see it.</summary>
/// <param name="fullPathHash">Of "LAYER.MACHINE.STATE".</param>
/// <param name="shortNameHash">Of the state's name alone.</param>
/// <param name="normalizedTime">1 at the end of one play; it goes on beyond.</param>
/// <param name="length">Of one play, in seconds.</param>
public readonly record struct StateInfo(int fullPathHash, int shortNameHash, float normalizedTime, float length);

/// <summary>
/// Code on a state or a state machine; on a machine it is called for all its states. One instance per attachment and animator.
/// In a cross-fade the state that is left is updated until the fade ends, and only then told to exit.
/// </summary>
public abstract class StateBehaviour
{
    public virtual void OnStateEnter(Animator animator, StateInfo state, int layer) { }

    public virtual void OnStateUpdate(Animator animator, StateInfo state, int layer) { }

    public virtual void OnStateExit(Animator animator, StateInfo state, int layer) { }

    /// <summary>Root motion. While the current state has a class that overrides this, that alone moves the object.</summary>
    public virtual void OnStateMove(Animator animator, StateInfo state, int layer) { }

    /// <summary>Called after the pose is applied; the body's position may still be adjusted.</summary>
    public virtual void OnStateIK(Animator animator, StateInfo state, int layer) { }

    public virtual void OnStateMachineEnter(Animator animator, int pathHash) { }

    public virtual void OnStateMachineExit(Animator animator, int pathHash) { }

    bool? moves;
    internal bool movesObject => moves ??= GetType().GetMethod(nameof(OnStateMove))!.DeclaringType != typeof(StateBehaviour);
}
