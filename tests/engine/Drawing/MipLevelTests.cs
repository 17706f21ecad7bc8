/*
 * Checks that MipLevels.Make returns the picture followed by its halved copies in one array, down
 * to a single pixel.
 */
using Engine;

namespace Tests.EngineTests.Drawing;

public class MipLevelTests
{
    [Fact]
    public void Each_copy_is_half_as_large_and_has_the_mean_of_every_colour()
    {
        uint[] picture = [0xFF000000, 0xFF0000FF, 0, 0, 0xFF00FF00, 0xFFFF0000, 0, 0x04040404];
        var all = MipLevels.Make(picture, 4, 2, out int levels);
        Assert.Equal(3, levels);
        Assert.Equal(picture, all[..8]);
        // Each channel is averaged and rounded: 255 / 4 gives 0x40. The last pixel is the mean of
        // the two before it: (0x40 + 0x01) / 2 gives 0x21.
        Assert.Equal([0xFF404040, 0x01010101, 0x80212121], all[8..]);
    }

    [Theory]
    [InlineData(5, 3, 5 * 3 + 2 + 1)]
    [InlineData(1, 4, 4 + 2 + 1)]
    [InlineData(1, 1, 1)]
    public void Odd_sizes_end_in_one_pixel_of_the_same_colour(int width, int height, int pixels)
    {
        var white = Enumerable.Repeat(uint.MaxValue, width * height).ToArray();
        Assert.Equal(Enumerable.Repeat(uint.MaxValue, pixels), MipLevels.Make(white, width, height, out _));
    }
}
