/*
 * Reads the pixels of the X11 screen at the window's place, so that whatever lies over the window
 * is in the picture too. Take copies them into an array and Save writes such an array as PNG.
 * Cover and Uncover put a plain window on the screen and remove it, and Hide and Show minimize and
 * restore the game's own. The display comes from the current OpenGL context, so an instance has to
 * be made after the window is opened, on the thread that draws.
 */
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Bench;

/// <summary>What stands on the screen where the window is, and other windows over it. Only for X11.</summary>
sealed unsafe partial class WindowPixels
{
    /// <summary>
    /// The front part of Xlib's XImage, with order and sizes of the fields as there. Xlib allocates
    /// the whole, so use it only through the pointer and never make one here.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Image
    {
        public int width,
            height,
            offset,
            format;
        public byte* data;
        public int byteOrder,
            unit,
            bitOrder,
            pad,
            depth,
            bytesPerLine,
            bitsPerPixel;
    }

    const int wholePixels = 2;

    // The window's own connection: what it has asked for comes first.
    readonly nint display = CurrentDisplay();
    readonly nuint root;
    /// <summary>
    /// Holds one window only, so Uncover belongs between two calls of Cover.
    /// </summary>
    nuint cover;

    public WindowPixels() => root = XDefaultRootWindow(display);

    /// <summary>Blue, green and red of each pixel, the top row first.</summary>
    public uint[] Take(int width, int height)
    {
        var at = Raylib.GetWindowPosition();
        var taken = new uint[width * height];
        var image = XGetImage(display, root, (int)at.X, (int)at.Y, (uint)width, (uint)height, nuint.MaxValue, wholePixels);
        if (image == null)
            throw new InvalidOperationException("the window is not on the screen");
        // A row in the image can be longer than its pixels, so rows are found by bytesPerLine and
        // packed without gaps: at a width of 100, row 2 starts at index 200. This counts on four
        // bytes for each pixel.
        for (int y = 0; y < height; y++)
            new Span<uint>(image->data + y * image->bytesPerLine, width).CopyTo(taken.AsSpan(y * width));
        XDestroyImage(image);
        // The fourth byte is padding.
        for (int i = 0; i < taken.Length; i++)
            taken[i] |= 0xFF000000;
        return taken;
    }

    public static void Save(uint[] pixels, int width, int height, string file)
    {
        // The pixmap only points to the array, which must not move until the picture is encoded.
        fixed (uint* p = pixels)
        {
            using var picture = new SKPixmap(new(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque), (nint)p);
            using var target = File.Create(file);
            picture.Encode(target, SKPngEncoderOptions.Default);
        }
    }

    public void Cover(int x, int y, int width, int height)
    {
        cover = XCreateSimpleWindow(display, root, x, y, (uint)width, (uint)height, 0, 0, 0xFF00FF);
        XMapRaised(display, cover);
        // Requests are queued on the client's side. This sends them and waits until the server has
        // handled them; the 0 keeps waiting events.
        XSync(display, 0);
    }

    public void Uncover()
    {
        XDestroyWindow(display, cover);
        XSync(display, 0);
    }

    public void Hide() => Raylib.MinimizeWindow();

    public void Show() => Raylib.RestoreWindow();

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial nint CurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial Image* XGetImage(nint display, nuint of, int x, int y, uint width, uint height, nuint planes, int format);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyImage(Image* image);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XCreateSimpleWindow(
        nint display,
        nuint parent,
        int x,
        int y,
        uint width,
        uint height,
        uint border,
        nuint borderColor,
        nuint color
    );

    [LibraryImport("libX11.so.6")]
    private static partial int XMapRaised(nint display, nuint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyWindow(nint display, nuint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);
}
