namespace Match;

public partial class LineupData;
