public sealed class GroundMark : Component
{
    public float size { get; set; } // TODO(park)
}
