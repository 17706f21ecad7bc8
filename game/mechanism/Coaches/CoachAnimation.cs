/*
 * Drives a coach's animator from a clock that the caller passes to Update. A motion waits until
 * its playTime, then becomes animator parameters and a trigger; a reserved one takes its place
 * when its own time comes. HitTimeRecord keeps the state at the hit, and OnRewind needs that
 * record to go back. Until Initialize has supplied the animator, calls that set parameters do
 * nothing.
 */
namespace Tarq.Mechanism;

/// <summary>One motion of a coach and the time at which it is played.</summary>
public sealed record CoachMotionInfo(CoachEvent eventType, float playTime, int paramValue, bool isMirror)
{
    public bool isPlay { get; set; }
}

/// <summary>Plays a coach's motions: the current one, and one reserved to follow it.</summary>
public sealed class CoachAnimation(E_PLAYER_POSITION role, GameObject go) : CoachAct(role)
{
    sealed record RewindInfo(int hash, float normalTime, CoachMotionInfo? rewindMotioninfo, CoachMotionInfo? rewindReserve)
    {
        /// <summary>
        /// With no motion recorded this is later than any hit, so OnRewind takes the branch that
        /// restores the null.
        /// </summary>
        public float MotionPlayTime => rewindMotioninfo?.playTime ?? float.MaxValue;
    }

    readonly GameObject go = go;
    RewindInfo? rewindInfo;

    public Animator? animator { get; private set; }
    public OverrideController? animController { get; private set; }
    CoachMotionInfo? motionInfo { get; set; }
    CoachMotionInfo? reserveMotion { get; set; }

    public override void Initialize()
    {
        animator = go.GetOrAdd<Animator>();
        if (ResourceCaching.FindDefaultAnimation(role) is not { } controller)
            Engine.Log.Warning($"Can't Find Animator Resource! Role : {role}");
        else if (animController == null)
            animator.controller = animController = new OverrideController(controller);
    }

    public void Reset(bool onRunner)
    {
        motionInfo = reserveMotion = null;
        rewindInfo = null;
        ResetTrigger("tEvent");
        ResetTrigger("Walk");
        SetBool("Is3B", role == E_PLAYER_POSITION.ePP_COACH_3B);
        SetBool("RunnerOut", false);
        SetBool("IsMirror", false);
        SetFloat("RotateSpeed", 1);
        SetFloat("MoveSpeed", 1);
        SetInteger("IdleType", onRunner ? CoachDefine.OperateAnimValue : 0);
        SetTrigger("Idle");
    }

    /// <summary>
    /// This also drops the reserve, so a motion that is to follow must be reserved after this call.
    /// </summary>
    public void SetCoachMotionInfo(CoachMotionInfo? motion) => (motionInfo, reserveMotion) = (motion, null);

    public void SetReseveMotion(CoachMotionInfo? motion) => reserveMotion = motion;

    public override void Update(float fTime)
    {
        if (motionInfo is { isPlay: false } && fTime >= motionInfo.playTime)
            PlayMotionInfo(motionInfo);
        // Both motions can fall due in one call: at 5, with times 3 and 4, the reserve plays
        // second and its parameters stand.
        if (reserveMotion is { } next && fTime >= next.playTime)
        {
            SetCoachMotionInfo(next);
            PlayMotionInfo(next);
        }
    }

    void PlayMotionInfo(CoachMotionInfo motion)
    {
        // A trigger still pending, such as Idle from Reset, would otherwise compete with tEvent.
        ClearTriggers();
        motion.isPlay = true;
        SetInteger("EventParam", (int)motion.eventType + motion.paramValue);
        SetBool("IsMirror", motion.isMirror);
        SetTrigger("tEvent");
    }

    public override void HitTimeRecord()
    {
        var state = animator?.CurrentState() ?? default;
        // Copies are kept because playing a motion sets isPlay on the object itself; marked
        // unplayed, they can start again after a rewind.
        rewindInfo = new RewindInfo(state.fullPathHash, state.normalizedTime, Unplayed(motionInfo), Unplayed(reserveMotion));

        static CoachMotionInfo? Unplayed(CoachMotionInfo? motion) => motion == null ? null : motion with { isPlay = false };
    }

    public override void OnRewind(float hitTime)
    {
        if (rewindInfo == null)
            return;
        // A motion due before the hit was already running, so its recorded pose is resumed. One
        // due at or after the hit is put back unplayed, and the Update below starts it if it is
        // due exactly then.
        if (hitTime > rewindInfo.MotionPlayTime)
            animator?.Play(rewindInfo.hash, 0, rewindInfo.normalTime);
        else
            motionInfo = rewindInfo.rewindMotioninfo;
        reserveMotion = rewindInfo.rewindReserve;
        Update(hitTime);
    }

    public void Pause() => animator?.speed = 0;

    public void UnPause() => animator?.speed = 1;

    void ClearTriggers() => animator?.ResetTriggers();

    void SetInteger(string name, int value) => animator?.SetInt(name, value);

    public void SetFloat(string name, float value) => animator?.SetFloat(name, value);

    public void SetBool(string name, bool value) => animator?.SetBool(name, value);

    public void SetTrigger(string name) => animator?.SetTrigger(name);

    void ResetTrigger(string name) => animator?.ResetTrigger(name);

    /// <summary>
    /// A result of -1 means that there is no animator yet.
    /// </summary>
    public int GetInteger(string name) => animator?.GetInt(name) ?? -1;
}
