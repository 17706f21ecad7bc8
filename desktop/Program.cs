using System.Globalization;
using Engine;

namespace Desktop;

static class Program
{
    const int badOption = 3,
        noServers = 4;

    static int Main(string[] args)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        if (args is ["--server", var home, .. var rest])
        {
            DevTools.isOn = rest is ["--developer", "on"];
            try
            {
                Server.ServerProcess.Run(home);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or System.Data.Common.DbException)
            {
                return Fail($"The servers can't run: {e.Message}", noServers);
            }
            return 0;
        }
        if (args is ["--help"])
        {
            Console.WriteLine(Options.help);
            return 0;
        }
        if (Options.Read(args, out string? problem) is not { } options)
            return Fail(problem, badOption);
        try
        {
            MakeHome(options.home);
            NetworkSettings.Load(options.home);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return Fail($"The folder {options.home} can't be used: {e.Message}", badOption);
        }
        // The first player's things lie in the home itself; the servers' lie there too.
        Host.dataFolder = options.player == 1 ? options.home : Path.Combine(options.home, $"player{options.player}");
        Pylon.Store.serversHome = options.home;
        LoginScene.asksFirst = false;
        AppConfig.isDeveloper = options.keepsLog || options.hasDeveloperTools;
        DevTools.isOn = options.hasDeveloperTools;
        using var window = GameWindow.Open("Pennant", options.width, options.height, out problem);
        if (window == null)
            return Fail(problem, GameWindow.noWindow);
        if (!options.hasSize && options.capture == null)
            window.GrowWithDesktop();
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

    /// <summary>Closed to others: whoever reads it can sign in as its players.</summary>
    internal static void MakeHome(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    static int Fail(string? problem, int code)
    {
        Console.Error.WriteLine(problem);
        return code;
    }
}
