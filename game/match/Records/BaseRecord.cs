namespace Match;

/// <summary>One side's line on the scoreboard. Balls are walks and hit batters.</summary>
public sealed class BaseRecord(int r, int h, int b, int e)
{
    public BaseRecord()
        : this(0, 0, 0, 0) { }

    public BaseRecord(BaseRecord src)
        : this(src.runs, src.hits, src.balls, src.errors) { }

    public int runs { get; private set; } = r;
    public int hits { get; private set; } = h;
    public int errors { get; private set; } = e;
    public int balls { get; private set; } = b;

    /// <summary>Keeps the runs, which the scoreboard counts itself.</summary>
    public void Reset() => hits = errors = balls = 0;

    public void SetRuns(int value) => runs = value;

    public void SetHits(int value) => hits = value;

    public void SetErrors(int value) => errors = value;

    public void SetBalls(int value) => balls = value;

    public void AddHits(int value) => hits += value;

    public void AddErrors(int value) => errors += value;

    public void AddBalls(int value) => balls += value;

    // Nothing in the game uses this.
    public void AddRuns(int value) => runs += value;
}
