using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>The window: shows the canvases and the scene, and handles mouse, keys and sound.</summary>
public sealed class GameWindow : IPlatform, IDisposable
{
    // An undrawn window may lose its picture when it is uncovered.
    const double frameTime = 1 / 62.5,
        redrawAfter = 0.25;
    const float mostOfScreen = 0.9f;

    /// <summary>A picture that has changed its size is shown in it after so many frames.</summary>
    const int framesToSettle = 2;

    /// <summary>The exit code of a program that can't open its window.</summary>
    public const int noWindow = 1;

    /// <summary>
    /// What the library's warnings say when no window comes: OpenGL, its version or a pixel format is missing (the numbers), or the
    /// system refused. Its other warnings are harmless.
    /// </summary>
    static readonly string[] refusals = ["Error: 65542", "Error: 65543", "Error: 65545", "Failed to create", "Failed to initialize"];

    /// <summary>Called before the process ends because the system has no OpenGL 3.3.</summary>
    public static Action? refused { get; set; }

    readonly FrameRenderer renderer;
    long drawnChanges = -1;
    double drawnAt = double.MinValue;
    bool wantsUnloading,
        hadFocus,
        wasMinimized;

    public string region => Machine.region;
    public DeviceLanguage language => Machine.language;
    public string deviceName => Environment.MachineName;
    public string deviceId { get; } = Machine.deviceId;
    public Vector2 windowSize { get; private set; }
    public float dpi => Raylib.GetWindowScaleDPI().X * 96;
    public string clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    public void OpenAddress(Uri address) => Machine.OpenAddress(address);

    public bool isFullScreen
    {
        get => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (value != isFullScreen)
                Raylib.ToggleBorderlessWindowed();
        }
    }

    public void Render(Camera camera) => renderer.Render(camera);

    readonly WindowSound speakers = new();
    public ISoundOutput sound => speakers;

    /// <summary>Frames that were really drawn.</summary>
    public int drawnFrames { get; private set; }

    /// <summary>Milliseconds that painting the last one took, GPU work excluded.</summary>
    public double paintTime => renderer.paintTime;

    /// <summary>Bytes of all textures on the GPU.</summary>
    public long textureBytes => renderer.textureBytes;

    GameWindow()
    {
        windowSize = new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        hadFocus = Raylib.IsWindowFocused();
        renderer = new();
    }

    /// <summary>
    /// Opens the window; null where there is no screen, with a sentence that says why. Where the screen has no OpenGL 3.3, it ends the
    /// process after a call of <see cref="refused"/>.
    /// </summary>
    public static unsafe GameWindow? Open(string title, int width, int height, out string? problem)
    {
        problem = Display.Problem();
        if (problem != null)
            return null;
        Display.KeepMemory();
        Raylib.SetTraceLogCallback(&Trace);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // Otherwise the library blocks while the window is minimized, and the connection times out.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(width, height, title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(480, 320);
        var window = new GameWindow();
        Host.platform = window;
        SpriteImage.readsAhead = true;
        return window;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(System.Runtime.CompilerServices.CallConvCdecl)])]
    static unsafe void Trace(int level, sbyte* text, sbyte* arguments)
    {
        string message = Logging.GetLogMessage((nint)text, (nint)arguments);
        Log.Warning("window: " + message);
        if (Raylib.IsWindowReady() || !refusals.Any(message.Contains))
            return;
        // The library would go on without a window and crash, and a callback can't stop it in any other way.
        Log.Fault("The window can't open: the system offers no OpenGL 3.3.");
        refused?.Invoke();
        Environment.Exit(noWindow);
    }

    /// <summary>Runs the game until it quits, the window closes, or the system asks the program to end.</summary>
    public void Run()
    {
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, OnSignal);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, OnSignal);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, OnSignal);
        var clock = Stopwatch.StartNew();
        double last = 0;
        while (!Host.isQuitting)
        {
            Poll();
            double now = clock.Elapsed.TotalSeconds;
            if (last + frameTime - now is > 0 and var rest)
            {
                // Poll less often while nothing moves: waking up is the main idle cost.
                Thread.Sleep(QuickClicks.areHeard ? Math.Max(1, (int)(rest * 1000)) : 1);
                continue;
            }
            float seconds = (float)(now - last);
            Clock.KeepDate(DateTime.UtcNow, seconds);
            Frame(seconds);
            last = now;
        }
        World.Quit();
    }

    /// <summary>The loop ends as it does with the window, so that a match can still be reported.</summary>
    static void OnSignal(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Host.Quit();
    }

    void Poll()
    {
        WindowInput.Poll();
        if (Raylib.WindowShouldClose())
            Host.Close();
        // A minimized window has no size; keep the layout as it is.
        if (Raylib.GetScreenWidth() > 0 && Raylib.GetScreenHeight() > 0)
            windowSize = new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        if (Raylib.IsWindowFocused() != hadFocus)
            World.Focus(hadFocus = !hadFocus);
        if (Raylib.IsWindowMinimized() == wasMinimized)
            return;
        World.Pause(wasMinimized = !wasMinimized);
        // What the window showed before it went to the task bar may be gone.
        if (wasMinimized)
            return;
        renderer.Forget();
        drawnChanges = -1;
    }

    /// <summary>One frame: a step of the game, and its picture when something shown has changed.</summary>
    public void Frame(float seconds)
    {
        long start = Stopwatch.GetTimestamp();
        World.Step(seconds);
        if (Input.WentDown(Key.F11))
            isFullScreen = !isFullScreen;
        while (Host.isHurried && Stopwatch.GetElapsedTime(start).TotalSeconds < frameTime)
            World.Step(0);
        if (wantsUnloading)
            Unload();
        Poll();
        double now = Clock.preciseRealTime;
        if (
            World.changes == drawnChanges
                && !StepPlaces.isMoving
                && now - drawnAt < redrawAfter
                && now >= drawnAt
                && renderer.windowSize == windowSize
            || wasMinimized
        )
            return;
        Draw();
    }

    /// <summary>Waits for the end of the frame, when the old scene's objects are gone.</summary>
    public void UnloadUnused() => wantsUnloading = true;

    void Unload()
    {
        wantsUnloading = false;
        renderer.DropUploads();
        ShapedText.DropUnused();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        // Only now do pictures and fonts that are gone give back what they took outside the collector's heap.
        GC.WaitForPendingFinalizers();
        SKGraphics.PurgeAllCaches();
        Display.ReturnMemory();
    }

    /// <summary>Draws the present state, changed or not.</summary>
    public void Draw(string? capture = null)
    {
        StepPlaces.ShowBetween();
        renderer.Draw(windowSize, capture != null);
        for (int i = 0; capture != null && renderer.wantsAnotherFrame && i < framesToSettle; i++)
            renderer.Draw(windowSize, true);
        StepPlaces.ShowNow();
        drawnFrames++;
        drawnAt = Clock.preciseRealTime;
        drawnChanges = renderer.wantsAnotherFrame ? -1 : World.changes;
        if (capture != null)
            Save(capture);
        renderer.Show();
    }

    /// <summary>Draws the last picture once more, all of it.</summary>
    internal void Repeat()
    {
        StepPlaces.ShowBetween();
        renderer.Repeat();
        StepPlaces.ShowNow();
        renderer.Show();
    }

    /// <summary>The next picture is drawn whole, whatever it has in common with the last one.</summary>
    internal void Forget() => renderer.Forget();

    /// <summary>Pixels that the last frame drew anew; null where every frame is drawn whole.</summary>
    internal long? drawnPixels => renderer.drawsParts ? renderer.drawnPixels : null;

    unsafe void Save(string file)
    {
        int width = (int)windowSize.X,
            height = (int)windowSize.Y;
        var data = Rlgl.ReadScreenPixels(width, height);
        try
        {
            if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
                Directory.CreateDirectory(folder);
            using var pixels = new SKPixmap(new(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)data);
            using var target = File.Create(file);
            // Fast compression, since a test walk writes hundreds of pictures.
            pixels.Encode(target, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"the picture can't be written to {file}: {e.Message}");
        }
        finally
        {
            Raylib.MemFree(data);
        }
    }

    /// <summary>On a high-DPI desktop the window is scaled up too, as far as the screen has room; on a small screen it is made to fit.</summary>
    public void FitToDesktop()
    {
        // On a Mac one unit of a window is already several pixels.
        float wanted = OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().X;
        int monitor = Raylib.GetCurrentMonitor();
        var screen = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        float scale = Math.Min(wanted, mostOfScreen * Math.Min(screen.X / windowSize.X, screen.Y / windowSize.Y));
        if (scale == 1)
            return;
        var size = windowSize * scale;
        var corner = Raylib.GetMonitorPosition(monitor) + (screen - size) / 2;
        Resize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>What stands for the window in its frame and in the list of programs: a drawing, by its path without the ending.</summary>
    public static unsafe void SetIcon(string drawing)
    {
        // A Mac takes it from the program's bundle.
        if (OperatingSystem.IsMacOS() || Assets.Sheet(drawing) is not { } sheet)
            return;
        var picture = SpriteImage.Whole(sheet);
        int[] sizes = [16, 32, 48, 256];
        byte[] pixels = [.. sizes.SelectMany(size => picture.Paint(size, size))];
        fixed (byte* start = pixels)
        {
            var images = stackalloc Raylib_cs.Image[sizes.Length];
            byte* data = start;
            for (int i = 0; i < sizes.Length; i++)
            {
                int size = sizes[i];
                images[i] = new()
                {
                    Data = data,
                    Width = size,
                    Height = size,
                    Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                };
                data += size * size * 4;
            }
            Raylib.SetWindowIcons(images, sizes.Length);
        }
    }

    /// <summary>Gives the window another size, as a player does by its edges.</summary>
    public void Resize(int width, int height)
    {
        Raylib.SetWindowSize(width, height);
        // A resize event for an earlier size may still be queued and undo this one.
        for (int i = 0, same = 0; i < 200 && same < 10; i++)
        {
            Thread.Sleep(2);
            Poll();
            bool isSame = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight()) == (width, height);
            same = isSame ? same + 1 : 0;
            if (!isSame && i % 20 == 19)
                Raylib.SetWindowSize(width, height);
        }
        // The first picture after that may still have the old size.
        Raylib.SwapScreenBuffer();
        renderer.Forget();
    }

    public void Dispose()
    {
        if (Host.platform == this)
            Host.platform = null;
        SpriteImage.readsAhead = false;
        speakers.Dispose();
        Raylib.CloseWindow();
    }
}
