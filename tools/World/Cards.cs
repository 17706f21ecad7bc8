/*
 * Builds the whole list of cards from People.all when the class is first used. Seasons gives each
 * person a card for this year and perhaps some for earlier ones; AllStars and MonthStars add
 * further cards for people whom Best ranks within a league. CardTables then writes its rows from
 * the joined list.
 */
namespace Tools;

/// <summary>Every card there is.</summary>
public static class Cards
{
    /// <summary>
    /// Must stand above all, which spreads it: static fields are set in the order of the text.
    /// </summary>
    public static readonly IReadOnlyList<Card> season = [.. People.all.SelectMany(Seasons)];
    public static readonly IReadOnlyList<Card> all = [.. season, .. AllStars(), .. MonthStars()];

    /// <summary>The card that somebody plays with this year.</summary>
    public static Card Now(Person person) => new(person, Card.thisYear, CardFamily.all[0], person.overall);

    static IEnumerable<Card> Seasons(Person person)
    {
        yield return Now(person);
        var chance = RowChance.Of("Seasons", person.id);
        for (int back = 1; back < person.seasons; back++)
        {
            bool kept = chance.value < (person.role == Role.Regular ? 0.7 : 0.35);
            // Worked out even for a year that is then left out, so the draw for one year doesn't
            // hang on whether another was kept.
            int overall = Math.Clamp((int)Math.Round(person.overall + chance.Normal(0, 2.5)), 52, 92);
            if (kept)
                yield return new(person, Card.thisYear - back, CardFamily.all[0], overall);
        }
    }

    /// <summary>Per league the best: five starters, five relievers, two closers and two for each place of the field.</summary>
    static IEnumerable<Card> AllStars() =>
        from league in Enumerable.Range(1, 2)
        from place in Enum.GetValues<Place>()
        from person in Best(league, p => p.place == place).Take(place is Place.SP or Place.RP ? 5 : 2)
        select new Card(person, Card.thisYear, CardFamily.all[1], Math.Min(94, person.overall + 3));

    /// <summary>April to September, in each league a pitcher and a batter; nobody twice.</summary>
    static IEnumerable<Card> MonthStars()
    {
        for (int league = 1; league <= 2; league++)
            foreach (bool pitches in new[] { true, false })
            {
                var left = Best(league, p => p.isPitcher == pitches && p.role == Role.Regular).Take(40).ToList();
                for (int month = 4; month <= 9; month++)
                {
                    var chosen = RowChance.Of("MonthStar", $"{league}/{pitches}/{month}").Pick(left);
                    // Card.id holds family, year and person but no month, so a second pick of
                    // person 5 would give 3240005 twice.
                    left.Remove(chosen);
                    yield return new Card(
                        chosen,
                        Card.thisYear,
                        CardFamily.all[2],
                        Math.Min(94, chosen.overall + 2),
                        $"{Card.thisYear}-{month:00}"
                    );
                }
            }
    }

    /// <summary>
    /// Equal overalls go by id, which keeps the order, and so the picks, fixed.
    /// </summary>
    static IEnumerable<Person> Best(int league, Func<Person, bool> which) =>
        People.all.Where(p => p.club.league == league && which(p)).OrderByDescending(p => p.overall).ThenBy(p => p.id);
}
