namespace Match;

/// <summary>A player in a running match.</summary>
public class Player
{
    /// <summary>The card that he plays.</summary>
    public PlayerBase? playerBase { get; protected set; }
}
