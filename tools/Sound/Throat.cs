namespace Tools;

/// <summary>A formant synthesizer for shouts: glottal pulses through moving resonators.</summary>
static class Throat
{
    /// <summary>A phoneme: three formants, the levels of voice and noise, the noise's frequency, and the duration.</summary>
    readonly record struct Sound(double low, double middle, double high, double voice, double breath, double hiss, double seconds);

    // The phonemes by letter; capitals are long or open. Stops are a pause and a burst.
    static Sound[] Of(char letter) =>
        letter switch
        {
            'a' => [new(750, 1150, 2500, 1, 0, 0, 0.13)],
            'A' => [new(690, 1700, 2450, 1, 0, 0, 0.13)],
            'O' => [new(600, 900, 2450, 1, 0, 0, 0.2)],
            'e' => [new(560, 1800, 2500, 1, 0, 0, 0.13)],
            'i' => [new(340, 2200, 2950, 0.9, 0, 0, 0.12)],
            'o' => [new(500, 880, 2400, 1, 0, 0, 0.13)],
            'u' => [new(350, 950, 2300, 0.9, 0, 0, 0.1)],
            'V' => [new(660, 1220, 2450, 1, 0, 0, 0.12)],
            'r' => [new(430, 1150, 1600, 0.8, 0, 0, 0.09)],
            'l' => [new(420, 950, 2650, 0.6, 0, 0, 0.12)],
            'm' => [new(280, 1000, 2200, 0.3, 0, 0, 0.12)],
            'n' => [new(280, 1600, 2500, 0.3, 0, 0, 0.08)],
            'b' => [new(220, 800, 2200, 0.15, 0, 0, 0.05)],
            'h' => [new(600, 1200, 2500, 0, 0.1, 1200, 0.06)],
            's' => [new(350, 1700, 2600, 0, 0.11, 5800, 0.12)],
            'f' => [new(350, 1000, 2300, 0, 0.06, 6500, 0.11)],
            't' => [new(350, 1700, 2600, 0, 0, 4000, 0.045), new(350, 1700, 2600, 0, 0.09, 4200, 0.03)],
            'k' => [new(350, 1900, 2300, 0, 0, 1900, 0.07), new(350, 1900, 2300, 0, 0.1, 2100, 0.035)],
            'z' => [new(350, 1700, 2600, 0.3, 0.08, 5500, 0.07)],
            ' ' => [new(500, 1200, 2400, 0, 0, 1000, 0.08)],
            _ => throw new FormatException($"nobody shouts '{letter}'"),
        };

    static double[] Ends(Sound[] sounds, double slow)
    {
        var ends = new double[sounds.Length];
        for (int i = 0; i < ends.Length; i++)
            ends[i] = (i > 0 ? ends[i - 1] : 0) + sounds[i].seconds * (sounds[i].voice >= 0.8 ? slow : 1);
        return ends;
    }

    /// <summary>The seconds that a shout takes.</summary>
    public static double Length(string letters, double slow) => Ends([.. letters.SelectMany(Of)], slow)[^1];

    /// <summary>Shouts the letters. The pitch, in hertz, jumps up and falls again at the end.</summary>
    public static Func<double, double> Shout(string letters, double pitch, double slow = 1)
    {
        var sounds = letters.SelectMany(Of).ToArray();
        double[] ends = Ends(sounds, slow);
        var mouth = new Resonance[] { new(), new(), new(), new() };
        var lips = new Resonance();
        var noise = new Noise(17);
        double low = sounds[0].low,
            middle = sounds[0].middle,
            high = sounds[0].high,
            voice = 0,
            breath = 0,
            turn = 0,
            last = 0;
        int at = 0;
        return t =>
        {
            while (at < ends.Length - 1 && t >= ends[at])
                at++;
            var now = t < ends[^1] ? sounds[at] : sounds[^1] with { voice = 0, breath = 0 };
            const double quick = 1 / (0.004 * Sheet.rate),
                slowly = 1 / (0.03 * Sheet.rate);
            low += (now.low - low) * slowly;
            middle += (now.middle - middle) * slowly;
            high += (now.high - high) * slowly;
            voice += (now.voice - voice) * (now.voice > voice ? slowly * 2 : quick / 2);
            breath += (now.breath - breath) * quick;

            double part = t / ends[^1],
                height = pitch * (0.85 + 0.4 * Math.Sin(Math.PI * Math.Clamp(part * 0.85 + 0.1, 0, 1))) * (1 + 0.012 * noise.Next());
            turn = (turn + height / Sheet.rate) % 1;
            // The glottal pulse opens slowly and closes at once, which gives a shout its edge.
            const double open = 0.6;
            double air = turn < open ? 2 * turn / open - 3 * turn * turn / open / open : 0;
            double sound = air * voice + 0.06 * voice * noise.Next();
            // A shout is brighter than speech.
            (sound, last) = (sound - 0.9 * last, sound);
            sound =
                mouth[0].Tune(low, 100).Next(sound)
                - 0.8 * mouth[1].Tune(middle, 130).Next(sound)
                + 0.6 * mouth[2].Tune(high, 190).Next(sound)
                - 0.4 * mouth[3].Tune(3700, 300).Next(sound);
            return Math.Tanh(sound * 3) + lips.Tune(Math.Max(now.hiss, 500), 1800).Next(noise.Next()) * breath;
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
}
