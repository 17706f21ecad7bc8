namespace Match;

public partial class xPlayerData;
