namespace Versus;

/// <summary>The league against other managers, whose matches are simulated.</summary>
public sealed class Simul;
