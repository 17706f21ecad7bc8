using Engine;
using Match;

namespace Bench.Matches;

/// <summary>Frames of staged plays and of the introduction through the match's own cameras.</summary>
static class CameraStrips
{
    const float secondsApart = 0.5f;

    /// <summary>Without a pitch the match runs from its beginning, and ends with every view of the first pitch.</summary>
    static readonly Dictionary<string, (string bases, StagedPitch? pitch)> plays = new()
    {
        ["intro"] = ("", null),
        ["grounder"] = ("1", new() { hit = BattedBall.Grounder(-17) }),
        ["fly"] = ("", new() { hit = BattedBall.Fly(22, 92) }),
        ["pop-up"] = ("", new() { hit = BattedBall.PopUp(-20, 30) }),
        ["gap"] = ("", new() { hit = BattedBall.Liner(-15, 95) }),
        ["home-run"] = ("", new() { hit = BattedBall.Fly(-24, 128) }),
        ["long-home-run"] = ("", new() { hit = BattedBall.Fly(18, 150) }),
        ["steal"] = ("1", new() { steals = "1" }),
    };

    [Command("strips", "[PLAY...]: writes frames of plays (intro, grounder, fly, home-run, steal...) to artifacts/strips")]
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
        foreach (string name in args.Length > 1 ? args[1..] : [.. plays.Keys])
            Film(window, name);
        Directory.Delete(Host.dataFolder, true);
        return 0;
    }

    static void Film(GameWindow window, string name)
    {
        var (bases, pitch) = plays[name];
        float due = 0;
        int frames = 0;
        void Frame(float seconds)
        {
            World.Step(seconds);
            bool isWaiting = pitch != null && Match.Instance.gameMgr?.ballMgr?.ballType is null or BallType.None && frames == 0;
            if (seconds == 0 || isWaiting || (due -= seconds) > 0)
                return;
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
            stage.Begin(new() { bases = bases });
            stage.Play(pitch);
        }
        Console.WriteLine($"{name}: {frames} frames");
        foreach (var fault in stage.watcher.faults)
            Console.WriteLine(fault);
    }
}
