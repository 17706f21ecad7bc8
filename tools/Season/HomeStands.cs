namespace Tools;

/// <summary>
/// Breaks up long stretches at home and long trips. Where each club of a ring is host to the next, the ring can be turned round:
/// then everybody is still at home as often as before.
/// </summary>
/// <param name="home">True where the first of a pair is at home.</param>
sealed class HomeStands(List<Schedule.Pair[]> rounds, bool[][] home)
{
    /// <summary>Series in a row that are not too long yet.</summary>
    const int longest = 2;
    const int tries = 40_000;
    const int clubs = 30;

    /// <summary>The pair that a club belongs to, in each series.</summary>
    readonly int[][] pairs =
    [
        .. rounds.Select(round =>
            Enumerable.Range(0, clubs).Select(club => Array.FindIndex(round, pair => pair.a == club || pair.b == club)).ToArray()
        ),
    ];

    public void BreakUp()
    {
        var chance = RowChance.Of("HomeStands", rounds.Count);
        int left = Enumerable.Range(0, clubs).Sum(Excess);
        for (int n = 0; n < tries && left > 0; n++)
        {
            var ring = FindRing(chance);
            int before = ring.Sum(host => Excess(host.club));
            ring.ForEach(Turn);
            int change = ring.Sum(host => Excess(host.club)) - before;
            if (change > 0 || ring.Exists(IsUnfair))
                ring.ForEach(Turn);
            else
                left += change;
        }
    }

    List<(int series, int club)> FindRing(Engine.ChanceSource chance)
    {
        var hosts = new List<(int series, int club)>();
        int club = chance.Int(0, clubs);
        while (!hosts.Exists(host => host.club == club))
        {
            int series;
            do series = chance.Int(0, rounds.Count);
            while (!IsHost(series, club));
            hosts.Add((series, club));
            club = Opponent(series, club);
        }
        return hosts[hosts.FindIndex(host => host.club == club)..];
    }

    bool IsHost(int series, int club) => home[series][pairs[series][club]] == (rounds[series][pairs[series][club]].a == club);

    int Opponent(int series, int club)
    {
        var pair = rounds[series][pairs[series][club]];
        return pair.a == club ? pair.b : pair.a;
    }

    void Turn((int series, int club) host) => home[host.series][pairs[host.series][host.club]] ^= true;

    /// <summary>By how many series his stretches are too long.</summary>
    int Excess(int club)
    {
        int excess = 0,
            length = 0;
        for (int series = 0; series < rounds.Count; series++)
        {
            length = series > 0 && IsHost(series, club) == IsHost(series - 1, club) ? length + 1 : 1;
            if (length > longest)
                excess += length - longest;
        }
        return excess;
    }

    /// <summary>Whether one of two clubs is host twice more often than the other.</summary>
    bool IsUnfair((int series, int club) host)
    {
        int other = Opponent(host.series, host.club);
        var meetings = Enumerable.Range(0, rounds.Count).Where(series => Opponent(series, host.club) == other).ToList();
        return Math.Abs(2 * meetings.Count(series => IsHost(series, host.club)) - meetings.Count) > 1;
    }
}
