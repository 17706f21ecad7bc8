namespace Match;

/// <summary>The one match that is running, shown in the match scene or simulated whole.</summary>
public static partial class Instance
{
    /// <summary>The set-up; its mode owns it.</summary>
    public static DataManager? dataMgr { get; private set; }

    /// <summary>Null when no match runs.</summary>
    public static GameManager? gameMgr { get; private set; }

    /// <summary>The same for code that runs only within a match.</summary>
    public static GameManager match => gameMgr!;
    public static MatchProtocol? matchProtocol { get; private set; }
    public static MatchSimulator? matchSimulator { get; private set; }
    public static RescLoader? rescLoader { get; private set; }

    public static bool isLoading => rescLoader is { isDone: false };
    public static GameInfo? gameInfo => gameMgr?.gameInfo;
    public static GameInterface? gameInterface => gameMgr?.gameInterface;
    public static PlayModuleType playModuleType => gameMgr?.curModuleType ?? PlayModuleType.Max;
    static bool isNetworkGame => gameMgr?.isNetworkGame ?? false;

    // Only while a match runs.
    public static GameScoreboard gameScore => match.gameInfo.gameScore;
    public static Team attackTeam => match.attackTeam;
    public static Team defenseTeam => match.defenseTeam;
    public static Team awayTeam => match.awayTeam;
    public static Team homeTeam => match.homeTeam;

    static GameManager? loadedMatch => isLoading ? null : gameMgr;

    public static bool Initialize(DataManager data, RescLoader? loader, bool simulator)
    {
        dataMgr = data;
        gameMgr = new();
        matchProtocol = new(gameMgr);
        // The parts of the match queue their loading steps while they are initialised.
        rescLoader = loader ?? new();

        var level = data.setInfo.gameLevel;
        GameConfigTBL.SetLevel(level);
        AIPitcherPlayTBL.SetLevel(level);
        AIPitcherPlayTBL.SetUserLevel(GameLevel.User);
        AIBatterPlayTBL.SetLevel(level);
        AIBatterPlayTBL.SetUserLevel(GameLevel.User);

        bool ok = gameMgr.Initialize(data, simulator);
        if (ok && simulator)
            CreateMatchSimulator(SimulatorType.Auto);
        return ok;
    }

    static void CreateMatchSimulator(SimulatorType type)
    {
        matchSimulator = new();
        matchSimulator.Initialize(match, type);
    }

    /// <summary>Plays a whole match, or the rest of one that was left, without a scene and leaves the outcome in the set-up. A failure is logged, and no match stays behind.</summary>
    public static bool Simulate(DataManager data)
    {
        if (!CanPlay(data.awayTeam) || !CanPlay(data.homeTeam))
        {
            Log.Error("simulation failed! : team({0}) or team({1}) has no full line-up", data.awayTeamTID, data.homeTeamTID);
            return false;
        }
        try
        {
            if (!Initialize(data, null, true))
                return false;
            Loading();
            matchSimulator!.Play(data.gameLoader is { isContinue: true } kept ? kept : null);
            return true;
        }
        catch (Exception e)
        {
            Log.Error("simulation failed! : {0}", e);
            return false;
        }
        finally
        {
            Destroy();
        }

        static bool CanPlay(TeamInfo? team) => team is { startPitcher: not null, hasBattingOrder: true };
    }

    public static bool Loading() => rescLoader?.Loading() ?? false;

    /// <summary>The last loading step of a match in the scene.</summary>
    public static void LoadMatch01(Func<PlayModuleType, ModuleUI?>? getModuleUI)
    {
        match.gameModuleUI.onGetModuleUI = getModuleUI;
        match.ChangeModule(dataMgr!.moduleType, true);
        match.gameInfo.SetMainClient(match.isLocalGame);
        OnLinkProtocol();
        if (!match.isHomerunDerby)
            dataMgr.gameLoader?.ApplyMatchGame(match, false);
        // Until the relay lets him in: with the next batter, if the match is under way.
        if (isNetworkGame && match.GetGameState() == GameStateType.None)
            match.SetGameState(GameStateType.Wait, force: true);
    }

    /// <summary>Points the keeper at the server in charge of the game mode.</summary>
    public static void OnLinkProtocol()
    {
        if (gameMgr?.gameKeeper != null && dataMgr != null)
            GameKeeper.Link(dataMgr.gameMode);
    }

    public static void Update() => loadedMatch?.Update();

    public static void LateUpdate() => loadedMatch?.LateUpdate();

    public static void FixedUpdate() => loadedMatch?.FixedUpdate();

    /// <summary>The back key pauses; in a networked match without pauses left it offers to leave.</summary>
    public static void OnBack()
    {
        if (isNetworkGame && match.myTeam.pauseCount >= IngameCommonTBL.GetData(IngameCommonData.VsUser_SubstituteCount))
            gameInterface?.OnGameExit();
        else
            gameInterface?.OnGamePause();
    }

    public static void Destroy()
    {
        try
        {
            gameMgr?.Destroy();
        }
        finally
        {
            (dataMgr, gameMgr, matchProtocol, matchSimulator, rescLoader) = (null, null, null, null, null);
        }
    }

    public static void AttachDelegate(string key, GameInterface.dgOnInterface handler) => gameInterface?.AttachDelegate(key, handler);

    public static Player? GetPlayer(E_PLAYER_POSITION position) => gameMgr?.playerMgr.GetPlayer(position);

    public static void OnChangePlayer(List<ChangeData> changes) => gameInterface?.OnChangePlayerComplete(changes);
}
