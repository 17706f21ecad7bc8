namespace Match;

/// <summary>The current game mode and its set-up, chosen before the match scene loads.</summary>
public static class Info
{
    static readonly DataManager defDataMgr = new(GameMode.Editor);

    public static GameMode gameMode { get; private set; }
    public static DataManager? matchDataMgr { get; set; }

    /// <summary>Serves every mode that has no manager of its own.</summary>
    public static DataManager defaultModeDataMgr => defDataMgr;

    public static void OnMatchMode(GameMode gMode)
    {
        gameMode = gMode;
        matchDataMgr = gMode switch
        {
            GameMode.NetworkMatch_Action or GameMode.NetworkMatch_Simul => VersusManager.Inst.matchDataMgr,
            GameMode.Season => SeasonManager.Inst.matchDataMgr,
            _ => defDataMgr,
        };
        if (matchDataMgr == null || matchDataMgr.gameMode == gMode)
            return;
        Log.Warning("game mode reset! : ({0}) >>> ({1})", matchDataMgr.gameMode, gMode);
        matchDataMgr.ApplyGameMode(gMode);
    }
}
