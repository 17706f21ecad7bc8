namespace Match;

/// <summary>Shows the states of a match for one play module.</summary>
public abstract class ModuleUI;
