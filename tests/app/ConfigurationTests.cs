/*
 * Checks how settings documents are parsed, stored and fetched. The first class works on JSON
 * strings, version numbers and addresses. The second starts a local `HttpServer`, runs the routine
 * `AsyncLoadConfig` of the login against it and then looks at the shared state it leaves: the
 * white list, the addresses in `URL`, the price of a product and the message popup. The port of
 * that server has to be in `ServerPorts` before the routine starts.
 */
using Engine;
using Server.Content;
using Tarqworks.Service.Patch;

namespace Tests.App;

public sealed class ConfigurationTests : EngineTest
{
    [Fact]
    public void One_document_holds_both_forms_of_the_server_list()
    {
        const string json = """
            {"selected_config":"a","config_list":[{"type":"a","serverPort":"1"},{"serverPort":"9"},{"type":"a","serverPort":"2"}],
             "selectedConfig":"b","serverList":[{"type":"b","serverPort":"3","serverAddress":"x"},{"type":"b","serverPort":"4"}]}
            """;
        var store = new ConfigData();
        store.SetJson<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson, json);
        var document = store.GetConfigJson<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson)!;
        // Two entries have the type "a", and the later one wins. The entry without a type does no
        // harm, and an unknown type gives null.
        Assert.Equal("2", document.GetConfig(document.selected_config)!.serverPort);
        Assert.Null(document.GetConfig("c"));
        Assert.Null(store.GetConfigJson<AppConfigJson>(E_CONFIG_JSON.AppConfigJson));
        // This reader takes the other pair of names, `selectedConfig` and `serverList`. Here the
        // first entry of type "b" wins, so the port is 3 and not 4. The result also stays in
        // `Config.serverConfig`.
        Assert.Equal((3, "x"), (Config.LoadServerConfig(json).GetServerPort(), Config.serverConfig!.GetServerIP()));
    }

    /// <summary>
    /// The three fail in different ways: "null" is valid JSON but holds no document, the second has
    /// a number where a list belongs, and the third is cut off. In each case the exception must
    /// come before anything is stored.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("{\"config_list\":3}")]
    [InlineData("{")]
    public void A_broken_document_is_refused_and_not_stored(string json)
    {
        var store = new ConfigData();
        Assert.ThrowsAny<Exception>(() => store.SetJson<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson, json));
        Assert.Null(store.GetConfigJson<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson));
    }

    /// <summary>
    /// Parts are compared as numbers: 12 is above 9, though as text "9" would come later. An equal
    /// version must be updated too, and an empty one forces nothing.
    /// </summary>
    [Theory]
    [InlineData("1.0.12", "1.1.0", true)]
    [InlineData("1.0.12", "1.0.9", false)]
    [InlineData("1.0.12", "1.0.12", true)]
    [InlineData("2.0", "1.9.9", false)]
    [InlineData("1.0", "", false)]
    public void A_version_that_is_not_above_the_forced_one_must_be_updated(string own, string forced, bool must) =>
        Assert.Equal(must, new MarketConfigJson.MarketConfig { mustUpdate = forced }.MustUpdate(own));

    [Fact]
    public void Players_are_listed_once()
    {
        var list = JsonLoader.Load<WhiteListJson>("""{"lstPID":["1"],"maintenanceSkipPID":"2,3,2,1"}""");
        // The comma-separated players are appended to the list in their order; the second 2 and
        // the 1 that is already there are skipped.
        Assert.Equal(["1", "2", "3"], list.lstPID);
    }

    [Fact]
    public void Addresses_name_version_and_store()
    {
        string version = Host.version.Replace(".", "");
        URL.SetRootURL("");
        // With an empty root no address can be built, and asking for one throws.
        Assert.Throws<InvalidOperationException>(() => URL.whiteListURL);
        URL.SetRootURL("http://x/vrx2");
        Assert.Equal($"http://x/vrx2/config/config_{version}/none/app_config.json", URL.appConfigURL);
    }
}

/// <summary>The documents that the content server holds for every version and store.</summary>
public sealed class ServedConfigurationTests : GameTest
{
    /// <summary>
    /// Builds a new product at each read, so it follows the settings loaded last: with `KRWTax` the
    /// price 1000 becomes 1,100, without it 1,000.
    /// </summary>
    static string price => new Tarqworks.IAP.Product("1", "m", "n", "KRW", "₩", "1000", "shown").GetUseMoney(true);

    [Fact]
    public void They_replace_the_built_in_ones_and_may_force_a_newer_version()
    {
        AppString.Initialize();
        MainUI.SettingUI();
        // The handler below captures this variable, so setting it later changes what the running
        // server answers.
        bool isGone = false;
        string version = Host.version.Replace(".", "");
        // The patterns of a `switch` must be constants, so the part of the path that depends on
        // the version is replaced by a fixed word first.
        using var server = new HttpServer(
            (path, _) =>
                path.Replace($"config_{version}", "config_own") switch
                {
                    "/vrx2/whitelist.json" => Page.Json("""{"maintenanceSkipPID":"7,8"}"""),
                    "/vrx2/config/market_config.json" => Page.Json(
                        """{"market_config_list":[{"buildMarket":"None","mustUpdate":"9.0","mustUpdateMessage":"Get the new one"}]}"""
                    ),
                    "/vrx2/config/config_own/none/server_config.json" => Page.Json(
                        """{"selected_config":"a","config_list":[{"type":"a","patchRootURL":"http://patch"}]}"""
                    ),
                    "/vrx2/config/config_own/none/app_config.json" when !isGone => Page.Json("""{"KRWTax":true}"""),
                    _ => Page.Json("{}"),
                }
        );
        ServerPorts.current = new(0, 0, 0, server.port);
        var state = new LoginSeq_CdnCheck(null);
        var owner = new GameObject("login").AddComponent<Text>();
        void Load()
        {
            var load = owner.StartRoutine(state.AsyncLoadConfig());
            Until(() => load.isDone);
        }

        Load();
        Assert.Equal(["7", "8"], LoginSeq_CdnCheck.whiteList!.lstPID);
        Assert.Equal($"http://patch/resource/resource_{version}/none/resources.json", URL.resourcesJsonURL);
        Assert.Equal("₩1,100", price);
        Assert.Equal("Get the new one", MessagePopupUI.main!.label_Msg.text);
        isGone = true;
        // The settings of the app are now an empty object. The tax must go away again, which shows
        // that a second load does not keep values of the first.
        Load();
        Assert.Equal("₩1,000", price);
    }
}
