using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Renders the scene off screen when it needs a lower resolution or post-processing.
/// It is then stretched over the window; the canvases stay sharp.
/// </summary>
sealed class SceneFilm(TextureStore textures)
{
    // Bloom is soft, so a low resolution is enough.
    const int glowShare = 8;

    const string light = """
        uniform sampler2D film;
        void main()
        {
            vec3 sum = vec3(0.0);
            vec2 texel = 1.0 / vec2(textureSize(film, 0));
            for (int i = 0; i < 16; i++) sum += texture(film, uv + texel * (vec2(i % 4, i / 4) * 2.0 - 3.0)).rgb;
            result = vec4(max(sum / 16.0 - 0.7, 0.0), 1.0);
        }
        """;

    const string spread = """
        uniform sampler2D film;
        void main()
        {
            vec3 sum = vec3(0.0);
            vec2 texel = 1.5 / vec2(textureSize(film, 0));
            for (int i = 0; i < 9; i++) sum += texture(film, uv + texel * (vec2(i % 3, i / 3) - 1.0)).rgb;
            result = vec4(sum / 9.0, 1.0);
        }
        """;

    const string stretch = """
        uniform sampler2D film;
        uniform sampler2D glow;
        void main()
        {
        #ifdef SHARP
            vec3 c = texelFetch(film, ivec2(uv * vec2(textureSize(film, 0))), 0).rgb;
        #else
            vec3 c = texture(film, uv).rgb;
        #endif
        #ifdef GLOW
            c += texture(glow, uv).rgb;
        #endif
        #ifdef GRADED
            c = clamp(mix(vec3(dot(c, vec3(0.3, 0.59, 0.11))), c, 1.12), 0.0, 1.0);
            c = mix(c, c * c * (3.0 - 2.0 * c), 0.3);
        #endif
            result = vec4(c, 1.0);
        }
        """;

    readonly Dictionary<string, WholePicture> programs = [];
    RenderTexture? film,
        bright,
        glow;

    /// <summary>It has as many pixels as the window.</summary>
    bool isSharp;

    /// <summary>What to draw the scene into; null for the window itself.</summary>
    public RenderTexture? TargetFor(Vector2 window)
    {
        var size = window * Quality.sceneShare;
        bool isNeeded = size != window || PostEffects.hasBloom || PostEffects.hasGrading;
        isSharp = size == window;
        film = TextureStore.Fit(film, isNeeded ? size : default);
        var small = PostEffects.hasBloom ? size / glowShare : default;
        (bright, glow) = (TextureStore.Fit(bright, small), TextureStore.Fit(glow, small));
        return film;
    }

    /// <summary>Blurs the bright parts, before the picture is shown.</summary>
    public void Glow()
    {
        if (glow == null)
            return;
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        textures.Bind(bright!);
        Draw(light, film!);
        textures.Bind(glow);
        Draw(spread, bright!);
    }

    /// <summary>Fills what is bound now.</summary>
    public void Show()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Draw(
            (isSharp ? "#define SHARP\n" : "")
                + (glow == null ? "" : "#define GLOW\n")
                + (PostEffects.hasGrading ? "#define GRADED\n" : "")
                + stretch,
            film!,
            glow
        );
        Rlgl.EnableColorBlend();
    }

    void Draw(string code, RenderTexture from, RenderTexture? over = null)
    {
        if (!programs.TryGetValue(code, out var program))
            programs[code] = program = new(code);
        program.Begin();
        if (over != null)
            program.Take(1, "glow", textures.Get(over));
        program.Take(0, "film", textures.Get(from));
        program.Draw();
    }
}
