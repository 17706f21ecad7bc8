/*
 * Holds an inning, its half and both scores as one resettable group; SeasonManager clears it in
 * each Cleanup, which puts it back to the top of the first at 0:0.
 */
using Match;

namespace Season;

/// <summary>Where an interrupted game stands. Nothing in the game fills it.</summary>
public sealed class ResumeInfo
{
    int inning { get; set; } = 1;
    InningType inningType { get; set; }
    int awayScore { get; set; }
    int homeScore { get; set; }

    void SetInning(int inning, InningType inningType) => (this.inning, this.inningType) = (inning, inningType);

    void SetScore(int awayScore, int homeScore) => (this.awayScore, this.homeScore) = (awayScore, homeScore);

    public void Clear()
    {
        SetInning(1, InningType.Top);
        SetScore(0, 0);
    }
}
