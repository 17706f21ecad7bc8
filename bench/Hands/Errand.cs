namespace Bench.Hands;

/// <summary>Something that the player keeps at for a while, between random acts. Chance alone would never get so far.</summary>
/// <param name="acts">How long he keeps at it.</param>
/// <param name="ways">The ends of the names of the controls that lead on, the most urgent first.</param>
sealed record Errand(string what, int acts, SceneType scene, params string[] ways)
{
    public static readonly Errand[] all =
    [
        new("a season", 1200, SceneType.SeasonScene, "Quick/Choose", "/Ok", "/Start", "/Create", "/Next", "/Play", "/Season")
        {
            hurriesGames = true,
        },
        new("played games", 400, SceneType.SeasonScene, "All/Choose", "/Ok", "/Start", "/Create", "/Next", "/Play", "/Season"),
        new("league games", 200, SceneType.VersusScene, "/Ok", "/Start", "/Next", "/Play", "/League"),
        new("ranked games", 300, SceneType.VersusScene, "/Ok", "/Start", "/Next", "/Play", "/Ranked"),
        new("friendly games", 300, SceneType.FriendScene, "/Accept", "/Start", "/Invite", "/Next", "/Add", "/Play", "/Friends"),
        new(
            "better cards",
            300,
            SceneType.TeamManageScene,
            "/Restore",
            "/Ok",
            "/Upgrade",
            "/HandIn",
            "/Take",
            "/Grow",
            "/Train",
            "/Auto",
            "/UseItem",
            "/Open",
            "Row/Card4",
            "Row/Card2",
            "Steps/Step1",
            "Tab",
            "/Team"
        ),
        new("sales", 150, SceneType.MarketScene, "/Ok", "/TakeBack", "/Sell", "/Unlock", "/Listings", "Content/Player", "Tab", "/Market"),
        new("a club of his own", 200, SceneType.ClubScene, "/Manage", "/Ok", "/Yes", "/NewName", "/Create", "/Leave", "/Enter", "/Club"),
    ];

    /// <summary>He has the rest of each game simulated.</summary>
    public bool hurriesGames { get; init; }

    /// <summary>Mostly the most urgent control, but not always: it may lead nowhere as things stand.</summary>
    public Target? FindWayOn(List<Target> targets, Random random)
    {
        // The lobby's own Play leads to seasons, league and ranked games only.
        if (scene is not (SceneType.SeasonScene or SceneType.VersusScene))
            targets = targets.FindAll(static target => !target.name.EndsWith("Ways/Play"));
        List<Target> found = [.. ways.Select(way => targets.FindAll(t => t.name.EndsWith(way))).Where(some => some.Count > 0).Select(Any)];
        return found.Find(_ => random.Next(3) > 0) ?? found.FirstOrDefault();

        Target Any(List<Target> some) => some[random.Next(some.Count)];
    }
}
