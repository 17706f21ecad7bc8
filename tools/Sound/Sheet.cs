namespace Tools;

/// <summary>A stretch of sound that notes are added to. What lasts beyond its end begins it again in a loop, and is cut off otherwise.</summary>
public sealed class Sheet(double seconds, bool isLoop = false)
{
    public const int rate = 22050;
    readonly double[] samples = new double[(int)Math.Round(seconds * rate)];

    /// <summary>Adds a voice: it gives the pressure at a time after its start, for so many seconds.</summary>
    public void Add(double at, double length, double loudness, Func<double, double> voice)
    {
        int first = (int)Math.Round(at * rate),
            count = (int)(length * rate);
        for (int i = 0; i < count; i++)
        {
            int to = first + i;
            if (to >= samples.Length)
            {
                if (!isLoop)
                    return;
                to %= samples.Length;
            }
            // The last hundredth fades, so that nothing clicks.
            double end = Math.Min(1, (count - i) / (0.01 * rate));
            samples[to] += voice(i / (double)rate) * loudness * end;
        }
    }

    /// <summary>Rounds the peaks off, so that a short crack is loud without being higher.</summary>
    public void Squeeze(double drive)
    {
        double loudest = samples.Max(Math.Abs);
        for (int i = 0; i < samples.Length; i++)
            samples[i] = Math.Tanh(samples[i] / loudest * drive);
    }

    /// <summary>An echo of the park: what is heard once more, softer and duller.</summary>
    public void Echo(double delay, double share)
    {
        int back = (int)(delay * rate);
        double dull = 0;
        for (int i = isLoop ? -samples.Length : 0; i < samples.Length; i++)
        {
            int from = i - back,
                here = i;
            if (isLoop)
                (from, here) = ((from + 2 * samples.Length) % samples.Length, (here + samples.Length) % samples.Length);
            if (from < 0)
                continue;
            dull += 0.35 * (samples[from] - dull);
            // The first round of a loop only sets the echo going.
            if (i >= 0)
                samples[here] += dull * share;
        }
    }

    /// <summary>A WAV file of 16 bits, its loudest moment at the given level.</summary>
    public byte[] ToWave(double peak)
    {
        double loudest = samples.Max(Math.Abs),
            scale = loudest > 0 ? peak * short.MaxValue / loudest : 0;
        using var file = new MemoryStream();
        using var w = new BinaryWriter(file);
        w.Write("RIFF"u8);
        w.Write(36 + samples.Length * 2);
        w.Write("WAVEfmt "u8);
        w.Write(16);
        w.Write((short)1);
        w.Write((short)1);
        w.Write(rate);
        w.Write(rate * 2);
        w.Write((short)2);
        w.Write((short)16);
        w.Write("data"u8);
        w.Write(samples.Length * 2);
        foreach (double s in samples)
            w.Write((short)Math.Round(s * scale));
        return file.ToArray();
    }
}
