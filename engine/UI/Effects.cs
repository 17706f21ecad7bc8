/*
 * Holds the settings of effects that alter how a graphic is drawn; the painting itself is done
 * elsewhere. Each setter stores its value and then calls Redraw, without comparing first as the
 * colours of Graphic do, so assigning an equal value asks for a redraw too. Starting values
 * written after a property go straight to its backing field and call nothing.
 */
using System.Numerics;

namespace Engine;

/// <summary>Changes how the graphic on the same object is drawn.</summary>
public abstract class GraphicEffect : Component;

/// <summary>Moved copies of the graphic in one colour, below it.</summary>
public abstract class CopyEffect : GraphicEffect
{
    public Vector2 distance
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }
    public Color color
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    /// <summary>A graphic that fades takes its copies along.</summary>
    public bool useGraphicAlpha
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = true;
}

public enum ShadowStyle
{
    Single,
    Three,
}

public sealed class Shadow : CopyEffect
{
    /// <summary>
    /// Assigns through the setters, so Redraw already runs twice during construction. Y grows
    /// upwards on the canvas, so (1, -1) lies one unit to the right and one down.
    /// </summary>
    public Shadow() => (distance, color) = (new(1, -1), new(0, 0, 0, 0.5f));

    public ShadowStyle style
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }
}

public sealed class Outline : CopyEffect
{
    public Outline() => (distance, color) = (new(1, 1), Color.black);
}

public enum GradientType
{
    Horizontal,
    Vertical,
    Radial,
    Diamond,
}

public enum GradientBlend
{
    Override,
    Add,
    Multiply,
}

public sealed class Gradient : GraphicEffect
{
    public Color color1
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = Color.white;
    public Color color2
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = Color.white;
    public GradientType type
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = GradientType.Vertical;
    /// <summary>
    /// White, the starting value of both colours, is 1 in each channel and so changes nothing as a
    /// factor under Multiply.
    /// </summary>
    public GradientBlend blend
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = GradientBlend.Multiply;
    /// <summary>
    /// Stored as given: no range is enforced here.
    /// </summary>
    public float offset
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }
}

public sealed class GrayScale : GraphicEffect
{
    /// <summary>
    /// Neither factor is clamped on assignment.
    /// </summary>
    public float effectFactor
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = 1;
    public float colorFactor
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = 1;
}
