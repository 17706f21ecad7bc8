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
    readonly SceneRenderer scene;
    readonly SceneFilm film;
    readonly List<Camera> cameras = [];
    /// <summary>Stands for the window while fewer pixels than it has are to be drawn.</summary>
    RenderTexture? smallWindow;
    WholePicture? stretch;
    /// <summary>Of the picture that is drawn.</summary>
    Vector2 size;

    public Vector2 windowSize { get; private set; }
    public bool wantsAnotherFrame => painter.wantsAnotherFrame;
    /// <summary>Milliseconds that the last frame took before the graphics side had anything to do.</summary>
    public double paintTime { get; private set; }

    public FrameRenderer() => (scene, film) = (new(quads.store), new(quads.store));

    public void Draw(Vector2 windowSize)
    {
        this.windowSize = windowSize;
        bool isSmaller = Host.resolution?.Y < windowSize.Y;
        size = isSmaller ? new((int)(windowSize.X * Host.resolution!.Value.Y / windowSize.Y), Host.resolution.Value.Y) : windowSize;
        smallWindow = TextureStore.Fit(smallWindow, isSmaller ? size : default);
        long start = Stopwatch.GetTimestamp();
        painter.Paint(size);
        paintTime = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        quads.Load(painter.list, painter.atlas);
        DrawTextures();

        // The canvas' own camera says whether the scene shows behind the canvases.
        var canvasCamera = Camera.shown.Find(c => c.isCanvas);
        bool hidesScene = canvasCamera is { clearFlags: CameraClear.Skybox or CameraClear.SolidColor };
        Clear(hidesScene ? canvasCamera!.backgroundColor.WithAlpha(1) : Color.black);
        cameras.Clear();
        foreach (var camera in Camera.shown) if (!camera.isCanvas) cameras.Add(camera);
        cameras.Sort(static (a, b) => a.depth.CompareTo(b.depth));
        foreach (var camera in cameras)
            if (camera.targetTexture != null) DrawInto(camera);
        if (!hidesScene && cameras.Exists(static c => c.targetTexture == null)) DrawSceneBehind();

        Rlgl.DisableDepthTest();
        foreach (var picture in painter.list.pictures)
            if (picture.surface == null) quads.Draw(painter.list, picture, QuadRenderer.Flat(size.X, size.Y));
        if (smallWindow != null) Stretch(smallWindow);
        quads.store.EndFrame();
        scene.EndFrame();
    }

    /// <summary>The window, or what stands for it.</summary>
    void BindWindow()
    {
        if (smallWindow != null) quads.store.Bind(smallWindow);
        else TextureStore.BindWindow(size);
    }

    void Stretch(RenderTexture picture)
    {
        TextureStore.BindWindow(windowSize);
        Rlgl.DisableColorBlend();
        // It was drawn like a window, whose first row is the lowest.
        stretch ??= new("uniform sampler2D picture;\nvoid main() { result = vec4(texture(picture, vec2(uv.x, 1.0 - uv.y)).rgb, 1.0); }");
        stretch.Begin();
        stretch.Take(0, "picture", quads.store.Get(picture));
        stretch.Draw();
        Rlgl.EnableColorBlend();
    }

    void DrawSceneBehind()
    {
        var target = film.TargetFor(size);
        if (target != null)
        {
            quads.store.Bind(target);
            Clear(Color.black);
        }
        foreach (var camera in cameras)
            if (camera.targetTexture == null) DrawScene(camera, target != null);
        if (target == null) return;
        film.Glow();
        BindWindow();
        film.Show();
    }

    void DrawTextures()
    {
        Rlgl.DisableDepthTest();
        foreach (var picture in painter.list.pictures)
        {
            if (picture.surface?.target is not { } target) continue;
            quads.store.Bind(target);
            Clear(Color.clear);
            DrawFlat(picture, target);
        }
        BindWindow();
    }

    /// <summary>A texture's first row is its upper one.</summary>
    void DrawFlat(Picture picture, RenderTexture target) =>
        quads.Draw(painter.list, picture, QuadRenderer.Flat(target.width, target.height) * Matrix4x4.CreateScale(1, -1, 1));

    static void Clear(Color color)
    {
        static byte Part(float v) => (byte)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
        Rlgl.EnableDepthMask();
        Rlgl.ClearColor(Part(color.r * color.a), Part(color.g * color.a), Part(color.b * color.a), Part(color.a));
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Draws a camera's picture into its texture.</summary>
    void DrawInto(Camera camera)
    {
        quads.store.Bind(camera.targetTexture!);
        DrawScene(camera, true);
        foreach (var picture in painter.list.pictures)
            if (picture.surface is { target: null, drawnInto: not null } canvas && canvas.worldCamera == camera) DrawFlat(picture, camera.targetTexture!);
        BindWindow();
    }

    void DrawScene(Camera camera, bool intoTexture)
    {
        if (camera.clearFlags is CameraClear.Skybox or CameraClear.SolidColor) Clear(camera.backgroundColor);
        else if (camera.clearFlags == CameraClear.Depth) ClearDepth();
        scene.Draw(camera, intoTexture);

        // Canvases in the scene are hidden by what stands before them, but not by each other.
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        var place = camera.view * camera.projection * Matrix4x4.CreateScale(1, intoTexture ? -1 : 1, 1);
        foreach (var picture in painter.list.pictures)
            if (picture.surface is { inWorld: true, target: null } canvas && (canvas.worldCamera == null || canvas.worldCamera == camera))
                quads.Draw(painter.list, picture, Painter.FromSurface(canvas) * place);
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
    }

    /// <summary>The library clears colour and depth together: colour is kept by locking it.</summary>
    static void ClearDepth()
    {
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>Takes one picture between two frames.</summary>
    public void Render(Camera camera)
    {
        if (camera.targetTexture == null) return;
        painter.Paint(size);
        quads.Load(painter.list, painter.atlas);
        DrawInto(camera);
    }
}
