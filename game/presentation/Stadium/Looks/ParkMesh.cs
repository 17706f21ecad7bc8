namespace Parks;

/// <summary>How a surface of the park takes the light.</summary>
/// <param name="open">1 under the open sky, less under a roof.</param>
/// <param name="glow">1 for what gives its own light.</param>
readonly record struct Finish(Color color, float open = 1, float glow = 0, bool isFloodlit = true)
{
    public static implicit operator Finish(Color color) => new(color);

    /// <summary>For what the towers do not reach.</summary>
    public static Finish Outside(Color color, float glow = 0) => new(color, 1, glow, false);

    /// <summary>Nothing here is skinned, so the bones' place in a vertex carries the traits.</summary>
    public MeshVertex At(Vector3 position, Vector3 normal, Vector2 uv = default, float sway = 0, bool keepsPixels = false) =>
        new(position, normal, uv, color.WithAlpha(open)) { bones = MeshVertex.Pack(isFloodlit ? 1 : 0, glow, sway, keepsPixels ? 1 : 0) };
}

/// <summary>Gathers all that one shader draws with one texture. Pieces are convex, and counter-clockwise from their lower left corner.</summary>
sealed class ParkMesh(string name, Shader shader, Texture? texture = null, bool isTransparent = false)
{
    public static readonly Rect whole = new(0, 0, 1, 1),
        aroundMiddle = new(-1, -1, 2, 2);
    static readonly Vector2[] unitSquare = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];

    readonly List<MeshVertex> vertices = [];
    readonly List<ushort> indices = [];

    public string name { get; } = name;

    public static Vector3[] Rectangle(Vector3 middle, Vector3 right, Vector3 up) =>
        [middle - right - up, middle + right - up, middle + right + up, middle - right + up];

    static Vector3 Normal(Vector3[] corners) => Vector3.Normalize(Vector3.Cross(corners[2] - corners[0], corners[1] - corners[0]));

    /// <summary>A texture's part is in shares of it, y down.</summary>
    static Vector2 Texel(Rect part, Vector2 share) => new(part.x + part.width * share.X, part.y + part.height * (1 - share.Y));

    public void Add(params IEnumerable<MeshVertex> corners)
    {
        int first = vertices.Count;
        vertices.AddRange(corners);
        for (int i = first + 2; i < vertices.Count; i++)
            indices.AddRange((ushort)first, (ushort)(i - 1), (ushort)i);
    }

    public void Quad(Vector3[] corners, Finish finish, Rect part = default, Finish? upper = null) =>
        Add(corners.Select((corner, i) => (i < 2 ? finish : upper ?? finish).At(corner, Normal(corners), Texel(part, unitSquare[i]))));

    public void TwoSided(Finish finish, params Vector3[] corners)
    {
        Quad(corners, finish);
        Quad([.. Enumerable.Reverse(corners)], finish);
    }

    /// <summary>By its middle and the ways from there to three of its faces.</summary>
    public void Box(Vector3 middle, Vector3 right, Vector3 up, Vector3 back, Finish finish)
    {
        foreach (
            var (x, y, z) in new[]
            {
                (right, up, back),
                (-right, up, -back),
                (back, up, -right),
                (-back, up, right),
                (right, back, -up),
                (right, -back, up),
            }
        )
            Quad(Rectangle(middle - z, x, y), finish);
    }

    /// <summary>For the stroke shader: a pole or cable, which fades with distance.</summary>
    public void Stroke(Vector3 from, Vector3 to, float width, Finish finish, bool isTrim = false)
    {
        MeshVertex End(Vector3 place, float side) => finish.At(place, to - from, new(side, width / 2), keepsPixels: isTrim);
        Add(End(from, -1), End(to, -1), End(to, 1), End(from, 1));
    }

    /// <summary>Strokes that stay solid at any distance: they hide the steps of the surfaces that meet there.</summary>
    public void Trim(float width, Finish finish, params Vector3[] line)
    {
        for (int i = 1; i < line.Length; i++)
            Stroke(line[i - 1], line[i], width, finish, true);
    }

    public void Frame(float width, Finish finish, Vector3[] corners) => Trim(width, finish, [.. corners, corners[0]]);

    /// <summary>For the card shader: a cut-out that lies on a surface.</summary>
    public void Sign(Vector3[] corners, Rect part, Finish finish)
    {
        const float lift = 0.05f;
        Add(corners.Select((corner, i) => finish.At(corner, new(0, 0, lift), Texel(part, unitSquare[i]))));
    }

    /// <summary>For the card shader: a cut-out that faces the camera. Its box is in metres from the anchor, y up; its right end may sway.</summary>
    public void Card(Vector3 anchor, Rect box, Rect part, Finish finish, float lift = 0, float sway = 0, bool keepsPixels = false) =>
        Add(
            unitSquare.Select(share =>
                finish.At(
                    anchor,
                    new(box.x + box.width * share.X, box.y + box.height * share.Y, lift),
                    Texel(part, share),
                    sway * share.X,
                    keepsPixels
                )
            )
        );

    /// <summary>For shaders that place a card by themselves: its texels go from -1 to 1.</summary>
    public ParkMesh Billboard(Vector3 position = default, Vector3 normal = default, Color color = default)
    {
        Add(unitSquare.Select(share => new MeshVertex(position, normal, share * 2 - Vector2.One, color)));
        return this;
    }

    public Scenery ShowOn(GameObject owner, int order)
    {
        var scenery = owner.AddComponent<Scenery>();
        scenery.mesh = indices.Count > 0 ? new([.. vertices], [.. indices]) { name = name } : null;
        (scenery.shader, scenery.order) = (shader, order);
        scenery.material = new() { texture = texture, isTransparent = isTransparent };
        return scenery;
    }
}
