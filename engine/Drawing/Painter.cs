/*
 * Fills the draw list with one picture per surface: first the canvases drawn into textures or
 * hanging in the scene, then the window with the debug labels on top. Paint repeats the whole pass
 * while the atlas is full. In a pass, PaintLayer starts a walk down the transforms of each layer,
 * which hands clip and opacity down by value, so siblings do not affect each other. The brush is
 * shared and takes one graphic at a time, from Begin to End.
 */
using System.Numerics;

namespace Engine;

/// <summary>Turns the visible canvases into quads. Independent of the window, so tests can inspect its output.</summary>
sealed class Painter
{
    readonly Brush brush;
    readonly List<Canvas> surfaces = [];
    /// <summary>
    /// The clip of the layer being walked, before any mask. PaintLayer sets it, and graphics that
    /// are not maskable use it.
    /// </summary>
    Clip whole;

    // Pixels of a canvas that hangs in the scene, for one of its units.
    const float sceneSharpness = 2;

    public readonly Atlas atlas = new();
    public readonly DrawList list = new();

    /// <summary>Something was drawn with a stale raster while it moved; one more frame is needed once it stops.</summary>
    public bool wantsAnotherFrame => brush.isSettling;

    public Painter() => brush = new(atlas, list);

    /// <summary>Paints one frame: canvases drawn into textures or hanging in the scene first, those that cover the window last.</summary>
    public void Paint(Vector2 windowPixels)
    {
        // At most four passes: the first retry does not ask the atlas to grow, the next two do,
        // and the fourth result is kept even if the atlas is full again.
        for (int tries = 0; ; tries++)
        {
            list.Clear();
            brush.isSettling = false;
            PaintAll(windowPixels);
            if (!atlas.isFull || tries == 3)
                break;
            atlas.StartAfresh(grow: tries > 0);
        }
        brush.EndFrame();
        atlas.EndFrame();
    }

    void PaintAll(Vector2 windowPixels)
    {
        var layers = (List<Canvas>)CanvasLayers.inOrder; // enumerating a list does not allocate
        surfaces.Clear();
        foreach (var layer in layers)
            if (SurfaceOf(layer) is { } surface && !surfaces.Contains(surface))
                surfaces.Add(surface);

        foreach (var surface in surfaces)
        {
            if (ToSurface(surface) is not { } place)
                continue;
            list.BeginPicture();
            var all = surface.drawnInto is { } t ? new Clip(0, 0, t.width, t.height) : new Clip(-1e6f, -1e6f, 1e6f, 1e6f);
            foreach (var layer in layers)
                if (SurfaceOf(layer) == surface)
                    PaintLayer(layer, place, all);
            list.EndPicture(surface);
        }

        // Canvas y runs up and window y down, hence the negative scale and the shift. For a canvas
        // of 1920 by 1080 in a window of 960 by 540, k is 0.5 and the top edge lands at 540 - 540
        // = 0.
        float k = windowPixels.X / Host.canvasSize.X;
        var window = Matrix4x4.CreateScale(k, -k, 1) * Matrix4x4.CreateTranslation(0, windowPixels.Y, 0);
        var screen = new Clip(0, 0, windowPixels.X, windowPixels.Y);
        list.BeginPicture();
        foreach (var layer in layers)
            if (SurfaceOf(layer) == null)
                PaintLayer(layer, window, screen);
        PaintImmediates(window, screen);
        list.EndPicture(null);
    }

    /// <summary>The canvas whose texture, or place in the scene, a layer is drawn to; null for the window.</summary>
    static Canvas? SurfaceOf(Canvas layer)
    {
        // The search goes on after a hit, so the outermost such canvas wins.
        Canvas? found = null;
        for (var c = layer; c != null; c = c.GetInParents<Canvas>(false))
            if (c.inWorld || c.drawnInto != null)
                found = c;
        return found;
    }

    /// <summary>From world units to the surface's pixels; null for a canvas without any extent.</summary>
    static Matrix4x4? ToSurface(Canvas canvas)
    {
        if (!Matrix4x4.Invert(canvas.transform.localToWorld, out var toCanvas))
            return null;
        if (canvas.drawnInto is not { } target)
            return toCanvas * Matrix4x4.CreateScale(sceneSharpness);
        // The upper left corner moves to the origin and y turns down. Each axis has its own scale,
        // so the rectangle fills the texture: 256 units on 512 pixels give 2.
        var r = canvas.rectTransform.rect;
        float x = target.width / Math.Max(r.width, 1),
            y = target.height / Math.Max(r.height, 1);
        return toCanvas * Matrix4x4.CreateTranslation(-r.x, -r.yMax, 0) * Matrix4x4.CreateScale(x, -y, 1);
    }

    /// <summary>
    /// Undoes ToSurface for a canvas that hangs in the scene, not for one drawn into a texture.
    /// </summary>
    public static Matrix4x4 FromSurface(Canvas canvas) => Matrix4x4.CreateScale(1 / sceneSharpness) * canvas.transform.localToWorld;

    void PaintLayer(Canvas layer, in Matrix4x4 place, Clip clip)
    {
        whole = clip;
        // The walk starts at the layer itself, so the groups above it are multiplied in here: 0.5
        // under 0.5 gives 0.25.
        float alpha = 1;
        for (var t = layer.transform.parent; t != null; t = t.parent)
            if (t.gameObject.GetComponent<CanvasGroup>() is { enabled: true } group)
            {
                alpha *= group.alpha;
                if (group.ignoreParentGroups)
                    break;
            }
        Walk(layer.transform, place, clip, alpha, true);
    }

    void Walk(Transform t, in Matrix4x4 place, Clip clip, float alpha, bool isLayer)
    {
        var owner = t.gameObject;
        if (!owner.activeInHierarchy)
            return;
        Graphic? graphic = null;
        bool masks = false,
            hasEffects = false;
        var parts = owner.parts;
        // All parts are looked at before anything is painted, so a group listed after the graphic
        // still fades it.
        for (int i = 1; i < parts.Count; i++)
        {
            var part = parts[i];
            if (!part.enabled)
                continue;
            switch (part)
            {
                case Graphic g:
                    graphic ??= g;
                    break;
                case CanvasGroup group:
                    alpha = group.ignoreParentGroups ? group.alpha : alpha * group.alpha;
                    break;
                // A layer of its own is painted by itself, and is not cut by the masks above it.
                case Canvas canvas when !isLayer && canvas.overrideSorting:
                    return;
                case Mask:
                    masks = true;
                    break;
                case GraphicEffect:
                    hasEffects = true;
                    break;
            }
        }
        if (alpha <= 0.002f)
            return;
        if (t is RectTransform rect)
        {
            // Painted before the mask narrows the clip, so a mask cuts the children but not its
            // own graphic.
            if (graphic != null)
                Paint(graphic, rect, place, graphic is MaskableGraphic ? clip : whole, alpha, hasEffects);
            if (masks)
            {
                clip = clip.With(Cover(rect, place));
                if (clip.isEmpty)
                    return;
            }
        }
        for (int i = 0; i < t.childCount; i++)
            Walk(t[i], place, clip, alpha, false);
    }

    void Paint(Graphic graphic, RectTransform rect, in Matrix4x4 place, Clip clip, float alpha, bool hasEffects)
    {
        if (graphic.shownColor.a <= 0)
            return;
        brush.Begin(graphic, Flat(rect.localToWorld * place), clip);
        if (brush.scale <= 0)
            return;
        graphic.Paint(brush);
        if (hasEffects)
            Effects.Apply(graphic, brush);
        brush.End(alpha);
    }

    /// <summary>The projection is orthographic: depth only foreshortens rotated panels.</summary>
    static Matrix3x2 Flat(in Matrix4x4 m) => new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);

    static Clip Cover(RectTransform rect, in Matrix4x4 place)
    {
        var m = Flat(rect.localToWorld * place);
        var r = rect.rect;
        ReadOnlySpan<Vector2> corners =
        [
            Vector2.Transform(r.min, m),
            Vector2.Transform(new(r.x, r.yMax), m),
            Vector2.Transform(r.max, m),
            Vector2.Transform(new(r.xMax, r.y), m),
        ];
        Vector2 min = corners[0],
            max = min;
        foreach (var corner in corners)
            (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        // The bounding box of a turned rectangle is larger than the rectangle, so its edges are
        // passed on as well.
        bool isTurned = MathF.Abs(m.M12) > 1e-4f || MathF.Abs(m.M21) > 1e-4f;
        return isTurned
            ? new(min.X, min.Y, max.X, max.Y, Edges(corners))
            : new(MathF.Round(min.X), MathF.Round(min.Y), MathF.Round(max.X), MathF.Round(max.Y));
    }

    static Vector3[] Edges(ReadOnlySpan<Vector2> corners)
    {
        var edges = new Vector3[4];
        for (int i = 0; i < 4; i++)
        {
            // A point p is inside an edge where dot(inwards, p) plus the third component is not
            // negative. The mapping may mirror the corners, so the opposite corner decides the
            // sign: for (0,0) to (0,10) with (10,10) opposite, (-10,0) gives -100 and is turned to
            // (10,0).
            Vector2 at = corners[i],
                along = corners[(i + 1) % 4] - at,
                inwards = new(-along.Y, along.X);
            if (Vector2.Dot(inwards, corners[(i + 2) % 4] - at) < 0)
                inwards = -inwards;
            edges[i] = new(inwards, -Vector2.Dot(inwards, at));
        }
        return edges;
    }

    void PaintImmediates(in Matrix4x4 window, Clip screen)
    {
        // Each repeated pass asks for the labels again. Those from count onwards are left over
        // from earlier and must not be painted.
        var labels = ImmediateLabels.Collect(out int count);
        for (int i = 0; i < count; i++)
        {
            brush.Begin(labels[i], Flat(labels[i].transform.localToWorld * window), screen);
            labels[i].Paint(brush);
            brush.End(1);
        }
    }
}
