using Lineup;

namespace Tools;

/// <summary>One of the 26 of a line-up. Slots count from 1; a place of 13 is the bench.</summary>
public sealed record LineupPlace(Person person, int slotWithDH, int placeWithDH, int slotWithout, int placeWithout);

/// <summary>How each club begins: 12 pitchers, nine batters in order, five on the bench.</summary>
public static class Lineups
{
    public const int bench = 13;

    /// <summary>Of the 26 whose strength is a team's.</summary>
    public const int batters = 14,
        pitchers = 12;

    public static IEnumerable<LineupPlace> Of(Club club)
    {
        var people = People.Of(club).Take(26).ToArray();
        foreach (var (index, pitcher) in Staff(people).OrderBy(static entry => entry.index))
            yield return new(pitcher, index + 1, (int)pitcher.place, index + 1, (int)pitcher.place);

        var order = BattingOrder([.. people.Where(p => !p.isPitcher && p.role == Role.Regular)]);
        var fielders = order.Where(p => p.place != Place.DH).ToList();
        for (int i = 0; i < order.Count; i++)
        {
            // Without the designated hitter the pitcher bats last, and the others move up.
            bool hitsOnly = order[i].place == Place.DH;
            yield return new(order[i], i + 1, (int)order[i].place, hitsOnly ? 9 : fielders.IndexOf(order[i]) + 1, (int)order[i].place);
        }
        int slot = 10;
        foreach (var person in people.Where(p => p.role == Role.Bench && !p.isPitcher))
        {
            yield return new(person, slot, bench, slot, bench);
            slot++;
        }
    }

    /// <summary>In the slots that the automatic line-up would give them.</summary>
    static IEnumerable<(int index, Person pitcher)> Staff(Person[] people)
    {
        return
        [
            .. BestFirst(Place.SP, Optimizer.starterSlots),
            .. BestFirst(Place.RP, Optimizer.reliefSlots),
            .. BestFirst(Place.CP, [Optimizer.closerSlot]),
        ];

        IEnumerable<(int, Person)> BestFirst(Place place, int[] slots) =>
            slots.Zip(people.Where(p => p.place == place).OrderByDescending(p => p.overall));
    }

    /// <summary>Who gets on base leads off, the strongest bats follow from the third place on. The stats 6 to 9 are contact, power, eye and running.</summary>
    static List<Person> BattingOrder(Person[] regulars)
    {
        var stats = regulars.ToDictionary(p => p, p => Cards.Now(p).Stats());
        var left = regulars.ToList();
        var order = new Person[9];
        void Fill(int place, Func<int[], int> value)
        {
            var best = left.OrderByDescending(p => value(stats[p])).ThenBy(p => p.id).First();
            left.Remove(best);
            order[place] = best;
        }
        Fill(3, s => 3 * s[7] + 2 * s[6]);
        Fill(0, s => 2 * s[8] + s[6] + 2 * s[9]);
        Fill(2, s => 2 * s[6] + s[7] + s[8]);
        Fill(1, s => 2 * s[6] + s[8] + s[9]);
        for (int place = 4; place < 9; place++)
            Fill(place, s => s[6] + s[7]);
        return [.. order];
    }
}

sealed class LineupTables : Topic
{
    public override void Write(Output output)
    {
        CsvTable create = output.Table("TeamCreateLineup", 7),
            season = output.Table("SeasonLineup", 7);
        foreach (var club in Clubs.all)
        foreach (var p in Lineups.Of(club))
            create.Row(club.id, Cards.Now(p.person).id, p.slotWithDH, p.placeWithDH, p.slotWithout, p.placeWithout, 0);
        foreach (var difficulty in Difficulty.all)
        foreach (var club in Clubs.all)
        foreach (var p in Lineups.Of(club))
            season.Row(difficulty.id, club.id, Cards.Now(p.person).id, p.slotWithDH, p.placeWithDH, p.slotWithout, p.placeWithout);
    }
}
