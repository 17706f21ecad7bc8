/// <summary>Owns the user's season.</summary>
public sealed class SeasonManager : Singleton<SeasonManager>
{
    SeasonManager() { }

    public Match.DataManager? dataMgr { get; private set; }
    public Season.Series seriesType => dataMgr?.seriesType ?? Season.Series.None;

    public void Initialize() => dataMgr = new(GameMode.Season);

    public void Destroy() => dataMgr = null;

    /// <summary>The user's game of the current round.</summary>
    // TODO(later): from the schedule.
    public Season.MatchPlay? GetUserMatchPlay() => null;

    /// <summary>Whether the running game, ending with this score, decides the final series of the post-season.</summary>
    // TODO(later): ask the post-season.
    public bool IsFinalSeriesDecidedBy(int awayScore, int homeScore) => false;

    /// <summary>The match scene is about to give way to the season's.</summary>
    // TODO(later): OnStatus with HRDerbyFinish after a derby, else with MatchResult.
    public void OnMatchSceneEnd(bool isHomerunDerby) { }
}
