namespace Versus;

/// <summary>What league play and ranked games both have: tickets, totals and statistics.</summary>
public abstract class Mode(bool isSimul)
{
    public TicketInfo ticketInfo { get; } = new(isSimul);
    public Record record { get; } = new();
    public abstract SeasonTotals totals { get; }

    /// <summary>No refill is asked for until the mode has been loaded again.</summary>
    public void Init() => ticketInfo.SetTimerActive(false);

    public void Destroy() => ticketInfo.pvpTicketRefill = null;

    public void FixedUpdate() => ticketInfo.CheckRefillTimer();
}

/// <summary>The number of a mode's season, and the user's games in it.</summary>
public abstract class SeasonTotals
{
    public int season { get; private set; }
    public int win { get; private set; }
    public int lose { get; private set; }
    public int draw { get; private set; }

    public void SetSeason(int season) => this.season = season;

    public void SetMatchResult(int win, int lose, int draw) => (this.win, this.lose, this.draw) = (win, lose, draw);

    public int GetTotalGame() => win + lose + draw;

    /// <summary>A fraction; draws count as games.</summary>
    public float GetWinRate() => GetTotalGame() < 1 ? 0 : (float)win / GetTotalGame();
}
