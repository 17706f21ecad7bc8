namespace Tests.Lobby;

/// <summary>The lobby while days go by.</summary>
public sealed class OpenLobbyTests : WorldTest
{
    [Fact]
    public void Saturdays_offer_comes_at_midnight_and_the_week_begins_anew()
    {
        var player = world.EnterLobby("Juniper");
        player.Press("MainMenuSceneUI/Play");
        string over = player.Get(static () => Manage.Utility.GetString(2112901));
        Assert.NotEqual(over, player.Read("Ranked/Time"));
        world.Skip(TimeSpan.FromDays(8));
        player.Do(() =>
        {
            user.Until("the next week runs", () => user.Read("Ranked/Time") != over);
            user.GoBack();
        });
        player.WaitUntilGone("MainMenuSceneUI/HalfPrice");
        // From Thursday at nine to Saturday.
        world.Skip(TimeSpan.FromHours(40));
        player.WaitFor("MainMenuSceneUI/HalfPrice");
    }
}
