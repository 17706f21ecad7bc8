using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Draws a frame: first the canvases that fill textures, then the scene through its cameras with the canvases that hang in
/// it, and over all that the canvases that cover the window. What looks as it did in the frame before is not drawn again,
/// where the system keeps it.
/// </summary>
sealed class FrameRenderer
{
    // After a resize, the window's buffers need a few full frames to take the new size.
    const int wholePictures = 4;
    const double showWholeAfter = 0.25;

    readonly Painter painter = new();
    readonly Redraw redraw;
    readonly SoftwareDrawing? software = SoftwareDrawing.Find();
    readonly QuadRenderer quads = new();
    readonly SceneRenderer scene;
    readonly SceneScaler scaler;
    readonly List<Camera> cameras = [];

    /// <summary>Off-screen target used when rendering at less than the window's resolution.</summary>
    RenderTexture? smallWindow;
    WholePicture? stretch;

    /// <summary>Of the picture that is drawn.</summary>
    Vector2 size;
    int wholeLeft = wholePictures;
    ulong sceneFrame;

    /// <summary>What was drawn of the window since it was last shown.</summary>
    PixelArea? drawn;
    double shownWholeAt = double.MinValue;

    Bloom bloom => field ??= new(quads.store);

    public Vector2 windowSize { get; private set; }
    public bool wantsAnotherFrame => painter.wantsAnotherFrame || software != null && wholeLeft > 0;

    /// <summary>CPU milliseconds of the last frame before anything was sent to the GPU.</summary>
    public double paintTime { get; private set; }

    public FrameRenderer()
    {
        (scene, scaler, redraw) = (new(quads.store, software), new(quads.store), new(painter.atlas));
        quads.Prepare(painter.atlas);
    }

    /// <summary>Pixels of the window that the last frame drew anew.</summary>
    public long drawnPixels { get; private set; }

    /// <summary>Whether parts of the window can be drawn by themselves here.</summary>
    public bool drawsParts => software != null;

    public long textureBytes => quads.textureBytes;

    /// <summary>Draws everything anew next time.</summary>
    public void Forget() => wholeLeft = wholePictures;

    /// <summary>
    /// Drops the copies of meshes, textures and shaders; those still in use are uploaded again when they are drawn. The last frame is
    /// forgotten too: one canvas or camera in it would keep the whole scene that it hung in.
    /// </summary>
    public void DropUploads()
    {
        painter.list.Clear();
        redraw.list.Clear();
        cameras.Clear();
        scene.DropUploads();
        quads.store.DropAll();
    }

    /// <param name="isPatient">Waits for pictures that are still being painted.</param>
    public void Draw(Vector2 windowSize, bool isPatient = false)
    {
        painter.atlas.isPatient = isPatient;
        if (this.windowSize != windowSize)
            Forget();
        this.windowSize = windowSize;
        bool isSmaller = Host.resolution?.Y < windowSize.Y;
        size = isSmaller ? new((int)(windowSize.X * Host.resolution!.Value.Y / windowSize.Y), Host.resolution.Value.Y) : windowSize;
        smallWindow = TextureStore.Fit(smallWindow, isSmaller ? size : default);
        long start = Stopwatch.GetTimestamp();
        painter.Paint(size);
        paintTime = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        DrawPainted(false);
    }

    /// <summary>Draws what was painted last once more, all of it: nothing may look different afterwards.</summary>
    public void Repeat() => DrawPainted(true);

    void DrawPainted(bool isWhole)
    {
        // The canvas' own camera says whether the scene shows behind the canvases.
        var canvasCamera = Camera.shown.Find(c => c.isCanvas);
        bool hidesScene = canvasCamera is { clearFlags: CameraClear.Skybox or CameraClear.SolidColor };
        var background = hidesScene ? canvasCamera!.backgroundColor.WithAlpha(1) : Color.black;
        cameras.Clear();
        foreach (var camera in Camera.shown)
            if (!camera.isCanvas)
                cameras.Add(camera);
        cameras.Sort(static (a, b) => a.depth.CompareTo(b.depth));
        bool showsScene = !hidesScene && cameras.Exists(static c => c.targetTexture == null);
        FindChanges(background, showsScene, isWhole);
        quads.Load(redraw.list, painter.atlas);

        DrawTextures();
        foreach (var camera in cameras)
            if (camera.targetTexture != null)
                DrawInto(camera);
        BindWindow();
        drawnPixels = 0;
        foreach (var picture in redraw.list.pictures)
            if (picture.surface == null)
                DrawWindow(picture, background, showsScene);
        Rlgl.DisableScissorTest();
        TextureStore.BindWindow(windowSize);
        quads.store.EndFrame();
        scene.EndFrame();
    }

    void FindChanges(Color background, bool showsScene, bool isWhole)
    {
        var frame = painter.list;
        redraw.Begin();
        foreach (var camera in cameras)
            if (camera.targetTexture is { } target)
                quads.store.NeedsUpdate(target, ++sceneFrame);
        foreach (var picture in frame.pictures)
            if (
                picture.surface is { } surface
                && (
                    surface.target is { } target
                        ? quads.store.NeedsUpdate(target, redraw.Hash(frame, picture)) || isWhole
                        : cameras.Count > 0
                )
            )
                redraw.Keep(frame, picture);
        foreach (var batch in frame.batches)
            if (batch.texture != null)
                quads.store.Keep(batch.texture);
        if (software == null || wholeLeft > 0 || isWhole)
            redraw.Forget();
        redraw.Find(frame, frame.pictures[^1], size, showsScene ? null : MeshVertex.Pack(background.r, background.g, background.b, 1));
    }

    /// <summary>Draws an area of the window anew.</summary>
    void DrawWindow(Picture picture, Color background, bool showsScene)
    {
        var area = picture.area;
        drawn = drawn?.With(area) ?? area;
        drawnPixels += area.size;
        Limit(area, (int)size.Y);
        if (!picture.isCovered && showsScene)
            DrawSceneBehind(isWhole: area.size == (long)size.X * (long)size.Y);
        else if (!picture.isCovered)
            Clear(background, false);
        Rlgl.DisableDepthTest();
        quads.Draw(picture, QuadRenderer.Flat(size.X, size.Y));
        if (smallWindow != null)
            Stretch(smallWindow, area);
    }

    /// <summary>Keeps the drawing inside an area.</summary>
    static void Limit(PixelArea area, int height)
    {
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(area.left, height - area.bottom, area.right - area.left, area.bottom - area.top);
    }

    /// <summary>Presents the frame.</summary>
    public void Show()
    {
        double now = Clock.preciseRealTime;
        bool isLate = now < shownWholeAt || now - shownWholeAt >= showWholeAfter;
        if (software == null || wholeLeft > 1)
            Raylib.SwapScreenBuffer();
        // A window may lose its picture when it is uncovered.
        else if (isLate || wholeLeft > 0)
            software.Show(new(0, 0, (int)windowSize.X, (int)windowSize.Y), (int)windowSize.Y);
        else if (drawn is { } area)
            software.Show(InWindow(area), (int)windowSize.Y);
        if (isLate)
            shownWholeAt = now;
        if (wholeLeft > 0)
            wholeLeft--;
        drawn = null;
    }

    /// <summary>The pixels of the window that an area of the picture reaches.</summary>
    PixelArea InWindow(PixelArea area)
    {
        if (smallWindow == null)
            return area;
        var scale = windowSize / size;
        return new(
            Math.Max(0, (int)((area.left - 1) * scale.X)),
            Math.Max(0, (int)((area.top - 1) * scale.Y)),
            Math.Min((int)windowSize.X, (int)MathF.Ceiling((area.right + 1) * scale.X)),
            Math.Min((int)windowSize.Y, (int)MathF.Ceiling((area.bottom + 1) * scale.Y))
        );
    }

    /// <summary>The window, or its off-screen target.</summary>
    void BindWindow()
    {
        if (smallWindow != null)
            quads.store.Bind(smallWindow);
        else
            TextureStore.BindWindow(size);
    }

    void Stretch(RenderTexture picture, PixelArea area)
    {
        TextureStore.BindWindow(windowSize);
        Limit(InWindow(area), (int)windowSize.Y);
        Rlgl.DisableColorBlend();
        // It was drawn like a window, whose first row is the lowest.
        stretch ??= new("uniform sampler2D picture;\nvoid main() { result = vec4(texture(picture, vec2(uv.x, 1.0 - uv.y)).rgb, 1.0); }");
        stretch.Begin();
        stretch.Take(0, "picture", quads.store.Get(picture));
        stretch.Draw();
        Rlgl.EnableColorBlend();
        BindWindow();
    }

    void DrawSceneBehind(bool isWhole)
    {
        // The glow comes from all of the scene, and around a part of the window lie the canvases.
        var target = scaler.TargetFor(size, isWanted: PostEffects.hasBloom && !isWhole);
        void BindScene()
        {
            if (target != null)
                quads.store.Bind(target);
            else
                BindWindow();
        }

        if (target != null || isWhole)
            Rlgl.DisableScissorTest();
        BindScene();
        Clear(Color.black);
        foreach (var camera in cameras)
            if (camera.targetTexture == null)
                DrawScene(camera, target != null);
        if (PostEffects.hasBloom)
            bloom.Add(BindScene);
        Rlgl.EnableScissorTest();
        if (target == null)
            return;
        BindWindow();
        scaler.Show();
    }

    void DrawTextures()
    {
        Rlgl.DisableDepthTest();
        foreach (var picture in quads.pictures)
        {
            if (picture.surface?.target is not { } target)
                continue;
            quads.store.Bind(target);
            Clear(Color.clear);
            DrawFlat(picture, target);
        }
    }

    /// <summary>A texture's first row is its upper one.</summary>
    void DrawFlat(Picture picture, RenderTexture target) =>
        quads.Draw(picture, QuadRenderer.Flat(target.width, target.height) * Matrix4x4.CreateScale(1, -1, 1));

    static void Clear(Color color, bool withDepth = true)
    {
        static byte Part(float v) => (byte)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
        if (withDepth)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
        Rlgl.ClearColor(Part(color.r * color.a), Part(color.g * color.a), Part(color.b * color.a), Part(color.a));
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>Draws a camera's picture into its texture.</summary>
    void DrawInto(Camera camera)
    {
        quads.store.Bind(camera.targetTexture!);
        DrawScene(camera, true);
        foreach (var picture in quads.pictures)
            if (picture.surface is { target: null, drawnInto: not null } canvas && canvas.worldCamera == camera)
                DrawFlat(picture, camera.targetTexture!);
    }

    void DrawScene(Camera camera, bool intoTexture)
    {
        Grading.isOn = PostEffects.hasGrading && camera.targetTexture == null;
        if (camera.clearFlags is CameraClear.Skybox or CameraClear.SolidColor)
            Clear(Grading.Of(camera.backgroundColor));
        else if (camera.clearFlags == CameraClear.Depth)
            ClearDepth();
        scene.Draw(camera, intoTexture);

        // Canvases in the scene are hidden by what stands before them, but not by each other.
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        var place = camera.view * camera.projection * Matrix4x4.CreateScale(1, intoTexture ? -1 : 1, 1);
        foreach (var picture in quads.pictures)
            if (picture.surface is { inWorld: true, target: null } canvas && (canvas.worldCamera == null || canvas.worldCamera == camera))
                quads.Draw(picture, Painter.FromSurface(canvas) * place);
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
        if (camera.targetTexture == null)
            return;
        painter.atlas.isPatient = true;
        painter.Paint(size);
        quads.Load(painter.list, painter.atlas);
        quads.store.NeedsUpdate(camera.targetTexture, ++sceneFrame);
        DrawInto(camera);
        BindWindow();
    }
}
