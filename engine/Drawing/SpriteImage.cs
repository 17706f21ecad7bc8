using System.Numerics;
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>
/// A picture made of vectors: a piece of a sheet, or a whole drawing. It is painted anew for every size of the window,
/// so it is always crisp.
/// </summary>
public sealed class SpriteImage
{
    /// <summary>Pictures are parsed in the background as soon as they are requested.</summary>
    internal static bool readsAhead;

    readonly Lazy<SKPicture?> picture;

    /// <summary>It is made of many pieces. In a window, other threads paint it while the frames go on.</summary>
    internal bool isSlow { get; private init; }

    /// <summary>What is shown: part of the drawing plane, y down. One of its units is one canvas unit.</summary>
    public Rect box { get; }
    public Vector2 size => box.size;

    /// <summary>One piece. Parts without colours of their own take the fill, and those in the current colour the second one.</summary>
    public SpriteImage(SvgSheet sheet, string id, Rect box, string? fill = null, string? color = null)
    {
        if (!sheet.Has(id))
            throw new ArgumentException($"there is no piece '{id}'");
        this.box = box;
        picture = new(() => Read(sheet.Document(id, box, fill, color), id));
        ReadAhead();
    }

    SpriteImage(SvgSheet sheet, string? fill, string? color)
    {
        box = sheet.viewBox;
        picture = new(() => Read(sheet.Document(null, box, fill, color), "drawing"));
        ReadAhead();
    }

    void ReadAhead()
    {
        if (readsAhead)
            ThreadPool.QueueUserWorkItem(static image => _ = image.picture.Value, this, false);
    }

    /// <summary>A whole drawing, as large as its view box.</summary>
    public static SpriteImage Whole(SvgSheet sheet, string? fill = null, string? color = null) => new(sheet, fill, color);

    SpriteImage(Rect box, (SpriteImage image, Matrix3x2 place)[] layers)
    {
        this.box = box;
        picture = new(() =>
        {
            using var recorder = new SKPictureRecorder();
            var canvas = recorder.BeginRecording(new SKRect(0, 0, box.width, box.height));
            foreach (var (image, place) in layers)
                if (image.picture.Value is { } art)
                {
                    var m = new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1);
                    canvas.DrawPicture(art, m);
                }
            return recorder.EndRecording();
        });
    }

    /// <summary>Pictures of one box on top of each other, the first below.</summary>
    public static SpriteImage Stack(params SpriteImage[] layers) =>
        new(layers[0].box, Array.ConvertAll(layers, layer => (layer, Matrix3x2.Identity)));

    /// <summary>The same, each moved, turned or stretched within the first one's box.</summary>
    public static SpriteImage Stack(params (SpriteImage image, Matrix3x2 place)[] layers) =>
        new(layers[0].image.box, layers) { isSlow = true };

    static SKPicture? Read(string text, string what)
    {
        try
        {
            return new SKSvg().FromSvg(text);
        }
        catch (Exception e)
        {
            Log.Fault($"the picture '{what}' can't be drawn: {e.Message}");
            return null;
        }
    }

    internal void Draw(SKCanvas canvas, SKRect place)
    {
        if (picture.Value is not { } art)
            return;
        canvas.Save();
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(place.Width / box.width, place.Height / box.height);
        canvas.DrawPicture(art);
        canvas.Restore();
    }

    /// <summary>The picture at this size in pixels: red, green, blue and alpha, premultiplied, top row first.</summary>
    public byte[] Paint(int width, int height)
    {
        var pixels = new byte[width * height * 4];
        Paint(pixels, width, height);
        return pixels;
    }

    internal unsafe void Paint(Span<byte> pixels, int width, int height)
    {
        if (picture.Value == null)
            return;
        fixed (byte* start = pixels)
        {
            using var surface = SKSurface.Create(
                new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
                (nint)start,
                width * 4
            );
            var canvas = surface.Canvas;
            canvas.Clear(SKColors.Transparent);
            Draw(canvas, new(0, 0, width, height));
            canvas.Flush();
        }
    }
}
