using System.Numerics;

namespace Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger on the screen, in canvas units, y up. The mouse is finger 0.</summary>
public readonly record struct Touch(int fingerId, TouchPhase phase, Vector2 position, Vector2 delta);

public enum Key { None, Escape, Space, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, Control, Shift }

/// <summary>Touches and keys of the present frame. The platform, or a test, fills them before the step.</summary>
public static class Input
{
    internal static readonly List<Touch> current = [];
    internal static readonly HashSet<Key> held = [], pressed = [], released = [];
    internal static readonly List<char> typed = [];

    public static IReadOnlyList<Touch> touches => current;
    public static bool WentDown(Key key) => pressed.Contains(key);
    public static bool IsHeld(Key key) => held.Contains(key);
    public static bool WentUp(Key key) => released.Contains(key);
    public static IReadOnlyList<char> typedText => typed;
    /// <summary>Turns of the mouse wheel in this frame.</summary>
    public static Vector2 scroll { get; internal set; }
    public static Vector2 pointerPosition { get; internal set; }
}
