namespace Match;

/// <summary>The loading steps of a match.</summary>
public class RescLoader;
