/*
 * Blends one colour over the whole bound target in a single pass, weighted by the alpha already
 * stored there.
 */
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Darkens the picture wherever its alpha marks a shadow, and makes it solid again.</summary>
sealed unsafe class ShadowCover
{
    const int one = 1,
        zero = 0,
        destinationAlpha = 0x0304,
        oneMinusDestinationAlpha = 0x0305,
        add = 0x8006;

    readonly WholePicture picture = new("uniform vec4 dark;\nvoid main() { result = vec4(dark.rgb, 1.0); }");
    readonly int dark;

    public ShadowCover() => dark = picture.Uniform("dark");

    public void Draw(Color color)
    {
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        // Colour becomes dark * (1 - alpha) + picture * alpha, so alpha 0.75 keeps three quarters;
        // alpha itself becomes 1.
        Rlgl.SetBlendFactorsSeparate(oneMinusDestinationAlpha, destinationAlpha, one, zero, add, add);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        picture.Begin();
        var value = new Vector4(color.r, color.g, color.b, 1);
        // Goes to the shader bound now, hence after Begin.
        Rlgl.SetUniform(dark, &value, (int)ShaderUniformDataType.Vec4, 1);
        picture.Draw();
        // Depth testing stays off for the caller too.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableColorBlend();
    }
}
