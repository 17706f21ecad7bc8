/*
 * Passes umpire, coach and home run derby events to the managers held by Instance, and turns the
 * control flags of both sides into control types. Managers are looked up on each call, so the
 * events need Instance.Initialize first and follow the registry if it is rebuilt. Umpire and coach
 * events go to one manager each, whereas the derby events act on the batter, the pitcher and the
 * defense manager directly. Apart from the stored indicator vector, the results are kept in those
 * managers, the actors and InfoContainer.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

/// <summary>The one way in which the match drives the play engine. Events take effect at once; -1 means no argument.</summary>
public sealed partial class EventManager
{
    /// <summary>The pitch indicator's place on the screen, written before the pitcher's motion starts.</summary>
    Vector3 parameterVector;

    /// <summary>
    /// Looked up on each use and not cached, so it does not hold on to the container of a destroyed
    /// match. It is null until Instance.Initialize has created the container.
    /// </summary>
    static InfoContainer Info => Instance.INFO_CONTAINER;

    public void SetEventParamterVector(Vector3 param) => parameterVector = param;

    public void OnAttachBall2Hand() => Instance.DEFENSE_MANAGER.AttachBall(ePP_NONE, BallAttachType.Hand);

    /// <summary>
    /// The two sides are worked out independently from their own three flags, so both can end up
    /// with the same control type.
    /// </summary>
    public void OnSetup_ControlType(bool dControl, bool dAi, bool dAuto, bool oControl, bool oAi, bool oAuto)
    {
        Info.SetDefenseControlType(ControlTypeOf(dControl, dAi, dAuto));
        Info.SetOffenseControlType(ControlTypeOf(oControl, oAi, oAuto));
    }

    /// <summary>
    /// Being controlled here wins over isAI. With isControlledHere true, isAuto alone decides: true
    /// gives AI, false gives Player. With it false, isAuto is ignored: isAI true gives AI, and
    /// false gives None, meaning that neither a local player nor the AI steers that side.
    /// </summary>
    static MControlType ControlTypeOf(bool isControlledHere, bool isAI, bool isAuto)
    {
        if (isControlledHere)
            return isAuto ? MControlType.AI : MControlType.Player;
        return isAI ? MControlType.AI : MControlType.None;
    }

    /// <summary>
    /// Only HoldBase, BaseJudgement and TimeSign read the base, and only BaseJudgement reads isOut.
    /// The other events can leave both at their defaults.
    /// </summary>
    public void OnEvent_Judgement(JUDGE_EVENT_TYPE eventType, MBaseType param = MBaseType.None, bool isOut = false)
    {
        var umpires = Instance.JUDGE_MANAGER;
        switch (eventType)
        {
            case JUDGE_EVENT_TYPE.Setup:
                umpires.SetupPosition();
                break;
            case JUDGE_EVENT_TYPE.TurnEnd:
                umpires.OnTurnEnd();
                break;
            case JUDGE_EVENT_TYPE.Reset:
                umpires.Reset();
                // Placement comes after the reset, so the umpires end in their set-up positions
                // whatever the reset does to them. Setup performs the placement alone.
                umpires.SetupPosition();
                break;
            case JUDGE_EVENT_TYPE.PitcherThrowWait:
                umpires.OnEnterThrowEnd();
                break;
            case JUDGE_EVENT_TYPE.WildPitch:
                umpires.OnWildPitch();
                break;
            case JUDGE_EVENT_TYPE.Hit:
                umpires.OnHit(false);
                break;
            case JUDGE_EVENT_TYPE.HitRewind:
                umpires.OnHit_Rewind();
                break;
            case JUDGE_EVENT_TYPE.HoldBase:
                umpires.OnHold(param);
                break;
            case JUDGE_EVENT_TYPE.HomeRun:
            // A home run gets the same umpire call as an ordinary turn result, so raising both
            // events in one play would call OnTurnResult twice.
            case JUDGE_EVENT_TYPE.TurnResult:
                umpires.OnTurnResult();
                break;
            case JUDGE_EVENT_TYPE.FixedUpdate:
                umpires.FiexedUpdate();
                break;
            case JUDGE_EVENT_TYPE.BaseJudgement:
                umpires.OnBaseJudgement(param, isOut);
                break;
            case JUDGE_EVENT_TYPE.InningEnd:
                umpires.OnInningEnd();
                break;
            case JUDGE_EVENT_TYPE.DeActive:
                umpires.SetAllActive(false);
                break;
            case JUDGE_EVENT_TYPE.TimeSign:
                umpires.OnTImeSign(param);
                break;
        }
    }

    /// <summary>
    /// The single int carries a base, a run direction, a flag or a plain number, depending on the
    /// event. Enum casts from int are unchecked in C#, so an omitted argument arrives at the
    /// coaches as the enum value -1 and not as an error.
    /// </summary>
    public void OnEvent_Coach(COACH_EVENT_TYPE eventType, int param = -1)
    {
        var coaches = Instance.COACH_MANAGER;
        switch (eventType)
        {
            case COACH_EVENT_TYPE.Reset:
                coaches.Reset();
                break;
            case COACH_EVENT_TYPE.Clear:
                coaches.OnClearCoach();
                break;
            case COACH_EVENT_TYPE.FixedUpdate:
                // The coaches advance with the fixed step; there is no case here for a per-frame
                // update.
                coaches.Update();
                break;
            case COACH_EVENT_TYPE.Rewind:
                coaches.OnRewind();
                break;
            case COACH_EVENT_TYPE.SetupAway:
            case COACH_EVENT_TYPE.SetupHome:
                // Both set-up events share one call: SetupAway passes true for the away side,
                // SetupHome passes false, and param goes through unchanged.
                coaches.OnCreateCoach(eventType == COACH_EVENT_TYPE.SetupAway, param);
                break;
            case COACH_EVENT_TYPE.RunnerLead:
                coaches.OnRunnerLead();
                break;
            case COACH_EVENT_TYPE.BatterReady:
                coaches.OnBatterReady();
                break;
            case COACH_EVENT_TYPE.PitchEnd:
                coaches.OnPitchEnd();
                break;
            case COACH_EVENT_TYPE.BatterHit:
                coaches.OnBatterHit();
                // OnRecord follows OnBatterHit, so it sees whatever the coaches changed in
                // reaction to the hit.
                coaches.OnRecord();
                break;
            case COACH_EVENT_TYPE.NotOut:
                coaches.OnNotOut();
                break;
            case COACH_EVENT_TYPE.Hold:
                coaches.OnHold((MBaseType)param);
                break;
            case COACH_EVENT_TYPE.CatchFlyBall:
                // The test is reversed compared with most flags: 0 passes true, while 1 and an
                // omitted argument pass false.
                coaches.OnFlyBallCatch(param == 0);
                break;
            case COACH_EVENT_TYPE.StartDefense:
                coaches.OnStartDefense((MBaseType)param);
                break;
            case COACH_EVENT_TYPE.DefenseError:
                coaches.OnLoseBall((MBaseType)param);
                break;
            case COACH_EVENT_TYPE.TurnEnd:
                coaches.OnTurnEnd();
                break;
            case COACH_EVENT_TYPE.RunnerOut:
                coaches.OnRunnerOut(param);
                break;
            case COACH_EVENT_TYPE.RunnerSafe:
                coaches.OnRunnerSafe(param);
                break;
            case COACH_EVENT_TYPE.RunnerSafeReach:
                coaches.OnSafeReach(param);
                break;
            case COACH_EVENT_TYPE.RunnerTurn:
                coaches.OnRunnerReturn((RunDirection)param);
                break;
            case COACH_EVENT_TYPE.InningEnd:
                coaches.OnInningEnd();
                break;
        }
    }

    public void OnEvent_HomerunDerby(HOMERUNDERBY_EVENT_TYPE eventType, int param = -1)
    {
        switch (eventType)
        {
            case HOMERUNDERBY_EVENT_TYPE.Reset:
                ResetDerby();
                break;
            case HOMERUNDERBY_EVENT_TYPE.PitcherThrowWait_HomerunDerby:
            case HOMERUNDERBY_EVENT_TYPE.Ready2Hit_HomerunDerby:
                // Play is switched on even when there is no pitcher. The null checks then skip
                // only the forced waiting animation, so these events can be raised before the
                // pitcher has a body.
                Instance.DEFENSE_MANAGER.SetPlay(true);
                Instance.GetActor(ePP_P)?.actorAnim?.ForcePlayAnimation("DEFENDER.PITCHER.P_WAIT.P_wait_1", 0, 0);
                break;
            case HOMERUNDERBY_EVENT_TYPE.BatterWait_HomerunDerby:
                AIFunc.SetBatterHitStep(batter_hitstep.wait, false);
                break;
            case HOMERUNDERBY_EVENT_TYPE.PitcherThrowMotionStart_HomerunDerby:
                // The derby sets the pitcher's animation flag directly, where the normal match
                // goes through AIFunc.OnPitcherThrowMotionStart. A change to that helper therefore
                // does not reach the derby.
                Instance.SetParameterBool(ePP_P, nameof(E_PARAMETER_DEFENDER.bPitcherThrow), true);
                break;
            case HOMERUNDERBY_EVENT_TYPE.EnterThrow_HomerunDerby:
                AIFunc.SetBatterHitStep(batter_hitstep.ready, false);
                break;
            case HOMERUNDERBY_EVENT_TYPE.BatterHitCancel_HomerunDerby:
                AIFunc.SetBatterHitStep(batter_hitstep.cancel, false);
                break;
            case HOMERUNDERBY_EVENT_TYPE.BatterHit_HomerunDerby:
                AIFunc.SetBatterHitStep(batter_hitstep.hit, false);
                break;
        }
    }

    /// <summary>
    /// Batter and pitcher are looked up separately, so a missing one does not stop the other from
    /// being reset.
    /// </summary>
    static void ResetDerby()
    {
        if (Instance.GetActor(ePP_BATTER) is { } batter)
        {
            batter.Reset();
            Utility.ResetPosition(batter);
            // The animation flags are written after Reset, so the reset cannot undo them. Moving
            // Reset below these lines could lose the batting side and the derby flag.
            AniParamFunc.SetBool(batter, nameof(atk_common.bLeft), batter.isLeftHand);
            AniParamFunc.SetBool(batter, "IsHomeRunRace", true);
        }
        if (Instance.GetActor(ePP_P) is { } pitcher)
        {
            pitcher.Reset();
            // Like the batter's flags, the throw type has to follow Reset to be sure to survive
            // it.
            AniParamFunc.SetInt(pitcher, nameof(E_PARAMETER_DEFENDER.nPitcherThrowType), 1);
            Utility.ResetPosition(pitcher);
        }
    }

    // Nothing in the game uses this.
    public void OnAttachBall2Glove() => Instance.DEFENSE_MANAGER.AttachBall(ePP_NONE, BallAttachType.Glove);
}
