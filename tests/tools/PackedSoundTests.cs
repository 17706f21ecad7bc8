/*
 * Packs two of the game's waves and checks their size, their length and, after decoding both forms
 * through Raylib, how far the samples have moved.
 */
using Engine;
using Raylib_cs;
using Tools;

namespace Tests.Tools;

public unsafe class PackedSoundTests
{
    [Theory]
    [InlineData("BGM/match_start")]
    [InlineData("UI/ok")]
    public void A_packed_sound_is_a_quarter_as_long_and_sounds_the_same(string name)
    {
        byte[] wave = File.ReadAllBytes(Path.Combine(Output.SourceRoot(), "assets", "Sound", name + ".wav")),
            packed = PackedSound.Pack(wave);
        Assert.InRange(packed.Length, 1, wave.Length / 4);
        Assert.Equal(AudioClip.FromWave(name, wave)!.length, AudioClip.FromPacked(name, packed)!.length, 0.001f);

        // Sums of squares over all samples. The lower bound of 25 decibels means that the signal
        // has about 316 times the power of the error.
        double signal = 0,
            noise = 0;
        short[] before = Samples(".wav", wave),
            after = Samples(".qoa", packed);
        Assert.Equal(before.Length, after.Length);
        for (int i = 0; i < before.Length; i++)
            (signal, noise) = (signal + before[i] * before[i], noise + Math.Pow(before[i] - after[i], 2));
        // Decibels. A wrong bit makes it fall below zero.
        Assert.InRange(10 * Math.Log10(signal / noise), 25, 200);
    }

    /// <summary>As the game's own reader has them.</summary>
    static short[] Samples(string ending, byte[] file)
    {
        var read = Raylib.LoadWaveFromMemory(ending, file);
        // The samples of all channels lie in one block. They are copied out before UnloadWave
        // frees it.
        var samples = new ReadOnlySpan<short>(read.Data, (int)(read.SampleCount * read.Channels)).ToArray();
        Raylib.UnloadWave(read);
        return samples;
    }
}
