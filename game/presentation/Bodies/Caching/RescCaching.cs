namespace Match;

public sealed class RescCaching { }
