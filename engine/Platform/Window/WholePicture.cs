using Raylib_cs;

namespace Engine;

/// <summary>A full-screen shader pass over the bound target.</summary>
sealed unsafe class WholePicture
{
    const string vertexCode = """
        #version 330
        layout(location = 0) in vec2 corner;
        out vec2 uv;
        void main() { uv = vec2(corner.x + 1.0, 1.0 - corner.y) * 0.5; gl_Position = vec4(corner, 0.0, 1.0); }
        """;

    readonly uint program,
        array;

    /// <param name="fragmentCode">Finds its place in "uv", from the upper left corner.</param>
    public WholePicture(string fragmentCode)
    {
        program = QuadRenderer.LoadProgram(vertexCode, "#version 330\nin vec2 uv;\nout vec4 result;\n" + fragmentCode);
        // One triangle that is larger than the picture.
        float[] corners = [-1, -1, 3, -1, -1, 3];
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (float* p = corners)
            Rlgl.LoadVertexBuffer(p, corners.Length * sizeof(float), false);
        Rlgl.SetVertexAttribute(0, 2, 0x1406, false, 0, 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.DisableVertexArray();
    }

    public int Uniform(string name) => QuadRenderer.Uniform(program, name);

    /// <summary>Binds the shader, so that its uniforms can be set.</summary>
    public void Begin() => Rlgl.EnableShader(program);

    /// <summary>Binds a texture to a sampler by name.</summary>
    public void Take(int place, string name, uint texture)
    {
        Rlgl.ActiveTextureSlot(place);
        Rlgl.EnableTexture(texture);
        Rlgl.SetUniform(Uniform(name), &place, (int)ShaderUniformDataType.Int, 1);
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }
}
