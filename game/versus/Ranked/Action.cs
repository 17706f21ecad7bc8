namespace Versus;

/// <summary>The ranked matches that are played live.</summary>
public sealed class Action
{
    // TODO(later): from the mode's info.
    public int season => 0;
}
