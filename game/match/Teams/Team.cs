namespace Match;

public partial class Team;
