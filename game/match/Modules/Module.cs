namespace Match;

/// <summary>Decides what happens in each state of a match.</summary>
public abstract class Module;
