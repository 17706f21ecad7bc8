namespace Match;

public partial class GameRecorder;
