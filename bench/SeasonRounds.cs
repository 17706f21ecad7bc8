using System.Diagnostics;
using Engine;
using Match;
using Net;
using Season;
using Server;
using Server.Content;
using Page = Season.SceneType;

namespace Bench;

/// <summary>The longest season, in the real scene without a window. The servers take their turn within each frame.</summary>
sealed class SeasonRounds(Servers servers)
{
    const double limit = 1000;
    const float frame = 1 / 60f;
    const int timedEvery = 16,
        loads = 5,
        tickets = 200,
        longestWait = 100_000;

    /// <summary>Frames come at a window's pace; else as fast as they can.</summary>
    bool isRealTime;

    static SeasonManager season => SeasonManager.Inst;
    static SeasonScene? scene => AppScene.scene as SeasonScene;

    [Command("season-rounds", "a round of the season from a quick game to the hub, and loading a season in its last round")]
    public static int Run(string[] args)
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
            new SeasonRounds(servers).Measure();
            return 0;
        }
        finally
        {
            NetworkManager.Inst.Release();
            Directory.Delete(home, true);
        }
    }

    void Measure()
    {
        StartSpeed.ReachPrompt(Frame);
        StartSpeed.EnterLobby(Frame);
        StartLongestSeason();
        List<double> rounds = [];
        while (season.roundNumber < season.pennantRace.maxRoundNumber)
        {
            if (season.isPlayHRDerby)
                PlayDerby();
            else if (season.roundNumber % timedEvery == 0 && !season.isPlayAllStar)
                rounds.Add(Time(PlayRound));
            else
                PlayRound();
        }
        long games = servers.db.One($"SELECT count(*) FROM season_game", static r => r.Long());
        var (wins, losses) = Season.Utility.GetUserMatchResult();
        Console.WriteLine($"{games} games stored; the user's team stands at {wins}-{losses}");
        Program.Report("ms-a-round", Program.Median(rounds), "ms", limit);
        Program.Report("  the slowest", rounds.Max(), "ms", 0);
        Program.Report("ms-to-load", Program.Median([.. Enumerable.Range(0, loads).Select(_ => Time(Load))]), "ms", limit);
    }

    void StartLongestSeason()
    {
        var (db, account) = (servers.db, UserInfo.Inst.accountID);
        var levels = SeasonDifficultyTBL.GetList();
        int ticket = Season.Utility.GetQuickTicketCount();
        foreach (var level in levels)
            db.Run($"INSERT INTO season_level (account, difficulty, finished) VALUES ({account}, {level.difficulty}, 1)");
        db.Run($"INSERT OR REPLACE INTO item VALUES ({account}, {ticket}, {tickets})");
        UserInfo.Inst.items.AddItem(ticket, tickets);
        AppScene.Load(global::SceneType.SeasonScene);
        WaitFor(Page.SeasonCreate);
        scene!.sceneProtocol!.OnSend_R_SEASON_START(levels[^1].difficulty);
        WaitFor(Page.SeasonMain);
        season.ApplyPlayStyle(PlayStyle.Quick);
    }

    /// <summary>The result's pages are left as soon as they show.</summary>
    void PlayRound()
    {
        season.ApplyMatchStart();
        scene!.OnChange(Page.MatchStart);
        Until(static () => season.IsStatus(Status.MatchFinish));
        scene.OnChange(Page.MatchFinish);
        WaitFor(Page.SeasonMain);
    }

    void PlayDerby()
    {
        scene!.sceneProtocol!.OnSend_R_HR_LOAD();
        WaitFor(Page.HRDerbyStart);
        scene.OnChange(Page.HRDerbySimul);
        WaitFor(Page.HRDerbyResult);
        scene.OnNextRound(true);
    }

    void Load()
    {
        season.Forget();
        scene!.AdjustScene();
        WaitFor(Page.SeasonMain);
    }

    double Time(Action work)
    {
        // The reward for a new level is not part of it.
        Until(static () => !Packet.IsDisorder(0));
        isRealTime = true;
        long start = Stopwatch.GetTimestamp();
        work();
        isRealTime = false;
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    void WaitFor(Page page) => Until(() => scene?.IsScene(page) == true);

    void Until(Func<bool> holds)
    {
        for (int frames = 0; !holds(); frames++)
        {
            if (frames > longestWait)
                throw new InvalidOperationException($"The season stands still in {scene?.curSceneType}, round {season.roundNumber}.");
            Frame();
        }
    }

    void Frame()
    {
        long start = Stopwatch.GetTimestamp();
        servers.Step();
        World.Step(frame);
        bool isPaced = isRealTime || WebRequest.isFetching || NetworkManager.Inst.isConnecting;
        while (isPaced && Stopwatch.GetElapsedTime(start).TotalSeconds < frame)
            Thread.Yield();
    }
}
