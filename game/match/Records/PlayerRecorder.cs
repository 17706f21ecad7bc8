namespace Match;

public partial class PlayerRecorder;
