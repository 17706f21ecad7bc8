using System.Numerics;

namespace Engine;

/// <summary>
/// The canvases on show. A layer is a canvas with none above it, or one with an order of its own; what lies below a layer
/// belongs to it up to the next layer.
/// </summary>
public static class CanvasLayers
{
    static readonly List<Canvas> shown = [],
        layers = [];
    static long sortedAt = -1;
    static Vector2 fitted;

    static CanvasLayers() => World.onInput += FitAll;

    /// <summary>All layers, the lowest first: by their order, and by their place in the tree where that is the same.</summary>
    public static IReadOnlyList<Canvas> inOrder
    {
        get
        {
            if (sortedAt == World.changes)
                return layers;
            layers.Clear();
            foreach (var canvas in shown)
                if (IsLayer(canvas))
                    layers.Add(canvas);
            layers.Sort(
                static (a, b) =>
                    a.sortingOrder != b.sortingOrder ? a.sortingOrder.CompareTo(b.sortingOrder) : CompareInTree(a.transform, b.transform)
            );
            sortedAt = World.changes;
            return layers;
        }
    }

    public static bool IsLayer(Canvas canvas) => canvas.isActiveAndEnabled && (canvas.overrideSorting || IsTopmost(canvas));

    /// <summary>Covers the window: it neither hangs in the scene nor is drawn into a texture, nor do those above it.</summary>
    public static bool IsOnScreen(Canvas canvas)
    {
        for (var c = canvas; c != null; c = c.GetInParents<Canvas>(false))
            if (c.inWorld || c.drawnInto != null)
                return false;
        return true;
    }

    static bool IsTopmost(Canvas canvas) => canvas.GetInParents<Canvas>(false) == null;

    internal static void Add(Canvas canvas)
    {
        shown.Add(canvas);
        World.Touch();
        Fit(canvas);
    }

    internal static void Remove(Canvas canvas)
    {
        shown.Remove(canvas);
        World.Touch();
    }

    static void FitAll()
    {
        if (fitted == Host.canvasSize)
            return;
        fitted = Host.canvasSize;
        foreach (var canvas in shown)
            Fit(canvas);
    }

    /// <summary>Covers the window: one world unit is one canvas unit, and (0, 0) is the lower left corner.</summary>
    internal static void Fit(Canvas canvas)
    {
        if (canvas.inWorld || !IsTopmost(canvas))
            return;
        if (canvas.drawnInto is { } texture)
        {
            canvas.rectTransform.sizeDelta = new(texture.width, texture.height);
            return;
        }
        var size = Host.canvasSize;
        var rect = canvas.rectTransform;
        rect.anchorMin = rect.anchorMax = rect.pivot = new(0.5f, 0.5f);
        rect.sizeDelta = size;
        rect.position = new(size / 2, 0);
    }

    /// <summary>Below 0 when a is drawn before b.</summary>
    static int CompareInTree(Transform a, Transform b)
    {
        if (a == b)
            return 0;
        int depthA = Depth(a),
            depthB = Depth(b);
        for (int d = depthA; d > depthB; d--)
            a = a.parent!;
        for (int d = depthB; d > depthA; d--)
            b = b.parent!;
        // One lies below the other, and is drawn after it.
        if (a == b)
            return depthA - depthB;
        while (a.parent != b.parent)
            (a, b) = (a.parent!, b.parent!);
        return a.parent != null ? a.siblingIndex - b.siblingIndex : World.roots.IndexOf(a.gameObject) - World.roots.IndexOf(b.gameObject);
    }

    static int Depth(Transform t)
    {
        int depth = 0;
        for (var p = t.parent; p != null; p = p.parent)
            depth++;
        return depth;
    }
}
