/*
 * Makes the people of all clubs once, when the class is first used, and offers them as one list in
 * club order. Club calls Make for places 1 to 40, and Make combines the mean of the place, the
 * strength of the club and random draws, unless the place belongs to one of the known people. Sets
 * of used names and numbers are shared between these calls, so the order in which people are made
 * affects the result. Static fields are set in the order written: the tables and sets must precede
 * the list, and withStyle, which reads the list, must follow it.
 */
using Engine;

namespace Tools;

/// <summary>Forty people for each club: 12 pitchers and 14 batters who play, in the order of the line-ups, then 14 reserves.</summary>
public static class People
{
    /// <summary>
    /// Must equal the number of rows in places, since Make looks up a row for each number from 1 to
    /// this.
    /// </summary>
    public const int perClub = 40;
    /// <summary>
    /// Seasons run from 1 to 3. Hair colours are drawn from 1 to 4, so 5 comes only from the last
    /// step of Make.
    /// </summary>
    const int mostSeasons = 3,
        grey = 5;

    /// <summary>
    /// Relies on clubs that are numbered from 1 without gaps and listed in that order: club 3 skips
    /// 80 people and takes the next 40.
    /// </summary>
    public static IEnumerable<Person> Of(Club club) => all.Skip((club.id - 1) * perClub).Take(perClub);

    // The mean overall of each place: an ace stands above the fifth starter, a regular above the bench.
    static readonly (Place place, Role role, int overall)[] places =
    [
        (Place.SP, Role.Regular, 76),
        (Place.SP, Role.Regular, 73),
        (Place.SP, Role.Regular, 71),
        (Place.SP, Role.Regular, 69),
        (Place.SP, Role.Regular, 67),
        (Place.RP, Role.Regular, 72),
        (Place.RP, Role.Regular, 70),
        (Place.RP, Role.Regular, 69),
        (Place.RP, Role.Bench, 67),
        (Place.RP, Role.Bench, 66),
        (Place.RP, Role.Bench, 65),
        (Place.CP, Role.Regular, 75),
        (Place.C, Role.Regular, 71),
        (Place.FB, Role.Regular, 72),
        (Place.SB, Role.Regular, 71),
        (Place.TB, Role.Regular, 72),
        (Place.SS, Role.Regular, 72),
        (Place.LF, Role.Regular, 71),
        (Place.CF, Role.Regular, 73),
        (Place.RF, Role.Regular, 72),
        (Place.DH, Role.Regular, 71),
        (Place.C, Role.Bench, 63),
        (Place.SB, Role.Bench, 64),
        (Place.SS, Role.Bench, 64),
        (Place.LF, Role.Bench, 65),
        (Place.RF, Role.Bench, 65),
        (Place.SP, Role.Reserve, 63),
        (Place.SP, Role.Reserve, 62),
        (Place.RP, Role.Reserve, 62),
        (Place.RP, Role.Reserve, 61),
        (Place.RP, Role.Reserve, 60),
        (Place.CP, Role.Reserve, 64),
        (Place.C, Role.Reserve, 59),
        (Place.FB, Role.Reserve, 62),
        (Place.SB, Role.Reserve, 60),
        (Place.TB, Role.Reserve, 61),
        (Place.SS, Role.Reserve, 60),
        (Place.LF, Role.Reserve, 61),
        (Place.CF, Role.Reserve, 61),
        (Place.RF, Role.Reserve, 61),
    ];

    /// <summary>Those that the pictures of the game show: club, number, given and family name, overall, face.</summary>
    static readonly (int club, int number, Origin origin, string given, string family, int overall, Face face)[] known =
    [
        (1, 1, Origin.English, "Miles", "Drayton", 84, new(3, 1, 1, false)),
        (1, 13, Origin.Latin, "Rafael", "Castel", 76, new(3, 2, 1, true)),
        (1, 15, Origin.Korean, "Yunseo", "Ock", 79, new(2, 1, 1, false)),
        (1, 16, Origin.English, "Emmett", "Quade", 72, new(3, 2, 1, true)),
        (1, 17, Origin.English, "Jonah", "Marrow", 84, new(2, 1, 2, false)),
        (1, 18, Origin.English, "Owen", "Briskin", 75, new(1, 1, 2, false)),
        (1, 19, Origin.Latin, "Mateo", "Ondera", 79, new(5, 1, 1, false)),
        (1, 21, Origin.Nordic, "Gunnar", "Torvald", 76, new(1, 3, 3, false)),
        (1, 22, Origin.Indian, "Arjun", "Sandhu", 65, new(3, 2, 1, true)),
        (1, 23, Origin.English, "Caleb", "Ivers", 68, new(2, 1, 2, false)),
        (1, 26, Origin.English, "Theo", "Lomax", 70, new(4, 1, 1, false)),
        (2, 24, Origin.English, "Percy", "Wicker", 64, new(1, 3, 3, false)),
        (3, 1, Origin.Latin, "Ignacio", "Reyla", 80, new(3, 3, 1, false)),
        (3, 14, Origin.English, "Harlan", "Hale", 79, new(1, 2, 3, true)),
        (17, 20, Origin.English, "Silas", "Pellam", 74, new(3, 1, 1, false)),
        (19, 25, Origin.African, "Chidi", "Okorin", 70, new(5, 2, 1, true)),
    ];

    /// <summary>
    /// Holds the known names from the start, so a person made earlier cannot take the name of a
    /// known one who comes later.
    /// </summary>
    static readonly HashSet<string> takenNames = [.. known.Select(k => $"{k.given} {k.family}")];

    /// <summary>
    /// Grows from club to club: the clubs made first choose from more families than the later ones
    /// of their league.
    /// </summary>
    static readonly HashSet<(int league, string family)> leagueFamilies = [];

    // Declared last, since its initializer needs all of the above.
    public static readonly IReadOnlyList<Person> all = [.. Clubs.all.SelectMany(Club)];

    /// <summary>Those whom one knows from afar by how they stand, swing or pitch.</summary>
    public static readonly IReadOnlySet<Person> withStyle = all.Where(person => person.role != Role.Reserve)
        .OrderByDescending(person => IsKnown(person.club.id, person.number) ? int.MaxValue : person.overall)
        .Take(150)
        .ToHashSet();

    /// <summary>
    /// The number is the place among the forty, not the one on the back. withStyle ranks these
    /// people above any overall, so the 16 of them leave 134 of its 150 places to the others.
    /// </summary>
    static bool IsKnown(int club, int number) => known.Any(k => (k.club, k.number) == (club, number));

    static Person[] Club(Club club)
    {
        // Known families are barred before the first draw, so the ace cannot be given the name of
        // the known catcher at place 13.
        var families = known.Where(k => k.club == club.id).Select(k => k.family).ToHashSet();
        var numbers = new HashSet<int>();
        // A good club is good almost everywhere, but not by much.
        double strength = RowChance.Of("Club", club.id).Normal(0, 1.2);
        // The spread runs Make for all forty in order before Avoid receives them, which the shared
        // sets of families and numbers depend on.
        return Likeness.Avoid([.. Enumerable.Range(1, perClub).Select(n => Make(club, n, strength, families, numbers))]);
    }

    static Person Make(Club club, int number, double strength, HashSet<string> families, HashSet<int> numbers)
    {
        // Names and grey hair have sources of their own, so repeated tries for a free name do not
        // shift the draws taken from this one.
        var chance = RowChance.Of("Person", club.id * 100 + number);
        var (place, role, mean) = places[number - 1];
        // If nobody is found the result is a default tuple, whose given name is null; the tests
        // below rely on that.
        var fixedOne = known.FirstOrDefault(k => k.club == club.id && k.number == number);
        // The ten weights add up to 1, and the index drawn is cast to Origin, so they must follow
        // the order of that enum.
        var origin =
            fixedOne.given != null
                ? fixedOne.origin
                : (Origin)chance.Weighted(0.42, 0.27, 0.08, 0.08, 0.03, 0.035, 0.02, 0.02, 0.025, 0.02);
        var name =
            fixedOne.given != null
                ? PersonName.Of(origin, Named(NamePool.Given, fixedOne.given), Named(NamePool.Family, fixedOne.family))
                : FreeName(RowChance.Of("Name", club.id * 100 + number), origin, club, families);

        // One in twelve stands out; without them no club would have a star.
        double overall = mean + strength + chance.Normal(0, 3.2) + (chance.value < 0.08 ? 7 : 0);
        // Both tests rest on the order of the Place enum: pitchers from SP on, outfielders from LF
        // on. Catchers and the infield other than first base come out as right-handed throwers.
        bool pitches = place >= Place.SP,
            mayThrowLeft = pitches || place is Place.DH or Place.FB or >= Place.LF;
        bool left = mayThrowLeft && chance.value < (pitches ? 0.27 : 0.2);
        // Pitchers bat on the side they throw with, without a draw. A batter who throws right bats
        // right, left or both at 62, 26 and 12 in a hundred; one who throws left at 5, 90 and 5.
        char bats = pitches ? (left ? 'L' : 'R') : "RLB"[chance.Weighted(left ? 0.05 : 0.62, left ? 0.9 : 0.26, left ? 0.05 : 0.12)];
        // The initializers run as written and share one source, so their order counts. Example for
        // overall: an ace with mean 76, club strength 1.2, own deviation 3.4 and the bonus of 7
        // has 87.6 and becomes 88. The limits 52 and 92 do not apply to known people, whose value
        // is taken as it is.
        var person = new Person(club, number, name, origin, place, role)
        {
            overall = fixedOne.given != null ? fixedOne.overall : Math.Clamp((int)Math.Round(overall), 52, 92),
            backNumber = FreeNumber(chance, pitches, numbers),
            throwsLeft = left,
            bats = bats,
            armSlot = pitches ? chance.Weighted(0.9, 0.07, 0.03) : 0,
            face = fixedOne.given != null ? fixedOne.face : MakeFace(chance, origin),
            build = chance.Weighted(
                place switch
                {
                    Place.FB or Place.DH or Place.C => [0.35, 0.25, 0.35, 0.05],
                    Place.SS or Place.SB or Place.CF => [0.55, 0.02, 0.13, 0.3],
                    _ => [0.55, 0.1, 0.2, 0.15],
                }
            ),
            seasons = role == Role.Reserve ? 1 + chance.Weighted(0.6, 0.3, 0.1) : 1 + chance.Weighted(0.25, 0.25, 0.5),
        };
        // Only drawn faces of people in their third season can turn grey, about 13 in a hundred of
        // them.
        return fixedOne.given == null && person.seasons == mostSeasons && RowChance.Of("Grey", person.id).value < 0.13
            ? person with
            {
                face = person.face with { hairColor = grey },
            }
            : person;
    }

    /// <summary>
    /// Searches the pools of all origins, not just the person's own. A known name that is in none
    /// of them makes First throw.
    /// </summary>
    static Word Named(Func<Origin, IReadOnlyList<Word>> pool, string english) =>
        Enum.GetValues<Origin>().SelectMany(o => pool(o)).First(w => w.english == english);

    /// <summary>No family twice in a team, none twice in a league while unused ones are left, and no full name twice in the world.</summary>
    static PersonName FreeName(ChanceSource chance, Origin origin, Club club, HashSet<string> families)
    {
        var notInTeam = NamePool.Family(origin).Where(w => !families.Contains(w.english)).ToList();
        var notInLeague = notInTeam.Where(w => !leagueFamilies.Contains((club.league, w.english))).ToList();
        // Falls back to a family already used in the league once the origin has no fresh one, but
        // never to one used in the club.
        var family = chance.Pick(notInLeague.Count > 0 ? notInLeague : notInTeam);
        families.Add(family.english);
        leagueFamilies.Add((club.league, family.english));
        // The family stays fixed and only the given name is drawn again, so the loop needs a given
        // name of this origin that is not yet joined to this family.
        while (true)
        {
            var name = PersonName.Of(origin, chance.Pick(NamePool.Given(origin)), family);
            // Add both tests and reserves the name: it returns false if anyone in any club has it.
            if (takenNames.Add(name.full.english))
                return name;
        }
    }

    static int FreeNumber(ChanceSource chance, bool pitches, HashSet<int> taken)
    {
        // Ends because both ranges hold more than 60 numbers and a club needs just 40. A repeated
        // try uses up a draw from the person's source, which can alter his arm slot, face and
        // build.
        while (true)
        {
            int number = pitches ? chance.Int(11, 80) : chance.Int(1, 64);
            if (taken.Add(number))
                return number;
        }
    }

    static Face MakeFace(ChanceSource chance, Origin origin)
    {
        // The five weights stand for skins 1 to 5, and a weight of 0 rules one out: Nordic gives 1
        // to 3. Origins not listed use the last row.
        int skin =
            1
            + chance.Weighted(
                origin switch
                {
                    Origin.English => [0.34, 0.3, 0.12, 0.12, 0.12],
                    Origin.Latin => [0.05, 0.2, 0.35, 0.25, 0.15],
                    Origin.Nordic => [0.7, 0.25, 0.05, 0, 0],
                    Origin.Dutch => [0.4, 0.15, 0.1, 0.2, 0.15],
                    Origin.Indian => [0, 0.15, 0.45, 0.3, 0.1],
                    Origin.African => [0, 0, 0.05, 0.35, 0.6],
                    Origin.Pacific => [0, 0.2, 0.55, 0.25, 0],
                    _ => [0.3, 0.6, 0.1, 0, 0],
                }
            );
        // Skins 3 to 5, and origins other than these four whatever the skin, get hair colour 1 or
        // 2; the rest can get 1 to 4.
        bool dark = skin > 2 || origin is not (Origin.English or Origin.Latin or Origin.Nordic or Origin.Dutch);
        int color = 1 + chance.Weighted(dark ? [0.85, 0.15, 0, 0] : [0.2, 0.4, 0.25, 0.15]);
        return new Face(skin, 1 + chance.Weighted(0.5, 0.3, 0.2), color, chance.value < 0.3);
    }
}
