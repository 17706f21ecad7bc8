namespace Match;

public partial class GameSituation;
