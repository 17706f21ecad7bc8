namespace Match;

public struct PitchInfo;
