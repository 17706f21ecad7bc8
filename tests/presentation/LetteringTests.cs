/*
 * Draws letters and digits in four lettering fonts and counts the closed areas inside them.
 * Enclosed renders one letter to a bitmap and floods its clear regions; the test compares that
 * count with Expected and lists the letters that differ.
 */
using Bodies;
using SkiaSharp;

namespace Tests.Presentation;

public class LetteringTests
{
    const int height = 100,
        size = 2 * height,
        smallestSeen = 20;

    /// <summary>A thick pen can close a letter that has to stay open: the Gears once played as the Bears.</summary>
    [Theory]
    [InlineData("Block")]
    [InlineData("Round")]
    [InlineData("Slant")]
    [InlineData("Outline")]
    public void Each_letter_encloses_as_many_areas_as_it_should(string font)
    {
        var wrong = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789".Where(letter => Enclosed(font, letter) != Expected(letter));
        Assert.Equal("", string.Concat(wrong));
    }

    static int Expected(char letter) =>
        "B8".Contains(letter) ? 2
        : "ADOPQR0469".Contains(letter) ? 1
        : 0;

    static int Enclosed(string font, char letter)
    {
        using var bitmap = new SKBitmap(size, size);
        using (var canvas = new SKCanvas(bitmap))
        {
            // An outline could enclose areas of its own, so it is left off.
            canvas.Translate(size / 2, height * 1.5f);
            (new LetteringFont(font).lettering! with { hasOutline = false }).Draw(canvas, letter.ToString(), height, size);
        }
        // Shared by the fills: a later start in a region already flooded fills 0 pixels and adds
        // no area. An A gives the outside and one hole, 2 - 1 = 1.
        bool[,] seen = new bool[size, size];
        int areas = 0;
        for (int y = 0; y < size; y++)
        for (int x = 0; x < size; x++)
            if (Fill(x, y))
                areas++;
        // One of them lies around the letter.
        return areas - 1;

        bool Fill(int left, int top)
        {
            var open = new Stack<(int x, int y)>([(left, top)]);
            int filled = 0;
            while (open.TryPop(out var at))
            {
                // A pixel at the edge of a stroke counts as ink from alpha 128 on.
                if (at.x < 0 || at.y < 0 || at.x >= size || at.y >= size || seen[at.x, at.y] || bitmap.GetPixel(at.x, at.y).Alpha > 127)
                    continue;
                seen[at.x, at.y] = true;
                filled++;
                // Without diagonal steps the flood cannot slip through a stroke whose pixels touch
                // only at their corners.
                foreach (var (x, y) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
                    open.Push((at.x + x, at.y + y));
            }
            // Specks of up to 20 pixels count as no area.
            return filled > smallestSeen;
        }
    }
}
