/*
 * Paints the drawing anew at each size, encodes it as PNG and packs the results into one icon in
 * memory. Make needs all pictures first, since the lines ahead of them state their lengths and
 * places.
 */
using System.Runtime.InteropServices;
using Engine;
using SkiaSharp;

namespace Tools;

/// <summary>The icon that Windows shows for the program's file.</summary>
public static class ProgramIcon
{
    static readonly int[] sizes = [16, 24, 32, 48, 64, 256];

    /// <summary>An .ico file: a head, a line for each picture, then the pictures.</summary>
    public static byte[] Make(SvgSheet drawing)
    {
        var image = SpriteImage.Whole(drawing);
        byte[][] pictures = [.. sizes.Select(size => Png(image, size))];
        using var file = new MemoryStream();
        using var to = new BinaryWriter(file);
        const short icon = 1,
            planes = 1,
            bits = 32;
        const int headBytes = 6,
            lineBytes = 16;
        // The casts matter: an int would take four bytes instead of two and shift all that
        // follows.
        to.Write((short)0);
        to.Write(icon);
        to.Write((short)sizes.Length);
        // The first picture follows the head and six lines, at 6 + 16 * 6 = 102.
        int place = headBytes + lineBytes * sizes.Length;
        // Each place is the last one plus that picture's length, so pictures must be written in
        // this order.
        for (int i = 0; i < sizes.Length; place += pictures[i++].Length)
        {
            // Width and height; 256 is written as 0. No palette.
            to.Write([(byte)sizes[i], (byte)sizes[i], 0, 0]);
            to.Write(planes);
            to.Write(bits);
            to.Write(pictures[i].Length);
            to.Write(place);
        }
        foreach (byte[] picture in pictures)
            to.Write(picture);
        return file.ToArray();
    }

    static byte[] Png(SpriteImage image, int size)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        // Copies four bytes a pixel, 1024 for size 16.
        Marshal.Copy(image.Paint(size, size), 0, bitmap.GetPixels(), bitmap.ByteCount);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
