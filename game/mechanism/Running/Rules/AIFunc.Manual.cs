namespace Tarq.Mechanism;

// The user's orders to his runners.
public static partial class AIFunc
{
    /// <summary>The order to run on to a base, or to go back to it.</summary>
    public static void IsEnableRunManual(MBaseType targetBase, bool isAdvance)
    {
        if (info.outCount >= 3)
            return;
        if (isAdvance)
            Verify_Advance(targetBase);
        else
            Verify_Return(targetBase);
    }

    /// <summary>An order to go on is obeyed only near the next base, one to go back only far from it.</summary>
    static bool IsEnableRunCheckDistance(RunnerAI runner, bool isAdvance) =>
        isAdvance
            ? DistanceToNextBase(runner) < DefaultRunnerConstTBL.GetData(DefaultRunnerConstType.Advance_Input_Length)
            : DistanceToNextBase(runner) > DefaultRunnerConstTBL.GetData(DefaultRunnerConstType.ReturnInputLength);

    static void Verify_Advance(MBaseType targetBase)
    {
        // The batter starts by himself, once he may run.
        if (targetBase == MBaseType.Base1)
            return;
        var from = targetBase - 1;
        if (offense.isCatchHold || RunnerToSendFrom(from) is not { isOut: false, isEnableRun: true, isMustReturn: false } runner)
            return;
        if (runner.runState == RunDirection.OnBaseH || !TagDefensingCheck(runner.currentBase))
            return;

        bool isAboutToArrive =
            runner.currState == RunnerState.Run
            && runner.runState == (RunDirection)from
            && IsEnableRunCheckDistance(runner, true)
            && !runner.isSliding;
        bool isManAheadLeaving = StandsOn(runner, from) && IsOrderedTo(targetBase + 1);
        if (IsEnableRun2TargetBase(runner.playerRole, targetBase, true) && (StandsOn(runner, from) || isAboutToArrive))
        {
            runner.isCalledBack = false;
            offense.SetBaseRun(runner, targetBase);
        }
        else if (IsBoundFor(runner, from) || isManAheadLeaving || (runner == offense.batter && runner.isJudgeResultWait))
            runner.orderedBase = targetBase;
    }

    static bool StandsOn(RunnerAI runner, MBaseType mBase) => runner.runState == RunDirection.OnBatterBox + (int)mBase;

    /// <summary>He is on his way to a base, forwards or back.</summary>
    static bool IsBoundFor(RunnerAI runner, MBaseType target) =>
        (runner.isRunning && runner.targetBase == target) || (target == MBaseType.Base1 && runner == BatterBoundForFirst());

    /// <summary>A runner has the user's order to go on to this base still in mind.</summary>
    public static bool IsOrderedTo(MBaseType target)
    {
        foreach (var runner in offense.Runners)
        {
            if (!runner.isOut && runner.orderedBase == target)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Called in every step: an order to go on that came early is obeyed near the next base, at the latest when he is on it. If he cannot go
    /// then, it is forgotten.
    /// </summary>
    public static void ObeyEarlyOrders()
    {
        // The man in front makes room for the next.
        foreach (var runner in offense.RunnersLeadFirst)
        {
            var ordered = runner.orderedBase;
            runner.orderedBase = MBaseType.None;
            if (ordered != MBaseType.None && !runner.isOut && (IsBoundFor(runner, ordered - 1) || StandsOn(runner, ordered - 1)))
                IsEnableRunManual(ordered, true);
        }
    }

    /// <summary>The man who began the play on the base and is still there comes before one who heads for it.</summary>
    static RunnerAI? RunnerToSendFrom(MBaseType from)
    {
        if (offense.GetRunner(RoleOnBase(from)) is { isOut: false, isBaseReach: true } holder && holder.currentBase == from)
            return holder;
        return RunnerHeadingFor(from)
            ?? offense.GetRunner(offense.GetOnBaseRunner(from, false))
            ?? (from == MBaseType.Base1 ? BatterBoundForFirst() : null);
    }

    static void Verify_Return(MBaseType targetBase)
    {
        // Who is on his way to the base stays there, even if he was about to round it.
        foreach (var bound in offense.Runners)
        {
            if (bound.isOut || !bound.isAdvance || bound.targetBase != targetBase)
                continue;
            bound.orderedBase = MBaseType.None;
            bound.SetNextBase(targetBase);
        }
        if (offense.GetRunner(offense.GetOnBaseRunner(targetBase, false)) is { } runner)
        {
            runner.orderedBase = MBaseType.None;
            if (!IsEnableRunCheckDistance(runner, false) || runner.isScore)
                return;
            switch (runner.currState)
            {
                case RunnerState.Run or RunnerState.MoveStop:
                    if (IsEnableRun2TargetBase(runner.playerRole, targetBase, false))
                    {
                        runner.isCalledBack = true;
                        offense.SetBaseRun(runner, targetBase);
                    }
                    return;
                case RunnerState.HalfWay:
                    runner.isCalledBack = true;
                    runner.SetRunnerState(RunnerState.HalfWayReturn);
                    return;
            }
        }
    }
}
