namespace Match;

public partial class GameInfo;
