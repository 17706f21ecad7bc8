/*
 * Turns the state Raylib keeps of keyboard, mouse and first game pad into calls on Input. Pairs
 * builds the key table once; Poll then refreshes Raylib and goes through keys, pad, typed
 * characters, wheel and pointer. Between polls only the last pointer place is kept here, to tell a
 * move from standing still.
 */
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Reports what mouse, keys and game pad do. It is asked every millisecond, and between the halves of a frame.</summary>
static class WindowInput
{
    /// <summary>
    /// Several keyboard keys may lead to one Key, as both Shift keys do, but each keyboard key
    /// stands here once, so one press is reported once.
    /// </summary>
    static readonly (KeyboardKey from, Key to)[] keys = Pairs();
    /// <summary>
    /// In canvas units, from the lower left corner.
    /// </summary>
    static Vector2 last;

    static (KeyboardKey, Key)[] Pairs()
    {
        var pairs = new List<(KeyboardKey, Key)>
        {
            (KeyboardKey.Escape, Key.Escape),
            (KeyboardKey.Space, Key.Space),
            (KeyboardKey.Enter, Key.Enter),
            (KeyboardKey.KpEnter, Key.Enter),
            (KeyboardKey.Backspace, Key.Backspace),
            (KeyboardKey.Delete, Key.Delete),
            (KeyboardKey.Left, Key.Left),
            (KeyboardKey.Right, Key.Right),
            (KeyboardKey.Up, Key.Up),
            (KeyboardKey.Down, Key.Down),
            (KeyboardKey.Home, Key.Home),
            (KeyboardKey.End, Key.End),
            (KeyboardKey.Tab, Key.Tab),
            (KeyboardKey.Grave, Key.BackQuote),
            (KeyboardKey.LeftControl, Key.Control),
            (KeyboardKey.RightControl, Key.Control),
            (KeyboardKey.LeftShift, Key.Shift),
            (KeyboardKey.RightShift, Key.Shift),
        };
        // Command does the work of Control on a Mac, so code that asks for Key.Control need not
        // know the system.
        if (OperatingSystem.IsMacOS())
            pairs.AddRange([(KeyboardKey.LeftSuper, Key.Control), (KeyboardKey.RightSuper, Key.Control)]);
        // Both enumerations must number these keys without gaps: i = 11 has to give F12 on either
        // side. The same holds for the digits and letters below.
        for (int i = 0; i < 12; i++)
            pairs.Add((KeyboardKey.F1 + i, Key.F1 + i));
        for (int i = 0; i < 10; i++)
            pairs.Add((KeyboardKey.Zero + i, Key.Digit0 + i));
        for (int i = 0; i < 26; i++)
            pairs.Add((KeyboardKey.A + i, Key.A + i));
        return [.. pairs];
    }

    public static void Poll()
    {
        // Comes first: the questions about presses and releases below compare the state before
        // this call with the state after it.
        Raylib.PollInputEvents();
        // The library keeps a list of presses, so a key that is already up again is in it too.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            foreach (var (from, to) in keys)
            {
                if (from != (KeyboardKey)pressed)
                    continue;
                Input.KeyDown(to);
                // The key went down and up between two polls. IsKeyReleased sees no change then,
                // so without this the key would stay held.
                if (!Raylib.IsKeyDown(from))
                    Input.KeyUp(to);
            }
        foreach (var (from, to) in keys)
            if (Raylib.IsKeyReleased(from))
                Input.KeyUp(to);
        if (Raylib.IsGamepadButtonPressed(0, GamepadButton.RightFaceDown))
            Input.KeyDown(Key.PadButton);
        if (Raylib.IsGamepadButtonReleased(0, GamepadButton.RightFaceDown))
            Input.KeyUp(Key.PadButton);
        // The right button is the space bar of a player who uses only the mouse.
        if (Raylib.IsMouseButtonPressed(MouseButton.Right))
            Input.KeyDown(Key.Space);
        if (Raylib.IsMouseButtonReleased(MouseButton.Right))
            Input.KeyUp(Key.Space);
        // A code point above U+FFFF is typed as two chars, high surrogate first.
        for (int c = Raylib.GetCharPressed(); c > 0; c = Raylib.GetCharPressed())
            if (System.Text.Rune.IsValid(c))
                foreach (char part in new System.Text.Rune(c).ToString())
                    Input.Type(part);
        if (Raylib.GetMouseWheelMoveV() is var turns && turns != default)
            Input.Scroll(turns);

        var canvas = Host.canvasSize;
        // A canvas 1280 wide in a window 2560 wide gives the factor 0.5, used for both axes. Max
        // avoids dividing by a width of 0.
        var at = Raylib.GetMousePosition() * (canvas.X / Math.Max(1, Raylib.GetScreenWidth()));
        // Raylib counts from the top, the canvas from the bottom.
        at.Y = canvas.Y - at.Y;
        if (Raylib.IsMouseButtonPressed(MouseButton.Left))
            Input.FingerDown(0, at);
        else if (at != last && Raylib.IsMouseButtonDown(MouseButton.Left))
            Input.FingerMoved(0, at);
        if (Raylib.IsMouseButtonReleased(MouseButton.Left))
            Input.FingerUp(0, at);
        if (
            QuickClicks.Missed(
                Raylib.IsMouseButtonPressed(MouseButton.Left),
                Raylib.IsMouseButtonDown(MouseButton.Left),
                Raylib.IsCursorOnScreen()
            )
        )
        {
            Input.FingerDown(0, at);
            Input.FingerUp(0, at);
        }
        if (at != last)
            Input.PointerMoved(at);
        // Set at the end, because the tests for a move above need the old place.
        last = at;
    }
}
