using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Lets the bright parts of the bound picture glow. The glow is worked out small, and added only in the tiles that have any.</summary>
sealed unsafe partial class Bloom(TextureStore textures)
{
    /// <summary>Pixels of the picture for one of its copy, and for one of the glow.</summary>
    const int copyShare = 4,
        glowShare = 8;

    const uint readFramebuffer = 0x8CA8;
    const int colorBuffer = 0x4000;

    /// <summary>The mean of sixteen pixels, in four smooth samples.</summary>
    const string mean = """
        uniform sampler2D picture;
        vec3 around(float texels)
        {
            vec4 way = vec4(1.0, 1.0, -1.0, -1.0) * texels / vec2(textureSize(picture, 0)).xyxy;
            return (texture(picture, uv + way.xy) + texture(picture, uv + way.xw) + texture(picture, uv + way.zy) + texture(picture, uv + way.zw)).rgb / 4.0;
        }

        """;

    // Only bright pixels glow. If a strong colour were enough, the infield's dirt would glow too, in half of the tiles.
    const string brightPart = """
        void main()
        {
            vec3 c = around(0.8);
            result = vec4(max(c - 0.73, 0.0) * 1.1 * smoothstep(0.58, 0.68, dot(c, vec3(0.3, 0.59, 0.11))), 1.0);
        }
        """;

    // A tile is four texels of the glow wide and high. Nine smooth samples cover all texels that its pixels would read.
    const string anyGlow = """
        uniform sampler2D picture;
        void main()
        {
            vec3 sum = vec3(0.0);
            for (int i = 0; i < 9; i++)
                sum += texture(picture, (floor(gl_FragCoord.xy) * 4.0 + vec2(i % 3, i / 3) * 2.0) / vec2(textureSize(picture, 0))).rgb;
            result = vec4(step(0.01, max(sum.r, max(sum.g, sum.b))));
        }
        """;

    // A tile without any glow shrinks to a point, so nothing is drawn for it.
    const string tileCorners = """
        #version 330
        uniform sampler2D picture, marks;
        out vec2 uv;
        void main()
        {
            int columns = textureSize(marks, 0).x, number = gl_VertexID / 6, corner = gl_VertexID % 6;
            ivec2 tile = ivec2(number % columns, number / columns);
            vec2 offset = vec2(corner == 1 || corner == 2 || corner == 4, corner == 2 || corner > 3);
            uv = (vec2(tile) + offset * texelFetch(marks, tile, 0).r) * 4.0 / vec2(textureSize(picture, 0));
            gl_Position = vec4(uv * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    const string tileColors = """
        #version 330
        uniform sampler2D picture;
        in vec2 uv;
        out vec4 result;
        void main() { result = vec4(texture(picture, uv).rgb, 0.0); }
        """;

    // Each of the two turns the picture upside down.
    readonly WholePicture findBright = new(mean + brightPart),
        spread = new(mean + "void main() { result = vec4(around(1.25), 1.0); }");
    readonly WholePicture markTiles = new(anyGlow);
    readonly uint tiles = QuadRenderer.LoadProgram(tileCorners, tileColors),
        noVertices = Rlgl.LoadVertexArray();
    RenderTexture? copy,
        bright,
        glow,
        marks;

    /// <param name="bindPicture">Binds the picture again.</param>
    public void Add(Action bindPicture)
    {
        var size = TextureStore.boundSize;
        uint picture = Rlgl.GetActiveFramebuffer();
        copy = TextureStore.Fit(copy, size / copyShare)!;
        (bright, glow) = (TextureStore.Fit(bright, size / glowShare)!, TextureStore.Fit(glow, size / glowShare)!);
        marks = TextureStore.Fit(marks, new((glow.width + 3) / 4, (glow.height + 3) / 4))!;
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();

        textures.Bind(copy);
        Rlgl.BindFramebuffer(readFramebuffer, picture);
        Blit(0, 0, (int)size.X, (int)size.Y, 0, 0, copy.width, copy.height, colorBuffer);
        Pass(findBright, copy, bright);
        Pass(spread, bright, glow);
        Pass(markTiles, glow, marks);

        bindPicture();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableShader(tiles);
        int slot = 1;
        Rlgl.SetUniform(QuadRenderer.Uniform(tiles, "marks"), &slot, (int)ShaderUniformDataType.Int, 1);
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(textures.Get(marks));
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(textures.Get(glow));
        Rlgl.EnableVertexArray(noVertices);
        Rlgl.DrawVertexArray(0, 6 * marks.width * marks.height);
        Rlgl.DisableVertexArray();
    }

    /// <summary>The library's binding of this call lacks its parameters.</summary>
    [LibraryImport(Raylib.NativeLibName, EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(
        int left,
        int bottom,
        int right,
        int top,
        int toLeft,
        int toBottom,
        int toRight,
        int toTop,
        int buffers
    );

    void Pass(WholePicture program, RenderTexture from, RenderTexture into)
    {
        textures.Bind(into);
        program.Begin();
        program.Take(0, "picture", textures.Get(from));
        program.Draw();
    }
}
