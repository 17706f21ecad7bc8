using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// The runners around a pitch that is not put in play: leads, steals, pick-offs, loose balls.
public static partial class AIFunc
{
    public static void OnEnterPitchAndSteal()
    {
        offense.SetTime(0);
        foreach (var runner in offense.BaseRunners)
            runner.SetRunnerState(RunnerState.Wait, 0, true);
    }

    /// <summary>The pitcher starts his delivery, or with bHold his throw to a base.</summary>
    public static void OnPitcherThrowMotionStart(bool bHold)
    {
        for (var role = ePP_RUNNER_3B; role >= ePP_RUNNER_1B; role--)
        {
            var runner = offense.GetRunner(role);
            if (runner == null || !CheckFrontRunnerSteal(role))
                info.SetStealType(role, RunnerLeadState.None);
            // A stealer runs from his first lead.
            if (runner?.currState == RunnerState.Wait && info.GetRunnerStealType(role) != RunnerLeadState.Steal)
                offense.SetRunnerStateAtPitcherThrow(runner, RunnerAI.hasNoTimeToWalk && !runner.isOnLead);
        }

        for (var role = ePP_RUNNER_1B; role <= ePP_RUNNER_3B; role++)
        {
            if (!bHold)
                SetStealState(role, info.GetRunnerStealType(role), info.GetStealDelayTime(role));
            else if (BreaksOnPickOff(role))
            {
                SetStealState(role, RunnerLeadState.Steal, 0);
                info.SetStealType(role, RunnerLeadState.Steal);
            }
            else
                info.SetStealType(role, RunnerLeadState.None);
        }
    }

    /// <summary>The stealer at the base thrown to has already gone, and takes the stealers ahead of him along.</summary>
    static bool BreaksOnPickOff(E_PLAYER_POSITION role)
    {
        var held = RoleOnBase(info.HoldBase);
        if (role == held)
            return info.GetIsSteal(role);
        return role > held && info.GetIsSteal(role - 1) && info.OnReserveSteal(role);
    }

    static void SetStealState(E_PLAYER_POSITION index, RunnerLeadState stealType, float delayTime)
    {
        if (stealType is not (RunnerLeadState.Steal or RunnerLeadState.DelayedSteal) || offense.GetRunner(index) is not { } runner)
            return;
        info.SetStealDelayTime(index, delayTime);
        runner.SetRunnerState(stealType == RunnerLeadState.DelayedSteal ? RunnerState.DelayedSteal : RunnerState.Steal);
    }

    public static void StartDelayedSteal()
    {
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            if (runner.currState == RunnerState.DelayedSteal)
                runner.SetRunnerState(RunnerState.Run);
        }
    }

    /// <summary>Those who only bluffed a steal turn back while the pitch is on its way.</summary>
    public static void FakeStealAction()
    {
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            if (
                runner.playerRole != ePP_RUNNER_3B
                && !info.OnReserveSteal(runner.playerRole)
                && runner.CheckSecondLead() == RunnerLead.Fake
            )
                runner.SetRunnerState(RunnerState.Returnbase);
        }
    }

    public static void OnThrowEnd()
    {
        if (CheckInningChange())
            OnDugOutMove(false);
        else
            SetRunnerLeadReturn();
    }

    static void SetRunnerLeadReturn()
    {
        foreach (var runner in offense.BaseRunners)
        {
            // Whoever bluffed a steal is on his way back already.
            if (!info.OnReserveSteal(runner.playerRole) && (runner.isOverLead || runner.CheckSecondLead() != RunnerLead.Fake))
                offense.ReturnFromLead(runner);
        }
    }

    /// <summary>A pick-off throw to a base: its runner dives back, the others walk back.</summary>
    static void OnHold(MBaseType targetBase)
    {
        if (!isMine)
            return;
        foreach (var runner in offense.BaseRunners)
        {
            if (runner.isSteal)
                continue;
            if (runner.startBase == targetBase)
            {
                info.holdRunnerSpeed = CalcHoldReturnRunSpeed(runner, runner.GetFootStepPos, Utility.GetBasePos(targetBase));
                runner.SetRunnerState(RunnerState.Hold);
            }
            else
                offense.ReturnFromLead(runner);
        }
    }

    /// <summary>The pick-off throw leaves the pitcher's hand.</summary>
    public static void OnHold_RunnerRun()
    {
        if (IsPickOff)
            OnHold(info.HoldBase);
        if (HasRunner(ePP_RUNNER_3B))
            SetBatterOnHomeSteal();
    }

    /// <summary>The pitcher has decided on a pick-off.</summary>
    public static void OnHold_RunnerSet()
    {
        foreach (var runner in offense.BaseRunnersLeadFirst)
            offense.SetRunnerStateAtPitcherThrow(runner, true);
    }

    /// <summary>The pick-off throw got away: the runners ahead of that base move up.</summary>
    public static void OnHold_Error()
    {
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            if (runner.startBase <= info.HoldBase)
                continue;
            var steal = info.GetRunnerStealType(runner.playerRole);
            SendToNextBase(runner);
            // Whoever takes off during a pick-off counts as a stealer, but he owes this base to the error.
            info.SetStealType(runner.playerRole, steal);
        }
    }

    public static void OnLoseBallRunnerState() => HitState_WildPitch();

    /// <summary>The third strike was not caught. Only with two outs does the batter push the runners on.</summary>
    public static void OnNotOutRunnerState()
    {
        if (offense.currOutCount != 2)
            return;
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            if (runner.isForce)
                offense.SetBaseRun(runner, runner.currentBase + 1);
        }
    }
}
