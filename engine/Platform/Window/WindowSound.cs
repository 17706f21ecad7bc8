using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Mixes all sounds into one stream, so that loops have no gap. Without a sound device it plays nothing.</summary>
sealed unsafe class WindowSound : ISoundOutput, IDisposable
{
    const int rate = 44100;

    sealed class Voice
    {
        public required int handle;
        public required short[] samples;
        public required bool loops;
        public volatile float volume;
        public volatile bool isPaused;
        public int at;
        public float shown;
    }

    static readonly Lock gate = new();
    static readonly List<Voice> voices = [];

    readonly ConditionalWeakTable<AudioClip, short[]> read = [];
    readonly AudioStream stream;
    readonly bool isReady;
    int last;

    public WindowSound()
    {
        Raylib.InitAudioDevice();
        isReady = Raylib.IsAudioDeviceReady();
        if (!isReady) return;
        stream = Raylib.LoadAudioStream(rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Mix);
        Raylib.PlayAudioStream(stream);
    }

    public int Play(AudioClip clip, float volume, bool loop)
    {
        if (!isReady || clip.wave == null) return 0;
        var samples = read.GetValue(clip, Read);
        if (samples.Length == 0) return 0;
        var voice = new Voice { handle = ++last, samples = samples, loops = loop, volume = volume, shown = volume };
        lock (gate) voices.Add(voice);
        return voice.handle;
    }

    static short[] Read(AudioClip clip)
    {
        var wave = Raylib.LoadWaveFromMemory(".wav", clip.wave!);
        if (!Raylib.IsWaveValid(wave))
        {
            Log.Error($"the sound '{clip.name}' can't be read");
            return [];
        }
        Raylib.WaveFormat(ref wave, rate, 16, 2);
        var samples = new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2).ToArray();
        Raylib.UnloadWave(wave);
        return samples;
    }

    static void Change(int handle, Action<Voice> change)
    {
        lock (gate)
            if (voices.Find(v => v.handle == handle) is { } voice) change(voice);
    }

    public void SetVolume(int handle, float volume) => Change(handle, v => v.volume = volume);
    public void SetPaused(int handle, bool paused) => Change(handle, v => v.isPaused = paused);
    public void Stop(int handle) => Change(handle, v => voices.Remove(v));

    /// <summary>Runs on the sound device's own thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Mix(void* buffer, uint frames)
    {
        var into = new Span<float>(buffer, (int)frames * 2);
        into.Clear();
        lock (gate)
            for (int i = voices.Count - 1; i >= 0; i--)
                if (!voices[i].isPaused && !Add(voices[i], into)) voices.RemoveAt(i);
        foreach (ref float s in into) s = Math.Clamp(s, -1, 1);
    }

    /// <summary>False when the sound has ended.</summary>
    static bool Add(Voice voice, Span<float> into)
    {
        // The volume glides, or its steps would click.
        float step = (voice.volume - voice.shown) / into.Length, volume = voice.shown;
        for (int i = 0; i < into.Length; i++)
        {
            if (voice.at >= voice.samples.Length)
            {
                if (!voice.loops) return false;
                voice.at = 0;
            }
            into[i] += voice.samples[voice.at++] * (volume += step) / 32768f;
        }
        voice.shown = voice.volume;
        return true;
    }

    public void Dispose()
    {
        lock (gate) voices.Clear();
        if (!isReady) return;
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }
}
