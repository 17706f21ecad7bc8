namespace Match;

/// <summary>The grade of the pitcher's release timing; Max when not graded.</summary>
public enum PitchRelease
{
    Missing,
    Normal,
    Good,
    Perfect,
    Bad,
    Max,
}
