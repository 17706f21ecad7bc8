namespace Bodies;

/// <summary>A skinned mesh that somebody wears. His <see cref="Athlete"/> draws all that are active as one mesh.</summary>
public sealed class BodyPart : Component
{
    Athlete? wearer;
    bool ownsMaterials;

    /// <summary>Shared by all who wear it, and built when it is first asked for.</summary>
    public Lazy<Mesh>? shape;

    /// <summary>What is left of the shape while a material's vertex mask is 0.</summary>
    public Lazy<Mesh>? maskedShape;

    /// <summary>Takes the place of the shape while the wearer celebrates.</summary>
    public Lazy<Mesh>? happyShape;
    public bool isHappy;

    /// <summary>The face of a man who also smiles when he is at ease.</summary>
    public bool isCheerful;

    /// <summary>Its peak shades the forehead.</summary>
    public bool isHat;
    public IReadOnlyList<string> boneNames = [];
    public Transform?[] bones = [];
    public BodyMaterial[] sharedMaterials = [];

    public Lazy<Mesh>? shownShape =>
        isHappy && happyShape != null ? happyShape
        : maskedShape != null && sharedMaterials.Any(IsMasked) ? maskedShape
        : shape;
    public Mesh? mesh => shownShape?.Value;

    /// <summary>This part's own copies, made on first use.</summary>
    public BodyMaterial[] materials
    {
        get
        {
            if (!ownsMaterials)
                sharedMaterials = [.. sharedMaterials.Select(material => (BodyMaterial)material.Clone())];
            ownsMaterials = true;
            return sharedMaterials;
        }
    }

    /// <summary>Where the middle of the mesh is now, for a part that one bone carries.</summary>
    public Vector3 center
    {
        get
        {
            if (mesh is not { } shown)
                return transform.position;
            int bone = (int)(shown.vertices[0].bones & 255);
            return bones.ElementAtOrDefault(bone)?.LocalToWorld(Vector3.Transform(Middle(shown), shown.bindPoses![bone]))
                ?? transform.position;
        }
    }

    static bool IsMasked(BodyMaterial material) => material.GetFloat(BodyMaterial.vertexMask, 1) == 0;

    public static Vector3 Middle(Mesh mesh)
    {
        var sum = Vector3.Zero;
        foreach (var vertex in mesh.vertices)
            sum += vertex.position;
        return sum / mesh.vertices.Length;
    }

    /// <summary>From the first of its materials that has that paint.</summary>
    public Paint PaintOf(int number)
    {
        foreach (var material in sharedMaterials)
            if (material.paints.TryGetValue(number, out var paint))
                return paint;
        return Paints.Common(number);
    }

    /// <summary>Its look when it is drawn by itself.</summary>
    public Painting ToPainting() =>
        new(
            [.. Enumerable.Range(0, Paints.count).Select(PaintOf)],
            new([.. sharedMaterials.SelectMany(m => m.prints).SelectMany(print => print.marks)])
        );

    protected override void OnEnabled() => (wearer = GetInParents<Athlete>())?.PutOn(this);

    protected override void OnDisabled() => wearer?.TakeOff(this);
}
