namespace Match;

public partial class GameScoreboard;
