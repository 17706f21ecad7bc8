/*
 * Draws into a real window and reads pixels back from its captures, then counts how often the
 * window draws at all. Scenes are built with Stage, so positions count from the upper left corner,
 * as they do in the captured bitmap. The tests carry WindowFact instead of Fact because they need
 * a window.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tests.EngineTests.Drawing;

public class WindowTests : WindowTest
{
    /// <summary>
    /// The string has alpha first, #aarrggbb, whereas the colours given to Stage.Box have it last.
    /// </summary>
    static string At(SKBitmap picture, int x, int y) => picture.GetPixel(x, y).ToString();

    [WindowFact]
    public void What_is_painted_reaches_the_screen()
    {
        var canvas = Stage.Canvas();
        Stage.Box(canvas, 0, 0, 640, 720, "#ff0000");
        Stage.Box(canvas, 320, 360, 640, 360, "#0000ff80");

        // A texture is drawn into by a canvas of its own, upright.
        var film = new RenderTexture(100, 100);
        Stage.Box(Stage.Canvas(film), 0, 50, 100, 50, "#00ff00");
        Stage.Place(canvas, 1000, 420, 200, 200).gameObject.AddComponent<RawImage>().texture = film;

        using var picture = Capture("window");
        // The four points are red alone, blue over red, blue over the empty ground, and the ground
        // itself. Blue at alpha 80 leaves 7f of the red.
        Assert.Equal(
            ("#ffff0000", "#ff7f0080", "#ff000080", "#ff000000"),
            (At(picture, 100, 100), At(picture, 500, 500), At(picture, 800, 500), At(picture, 1250, 50))
        );
        // The green box fills the lower half of the texture, which is shown from y = 420 to 620.
        // Black at 470 and green at 570 prove that it isn't upside down.
        Assert.Equal(("#ff000000", "#ff00ff00"), (At(picture, 1100, 470), At(picture, 1100, 570)));

        // With fewer lines the same picture, stretched.
        Host.resolution = new(640, 360);
        using var coarse = Capture("window-coarse");
        // The resolution is set on the host, so it is put back before the window is resized below.
        Host.resolution = null;
        Assert.Equal(
            ("#ffff0000", "#ff7f0080", "#ff000080", "#ff000000"),
            (At(coarse, 100, 100), At(coarse, 500, 500), At(coarse, 800, 500), At(coarse, 1250, 50))
        );
        Assert.Equal(("#ff000000", "#ff00ff00"), (At(coarse, 1100, 470), At(coarse, 1100, 570)));

        window.Resize(900, 600);
        Frames(1);
        using var small = Capture("window-small");
        // The right edge of the red box, at 640 before, now has to lie between 440 and 460: the
        // canvas shrinks with the window.
        Assert.Equal((900, 600, "#ffff0000", "#ff000000"), (small.Width, small.Height, At(small, 440, 110), At(small, 460, 110)));
    }

    [WindowFact]
    public void An_unchanged_screen_is_drawn_four_times_a_second()
    {
        var box = Stage.Box(Stage.Canvas(), 0, 0, 100, 100, "#ffffff");
        // These frames let the new scene settle, so that its first drawing isn't counted. The 50
        // frames after them make up one second.
        for (int i = 0; i < 10; i++)
            window.Frame(0.02f);
        int before = window.drawnFrames;
        for (int i = 0; i < 50; i++)
            window.Frame(0.02f);
        Assert.InRange(window.drawnFrames - before, 3, 5);

        before = window.drawnFrames;
        for (int i = 0; i < 50; i++)
        {
            // Starts at 1, since the box already stands at 0 and the first frame would otherwise
            // change nothing.
            box.rectTransform.anchoredPosition = new(i + 1, 0);
            window.Frame(0.02f);
        }
        Assert.Equal(50, window.drawnFrames - before);
    }
}
