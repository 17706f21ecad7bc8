using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The speakers. All sounds go through one stream, so that loops have no gap. Without a sound device nothing is heard.</summary>
sealed unsafe class WindowSound : ISoundOutput, IDisposable
{
    const int rate = 44100;
    static readonly Mixer mixer = new();

    readonly ConditionalWeakTable<AudioClip, short[]> read = [];
    readonly AudioStream stream;
    readonly bool isReady;

    public WindowSound()
    {
        if (!HasDevice())
            return;
        Raylib.InitAudioDevice();
        isReady = Raylib.IsAudioDeviceReady();
        if (!isReady)
            return;
        stream = Raylib.LoadAudioStream(rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Mix);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>On Linux without a sound system, probing for a device floods the console with errors.</summary>
    static bool HasDevice() =>
        !OperatingSystem.IsLinux()
        || Directory.Exists("/dev/snd")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/none", "pulse/native"));

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Mix(void* buffer, uint frames) => mixer.Mix(new(buffer, (int)frames * 2));

    public int Play(AudioClip clip, float volume, bool loop) =>
        isReady && clip.wave != null ? mixer.Play(read.GetValue(clip, Read), volume, loop) : 0;

    static short[] Read(AudioClip clip)
    {
        var wave = Raylib.LoadWaveFromMemory(".wav", clip.wave!);
        if (!Raylib.IsWaveValid(wave))
        {
            Log.Error($"the sound '{clip.name}' can't be read");
            return [];
        }
        // The library's filter starts empty, which would tick at each return of a loop: the sound's end runs through it first.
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

    public void Dispose()
    {
        mixer.StopAll();
        if (!isReady)
            return;
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }
}
