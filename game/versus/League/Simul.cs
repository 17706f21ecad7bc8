namespace Versus;

/// <summary>The league against other managers, whose matches are simulated.</summary>
public sealed class Simul
{
    // TODO(later): from the league's info and its pass.
    public int season => 0;
    public int passSeason => 0;
}
