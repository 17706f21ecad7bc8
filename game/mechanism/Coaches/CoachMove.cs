/*
 * Moves a coach in a straight line by the clock: SetMove plans the walk, and Update places him
 * according to the time it is given. Nothing happens until the start time has passed, and once
 * past the end time he stands on the target and the walk is over. HitTimeRecord keeps the walk
 * under way at the hit, and OnRewind brings it back and steps it to that time.
 */
using static Tarq.Mechanism.CoachDefine;

namespace Tarq.Mechanism;

/// <summary>Walks a coach from one point to another.</summary>
public sealed class CoachMove(
    E_PLAYER_POSITION role,
    Func<Vector3> GetPosition,
    Action<Vector3> SetPosition,
    Action<string, float> SetFloatParam
) : CoachAct(role)
{
    sealed record Move(Vector3 target, float startTime, float endTime, bool fastMove)
    {
        public Vector3 origin;
        public bool isEnd;

        /// <summary>The origin has been taken from where he really stands.</summary>
        public bool checkStart;

        public void SetStartMove(Vector3 pos) => (origin, checkStart) = (pos, true);

        /// <summary>
        /// With start 2 and end 4, time 3 gives the midpoint. Testing the end first keeps him from
        /// overshooting and avoids dividing by zero for a walk of no length.
        /// </summary>
        public Vector3 GetPosition(float time) =>
            time >= endTime ? target : Vec.Lerp(origin, target, (time - startTime) / (endTime - startTime));
    }

    Move? currentMove;
    Move? rewindMove;

    public override void Reset() => currentMove = rewindMove = null;

    /// <summary>Plans a walk during which he faces along forward, and returns how long it takes.</summary>
    public float SetMove(Vector3 originPos, Vector3 targetPos, float startTime, Vector3 forward, bool fast)
    {
        // The duration comes from the origin known now and isn't worked out again, though Update
        // may start him from elsewhere.
        float duration = Vector3.Distance(originPos, targetPos) / (coachMoveSpeed * Pace(fast));
        currentMove = new Move(targetPos, startTime, startTime + duration, fast) { origin = originPos };
        // The angle between walk and gaze picks the walking clip; 0 means straight ahead.
        SetFloatParam("WalkDirection", CalculateUtility.GetAngleXZ(targetPos - originPos, forward) / DegreesPerBlendStep);
        return duration;
    }

    public void SetMoveStop() => currentMove?.isEnd = true;

    public override void Update(float fTime)
    {
        if (currentMove is not { isEnd: false } move || fTime <= move.startTime)
            return;
        // He may have shifted since the walk was planned, for instance during a turn, so the real
        // position is taken at the first step to avoid a jump.
        if (!move.checkStart)
        {
            move.SetStartMove(GetPosition());
            SetFloatParam("MoveSpeed", Pace(move.fastMove));
        }
        SetPosition(move.GetPosition(fTime));
        move.isEnd = fTime > move.endTime;
    }

    /// <summary>
    /// Clearing checkStart makes the walk start from wherever the rewind puts him. A finished walk
    /// is stored as none.
    /// </summary>
    public override void HitTimeRecord() => rewindMove = currentMove is { isEnd: false } ? currentMove with { checkStart = false } : null;

    public override void OnRewind(float hitTime)
    {
        // A copy is played, so the recorded walk stays unchanged for another rewind.
        currentMove = rewindMove == null ? null : rewindMove with { isEnd = false };
        Update(hitTime);
    }

    static float Pace(bool fast) => fast ? FastMoveValue : 1;
}
