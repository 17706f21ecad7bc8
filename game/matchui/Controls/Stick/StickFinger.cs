namespace Match.UI;

/// <summary>Works the stick for a player with mouse or keys: a finger that stands where the stick gives the aim that he wants.</summary>
public abstract class StickFinger : Component
{
    /// <summary>Its touches are no sign that the user does anything: it may rest on the stick for a whole at-bat.</summary>
    public const int finger = 99;

    JoyStickUI stick = null!;
    bool isDown;

    /// <summary>The stick offset wanted in this frame; null lifts the finger.</summary>
    protected abstract Vector2? FindOffset();

    protected static Vector2 arrows => new(Axis(Key.Left, Key.Right), Axis(Key.Down, Key.Up));

    static float Axis(Key less, Key more) => (IsPressed(more) ? 1 : 0) - (IsPressed(less) ? 1 : 0);

    protected static bool IsPressed(Key key) => Input.IsHeld(key) || Input.WentDown(key);

    /// <summary>On neither a control nor the stick, which a real drag may work.</summary>
    public bool IsOnField(Vector2 point) => !stick.joystick.IsContain_TotalArea(point) && FieldClick.IsBare(point);

    protected override void OnWake() => stick = GetComponent<JoyStickUI>()!;

    protected override void OnEnabled() => Input.onTranslate += Translate;

    protected override void OnDisabled()
    {
        Input.onTranslate -= Translate;
        Lift();
    }

    void Translate()
    {
        // The panels still run for a frame after their match has ended.
        var offset = Instance.gameMgr == null ? null : FindOffset();
        bool isDragged = stick.joystick.caches.isDragStart;
        // The stick may have dropped this finger, or be in the hands of another.
        bool isOutOfStep = isDown ? !stick.joystick.IsDraggedBy(finger) : isDragged;
        if (offset == null || isOutOfStep || !stick.isEnable || !FieldClick.IsBare(stick.orgnalPos))
            Lift();
        else if (isDown)
            Input.FingerMoved(finger, stick.orgnalPos + offset.Value);
        else
        {
            isDown = stick.isFixedPosition = true;
            Input.FingerDown(finger, stick.orgnalPos + offset.Value);
        }
    }

    void Lift()
    {
        if (!isDown)
            return;
        Input.FingerCanceled(finger);
        isDown = stick.isFixedPosition = false;
    }
}
