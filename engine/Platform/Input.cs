using System.Numerics;

namespace Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Canceled,
}

/// <summary>A finger on the screen, in canvas units, y up. The mouse is finger 0.</summary>
public readonly record struct Touch(int fingerId, TouchPhase phase, Vector2 position, Vector2 delta);

public enum Key
{
    None,
    Escape,
    Space,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Tab,
    BackQuote,
    F1,
    F2,
    F3,
    F4,
    F5,
    F6,
    F7,
    F8,
    F9,
    F10,
    F11,
    F12,
    Digit0,
    Digit1,
    Digit2,
    Digit3,
    Digit4,
    Digit5,
    Digit6,
    Digit7,
    Digit8,
    Digit9,
    A,
    B,
    C,
    D,
    E,
    F,
    G,
    H,
    I,
    J,
    K,
    L,
    M,
    N,
    O,
    P,
    Q,
    R,
    S,
    T,
    U,
    V,
    W,
    X,
    Y,
    Z,
    Control,
    Shift,
    PadButton,
}

/// <summary>
/// Touches and keys of the present frame. The platform, or a test, reports at any time what happens; each frame then takes it over,
/// at most one change of a finger at a time, so that a press shorter than a frame is still seen.
/// </summary>
public static class Input
{
    readonly record struct Report(int finger, TouchPhase phase, Vector2 position);

    static readonly List<Report> reports = [];
    static readonly List<Touch> current = [];
    static readonly HashSet<Key> held = [],
        pressed = [],
        released = [];
    static readonly List<(Key key, bool down)> keys = [];
    static readonly List<char> typed = [],
        nextTyped = [];
    static Vector2 nextScroll;

    public static IReadOnlyList<Touch> touches => current;

    public static bool WentDown(Key key) => pressed.Contains(key);

    public static bool IsHeld(Key key) => held.Contains(key);

    public static bool WentUp(Key key) => released.Contains(key);

    /// <summary>The characters typed in this frame; control keys are no characters.</summary>
    public static IReadOnlyList<char> typedText => typed;

    /// <summary>Turns of the mouse wheel in this frame.</summary>
    public static Vector2 scroll { get; private set; }

    /// <summary>Where the mouse is, pressed or not; outside the canvas while there is none.</summary>
    public static Vector2 pointerPosition { get; private set; } = new(-1, -1);

    /// <summary>Raised once this frame's keys and mouse are known. Fingers and strokes that a handler reports count for the same frame.</summary>
    public static event Action? onTranslate;

    /// <summary>The mouse, while its button is down and in the frame of the release.</summary>
    public static Touch? mouseTouch => current.FindIndex(static t => t.fingerId == 0) is >= 0 and var i ? current[i] : null;

    /// <summary>A whole key stroke within this frame; for handlers of <see cref="onTranslate"/>.</summary>
    public static void Strike(Key key) => pressed.Add(key);

    // What the platform reports

    public static void FingerDown(int finger, Vector2 position) => Add(finger, TouchPhase.Began, position);

    public static void FingerMoved(int finger, Vector2 position) => Add(finger, TouchPhase.Moved, position);

    public static void FingerUp(int finger, Vector2 position) => Add(finger, TouchPhase.Ended, position);

    public static void FingerCanceled(int finger) => Add(finger, TouchPhase.Canceled, default);

    public static void PointerMoved(Vector2 position) => pointerPosition = position;

    public static void Scroll(Vector2 turns) => nextScroll += turns;

    public static void KeyDown(Key key) => keys.Add((key, true));

    public static void KeyUp(Key key) => keys.Add((key, false));

    public static void Type(char character)
    {
        if (!char.IsControl(character))
            nextTyped.Add(character);
    }

    /// <summary>Releases every finger and key, for when the window loses the focus.</summary>
    public static void ReleaseAll()
    {
        foreach (var touch in current)
            if (touch.phase < TouchPhase.Ended)
                FingerCanceled(touch.fingerId);
        foreach (var key in held)
            KeyUp(key);
    }

    static void Add(int finger, TouchPhase phase, Vector2 position)
    {
        // Moves within one frame are merged.
        if (phase == TouchPhase.Moved && reports.Count > 0 && reports[^1] is var last && last.finger == finger && last.phase == phase)
            reports.RemoveAt(reports.Count - 1);
        reports.Add(new(finger, phase, position));
    }

    /// <summary>Makes what was reported since the last frame the input of this one.</summary>
    internal static void BeginFrame()
    {
        pressed.Clear();
        released.Clear();
        foreach (var (key, down) in keys)
        {
            if (down && held.Add(key))
                pressed.Add(key);
            else if (!down && held.Remove(key))
                released.Add(key);
        }
        keys.Clear();
        typed.Clear();
        typed.AddRange(nextTyped);
        nextTyped.Clear();
        (scroll, nextScroll) = (nextScroll, default);

        for (int i = current.Count - 1; i >= 0; i--)
        {
            if (current[i].phase >= TouchPhase.Ended)
                current.RemoveAt(i);
            else
                current[i] = current[i] with { phase = TouchPhase.Stationary, delta = default };
        }
        TakeReports();
        onTranslate?.Invoke();
        KeyFinger.Report();
        TakeReports();
    }

    static void TakeReports()
    {
        for (int i = 0; i < reports.Count; i++)
            if (Take(reports[i]))
                reports.RemoveAt(i--);
    }

    /// <summary>False when the finger has already changed in this frame: the report waits for the next one.</summary>
    static bool Take(Report report)
    {
        int at = -1;
        for (int i = 0; i < current.Count; i++)
            if (current[i].fingerId == report.finger)
                at = i;
        if (at < 0)
        {
            if (report.phase == TouchPhase.Began)
                current.Add(new(report.finger, TouchPhase.Began, report.position, default));
        }
        else
        {
            var old = current[at];
            if (old.phase is TouchPhase.Began or TouchPhase.Ended or TouchPhase.Canceled)
                return false;
            if (report.phase == TouchPhase.Began)
                return true;
            var position = report.phase == TouchPhase.Canceled ? old.position : report.position;
            current[at] = new(report.finger, report.phase, position, old.delta + position - old.position);
        }
        if (report is { finger: 0, phase: not TouchPhase.Canceled })
            pointerPosition = report.position;
        return true;
    }

    /// <summary>Forgets everything: for tests, and for a second start in one process.</summary>
    internal static void Clear()
    {
        reports.Clear();
        current.Clear();
        held.Clear();
        keys.Clear();
        nextTyped.Clear();
        nextScroll = default;
        pointerPosition = new(-1, -1);
        BeginFrame();
    }
}
