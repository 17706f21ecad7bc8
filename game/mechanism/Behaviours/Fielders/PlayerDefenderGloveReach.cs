namespace Tarq.Mechanism;

/// <summary>
/// The ball is never quite where a motion expects it. Just before it arrives the glove's arm bends into its path, and the body
/// leans in, or hops, where the arm is too short.
/// </summary>
public sealed class PlayerDefenderGloveReach : PlayerStateMachineBase
{
    /// <summary>Seconds before the ball at which the reach begins, and that it takes to return to the motion.</summary>
    const float lead = 0.3f,
        release = 0.25f;

    /// <summary>A ball that passes farther from the glove, in metres, is not his.</summary>
    const float farthest = 2.2f;

    /// <summary>Metres that the arm makes up for by itself.</summary>
    const float armReach = 0.35f;

    /// <summary>Metres a second by which the reach may change.</summary>
    const float reachSpeed = 6;

    /// <summary>Metres a second that running and leaning together never exceed.</summary>
    const float topSpeed = 13.5f;

    Vector3 offset;
    Vector3 lean;
    Vector3? lastBody;

    /// <summary>Metres that he is off the ground.</summary>
    float hop;

    /// <summary>The hash of the state that has made the lean.</summary>
    int leaningState;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) =>
        (offset, lean, lastBody, hop) = (default, default, null, 0);

    /// <summary>Who throws at once has begun a second motion while he was still in the air.</summary>
    public override void OnStateExit(Animator animator, StateInfo state, int layer)
    {
        if (hop > 0)
            animator.AnnounceNewPose();
        hop = 0;
    }

    public override void OnStateIK(Animator animator, StateInfo state, int layer)
    {
        if (model?.glove?.transform is not { } pocket || Instance.BALL_MANAGER == null)
            return;
        if (!IsCurrent(animator, state, layer))
        {
            // The next motion starts from where he has leaned to.
            if (leaningState == state.shortNameHash)
                animator.transform.position += lean;
            leaningState = 0;
            // He comes down while the next motion fades in.
            hop = MathF.Max(0, hop - reachSpeed * Clock.fixedDelta);
            animator.bodyPosition += Vector3.UnitY * hop;
            return;
        }
        // Without a ball the glove goes back slowly to where its motion has it.
        var wanted = WayToBall(pocket.position) ?? offset * (1 - Clock.fixedDelta / release);
        offset += Limited(wanted - offset, reachSpeed * Clock.fixedDelta);

        lean = Lean(animator, offset.Flat() - Limited(offset.Flat(), armReach));
        leaningState = state.shortNameHash;
        hop = MathF.Max(0, offset.Y - armReach);
        var lift = Vector3.UnitY * hop;
        animator.bodyPosition += lift;
        if (offset != lean)
            Bodies.Arms.Shift(pocket.parent!, offset - lean - lift);
    }

    /// <summary>Shifts the body as far towards the wanted lean as its speed allows, and returns the shift.</summary>
    Vector3 Lean(Animator animator, Vector3 wanted)
    {
        var posed = animator.bodyPosition.Flat();
        var from = lastBody ?? posed;
        lastBody = from + Limited(posed + wanted - from, topSpeed * Clock.fixedDelta);
        var shift = lastBody.Value - posed;
        animator.bodyPosition += shift;
        return shift;
    }

    static Vector3 Limited(Vector3 way, float length) => way.Length() > length ? way.Normalized() * length : way;

    Vector3? WayToBall(Vector3 glove)
    {
        var defense = Instance.DEFENSE_MANAGER;
        float seconds = CatchTime(defense) - defense.CurTime;
        if (seconds is < 0 or >= lead || defense.Ball is not { LiveTime: > 0 } ball)
            return null;
        var way = ball.GetPosition(ball.ActionTime + seconds) - glove;
        return way.Length() < farthest ? way * (1 - seconds / lead) : null;
    }

    /// <summary>When he takes the ball that is on its way to him; -1 when there is none, or he will miss it.</summary>
    float CatchTime(DefenseManager defense)
    {
        if (defense.BallHavePlayer != E_PLAYER_POSITION.ePP_NONE)
            return -1;
        if (defense.IsPickUpPending && defense.LOSE_BALL_CATCH_MANAGER.CatchPlayer == dPlayer)
            return defense.LOSE_BALL_CATCH_MANAGER.Time;
        if (defense.IsHitCatchPending && defense.HIT_CATCH_MANAGER.CatchPlayer == dPlayer)
            return defense.HIT_CATCH_MANAGER.IsCatchFail ? -1 : defense.HIT_CATCH_MANAGER.Time;
        var receipt = defense.THROW_CATCH_MANAGER.Info;
        return receipt.Player == dPlayer && !receipt.IsCatchMiss ? receipt.ActionTime : -1;
    }
}
