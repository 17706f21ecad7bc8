namespace Match;

/// <summary>Who controls a side: a person on this client, the computer or the server.</summary>
public enum ControlType
{
    Player,
    AI,
    Server,
    Max,
}
