using System.Collections;
using Tarqworks.Service.Patch;

/// <summary>Reads how this build is to run.</summary>
public sealed class LoginSeq_CdnCheck(LoginScene? scene) : LoginSceneSequenceState(scene)
{
    const int noticeText = 900958,
        serverCantBeReachedText = 101000018,
        settingsCantBeReadText = 101000020,
        nothingCanBeSavedText = 101000022;

    /// <summary>Nobody should look at a still screen for longer: the login then says what is missing, and can be tried again.</summary>
    const float patience = 20;

    static ConfigData? s_configData;

    // These outlive the login: addresses and prices ask for them later.
    public static WhiteListJson? whiteList { get; private set; }
    static MarketConfigJson.MarketConfig? marketConfig { get; set; }
    public static ServerConfigJson.ServerConfig? serverConfig { get; private set; }
    public static AppConfigJson? appConfig { get; private set; }
    static ADTestConfigJson? adTestConfig { get; set; }

    bool loadComplete,
        isWaiting;
    float waitsSince;

    public override void Enter()
    {
        s_configData ??= new();
        loadComplete = isPatchMode;
        // Servers that did not start are given another try.
        StartProblem.current = null;
        isWaiting = CanKeepFiles() && HasAllFiles() && HasNetworkSettings() && LoadServerConfig();
        waitsSince = Clock.realTime;
        Execute();
    }

    /// <summary>Where nothing can be written no server starts: better to say so than to wait for one.</summary>
    bool CanKeepFiles() =>
        KeptFile.Problem(Host.dataFolder) is not { } why || Stop(Manage.Utility.GetStringFormat(nothingCanBeSavedText, why));

    /// <summary>Most often the game's folder was not copied whole.</summary>
    bool HasAllFiles() =>
        FileList.FindDamaged(Assets.root) is not { } file || Stop(new StartProblem(StartProblem.damagedGame, file).ToText());

    /// <summary>Settings that could not be read at the start may have been corrected since.</summary>
    bool HasNetworkSettings() =>
        NetworkSettings.problem == null
        || NetworkSettings.TryLoad(Pylon.Store.serversHome ?? Host.dataFolder)
        || Stop(new StartProblem(StartProblem.networkSettings, NetworkSettings.problem).ToText());

    /// <summary>Goes on once the servers of this machine have told their ports.</summary>
    public override void Execute()
    {
        if (!isWaiting)
            return;
        bool areUp = ServerPorts.current.content > 0;
        if (!areUp && StartProblem.current == null && Clock.realTime - waitsSince < patience)
            return;
        isWaiting = false;
        if (areUp)
            ChangeState(LoginSequence.SEQ_PYLON_INIT);
        else if (StartProblem.current is { } problem)
            Stop(problem.ToText());
        else
            scene?.OnStopSequence(serverCantBeReachedText);
    }

    // Support knows the message by "sever_config".
    bool LoadServerConfig() =>
        Load<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson, "System/server_config", "server_config", "sever_config", Select);

    static void Select(ConfigJson document)
    {
        switch (document)
        {
            case ServerConfigJson servers:
                serverConfig = servers.GetConfig(servers.selected_config);
                break;
            case MarketConfigJson markets:
                marketConfig = markets.GetMarketConfig(BuildConfig.buildMarket);
                break;
            case AppConfigJson app:
                appConfig = app;
                break;
            case ADTestConfigJson test:
                adTestConfig = test;
                break;
            case WhiteListJson list:
                whiteList = list;
                break;
        }
    }

    /// <summary>Reads a built-in document; without it the login stops.</summary>
    bool Load<T>(E_CONFIG_JSON kind, string path, string? logName, string shownName, Action<ConfigJson> select)
        where T : ConfigJson
    {
        s_configData ??= new();
        if (Assets.Load<TextAsset>(path) is not { } asset)
        {
            if (logName != null)
                Engine.Log.Error($"[LOCAL RESOURCE] Error : Failed to {logName}.json");
            return Stop($"[LOCAL RESOURCE] Error : Failed to {shownName}.json");
        }
        try
        {
            s_configData.SetJson<T>(kind, asset.text);
        }
        catch (Exception e) when (e is System.Text.Json.JsonException or InvalidDataException)
        {
            LogError("{0} : {1}", path, e.Message);
            return Stop($"{path[(path.LastIndexOf('/') + 1)..]}.json is null!!");
        }
        select(s_configData.GetConfigJson<T>(kind)!);
        return true;
    }

    bool Stop(string text)
    {
        scene?.OnStopSequence(text);
        return false;
    }

    /// <summary>Reads the content server's copies instead of the built-in ones.</summary>
    public IEnumerator AsyncLoadConfig()
    {
        URL.SetRootURL(ServerPorts.current.contentAddress + "/vrx2");
        loadComplete = true;
        yield return AsyncLoadJson<WhiteListJson>(E_CONFIG_JSON.WhiteListJson, URL.whiteListURL);
        yield return AsyncLoadJson<MarketConfigJson>(E_CONFIG_JSON.MarketConfigJson, URL.marketConfigURL);
        yield return AsyncLoadJson<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson, URL.serverConfigURL);
        yield return AsyncLoadJson<AppConfigJson>(E_CONFIG_JSON.AppConfigJson, URL.appConfigURL);
        yield return AsyncLoadJson<ADTestConfigJson>(E_CONFIG_JSON.ADTestConfigJson, URL.adTestConfigURL);
        if (!ConfigrationSetting())
            yield break;
        if (loadComplete)
            ChangeState(LoginSequence.SEQ_PYLON_INIT);
        else
            scene?.OnStopSequence(settingsCantBeReadText);
    }

    IEnumerator AsyncLoadJson<T>(E_CONFIG_JSON kind, string url)
        where T : ConfigJson
    {
        // A changing number in the address defeats caches.
        string address = $"{url}?{Chance.Show.Int(10000000, 99999999)}";
        Engine.Log.Info($"[PATCH] json URL : {address}");
        using var request = new WebRequest(address);
        yield return request;
        try
        {
            if (request.error != null)
                throw new InvalidDataException(request.error);
            s_configData ??= new();
            s_configData.SetJson<T>(kind, request.text);
            Select(s_configData.GetConfigJson<T>(kind)!);
        }
        catch (Exception e) when (e is System.Text.Json.JsonException or InvalidDataException)
        {
            Engine.Log.Error($"[CDN] Error : {e.Message}");
            loadComplete = false;
        }
    }

    /// <summary>Whether this version may go on; otherwise the user is told to get a newer one.</summary>
    bool ConfigrationSetting()
    {
        if (marketConfig is not { } market)
            return Stop("market_config.json is null!!");
        if (!market.MustUpdate(BuildConfig.VersionName))
            return true;
        MessagePopupUI.Open(MsgType.Ok, AppMaster.OnUpdateVersion, Manage.Utility.GetString(noticeText), market.mustUpdateMessage ?? "");
        return false;
    }

    // Nothing in the game uses these.
    public bool LoadMarketConfig() =>
        Load<MarketConfigJson>(E_CONFIG_JSON.MarketConfigJson, "System/market_config", null, "market_config", Select)
        && (marketConfig != null || Stop("market_config.json is null!!"));

    public bool LoadAppConfig() =>
        Load<AppConfigJson>(E_CONFIG_JSON.AppConfigJson, AppConfigUtility.appConfigJsonPath, "app_config", "app_config", Select);

    public bool LoadADIDConfig() =>
        Load<ADTestConfigJson>(E_CONFIG_JSON.ADTestConfigJson, "System/adTest_config", "adTest_config", "adTest_config", Select);
}
