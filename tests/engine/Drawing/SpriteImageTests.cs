/*
 * Paints pieces of a small SVG sheet into pixel arrays and compares single pixels, then checks how
 * pictures and wave files are decoded. The sheet holds two pieces in its defs and a blue rectangle
 * outside them, so a blue pixel tells that the whole drawing was painted and not a piece.
 */
using Engine;
using SkiaSharp;

namespace Tests.EngineTests.Drawing;

public class SpriteImageTests : EngineTest
{
    const string sheet = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 10"><defs>
        <clipPath id="left"><path d="M0 0H5V10H0Z"/></clipPath>
        <g id="flag"><path d="M0 0H10V5H0Z"/><path fill="currentColor" d="M0 5H10V10H0Z"/></g>
        <g id="half"><g clip-path="url(#left)"><use href="#flag"/></g></g></defs>
        <rect width="20" height="10" fill="#00f"/></svg>
        """;

    /// <summary>
    /// Pixels lie row by row, four bytes apiece: with a width of 20, the pixel (5, 17) starts at
    /// byte (17 × 20 + 5) × 4 = 1380.
    /// </summary>
    static string At(byte[] pixels, int width, int x, int y) => Convert.ToHexString(pixels, (y * width + x) * 4, 4);

    /// <summary>
    /// A piece of 10 units is painted 20 pixels wide, so x = 15 is 7.5 units, beyond the clip of
    /// "half" that ends at 5. The first colour goes to the path without a fill, the second to
    /// currentColor, which fills the lower half.
    /// </summary>
    [Theory]
    [InlineData("flag", 5, 2, "FF0000FF")]
    [InlineData("flag", 5, 17, "00FF00FF")]
    [InlineData("half", 5, 17, "00FF00FF")]
    [InlineData("half", 15, 2, "00000000")]
    [InlineData(null, 15, 2, "0000FFFF")]
    public void A_piece_takes_its_colours_and_brings_what_it_refers_to(string? id, int x, int y, string expected)
    {
        var art = new SvgSheet(sheet);
        var image = id == null ? SpriteImage.Whole(art) : new SpriteImage(art, id, new(0, 0, 10, 10), "#f00", "#0f0");
        Assert.Equal(expected, At(image.Paint(20, 20), 20, x, y));
    }

    [Fact]
    public void Bounds_are_those_of_the_piece()
    {
        var art = new SvgSheet(sheet);
        Assert.Equal(new Rect(0, 0, 10, 10), art.Bounds("flag"));
        Assert.Equal(default, art.Bounds("none"));
        Assert.Throws<ArgumentException>(() => new SpriteImage(art, "none", default));
    }

    [Fact]
    public void A_drawing_reaches_no_file()
    {
        string secret = Path.GetTempFileName();
        File.WriteAllText(secret, "<svg xmlns='http://www.w3.org/2000/svg'><rect id='r' width='9' height='9' fill='#f0f'/></svg>");
        var art = new SvgSheet(
            $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 9 9'><use href='file://{secret}#r'/><image width='9' height='9' href='file://{secret}'/></svg>"
        );
        var painted = SpriteImage.Whole(art).Paint(9, 9);
        // The drawing points at the other file in two ways, by use and by image; its opaque
        // magenta occurs nowhere else, so none of the 81 pixels may show it.
        Assert.DoesNotContain("FF00FFFF", Enumerable.Range(0, 81).Select(i => At(painted, 9, i % 9, i / 9)));
        File.Delete(secret);
    }

    [Fact]
    public void Pictures_and_sounds_are_read_or_refused()
    {
        using var bitmap = new SKBitmap(3, 2);
        bitmap.Erase(new SKColor(255, 0, 0, 128));
        var read = Texture.Decode(bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        // Decoded pixels carry their alpha multiplied in: red 255 at alpha 128 becomes 128,
        // hexadecimal 80.
        Assert.Equal((3, 2, "80000080"), (read!.width, read.height, At(read.pixels!, 3, 2, 1)));
        Assert.Null(Texture.Decode([1, 2, 3]));

        // One channel of 16 bits at 100 samples a second: 100 bytes of data are 50 samples, which
        // last 0.5 s. The size after RIFF is left at 0 and has to be accepted.
        byte[] wave =
        [
            .. "RIFF"u8,
            0,
            0,
            0,
            0,
            .. "WAVEfmt "u8,
            16,
            0,
            0,
            0,
            1,
            0,
            1,
            0,
            .. BitConverter.GetBytes(100),
            .. BitConverter.GetBytes(200),
            2,
            0,
            16,
            0,
            .. "data"u8,
            100,
            0,
            0,
            0,
            .. new byte[100],
        ];
        Assert.Equal(0.5f, AudioClip.FromWave("a", wave)!.length);
        Assert.Null(AudioClip.FromWave("a", new byte[100]));
    }
}
