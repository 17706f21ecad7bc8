/*
 * Holds what a match is set up from and what came of it: rules, teams, the kept state of an
 * interrupted match, result and reward. Initialize empties these for a new match; once the rules
 * are filled in, RefreshModuleType derives the starting module from mode and play style. The
 * holders of rules, teams, result and reward are created once and refilled, so a reference to one
 * of them also sees the next match.
 */
namespace Match;

/// <summary>Describes a match before it starts and holds its outcome afterwards. A mode reuses its own from match to match.</summary>
public sealed class DataManager(GameMode mode)
{
    const int maxPassInning = 9;

    public GameMode gameMode { get; private set; } = mode;

    /// <summary>What a server kept of an interrupted match; null for a fresh one.</summary>
    public GameLoader? gameLoader { get; private set; }

    /// <summary>The module that the match starts with.</summary>
    public PlayModuleType moduleType { get; private set; } = GetDefaultModuleType(mode);
    public SetInfo setInfo { get; } = new();
    public TeamManager teamMgr { get; } = new();
    public GameResult gameResult { get; } = new();
    public GameReward gameReward { get; } = new();
    public HRDerby? hrDerby { get; private set; }
    public Season.Series seriesType { get; private set; } = Season.Series.None;

    /// <summary>Whether the game, ending with this away and home score, decides the season's final series. Only a season says so.</summary>
    public Func<int, int, bool>? isFinalSeriesDecidedBy { get; set; }

    public int gameNo => setInfo.gameNo;
    public PlayStyle playStyle => setInfo.playStyle;
    public bool isAllStar => setInfo.isAllStar;
    public bool isWithDH => setInfo.isWithDH;
    public bool isSyncMode => setInfo.isSyncMode;
    public TeamInfo? awayTeam => teamMgr.awayTeam;
    public TeamInfo? homeTeam => teamMgr.homeTeam;
    public int awayTeamTID => teamMgr.awayTeamTID;
    public int homeTeamTID => teamMgr.homeTeamTID;
    public TeamInfo? userTeamInfo => teamMgr.GetUserTeam();
    public bool isUserMatch => userTeamInfo != null;

    /// <summary>
    /// Leaves the mode, module type, derby, series and final-series callback as they were. A
    /// GameLoader must be applied after this call, since the held one is dropped here.
    /// </summary>
    public bool Initialize()
    {
        setInfo.Reset();
        gameLoader = null;
        gameResult.Clear();
        gameReward.Clear();
        return teamMgr.Initialize();
    }

    /// <summary>
    /// Unlike Initialize, this also drops the derby, and it leaves setInfo untouched.
    /// </summary>
    public void Destroy()
    {
        gameResult.Clear();
        gameReward.Clear();
        teamMgr.Destroy();
        (hrDerby, gameLoader) = (null, null);
    }

    public void ApplyGameMode(GameMode mode) => gameMode = mode;

    public bool ApplyGameLoader(GameLoader? loader)
    {
        // Null keeps the loader already held; the return value tells only whether a new one was
        // given.
        gameLoader = loader ?? gameLoader;
        return loader != null;
    }

    public void ApplyHRDerby(HRDerby? derby) => hrDerby = derby;

    public void SetSeiresType(Season.Series series) => seriesType = series;

    /// <summary>
    /// The module type does not follow by itself; RefreshModuleType has to be called after a change
    /// of style or mode.
    /// </summary>
    public void SetPlayStyle(PlayStyle style) => setInfo.playStyle = style;

    /// <summary>
    /// An inning of 12 becomes 9, and -1 becomes 0, which passes no inning.
    /// </summary>
    public void SetPassInning(int inning) => setInfo.passInning = Math.Clamp(inning, 0, maxPassInning);

    public void SetModuleType(PlayModuleType type) => moduleType = type;

    public void RefreshModuleType() => moduleType = GetDefaultModuleType(gameMode, playStyle);

    static PlayModuleType GetDefaultModuleType(GameMode mode)
    {
        switch (mode)
        {
            case GameMode.NetworkMatch_Action or GameMode.ExerciseMatch:
                return PlayModuleType.NetPlay;
            case GameMode.NetworkMatch_Simul:
                return PlayModuleType.NetSimulation;
            case GameMode.Season or GameMode.Editor:
                return PlayModuleType.SinglePlay;
            default:
                Log.Break("not exist gamemode : {0}", mode);
                return PlayModuleType.Max;
        }
    }

    /// <summary>
    /// The first matching arm wins, so a season with AI and Simul (4 + 8 = 12) is simulated and not
    /// viewed. A style that matches no arm, such as Attack in a season, gets the module of the mode
    /// alone, here SinglePlay.
    /// </summary>
    public static PlayModuleType GetDefaultModuleType(GameMode mode, PlayStyle style) =>
        mode switch
        {
            GameMode.Season when style.HasFlag(PlayStyle.Quick) || style.HasFlag(PlayStyle.Simul) => PlayModuleType.SingleSimulation,
            GameMode.Season when style.HasFlag(PlayStyle.AI) => PlayModuleType.SingleView,
            GameMode.ExerciseMatch when style.HasFlag(PlayStyle.Simul) => PlayModuleType.NetSimulation,
            _ => GetDefaultModuleType(mode),
        };

    // Nothing in the game uses this.
    public GameMission gameMission { get; } = new();
}
