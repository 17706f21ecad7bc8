namespace Match;

public struct HitInfo;
