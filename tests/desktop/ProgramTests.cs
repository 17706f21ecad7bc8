using System.Diagnostics;
using SkiaSharp;

namespace Tests.Start;

/// <summary>The program as a player starts it: a process of its own, which starts the servers in another.</summary>
public sealed class ProgramTests : IDisposable
{
    /// <summary>Enough for the logo's films, so that the picture shows the title.</summary>
    const int frames = 480;

    /// <summary>An empty window has one; a text on a plain ground has a few hundred.</summary>
    const int fewestColours = 1000;

    static readonly TimeSpan timeout = TimeSpan.FromMinutes(4);

    static string built => Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Pennant.exe" : "Pennant");

    /// <summary>With PENNANT_PUBLISHED, the program of a published folder is started too, as somebody does who was given it.</summary>
    public static TheoryData<string> Programs() =>
        Environment.GetEnvironmentVariable("PENNANT_PUBLISHED") is { Length: > 0 } published ? [built, published] : [built];

    readonly string home = Directory.CreateTempSubdirectory("pennant-").FullName;

    /// <summary>As a new user finds it, whose own folder is still empty.</summary>
    [WindowTheory]
    [MemberData(nameof(Programs))]
    public async Task It_starts_in_a_new_home_shows_the_title_and_ends_with_its_servers(string program)
    {
        // Windows doesn't take that folder from the environment.
        string[] place = OperatingSystem.IsWindows() ? ["--home", home] : [];
        string picture = Path.Combine(Directory.CreateDirectory(WindowTest.Artifacts()).FullName, "program.png");
        File.Delete(picture);

        var (exitCode, log) = await Run(
            program,
            new() { ["HOME"] = home, ["XDG_DATA_HOME"] = "" },
            [.. place, "--log", "all", "--frames", $"{frames}", "--capture", picture]
        );

        Assert.True(exitCode == 0, $"It ended with {exitCode}:\n{log}");
        Assert.False(log.Contains(Engine.Log.errorMark) || log.Contains("Unhandled exception"), log);
        Assert.True(Directory.GetFiles(home, "server.db", SearchOption.AllDirectories).Length == 1, $"The servers did not start:\n{log}");
        using var shown = SKBitmap.Decode(picture);
        Assert.Equal((1280, 720), (shown.Width, shown.Height));
        Assert.InRange(shown.Pixels.Distinct().Count(), fewestColours, int.MaxValue);
    }

    [Fact]
    public Task Without_a_display_it_says_so() =>
        EndsAfter("The display :987 can't be reached, so no window can open.", new() { ["DISPLAY"] = ":987" });

    [WindowFact]
    public Task With_an_OpenGL_that_is_too_old_it_says_so() =>
        EndsAfter("The window can't open: the system offers no OpenGL 3.3.", new() { ["MESA_GL_VERSION_OVERRIDE"] = "2.1" });

    [WindowFact]
    public async Task It_opens_on_a_screen_that_starts_anew_when_its_last_program_leaves()
    {
        if (!OperatingSystem.IsLinux())
            return;
        using var screen = TestScreen.Start("-reset", out string? display);
        using var end = screen.StandardInput;
        for (int i = 0; display != null && i < 2; i++)
        {
            var (exitCode, log) = await RunOneFrame(new() { ["DISPLAY"] = display });
            Assert.True(exitCode == 0, $"Start {i + 1} ended with {exitCode}:\n{log}");
        }
    }

    /// <summary>The sentence stands in the console, and in the log for who has none.</summary>
    async Task EndsAfter(string sentence, Dictionary<string, string> environment)
    {
        // Other systems have no setting that takes the screen away.
        if (!OperatingSystem.IsLinux())
            return;
        var (exitCode, log) = await RunOneFrame(environment);
        Assert.Contains(Engine.Log.errorMark + sentence, log.Split('\n'));
        Assert.Contains(sentence, File.ReadAllText(Path.Combine(home, "client.log")));
        Assert.Equal(1, exitCode);
    }

    /// <summary>An editor needs no servers.</summary>
    Task<(int exitCode, string log)> RunOneFrame(Dictionary<string, string> environment) =>
        Run(built, environment, "--home", home, "--tool", "stick", "--frames", "1", "--capture", Path.Combine(home, "frame.png"));

    /// <summary>The servers write to the same streams, so these end only when both processes have.</summary>
    static async Task<(int exitCode, string log)> Run(string program, Dictionary<string, string> environment, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            WorkingDirectory = Path.GetTempPath(),
        };
        foreach (var (name, value) in environment)
            start.Environment[name] = value;
        using var process = Process.Start(start)!;
        try
        {
            string[] streams = await Task.WhenAll(process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync())
                .WaitAsync(timeout);
            await process.WaitForExitAsync();
            return (process.ExitCode, string.Concat(streams));
        }
        finally
        {
            process.Kill(entireProcessTree: true);
        }
    }

    public void Dispose() => Directory.Delete(home, true);
}
