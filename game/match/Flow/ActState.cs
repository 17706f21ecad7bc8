namespace Match;

/// <summary>Turns what happens on the field into changes of the match.</summary>
public static partial class ActState;
