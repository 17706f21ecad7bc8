namespace Match;

public partial class xTeamLoadInfo;
