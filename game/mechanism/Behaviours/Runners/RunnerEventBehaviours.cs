/*
 * Reacts to animator callbacks while a runner turns, tags up, greets a home run, steals, asks for
 * time or slides. Each behaviour moves the model, raises an event or writes an animator parameter.
 * The timed ones keep a flag that OnStateEnter sets afresh and OnStateUpdate tests, so their
 * action comes at most once for each entry into the state.
 */
namespace Tarq.Mechanism;

/// <summary>Keeps a runner on the root while he turns round, tags up or stops at a dead ball.</summary>
public sealed class AnimatorRunner_EventAction : PlayerStateMachineBase
{
    readonly int[] moving;

    public AnimatorRunner_EventAction()
        : base("ATTACKER.RUNNER.EVENT_ACTION") =>
        moving = AddHashes(
            "BALL_DEAD.stop",
            "TURN.foward_2_back",
            "TURN.back_2_foward",
            "TAG_UP.return_1b2b",
            "TAG_UP.ready_1b2b",
            "TAG_UP.return_3b",
            "TAG_UP.ready_3b"
        );

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        // The && binds before the ||, so without a model the root is followed in any state; with
        // one, only in a listed state and outside a transition.
        if (model == null || moving.Contains(state.fullPathHash) && !animator.IsInTransition(layer))
            FollowRoot(animator);
    }
}

/// <summary>Those who greet a home run stand at the plate.</summary>
public sealed class PlayerRunnerStateHR : PlayerStateMachineBase
{
    readonly int[] runnerHome;

    public PlayerRunnerStateHR()
        : base("ATTACKER.EVENT.R_HR") => runnerHome = AddHashes("HB_NEXT_BATTER", "HB_RUNNER_1", "HB_RUNNER_2");

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        if (!runnerHome.Contains(state.fullPathHash))
            return;
        model?.SetPosition(Utility.GetBasePos(MBaseType.BaseH));
        model?.SetRotation(Quaternion.Identity);
    }
}

/// <summary>Stands a runner on the base that he has stolen, and picks his celebration.</summary>
public sealed class PlayerRunnerStateSteal : PlayerStateMachineBase
{
    public PlayerRunnerStateSteal()
        : base("ATTACKER.EVENT.R_STEAL") => AddHashes("STEAL_1", "STEAL_2", "STEAL_3");

    public override void OnStateMachineEnter(Animator animator, int pathHash)
    {
        if (model == null || aiRunner == null)
            return;
        int draw = Chance.Show.Int(0, 100);
        // Only second and third move him; with another runState the event and the celebration
        // below still follow.
        if (aiRunner.runState is RunDirection.OnBase2B or RunDirection.OnBase3B)
        {
            var (stolen, faced) =
                aiRunner.runState == RunDirection.OnBase3B ? (MBaseType.Base3, MBaseType.Base1) : (MBaseType.Base2, MBaseType.BaseH);
            model.LookAt(Utility.GetBasePos(faced));
            model.SetPosition(Utility.GetBasePos(stolen));
        }
        Raise(AnimatorEvent.Type.StealBase);
        // A draw up to 33 gives 2, from 34 to 66 gives 3 and above that 1, so 50 selects 3.
        animator.SetInt(
            nameof(atk_common.nEventDetailType),
            draw switch
            {
                <= 33 => 2,
                <= 66 => 3,
                _ => 1,
            }
        );
    }
}

/// <summary>A runner asks the umpire for time.</summary>
public sealed class PlayerRunnerTimeSign : PlayerStateMachineBase
{
    public bool isMove = true,
        isRotate;

    /// <summary>A normalized time.</summary>
    public float timeSign = 1;
    bool checkTimeSign;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer) => checkTimeSign = false;

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (aiRunner == null)
            return;
        if (isMove)
            FollowRoot(animator);
        if (isRotate)
            animator.transform.rotation = animator.rootRotation;
        // The comparison is strict, so with timeSign at 1 the call waits until the motion has run
        // past its end. The flag then keeps later updates from repeating it.
        if (checkTimeSign || animator.CurrentState().normalizedTime <= timeSign)
            return;
        checkTimeSign = true;
        Instance.EVENT_MANAGER.OnEvent_Judgement(JUDGE_EVENT_TYPE.TimeSign, aiRunner.targetBase);
    }
}

/// <summary>Dirties the uniform in a slide. Every slide does, since the uniform may have been cleaned after the last.</summary>
public sealed class ActiveRunnerDirty : PlayerStateMachineBase
{
    /// <summary>Seconds from entering the state; below 0 at once.</summary>
    public float Delay = -1;
    public bool HeadFirst;
    float time;
    bool AlreadyRun;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        (time, AlreadyRun) = (0, false);
        // Run sets AlreadyRun, so the update does not dirty him again. A Delay of exactly 0 waits
        // for the first update in which time has passed.
        if (Delay < 0)
            Run();
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        time += Clock.delta;
        if (!AlreadyRun && Delay < time)
            Run();
    }

    void Run()
    {
        AlreadyRun = true;
        if (HeadFirst)
            actorGraphic?.ActiveHeadFirstDirty();
        else
            actorGraphic?.ActiveLegFirstDirty();
    }
}

/// <summary>
/// The numbers are written to the animator as nCastType, from none as 0 to LegFirst as 4, so
/// reordering the names changes what it is told.
/// </summary>
public enum RunCastType
{
    none,
    Lead,
    HalfWay,
    HeadFirst,
    LegFirst,
}

/// <summary>Says from which pose the next run would start.</summary>
public sealed class PlayerRunnerCastSetup : PlayerStateMachineBase
{
    const string parameter = nameof(atk_runner.nCastType);

    public RunCastType runCastType;

    /// <summary>Seconds after which he has left that pose.</summary>
    float castChangeTime = -1;
    public bool needMove;
    bool setChanged = true;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        // With castChangeTime at 0 or below the change counts as done, so no update resets the
        // pose written here.
        setChanged = castChangeTime <= 0;
        // A mirrored HalfWay is reported as Lead, which is 1 instead of 2.
        bool isMirroredHalfWay = runCastType == RunCastType.HalfWay && AniParamFunc.GetBool(_actor, nameof(atk_common.bMirror));
        AniParamFunc.SetInt(_actor, parameter, (int)(isMirroredHalfWay ? RunCastType.Lead : runCastType));
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        if (_actor == null)
            return;
        // normalizedTime counts in lengths of the motion, so the seconds are divided by that
        // length: 0.6 s in a state of 2 s is passed at 0.3.
        if (!setChanged && state.normalizedTime > castChangeTime / state.length)
        {
            AniParamFunc.SetInt(_actor, parameter, 0);
            setChanged = true;
        }
        if (needMove)
            MoveByDelta(animator);
    }
}
