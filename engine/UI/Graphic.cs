using System.Numerics;

namespace Engine;

/// <summary>Something drawn in its rectangle.</summary>
public abstract class Graphic : Component
{
    /// <summary>Keeps the values that effect components animate. The canvas has one shader for everything, and reads none of them.</summary>
    public Material? material { get; set; }

    Color tint = Color.white,
        state = Color.white;

    // Pixels in one unit when it was last drawn, and for which its pictures were painted; its size then, in pixels.
    internal float lastScale,
        sharpScale;
    internal (int width, int height) lastSize;

    public Color color
    {
        get => tint;
        set
        {
            if (tint != value)
            {
                tint = value;
                Redraw();
            }
        }
    }

    /// <summary>The colour of the control's present state. What is drawn is <see cref="shownColor"/>.</summary>
    public Color stateColor
    {
        get => state;
        set
        {
            if (state != value)
            {
                state = value;
                Redraw();
            }
        }
    }
    public Color shownColor => tint * state;
    public bool raycastTarget { get; set; } = true;

    internal override bool needsRectangle => true;

    public virtual float preferredWidth => 0;
    public virtual float preferredHeight => 0;

    internal virtual void Paint(Brush brush) { }
}

/// <summary>A graphic that masks cut: all but world labels.</summary>
public abstract class MaskableGraphic : Graphic;
