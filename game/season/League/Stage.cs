namespace Season;

/// <summary>What the regular season and the post-season share: they are played round by round.</summary>
public abstract class Stage(int roundMatchCount)
{
    public bool isValid { get; protected set; }
    public MatchPlaying matchPlaying { get; } = new(roundMatchCount);

    int roundNumber => matchPlaying.roundNumber;

    /// <summary>What the log calls it.</summary>
    protected abstract string Name(SeasonManager sMgr);

    /// <summary>Moves the games of the season's current round into <see cref="matchPlaying"/>.</summary>
    public abstract bool ApplyNextRound(SeasonManager sMgr);

    /// <summary>Sets up the round's next game. False when none is left.</summary>
    public bool ApplyMatchStart(SeasonManager sMgr)
    {
        if (matchPlaying.IsRoundEnd())
        {
            Log.Warning("{0} no.{1} round ending!", Name(sMgr), roundNumber);
            return false;
        }
        if (matchPlaying.isAllStar)
            return sMgr.ApplyAllStarTeams();
        return matchPlaying.ApplyMatchStart(sMgr.matchDataMgr, sMgr.seasonInfo, sMgr.teamMgr) || Failed(sMgr, "match start");
    }

    public bool ApplyMatchResult(SeasonManager sMgr) =>
        matchPlaying.ApplyMatchResult(sMgr.matchDataMgr, true) || Failed(sMgr, "match result");

    public bool ApplyRoundResult(SeasonManager sMgr)
    {
        if (!matchPlaying.IsRoundEnd())
            return Failed(sMgr, "end-round");
        OnRoundEnd(sMgr);
        matchPlaying.SaveStaffs(sMgr.seasonInfo);
        return true;
    }

    protected abstract void OnRoundEnd(SeasonManager sMgr);

    protected bool Failed(SeasonManager sMgr, string step) => Log.Fail("{0} no.{1} {2} failed!", Name(sMgr), sMgr.roundNumber, step);

    // Nothing in the game uses this.
    public int GetUserMatchPlayNo(int userTeamTID) => matchPlaying.FindMatchPlayByTeamTID(userTeamTID)?.gameNo ?? 0;
}
