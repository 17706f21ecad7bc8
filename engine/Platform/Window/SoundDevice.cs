using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>
/// A connection to the speakers. When the desktop's sound server restarts it is lost, and the sound library can neither use nor close it
/// again. As a library holds one connection only, the next one is made by a fresh copy of it, and the lost one is left alone.
/// </summary>
sealed unsafe class SoundDevice
{
    /// <summary>The library plays a stream on both sides at this part of its volume.</summary>
    const float shareOfASide = 0.6875f;

    /// <summary>Seconds. A device that has asked for no sound for this long is lost.</summary>
    const double patience = 1;

    static Mixer? source;
    static long askedAt;

    readonly nint library;
    readonly AudioStream stream;

    public bool isLost => Stopwatch.GetElapsedTime(Volatile.Read(ref askedAt)).TotalSeconds > patience;

    SoundDevice(nint library)
    {
        this.library = library;
        stream = ((delegate* unmanaged[Cdecl]<uint, uint, uint, AudioStream>)Find("LoadAudioStream"))(MixedSound.rate, 32, 2);
        ((delegate* unmanaged[Cdecl]<AudioStream, float, void>)Find("SetAudioStreamVolume"))(stream, 1 / shareOfASide);
        ((delegate* unmanaged[Cdecl]<AudioStream, delegate* unmanaged[Cdecl]<void*, uint, void>, void>)Find("SetAudioStreamCallback"))(
            stream,
            &Mix
        );
        Volatile.Write(ref askedAt, Stopwatch.GetTimestamp());
        Do("PlayAudioStream");
    }

    /// <summary>Null without a device.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        source = mixer;
        return HasDevice() ? Open(NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null)) : null;
    }

    static SoundDevice? Open(nint library)
    {
        ((delegate* unmanaged[Cdecl]<void>)NativeLibrary.GetExport(library, "InitAudioDevice"))();
        bool isReady = ((delegate* unmanaged[Cdecl]<byte>)NativeLibrary.GetExport(library, "IsAudioDeviceReady"))() != 0;
        return isReady ? new(library) : null;
    }

    /// <summary>On Linux without a sound system, probing for a device floods the console with errors.</summary>
    static bool HasDevice() =>
        !OperatingSystem.IsLinux()
        || Directory.Exists("/dev/snd")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/none", "pulse/native"));

    /// <summary>The connection that follows a lost one; null while there is none. Other systems than Linux see to it themselves.</summary>
    public SoundDevice? Reopen()
    {
        if (!OperatingSystem.IsLinux() || !HasDevice())
            return null;
        // Should the old one work again, both would ask the mixer for sound, and each would get only a part of it.
        Do("StopAudioStream");
        // The folder for temporary files may be full, or nothing in it may run.
        foreach (string folder in new[] { Path.GetTempPath(), Host.dataFolder })
            if (TryCopyLibrary(folder, out nint fresh))
            {
                ((delegate* unmanaged[Cdecl]<int, void>)NativeLibrary.GetExport(fresh, "SetTraceLogLevel"))((int)TraceLogLevel.None);
                var next = Open(fresh);
                if (next == null)
                    NativeLibrary.Free(fresh);
                return next;
            }
        return null;
    }

    /// <summary>Loads the sound library once more, from a copy that is deleted at once.</summary>
    static bool TryCopyLibrary(string folder, out nint library)
    {
        string copy = Path.Combine(folder, Path.GetRandomFileName());
        library = 0;
        try
        {
            using var process = Process.GetCurrentProcess();
            string original = process.Modules.Cast<ProcessModule>().First(one => one.ModuleName.Contains("raylib.so")).FileName;
            File.Copy(original, copy);
            library = NativeLibrary.Load(copy);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or DllNotFoundException)
        {
            Log.Warning($"the lost sound can't come back by way of {folder}: {e.Message}");
            return false;
        }
        finally
        {
            if (File.Exists(copy))
                File.Delete(copy);
        }
    }

    /// <summary>The library would wait forever for a device that is lost, and the game would not end.</summary>
    public void Close()
    {
        if (isLost)
            return;
        Do("StopAudioStream");
        Do("UnloadAudioStream");
        ((delegate* unmanaged[Cdecl]<void>)Find("CloseAudioDevice"))();
    }

    void Do(string toStream) => ((delegate* unmanaged[Cdecl]<AudioStream, void>)Find(toStream))(stream);

    nint Find(string function) => NativeLibrary.GetExport(library, function);

    /// <summary>The device asks for sound on a thread of its own, through a plain function.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Mix(void* buffer, uint frames)
    {
        Volatile.Write(ref askedAt, Stopwatch.GetTimestamp());
        source!.Mix(new(buffer, (int)frames * 2));
    }
}
