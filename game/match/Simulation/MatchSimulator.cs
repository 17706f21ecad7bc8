namespace Match;

public partial class MatchSimulator;
