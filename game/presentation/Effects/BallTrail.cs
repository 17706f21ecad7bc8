using Parks;

/// <summary>The streak behind a batted or thrown ball, through its places of the last fixed steps.</summary>
public sealed class BallTrail : Component
{
    /// <summary>As in trail.glsl.</summary>
    const int count = 14;

    /// <summary>A ball that has gone farther in one step was put there.</summary>
    const float longestStep = 3;

    static readonly string[] uniforms = [.. Enumerable.Range(0, count).Select(i => $"places[{i}]")];

    readonly Vector3[] places = new Vector3[count];
    Material? material;
    bool isEmpty = true;

    /// <summary>Forgets where the ball has been; nothing shows until it has moved again.</summary>
    public void Clear()
    {
        isEmpty = true;
        GetComponent<Scenery>()?.enabled = false;
    }

    protected override void OnWake()
    {
        if (!Host.hasWindow)
            return;
        static MeshVertex At(int place, float side) => new(default, default, new(place, side), Color.white);
        var ribbon = new ParkMesh(name, PlayShaders.trail, null, true);
        for (int i = 1; i < count; i++)
            ribbon.Add(At(i - 1, -1), At(i, -1), At(i, 1), At(i - 1, 1));
        material = ribbon.ShowOn(gameObject, ParkMeshes.afterPark + 2).material;
    }

    protected override void OnEnabled()
    {
        Clear();
        if (material != null)
            World.onFixedStepped += Remember;
    }

    protected override void OnDisabled() => World.onFixedStepped -= Remember;

    void Remember()
    {
        var now = transform.position;
        if (isEmpty || Vector3.Distance(now, places[0]) > longestStep)
            Array.Fill(places, now);
        GetComponent<Scenery>()!.enabled = !isEmpty;
        isEmpty = false;
        Array.Copy(places, 0, places, 1, count - 1);
        places[0] = now;
        for (int i = 0; i < count; i++)
            material!.Set(uniforms[i], new(places[i], 0));
    }
}
