namespace Bodies;

/// <summary>Turns a body's head towards a point, on top of what its motion does.</summary>
public sealed class HeadLook : Component
{
    /// <summary>From 0, the motion's own head, to 1.</summary>
    public float weight;

    /// <summary>A place in the world.</summary>
    public Vector3 target;
}
