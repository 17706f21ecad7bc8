namespace Tools;

/// <summary>
/// Seasons of three-game series in which every team plays every round. A league has fifteen teams, so one is always left over:
/// those left over in both leagues meet each other.
/// </summary>
public static class Schedule
{
    const int size = 15;
    static readonly DateOnly opening = new(2024, 4, 3);

    /// <summary>Pairs of clubs by their place from 0 to 29; the first fifteen are one league.</summary>
    public readonly record struct Pair(int a, int b);

    public static void Write(CsvTable table, int series)
    {
        var rounds = Shuffle(Rounds(series));
        var home = HomeSides(rounds);
        int match = 0,
            round = 0,
            day = 0;
        void Row(int type, int away, int at)
        {
            var date = opening.AddDays(day);
            table.Row(++match, round, type, date.Year, date.Month, date.Day, away, at);
        }
        for (int s = 0; s < series; s++)
        {
            if (s == series / 2)
            {
                // The all-star break: a rest day, the derby, the all-star game, another rest day.
                round++;
                day++;
                Row(2, 101, 102);
                day++;
                round++;
                Row(3, 101, 102);
                day += 2;
            }
            for (int game = 0; game < 3; game++, day++)
            {
                round++;
                for (int i = 0; i < size; i++)
                {
                    var (a, b) = rounds[s][i];
                    Row(1, (home[s][i] ? b : a) + 1, (home[s][i] ? a : b) + 1);
                }
            }
            // One day of rest a week.
            if (s % 2 == 1)
                day++;
        }
    }

    /// <summary>The pairs of each series: first everybody in the league once, then the division again, the rest against the other league.</summary>
    static List<Pair[]> Rounds(int series)
    {
        var (leagues, divisions) = series switch
        {
            10 => (0, 1),
            20 => (1, 1),
            30 => (1, 2),
            40 => (2, 2),
            54 => (2, 3),
            _ => throw new ArgumentException($"no plan for {series} series"),
        };
        // Opponents of the other league lie a fixed number of places apart; each number is used once, so that nobody meets the same club again.
        int apart = 0;
        var rounds = new List<Pair[]>();
        for (int i = 0; i < divisions; i++)
        {
            apart = 11 + i;
            for (int r = 0; r < 5; r++)
                rounds.Add(DivisionRound(r, apart));
        }
        for (int i = 0; i < leagues; i++)
        for (int r = 0; r < size; r++)
            rounds.Add(LeagueRound(r, 9 + i));
        for (int other = 0; rounds.Count < series; other++)
            rounds.Add([.. Enumerable.Range(0, size).Select(k => new Pair(k, size + (k + other) % size))]);
        return rounds;
    }

    /// <summary>Round r of a round robin of n: the pairs, without the one whose turn it is to be left over.</summary>
    static IEnumerable<Pair> RoundRobin(int n, int left) =>
        Enumerable.Range(1, n / 2).Select(i => new Pair((left + i) % n, (left - i + n) % n));

    static Pair[] LeagueRound(int left, int apart)
    {
        int other = (left + apart) % size;
        return
        [
            .. RoundRobin(size, left),
            .. RoundRobin(size, other).Select(p => new Pair(p.a + size, p.b + size)),
            new(left, other + size),
        ];
    }

    static Pair[] DivisionRound(int left, int apart)
    {
        int other = (left + apart) % 5;
        var round = new List<Pair>();
        for (int first = 0; first < size; first += 5)
        {
            round.AddRange(RoundRobin(5, left).Select(p => new Pair(p.a + first, p.b + first)));
            round.AddRange(RoundRobin(5, other).Select(p => new Pair(p.a + first + size, p.b + first + size)));
            round.Add(new(first + left, (first + left + apart) % size + size));
        }
        return [.. round];
    }

    /// <summary>A seeded order in which nobody meets the same club twice running.</summary>
    static List<Pair[]> Shuffle(List<Pair[]> rounds)
    {
        var chance = RowChance.Of("Schedule", rounds.Count);
        while (true)
        {
            var left = rounds.ToList();
            var order = new List<Pair[]>();
            while (left.Count > 0)
            {
                var free = order.Count == 0 ? left : [.. left.Where(r => !r.Select(Key).Intersect(order[^1].Select(Key)).Any())];
                if (free.Count == 0)
                    break;
                var next = chance.Pick(free);
                order.Add(next);
                left.Remove(next);
            }
            if (left.Count == 0)
                return order;
        }
    }

    static (int, int) Key(Pair p) => (Math.Min(p.a, p.b), Math.Max(p.a, p.b));

    /// <summary>True where the first of a pair is at home. Clubs that meet again take turns; for the rest, walking round trips from club to club gives everybody as many series at home as away.</summary>
    static bool[][] HomeSides(List<Pair[]> rounds)
    {
        bool[][] home = [.. rounds.Select(r => new bool[r.Length])];
        var open = new Dictionary<(int, int), (int s, int i)>();
        for (int s = 0; s < rounds.Count; s++)
        for (int i = 0; i < size; i++)
        {
            var key = Key(rounds[s][i]);
            if (!open.Remove(key, out var first))
            {
                open.Add(key, (s, i));
                continue;
            }
            home[first.s][first.i] = rounds[first.s][first.i].a == key.Item1;
            home[s][i] = rounds[s][i].a == key.Item2;
        }
        var edges = Enumerable.Range(0, 2 * size).Select(_ => new List<(int s, int i)>()).ToArray();
        foreach (var at in open.Values)
        {
            edges[rounds[at.s][at.i].a].Add(at);
            edges[rounds[at.s][at.i].b].Add(at);
        }
        for (int start = 0; start < edges.Length; start++)
        for (int club = start; edges[club].Count > 0; )
        {
            var at = edges[club][^1];
            var (a, b) = rounds[at.s][at.i];
            home[at.s][at.i] = a == club;
            edges[a].Remove(at);
            edges[b].Remove(at);
            club = a == club ? b : a;
        }
        new HomeStands(rounds, home).BreakUp();
        return home;
    }
}
