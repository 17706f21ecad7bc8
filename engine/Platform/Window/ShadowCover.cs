using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Darkens the picture wherever its alpha marks a shadow, and makes it solid again.</summary>
sealed unsafe class ShadowCover
{
    const int one = 1, zero = 0, destinationAlpha = 0x0304, oneMinusDestinationAlpha = 0x0305, add = 0x8006;

    readonly uint program = QuadRenderer.LoadProgram(
        "#version 330\nlayout(location = 0) in vec2 corner;\nvoid main() { gl_Position = vec4(corner, 0.0, 1.0); }",
        "#version 330\nuniform vec4 dark;\nout vec4 result;\nvoid main() { result = vec4(dark.rgb, 1.0); }");
    readonly int dark;
    readonly uint array;

    public ShadowCover()
    {
        dark = QuadRenderer.Uniform(program, "dark");
        // One triangle that is larger than the picture.
        float[] corners = [-1, -1, 3, -1, -1, 3];
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (float* p = corners) Rlgl.LoadVertexBuffer(p, corners.Length * sizeof(float), false);
        Rlgl.SetVertexAttribute(0, 2, 0x1406, false, 0, 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.DisableVertexArray();
    }

    public void Draw(Color color)
    {
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactorsSeparate(oneMinusDestinationAlpha, destinationAlpha, one, zero, add, add);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        Rlgl.EnableShader(program);
        var value = new Vector4(color.r, color.g, color.b, 1);
        Rlgl.SetUniform(dark, &value, (int)ShaderUniformDataType.Vec4, 1);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableColorBlend();
    }
}
