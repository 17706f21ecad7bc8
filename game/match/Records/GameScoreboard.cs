/*
 * Tracks the inning, the half and the runs, and answers whether the game is over. Reset must come
 * first, since it creates the score tables and records that the rest relies on. Runs are kept by
 * inning, and the total in a side's record is worked out again from them after each change. After
 * a half, ChangeInning moves on; IsGameEnd judges the inning that is current, so it has to be
 * asked before that.
 */
namespace Match;

/// <summary>The inning and the score of a match, and the rule that ends it.</summary>
public sealed class GameScoreboard
{
    const int usualInnings = 12;

    /// <summary>Short games begin later than with the first.</summary>
    public int firstInning { get; private set; }
    public int inning { get; private set; }
    public InningType inningType { get; private set; }

    /// <summary>The first inning in which the game can end.</summary>
    int endInning { get; set; }

    /// <summary>The last inning that may be played.</summary>
    public int inningLimit { get; private set; }
    ScoreInfo awayInningScore { get; set; } = null!;
    ScoreInfo homeInningScore { get; set; } = null!;
    public BaseRecord awayRecord { get; private set; } = null!;
    public BaseRecord homeRecord { get; private set; } = null!;

    public int awayScore => awayRecord.runs;
    public int homeScore => homeRecord.runs;

    /// <summary>The runs of the half in play.</summary>
    public int inningScore => GetInningScore(inning, inningType);

    public void Reset(int startInning, int endInning, int gameMaxInning)
    {
        (firstInning, inning, inningType) = (startInning, startInning, InningType.Top);
        (this.endInning, inningLimit) = (endInning, gameMaxInning);
        (awayInningScore, homeInningScore) = (new(usualInnings), new(usualInnings));
        (awayRecord, homeRecord) = (new(), new());
    }

    /// <summary>The game can end in this inning: it is the ninth, or an extra one.</summary>
    public bool isLastInning => inning >= endInning;

    /// <summary>With so many the home side ends the game at once.</summary>
    public int runsToWin => inningType == InningType.Bottom && isLastInning ? awayScore - homeScore + 1 : int.MaxValue;

    /// <summary>
    /// The score tables and records are copied as well, so the clone and this board can change
    /// independently.
    /// </summary>
    public GameScoreboard Clone() =>
        new()
        {
            firstInning = firstInning,
            inning = inning,
            inningType = inningType,
            endInning = endInning,
            inningLimit = inningLimit,
            awayInningScore = awayInningScore.Clone(),
            homeInningScore = homeInningScore.Clone(),
            awayRecord = new(awayRecord),
            homeRecord = new(homeRecord),
        };

    /// <summary>
    /// Before Reset the limit is 0, so no inning is accepted.
    /// </summary>
    bool IsInning(int value) => value >= 1 && value <= inningLimit;

    (ScoreInfo scores, BaseRecord line) Side(bool away) => away ? (awayInningScore, awayRecord) : (homeInningScore, homeRecord);

    public int GetInningScore(int inning, InningType innType) =>
        innType is InningType.Top or InningType.Bottom ? GetInningScore(inning, innType == InningType.Top) : 0;

    /// <summary>
    /// An inning out of range counts as 0 runs.
    /// </summary>
    public int GetInningScore(int inning, bool away) => IsInning(inning) ? Side(away).scores.GetInningScore(inning) : 0;

    public void AddScore(int value, InningType inningType)
    {
        // The parameter picks only the side; the runs go to the current inning.
        var (scores, line) = Side(inningType == InningType.Top);
        scores.AddInningScore(inning, value);
        // The total is taken from the table and not added up here: with 1, 0 and 2 runs by inning,
        // one more in the third makes it 4. Runs set directly on the record are overwritten.
        line.SetRuns(scores.GetTotalScore());
    }

    public void SetInningScore(int inning, InningType innType, int score)
    {
        // A bad inning or half is ignored and leaves the score untouched.
        if (!IsInning(inning) || innType is not (InningType.Top or InningType.Bottom))
            return;
        var (scores, line) = Side(innType == InningType.Top);
        scores.SetInningScore(inning, score);
        line.SetRuns(scores.GetTotalScore());
    }

    public void SetInning(int value)
    {
        if (IsInning(value))
            inning = value;
    }

    public void SetInningType(InningType value)
    {
        if (value != InningType.Max)
            inningType = value;
    }

    /// <summary>
    /// The top is followed by the bottom of the same inning, the bottom by the top of the next:
    /// bottom 9 becomes top 10. The limit is not checked here; IsGameEnd does that.
    /// </summary>
    public void ChangeInning() =>
        (inning, inningType) = inningType == InningType.Top ? (inning, InningType.Bottom) : (inning + 1, InningType.Top);

    public bool IsGameEnd(int outCount)
    {
        if (!isLastInning)
            return false;
        bool isHalfOver = outCount >= 3;
        bool homeLeads = homeScore > awayScore;
        // With the home side ahead after the top, its own half need not be played.
        if (inningType == InningType.Top)
            return isHalfOver && homeLeads;
        // In the bottom half a home lead ends the game without waiting for three outs. Otherwise
        // the third out ends it if away leads or no inning is left: with an end inning of 9 and a
        // limit of 12, 3 : 3 goes on after the 9th and stands after the 12th.
        return homeLeads || (isHalfOver && (awayScore > homeScore || inning >= inningLimit));
    }
}
