namespace Mission;

/// <summary>The levels of the tree of achievements.</summary>
public enum Group
{
    Large,
    Middle,
    Small,
    MAX,
}
