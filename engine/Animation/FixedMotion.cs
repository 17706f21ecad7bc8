namespace Engine;

/// <summary>Interpolates the drawn position between the last two fixed steps, for smooth motion at any frame rate.</summary>
public sealed class FixedMotion : Component
{
    readonly StepPlaces places = new();

    /// <summary>After a jump, or a change of parent: it is not drawn on its way from the old place.</summary>
    public void Restart()
    {
        if (isActiveAndEnabled)
            places.Follow([transform]);
    }

    /// <summary>The picture changes as a whole: whatever jumps with it is drawn in its new place at once.</summary>
    public static void Cut() => StepPlaces.Cut();

    protected override void OnEnabled() => places.Follow([transform]);

    protected override void OnDisabled() => places.Rest();
}
