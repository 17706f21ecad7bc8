/*
 * Checks that a playing program is heard again after its PulseAudio server was killed and started
 * anew. Without a folder as argument, Run is the tester; with one it is the player, which the
 * tester starts as a second process of the same program. ComesBack gives server, player and
 * recorder one temporary folder as XDG_RUNTIME_DIR, so that they meet there, then waits for sound
 * before and after it replaces the server.
 */
using System.Diagnostics;
using Engine;

namespace Bench.Sounds;

/// <summary>Restarts a desktop's sound server (PulseAudio, one of its own) under a program that plays, and looks whether it is heard again.</summary>
static class SoundServer
{
    const string folderVariable = "XDG_RUNTIME_DIR";

    [Command("sound-server", "whether sound comes back after a restart of the sound server; needs pulseaudio")]
    static int Run(string[] args)
    {
        if (args.Length > 1)
            return Play(args[1]);
        // Without it, the game copies the sound library into its own folder.
        bool comesBack = ComesBack("with a temporary folder", Path.GetTempPath());
        // The operator &= doesn't stop early, so the second round runs and prints even when the
        // first has failed.
        comesBack &= ComesBack("without one", "/missing");
        return comesBack ? 0 : 1;
    }

    static bool ComesBack(string title, string temporary)
    {
        Console.WriteLine(title);
        string folder = Directory.CreateTempSubdirectory("pennant-sound").FullName;
        try
        {
            var server = Start(folder);
            // The sound library looks for the server in the environment that a program starts with.
            using var player = Process.Start(
                new ProcessStartInfo(Environment.ProcessPath!, ["sound-server", folder])
                {
                    Environment = { [folderVariable] = folder, ["TMPDIR"] = temporary },
                }
            )!;
            bool isHeard = Await("before the restart", () => IsHeard(folder));
            End(server);
            server = Start(folder);
            bool isHeardAgain = Await("after the restart", () => IsHeard(folder));
            // The player would go on until its minute is over. It has to end before its data
            // folder is deleted below.
            player.Kill();
            End(server);
            return isHeard && isHeardAgain;
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    /// <summary>A hum, for a minute at most.</summary>
    static int Play(string home)
    {
        Host.dataFolder = home;
        using var speakers = new WindowSound();
        byte[] wave = File.ReadAllBytes("assets/Sound/Match/Crowd/crowd.wav");
        speakers.Play(AudioClip.FromWave("crowd", wave)!, 1, true);
        Thread.Sleep(TimeSpan.FromMinutes(1));
        return 0;
    }

    static Process Start(string folder)
    {
        // With -n the server loads only the modules named by -L: the socket for its clients and a
        // sink that needs no sound card. The idle time of -1 keeps it from ending while nobody is
        // connected.
        string options = "-n --daemonize=no --use-pid-file=no --exit-idle-time=-1 --log-target=null";
        var server = Process.Start(
            new ProcessStartInfo("pulseaudio", $"{options} -L module-native-protocol-unix -L module-null-sink")
            {
                Environment = { [folderVariable] = folder, ["HOME"] = folder },
            }
        )!;
        Await("the server", () => File.Exists(Path.Combine(folder, "pulse", "native")));
        return server;
    }

    static void End(Process server)
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
    }

    static bool Await(string what, Func<bool> isDone)
    {
        var clock = Stopwatch.StartNew();
        while (!isDone())
        {
            // The limit is looked at only after a failed try, so isDone runs at least once, and a
            // slow try can stretch the wait past 20 seconds.
            if (clock.Elapsed.TotalSeconds > 20)
            {
                Console.WriteLine($"{what}: nothing");
                return false;
            }
            Thread.Sleep(100);
        }
        Console.WriteLine(FormattableString.Invariant($"{what}: there after {clock.Elapsed.TotalSeconds:0.0} s"));
        return true;
    }

    /// <summary>Records what the server's speakers play for half a second.</summary>
    static bool IsHeard(string folder)
    {
        using var record = Process.Start(
            new ProcessStartInfo("timeout", "0.5 parec --raw --format=s16le")
            {
                Environment = { [folderVariable] = folder, ["HOME"] = folder },
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            }
        )!;
        using var heard = new MemoryStream();
        // This returns when the pipe closes, which is when timeout has ended parec.
        record.StandardOutput.BaseStream.CopyTo(heard);
        // Silence in signed 16-bit samples is nothing but zero bytes, so a single other byte
        // counts as sound. Without a server no bytes come, and the answer is false.
        return heard.ToArray().Any(one => one != 0);
    }
}
