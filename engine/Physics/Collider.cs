namespace Engine;

/// <summary>A surface that casts can hit, on the layer of its object. It never moves: its triangles are in world space.</summary>
public sealed class Collider : Component
{
    internal static readonly List<Collider> shown = [];

    public CollisionMesh? mesh { get; set; }

    protected override void OnEnabled() => shown.Add(this);

    protected override void OnDisabled() => shown.Remove(this);
}
