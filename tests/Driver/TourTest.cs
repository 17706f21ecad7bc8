using Engine;
using Language = Option.Language.Type;

namespace Tests.Driver;

/// <summary>Goes a tour without a window, in every language: no text may be cut or written over, and the back key undoes one step.</summary>
public abstract class TourTest<T> : EngineTest
    where T : Tour, new()
{
    [Theory]
    [InlineData(Language.ENG)]
    [InlineData(Language.KOR)]
    [InlineData(Language.JPN)]
    [InlineData(Language.CHI)]
    [InlineData(Language.SPA)]
    public void The_tour_works_and_is_legible(Language language)
    {
        Host.platform = new HeadlessPlatform();
        SortedSet<string> complaints = [];
        // A text or a picture that a screen asks for and that doesn't exist.
        Log.written += (_, text) =>
        {
            if (text.StartsWith("there is no "))
                complaints.Add(text);
        };
        // The key does the same in every language.
        Run(home, language, screen => complaints.UnionWith(Legibility.Complaints(screen)), goesBack: language == Language.ENG);
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    /// <param name="goesBack">Also presses the back key at each look: see <see cref="WayBack"/>.</param>
    internal static void Run(string home, Language language, Action<string> look, bool goesBack = false)
    {
        AppConfig.Setting();
        Layouts.text = Manage.Utility.GetString;
        Scenes.source = Layouts.Scene;
        (Option.Language.system, Option.Language.player) = (language, language);
        StockedHome.Make(home, Clock.utcNow);
        using var servers = new TestServers(home);
        WayBack? way = null;
        var user = new ScreenUser(() =>
        {
            servers.Step();
            way?.Watch();
        });
        var walk = new Walk(user);
        walk.SignIn(true);
        walk.FoundTeam();

        new T().Prepare(servers.servers, UserInfo.Inst.accountID);
        walk.SignIn(false);
        user.WaitFor("MainMenuSceneUI");
        user.WaitUntilGone("WaitingUI");
        var tour = new T();
        if (goesBack && tour.goesBack)
            way = new(user);
        tour.Run(
            user,
            screen =>
            {
                look(screen);
                if (tour.isRepeatable)
                    way?.Check(screen);
            }
        );
        if (tour.endsAsStored)
            // What the player has been told, step by step, is what a new login would bring.
            Assert.Equal(Holdings.Stored(servers.servers, UserInfo.Inst.accountID), Holdings.Shown());
    }
}

/// <summary>Goes a tour in the real window, in English and in a language with other letters, and writes each screen to artifacts/.</summary>
public abstract class TourPictures<T> : WindowTest
    where T : Tour, new()
{
    [WindowTheory]
    [InlineData(Language.ENG)]
    [InlineData(Language.KOR)]
    public void Every_screen_of_the_tour(Language language)
    {
        int shown = 0;
        TourTest<T>.Run(home, language, screen => Save($"{typeof(T).Name}-{language}-{++shown:d2}-{screen}".ToLower()));
    }
}
