using Engine;
using Net;
using Server;
using static Net.GProtocol;
using Language = Option.Language.Type;

namespace Tests.Driver;

/// <summary>Goes a tour without a window, in every language: no text may be cut or written over.</summary>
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
        Run(home, language, screen => complaints.UnionWith(Legibility.Complaints().Select(c => $"{screen}: {c}")));
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    internal static void Run(string home, Language language, Action<string> look)
    {
        AppConfig.Setting();
        Layouts.text = Manage.Utility.GetString;
        Scenes.source = Layouts.Scene;
        (Option.Language.system, Option.Language.player) = (language, language);
        StockedHome.Make(home, Clock.utcNow);
        using var servers = new TestServers(home);
        var user = new ScreenUser(servers.Step);
        var walk = new Walk(user);
        walk.SignIn(true);
        walk.FoundTeam();

        new T().Prepare(servers.servers, UserInfo.Inst.accountID);
        walk.SignIn(false);
        user.WaitFor("MainMenuSceneUI");
        user.WaitUntilGone("WaitingUI");
        var tour = new T();
        tour.Run(user, look);
        if (tour.endsAsStored)
            AssertShownIsStored(servers.servers);
    }

    /// <summary>The money, items and cards that the player has been told of, step by step, are those that a new login would bring.</summary>
    static void AssertShownIsStored(Servers servers)
    {
        List<Event> stored = [];
        servers.Run((Probe p) => stored = UserData.Load(p.db, p.me), UserInfo.Inst.accountID);
        var user = stored.OfType<E_LOAD_USERDATA>().Single();
        var shown = UserInfo.Inst;
        Assert.Equal(
            (user.gold, user.cash, user.training, user.potential, user.mileage),
            (shown.gold, shown.cash, shown.training, shown.potential, shown.mileage)
        );
        Assert.Equal(
            stored.OfType<E_LOAD_ITEMDATA>().Single().items.Select(item => (item.itemTID, item.count)).Order(),
            shown.items.all.Select(item => (item.tID, item.count)).Order()
        );
        Assert.Equal(
            stored
                .OfType<E_LOAD_PLAYERDATA>()
                .SelectMany(e => e.cards)
                .Select(card => (card.nCardUID, card.nCardTID, card.Enchant, card.isLock))
                .Order(),
            shown.team.players.GetPlayers().Select(card => (card.cardUID, card.cardTID, card.enchant, card.isLock)).Order()
        );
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
