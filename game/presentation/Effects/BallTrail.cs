public sealed class BallTrail : Component
{
    public void Clear() { } // TODO(park)
}
