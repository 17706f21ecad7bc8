namespace Friend;

/// <summary>The kinds of friendly match, by their innings and the way they are played.</summary>
public enum MatchMode
{
    _01_Action,
    _03_Action,
    _09_Action,
    _09_FullCount,
    _09_Simulation,
}
