using Engine;

namespace Tests.Driver;

/// <summary>A second person with a game of his own, for what takes two. His steps are those of a <see cref="ScreenUser"/>.</summary>
public sealed class Player : IDisposable
{
    readonly GameCopy game;

    /// <param name="home">The player's own folder; he is another user than all others.</param>
    /// <param name="servers">The folder in which the servers write their ports.</param>
    /// <param name="meanwhile">Lets the servers and the other players go on, one step each.</param>
    /// <param name="utcNow">The date on his machine; <see cref="TestWorld.firstDay"/> unless given.</param>
    public Player(string home, string servers, Action meanwhile, DateTime? utcNow = null)
    {
        game = new(Path.GetFileName(home), utcNow ?? TestWorld.firstDay);
        game.Do(() => OtherSide.Start(home, servers, meanwhile));
    }

    public void Press(string control) => game.Do(() => OtherSide.user.Press(control));

    public void Hold(string control, float seconds) => game.Do(() => OtherSide.user.Hold(control, seconds));

    public void Drag(string control, float right, float up) => game.Do(() => OtherSide.user.Drag(control, right, up));

    public void Choose(string dropdown, string option) => game.Do(() => OtherSide.user.Choose(dropdown, option));

    public void Type(string field, string text) => game.Do(() => OtherSide.user.Type(field, text));

    public void GoBack() => game.Do(() => OtherSide.user.GoBack());

    public bool Sees(string control) => game.Get(() => OtherSide.user.Sees(control));

    public string Read(string control) => game.Get(() => OtherSide.user.Read(control));

    public void WaitFor(string control) => game.Do(() => OtherSide.user.WaitFor(control));

    public void WaitUntilGone(string control) => game.Do(() => OtherSide.user.WaitUntilGone(control));

    /// <summary>One frame, while others wait for something.</summary>
    public void Step() => game.Do(ScreenUser.Frame);

    /// <summary>Something done, or looked at, in his game.</summary>
    public void Do(Action action) => game.Do(action);

    public T Get<T>(Func<T> get) => game.Get(get);

    /// <summary>The errors that his game has logged since they were last taken.</summary>
    public string[] TakeErrors() => game.Get(() => OtherSide.TakeErrors());

    public void Dispose()
    {
        game.Do(() => OtherSide.End());
        var left = TakeErrors();
        game.Dispose();
        EngineTest.None(left);
    }
}

/// <summary>The player's half of the above: it runs in his game.</summary>
static class OtherSide
{
    static readonly List<string> errors = [];
    public static ScreenUser user = null!;

    public static void Start(string home, string servers, Action meanwhile)
    {
        Log.enabled = false;
        Log.written += (level, text) =>
        {
            if (level == LogLevel.Error)
                errors.Add(text);
        };
        Host.dataFolder = home;
        Pylon.Store.serversHome = servers;
        Prefs.file = Path.Combine(home, "preferences.json");
        Host.platform = new HeadlessPlatform();
        Scenes.source = Layouts.Scene;
        AppConfig.Setting();
        ServerPorts.current = ServerPorts.Read(servers) ?? ServerPorts.current;
        user = new ScreenUser(meanwhile);
    }

    public static string[] TakeErrors()
    {
        var taken = errors.ToArray();
        errors.Clear();
        return taken;
    }

    public static void End()
    {
        World.Clear();
        NetworkManager.Inst.Release();
    }
}
