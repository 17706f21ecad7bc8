using Bench.Matches;
using Engine;
using Match;

namespace Bench.Sounds;

/// <summary>Records what a listener would hear, without a sound device.</summary>
static class SoundBench
{
    const string folder = "artifacts/sound";

    [Command("sound", "[NAME...]: records a staged inning, a home run and more into artifacts/sound, with their loudness")]
    static int Run(string[] args)
    {
        Engine.Log.enabled = false;
        Raylib_cs.Raylib.SetTraceLogLevel(Raylib_cs.TraceLogLevel.Warning);
        string[] names = args.Length > 1 ? args[1..] : [.. all.Keys];
        Console.WriteLine($"{"", -12}{"seconds", 8}{"LUFS", 8}{"loudest", 9}{"peak", 6}{"longest silence", 17}");
        foreach (string name in names)
        {
            var heard = Record(name);
            heard.Save($"{folder}/{name}.wav");
            Console.WriteLine(
                FormattableString.Invariant(
                    $"{name, -12}{heard.seconds, 8:0.0}{heard.loudness, 8:0.0}{heard.loudest, 9:0.0}{heard.peak, 6:0.00}{heard.LongestBelow(-50), 15:0.0} s"
                )
            );
        }
        return 0;
    }

    static readonly Dictionary<string, (PlayStyle style, Action<MatchStage> play)> all = new()
    {
        ["opening"] = (PlayStyle.PlayAll, static stage => stage.RunUntil(() => stage.state == GameStateType.BatterAdmission)),
        ["inning"] = (PlayStyle.AI, PlayInning),
        ["home-run"] = (PlayStyle.AI, PlayHomeRun),
        ["win"] = (PlayStyle.AI, PlayLastOut),
    };

    /// <summary>The organ of the introduction does not belong to a later inning.</summary>
    static void Begin(MatchStage stage, Situation situation)
    {
        stage.Begin(situation);
        AppSound.StopBGMSound(BGMSoundType.InGame_Start, 0);
    }

    static void PlayHomeRun(MatchStage stage)
    {
        Begin(stage, new() { half = InningType.Bottom, inning = 6 });
        stage.Play(new());
        stage.Play(new() { hit = BattedBall.Fly(-24, 128) });
        stage.RunUntil(() => stage.state == GameStateType.Ready2Hit);
    }

    static void PlayLastOut(MatchStage stage)
    {
        Begin(
            stage,
            new()
            {
                inning = 9,
                outs = 2,
                strikes = 2,
                homeScore = 1,
            }
        );
        stage.Play(new() { misses = true });
        stage.RunUntil(() => stage.state == GameStateType.GameExit);
    }

    static void PlayInning(MatchStage stage)
    {
        Begin(stage, new() { half = InningType.Bottom, inning = 3 });
        StagedPitch strike = new(),
            ball = new() { isOutsideZone = true },
            miss = new() { misses = true };
        foreach (
            var pitch in new[]
            {
                strike,
                ball,
                new() { hit = BattedBall.Grounder(-17) },
                ball,
                miss,
                new() { hit = BattedBall.Liner(-15, 60) },
                strike,
                miss,
                ball,
                ball,
                ball,
                miss,
                ball,
                new() { hit = BattedBall.Fly(22, 92) },
            }
        )
            stage.Play(pitch);
    }

    public static Recording Record(string name)
    {
        var sound = new RecordedSound();
        Host.platform = new HeadlessPlatform { sound = sound };
        using var stage = new MatchStage(
            1,
            all[name].style,
            seconds =>
            {
                World.Step(seconds);
                sound.Listen(seconds);
            }
        );
        stage.frameTime = Clock.fixedDelta;
        all[name].play(stage);
        foreach (string fault in stage.watcher.faults.Select(fault => fault.ToString()!))
            Console.WriteLine(fault);
        return sound.recording;
    }
}
