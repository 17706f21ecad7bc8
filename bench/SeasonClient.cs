using System.Diagnostics;
using Engine;
using Match;
using Season;
using Server;
using Server.Content;
using Page = Season.SceneType;

namespace Bench;

/// <summary>Plays quick games in the real season scene, without a window. The servers take their turn within each frame.</summary>
abstract class SeasonClient(Servers servers)
{
    const float frame = 1 / 60f;
    const int longestWait = 100_000;

    protected Servers servers { get; } = servers;

    /// <summary>Frames come at a window's pace; else as fast as they can.</summary>
    protected bool isRealTime { get; set; }

    protected static SeasonManager season => SeasonManager.Inst;
    protected static SeasonScene? scene => AppScene.scene as SeasonScene;

    /// <summary>Runs the game and its servers in a new home, which is deleted afterwards.</summary>
    protected static void InHome(Action<Servers> play)
    {
        string home = Host.dataFolder = Directory.CreateTempSubdirectory("pennant-bench").FullName;
        Host.platform = new HeadlessPlatform();
        Engine.Log.enabled = false;
        AppConfig.Setting();
        Scenes.source = Layouts.Scene;
        try
        {
            using var content = new ContentServer(Assets.root);
            new ServerPorts(0, 0, 0, content.port).Write(home);
            using var servers = Servers.Start(home);
            ServerPorts.current = ServerPorts.Read(home)!;
            play(servers);
        }
        finally
        {
            NetworkManager.Inst.Release();
            Directory.Delete(home, true);
        }
    }

    protected void StartSeason(int difficulty)
    {
        scene!.sceneProtocol!.OnSend_R_SEASON_START(difficulty);
        WaitFor(Page.SeasonMain);
    }

    /// <summary>The result's pages are left as soon as they show.</summary>
    protected void PlayRound()
    {
        // The servers take no game sooner than somebody can click.
        Clock.Skip(TimeSpan.FromSeconds(5));
        season.ApplyPlayStyle(PlayStyle.Quick);
        season.ApplyMatchStart();
        scene!.OnChange(Page.MatchStart);
        Until(static () => season.IsStatus(Status.MatchFinish));
        scene.OnChange(Page.MatchFinish);
        WaitFor(Page.SeasonMain, Page.SeasonResult);
    }

    protected void PlayDerby()
    {
        scene!.sceneProtocol!.OnSend_R_HR_LOAD();
        WaitFor(Page.HRDerbyStart);
        scene.OnChange(Page.HRDerbySimul);
        WaitFor(Page.HRDerbyResult);
        scene.OnNextRound(true);
    }

    protected void WaitFor(params Page[] pages) => Until(() => scene is { } open && pages.Any(open.IsScene));

    protected void Until(Func<bool> holds)
    {
        for (int frames = 0; !holds(); frames++)
        {
            if (frames > longestWait)
                throw new InvalidOperationException($"The season stands still in {scene?.curSceneType}, round {season.roundNumber}.");
            Frame();
        }
    }

    protected void Frame()
    {
        long start = Stopwatch.GetTimestamp();
        servers.Step();
        World.Step(frame);
        bool isPaced = isRealTime || WebRequest.isFetching || NetworkManager.Inst.isConnecting;
        while (isPaced && Stopwatch.GetElapsedTime(start).TotalSeconds < frame)
            Thread.Yield();
    }
}
