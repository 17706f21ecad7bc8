using System.Numerics;

namespace Engine;

/// <summary>A layer of the user interface. Layers with an order of their own are drawn by it; hits follow the same order.</summary>
public sealed class Canvas : Component
{
    public const float minWidth = 1280,
        minHeight = 720;

    RenderTexture? texture;

    public bool overrideSorting
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }
    public int sortingOrder
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>Hangs in the 3D scene instead of covering the window.</summary>
    public bool inWorld;

    /// <summary>Drawn into this texture, as large as it is, instead of the window.</summary>
    public RenderTexture? target
    {
        get => texture;
        set
        {
            texture = value;
            if (isActiveAndEnabled)
                CanvasLayers.Fit(this);
            Redraw();
        }
    }

    /// <summary>Shown by this camera alone: in the scene, or over the picture that it takes into its texture.</summary>
    public Camera? worldCamera;
    internal RenderTexture? drawnInto => texture ?? (!inWorld && worldCamera is { isCanvas: false } c ? c.targetTexture : null);

    internal override bool needsRectangle => true;

    protected override void OnEnabled() => CanvasLayers.Add(this);

    protected override void OnDisabled() => CanvasLayers.Remove(this);

    /// <summary>Brings every layout up to date now instead of at the end of the frame.</summary>
    public static void ForceUpdate() => LayoutQueue.Run();
}

/// <summary>Alpha and touch rules for an object and all below it.</summary>
public sealed class CanvasGroup : Component
{
    public float alpha
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Redraw();
            }
        }
    } = 1;

    /// <summary>Controls below can be used.</summary>
    public bool interactable
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Tell();
            }
        }
    } = true;

    /// <summary>Graphics below catch touches.</summary>
    public bool blocksRaycasts { get; set; } = true;
    public bool ignoreParentGroups { get; set; }

    protected override void OnEnabled()
    {
        if (!interactable)
            Tell();
    }

    protected override void OnDisabled()
    {
        if (!interactable)
            Tell();
    }

    void Tell()
    {
        foreach (var control in gameObject.GetAllInChildren<Selectable>(false))
            control.UpdateState();
    }
}

/// <summary>Cuts what is drawn below this object at its rectangle, and takes no touches outside it.</summary>
public sealed class Mask : Component
{
    internal override bool needsRectangle => true;
}
