/*
 * Turns the events of a play into orders for the batting side's two coaches. An event method reads
 * the game state, picks a CoachBehaviour and a parameter, and hands them to the coach through
 * Tell, or through TellLater when the order must wait. An order carried out at once drops the one
 * in reserve, so TellLater has to come after Tell, and a later event overrides what an earlier one
 * had planned. OnBatterHit branches into the handlers for fouls, infield balls, flies and hits. A
 * coach who doesn't exist is skipped and counts as busy for 0 seconds.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.CoachBehaviour;
using static Tarq.Mechanism.CoachDefine;
using static Tarq.Mechanism.HITBALL_CATCH_TYPE;

namespace Tarq.Mechanism;

// Which coach does what at each moment of a play.
public sealed partial class CoachManager
{
    static InfoContainer info => Instance.INFO_CONTAINER;
    static OffenseManager offense => Instance.OFFENSE_MANAGER;
    /// <summary>
    /// An LRValue of exactly 0 counts as third base's side, here and in farFromBall, so the two
    /// name opposite coaches.
    /// </summary>
    OffenseCoach? nearBall => info.LRValue > 0 ? first : third;
    OffenseCoach? farFromBall => info.LRValue > 0 ? third : first;

    /// <summary>Returns how long he will be busy.</summary>
    static float Tell(OffenseCoach? coach, CoachBehaviour behaviour, int param = 0) =>
        coach?.SetCoachBehaviour(new(behaviour, -1, param)) ?? 0;

    /// <summary>
    /// The spot travels as the order's plain number and is cast back in OffenseCoach.Start, so this
    /// suits the orders that move or turn him.
    /// </summary>
    static float Tell(OffenseCoach? coach, CoachBehaviour behaviour, CoachPosType spot) => Tell(coach, behaviour, (int)spot);

    /// <summary>One order now, and another when he has carried it out.</summary>
    void Tell(OffenseCoach? coach, CoachBehaviour behaviour, CoachPosType spot, CoachBehaviour next, float pause = 0) =>
        TellLater(coach, next, Tell(coach, behaviour, spot) + pause);

    /// <summary>
    /// Seconds count from now and become a time on CurTime's clock. Call it after Tell, since
    /// SetCoachBehaviour clears the reserve.
    /// </summary>
    void TellLater(OffenseCoach? coach, CoachBehaviour behaviour, float seconds) =>
        coach?.ReserveBehaviour(new(behaviour, CurTime + seconds));

    void SetRelease() => ForBoth(coach => Tell(coach, Release));

    public void OnRunnerLead()
    {
        foreach (var coach in onField)
        {
            // The coach with a runner walks back to his common spot and relaxes on arrival; the
            // other is put in his waiting position without a walk.
            if (coach.runnerOnBase != null)
                Tell(coach, MovePos, CoachPosType.Common, Release);
            else
                coach.SetWaitPosition();
        }
    }

    public void OnBatterReady()
    {
        // GetReady takes any parameter other than 0 as a wish for the fast turn.
        const int fastTurn = 1;
        // Placed first, because the turn that Ready makes is measured from where he stands.
        ForBoth(coach => coach.SetWaitPosition());
        Tell(first, Setup);
        if (info.GetIsSteal(StealType.Base2ToBase3))
            Tell(third, Ready, fastTurn);
        else
            Tell(third, Setup);
    }

    public void OnPitchEnd()
    {
        foreach (var coach in onField)
        {
            // A coach whose base is the target of a steal keeps the order he has, since his play
            // is still running.
            if (!info.GetIsStealTarget(coach.manageMBase))
                Tell(coach, Release);
        }
    }

    /// <summary>
    /// The coach of the held base gets Hold, the other one relaxes. For a base without a coach both
    /// relax.
    /// </summary>
    public void OnHold(MBaseType baseNum) => ForBoth(coach => Tell(coach, coach.manageMBase == baseNum ? Hold : Release));

    public void OnNotOut()
    {
        Tell(first, RotateMove, CoachPosType.DeadHit, Ready);
        Tell(third, Rotate);
    }

    public void OnBatterHit()
    {
        // Foul is tested before anything else, so the catch type has no say in it. For a fair ball
        // the first decision counts, unless the final type is HardInfieldGround, which takes its
        // place.
        if (info.isFoul)
            OnFoulBall();
        else if (info.hitResult == HitResult.Homerun)
            SetRelease();
        else
            OnFairBall(info.hitBallCatchType == HardInfieldGround ? HardInfieldGround : info.hitBallCatchType_FirstDecision);
    }

    /// <summary>
    /// A catch type without a case leaves both coaches with the orders they have.
    /// </summary>
    void OnFairBall(HITBALL_CATCH_TYPE type)
    {
        switch (type)
        {
            case EasyInfieldFly or HardInfieldFly or InfieldLineDrive or EasyInfieldGround or HardInfieldGround:
                OnInfieldHit();
                break;
            case EasyOutfieldFly_Short or EasyOutfieldFly_Long or HardOutfieldFly:
                OnOutFieldFly();
                break;
            case InfieldGroundHit or OutfieldHit_Short or OutfieldHit_Long:
                // The sign of LRValue is dropped, so both foul lines are treated alike: a ball at
                // or beyond the angle needs a fair sign first.
                if (MathF.Abs(info.LRValue) >= JDefine.Judgement_Fair_Angle)
                    OnFairHit();
                else
                    OnHit();
                break;
            case HomeRun:
                SetRelease();
                break;
            case WildPitch:
                // With BaseH the first base coach can't get LoseBall, which asks for Base1 from
                // him. The third base coach gets it when second or third is occupied.
                OnLoseBall(MBaseType.BaseH);
                break;
        }
    }

    void OnFoulBall()
    {
        // Once a fielder's catch is set up, the near coach has to clear his path. Otherwise he
        // reacts to the ball itself, but just within FoulReactionAngle; beyond it he relaxes.
        if (Instance.DEFENSE_MANAGER.HIT_CATCH_MANAGER.SetupDone)
            Tell(nearBall, FoulFly);
        else
            Tell(nearBall, MathF.Abs(info.LRValue) < FoulReactionAngle ? Foul : Release);
        Tell(farFromBall, Release);
    }

    void OnInfieldHit()
    {
        Tell(first, RotateMove, CoachPosType.DeadHit, Ready);
        Tell(third, Rotate, CoachPosType.Common, Ready);
    }

    void OnOutFieldFly()
    {
        float turn = Tell(first, Rotate, CoachPosType.FlyHit);
        // The sign waits until the turn is over. With two out a catch ends the inning, so no sign
        // is planned.
        if (AIFunc.HasRunner(ePP_RUNNER_1B) && info.outCount <= 1)
            TellLater(first, OutFieldFly, turn);
        Tell(third, Rotate);
    }

    /// <summary>A hit along a foul line: the coach on that side waits to see it fair.</summary>
    void OnFairHit()
    {
        if (nearBall == null)
            return;
        Utility.GetFairHitInfo(out float fairSignTime, out bool inField, false, ePP_NONE);
        // For a ball fair in the infield he stays put and turns, and the run sign waits for the
        // later of the two: fair after 0.8 seconds and a turn of 0.5 give 0.8. Otherwise he moves
        // at once and the sign comes at the fair time, even if he is still walking.
        if (inField)
            fairSignTime = MathF.Max(fairSignTime, Tell(nearBall, Rotate));
        else
            Tell(nearBall, FastMoveRotate, CoachPosType.BatterHit);
        TellLater(nearBall, RunnerRun, fairSignTime);
        Tell(farFromBall, inField ? Rotate : RotateMove);
    }

    /// <summary>
    /// The first base coach goes to his spot and signals whoever is on base. The third base coach
    /// signals just for a runner on third or second, and third is tested first because it decides
    /// which spot he takes.
    /// </summary>
    void OnHit()
    {
        Tell(first, FastMoveRotate, CoachPosType.BatterHit, BatterHit, HitTimeActionDelay);
        if (AIFunc.HasRunner(ePP_RUNNER_3B))
            Tell(third, FastMoveRotate, CoachPosType.BatterHit, BatterHit, HitTimeActionDelay);
        else if (AIFunc.HasRunner(ePP_RUNNER_2B))
            Tell(third, FastMoveRotate, CoachPosType.DeadHit, BatterHit, HitTimeActionDelay);
        else
            Tell(third, RotateMove, CoachPosType.DeadHit);
    }

    public void OnFlyBallCatch(bool isSuccess)
    {
        // The third out leaves nobody to direct, so this comes before the runners are looked at.
        if (info.outCount >= 3)
        {
            SetRelease();
            return;
        }
        if (info.hitBallCatchType is not (EasyOutfieldFly_Short or EasyOutfieldFly_Long or HardOutfieldFly))
            return;

        // A runner on third takes precedence over one on second. He is sent on without a
        // comparison of times, while the one on second gets a sign that weighs his run against the
        // defense.
        if (AIFunc.HasRunner(ePP_RUNNER_3B))
            Tell(third, RunnerRun);
        else if (offense.GetRunner(ePP_RUNNER_2B) is { } onSecond)
            Tell(third, JudgeAdvanceRun, CoachFunc.EnableRunJudge(onSecond, MBaseType.Base3, manageBase: false, forceStop: false));
        else
            Tell(third, Release);

        if (offense.GetRunner(ePP_RUNNER_1B) is not { } onFirst)
            return;
        // A ball that isn't caught sends him on. After a catch he has to be back on his base
        // before an advance is judged; until then he is told to return.
        if (!isSuccess)
            Tell(first, RunnerRun);
        else if (onFirst.isBaseReach)
            Tell(first, JudgeAdvanceRun, CoachFunc.EnableRunJudge(onFirst, MBaseType.Base3, manageBase: true, forceStop: false));
        else
            Tell(first, RunnerReturnSign);
    }

    /// <summary>
    /// Does nothing once the runner has reached the base, nor for a base without a coach, where
    /// GetCoach gives null and Tell does nothing.
    /// </summary>
    public void OnStartDefense(MBaseType baseNum)
    {
        if (offense.GetRunnerByCurrentTargetBase(baseNum, false) is { isBaseReach: false })
            Tell(GetCoach(baseNum), Defense);
    }

    public void OnLoseBall(MBaseType baseNum)
    {
        // runSign goes along whatever the reaction is. For RunnerRun it becomes the variant of the
        // motion, and Release takes no notice of it.
        foreach (var coach in onField)
            Tell(coach, CoachFunc.CalcLoseBallReaction(coach.is1B, baseNum, out var runSign), (int)runSign);
    }

    public void OnRunnerSafe(int baseNum)
    {
        // baseNum may carry more than the base, and GetTargetCoach takes the remainder. A coach
        // busy with a loose ball isn't interrupted.
        if (GetCoach(CoachFunc.GetTargetCoach(baseNum)) is not { curbehaviour: not LoseBall } coach)
            return;
        if (info.StealOrHoldOrWildPitch)
        {
            Tell(coach, RunnerJudge, (int)CoachJudge.Safe);
            return;
        }

        // With the ball this far away no safe sign is due. OnSafeReach takes over from the same
        // limit upwards, so one arrival doesn't get both signs.
        float ballTime = AIFunc.DefenseTime(coach.manageMBase);
        if (ballTime >= SafeSignMaxTime)
            return;
        if (!coach.is1B && Instance.DEFENSE_MANAGER.TIME_EXPECT_MANAGER.SetupDouble)
            Tell(coach, RunnerJudge, (int)CoachJudge.Look);
        else
            Tell(coach, RunnerJudge, (int)(ballTime < RunnerDeadHeatTime ? CoachJudge.DeadHeatSafe : CoachJudge.Safe));
    }

    /// <summary>A runner arrives with the ball still far away: the coach sends him on or holds him.</summary>
    public void OnSafeReach(int baseNum)
    {
        // Besides a loose ball, a foul that he is reacting to also keeps him from giving this
        // sign.
        if (GetCoach(CoachFunc.GetTargetCoach(baseNum)) is not { curbehaviour: not (LoseBall or Foul or FoulFly) } coach)
            return;
        if (!info.StealOrHoldOrWildPitch && AIFunc.DefenseTime(coach.manageMBase) >= SafeSignMaxTime)
            Tell(coach, JudgeAdvanceRun, CoachFunc.EnableRunJudge(coach.manageMBase, false));
    }

    /// <summary>
    /// Needs a coach at the base and a runner who is still heading for it; without either, nothing
    /// happens.
    /// </summary>
    public void OnRunnerOut(int baseNum)
    {
        if (
            GetCoach(CoachFunc.GetTargetCoach(baseNum)) is not { } coach
            || offense.GetRunnerByCurrentTargetBase(coach.manageMBase, false) is not { } runner
        )
            return;
        // The whole number is compared here, not its remainder, because BatterOut is told apart by
        // the part that GetTargetCoach discards.
        if (baseNum == (int)BaseReachParam.BatterOut)
            Tell(coach, BatterOut);
        else
            Tell(coach, RunnerJudge, (int)KindOfOut(runner, coach.manageMBase));
    }

    /// <summary>
    /// The order of the tests matters: a returning runner is ReturnOut however close he was, and a
    /// batter out on a fly is a plain Out without timing. For the rest, a run time left below
    /// RunnerDeadHeatTime makes it a close play.
    /// </summary>
    static CoachJudge KindOfOut(RunnerAI runner, MBaseType mBase)
    {
        if (!runner.isAdvance)
            return CoachJudge.ReturnOut;
        if (runner.playerRole == ePP_BATTER && info.hitResult == HitResult.FlyOut)
            return CoachJudge.Out;
        return CoachFunc.RunTime(runner, mBase) < RunnerDeadHeatTime ? CoachJudge.DeadHeatOut : CoachJudge.Out;
    }

    /// <summary>
    /// Frees the coach near whom the runner turned. Other directions map to None, which has no
    /// coach, so nobody is told.
    /// </summary>
    public void OnRunnerReturn(RunDirection runState)
    {
        var turnedAt = runState switch
        {
            RunDirection.RunTo2B => MBaseType.Base1,
            RunDirection.RunToH or RunDirection.Return2B => MBaseType.Base3,
            _ => MBaseType.None,
        };
        Tell(GetCoach(turnedAt), Release);
    }

    public void OnTurnEnd()
    {
        // One coach already in TurnEnd is enough to stop this, so a second call in the same turn
        // doesn't start the motions again.
        if (info.hitResult == HitResult.Homerun || first?.curbehaviour == TurnEnd || third?.curbehaviour == TurnEnd)
            return;
        ForBoth(coach => Tell(coach, TurnEnd, (int)ChooseTurnEnd(coach)));
    }

    /// <summary>After a run he walks over to the man on his base, or else applauds from where he is.</summary>
    static CoachTurnEndType ChooseTurnEnd(OffenseCoach coach)
    {
        if (AIFunc.GetRunnerCount(RunnerCountType.score) < 1)
            return CoachTurnEndType.Common;
        if (offense.GetRunner(offense.GetOnBaseRunner(coach.manageMBase, false)) is not { } runner)
            return CoachTurnEndType.Stand;

        var basePos = Utility.GetBasePos(coach.manageMBase);
        bool isAtBase = Vector3.Distance(runner.GetFootStepPos, basePos) <= Vector3.Distance(coach.GetFootPos(), basePos);
        // The third base coach goes to whoever is on his base. The first base coach goes just to
        // the batter, and when the batter is no farther from the base than he is: 1 metre against
        // 4 makes him walk, 5 against 4 makes him stay.
        return !coach.is1B || (runner.playerRole == ePP_BATTER && isAtBase) ? CoachTurnEndType.MoveToRunner : CoachTurnEndType.Stand;
    }

    public void OnInningEnd() => ForBoth(coach => Tell(coach, InningEnd));
}
