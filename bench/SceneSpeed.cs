/*
 * Measures how long each scene takes to open from the lobby, in two passes, so that the first
 * opening can be compared with a later one. Measure opens a scene, rests, goes back to the lobby
 * and rests again; Open and Rest both advance the game through Frame, which keeps the shared time
 * of the last frame.
 */
using System.Diagnostics;
using Engine;

namespace Bench;

/// <summary>From the press in the lobby until a scene is drawn with the server's answers in it. Run it as "scenes".</summary>
sealed class SceneSpeed(GameWindow window)
{
    /// <summary>
    /// The limit is in milliseconds, the frame in seconds.
    /// </summary>
    const double limit = 300,
        frame = 1 / 60.0;

    /// <summary>
    /// League and ranked open the same scene and differ only in the page passed to Load.
    /// </summary>
    static readonly (string name, SceneType scene, int page)[] doors =
    [
        ("team", SceneType.TeamManageScene, 0),
        ("shop", SceneType.ShopScene, 0),
        ("season", SceneType.SeasonScene, 0),
        ("league", SceneType.VersusScene, 0),
        ("ranked", SceneType.VersusScene, 1),
        ("mail", SceneType.InvenScene, 0),
        ("friends", SceneType.FriendScene, 0),
        ("missions", SceneType.MissionScene, 0),
        ("market", SceneType.MarketScene, 0),
        ("club", SceneType.ClubScene, 0),
    ];

    readonly Stopwatch clock = Stopwatch.StartNew();
    /// <summary>
    /// Seconds on the clock at which the last frame began.
    /// </summary>
    double last;

    [Command("scenes", "the time to open each scene from the lobby, the first time and again")]
    public static int Run(string[] args) => StartSpeed.InLobby(static window => new SceneSpeed(window).Measure());

    /// <summary>
    /// A WaitingUI that doesn't exist yet counts as not open.
    /// </summary>
    static bool isOpen => !Scenes.isReplacing && WaitingUI.main is { activeCount: 0 } && !Packet.IsDisorder(0);

    void Measure()
    {
        foreach (string time in new[] { "the first time", "again" })
        {
            List<double> back = [];
            foreach (var (name, scene, page) in doors)
            {
                // Processor time sums all threads, so the work can exceed the time that passed.
                var worked = Environment.CpuUsage.TotalTime;
                double opening = Open(scene, page);
                double work = (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds;
                Program.Report($"{name}, {time} ({work:0} ms of all processors)", opening, "ms", limit);
                Rest();
                back.Add(Open(SceneType.MainMenuScene, 0));
                Rest();
            }
            Program.Report("the slowest way back to the lobby", back.Max(), "ms", limit);
        }
    }

    double Open(SceneType scene, int page)
    {
        double start = clock.Elapsed.TotalMilliseconds;
        AppScene.Load(scene, page);
        // One answer may lead to the next request a frame later.
        double openAt = 0;
        // Three calm frames in a row are needed, but the time is taken at the first of them. With
        // calm, busy, calm, calm, calm, the third frame counts.
        for (int calm = 0; calm < 3; )
        {
            Frame();
            calm = isOpen ? calm + 1 : 0;
            if (calm == 1)
                openAt = clock.Elapsed.TotalMilliseconds;
        }
        return openAt - start;
    }

    /// <summary>As long as a quick player looks at a screen.</summary>
    void Rest()
    {
        // The end is fixed once, while Frame moves the last time on, about thirty frames for half
        // a second.
        for (double end = last + 0.5; last < end; )
            Frame();
    }

    void Frame()
    {
        while (clock.Elapsed.TotalSeconds < last + frame)
            Thread.Sleep(1);
        double now = clock.Elapsed.TotalSeconds;
        // The game gets the time that really passed, which is longer than a sixtieth of a second
        // after a slow frame.
        window.Frame((float)(now - last));
        last = now;
    }
}
