namespace Season;

/// <summary>What follows the running game in the user's season. The end of a match shows it.</summary>
// TODO(later): answer from the season's schedule and standings.
public sealed class NextMatchTeam
{
    public Series series => SeasonManager.Inst.seriesType;

    /// <summary>The next opponent; null when there is none.</summary>
    public int? opTeamTID => null;

    /// <summary>The user's record against the next opponent, with this game if it is against the same team.</summary>
    public (int wins, int losses) GetOpMatchResult(int opTeamTID, bool isWin) => default;

    public string GetOpTeamRank() => "";

    /// <summary>The user's record in this series, with this game.</summary>
    public (int wins, int losses) GetPSMatchResult(bool isWin) => default;

    /// <summary>None while the series goes on, the next series when the user wins it, the season's end when he loses it.</summary>
    public Series NextSeries(bool isWin, out bool isError)
    {
        isError = true;
        return Series.None;
    }

    /// <summary>The sprite of a post-season series in the opponent's league.</summary>
    public string GetSeriesImageName(Series series) => "";
}
