namespace Match;

public partial class GameMission;
