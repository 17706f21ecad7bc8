namespace Bodies;

/// <summary>A pulsing glow around the hand or the bat that it hangs on.</summary>
public sealed class PowerGlow : Component
{
    const float radius = 0.16f,
        pulsesPerSecond = 4,
        swell = 0.25f;

    static readonly Color color = Color.Parse("#FFB03C70");

    protected override void OnWake()
    {
        var glow = gameObject.AddComponent<MeshRenderer>();
        glow.mesh = new MeshBuilder().Ball(default, radius, 6).Build("glow");
        glow.material = new()
        {
            color = color,
            isLit = false,
            isTransparent = true,
        };
    }

    protected override void OnLateFrame()
    {
        // A part's object stays at the feet; only its mesh goes with the hand.
        if (transform.parent?.GetComponent<BodyPart>() is { } part)
            transform.position = part.center;
        transform.localScale = new(1 + swell * MathF.Sin(Clock.time * pulsesPerSecond * MathF.Tau));
    }
}
