/*
 * Drives a loose cap or helmet to the ground through one state object at a time. SetAttachTo or
 * DirectDetach starts it, OnFrame enters and updates the current state, and when that reports its
 * end NextState picks the following one: a fall leads to a bounce or to rest, a bounce to a new
 * fall. A flight gets its height and momentum right after SetState, before the next frame enters
 * it and works out its timing from them.
 */
using Bodies;

namespace Tarq.Mechanism;

public enum MovingPartsState
{
    None,
    Attach,
    Fall,
    Bounce,
    Ground,
}

/// <summary>A cap or helmet that has left its owner: it is carried, falls, bounces and lies.</summary>
public sealed class MovingPartsObject : Component
{
    /// <summary>The height at which a prop lies; it makes no bounce lower than that.</summary>
    public const float restHeight = 0.1f;

    public Transform? AttachTo,
        TargetObject;
    public MeshRenderer? ObjMeshRenderer;
    float MomentumZ,
        MomentumY,
        TargetHeight;
    public int BounceCount = 1,
        TotalBoundCount = 4;

    public PartsObjectState? State { get; private set; }

    /// <summary>A new prop, registered to be cleared with the play.</summary>
    public static MovingPartsObject? Create()
    {
        if (Assets.Load<GameObject>("HelmBouncePrefab")?.Copy() is not { } made)
            return null;
        // Registered before the component is looked up, so that a copy without one is cleared too.
        Instance.ADDITIONAL_OBJECT_MANAGER?.AddToList(made);
        return made.GetComponent<MovingPartsObject>();
    }

    /// <summary>Takes the mesh and colours of a worn part, and faces the way it does.</summary>
    public void CopyLook(GameObject? worn)
    {
        if (ObjMeshRenderer == null || worn?.GetComponent<BodyPart>() is not { mesh: { } mesh } part)
            return;
        ObjMeshRenderer.mesh = mesh;
        ObjMeshRenderer.material = new() { painting = part.ToPainting() };
        // The mesh was modelled on a head.
        ObjMeshRenderer.transform.localPosition = -BodyPart.Middle(mesh);
        // The facing also aims the throw, since Detach pushes along the prop's own forward axis.
        transform.LookAt(transform.position + worn.transform.forward);
    }

    public void SetAttachTo(Transform attach, float TimeToDetach, float momentumZ, float momentumY, float targetHeight)
    {
        AttachTo = attach;
        SetState(MovingPartsState.Attach);
        Delay(TimeToDetach, Detach);
        (MomentumZ, MomentumY, TargetHeight) = (momentumZ, momentumY, targetHeight);
    }

    public void SetBoundCount(int count) => TotalBoundCount = count;

    void Detach()
    {
        BounceCount = 1;
        Fall(transform.forward * MomentumZ, MomentumY);
    }

    public void DirectDetach(Vector3 position, Vector3 momentum)
    {
        transform.position = position;
        BounceCount = 1;
        Fall(momentum, 0);
    }

    /// <summary>
    /// The present height becomes the fall's parameter, so the prop must already be in place.
    /// </summary>
    void Fall(Vector3 momentum, float momentumY)
    {
        SetState(MovingPartsState.Fall);
        State!.SetParameter(transform.position.Y);
        State.SetMomentum(momentum, momentumY);
    }

    void SetState(MovingPartsState state)
    {
        State?.OnExit();
        State = state switch
        {
            MovingPartsState.Attach => new PartsObjectState_Attach(this),
            MovingPartsState.Fall => new PartsObjectState_Fall(this),
            MovingPartsState.Bounce => new PartsObjectState_Bounce(this),
            MovingPartsState.Ground => new PartsObjectState_Ground(this),
            _ => State,
        };
    }

    void NextState()
    {
        // The way down from a bounce is vertical, and as a bounce takes half the momentum of the
        // fall before it, later bounces don't travel either.
        if (State is PartsObjectState_Bounce)
            Fall(Vector3.Zero, 0);
        else if (State is PartsObjectState_Fall fall)
            Land(fall);
    }

    void Land(PartsObjectState fall)
    {
        // The inner division is in whole numbers. With a total of 4, a fall from 1.8 m bounces to
        // 0.45 (4 / 1), then 0.225 (4 / 2), then 0.225 again (4 / 3 gives 1), and then the prop
        // lies. With a total of 1 it lies at the first landing.
        float apex = BounceCount < TotalBoundCount ? fall.GetParameter() / (TotalBoundCount / BounceCount) : 0;
        if (apex < restHeight)
        {
            SetState(MovingPartsState.Ground);
            return;
        }
        SetState(MovingPartsState.Bounce);
        State!.SetParameter(apex);
        State.SetMomentum(fall.GetMomentum() * 0.5f, 0);
        BounceCount++;
    }

    protected override void OnFrame()
    {
        if (State == null)
            return;
        if (!State.IsEnter)
            State.OnEnter();
        if (State.OnUpdate())
            NextState();
    }
}
