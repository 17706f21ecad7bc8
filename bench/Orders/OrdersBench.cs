/*
 * Runs many seeded plays and reports their faults by rule, or tells a single play in full. PlayAll
 * starts this program again several times with the command of RunPart, and each of those processes
 * plays its share of the seeds and prints a line for each fault. Launch reads these lines back
 * into one list, which PlayAll groups once all processes have ended. Prepare must run in a process
 * before its first play.
 */
using System.Diagnostics;
using Engine;

namespace Bench.Orders;

/// <summary>Plays with random orders of a user, in several processes.</summary>
static class OrdersBench
{
    const string part = "orders-part";

    [Command(
        "orders",
        "N [SEED] [PROCESSES]: plays N staged plays with random orders of a user; prints each fault with its seed; N = 1 tells the play"
    )]
    static int Run(string[] args)
    {
        // The command's name is args[0], so the numbers start at 1.
        int count = args.Length > 1 ? int.Parse(args[1]) : 1000,
            first = args.Length > 2 ? int.Parse(args[2]) : 1,
            processes = args.Length > 3 ? int.Parse(args[3]) : Math.Max(1, Environment.ProcessorCount / 2);
        var clock = Stopwatch.StartNew();
        int faults = count == 1 ? PlayOne(first) : PlayAll(count, first, processes);
        Console.WriteLine(FormattableString.Invariant($"{faults} faults in {count} plays, {clock.Elapsed.TotalSeconds:F0} s"));
        return faults == 0 ? 0 : 1;
    }

    static int PlayOne(int seed)
    {
        Prepare();
        var play = OrderedPlay.Run(seed);
        play.story.ForEach(Console.WriteLine);
        foreach (string fault in play.faults)
            Console.WriteLine($"FAULT {fault}");
        Directory.Delete(Host.dataFolder, true);
        return play.faults.Count;
    }

    static int PlayAll(int count, int first, int processes)
    {
        var faults = new List<(int seed, string rule, string detail)>();
        // ToList starts all processes before the first wait; a lazy sequence would run them one
        // after another. With first 1, count 10 and 3 processes, they play 1 4 7 10, 2 5 8 and 3 6
        // 9.
        var parts = Enumerable.Range(0, processes).Select(i => Launch(first + i, first + count, processes, faults)).ToList();
        foreach (var process in parts)
        {
            process.WaitForExit();
            // RunPart returns 0 even when it has found faults, so another code means that the
            // process itself failed. Seed 0 stands in the list for no particular play.
            if (process.ExitCode != 0)
                faults.Add((0, "a process broke off", $"exit code {process.ExitCode}"));
        }
        foreach (var rule in faults.GroupBy(static fault => fault.rule).OrderByDescending(static rule => rule.Count()))
        {
            Console.WriteLine($"{rule.Count()} x {rule.Key}");
            foreach (var (seed, _, detail) in rule.OrderBy(static fault => fault.seed).Take(12))
                Console.WriteLine($"    seed {seed}: {detail}");
        }
        return faults.Count;
    }

    /// <summary>Each process plays every so many-th seed, and writes one line for a fault.</summary>
    static Process Launch(int first, int end, int stride, List<(int, string, string)> faults) =>
        BenchProcess.Start(
            [part, $"{first}", $"{end}", $"{stride}"],
            line =>
            {
                // A line without exactly three fields is some other output and is passed over.
                if (line.Split('\t') is not [var seed, var rule, var detail])
                    return;
                // Lines of several processes may arrive at the same time, and a List doesn't bear
                // concurrent adding.
                lock (faults)
                    faults.Add((int.Parse(seed), rule, detail));
            }
        );

    [Command(part, "the part of the orders that one process plays")]
    static int RunPart(string[] args)
    {
        Prepare();
        for (int seed = int.Parse(args[1]); seed < int.Parse(args[2]); seed += int.Parse(args[3]))
            foreach (string fault in OrderedPlay.Run(seed).faults)
            {
                // Line breaks and tabs would spoil the one-line format. Only the first ": "
                // splits, so a detail may contain more of them, and the added empty string serves
                // as the detail of a fault that has none.
                string[] parts = [.. fault.ReplaceLineEndings(" ").Replace('\t', ' ').Split(": ", 2), ""];
                Console.WriteLine($"{seed}\t{parts[0]}\t{parts[1]}");
            }
        Directory.Delete(Host.dataFolder, true);
        return 0;
    }

    /// <summary>
    /// The folder must exist before the preferences are placed in it. Each play then sets a
    /// preferences file of its own there, and the caller deletes the folder after the last one.
    /// </summary>
    static void Prepare()
    {
        Log.enabled = false;
        Host.dataFolder = Directory.CreateTempSubdirectory("pennant-").FullName;
        Prefs.file = Path.Combine(Host.dataFolder, "preferences.json");
        Bodies.Repertoire.PrepareInBackground().Wait();
        GameLoadScene.PrepareCode().Wait();
    }
}
