using System.Numerics;

namespace Engine;

/// <summary>Something drawn in its rectangle.</summary>
public abstract class Graphic : Component
{
    /// <summary>Keeps the values that effect components animate. The canvas has one shader for everything, and reads none of them.</summary>
    public Material? material { get; set; }

    // Pixels in one unit when it was last drawn, and for which its pictures were painted; its size then, in pixels.
    internal float lastScale,
        sharpScale;
    internal (int width, int height) lastSize;

    public Color color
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
    } = Color.white;

    /// <summary>The colour of the control's present state. What is drawn is <see cref="shownColor"/>.</summary>
    public Color stateColor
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
    } = Color.white;
    public Color shownColor => color * stateColor;
    public bool raycastTarget { get; set; } = true;

    internal override bool needsRectangle => true;

    public virtual float preferredWidth => 0;
    public virtual float preferredHeight => 0;

    internal virtual void Paint(Brush brush) { }
}

/// <summary>A graphic that is cut at the edges of the masks above it. Only labels in the 3D scene are not.</summary>
public abstract class MaskableGraphic : Graphic;
