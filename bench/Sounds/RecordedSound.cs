using Engine;

namespace Bench.Sounds;

/// <summary>Keeps what a listener would hear, mixed as for the speakers. It goes by the game's clock, not by a device.</summary>
sealed class RecordedSound() : MixedSound(new())
{
    readonly List<float> heard = [];

    /// <summary>Left and right take turns.</summary>
    public Recording recording => new([.. heard]);

    /// <summary>All clips are read before they are played, so that each run sounds the same.</summary>
    public override int Play(AudioClip clip, float volume, bool loop)
    {
        if (clip.wave != null)
            Samples(clip).Wait();
        return base.Play(clip, volume, loop);
    }

    public void Listen(float seconds)
    {
        var piece = new float[(int)MathF.Round(seconds * rate) * 2];
        mixer.Mix(piece);
        heard.AddRange(piece);
    }
}
