namespace Match;

/// <summary>Holds the module UI and switches it.</summary>
public sealed partial class GameModuleUI;
