namespace Tools;

/// <summary>The instruments. A note is a number of half tones; 69 is the A of 440 hertz.</summary>
static class Voices
{
    public static double Hertz(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    static double Sin(double turns) => Math.Sin(turns * 2 * Math.PI);

    /// <summary>Partials that fade out, for what is struck or plucked. Each sample is worked out from the two before it, which is faster than a sine.</summary>
    static Func<double, double> Ring(IEnumerable<(double hertz, double loudness, double life)> partials)
    {
        var all = partials.Where(p => p.hertz < Sheet.rate * 0.46).ToArray();
        double[] now = new double[all.Length],
            before = [.. all.Select(p => -p.loudness * Sin(p.hertz / Sheet.rate))],
            swing = new double[all.Length],
            loss = new double[all.Length];
        for (int i = 0; i < all.Length; i++)
        {
            double keep = Math.Exp(-1 / (all[i].life * Sheet.rate));
            swing[i] = 2 * keep * Math.Cos(2 * Math.PI * all[i].hertz / Sheet.rate);
            loss[i] = keep * keep;
        }
        return _ =>
        {
            double sum = 0;
            for (int i = 0; i < now.Length; i++)
            {
                sum += now[i];
                (now[i], before[i]) = (swing[i] * now[i] - loss[i] * before[i], now[i]);
            }
            return sum;
        };
    }

    /// <summary>A plucked string.</summary>
    /// <param name="place">Where it is plucked: 0 at its end, 0.5 in the middle.</param>
    /// <param name="bright">From 0 to 1.</param>
    static Func<double, double> Plucked(double note, double place, double bright, double life)
    {
        double f = Hertz(note);
        return Ring(
            Enumerable
                .Range(1, 24)
                .Select(k =>
                    (
                        f * k,
                        Math.Sin(Math.PI * k * place) * Math.Pow(k, bright - 2) / Math.Sin(Math.PI * place),
                        life / (1 + 0.3 * k * (1.3 - bright))
                    )
                )
        );
    }

    /// <summary>A voice that is damped after its length, as when a key is released.</summary>
    static Func<double, double> Held(double length, Func<double, double> voice) =>
        t => t < length ? voice(t) : voice(t) * Math.Exp((length - t) / 0.05);

    /// <summary>A piano: two strings for each key, a little out of tune, and the knock of the hammer.</summary>
    public static Func<double, double> Piano(double note, double length, double hard)
    {
        double f = Hertz(note),
            life = 2 * Math.Pow(0.5, (note - 60) / 18);
        var felt = Hit(500, 700, 0.012, (uint)note);
        var strings = Ring(
            from k in Enumerable.Range(1, 16)
            let hertz = f * k * Math.Sqrt(1 + 0.0005 * k * k)
            // A harder stroke is brighter.
            let loudness = Math.Exp(-0.8 * (k - 1) * (1.5 - hard))
            from one in new[] { (hertz, loudness * 0.7, life / (1 + 0.4 * k)), (hertz * 1.0003, loudness * 0.3, life * 3 / (1 + 0.4 * k)) }
            select one
        );
        return Held(length, t => strings(t) * Math.Min(1, t / 0.001) + 0.5 * hard * felt(t));
    }

    public static Func<double, double> Piano(double note, double length) => Piano(note, length, 0.6);

    /// <summary>An electric piano, whose sound gets duller as it fades.</summary>
    public static Func<double, double> Keys(double note)
    {
        double f = Hertz(note),
            life = 1.6 * Math.Pow(0.5, (note - 60) / 24);
        return t =>
            Math.Exp(-t / life)
            * Math.Min(1, t / 0.004)
            * (Sin(f * t + 0.22 * Math.Exp(-t / 0.35) * Sin(f * t)) + 0.12 * Math.Exp(-t / 0.08) * Sin(f * 4 * t));
    }

    public static Func<double, double> Guitar(double note, double length) => Held(length, Plucked(note, 0.21, 0.55, 1.1));

    /// <summary>A bass. The noise of the finger is there for small speakers, which can't play the low notes.</summary>
    public static Func<double, double> Bass(double note, double length)
    {
        Func<double, double> rope = Plucked(note, 0.23, 0.75, 1.3),
            finger = Hit(700, 900, 0.008, (uint)note);
        return Held(length, t => Math.Tanh(1.4 * rope(t)) + 0.25 * finger(t));
    }

    // One period of the organ's wave, whose lowest partial lies an octave below the note.
    static readonly double[] pipes = Pipes((1, 0.5), (2, 1), (3, 0.3), (4, 0.6), (6, 0.2), (8, 0.4), (12, 0.15), (16, 0.25));

    static double[] Pipes(params (int part, double loudness)[] all) =>
        [.. Enumerable.Range(0, 4096).Select(i => all.Sum(p => p.loudness * Sin(p.part * i / 4096.0)))];

    /// <summary>An organ with a rotating loudspeaker, which makes pitch and loudness waver.</summary>
    public static Func<double, double> Organ(double note, double length)
    {
        double f = Hertz(note) / 2;
        var key = Hit(2600, 2500, 0.004, (uint)note);
        return t =>
        {
            double shape = Math.Min(1, t / 0.006) * Math.Clamp((length - t) / 0.03, 0, 1),
                turn = Sin(6.6 * t),
                at = f * (t + 0.00012 * turn);
            return pipes[(int)((at - Math.Floor(at)) * 4096)] * (1 + 0.25 * turn) * shape / 2 + 0.15 * key(t);
        };
    }

    /// <summary>Two trumpets. A harder tone is brighter. Each tone begins a little too low.</summary>
    public static Func<double, double> Brass(double note, double length, double hard)
    {
        double f = Hertz(note);
        // One period of a soft and of a hard tone. Partials around 1.3 kHz are the strongest.
        double[] Turn(double dark) =>
            Pipes([
                .. Enumerable
                    .Range(1, (int)(Sheet.rate * 0.46 / f))
                    .Select(k => (k, Math.Exp(-dark * (k - 1)) / (1 + Math.Pow((f * k - 1300) / 1000, 2)))),
            ]);
        double[] soft = Turn(0.9),
            bright = Turn(0.06);
        var tongue = Hit(1800, 1500, 0.008, (uint)note);
        double first = 0,
            second = 0.3;
        return t =>
        {
            double swell = Math.Min(1, t / 0.035) * Math.Clamp((length - t) / 0.05, 0, 1),
                open = swell * Math.Min(1, 0.2 + 0.6 * hard + 0.4 * Math.Exp(-t / 0.08)),
                step = f * (1 - 0.03 * Math.Exp(-t / 0.015) + 0.008 * Math.Clamp((t - 0.2) * 4, 0, 1) * Sin(5.6 * t)) / Sheet.rate;
            double Play(ref double turns, double tuning)
            {
                turns = (turns + step * tuning) % 1;
                int at = (int)(turns * 4096);
                return soft[at] + (bright[at] - soft[at]) * open;
            }
            return (0.3 * Play(ref first, 1) + 0.15 * Play(ref second, 1.0015)) * swell + 0.1 * tongue(t);
        };
    }

    // Drums

    /// <summary>A short noise around a pitch, for hammers, fingers, sticks and the wires of a drum.</summary>
    public static Func<double, double> Hit(double hertz, double width, double life, uint seed)
    {
        var noise = new Noise(seed);
        var skin = new Resonance().Tune(hertz, width);
        return t => skin.Next(noise.Next()) * Math.Exp(-t / life) * 2;
    }

    public static Func<double, double> Kick()
    {
        Func<double, double> skin = Knock(52, 31, 0.13),
            beater = Hit(2200, 2000, 0.004, 7);
        return t => Math.Tanh(1.6 * skin(t)) + 0.3 * beater(t);
    }

    public static Func<double, double> Snare(uint seed)
    {
        Func<double, double> skin = Ring([(185, 0.3, 0.06), (330, 0.2, 0.04), (480, 0.1, 0.03)]),
            wires = Hit(3200, 4500, 0.075, seed),
            stick = Hit(5500, 5000, 0.012, seed + 1);
        return t => skin(t) + 0.5 * wires(t) + 0.2 * stick(t);
    }

    /// <summary>A drum that is played with a brush.</summary>
    public static Func<double, double> Brush(double life, uint seed)
    {
        var wires = Hit(4300, 5000, life, seed);
        return t => wires(t) * Math.Min(1, t / 0.015);
    }

    /// <summary>A cymbal. With a short life it is a closed hi-hat.</summary>
    public static Func<double, double> Cymbal(double life, uint seed)
    {
        var shape = new Noise(1);
        Func<double, double> metal = Ring(
                Enumerable.Range(0, 32).Select(_ => (6300 + 3700 * shape.Next(), 0.03, life * (1 + 0.6 * shape.Next())))
            ),
            hiss = Hit(7500, 6000, life * 0.8, seed);
        return t => metal(t) + 0.4 * hiss(t);
    }

    /// <summary>Twelve people who clap a little apart. Deeper, or exactly together, they would be like gunshots.</summary>
    public static Func<double, double> Claps(uint seed)
    {
        var noise = new Noise(seed);
        var hands = Enumerable
            .Range(0, 12)
            .Select(i =>
                (
                    at: 0.025 * (1 + noise.Next()),
                    palm: Hit(2100 + 700 * noise.Next(), 600, 0.006, seed * 12 + (uint)i),
                    loudness: 0.8 + 0.5 * noise.Next()
                )
            )
            .ToArray();
        return t => hands.Sum(one => t < one.at ? 0 : one.palm(t - one.at) * one.loudness);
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
