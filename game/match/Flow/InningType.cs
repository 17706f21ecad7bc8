namespace Match;

/// <summary>The half of an inning; Max where none is given.</summary>
public enum InningType
{
    Top,
    Bottom,
    Max,
}
