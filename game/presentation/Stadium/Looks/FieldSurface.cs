namespace Parks;

/// <summary>The playing surface: rings around the mound, out to the wall, sorted by what their shader must be able to paint.</summary>
static class FieldSurface
{
    /// <summary>The ring along the wall is a little wider than the warning track.</summary>
    const float trackRing = 5.5f;
    const float infieldRadius = 30;
    const int outfieldRings = 3;

    static readonly float[] innerRings = [0, ParkPlan.moundTopRadius, ParkPlan.moundRadius, 3.2f, 9, 15.5f, 23.2f, infieldRadius + 0.2f];

    /// <summary>What field.glsl paints only in some places, on the side of first base.</summary>
    static readonly (string name, Vector3 middle, float radius)[] details =
    [
        ("HOME", new(0, 0, -0.5f), 2.6f),
        ("COACH", new(21, 0, 15.2f), 3.6f),
        ("DECK", new(3.4f, 0, -8.6f), 1.6f),
    ];

    public static IEnumerable<ParkMesh> Build(ParkPlan plan)
    {
        Dictionary<string, ParkMesh> pieces = [];
        string mowing = plan.recipe.mowing.ToString().ToUpperInvariant();
        // Where a roof ends the line of crests steps back, so that the sun finds no gap there.
        Vector3[] crests = [.. plan.sections.SelectMany(static s => (Vector3[])[s.left.At(s.crest), s.right.At(s.crest)])];
        var spokes = plan.sections.Select(section => Spoke(plan, crests, section.left)).ToArray();
        foreach (var (left, right) in spokes.Zip([.. spokes[1..], spokes[0]]))
            for (int ring = 1; ring < left.Count; ring++)
            {
                MeshVertex[] corners = [left[ring - 1], right[ring - 1], right[ring], left[ring]];
                string needs =
                    ring == 1 ? "INFIELD MOUND"
                    : ring == left.Count - 1 ? "TRACK"
                    : Needs(corners);
                if (!pieces.TryGetValue(needs, out var piece))
                    pieces[needs] = piece = new($"Field {needs}".TrimEnd(), new("field", $"{mowing} {needs}"));
                piece.Add(corners);
            }
        return pieces.Values;
    }

    static string Needs(MeshVertex[] corners)
    {
        var places = Array.ConvertAll(corners, corner => corner.position with { X = MathF.Abs(corner.position.X) });
        Vector3 min = places.Aggregate(Vector3.Min),
            max = places.Aggregate(Vector3.Max);
        var needs = details
            .Where(detail => Vector3.Distance(Vector3.Clamp(detail.middle, min, max), detail.middle) < detail.radius)
            .Select(detail => detail.name);
        bool isInfield = places.Any(place => Vector3.Distance(place, ParkPlan.mound) < infieldRadius);
        return string.Join(' ', isInfield ? needs.Prepend("INFIELD") : needs);
    }

    /// <summary>The vertices from the mound to a post. Red is half the brightness, the texel the distance to the wall.</summary>
    static List<MeshVertex> Spoke(ParkPlan plan, Vector3[] crests, Post post)
    {
        var track = post.At(-trackRing, 0);
        var outward = Vector3.Normalize(track - ParkPlan.mound);
        float length = Vector3.Distance(track, ParkPlan.mound);
        List<MeshVertex> spoke = [];
        void Add(Vector3 place, float brightness, float? toWall = null) =>
            spoke.Add(new(place, ShadingEdge(crests, place), new(toWall ?? plan.DistanceToWall(place), 0), new(brightness / 2, 0, 0)));

        foreach (float radius in innerRings)
        {
            // The mound is lighter on top and on its side towards the sun.
            bool isTop = radius <= ParkPlan.moundTopRadius;
            float brightness =
                isTop ? 1.14f
                : radius == ParkPlan.moundRadius ? 0.96f + 0.1f * outward.X
                : 1;
            Add((ParkPlan.mound + outward * Math.Min(radius, length - 0.2f)) with { Y = isTop ? ParkPlan.moundHeight : 0 }, brightness);
        }
        var infieldEdge = spoke[^1].position;
        for (int i = 1; i <= outfieldRings; i++)
            Add(Vector3.Lerp(infieldEdge, track, (float)i / outfieldRings), 1 - i * 0.01f, i == outfieldRings ? trackRing : null);
        Add(post.foot, 0.8f, 0);
        return spoke;
    }

    /// <summary>Height and distance of the crest whose shadow reaches a place first.</summary>
    static Vector3 ShadingEdge(Vector3[] crests, Vector3 place)
    {
        Vector3 toSun = ParkPlan.Toward(ParkLight.sunYaw),
            across = ParkPlan.Toward(ParkLight.sunYaw + 90);
        float height = 0,
            distance = 150;
        for (int i = 0; i < crests.Length; i++)
        {
            Vector3 left = crests[i] - place,
                right = crests[(i + 1) % crests.Length] - place;
            float from = Vector3.Dot(left, across),
                to = Vector3.Dot(right, across);
            if (from > 0 || to <= 0)
                continue;
            var edge = Vector3.Lerp(left, right, from / (from - to));
            float away = Vector3.Dot(edge, toSun);
            if (away > 0 && edge.Y - away / 2 > height - distance / 2)
                (height, distance) = (edge.Y, away);
        }
        return new(height, distance, 0);
    }
}
