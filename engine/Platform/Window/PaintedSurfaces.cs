/*
 * Draws skinned meshes with one shader that does the skinning, the printed picture, the toon
 * shading and the colour grading. Begin stores the camera's matrix, position and field of view;
 * each Draw after it relies on them, so Begin has to run first for every camera. Draw compiles the
 * shader on first use, picks the fine or the coarse mesh by how much of the world the view spans
 * at that distance, fills the uniforms and leaves the draw call to the MeshStore.
 */
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Draws meshes that have a <see cref="Painting"/>: three flat tones, a cool shade on the left, a warm rim on the right.
/// The light goes with the camera, so that nobody is seen from his dark side.
/// </summary>
sealed unsafe class PaintedSurfaces(TextureStore textures)
{
    /// <summary>Where the view is higher than this, in metres, the coarse mesh will do.</summary>
    const float coarseFrom = 14;

    /// <summary>Between these heights of the view paints turn to their colours far away.</summary>
    const float fadesFrom = 4.5f,
        fadesTo = 9;

    /// <summary>
    /// Bytes arrive as 0 to 1, so "* 255.0 + 0.5" restores the whole number. A bone takes three
    /// vec4 rows and a paint takes two, hence the factors 3 and 2: 180 rows are 60 bones, 64
    /// entries are 32 paints. A vertex follows two bones at most, and the first gets what weight.y
    /// leaves over.
    /// </summary>
    const string vertexCode = """
        #version 330
        layout(location = 0) in vec3 corner;
        layout(location = 1) in vec3 normal;
        layout(location = 2) in vec2 exposure;
        layout(location = 3) in vec4 mark;
        layout(location = 4) in vec4 bone;
        layout(location = 5) in vec4 weight;
        uniform mat4 camera;
        uniform vec4 bones[180];
        uniform vec4 paints[64];
        uniform vec4 sight[3];
        uniform vec4 plane;
        uniform vec4 stains;
        flat out vec4 paint;
        flat out vec3 ink;
        flat out vec2 side;
        out vec4 facing;
        out vec3 surface;
        void main()
        {
            ivec2 b = ivec2(bone.xy * 255.0 + 0.5) * 3;
            vec4 x = mix(bones[b.x], bones[b.y], weight.y);
            vec4 y = mix(bones[b.x + 1], bones[b.y + 1], weight.y);
            vec4 z = mix(bones[b.x + 2], bones[b.y + 2], weight.y);
            vec3 n = vec3(dot(x.xyz, normal), dot(y.xyz, normal), dot(z.xyz, normal));
            facing = vec4(dot(n, sight[0].xyz), dot(n, sight[1].xyz), dot(n, sight[2].xyz), mark.a);
            int number = int(mark.r * 255.0 + 0.5) * 2;
            paint = paints[number];
            ink = paints[number + 1].rgb;
            side = mark.gb;
            surface = vec3(corner.xy * plane.xy + plane.zw, dot(exposure, stains.xy));
            vec4 p = vec4(corner, 1.0);
            gl_Position = camera * vec4(dot(x, p), dot(y, p), dot(z, p), 1.0);
        }
        """;

    /// <summary>
    /// "above" is a soft step centred on its edge: above(0.26, 0.09, sun) is 0 up to 0.215 and 1
    /// from 0.305. A low facing.w takes up to 1.5 off "sun", which pushes baked shade into the
    /// darkest tone whatever the normal. The output must be called "result" and the version line
    /// must stay first, because Grading.AddTo inserts its define after that line and works on
    /// "result".
    /// </summary>
    const string fragmentCode = """
        #version 330
        flat in vec4 paint;
        flat in vec3 ink;
        flat in vec2 side;
        in vec4 facing;
        in vec3 surface;
        uniform vec4 tint;
        uniform sampler2D picture;
        out vec4 result;
        float above(float edge, float soft, float v) { return clamp((v - edge) / soft + 0.5, 0.0, 1.0); }
        void main()
        {
            const vec3 shade = vec3(0.106, 0.063, 0.188), warm = vec3(1.0, 0.753, 0.592), stain = vec3(0.45, 0.25, 0.15);
            // Near by a texel covers several pixels: its soft edge is drawn in again.
            float soft = clamp(length(fwidth(surface.xy * vec2(textureSize(picture, 0)))) * 1.2, 0.3, 1.0);
            float printed = above(0.5, soft, dot(texture(picture, surface.xy).rg, side));
            vec3 c = mix(paint.rgb, ink, printed * tint.a);
            c = mix(c, stain, 0.7 * above(0.5, 0.3, surface.z)) * tint.rgb;
            vec3 n = normalize(facing.xyz);
            float sun = dot(n, vec3(0.62, 0.52, -0.59)) - (1.0 - facing.w) * 1.5;
            c = mix(c, shade, 0.30 * (1.0 - above(0.26, 0.09, sun)) + 0.14 * (1.0 - above(-0.32, 0.12, sun)) + 0.07 * (1.0 - sun));
            c = mix(c, warm, 0.09 * above(0.86, 0.06, sun));
            // White: a warm shine on a helmet would look like skin.
            c = mix(c, vec3(1.0), paint.a * above(0.972, 0.012, sun));
            // What lies in a baked shade has no rim.
            c = mix(c, warm, 0.75 * above(0.57, 0.08, dot(n, vec3(0.82, 0.26, 0.51)) * above(0.83, 0.04, facing.w)));
            result = vec4(c, 1.0);
        }
        """;

    /// <summary>
    /// 0 until the first Draw. The locations below belong to this program alone.
    /// </summary>
    uint program;
    int camera,
        bones,
        paints,
        sight,
        plane,
        stains,
        tint,
        grading;
    Matrix4x4 toPicture;
    Vector3 eye,
        up;

    /// <summary>The height of the view at a distance of one metre.</summary>
    float spread;

    /// <summary>
    /// For a field of view of 60 degrees the spread is 2 * tan(30°), about 1.15, so at 10 metres
    /// the view is about 11.5 metres high.
    /// </summary>
    public void Begin(Camera from, in Matrix4x4 toPicture)
    {
        this.toPicture = toPicture;
        (eye, up) = (from.transform.position, from.transform.up);
        spread = 2 * MathF.Tan(from.fieldOfView * Angles.toRadians / 2);
    }

    /// <summary>
    /// The renderer must have a mesh, and that mesh must have bind poses.
    /// </summary>
    public void Draw(MeshRenderer renderer, Painting painting, MeshStore meshes)
    {
        if (program == 0)
            Load();
        // Aims one metre above the renderer's origin, not at its foot.
        var sightLine = renderer.transform.position + Vector3.UnitY - eye;
        var mesh = renderer.mesh!;
        // A smaller scene share counts like a greater distance, so the coarse mesh and the far
        // colours come sooner.
        float height = sightLine.Length() * spread / Quality.sceneShare;
        if (height > coarseFrom)
            mesh = mesh.coarse ?? mesh;
        Rlgl.EnableShader(program);
        // The shader multiplies column vectors, while these matrices are built for row vectors.
        Rlgl.SetUniformMatrix(camera, Matrix4x4.Transpose(toPicture));

        // Each mesh is lit as if it stood in the middle of the picture.
        var ahead = Vector3.Normalize(sightLine);
        var right = Vector3.Normalize(Vector3.Cross(up, ahead));
        // The rows turn a normal into right, up and ahead as seen from the eye. Ahead points away
        // from the viewer, so a surface that faces him has a negative z; that is why the sun's
        // direction in the shader has one too.
        Set(sight, [new(right, 0), new(Vector3.Cross(ahead, right), 0), new(ahead, 0)]);
        Grading.Set(grading);
        // The farness is 0 up to a height of 4.5, 0.5 at 6.75 and 1 from 9 on.
        SetPainting(painting, Math.Clamp((height - fadesFrom) / (fadesTo - fadesFrom), 0, 1));
        SetBones(renderer, mesh);
        meshes.Draw(mesh);
    }

    void Load()
    {
        // The fragment shader writes an alpha of 1, so grading needs no cover to divide by.
        program = QuadRenderer.LoadProgram(vertexCode, Grading.AddTo(fragmentCode, isTransparent: false));
        int At(string name) => QuadRenderer.Uniform(program, name);
        (camera, bones, paints, sight) = (At("camera"), At("bones"), At("paints"), At("sight"));
        (plane, stains, tint, grading) = (At("plane"), At("stains"), At("tint"), At(Grading.uniform));
    }

    void SetPainting(Painting painting, float farness)
    {
        // Paints beyond the limit are left out, which also bounds the stack memory taken below.
        int count = Math.Min(painting.paints.Length, Painting.mostPaints);
        Span<Vector4> colors = stackalloc Vector4[count * 2];
        for (int i = 0; i < count; i++)
        {
            // The order has to match the vertex shader: colour with gloss first, then ink. A paint
            // without a far colour keeps its own at any distance.
            var (color, gloss, ink, far) = painting.paints[i];
            (colors[i * 2], colors[i * 2 + 1]) = (Vector(Color.Lerp(color, far ?? color, farness), gloss), Vector(ink, 1));
        }
        Set(paints, colors);
        // Maps a corner to the picture: x = 0 falls on the middle of its width, and y = Print.top
        // on its upper edge. The minus turns y round, as it grows downwards in the picture.
        Set(plane, [new(1 / Print.wide, -1 / Print.high, 0.5f, Print.top / Print.high)]);
        Set(stains, [new(painting.stains, 0, 0)]);
        // Without a print the last part is 0, which switches the ink off, so the default texture
        // bound below leaves no mark.
        Set(tint, [Vector(Painting.tint, painting.print == null ? 0 : 1)]);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(painting.print == null ? Rlgl.GetTextureIdDefault() : textures.Get(painting.print.texture));
    }

    void SetBones(MeshRenderer renderer, Mesh mesh)
    {
        int count = Math.Min(mesh.bindPoses!.Length, Mesh.mostBones);
        Span<Vector4> rows = stackalloc Vector4[count * 3];
        for (int i = 0; i < count; i++)
        {
            // A missing bone falls back on the renderer's own transform, so its vertices move
            // rigidly with the object.
            var bone = i < renderer.bones.Length ? renderer.bones[i] : null;
            var m = bone == null ? renderer.transform.localToWorld : mesh.bindPoses[i] * bone.localToWorld;
            // Each row takes a column of the matrix, so that one dot product in the shader gives
            // one coordinate. The translation stands in w: corners, with w = 1, are moved by it,
            // while normals use only xyz.
            rows[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            rows[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            rows[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
        Set(bones, rows);
    }

    static Vector4 Vector(Color c, float w) => new(c.r, c.g, c.b, w);

    static void Set(int at, ReadOnlySpan<Vector4> values)
    {
        // The count is in vectors, not in floats.
        fixed (Vector4* p = values)
            Rlgl.SetUniform(at, p, (int)ShaderUniformDataType.Vec4, values.Length);
    }
}
