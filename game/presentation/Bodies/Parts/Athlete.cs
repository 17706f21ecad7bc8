namespace Bodies;

/// <summary>Draws a person: the parts that he wears now are merged into one mesh, so that he costs one draw call and one for his shadow.</summary>
public sealed class Athlete : Component
{
    readonly record struct Piece(BodyPart part, Lazy<Mesh>? shape, BodyMaterial[] materials)
    {
        public static Piece Of(BodyPart part) => new(part, part.shownShape, part.sharedMaterials);
    }

    /// <summary>What he wore at one time, and the mesh that was made of it.</summary>
    sealed record Outfit(Piece[] pieces, int materialVersions, Mesh? mesh = null, Transform?[]? bones = null, Painting? painting = null)
    {
        public bool IsOf(List<BodyPart> worn, int materialVersions) =>
            this.materialVersions == materialVersions
            && pieces.Length == worn.Count
            && worn.TrueForAll(part => pieces.Contains(Piece.Of(part)));
    }

    /// <summary>Enough for the field, the bat and the bases, between which a player changes all through a match.</summary>
    const int mostOutfits = 4;

    /// <summary>Of a vertex: see <see cref="Loft"/>.</summary>
    const uint fullLight = 255u << 24;

    /// <summary>In the space of the meshes. What is above it lies in the shade of a hat.</summary>
    const float browHeight = 1.72f;

    readonly List<BodyPart> worn = [];

    /// <summary>The present one first.</summary>
    readonly List<Outfit> outfits = [];

    /// <summary>The frame in which somebody last began or ceased to smile.</summary>
    static int lastSmile;
    Animator? animator;
    AnimationClip? motion;
    bool hasChanged,
        isMerry,
        isHappy;
    int materialVersions;

    public MeshRenderer renderer => field ??= gameObject.GetOrAdd<MeshRenderer>();
    public IReadOnlyList<BodyPart> parts => worn;

    /// <summary>While one of these is active he casts a shadow: on the field, or at his own height on the mound.</summary>
    public GameObject? fieldShadow,
        moundShadow;

    internal void PutOn(BodyPart part)
    {
        part.isHappy = isHappy;
        worn.Add(part);
        hasChanged = true;
    }

    internal void TakeOff(BodyPart part) => hasChanged |= worn.Remove(part);

    protected override void OnLateFrame()
    {
        if (Host.hasWindow)
            Refresh();
    }

    /// <summary>Brings mesh and shadow up to date.</summary>
    public void Refresh()
    {
        Feel();
        int versions = 0;
        foreach (var part in worn)
        foreach (var material in part.sharedMaterials)
            versions += material.version;
        if (versions != materialVersions || hasChanged)
            Dress(versions);
        (hasChanged, materialVersions) = (false, versions);

        float? height =
            moundShadow is { activeSelf: true } ? transform.position.Y
            : fieldShadow is { activeSelf: true } ? 0
            : null;
        if (renderer.shadowHeight != height)
            renderer.shadowHeight = height;
    }

    /// <summary>His motion says whether he smiles. That takes another mesh, so those who celebrate together begin one after the other.</summary>
    void Feel()
    {
        animator ??= GetComponent<Animator>();
        if (animator?.clip is { } clip && clip != motion)
        {
            motion = clip;
            isMerry = Celebrations.IsHappy(clip.name) || Celebrations.IsAtEase(clip.name) && worn.Exists(part => part.isCheerful);
        }
        if (isMerry == isHappy || lastSmile == Clock.frame)
            return;
        (isHappy, hasChanged, lastSmile) = (isMerry, true, Clock.frame);
        foreach (var part in worn)
            part.isHappy = isHappy;
    }

    void Dress(int versions)
    {
        int known = outfits.FindIndex(outfit => outfit.IsOf(worn, versions));
        // Whoever is hidden takes all off, and puts the same on when he is shown again.
        if (known == 0)
            return;
        var next = known > 0 ? outfits[known] : Merge(versions);
        outfits.Remove(next);
        outfits.Insert(0, next);
        if (outfits.Count > mostOutfits)
            outfits.RemoveAt(mostOutfits);
        renderer.mesh = next.mesh;
        if (next.mesh == null)
            return;
        renderer.bones = next.bones!;
        renderer.material.painting = next.painting;
    }

    Outfit Merge(int versions)
    {
        Piece[] pieces = [.. worn.Select(Piece.Of)];
        var shown = worn.FindAll(part => part.mesh != null);
        if (shown.Count == 0)
            return new(pieces, versions);
        var palette = new List<Paint>();
        var coarse = Join(shown, mesh => mesh.coarse ?? mesh, palette, null);
        var mesh = Join(shown, mesh => mesh, palette, coarse);

        var materials = shown.SelectMany(part => part.sharedMaterials).ToList();
        Print.Mark[] marks = [.. materials.SelectMany(material => material.prints).SelectMany(print => print.marks)];
        var print = renderer.material.painting?.print is { } old && old.marks.ToHashSet().SetEquals(marks) ? old : new(marks);
        print.Prepare();
        var dirt = materials.Aggregate(Vector4.Zero, (most, material) => Vector4.Max(most, material.GetVector(BodyMaterial.dirt)));
        return new(pieces, versions, mesh, shown[0].bones, new([.. palette], print) { stains = dirt.AsVector2() });
    }

    static Mesh Join(List<BodyPart> parts, Func<Mesh, Mesh> level, List<Paint> palette, Mesh? coarse)
    {
        // All of it is written below, so it need not be cleared first.
        var vertices = GC.AllocateUninitializedArray<MeshVertex>(parts.Sum(part => level(part.mesh!).vertices.Length));
        var indices = GC.AllocateUninitializedArray<ushort>(parts.Sum(part => level(part.mesh!).indices.Length));
        bool isBareheaded = !parts.Exists(part => part.isHat);
        int vertexCount = 0,
            indexCount = 0;
        foreach (var part in parts)
        {
            var mesh = level(part.mesh!);
            int first = vertexCount;
            bool takesDirt = part.GetComponent<PlayerObject_Dirty>() != null;
            var numbers = new uint?[Paints.count];
            foreach (var vertex in mesh.vertices)
            {
                int own = (int)(vertex.color & 255);
                uint number = numbers[own] ??= NumberIn(palette, part.PaintOf(own)),
                    light = isBareheaded && vertex.position.Y > browHeight ? fullLight : 0;
                vertices[vertexCount++] = vertex with
                {
                    color = vertex.color & ~255u | number | light,
                    uv = takesDirt ? Exposure(vertex) : default,
                };
            }
            foreach (ushort index in mesh.indices)
                indices[indexCount++] = (ushort)(first + index);
        }
        return new(vertices, indices)
        {
            name = "person",
            bindPoses = Skeleton.bindPoses,
            coarse = coarse,
        };
    }

    static uint NumberIn(List<Paint> palette, Paint paint)
    {
        if (!palette.Contains(paint) && palette.Count < Painting.mostPaints)
            palette.Add(paint);
        return (uint)Math.Max(0, palette.IndexOf(paint));
    }

    /// <summary>A head-first slide stains chest and thighs, a feet-first slide the hip and the leg that he folds; both in blotches.</summary>
    static Vector2 Exposure(MeshVertex vertex)
    {
        var (p, n) = (vertex.position, vertex.normal);
        float blotch = 0.8f + 0.3f * MathF.Sin(p.X * 91 + p.Y * 37) * MathF.Cos(p.Y * 53 + p.Z * 71);
        float front = p.Y is > 0.45f and < 1.4f ? n.Z : 0;
        float seat = p is { X: < -0.08f, Y: > 0.6f and < 1.1f } ? -n.Z : 0;
        float leg = p is { X: < 0, Y: > 0.25f and < 1.05f } ? -n.X : 0;
        return Vector2.Max(new(front, MathF.Max(seat, leg)), Vector2.Zero) * blotch;
    }
}
