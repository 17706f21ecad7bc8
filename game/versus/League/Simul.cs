namespace Versus;

/// <summary>The league against other managers, whose matches are simulated.</summary>
public sealed class Simul() : Mode(isSimul: true)
{
    public SimulInfo simulInfo { get; } = new();
    public Pass seasonPass { get; } = new();
    public Players players { get; } = new();
    public AIRefreshInfo aiRefreshInfo { get; } = new();
    public Missions missions { get; } = new();

    public override SeasonTotals totals => simulInfo;
}

/// <summary>The league's season and the user's games in it.</summary>
public sealed class SimulInfo : SeasonTotals;

/// <summary>When the opponents can next be changed for free.</summary>
public sealed class AIRefreshInfo
{
    public ExpireTimer refreshTime { get; private set; }

    public void SetRefreshTime(int seconds) => refreshTime = new(seconds);
}
