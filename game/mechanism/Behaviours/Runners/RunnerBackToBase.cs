namespace Tarq.Mechanism;

/// <summary>Brings a runner who has overrun his base back on to it, and says when he is there.</summary>
public sealed class RunnerBackToBase : PlayerStateMachineBase
{
    /// <summary>In metres a second.</summary>
    public float speed = 3;

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (aiRunner == null || !IsCurrent(animator, state, layer))
            return;
        bool isMovedByPlay = IsMovedByPlay(animator);
        NotePlace(animator);
        if (isMovedByPlay)
            return;
        var here = animator.transform.position;
        var way = (Utility.GetBasePos(aiRunner.targetBase) - here).Flat();
        float step = speed * Clock.delta;
        // Somebody who is out has no base to go back to.
        bool isDone = aiRunner.isOut || way.Length() <= step;
        if (!aiRunner.isOut)
            Place(animator, here + (isDone ? way : way.Normalized() * step));
        NotePlace(animator);
        if (isDone)
            animator.SetTrigger("OnBase");
    }
}
