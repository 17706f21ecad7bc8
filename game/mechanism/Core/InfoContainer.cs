/*
 * Holds the facts of the current play that the event handlers and AI share: control types, count,
 * pitch, hit, wild pitch and the runners' steal plans. Most are plain values behind setters that
 * check nothing, so the caller answers for their range and for keeping related values in step. The
 * steal part is different: three arrays share one slot index, and runner positions and target
 * bases are both converted to that index. Reads and writes outside the slots are harmless, which
 * lets callers ask about any position.
 */
namespace Tarq.Mechanism;

/// <summary>The situation of the current play. Nothing clears it between plays: each writer overwrites its own fields.</summary>
public sealed class InfoContainer
{
    const float BigHomeRunDistance = 130;
    /// <summary>
    /// Max serves as the number of slots, so valid indexes run from 0 to Max - 1. A new steal type
    /// has to be placed before Max for the arrays to grow with it.
    /// </summary>
    const int Slots = (int)StealType.Max;

    /// <summary>
    /// The same index means the same runner in all three arrays. They are not cleared together:
    /// over-leads have their own reset, while states and delays share one.
    /// </summary>
    readonly bool[] RunnerOverLeading = new bool[Slots];
    readonly float[] StealDelayTime = new float[Slots];
    /// <summary>
    /// Array.Clear writes the zero value, and the queries compare with None. None therefore has to
    /// be the enum's zero value, or a reset would leave steals pending.
    /// </summary>
    readonly RunnerLeadState[] runnerStealType = new RunnerLeadState[Slots];

    public Vector3 StrikeZoneCenter { get; private set; } = new(0, 0.72f, 0);
    /// <summary>
    /// The starting zone agrees with StrikeZoneCenter: -0.275 + 0.55 / 2 = 0 and 0.42 + 0.6 / 2 =
    /// 0.72. The two setters do not adjust each other, so code that moves or resizes the zone has
    /// to update both.
    /// </summary>
    public Rect StrikeZoneSize { get; private set; } = new(-0.275f, 0.42f, 0.55f, 0.6f);
    public strikezoneArea strikezoneType { get; private set; }
    public MControlType DefenseControlType { get; private set; }
    public MControlType OffenseControlType { get; private set; }
    public int stadiumTID { get; private set; }
    public bool isHomeDugOut1B { get; private set; }
    public float pitchBallReachTime { get; private set; }
    public batter_swing swingType { get; private set; }
    float hitTime { get; set; }
    public HitResult hitResult { get; private set; }
    public HITBALL_CATCH_TYPE hitBallCatchType { get; private set; }
    /// <summary>
    /// Equals hitBallCatchType unless the writer gave a separate first decision, so readers need no
    /// special case for its absence.
    /// </summary>
    public HITBALL_CATCH_TYPE hitBallCatchType_FirstDecision { get; private set; }
    public E_PLAYER_POSITION hitCatchPlayer { get; private set; }
    public bool IsInfieldFly { get; set; }
    public Vector3 hitPos { get; private set; }

    /// <summary>The launch angle above the ground, in degrees.</summary>
    public float LHValue { get; private set; }

    /// <summary>The launch angle from centre field, positive toward first base.</summary>
    public float LRValue { get; private set; }
    float hitForce { get; set; }
    public float impactDistance { get; private set; }
    public TurnResult turnResult { get; private set; }
    public Vector3 wildPitchStartPos { get; private set; }
    public float wildPitchLHDegeree { get; private set; }
    public float wildPitchLRDegeree { get; private set; }
    public float wildPitchPower { get; private set; }
    public int formationID { get; private set; }
    public bool StealOrHoldOrWildPitch { get; private set; }

    /// <summary>An uncaught third strike is being played.</summary>
    public bool NotOutSituation { get; private set; }
    public int inning { get; private set; }
    public InningType inningType { get; private set; }
    public int outCount { get; private set; }
    public int strikeCount { get; private set; }
    public int ballCount { get; private set; }
    public bool isBuntReady { get; private set; }
    public bool isHit { get; private set; }
    public bool isFoul { get; private set; }
    public bool isHitByPitch { get; private set; }
    public bool isMissSwing { get; private set; }

    /// <summary>The base of the pick-off throw, if there is one.</summary>
    public MBaseType HoldBase { get; set; }
    public float holdRunnerSpeed { get; set; }
    /// <summary>
    /// Taken from the argument of the EnterPitchAndSteal event; if that event is raised without
    /// one, -1 is stored.
    /// </summary>
    public int LastBatterOrder { get; private set; }
    public E_PLAYER_POSITION LastScoreRunner { get; private set; }

    public void SetStrikeZoneCenter(Vector3 value) => StrikeZoneCenter = value;

    public void SetStrikeZoneSize(Rect value) => StrikeZoneSize = value;

    public void SetStrikezoneType(strikezoneArea value) => strikezoneType = value;

    public void SetDefenseControlType(MControlType value) => DefenseControlType = value;

    public void SetOffenseControlType(MControlType value) => OffenseControlType = value;

    public void SetStadiumTID(int value) => stadiumTID = value;

    public void SetHomeDugOut1B(bool value) => isHomeDugOut1B = value;

    public void SetPitchBallReachTime(float value) => pitchBallReachTime = value;

    public void SetSwingType(batter_swing value) => swingType = value;

    public void SetHitTime(float value) => hitTime = value;

    public void SetHitResult(HitResult value) => hitResult = value;

    public void SetHitCatchPlayer(E_PLAYER_POSITION value) => hitCatchPlayer = value;

    public void SetHitDistance(float value) => impactDistance = value;

    public void SetTurnResult(TurnResult value) => turnResult = value;

    public void SetFormationID(int value) => formationID = value;

    public void SetStealOrHoldOrWildPitch(bool value) => StealOrHoldOrWildPitch = value;

    public void SetNotOut(bool value) => NotOutSituation = value;

    public void SetInning(int value) => inning = value;

    public void SetInningType(InningType value) => inningType = value;

    public void SetOutCount(int value) => outCount = value;

    public void SetStrikeCount(int value) => strikeCount = value;

    public void SetBallCount(int value) => ballCount = value;

    public void SetBuntReady(bool value) => isBuntReady = value;

    public void SetHit(bool value) => isHit = value;

    public void SetFoul(bool value) => isFoul = value;

    public void SetHitByPitch(bool value) => isHitByPitch = value;

    public void SetMissSwing(bool value) => isMissSwing = value;

    public void SetLastBatterOrder(int value) => LastBatterOrder = value;

    public void SetLastScoreRunner(E_PLAYER_POSITION value) => LastScoreRunner = value;

    /// <summary>
    /// Writes both values each time, so a first decision from an earlier play cannot linger. Called
    /// with WildPitch alone, it stores WildPitch in both. Passing None explicitly has the same
    /// effect as leaving it out.
    /// </summary>
    public void SetHitBallCatchType(HITBALL_CATCH_TYPE type, HITBALL_CATCH_TYPE firstDecision = HITBALL_CATCH_TYPE.None)
    {
        hitBallCatchType = type;
        hitBallCatchType_FirstDecision = firstDecision == HITBALL_CATCH_TYPE.None ? type : firstDecision;
    }

    /// <summary>
    /// The four launch values are replaced as one set, so a reader does not meet the position of
    /// one hit with the angles of another.
    /// </summary>
    public void SetHitInfo(Vector3 pos, float lh, float lr, float force) => (hitPos, LHValue, LRValue, hitForce) = (pos, lh, lr, force);

    /// <summary>
    /// Kept apart from the launch values of a hit, so recording a wild pitch leaves those as they
    /// were.
    /// </summary>
    public void SetWildPitchInfo(Vector3 pos, float lh, float lr, float power) =>
        (wildPitchStartPos, wildPitchLHDegeree, wildPitchLRDegeree, wildPitchPower) = (pos, lh, lr, power);

    /// <summary>
    /// The limit itself is excluded: a home run of 130 is not big, one of 130.5 is. Distance alone
    /// is not enough, because impactDistance is also set for other results.
    /// </summary>
    public bool IsBigHomeRun() => hitResult == HitResult.Homerun && impactDistance > BigHomeRunDistance;

    // Over-leads and steals: one slot for the runner on each base.

    static StealType SlotOf(E_PLAYER_POSITION runner) => (StealType)(runner - E_PLAYER_POSITION.ePP_RUNNER_1B);

    /// <summary>
    /// Needed because the casts to StealType accept any number. With this test, bad slots are
    /// ignored by the setters and read as false, None or 0 by the getters.
    /// </summary>
    static bool IsSlot(StealType slot) => slot is >= 0 and < StealType.Max;

    public void ResetRunnerOverLead() => Array.Clear(RunnerOverLeading);

    /// <summary>Once set, the flag stays until it is reset.</summary>
    public void SetRunnerOverLead(E_PLAYER_POSITION runner, bool flag)
    {
        if (IsSlot(SlotOf(runner)))
            RunnerOverLeading[(int)SlotOf(runner)] |= flag;
    }

    /// <summary>
    /// The range test must stay on the left: it stops the evaluation before an invalid index
    /// reaches the array.
    /// </summary>
    public bool GetIsOverLead(E_PLAYER_POSITION runner) => IsSlot(SlotOf(runner)) && RunnerOverLeading[(int)SlotOf(runner)];

    /// <summary>
    /// Forgets the plans and their delays but leaves the over-lead flags, which need
    /// ResetRunnerOverLead.
    /// </summary>
    public void ResetStealInfo()
    {
        Array.Clear(runnerStealType);
        Array.Clear(StealDelayTime);
    }

    /// <summary>
    /// True as soon as one runner has any state other than None, so a delayed steal counts as much
    /// as a started one.
    /// </summary>
    public bool IsStealState() => Array.Exists(runnerStealType, state => state != RunnerLeadState.None);

    public void SetStealType(StealType slot, RunnerLeadState state)
    {
        // Writing None cancels the plan of this runner alone. His delay time stays stored until it
        // is overwritten or the steal info is reset.
        if (IsSlot(slot))
            runnerStealType[(int)slot] = state;
    }

    public void SetStealType(E_PLAYER_POSITION runner, RunnerLeadState state) => SetStealType(SlotOf(runner), state);

    /// <summary>
    /// The queries below all go through here, so an invalid slot looks like a runner without a
    /// plan.
    /// </summary>
    RunnerLeadState GetRunnerStealType(StealType slot) => IsSlot(slot) ? runnerStealType[(int)slot] : RunnerLeadState.None;

    public RunnerLeadState GetRunnerStealType(E_PLAYER_POSITION runner) => GetRunnerStealType(SlotOf(runner));

    /// <summary>
    /// Matches Steal exactly. A runner with DelayedSteal answers false here but true to
    /// OnReserveSteal.
    /// </summary>
    public bool GetIsSteal(StealType slot) => GetRunnerStealType(slot) == RunnerLeadState.Steal;

    public bool GetIsSteal(E_PLAYER_POSITION runner) => GetIsSteal(SlotOf(runner));

    public bool GetIsDelayedSteal(StealType slot) => GetRunnerStealType(slot) == RunnerLeadState.DelayedSteal;

    /// <summary>
    /// Only reads, despite its name: it tells whether the slot holds any plan, of whatever kind.
    /// </summary>
    public bool OnReserveSteal(StealType slot) => GetRunnerStealType(slot) != RunnerLeadState.None;

    public bool OnReserveSteal(E_PLAYER_POSITION runner) => OnReserveSteal(SlotOf(runner));

    /// <summary>
    /// Converts the base being stolen to the slot of the runner who starts one base earlier: Base2
    /// gives 0, the slot of ePP_RUNNER_1B. A base below Base2 gives a negative slot and so false.
    /// </summary>
    public bool OnReserveSteal(MBaseType target) => OnReserveSteal((StealType)(target - MBaseType.Base2));

    public bool GetIsStealTarget(MBaseType mBase) => OnReserveSteal(mBase);

    public void SetStealDelayTime(StealType slot, float time)
    {
        if (IsSlot(slot))
            StealDelayTime[(int)slot] = time;
    }

    public void SetStealDelayTime(E_PLAYER_POSITION runner, float time) => SetStealDelayTime(SlotOf(runner), time);

    /// <summary>
    /// An invalid slot gives 0, the same as a cleared delay, so the result alone does not tell
    /// whether a steal is planned.
    /// </summary>
    public float GetStealDelayTime(StealType slot) => IsSlot(slot) ? StealDelayTime[(int)slot] : 0;

    public float GetStealDelayTime(E_PLAYER_POSITION runner) => GetStealDelayTime(SlotOf(runner));
}
