using Parks;

/// <summary>The dust of a slide that ends at its object, along its forward axis. It rises once each time that the object is shown.</summary>
public sealed class DustCloud : Component
{
    const int puffs = 22;
    const float puffSeconds = 1.1f;

    Scenery? scenery;
    float age;

    /// <summary>Metres and seconds of the slide.</summary>
    public float length = 2.6f,
        duration = 0.5f;

    /// <summary>Metres that the dust rises.</summary>
    public float height = 0.6f;

    protected override void OnWake()
    {
        if (!Host.hasWindow)
            return;
        var chance = Chance.Show;
        var cloud = new ParkMesh(name, PlayShaders.dust, null, true);
        for (int i = 0; i < puffs; i++)
        {
            float share = i / (puffs - 1f),
                side = chance.Float(-1, 1);
            var start = new Vector3(side * 0.25f, 0.08f, (share - 1) * length);
            var drift = new Vector3(side * 0.55f, chance.Float(0.25f, 1) * height, chance.Float(0.1f, 0.9f));
            cloud.Billboard(start, drift, new(share * duration, chance.Float(0.25f, 0.5f), 0));
        }
        scenery = cloud.ShowOn(gameObject, ParkMeshes.afterPark + 1);
    }

    protected override void OnEnabled() => Show(0);

    protected override void OnFrame() => Show(age + Clock.delta);

    void Show(float seconds)
    {
        age = seconds;
        if (scenery != null && (scenery.enabled = age < duration + puffSeconds))
            scenery.material.Set("age", new(age, puffSeconds, 0, 0));
    }
}
