using Match;

/// <summary>Builds a match and loads all that it shows, step by step behind the loading page.</summary>
public sealed class GameLoadScene(GamePlayScene scene)
{
    // The match that is shown when the scene is opened by itself.
    const int testStadiumTID = 210001,
        testAwayTeamTID = 1,
        testHomeTeamTID = 2,
        testDifficulty = 1;

    public static Action? onLoadComplete;

    static readonly Lazy<Task> codeReady = new(CompileCode);

    SceneLoad? ao;

    static DataManager dataMgr => Match.Instance.dataMgr!;
    static RescLoader? loader => Match.Instance.rescLoader;

    public void Enter()
    {
        var data = Info.matchDataMgr;
        if (data == null)
        {
            Match.Log.Warning("No match has been set up: the test match is loaded.");
            data = BuildTestData(testAwayTeamTID, testHomeTeamTID, testDifficulty);
        }
        // There are some 230 steps, and most take no time at all.
        Host.isHurried = true;
        if (Host.hasWindow)
            PrepareCode();
        // The lobby's faces take as much room as half a match.
        Portraits.Forget();
        OnApplyMatch(data);
        ShowProgress();
    }

    /// <summary>Compiles the code of a match on another thread, once in a process.</summary>
    public static Task PrepareCode() => codeReady.Value;

    /// <summary>Of the game only what a match uses: the rest would take as long again.</summary>
    static Task CompileCode()
    {
        var ofMatch = typeof(GameLoadScene)
            .Assembly.GetTypes()
            .Where(type => type.Namespace?.Split('.')[0] is null or "Match" or "Tarq" or "Bodies" or "Parks" or "Unit" or "Manage");
        return FirstUse.Prepare(ofMatch.Concat(typeof(World).Assembly.GetTypes()));
    }

    /// <summary>Two of the season's computer teams; the away side is the user's.</summary>
    public static DataManager BuildTestData(int awayTeamTID, int homeTeamTID, int difficulty, int starter = 0)
    {
        var data = new DataManager(GameMode.Editor);
        data.Initialize();
        data.setInfo.stadiumTID = testStadiumTID;
        Factory.Team.BuildSeasonAITeam(data, FieldType.Away, difficulty, awayTeamTID, starter, true, 0);
        Factory.Team.BuildSeasonAITeam(data, FieldType.Home, difficulty, homeTeamTID, starter, false, 0);
        return data;
    }

    void OnApplyMatch(DataManager data)
    {
        var steps = new RescAsyncLoader(scene);
        steps.AddResc(new GameResc(RescType.Stadium, LoadStadium));
        if (!Match.Instance.Initialize(data, steps, false))
            return;
        steps.AddResc(new GameResc(RescType.Match, LoadMatch01));
        steps.AddResc(new GameResc(RescType.Match, LoadMatch02));
        if (Host.hasWindow)
            steps.AddResc(new GameResc(RescType.Match, IsPrepared));
        Match.Instance.Loading();
    }

    static void ShowProgress()
    {
        if (loader != null)
            GameLoadingPageUI.Doing(loader.loadRatio);
    }

    public void Execute()
    {
        ShowProgress();
        if (loader is RescAsyncLoader { failure: { } failure })
            scene.OnLoadFailed(failure);
        else if (loader is { isDone: true })
            scene.OnLoadFinish();
    }

    bool LoadStadium()
    {
        int stadiumTID = dataMgr.setInfo.stadiumTID;
        string name = StadiumTBL.GetData(stadiumTID)?.resource ?? throw new InvalidDataException($"There is no stadium {stadiumTID}.");
        ao ??= Scenes.Load(name, additive: true);
        if (!ao.isDone)
            return false;
        if (ao.failed)
            throw new InvalidDataException($"The stadium's scene '{name}' can't be loaded.");
        foreach (var root in ao.rootObjects)
            if (root.name.Contains("CAMERA"))
                root.SetActive(false);
        Tarq.World.Environment.Search();
        return true;
    }

    static bool LoadMatch01()
    {
        foreach (var volume in World.FindAll<PostEffects>())
        {
            volume.bloom = Option.Graphic.isBloom;
            volume.grading = Option.Graphic.isLUT;
            volume.depthOfField = Option.Graphic.isDOF;
        }
        return true;
    }

    bool LoadMatch02()
    {
        Match.Instance.LoadMatch01(type => scene.sceneUI?.CreateModuleUI(type));
        if (!Host.hasWindow)
            return true;
        PrepareFaces();
        PlayShaders.Expect();
        return true;
    }

    /// <summary>What other threads still did in the first seconds of a match would hold up its pictures.</summary>
    static bool IsPrepared()
    {
        const int frame = 16;
        return Task.WaitAny([Task.WhenAll(PrepareCode(), Bodies.Repertoire.prepared)], frame) >= 0;
    }

    /// <summary>Asking for a face begins to read its pictures on other threads. The line-ups before the game show many at once.</summary>
    static void PrepareFaces()
    {
        foreach (var team in new[] { dataMgr.awayTeam, dataMgr.homeTeam })
        foreach (var card in team?.GetLineupBatters().Append(team.startPitcher) ?? [])
            if (card?.playerData is { } data)
                Portraits.Get(data);
    }

    public void Exit()
    {
        EndLoading();
        ApplyGraphics();
        onLoadComplete?.Invoke();
    }

    static void EndLoading()
    {
        Host.isHurried = false;
        GameLoadingPageUI.Close();
        RescLoader.LogOutput("<<< game load scene exit..................................................");
    }

    static void ApplyGraphics()
    {
        if (Match.Instance.gameMgr is not { gameInfo: { } info } gameMgr)
            return;
        const int lowestQuality = 2;
        int quality = (int)Option.Graphic.quality;
        Tarq.World.Environment.SetQuality(quality is >= 0 and <= lowestQuality ? quality : 0);
        Tarq.World.Environment.SetWeather(0);
        int step = 2 * (info.inning - 1) + (info.inningType == InningType.Bottom ? 1 : 0);
        Tarq.World.Environment.Change(step, 0, true);
        gameMgr.RefreshPlayerShadow();
    }

    /// <summary>The park may not stand yet, so there is nothing to light.</summary>
    public void Break()
    {
        loader?.Break();
        EndLoading();
    }
}
