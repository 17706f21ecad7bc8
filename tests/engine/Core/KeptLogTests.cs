/*
 * Writes through Log while a KeptLog is open and checks what reaches client.log in the test's
 * folder. A KeptLog listens from its creation until it is disposed, so each test writes inside a
 * using block and reads the files after it. The last test uses no file and breaks the error
 * console instead.
 */
using System.IO.Pipes;
using Engine;

namespace Tests.EngineTests;

public sealed class KeptLogTests : EngineTest
{
    string file => Path.Combine(home, "client.log");

    [Fact]
    public void A_fault_of_each_frame_takes_a_few_lines_and_hides_no_other()
    {
        using (new KeptLog(file))
        {
            Log.Warning("before");
            // The text differs in each frame by its leading time, yet must count as one fault.
            for (int frame = 1; frame <= 1000; frame++)
                Log.Error($"{frame * 0.02:f5}\tthe ball is lost");
            Log.Info("not worth it");
            Log.Error("after");
        }
        Log.Error("too late");
        TakeErrors();

        string[] lines = File.ReadAllLines(file);
        // The fault is written at its 1st, 2nd, 4th and so on to its 512th time, ten lines for
        // 1000 frames; "before" and "after" make twelve. The Info line is not kept.
        Assert.Equal(12, lines.Length);
        string start = $"{Clock.now:yyyy-MM-dd HH:mm:ss}, {Host.version}, ";
        Assert.All(lines, line => Assert.StartsWith(start, line));
        Assert.Equal([start + "warning: before", start + "error: after"], [lines[0], lines[^1]]);
        Assert.Contains("(512 times by now)", lines[^2]);
    }

    [Fact]
    public void Two_copies_of_the_game_fill_two_files_at_most()
    {
        // Each text is different, so none is folded as a repeat. Together they are about 2 MB,
        // more than one file may hold.
        string[] words = [.. Enumerable.Range(0, 400).Select(static n => new string((char)('A' + n % 26), 5000 + n))];
        using (new KeptLog(file))
        using (new KeptLog(file))
            foreach (string word in words)
                Log.Warning(word);

        Assert.Equal(["client.log", "client.log.old"], Directory.GetFiles(home).Select(Path.GetFileName).Order());
        Assert.All(Directory.GetFiles(home), static kept => Assert.InRange(new FileInfo(kept).Length, 1, 1_100_000));
        Assert.EndsWith(words[^1], File.ReadLines(file).Last());
    }

    [Fact]
    public void A_log_that_can_not_be_written_harms_nothing()
    {
        // A folder of the log's name keeps the file from being opened.
        Directory.CreateDirectory(file);
        using (new KeptLog(file))
            Log.Warning("lost");
        Assert.Empty(Directory.GetFiles(home));
    }

    /// <summary>A console that is gone fails as one does that is a file on a full disk.</summary>
    [Fact]
    public void A_console_that_takes_no_more_harms_nothing()
    {
        using var console = new AnonymousPipeServerStream(PipeDirection.Out);
        // With no reader left, each write to the pipe fails; AutoFlush makes it fail inside
        // Log.Fault and not later.
        console.DisposeLocalCopyOfClientHandle();
        var before = Console.Error;
        Console.SetError(new StreamWriter(console) { AutoFlush = true });
        try
        {
            Log.Fault("unread");
        }
        finally
        {
            // Console.Error belongs to the whole process, so other tests would meet the broken
            // pipe.
            Console.SetError(before);
        }
        Assert.Equal(["unread"], TakeErrors());
    }
}
