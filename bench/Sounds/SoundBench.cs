using Bench.Matches;
using Engine;
using Match;

namespace Bench.Sounds;

/// <summary>Records what a listener would hear, without a sound device.</summary>
static class SoundBench
{
    const string folder = "artifacts/sound";
    const float frame = Clock.fixedDelta;

    [Command(
        "sound",
        "[NAME...]: records the lobby, a pack, a staged inning, a home run and more into artifacts/sound, with their loudness and what began when"
    )]
    static int Run(string[] args)
    {
        Engine.Log.enabled = false;
        Raylib_cs.Raylib.SetTraceLogLevel(Raylib_cs.TraceLogLevel.Warning);
        string[] names = args.Length > 1 ? args[1..] : [.. all.Keys];
        Console.WriteLine($"{"", -12}{"seconds", 8}{"LUFS", 8}{"loudest", 9}{"peak", 6}{"longest silence", 17}");
        foreach (string name in names)
        {
            var sound = Record(name);
            var heard = sound.recording;
            heard.Save($"{folder}/{name}.wav");
            File.WriteAllLines($"{folder}/{name}.txt", sound.log);
            Console.WriteLine(
                FormattableString.Invariant(
                    $"{name, -12}{heard.seconds, 8:0.0}{heard.loudness, 8:0.0}{heard.loudest, 9:0.0}{heard.peak, 6:0.00}{heard.LongestBelow(-50), 15:0.0} s"
                )
            );
        }
        return 0;
    }

    static readonly Dictionary<string, Action<RecordedSound>> all = new()
    {
        ["lobby"] = static sound =>
        {
            OpenLobby();
            Run(sound, 60);
        },
        ["pack"] = OpenPacks,
        ["opening"] = static sound =>
            Play(sound, PlayStyle.PlayAll, static stage => stage.RunUntil(() => stage.state == GameStateType.BatterAdmission)),
        ["inning"] = static sound => Play(sound, PlayStyle.AI, PlayInning),
        ["home-run"] = static sound => Play(sound, PlayStyle.AI, PlayHomeRun),
        ["win"] = static sound => Play(sound, PlayStyle.AI, PlayLastOut),
    };

    static void Run(RecordedSound sound, float seconds)
    {
        for (float time = 0; time < seconds; time += frame)
            sound.Step(frame);
    }

    static void OpenLobby()
    {
        AppMaster.Checking();
        Chance.Show.Seed(1);
        AppSound.PlayRandomBGM();
    }

    /// <summary>A plain pack, and one with a great card.</summary>
    static void OpenPacks(RecordedSound sound)
    {
        OpenLobby();
        Run(sound, 1);
        foreach (int grade in new[] { 2, 5 })
        {
            var card = PlayerTBL.all.Values.First(player => player.cardGradeTID == grade);
            DraftOpenFxUI.Open([new(card.cardTID)], 0, false, 0);
            Run(sound, 8);
            FxUIBase.Destroy();
        }
    }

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

    static void Play(RecordedSound sound, PlayStyle style, Action<MatchStage> play)
    {
        using var stage = new MatchStage(1, style, sound.Step) { frameTime = frame };
        play(stage);
        foreach (string fault in stage.watcher.faults.Select(fault => fault.ToString()!))
            Console.WriteLine(fault);
    }

    public static RecordedSound Record(string name)
    {
        // What an earlier recording left playing belongs to its own mixer.
        AppSound.StopBGMSound();
        for (int i = 0; i < 20; i++)
            World.Step(0.1f);
        var sound = new RecordedSound();
        Host.platform = new HeadlessPlatform { sound = sound };
        all[name](sound);
        return sound;
    }
}
