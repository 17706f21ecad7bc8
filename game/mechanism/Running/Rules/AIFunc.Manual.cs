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
        // After a hit the batter starts by himself, when he has swung through.
        if (targetBase == MBaseType.Base1 && info.isHit)
            return;
        var from = targetBase - 1;
        if (offense.isCatchHold || RunnerToSendFrom(from) is not { isOut: false, isEnableRun: true, isMustReturn: false } runner)
            return;
        if (runner.runState == RunDirection.OnBaseH || !TagDefensingCheck(runner.currentBase))
            return;

        bool standsThere = runner.runState == RunDirection.OnBatterBox + (int)from;
        bool isAboutToArrive =
            runner.currState == RunnerState.Run && runner.runState == (RunDirection)from && IsEnableRunCheckDistance(runner, true);
        if (IsEnableRun2TargetBase(runner.playerRole, targetBase, true) && (standsThere || isAboutToArrive))
            offense.SetBaseRun(runner, targetBase);
        else if (IsBoundFor(runner, from))
            runner.orderedBase = targetBase;
    }

    static bool IsBoundFor(RunnerAI runner, MBaseType target) =>
        !runner.isOut
        && ((runner.isAdvance && runner.targetBase == target) || (target == MBaseType.Base1 && runner == BatterBoundForFirst()));

    /// <summary>A runner has the user's order to go on to this base still in mind.</summary>
    public static bool IsOrderedTo(MBaseType target)
    {
        foreach (var runner in offense.Runners)
        {
            if (runner.orderedBase == target)
                return true;
        }
        return false;
    }

    /// <summary>Called in every step: an order to go on that came early is obeyed near the next base, unless he had to stop there.</summary>
    public static void ObeyEarlyOrder(RunnerAI runner)
    {
        var ordered = runner.orderedBase;
        if (ordered == MBaseType.None)
            return;
        runner.orderedBase = MBaseType.None;
        if (IsBoundFor(runner, ordered - 1))
            IsEnableRunManual(ordered, true);
    }

    /// <summary>The man who began the play on the base and is still there comes before one who heads for it.</summary>
    static RunnerAI? RunnerToSendFrom(MBaseType from)
    {
        if (from is >= MBaseType.Base1 and <= MBaseType.Base3)
        {
            if (
                offense.GetRunner(RoleOnBase(from)) is { isOut: false, isScore: false, isBaseReach: true } holder
                && holder.currentBase == from
            )
                return holder;
        }
        return RunnerHeadingFor(from)
            ?? offense.GetRunner(offense.GetOnBaseRunner(from, false))
            ?? (from == MBaseType.Base1 ? BatterBoundForFirst() : null);
    }

    static void Verify_Return(MBaseType targetBase)
    {
        if (offense.GetRunner(offense.GetOnBaseRunner(targetBase, false)) is { } runner)
        {
            runner.orderedBase = MBaseType.None;
            if (!IsEnableRunCheckDistance(runner, false) || runner.isScore)
                return;
            switch (runner.currState)
            {
                case RunnerState.Run or RunnerState.MoveStop:
                    if (IsEnableRun2TargetBase(runner.playerRole, targetBase, false))
                        offense.SetBaseRun(runner, targetBase);
                    return;
                case RunnerState.HalfWay:
                    runner.SetRunnerState(RunnerState.HalfWayReturn);
                    return;
            }
        }
        if (offense.GetNextBasePlayer(targetBase) is { isOut: false } bound)
        {
            bound.orderedBase = MBaseType.None;
            bound.SetNextBase(targetBase);
        }
    }
}
