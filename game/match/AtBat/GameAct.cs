namespace Match;

/// <summary>The rules of one at-bat.</summary>
public sealed partial class GameAct;
