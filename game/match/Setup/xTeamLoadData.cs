namespace Match;

public partial class xTeamLoadData;
