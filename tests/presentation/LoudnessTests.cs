/*
 * Measures recorded sound: the levels of whole scenes, the seams of looped clips, and how long
 * decoded samples stay in memory. The first test records scenes through SoundBench, the second
 * plays each looped clip past its end into a RecordedSound, and the third plays a clip through a
 * real mixer and watches its samples by a weak reference.
 */
using System.Runtime.CompilerServices;
using Bench.Sounds;
using Engine;

namespace Tests;

/// <summary>What comes out of the speakers at the volumes that a new player has.</summary>
public sealed class LoudnessTests : EngineTest
{
    /// <summary>
    /// The level below which a stretch counts as silence.
    /// </summary>
    const double unheard = -50;

    [Fact]
    public void A_home_run_is_the_loudest_moment_and_the_stands_are_never_silent()
    {
        // Each scene is recorded once, and all the checks below share the recordings.
        var heard = new[] { "lobby", "pack", "opening", "home-run", "win" }.ToDictionary(
            name => name,
            name => SoundBench.Record(name).recording
        );
        Assert.All(heard.Values, one => Assert.InRange(one.LongestBelow(unheard), 0, 0.3));
        // Above this the mixer rounds the peaks off.
        Assert.All(heard.Values, one => Assert.InRange(one.peak, 0.1, 0.85));
        // The two ranges overlap from -23 to -21, so they bound each scene but set no order
        // between them.
        Assert.InRange(heard["lobby"].loudness, -25, -21);
        Assert.InRange(heard["opening"].loudness, -23, -18);
        Assert.Equal("home-run", heard.MaxBy(one => one.Value.loudest).Key);
    }

    [Fact]
    public void Loops_return_to_their_beginning_without_a_click()
    {
        Load(SoundListTBL.Inst);
        SoundData?[] all =
        [
            .. Enum.GetValues<BGMSoundType>()
                .Except([BGMSoundType.Max])
                .Select(type => SoundListTBL.GetSound(SoundGroupType.BGM, (int)type)),
            .. Enum.GetValues<EffectSoundType>()
                .Except([EffectSoundType.Max])
                .Select(type => SoundListTBL.GetSound(SoundGroupType.Effect, (int)type)),
        ];
        // A type without a row comes back as null, and the pattern drops it as well.
        string[] loops = [.. all.Where(row => row is { loop: true }).Select(row => row!.filepath)];
        Assert.NotEmpty(loops);
        Assert.All(
            loops,
            file =>
            {
                var clip = AssetManager.LoadAsset<AudioClip>($"Sound/{file}", false)!;
                var sound = new RecordedSound();
                sound.Play(clip, 1, true);
                // One second past the end, so that the recording contains the return to the
                // beginning.
                sound.Step(clip.length + 1);
                var seam = sound.recording.Part(clip.length - 0.01, clip.length + 0.01);
                // The 20 ms round the seam are measured against the clip's own last second, so a
                // rough loop is allowed a rougher seam than a smooth one. The clip has to be at
                // least a second long for this.
                var usual = sound.recording.Part(clip.length - 1, clip.length - 0.01);
                Assert.InRange(seam.sharpest, 0, usual.sharpest);
            }
        );
    }

    sealed class Speakers() : MixedSound(new())
    {
        /// <summary>Plays a clip to its end, and tells where its samples were.</summary>
        [MethodImpl(MethodImplOptions.NoInlining)]
        public WeakReference Hear(AudioClip clip)
        {
            // This array must not become a local of the test, where it could keep the samples
            // alive; hence a method that is not inlined and returns only a weak reference.
            var samples = Samples(clip).Result;
            mixer.Play(samples, 1, false);
            // Two values more than the clip has, so that its voice runs out and the mixer can let
            // go of it.
            mixer.Mix(new float[samples.Length + 2]);
            return new(samples);
        }
    }

    [Theory]
    [InlineData("Sound/CheerSong/chant_home_1", false)]
    [InlineData("Sound/Match/hit_1", true)]
    public void Only_short_sounds_stay_in_memory(string file, bool stays)
    {
        var clip = AssetManager.LoadAsset<AudioClip>(file, false)!;
        var speakers = new Speakers();
        var samples = speakers.Hear(clip);
        // The thread that read the file may hold them for a moment longer.
        bool isGone = SpinWait.SpinUntil(
            () =>
            {
                // Collects once per try. A clip that should stay gets a single try, as a timeout
                // of 0 still asks the condition once; the other has up to 10 s.
                GC.Collect();
                return !samples.IsAlive;
            },
            TimeSpan.FromSeconds(stays ? 0 : 10)
        );
        Assert.Equal(stays, !isGone);
        // Samples that vanished only because their clip or speakers were collected would prove
        // nothing.
        GC.KeepAlive(clip);
        GC.KeepAlive(speakers);
    }
}
