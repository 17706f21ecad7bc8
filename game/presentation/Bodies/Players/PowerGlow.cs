namespace Bodies;

/// <summary>A puff of powder off the hand or the bat that it hangs on: it swells and is gone in a moment.</summary>
public sealed class PowerGlow : Component
{
    const float radius = 0.2f,
        seconds = 0.3f;
    static readonly Color color = Color.Parse("#FFF0D090");
    static readonly Mesh ball = new MeshBuilder().Ball(default, radius, 6).Build("puff");

    MeshRenderer puff = null!;
    float age;

    protected override void OnWake()
    {
        puff = gameObject.AddComponent<MeshRenderer>();
        puff.mesh = ball;
        puff.material = new() { isLit = false, isTransparent = true };
    }

    protected override void OnEnabled() => age = 0;

    protected override void OnLateFrame()
    {
        // A part's object stays at the feet; only its mesh goes with the hand.
        if (transform.parent?.GetComponent<BodyPart>() is { } part)
            transform.position = part.center;
        float share = Math.Min((age += Clock.delta) / seconds, 1);
        puff.enabled = share < 1;
        puff.material.color = color.WithAlpha(color.a * (1 - share));
        transform.localScale = new(0.3f + Ease.Out(share));
    }
}
