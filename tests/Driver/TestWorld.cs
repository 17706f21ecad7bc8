using Engine;
using Net;
using Server;
using Server.Content;

namespace Tests.Driver;

/// <summary>The servers of a new home and any number of players, each in a game of his own. A step of one is a step of all.</summary>
public sealed class TestWorld : IDisposable
{
    /// <summary>Every world starts on this Wednesday at nine, local time.</summary>
    public static readonly DateTime firstDay = new DateTime(2026, 4, 1, 9, 0, 0, DateTimeKind.Local).ToUniversalTime();

    readonly string home = Path.Combine(Path.GetTempPath(), "pennant-" + Guid.NewGuid().ToString("n"));
    readonly GameCopy servers = new("servers", firstDay);
    readonly List<Player> players = [];
    readonly Action stepServers;

    /// <summary>What else takes its turn with every frame.</summary>
    public Action? meanwhile;

    public TestWorld()
    {
        string folder = home;
        StockedHome.Make(folder, firstDay);
        stepServers = servers.Get(() => ServerSide.Start(folder));
    }

    /// <summary>A player before his first scene. The same name is the same person, with what he has kept.</summary>
    public Player Enter(string name)
    {
        Player? made = null;
        made = new(
            Path.Combine(home, name),
            home,
            () =>
            {
                foreach (var other in players)
                    if (other != made)
                        other.Step();
                meanwhile?.Invoke();
                stepServers();
            },
            servers.Get(() => Clock.utcNow)
        );
        players.Add(made);
        return made;
    }

    /// <summary>A player who has signed in and founded a team.</summary>
    public Player Enter(string name, int teamTID)
    {
        var player = Enter(name);
        player.Do(() =>
        {
            Login.SignIn();
            Login.FoundTeam(teamTID);
        });
        return player;
    }

    /// <summary>The player quits his game; entering under his name starts it again.</summary>
    public void Leave(Player player)
    {
        players.Remove(player);
        player.Dispose();
    }

    /// <summary>The servers end without a word to anyone, and start again on what they have stored.</summary>
    public void RestartServers()
    {
        string folder = home;
        servers.Do(() => ServerSide.Restart(folder));
    }

    /// <summary>The servers stand still for so long, like a stopped process, and then go on with all that has come meanwhile.</summary>
    public void StopServers(float seconds) => servers.Do(() => ServerSide.silence = seconds);

    /// <summary>A player with a new team who stands in the lobby.</summary>
    public Player EnterLobby(string name, int teamTID = 1)
    {
        var player = Enter(name, teamTID);
        player.Do(static () => AppScene.Load(SceneType.MainMenuScene, true));
        player.WaitFor("MainMenuSceneUI");
        player.Do(static () => OtherSide.user.Wait(0.1f));
        player.WaitUntilGone("WaitingUI");
        return player;
    }

    /// <summary>Moves the date forward for the servers and all players together.</summary>
    public void Skip(TimeSpan span)
    {
        servers.Do(() => Clock.Skip(span));
        foreach (var player in players)
            player.Do(() => Clock.Skip(span));
    }

    /// <summary>Waits in long frames, which pass a match sooner. Its fixed steps are the same at any length.</summary>
    public void Hurry(Action wait)
    {
        SetFrame(0.1f);
        try
        {
            wait();
        }
        finally
        {
            SetFrame(ScreenUser.shortFrame);
        }
    }

    void SetFrame(float seconds)
    {
        servers.Do(() => ScreenUser.frame = seconds);
        foreach (var player in players)
            player.Do(() => ScreenUser.frame = seconds);
    }

    /// <summary>A look at the servers' side, or a change there.</summary>
    public T Server<T>(Func<T> look) => servers.Get(look);

    public void Server(Action change) => servers.Do(change);

    public void Dispose()
    {
        try
        {
            foreach (var player in players)
                player.Dispose();
            EngineTest.None(servers.Get(() => ServerSide.End()));
        }
        finally
        {
            servers.Dispose();
            Directory.Delete(home, true);
        }
    }
}

/// <summary>The servers' half of the above: it runs in their copy of the game.</summary>
static class ServerSide
{
    static readonly List<string> errors = [];
    static ContentServer content = null!;
    static float owed;

    /// <summary>The seconds for which the servers stand still; 0 while they run.</summary>
    public static float silence;

    public static Servers servers { get; private set; } = null!;
    public static Db db => servers.db;

    public static Action Start(string home)
    {
        Engine.Log.enabled = false;
        Directory.CreateDirectory(home);
        ServerProcess.LoadTables();
        Engine.Log.written += (level, text) =>
        {
            if (level == LogLevel.Error)
                errors.Add(text);
        };
        content = new(Assets.root);
        new ServerPorts(0, 0, 0, content.port).Write(home);
        servers = Servers.Start(home);
        return static () =>
        {
            owed += ScreenUser.frame;
            if (owed < silence)
                return;
            World.Step(owed);
            servers.Step();
            owed = silence = 0;
        };
    }

    public static void Restart(string home)
    {
        servers.Dispose();
        servers = Servers.Start(home);
    }

    /// <summary>Those that a test has caused fail it no more.</summary>
    public static string[] TakeErrors()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    public static string[] End()
    {
        servers.Dispose();
        content.Dispose();
        return TakeErrors();
    }
}

/// <summary>Ways into the game, for a player's side.</summary>
static class Login
{
    static ScreenUser user => OtherSide.user;

    /// <summary>From the logo to the touch that opens the game, answering whatever is asked on the way.</summary>
    public static void SignIn()
    {
        AppScene.Load(SceneType.LogoScene, true);
        user.WaitFor<LogoScene>();
        user.Until(
            "the login is complete",
            () =>
            {
                if (user.Sees("MessagePopupUI/Ok"))
                    user.Press("MessagePopupUI/Ok");
                if (user.Sees("Guest"))
                    user.Press("Guest");
                return ScreenUser.Shown<LoginScene>() is { isLoginComplete: true };
            }
        );
    }

    /// <summary>Founds the team of a new account, without the scene for it.</summary>
    public static void FoundTeam(int teamTID)
    {
        int loaded = 0;
        var table = new PacketHandlerEx("[TEST]");
        table.SetSubHandler(CProtocol.globalHandler);
        table.Register(PROTOCOL_TYPE.A_ACCOUNT_CREATE, r => Assert.True(GProtocol.OnRecv_A_ACCOUNT_CREATE(r).isOK));
        table.Register(
            PROTOCOL_TYPE.E_LOAD_USERDATA,
            r =>
            {
                GProtocol.OnRecv_E_LOAD_USERDATA(r);
                loaded++;
            }
        );
        table.Register(
            PROTOCOL_TYPE.E_LOAD_PLAYERDATA,
            r =>
            {
                GProtocol.OnRecv_E_LOAD_PLAYERDATA(r);
                loaded++;
            }
        );
        table.Register(
            PROTOCOL_TYPE.E_LOAD_ITEMDATA,
            r =>
            {
                GProtocol.OnRecv_E_LOAD_ITEMDATA(r);
                loaded++;
            }
        );
        table.Register(
            PROTOCOL_TYPE.E_LOAD_NOTIFYDATA,
            r =>
            {
                GProtocol.OnRecv_E_LOAD_NOTIFYDATA(r);
                loaded++;
            }
        );
        table.Register(
            PROTOCOL_TYPE.E_LOAD_CRMDATA,
            r =>
            {
                GProtocol.OnRecv_E_LOAD_CRMDATA(r);
                loaded++;
            }
        );
        NetworkManager.Inst.RegistRecvCallback(table.OnRecvMessageEx);
        GProtocol.OnSend_R_ACCOUNT_CREATE(teamTID, 1);
        user.Until("the team is founded", () => loaded == 5);
    }
}
