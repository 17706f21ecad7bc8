/*
 * Counts games by the sign of their score difference, from one team's side.
 */
namespace Season;

/// <summary>A tally of wins, losses and draws.</summary>
public sealed class OtherRecord
{
    public int winCount { get; private set; }
    public int loseCount { get; private set; }
    public int drawCount { get; private set; }

    public int gameCount => rateCount + drawCount;
    /// <summary>
    /// Leaves draws out: 3 wins, 2 losses and 1 draw give 5 here and 6 in gameCount.
    /// </summary>
    int rateCount => winCount + loseCount;

    public void Reset(int win, int lose, int draw) => (winCount, loseCount, drawCount) = (win, lose, draw);

    public void Result(int deltaScore)
    {
        if (deltaScore > 0)
            winCount++;
        else if (deltaScore < 0)
            loseCount++;
        else
            drawCount++;
    }
}
