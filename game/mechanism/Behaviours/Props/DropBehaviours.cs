namespace Tarq.Mechanism;

public enum AttachCapType
{
    None,
    CatcherHelmet,
    DefenderCap,
    BatterHelmet,
}

/// <summary>A behaviour by which somebody loses what he wears on his head.</summary>
public abstract class HeadwearBehaviour(string? path = null) : PlayerStateMachineBase(path)
{
    /// <summary>Metres that it travels along his forward axis as it falls.</summary>
    public float MomentumZ;

    protected GameObject? Worn(AttachCapType type) =>
        type switch
        {
            AttachCapType.CatcherHelmet => _actor?.GetCatcherHelmetObject(),
            AttachCapType.DefenderCap => _actor?.GetCapObject(),
            _ => _actor?.GetHelmetObject(),
        };

    protected void TakeOff(AttachCapType type, MovingPartsObject prop)
    {
        prop.CopyLook(Worn(type));
        KeepOff(type);
        actorGraphic?.ActiveHair(true);
    }

    /// <summary>For as long as the prop is on the field.</summary>
    protected void KeepOff(AttachCapType type)
    {
        if (Instance.ADDITIONAL_OBJECT_MANAGER.Flushed())
            return;
        if (type == AttachCapType.CatcherHelmet)
            _actor?.ActiveCatcherHelmet(false);
        else if (type == AttachCapType.DefenderCap)
            actorGraphic?.ActiveDefenderCap(false);
        else
            actorGraphic?.ActiveRunnerHelmet(false);
    }
}

/// <summary>He takes his cap or mask in his throwing hand, and throws it aside.</summary>
public sealed class AttachCapToHand : HeadwearBehaviour
{
    AttachCapType Type = AttachCapType.CatcherHelmet;

    /// <summary>Seconds until he takes it, and that he holds it.</summary>
    public float StartTime,
        DropTime = 0.4f;
    public float MomentumY;
    bool attached;
    float activeTime;

    public AttachCapToHand()
        : base("DEFENDER.DEFENSE") => MomentumZ = -0.5f;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        (attached, activeTime) = (false, 0);
        if (StartTime <= 0)
            Attach();
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        activeTime += Clock.delta;
        // The cut to the field camera clears all props and puts the mask back on, while he is still pulling it off.
        attached &= !Instance.ADDITIONAL_OBJECT_MANAGER.Flushed() || !IsCurrent(animator, state, layer);
        if (attached)
            KeepOff(Type);
        else if (StartTime <= activeTime)
            Attach();
    }

    public override void OnStateMove(Animator animator, StateInfo state, int layer) => FollowRoot(animator);

    void Attach()
    {
        if (Type is not (AttachCapType.CatcherHelmet or AttachCapType.DefenderCap) || model?.throwHand?.transform is not { } hand)
            return;
        attached = true;
        if (MovingPartsObject.Create() is not { } prop)
            return;
        bool isCap = Type == AttachCapType.DefenderCap;
        float floor = isCap ? DPlayerFunc.GetMoundCheckPosition(hand.position.Flat(), 0).Y : 0;
        prop.SetAttachTo(hand, DropTime, MomentumZ, isCap ? MomentumY : 0, floor);
        if (isCap)
            prop.SetBoundCount(1);
        TakeOff(Type, prop);
        prop.transform.position = hand.position;
    }
}

/// <summary>It falls off by chance, at most once a play.</summary>
public abstract class DropHeadwear(AttachCapType type, float percent, string? path = null) : HeadwearBehaviour(path)
{
    /// <summary>From his foot point.</summary>
    public Vector3 DropPos;

    /// <summary>Seconds from entering the state; below 0 at once.</summary>
    public float Delay = type == AttachCapType.DefenderCap ? 0 : -1;
    bool Run,
        DropExecute;
    float time;

    public override void OnStateEnter(Animator animator, StateInfo state, int layer)
    {
        (DropExecute, time) = (false, 0);
        Run = model != null && !_actor!.HelmetDrop && Chance.Show.Float(0, 100) < percent;
        if (Run && Delay < 0)
            Drop(animator);
    }

    public override void OnStateUpdate(Animator animator, StateInfo state, int layer)
    {
        time += Clock.delta;
        if (Run && DropExecute)
            KeepOff(type);
        else if (Run && Delay < time)
            Drop(animator);
    }

    void Drop(Animator animator)
    {
        DropExecute = true;
        _actor!.SetHelmetDrop(true);
        var prop = Worn(type) == null ? null : MovingPartsObject.Create();
        Run = prop != null;
        if (prop == null)
            return;
        prop.DirectDetach(model!.GetFootStepPos_YZero() + DropPos, animator.transform.forward * MomentumZ);
        TakeOff(type, prop);
    }
}

public sealed class DropCatcherHelm()
    : DropHeadwear(AttachCapType.CatcherHelmet, DDefine.Motion_Catcher_Helmet_Drop_Percent, "DEFENDER.DEFENSE")
{
    public override void OnStateMove(Animator animator, StateInfo state, int layer) => FollowRoot(animator);
}

public sealed class DropDefenderCap() : DropHeadwear(AttachCapType.DefenderCap, DDefine.Motion_Defender_Cap_Drop_Percent);

public sealed class DropRunnerHelmet() : DropHeadwear(AttachCapType.BatterHelmet, DDefine.Motion_Runner_Helmet_Drop_Percent);
