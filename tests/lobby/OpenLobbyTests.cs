/*
 * The tests keep a player in the lobby while time passes or the language changes, and check that
 * pages follow. Time moves only through world.Skip, and the tests then wait for the screen to
 * catch up. Choose goes through the options popup as a user would and returns when it has closed,
 * so the new language is set before the next step reads a text.
 */
namespace Tests.Lobby;

/// <summary>The lobby while days go by.</summary>
public sealed class OpenLobbyTests : WorldTest
{
    [Fact]
    public void Saturdays_offer_is_there_on_the_next_visit_and_the_week_begins_anew()
    {
        var player = world.EnterLobby("Juniper");
        player.Press("MainMenuSceneUI/Play");
        string over = player.Get(static () => Manage.Utility.GetString(2112901));
        Assert.NotEqual(over, player.Read("Ranked/Time"));
        // Eight days lead past the end of the running week, whatever its day, and stop on a
        // Thursday at nine.
        world.Skip(TimeSpan.FromDays(8));
        player.Do(() =>
        {
            user.Until("the next week runs", () => user.Read("Ranked/Time") != over);
            user.GoBack();
        });
        player.WaitUntilGone("MainMenuSceneUI/HalfPrice");
        // From Thursday at nine to Saturday.
        world.Skip(TimeSpan.FromHours(40));
        // Forty hours after Thursday at nine it is one o'clock on Saturday. The scene is loaded
        // again because the offer is expected on a new visit.
        player.Do(static () => AppScene.Reload());
        player.WaitFor("MainMenuSceneUI/HalfPrice");
    }

    [Fact]
    public void A_new_language_reaches_the_pages()
    {
        var player = world.EnterLobby("Juniper");
        player.Do(static () =>
        {
            AppScene.Load(SceneType.TeamManageScene, 0, true);
            user.WaitFor<TeamManage.BatterLineupSceneUI>();
            string before = Names();
            Choose("Names", Option.Language.Type.KOR);
            AppScene.Reload();
            // During the reload the page may be gone for a moment, and Names needs it, so the null
            // check has to come first.
            user.Until("the names are Korean", () => ScreenUser.Shown<TeamManage.BatterLineupSceneUI>() != null && Names() != before);
            Assert.Contains(UserInfo.Inst.team.roster.GetLineupBatters()[0].name, Names());

            AppScene.Load(SceneType.VersusScene, 0, true);
            user.WaitFor("VersusSimulSceneUI");
            user.Wait(1);
            AppScene.Load(SceneType.MainMenuScene, true);
            user.WaitFor("MainMenuSceneUI/Play");
            Choose("Texts", Option.Language.Type.SPA);
            // The expected text is fetched after the choice, so it is already Spanish. The lobby
            // has to change to it without a reload.
            string play = Manage.Utility.GetString(1500031);
            user.Until("the lobby is Spanish", () => user.Sees("MainMenuSceneUI/Play") && user.Read("Play/Title") == play);
        });

        static string Names() =>
            string.Join(
                ' ',
                ScreenUser.Shown<TeamManage.BatterLineupSceneUI>()!.gameObject.GetAllInChildren<Engine.Text>().Select(t => t.text)
            );
    }

    static void Choose(string row, Option.Language.Type language)
    {
        user.Press("MainTopUI/Options");
        user.Press("OptionPopupUI/Tab4");
        user.Press($"{row}/Languages");
        // The language names have consecutive text numbers in the order of the enum, so a value of
        // 2 would give 1100065.
        user.Press(Manage.Utility.GetString(1100063 + (int)language));
        user.Press("OptionPopupUI/Close");
        user.WaitUntilGone("OptionPopupUI");
    }
}
