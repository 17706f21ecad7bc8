namespace Match;

public sealed partial class GameDirection { }
