/*
 * Sets up and ends the two sides of a test in which real clients play against real servers, each
 * side inside its own realm with its own statics. ServerSide.Start goes first: it writes the ports
 * file that PlayerSide.Start reads, and returns the step that the test hands to each client as
 * meanwhile. A client then goes through SignIn and, with a new account, FoundTeam.
 */
using Engine;
using Net;
using Server;
using Server.Content;

namespace Tests.Driver;

/// <summary>The servers, inside their realm.</summary>
static class ServerSide
{
    static ContentServer content = null!;
    static Servers servers = null!;

    public static Action Start(string home)
    {
        Errors.Listen();
        // Both sides start from the same fixed time and seeds, so their clocks agree and a run can
        // be repeated.
        Clock.Reset(new DateTime(2026, 4, 1, 9, 0, 0, DateTimeKind.Utc));
        Chance.Play.Seed(1);
        Directory.CreateDirectory(home);
        ServerProcess.LoadTables();
        // The content server starts first because its port goes into the ports file, beside zeros
        // for the other three.
        content = new(Assets.root);
        new ServerPorts(0, 0, 0, content.port).Write(home);
        servers = Servers.Start(home);
        // Captures nothing and finds the servers through the static field of this realm, so it
        // still steps the right ones when called from another.
        return static () =>
        {
            World.Step(TestWorld.frame);
            servers.Step();
        };
    }

    /// <summary>
    /// Its type belongs to this realm, so it is for code that runs inside it.
    /// </summary>
    public static Db db => servers.db;

    public static void End()
    {
        servers.Dispose();
        content.Dispose();
    }
}

/// <summary>A client, inside its realm.</summary>
static class PlayerSide
{
    public static ScreenUser Start(string home, string folder, Action meanwhile)
    {
        Errors.Listen();
        Clock.Reset(new DateTime(2026, 4, 1, 9, 0, 0, DateTimeKind.Utc));
        Chance.Play.Seed(1);
        Chance.Show.Seed(1);
        Host.dataFolder = folder;
        Prefs.file = Path.Combine(folder, "preferences.json");
        // The last part of the folder's path is the device id, so clients that should be different
        // devices need folders with different names.
        Host.platform = new HeadlessPlatform { deviceId = Path.GetFileName(folder) };
        Layouts.text = Manage.Utility.GetString;
        Scenes.source = Layouts.Scene;
        ServerPorts.current = ServerPorts.Read(home)!;
        AppConfig.Setting();
        return new(meanwhile);
    }

    /// <summary>From the logo to the touch that opens the game, with a new account or an old one.</summary>
    public static void SignIn(ScreenUser user)
    {
        AppScene.Load(SceneType.LogoScene, true);
        user.WaitFor<LogoScene>();
        // The condition also acts: each time it is asked, it presses away a popup or the first
        // option, and those presses run frames of their own.
        user.Until("the login is complete", () =>
        {
            // The question for the download, the provider, and whatever goes wrong on the way.
            if (ScreenUser.Shown<MessagePopupUI>() != null && user.Sees("MessagePopupUI/Ok")) user.Press("MessagePopupUI/Ok");
            if (user.Sees("Option0")) user.Press("Option0");
            return ScreenUser.Shown<LoginScene>() is { isLoginComplete: true };
        });
    }

    /// <summary>Founds the team of a new account.</summary>
    public static void FoundTeam(ScreenUser user, int teamTID)
    {
        // Counts the five load messages. The answer to the founding itself is only checked, not
        // counted.
        int loaded = 0;
        var table = new PacketHandlerEx("[TEST]");
        table.SetSubHandler(CProtocol.globalHandler);
        table.Register(PROTOCOL_TYPE.A_ACCOUNT_CREATE, r => Assert.True(GProtocol.OnRecv_A_ACCOUNT_CREATE(r).isOK));
        table.Register(PROTOCOL_TYPE.E_LOAD_USERDATA, r => { GProtocol.OnRecv_E_LOAD_USERDATA(r); loaded++; });
        table.Register(PROTOCOL_TYPE.E_LOAD_PLAYERDATA, r => { GProtocol.OnRecv_E_LOAD_PLAYERDATA(r); loaded++; });
        table.Register(PROTOCOL_TYPE.E_LOAD_ITEMDATA, r => { GProtocol.OnRecv_E_LOAD_ITEMDATA(r); loaded++; });
        table.Register(PROTOCOL_TYPE.E_LOAD_NOTIFYDATA, r => { GProtocol.OnRecv_E_LOAD_NOTIFYDATA(r); loaded++; });
        table.Register(PROTOCOL_TYPE.E_LOAD_CRMDATA, r => { GProtocol.OnRecv_E_LOAD_CRMDATA(r); loaded++; });
        // Registered before the request is sent, so no answer can arrive without its handler.
        NetworkManager.Inst.RegistRecvCallback(table.OnRecvMessageEx);
        GProtocol.OnSend_R_ACCOUNT_CREATE(teamTID, 1);
        user.Until("the team is founded", () => loaded == 5);
    }

    public static void End()
    {
        // The connection is released before the objects are cleared.
        NetworkManager.Inst.Release();
        World.Clear();
    }
}
