namespace Match;

/// <summary>Replaces the chance in an at-bat by fixed values.</summary>
public sealed class GameForceSystem;
