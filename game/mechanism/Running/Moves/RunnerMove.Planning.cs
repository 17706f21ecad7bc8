using static RunnerMotionConstType;

namespace Tarq.Mechanism;

// How each state of a runner becomes moves.
public sealed partial class RunnerMove
{
    /// <summary>The share of his speed at which a runner jogs to the dugout.</summary>
    const float DugOutPace = 0.5f;

    /// <summary>Replaces the planned moves by those of a state just entered, and returns how long they take.</summary>
    public float SetMove(RunnerState state, int param, bool isForce)
    {
        ClearReserveMove();
        StopMove();
        SetRunnerSpeed();
        if (param == -1)
            return 0;

        var target = runner.targetBase;
        var targetPos = Utility.GetBasePos(target);
        switch (state)
        {
            case RunnerState.Lead:
                return PlanSecondLead((RunnerLead)param, isForce);
            case RunnerState.DelayedSteal:
                return PlanSecondLead(runner.CheckSecondLead(), isForce);
            case RunnerState.OverLead:
                return PlanOverLead(isForce);
            case RunnerState.Hold:
                // A speed of 0 would never bring him back.
                if (Instance.INFO_CONTAINER.holdRunnerSpeed is > 0 and var holdSpeed)
                    runPath.SetRunSpeed(holdSpeed);
                return RunStraightTo(targetPos);
            case RunnerState.OverLeadReturn or RunnerState.HalfWayReturn:
                return RunStraightTo(targetPos);
            case RunnerState.HalfWay:
                return RunStraightTo(AIFunc.CalcHalfwayPosition(runner));
            case RunnerState.TagUp:
                return RunStraightTo(Utility.GetAwayPosition(targetPos, GetFootStepPos, RunnerMotionConstTBL.GetData(RunnerTagUpDist)));
            case RunnerState.MoveDugOut:
                return RunStraightTo(Utility.GetRunnerDugOutPos(param == 1, target), DugOutPace);
            case RunnerState.Turn or RunnerState.MoveStop:
                AddStopMove(target);
                CreateMove();
                return 0;
            case RunnerState.Run:
                return SetRunMove();
            default:
                return 0;
        }
    }

    float PlanSecondLead(RunnerLead kind, bool isForce)
    {
        if (kind < RunnerLead.Normal)
            return 0;
        float duration = kind switch
        {
            RunnerLead.Normal => RunnerMotionConstTBL.GetData(SecondLeadNormalTime),
            RunnerLead.Fake => RunnerMotionConstTBL.GetData(SecondLeadFakeTime),
            _ => 0,
        };
        return ShuffleTo(LeadPoint(RunnerAI.SecondLeadDistance(kind)), duration, isForce);
    }

    float PlanOverLead(bool isForce)
    {
        var end = LeadPoint(DefaultRunnerConstTBL.GetData(DefaultRunnerConstType.RunnerOverLeadDist));
        float speed = RunnerMotionConstTBL.GetData(SecondLeadSlowDist) / RunnerMotionConstTBL.GetData(SecondLeadSlowTime);
        return ShuffleTo(end, Vector3.Distance(GetFootStepPos, end) / speed, isForce);
    }

    Vector3 LeadPoint(float extra) => Utility.GetLeadPathPos(runner.startBase, extra + runner.leadEndPosition);

    /// <summary>Sideways, with his eyes on the pitcher. A forced lead is planned as already over.</summary>
    float ShuffleTo(Vector3 end, float duration, bool isForce)
    {
        Start(new RMoveInfo(RMoveType.Linear, runner.targetBase, GetFootStepPos, end, isForce ? now - duration : now, duration, false));
        return isForce ? 0 : duration;
    }

    float RunStraightTo(Vector3 end, float pace = 1) =>
        StartNow(RMoveType.Linear, end, Vector3.Distance(GetFootStepPos, end) / (runPath.runSpeed * pace));

    /// <summary>A run to the target base: a start and then a straight or curved stretch, or only the curve when he rounds a base.</summary>
    float SetRunMove()
    {
        if (OverRun && currentSection is { } rounding)
            return StartNow(RMoveType.Curve, currentSectionKey, rounding.reachTime);

        var basePos = Utility.GetBasePos(runner.targetBase);
        var foot = StartTowards(basePos);
        float speed = runPath.runSpeed;
        float meanStartSpeed = (AIFunc.GetAccelFirstSpeed(runner) + speed) / 2;
        float accelDist = AIFunc.GetAccelMoveDist(runner);
        float distance = Vector3.Distance(foot, basePos);
        if (distance <= accelDist)
            return StartNow(RMoveType.Accel, basePos, distance / meanStartSpeed);

        bool isStraight = RunnerUtiliy.CheckLinearMove() || runner.currentBase != runner.startBase;
        isStraight |= runner.LinearMoveCheck || runner.prevState == RunnerState.HalfWay;
        var accelEnd = AccelEnd(foot, accelDist, isStraight, out float extraDist);
        float accelTime = StartNow(RMoveType.Accel, accelEnd, accelDist / meanStartSpeed + extraDist / speed);

        // Adding the start has moved the section's beginning to its end.
        var (type, end, duration) =
            !isStraight && currentSection is { } section
                ? (RMoveType.Curve, currentSectionKey, section.reachTime)
                : (RMoveType.Linear, basePos, Vector3.Distance(accelEnd, basePos) / speed);
        AddMoveItem(new RMoveInfo(type, runner.targetBase, accelEnd, end, now + accelTime, duration, true));
        return accelTime + duration;
    }

    /// <summary>Where the start ends. A batter first makes for the running lane, which may be farther than a start is long.</summary>
    Vector3 AccelEnd(Vector3 foot, float accelDist, bool isStraight, out float extraDist)
    {
        extraDist = 0;
        var basePos = Utility.GetBasePos(runner.targetBase);
        if (runner.playerRole != E_PLAYER_POSITION.ePP_BATTER || runner.runState != RunDirection.RunTo1B)
            return isStraight
                ? Utility.GetAwayPosition(foot, basePos, accelDist)
                : RunnerUtiliy.CalcCurveAccelPos(foot, runner.targetBase, accelDist);

        var lane = AIFunc.GetBatterComparePos();
        float toLane = Vector3.Distance(foot, lane);
        if (accelDist < toLane)
        {
            extraDist = toLane - accelDist;
            return lane;
        }
        var direction = (basePos - lane).Normalized();
        return RunnerUtiliy.GetAwayPointOnLine(foot, lane, isStraight ? direction : RunnerUtiliy.SwingOut(direction), accelDist);
    }

    RunPathData? currentSection => FindSection(RunSection.Of(runner));
    Vector3 currentSectionKey => RunSection.Of(runner).asEndPos;

    float StartNow(RMoveType type, Vector3 end, float duration)
    {
        Start(new RMoveInfo(type, runner.targetBase, StartTowards(end), end, now, duration, true));
        return duration;
    }

    /// <summary>
    /// Where a path begins. The hips of a man who has slid are still beside his place, and swing round with it as he turns: it is chosen so
    /// that they stay where they are.
    /// </summary>
    Vector3 StartTowards(Vector3 end)
    {
        var foot = GetFootStepPos;
        if (!runner.isSliding)
            return foot;
        float turn = Vec.Yaw(runner.GetForwardVector) - Vec.Yaw(end - foot);
        return foot - CalculateUtility.RotateVectorToAngle(foot - runner.GetPosition.Flat(), turn);
    }

    void Start(RMoveInfo item)
    {
        AddMoveItem(item);
        CreateMove();
    }
}
