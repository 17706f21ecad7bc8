/*
 * Decides whether runners advance, hold or turn back. IsEnableRunAI sends each situation to its
 * own check, which first applies the rules of that situation and then compares the runner's time
 * with DefenseTime through BeatsBall. IsEnableRun2TargetBase answers a different question, whether
 * the other runners leave the way clear. CheckNextBase serves that test, and IsOverrunCancel
 * reconsiders a plan at a base already reached. Some checks also change state: a refused extra
 * base calls offense.ForceBackRun_PrevRunner, and a clear way ahead lifts the runner's must-return
 * flag.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.ActorAttributeType;
using static Tarq.Mechanism.HITBALL_CATCH_TYPE;

namespace Tarq.Mechanism;

// Whether a runner goes: each decision is a race between him and the ball, and a dead heat keeps him where he is.
public static partial class AIFunc
{
    /// <summary>A user's runners move only when he says so, or when they must.</summary>
    static bool IsEnableUseAI() => offense.IsAIControl() || offense.IsReplayRecording();

    public static bool IsEnableAIRunCheck() => IsEnableUseAI() && !offense.isTagupScene;

    /// <summary>
    /// With the ball due in 3.0 seconds, a runner needing 2.9 goes and one needing 3.0 stays.
    /// </summary>
    static bool BeatsBall(RunnerAI runner, MBaseType mBase, float runTime) => runTime < DefenseTime(mBase, runner.isForce);

    /// <summary>Whether a runner goes.</summary>
    /// <param name="isNextRunner">He is asked for the man behind him, wherever he stands.</param>
    /// <param name="isHitBall">The ball has just been hit.</param>
    public static bool IsEnableRunAI(EnableRunCheck type, RunnerAI runner, bool isNextRunner = false, bool isHitBall = false) =>
        type switch
        {
            EnableRunCheck.on_reach_base => IsEnableRunOnReach(runner),
            EnableRunCheck.on_groundball => IsEnableRunGroundBall(runner, isHitBall),
            EnableRunCheck.on_wildPitch => IsEnableRunWildPitch(runner),
            EnableRunCheck.on_flyball => IsEnableRunFlyBall(runner, isNextRunner, isHitBall),
            _ => IsEnableRunDefault(runner),
        };

    /// <summary>Whether a runner on his way takes one base more.</summary>
    static bool IsEnableRunDefault(RunnerAI runner)
    {
        if (info.hitResult == HitResult.Homerun)
            return false;
        if (!Verify_not_reach_base_default(runner, out var farther, out float boldness, out float runTime, out float runTimeToNextBase))
        {
            offense.ForceBackRun_PrevRunner(runner.playerRole, runner.targetBase);
            return false;
        }
        // With 1.2 seconds to his target, 3.5 more to the next base and a boldness of 0.3, he is
        // raced at 4.4 seconds.
        return BeatsBall(runner, farther, runTime + runTimeToNextBase - boldness);
    }

    /// <summary>
    /// The out values are filled before any test, so they are set even when the answer is no.
    /// </summary>
    static bool Verify_not_reach_base_default(
        RunnerAI runner,
        out MBaseType targetBase,
        out float statAttribute,
        out float runTime,
        out float runTimeToNextBase
    )
    {
        targetBase = runner.targetBase + 1;
        statAttribute = runner.GetAttrib(R_AddRun_Normal);
        runTime = TimeTo(runner, runner.targetBase);
        runTimeToNextBase = CalcExpectedRunTime(runner, Utility.GetBasePos(runner.targetBase), Utility.GetBasePos(targetBase), true);
        if (targetBase > MBaseType.BaseH || !IsEnableRun2TargetBase(runner.playerRole, targetBase, true))
            return false;
        // This happens before the ball is judged, so the must-return flag is lifted even if the
        // next line refuses him.
        runner.SetMustReturn(false);
        return IsEnableOverrun_HitBallType();
    }

    /// <summary>
    /// With two out a catch ends the inning, so there is nothing to lose by running. Otherwise a
    /// hard fly or hard infield grounder allows it until it is caught, or if it touched something
    /// first. Easy flies never do.
    /// </summary>
    static bool IsEnableOverrun_HitBallType() =>
        info.outCount == 2
        || info.hitBallCatchType switch
        {
            HardInfieldFly or HardOutfieldFly or HardInfieldGround => !offense.isCatch
                || Instance.BALL_MANAGER.ballPhysics is { IsImpacted: true },
            InfieldGroundHit or OutfieldHit_Short or OutfieldHit_Long => true,
            _ => false,
        };

    /// <summary>Whether a runner who has just reached a base keeps to his plan of going on.</summary>
    static bool IsEnableRunOnReach(RunnerAI runner)
    {
        // At his first base he only makes sure that the ball is not there; later the race is to the base ahead.
        bool hasGainedMore = runner.currentBase > runner.startBase + 1;
        // A runner who began on first asks about second when he gets there, and about home once he
        // is on third.
        var mBase = hasGainedMore ? runner.currentBase + 1 : runner.startBase + 1;
        return info.hitResult == HitResult.Homerun
            || BeatsBall(runner, mBase, TimeTo(runner, mBase, true) + runner.GetAttrib(R_AddRun_Normal));
    }

    static bool IsEnableRunGroundBall(RunnerAI runner, bool isHitTime)
    {
        // The order matters: a force or a reserved steal outranks being called back, and these
        // early answers come before IsEnableUseAI, so they hold for a user's runners too.
        if (runner.isForce || info.OnReserveSteal(runner.playerRole))
            return true;
        if (runner.isCalledBack)
            return false;
        if (IsOnThirdWithFirstTaken(runner) && info.outCount >= 1)
            return true;
        return IsEnableUseAI() && Verify_on_groundball(runner, isHitTime) && WinsRaceToNextBase(runner, R_AddTime_Groundball);
    }

    static bool IsOnThirdWithFirstTaken(RunnerAI runner) =>
        runner.playerRole == ePP_RUNNER_3B && GetBaseRunnerState() == BaseRunnerState.Base1B3B;

    /// <summary>
    /// The boldness is taken off his time, so a run of 4.0 seconds with 0.5 of boldness is raced as
    /// 3.5.
    /// </summary>
    static bool WinsRaceToNextBase(RunnerAI runner, ActorAttributeType boldness) =>
        BeatsBall(runner, runner.startBase + 1, TimeTo(runner, runner.startBase + 1) - runner.GetAttrib(boldness));

    static bool Verify_on_groundball(RunnerAI runner, bool isHitBall)
    {
        // The runner from first goes straight on to the race. The others are considered only at
        // the moment of the hit, and then follow the man ahead if there is one.
        if (runner.playerRole == ePP_RUNNER_1B)
            return true;
        if (!isHitBall)
            return false;
        if (offense.GetRunner(runner.playerRole + 1) is { } ahead)
            return IsTakingABase(ahead);
        // With nobody ahead he needs a cushion: if the ball is expected in 5.0 seconds and he
        // needs 4.0, the margin of 1.0 must exceed GroundBallEnableTime.
        float margin = GetNextBaseDefenseExpectTime(runner.currentBase) - TimeTo(runner, runner.targetBase);
        return margin > OffenseConstTBL.GetData(OffenseConst.GroundBallEnableTime);
    }

    static bool IsTakingABase(RunnerAI runner) => runner.runState is >= RunDirection.RunTo2B and <= RunDirection.RunToH;

    /// <summary>
    /// A stealer is already committed and skips the race.
    /// </summary>
    static bool IsEnableRunWildPitch(RunnerAI runner) =>
        runner.isSteal
        || (
            Verify_On_WildPitch(runner, out float runTime)
            && BeatsBall(runner, runner.startBase + 1, runTime - runner.GetAttrib(R_AddTime_Groundball))
        );

    static bool Verify_On_WildPitch(RunnerAI runner, out float runTime)
    {
        var next = runner.currentBase + 1;
        runTime = TimeTo(runner, next);
        // Behind another runner he goes by that man's state alone, and the caller then runs the
        // race. With nobody ahead he must first beat the ball here without the help of his
        // attribute.
        if (Utility.IsRunner(runner.playerRole) && offense.GetRunner(runner.playerRole + 1) is { } ahead)
            return ahead.runState == (RunDirection)(ahead.currentBase + 1);
        return DefenseTime(next) > runTime;
    }

    /// <summary>Whether he tags up and goes.</summary>
    static bool IsEnableRunFlyBall(RunnerAI runner, bool nextRunner, bool isHitTime) =>
        IsEnableUseAI() && Verify_on_flyball(runner, nextRunner, isHitTime) && WinsRaceToNextBase(runner, R_AddTime_Flyball);

    /// <summary>
    /// Asks the man ahead the same question, and he asks the next, until nobody is ahead. So a
    /// runner on second tags up only if one on third would go too.
    /// </summary>
    static bool Verify_on_flyball(RunnerAI runner, bool isNextRunner, bool isHitBall)
    {
        if (runner.playerRole == ePP_BATTER || !IsTagUpScene(runner, info.isFoul, isNextRunner, info.hitBallCatchType))
            return false;
        // He must win without his boldness first; it counts only in the later race.
        if (DefenseTime(runner.startBase + 1) <= TimeTo(runner, runner.startBase + 1))
            return false;
        return offense.GetRunner(runner.playerRole + 1) is not { } ahead || IsEnableRunFlyBall(ahead, true, isHitBall);
    }

    /// <summary>
    /// A runner on first does not tag up. One asked on behalf of the man behind him need not have
    /// reached his base yet.
    /// </summary>
    static bool IsTagUpScene(RunnerAI runner, bool isFoul, bool nextRunnerCheck, HITBALL_CATCH_TYPE defType) =>
        runner.currentBase != MBaseType.Base1
        && !isFoul
        && defType is EasyOutfieldFly_Long or HardOutfieldFly
        && (nextRunnerCheck || runner.isBaseReach);

    static float DistanceToNextBase(RunnerAI runner) => Vector3.Distance(runner.GetPosition, Utility.GetBasePos(runner.currentBase + 1));

    /// <summary>Whether the other runners leave him the way to a base, forwards or back.</summary>
    static bool IsEnableRun2TargetBase(E_PLAYER_POSITION role, MBaseType targetBase, bool bAdvance)
    {
        if (offense.GetRunner(role) is not { } runner)
            return true;
        // A runner on his way to the base takes precedence over one found on it.
        var other = RunnerHeadingFor(targetBase) ?? offense.GetRunner(offense.GetOnBaseRunner(targetBase, true));
        if (!bAdvance)
            return IsWayBackClear(runner, targetBase, other);
        return MayAdvance(runner, targetBase) && IsWayAheadClear(runner, targetBase, other);
    }

    static bool MayAdvance(RunnerAI runner, MBaseType targetBase)
    {
        // A delayed steal, or a batter still waiting for the ruling, holds him where he is.
        bool isWaiting = info.GetStealDelayTime(runner.playerRole) > 0 || (runner.playerRole == ePP_BATTER && runner.isJudgeResultWait);
        return !isWaiting && !info.isFoul && targetBase != runner.targetBase && runner.isEnableRun;
    }

    static bool IsWayAheadClear(RunnerAI runner, MBaseType targetBase, RunnerAI? other)
    {
        // Home is never blocked by another runner.
        if (other == null || targetBase == MBaseType.BaseH)
            return true;
        if (!CheckNextBase(runner))
            return false;
        // A man in this state for the target base blocks everyone except the batter on his way to
        // first.
        if (other.runState == RunDirection.OnBatterBox + (int)targetBase)
            return runner.playerRole == ePP_BATTER && targetBase == MBaseType.Base1;
        return !AreBoundForOneBase(runner, other);
    }

    static bool IsWayBackClear(RunnerAI runner, MBaseType targetBase, RunnerAI? other)
    {
        // A forced runner has no base to go back to unless he must return, and a stealer does not
        // turn round.
        if ((runner.isForce && !runner.isMustReturn) || runner.isSteal)
            return false;
        if (RunnerHeadingFor(targetBase) is { isOut: false } follower)
        {
            // A batter heading there blocks the way unless he still waits for the ruling; any
            // other runner does unless he is this one.
            if (follower.playerRole == ePP_BATTER ? !follower.isJudgeResultWait : follower != runner)
                return false;
        }
        if (other is not { isOut: false })
            return true;

        // An advancing man is counted at the base he left, a returning one at the base he is going
        // back to.
        var othersBase = other.isAdvance ? other.currentBase : other.targetBase;
        bool holdsHisBase = othersBase == runner.currentBase || other.runState == RunDirection.OnBatterBox + (int)runner.currentBase;
        return other.runState != runner.runState && !holdsHisBase && !AreBoundForOneBase(other, runner);
    }

    /// <summary>
    /// The order of the arguments matters: IsWayAheadClear passes its own runner first,
    /// IsWayBackClear passes him second.
    /// </summary>
    static bool AreBoundForOneBase(RunnerAI advancing, RunnerAI returning) =>
        (advancing.runState, returning.runState)
            is
                (RunDirection.RunTo2B, RunDirection.Return2B)
                or
                (RunDirection.RunTo3B, RunDirection.Return3B);

    /// <summary>The base after his target is free, or the runner heading there will move on.</summary>
    public static bool CheckNextBase(RunnerAI runner)
    {
        var next = runner.targetBase + 1;
        if (next >= MBaseType.BaseH || RunnerHeadingFor(next) is not { } ahead || ahead == runner)
            return true;
        // Say he is bound for second and another for third: the way is free if that man's
        // reserveBase lies beyond third, not if it is third itself.
        return ahead.isAdvance && next < ahead.reserveBase;
    }

    /// <summary>He meant to round the base that he has reached, and thinks better of it.</summary>
    public static bool IsOverrunCancel(RunnerAI runner, MBaseType nextBase)
    {
        if (info.outCount >= 3)
            return false;
        if (IsEnableUseAI() && !IsEnableRunAI(EnableRunCheck.on_reach_base, runner) && !runner.isMustReturn)
            return true;
        // This holds for a user's runner as well: someone coming back to the next base ends the
        // plan.
        return RunnerHeadingFor(nextBase) is { isAdvance: false };
    }
}
