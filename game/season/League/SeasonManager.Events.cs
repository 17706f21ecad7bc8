using Season;

// The two special days of the regular season.
partial class SeasonManager
{
    const int kestrelAllStarTID = 101,
        ospreyAllStarTID = 102,
        derbyEntrants = 8;

    public AllStarFactory? asFactory { get; private set; }

    /// <summary>The derby's entrants, from their choice to its start.</summary>
    public HomerunRankers? hrRankers { get; private set; }
    public HRDerbyManager? hrDerbyMgr { get; private set; }
    public bool isQuickHRDerby { get; private set; }

    public bool isPlayAllStar => GetMatchPlaying() is { isAllStar: true };
    public bool isPlayHRDerby => GetMatchPlaying() is { isHRDerby: true };

    public void SetQuickHRDerby(bool isQuick) => isQuickHRDerby = isQuick;

    void ClearAllStarTeams() => asFactory = null;

    public void ClearHomerunDerby()
    {
        matchDataMgr.ApplyHRDerby(null);
        (hrRankers, hrDerbyMgr) = (null, null);
    }

    /// <summary>Picks both teams, unless those picked before can still play, and sets the game up.</summary>
    public bool ApplyAllStarTeams()
    {
        if (asFactory is { isValidUserPlayers: true })
            return asFactory.ApplyMatchData(matchDataMgr);
        asFactory = new();
        var game = GetMatchPlaying()?.FindAllStarMatchPlay();
        return asFactory.Apply(matchDataMgr, game?.awayTeamTID ?? kestrelAllStarTID, game?.homeTeamTID ?? ospreyAllStarTID);
    }

    public bool ApplyHomerunRankers()
    {
        hrRankers ??= new(derbyEntrants);
        return hrRankers.Apply(playerRecRankingEx, userTeamTID, userTeamLeague);
    }

    /// <summary>A new bracket, with the entrants if they were chosen here.</summary>
    public bool ApplyHomerunDerby()
    {
        hrDerbyMgr = new(difficulty);
        if (!hrDerbyMgr.ApplyRounds() || (hrRankers != null && !hrDerbyMgr.ApplyRankers(hrRankers, userTeamTID)))
            return false;
        hrRankers = null;
        matchDataMgr.ApplyHRDerby(hrDerbyMgr.hrDerby);
        return true;
    }

    // Nothing in the game uses this.

    public bool isValidHRDerby => hrDerbyMgr != null;
}
