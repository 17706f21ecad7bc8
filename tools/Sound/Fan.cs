namespace Tools;

/// <summary>How people speak or shout.</summary>
/// <param name="words">Syllables to choose from, each written as its vowels.</param>
/// <param name="deepest">The pitch of the deepest voice in hertz.</param>
/// <param name="highest">The pitch of the highest voice in hertz.</param>
/// <param name="syllable">The seconds of a syllable.</param>
/// <param name="syllables">The most syllables without a pause.</param>
/// <param name="pause">The seconds of a pause.</param>
sealed record Mood(string words, double deepest, double highest, double syllable, int syllables, double pause)
{
    /// <summary>The loudness between two syllables, as a share.</summary>
    public double gap { get; init; } = 0.35;

    /// <summary>The pitch at the end of a syllable, as a share of that at its start.</summary>
    public double rise { get; init; } = 0.9;
}

/// <summary>One person in the stands, with a voice of his own.</summary>
sealed class Fan
{
    readonly Mood mood;
    readonly Noise chance;
    readonly string[] words;
    readonly double pitch,
        size,
        dull;

    public Fan(Mood mood, bool isNear, Noise chance)
    {
        (this.mood, this.chance, words) = (mood, chance, mood.words.Split(' '));
        double height = chance.Between(0, 1);
        pitch = mood.deepest * Math.Pow(mood.highest / mood.deepest, height);
        // A higher voice has a smaller mouth, whose resonances are higher too.
        size = chance.Between(0.92, 1.02) + 0.25 * height;
        dull = isNear ? 0 : 0.35;
    }

    static (double low, double middle, double high) Vowel(char letter) =>
        letter switch
        {
            'a' => (750, 1150, 2500),
            'A' => (700, 1700, 2450),
            'e' => (530, 1850, 2500),
            'i' => (320, 2250, 2950),
            'o' => (520, 880, 2400),
            'O' => (600, 950, 2450),
            'u' => (350, 900, 2250),
            'V' => (640, 1200, 2400),
            'r' => (480, 1350, 1700),
            'b' => (250, 800, 2200),
            _ => throw new FormatException($"nobody says '{letter}'"),
        };

    /// <summary>The seconds and the sound of some random syllables.</summary>
    public (double, Func<double, double>) Speak()
    {
        var said = new (string word, double pitch, double end)[(int)chance.Between(1, mood.syllables + 0.99)];
        double length = 0;
        for (int i = 0; i < said.Length; i++)
        {
            length += mood.syllable * chance.Between(0.6, 1.6);
            said[i] = (words[(int)chance.Between(0, words.Length - 0.01)], pitch * chance.Between(0.85, 1.25), length);
        }
        return (length, Say(said));
    }

    /// <summary>A note of a song, in an octave that he can reach, and a little out of tune.</summary>
    public Func<double, double> Sing(string word, double hertz, double length)
    {
        while (hertz > pitch * 1.42)
            hertz /= 2;
        return Say([(word, hertz * chance.Between(0.84, 1.16), length)]);
    }

    Func<double, double> Say((string word, double pitch, double end)[] said)
    {
        Resonance[] mouth = [new(), new(), new(), new Resonance().Tune(chance.Between(3300, 4200), 700)];
        var (low, middle, high) = Vowel(said[0].word[0]);
        double hertz = said[0].pitch,
            start = 0,
            open = 0,
            loud = 0,
            turn = 0,
            pulse = 1,
            wobble = 0,
            last = 0,
            heard = 0;
        int at = 0,
            count = 0;
        return t =>
        {
            // Vowels and pitch change slowly, so they are updated only every 32 samples.
            if (count++ % 32 == 0)
            {
                while (at < said.Length - 1 && t >= said[at].end)
                    start = said[at++].end;
                var (word, top, end) = said[at];
                double part = Math.Min(0.999, (t - start) / (end - start));
                var next = Vowel(word[(int)(part * word.Length)]);
                open = t - start < 0.05 ? mood.gap : Math.Min(1, (end - t) / (mood.syllable * 0.25));
                low += (next.low * size * (0.6 + 0.4 * open) - low) * 0.08;
                middle += (next.middle * size - middle) * 0.08;
                high += (next.high * size - high) * 0.08;
                wobble += (chance.Next() - wobble) * 0.2;
                hertz += (top * (0.9 + 0.15 * Math.Sin(Math.PI * part) + (mood.rise - 1) * part) * (1 + 0.05 * wobble) - hertz) * 0.15;
                mouth[0].Tune(low, 60 + low * 0.04);
                mouth[1].Tune(middle, 90);
                mouth[2].Tune(high, 160);
            }
            loud += (open - loud) * 0.004;
            turn += hertz / Sheet.rate;
            if (turn >= 1)
            {
                turn--;
                // Pulses of different loudness make the voice hoarse.
                pulse = chance.Between(0.7, 1.3);
            }
            // The vocal cords open slowly and close at once, which makes the voice bright.
            double air = turn < 0.5 ? (4 * turn - 12 * turn * turn) * pulse : 0,
                breath = (air + chance.Next() * 0.04 * (0.3 + turn)) * loud,
                sound = breath - 0.976 * last;
            last = breath;
            sound = mouth[0].Next(sound) - 1.7 * mouth[1].Next(sound) + 0.42 * mouth[2].Next(sound) - 0.25 * mouth[3].Next(sound);
            heard += (1 - dull) * (sound - heard);
            return heard;
        };
    }
}
