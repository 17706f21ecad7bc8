using System.Buffers.Binary;

namespace Tools;

/// <summary>
/// Packs 16-bit WAV data as QOA, a fifth of its size, which the sound library reads. Each sample is predicted from the four before it,
/// and what the prediction missed is kept in three bits. Twenty such misses share a scale, and with it make up one slice.
/// </summary>
public static class PackedSound
{
    const int sliceLength = 20,
        slicesInFrame = 256,
        scales = 16,
        waveHeader = 44;

    /// <summary>The misses that three bits can tell, for a scale of 1.</summary>
    static readonly double[] steps = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];

    /// <summary>The step that comes nearest to a miss of -8 to 8.</summary>
    static readonly byte[] nearestStep = [7, 7, 7, 5, 5, 3, 3, 1, 0, 0, 2, 2, 4, 4, 6, 6, 6];

    static readonly int[] scaleSizes = [.. Enumerable.Range(1, scales).Select(i => (int)Math.Round(Math.Pow(i, 2.75)))];

    static readonly int[][] misses =
    [
        .. scaleSizes.Select(size => steps.Select(step => (int)Math.Round(step * size, MidpointRounding.AwayFromZero)).ToArray()),
    ];

    /// <summary>What predicts the next sample of one channel. It learns from each miss, here and in the reader alike.</summary>
    struct Predictor()
    {
        (int a, int b, int c, int d) past,
            weights = (0, 0, -(1 << 13), 1 << 14);

        public readonly int next => (past.a * weights.a + past.b * weights.b + past.c * weights.c + past.d * weights.d) >> 13;

        /// <summary>Weights that grow too large would leave the sixteen bits they are stored in.</summary>
        public readonly long penalty
        {
            get
            {
                long sum =
                    (long)weights.a * weights.a + (long)weights.b * weights.b + (long)weights.c * weights.c + (long)weights.d * weights.d;
                long over = Math.Max((sum >> 18) - 0x8ff, 0);
                return over * over;
            }
        }

        public void Learn(int sample, int miss)
        {
            int delta = miss >> 4;
            weights.a += past.a < 0 ? -delta : delta;
            weights.b += past.b < 0 ? -delta : delta;
            weights.c += past.c < 0 ? -delta : delta;
            weights.d += past.d < 0 ? -delta : delta;
            past = (past.b, past.c, past.d, sample);
        }

        public readonly void Write(Packet packet)
        {
            packet.Add(Join(past));
            packet.Add(Join(weights));
        }

        static ulong Join((int a, int b, int c, int d) four) =>
            (ulong)(ushort)four.a << 48 | (ulong)(ushort)four.b << 32 | (ulong)(ushort)four.c << 16 | (ushort)four.d;
    }

    /// <summary>Numbers of eight bytes, the highest first.</summary>
    sealed class Packet
    {
        readonly MemoryStream bytes = new();

        public void Add(ulong number)
        {
            Span<byte> eight = stackalloc byte[8];
            BinaryPrimitives.WriteUInt64BigEndian(eight, number);
            bytes.Write(eight);
        }

        public byte[] ToArray() => bytes.ToArray();
    }

    /// <param name="wave">A file as the recipes write it: its samples begin after 44 bytes.</param>
    public static byte[] Pack(byte[] wave)
    {
        int channels = BitConverter.ToInt16(wave, 22),
            rate = BitConverter.ToInt32(wave, 24);
        if (BitConverter.ToInt16(wave, 34) != 16 || !wave.AsSpan(36, 4).SequenceEqual("data"u8))
            throw new FormatException("only plain sounds of 16 bits can be packed");
        var samples = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, short>(wave.AsSpan(waveHeader));
        int length = samples.Length / channels;
        var packet = new Packet();
        packet.Add((ulong)0x716f6166 << 32 | (uint)length); // "qoaf"
        var predictors = Enumerable.Range(0, channels).Select(_ => new Predictor()).ToArray();
        for (int start = 0; start < length; start += sliceLength * slicesInFrame)
        {
            int count = Math.Min(sliceLength * slicesInFrame, length - start),
                slices = (count + sliceLength - 1) / sliceLength,
                size = 8 + channels * (16 + 8 * slices);
            packet.Add((ulong)channels << 56 | (ulong)rate << 32 | (ulong)count << 16 | (uint)size);
            foreach (var predictor in predictors)
                predictor.Write(packet);
            for (int at = start; at < start + count; at += sliceLength)
            for (int channel = 0; channel < channels; channel++)
                packet.Add(
                    PackSlice(
                        samples,
                        at * channels + channel,
                        channels,
                        Math.Min(sliceLength, start + count - at),
                        ref predictors[channel]
                    )
                );
        }
        return packet.ToArray();
    }

    /// <summary>Tries every scale and takes the one that stays nearest to the sound.</summary>
    static ulong PackSlice(ReadOnlySpan<short> samples, int first, int stride, int count, ref Predictor predictor)
    {
        ulong best = 0;
        long leastError = long.MaxValue;
        var bestPredictor = predictor;
        for (int scale = 0; scale < scales; scale++)
        {
            var tried = predictor;
            ulong slice = (uint)scale;
            long error = 0;
            for (int i = 0; i < count && error < leastError; i++)
            {
                int sample = samples[first + i * stride],
                    predicted = tried.next,
                    off = (int)Math.Round((double)(sample - predicted) / scaleSizes[scale], MidpointRounding.AwayFromZero),
                    step = nearestStep[Math.Clamp(off, -8, 8) + 8],
                    miss = misses[scale][step],
                    heard = Math.Clamp(predicted + miss, short.MinValue, short.MaxValue);
                error += (long)(sample - heard) * (sample - heard) + tried.penalty;
                tried.Learn(heard, miss);
                slice = slice << 3 | (uint)step;
            }
            if (error < leastError)
                (leastError, best, bestPredictor) = (error, slice << 3 * (sliceLength - count), tried);
        }
        predictor = bestPredictor;
        return best;
    }
}
