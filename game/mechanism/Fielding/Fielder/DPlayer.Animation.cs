/*
 * Drives the fielder's animator: sets its parameters and triggers, puts him in a ready stance, and
 * tidies up once a motion has been triggered. The caller may name a stance; otherwise it follows
 * from his role and, for a catcher, from the shared record of the hit. A stance reaches the
 * animator as parameters first, then as a trigger or a direct jump to its state. The tidying goes
 * by the trigger's name and reads the motion's own parameters, so these must be set before it
 * runs. It also switches the check against the walls on or off.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

public sealed partial class DPlayer
{
    /// <summary>Seconds for which he is kept off the walls after a catch or a stop.</summary>
    const float RunOutTime = 3;

    /// <summary>
    /// StateOf puts a state's bare name behind this, so the closing dot belongs to the path:
    /// Infielder gives "DEFENDER.DEFENSE.READY.INFIELDER_READY1".
    /// </summary>
    const string ReadyStates = "DEFENDER.DEFENSE.READY.";
    const string CatcherStates = "DEFENDER.CATCHER.C_DEFENSE.";

    /// <summary>Stances: values of the animator's "DefenseReadyType", to which <see cref="PitcherReaction"/> adds its own.</summary>
    public enum Ready
    {
        Catcher = 11,
        Infielder = 21,
        ThirdBaseman = 22,
        Outfielder = 23,
        /// <summary>
        /// ChooseReady never returns this, LeavingRunner or Ducking; SetReady takes them only
        /// through forceID.
        /// </summary>
        HoldingRunner = 100,
        LeavingRunner = 101,
        /// <summary>
        /// StateOf knows no state for it, so a forced SetReady sets the parameters but plays
        /// nothing.
        /// </summary>
        Ducking = 3000,
        FoulFlyLeft = 9001,
        FoulFlyRight = 9002,
        FoulFlyBack = 9003,
        WildPitchLeft = 9011,
        WildPitchRight = 9012,
        WildPitchBack = 9013,
    }

    /// <summary>
    /// Until SetPlayer has run, the actor that goes to AniParamFunc here and in the methods below
    /// is null.
    /// </summary>
    public void SetTrigger(string name) => AniParamFunc.SetTrigger(actor, name);

    public void ResetTrigger(string name) => AniParamFunc.ResetTrigger(actor, name);

    public void SetParameter(string name, int value) => AniParamFunc.SetInt(actor, name, value);

    public int GetParameter(string name) => AniParamFunc.GetInt(actor, name);

    public void SetParameterBool(string name, bool value) => AniParamFunc.SetBool(actor, name, value);

    public bool GetParameterBool(string name) => AniParamFunc.GetBool(actor, name);

    public void SetParameterFloat(string name, float value) => AniParamFunc.SetFloat(actor, name, value);

    float GetParameterFloat(string name) => AniParamFunc.GetFloat(actor, name);

    public void CrossFadeInFixedTime(string state, float duration, int layer = 0, float offset = 0) =>
        AniParamFunc.CrossFadeInFixedTime(actor, state, duration, layer, offset);

    /// <summary>
    /// Jumps straight to the state, where CrossFadeInFixedTime blends. The start is a share of the
    /// clip's length, held to 0 to 1; without an animator nothing happens.
    /// </summary>
    public void PlayAnimation(string state, int layer = 0, float normalizedTime = 0) =>
        animator?.Play(state, layer, Vec.Clamp01(normalizedTime));

    /// <summary>Takes the ready stance. The catcher's depends on where a foul fly or a wild pitch goes.</summary>
    /// <param name="forceID">The stance to take instead.</param>
    /// <param name="bForce">At once, without a transition.</param>
    public void SetReady(float LRValue, float LHValue, Ready? forceID = null, bool bForce = false)
    {
        // A given stance wins outright, and the two angles then play no part.
        var ready = forceID ?? ChooseReady(LRValue, LHValue);
        SetParameter("DefenseReadyType", (int)ready);
        SetParameterBool("LeftHand", isLeftHand);
        SetParameterBool("Infielder", isInfielder);
        // The parameters are already in place here, so the transition that the trigger starts can
        // choose by them.
        if (!bForce)
            SetTrigger("DefenseReady");
        else if (StateOf(ready) is (string state, float time))
            PlayAnimation(state, 0, time);
        // A run or catch may have left the wall check on and root motion stopped; a new stance
        // ends both.
        DeactiveCheckOutSide();
    }

    Ready ChooseReady(float yaw, float elevation)
    {
        // Comes before the test of roles, so the catcher and the third baseman get their own
        // stances only if the actor counts as an infielder.
        if (!isInfielder)
            return Ready.Outfielder;
        if (DefenseRole != ePP_C)
            return DefenseRole == ePP_3B ? Ready.ThirdBaseman : Ready.Infielder;

        // Both sides leave out 70 itself and take in 30. Yaws between them, such as 10, and wide
        // ones, such as 80, count as neither and end in a stance for a ball behind him.
        bool isLeft = yaw is > -70 and <= -30;
        bool isRight = yaw is >= 30 and < 70;
        var info = Instance.INFO_CONTAINER;
        // Tested before the foul, and by yaw alone: the elevation doesn't matter for a wild pitch.
        if (info.hitBallCatchType == HITBALL_CATCH_TYPE.WildPitch)
            return isLeft ? Ready.WildPitchLeft
                : isRight ? Ready.WildPitchRight
                : Ready.WildPitchBack;
        // On a foul that another fielder is to catch, he keeps his usual stance.
        if (!info.isFoul || Instance.DEFENSE_MANAGER.HIT_CATCH_MANAGER.CatchPlayerRole != ePP_C)
            return Ready.Catcher;
        if (!isLeft && !isRight)
            return Ready.FoulFlyBack;
        // A ball that goes up backwards comes down on the other side.
        bool isBackwards = elevation > 90;
        // With a yaw of -45, an elevation of 60 gives FoulFlyLeft and one of 100 gives
        // FoulFlyRight; with a yaw of 45 it is the other way round.
        return isLeft != isBackwards ? Ready.FoulFlyLeft : Ready.FoulFlyRight;
    }

    (string? state, float normalizedTime) StateOf(Ready ready) =>
        ready switch
        {
            Ready.Catcher => (CatcherStates + "HD_defense_ready_1", 0),
            Ready.Infielder => (ReadyStates + "INFIELDER_READY1", 0),
            Ready.ThirdBaseman => (ReadyStates + "INFIELDER_READY2", 0),
            Ready.Outfielder => (ReadyStates + "OUTFIELDER_READY1", 0),
            Ready.HoldingRunner => (ReadyStates + (isLeftHand ? "1B_BaseDefense_Left_Wait" : "1B_BaseDefense_Wait"), 0),
            Ready.LeavingRunner => (ReadyStates + (isLeftHand ? "1B_BaseDefense_Left_Wait_Start" : "1B_Move_Run_Defense_Wait_start"), 0),
            Ready.FoulFlyLeft => (CatcherStates + "Catcher_FoulFly_Ready_Left", 0.03f),
            Ready.FoulFlyRight => (CatcherStates + "Catcher_FoulFly_Ready_Right_01", 0.03f),
            Ready.FoulFlyBack => (CatcherStates + "Catcher_FoulFly_Ready_Back_01", 0.05f),
            Ready.WildPitchLeft => (CatcherStates + "Catcher_WildPitch_Ready_Left", 0.1f),
            Ready.WildPitchRight => (CatcherStates + "Catcher_WildPitch_Ready_Right_01", 0.1f),
            Ready.WildPitchBack => (CatcherStates + "Catcher_WildPitch_Ready_Back", 0.1f),
            _ => (null, 0),
        };

    /// <summary>Drops what no longer fits the motion that has just been triggered.</summary>
    void CheckAfterAniTrigger(string trigger)
    {
        // A trigger without a case here changes nothing.
        switch (trigger)
        {
            case "Throw" or "ThrowCatch" or "Juggle":
                // Animations still waiting to start were planned for before this motion and would
                // break into it.
                ClearNotStartAct(D_ACT_TYPE.Animation, AllPending);
                break;
            case "BaseStep":
                SetParameterBool("ShouldRotate_OnExit", true);
                break;
            case "HitCatch":
                ActiveCheckOutSide(RunOutTime);
                // A run or stop asked for earlier but not yet taken up could otherwise pull him
                // out of the catch.
                ResetTrigger("Run");
                ResetTrigger("RunStop");
                SetParameterBool("ShouldRotate_OnExit", true);
                // Reads the type of the current catch, so HitCatchType has to be set before the
                // trigger is handled.
                bool isSlide = GetParameter("HitCatchType") is 2002 or 2003;
                if (isSlide)
                    Instance.CALLBACK_MANAGER.PlayEffectSound(Mechanism_Effect_Sound.DefenderSliding);
                break;
            case "Idle" or "CatchWait":
                ResetTrigger("Run");
                break;
            case "GoDugOut":
                // On his way off the field the walls no longer hold him back.
                DeactiveCheckOutSide();
                ClearMovemet();
                break;
            case "Run":
                RemoveActAnimation("CatchEnd");
                break;
            case "RoundingReady":
                ClearMovemet();
                ClearNotStartAct(D_ACT_TYPE.None, AllPending);
                break;
            case "RunStop":
                ActiveCheckOutSide(RunOutTime);
                ResetTrigger("Run");
                // Types 1101 to 1108 leave ShouldRotate_OnExit as it stands; they don't clear a
                // true left by an earlier motion.
                bool isFewSteps = GetParameter("RunStopType") is >= 1101 and <= 1108;
                if (!isFewSteps)
                    SetParameterBool("ShouldRotate_OnExit", true);
                break;
        }
    }
}
