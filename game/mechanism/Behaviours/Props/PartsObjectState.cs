/*
 * Moves a loose prop for its MovingPartsObject, with one state object for each stretch: held,
 * falling, bouncing or lying. The owner hands a flight its height and momentum, then calls OnEnter
 * once and OnUpdate each frame until it returns true. Both flights share their timing and
 * horizontal travel and differ in the height curve; a bounce is only the way up, and a new fall
 * brings the prop down.
 */
namespace Tarq.Mechanism;

/// <summary>One stretch of a loose prop's way.</summary>
public abstract class PartsObjectState(MovingPartsObject partsObject, MovingPartsState state)
{
    protected readonly MovingPartsObject partsObject = partsObject;

    public MovingPartsState state { get; } = state;
    public bool IsEnter { get; private set; }
    protected Transform transform => partsObject.transform;

    /// <summary>
    /// An override must call this, or the owner enters the state again on every frame.
    /// </summary>
    public virtual void OnEnter() => IsEnter = true;

    /// <summary>True when the state is finished.</summary>
    public virtual bool OnUpdate() => false;

    public virtual void OnExit() { }

    public virtual void SetParameter(float value) { }

    public virtual void SetMomentum(Vector3 momentum, float momentumY) { }

    public virtual float GetParameter() => 0;

    public virtual Vector3 GetMomentum() => Vector3.Zero;
}

public sealed class PartsObjectState_Attach(MovingPartsObject prop) : PartsObjectState(prop, MovingPartsState.Attach)
{
    public override bool OnUpdate()
    {
        if (partsObject is { TargetObject: not null, AttachTo: { } hand })
            transform.position = hand.position;
        // Doesn't end by itself; the owner's delayed Detach replaces the state.
        return false;
    }
}

public sealed class PartsObjectState_Ground(MovingPartsObject prop) : PartsObjectState(prop, MovingPartsState.Ground)
{
    public override bool OnUpdate()
    {
        transform.position = transform.position with { Y = MovingPartsObject.restHeight };
        return false;
    }
}

/// <summary>A way through the air. Its parameter is its greatest height, its momentum the whole horizontal travel.</summary>
public abstract class PartsObjectState_Flight(MovingPartsObject prop, MovingPartsState state) : PartsObjectState(prop, state)
{
    const float gravity = 9.8f;

    protected float height;
    protected Quaternion targetQ;
    Vector3 Momentum,
        startPos;
    Quaternion startQ;
    float MomentumY,
        CurTime,
        TargetTime;

    public override void SetParameter(float value) => height = value;

    public override float GetParameter() => height;

    public override void SetMomentum(Vector3 momentum, float momentumY) => (Momentum, MomentumY) = (momentum, momentumY);

    public override Vector3 GetMomentum() => Momentum;

    public override void OnEnter()
    {
        base.OnEnter();
        // The time to fall the height from rest: 1.8 m with MomentumY 0 takes sqrt(3.6 / 9.8),
        // about 0.61 s. MomentumY adds to gravity, so a larger one shortens the flight. A negative
        // height counts as 0, which keeps it out of the root.
        TargetTime = MathF.Sqrt(2 * MathF.Max(0, height) / (MomentumY + gravity));
        startPos = transform.position;
        startQ = targetQ = transform.rotation;
    }

    public override bool OnUpdate()
    {
        CurTime += Clock.delta;
        // Without a flight time the way counts as complete, which avoids dividing by 0. The clamp
        // makes the last frame end exactly on the target.
        float part = TargetTime > 0 ? Vec.Clamp01(CurTime / TargetTime) : 1;
        float eased = MathF.Sin(part * MathF.PI / 2);
        transform.position = (startPos + Momentum * eased) with { Y = HeightAt(part, eased) };
        transform.rotation = Vec.Lerp(startQ, targetQ, part);
        return CurTime > TargetTime;
    }

    protected abstract float HeightAt(float part, float eased);
}

public sealed class PartsObjectState_Fall(MovingPartsObject prop) : PartsObjectState_Flight(prop, MovingPartsState.Fall)
{
    /// <summary>
    /// Squaring gives a free fall: at half time a quarter of the drop is done, from 1.8 m to 1.375.
    /// </summary>
    protected override float HeightAt(float part, float eased) => Vec.Lerp(height, MovingPartsObject.restHeight, part * part);
}

public sealed class PartsObjectState_Bounce(MovingPartsObject prop) : PartsObjectState_Flight(prop, MovingPartsState.Bounce)
{
    /// <summary>In degrees.</summary>
    const float leastTumble = 20,
        mostTumble = 45;

    public override void OnEnter()
    {
        base.OnEnter();
        var angles = transform.eulerAngles;
        // Must follow the base call, which resets the target to the present rotation. X is
        // replaced rather than added to, so its tilt doesn't build up over several bounces.
        targetQ = Angles.ToRotation(new(Tumble(), angles.Y + Tumble(), angles.Z));
    }

    static float Tumble() => Chance.Show.Float(leastTumble, mostTumble) * (Chance.Show.Int(0, 2) == 0 ? -1 : 1);

    protected override float HeightAt(float part, float eased) => Vec.Lerp(MovingPartsObject.restHeight, height, eased);
}
