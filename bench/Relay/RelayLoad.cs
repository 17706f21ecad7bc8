/*
 * Measures how long a play record takes from one seat of a match to the other while many matches
 * run at once. Measure opens the pairs first, then starts the thread that steps the servers, and
 * from then on steps the pairs itself. A pitch makes one seat the batter, Step sends that seat's
 * records on schedule and then ends the pitch, and Arrive takes the time of each record that comes
 * through. The result is the sorted delays and the number of matches that didn't finish or still
 * had records on their way.
 */
using System.Diagnostics;
using Engine;
using Match;
using Net;
using Server;
using static Net.GProtocol;
using static Net.GProtocol.AX;

namespace Bench.Relay;

/// <summary>Many ranked matches at once, each with a stream of play records; the servers run on a thread of their own.</summary>
sealed class RelayLoad
{
    const int recordsPerPitch = 30,
        runnerRecordBytes = 23,
        mostSeconds = 120;

    /// <summary>One record in each fixed step of a client.</summary>
    const double recordSeconds = 0.02;

    sealed class Pair(BareSeat away, BareSeat home)
    {
        public readonly BareSeat[] seats = [away, home];

        /// <summary>When each record that is on its way was sent.</summary>
        public readonly Queue<double> sent = new();
        /// <summary>
        /// The seat whose pitch is on; null between pitches, when Step sends nothing for the pair.
        /// </summary>
        public BareSeat? batter;
        public int recordsLeft;
        public double nextRecord;
        public bool hasScored;
    }

    readonly Stopwatch clock = new();
    readonly List<double> milliseconds = [];

    double now => clock.Elapsed.TotalSeconds;

    [Command("relay", "[MATCHES]: the relay under this many live matches at once")]
    static int Run(string[] args)
    {
        string home = Directory.CreateTempSubdirectory("pennant-").FullName;
        Engine.Log.enabled = false;
        ServerProcess.LoadTables();
        int lost;
        // The block disposes the servers before their directory is deleted.
        using (var servers = Servers.Start(home))
            lost = new RelayLoad().Measure(servers, args.Length > 1 ? int.Parse(args[1]) : 100);
        Directory.Delete(home, true);
        return lost == 0 ? 0 : 1;
    }

    int Measure(Servers servers, int count)
    {
        // ToList opens the matches here and now, before the thread exists, and keeps later passes
        // over the pairs from opening them again.
        var pairs = Enumerable.Range(0, count).Select(n => Open(servers, n)).ToList();
        using var stop = new CancellationTokenSource();
        var thread = new Thread(() => Serve(servers, stop.Token));
        thread.Start();
        clock.Start();
        var seats = pairs.SelectMany(static pair => pair.seats).ToList();
        seats.ForEach(static seat => seat.Say(MatchPlayerStatus.Ready));
        while (now < mostSeconds && !seats.TrueForAll(static seat => seat.isOver))
            pairs.ForEach(Step);
        // Joined before Run disposes the servers, so that no step is still under way then.
        stop.Cancel();
        thread.Join();
        seats.ForEach(static seat => seat.Dispose());

        int lost = pairs.Count(static pair => pair.sent.Count > 0 || !pair.seats.All(static seat => seat.isOver));
        milliseconds.Sort();
        Console.WriteLine($"matches {count}\nrecords {milliseconds.Count}\nseconds {now:F1}\nlost {lost}");
        // The index is rounded down: of 200 delays, part 99 is at 199 * 99 / 100 = 197, and part
        // 100 is the longest.
        foreach (int part in (int[])[50, 99, 100])
            Console.WriteLine(FormattableString.Invariant($"ms-{part} {milliseconds[(milliseconds.Count - 1) * part / 100]:F2}"));
        return lost;
    }

    static void Serve(Servers servers, CancellationToken stop)
    {
        for (var last = DateTime.UtcNow; !stop.IsCancellationRequested; )
        {
            servers.Step(20);
            var time = DateTime.UtcNow;
            // The world moves on by the real time since the last pass, however long that pass
            // took.
            World.Step((float)(time - last).TotalSeconds);
            last = time;
        }
    }

    Pair Open(Servers servers, int number)
    {
        // Each seat is given a way to step the servers, as their thread doesn't run yet.
        BareSeat Enter(string name) => new($"{name}{number}", servers.ports.game, servers.ports.match, () => servers.Step());
        var pair = new Pair(Enter("away"), Enter("home"));
        foreach (var seat in pair.seats)
            seat.game.Ask(new R_PVPACTION_LOAD());
        LiveServer.OpenRanked(servers, pair.seats[0].account, pair.seats[1].account, innings: 1);
        foreach (var seat in pair.seats)
        {
            seat.Sit(seat.game.Get<E_MATCH_SERVER>().matchUID);
            seat.onPitch = () => (pair.batter, pair.recordsLeft, pair.nextRecord) = (seat, recordsPerPitch, now);
            seat.onEvent = type => Arrive(pair, type);
        }
        return pair;
    }

    void Arrive(Pair pair, PROTOCOL_TYPE_AX type)
    {
        // Relies on one arrival for each record, in the order of sending; Dequeue would throw on a
        // surplus one.
        if (type == PROTOCOL_TYPE_AX.E_MATCH_ATTACKER_CHANGE_TOBASE)
            milliseconds.Add((now - pair.sent.Dequeue()) * 1000);
    }

    void Step(Pair pair)
    {
        foreach (var seat in pair.seats)
            seat.Step();
        if (pair.batter is not { } batter || now < pair.nextRecord)
            return;
        // Counted from the due time, not from now, so a late pass is made up for: due at 5.00 but
        // sent at 5.05, the next is due at 5.02 and goes out in the next pass.
        pair.nextRecord += recordSeconds;
        // Thirty due passes send a record, and the one after them ends the pitch.
        if (pair.recordsLeft-- > 0)
        {
            pair.sent.Enqueue(now);
            batter.relay.Send(new N_MATCH_ATTACKER_CHANGE_TOBASE { row = new() { bytes = new byte[runnerRecordBytes] } });
            return;
        }
        // The first pitch decides the match; all others are strikes.
        if (pair.hasScored)
            batter.TakeStrike();
        else
            batter.EndPitch(new N_MATCH_SWING { row = BareSeat.Swing(HitResult.Homerun) });
        (pair.batter, pair.hasScored) = (null, true);
    }
}
