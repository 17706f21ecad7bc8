namespace Match;

/// <summary>The season's home-run derby.</summary>
// TODO(later)
public sealed class HRDerby;
