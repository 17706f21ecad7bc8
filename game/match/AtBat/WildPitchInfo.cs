namespace Match;

public struct WildPitchInfo;
