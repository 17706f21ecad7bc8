/*
 * Supplies extension members that let calls on the mechanism's managers, ball types and static
 * helpers compile and run with no effect. Methods without a result have empty bodies, and the rest
 * return their type's default, such as 0, false or a zero vector. C# prefers a type's own
 * accessible, applicable member over an extension, so each entry is used only where the type
 * offers none that fits the call. Callers in this namespace reach them through the extended type
 * and do not name the holder classes.
 */
namespace Tarq.Mechanism;

// TODO(catching): neutral stand-ins for members that are being written. A real member takes precedence; delete this file once all exist.
static class CorePendingAniParamFunc
{
    /// <summary>
    /// The receiver has no name, so these are static members, called as AniParamFunc.SetBool(...).
    /// An own method takes over only if it accepts the same arguments; one with other parameter
    /// types would leave existing calls bound here without a compile error.
    /// </summary>
    extension(AniParamFunc)
    {
        public static void SetBool(Actor? a, string n, bool v) { }

        public static void SetInt(Actor? a, string n, int v) { }

        public static void SetFloat(Actor? a, string n, float v) { }

        public static void SetTrigger(Actor? a, string n) { }

        public static void ResetTrigger(Actor? a, string n) { }

        public static void ClearTriggers(Actor? a) { }

        // Nothing is stored by the setters above, so SetInt with 3 followed by GetInt still gives
        // 0. GetBool and GetFloat behave likewise, with false and 0.
        public static int GetInt(Actor? a, string n) => default!;

        public static bool GetBool(Actor? a, string n) => default!;

        public static float GetFloat(Actor? a, string n) => default!;

        public static void CrossFadeInFixedTime(Actor? a, string n, float d, int l, float o) { }
    }
}

static class CorePendingAIFunc
{
    extension(AIFunc)
    {
        // Gives 0 for whichever count type is asked, so a caller that loops or branches on the
        // count sees no runners.
        public static int GetRunnerCount(RunnerCountType t) => default!;

        public static bool IsRunnerTurnEnd() => default!;

        public static bool CheckInningChange() => default!;

        // Returns the default of HITBALL_CATCH_TYPE and does not echo t, so the caller's first
        // choice is not carried through.
        public static HITBALL_CATCH_TYPE Hit_Catch_Type_First_Decision(HITBALL_CATCH_TYPE t) => default!;

        public static void SetBatterHitStep(batter_hitstep s, bool b) { }

        public static void SetAILeadPosition(MBaseType b) { }

        public static void OnPitcherThrowMotionStart(bool b) { }

        public static void OnDugOutMove(bool b) { }

        public static void OnHitHomerun() { }

        public static void OnEnterPitchAndSteal() { }

        public static void StartDelayedSteal() { }

        public static void FakeStealAction() { }

        public static void SetBatterOnWildPitch() { }

        public static void OnBaseOnBalls() { }

        public static void OnHitByPitch() { }

        public static void SetBatterOnHomeSteal() { }

        public static void OnThrowEnd() { }

        public static void SwitchBatterToRunnerParts() { }

        public static void OnHomerun() { }

        public static void OnGroundDouble() { }

        public static void OnTurnEnd() { }

        public static void ReactiveCapAndHelmet() { }

        public static void SetBatterNotOut() { }
    }
}

static class CorePendingCalculateUtility
{
    extension(CalculateUtility)
    {
        public static float GetAngleXZ(Vector3 a, Vector3 b) => default!;

        // Returns the zero vector, not the vector passed in, so a direction sent through here
        // loses its length as well as its heading.
        public static Vector3 RotateVectorToAngle(Vector3 a, float b) => default!;

        public static Vector3 CalcMidRotPosition(Quaternion a, Quaternion b, bool c) => default!;

        public static Vector3 CalcAdjustXZPosition(Vector3 a, float x, float z) => default!;
    }
}

static class CorePendingRunnerAI
{
    /// <summary>
    /// With a named receiver these are instance-style members. The call compiles to a static one
    /// and x is not read, so calling Initialize on a null reference does not throw here, whereas a
    /// type's own instance method would.
    /// </summary>
    extension(RunnerAI x)
    {
        public void Initialize(Actor a) { }

        // The ! only quiets the compiler's null warning and does not create a value, so a caller
        // cannot rely on getting a usable object from a default.
        public Actor actor => default!;
        public MBaseType targetBase => default!;
    }
}

static class CorePendingPlayerStateMachineBase
{
    extension(PlayerStateMachineBase x)
    {
        public void Initialize(Actor a) { }
    }
}

static class CorePendingAdditionalObjectManager
{
    extension(AdditionalObjectManager x)
    {
        // OnEvent_Defense calls this during Setup and whenever the field is tidied, before the
        // fielders are attended to.
        public void Flush() { }

        public void CreateBrokenBat() { }
    }
}

static class CorePendingJudgeManager
{
    extension(JudgeManager x)
    {
        public void Init_Judge(int i, GameObject o) { }

        // Gives the zero vector for each position, so different judges are not told apart by it.
        public Vector3 JudgePosition(E_PLAYER_POSITION p) => default!;

        public void OnHit(bool b) { }

        public void OnHold(MBaseType b) { }

        public void OnBaseJudgement(MBaseType b, bool o) { }

        public void SetAllActive(bool b) { }

        public void OnTImeSign(MBaseType b) { }

        // The defense's Setup event calls this first, ahead of flushing the props and setting up
        // the players.
        public void Initialize() { }

        public void Pause() { }

        public void UnPause() { }

        public void SetupPosition() { }

        public void OnTurnEnd() { }

        public void Reset() { }

        public void OnEnterThrowEnd() { }

        public void OnWildPitch() { }

        public void OnHit_Rewind() { }

        public void OnTurnResult() { }

        public void FiexedUpdate() { }

        public void Set_Addtional_Rotate_Behav(bool b) { }

        public void OnTagup(RunnerState s, MBaseType b) { }

        public void OnInningEnd() { }
    }
}

static class CorePendingCoachManager
{
    extension(CoachManager x)
    {
        // The result is nullable and is null here, so callers must check it before using a coach.
        public OffenseCoach? GetCoach(E_PLAYER_POSITION p, bool a, bool b) => default!;

        public void SetActiveCoach(bool b) { }

        public void OnCreateCoach(bool a, int u) { }

        public void OnHold(MBaseType b) { }

        public void OnFlyBallCatch(bool b) { }

        public void OnStartDefense(MBaseType b) { }

        public void OnLoseBall(MBaseType b) { }

        public void OnRunnerOut(MBaseType b) { }

        public void OnRunnerSafe(int p) { }

        public void OnSafeReach(int p) { }

        public void OnRunnerReturn(int p) { }

        public void Pause() { }

        public void UnPause() { }

        public void Reset() { }

        public void OnClearCoach() { }

        public void Update() { }

        public void OnRewind() { }

        public void OnRunnerLead() { }

        public void OnBatterReady() { }

        public void OnPitchEnd() { }

        public void OnBatterHit() { }

        public void OnRecord() { }

        public void OnNotOut() { }

        public void OnTurnEnd() { }

        public void OnInningEnd() { }
    }
}

static class CorePendingOffenseManager
{
    extension(OffenseManager x)
    {
        // The runner is not kept, so GetRunner below returns null even for one that was just set.
        public void SetRunner(RunnerAI r) { }

        public RunnerAI? GetRunner(E_PLAYER_POSITION p) => default!;

        public void DestroyRunner(E_PLAYER_POSITION p) { }

        public void Reset(bool b) { }

        public void OnBunt(bool b) { }

        public void OnOut(RunnerAI r, bool b) { }

        public void OnSafe(RunnerAI r) { }

        public void OUpdate(bool b) { }

        public void ClearRunner(bool b) { }

        public void OnHitRunnerState(bool b) { }

        public void Initialize() { }

        public void OnWildPitchRunnerState() { }

        public void OnRewind() { }

        public void OnNotOutRunnerState() { }

        public void RunnerRecord() { }
    }
}

static class CorePendingDefenseManager
{
    /// <summary>
    /// Most of these are the targets of OnEvent_Defense, which picks one by event type and converts
    /// its int to a base where one is wanted. A parameter changed here must be changed in that
    /// switch too.
    /// </summary>
    extension(DefenseManager x)
    {
        public void SetFormationShift(int i, bool b) { }

        // The flag is true when the dispatcher comes from Ready2Hit and false when it comes from
        // PitcherThrowWait.
        public void OnEnterThrowWait(bool b) { }

        public void OnHold_Throw(MBaseType b) { }

        public void OnEnterThrowStart(Vector3 v) { }

        public void OnCatcherReturnBall(int p) { }

        public void OnRewind(DEFENSE_REWIND_TIMING t) { }

        public void OnRunnerRun(MBaseType b) { }

        public void OnRunnerArrive(MBaseType b) { }

        public void OnBaseButton(MBaseType b) { }

        public void CancelTag(bool b) { }

        public void BaseDefense(MBaseType a, MBaseType b, bool c, MBaseType d, bool e) { }

        public void OnHold_Event() { }

        public void OnSteal() { }

        public void OnCatcherCatchSetup() { }

        public void OnStrikeOut() { }

        public void OnWildPitch() { }

        public void OnHit() { }

        public void OnHitDefenseSetup() { }

        public void OnHomeRun() { }

        public void OnNotOut_Blocked() { }

        public void OnNotOut_WildPitch() { }

        public void OnThrowBallStart() { }
    }
}

static class CorePendingBallManager
{
    extension(BallManager x)
    {
        // Yields the enum's zero value. PitcherThrowEnd reads this property to decide whether the
        // catcher gets the ball, so what it returns steers that branch.
        public BallType ballType => default!;
        // Null here, so code that reaches the ball's flight through this property has to allow for
        // there being none.
        public BallPhysics? ballPhysics => default!;

        public Vector3 GetBallPos() => default!;

        public void CatchTheBall(GameObject? g, Transform t) { }

        public void Initialize() { }
    }
}

static class CorePendingBallPhysics
{
    extension(BallPhysics x)
    {
        public float FenceImpactTime => default!;
        public float FenceImpactForce => default!;
        public float LiveTime => default!;
        public float LRDegree => default!;
        public Vector3 StartPos => default!;

        public Vector3 GetPosition() => default!;

        // The time is ignored: t = 0 and t = 2 both give the zero vector, so the ball does not
        // appear to travel.
        public Vector3 GetPosition(float t) => default!;

        public Vector3 GetFenceImpactPos() => default!;

        public Vector3 GetImpactPosition(int i) => default!;

        public float GetImpactTime(int i) => default!;

        public float Calc_Distance_Time(float d) => default!;

        public BallBounceItem GetBallBounceItem(int i) => default!;

        public BallRollItem GetBallRollItem(int i) => default!;
    }
}

static class CorePendingBallItemBase
{
    extension(BallItemBase x)
    {
        // False marks the item as not in use, which agrees with its start, end and impact times
        // all being 0.
        public bool IsUse => default!;
        public Vector3 StartPos => default!;
        public Vector3 ImpactPos => default!;
        public float StartTime => default!;
        public float EndTime => default!;
        public float ImpactTime => default!;

        public Vector3 CalcPosition(float t) => default!;

        public float Calc_Distance_Time(float d) => default!;
    }
}

static class CorePendingBallBounceItem
{
    extension(BallBounceItem x)
    {
        public bool IsFenceCollision => default!;
        public float Max_Height_Time => default!;

        public float GetMaxY() => default!;

        // A false result means there is no answer, and c and d must then be ignored.
        public bool GetYPosTime(float a, float b, out float c, out float d)
        {
            // C# requires out parameters to be assigned before returning, even when the method
            // reports failure.
            c = d = 0;
            return false;
        }

        // Follows the same pattern as GetYPosTime, with four results: check the return value
        // first, as the zeros are not a range.
        public bool GetCatchableRange(float h, out float a, out float b, out float c, out float d)
        {
            a = b = c = d = 0;
            return false;
        }
    }
}
