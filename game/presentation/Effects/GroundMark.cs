using Parks;

/// <summary>A soft dark spot, or a light ring, on the ground straight below its object. It stays some pixels large at any distance.</summary>
public sealed class GroundMark : Component
{
    Material? material;

    public bool isRing;
    public float strength = 0.6f;
    float leastPixels = 5;

    /// <summary>Its radius in metres.</summary>
    public float size
    {
        get;
        set
        {
            field = value;
            material?.Set("mark", new(value, strength, leastPixels, 0));
        }
    } = 0.07f;

    protected override void OnWake()
    {
        if (!Host.hasWindow)
            return;
        material = new ParkMesh(name, isRing ? PlayShaders.ring : PlayShaders.spot, null, true)
            .Billboard()
            .ShowOn(gameObject, ParkMeshes.afterPark)
            .material;
        material.Set("mark", new(size, strength, leastPixels, 0));
    }
}
