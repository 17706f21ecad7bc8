/*
 * Numbers the eight directions clockwise from Up as 0, so that Joystick_N.ToDirection can cast its
 * result; None lies outside them.
 */
namespace Match.UI;

public enum StickDirections
{
    None = -1,
    Up,
    Right_Up,
    Right,
    Right_Down,
    Down,
    Left_Down,
    Left,
    Left_Up,
}
