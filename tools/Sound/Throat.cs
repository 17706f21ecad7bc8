namespace Tools;

/// <summary>Shouts words: pulses, as of the vocal cords, pass through resonances that move from letter to letter as a mouth does.</summary>
static class Throat
{
    /// <summary>
    /// A position of the mouth: its three lowest resonances, how loud the vocal cords, the breath and the hiss at the teeth are,
    /// where the hiss lies, and how long it is held.
    /// </summary>
    readonly record struct Shape(
        double low,
        double middle,
        double high,
        double voice,
        double breath,
        double hiss,
        double hertz,
        double seconds
    );

    static Shape Vowel(double low, double middle, double high) => new(low, middle, high, 1, 0.02, 0, 4000, 0.06);

    static Shape Soft(double low, double middle, double high, double voice, double seconds) =>
        new(low, middle, high, voice, 0, 0, 4000, seconds);

    static Shape Air(double middle, double high, double breath, double hiss, double hertz, double seconds) =>
        new(330, middle, high, 0, breath, hiss, hertz, seconds);

    // The sounds by letter; T is the start of "three", and a vowel written twice is long. Stops are a silence, a burst and a breath.
    static Shape[] Of(char letter) =>
        letter switch
        {
            'a' => [Vowel(800, 1280, 2550)],
            'e' => [Vowel(600, 1850, 2600)],
            'i' => [Vowel(340, 2300, 3000)],
            'I' => [Vowel(430, 2050, 2650)],
            'o' => [Vowel(640, 980, 2550)],
            'O' => [Vowel(520, 1050, 2400)],
            'u' => [Vowel(370, 1050, 2300)],
            'U' => [Vowel(470, 950, 2400)],
            'V' => [Vowel(680, 1250, 2500)],
            'r' => [Soft(420, 1180, 1600, 0.7, 0.08)],
            'l' => [Soft(430, 850, 2750, 0.7, 0.12)],
            'm' => [Soft(270, 1050, 2200, 0.35, 0.13)],
            'n' => [Soft(270, 1650, 2500, 0.35, 0.12)],
            'b' => [Soft(200, 850, 2200, 0.3, 0.05), Air(900, 2200, 0.9, 0, 1000, 0.006)],
            'h' => [Air(1600, 2500, 0.3, 0, 4000, 0.08)],
            's' => [Air(1700, 2600, 0, 0.35, 5600, 0.13)],
            'z' => [new(300, 1700, 2600, 0.2, 0, 0.25, 5600, 0.1)],
            'f' => [Air(1100, 2200, 0.1, 0.12, 7000, 0.13)],
            'T' => [Air(1400, 2600, 0.05, 0.06, 6500, 0.09)],
            't' => [Air(1800, 2700, 0, 0, 4300, 0.05), Air(1800, 2700, 0.1, 0.3, 4300, 0.015), Air(1800, 2700, 0.2, 0.05, 4300, 0.035)],
            'k' => [Air(1900, 2300, 0, 0, 2100, 0.06), Air(1900, 2300, 0.1, 0.4, 2100, 0.02), Air(1900, 2300, 0.2, 0.05, 2100, 0.03)],
            ' ' => [Air(1300, 2500, 0, 0, 4000, 0.06)],
            _ => throw new FormatException($"nobody shouts '{letter}'"),
        };

    /// <summary>The shapes of all letters. Only vowels get longer in a slow shout.</summary>
    static Shape[] Read(string letters, double slow) =>
        [.. letters.SelectMany(Of).Select(one => one.voice == 1 ? one with { seconds = one.seconds * slow } : one)];

    /// <summary>The seconds that a shout takes.</summary>
    public static double Length(string letters, double slow) => Read(letters, slow).Sum(one => one.seconds) + 0.05;

    /// <summary>Shouts the letters. The pitch, in hertz, jumps up and falls to the end.</summary>
    /// <param name="roar">From 0, a calm voice, to 1, a hoarse and piercing one.</param>
    public static Func<double, double> Shout(string letters, double pitch, double slow = 1, double roar = 0)
    {
        var shapes = Read(letters, slow);
        double length = shapes.Sum(one => one.seconds);
        // The mean over some time around now, since the mouth begins to change before a letter and goes on changing in it.
        double Mean(Func<Shape, double> of, double t, double around)
        {
            double sum = 0,
                start = 0;
            for (int i = 0; i < shapes.Length; start += shapes[i++].seconds)
            {
                double from = i == 0 ? double.MinValue : start,
                    to = i == shapes.Length - 1 ? double.MaxValue : start + shapes[i].seconds;
                sum += of(shapes[i]) * Math.Max(0, Math.Min(to, t + around / 2) - Math.Max(from, t - around / 2));
            }
            return sum / around;
        }

        var mouth = Enumerable.Range(0, 7).Select(_ => new Resonance()).ToArray();
        Resonance teeth = new(),
            lips = new();
        Noise noise = new(17),
            hoarse = new(18);
        var ring = new Resonance().Tune(2900, 600);
        // How long the vocal cords are open in each turn, how loud the next pulse is and how long it takes.
        double open = 0.55 - 0.15 * roar,
            pulse = 1,
            hurry = 1,
            turn = 0,
            shake = 0,
            last = 0;
        return t =>
        {
            double part = Math.Clamp(t / length, 0, 1),
                end = Math.Clamp((length - t) / 0.03, 0, 1),
                voice = Mean(one => one.voice, t, 0.016) * end,
                breath = Mean(one => one.breath, t, 0.008) * end,
                hiss = Mean(one => one.hiss, t, 0.012) * end;
            shake += (noise.Next() - shake) * 60 / Sheet.rate;
            double height = pitch * (1.15 - 0.6 * part * part - 0.15 * Math.Max(0, 1 - part * 8)) * (1 + (0.3 + 0.2 * roar) * shake);
            // The vocal cords open slowly and close at once, which makes the voice bright. Smaller steps than a sample keep it free of noise.
            const int steps = 4;
            double air = 0;
            for (int i = 0; i < steps; i++)
            {
                turn += height * hurry / Sheet.rate / steps;
                if (turn >= 1)
                    (turn, pulse, hurry) = (turn - 1, 1 + 0.8 * roar * hoarse.Next(), 1 + 0.05 * roar * hoarse.Next());
                air += turn < open ? (2 * turn / open - 3 * turn * turn / open / open) / steps : 0;
            }
            double sound = air * voice * pulse + noise.Next() * (breath + (turn < open ? 0.2 * voice : 0));
            // A shout is brighter than speech.
            (sound, last) = (sound - (0.5 + 0.35 * roar) * last, sound);
            sound = mouth[0].Tube(Mean(one => one.low, t, 0.05) * (1 + 0.08 * roar), 80).Next(sound);
            sound = mouth[1].Tube(Mean(one => one.middle, t, 0.07), 95).Next(sound);
            sound = mouth[2].Tube(Mean(one => one.high, t, 0.07), 150).Next(sound);
            for (int i = 3; i < mouth.Length; i++)
                sound = mouth[i].Tube(500 + 1000 * i, 100 * i - 50).Next(sound);
            sound += 2 * roar * ring.Next(sound);
            double hertz = Mean(one => one.hertz, t, 0.01);
            return 0.3 * sound + hiss * lips.Tune(hertz, 3000).Next(teeth.Tune(hertz, 3000).Next(noise.Next()));
        };
    }
}

/// <summary>A band-pass resonator.</summary>
sealed class Resonance
{
    double now,
        before,
        gain,
        one,
        two;

    /// <summary>Tunes it so that lower frequencies pass unchanged. Several in a row are the model of a throat.</summary>
    public Resonance Tube(double hertz, double width)
    {
        Tune(hertz, width);
        gain = 1 - one - two;
        return this;
    }

    public Resonance Tune(double hertz, double width)
    {
        double r = Math.Exp(-Math.PI * width / Sheet.rate);
        one = 2 * r * Math.Cos(2 * Math.PI * hertz / Sheet.rate);
        two = -r * r;
        // Unity gain at the centre frequency.
        gain = (1 - r * r) * Math.Sin(2 * Math.PI * hertz / Sheet.rate);
        return this;
    }

    public double Next(double sound)
    {
        (before, now) = (now, gain * sound + one * now + two * before);
        return now;
    }
}

/// <summary>Noise that is the same each time, from -1 to 1.</summary>
sealed class Noise(uint seed)
{
    uint state = seed * 2654435761 + 1;

    public double Next()
    {
        state = state * 1664525 + 1013904223;
        return state / (double)uint.MaxValue * 2 - 1;
    }

    public double Between(double low, double high) => low + (Next() + 1) / 2 * (high - low);
}
