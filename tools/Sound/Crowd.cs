namespace Tools;

/// <summary>Synthesizes cheering and applause.</summary>
static class Crowd
{
    /// <summary>Two resonances of what they shout, and the hertz between which they do.</summary>
    public readonly record struct Cry(double low, double middle, double deepest, double highest, double breath);

    public static readonly Cry cheer = new(720, 1300, 220, 520, 1.2),
        murmur = new(480, 1150, 110, 260, 1.6),
        boo = new(360, 800, 110, 210, 0.5);

    /// <summary>Thirty voices over a bed of noise, each starting at a random moment of the swell.</summary>
    public static Func<double, double> Shout(Cry cry, double length, double wave, uint seed)
    {
        const int people = 30;
        var noise = new Noise(seed);
        double Between(double a, double b) => a + (noise.Next() + 1) / 2 * (b - a);
        var throats = Enumerable
            .Range(0, people)
            .Select(_ =>
                (
                    pitch: cry.deepest * Math.Pow(cry.highest / cry.deepest, Between(0, 1)),
                    from: Between(0, wave),
                    to: length - Between(0, length * 0.35),
                    sway: Between(3, 7),
                    turn: Between(0, 1)
                )
            )
            .ToArray();
        var turns = throats.Select(one => one.turn).ToArray();
        Resonance low = new Resonance().Tune(cry.low, 160),
            middle = new Resonance().Tune(cry.middle, 260),
            high = new Resonance().Tune(2700, 500),
            air = new Resonance().Tune(cry.middle, 1400);
        return t =>
        {
            double sound = 0;
            for (int i = 0; i < people; i++)
            {
                var one = throats[i];
                if (t < one.from || t > one.to)
                    continue;
                double loud = Math.Min(1, (t - one.from) / 0.25) * Math.Min(1, (one.to - t) / 0.4);
                turns[i] = (turns[i] + one.pitch * (1 + 0.03 * Math.Sin(one.sway * t * Math.PI * 2 / 3 + i)) / Sheet.rate) % 1;
                double at = turns[i];
                if (at < 0.6)
                    sound += loud * (2 * at / 0.6 - 3 * at * at / 0.36);
            }
            double swell = Math.Min(1, t / (wave + 0.2)) * Math.Min(1, Math.Max(0, length - t) / (length * 0.4)),
                rush = noise.Next();
            double voices = sound / Math.Sqrt(people);
            voices = low.Next(voices) * 0.5 + middle.Next(voices) * 0.8 + high.Next(voices) * 0.6;
            return voices + air.Next(rush) * cry.breath * swell * 0.5;
        };
    }

    /// <summary>Applause at a number of claps a second.</summary>
    public static void Clap(Sheet sheet, double at, double length, int hands, double loudness, uint seed)
    {
        var noise = new Noise(seed);
        for (int i = 0; i < hands * length; i++)
            sheet.Add(at + (noise.Next() + 1) / 2 * length, 0.05, loudness * (0.5 + 0.5 * Math.Abs(noise.Next())), Palm(seed + (uint)i));
    }

    /// <summary>One clap: a short burst around 1.3 kHz.</summary>
    public static Func<double, double> Palm(uint seed)
    {
        var noise = new Noise(seed);
        var hollow = new Resonance().Tune(1100 + 500 * Math.Abs(noise.Next()), 700);
        return t => hollow.Next(noise.Next()) * Math.Exp(-t / 0.008) * 2;
    }
}
