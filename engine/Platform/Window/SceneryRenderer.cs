using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Draws the scenery that a camera sees. Shaders/common.glsl lists what every shader is given.</summary>
sealed unsafe class SceneryRenderer(TextureStore textures, MeshStore meshes)
{
    const int glZero = 0,
        glOne = 1,
        glDstAlpha = 0x0304,
        glOneMinusDstAlpha = 0x0305,
        glAdd = 0x8006;

    sealed class Program(Shader shader, bool isTransparent)
    {
        readonly Dictionary<string, int> locations = [];

        public readonly uint id = QuadRenderer.LoadProgram(
            shader.Source("VERTEX"),
            Grading.AddTo(shader.Source("FRAGMENT"), isTransparent)
        );

        public int Location(string name) => locations.TryGetValue(name, out int at) ? at : locations[name] = QuadRenderer.Uniform(id, name);

        public void Set(string name, in Matrix4x4 value)
        {
            if (Location(name) is >= 0 and int at)
                Rlgl.SetUniformMatrix(at, Matrix4x4.Transpose(value));
        }

        public void Set(Dictionary<string, Vector4> values)
        {
            foreach (var (name, value) in values)
                if (Location(name) is >= 0 and int at)
                    Rlgl.SetUniform(at, &value, (int)ShaderUniformDataType.Vec4, 1);
        }
    }

    readonly Dictionary<(Shader, bool isTransparent), Program> programs = [];

    /// <summary>Those that have the values of the present picture.</summary>
    readonly HashSet<Program> prepared = [];
    readonly Dictionary<string, Vector4> view = [];
    readonly List<Scenery> visible = [];
    Matrix4x4 camera;

    /// <summary>The ground has marked where shadows may fall, which saves them a pass over the whole picture.</summary>
    public bool marksShadows { get; private set; }

    /// <summary>Begins a picture. False when it has no scenery.</summary>
    public bool DrawSolid(Camera from, in Matrix4x4 toPicture)
    {
        visible.Clear();
        foreach (var one in Scenery.shown)
            if (one is { mesh: not null, shader: not null } && (from.cullingMask & 1 << one.gameObject.layer) != 0)
                visible.Add(one);
        visible.Sort(static (a, b) => a.order.CompareTo(b.order));
        // A target texture is shown with its alpha, so that must stay what it is.
        marksShadows = from.targetTexture == null && visible.Exists(static one => one.takesShadows);

        prepared.Clear();
        camera = toPicture;
        var size = TextureStore.boundSize;
        view["eye"] = new(from.transform.position, 2 / (from.projection.M22 * size.Y));
        view["right"] = new(from.transform.right, 0);
        view["upward"] = new(from.transform.up, 0);
        view["screen"] = new(size, Clock.time, marksShadows ? Lighting.shadow.a : 0);
        Draw(false);
        return visible.Count > 0;
    }

    /// <param name="isExpecting">Also completes the <see cref="Shader.expected"/> ones.</param>
    public void DrawTransparent(bool isExpecting)
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Draw(true);
        if (isExpecting)
            DrawExpected();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    void DrawExpected()
    {
        foreach (var shader in Shader.expected)
        {
            Use(shader, true);
            meshes.DrawNothing();
        }
        Shader.expected.Clear();
    }

    /// <summary>What is drawn next darkens the marked ground and removes the mark, so that a second shadow there adds nothing.</summary>
    public static void BeginShadows()
    {
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactorsSeparate(glOneMinusDstAlpha, glDstAlpha, glOne, glZero, glAdd, glAdd);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    void Draw(bool transparent)
    {
        foreach (var one in visible)
        {
            if (one.material.isTransparent != transparent)
                continue;
            var program = Use(one.shader!, transparent);
            program.Set("place", one.transform.localToWorld);
            program.Set(one.material.values);
            if (one.material.texture is { } texture)
            {
                Rlgl.ActiveTextureSlot(0);
                Rlgl.EnableTexture(textures.Get(texture));
            }
            meshes.Draw(one.mesh!);
        }
    }

    /// <summary>Drops the last picture, and all shaders: each park has some that no other park needs.</summary>
    public void Drop()
    {
        visible.Clear();
        prepared.Clear();
        foreach (var program in programs.Values)
            Rlgl.UnloadShaderProgram(program.id);
        programs.Clear();
    }

    Program Use(Shader shader, bool isTransparent)
    {
        if (!programs.TryGetValue((shader, isTransparent), out var program))
            programs[(shader, isTransparent)] = program = new(shader, isTransparent);
        Rlgl.EnableShader(program.id);
        if (prepared.Add(program))
        {
            program.Set("camera", camera);
            program.Set(view);
            Grading.Set(program.Location(Grading.uniform));
            program.Set(Shader.globals);
        }
        return program;
    }
}
