namespace Match;

/// <summary>All that belongs to one match.</summary>
public sealed class GameManager;
