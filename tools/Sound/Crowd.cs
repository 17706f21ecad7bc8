namespace Tools;

/// <summary>What is heard from the stands, made of single people: noise alone would be rain.</summary>
static class Crowd
{
    public static readonly Mood chat = new("ai eV oi Ve ua ri Ao", 120, 445, 0.3, 4, 0.65) { gap = 0 },
        cheer = new("ieA ieA uu ei Aa ou", 250, 650, 0.67, 2, 0.2),
        hope = new("oO uo oa Oa", 200, 570, 1.1, 1, 0.3) { rise = 1.5 },
        boo = new("uu bu ou oa Aa", 160, 455, 0.75, 1, 0.1) { rise = 0.85 };

    /// <summary>So many people begin within the wave, and go on for about the length. The first rows stand out, the others murmur behind them.</summary>
    public static void Talk(Sheet sheet, Mood mood, int people, double at, double wave, double length, double loudness, uint seed)
    {
        var chance = new Noise(seed);
        for (int i = 0; i < people; i++)
        {
            bool isNear = i % 14 == 0;
            var fan = new Fan(mood, isNear, chance);
            double distance = isNear ? 1 : chance.Between(3.3, 8),
                place = chance.Next(),
                now = at + chance.Between(0, wave),
                end = now + length * chance.Between(0.6, 1);
            while (now < end)
            {
                var (seconds, voice) = fan.Speak();
                sheet.Add(now, seconds, loudness / distance, voice, place);
                now += seconds + mood.pause * chance.Between(0.2, 2);
            }
        }
    }

    /// <summary>Applause: each pair of hands keeps its own time.</summary>
    public static void Clap(Sheet sheet, int hands, double at, double wave, double length, double loudness, uint seed)
    {
        var chance = new Noise(seed);
        for (uint i = 0; i < hands; i++)
        {
            double beat = chance.Between(0.25, 0.4),
                distance = chance.Between(1, 6.5),
                place = chance.Next(),
                now = at + chance.Between(0, wave),
                end = now + length * chance.Between(0.6, 1);
            for (; now < end; now += beat * chance.Between(0.9, 1.1))
                sheet.Add(now, 0.03, loudness / distance, Palm(seed + i), place);
        }
    }

    /// <summary>One clap: a crack between one and two kilohertz, gone after a few thousandths of a second.</summary>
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

    /// <summary>Two fingers in the mouth: the pitch leaps up and sinks again.</summary>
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
