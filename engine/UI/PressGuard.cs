namespace Engine;

/// <summary>
/// Marks a popup. It takes no press for a moment after it is shown, so that a click meant for the screen before it answers
/// no question. Return presses its default button.
/// </summary>
public sealed class PressGuard : Component
{
    const float guardSeconds = 0.3f;

    double shownAt;

    protected override void OnEnabled() => Restart();

    /// <summary>For a popup that gets new content while it is shown.</summary>
    public void Restart() => shownAt = Clock.preciseRealTime;

    /// <summary>Whether the object lies in a popup that has only just opened.</summary>
    public static bool Holds(GameObject? target) =>
        target?.GetInParents<PressGuard>() is { } guard && Clock.preciseRealTime < guard.shownAt + guardSeconds;
}
