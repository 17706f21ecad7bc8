namespace Season;

/// <summary>One game of the season.</summary>
// TODO(later): its schedule and how it is played.
public sealed class MatchPlay
{
    public Match.TeamInfo? awayTeam { get; set; }
    public Match.TeamInfo? homeTeam { get; set; }
    public Match.GameResult? matchResult { get; set; }
    public bool isAllStar { get; set; }
}
