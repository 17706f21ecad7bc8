/*
 * Plays live matches between clients and a referee through a relay, and turns the results into a
 * printed tally and an exit code. Each command maps its arguments to a function from seed to
 * Terms; up to five matches are played in this process, more are shared out among child processes.
 * A match enters the users, starts the friendly and steps the rig to the end, and collects faults,
 * box scores and corrections before the rig is disposed. A child reports back through its output
 * alone: its last line is a Tally, which the parent parses and adds up.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Bench.Relay;

/// <summary>Plays whole live matches between real clients through the relay, and holds each turn against the referee's.</summary>
static class LiveBench
{
    /// <summary>
    /// matchesOfProcess is both the limit above which Play starts child processes and the size of
    /// their shares. A child is thus asked for five matches at most and plays them itself, instead
    /// of starting children in turn.
    /// </summary>
    const int matchesOfProcess = 5,
        shownFlaws = 3,
        mostDelay = 400,
        delayStep = 50;

    /// <param name="delay">From one client to the other, in milliseconds.</param>
    /// <param name="innings">0 for a simulated match.</param>
    /// <param name="givesOrders">Both users give orders at random, too.</param>
    sealed record Terms(int seed, int delay, int innings, bool isCut = false, bool givesOrders = false)
    {
        public bool againstComputer { get; init; }
        public bool isHostIdle { get; init; }
    }

    /// <param name="faults">All that went wrong but for corrections, which are counted apart.</param>
    sealed record Outcome(int faults, int corrections, int standstills, bool boxScoresDiffer);

    /// <summary>What several matches have come to; also the last line that a process writes.</summary>
    sealed record Tally(int matches, int corrections, int differing, int standstills, int broken)
    {
        public static Tally operator +(Tally a, Tally b) =>
            new(
                a.matches + b.matches,
                a.corrections + b.corrections,
                a.differing + b.differing,
                a.standstills + b.standstills,
                a.broken + b.broken
            );

        public override string ToString() =>
            $"{matches} matches: {corrections} plays corrected, {differing} with differing box scores, {standstills} stood still; broken {broken}";

        /// <summary>
        /// Takes the runs of digits in the order in which ToString writes them, so both have to
        /// change together, and the text between must hold no digits. "5 matches: 1 plays
        /// corrected, 0 with differing box scores, 0 stood still; broken 1" gives 5, 1, 0, 0, 1. A
        /// line without " matches: " or with another count of numbers gives null.
        /// </summary>
        public static Tally? Read(string line)
        {
            int[] numbers = line.Contains(" matches: ")
                ? [.. Regex.Matches(line, @"\d+").Select(static number => int.Parse(number.Value))]
                : [];
            return numbers is [var matches, var corrections, var differing, var standstills, var broken]
                ? new(matches, corrections, differing, standstills, broken)
                : null;
        }
    }

    /// <summary>
    /// The command's name is args[0], so N stands at 1 and the first seed at 2. A missing argument
    /// or a word gives the default: in "live 3 computer" the first seed is 1.
    /// </summary>
    static int Number(string[] args, int at, int otherwise) =>
        args.Length > at && int.TryParse(args[at], out int number) ? number : otherwise;

    /// <summary>
    /// Numbers go by position, while the words are found wherever they stand: "live 4 10 200 3
    /// orders" plays the seeds 10 to 13 at 200 ms over three innings. With no arguments it plays
    /// the seeds 1 and 2 at 150 ms over nine.
    /// </summary>
    [Command(
        "live",
        "N [FIRST-SEED] [DELAY-MS] [1|3|9 INNINGS, 0: SIMULATED] [computer] [idle] [orders]: plays N live matches of real clients through the relay"
    )]
    static int Run(string[] args) =>
        Play(
            args,
            seed =>
                new(seed, Number(args, 3, 150), Number(args, 4, 9), givesOrders: args.Contains("orders"))
                {
                    againstComputer = args.Contains("computer"),
                    isHostIdle = args.Contains("idle"),
                }
        );

    /// <summary>
    /// isCut also changes what is checked: the turns are not compared, the picture is not watched,
    /// and a client may end the match in the lobby.
    /// </summary>
    [Command(
        "cuts",
        "N [FIRST-SEED] [DELAY-MS]: N live matches whose clients are cut off at any moment, and have to come back to the same turn"
    )]
    static int RunCuts(string[] args) => Play(args, seed => new(seed, Number(args, 3, 60), 9, isCut: true));

    /// <summary>
    /// The delay follows from the seed: 1 gets 50 ms, 8 gets 400, 9 gets 0 again. The modulus is
    /// one step above mostDelay so that 400 itself is reached. As it hangs on the seed and not on
    /// the place in the run, a child process plays a seed on the same terms.
    /// </summary>
    [Command(
        "live-orders",
        "N [FIRST-SEED]: N live matches of three innings at 0 to 400 ms, every third with cut connections, whose users give all kinds of orders at any moment: no play may be corrected, no box score differ, no match stand still"
    )]
    static int RunOrders(string[] args) =>
        Play(args, static seed => new(seed, seed * delayStep % (mostDelay + delayStep), 3, isCut: seed % 3 == 0, givesOrders: true));

    static int Play(string[] args, Func<int, Terms> terms)
    {
        int count = Number(args, 1, 2),
            first = Number(args, 2, 1);
        // Only PlayHere uses the terms; child processes build their own from the arguments passed
        // on to them.
        var tally = count > matchesOfProcess ? PlayInParts(args, count, first) : PlayHere(Enumerable.Range(first, count).Select(terms));
        Console.WriteLine(tally);
        // Corrections alone leave the exit code at 0. Differing box scores count among a match's
        // faults and so make it broken.
        return tally.broken == 0 ? 0 : 1;
    }

    static Tally PlayHere(IEnumerable<Terms> matches)
    {
        // The list makes each match run once, one after the other; a lazy sequence would play them
        // all again for each of the sums below.
        var outcomes = matches.Select(Play).ToList();
        return new(
            outcomes.Count,
            outcomes.Sum(static outcome => outcome.corrections),
            outcomes.Count(static outcome => outcome.boxScoresDiffer),
            outcomes.Count(static outcome => outcome.standstills > 0),
            outcomes.Count(static outcome => outcome.faults > 0)
        );
    }

    /// <summary>Each match loads three copies of the game, which stay in the memory of its process.</summary>
    static Tally PlayInParts(string[] args, int count, int first)
    {
        // The numbers up to the first word, without the command's name. Count and first seed are
        // replaced for each child, the rest is handed on: "live 12 7 150 3 computer" becomes "live
        // 5 7 150 3 computer", "live 5 12 150 3 computer" and "live 2 17 150 3 computer".
        var numbers = args.Skip(1).TakeWhile(static arg => int.TryParse(arg, out _)).ToList();
        var options = args.Skip(1 + numbers.Count);
        var total = new Tally(0, 0, 0, 0, 0);
        var output = new Lock();
        // One process for every four processors: 8 allow two at a time. Below 4 the division gives
        // 0, which ParallelOptions refuses, hence the minimum of 1.
        Parallel.ForEach(
            Enumerable.Range(first, count).Chunk(matchesOfProcess),
            new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 4) },
            seeds =>
            {
                var lines = new List<string>();
                using var process = BenchProcess.Start(
                    [args[0], $"{seeds.Length}", $"{seeds[0]}", .. numbers.Skip(2), .. options],
                    lines.Add
                );
                process.WaitForExit();
                // A child that wrote nothing yields the empty string here, which Read turns into
                // null like any other line that is no tally.
                var part = Tally.Read(lines.LastOrDefault(""));
                // Guards the total, and keeps the lines of one child together on the console. They
                // appear only after that child has ended.
                lock (output)
                {
                    // A tally that was read is left out, since only the sum is printed; a last
                    // line that is none is shown like the others.
                    lines.SkipLast(part == null ? 0 : 1).ToList().ForEach(Console.WriteLine);
                    if (part == null)
                        Console.WriteLine($"The process of the seeds from {seeds[0]} on broke off: exit code {process.ExitCode}");
                    // Without a tally all matches of the share count as broken, even those that
                    // had finished, so that the run can't succeed. The exit code is not asked when
                    // there is a tally, because a child also returns 1 for broken matches.
                    total += part ?? new(seeds.Length, 0, 0, 0, broken: seeds.Length);
                }
            }
        );
        return total;
    }

    static Outcome Play(Terms terms)
    {
        var clock = Stopwatch.StartNew();
        using var rig = new LiveRig(terms.seed, static (name, start) => new(name, start)) { delay = terms.delay };
        EnterUsers(rig, terms);
        var watch = new LiveWatch(rig, terms.seed, terms.isCut);
        rig.StartFriendly(rig.persons[0], terms.againstComputer ? 0 : rig.persons[1].account, terms.innings);
        string? standstill = PlayToEnd(rig, watch, terms);

        List<string> faults = [.. watch.faults];
        if (standstill != null)
            faults.Insert(0, standstill);
        // That is how a client notes an answer that was lost with its connection.
        faults.AddRange(rig.Faults().Where(fault => !terms.isCut || !fault.Contains("Packet force unlock")));
        // Who was away has missed some turns.
        if (terms is { innings: > 0, isCut: false })
            faults.AddRange(DifferingTurns(rig));
        // After a standstill the box scores are not compared, so the match is reported by its
        // standstill and not by counters read halfway.
        string[] boxScores = standstill == null ? [.. DifferingBoxScores(rig)] : [];
        string[] corrections = [.. rig.persons.SelectMany(static person => person.corrections)];
        string[] flaws = [.. rig.persons.SelectMany(static person => person.flaws)];
        string[] jumps = [.. rig.persons.SelectMany(static person => person.jumps)];

        Console.WriteLine(
            $"seed {terms.seed}, {terms.delay} ms: {rig.turns.Length} turns to {rig.turns.LastOrDefault()}; "
                + $"{faults.Count + boxScores.Length} faults, {corrections.Length} plays corrected, "
                + $"{flaws.Length} flaws of the play's places, {jumps.Length} jumps in the picture, "
                + $"{watch.cuts} cuts, {watch.returnsFromLobby} returns from the lobby; "
                + $"{rig.seconds / 60:0} minutes of play in {clock.Elapsed.TotalSeconds:0} s"
        );
        // Jumps and flaws are cut to three each, though the line above gives their full numbers;
        // neither makes a match broken.
        string[] details =
        [
            .. faults,
            .. boxScores,
            .. corrections,
            .. DroppedRecords(rig),
            .. jumps.Take(shownFlaws),
            .. flaws.Take(shownFlaws),
        ];
        foreach (string line in details)
            Console.WriteLine($"    {line}");
        if (terms.givesOrders)
            Console.WriteLine($"    orders: {string.Join(", ", rig.persons.Select(static person => person.orders))}");
        return new(
            faults.Count + boxScores.Length,
            corrections.Length,
            watch.standstills + (standstill == null ? 0 : 1),
            boxScoresDiffer: boxScores.Length > 0
        );
    }

    /// <summary>The host, and his guest unless that is a computer manager.</summary>
    static void EnterUsers(LiveRig rig, Terms terms)
    {
        // A local of its own, so that the closure run in the host's copy of the game carries a
        // bool and not the whole Terms.
        bool isHostIdle = terms.isHostIdle;
        // An idle client doesn't step its bot. Random orders go through the bot too, so an idle
        // host gives none of them.
        rig.Enter().game.Do(() => LiveClient.current.isIdle = isHostIdle);
        if (!terms.againstComputer)
            rig.Enter();
        foreach (var (i, person) in rig.persons.Index())
        {
            // Distinct for each person and match: seed 12 gives 120 to the host and 121 to the
            // guest.
            int seed = terms.seed * 10 + i;
            if (terms.givesOrders)
                person.game.Do(() => LiveClient.current.GiveOrders(seed));
            // Who comes back sees everybody being put in his place.
            if (!terms.isCut)
                person.game.Do(static () => LiveClient.current.WatchPicture());
        }
    }

    /// <summary>Says where the match stands if it does not come to its end.</summary>
    static string? PlayToEnd(LiveRig rig, LiveWatch watch, Terms terms)
    {
        var host = rig.persons[0];
        try
        {
            // hasLeft is also true before the match, so watch.isOver has to hold as well, or the
            // wait could end before play has begun. Only a timeout becomes a returned message;
            // other exceptions go up to the caller.
            if (terms.isCut)
                // Who has stayed away for too long finds the lobby.
                rig.RunUntil("the end", () => watch.isOver && rig.persons.TrueForAll(static p => p.isOver || p.hasLeft), 2 * 60 * 60);
            else
                rig.PlayToEnd([.. rig.persons]);
            // A simulated match reports its last turn only as it ends.
            rig.RunUntil("the rewards", () => host.hasLeft || host.game.Get(static () => LiveClient.match!.hasRelayEnded), mostSeconds: 5);
            return null;
        }
        catch (TimeoutException e)
        {
            return e.Message;
        }
    }

    /// <summary>
    /// Turns are compared by index, so a single missing turn shifts all that follow; the limit for
    /// each client keeps that from flooding the output.
    /// </summary>
    static IEnumerable<string> DifferingTurns(LiveRig rig) =>
        rig.persons.SelectMany(
            (person, i) => Differences(rig.turns, person.turns).Take(shownFlaws).Select(line => $"client {i}, turn: {line}")
        );

    /// <summary>
    /// Runs only as it is enumerated and then asks the clients, so it has to be read to the end
    /// before the rig is disposed.
    /// </summary>
    static IEnumerable<string> DifferingBoxScores(LiveRig rig)
    {
        string[] referee = rig.boxScore.Split('\n');
        foreach (var (i, person) in rig.persons.Index())
            if (!person.hasLeft)
                foreach (string line in Differences(referee, person.boxScore.Split('\n')))
                    yield return $"client {i}, box score: {line}";
    }

    /// <summary>Each kind once, with its number.</summary>
    static IEnumerable<string> DroppedRecords(LiveRig rig) =>
        rig
            .persons.SelectMany(static person => person.game.Get(static () => LiveClient.current.dropped.ToArray()))
            .CountBy(static text => text)
            .Select(static drop => $"{drop.Value} x {drop.Key}");

    /// <summary>
    /// Goes up to the longer of the two; a missing entry is null, which differs from any text.
    /// Referee a, b, c against client a, c gives "c | referee b" and " | referee c".
    /// </summary>
    static IEnumerable<string> Differences(string[] referee, string[] client) =>
        Enumerable
            .Range(0, Math.Max(referee.Length, client.Length))
            .Where(i => referee.ElementAtOrDefault(i) != client.ElementAtOrDefault(i))
            .Select(i => $"{client.ElementAtOrDefault(i)} | referee {referee.ElementAtOrDefault(i)}");
}
