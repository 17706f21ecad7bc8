namespace Tarq.Mechanism;

/// <summary>The ball is never quite where a motion expects it: bends the glove's arm into its path just before it arrives.</summary>
public sealed class PlayerDefenderGloveReach : PlayerStateMachineBase
{
    /// <summary>Seconds before the ball at which the arm sets off, and that it takes to return to its motion.</summary>
    const float lead = 0.25f,
        release = 0.2f;

    /// <summary>A ball that passes farther from the glove, in metres, is not his.</summary>
    const float farthest = 1;

    Vector3 lastBall,
        offset;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) =>
        (lastBall, offset) = (Instance.BALL_MANAGER?.GetBallPos() ?? default, default);

    public override void OnStateIK(Animator animator, StateInfo state, int layer)
    {
        if (model?.glove?.transform is not { } pocket || Instance.BALL_MANAGER == null || !IsCurrent(animator, state, layer))
            return;
        var ball = Instance.BALL_MANAGER.GetBallPos();
        var velocity = (ball - lastBall) / Clock.fixedDelta;
        lastBall = ball;
        offset = WayToBall(pocket.position, ball, velocity) ?? offset * (1 - Clock.fixedDelta / release);
        if (offset != default)
            Bodies.Arms.Shift(pocket.parent!, offset);
    }

    static Vector3? WayToBall(Vector3 glove, Vector3 ball, Vector3 velocity)
    {
        if (Instance.DEFENSE_MANAGER.BallHavePlayer != E_PLAYER_POSITION.ePP_NONE || velocity == default)
            return null;
        float seconds = Vector3.Dot(glove - ball, velocity) / velocity.LengthSquared();
        var way = ball + velocity * seconds - glove;
        return seconds is >= 0 and < lead && way.Length() < farthest ? way * (1 - seconds / lead) : null;
    }
}
