namespace Season;

/// <summary>Plays the user's season games one after the other.</summary>
// TODO(later): the steps.
public static class AutoPlayer
{
    public static Auto.Step autoStep { get; private set; }
}
