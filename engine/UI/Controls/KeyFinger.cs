using System.Numerics;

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
        if (isDown)
            Input.FingerCanceled(Finger(this));
        isDown = false;
        shown.Remove(this);
    }

    static int Finger(KeyFinger of) => firstFinger + (int)of.key;

    /// <summary>Turns this frame's keys into touches, before the controls look at them.</summary>
    internal static void Report()
    {
        foreach (var one in shown)
        {
            bool isFree = InputField.focused == null;
            bool held = isFree && (Input.IsHeld(one.key) || Input.IsHeld(one.orKey)),
                struck = isFree && (Input.WentDown(one.key) || Input.WentDown(one.orKey));
            if (!one.isDown && !held && !struck || one.isDown && held)
                continue;
            var place = one.rectTransform.LocalToWorld(new(one.rectTransform.rect.center, 0));
            Vector2 at = new(place.X, place.Y);
            if (!one.isDown)
                Input.FingerDown(Finger(one), at);
            // A stroke shorter than a frame is a whole press.
            if (!held)
                Input.FingerUp(Finger(one), at);
            one.isDown = held;
        }
    }
}
