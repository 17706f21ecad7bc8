namespace Match;

/// <summary>The state machine of a match.</summary>
public sealed partial class GameState;
