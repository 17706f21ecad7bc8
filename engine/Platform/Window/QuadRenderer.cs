/*
 * Draws batched quads with OpenGL, with vertices and batches coming from a DrawList. The
 * constructor compiles the shaders and builds one index pattern that all vertex buffers share.
 * Load then keeps the list, brings the atlas texture up to date and copies the vertices into
 * buffers, adding buffers as needed. Draw walks the batches of one picture, choosing shader,
 * blending, texture and buffer for each, so Load must have run with the list that the picture
 * belongs to. Both work on the current graphics context.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine;

/// <summary>Draws the quads of a frame: everything that shares a texture in one call.</summary>
sealed unsafe class QuadRenderer
{
    // Indices have 16 bits, so a buffer holds no more vertices than that.
    const int verticesInBuffer = 1 << 16,
        floatType = 0x1406,
        byteType = 0x1401;

    /// <summary>
    /// The three locations must match the attribute numbers that MakeBuffer sets up.
    /// </summary>
    const string vertexCode = """
        #version 330
        layout(location = 0) in vec2 corner;
        layout(location = 1) in vec2 texel;
        layout(location = 2) in vec4 tint;
        uniform mat4 place;
        out vec2 uv;
        out vec4 color;
        void main() { uv = texel; color = tint; gl_Position = place * vec4(corner, 0.0, 1.0); }
        """;

    const string head = """
        #version 330
        in vec2 uv;
        in vec4 color;
        uniform sampler2D picture;
        uniform float grey;
        out vec4 result;

        """;

    /// <summary>
    /// Colour is not multiplied by alpha here, because Draw blends with premultiplied alpha: the
    /// tint and the texture must bring it along.
    /// </summary>
    const string fragmentCode = head + "void main() { result = texture(picture, uv) * color; }";
    const string plainCode = head + "void main() { result = color; }";
    /// <summary>
    /// Reads one texel without filtering: uv 0.5 in a texture 256 wide gives column 128.
    /// </summary>
    const string exactCode = head + "void main() { result = texelFetch(picture, ivec2(uv * vec2(textureSize(picture, 0))), 0) * color; }";
    /// <summary>
    /// With grey at 0.5, opaque red (1, 0, 0) has a brightness of 0.299 and becomes about (0.65,
    /// 0.15, 0.15). Mixing is linear, so it holds for premultiplied colours too, and alpha stays as
    /// it is.
    /// </summary>
    const string greyCode =
        head
        + "void main() { vec4 c = texture(picture, uv) * color; result = vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), grey), c.a); }";

    sealed class Program(string code)
    {
        /// <summary>
        /// Compiled on construction, and the renderer creates its programs in field initializers,
        /// so a graphics context must exist before the renderer does.
        /// </summary>
        public readonly uint id = LoadProgram(vertexCode, code);
        /// <summary>
        /// Negative until the first Place looks it up.
        /// </summary>
        int place = -1;

        /// <summary>The picture for which its place was last set.</summary>
        public int placed;

        /// <summary>
        /// System.Numerics multiplies row vectors and keeps the translation in the last row, while
        /// the shader multiplies a column vector, hence the transposition. The shader must be
        /// enabled first, since a uniform goes to the program in use.
        /// </summary>
        public void Place(in Matrix4x4 to) =>
            Rlgl.SetUniformMatrix(place < 0 ? place = Uniform(id, "place") : place, Matrix4x4.Transpose(to));
    }

    readonly List<(uint array, uint buffer)> buffers = [];

    // One shader per draw mode: features that few quads need would slow every pixel.
    readonly Program any = new(fragmentCode),
        plain = new(plainCode),
        exact = new(exactCode),
        greying = new(greyCode);
    readonly uint indices;
    readonly int greyUniform;
    DrawList list = new();
    /// <summary>
    /// Counts calls of Draw and is raised before use, so the first picture is 1 and differs from
    /// the initial 0 in Program.placed.
    /// </summary>
    int picturesDrawn;
    readonly TextureStore textures = new();
    uint atlasTexture;
    int atlasSize;

    public QuadRenderer()
    {
        // The library remembers the blend mode of a window that was open before, though the new one starts with another.
        Rlgl.SetBlendMode(BlendMode.Alpha);
        greyUniform = Uniform(greying.id, "grey");
        // Each quad takes four vertices and six indices, as the triangles 0 1 2 and 0 2 3. 65536
        // vertices make 16384 quads and 98304 indices, the last vertex being 65535, which still
        // fits a ushort.
        var pattern = new ushort[verticesInBuffer / 4 * 6];
        for (int i = 0, v = 0; i < pattern.Length; i += 6, v += 4)
            (pattern[i], pattern[i + 1], pattern[i + 2], pattern[i + 3], pattern[i + 4], pattern[i + 5]) = (
                (ushort)v,
                (ushort)(v + 1),
                (ushort)(v + 2),
                (ushort)v,
                (ushort)(v + 2),
                (ushort)(v + 3)
            );
        // Loading an index buffer binds it, and a bound vertex array would record that binding as
        // its own.
        Rlgl.DisableVertexArray();
        fixed (ushort* p = pattern)
            indices = Rlgl.LoadVertexBufferElement(p, pattern.Length * sizeof(ushort), false);
    }

    internal static uint LoadProgram(string vertex, string fragment)
    {
        // C strings end with a zero byte, which GetBytes does not add. The arrays stay pinned
        // until the library has read them.
        fixed (
            byte* v = Encoding.ASCII.GetBytes(vertex + "\0"),
                f = Encoding.ASCII.GetBytes(fragment + "\0")
        )
            return Rlgl.LoadShaderCode((sbyte*)v, (sbyte*)f);
    }

    internal static int Uniform(uint program, string name)
    {
        fixed (byte* n = Encoding.ASCII.GetBytes(name + "\0"))
            return Rlgl.GetLocationUniform(program, (sbyte*)n);
    }

    /// <summary>Warms up every shader, since a first use can take longer than a frame.</summary>
    public void Prepare(Atlas atlas)
    {
        var all = new DrawList();
        all.BeginPicture();
        // Draw chooses shader and blending per batch, so each way is added both with and without
        // Solid.
        foreach (var way in new[] { DrawWay.Any, DrawWay.Exact, DrawWay.Plain })
        {
            all.Add(null, 0, 4, way);
            all.Add(null, 0, 4, way | DrawWay.Solid);
        }
        all.Add(null, 1, 4);
        all.EndPicture(null);
        Load(all, atlas);
        Rlgl.DisableDepthTest();
        Draw(all.pictures[0], Matrix4x4.Identity);
    }

    public TextureStore store => textures;

    /// <summary>Bytes of all textures, the atlas included.</summary>
    public long textureBytes => textures.bytes + (long)atlasSize * atlasSize * 4;

    /// <summary>Those that can be drawn now.</summary>
    public List<Picture> pictures => list.pictures;

    /// <summary>Uploads the frame's vertices and new pictures; afterwards its pictures can be drawn.</summary>
    public void Load(DrawList list, Atlas atlas)
    {
        this.list = list;
        // A texture cannot grow in place, so another atlas size means a new, empty one. It must
        // exist before the uploads below, which alone fill it.
        if (atlasTexture == 0 || atlasSize != atlas.size)
        {
            if (atlasTexture != 0)
                Rlgl.UnloadTexture(atlasTexture);
            atlasSize = atlas.size;
            var empty = new byte[atlasSize * atlasSize * 4];
            fixed (byte* p = empty)
                atlasTexture = Rlgl.LoadTexture(p, atlasSize, atlasSize, PixelFormat.UncompressedR8G8B8A8, 1);
            TextureStore.Smooth(atlasTexture);
        }
        foreach (var u in atlas.uploads)
            fixed (byte* p = u.pixels)
                Rlgl.UpdateTexture(atlasTexture, u.x, u.y, u.width, u.height, PixelFormat.UncompressedR8G8B8A8, p);
        atlas.uploads.Clear();

        // Vertices are cut at fixed steps: 70000 of them put 65536 into buffer 0 and 4464 into
        // buffer 1. Draw finds them again by the same division. Buffers stay for later frames.
        for (int first = 0, i = 0; first < list.count; first += verticesInBuffer, i++)
        {
            if (i == buffers.Count)
                buffers.Add(MakeBuffer());
            fixed (Vertex* v = &list.vertices[first])
                Rlgl.UpdateVertexBuffer(buffers[i].buffer, v, Math.Min(list.count - first, verticesInBuffer) * sizeof(Vertex), 0);
        }
    }

    (uint, uint) MakeBuffer()
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint buffer = Rlgl.LoadVertexBuffer(null, verticesInBuffer * sizeof(Vertex), true);
        // Offsets in bytes within a Vertex: two floats, two floats, then four bytes scaled to
        // 0..1. A change to the layout of Vertex must be repeated here.
        Attribute(0, 2, floatType, false, 0);
        Attribute(1, 2, floatType, false, 8);
        Attribute(2, 4, byteType, true, 16);
        // Must happen while the array is bound, as the array remembers its index buffer; Draw
        // relies on this when it passes null for the indices.
        Rlgl.EnableVertexBufferElement(indices);
        Rlgl.DisableVertexArray();
        return (array, buffer);

        static void Attribute(uint at, int parts, int type, bool scaled, int offset)
        {
            Rlgl.SetVertexAttribute(at, parts, type, scaled, sizeof(Vertex), offset);
            Rlgl.EnableVertexAttribute(at);
        }
    }

    /// <summary>Draws one of the loaded pictures into whatever is bound now.</summary>
    public void Draw(Picture picture, in Matrix4x4 place)
    {
        picturesDrawn++;
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Rlgl.ActiveTextureSlot(0);
        Program? used = null;
        bool isSolid = false;
        int bound = -1;
        for (int i = picture.firstBatch; i < picture.endBatch; i++)
        {
            var batch = list.batches[i];
            // Grey outranks the way, so a grey batch is filtered even if marked Exact. Solid is
            // masked out because it affects only blending.
            var program =
                batch.grey != 0
                    ? greying
                    : (batch.way & ~DrawWay.Solid) switch
                    {
                        DrawWay.Plain => plain,
                        DrawWay.Exact => exact,
                        _ => any,
                    };
            if (program != used)
                Rlgl.EnableShader((used = program).id);
            // A program keeps its uniforms while others are in use, so the matrix is set once per
            // program and picture.
            if (program.placed != picturesDrawn)
            {
                program.placed = picturesDrawn;
                program.Place(place);
            }
            float grey = batch.grey;
            if (grey != 0)
                Rlgl.SetUniform(greyUniform, &grey, (int)ShaderUniformDataType.Float, 1);
            // Blending is switched only where it changes; isSolid starts as false to match the
            // blending enabled above.
            if ((batch.way & DrawWay.Solid) != 0 != isSolid)
            {
                isSolid = !isSolid;
                if (isSolid)
                    Rlgl.DisableColorBlend();
                else
                    Rlgl.EnableColorBlend();
            }
            if (program != plain)
                Rlgl.EnableTexture(batch.texture == null ? atlasTexture : textures.Get(batch.texture));
            // A batch may cross buffers. With first 65532 and count 12, it draws 4 vertices from
            // index 98298 of buffer 0, then 8 from the start of buffer 1. First and count must be
            // multiples of four, so that no quad is split.
            for (int first = batch.first, end = first + batch.count; first < end; )
            {
                int buffer = first / verticesInBuffer,
                    start = first % verticesInBuffer,
                    n = Math.Min(end - first, verticesInBuffer - start);
                if (bound != buffer)
                    Rlgl.EnableVertexArray(buffers[bound = buffer].array);
                Rlgl.DrawVertexArrayElements(start / 4 * 6, n / 4 * 6, null);
                first += n;
            }
        }
        // The last batch may have been solid, which leaves blending off. The blend mode itself
        // stays premultiplied.
        Rlgl.EnableColorBlend();
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
    }

    /// <summary>From pixels of a target, y down, to clip space.</summary>
    public static Matrix4x4 Flat(float width, float height) =>
        Matrix4x4.CreateScale(2 / width, -2 / height, 1) * Matrix4x4.CreateTranslation(-1, 1, 0);
}
