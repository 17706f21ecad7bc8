using System.Numerics;

namespace Engine;

/// <summary>Changes how the graphic on the same object is drawn.</summary>
public abstract class GraphicEffect : Component;

public enum ShadowStyle { Single, Three }

public sealed class Shadow : GraphicEffect
{
    public ShadowStyle style { get; set { field = value; World.Touch(); } }
    public Vector2 distance { get; set { field = value; World.Touch(); } } = new(1, -1);
    public Color color { get; set { field = value; World.Touch(); } } = new(0, 0, 0, 0.5f);
}

public sealed class Outline : GraphicEffect
{
    public Vector2 distance { get; set { field = value; World.Touch(); } } = new(1, 1);
    public Color color { get; set { field = value; World.Touch(); } } = Color.black;
}

public enum GradientType { Horizontal, Vertical, Radial, Diamond }
public enum GradientBlend { Override, Add, Multiply }

public sealed class Gradient : GraphicEffect
{
    public Color color1 { get; set { field = value; World.Touch(); } } = Color.white;
    public Color color2 { get; set { field = value; World.Touch(); } } = Color.white;
    public GradientType type { get; set { field = value; World.Touch(); } } = GradientType.Vertical;
    public GradientBlend blend { get; set { field = value; World.Touch(); } } = GradientBlend.Multiply;
    public float offset { get; set { field = value; World.Touch(); } }
}

public sealed class GrayScale : GraphicEffect
{
    public float effectFactor { get; set { field = value; World.Touch(); } } = 1;
    public float colorFactor { get; set { field = value; World.Touch(); } } = 1;
}
