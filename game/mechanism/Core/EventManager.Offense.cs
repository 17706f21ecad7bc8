/*
 * Turns offense events into calls on the offense manager, the AIFunc helpers and the match info.
 * Each event runs to completion inside the switch, except the broken bat, which is queued with a
 * delay. The handler holds no state: what one event leaves for the next, such as the catch type or
 * the steal states, lives in InfoContainer and the managers. Instance.Initialize must therefore
 * have run before the first event. A value without a case does nothing.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

public sealed partial class EventManager
{
    const float BrokenBatDelay = 0.01f;

    /// <summary>
    /// The meaning of param depends on the event: a flag, a batting order or a player position.
    /// Because the cases test it differently, the default -1 is not a uniform "no": Reset reads it
    /// as true, while PitcherThrowMotionStart and ClearRunner read it as false.
    /// </summary>
    public void OnEvent_Offense(OFFENSE_EVENT_TYPE eventType, int param = -1)
    {
        var offense = Instance.OFFENSE_MANAGER;
        switch (eventType)
        {
            case OFFENSE_EVENT_TYPE.Reset:
                // Only an explicit 0 passes false here; both 1 and an omitted argument pass true.
                offense.Reset(param != 0);
                break;
            case OFFENSE_EVENT_TYPE.EnterPitchAndSteal:
                AIFunc.OnEnterPitchAndSteal();
                Info.SetLastBatterOrder(param);
                break;
            case OFFENSE_EVENT_TYPE.CalcRunnerLead:
                // The upper bound is inclusive, so a lead is set for the three bases from Base1 to
                // Base3 in turn.
                for (var startBase = MBaseType.Base1; startBase <= MBaseType.Base3; startBase++)
                    AIFunc.SetAILeadPosition(startBase);
                break;
            case OFFENSE_EVENT_TYPE.PitcherThrowMotionStart:
                AIFunc.OnPitcherThrowMotionStart(param == 1);
                break;
            case OFFENSE_EVENT_TYPE.EnterThrow:
                AIFunc.SetBatterHitStep(batter_hitstep.ready, false);
                AIFunc.StartDelayedSteal();
                AIFunc.FakeStealAction();
                break;
            case OFFENSE_EVENT_TYPE.BatterWait:
                AIFunc.SetBatterHitStep(batter_hitstep.wait, false);
                break;
            case OFFENSE_EVENT_TYPE.PressBunt:
            case OFFENSE_EVENT_TYPE.ReleaseBunt:
                offense.OnBunt(eventType == OFFENSE_EVENT_TYPE.PressBunt);
                break;
            case OFFENSE_EVENT_TYPE.BatterHitCancel:
                // During a steal or a wild pitch the cancel is dropped, and the batter keeps the
                // step he already has. Any steal state other than None counts, a delayed steal
                // included.
                if (!Info.IsStealState() && Info.hitBallCatchType != HITBALL_CATCH_TYPE.WildPitch)
                    AIFunc.SetBatterHitStep(batter_hitstep.cancel, false);
                break;
            case OFFENSE_EVENT_TYPE.WildPitch:
                offense.OnWildPitchRunnerState();
                AIFunc.SetBatterOnWildPitch();
                break;
            case OFFENSE_EVENT_TYPE.BaseOnBalls:
                AIFunc.OnBaseOnBalls();
                break;
            case OFFENSE_EVENT_TYPE.HitByPitch:
                AIFunc.OnHitByPitch();
                break;
            case OFFENSE_EVENT_TYPE.ThrowEnd:
                // The batter's reaction to a steal is set before OnThrowEnd runs, so that call
                // already sees it. A wild pitch is left out here because its own event has already
                // set the batter.
                if (Info.IsStealState() && Info.hitBallCatchType != HITBALL_CATCH_TYPE.WildPitch)
                    AIFunc.SetBatterOnHomeSteal();
                AIFunc.OnThrowEnd();
                break;
            case OFFENSE_EVENT_TYPE.BatterHit:
                AIFunc.SetBatterHitStep(batter_hitstep.hit, false);
                break;
            case OFFENSE_EVENT_TYPE.Hit:
                StartRunnersOnHit();
                break;
            case OFFENSE_EVENT_TYPE.HitRewind:
                offense.OnRewind();
                break;
            case OFFENSE_EVENT_TYPE.ChangeBatter2Runner:
                AIFunc.SwitchBatterToRunnerParts();
                break;
            case OFFENSE_EVENT_TYPE.OnBaseOut:
            case OFFENSE_EVENT_TYPE.OnFlyOut:
                // The cast does not check the number. A position that has no runner yields null,
                // and the event is then dropped without touching the offense manager.
                if (Instance.GetRunner((E_PLAYER_POSITION)param) is { } outRunner)
                    offense.OnOut(outRunner, eventType == OFFENSE_EVENT_TYPE.OnFlyOut);
                break;
            case OFFENSE_EVENT_TYPE.OnBaseSafe:
                if (Instance.GetRunner((E_PLAYER_POSITION)param) is { } safeRunner)
                    offense.OnSafe(safeRunner);
                break;
            case OFFENSE_EVENT_TYPE.HomeRun:
                AIFunc.OnHomerun();
                break;
            case OFFENSE_EVENT_TYPE.GroundDouble:
                AIFunc.OnGroundDouble();
                break;
            case OFFENSE_EVENT_TYPE.Update:
            case OFFENSE_EVENT_TYPE.FixedUpdate:
                offense.OUpdate(eventType == OFFENSE_EVENT_TYPE.FixedUpdate);
                break;
            case OFFENSE_EVENT_TYPE.ClearRunner:
                offense.ClearRunner(param == 1);
                break;
            case OFFENSE_EVENT_TYPE.TurnEnd:
                // Only 1 suppresses the turn end; an omitted argument lets it run.
                if (param != 1)
                    AIFunc.OnTurnEnd();
                break;
            case OFFENSE_EVENT_TYPE.ChangeInning:
                AIFunc.ReactiveCapAndHelmet();
                AIFunc.OnDugOutMove(true);
                break;
            case OFFENSE_EVENT_TYPE.NotOut:
                offense.OnNotOutRunnerState();
                AIFunc.SetBatterNotOut();
                break;
            case OFFENSE_EVENT_TYPE.Bat_Broken:
                var objects = Instance.ADDITIONAL_OBJECT_MANAGER;
                DInvokeManager.Invoke(nameof(objects.CreateBrokenBat), objects.CreateBrokenBat, BrokenBatDelay);
                break;
        }
    }

    static void StartRunnersOnHit()
    {
        // The catch type stays the same and only the first decision is worked out anew. If the
        // helper returns None, the setter falls back to the catch type itself.
        Info.SetHitBallCatchType(Info.hitBallCatchType, AIFunc.Hit_Catch_Type_First_Decision(Info.hitBallCatchType));
        // nameof yields just "bHit", so renaming the enum member also changes the animation
        // parameter that is addressed.
        Instance.SetParameterBool(ePP_P, nameof(E_PARAMETER_DEFENDER.bHit), Info.isHit);
        Instance.SetParameterBool(ePP_C, nameof(E_PARAMETER_DEFENDER.bHit), Info.isHit);
        // The runners' state is changed before RunnerRecord is called at the end, so the record
        // step works on runners who have already reacted to the hit or the foul.
        Instance.OFFENSE_MANAGER.OnHitRunnerState(Info.isFoul);
        if (Info.hitResult == HitResult.Homerun)
            AIFunc.OnHitHomerun();
        Instance.OFFENSE_MANAGER.RunnerRecord();
    }
}
