namespace Match;

public partial class GameReward;
