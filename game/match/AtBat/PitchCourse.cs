namespace Match;

/// <summary>The cell of the strike zone that a pitch crossed.</summary>
public enum PitchCourse
{
    LeftUp,
    Up,
    RightUp,
    Left,
    Center,
    Right,
    LeftDown,
    Down,
    RightDown,
    Max,
}
