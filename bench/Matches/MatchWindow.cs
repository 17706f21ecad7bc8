/*
 * Opens a window for a caller's show, with data folder and preferences in a temporary directory
 * that is deleted afterwards, and builds matches played by the AI for it.
 */
using Engine;
using Match;

namespace Bench.Matches;

/// <summary>A window for staged matches, with preferences of its own.</summary>
static class MatchWindow
{
    public static int Run(Action<GameWindow> show)
    {
        Engine.Log.enabled = false;
        using var window = GameWindow.Open("Pennant", 1280, 720, out string? problem);
        if (window == null)
        {
            Console.WriteLine(problem);
            return GameWindow.noWindow;
        }
        // Has to be set before the path of the preferences is built from it, and before show runs,
        // so that both use the temporary directory.
        Host.dataFolder = Directory.CreateTempSubdirectory("pennant-").FullName;
        Prefs.file = Path.Combine(Host.dataFolder, "preferences.json");
        show(window);
        Directory.Delete(Host.dataFolder, true);
        return 0;
    }

    /// <summary>A watched match in the home team's park.</summary>
    public static MatchStage Stage(int seed, Action<float> runFrame) =>
        new(
            seed,
            PlayStyle.AI,
            runFrame,
            data => data.setInfo.stadiumTID = Manage.Utility.GetStadiumTIDFromTeamTID(data.homeTeam!.teamTID)
        );
}
