using System.Numerics;

namespace Engine;

/// <summary>Shows a mesh where its object stands.</summary>
public class MeshRenderer : Component
{
    internal static readonly List<MeshRenderer> shown = [];

    Mesh? shape;
    Material surface = new();

    public Mesh? mesh { get => shape; set { shape = value; World.Touch(); } }
    public Material material { get => surface; set { surface = value; World.Touch(); } }

    /// <summary>What moves a mesh with bones, in their order; for an empty slot the object itself.</summary>
    public Transform?[] bones { get; set; } = [];

    /// <summary>Throws a flat shadow on the ground at this height; null throws none.</summary>
    public float? shadowHeight { get; set; }

    protected override void OnEnabled() { shown.Add(this); World.Touch(); }
    protected override void OnDisabled() { shown.Remove(this); World.Touch(); }
}

/// <summary>The sun: shines along its object's forward axis. The first one counts.</summary>
public sealed class Light : Component
{
    internal static readonly List<Light> shown = [];

    public Color color = Color.white;
    public float intensity = 1;

    protected override void OnEnabled() { shown.Add(this); World.Touch(); }
    protected override void OnDisabled() { shown.Remove(this); World.Touch(); }
}

/// <summary>Light without a place.</summary>
public static class Lighting
{
    /// <summary>Reaches every lit surface from all sides.</summary>
    public static Color ambient = new(0.45f, 0.45f, 0.55f);
    /// <summary>What shadows turn to, and by how much (alpha).</summary>
    public static Color shadow = new(0.05f, 0.06f, 0.15f, 0.55f);
}
