using Engine;

namespace Bench.Sounds;

/// <summary>A stretch of sound in stereo, and how loud it is: by the rules for broadcasting (EBU R 128), in LUFS.</summary>
sealed class Recording(float[] samples)
{
    const int rate = MixedSound.rate,
        channels = 2;

    /// <summary>Loudness is measured over this many steps of a tenth of a second.</summary>
    const int stepsInBlock = 4;
    const double silence = -70,
        gate = 10;

    readonly double[] blocks = Blocks(samples);

    public double seconds => samples.Length / channels / (double)rate;

    public float peak => samples.Max(MathF.Abs);

    /// <summary>The sharpest bend between five samples in a row. Sound hardly bends, a click does.</summary>
    public float sharpest =>
        Enumerable
            .Range(0, Math.Max(0, samples.Length - 4 * channels))
            .Max(i =>
                MathF.Abs(
                    samples[i]
                        - 4 * samples[i + channels]
                        + 6 * samples[i + 2 * channels]
                        - 4 * samples[i + 3 * channels]
                        + samples[i + 4 * channels]
                )
            );

    /// <summary>Of the loudest 0.4 seconds.</summary>
    public double loudest => Level(blocks.DefaultIfEmpty().Max());

    /// <summary>Of the whole. Pauses don't count.</summary>
    public double loudness
    {
        get
        {
            var heard = blocks.Where(power => Level(power) > silence).ToArray();
            double floor = Level(heard.DefaultIfEmpty().Average()) - gate;
            return Level(heard.Where(power => Level(power) > floor).DefaultIfEmpty().Average());
        }
    }

    /// <summary>The longest time for which it is softer than this many LUFS.</summary>
    public double LongestBelow(double level)
    {
        int longest = 0,
            now = 0;
        foreach (double power in blocks)
            longest = Math.Max(longest, now = Level(power) < level ? now + 1 : 0);
        return longest / 10.0;
    }

    public Recording Part(double from, double to) =>
        new(samples[((int)(from * rate) * channels)..(Math.Min((int)(to * rate), samples.Length / channels) * channels)]);

    static double Level(double power) => power > 0 ? -0.691 + 10 * Math.Log10(power) : double.NegativeInfinity;

    /// <summary>The power of each 0.4 seconds, a tenth apart.</summary>
    static double[] Blocks(float[] samples)
    {
        int step = rate / 10;
        var steps = new double[samples.Length / channels / step];
        for (int channel = 0; channel < channels; channel++)
        {
            // The head makes high sounds louder, and the ear hears little of the lowest.
            Filter head = Filter.Shelf(1681.97, 4, 0.7072),
                ear = Filter.HighPass(38.135, 0.5003);
            for (int i = 0; i < steps.Length * step; i++)
            {
                double sound = ear.Next(head.Next(samples[i * channels + channel]));
                steps[i / step] += sound * sound / step;
            }
        }
        return
        [
            .. Enumerable
                .Range(0, Math.Max(0, steps.Length - stepsInBlock + 1))
                .Select(i => steps.AsSpan(i, stepsInBlock).ToArray().Average()),
        ];
    }

    public void Save(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var w = new BinaryWriter(File.Create(file));
        int bytes = samples.Length * sizeof(short);
        w.Write("RIFF"u8);
        w.Write(36 + bytes);
        w.Write("WAVEfmt "u8);
        w.Write(16);
        w.Write((short)1);
        w.Write((short)channels);
        w.Write(rate);
        w.Write(rate * channels * sizeof(short));
        w.Write((short)(channels * sizeof(short)));
        w.Write((short)16);
        w.Write("data"u8);
        w.Write(bytes);
        foreach (float sample in samples)
            w.Write((short)(sample * short.MaxValue));
    }

    /// <summary>A filter of second order, as in the cookbook of audio filters.</summary>
    sealed class Filter(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        double in1,
            in2,
            out1,
            out2;

        public double Next(double sound)
        {
            double next = (b0 * sound + b1 * in1 + b2 * in2 - a1 * out1 - a2 * out2) / a0;
            (in1, in2, out1, out2) = (sound, in1, next, out1);
            return next;
        }

        static (double cos, double alpha) At(double hertz, double q)
        {
            double turn = 2 * Math.PI * hertz / rate;
            return (Math.Cos(turn), Math.Sin(turn) / (2 * q));
        }

        public static Filter HighPass(double hertz, double q)
        {
            var (cos, alpha) = At(hertz, q);
            return new((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
        }

        /// <summary>Makes the frequencies above this one louder by this many decibels.</summary>
        public static Filter Shelf(double hertz, double decibels, double q)
        {
            var (cos, alpha) = At(hertz, q);
            double a = Math.Pow(10, decibels / 40),
                edge = 2 * Math.Sqrt(a) * alpha;
            return new(
                a * (a + 1 + (a - 1) * cos + edge),
                -2 * a * (a - 1 + (a + 1) * cos),
                a * (a + 1 + (a - 1) * cos - edge),
                a + 1 - (a - 1) * cos + edge,
                2 * (a - 1 - (a + 1) * cos),
                a + 1 - (a - 1) * cos - edge
            );
        }
    }
}
