using static DefaultRunnerConstType;

namespace Tarq.Mechanism;

// Leading off a base.
public sealed partial class RunnerAI
{
    /// <summary>The animator's flag that the steps of the first lead are over.</summary>
    public const string LeadEndParameter = "LeadEnd";

    /// <summary>Metres by which a runner may miss his place and still counts as there.</summary>
    const float closeEnough = 0.3f;

    /// <summary>He has walked his first lead. Without a body there is nobody to wait for.</summary>
    public bool isOnLead =>
        model == null || Vector3.Distance(GetPosition.Flat(), Utility.GetLeadPathPos(currentBase, leadEndPosition)) < closeEnough;

    /// <summary>In a simulated game people are put where they would walk, and drawn there at once.</summary>
    public static bool hasNoTimeToWalk => Clock.timeScale > DDefine.Too_Fast_Timescale_Standard;

    /// <summary>He is on his bag, or on the way between it and his lead.</summary>
    public bool isByHisBase
    {
        get
        {
            float walked = Vector3.Distance(GetPosition.Flat(), Utility.GetBasePos(startBase));
            return walked < leadEndPosition + closeEnough
                && Vector3.Distance(GetPosition.Flat(), Utility.GetLeadPathPos(startBase, walked)) < closeEnough;
        }
    }

    /// <summary>How far a second lead goes beyond the first, in metres.</summary>
    public static float SecondLeadDistance(RunnerLead kind) =>
        kind switch
        {
            RunnerLead.Normal => RunnerMotionConstTBL.GetData(RunnerMotionConstType.SecondLeadNormalDist),
            RunnerLead.Fake => RunnerMotionConstTBL.GetData(RunnerMotionConstType.SecondLeadFakeDist),
            _ => 0,
        };

    public void SetLeadPosition(float position, bool isTool = false)
    {
        leadEndPosition = position;
        move.runPath.SetStartPos(Utility.GetLeadPathPos(currentBase, position), (int)startBase, (int)startBase);
        if (!isTool)
            return;
        PlaceOnLead(0);
        SetRunnerState(RunnerState.Lead, 0, true);
    }

    /// <summary>Puts him where his second lead ends.</summary>
    public void SetRunnerOnLeadPos()
    {
        EnsureLead();
        CheckSecondLead(out var kind);
        AniParamFunc.SetBool(actor, LeadEndParameter, true);
        PlaceOnLead(isOverLead ? RunnerMotionConstTBL.GetData(RunnerMotionConstType.SecondLeadSlowDist) : SecondLeadDistance(kind));
    }

    /// <summary>The second lead by outs, base and speed alone; false when he takes none.</summary>
    bool CheckSecondLead(out RunnerLead leadIdx)
    {
        if (info.outCount > 1 || currentBase == MBaseType.Base3)
            leadIdx = RunnerLead.Normal;
        else if (GetRunSpeed > DefaultRunnerConstTBL.GetData(SecondLeadRunnerSpeed))
            leadIdx = GetRunSpeed > DefaultRunnerConstTBL.GetData(StealFakeLeadSpeed) ? RunnerLead.Fake : RunnerLead.Normal;
        else
            leadIdx = RunnerLead.First;
        return leadIdx != RunnerLead.First;
    }

    public RunnerLead CheckSecondLead()
    {
        if (offense.IsAIControl() && Instance.OPTION.GetFlag(Option.Flag.Disable_AI_Additional_Lead))
            return RunnerLead.First;
        if (AIFunc.IsPickOff || isOverLead)
            return RunnerLead.Normal;
        CheckSecondLead(out var kind);
        return kind;
    }

    int OnEnterWait()
    {
        if (startBase > MBaseType.None)
            EnsureLead();
        return 1;
    }

    void OnUpdateWait()
    {
        if (currentBase >= MBaseType.Base1 && curTime > stateExitTime)
            offense.SetRunnerStateAtPitcherThrow(this, false);
    }

    void OnExitWait()
    {
        AniParamFunc.SetBool(actor, LeadEndParameter, true);
        // One who steals sets off from his lead, wherever the last pitch has left him.
        if (!isOnLead && (hasNoTimeToWalk || currState is RunnerState.Steal or RunnerState.DelayedSteal))
            PlaceOnLead(0);
    }

    int OnEnterLead(bool isForce)
    {
        EnsureLead();
        var kind = CheckSecondLead();
        if (isForce || info.HoldBase == startBase)
            PlaceOnLead(SecondLeadDistance(kind));
        return (int)kind;
    }

    void OnUpdateLead()
    {
        if (isOverLead)
            offense.SetRunnerState(this, RunnerState.OverLead);
    }

    void OnExitLead()
    {
        // A delayed steal goes on with the second lead.
        if (!isOverLead && currState != RunnerState.DelayedSteal)
            FinishLead();
    }

    int OnEnterOverLead(bool isForce)
    {
        info.SetRunnerOverLead(playerRole, true);
        EnsureLead();
        runnerMotion.SetEventMotion(RunnerState.OverLead, 0, false);
        if (isForce || info.HoldBase == startBase)
            PlaceOnLead(DefaultRunnerConstTBL.GetData(RunnerOverLeadDist));
        return 0;
    }

    void OnExitOverLead() => FinishLead();

    void FinishLead()
    {
        // In a replay the run that follows the lead has been started already.
        if (!move.MoveEnd && move.currentPath is { isLookAt: false })
            SetPosition(move.GetEndPos);
    }

    void EnsureLead()
    {
        if (leadEndPosition <= 0)
            AIFunc.SetAILeadPosition(startBase);
    }

    void PlaceOnLead(float extra)
    {
        // He is drawn hurrying there.
        if (!hasNoTimeToWalk)
            actor.animator?.AnnounceJump();
        SetPosition(Utility.GetLeadPathPos(currentBase, leadEndPosition + extra));
    }
}
