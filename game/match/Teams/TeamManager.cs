namespace Match;

public partial class TeamManager;
