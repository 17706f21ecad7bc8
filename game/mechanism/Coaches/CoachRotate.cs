using static Tarq.Mechanism.CoachDefine;

namespace Tarq.Mechanism;

/// <summary>Times a coach's turn. The animator's clip turns the body.</summary>
public sealed class CoachRotate(E_PLAYER_POSITION role, Action<string, float> SetFloatParam, Action<string> PlayMotion) : CoachAct(role)
{
    /// <summary>Degrees below which he does not turn at all, and below which a turn takes the shortest time.</summary>
    const float SmallestTurn = 20,
        ShortTurn = 30;

    sealed record Rotate(Vector3 target, float startTime, float angle, float endTime)
    {
        public bool isPlay;
        public bool isEnd;
    }

    Rotate? rotate;

    public override void Reset() => rotate = null;

    /// <summary>Plans a turn to a point, and returns how long it takes from startTime.</summary>
    public float SetRotate(Vector3 footPos, Vector3 originDir, Vector3 targetPos, float startTime, bool fastRotate, bool forceTurn)
    {
        float angle = CalculateUtility.GetAngleXZ(originDir.Flat(), (targetPos - footPos).Flat());
        float size = MathF.Abs(angle);
        if (!forceTurn && size < SmallestTurn)
            return 0;
        if (!forceTurn && rotate is { isEnd: false } && rotate.target == targetPos)
            return rotate.endTime - startTime;

        float duration = size < ShortTurn ? RotateMinTime : NormalRotateMotionTime;
        if (fastRotate)
            duration = MathF.Max(size * QuerterFastRotateTime / 90, RotateMinTime);
        SetFloatParam("RotateSpeed", NormalRotateMotionTime / duration);
        rotate = new Rotate(targetPos, startTime, angle, startTime + duration);
        return duration;
    }

    public void SetStopRotate() => rotate?.isEnd = true;

    public override void Update(float fTime)
    {
        if (rotate is not { isEnd: false })
            return;
        if (!rotate.isPlay && fTime > rotate.startTime)
        {
            rotate.isPlay = true;
            SetFloatParam("TurnBlend", rotate.angle / DegreesPerBlendStep);
            PlayMotion("Rotate");
        }
        rotate.isEnd = fTime > rotate.endTime;
    }

    public override void OnRewind(float hitTime)
    {
        if (rotate == null)
            return;
        rotate.isPlay &= hitTime > rotate.startTime;
        rotate.isEnd = false;
        Update(hitTime);
    }
}
