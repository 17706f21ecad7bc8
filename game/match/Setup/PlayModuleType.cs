namespace Match;

/// <summary>The kinds of module that drive a match; Max while there is none.</summary>
public enum PlayModuleType
{
    None,
    SinglePlay,
    SingleView,
    SingleSimulation,
    NetPlay,
    NetView,
    NetSimulation,
    SingleTutorial,
    HomerunDerby,
    Max,
}
