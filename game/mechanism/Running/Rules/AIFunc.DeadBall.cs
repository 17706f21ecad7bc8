using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

// Bases that are awarded, and the end of a play.
public static partial class AIFunc
{
    public static void OnBaseOnBalls()
    {
        foreach (var runner in offense.RunnersLeadFirst)
        {
            if (!AreBasesFilledBehind(runner.playerRole))
                continue;
            AwardNextBase(runner);
            info.SetStealType(runner.playerRole, RunnerLeadState.None);
        }
    }

    public static void OnHitByPitch()
    {
        foreach (var runner in offense.RunnersLeadFirst)
        {
            if (AreBasesFilledBehind(runner.playerRole))
                AwardNextBase(runner);
            else if (runner.isSteal)
            {
                // The ball is dead, so the steal does not count.
                runner.SetTargetBase(runner.startBase, true);
                runner.SetRunnerState(IsRunningOnSteal(runner) ? RunnerState.MoveStop : RunnerState.Returnbase);
            }
        }
    }

    static bool IsRunningOnSteal(RunnerAI runner) => runner.currState == RunnerState.Run && info.OnReserveSteal(runner.playerRole);

    static void AwardNextBase(RunnerAI runner)
    {
        // The state comes first: entering it takes his target back to his own base.
        if (runner.playerRole != ePP_BATTER && runner.currentBase == runner.startBase)
            runner.SetRunnerState(IsRunningOnSteal(runner) ? RunnerState.MoveStop : RunnerState.Returnbase);
        if (runner.currentBase == runner.startBase)
            runner.SetTargetBase(runner.startBase + 1, false);
        runner.SetScore(runner.playerRole == ePP_RUNNER_3B);
    }

    public static void OnGroundDouble()
    {
        foreach (var runner in offense.RunnersLeadFirst)
        {
            bool scores = runner.startBase >= MBaseType.Base2;
            runner.AwardBase(scores ? MBaseType.BaseH : runner.startBase + 2);
            // The run that wins the game is the last. The event may come twice for one ball.
            runner.SetScore(scores && (runner.isScore || !Utility.IsWorkOff(true)));
        }
    }

    /// <summary>The ball has left the park. The runners leave the field, and the batter is made ready for his trot.</summary>
    public static void OnHomerun()
    {
        foreach (var runner in offense.RunnersLeadFirst)
        {
            runner.AwardBase(MBaseType.BaseH);
            if (runner.playerRole == ePP_BATTER)
                runner.Reset();
            else
                runner.SetActive(false);
            // After the reset, which would take the batter's run away.
            runner.SetScore(true);
        }
    }

    /// <summary>A stealer does not slide on a home run.</summary>
    public static void OnHitHomerun()
    {
        foreach (var runner in offense.BaseRunnersLeadFirst)
        {
            var upright = runner.playerRole == ePP_RUNNER_3B ? RReachMotion.HomeBaseStand : RReachMotion.Base23Normal;
            if (runner.prevState is RunnerState.Steal or RunnerState.DelayedSteal)
                runner.ChangeReachMotion_OnHomeRun(upright, runner.MoveEndTime);
        }
    }

    /// <summary>Each runner takes the role of his new base, the foremost first so that nobody is overwritten.</summary>
    public static void OnTurnEnd()
    {
        foreach (var runner in offense.RunnersLeadFirst)
        {
            if (info.outCount < 3)
            {
                bool leaves = runner.isOut || runner.targetBase >= MBaseType.BaseH;
                if (leaves)
                    runner.SetActive(false);
                offense.RefreshRunnerRole(runner.playerRole, leaves ? ePP_NONE : RoleOnBase(runner.targetBase));
            }
            runner.actor.SwitchPartsRole();
        }
    }

    public static void OnDugOutMove(bool batter)
    {
        Instance.ADDITIONAL_OBJECT_MANAGER.Flush();
        if (batter)
            SwitchBatterToRunnerParts();
        foreach (var runner in batter ? offense.Runners : offense.BaseRunners)
        {
            runner.SetRunnerState(RunnerState.MoveDugOut, offense.curTime);
            if (!isMine)
                runner.SetStateForce_Recv(RunnerState.MoveDugOut);
        }
    }

    public static void SwitchBatterToRunnerParts() => offense.batter?.actor.SwitchBatter2RunnerParts();

    public static void ReactiveCapAndHelmet()
    {
        for (var role = ePP_P; role <= ePP_RUNNER_2B; role++)
            Instance.GetActor(role)?.ReActiveCapAndHelmet(true);
    }
}
