namespace Tools;

/// <summary>A sound that others are mixed into. What lasts beyond its end continues at the start of a loop, and is cut off otherwise.</summary>
public sealed class Sheet(double seconds, bool isLoop = false, bool isWide = false)
{
    public const int rate = 22050;
    readonly int channels = isWide ? 2 : 1;

    // In a wide sheet the samples of left and right alternate.
    readonly double[] samples = new double[(int)Math.Round(seconds * rate) * (isWide ? 2 : 1)];

    /// <summary>Mixes a voice in.</summary>
    /// <param name="voice">Gives the sample at a time in seconds after the voice's start.</param>
    /// <param name="place">From -1 (left) to 1 (right).</param>
    public void Add(double at, double length, double loudness, Func<double, double> voice, double place = 0)
    {
        int first = (int)Math.Round(at * rate),
            count = (int)(length * rate);
        double left = isWide ? Math.Sqrt(1 - place) : 1,
            right = Math.Sqrt(1 + place);
        for (int i = 0; i < count; i++)
        {
            int to = (first + i) * channels;
            if (to >= samples.Length)
            {
                if (!isLoop)
                    return;
                to %= samples.Length;
            }
            // The last hundredth of a second fades out, so that the end doesn't click.
            double end = Math.Min(1, (count - i) / (0.01 * rate));
            double sound = voice(i / (double)rate) * loudness * end;
            samples[to] += sound * left;
            if (isWide)
                samples[to + 1] += sound * right;
        }
    }

    /// <summary>Compresses the peaks, so that a short sound can be loud.</summary>
    public void Squeeze(double drive)
    {
        double loudest = samples.Max(Math.Abs);
        for (int i = 0; i < samples.Length; i++)
            samples[i] = Math.Tanh(samples[i] / loudest * drive);
    }

    /// <summary>Adds the reflections of a third of a second. It is for short single sounds, which would be like gunshots in <see cref="Bowl"/>.</summary>
    public void Room(double share)
    {
        var sent = (double[])samples.Clone();
        var chance = new Noise(29);
        for (double at = 0.005; at < 0.35; at += 0.0005 + 0.003 * Math.Abs(chance.Next()))
        {
            // Each reflection is softer and duller than the one before.
            double dull = 0,
                loud = share * Math.Exp(-at / 0.07) * (chance.Next() < 0 ? -1 : 1);
            int back = (int)(at * rate);
            for (int i = 0; i < samples.Length - back; i++)
            {
                sent[i] = dull += 0.97 * (sent[i] - dull);
                samples[i + back] += dull * loud;
            }
        }
    }

    /// <summary>Adds the reverberation of a stadium, for people and music: eight delay lines of different length, each of which feeds all others.</summary>
    public void Bowl(double seconds, double share)
    {
        int[] ways = [.. new[] { 0.0297, 0.0371, 0.0411, 0.0437, 0.0533, 0.0617, 0.0719, 0.0831 }.Select(way => (int)(way * rate))];
        var air = ways.Select(way => new double[way]).ToArray();
        var dull = new double[ways.Length];
        int frames = samples.Length / channels;
        // The first pass over a loop only fills the delay lines.
        for (int i = isLoop ? -frames : 0; i < frames; i++)
        {
            int here = (i + frames) % frames * channels;
            double sum = 0,
                left = 0,
                right = 0;
            for (int way = 0; way < ways.Length; way++)
            {
                double sound = air[way][(i + frames) % ways[way]];
                dull[way] += 0.6 * (sound - dull[way]);
                sum += dull[way];
                if (way % 2 == 0)
                    left += sound;
                else
                    right += sound;
            }
            for (int way = 0; way < ways.Length; way++)
                air[way][(i + frames) % ways[way]] =
                    samples[here + way % channels] * 0.5 + (dull[way] - sum / 4) * Math.Pow(0.001, ways[way] / (seconds * rate));
            if (i < 0)
                continue;
            samples[here] += left * share;
            if (isWide)
                samples[here + 1] += right * share;
        }
    }

    /// <summary>Fades out the last seconds.</summary>
    public void Fade(double seconds)
    {
        int count = (int)(seconds * rate) * channels;
        for (int i = 1; i <= count; i++)
            samples[^i] *= Math.Sin(Math.PI / 2 * i / count);
    }

    /// <summary>The loudness of the loudest 0.4 seconds, where low sounds count less and high ones more, as for the ear.</summary>
    double Loudness()
    {
        // The factor of a low-pass filter for this frequency.
        static double Share(double hertz) => 1 - Math.Exp(-2 * Math.PI * hertz / rate);
        int window = (int)(0.4 * rate);
        var power = new double[samples.Length / channels];
        double bass = Share(60),
            middle = Share(1500),
            deep = 0,
            dull = 0,
            sum = 0,
            loudest = 0;
        for (int i = 0; i < power.Length; i++)
        {
            double sound = (samples[i * channels] + samples[i * channels + channels - 1]) / 2;
            deep += bass * (sound - deep);
            dull += middle * (sound - dull);
            power[i] = Math.Pow(sound - deep + 0.6 * (sound - dull), 2);
            sum += power[i] - (i >= window ? power[i - window] : 0);
            loudest = Math.Max(loudest, sum);
        }
        return Math.Sqrt(loudest / window);
    }

    /// <summary>Renders a single sound with the reflections of <see cref="Room"/>.</summary>
    public static byte[] Record(double seconds, double level, double room, Action<Sheet> write)
    {
        var sheet = new Sheet(seconds);
        write(sheet);
        sheet.Room(room);
        return sheet.ToWave(level);
    }

    /// <summary>A WAV file as loud as all others of this level, if its peaks allow it.</summary>
    public byte[] ToWave(double level)
    {
        double scale = Math.Min(level / Loudness(), 0.97 / samples.Max(Math.Abs)) * short.MaxValue;
        const int bytes = sizeof(short);
        using var file = new MemoryStream();
        using var w = new BinaryWriter(file);
        w.Write("RIFF"u8);
        w.Write(36 + samples.Length * bytes);
        w.Write("WAVEfmt "u8);
        w.Write(16);
        w.Write((short)1);
        w.Write((short)channels);
        w.Write(rate);
        w.Write(rate * channels * bytes);
        w.Write((short)(channels * bytes));
        w.Write((short)(bytes * 8));
        w.Write("data"u8);
        w.Write(samples.Length * bytes);
        foreach (double s in samples)
            w.Write((short)Math.Round(s * scale));
        return file.ToArray();
    }
}
