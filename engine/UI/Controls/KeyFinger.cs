namespace Engine;

/// <summary>A key that presses this object as a second finger would, for play that needs two at once.</summary>
public sealed class KeyFinger : Component
{
    const int firstFinger = 100;
    static readonly List<KeyFinger> shown = [];

    bool isDown;

    public Key key { get; set; } = Key.Space;
    public Key orKey { get; set; } = Key.PadButton;

    internal override bool needsRectangle => true;
    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled()
    {
        if (isDown) Input.FingerCanceled(Finger(this));
        isDown = false;
        shown.Remove(this);
    }

    static int Finger(KeyFinger of) => firstFinger + (int)of.key;

    /// <summary>Turns this frame's keys into touches, before the controls look at them.</summary>
    internal static void Report()
    {
        foreach (var one in shown)
        {
            bool down = (Input.IsHeld(one.key) || Input.IsHeld(one.orKey)) && InputField.focused == null;
            if (down == one.isDown) continue;
            one.isDown = down;
            var at = one.rectTransform.LocalToWorld(new(one.rectTransform.rect.center, 0));
            if (down) Input.FingerDown(Finger(one), new(at.X, at.Y));
            else Input.FingerUp(Finger(one), new(at.X, at.Y));
        }
    }
}
