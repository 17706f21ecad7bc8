/*
 * Turns the command line into settings, with defaults for what isn't given. Read takes the
 * arguments as pairs of name and value and stops at the first pair it can't use, with null and a
 * sentence that includes the help. The setters are private, so the settings stay as Read leaves
 * them.
 */
namespace Desktop;

/// <summary>What can be said on the command line.</summary>
sealed record Options
{
    public const string help = """
        --home FOLDER       where all that the game keeps lies
        --player N          another player in the same home, from 2 to 9
        --log all           keep writing the log after the login
        --size 1280x720     size of the window; F11 fills the screen with it
        --scene NAME        start in this scene
        --capture FILE      write a picture of the window (PNG) after some frames, then end
        --frames N          how many frames that is
        --developer on      switch the developer tools on, also in the servers that this copy starts
        --tool NAME         the same, and open one: commands, fps, log, balls, cameras or stick
        """;

    public string home { get; private set; } = Engine.Host.dataFolder;
    public int player { get; private set; } = 1;
    public bool keepsLog { get; private set; }
    public int width { get; private set; } = 1280;
    public int height { get; private set; } = 720;
    /// <summary>
    /// Tells a size that was asked for from the default, even when both are 1280x720.
    /// </summary>
    public bool hasSize { get; private set; }
    public string scene { get; private set; } = "LogoScene";
    public string? capture { get; private set; }
    public int frames { get; private set; } = 60;
    public bool hasDeveloperTools { get; private set; }
    public DevTool tool { get; private set; }

    /// <summary>Null, with a sentence, for what it does not understand.</summary>
    public static Options? Read(string[] args, out string? problem)
    {
        var read = new Options();
        problem = null;
        for (int i = 0; i < args.Length; i++)
        {
            // A name at the end without a value gets an empty one, which is refused below like an
            // unknown name.
            string value = i + 1 < args.Length ? args[i + 1] : "";
            // Each arm stores the value and says whether it is valid. A player of 12 is stored
            // before its range is checked, but the whole object is then dropped.
            bool known =
                value != ""
                && args[i] switch
                {
                    "--home" => (read.home = Path.GetFullPath(value)) != "",
                    "--player" => int.TryParse(value, out int player) && (read.player = player) is >= 1 and <= 9,
                    "--log" => read.keepsLog = value == "all",
                    "--size" => read.ReadSize(value),
                    "--scene" => (read.scene = value) != "",
                    "--capture" => (read.capture = value) != "",
                    "--frames" => int.TryParse(value, out int n) && (read.frames = n) > 0,
                    "--developer" => read.hasDeveloperTools = value == "on",
                    "--tool" => read.ReadTool(value),
                    _ => false,
                };
            if (!known)
            {
                problem = $"'{args[i]}' with '{value}' is not understood. The options are:\n{help}";
                return null;
            }
            // Together with the loop's own step this moves on by a pair: for "--player 3 --log
            // all", i is 0 and then 2.
            i++;
        }
        return read;
    }

    bool ReadTool(string name)
    {
        // Upper and lower case are alike. An unknown name gives the enum's zero value, so the test
        // below refuses it as long as None is that value.
        tool = Enum.GetValues<DevTool>().FirstOrDefault(known => known.ToString().Equals(name, StringComparison.OrdinalIgnoreCase));
        return hasDeveloperTools = tool != DevTool.None;
    }

    bool ReadSize(string text)
    {
        var parts = text.Split('x');
        // Both sides may go from 100 to 16000. "1280X720" is refused, since only a small x splits
        // it, and nothing is stored unless both numbers fit.
        if (
            parts.Length != 2
            || !int.TryParse(parts[0], out int w)
            || !int.TryParse(parts[1], out int h)
            || w < 100
            || h < 100
            || w > 16000
            || h > 16000
        )
            return false;
        (width, height, hasSize) = (w, h, true);
        return true;
    }
}
