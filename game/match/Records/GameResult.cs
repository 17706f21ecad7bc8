namespace Match;

public partial class GameResult;
