namespace Tarq.Mechanism;

/// <summary>The steps of a lead, along the line to the next base.</summary>
public sealed class PlayerRunnerStateLeadMove : PlayerStateMachineBase
{
    public bool isSecond;

    /// <summary>Metres that the second lead adds, and the seconds that the steps take.</summary>
    public float motionDist = 0.95f,
        moveTime = 1;

    /// <summary>Metres from the bag at which he begins; he may not have gone all the way back after the last pitch.</summary>
    float startDistance;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        m_Timer.Active = true;
        if (aiRunner != null)
            startDistance = Vec.FlatDistance(aiRunner.GetPosition, Utility.GetBasePos(aiRunner.currentBase));
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        m_Timer.AddDeltaTime();
        if (aiRunner == null || !m_Timer.Active || animator.GetBool("LeadEnd"))
            return;
        if (isSecond && aiRunner.currState == RunnerState.Lead)
            MoveByDelta(animator);
        else if (aiRunner.currState == RunnerState.Wait)
        {
            float lead = aiRunner.leadEndPosition;
            float distance = isSecond
                ? Vec.Lerp(lead, lead + motionDist, m_Timer.Time / moveTime)
                : Vec.Lerp(startDistance, lead, m_Timer.Time / moveTime);
            aiRunner.SetPosition(Utility.GetLeadPathPos(aiRunner.currentBase, distance));
        }
        if (m_Timer.Time > moveTime)
            m_Timer.Active = false;
    }

    /// <summary>A new play of the same steps begins before the old one has faded out.</summary>
    public override void OnStateExit(Animator animator, StateInfo state, int layer) => m_Timer.Active &= IsCurrent(animator, state, layer);
}

/// <summary>Brings a runner from his lead back to the bag.</summary>
public sealed class PlayerRunnerStateLeadReturn : PlayerStateMachineBase
{
    /// <summary>Seconds into the motion at which the way back begins and ends, and ends when it is very short.</summary>
    public float moveTime = -1,
        moveEndTime = -1,
        moveEndTime_MinimumDist = -1;

    /// <summary>Metres added to the way; negative to stop short of the bag.</summary>
    public float distAdjust;
    Vector3 startPos,
        targetPos;
    float targetNormalizedTime,
        endNormalizedTime = 1;
    bool isSetup;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        isSetup = false;
        targetNormalizedTime = moveTime / state.length;
        if (moveEndTime > 0)
            endNormalizedTime = moveEndTime / state.length;
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        // While it fades out, also into a new play of itself, the next one already has the body.
        if (aiRunner == null || animator.CurrentState(layer) != state)
            return;
        float now = state.normalizedTime;
        if (now <= targetNormalizedTime || now >= endNormalizedTime)
        {
            MoveByDelta(animator);
            return;
        }
        if (!isSetup)
        {
            // A replayed hit may enter the motion halfway; the way back still starts where he is.
            targetNormalizedTime = now;
            Setup(animator.transform.position, Utility.GetBasePos(aiRunner.startBase), state.length);
        }
        Place(animator, Vec.Lerp(startPos, targetPos, (now - targetNormalizedTime) / (endNormalizedTime - targetNormalizedTime)));
    }

    void Setup(Vector3 from, Vector3 bag, float length)
    {
        (startPos, targetPos, isSetup) = (from, bag, true);
        float distance = Vector3.Distance(from, bag) + distAdjust;
        if (distance < 0)
            endNormalizedTime = moveEndTime_MinimumDist / length;
        else
            targetPos = from + (bag - from).Normalized() * distance;
    }

    public override void OnStateExit(Animator animator, StateInfo state, int layer) => isSetup &= IsCurrent(animator, state, layer);
}

/// <summary>A runner who has waited long on his lead scrapes the ground once.</summary>
public sealed class PlayerRunnerStateLeadWait : PlayerStateMachineBase
{
    /// <summary>In seconds.</summary>
    float digInterval = 3;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => m_Timer.Active = true;

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        m_Timer.AddDeltaTime();
        if (aiRunner == null || !m_Timer.Active || m_Timer.Time <= digInterval)
            return;
        animator.SetTrigger("AnimatorEvent");
        m_Timer.Active = false;
    }
}
