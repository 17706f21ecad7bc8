namespace Match;

/// <summary>The mission record of a match. The server counts missions, so the client keeps nothing in it.</summary>
public sealed class GameMission;
