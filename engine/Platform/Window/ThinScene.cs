using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Lets the scene be drawn with fewer pixels than the window has, and stretches it. The canvases stay sharp.</summary>
sealed class ThinScene(TextureStore textures)
{
    readonly WholePicture picture = new("uniform sampler2D film;\nvoid main() { result = vec4(texture(film, uv).rgb, 1.0); }");
    RenderTexture? film;

    /// <summary>What to draw the scene into; null for the window itself.</summary>
    public RenderTexture? TargetFor(Vector2 window)
    {
        float share = Quality.sceneShare * Math.Min(1, (Host.resolution?.Y ?? window.Y) / window.Y);
        var (width, height) = share < 1 ? (Math.Max(1, (int)(window.X * share)), Math.Max(1, (int)(window.Y * share))) : (0, 0);
        if ((film?.width ?? 0, film?.height ?? 0) == (width, height)) return film;
        film?.Release();
        return film = width > 0 ? new(width, height) : null;
    }

    public void Stretch()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        picture.Begin();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(textures.Get(film!));
        picture.Draw();
        Rlgl.EnableColorBlend();
    }
}
