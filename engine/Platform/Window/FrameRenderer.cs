using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Draws a frame: first the canvases that fill textures, then the scene through its cameras with the canvases that hang in
/// it, and over all that the canvases that cover the window.
/// </summary>
sealed class FrameRenderer
{
    readonly Painter painter = new();
    readonly QuadRenderer quads = new();

    public Vector2 size { get; private set; }
    public bool wantsAnotherFrame => painter.wantsAnotherFrame;

    /// <summary>Milliseconds that the last frame took before the graphics side had anything to do.</summary>
    public double paintTime { get; private set; }

    public void Draw(Vector2 windowSize)
    {
        size = windowSize;
        long start = Stopwatch.GetTimestamp();
        painter.Paint(size);
        paintTime = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        var list = painter.list;
        quads.Load(list, painter.atlas);

        foreach (var picture in list.pictures)
            if (picture.surface?.target is { } target)
            {
                Rlgl.EnableFramebuffer(quads.store.Framebuffer(target));
                Rlgl.Viewport(0, 0, target.width, target.height);
                Rlgl.ClearColor(0, 0, 0, 0);
                Rlgl.ClearScreenBuffers();
                // A texture's first row is its upper one.
                quads.Draw(list, picture, QuadRenderer.Flat(target.width, target.height) * Matrix4x4.CreateScale(1, -1, 1));
                Rlgl.DisableFramebuffer();
            }

        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableDepthTest();
        foreach (var picture in list.pictures)
            if (picture.surface == null) quads.Draw(list, picture, QuadRenderer.Flat(size.X, size.Y));
        quads.store.EndFrame();
    }
}
