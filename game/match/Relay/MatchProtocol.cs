namespace Match;

/// <summary>The messages of a match that two clients play.</summary>
public sealed class MatchProtocol;
