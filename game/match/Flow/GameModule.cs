namespace Match;

/// <summary>Holds the play module and switches it.</summary>
public sealed partial class GameModule;
