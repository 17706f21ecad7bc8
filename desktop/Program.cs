using System.Globalization;
using System.Runtime.InteropServices;
using Engine;

namespace Desktop;

static class Program
{
    const string name = "Pennant";
    const int badOption = 3,
        noServers = 4,
        noFiles = 5;
    const int noOpenGLText = 101000071,
        crashText = 101000072;

    /// <summary>What is wrong with other files is told by the login, which can't show itself without these.</summary>
    static readonly string[] neededToTell = ["Scenes/", "UIs/", "System/", "styles.xml"];

    static int Main(string[] args)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        if (args is ["--server", var home, .. var rest])
        {
            DevTools.isOn = rest is ["--developer", "on"];
            return RunServers(home);
        }
        if (args is ["--help"])
        {
            Console.WriteLine(Options.help);
            return 0;
        }
        if (Options.Read(args, out string? problem) is not { } options)
            return Fail(problem!, badOption);
        string? homeProblem = MakeHome(options.home);
        // The first player's things lie in the home itself; the servers' lie there too.
        Host.dataFolder = options.player == 1 ? options.home : Path.Combine(options.home, $"player{options.player}");
        string logFile = Path.Combine(Host.dataFolder, "client.log");
        using var log = new KeptLog(logFile);
        AppDomain.CurrentDomain.UnhandledException += (_, _) => Show(crashText, logFile);
        // The login tells the player.
        if (homeProblem != null)
            Log.Error($"The folder {options.home} can't be made: {homeProblem}");
        NetworkSettings.TryLoad(options.home);
        Pylon.Store.serversHome = options.home;
        LoginScene.asksFirst = false;
        AppConfig.isDeveloper = options.keepsLog || options.hasDeveloperTools;
        DevTools.isOn = options.hasDeveloperTools;
        GameWindow.refused = static () => Show(noOpenGLText);
        if (Assets.Load<TextAsset>("System/app_string") == null)
            return Fail("The files of the game are missing. Copy the whole game folder again.", noFiles);
        if (FileList.FindDamaged(Assets.root, neededToTell) is { } damaged)
        {
            Log.Fault($"{damaged} is missing or damaged");
            Show(StartProblem.damagedGame, damaged);
            return noFiles;
        }
        using var window = GameWindow.Open(name, options.width, options.height, out problem);
        if (window == null)
            return Fail(problem!, GameWindow.noWindow);
        GameWindow.SetIcon("Art/program");
        if (!options.hasSize && options.capture == null)
            window.FitToDesktop();
        bool runsGame = !DevTools.IsEditor(options.tool);
        using var servers = runsGame ? new ServerStart(options.home) : null;
        DevTools.Start(options.tool);
        if (runsGame)
            Scenes.Load(options.scene);
        if (options.capture == null)
            window.Run();
        else
        {
            // Steps of one length, so that two runs give the same picture.
            for (int i = 0; i < options.frames; i++)
                window.Frame(1 / 60f);
            window.Draw(options.capture);
        }
        return 0;
    }

    static int RunServers(string home)
    {
        using var log = new KeptLog(Path.Combine(home, "servers.log"));
        // Ctrl+C, and closing the terminal, are meant for the window that was started there. Others may still need the servers.
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, static signal => signal.Cancel = true);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, static signal => signal.Cancel = true);
        try
        {
            Server.ServerProcess.Run(home);
            return 0;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            var problem = (e as StartProblemException)?.problem ?? new(StartProblem.serversCantStart, e.Message);
            problem.Write(home);
            return noServers;
        }
    }

    /// <summary>Closed to others: whoever reads it can sign in as its players. Returns why it can't be made, or null.</summary>
    internal static string? MakeHome(string folder)
    {
        try
        {
            if (OperatingSystem.IsWindows())
                Directory.CreateDirectory(folder);
            else
                Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e.Message;
        }
    }

    /// <summary>Shows a text in the player's language in a box of the system's.</summary>
    static void Show(int text, params object[] values)
    {
        AppString.Initialize();
        SystemBox.Show(name, Manage.Utility.GetStringFormat(text, values));
    }

    static int Fail(string problem, int code)
    {
        Log.Fault(problem);
        SystemBox.Show(name, problem);
        return code;
    }
}
