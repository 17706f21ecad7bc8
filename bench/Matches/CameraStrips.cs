using Engine;
using Match;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Bench.Matches;

/// <summary>Frames of staged plays and of the introduction through the match's own cameras.</summary>
static class CameraStrips
{
    const float secondsApart = 0.5f,
        closeSecondsApart = 0.1f;

    /// <summary>Without a pitch the match runs from its beginning, and ends with every view of the first pitch.</summary>
    static readonly Dictionary<string, (Situation situation, StagedPitch? pitch)> plays = new()
    {
        ["intro"] = (new(), null),
        ["grounder"] = (new() { bases = "1" }, new() { hit = BattedBall.Grounder(-17) }),
        ["double-play"] = (new() { bases = "1" }, new() { hit = BattedBall.Grounder(-15, 40) }),
        ["foul-pop"] = (new(), new() { hit = new(140, 80) { distance = 8 } }),
        ["broken-bat"] = (new(), new() { hit = BattedBall.Grounder(-20, 12) }),
        ["fly"] = (new(), new() { hit = BattedBall.Fly(22, 92) }),
        ["pop-up"] = (new(), new() { hit = BattedBall.PopUp(-20, 30) }),
        ["gap"] = (new(), new() { hit = BattedBall.Liner(-15, 95) }),
        ["dive"] = (
            new(),
            new()
            {
                hit = new(5, 20) { distance = 80 },
                flags = [Flag.Always_Dynamic_Catch, Flag.Always_OutFielder_Success_DivingCatch],
            }
        ),
        ["home-run"] = (new(), new() { hit = BattedBall.Fly(-24, 128) }),
        ["long-home-run"] = (new(), new() { hit = BattedBall.Fly(18, 150) }),
        ["steal"] = (new() { bases = "1" }, new() { steals = "1" }),
        ["strikeout"] = (new() { strikes = 2 }, new() { misses = true }),
        ["home-strikeout"] = (new() { strikes = 2, half = InningType.Bottom }, new() { misses = true }),
        ["walk"] = (new() { balls = 3 }, new() { isOutsideZone = true }),
        ["hit-batter"] = (new(), new() { hitsBatter = true }),
        ["last-out"] = (
            new()
            {
                inning = 9,
                outs = 2,
                strikes = 2,
                homeScore = 1,
            },
            new()
        ),
        ["walk-off"] = (new() { inning = 9, half = InningType.Bottom }, new() { hit = BattedBall.Fly(-24, 128) }),
        ["walk-off-hit"] = (
            new()
            {
                inning = 9,
                half = InningType.Bottom,
                bases = "3",
            },
            new() { hit = BattedBall.Liner(-15, 95) }
        ),
    };

    [Command(
        "strips",
        "[PLAY...]: writes frames of plays (intro, grounder, fly, home-run, steal...) to artifacts/strips; after 'close', of the fielder at the ball"
    )]
    static int Run(string[] args)
    {
        Engine.Log.enabled = false;
        Host.dataFolder = Directory.CreateTempSubdirectory("pennant-").FullName;
        Prefs.file = Path.Combine(Host.dataFolder, "preferences.json");
        using var window = GameWindow.Open("Pennant", 1280, 720, out string? problem);
        if (window == null)
        {
            Console.WriteLine(problem);
            return 2;
        }
        string[] names = [.. args[1..].Where(arg => arg != "close")];
        foreach (string name in names.Length > 0 ? names : [.. plays.Keys])
            Film(window, name, args.Contains("close"));
        Directory.Delete(Host.dataFolder, true);
        return 0;
    }

    /// <summary>The fielder nearest to the ball, while it is near him. The match's camera is put back afterwards.</summary>
    static void DrawClose(GameWindow window, string file)
    {
        const float near = 7;
        var ball = Match.Instance.gameMgr!.ballMgr.GetBallPos();
        var fielders = Enumerable
            .Range(1, 9)
            .Select(role => Tarq.Mechanism.Instance.GetActor((E_PLAYER_POSITION)role)?.model?.transform?.position ?? default);
        var place = fielders.MinBy(one => (one - ball).Length());
        if ((place - ball).Length() > near || GameCamera.Inst.camera is not { } camera)
            return;
        var before = (camera.transform.position, camera.transform.rotation, camera.fieldOfView, camera.near);
        (camera.transform.position, camera.fieldOfView, camera.near) = (place + new System.Numerics.Vector3(6, 2.5f, -5), 26, 1);
        camera.transform.LookAt(place with { Y = 1 });
        window.Draw(file);
        (camera.transform.position, camera.transform.rotation, camera.fieldOfView, camera.near) = before;
    }

    static void Film(GameWindow window, string name, bool isClose)
    {
        var (situation, pitch) = plays[name];
        float due = 0;
        int frames = 0;
        void Frame(float seconds)
        {
            World.Step(seconds);
            bool isWaiting = pitch != null && Match.Instance.gameMgr?.ballMgr?.ballType is null or BallType.None && frames == 0;
            if (seconds == 0 || isWaiting || (due -= seconds) > 0)
                return;
            if (isClose)
            {
                due = closeSecondsApart * 0.9f;
                DrawClose(window, $"artifacts/strips/close-{name}-{frames++:000}.png");
                return;
            }
            due = pitch == null ? 4 * secondsApart : secondsApart;
            window.Draw($"artifacts/strips/{name}-{frames++:00}-{GameCamera.Inst.cameraType}.png");
        }

        using var stage = new MatchStage(1, PlayStyle.AI, Frame);
        // The stage opens the scene by itself, so the lobby's background is still there.
        SceneBGUI.instance?.SetActive(false);
        if (pitch == null)
        {
            stage.RunUntil(() => stage.state == GameStateType.ThrowStart);
            foreach (var view in CameraDataTBL.GetData().Where(row => row.type.Contains("_View_") || row.type.StartsWith("AutoPlay")))
            {
                GameCamera.Inst.ActiveCamera(view.type);
                World.Step(0);
                window.Draw($"artifacts/strips/view-{view.type}.png");
            }
        }
        else
        {
            stage.Begin(situation);
            stage.Play(pitch);
            if (situation.inning > 1)
                stage.RunUntil(() => stage.state == GameStateType.GameEnd);
        }
        Console.WriteLine($"{name}: {frames} frames");
        foreach (var fault in stage.watcher.faults)
            Console.WriteLine(fault);
    }
}
