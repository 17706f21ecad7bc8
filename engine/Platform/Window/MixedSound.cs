using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Engine;

/// <summary>Mixes all sounds that play. The sound library reads their clips.</summary>
unsafe class MixedSound(Mixer mixer) : ISoundOutput
{
    public const int rate = 44100;

    /// <summary>Seconds. Short clips must be heard with the picture, so they are kept. A longer one would hold up the frame, and fill the memory.</summary>
    const float longestKept = 2;

    protected readonly Mixer mixer = mixer;
    readonly ConditionalWeakTable<AudioClip, Task<short[]>> read = [];

    public virtual int Play(AudioClip clip, float volume, bool loop) => clip.isSilent ? 0 : mixer.Play(Samples(clip), volume, loop);

    protected Task<short[]> Samples(AudioClip clip) =>
        clip.length > longestKept ? Task.Run(() => Read(clip)) : read.GetValue(clip, static clip => Task.FromResult(Read(clip)));

    static short[] Read(AudioClip clip)
    {
        var wave = clip.wave is { } file ? Raylib.LoadWaveFromMemory(clip.isPacked ? ".qoa" : ".wav", file) : default;
        if (!Raylib.IsWaveValid(wave))
        {
            Log.Error($"the sound '{clip.name}' can't be read");
            return [];
        }
        // The library's filter starts from silence, which would tick each time that a loop begins again. So the end of the sound goes through
        // the filter first, and is cut off afterwards.
        uint lead = Math.Min(wave.SampleRate / 10, wave.SampleCount),
            frame = wave.Channels * wave.SampleSize / 8,
            size = wave.SampleCount * frame,
            skip = lead * rate / wave.SampleRate;
        byte* led = (byte*)Raylib.MemAlloc(size + lead * frame);
        Buffer.MemoryCopy((byte*)wave.Data + size - lead * frame, led, lead * frame, lead * frame);
        Buffer.MemoryCopy(wave.Data, led + lead * frame, size, size);
        Raylib.MemFree(wave.Data);
        wave.Data = led;
        wave.SampleCount += lead;
        Raylib.WaveFormat(ref wave, rate, 16, 2);
        var samples = new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2)[((int)skip * 2)..].ToArray();
        Raylib.UnloadWave(wave);
        return samples;
    }

    public void SetVolume(int handle, float volume) => mixer.SetVolume(handle, volume);

    public void SetPaused(int handle, bool paused) => mixer.SetPaused(handle, paused);

    public void Stop(int handle) => mixer.Stop(handle);
}
