namespace Tarq.Mechanism;

/// <summary>
/// For somebody whom the play moves: measures how fast he goes, and sets "Gait" to the nearest gait and "GaitSpeed" so that his feet
/// don't slide over the ground. At speed 0 he stands.
/// </summary>
public sealed class MatchGait : StateBehaviour
{
    /// <summary>Metres a second of standing, walking, jogging, running and sprinting; "Gait" is an index into these.</summary>
    public static readonly float[] speeds = [0, 1.4f, 3.5f, 6, 8];

    /// <summary>In metres a second. Nobody runs faster: a body that has moved so far in a step was put there.</summary>
    const float fastest = 15;
    const float smoothingSeconds = 0.08f,
        gaitsPerSecond = 7,
        slowestPlay = 0.6f,
        fastestPlay = 1.6f;

    /// <summary>Metres a second by which another gait must be nearer before he changes to it.</summary>
    const float hysteresis = 0.3f;
    const float degreesPerSecond = 540,
        leastSpeedToFace = 0.4f,
        mostAskew = 80;

    /// <summary>The speed that is assumed until it has been measured.</summary>
    public float startSpeed = 3.5f;

    /// <summary>Turns him the way he goes, where the play itself does not.</summary>
    public bool facesTravel;
    Vector3 lastPosition;
    float speed,
        yaw;

    /// <summary>Degrees from the way that the play makes him face to the way he goes, and as much of them as his hips show.</summary>
    float askew,
        shownAskew;
    int gait;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        (lastPosition, yaw, speed) = (animator.transform.position, Vec.Yaw(animator.transform.forward), startSpeed);
        askew = shownAskew = 0;
        gait = NearestGait();
        animator.SetFloat("Gait", gait);
        animator.SetFloat("GaitSpeed", 1);
    }

    public override void OnStateMove(Animator animator, StateInfo state, int layer)
    {
        float seconds = Clock.delta * animator.speed;
        askew = 0;
        if (seconds <= 0 || animator.CurrentState(layer).fullPathHash != state.fullPathHash)
            return;
        var velocity = (animator.transform.position - lastPosition).Flat() / seconds;
        lastPosition = animator.transform.position;
        if (velocity.Length() > fastest)
            return;
        speed = Vec.Lerp(speed, velocity.Length(), seconds / smoothingSeconds);
        if (facesTravel)
            Face(animator.transform, velocity, seconds);
        else if (velocity.Length() > leastSpeedToFace)
            askew = MathF.IEEERemainder(Vec.Yaw(velocity) - Vec.Yaw(animator.transform.forward), 360);

        int nearest = NearestGait();
        if (MathF.Abs(speeds[nearest] - speed) + hysteresis < MathF.Abs(speeds[gait] - speed))
            gait = nearest;
        float shown = animator.GetFloat("Gait"),
            most = gaitsPerSecond * seconds;
        bool isReached = MathF.Abs(gait - shown) <= most;
        animator.SetFloat("Gait", isReached ? gait : shown + MathF.Sign(gait - shown) * most);
        animator.SetFloat("GaitSpeed", gait == 0 ? 1 : Math.Clamp(speed / speeds[gait], slowestPlay, fastestPlay));
    }

    /// <summary>His legs run the way he goes, or his feet would slide sideways.</summary>
    public override void OnStateIK(Animator animator, StateInfo state, int layer)
    {
        float most = degreesPerSecond * Clock.delta * animator.speed;
        shownAskew += Math.Clamp(Math.Clamp(askew, -mostAskew, mostAskew) - shownAskew, -most, most);
        if (shownAskew != 0)
            animator.bodyRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, shownAskew * Angles.toRadians) * animator.bodyRotation;
    }

    int NearestGait()
    {
        int nearest = 0;
        while (nearest + 1 < speeds.Length && speed > (speeds[nearest] + speeds[nearest + 1]) / 2)
            nearest++;
        return nearest;
    }

    void Face(Transform body, Vector3 velocity, float seconds)
    {
        if (velocity.Length() < leastSpeedToFace)
        {
            yaw = Vec.Yaw(body.forward);
            return;
        }
        float missing = MathF.IEEERemainder(Vec.Yaw(velocity) - yaw, 360);
        yaw += Math.Clamp(missing, -degreesPerSecond * seconds, degreesPerSecond * seconds);
        body.eulerAngles = new(0, yaw, 0);
    }
}
