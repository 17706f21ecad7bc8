namespace Season.Auto;

/// <summary>The settings of one run of auto-play.</summary>
public sealed record Config
{
    /// <summary>The run stops when the season has moved past this stage.</summary>
    public Series seriesType { get; init; } = Series.PennantRace;
    public int maxPlayCount { get; init; } = 2;

    /// <summary>Stop already at the result of the last game.</summary>
    public bool matchResult { get; init; }
    public Match.PlayStyle playStyle { get; init; } = Match.PlayStyle.Quick;

    /// <summary>Milliseconds between the steps that the user should be able to follow.</summary>
    public long delayTicks { get; init; } = 500;
    public float timeScale { get; init; } = 3;

    /// <summary>Seconds before the first page of a result is turned.</summary>
    public float resultViewTime { get; init; } = 2;

    /// <summary>Skip the result's pages.</summary>
    public bool isNextRound { get; init; } = true;

    /// <summary>Stop on these days.</summary>
    public bool isPlayHRDerby { get; init; } = true;
    public bool isPlayAllStar { get; init; } = true;
}

/// <summary>Shows how a run is going.</summary>
public interface IControl
{
    void OnActiveUI(int playCount, int maxCount, Action onBreak);
    void OnRefreshUI(int playCount, int maxCount);
    void OnBreakUI();
    void OnLOG(Step step, string text);
}
