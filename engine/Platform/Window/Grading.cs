using Raylib_cs;

namespace Engine;

/// <summary>
/// Colour grading: more saturation and contrast. Every shader of the scene ends with it, since in software a pass of its own over
/// the picture costs a third of the frame.
/// </summary>
static unsafe class Grading
{
    public const string uniform = "grading";

    /// <summary>The colour is premultiplied by "cover". What has none is light that is added, and stays as it is.</summary>
    const string ending = """

        #undef main
        uniform float grading;
        void main()
        {
            ungraded();
            float cover = COVER;
            vec3 c = clamp(mix(vec3(dot(result.rgb, vec3(0.3, 0.59, 0.11))), result.rgb, 1.0 + 0.12 * grading) / max(cover, 0.001), 0.0, 1.0);
            c += (c * (3.0 - 2.0 * c) - 1.0) * c * (0.3 * grading);
            result.rgb = cover > 0.0 ? c * cover : result.rgb;
        }
        """;

    /// <summary>For the camera that is being drawn.</summary>
    public static bool isOn { get; set; }

    /// <summary>Adds grading to a fragment shader that writes "result".</summary>
    public static string AddTo(string code, bool isTransparent) =>
        code.Insert(code.IndexOf('\n') + 1, "#define main ungraded\n") + ending.Replace("COVER", isTransparent ? "result.a" : "1.0");

    /// <summary>The same for a solid colour that no shader draws.</summary>
    public static Color Of(Color color)
    {
        float grey = 0.3f * color.r + 0.59f * color.g + 0.11f * color.b;
        float Graded(float part)
        {
            float c = Math.Clamp(float.Lerp(grey, part, 1.12f), 0, 1);
            return float.Lerp(c, c * c * (3 - 2 * c), 0.3f);
        }

        return isOn ? new(Graded(color.r), Graded(color.g), Graded(color.b), color.a) : color;
    }

    /// <summary>Tells the bound shader whether to grade.</summary>
    public static void Set(int location)
    {
        float strength = isOn ? 1 : 0;
        Rlgl.SetUniform(location, &strength, (int)ShaderUniformDataType.Float, 1);
    }
}
