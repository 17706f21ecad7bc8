/*
 * Holds the state of the running season and builds it in steps: Start clears what is left, notes
 * difficulty and team, then creates the teams and the rankings that depend on them. The pennant
 * race and the post-season are set up later, when a change of stage calls for them. The
 * difficulty, round and user team read here are passed through from seasonInfo, so they change
 * with it. Play style, starting inning and auto-play counts are kept in Season.Config as well and
 * are read back by Initialize.
 */
using Match;
using Season;

/// <summary>
/// Owns the user's season. The client prepares and simulates every game; the server stores the results and says which
/// round comes next. Nothing is sent from here: the season scene does that.
/// </summary>
public sealed partial class SeasonManager : Singleton<SeasonManager>
{
    SeasonManager() { }

    public Status status { get; private set; }
    public Season.Info seasonInfo { get; } = new();
    public Season.TeamManager teamMgr { get; } = new(Season.Config.maxTeamCount);
    public TeamRankingEx teamRanking { get; } = new(Season.Config.maxRankGroup);
    public PennantRace pennantRace { get; } = new();
    public PostSeason postSeason { get; } = new();
    public PlayerRecRankingEx playerRecRankingEx { get; } = new(Season.Config.maxLeagueCount);
    PlayerPosRankingEx playerPosRankingEx { get; } = new(Season.Config.maxLeagueCount);
    public PlayerAwardManager playerAwardMgr { get; } = new();
    ResumeInfo resumeInfo { get; } = new();
    public int userTeamLeague { get; private set; }
    public PlayStyle playStyle { get; private set; }

    /// <summary>The inning in which the user takes over.</summary>
    int playStartInning { get; set; } = 1;

    /// <summary>Games in a row for auto-play.</summary>
    public int quickCount { get; private set; } = 1;
    /// <summary>
    /// Kept at 1 or more by ApplySimulCount; Initialize takes the stored value as it is.
    /// </summary>
    public int simulCount { get; private set; } = 1;

    /// <summary>The match has it from <see cref="ApplyMatchStart"/> to <see cref="ApplyMatchResult"/>.</summary>
    public DataManager matchDataMgr { get; private set; } = new(GameMode.Season);

    public Series seriesType => seasonInfo.seriesType;
    public int difficulty => seasonInfo.difficulty;
    public int roundNumber => seasonInfo.roundNumber;
    public int userTeamTID => seasonInfo.userTeamTID;
    /// <summary>
    /// Searched anew at each read; null until InitSeasonTeams has added the teams, and after
    /// Cleanup.
    /// </summary>
    public Season.Team? userTeam => teamMgr.FindTeam(userTeamTID);
    /// <summary>
    /// Depends on userTeamLeague, which is 0 until InitSeasonTeams has found the user's team.
    /// </summary>
    PlayerRecRanking? playerRecRanking => playerRecRankingEx.GetRecRanking(userTeamLeague);
    public PlayerPosRanking? playerPosRanking => playerPosRankingEx.GetPosRanking(userTeamLeague);
    /// <summary>
    /// Innings that go by before the user takes over: a start in inning 7 gives 6, a start in
    /// inning 1 gives 0.
    /// </summary>
    public int passInning => playStartInning - 1;
    public bool isValid => seasonInfo.isValid;
    public bool isPennantRace => seasonInfo.isPennantRace;
    public bool isQuickPlayStyle => playStyle == PlayStyle.Quick;

    public void Initialize()
    {
        // Runs first, since it still works on the old match data, which is replaced below.
        Cleanup();
        status = Status.None;
        (playStyle, playStartInning) = (Season.Config.regPlayStyle, Season.Config.regPlayStartInning);
        (quickCount, simulCount) = (Season.Config.regQuickAutoCount, Season.Config.regSimulAutoCount);
        // The new object knows none of the settings, so style and pass inning are handed over
        // again right after. Its isFinalSeriesDecidedBy callback is set by the next Reset to a
        // stage.
        matchDataMgr = new(GameMode.Season);
        matchDataMgr.SetPlayStyle(playStyle);
        matchDataMgr.SetPassInning(passInning);
    }

    /// <summary>Drops the season's data and keeps the objects for the next.</summary>
    public void Cleanup()
    {
        // Status, play style and counts are left alone here; Initialize and Forget reset the
        // status themselves.
        ClearAllStarTeams();
        // Calls into matchDataMgr, so it stands ahead of that object's Destroy further down.
        ClearHomerunDerby();
        seasonInfo.Clear();
        teamMgr.Clear();
        teamRanking.Clear();
        pennantRace.Destroy();
        postSeason.Destroy();
        playerRecRankingEx.Clear();
        playerPosRankingEx.Clear();
        playerAwardMgr.Clear();
        resumeInfo.Clear();
        matchDataMgr.Destroy();
        userTeamLeague = 0;
    }

    public void Destroy() => Cleanup();

    /// <summary>The next season scene will ask the server.</summary>
    public void Forget()
    {
        Cleanup();
        status = Status.None;
    }

    public void OnStatus(Status status) => this.status = status;

    public bool IsStatus(Status status) => this.status == status;

    public void OnMatchStatus(bool playing) => seasonInfo.OnMatchStatus(playing);

    /// <summary>Begins with fresh teams, whatever was loaded before.</summary>
    public bool Start(int difficulty, int selTeamTID)
    {
        // AddSeasonTeams appends to the team list, so teams left over from an earlier season would
        // stay beside the new ones.
        Cleanup();
        // Must precede InitSeasonTeams, which reads difficulty and userTeamTID through seasonInfo.
        seasonInfo.Start(difficulty, selTeamTID);
        return InitSeasonTeams();
    }

    bool InitSeasonTeams()
    {
        // Fills both the team list and the standings; everything below looks teams up in that
        // list.
        if (!teamMgr.AddSeasonTeams(difficulty, userTeamTID, teamRanking))
            return Season.Log.Fail("season({0}) initialize failed!!", difficulty);
        // Stays 0 when the chosen team is not among the teams of this difficulty.
        userTeamLeague = userTeam?.league ?? 0;
        playerRecRankingEx.Init(teamMgr, Season.Config.topRankMaxCount);
        playerPosRankingEx.Init(teamMgr);
        Season.Utility.ResetStaminaAtUserPlayers();
        return true;
    }

    bool InitPennantRace()
    {
        // Reset asks for this only while the race isn't valid, so getting here twice is reported
        // as a broken state.
        if (pennantRace.isValid)
            return Season.Log.Broken("pennant-race is already initialized!!");
        return pennantRace.Initialize(this, Season.Config.dayMaxMatchCount) || Season.Log.Fail("pennant-race initialize failed!!");
    }

    bool InitPostSeason()
    {
        if (postSeason.isValid)
            return Season.Log.Broken("post-season is already initialized!!");
        return postSeason.Initialize() || Season.Log.Fail("post-season initialize failed!!");
    }

    public bool IsUserSeasonTeam(int teamTID) => seasonInfo.IsUserSeasonTeam(teamTID);

    public void ApplyPlayStyle(PlayStyle selStyle)
    {
        Season.Config.regPlayStyle = playStyle = selStyle;
        matchDataMgr.SetPlayStyle(selStyle);
    }

    public void ApplyPlayStartInning(int value)
    {
        // Stores the clamped value in the settings and here in one go. The next line reads
        // passInning, so the order matters: a value of 0 becomes 1 and passes 0 innings.
        Season.Config.regPlayStartInning = playStartInning = Math.Max(1, value);
        matchDataMgr.SetPassInning(passInning);
    }

    public void ApplyQuickCount(int value) => Season.Config.regQuickAutoCount = quickCount = Math.Max(1, value);

    public void ApplySimulCount(int value) => Season.Config.regSimulAutoCount = simulCount = Math.Max(1, value);

    /// <summary>Names the winners in the user's league as things stand.</summary>
    public bool RefreshAwardPlayers(bool forced)
    {
        // Unless forced, winners already named are kept, even if the rankings have changed since.
        if (!forced && playerAwardMgr.isValid)
            return true;
        playerAwardMgr.ClearPlayerAwards();
        // A failure here is only logged, so the record awards below are still tried; the return
        // value comes from playerAwardMgr.isValid alone.
        if (playerPosRanking == null || !playerAwardMgr.ApplyPlayerPosAwards(playerPosRanking, difficulty))
            Season.Log.Warning("({0}) ApplyPlayerPosAwards is failed!", difficulty);
        if (playerRecRanking == null || !playerAwardMgr.ApplyPlayerRecAwards(playerRecRanking, userTeamTID))
            Season.Log.Warning("({0}) ApplyPlayerRecAwards is failed!", difficulty);
        return playerAwardMgr.isValid;
    }

    // Nothing in the game uses these.

    public int GetSortID(int teamTID) => IsUserSeasonTeam(teamTID) ? 0 : 1;

    public void RefreshPlayerRecRanking() => playerRecRankingEx.RefreshPlayerRecRanking(userTeamTID, userTeamLeague, false);

    public void RefreshPlayerPosRanking() => playerPosRankingEx.RefreshPlayerPosRanking(difficulty, false);
}
