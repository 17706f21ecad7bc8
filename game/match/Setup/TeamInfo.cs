namespace Match;

public partial class TeamInfo;
