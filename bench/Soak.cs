using System.Diagnostics;
using System.Numerics;
using Engine;
using Net;
using Raylib_cs;

namespace Bench;

/// <summary>
/// A user who acts at random, the same for the same seed, while the window is compared again and again with
/// the same picture drawn whole. Run it as "soak [seed] [minutes]".
/// </summary>
sealed class Soak(GameWindow window, int seed)
{
    const float frame = 1 / 60f;
    const int mostFaults = 5;

    // A difference of this much in a colour is ignored: a part and the whole may be rounded differently.
    const int unseen = 3;

    // How much faster than real time the game may run, and a wait that is longer than any answer then takes.
    const double haste = 4,
        longWait = 60;

    static readonly SceneType[] scenes =
    [
        .. Enum.GetValues<SceneType>()
            .Where(static s => s is SceneType.LoginScene || ContentsScene.IsScene(s) && s != SceneType.TeamCreateScene),
    ];
    static readonly Key[] keys =
    [
        Key.Escape,
        Key.Escape,
        Key.Enter,
        Key.Tab,
        Key.Space,
        Key.Left,
        Key.Right,
        Key.Up,
        Key.Down,
        Key.Home,
        Key.End,
        Key.Backspace,
        Key.BackQuote,
        Key.A,
        Key.F11,
    ];

    readonly Random random = new(seed);
    readonly Stopwatch clock = Stopwatch.StartNew();
    readonly double began = Clock.preciseRealTime;
    readonly WindowPixels pixels = new();
    readonly PlayerBase[] players = [.. PlayerTBL.all.Values.Select(static p => new PlayerBase(p.cardTID))];
    GameObject[] park = [];
    GameObject? cards;
    int step,
        compared,
        faults,
        frames,
        parts;
    double waitsSince;
    string doing = "";

    [Command("soak", "a long run of random input")]
    public static int Run(string[] args)
    {
        int seed = args.Length > 1 ? int.Parse(args[1]) : 1,
            faults = 0;
        double minutes = args.Length > 2 ? double.Parse(args[2]) : 5;
        Engine.Log.enabled = false;
        int opened = StartSpeed.InLobby(window =>
        {
            var soak = new Soak(window, seed);
            Engine.Log.written += (level, text) =>
            {
                if (level == LogLevel.Error)
                    soak.Fault(text);
            };
            soak.Play(minutes);
            faults = soak.faults;
        });
        return faults > 0 ? 1 : opened;
    }

    void Fault(string what)
    {
        faults++;
        Console.WriteLine($"seed {seed}, step {step}, {AppScene.sceneType}, {doing}: {what}");
    }

    void Play(double minutes)
    {
        Raylib.SetWindowPosition(0, 0);
        using var self = Process.GetCurrentProcess();
        for (double reported = 0; clock.Elapsed.TotalMinutes < minutes && faults < mostFaults; step++)
        {
            Act(random.Next(100));
            Frames(random.Next(1, 12));
            if (random.Next(3) == 0)
                Compare();
            StartAgain();
            Guide();
            if (clock.Elapsed.TotalMinutes < reported)
                continue;
            reported++;
            self.Refresh();
            Console.WriteLine(
                $"{clock.Elapsed.TotalMinutes:0.0} min: {step} steps, {compared} comparisons, {faults} faults, {self.WorkingSet64 >> 20} MB, {GC.GetTotalMemory(true) >> 20} MB of them objects"
            );
        }
        Console.WriteLine($"{step} steps, {frames} frames ({parts} drawn in parts or not at all), {compared} comparisons, {faults} faults");
    }

    static bool isWaiting => WaitingUI.main is { activeCount: > 0 };

    /// <summary>The game's clock does not run away from the servers'.</summary>
    void Frames(int n)
    {
        for (int i = 0; i < n; i++)
        {
            window.Frame(random.Next(40) == 0 ? 0.15f : frame);
            frames++;
            if (window.drawnPixels is { } drawn && drawn < (long)(window.windowSize.X * window.windowSize.Y) * 9 / 10)
                parts++;
            while (Clock.preciseRealTime - began > clock.Elapsed.TotalSeconds * haste)
                Thread.Sleep(1);
        }
        if (!isWaiting)
            waitsSince = Clock.preciseRealTime;
        else if (Clock.preciseRealTime - waitsSince > longWait)
        {
            Fault("it waits and waits");
            waitsSince = Clock.preciseRealTime;
        }
    }

    /// <summary>A random hand may end the game. That closes its connections, and only a new start opens them again.</summary>
    static void StartAgain()
    {
        if (!Host.isQuitting || Scenes.isReplacing)
            return;
        Host.isQuitting = false;
        // A new process waits for nothing.
        Packet.WaitingFor(SERVER_TYPE.GSERVER).ForEach(static request => Packet.Unlock(request));
        AppScene.Load(SceneType.LoginScene, true);
    }

    /// <summary>Through the login, which a random hand would seldom find out of.</summary>
    static void Guide()
    {
        if (isWaiting || AppScene.sceneType is not (SceneType.LogoScene or SceneType.LoginScene))
            return;
        if (MessagePopupUI.main is { isActive: true } question)
            question.OnOk();
        if (World.FindAll<LoginScene>().FirstOrDefault() is { isLoginComplete: true } login)
            login.GameStart();
    }

    Vector2 Anywhere() => new Vector2(random.NextSingle(), random.NextSingle()) * Host.canvasSize;

    Vector2 OnControl()
    {
        var all = World.FindAll<Selectable>().Where(static s => s.IsInteractable()).ToList();
        if (all.Count == 0)
            return Anywhere();
        var rect = all[random.Next(all.Count)].rectTransform;
        var at = rect.LocalToWorld(new Vector3(rect.rect.center, 0));
        return new(at.X, at.Y);
    }

    void Act(int kind)
    {
        switch (kind)
        {
            case < 40:
                Press(kind < 32 ? OnControl() : Anywhere());
                break;
            case < 52:
                Drag(random.Next(2) == 0 ? OnControl() : Anywhere(), Anywhere());
                break;
            case < 62:
                doing = "scrolling";
                Input.PointerMoved(Anywhere());
                for (int i = random.Next(1, 6); i > 0; i--)
                {
                    Input.Scroll(new(0, random.Next(-3, 4)));
                    Frames(1);
                }
                break;
            case < 72:
                doing = "hovering";
                Input.PointerMoved(OnControl());
                break;
            case < 80:
                Strike(keys[random.Next(keys.Length)]);
                break;
            case < 84:
                // With room for a frame around it.
                var (width, height) = (random.Next(480, Raylib.GetMonitorWidth(0) - 80), random.Next(320, Raylib.GetMonitorHeight(0) - 80));
                doing = $"resizing to {width} x {height}";
                window.Resize(width, height);
                Raylib.SetWindowPosition(0, 0);
                break;
            case < 86:
                doing = "another language";
                Option.Language.system = (Option.Language.Type)random.Next((int)Option.Language.Type.Max);
                break;
            case < 89:
                doing = "other graphics";
                Option.Graphic.isFixedResolution = random.Next(2) == 0;
                Option.Graphic.OnAdjustResoultion();
                Option.Graphic.quality = (Option.Graphic.Quality)random.Next(3);
                (Option.Graphic.isShadow, Option.Graphic.isBloom, Option.Graphic.isLUT) = (
                    random.Next(2) == 0,
                    random.Next(2) == 0,
                    random.Next(2) == 0
                );
                break;
            case < 92:
                var scene = scenes[random.Next(scenes.Length)];
                doing = $"to {scene}";
                bool toGallery = random.Next(4) == 0;
                // From the login only the server's answers lead on.
                if (!ContentsScene.IsScene(AppScene.sceneType) || isWaiting)
                    break;
                if (toGallery)
                    Scenes.Load("Gallery");
                else
                    AppScene.Load(scene, true);
                break;
            case < 96:
                Ask(random.Next(3) == 0);
                break;
            case < 97:
                ToggleCards();
                break;
            case < 98:
                TogglePark();
                break;
            default:
                Cover();
                break;
        }
    }

    void Press(Vector2 at)
    {
        doing = $"pressing {at:0}";
        Input.FingerDown(0, at);
        Frames(random.Next(1, 4));
        Input.FingerUp(0, at);
    }

    void Drag(Vector2 from, Vector2 to)
    {
        doing = $"dragging from {from:0} to {to:0}";
        int moves = random.Next(2, 12);
        Input.FingerDown(0, from);
        for (int i = 1; i <= moves; i++)
        {
            Frames(1);
            Input.FingerMoved(0, Vector2.Lerp(from, to, i / (float)moves));
            if (random.Next(12) == 0)
                Compare();
        }
        Input.FingerUp(0, to);
    }

    void Strike(Key key)
    {
        doing = $"key {key}";
        Input.KeyDown(key);
        Frames(1);
        Input.KeyUp(key);
        if (key != Key.F11)
            return;
        // The window manager takes its time.
        for (int i = 0; i < 20; i++)
        {
            Thread.Sleep(10);
            Frames(1);
        }
    }

    /// <summary>Asks something, over whatever is open; the back key must lead out of it.</summary>
    void Ask(bool goesBack)
    {
        doing = "a popup";
        MessagePopupUI.Open((MsgType)random.Next(3), null, $"Step {step}", "Is everything where it should be?");
        if (!goesBack)
            return;
        for (int i = 0; i < 10 && MessagePopupUI.main is { isActive: true }; i++)
        {
            // One press is not taken for two.
            Frames(40);
            Strike(Key.Escape);
        }
        Frames(2);
        if (MessagePopupUI.main is { isActive: true })
            Fault("the back key does nothing");
    }

    /// <summary>A long list of cards over everything, or none again.</summary>
    void ToggleCards()
    {
        doing = "a list of cards";
        if (cards is { isDestroyed: false })
            cards.Destroy();
        else
        {
            var canvas = Controls.Canvas();
            cards = canvas.gameObject;
            cards.GetComponent<Canvas>()!.sortingOrder = 30000;
            CardList.Open(canvas, "PlayerCard_Small", new(124, 128), random.Next(1, 11), players.Length, players).anchoredPosition = new(
                0,
                random.Next(50000)
            );
        }
    }

    /// <summary>A scene behind the panels, or none again.</summary>
    void TogglePark()
    {
        doing = "a scene behind";
        if (park.Any(static o => !o.isDestroyed))
        {
            foreach (var o in park)
                if (!o.isDestroyed)
                    o.Destroy();
            park = [];
            MainUI.ApplyCameraClear(CameraClear.SolidColor);
            return;
        }
        var before = World.rootObjects.ToHashSet();
        Park.Build();
        new GameObject("Effects").AddComponent<PostEffects>();
        park = [.. World.rootObjects.Where(o => !before.Contains(o))];
        MainUI.ApplyCameraClear(CameraClear.Depth);
    }

    /// <summary>Something else lies over the window for a while, or the window is put away.</summary>
    void Cover()
    {
        doing = "covered";
        int way = random.Next(3);
        if (way == 0)
            pixels.Hide();
        else
            pixels.Cover(random.Next(800), random.Next(500), random.Next(20, 900), random.Next(20, 600));
        Frames(random.Next(1, 40));
        if (way == 0)
            pixels.Show();
        else
            pixels.Uncover();
        // After that time the window is shown whole.
        Frames(20);
    }

    void Compare()
    {
        var (width, height) = ((int)window.windowSize.X, (int)window.windowSize.Y);
        var part = pixels.Take(width, height);
        window.Repeat();
        var whole = pixels.Take(width, height);
        compared++;
        if (part.AsSpan().SequenceEqual(whole))
            return;
        int left = width,
            top = height,
            right = 0,
            bottom = 0,
            most = 0;
        for (int i = 0; i < part.Length; i++)
        {
            if (part[i] == whole[i])
                continue;
            (left, top, right, bottom) = (
                Math.Min(left, i % width),
                Math.Min(top, i / width),
                Math.Max(right, i % width + 1),
                Math.Max(bottom, i / width + 1)
            );
            for (int shift = 0; shift < 24; shift += 8)
                most = Math.Max(most, Math.Abs((int)(part[i] >> shift & 255) - (int)(whole[i] >> shift & 255)));
        }
        if (most <= unseen)
            return;
        string name = Path.Combine(Path.GetTempPath(), $"soak-{seed}-{step}");
        WindowPixels.Save(part, width, height, name + "-window.png");
        WindowPixels.Save(whole, width, height, name + "-whole.png");
        Fault($"{left},{top}-{right},{bottom} of {width} x {height} differs by up to {most}, {Host.resolution}: {name}-*.png");
    }
}
