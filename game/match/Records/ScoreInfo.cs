/*
 * Keeps an entry for each inning that was set and finds it by its number, so an inning never
 * entered reads as 0. Setting and adding both go through SetInningScore, which keeps an inning
 * from being entered twice and so counted twice in the total.
 */
namespace Match;

/// <summary>One side's runs by inning, in the order in which the innings were entered.</summary>
public sealed class ScoreInfo(int capacity)
{
    sealed class InningScore(int inning, int score)
    {
        public int inning { get; } = inning;
        public int score { get; set; } = score;
    }

    /// <summary>
    /// The capacity only sizes the list in advance; the floor of 1 keeps a negative one from
    /// throwing.
    /// </summary>
    List<InningScore> scores { get; } = new(Math.Max(1, capacity));

    public ScoreInfo Clone()
    {
        var copy = new ScoreInfo(scores.Count);
        // Entries can change, so each is built anew; shared ones would let later runs alter the
        // copy.
        foreach (var entry in scores)
            copy.scores.Add(new(entry.inning, entry.score));
        return copy;
    }

    InningScore? FindScoreInfo(int inning) => scores.Find(entry => entry.inning == inning);

    public void SetInningScore(int inning, int score)
    {
        if (FindScoreInfo(inning) is { } entry)
            entry.score = score;
        else
            scores.Add(new(inning, score));
    }

    /// <summary>
    /// Adding 2 to an inning that has 1 stores 3; an inning not entered yet gets an entry with 2.
    /// </summary>
    public void AddInningScore(int inning, int score) => SetInningScore(inning, GetInningScore(inning) + score);

    public int GetInningScore(int inning) => FindScoreInfo(inning)?.score ?? 0;

    public int GetTotalScore() => scores.Sum(static entry => entry.score);
}
