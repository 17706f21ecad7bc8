namespace Tools;

/// <summary>The instruments. Each makes a voice of a pitch, given as a number of half tones; 69 is the A of 440.</summary>
static class Voices
{
    public static double Hertz(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    static double Sin(double turns) => Math.Sin(turns * 2 * Math.PI);

    /// <summary>An electric piano: a soft bell that darkens as it fades.</summary>
    public static Func<double, double> Keys(double note)
    {
        double f = Hertz(note),
            life = 1.6 * Math.Pow(0.5, (note - 60) / 24);
        return t =>
            Math.Exp(-t / life)
            * Math.Min(1, t / 0.004)
            * (Sin(f * t + 0.22 * Math.Exp(-t / 0.35) * Sin(f * t)) + 0.12 * Math.Exp(-t / 0.08) * Sin(f * 4 * t));
    }

    /// <summary>A plucked string.</summary>
    public static Func<double, double> String(double note)
    {
        double f = Hertz(note);
        return t =>
        {
            double sum = 0;
            for (int k = 1; k <= 6 && f * k < Sheet.rate / 2.5; k++)
                sum += Sin(f * k * t) / k / k * Math.Exp(-t * (1.1 + 1.5 * k));
            return sum * Math.Min(1, t / 0.002);
        };
    }

    /// <summary>A pad: slow attack and release, slightly detuned.</summary>
    public static Func<double, double> Pad(double note, double length)
    {
        double f = Hertz(note);
        return t =>
        {
            double swell = Math.Min(1, t / 0.9) * Math.Min(1, (length - t) / 1.2);
            return swell * (Sin(f * t) + Sin(f * 1.0035 * t) + 0.25 * Sin(f * 2 * t) + 0.1 * Sin(f * 2.993 * t)) / 2;
        };
    }

    public static Func<double, double> Bass(double note)
    {
        double f = Hertz(note);
        return t => Math.Exp(-t / 0.9) * Math.Min(1, t / 0.008) * (Sin(f * t) + 0.3 * Sin(f * 2 * t) * Math.Exp(-t / 0.2));
    }

    /// <summary>The organ of a ball park: all pipes at once, with a slow tremor.</summary>
    public static Func<double, double> Organ(double note, double length)
    {
        double f = Hertz(note);
        return t =>
        {
            double shape = Math.Min(1, t / 0.012) * Math.Min(1, Math.Max(0, length - t) / 0.06),
                tremor = 1 + 0.06 * Sin(6.2 * t);
            return shape
                * tremor
                * (Sin(f * t) + 0.6 * Sin(f * 2 * t) + 0.35 * Sin(f * 3 * t) + 0.2 * Sin(f * 4 * t) + 0.25 * Sin(f / 2 * t))
                / 2;
        };
    }

    /// <summary>A short breath of noise: brushes, or the seats in the distance.</summary>
    public static Func<double, double> Brush(double life, uint seed)
    {
        uint state = seed * 2654435761 + 1;
        double last = 0;
        return t =>
        {
            state = state * 1664525 + 1013904223;
            double noise = state / (double)uint.MaxValue * 2 - 1,
                bright = noise - last;
            last = noise;
            return bright * Math.Exp(-t / life) * Math.Min(1, t / 0.004);
        };
    }

    /// <summary>A knock on wood that slides from one pitch to another.</summary>
    public static Func<double, double> Knock(double from, double to, double life)
    {
        double turns = 0,
            before = 0;
        return t =>
        {
            turns += (Hertz(to) + (Hertz(from) - Hertz(to)) * Math.Exp(-t / 0.012)) * (t - before);
            before = t;
            return Sin(turns) * Math.Exp(-t / life) * Math.Min(1, t / 0.001);
        };
    }
}
