namespace Match;

public partial class TeamRecorder;
