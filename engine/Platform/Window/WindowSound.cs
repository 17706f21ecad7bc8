using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The speakers. All sounds go through one stream, so that loops have no gap. Without a sound device nothing is heard.</summary>
sealed unsafe class WindowSound : MixedSound, IDisposable
{
    /// <summary>The library plays a stream on both sides at this part of its volume.</summary>
    const float shareOfASide = 0.6875f;

    /// <summary>The device asks for sound on a thread of its own, through a plain function.</summary>
    static readonly Mixer speakers = new();
    static long askedAt;

    /// <summary>Seconds. A device that has asked for no sound for so long is gone, as after a restart of the sound server.</summary>
    const double patience = 1;

    readonly AudioStream stream;
    readonly bool isReady;

    public WindowSound()
        : base(speakers)
    {
        if (!HasDevice())
            return;
        Raylib.InitAudioDevice();
        isReady = Raylib.IsAudioDeviceReady();
        if (!isReady)
            return;
        stream = Raylib.LoadAudioStream(rate, 32, 2);
        Raylib.SetAudioStreamVolume(stream, 1 / shareOfASide);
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
    static void Mix(void* buffer, uint frames)
    {
        Volatile.Write(ref askedAt, Stopwatch.GetTimestamp());
        speakers.Mix(new(buffer, (int)frames * 2));
    }

    public override int Play(AudioClip clip, float volume, bool loop) => isReady ? base.Play(clip, volume, loop) : 0;

    public void Dispose()
    {
        mixer.StopAll();
        // The library would wait forever for a device that is gone, and the game would not end.
        if (!isReady || Stopwatch.GetElapsedTime(Volatile.Read(ref askedAt)).TotalSeconds > patience)
            return;
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }
}
