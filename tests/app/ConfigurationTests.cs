using Tarqworks.Service.Patch;

namespace Tests.App;

public sealed class ConfigurationTests : EngineTest
{
    [Fact]
    public void OneDocumentHoldsBothFormsOfTheServerList()
    {
        const string json = """
            {"selected_config":"a","config_list":[{"type":"a","serverPort":"1"},{"serverPort":"9"},{"type":"a","serverPort":"2"}],
             "selectedConfig":"b","serverList":[{"type":"b","serverPort":"3","serverAddress":"x"},{"type":"b","serverPort":"4"}]}
            """;
        var store = new ConfigData();
        store.SetJson<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson, json);
        var document = store.GetConfigJson<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson)!;
        Assert.Equal("2", document.GetConfig(document.selected_config)!.serverPort);
        Assert.Null(document.GetConfig("c"));
        Assert.Null(store.GetConfigJson<AppConfigJson>(E_CONFIG_JSON.AppConfigJson));
        Assert.Equal((3, "x"), (Config.LoadServerConfig(json).GetServerPort(), Config.serverConfig!.GetServerIP()));
    }

    [Theory]
    [InlineData("null")]
    [InlineData("{\"config_list\":3}")]
    [InlineData("{")]
    public void ABrokenDocumentIsRefusedAndNotStored(string json)
    {
        var store = new ConfigData();
        Assert.ThrowsAny<Exception>(() => store.SetJson<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson, json));
        Assert.Null(store.GetConfigJson<ServerConfigJson>(E_CONFIG_JSON.ServerConfigJson));
    }

    [Theory]
    [InlineData("1.0.12", "1.1.0", true)]
    [InlineData("1.0.12", "1.0.9", false)]
    [InlineData("1.0.12", "1.0.12", true)]
    [InlineData("2.0", "1.9.9", false)]
    [InlineData("1.0", "", false)]
    public void AVersionThatIsNotAboveTheForcedOneMustBeUpdated(string own, string forced, bool must) =>
        Assert.Equal(must, new MarketConfigJson.MarketConfig { mustUpdate = forced }.MustUpdate(own));

    [Fact]
    public void PlayersAreListedOnce()
    {
        var list = JsonLoader.Load<WhiteListJson>("""{"lstPID":["1"],"maintenanceSkipPID":"2,3,2,1"}""");
        Assert.Equal(["1", "2", "3"], list.lstPID);
    }

    [Fact]
    public void AddressesNameVersionAndStore()
    {
        URL.SetRootURL("");
        Assert.Throws<InvalidOperationException>(() => URL.whiteListURL);
        URL.SetRootURL("http://x/vrx2");
        Assert.Equal("http://x/vrx2/config/config_100/none/app_config.json", URL.appConfigURL);
    }
}
