namespace Versus;

/// <summary>The two rankings of played matches: by points, and by wins in a row.</summary>
public enum RankType
{
    User = 1,
    StreakWin,
    Max,
}
