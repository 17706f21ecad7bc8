namespace Tarq.Mechanism;

/// <summary>
/// The ball is never quite where a motion expects it. Just before it arrives the glove's arm bends into its path, and the body
/// leans in where the arm is too short.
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

    Vector3 lastBall,
        offset;
    Vector3? lastBody;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) =>
        (lastBall, offset, lastBody) = (Instance.BALL_MANAGER?.GetBallPos() ?? default, default, null);

    public override void OnStateIK(Animator animator, StateInfo state, int layer)
    {
        if (model?.glove?.transform is not { } pocket || Instance.BALL_MANAGER == null || !IsCurrent(animator, state, layer))
            return;
        var ball = Instance.BALL_MANAGER.GetBallPos();
        var velocity = (ball - lastBall) / Clock.fixedDelta;
        lastBall = ball;
        var wanted = WayToBall(pocket.position, ball, velocity);
        offset += Limited((wanted ?? offset * (1 - Clock.fixedDelta / release)) - offset, reachSpeed * Clock.fixedDelta);
        var lean = Lean(animator, offset.Flat() - Limited(offset.Flat(), armReach));
        if (offset != lean)
            Bodies.Arms.Shift(pocket.parent!, offset - lean);
    }

    /// <summary>Shifts the body as far towards the wanted lean as its speed allows, and returns the shift.</summary>
    Vector3 Lean(Animator animator, Vector3 wanted)
    {
        var posed = animator.bodyPosition.Flat();
        var from = lastBody ?? posed;
        lastBody = from + Limited(posed + wanted - from, topSpeed * Clock.fixedDelta);
        var lean = lastBody.Value - posed;
        animator.bodyPosition += lean;
        return lean;
    }

    static Vector3 Limited(Vector3 way, float length) => way.Length() > length ? way.Normalized() * length : way;

    Vector3? WayToBall(Vector3 glove, Vector3 ball, Vector3 velocity)
    {
        var defense = Instance.DEFENSE_MANAGER;
        if (defense.BallHavePlayer != E_PLAYER_POSITION.ePP_NONE || velocity == default)
            return null;
        float seconds = Vector3.Dot(glove - ball, velocity) / velocity.LengthSquared();
        var meeting = ball + velocity * seconds;

        // Of a batted ball both the time and the place of the catch are known.
        var plan = defense.HIT_CATCH_MANAGER;
        if (plan.SetupDone && plan.CatchPlayer?.model == model && defense.CurTime <= plan.Time)
        {
            if (plan.IsCatchFail)
                return null;
            seconds = plan.Time - defense.CurTime;
            meeting = plan.CatchPos with { Y = plan.Info!.Height / Vec.CentimetresPerMetre };
        }
        var way = meeting - glove;
        return seconds is >= 0 and < lead && way.Length() < farthest ? way * (1 - seconds / lead) : null;
    }
}
