/*
 * Plays one match for each seed in a row and turns what was seen into printed lines and an exit
 * code. Run builds a fresh stage for every seed, lets the observers look at the states of play,
 * and gathers the watcher's faults and the scorer's results. After the loop Simulate fills a third
 * tally from quick matches, and PrintRates sets the three tallies side by side. The preferences go
 * to a temporary folder, which is set up before the first stage and deleted at the end.
 */
using System.Diagnostics;
using Engine;
using Match;

namespace Bench.Matches;

/// <summary>Plays seeded matches headless under the watcher, and prints what broke, the rates of play and the speed.</summary>
static class MatchBench
{
    /// <summary>For a team and a game where it isn't a rate. The season's bench has those that it can count, too.</summary>
    static readonly Dictionary<string, (double least, double most)> realLeague = new(SeasonBench.realLeague)
    {
        ["walks"] = (0.075, 0.092),
        ["hit-batters"] = (0.33, 0.47),
        ["ground-outs"] = (7.4, 8.8),
        ["air-outs"] = (8.2, 9.8),
    };

    [Command("matches", "N [FIRST-SEED] [simul|kept|league]: plays N matches under the watcher; prints faults, rates and speed")]
    static int Run(string[] args)
    {
        // Both numbers are read by their place, so a word such as simul has to come after the two
        // of them, as in "matches 50 1 simul".
        int count = args.Length > 1 ? int.Parse(args[1]) : 200;
        int firstSeed = args.Length > 2 ? int.Parse(args[2]) : 1;
        var style = args.Contains("simul") ? PlayStyle.Simul : PlayStyle.AI;
        Engine.Log.enabled = false;
        Host.dataFolder = Directory.CreateTempSubdirectory("pennant-").FullName;
        Prefs.file = Path.Combine(Host.dataFolder, "preferences.json");
        MatchRates played = new(),
            tied = new(),
            simulated = new();
        var faults = new List<Fault>();
        var steps = new StepTimes();
        var sights = new PlaySights();
        var choices = new PlayChoices();
        var playRates = new PlayRates();
        var runners = new RunnerWatch(playRates);
        var shifts = new ShiftTrial(playRates);
        var atBats = new AtBatWatch(playRates, shifts);
        var clock = new Stopwatch();
        int broken = 0,
            brokenInPlay = 0;
        // In the window the loading waits for this.
        Bodies.Repertoire.PrepareInBackground().Wait();
        GameLoadScene.PrepareCode().Wait();
        for (int seed = firstSeed; seed < firstSeed + count; seed++)
        {
            bool isLeague = args.Contains("league");
            // Disposed at the end of each pass, so one match is taken down before the next is
            // built. The style reaches only a MatchStage.
            using var stage = isLeague || args.Contains("kept") ? new KeptStage(seed, isLeague) : new MatchStage(seed, style);
            // What the last match left would be collected in this one.
            GC.Collect();
            // Started once the stage is built and the garbage collected, so seconds-a-match leaves
            // those out, but it includes the observers' work.
            clock.Start();
            steps.Measure(
                stage,
                state =>
                {
                    sights.Look(state);
                    choices.Look(state);
                    runners.Look(state);
                    atBats.Look(state);
                }
            );
            clock.Stop();
            // Counts matches and not faults: a match with five faults adds 1.
            broken += stage.watcher.faults.Count > 0 ? 1 : 0;
            brokenInPlay += stage.watcher.faults.Exists(static fault => !fault.isOnlyLooks) ? 1 : 0;
            faults.AddRange(stage.watcher.faults);
            if (Match.Instance.dataMgr!.gameResult is { isValid: true } result)
            {
                played.AddGame(result, static _ => true);
                // Takes from the same result only the half-innings that began with the score
                // level.
                tied.AddGame(result, static lead => lead == 0);
            }
        }
        shifts.Run();
        Simulate(simulated, firstSeed);
        PrintFaults(faults);
        Console.WriteLine($"broken {broken}");
        Console.WriteLine($"broken-beyond-looks {brokenInPlay}");
        PrintRates(played, tied, simulated);
        playRates.Print();
        sights.Print(count);
        choices.Print(count);
        EyeTrial.Print();
        Console.WriteLine(FormattableString.Invariant($"seconds-a-match {clock.Elapsed.TotalSeconds / count:F2}"));
        steps.Print();
        Directory.Delete(Host.dataFolder, true);
        // A fault that is only of looks fails the run too, while a rate outside its range does
        // not.
        return broken == 0 ? 0 : 1;
    }

    static void Simulate(MatchRates rates, int firstSeed)
    {
        const int games = 200;
        for (int seed = firstSeed; seed < firstSeed + games; seed++)
        {
            var data = MatchStage.BuildMatch(seed, PlayStyle.Quick);
            // The result is read only after Simulate has returned true. A match without a valid
            // one is left out, so fewer than 200 may count.
            if (Match.Instance.Simulate(data) && data.gameResult.isValid)
                rates.AddGame(data.gameResult, static _ => true);
        }
    }

    static void PrintFaults(List<Fault> faults)
    {
        const int examples = 3;
        foreach (var rule in faults.GroupBy(static fault => fault.rule).OrderByDescending(static rule => rule.Count()))
        {
            Console.WriteLine($"{rule.Count()} x {rule.Key}");
            // Faults with the same detail are shown once, at the first place they came up, though
            // the count above includes them all.
            foreach (var fault in rule.DistinctBy(static fault => fault.detail).Take(examples))
                Console.WriteLine($"    {fault.where}: {fault.detail}");
        }
    }

    static void PrintRates(MatchRates played, MatchRates tied, MatchRates simulated)
    {
        foreach (var (all, whileTied, bySimulator) in played.List().Zip(tied.List(), simulated.List()))
        {
            // How often runners are out on the bases follows from the rules by which they go, whatever the tables say.
            bool hasRange = realLeague.TryGetValue(all.name, out var real);
            // Both ends belong to the range: walks of 0.092 pass and 0.093 are marked. Without
            // hasRange a missing name would be measured against 0 to 0. A rate that is NaN, for
            // want of games, is never marked.
            string range = hasRange ? FormattableString.Invariant($"real {real.least} to {real.most}; ") : "",
                outside = hasRange && (all.value < real.least || all.value > real.most) ? " OUTSIDE" : "";
            Console.WriteLine(
                FormattableString.Invariant(
                    $"{$"{all.name} {all.value:F3}", -24} ({range}tied innings {whileTied.value:F3}, simulator {bySimulator.value:F3}){outside}"
                )
            );
        }
    }
}
