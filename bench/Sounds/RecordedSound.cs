using Engine;

namespace Bench.Sounds;

/// <summary>Keeps what a listener would hear, mixed as for the speakers. It goes by the game's clock, not by a device.</summary>
sealed class RecordedSound() : MixedSound(new() { gain = Mixer.gameGain })
{
    readonly List<float> heard = [];

    /// <summary>Left and right take turns.</summary>
    public Recording recording => new([.. heard]);

    /// <summary>What began when, and how loud.</summary>
    public readonly List<string> log = [];

    /// <summary>All clips are read before they are played, so that each run sounds the same.</summary>
    public override int Play(AudioClip clip, float volume, bool loop)
    {
        if (clip.isSilent)
            return 0;
        log.Add(FormattableString.Invariant($"{heard.Count / 2.0 / rate, 6:0.0}  {clip.name} {volume:0.00}"));
        return mixer.Play(Samples(clip).Result, volume, loop);
    }

    /// <summary>The recording begins here. What is playing goes on.</summary>
    public void StartAnew()
    {
        heard.Clear();
        log.Clear();
    }

    /// <summary>A frame of the game, as long as it is heard.</summary>
    public void Step(float seconds)
    {
        World.Step(seconds);
        var piece = new float[(int)MathF.Round(seconds * rate) * 2];
        mixer.Mix(piece);
        heard.AddRange(piece);
    }
}
