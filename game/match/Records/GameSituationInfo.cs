namespace Match;

public partial class GameSituationInfo;
