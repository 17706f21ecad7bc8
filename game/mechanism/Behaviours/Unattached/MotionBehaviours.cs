namespace Tarq.Mechanism;

// No state of assets/Animators has these behaviours: they fit recorded motions to the play, which MatchGait does here.
// Give one to a state by its name, and move it out of this folder.

/// <summary>Fires a trigger late in a state.</summary>
public sealed class DeadHeatTrigger : StateBehaviour
{
    float activeNorTime = 0.75f;
    string triggerName = "DeadHeatForce";
    bool act;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => act = false;

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (act || state.normalizedTime <= activeNorTime)
            return;
        act = true;
        animator.SetTrigger(triggerName);
    }
}

/// <summary>Adds a multiple of the motion's own displacement and turn.</summary>
public sealed class MotionDeltaMultiplier : StateBehaviour
{
    bool isMove = true,
        isRotate = true;
    float moveMultiVal = 1,
        rotateMultiVal = 1;

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (isMove)
            animator.transform.position += animator.deltaPosition * moveMultiVal;
        if (isRotate)
            animator.transform.localRotation *= Angles.ToRotation(Angles.From(animator.deltaRotation) * rotateMultiVal);
    }
}

/// <summary>Follows the root only from a point in the motion on.</summary>
public sealed class MoveByAnimation : PlayerStateMachineBase
{
    /// <summary>A normalized time.</summary>
    public float transPercent;
    public bool move = true,
        rotate = true;

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (state.normalizedTime <= transPercent)
            return;
        if (move)
            FollowRoot(animator);
        if (rotate)
            animator.transform.localRotation = animator.deltaRotation * animator.transform.localRotation;
    }
}

/// <summary>Plays a stretch of a running motion at the runner's real speed.</summary>
public sealed class SetMotionMoveSync : PlayerStateMachineBase
{
    /// <summary>The speed that the clip was made for, in metres a second.</summary>
    float motionMoveSpeed = 1;
    public float startNormalT,
        endNormalT = 1;
    string applyParam = "MotionSpeed";
    public bool move = true;
    bool setUp,
        isDone;
    float multiVal = 1;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        setUp = isDone = false;
        float modelSpeed = aiRunner?.GetRunSpeed ?? 0;
        multiVal = modelSpeed > 0 ? modelSpeed / motionMoveSpeed : 1;
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (!setUp && state.normalizedTime >= startNormalT)
        {
            animator.SetFloat(applyParam, multiVal);
            setUp = true;
        }
        if (!isDone && state.normalizedTime >= endNormalT)
        {
            animator.SetFloat(applyParam, 1);
            isDone = true;
        }
        if (move)
            FollowRoot(animator);
    }

    public override void OnStateExit(Animator animator, StateInfo state, int layer) => animator.SetFloat(applyParam, 1);
}

/// <summary>Squares the object with the way that its body faces.</summary>
public sealed class SetRootRotation : PlayerStateMachineBase
{
    public override void OnStateEnter(Animator animator, StateInfo state, int layer) =>
        animator.transform.eulerAngles = new(0, Angles.From(animator.bodyRotation).Y, 0);
}

/// <summary>Puts the object under the body, and turns it when the runner goes on to a certain state.</summary>
public abstract class PlayerBodyPlacement : PlayerStateMachineBase
{
    bool setBodyPosition = true;
    public float rotateYAngle;
    RunnerState NextState = RunnerState.Reach;

    protected void PlaceBody(bool alwaysTurns)
    {
        if (model?.transform is not { } body)
            return;
        if (setBodyPosition)
            model.SetPosition(model.GetFootStepPos_YZero());
        if (alwaysTurns || Instance.INFO_CONTAINER.hitResult != HitResult.Homerun && aiRunner?.currState == NextState)
            body.localRotation *= Angles.ToRotation(new(0, rotateYAngle, 0));
    }
}

public sealed class PlayerSetBodyPositionOnEnter : PlayerBodyPlacement
{
    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => PlaceBody(false);
}

public sealed class PlayerObjectSetBodyTransform : PlayerBodyPlacement
{
    public bool isForce;

    public override void OnStateExit(Animator animator, StateInfo state, int layer) => PlaceBody(isForce);
}

/// <summary>Shadow and marks step along with the feet.</summary>
public sealed class RepositionFootStepStateMachine : PlayerStateMachineBase
{
    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        actorGraphic?.RepositionFootStep(false);
        animator.transform.position = animator.rootPosition;
    }
}
