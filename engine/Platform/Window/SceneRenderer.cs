using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Draws the meshes that a camera sees: solid ones, their flat shadows on the ground, then transparent ones.
/// Shadows are first marked in the picture's alpha, so that where two lie over each other the ground is no darker.
/// </summary>
sealed unsafe class SceneRenderer(TextureStore textures, SoftwareDrawing? software)
{
    const string vertexCode = """
        layout(location = 0) in vec3 corner;
        layout(location = 1) in vec3 normal;
        layout(location = 2) in vec2 texel;
        layout(location = 3) in vec4 tint;
        layout(location = 4) in vec4 bone;
        layout(location = 5) in vec4 weight;
        uniform mat4 camera;
        uniform vec4 bones[180];
        uniform vec4 sun;
        uniform vec4 sunlight;
        uniform vec4 ambient;
        uniform vec4 surface;
        uniform vec4 emission;
        out vec2 uv;
        out vec4 color;
        vec3 moved(vec4 p, float b) { int i = int(b + 0.5) * 3; return vec3(dot(bones[i], p), dot(bones[i + 1], p), dot(bones[i + 2], p)); }
        vec3 placed(vec4 p)
        {
            vec4 b = bone * 255.0;
        #ifdef SKINNED
            return moved(p, b.x) * weight.x + moved(p, b.y) * weight.y + moved(p, b.z) * weight.z + moved(p, b.w) * weight.w;
        #else
            return moved(p, 0.0);
        #endif
        }
        void main()
        {
            vec3 at = placed(vec4(corner, 1.0));
        #ifdef SHADOW
            at -= sun.xyz * ((at.y - sun.w) / min(sun.y, -0.05));
            gl_Position = camera * vec4(at, 1.0);
            gl_Position.z -= 0.0004 * gl_Position.w;
        #else
            vec3 light = ambient.rgb + sunlight.rgb * max(0.0, -dot(normalize(placed(vec4(normal, 0.0))), sun.xyz));
            color = vec4(surface.rgb * tint.rgb * light + emission.rgb, surface.a * tint.a);
            uv = texel;
            gl_Position = camera * vec4(at, 1.0);
        #endif
        }
        """;

    const string fragmentCode = """
        in vec2 uv;
        in vec4 color;
        uniform vec4 sun;
        uniform vec4 surface;
        uniform sampler2D picture;
        out vec4 result;
        void main()
        {
        #ifdef SHADOW
            result = surface;
        #else
        #ifdef TEXTURED
            vec4 t = texture(picture, uv);
            result = vec4(t.rgb * color.rgb * color.a, t.a * color.a);
        #else
            result = vec4(color.rgb * color.a, color.a);
        #endif
        #endif
        }
        """;

    sealed class Program
    {
        public readonly uint id;
        public readonly int camera,
            bones,
            sun,
            sunlight,
            ambient,
            surface,
            emission,
            grading;

        public Program(string defines)
        {
            string head = "#version 330\n" + defines;
            id = QuadRenderer.LoadProgram(
                head + vertexCode,
                defines.Contains("SHADOW") ? head + fragmentCode : Grading.AddTo(head + fragmentCode, isTransparent: true)
            );
            int At(string name) => QuadRenderer.Uniform(id, name);
            (camera, bones, sun, sunlight, ambient, surface, emission) = (
                At("camera"),
                At("bones"),
                At("sun"),
                At("sunlight"),
                At("ambient"),
                At("surface"),
                At("emission")
            );
            grading = At(Grading.uniform);
        }
    }

    readonly Dictionary<string, Program> programs = [];
    readonly MeshStore meshes = new();
    readonly List<(MeshRenderer renderer, float distance)> solid = [],
        clear = [];
    readonly List<MeshRenderer> casters = [];
    readonly ShadowCover cover = new();
    readonly PaintedSurfaces painted = new(textures);
    Matrix4x4 camera;
    Vector4 sun,
        sunlight;

    SceneryRenderer scenery => field ??= new(textures, meshes);

    public void Draw(Camera from, bool upsideDown)
    {
        var view = from.view;
        camera = view * from.projection;
        // A texture's first row is its upper one, and what is drawn upside down shows its triangles the other way round.
        if (upsideDown)
            camera *= Matrix4x4.CreateScale(1, -1, 1);
        Sort(from, view);
        painted.Begin(from, camera);
        var light = Light.shown.Count > 0 ? Light.shown[0] : null;
        sun = new(light?.transform.forward ?? -Vector3.UnitY, 0);
        sunlight = light == null ? Vector4.Zero : new Vector4(light.color.r, light.color.g, light.color.b, 0) * light.intensity;

        // A driver completes a shader for the kind of picture that it draws into; what is expected shows in the window.
        bool isExpecting = from.targetTexture == null && Shader.expected.Count > 0;

        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(upsideDown ? 0 : 1);
        // Scenery has many pixels and few vertices, people the other way round: its pixels are filled while they are skinned.
        if (scenery.DrawSolid(from, camera))
            software?.Begin();
        foreach (var (renderer, _) in solid)
            Draw(renderer, false);
        if (isExpecting)
            DrawNothing();
        software?.Begin();
        if (light != null && Quality.hasShadows && Lighting.shadow.a > 0)
            DrawShadows();
        scenery.DrawTransparent(isExpecting);
        if (clear.Count > 0 || isExpecting)
        {
            Rlgl.EnableColorBlend();
            Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
            Rlgl.DisableDepthMask();
            foreach (var (renderer, _) in clear)
                Draw(renderer, false);
            if (isExpecting)
                DrawNothing();
            Rlgl.EnableDepthMask();
        }
        Rlgl.SetCullFace(1);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableColorBlend();
    }

    /// <summary>
    /// Leaves out what is not in the picture. Near ones come first, so that what they hide costs nothing; transparent ones the other way round.
    /// People outside it are uploaded all the same, one thing in a frame: a camera that turned to a whole new team would stop the game for a moment.
    /// </summary>
    void Sort(Camera from, in Matrix4x4 view)
    {
        // In radii of its mesh, under the lowest sun that casts one.
        const float shadowReach = 2.5f;
        solid.Clear();
        clear.Clear();
        casters.Clear();
        var lens = from.projection;
        var spread = new Vector2(1 / lens.M11, 1 / lens.M22);
        var slant = Vector2.SquareRoot(Vector2.One + spread * spread);
        bool hasUploaded = false;
        foreach (var r in MeshRenderer.shown)
        {
            if (r.mesh == null || (from.cullingMask & 1 << r.gameObject.layer) == 0)
                continue;
            // A skeleton may have walked away from its object.
            var middle = r.mesh.bindPoses != null && r.bones is [{ } firstBone, ..] ? firstBone : r.transform;
            var seen = Vector3.Transform(middle.position, view);
            var beyondEdges = (Vector2.Abs(seen.AsVector2()) - spread * seen.Z) / slant;
            float outside = Math.Max(Math.Max(beyondEdges.X, beyondEdges.Y), Math.Max(from.near - seen.Z, seen.Z - from.far));
            var scale = Vector3.Abs(r.transform.lossyScale);
            float reach = r.mesh.radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z));
            if (outside <= reach)
                (r.material.isTransparent ? clear : solid).Add((r, seen.Z));
            if (!hasUploaded && r.material.painting is { } painting)
                hasUploaded = Upload(r.mesh, painting);
            if (outside <= reach * shadowReach && r is { shadowHeight: not null, material.isTransparent: false })
                casters.Add(r);
        }
        solid.Sort(static (a, b) => a.distance.CompareTo(b.distance));
        clear.Sort(static (a, b) => b.distance.CompareTo(a.distance));
    }

    /// <summary>Uploads the next thing that a person lacks, near or far; false when he has all.</summary>
    bool Upload(Mesh person, Painting painting) =>
        meshes.Keep(person)
        || person.coarse != null && meshes.Keep(person.coarse)
        || painting.print != null && textures.Prepare(painting.print.texture);

    void DrawShadows()
    {
        if (casters.Count == 0)
            return;
        if (scenery.marksShadows)
            SceneryRenderer.BeginShadows();
        else
            Rlgl.ColorMask(false, false, false, true);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        foreach (var renderer in casters)
        {
            sun.W = renderer.shadowHeight!.Value;
            Draw(renderer, true);
        }
        Rlgl.ColorMask(true, true, true, true);
        if (!scenery.marksShadows)
            cover.Draw(Lighting.shadow);
        Rlgl.EnableDepthMask();
        Rlgl.EnableDepthTest();
        Rlgl.EnableBackfaceCulling();
    }

    void Draw(MeshRenderer renderer, bool asShadow)
    {
        var mesh = asShadow ? renderer.mesh!.coarse ?? renderer.mesh : renderer.mesh!;
        var material = renderer.material;
        if (!asShadow && material.painting is { } painting)
        {
            painted.Draw(renderer, painting, meshes);
            return;
        }
        bool isTextured = !asShadow && material.texture != null,
            isSkinned = mesh.bindPoses != null;
        var program = Find(isSkinned, asShadow, isTextured);
        Rlgl.EnableShader(program.id);
        Rlgl.SetUniformMatrix(program.camera, Matrix4x4.Transpose(camera));
        Place(program, renderer, mesh);
        Set(program.sun, sun);
        Grading.Set(program.grading);
        if (asShadow)
            Set(program.surface, Vector(Lighting.shadow.WithAlpha(scenery.marksShadows ? 1 : 1 - Lighting.shadow.a)));
        else
        {
            Set(program.sunlight, material.isLit ? sunlight : Vector4.Zero);
            Set(program.ambient, material.isLit ? Vector(Lighting.ambient) : Vector4.One);
            Set(program.surface, Vector(material.color));
            Set(program.emission, Vector(material.emission));
        }
        if (isTextured)
        {
            Rlgl.ActiveTextureSlot(0);
            Rlgl.EnableTexture(textures.Get(material.texture!));
        }
        meshes.Draw(mesh);
    }

    /// <summary>As a mesh of one colour, such as the marks over a player, is drawn.</summary>
    void DrawNothing()
    {
        Rlgl.EnableShader(Find(isSkinned: false, asShadow: false, isTextured: false).id);
        meshes.DrawNothing();
    }

    Program Find(bool isSkinned, bool asShadow, bool isTextured)
    {
        string key = (isSkinned ? "S" : "") + (asShadow ? "H" : "") + (isTextured ? "T" : "");
        if (programs.TryGetValue(key, out var known))
            return known;
        string defines =
            (isSkinned ? "#define SKINNED\n" : "") + (asShadow ? "#define SHADOW\n" : "") + (isTextured ? "#define TEXTURED\n" : "");
        return programs[key] = new(defines);
    }

    /// <summary>Each bone is three rows that take a corner of the mesh to the world; a mesh without bones has one.</summary>
    static void Place(Program program, MeshRenderer renderer, Mesh mesh)
    {
        int n = mesh.bindPoses == null ? 1 : Math.Min(mesh.bindPoses.Length, Mesh.mostBones);
        Span<Vector4> rows = stackalloc Vector4[n * 3];
        for (int i = 0; i < n; i++)
        {
            var m = (mesh.bindPoses == null || i >= renderer.bones.Length ? null : renderer.bones[i]) is { } bone
                ? mesh.bindPoses![i] * bone.localToWorld
                : renderer.transform.localToWorld;
            (rows[i * 3], rows[i * 3 + 1], rows[i * 3 + 2]) = (
                new(m.M11, m.M21, m.M31, m.M41),
                new(m.M12, m.M22, m.M32, m.M42),
                new(m.M13, m.M23, m.M33, m.M43)
            );
        }
        fixed (Vector4* p = rows)
            Rlgl.SetUniform(program.bones, p, (int)ShaderUniformDataType.Vec4, n * 3);
    }

    static Vector4 Vector(Color c) => new(c.r, c.g, c.b, c.a);

    static void Set(int at, Vector4 value) => Rlgl.SetUniform(at, &value, (int)ShaderUniformDataType.Vec4, 1);

    /// <summary>Drops what belongs to a scene: its meshes, the shaders of its scenery, and what its last picture showed.</summary>
    public void DropUploads()
    {
        solid.Clear();
        clear.Clear();
        casters.Clear();
        meshes.DropOlderThan(0);
        scenery.Drop();
    }

    public void EndFrame() => meshes.EndFrame();
}
