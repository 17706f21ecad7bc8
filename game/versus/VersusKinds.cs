namespace Versus;

/// <summary>The two rankings of played matches: by points, and by wins in a row.</summary>
public enum RankType
{
    User = 1,
    StreakWin,
    Max,
}

/// <summary>The record missions of the simulated league.</summary>
public sealed partial class Mission
{
    public enum Type
    {
        PlayCount = 1,
        Win,
        Homerun,
        RBI,
        PStrikeOut,
        Save,
        Max,
    }

    public enum State
    {
        None,
        Doing,
        Reward,
        Complete,
    }
}
