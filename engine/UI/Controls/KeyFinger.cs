using System.Numerics;

namespace Engine;

/// <summary>
/// A key that presses this object as a second finger would, for play that needs two at once.
/// Only a fresh stroke counts, and only while nothing covers the object.
/// </summary>
public sealed class KeyFinger : Component
{
    const int firstFinger = 100;
    static readonly List<KeyFinger> shown = [];

    public Key key { get; set; } = Key.Space;

    /// <summary>Stands for the ground behind the controls: it gets the strokes that no control takes.</summary>
    public bool isBackground { get; set; }
    public bool isDown { get; private set; }

    internal override bool needsRectangle => true;
    int finger => firstFinger + (int)key;

    // The game pad's button is a second space bar.
    bool isHeld => Input.IsHeld(key) || key == Key.Space && Input.IsHeld(Key.PadButton);
    bool isStruck => Input.WentDown(key) || key == Key.Space && Input.WentDown(Key.PadButton);
    Vector2 middle => rectTransform.LocalToWorld(new(rectTransform.rect.center, 0)).AsVector2();

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled()
    {
        if (isDown)
            Input.FingerCanceled(finger);
        isDown = false;
        shown.Remove(this);
    }

    /// <summary>Turns this frame's keys into touches, before the controls look at them.</summary>
    internal static void Report()
    {
        bool isFree = InputField.focused == null;
        if (isFree)
        {
            PressStruck(background: false);
            PressStruck(background: true);
        }
        // A stroke shorter than a frame is a whole press.
        foreach (var one in shown)
            if (one.isDown && !(isFree && one.isHeld))
            {
                Input.FingerUp(one.finger, one.middle);
                one.isDown = false;
            }
    }

    static void PressStruck(bool background)
    {
        foreach (var one in shown)
            if (one.isBackground == background && one.isStruck && !IsTaken(one.key) && one.IsTopmost())
            {
                Input.FingerDown(one.finger, one.middle);
                one.isDown = true;
            }
    }

    static bool IsTaken(Key key) => shown.Exists(one => one.isDown && one.key == key);

    bool IsTopmost()
    {
        var hit = HitTest.Find(middle);
        return isBackground ? hit == null : hit?.GetInParents<KeyFinger>() == this;
    }
}
