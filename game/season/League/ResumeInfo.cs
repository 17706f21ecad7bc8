using Match;

namespace Season;

/// <summary>Where an interrupted game stands.</summary>
public sealed class ResumeInfo
{
    public int inning { get; private set; } = 1;
    public InningType inningType { get; private set; }
    public int awayScore { get; private set; }
    public int homeScore { get; private set; }

    public void SetInning(int inning, InningType inningType) => (this.inning, this.inningType) = (inning, inningType);

    public void SetScore(int awayScore, int homeScore) => (this.awayScore, this.homeScore) = (awayScore, homeScore);

    public void Clear()
    {
        SetInning(1, InningType.Top);
        SetScore(0, 0);
    }
}
