using Parks;

/// <summary>Shows its object as the ball. A flying ball is never too small to follow; one in a hand has its true size.</summary>
public sealed class BallLook : Component
{
    const float radius = 0.037f,
        leastPixels = 3;

    Material? material;

    protected override void OnWake()
    {
        if (Host.hasWindow)
            material = new ParkMesh(name, PlayShaders.ball, null, true).Billboard().ShowOn(gameObject, ParkMeshes.afterPark + 3).material;
        OnLateFrame();
    }

    protected override void OnLateFrame() =>
        material?.Set("size", new(radius, GetComponent<BallSpin>() is { isPlaying: false } ? 0 : leastPixels, 0, 0));
}
