using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

/// <summary>The offense director: holds batter and runners, keeps their clock, and gives them the orders that AIFunc decides on.</summary>
public sealed partial class OffenseManager
{
    const int Slots = (int)runnerIndex.Total;

    /// <summary>The batter, then the runners who began the play on first, second and third.</summary>
    readonly RunnerAI?[] runnerAI = new RunnerAI?[Slots];

    /// <summary>By slot, the runners who have crossed the plate while the batter may still be put out.</summary>
    readonly E_PLAYER_POSITION[] JudgewaitScoreRunner = new E_PLAYER_POSITION[Slots];

    /// <summary>The offense clock: seconds since the pitch phase began.</summary>
    public float curTime { get; private set; }

    /// <summary>The time from which the clock was last set back to the hit; -1 when it was not.</summary>
    public float rewindTime { get; private set; }
    public float hitTime { get; private set; }

    /// <summary>The outs at the start of the play.</summary>
    public int currOutCount { get; private set; }

    /// <summary>A fly that can be caught is in the air, with fewer than two outs.</summary>
    public bool isTagupScene { get; private set; }

    /// <summary>The runners wait for the catch before they decide.</summary>
    public bool isCatchHold { get; private set; }
    bool decisionSetup { get; set; }
    float decisionTime { get; set; }
    RunnerDecisionType decisionType { get; set; }

    /// <summary>The offense clock, or 0 outside a match.</summary>
    public static float Now => Instance.OFFENSE_MANAGER?.curTime ?? 0;

    static InfoContainer info => Instance.INFO_CONTAINER;

    public bool isCatch => !Utility.HitballCatchFail();
    public bool isStealScene => !info.isHit && info.IsStealState();

    /// <summary>The batted ball is caught in the air and the inning goes on.</summary>
    public bool mustTagUp => info.isHit && currOutCount < 2 && Utility.IsFlyBall() && isCatch;

    public bool IsAIControl() => info.OffenseControlType == MControlType.AI;

    bool IsPlayerControl() => info.OffenseControlType == MControlType.Player;

    public bool IsReplayRecording() => info.OffenseControlType == MControlType.Replay_Recording;

    /// <summary>This client decides for the runners; otherwise they follow the other client's records.</summary>
    public bool IsMyClientControl() => IsAIControl() || IsPlayerControl() || IsReplayRecording();

    public void Initialize() => Reset(true);

    /// <summary>Before a pitch. The runners keep their slots only when bTurnEnd is set.</summary>
    public void Reset(bool bTurnEnd)
    {
        isTagupScene = isCatchHold = decisionSetup = false;
        decisionTime = rewindTime = -1;
        decisionType = RunnerDecisionType.none;
        curTime = 0;
        info.ResetRunnerOverLead();
        info.SetMissSwing(false);
        foreach (var runner in runnerAI)
        {
            if (runner?.actor is not { } actor)
                continue;
            actor.Reset();
            Utility.ResetPosition(actor);
            AniParamFunc.SetBool(actor, nameof(atk_common.bLeft), actor.isLeftHand);
            AniParamFunc.SetBool(actor, "IsHomeRunRace", false);
            runner.Reset();
        }
        ResetJudgewaitScoreRunner(-1);
        if (!bTurnEnd)
            Array.Clear(runnerAI);
    }

    public void OUpdate(bool bFixed)
    {
        float step = bFixed ? Clock.fixedDelta : Clock.delta;
        curTime += step;
        if (decisionSetup && curTime > decisionTime)
        {
            decisionSetup = false;
            if (decisionType == RunnerDecisionType.BallDistTime)
                AIFunc.OnExpectRunnerState();
            else if (decisionType == RunnerDecisionType.CatchTime)
                AIFunc.OnCatchRunnerState(isCatch);
        }
        AIFunc.ObeyEarlyOrders();
        foreach (var runner in Runners)
        {
            runner.move.CatchUp(step);
            runner.Update(curTime);
        }
    }

    public void SetTime(float fTime) => curTime = fTime;

    /// <summary>In the middle of a play this puts the runners back on their way. They are drawn slowing down until they are there.</summary>
    public void SetTimeBack(float time)
    {
        SetTime(time);
        foreach (var runner in Runners)
            runner.actor.animator?.AnnounceJump();
    }

    /// <summary>Plans the runners' second look, fTime seconds from now, in place of an earlier one.</summary>
    public void SetHitRunningDecisionType(RunnerDecisionType decisionType, float fTime) =>
        (this.decisionType, decisionSetup, decisionTime) = (decisionType, true, curTime + fTime);

    public void SetTagupScene(bool bScene) => isTagupScene = bScene;

    public void SetCatchHold(bool bcatchHold) => isCatchHold = bcatchHold;

    /// <summary>Notes the moment of the hit and the runners' poses, for the rewind.</summary>
    public void RunnerRecord()
    {
        hitTime = curTime;
        foreach (var runner in BaseRunners)
            runner.RecordMotion();
    }

    /// <summary>The batted ball is shown again from the hit.</summary>
    public void OnRewind()
    {
        rewindTime = curTime;
        curTime = hitTime;
        if (batter != null)
            batter.SetPosition(Utility.GetDefaultPosition(ePP_BATTER, batter.isLeftHand));
        AIFunc.SetBatterHitStep(batter_hitstep.swing, true);
        foreach (var runner in BaseRunners)
            runner.RewindRunner(curTime);
    }

    public void OnHit()
    {
        ActorAnimation.AnimEvent.OnEvent(AnimatorEvent.Type.Hit);
        if (info.isBuntReady)
            AIFunc.SetBatterHitStep(batter_hitstep.swing, false);
    }

    /// <summary>The batter starts for first base.</summary>
    public void OnRun()
    {
        if (batter is not { } runner)
            return;
        ActorAnimation.AnimEvent.OnEvent(AnimatorEvent.Type.RunToFirstBase);
        if (runner.isOut)
        {
            runner.SetStopMove(MBaseType.None);
            runner.SetBatterRunnerOut();
        }
        else
            SetBaseRun(runner, MBaseType.Base1);
    }

    public void OnBunt(bool bBunt) => AniParamFunc.SetBool(batter?.actor, nameof(atk_batter.bBunt), bBunt);

    public void OnHitRunnerState(bool bFoul)
    {
        currOutCount = info.outCount;
        AIFunc.OnHitRunnerState(bFoul);
    }

    public void OnWildPitchRunnerState()
    {
        currOutCount = info.outCount;
        if (IsMyClientControl())
            AIFunc.OnLoseBallRunnerState();
    }

    public void OnNotOutRunnerState()
    {
        currOutCount = info.outCount;
        if (IsMyClientControl())
            AIFunc.OnNotOutRunnerState();
    }

    public void OnSafe(RunnerAI? runner) => runner?.SetOut(false);

    /// <summary>A runner is called out. The match counts the out afterwards, so the out count is still the old one.</summary>
    public void OnOut(RunnerAI? runner, bool isFlyOut)
    {
        if (runner == null)
            return;
        bool isDoublePlay = AIFunc.IsDoublePlay();
        runner.SetOut(true);

        bool isForceOrFly = runner.isForce || isFlyOut;
        if (info.outCount == 2)
            AIFunc.Verify_NotScore_OnRunnerOut(runner.playerRole, isForceOrFly);
        if (isForceOrFly)
            SettleRunsAfterForceOut(runner, isDoublePlay);
        else
            AIFunc.Verify_CompleteRunner();

        if (runner.playerRole == ePP_BATTER && runner.currentBase == MBaseType.None)
            OnBatterOutBeforeFirst(runner);
    }

    void SettleRunsAfterForceOut(RunnerAI runner, bool isDoublePlay)
    {
        // With somebody behind him another force out may follow, so the runs go on waiting.
        if (currOutCount < 2 && GetRunner(runner.playerRole - 1) != null)
            return;
        bool endsInning = currOutCount == 2 || (currOutCount < 2 && info.outCount == 2 && isDoublePlay);
        if (endsInning)
            ResetJudgewaitScoreRunner(-1);
        else
            AIFunc.Verify_CompleteRunner();
    }

    void OnBatterOutBeforeFirst(RunnerAI runner)
    {
        bool neverRan = info.hitResult is HitResult.StrikeOut or HitResult.BuntOut || (info.hitResult == HitResult.FlyOut && info.isFoul);
        float toFirst = Vector3.Distance(runner.GetPosition, Utility.GetBasePos(MBaseType.Base1));
        bool runsItOut = toFirst < OffenseConstTBL.GetData(OffenseConst.Base1OutForceMotionDist) && !runner.isBaseReach;
        if (neverRan || runsItOut)
            return;

        if (runner.currState != RunnerState.Run)
            runner.FaceBase(MBaseType.Base1);
        Instance.EVENT_MANAGER.OnEvent_Coach(COACH_EVENT_TYPE.RunnerOut, (int)BaseReachParam.BatterOut);
        if (!IsMyClientControl())
            return;
        runner.SetStopMove(MBaseType.Base1);
        runner.SetBatterRunnerOut();
    }

    public void SetJudgewaitScoreRunner(E_PLAYER_POSITION addPosition)
    {
        if (SlotOf(addPosition) is >= 0 and var slot)
            JudgewaitScoreRunner[slot] = addPosition;
    }

    public E_PLAYER_POSITION GetJudgewaitScoreRunner(int index) => JudgewaitScoreRunner[index];

    /// <summary>-1 empties the whole list.</summary>
    public void ResetJudgewaitScoreRunner(int index)
    {
        if (index == -1)
            Array.Clear(JudgewaitScoreRunner);
        else
            JudgewaitScoreRunner[index] = ePP_NONE;
    }
}
