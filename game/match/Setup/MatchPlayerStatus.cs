namespace Match;

/// <summary>A user's status in a networked match.</summary>
public enum MatchPlayerStatus
{
    Disconnect,
    Init,
    Ready,
    Loading,
    Wait,
    Play,
    View,
    Max,
}
