using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The smaller copies of a texture, each half as large as the one before, down to a single pixel. The driver can make them too, but it
/// first waits until all that is being drawn is done.
/// </summary>
static class MipLevels
{
    /// <summary>The picture and all its smaller copies, one after the other.</summary>
    public static uint[] Make(ReadOnlySpan<uint> picture, int width, int height, out int levels)
    {
        int pixels = 0;
        levels = 0;
        for (var (w, h) = (width, height); ; (w, h) = (Half(w), Half(h)))
        {
            pixels += w * h;
            levels++;
            if (w == 1 && h == 1)
                break;
        }
        var all = GC.AllocateUninitializedArray<uint>(pixels);
        picture.CopyTo(all);
        for (int start = 0, level = 1; level < levels; level++)
        {
            int end = start + width * height;
            Shrink(all.AsSpan(start, end - start), width, height, all.AsSpan(end));
            (start, width, height) = (end, Half(width), Half(height));
        }
        return all;
    }

    static int Half(int size) => Math.Max(1, size / 2);

    /// <summary>Each pixel is the mean of four. Left to itself, the runtime would compile it well only after many pictures.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Shrink(ReadOnlySpan<uint> from, int width, int height, Span<uint> to)
    {
        int columns = Half(width),
            rows = Half(height);
        for (int y = 0; y < rows; y++)
        {
            var upper = from.Slice(y * height / rows * width, width);
            var lower = from.Slice(Math.Min(y * height / rows + 1, height - 1) * width, width);
            for (int x = 0; x < columns; x++)
            {
                int left = x * width / columns,
                    right = Math.Min(left + 1, width - 1);
                to[y * columns + x] = Mean(upper[left], upper[right], lower[left], lower[right]);
            }
        }
    }

    /// <summary>Adds red and blue in one number, green and alpha in another: the free byte above each takes what its sum has too much.</summary>
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint twoParts = 0x00FF00FF,
            half = 0x00020002;
        uint redBlue = (a & twoParts) + (b & twoParts) + (c & twoParts) + (d & twoParts) + half;
        uint greenAlpha = (a >> 8 & twoParts) + (b >> 8 & twoParts) + (c >> 8 & twoParts) + (d >> 8 & twoParts) + half;
        return redBlue >> 2 & twoParts | (greenAlpha >> 2 & twoParts) << 8;
    }
}
