namespace Match;

/// <summary>Skips the presentation states at a touch.</summary>
public sealed partial class GameJumper;
