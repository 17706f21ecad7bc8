using Bench.Matches;
using Engine;
using Match;

namespace Bench.Sounds;

/// <summary>Records what a listener would hear, without a sound device.</summary>
static class SoundBench
{
    const string folder = "artifacts/sound";
    const float frame = Clock.fixedDelta;
    const int usualSeed = 1;

    [Command(
        "sound",
        "[NAME...] [SEED...]: records the lobby, a pack, a staged inning, a home run and more into artifacts/sound, with their loudness and what began when; each seed has other teams and chances"
    )]
    static int Run(string[] args)
    {
        Engine.Log.enabled = false;
        Raylib_cs.Raylib.SetTraceLogLevel(Raylib_cs.TraceLogLevel.Warning);
        int[] seeds = [.. args.Where(arg => int.TryParse(arg, out _)).Select(int.Parse).DefaultIfEmpty(usualSeed)];
        string[] names = [.. args.Where(all.ContainsKey)];
        Console.WriteLine($"{"", -12}{"seconds", 8}{"LUFS", 8}{"loudest", 9}{"peak", 6}{"longest silence", 17}");
        foreach (var (name, seed) in from name in names.Length > 0 ? names : [.. all.Keys] from seed in seeds select (name, seed))
        {
            var sound = Record(name, seed);
            var heard = sound.recording;
            string file = seed == usualSeed ? name : $"{name}-{seed}";
            heard.Save($"{folder}/{file}.wav");
            File.WriteAllLines($"{folder}/{file}.txt", sound.log);
            Console.WriteLine(
                FormattableString.Invariant(
                    $"{file, -12}{heard.seconds, 8:0.0}{heard.loudness, 8:0.0}{heard.loudest, 9:0.0}{heard.peak, 6:0.00}{heard.LongestBelow(-50), 15:0.0} s"
                )
            );
        }
        return 0;
    }

    static readonly Dictionary<string, Action<RecordedSound, int>> all = new()
    {
        ["lobby"] = static (sound, seed) =>
        {
            OpenLobby(seed);
            Run(sound, 60);
        },
        ["pack"] = OpenPacks,
        ["opening"] = static (sound, seed) =>
            Play(sound, seed, PlayStyle.PlayAll, static (_, stage) => stage.RunUntil(() => stage.state == GameStateType.BatterAdmission)),
        ["inning"] = static (sound, seed) => Play(sound, seed, PlayStyle.AI, PlayInning),
        ["home-run"] = static (sound, seed) => Play(sound, seed, PlayStyle.AI, PlayHomeRun),
        ["win"] = static (sound, seed) => Play(sound, seed, PlayStyle.AI, PlayLastOut),
    };

    static void Run(RecordedSound sound, float seconds)
    {
        for (float time = 0; time < seconds; time += frame)
            sound.Step(frame);
    }

    static void OpenLobby(int seed)
    {
        AppMaster.Checking();
        Chance.Show.Seed(seed);
        AppSound.PlayRandomBGM();
    }

    /// <summary>A plain pack, and one with a great card.</summary>
    static void OpenPacks(RecordedSound sound, int seed)
    {
        OpenLobby(seed);
        Run(sound, 1);
        foreach (int grade in new[] { 2, 5 })
        {
            var card = PlayerTBL.all.Values.First(player => player.cardGradeTID == grade);
            DraftOpenFxUI.Open([new(card.cardTID)], 0, false, 0);
            Run(sound, 8);
            FxUIBase.Destroy();
        }
    }

    /// <summary>In a later inning the crowd has long been there, and the organ of the introduction is over.</summary>
    static void Begin(RecordedSound sound, MatchStage stage, Situation situation)
    {
        stage.RunUntil(() => stage.state != GameStateType.None);
        AppSound.StopBGMSound(BGMSoundType.InGame_Start, 0);
        Run(sound, 3);
        sound.StartAnew();
        stage.Begin(situation);
    }

    static void PlayHomeRun(RecordedSound sound, MatchStage stage)
    {
        Begin(sound, stage, new() { half = InningType.Bottom, inning = 6 });
        stage.Play(new());
        stage.Play(new() { hit = BattedBall.Fly(-24, 128) });
        stage.RunUntil(() => stage.state == GameStateType.Ready2Hit);
    }

    static void PlayLastOut(RecordedSound sound, MatchStage stage)
    {
        Begin(
            sound,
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

    static void PlayInning(RecordedSound sound, MatchStage stage)
    {
        Begin(sound, stage, new() { half = InningType.Bottom, inning = 3 });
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

    static void Play(RecordedSound sound, int seed, PlayStyle style, Action<RecordedSound, MatchStage> play)
    {
        using var stage = new MatchStage(seed, style, sound.Step) { frameTime = frame };
        play(sound, stage);
        foreach (string fault in stage.watcher.faults.Select(fault => fault.ToString()!))
            Console.WriteLine(fault);
    }

    public static RecordedSound Record(string name, int seed = usualSeed)
    {
        // What an earlier recording left playing belongs to its own mixer.
        AppSound.StopBGMSound();
        for (int i = 0; i < 20; i++)
            World.Step(0.1f);
        var sound = new RecordedSound();
        Host.platform = new HeadlessPlatform { sound = sound };
        all[name](sound, seed);
        return sound;
    }
}
