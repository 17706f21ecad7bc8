using Engine;
using SkiaSharp;

namespace Tests.Driver;

/// <summary>Runs only with PENNANT_WINDOW_TESTS=1 and where a window can open; elsewhere it is skipped, with the reason.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    public WindowFactAttribute() => Skip = WindowTest.SkipReason()!;
}

/// <summary>The same for a table of cases.</summary>
public sealed class WindowTheoryAttribute : TheoryAttribute
{
    public WindowTheoryAttribute() => Skip = WindowTest.SkipReason()!;
}

/// <summary>A test that looks at the real window. Its pictures are written to artifacts/, for people to look at.</summary>
public abstract class WindowTest : EngineTest
{
    protected readonly GameWindow window;

    /// <summary>Null when windowed tests can run. They are opt-in, so that none opens on a developer's desktop unasked.</summary>
    public static string? SkipReason()
    {
        if (Environment.GetEnvironmentVariable("PENNANT_WINDOW_TESTS") != "1")
            return "Set PENNANT_WINDOW_TESTS=1 to run the tests that open a window.";
        TestScreen.Open();
        return Display.Problem();
    }

    protected WindowTest() =>
        window = GameWindow.Open("Pennant", 1280, 720, out string? problem) ?? throw new InvalidOperationException(problem);

    /// <summary>Draws what is shown now and writes it to artifacts/NAME.png.</summary>
    protected string Save(string name)
    {
        string file = Path.Combine(Artifacts(), name + ".png");
        window.Draw(file);
        return file;
    }

    /// <summary>The same, for tests that look at the pixels.</summary>
    protected SKBitmap Capture(string name) => SKBitmap.Decode(Save(name));

    /// <summary>The same in the three sizes that every screen must look good at.</summary>
    protected void CaptureInAllSizes(string name)
    {
        foreach (var (width, height) in new[] { (1920, 1080), (900, 600), (1280, 720) })
        {
            window.Resize(width, height);
            Frames(2);
            var picture = SKBitmap.DecodeBounds(Save($"{name}-{width}"));
            Assert.Equal((width, height), (picture.Width, picture.Height));
        }
    }

    internal static string Artifacts()
    {
        var at = new DirectoryInfo(AppContext.BaseDirectory);
        while (at.Parent != null && !File.Exists(Path.Combine(at.FullName, "Pennant.slnx")))
            at = at.Parent;
        return Path.Combine(at.FullName, "artifacts");
    }

    public override void Dispose()
    {
        try
        {
            base.Dispose();
        }
        finally
        {
            window.Dispose();
        }
    }
}
