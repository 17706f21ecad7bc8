using Tarq.Mechanism;

/// <summary>Keeps a camera on a target, once a frame after everything has moved.</summary>
public abstract class CameraFollower : Component
{
    /// <summary>The row of the camera table that set it up.</summary>
    public int camNo;
    public Transform? target;
    public Vector3 offset;
    public bool smooth = true;
    public float damping = 3;

    public void SetTarget(GameObject? go) => target = go?.transform;

    public void SetOffset(Vector3 value) => offset = value;

    public void SetDamping(float value) => damping = value;

    protected override void OnLateFrame()
    {
        if (target is { isDestroyed: false })
            Follow(target.position);
    }

    protected abstract void Follow(Vector3 place);
}

public sealed class SmoothLookAt : CameraFollower
{
    protected override void Follow(Vector3 place)
    {
        if (Match.GameCamera.isMatchPaused)
            return;
        var wanted = Vec.LookRotation(place + offset - transform.position);
        transform.rotation = smooth ? Quaternion.Slerp(transform.rotation, wanted, Math.Clamp(Clock.delta * damping, 0, 1)) : wanted;
    }
}

/// <summary>Takes a longer lens the farther its target is.</summary>
public sealed class SmoothZoomIn : CameraFollower
{
    const float nearView = 50,
        farView = 10,
        farDistance = 50;

    protected override void Follow(Vector3 place)
    {
        if (GetComponent<Camera>() is { } lens)
            Match.BallFraming.SetView(lens, Vec.Lerp(nearView, farView, Vec.FlatDistance(place, transform.position) / farDistance));
    }
}
