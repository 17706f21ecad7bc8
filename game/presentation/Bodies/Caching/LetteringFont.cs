namespace Bodies;

/// <summary>How a team letters its jerseys.</summary>
public sealed record LetteringFont(string name, bool isCapitals = true);
