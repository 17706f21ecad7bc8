namespace Tools;

/// <summary>A number of people, spread between two places from -1 (left) to 1 (right). When they are far away, no single voice stands out.</summary>
readonly record struct Seats(int people, double left = -1, double right = 1, bool isFar = false);

/// <summary>The sound of the stands. Each person is rendered by himself, since plain noise sounds like rain.</summary>
static class Crowd
{
    public static readonly Mood chat = new("ai eV oi Ve ua ri Ao", 120, 445, 0.2, 4, 0.65) { gap = 0, rise = 0.88 },
        cheer = new("ieA ieA uu ei Aa ou", 210, 640, 0.65, 2, 0.2),
        hope = new("oO uo oa Oa", 170, 560, 1.1, 1, 0.3) { rise = 1.4 },
        sigh = new("Ou ou au Ou", 120, 330, 1.3, 1, 1) { rise = 0.65 },
        boo = new("uu bu uo bu uu", 95, 210, 0.8, 1, 0.5) { gap = 0.4, rise = 0.75 },
        anger = new("ieA ou Aa oa", 170, 480, 0.35, 2, 0.05) { gap = 0.18 };

    /// <summary>People speak or shout. Each begins at some moment within the wave, and goes on for about the length.</summary>
    /// <param name="wave">In seconds.</param>
    public static void Talk(Sheet sheet, Mood mood, Seats seats, double at, double wave, double length, double loudness, uint seed)
    {
        var chance = new Noise(seed);
        for (int i = 0; i < seats.people; i++)
        {
            var (fan, distance, place) = Sit(mood, seats, i, chance);
            double now = at + chance.Between(0, wave),
                end = now + length * chance.Between(0.6, 1);
            while (now < end)
            {
                var (seconds, voice) = fan.Speak();
                sheet.Add(now, seconds, loudness / distance, voice, place);
                now += seconds + mood.pause * chance.Between(0.2, 2);
            }
        }
    }

    static (Fan fan, double distance, double place) Sit(Mood mood, Seats seats, int number, Noise chance)
    {
        bool isNear = number % 14 == 0 && !seats.isFar;
        return (new(mood, isNear, chance), isNear ? 1 : chance.Between(3.3, 8), chance.Between(seats.left, seats.right));
    }

    /// <summary>All sing the same notes, nearly together: when each begins, how long it is, its hertz and its vowels.</summary>
    public static void Sing(
        Sheet sheet,
        Seats seats,
        IReadOnlyList<(double at, double length, double hertz, string word)> notes,
        double loudness,
        uint seed
    )
    {
        var chance = new Noise(seed);
        for (int i = 0; i < seats.people; i++)
        {
            var (fan, distance, place) = Sit(cheer with { syllable = 0.3 }, seats, i, chance);
            double late = chance.Between(0, 0.12);
            foreach (var (at, length, hertz, word) in notes)
                sheet.Add(at + late + chance.Between(0, 0.03), length, loudness / distance, fan.Sing(word, hertz, length), place);
        }
    }

    /// <summary>Applause: each person claps at a pace of his own.</summary>
    public static void Clap(Sheet sheet, Seats seats, double at, double wave, double length, double loudness, uint seed)
    {
        var chance = new Noise(seed);
        for (uint i = 0; i < seats.people; i++)
        {
            double beat = chance.Between(0.25, 0.4),
                distance = chance.Between(1, 6.5),
                place = chance.Between(seats.left, seats.right),
                now = at + chance.Between(0, wave),
                end = now + length * chance.Between(0.6, 1);
            for (; now < end; now += beat * chance.Between(0.9, 1.1))
                sheet.Add(now, 0.03, loudness / distance, Palm(seed + i), place);
        }
    }

    /// <summary>All clap on the given beats, some a little late.</summary>
    public static void ClapAt(Sheet sheet, Seats seats, IEnumerable<double> beats, double loudness, uint seed)
    {
        var chance = new Noise(seed);
        for (uint i = 0; i < seats.people; i++)
        {
            double late = chance.Between(0, 0.045),
                distance = chance.Between(1, 6.5),
                place = chance.Between(seats.left, seats.right);
            foreach (double beat in beats)
                sheet.Add(beat + late + chance.Between(0, 0.02), 0.03, loudness / distance, Palm(seed + i), place);
        }
    }

    /// <summary>One clap: noise between one and two kilohertz that fades within a few milliseconds.</summary>
    static Func<double, double> Palm(uint seed)
    {
        var noise = new Noise(seed);
        var hollow = new Resonance().Tune(noise.Between(1080, 2100), 600);
        double last = 0;
        return t =>
        {
            double now = noise.Next(),
                crack = now - 0.77 * last;
            last = now;
            return hollow.Next(crack) * Math.Min(1, t / 0.0006) * Math.Exp(-t / 0.0032) * 4;
        };
    }

    /// <summary>A whistle whose pitch rises and falls again.</summary>
    public static Func<double, double> Whistle(double hertz, double length, uint seed)
    {
        var noise = new Noise(seed);
        double turns = 0;
        return t =>
        {
            turns += hertz * (0.75 + 0.3 * Math.Sin(Math.PI * Math.Sqrt(t / length))) / Sheet.rate;
            return (Math.Sin(turns * 2 * Math.PI) + 0.1 * noise.Next()) * Math.Min(1, t / 0.03) * Math.Min(1, (length - t) / 0.08);
        };
    }
}
