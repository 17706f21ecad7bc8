/*
 * Gives an actor's animator a controller with his own clips and brings its parameters back to a
 * waiting state. The constructor finds or adds the Animator; Setting then takes an ISetter, which
 * picks the source controller and replaces the clips in an override built on it. Reset follows the
 * actor's current role: pitcher and catcher, other defenders, and the attacking side each have
 * their own path. After Remove there is no actor or animator left, and Reset and ResetStateMachine
 * do nothing.
 */
namespace Tarq.Mechanism;

/// <summary>An actor's animator, filled with the player's own motions.</summary>
public sealed class ActorAnimation
{
    /// <summary>Chooses the controller and the clips for one player.</summary>
    public interface ISetter
    {
        /// <summary>The controller must be built again even if there is one.</summary>
        bool isRefresh { get; }
        void SetActor(Actor? actor);
        bool FindSrcAnimator(out AnimatorController? source);
        bool ReplaceAnimation();

        // Nothing in the game uses this.
        bool ReplaceDefaultAnimation();
    }

    /// <summary>
    /// These two go into nPitcherThrowType and must agree with the conditions in the pitcher's
    /// controller. ClearParameters leaves 0 there, which is neither.
    /// </summary>
    const int StretchPitch = 1;
    const int WindUpPitch = 2;

    /// <summary>
    /// Pitcher and catcher share these two lists, so ResetDefence clears the same names for both.
    /// </summary>
    static readonly string[] batteryInts =
    [
        "SituationType",
        "SituationDetailType",
        "CatcherCatchType",
        "CatcherCatchDetailType",
        "nPitcherThrowType",
    ];
    static readonly string[] batteryBools = ["bPitcherThrow", "bHit", "bCatcherCatch", "bCatcherCatchEnd"];
    static readonly string[] offenseBools = ["bOut", "bBunt", "bReady", "bHit", "NotOut"];
    static readonly string[] offenseInts = ["nEventType", "nEventDetailType", "nHitStep", "nSwing", "nBatterValue"];

    /// <summary>Shared by all actors.</summary>
    public static AnimatorEvent AnimEvent { get; } = new();

    Actor? actor { get; set; }
    GameObject? actorObject { get; set; }
    public ISetter? setter { get; private set; }
    public Animator? animator { get; private set; }
    public OverrideController? animOverrideCtrl { get; private set; }

    public ActorAnimation(Actor actor)
    {
        this.actor = actor;
        actorObject = actor.model?.gameObject;
        animator = actorObject?.GetComponent<Animator>();
        if (animator != null || actorObject == null)
            return;
        // A body without an Animator gets one that runs on fixed steps, so animator is null only
        // when there was no body at all.
        Engine.Log.Warning($"[ACTOR] not exist Animator : {actorObject.name}");
        animator = actorObject.AddComponent<Animator>();
        animator.clock = AnimatorClock.FixedSteps;
    }

    public void Setting(ISetter? setter)
    {
        this.setter = setter;
        if (setter == null)
            return;
        // The setter must know its actor before it is asked for isRefresh, the source or the
        // clips.
        setter.SetActor(actor);
        Refresh(setter.isRefresh);
    }

    bool Refresh(bool force)
    {
        if (setter == null || animator == null)
            return false;
        if (!setter.FindSrcAnimator(out var source) || source == null)
        {
            Engine.Log.Error($"[ACTOR] not exist source Animator : {actorObject?.name}");
            return false;
        }
        // An override built on the same source is kept with its clips, unless the setter demands a
        // new one.
        if (!force && animOverrideCtrl?.source == source)
            return true;
        // Assigned before ReplaceAnimation, which takes no argument and so needs the new override
        // to be in place already.
        animator.controller = animOverrideCtrl = new OverrideController(source);
        if (!setter.ReplaceAnimation())
        {
            Engine.Log.Error($"[ACTOR] failed Replace Animation : {actorObject?.name}");
            return false;
        }
        // For an inactive body this waits until Actor.SetActive switches it on.
        if (animator.gameObject.activeInHierarchy)
            ResetStateMachine();
        return true;
    }

    public void Reset()
    {
        if (actor is { isDefender: true })
            ResetDefence();
        else if (actor != null && Utility.IsAttacker(actor.playerRole))
            ResetOffense();
    }

    void ResetDefence()
    {
        if (actor == null)
            return;
        actor.dPlayer?.Reset(true);
        // Other fielders need only the Idle trigger; the parameters below belong to pitcher and
        // catcher.
        if (!actor.isPitcher && !actor.isCatcher)
        {
            AniParamFunc.SetTrigger(actor, "Idle");
            return;
        }
        ClearParameters(batteryInts, batteryBools);
        // A trigger stays set until a transition takes it, so one left over could start an old
        // situation after the reset.
        AniParamFunc.ResetTrigger(actor, "tSituationP");
        AniParamFunc.ResetTrigger(actor, "tSituationC");
        if (actor.isCatcher)
        {
            // The catcher is put straight into his waiting state from its first frame, without a
            // trigger or transition.
            ForcePlayAnimation("DEFENDER.CATCHER.C_WAIT.HD_wait", 0, 0);
            return;
        }
        bool basesEmpty = AIFunc.GetRunnerCount(RunnerCountType.normal) == 0;
        // Must come after ClearParameters, which has just set this to 0. With no runners counted
        // he gets 2, the wind-up; with one or more he gets 1, the stretch.
        AniParamFunc.SetInt(actor, "nPitcherThrowType", basesEmpty ? WindUpPitch : StretchPitch);
        AniParamFunc.SetTrigger(actor, "PitcherWait");
    }

    void ResetOffense()
    {
        if (actor == null)
            return;
        // Cleared before the event below, so that a trigger set by its handler is not wiped here.
        AniParamFunc.ResetTrigger(actor, "tEvent");
        AniParamFunc.ResetTrigger(actor, "tCurrBatter");
        if (actor.isBatter)
            Instance.EVENT_MANAGER?.OnEvent_Offense(OFFENSE_EVENT_TYPE.BatterWait);
        // Comes after the batter's event, so these parameters end at zero even if its handler has
        // set one.
        ClearParameters(offenseInts, offenseBools);
        AniParamFunc.SetInt(actor, "nStrikeZone", (int)strikezoneArea.mid_center);
        AniParamFunc.SetFloat(actor, "fHitBlendX", 0);
        AniParamFunc.SetFloat(actor, "fHitBlendY", 0);
    }

    void ClearParameters(string[] ints, string[] bools)
    {
        foreach (string name in ints)
            AniParamFunc.SetInt(actor, name, 0);
        foreach (string name in bools)
            AniParamFunc.SetBool(actor, name, false);
    }

    /// <summary>Clears the triggers and tells every state behaviour whose it is.</summary>
    public void ResetStateMachine()
    {
        if (actor == null || animator == null)
            return;
        // Old triggers go first, so that none is pending when the behaviours get their actor.
        AniParamFunc.ClearTriggers(actor);
        foreach (var behaviour in animator.GetBehaviours<PlayerStateMachineBase>())
            behaviour.Initialize(actor);
    }

    public void Pause() => animator?.speed = 0;

    /// <summary>
    /// Goes back to 1, whatever the speed was before Pause.
    /// </summary>
    public void UnPause() => animator?.speed = 1;

    public void ForcePlayAnimation(string szStateName, int layer = 0, float normalizedTime = 0) =>
        animator?.Play(szStateName, layer, normalizedTime);

    public void Remove()
    {
        // The setter must let go of the actor while the reference to it is still here. The
        // Animator component itself stays on the body.
        setter?.SetActor(null);
        actor = null;
        actorObject = null;
        setter = null;
        animator = null;
        animOverrideCtrl = null;
    }

    // Nothing in the game uses this.
    /// <summary>The first trigger that no transition has taken yet; empty if there is none.</summary>
    public string GetNoPlayedTrigger() =>
        animator?.parameters.FirstOrDefault(p => p.kind == ParameterKind.Trigger && animator.GetBool(p.name))?.name ?? "";
}
