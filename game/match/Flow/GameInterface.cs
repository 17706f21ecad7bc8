namespace Match;

/// <summary>The commands that act on a match, and the named events that it raises.</summary>
public sealed partial class GameInterface;
