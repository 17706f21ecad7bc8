using System.Numerics;

namespace Engine;

/// <summary>Shows a mesh where its object stands.</summary>
public class MeshRenderer : Component
{
    internal static readonly List<MeshRenderer> shown = [];

    public Mesh? mesh
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }
    public Material material
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = new();

    /// <summary>What moves a mesh with bones, in their order; for an empty slot the object itself.</summary>
    public Transform?[] bones { get; set; } = [];

    /// <summary>Throws a flat shadow on the ground at this height; null throws none.</summary>
    public float? shadowHeight
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);
}

/// <summary>The sun: shines along its object's forward axis. The first one counts.</summary>
public sealed class Light : Component
{
    internal static readonly List<Light> shown = [];

    public Color color
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = Color.white;
    public float intensity
    {
        get;
        set
        {
            field = value;
            Redraw();
        }
    } = 1;

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);
}

/// <summary>Light without a place.</summary>
public static class Lighting
{
    /// <summary>Reaches every lit surface from all sides.</summary>
    public static Color ambient
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    } = new(0.45f, 0.45f, 0.55f);

    /// <summary>What shadows turn to, and by how much (alpha).</summary>
    public static Color shadow
    {
        get;
        set
        {
            field = value;
            World.Touch();
        }
    } = new(0.05f, 0.06f, 0.15f, 0.55f);
}
