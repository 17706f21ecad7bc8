using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

/// <summary>The batter or a base runner during a play: his bases, his marks, and his timelines of states, moves and motions.</summary>
public sealed partial class RunnerAI
{
    /// <summary>Seconds after his arrival in which a runner still gets a safe sign.</summary>
    const float SafeSignWindow = 1;

    public Actor actor { get; private set; } = null!;
    public RunnerMove move { get; private set; } = null!;
    BatterMotion batterMotion { get; set; } = null!;
    public RunnerMotion runnerMotion { get; private set; } = null!;

    /// <summary>The base that he last held.</summary>
    public MBaseType currentBase { get; private set; }

    /// <summary>The base that he heads for; the current one while he stands or goes back.</summary>
    public MBaseType targetBase { get; private set; }

    /// <summary>The base that he is to reach in the end: beyond the target when he is to go on.</summary>
    public MBaseType reserveBase { get; private set; }

    /// <summary>The user wants him to go on to this base when he gets near the one before it.</summary>
    public MBaseType orderedBase { get; set; }

    /// <summary>The user has sent him back, so he stays there until he is sent on or pushed on.</summary>
    public bool isCalledBack { get; set; }

    /// <summary>His lead in metres; 0 or less while it is not set.</summary>
    public float leadEndPosition { get; private set; }
    public bool isOut { get; private set; }

    /// <summary>He was forced when he was put out, whatever became of the runners behind him afterwards.</summary>
    public bool wasForcedOut { get; private set; }
    public bool isMustReturn { get; private set; }
    public bool isEnableRun { get; private set; }

    /// <summary>Whether he goes on past his target base is still to be decided.</summary>
    bool aiOverrunCheck { get; set; }
    bool overrunCheckForce { get; set; }
    public bool isJudgeResultWait { get; private set; }
    public bool isScore { get; private set; }

    static InfoContainer info => Instance.INFO_CONTAINER;
    static OffenseManager offense => Instance.OFFENSE_MANAGER;

    public MBaseType startBase => (MBaseType)playerRole.RunnerNumber();
    public E_PLAYER_POSITION playerRole
    {
        get => actor?.playerRole ?? ePP_NONE;
        set => actor?.SetPlayerPosition(value);
    }

    public ActorObject? model => actor?.model;
    public bool isLeftHand => actor?.isLeftHand ?? false;
    float curTime => OffenseManager.Now;
    public bool isAdvance => currentBase < targetBase;
    public bool isBaseCatchOutState => isForce || isMustReturn;
    public bool LinearMoveCheck => playerRole == ePP_RUNNER_3B || isSteal || !isAdvance;

    /// <summary>He belongs to his base: on it, leading off it, or on the way back from a lead.</summary>
    public bool isBaseReach =>
        currState switch
        {
            RunnerState.Wait or RunnerState.Lead or RunnerState.OverLead or RunnerState.Returnbase or RunnerState.OverLeadReturn => true,
            RunnerState.Reach or RunnerState.MoveStop or RunnerState.TagUp or RunnerState.MoveDugOut => true,
            RunnerState.Hold => !isOverLead,
            _ => false,
        };

    public bool isOverLead => info.GetIsOverLead(playerRole);

    public RunDirection runState
    {
        get
        {
            if (currentBase > MBaseType.Base3)
                return RunDirection.OnBaseH;
            if (isBaseReach)
                return RunDirection.OnBatterBox + (int)currentBase;
            if (targetBase != currentBase)
                return (RunDirection)targetBase;
            return currentBase switch
            {
                MBaseType.Base1 => RunDirection.Return1B,
                MBaseType.Base2 => RunDirection.Return2B,
                _ => RunDirection.Return3B,
            };
        }
    }

    /// <summary>He is between bases, forwards or backwards.</summary>
    public bool isRunning => runState is >= RunDirection.RunTo1B and <= RunDirection.Return3B;

    /// <summary>He must advance, so touching his next base puts him out.</summary>
    public bool isForce
    {
        get
        {
            bool isLoosePitch = info.StealOrHoldOrWildPitch || info.hitBallCatchType == HITBALL_CATCH_TYPE.WildPitch;
            if (isLoosePitch && !info.NotOutSituation)
                return false;
            if (playerRole == ePP_BATTER)
                return (targetBase == MBaseType.Base1 && isAdvance) || runState == RunDirection.OnBatterBox;
            if (!Utility.IsRunner(playerRole))
                return true;
            return isBackedUp && (isBaseReach || (isAdvance && targetBase == startBase + 1));
        }
    }

    /// <summary>Every base behind him, down to the batter's box, has a runner who is not out.</summary>
    bool isBackedUp
    {
        get
        {
            for (var role = playerRole - 1; role >= ePP_BATTER; role--)
            {
                if (AIFunc.IsRunnerOut(role))
                    return false;
            }
            return true;
        }
    }

    public bool ForceSafeSign =>
        curState is { state: RunnerState.Reach } reach && curTime - reach.enterTime < SafeSignWindow && prevState != RunnerState.Hold;

    public bool isSteal => !(info.isHit && !info.isFoul) && isHeadingForNextBase && info.OnReserveSteal(playerRole);

    bool isHeadingForNextBase => currentBase == startBase && targetBase == startBase + 1;

    public Vector3 GetPosition => model?.GetPosition() ?? Utility.GetBasePos(currentBase);
    public Vector3 GetFootStepPos => model?.GetFootStepPos_YZero() ?? Utility.GetBasePos(currentBase);
    public Vector3 GetForwardVector => model?.gameObject?.transform.forward ?? Vector3.UnitZ;
    public RMoveType GetMoveType => move.GetCurrentMoveType;
    public bool curvedMove => GetMoveType == RMoveType.Curve;
    public float MoveEndTime => move.GetEndTime;
    public float moveRemainTime => move.GetRemainTime(curTime);
    public float GetRunSpeed => move.GetRunnerSpeed;
    float motionRemainTime => runnerMotion.GetRemainTime(curTime);
    public bool OnReachmotion => runnerMotion.OnReachMotion;
    public bool isSliding => OnReachmotion && runnerMotion.RunnerSlidingReach();
    public RunPathData? GetCurvePathData => move.runPath.GetPath(RunSection.Of(this));

    public float GetAttrib(ActorAttributeType type) => actor.actorAttrib.GetAttrib(type);

    public void Initialize(Actor? actor)
    {
        if (actor == null)
            return;
        this.actor = actor;
        move ??= new RunnerMove(this);
        batterMotion ??= new BatterMotion(this);
        runnerMotion ??= new RunnerMotion(this);
    }

    /// <summary>Before every pitch: back on his base, with empty timelines.</summary>
    public void Reset()
    {
        ClearBaseInfo(startBase);
        isOut = wasForcedOut = isScore = isJudgeResultWait = isMustReturn = isCalledBack = false;
        orderedBase = MBaseType.None;
        isEnableRun = true;
        aiOverrunCheck = overrunCheckForce = false;
        stateList.Reset();
        runnerMotion.Reset();
        move.Reset();
        InfoPacketList.Clear();
    }

    public void ClearBaseInfo(MBaseType startBase)
    {
        currentBase = startBase;
        SetTargetBase(startBase, true);
    }

    public void SetActive(bool active) => actor?.SetActive(active);

    /// <summary>Unless forced, an advancing runner only shortens his run; a farther base is kept as his reserve.</summary>
    public void SetTargetBase(MBaseType eBase, bool bForce)
    {
        if (bForce)
            targetBase = eBase;
        else if (isAdvance)
            targetBase = eBase <= targetBase ? eBase : targetBase;
        else
            targetBase = eBase > currentBase || eBase > startBase ? eBase : startBase;
        SetNextBase(eBase);
    }

    public void SetNextBase(MBaseType eBase)
    {
        if (eBase <= MBaseType.BaseH)
            reserveBase = eBase;
    }

    public void SetCurrentBase(MBaseType eBase) => currentBase = eBase;

    public void SetOut(bool isOut)
    {
        if (!this.isOut)
            wasForcedOut = isOut && isForce;
        if (isOut && !this.isOut)
            Instance.EVENT_MANAGER.OnEvent_Coach(COACH_EVENT_TYPE.RunnerOut, (int)BaseReachParam.BaseOut + (int)targetBase);
        this.isOut = isOut;
        AniParamFunc.SetBool(actor, nameof(atk_common.bOut), isOut);
        if (isOut)
            SetNextBase(targetBase);
    }

    /// <summary>Takes over from the relay how his play has ended, whatever this client has seen of it.</summary>
    public void SetOutcome(bool isOut, bool isForced, bool hasScored) => (this.isOut, wasForcedOut, isScore) = (isOut, isForced, hasScored);

    public void SetScore(bool flag) => isScore = flag;

    public void SetJudgeResultWait(bool flag) => isJudgeResultWait = flag;

    public void SetMustReturn(bool flag) => isMustReturn = flag;

    public void SetEnableRun(bool flag) => isEnableRun = flag;

    public void SetOverrunCheckForce(bool flag) => overrunCheckForce = flag;

    public void SetPosition(Vector3 pos) => move.Place(pos);

    public void FaceBase(MBaseType mBase) => Utility.SetLookAt(model, Utility.GetBasePos(mBase));

    public void RecordMotion() => runnerMotion.RecordMotion();

    public void SetBatterRunnerOut() => runnerMotion.SetBatterRunnerOut();

    public void PlayBatterEventMotion(int param, int detail) => batterMotion.PlayBatterEventMotion((offense_event)param, detail);

    public void SetClearBatterBoxMotion(Batter_ClearBox type) => batterMotion.SetClearBatterBoxMotion(type);

    public void OnBatterHitStepMotion(batter_hitstep hitstep) => batterMotion.OnBatterHitStepMotion(hitstep);

    public void OnBatterNotOutMotion() => batterMotion.OnBatterNotOutMotion();

    public void GetHitSwingMotion(bool isBunt, Vector3 hitPos, out batter_swing swingType, out strikezoneArea zoneType) =>
        batterMotion.GetHitSwingMotion(isBunt, hitPos, out swingType, out zoneType);

    RReachMotionCondition GetMotionCondition(int param) =>
        new()
        {
            role = playerRole,
            currentBase = currentBase,
            targetBase = targetBase,
            state = currState,
            runnerSpeed = GetRunSpeed,
            steal = isSteal,
            advance = isAdvance,
            curve = curvedMove,
            leftHand = isLeftHand,
            defTime = AIFunc.DefenseTime(targetBase),
            runTime = AIFunc.CalcExpectedRunTime(this, GetPosition, Utility.GetBasePos(targetBase)),
            LRValue = info.LRValue,
            forceMotion = param,
        };

    // Nothing in the game uses this.
    public Vector3 GetEndPos => move.CurrentEndPos;
}
