using static DefaultRunnerConstType;
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

/// <summary>The rules of base running, and those of the batter and the catcher. This part counts, finds and times runners.</summary>
public static partial class AIFunc
{
    static InfoContainer info => Instance.INFO_CONTAINER;
    static OffenseManager offense => Instance.OFFENSE_MANAGER;
    static DefenseManager defense => Instance.DEFENSE_MANAGER;
    static bool isMine => offense.IsMyClientControl();

    /// <summary>The pitcher has thrown to a base.</summary>
    public static bool IsPickOff => info.HoldBase is >= MBaseType.Base1 and <= MBaseType.Base3;

    public static int GetRunnerCount(RunnerCountType type)
    {
        bool withBatter = type is RunnerCountType.alive_include_batter or RunnerCountType.dead or RunnerCountType.score;
        int count = 0;
        foreach (var runner in withBatter ? offense.Runners : offense.BaseRunners)
        {
            bool counts = type switch
            {
                RunnerCountType.alive or RunnerCountType.alive_include_batter => !runner.isOut && !runner.isScore,
                RunnerCountType.dead => runner.isOut,
                RunnerCountType.score => runner.isScore,
                RunnerCountType.running => runner.isRunning,
                _ => true,
            };
            if (counts)
                count++;
        }
        return count;
    }

    public static BaseRunnerState GetBaseRunnerState() =>
        (HasRunner(ePP_RUNNER_1B), HasRunner(ePP_RUNNER_2B), HasRunner(ePP_RUNNER_3B)) switch
        {
            (false, false, false) => BaseRunnerState.None,
            (true, false, false) => BaseRunnerState.Base1B,
            (false, true, false) => BaseRunnerState.Base2B,
            (false, false, true) => BaseRunnerState.Base3B,
            (true, true, false) => BaseRunnerState.Base1B2B,
            (true, false, true) => BaseRunnerState.Base1B3B,
            (false, true, true) => BaseRunnerState.Base2B3B,
            (true, true, true) => BaseRunnerState.BaseFull,
        };

    public static bool HasRunner(E_PLAYER_POSITION role) => offense.GetRunner(role) != null;

    static bool IsEmptyRunner() => GetBaseRunnerState() == BaseRunnerState.None;

    /// <summary>Every base between a runner and the batter is taken, so a walk pushes him on.</summary>
    public static bool AreBasesFilledBehind(E_PLAYER_POSITION role) =>
        role <= ePP_RUNNER_1B || (HasRunner(role - 1) && AreBasesFilledBehind(role - 1));

    public static runnerIndex ConvertPositionToRunnerIndex(E_PLAYER_POSITION ePosition) =>
        ePosition switch
        {
            ePP_NONE => runnerIndex.Destroy,
            >= ePP_BATTER and <= ePP_RUNNER_3B => (runnerIndex)ePosition.RunnerNumber(),
            _ => runnerIndex.IndexError,
        };

    /// <summary>The role of the runner who begins a play on a base.</summary>
    public static E_PLAYER_POSITION RoleOnBase(MBaseType mBase) => RunnerRole.Of((int)mBase);

    public static bool IsRunnerOut(E_PLAYER_POSITION pos) => offense.GetRunner(pos) is not { isOut: false };

    /// <summary>The foremost runner whose target is a base.</summary>
    public static RunnerAI? RunnerHeadingFor(MBaseType mBase) => offense.GetRunner(offense.GetRunnerAheadToBase(mBase));

    public static MBaseType GetFrontRunnerTargetBase()
    {
        var mBase = MBaseType.BaseH;
        while (mBase > MBaseType.None && RunnerHeadingFor(mBase) is not { isOut: false, isScore: false })
            mBase--;
        return mBase;
    }

    /// <summary>The runner on whom the fielders play at a base.</summary>
    public static RunnerAI? GetBaseAheadRunner(MBaseType TargetBase, bool bJudge = false) =>
        TargetBase switch
        {
            MBaseType.Base1 => RunnerHeadingFor(TargetBase) ?? BatterBoundForFirst(bJudge && info.NotOutSituation),
            MBaseType.Base2 or MBaseType.Base3 => RunnerHeadingFor(TargetBase),
            MBaseType.BaseH => offense.GetRunnerByCurrentTargetBase(TargetBase, bJudge),
            _ => null,
        };

    /// <param name="hasMissedThirdStrike">He runs on a pitch that nobody has hit.</param>
    static RunnerAI? BatterBoundForFirst(bool hasMissedThirdStrike = false) =>
        (!info.StealOrHoldOrWildPitch || hasMissedThirdStrike)
        && offense.batter is { isOut: false, runState: RunDirection.OnBatterBox or RunDirection.RunTo1B } batter
            ? batter
            : null;

    /// <summary>Seconds that the runner heading for a base still needs at full speed; -1 without one.</summary>
    public static float GetRunnerRemainTime(MBaseType TargetBase) =>
        GetBaseAheadRunner(TargetBase) is { } runner
            ? runner.WithoutLag(
                Vector3.Distance(runner.GetFootStepPos, Utility.GetBasePos(TargetBase)) / CalcRunnerSpeed(runner),
                TargetBase
            )
            : -1;

    /// <summary>Somebody has been forced out already, so the next out completes a double play.</summary>
    public static bool IsDoublePlay()
    {
        foreach (var runner in offense.Runners)
        {
            if (runner.isOut && runner.isForce)
                return true;
        }
        return false;
    }

    public static bool IsRunnerTurnEnd()
    {
        if (info.hitResult is HitResult.Foul or HitResult.BuntOut)
            return true;
        foreach (var runner in offense.Runners)
        {
            if (!runner.isOut && runner.isRunning)
                return false;
        }
        return true;
    }

    public static bool CheckInningChange() => info.outCount > 2 || (info.outCount == 2 && info.hitResult == HitResult.StrikeOut);

    /// <summary>Whoever takes off now is stealing. Once the ball has got away, he only takes what it gives him.</summary>
    public static bool CheckDelayedStealState() => (offense.isStealScene || IsPickOff) && !defense.LOSE_BALL_CATCH_MANAGER.SetupDone;

    /// <summary>The next base will be free for a stealer: nobody is on it, or he steals too.</summary>
    static bool CheckFrontRunnerSteal(E_PLAYER_POSITION runner) => !HasRunner(runner + 1) || info.OnReserveSteal(runner + 1);

    /// <summary>False while a fielder waits to make a tag at the base.</summary>
    static bool TagDefensingCheck(MBaseType runnerBase) =>
        defense.TAG_MANAGER is not { SetupDone: true, PlayDone: false } tag || tag.Base != runnerBase;

    /// <summary>In metres a second.</summary>
    public static float CalcRunnerSpeed(RunnerAI? runner) =>
        runner == null ? 0 : runner.GetAttrib(ActorAttributeType.R_Default_Speed) + runner.GetAttrib(ActorAttributeType.R_AddRun_Normal);

    public static float GetAccelMoveDist(RunnerAI? runner) => DefaultRunnerConstTBL.GetData(AccelRunDefaultDistance);

    public static float GetAccelFirstSpeed(RunnerAI? runner) => DefaultRunnerConstTBL.GetData(AccelRunDefaultSpeed);

    /// <summary>Seconds for a stretch. On a curve the points do not count: it is the rest of his move, or with isNextBase a whole section.</summary>
    public static float CalcExpectedRunTime(RunnerAI? runner, Vector3 startPos, Vector3 endPos, bool isNextBase = false)
    {
        if (runner == null)
            return -1;
        if (runner.curvedMove)
            return isNextBase ? runner.GetCurvePathData?.reachTime ?? -1 : runner.moveRemainTime;

        float speed = CalcRunnerSpeed(runner);
        float distance = Vector3.Distance(startPos, endPos);
        bool isAtFullSpeed = runner.isAdvance && runner.targetBase > runner.startBase + 1;
        if (isAtFullSpeed)
            return distance / speed;
        float accelDist = GetAccelMoveDist(runner);
        return (distance - accelDist) / speed + 2 * accelDist / (speed + GetAccelFirstSpeed(runner));
    }

    static float TimeTo(RunnerAI runner, MBaseType mBase, bool isNextBase = false) =>
        CalcExpectedRunTime(runner, runner.GetPosition, Utility.GetBasePos(mBase), isNextBase);

    /// <summary>Seconds from now until the fielders can have the ball at a base.</summary>
    public static float DefenseTime(MBaseType mBase, bool isForce = false) => Utility.GetDefenseExpectTimeFromNow((int)mBase, isForce);

    static float GetNextBaseDefenseExpectTime(MBaseType targetBase) => DefenseTime(targetBase + 1);

    /// <summary>Where a runner waits to see whether a fly is caught.</summary>
    public static Vector3 CalcHalfwayPosition(RunnerAI? runner)
    {
        if (runner == null)
            return Vector3.Zero;
        float distance =
            DefaultRunnerConstTBL.GetData(BaseAdvCheckDistanceFlyBall) + runner.GetAttrib(ActorAttributeType.R_AddDist_Halfway);
        return Utility.GetAwayPosition(Utility.GetBasePos(runner.startBase), Utility.GetBasePos(runner.targetBase), distance);
    }

    /// <summary>The speed of a dive back on a pick-off. For a runner who led too far a roll decides whether it is enough.</summary>
    static float CalcHoldReturnRunSpeed(RunnerAI? runner, Vector3 startPos, Vector3 endPos)
    {
        if (runner is not { isOverLead: true })
            return CalcRunnerSpeed(runner);
        bool getsBack = Chance.Play.value <= runner.GetAttrib(ActorAttributeType.R_Hold_Out_Protage);
        float distance = Vector3.Distance(startPos, endPos) - RunnerMotionConstTBL.GetData(RunnerMotionConstType.HoldSlidingCalibDist);
        return distance / DefaultRunnerConstTBL.GetData(getsBack ? OverLeadHoldSafeReturnTime : OverLeadHoldOutReturnTime);
    }

    public static void SetAILeadPosition(MBaseType nBase)
    {
        if (offense.GetRunner(RoleOnBase(nBase)) is { } runner)
            runner.SetLeadPosition(
                DefaultRunnerConstTBL.GetData(BaseLeadOffDistance) + runner.GetAttrib(ActorAttributeType.R_AddDist_Lead)
            );
    }

    /// <summary>Where the batter joins the running lane.</summary>
    public static Vector3 GetBatterComparePos() => new(4.3f, 0, 3.5f);

    public static RReachMotion HomeSlidingLeftCheck() =>
        Utility.CheckRandomPer100(50) ? RReachMotion.HomeBaseHeadFirstLeft : RReachMotion.HomeBaseHeadFirstRight;
}
